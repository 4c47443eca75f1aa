/*
 * Adds checks of single attacks and of the moving shelves to the tests inherited from LevelTests.
 * Two tests let the level run by itself under the usual casting. The others call Quiet first,
 * which halts the level's own routines, and then start one attack by hand on the queen or on her
 * templates. Fight and Tuning look up the current level on each use, so they work only while a
 * performance is open.
 */
namespace Game.Tests;

public sealed class BeeFightTests : LevelTests<BeeHints>
{
    private static BeeLevel Fight => World.Find<BeeLevel>()!;

    private static LevelProperties.Bee.State Tuning => Fight.properties.CurrentState;

    [Fact]
    public void ABlowThatSkipsTheSpellsStillBringsTheBiplaneAndBothReelsCanFireAtOnce()
    {
        using var play = Begin(Casting);
        Assert.True(play.PlayUntil(() => Fight.guard.state == BeeLevelSecurityGuard.State.Move, 8));
        // Takes 60 percent of the total in one go while the guard is out, so phases in between are
        // passed over.
        Fight.properties.DealDamage(Fight.properties.TotalHealth * 0.6f);
        Assert.True(play.PlayUntil(() => Fight.airplane.state == BeeLevelAirplane.State.Intro, 12));
        Assert.Equal(0.97f, BrimbleLevelCamera.Current!.zoom, 0.001f);

        // Both clips start in the same frame. Two bullets after 0.8 seconds show that neither
        // start cancelled the other.
        Fight.airplane.animator!.Play("Right_Pylon");
        Fight.airplane.animator.Play("Left_Pylon");
        play.Play(0.8f);
        Assert.Equal(2, World.FindAll<BeeLevelTurbineBullet>().Count);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void ThereIsAlwaysARowWithinAJumpAndNoneLacksMoreThanOneShelf()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard });
        var gaps = 0;
        for (var second = 0; second < 20; second++)
        {
            play.Play(1);
            // Shelves are grouped by exactly equal height, so those of one row must move in
            // perfect step.
            var rows = World.FindAll<LevelPlatform>().GroupBy(static shelf => shelf.transform.Position.Y).OrderBy(static row => row.Key)
                .ToList();
            // The lowest row must be below the screen and the highest above it, or a stretch
            // without shelves would come into view.
            Assert.True(rows[0].Key < -360 && rows[^1].Key > 360);
            Assert.All(rows.Zip(rows.Skip(1)), static pair => Assert.InRange(pair.Second.Key - pair.First.Key, 224, 231));
            Assert.All(rows, static row => Assert.InRange(row.Count(), 3, 4));
            gaps += rows.Count(static row => row.Count() == 3);
        }
        // Without this the test would also pass if no shelf were ever missing.
        Assert.NotEqual(0, gaps);
    }

    [Fact]
    public void TheEndlessChainSewsBothHalvesOfTheShopUpToTheWalls()
    {
        using var play = Quiet(Level.Mode.Easy);
        Fight.queen.StartChain();
        var (left, right) = (0f, 0f);
        // The message is built after PlayUntil has returned, so it shows how far the chain got.
        Assert.True(play.PlayUntil(ReachedBothWalls, 10), $"From {left} to {right}");

        bool ReachedBothWalls()
        {
            // Keeps the furthest reach over all frames, so the two walls need not be touched at
            // the same time.
            foreach (var needle in World.FindAll<BeeLevelQueenSpitProjectile>().Select(static shot => shot.Get<Collider>()!.Bounds))
                (left, right) = (MathF.Min(left, needle.MinX), MathF.Max(right, needle.MaxX));
            return left < -590 && right > 590;
        }
    }

    [Fact]
    public void TheCrownCrossesTheShopWithPinsBothWays()
    {
        using var play = Quiet(Level.Mode.Normal);
        Fight.queen.StartBlackHole();
        Assert.True(play.PlayUntil(() => World.Find<BeeLevelQueenBlackHole>() is { transform.Position.X: > -500 and < 500 }, 9));
        Assert.True(play.PlayUntil(() => Flies(1) && Flies(-1), 1));
        Assert.Empty(play.Complaints);

        // Right.Y is the upward part of the flight direction, and multiplying by -1 turns the same
        // test into one for pins going down.
        static bool Flies(float up) => World.FindAll<BasicProjectile>().Any(pin => pin.transform.Right.Y * up > 0.99f);
    }

    [Fact]
    public void ATricorneIsHarmlessWhileItFadesInAndAPompomOutlivesItsParry()
    {
        using var play = Quiet(Level.Mode.Normal);
        var player = PlayerManager.GetNext()!;
        // Hat and pompom are both set right on the player, so the 0.9 seconds without a hit show
        // that neither hurts at first. The three pink buttons must follow within another 0.4
        // seconds.
        Fight.queen.triangleTemplate.CopyAt(player.center.AsVector2()).Init(new(player), Tuning.triangle with { damageable = true });
        var pompom = Fight.queen.followerTemplate.CopyAt(player.center.AsVector2());
        pompom.Init(new(player), Tuning.follower);
        Assert.False(play.PlayUntil(() => play.Hits.Count > 0, 0.9f));
        Assert.True(play.PlayUntil(() => World.FindAll<BasicDamagableProjectile>().Count(static button => button.CanParry) == 3, 0.4f));

        pompom.OnParry(player);
        play.Play(0.5f);
        // Half a second after the parry it is still about; after that it has to end by itself.
        Assert.True(pompom.IsAlive && !pompom.dead);
        Assert.True(play.PlayUntil(() => !pompom.IsAlive, 15));
    }

    /// <summary>Nobody attacks by himself, and the shelves stand still.</summary>
    private static Performance Quiet(Level.Mode mode)
    {
        var play = Begin(Casting with { IsIdle = true, Mode = mode });
        // The queen must have finished her entrance before the routines are stopped, or she might
        // never reach Idle.
        Assert.True(play.PlayUntil(() => Fight.queen.animator!.IsIn("Idle"), 6));
        Fight.StopAllRoutines();
        // Stopping the routines doesn't stop the level's own updates, so it is disabled too.
        Fight.Enabled = false;
        return play;
    }
}
