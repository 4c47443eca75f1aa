/*
 * Moves a core along a BatBilliards path, by speed times seconds in each step, and plays a sound
 * when that step bounces. A parry runs the base handling first and then destroys the object.
 */
namespace Game;

/// <summary>Bounces until it is parried.</summary>
public sealed class BatLevelPinkCore : ParrySwitch
{
    public const float Radius = 24;

    public void Init(LevelProperties.Bat.BatBouncer properties, float angle)
    {
        var flight = new BatBilliards(transform, Radius, angle);
        EndWithBoss();
        EveryStep(seconds =>
        {
            if (flight.Bounces(properties.mainBounceSpeed * seconds))
                PlayHere("bat_core_bounce");
        });
    }

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        SceneObject.Destroy();
    }
}
