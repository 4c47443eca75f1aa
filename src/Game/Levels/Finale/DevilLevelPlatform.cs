/*
 * Raises a lift and brings it back, or sinks it for good, with the public state telling how far it
 * has got. Raise and Lower set the state at once and start a routine, and both routines move the
 * lift through Travel, measured from the height it was created at. Raise ends in Idle, Lower in
 * Die.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A stage lift on lazy tongs, with whatever was last left on it.</summary>
public sealed class DevilLevelPlatform : AbstractPausableComponent
{
    public const float Width = 220;
    private const float LOWER_DISTANCE = 300;

    public PlatformType type;
    public State state;

    private float baseY;

    public enum PlatformType { A, B, C, D, E }

    public enum State { Idle, Raising, Lowering, Dead }

    /// <summary>
    /// Wants an idle lift, as a rise already under way is not stopped and both would set the
    /// height. A height of 200 at speed 100 takes 2 seconds each way, with the delay between.
    /// </summary>
    public void Raise(float speed, float height, float delay)
    {
        state = State.Raising;
        StartRoutine(raise_cr(height / speed, height, delay));
    }

    public void Lower(float speed)
    {
        StopAllRoutines();
        state = State.Lowering;
        StartRoutine(lower_cr(LOWER_DISTANCE / speed));
    }

    public void Die()
    {
        // Before the lift is switched off, so that nobody is still held by it when it goes.
        GetInChildren<LevelPlatform>()!.LetRidersGo();
        state = State.Dead;
        SceneObject.Active = false;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        animator!.Play($"Platform_{type}");
        baseY = transform.Position.Y;
    }

    private IEnumerator<Wait> raise_cr(float seconds, float height, float delay)
    {
        PlayHere("devil_platform_rise");
        yield return Travel(0, height, seconds, EaseType.easeInOutSine);
        yield return WaitFor(delay);
        yield return Travel(height, 0, seconds, EaseType.easeInOutSine);
        state = State.Idle;
    }

    private IEnumerator<Wait> lower_cr(float seconds)
    {
        PlayHere("devil_platform_exit");
        yield return Travel(0, -LOWER_DISTANCE, seconds, EaseType.easeInSine);
        Die();
    }

    // In step with those who ride on it.
    private Routine Travel(float from, float to, float seconds, EaseType ease)
    {
        var t = 0f;
        // The share is capped at 1, so a long last step ends exactly on the target height.
        return EveryStep(
            step => transform.SetPosition(y: baseY + Ease(ease, from, to, MathF.Min(1, (t += step) / seconds))), () => t >= seconds);
    }
}
