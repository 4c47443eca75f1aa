/*
 * Checks the rules of the robot fight one at a time, with a player that gets no hints. Most tests
 * call Begin, which plays until the robot marches, then break parts with Smash and let time run to
 * see what follows. The robot, the boss's properties and the plane are looked up in the scene on
 * each use, so these properties need a running performance.
 */
using System.Numerics;
using PartState = Game.RobotLevelRobotBodyPart.State;

namespace Game.Tests;

/// <summary>The fight with a player who does nothing, so that parts break when the test says so.</summary>
public sealed class RobotLevelTests
{
    private static RobotLevelRobot Robot => World.Find<RobotLevelRobot>()!;

    private static LevelProperties.Robot Boss => World.Find<RobotLevel>()!.properties;

    private static PlanePlayerController Plane => World.Find<PlanePlayerController>()!;

    [Fact]
    public void PartsBrokenInOneBlowEachBreakOnceAndCostTheBossNothing()
    {
        using var play = Begin();
        // No time passes between the blows, so each part gets its second one in the same instant
        // as the first. That one must be ignored: a single bomb robot appears, the boss keeps its
        // full health and the chest has its next 225 untouched.
        Smash(Robot.hatch, Robot.head, Robot.chest, Robot.hatch, Robot.head, Robot.chest);
        play.Play(1.7f);
        Assert.Single(World.FindAll<RobotLevelHatchBombBot>());
        Assert.Equal(Boss.TotalHealth, Boss.CurrentHealth);
        Assert.Equal(225, Robot.chest.ownHealth!.Left);

        // Now the chest's break does move the boss on, but again only once, however many blows
        // land together.
        Smash(Robot.chest, Robot.chest);
        Assert.Equal(LevelProperties.Robot.States.HeliHead, Boss.CurrentState.stateName);
        Assert.InRange(Boss.CurrentHealth, 1259, 1260);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void HitsBeforeItHasWokenDoNotCount()
    {
        // Begin would wait for the march, and this test needs the blows to fall before it.
        using var play = new Performance(HandsOff.In(Scenes.scene_level_robot));
        play.Play(0.5f);
        Smash(Robot.head, Robot.chest, Robot.hatch);
        Assert.True(play.PlayUntil(static () => Robot.animator!.IsIn("March"), 10));
        Assert.Equal((PartState.primary, 150), (Robot.hatch.current, Robot.hatch.ownHealth!.Left));
        Assert.Empty(play.Complaints);
    }

    [Theory]
    [InlineData("Magnet_Charge")]
    [InlineData("Magnet_Pull")]
    public void TheMagnetDiesWithTheHeart(string during)
    {
        using var play = Begin();
        Smash(Robot.head, Robot.chest, Robot.hatch);
        Assert.True(play.PlayUntil(() => World.Find<RobotLevelSecondaryArms>()!.animator!.IsIn(during), 40));
        play.Play(0.5f);
        Smash(Robot.chest);
        PlayUnhurt(1);
        // The first second is left for any remaining drift to die down. Over the next two the
        // plane may move by no more than one unit.
        var x = Plane.transform.Position.X;
        PlayUnhurt(2);
        Assert.Equal(x, Plane.transform.Position.X, 1f);
        Assert.False(AudioManager.CheckIfPlaying("robot_magnet_arms_loop"));

        // A hit would knock the aeroplane back.
        void PlayUnhurt(float seconds) => play.PlayUntil(seconds: seconds, happens: static () =>
        {
            // The copy lets shots be removed while the loop runs.
            foreach (var shot in World.FindAll<AbstractProjectile>().ToArray())
                shot.Remove();
            // Never reporting success makes PlayUntil run for all the seconds asked.
            return false;
        });
    }

    [Fact]
    public void TheMagnetPullsAnAeroplaneToItself()
    {
        using var play = Begin(Level.Mode.Easy);
        var arms = World.Find<RobotLevelSecondaryArms>()!;
        Smash(Robot.chest);
        Assert.True(play.PlayUntil(() => arms.animator!.IsIn("Magnet_Pull"), 20));
        // Makes sure that the plane starts outside the 30 units allowed at the end, so that only a
        // real pull can pass.
        Assert.True(Distance() > 40);
        play.Play(2);
        Assert.InRange(Distance(), 0, 30);

        float Distance() => Vector2.Distance(arms.pullPoint.Position2D, Plane.center.AsVector2());
    }

    [Theory]
    [InlineData("Fly")]
    [InlineData("Laser_Start")]
    public void AParriedOrbFliesOnWithoutItsTapes(string parriedIn)
    {
        using var play = Begin();
        Assert.True(play.PlayUntil(() => World.Find<RobotLevelOrb>()?.animator!.IsIn(parriedIn) == true, 10));
        var orb = World.Find<RobotLevelOrb>()!;
        // Before the parry even two blows leave the orb alive. After it, the single blow at the
        // end must kill.
        Smash(orb, orb);
        orb.OnParry(Plane);
        play.Play(2.5f);
        Assert.True(orb.IsAlive && !orb.dead && !orb.CanParry);
        Assert.Null(orb.GetInChildren<BasicDamageDealingObject>());
        Assert.False(AudioManager.CheckIfPlaying("robot_orb_spark_loop"));
        Smash(orb);
        Assert.True(orb.dead);
    }

    /// <summary>The drawer is whole, so no ink seeks anybody out. Right against the boxes it is quiet, but nothing can be hit.</summary>
    [Theory]
    [InlineData(260, -325, false)]
    [InlineData(180, 295, false)]
    [InlineData(610, 295, false)]
    [InlineData(100, -325, true)]
    [InlineData(-570, -325, true)]
    public void NoNookSheltersASmallAeroplaneForEver(float x, float y, bool lampIsBroken)
    {
        using var play = Begin();
        if (lampIsBroken)
            Smash(Robot.head);
        // Stands in for steering: the force is set to four times the remaining way, so 100 units
        // off gives 400, and it fades as the plane nears the nook.
        var draught = new PlanePlayerMotor.Force(default, enabled: true);
        Plane.motor.AddForce(draught);
        Input.Keyboard.Press(KeyCode.X);

        // Hits on the way there, and while the automaton makes room, prove nothing.
        play.PlayUntil(() => HitsInTheNook() < 0, 7);
        var before = HitsInTheNook();
        var wasHit = play.PlayUntil(() => HitsInTheNook() > before, 25);
        Input.Keyboard.Release(KeyCode.X);
        Assert.True(wasHit);

        int HitsInTheNook()
        {
            draught.force = (new Vector2(x, y) - Plane.transform.Position2D) * 4;
            return play.Hits.Values.Sum();
        }
    }

    [Fact]
    public void BombsThatMeetBothBurst()
    {
        using var play = Begin();
        // The two start 200 apart and head for each other. Counting both after 0.1 seconds shows
        // that they were launched, so finding none later means they burst.
        Robot.hatch.secondary.Launch(new(0, 300), 180, 5, Boss.CurrentState.bombBot);
        Robot.hatch.secondary.Launch(new(-200, 300), 0, 5, Boss.CurrentState.bombBot);
        play.Play(0.1f);
        Assert.Equal(2, World.FindAll<RobotLevelHatchBombBot>().Count);
        play.Play(0.8f);
        Assert.Empty(World.FindAll<RobotLevelHatchBombBot>());
    }

    /// <summary>
    /// Waits for the march because blows before it do not count. The mode changes the tuning only,
    /// not the waiting.
    /// </summary>
    private static Performance Begin(Level.Mode mode = Level.Mode.Normal)
    {
        var play = new Performance(HandsOff.In(Scenes.scene_level_robot) with { Mode = mode });
        play.PlayUntil(static () => Robot.animator!.IsIn("March"));
        return play;
    }

    /// <summary>
    /// One blow far exceeds the health of a part, so any part that accepts it breaks.
    /// </summary>
    private static void Smash(params Component[] targets)
    {
        foreach (var target in targets)
            target.Get<DamageReceiver>()!.TakeDamage(new(10000, default, default, DamageDealer.DamageSource.Neutral));
    }
}
