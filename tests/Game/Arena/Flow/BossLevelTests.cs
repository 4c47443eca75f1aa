/*
 * Runs a small boss level through its phases and checks when attacks start, stop and change, and
 * which taunt is quoted. The constructor seats one player and waits for the first blow, so every
 * test begins with an attack under way. Fight has 100 health and counts its blows, which the tests
 * read to see whether attacks go on.
 */
using static Game.LevelProperties.Slime;

namespace Game.Tests;

public sealed class BossLevelTests : StageTest
{
    private readonly Fight level = new() { LevelResources = LevelResources.OnFoot(), type = Level.Type.Tutorial };

    public BossLevelTests()
    {
        Playbill.Post();
        PlayerManager.Seat(1);
        World.Add(BrimbleLevelCamera.Template());
        Place(level);
        Until(() => level.blows > 0);
    }

    [Fact]
    public void AttacksWaitThroughAnEmptyRowAndAPhaseKeepsTheTauntBefore()
    {
        Assert.Equal("first", level.BossQuote);
        // Leaves 70 of 100, below the 0.8 mark, so BigSlime begins, whose row of patterns is
        // empty.
        level.properties.DealDamage(30);
        Frames(30);
        // Read only after 30 frames, when the three blows of the attack under way are over.
        var blows = level.blows;
        Frames(100);
        Assert.Equal((blows, "second"), (level.blows, level.BossQuote));
        // Leaves 40, below the 0.5 mark. Generic has a pattern again but no taunt, so the second
        // one stays.
        level.properties.DealDamage(30);
        Until(() => level.blows > blows);
        Assert.Equal("second", level.BossQuote);
    }

    [Fact]
    public void StoppedAttacksTakeNestedRoutinesAlong()
    {
        var blows = level.blows;
        level.Stop();
        Frames(100);
        Assert.Equal(blows, level.blows);
    }

    [Fact]
    public void LevelThatStopsItsRoutinesCanStillBeLost()
    {
        var player = PlayerManager.GetPlayer(PlayerId.PlayerOne)!;
        Cast.Hazard(new BasicDamageDealingObject(), "Effects/Art/shot.svg", null, 2000).SceneObject.Copy();
        Until(() => player.IsDead, 1000);
        // Comes between the death and the ending, so the ending must not hang on a routine of the
        // level.
        level.StopAllRoutines();
        Until(() => level.Ending, 10);
    }

    private sealed class Fight() : BossLevel<LevelProperties.Slime>(Levels.Slime, Tune)
    {
        private const string Portrait = "Effects/Art/shot.svg";

        public int blows;

        protected override Taunt[] Taunts { get; } = [new(States.Main, Portrait, "first"), new(States.BigSlime, Portrait, "second")];

        public void Stop() => StopAttacks();

        protected override void OnLevelStart() => StartAttacks(properties, _ => StartRoutine(attack_cr()));

        private static LevelProperties.Slime Tune(Mode mode) => new(100, default,
        [
            new(1, [[Pattern.Jump]], States.Main, null!, null!, null!),
            new(0.8f, [[]], States.BigSlime, null!, null!, null!),
            new(0.5f, [[Pattern.Jump]], States.Generic, null!, null!, null!),
        ]);

        private IEnumerator<Wait> attack_cr()
        {
            // The blows run in a routine of their own, so stopping only the outer one would let
            // them go on.
            yield return StartRoutine(blows_cr());
        }

        private IEnumerator<Wait> blows_cr()
        {
            for (var i = 0; i < 3; i++)
            {
                blows++;
                yield return WaitFor(0.1f);
            }
        }
    }
}
