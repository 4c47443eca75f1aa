namespace Game;

/// <summary>The target above a plank. A cannon ball sets it spinning, and when it stops the plank gives way.</summary>
public sealed class CircusPlatformingLevelDunkPlatform : AbstractCollidableObject
{
    public Collider platform = null!;
    public float targetSpin = 1.1f, platformDown = 0.6f;

    private Collider collider2d => Get<Collider>()!;

    public void Drop()
    {
        animator!.SetTrigger("Drop");
        platform.Enabled = false;
        DoAfter(platformDown, () => animator.SetTrigger("Raise"));
    }

    public void ActivatePlatform() => collider2d.Enabled = platform.Enabled = true;

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        // Switching the target off ends the contact, and that is no second hit.
        if (!collider2d.Enabled || hit.Get<CircusPlatformingLevelCannonProjectile>() is null)
            return;
        collider2d.Enabled = false;
        PlayHere("circus_platform_plank_target");
        animator!.SetTrigger("Hit");
        DoAfter(targetSpin, () => animator.SetTrigger("SpinStop"));
    }
}
