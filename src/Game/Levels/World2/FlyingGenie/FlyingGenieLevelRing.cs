namespace Game;

/// <summary>The end of the giant's blotter, printed across the sky. A glint leads the way, and only the wet, newest ring hurts.</summary>
public sealed class FlyingGenieLevelRing : BasicProjectile
{
    private const float StampDelay = 14 / 60f, FadeTime = 20 / 24f, TrailSpeed = 0.1f;

    public bool isMain { get; private set; }

    public void Lead(FlyingGenieLevelRing template, float angle, float speed)
    {
        (isMain, transform.Angle, Speed) = (true, angle, speed);
        IsSolid = false;
        animator!.Play("Off");
        FlyingGenieLevelRing? last = null;
        EveryTick(1 / StampDelay, _ =>
        {
            if (last.IsAlive)
                last.DisableCollision();
            last = (FlyingGenieLevelRing)template.Create(transform.Position2D, angle, TrailSpeed);
            last.FadeTo(0, FadeTime);
            last.DoAfter(FadeTime, last.Remove);
        });
    }

    private void DisableCollision()
    {
        IsSolid = false;
        animator!.Play("Dry");
    }
}
