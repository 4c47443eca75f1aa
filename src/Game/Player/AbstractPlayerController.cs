using System.Numerics;

namespace Game;

/// <summary>A player in a level, whatever the mode.</summary>
public abstract class AbstractPlayerController : AbstractPausableComponent
{
    public abstract bool IsDead { get; }

    public abstract Vector3 center { get; }

    public abstract Vector3 CameraCenter { get; }
}
