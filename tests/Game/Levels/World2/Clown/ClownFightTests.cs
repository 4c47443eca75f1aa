namespace Game.Tests;

public sealed class ClownFightTests : FairFightTests<ClownHints>
{
    private static ClownLevel Fair => (ClownLevel)Level.Current!;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    private static ClownLevelCoaster? Train => World.Find<ClownLevelCoaster>();

    [Fact]
    public void OnlyTheBumperCarIsThereAtFirst()
    {
        using var play = Begin(Casting with { IsIdle = true });
        AbstractLevelEntity[] forms = [Fair.clown, Fair.clownHelium, Fair.clownHelium.head, Fair.clownHorse, Fair.clownSwing];
        Assert.Same(Fair.clown, Assert.Single(forms, static form => form.IsThere));
    }

    [Fact]
    public void BlowThatSkipsTwoRidesStillEndsAtTheSwingsWithOneTrain()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.8f);
        HurtTo(0.4f);
        Assert.True(play.PlayUntil(() => Fair.clownSwing.state != ClownLevelClownSwing.State.Intro, 50), play.Report);
        Assert.False(Fair.clown.IsAlive || Fair.clownHelium.IsAlive || Fair.clownHorse.IsAlive);
        Assert.False(play.PlayUntil(static () => World.FindAll<ClownLevelCoaster>().Count > 1, 30));
        Assert.Equal(ClownLevelClownSwing.State.Enemies, Fair.clownSwing.state);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void BulbFallsOnWhenItsDuckIsGone()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var duck = Fair.clown.bombDuck.CopyAt(new(0, 300));
        duck.Init(Fair.properties.CurrentState.duck);
        var bulb = duck.bomb!;
        play.Play(0.1f);
        Shoot(duck);
        Assert.True(duck.IsSpinning);
        duck.SceneObject.Destroy();
        Assert.True(play.PlayUntil(() => !bulb.IsAlive, 1.5f));
    }

    [Fact]
    public void NoseTossesAPlayerOntoTheCars()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.8f);
        Assert.True(play.PlayUntil(static () => Train is not null, 10));
        Assert.DoesNotContain(Train!.GetAllInChildren<Collider>(), static shape => shape.Enabled);
        Assert.True(play.PlayUntil(static () => One.transform.Position.Y > 0, 20));
        Assert.True(play.PlayUntil(static () => One.motor.Grounded, 2));
        Assert.Equal(Fair.Ground + ClownLevelCoasterPiece.Height, One.transform.Position.Y, 2f);
        Assert.True(play.PlayUntil(static () => One.transform.Position.Y < Fair.Ground + 1, 10));
        Assert.InRange(One.transform.Position.X, Fair.Left, Fair.Right);
    }

    [Fact]
    public void PenguinsEndUnderTheTrainAndWithTheTower()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.4f);
        Assert.True(play.PlayUntil(static () => Penguins() >= 3, 70), play.Report);
        Assert.True(play.PlayUntil(static () => Train is { IsInFront: true, transform.Position.X: < -900 }, 20));
        Assert.Equal(0, Penguins());
        Assert.True(play.PlayUntil(static () => Penguins() >= 2, 10));
        Fair.properties.WinInstantly();
        Assert.Equal(0, Penguins());
        Assert.Equal(600, Fair.clownSwing.MoveSpeed);

        static int Penguins() => World.FindAll<ClownLevelEnemy>().Count(static penguin => !penguin.dead);
    }

    [Fact]
    public void EasyHorseOutlivesThePlayers()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Easy, IsIdle = true, IsMortal = true });
        Fair.clown.SceneObject.Destroy();
        HurtTo(0.3f);
        Fair.clownHorse.StartCarouselHorse();
        Shoot(Fair.clownHorse);
        Assert.False(play.PlayToEnd());
        Assert.False(Fair.clownHorse.animator!.IsIn("Buck"));
    }

    [Fact]
    public void EasyHorsePassesOverWhoeverStandsBelow()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Easy, IsIdle = true });
        Fair.clown.SceneObject.Destroy();
        HurtTo(0.3f);
        Fair.clownHorse.StartCarouselHorse();
        Assert.False(play.PlayUntil(
            () =>
            {
                One.transform.SetPosition(x: Fair.clownHorse.transform.Position.X);
                return play.Hits.Keys.Any(static by => by.StartsWith("ClownHorse", StringComparison.Ordinal));
            },
            20));
    }

    [Theory]
    [InlineData(7, new[] { 2, 1, 2, 1, 1 })]
    [InlineData(8, new[] { 2, 1, 2, 1, 2 })]
    public void HorseshoesFallInPairsAndSinglyByTurns(int count, int[] together)
    {
        var times = ClownLevelClownHorse.HoverTimes(count, LevelProperties.Clown.GetMode(Level.Mode.Normal).CurrentState.horse);
        Assert.Equal(together, times.Order().GroupBy(static time => time).Select(static group => group.Count()));
    }

    private static void Shoot(Component target) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(1, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
