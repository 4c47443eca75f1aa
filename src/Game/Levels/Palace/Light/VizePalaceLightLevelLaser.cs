namespace Game;

/// <summary>A ring of lenses, each with a ray that hurts only while it burns.</summary>
public sealed class VizePalaceLightLevelLaser : AbstractPausableComponent
{
    public Collider[] rays = [];

    public bool IsBurning
    {
        get => rays[0].Enabled;
        set
        {
            animator!.SetBool("On", value);
            Array.ForEach(rays, ray => ray.Enabled = value);
        }
    }

    public void Warn() => animator!.SetTrigger("Warning");

    public void GoOut()
    {
        IsBurning = false;
        animator!.Play("Off");
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        IsBurning = false;
    }
}
