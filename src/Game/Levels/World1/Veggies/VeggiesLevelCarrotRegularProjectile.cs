/*
 * Create fires a shot through the base class and hands its Die to EndWith, so it dies with the
 * professor and sounds as it does.
 */
namespace Game;

/// <summary>A single aimed shot, which ends with the professor.</summary>
public sealed class VeggiesLevelCarrotRegularProjectile : BasicProjectile
{
    protected override float DestroyLifetime => 1000;

    public void Create(VeggiesLevelCarrot parent, Vector2 position, float speed, float rotation)
    {
        var shot = Create(position, rotation, speed);
        shot.EndWith(parent, shot.Die);
    }

    protected override void WhenDead() => PlayHere("level_veggies_carrot_projectile_death");
}
