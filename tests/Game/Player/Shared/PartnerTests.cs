/*
 * Checks what passes between two players on foot: reviving a dead partner by parry or by giving up
 * a heart, one going on as the other, and leaving. Player two is usually killed or made to leave,
 * frames pass, and the tests compare hearts, activity and sound. Revival comes in stages, with
 * IsDead clearing before the player becomes active, so tests wait for each separately.
 */
namespace Game.Tests;

public sealed class PartnerTests() : ArenaTest(players: 2)
{
    [Fact]
    public void PartnerParriesTheHeart()
    {
        Two.Kill();
        One.transform.SetPosition(x: Two.transform.Position.X);
        Frames(30);
        Input.Keyboard.Press(KeyCode.Space);
        // Jump is held until he is above the heart, then released for a frame so that the next tap
        // counts as a new press and becomes the parry.
        Until(() => One.center.Y > World.Find<PlayerDeathParrySwitch>()!.transform.Position.Y);
        Input.Keyboard.Release(KeyCode.Space);
        Frames(1);
        Input.Keyboard.Tap(KeyCode.Space);
        Until(() => !Two.IsDead);
        Assert.Equal((false, 10), (Two.SceneObject.Active, One.stats.SuperMeter));

        Until(() => Two.SceneObject.Active);
        // He returns with one heart and cannot be hurt at first.
        Assert.Equal((1, false), (Two.stats.Health, Two.CanTakeDamage));
        Frames(1);
        Assert.Null(World.Find<PlayerDeathEffect>());
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void DeadPlayerOutOfFrameTakesAHeartIfOneIsLeft(int hearts, bool isRevived)
    {
        Two.Kill();
        One.stats.SetHealth(hearts);
        // Five seconds let the dead player's bubble drift out of reach, after which a heart can be
        // taken. With 2 hearts One gives one and keeps 1; with 1 he has none to spare, and Two
        // stays dead.
        Frames(5 * BrimbleStatics.FPS);
        Assert.Equal((true, hearts > 1), (Two.bubble!.IsOutOfReach, Two.bubble.CanTakeHeart));
        Input.Keyboard.Tap(KeyCode.P);
        Frames(BrimbleStatics.FPS);
        Assert.Equal((1, isRevived, isRevived), (One.stats.Health, !Two.IsDead, Two.SceneObject.Active));
    }

    /// <summary>He is hidden at first, and a hit then would never wear off.</summary>
    [Fact]
    public void WhoeverGoesOnAsTheOtherInAPitCanBeHurtAfterIt()
    {
        var pit = World.Add(new SceneObject("Pit", y: Ground + 300) { new LevelPit() });
        One.StepInFor(Two);
        Until(static () => One.SceneObject.Active);
        pit.Destroy();
        Until(static () => One.CanTakeDamage);
        var hearts = One.stats.Health;
        One.Hurt();
        Assert.Equal(hearts - 1, One.stats.Health);
    }

    /// <summary>Gravity, and the moment after a hit in which nothing hurts, were the other's.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGoesOnAsTheOtherFallsAsHeFellAndCanBeHurt(bool fellUp)
    {
        Two.motor.SetGravityReversed(fellUp);
        // The two are given opposite gravity, so the value asserted can only have come from Two.
        One.motor.SetGravityReversed(!fellUp);
        One.Hurt();
        One.StepInFor(Two);
        Until(static () => One.CanTakeDamage);
        One.Hurt();
        // One was hurt before the change and again after it, yet is just one heart below the
        // maximum: the first loss belonged to the player he replaced.
        Assert.Equal((fellUp, PlayerStatsManager.HEALTH_MAX - 1), (One.motor.GravityReversed, One.stats.Health));
    }

    [Theory]
    [InlineData("wins")]
    [InlineData("dies")]
    [InlineData("leaves")]
    public void FireFallsSilentWhenItsPlayer(string ends)
    {
        Input.Keyboard.Press(KeyCode.Period);
        // The loop has to be heard first, or its silence afterwards would prove nothing.
        Until(IsHeard);
        if (ends == "wins")
            Two.OnLevelWin();
        else if (ends == "dies")
            Two.Kill();
        else
            Two.OnLeave(PlayerId.PlayerTwo);
        Frames(1);
        Assert.False(IsHeard());

        static bool IsHeard() => AudioManager.CheckIfPlaying("player_default_fire_loop_p2");
    }

    [Fact]
    public void WhoLeavesInTheLastMomentOfARevivalStaysAway()
    {
        using var log = new LogListener();
        Two.Kill();
        Frames(5 * BrimbleStatics.FPS);
        // Leaving from inside the revive event puts the departure in the middle of the revival,
        // which must then end without a complaint in the log.
        World.Find<PlayerDeathEffect>()!.OnReviveEvent += static _ => Two.OnLeave(PlayerId.PlayerTwo);
        Input.Keyboard.Tap(KeyCode.P);
        Until(static () => !Two.IsAlive);
        Frames(2);
        Assert.DoesNotContain(log.Lines, static line => Performance.IsComplaint(line));
    }
}
