namespace Game.Tests;

public sealed class SlimeFightTests : BossFightTests
{
    protected override Levels Boss => Levels.Slime;

    protected override string[] PhasesOf(Level.Mode mode) => mode == Level.Mode.Easy ? ["Generic", "BigSlime"] : ["BigSlime", "Tombstone"];

    protected override IEnumerable<Rect> Announced()
    {
        foreach (var slime in World.FindAll<SlimeLevelSlime>())
            if (IsIn(slime, "Punch_Start", "Punch_Pre_Hold", "Punch", "Punch_Hold"))
            {
                var (x, reach) = (slime.transform.Position.X, slime.isBig ? 700 : 540);
                yield return slime.facingDirection == SlimeLevelSlime.Direction.Right
                    ? new(x, -140, x + reach, -20)
                    : new(x - reach, -140, x, -20);
            }
        foreach (var stone in World.FindAll<SlimeLevelTombstone>())
            if (IsIn(stone, "Raise", "Smash_Pre_Hold", "Smash"))
                yield return Rect.Around(new(stone.transform.Position.X, -50), new(280, 300));

        static bool IsIn(AbstractLevelEntity actor, params string[] states) => states.Any(state => actor.animator!.IsIn(state));
    }
}
