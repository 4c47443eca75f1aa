/*
 * Tolls a buoy's bell when it is within hearing, and rings it when its parry switch is activated.
 */
namespace Game;

/// <summary>Its bell is something to bounce off.</summary>
public sealed class HarbourPlatformingLevelBuoy : AbstractPausableComponent
{
    private const string Toll = "harbour_buoy_idle";

    public ParrySwitch parrySwitch = null!;

    public void PlayIdle()
    {
        // Asked by name, so a toll already sounding is not doubled.
        if (Lookout.Hears(transform.Position2D) && !AudioManager.CheckIfPlaying(Toll))
            PlayHere(Toll);
    }

    protected override void WhenStarted() => parrySwitch.OnActivate += () =>
    {
        PlayHere("harbour_buoy_parry");
        animator!.Play("Ring");
    };
}
