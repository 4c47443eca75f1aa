using System.Numerics;

namespace Stage;

/// <summary>
/// Keeps its object on a part of the puppet that the animator above poses: the collider of a fist, the point where shots leave a hand.
/// Author the object where it belongs while the puppet is at rest.
/// </summary>
public sealed class Pin : Component
{
    [Authored]
    private string part = "";

    [Authored]
    private (Vector2 Place, float Turn)? rest;

    private Animator? animator;

    public Pin() { }

    public Pin(string part) => this.part = part;

    protected internal override void WhenEnabled()
    {
        rest ??= (new(Transform.LocalPosition.X, Transform.LocalPosition.Y), Transform.LocalEulerAngles.Z);
        animator = Transform.FindAbove<Animator>();
        if (animator is null)
            Log.Error($"There is no animator above that poses {part}", this);
        animator?.Pins.Add(this);
    }

    protected internal override void WhenDisabled()
    {
        if (animator.IsAlive)
            animator.Pins.Remove(this);
    }

    internal void Follow(Puppet puppet)
    {
        if (puppet.PlaceOf(part) is not { } place)
        {
            Log.Once(LogLevel.Error, $"{puppet.Cutout.Name} has no {part} to pin this to, only {puppet.Cutout.Names}", this);
            return;
        }
        var (point, turn) = rest!.Value;
        point = Vector2.Transform(point, place);
        var inPuppet = new Vector3(point, Transform.LocalPosition.Z);
        Transform.LocalPosition = Transform.Parent is { } parent && parent != puppet.Transform
            ? parent.FromWorld(puppet.Transform.ToWorld(inPuppet))
            : inPuppet;
        Transform.LocalEulerAngles = new(0, 0, turn + float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11)));
    }
}
