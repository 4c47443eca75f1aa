/*
 * Checks how player one moves on foot: jumps, dashes, drops through platforms, forces and the
 * recoil of a hit. A test presses keys or calls the motor, lets game frames pass, then compares
 * position and motor state with fixed numbers. Waiting goes through Until, which checks a
 * condition as frames go by and returns how many it took; Land and Peak both end at the first
 * check that finds the player grounded.
 */
namespace Game.Tests;

public sealed class MotorTests : ArenaTest
{
    public MotorTests() => One.transform.SetPosition(x: 0);

    private static LevelPlayerMotor Motor => One.motor;

    private static float X => One.transform.Position.X;

    [Theory]
    [InlineData(1, 133)]
    [InlineData(5, 208)]
    [InlineData(15, 283)]
    public void JumpIsAsHighAsItsPressIsLong(int frames, float height)
    {
        Hold("Space", frames);
        Assert.Equal(height, Peak(), 1f);
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(7, false)]
    public void LedgeForgivesALateJump(int framesInTheAir, bool jumps)
    {
        StandOnPlatform();
        Input.Keyboard.Press(KeyCode.Right);
        Until(() => !Motor.Grounded);
        // The frame in which Until first sees him airborne counts as one, so 6 frames in the air
        // means waiting 5 more before the tap. A jump still works on frame 6 and is refused on
        // frame 7.
        Frames(framesInTheAir - 1);
        Input.Keyboard.Tap(KeyCode.Space);
        Frames(1);
        Assert.Equal(jumps, Motor.JumpState == LevelPlayerMotor.JumpManager.State.Hold);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(20)]
    public void GravityIsBackWhenADraughtEnds(int frames)
    {
        var draught = new LevelPlayerMotor.VelocityManager.Force(value: 400, yAxis: true);
        Land();
        Motor.AddForce(draught);
        Frames(frames);
        Assert.False(Motor.Grounded);
        Motor.RemoveForce(draught);
        // Raised by 50, he has to fall to be grounded again, so the last assertion fails if
        // gravity stays off.
        One.transform.AddPosition(y: 50);
        Frames(60);
        Assert.True(Motor.Grounded);
    }

    [Fact]
    public void PlatformLetsADuckingPlayerDrop()
    {
        StandOnPlatform();
        Hold("Down Space", 2);
        Land();
        Assert.Equal(0, Feet);
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(7, true)]
    public void JumpPressedALittleEarlyInADashFollowsIt(int framesBeforeItsEnd, bool jumps)
    {
        Input.Keyboard.Tap(KeyCode.X);
        // The dash is over after 19 frames. With 7, he dashes for 12 frames and holds jump for the
        // other 7, and the press is remembered; with 9 it comes after 10 frames and is lost.
        Frames(19 - framesBeforeItsEnd);
        Assert.True(Motor.Dashing);
        Hold("Space", framesBeforeItsEnd);
        Assert.False(Motor.Dashing);
        Frames(2);
        Assert.Equal(jumps, !Motor.Grounded);
    }

    [Theory]
    [InlineData("Right", 0, 1)]
    [InlineData("Left", 15, -1)]
    public void DashIsFlatAndAsLongEverywhere(string way, int framesOfJump, int direction)
    {
        Hold(way, 1);
        Hold("Space", framesOfJump);
        Hold("X", 1);
        var (x, height) = (X, Feet);
        Until(() => !Motor.Dashing);
        Assert.Equal(312 * direction, X - x, 1f);
        Assert.Equal(height, Feet, 2f);
    }

    [Fact]
    public void DashNeedsABreathOnTheGroundAndALandingInTheAir()
    {
        Hold("X", 1);
        Until(() => !Motor.Dashing);
        Assert.Equal(8, FramesToNextDash());

        Until(() => !Motor.Dashing);
        Hold("Space", 10);
        Assert.Equal(1, FramesToNextDash());
        Until(() => !Motor.Dashing);
        // The dash before this was made in the air, so the next has to wait for a landing, which
        // Grounded confirms.
        Assert.InRange(FramesToNextDash(), 2, 30);
        Assert.True(Motor.Grounded);

        static int FramesToNextDash() => Until(() =>
        {
            // The condition itself taps the key at each check until a dash begins, so the count
            // returned is the wait for the first dash allowed.
            if (!Motor.Dashing)
                Input.Keyboard.Tap(KeyCode.X);
            return Motor.Dashing;
        });
    }

    [Fact]
    public void HitThrowsUpAndBack()
    {
        var start = X;
        One.Hurt();
        Assert.Equal(71, Peak(), 1f);
        Assert.Equal(-48, X - start, 2f);
    }

    [Fact]
    public void RecoilWearsOffThoughTheControlsAreTaken()
    {
        var start = X;
        One.Hurt();
        Frames(2);
        One.DisableInput();
        Frames(60);
        Assert.Equal(-48, X - start, 2f);
        Assert.False(Motor.IsHit);
    }

    private static void StandOnPlatform()
    {
        // The box is 10 high and centred 145 above the ground, so its top lies at 145 + 5 = 150,
        // the height asserted below.
        World.Add(new SceneObject("Platform", X, Ground + 145)
        {
            new LevelPlatform(), new BoxCollider { Size = new(100, 10), IsTrigger = true },
        });
        Hold("Space", 15);
        Land();
        Assert.Equal(150, Feet);
    }

    private static void Land()
    {
        Until(() => Motor.Grounded);
        Frames(1);
    }

    private static float Peak()
    {
        var peak = Feet;
        Until(() =>
        {
            peak = MathF.Max(peak, Feet);
            return Motor.Grounded;
        });
        return peak;
    }
}
