/*
 * Lets a leaf swing down to a random ground height, then fades and destroys it.
 */
namespace Game;

/// <summary>A leaf on its way down, in no hurry.</summary>
public sealed class SlimeLevelLeaf : AbstractPausableComponent
{
    private const float FallSpeed = 110;
    private const float SwaySpeed = 2.6f, SwayWidth = 46, SwayAngle = 35;
    private const float TimeOnGround = 0.6f;

    private float groundY;
    private float time;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        groundY = Chance.Float(-235, -190);
        // A random start in the swing keeps leaves shed together from moving in step.
        time = Chance.Float(0, 3);
    }

    protected override void EachFrame()
    {
        // It is slowest where it turns.
        time += BrimbleTime.Delta;
        var (swing, pace) = MathF.SinCos(time * SwaySpeed);
        // The sideways speed is the slope of a sine 46 wide. The fall runs from 66 at the turns to
        // 176 in mid-swing.
        transform.AddPosition(pace * SwaySpeed * SwayWidth * BrimbleTime.Delta, -FallSpeed * (0.6f + pace * pace) * BrimbleTime.Delta);
        transform.Angle = swing * SwayAngle;
        if (transform.Position.Y > groundY)
            return;
        // Stops the frame updates, so landing is handled once.
        Enabled = false;
        FadeTo(0, TimeOnGround);
        DoAfter(TimeOnGround, () => SceneObject.Destroy());
    }
}
