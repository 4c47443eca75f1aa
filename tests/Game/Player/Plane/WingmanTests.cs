namespace Game.Tests;

public sealed class WingmanTests() : SkyTest(players: 2)
{
    [Theory]
    [InlineData(BrimbleButton.Shoot)]
    [InlineData(BrimbleButton.Jump)]
    [InlineData(BrimbleButton.Dash)]
    [InlineData(BrimbleButton.Super)]
    public void WhoIsRescuedComesBackWithNothingGoingOn(BrimbleButton diedWith)
    {
        Two.stats.AddEx();
        Press(diedWith, Two);
        Frames(4);
        Kill(Two);
        Release(diedWith, Two);
        Frames(40);
        World.Find<PlayerDeathEffect>()!.transform.Position = One.transform.Position;
        Tap(BrimbleButton.Jump);
        Until(() => Two.SceneObject.Active);

        Assert.Null(Two.GetInChildren<PlanePlayerParryEffect>());
        Assert.Empty(Fired());
        Assert.False(Two.WeaponBusy || Two.Shrunk || Two.Parrying);
        Press(BrimbleButton.Shoot, Two);
        Assert.Equal(["pip"], Fired());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoJoinsWithShootHeldFiresOnlyWhileItIs(bool holdsOn)
    {
        using var log = new LogListener();
        Press(BrimbleButton.Shoot, Two);
        Two.OnLeave(PlayerId.PlayerTwo);
        Frames(2);
        AbstractPlayerController.Create(PlayerId.PlayerTwo, default, PlayerMode.Plane).LevelJoin(default);
        if (!holdsOn)
            Release(BrimbleButton.Shoot, Two);
        Until(() => Two.SceneObject.Active);
        Assert.Equal(holdsOn ? ["pip"] : [], Fired());
        Assert.DoesNotContain(log.Lines, static line => line.StartsWith("Error", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(100)]
    [InlineData(250)]
    public void WhoLeavesAsAFireworkLeavesNothingBehind(int late)
    {
        using var log = new LogListener();
        Two.stats.DebugFillSuper();
        Tap(BrimbleButton.Super, Two);
        Frames(late);
        Two.OnLeave(PlayerId.PlayerTwo);
        Until(() => World.Find<PlaneSuperBomb>() is null);
        Assert.False(IsFrozen || AudioManager.CheckIfPlaying("player_plane_bomb_ticktock_loop"));
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void TwoFireworksAtOnceEachDoHalf()
    {
        var hits = Target(-350, 0);
        foreach (var player in new[] { One, Two })
        {
            player.stats.DebugFillSuper();
            player.weaponManager.StartSuper();
        }
        Frames(360);
        Assert.Equal(Enumerable.Repeat(19f, 6), hits);
        Assert.True(!IsFrozen && One.motor.Enabled && Two.motor.Enabled);
    }
}
