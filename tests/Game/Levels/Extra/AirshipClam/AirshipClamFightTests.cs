/*
 * Checks when the clam can be hurt and that she stays put while she spits. Each test takes a
 * running fight from Quiet, where the level no longer calls attacks, and then triggers a barnacle,
 * a string shot or a spit by hand, watching TakesHits, her animation and her position.
 */
namespace Game.Tests;

public sealed class AirshipClamFightTests : LevelTests<AirshipClamHints>
{
    private static AirshipClamLevelClam Clam => World.Find<AirshipClamLevelClam>()!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAParriedBarnacleOpensHer(bool parried)
    {
        using var play = Quiet();
        var barnacle = Clam.barnacleParryableTemplate.CopyAt(Clam.transform.Position2D);
        barnacle.InitBarnacle(1, ((AirshipClamLevel)Level.Current!).properties.CurrentState.barnacles);
        if (parried)
            barnacle.OnParryPostPause(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
        Assert.Equal(parried, play.PlayUntil(() => Clam.TakesHits, 1));
        // She must be shut and the barnacle gone in both cases. Unparried she never opened, so
        // there the wait is for the barnacle.
        Assert.True(play.PlayUntil(() => !Clam.TakesHits && !barnacle.IsAlive, 7));
    }

    [Fact]
    public void StruckAsSheShutsSheCanBeHurtAgain()
    {
        using var play = Quiet();
        Clam.OnStringShot();
        Assert.True(play.PlayUntil(() => Clam.animator!.IsIn("Shut"), 7));
        // The second shot lands during the closing animation. If that closing still ran to its
        // end, TakesHits would drop within the 2.5 seconds.
        Clam.OnStringShot();
        Assert.False(play.PlayUntil(() => !Clam.TakesHits, 2.5f));
    }

    [Fact]
    public void SheHoldsStillToSpit()
    {
        using var play = Quiet();
        var isOver = false;
        Clam.OnSpitStart(() => isOver = true);
        Assert.True(play.PlayUntil(() => Clam.animator!.IsIn("Purse"), 3));
        // Her place is taken as she purses her lips and must be the same when the first projectile
        // appears. By the time the callback reports the end she must have moved on.
        var place = Clam.transform.Position;
        Assert.True(play.PlayUntil(() => World.Find<BasicProjectile>() is not null, 1.2f));
        Assert.Equal(place, Clam.transform.Position);
        Assert.True(play.PlayUntil(() => isOver, 16));
        Assert.NotEqual(place, Clam.transform.Position);
    }

    /// <summary>The fight has begun, but nobody calls her attacks.</summary>
    private static Performance Quiet()
    {
        var play = Begin(Casting with { IsIdle = true });
        play.Play(0.5f);
        Level.Current!.StopAllRoutines();
        return play;
    }
}
