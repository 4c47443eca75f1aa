/*
 * Create makes a copy through the base class, heading straight down, and then ties it to two ends.
 * Losing its health leads to OnShotDown, the end of the professor to OnDeath, and both finish in a
 * delayed Die.
 */
namespace Game;

/// <summary>A pupil who dives at a player, point first. He can be shot down, or led into the ground.</summary>
public sealed class VeggiesLevelCarrotHomingProjectile : HomingProjectile
{
    private const float SCALE_RAND = 0.1f;
    private const float Down = -90;
    private const float DyingTime = 0.1f, LongestOutliving = 0.5f;

    protected override float DestroyLifetime => 1000;

    public void Create(AbstractPlayerController? player, VeggiesLevelCarrot parent, Vector2 position, float speed, float turn, float health)
    {
        var pupil = (VeggiesLevelCarrotHomingProjectile)Create(position, Down, speed, speed, turn, DestroyLifetime, 0, player);
        // The size varies from 0.9 to 1.1 of the template's.
        pupil.transform.LocalScale *= 1 + Chance.Float(-SCALE_RAND, SCALE_RAND);
        pupil.GiveHealth(health, pupil.OnShotDown);
        pupil.EndWith(parent, pupil.OnDeath);
    }

    private void OnShotDown()
    {
        PlayHere("level_veggies_carrot_projectile_death");
        DoAfter(DyingTime, Die);
    }

    private void OnDeath()
    {
        IsSolid = false;
        // The random delay spreads the ends of several pupils over half a second.
        DoAfter(Chance.Float(0, LongestOutliving), Die);
    }
}
