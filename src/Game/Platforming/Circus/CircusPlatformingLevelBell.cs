namespace Game;

/// <summary>Harmless, and good for any number of bounces, though it fills no meter.</summary>
public sealed class CircusPlatformingLevelBell : PlatformingLevelPathMovementEnemy
{
    public float coolDown = 0.4f;

    public override void OnParry(AbstractPlayerController player)
    {
        animator!.Play("Ring");
        PlayHere("circus_bell_ding");
        IsSolid = false;
        DoAfter(coolDown, () => IsSolid = true);
    }

    protected override void CalculateCollider() { }
}
