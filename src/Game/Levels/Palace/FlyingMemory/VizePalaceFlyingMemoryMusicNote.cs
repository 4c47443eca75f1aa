using System.Numerics;

namespace Game;

/// <summary>A note of the owl's song. It flies on while it dies away.</summary>
public sealed class VizePalaceFlyingMemoryMusicNote : BasicProjectile
{
    public float deathTimer = 2;
    public Transform sprite = null!;

    public void Create(Vector2 position, float rotation, float speed, float deathTimer) =>
        ((VizePalaceFlyingMemoryMusicNote)Create(position, rotation, speed)).deathTimer = deathTimer;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        sprite.SetEulerAngles(0, 0, 0);
        DoAfter(deathTimer, () => SetTrigger(Triggers.OnDeath));
    }
}
