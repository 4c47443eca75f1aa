/*
 * Moves two pans in opposite directions according to which one is stood on. In a step,
 * MountainPlatformingLevelScale reads steppedOn from both parts, moves the tilt towards its goal,
 * sets both pans from their starting heights, and fits the beam between them. ChangeState passes
 * the motion on to the parts' animators and the sounds, but only when it changes.
 */
namespace Game;

/// <summary>A balance: the pan that is stood on sinks and lifts the other. Empty, or with a player on each, it comes level.</summary>
public sealed class MountainPlatformingLevelScale : AbstractPausableComponent
{
    private static readonly string[] Creaks = ["castle_scales_tip_up", "castle_scales_tip_down"];

    public MountainPlatformingLevelScalePart ScaleLeft = null!, ScaleRight = null!;
    public Transform beam = null!;
    public float scaleSpeed, scaleChangeAmount;

    private Vector2 scaleLeftStart, scaleRightStart;
    private ScaleState scaleState = ScaleState.still;

    /// <summary>
    /// Names the way the pans move, not the load: when a player steps off the lowered right pan,
    /// the balance goes back through leftDown, since the left pan sinks.
    /// </summary>
    public enum ScaleState
    {
        rightDown,
        leftDown,
        still,
    }

    protected override void WhenStarted() => (scaleLeftStart, scaleRightStart) = (ScaleLeft.Pan.Position2D, ScaleRight.Pan.Position2D);

    protected override void EachStep()
    {
        // One player cannot weigh on both.
        if (ScaleLeft.steppedOn && ScaleRight.steppedOn && !PlayerManager.DoesPlayerExist(PlayerId.PlayerTwo))
            return;
        // The sign is that of the right pan's goal: 1 lifts it when only the left is stood on, -1
        // lowers it, and 0 means none or both.
        var load = ScaleLeft.steppedOn == ScaleRight.steppedOn ? 0 : ScaleLeft.steppedOn ? 1 : -1;
        var before = ScaleRight.Pan.Position.Y - scaleRightStart.Y;

        // A raised pan drops twice as fast under a load.
        var step = scaleSpeed * BrimbleTime.FixedDelta * (before * load < 0 ? 2 : 1);
        var (goal, tilt) = (load * scaleChangeAmount, MathUtils.MoveTowards(before, load * scaleChangeAmount, step));
        ScaleLeft.Pan.SetPosition(y: scaleLeftStart.Y - tilt);
        ScaleRight.Pan.SetPosition(y: scaleRightStart.Y + tilt);
        // Half a step of tolerance absorbs rounding at the goal. A pan held at its lowest point
        // keeps its state, as load is not 0; only a level balance with no load or an equal one
        // becomes still.
        if (MathF.Abs(goal - before) > step / 2)
            ChangeState(goal > before ? ScaleState.leftDown : ScaleState.rightDown);
        else if (load == 0)
            ChangeState(ScaleState.still);

        var across = ScaleRight.Pan.Position2D - ScaleLeft.Pan.Position2D;
        beam.Angle = MathUtils.DirectionToAngle(across);
        // Stretches the beam to reach both pans: 400 across and 300 up make 500, a scale of 1.25.
        // The right pan must stay to the right, as across.X is the divisor.
        beam.SetScale(x: across.Length() / across.X);
    }

    private void ChangeState(ScaleState state)
    {
        if (state == scaleState)
            return;
        scaleState = state;
        ScaleLeft.Show(goingDown: state == ScaleState.leftDown, goingUp: state == ScaleState.rightDown);
        ScaleRight.Show(goingDown: state == ScaleState.rightDown, goingUp: state == ScaleState.leftDown);
        foreach (var creak in Creaks)
            if (state != ScaleState.still && !AudioManager.CheckIfPlaying(creak))
                PlayHere(creak);
            else if (state == ScaleState.still && ScaleLeft.animator!.IsIn("Scale_Idle"))
                AudioManager.Stop(creak);
    }
}

/// <summary>The picture of a pan, and its feeling for feet. It hangs on the platform that carries them.</summary>
public sealed class MountainPlatformingLevelScalePart : AbstractCollidableObject
{
    public bool steppedOn { get; private set; }

    public Transform Pan => transform.Parent!;

    public void Show(bool goingDown, bool goingUp)
    {
        animator!.SetBool("goingDown", goingDown);
        animator.SetBool("goingUp", goingUp);
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) => steppedOn = phase != CollisionPhase.Exit;
}
