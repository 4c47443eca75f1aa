/*
 * Marks the stretch ahead of a punching slime and the ground around a smashing tombstone.
 */
namespace Game.Tests;

public sealed class SlimeHints() : Hints(Scenes.scene_level_slime)
{
    public override IEnumerable<Rect> Announced()
    {
        foreach (var slime in InState<SlimeLevelSlime>("Punch_Start", "Punch_Pre_Hold", "Punch", "Punch_Hold"))
        {
            // A big slime at x 100 facing left yields (-600, -140, 100, -20); a small one reaches
            // 540.
            var (x, reach) = (slime.transform.Position.X, slime.isBig ? 700 : 540);
            yield return slime.facingDirection == SlimeLevelSlime.Direction.Right
                ? new(x, -140, x + reach, -20)
                : new(x - reach, -140, x, -20);
        }
        foreach (var stone in InState<SlimeLevelTombstone>("Raise", "Smash_Pre_Hold", "Smash"))
            yield return Rect.Around(new(stone.transform.Position.X, -50), new(280, 300));
    }
}
