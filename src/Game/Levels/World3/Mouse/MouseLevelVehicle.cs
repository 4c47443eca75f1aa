using static Game.EaseUtils;

namespace Game;

/// <summary>What the tin and its wreck have in common. Both are drawn facing left.</summary>
public abstract class MouseLevelVehicle : LevelProperties.Mouse.Entity
{
    /// <summary>1 while it faces left.</summary>
    protected float Side => transform.LocalScale.X;

    protected void Burst(Vector2 offset) =>
        Get<LevelBossDeathExploder>()!.ExplosionTemplateOverride!.Create(new(transform.Position2D + offset, 0), new(1.4f, 1.4f, 1));

    protected Routine Drive(float x, float speed) =>
        StartRoutine(tween_cr(x, EaseType.easeInOutSine, MathF.Abs(x - transform.Position.X) / speed));

    protected IEnumerator<Wait> tween_cr(float end, EaseType ease, float time)
    {
        var start = transform.Position.X;
        for (var t = 0f; t < time; t += LocalDeltaTime * hitPauseCoefficient)
        {
            transform.SetPosition(x: Ease(ease, start, end, t / time));
            yield return Wait.Frame;
        }
        transform.SetPosition(x: end);
        yield return Wait.Frame;
    }
}

/// <summary>It turns with the way that its vehicle has come, so it never slips.</summary>
public sealed class MouseLevelWheel : AbstractPausableComponent
{
    public const float Radius = 32;

    public Transform vehicle = null!;

    protected override void EachFrame() =>
        transform.SetLocalEulerAngles(z: float.RadiansToDegrees(-vehicle.Position.X * vehicle.LocalScale.X / Radius));
}
