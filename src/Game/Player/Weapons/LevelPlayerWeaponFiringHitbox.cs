namespace Game;

/// <summary>Stands for a shot's own collider in its first step, so that nothing hides between body and muzzle.</summary>
public sealed class LevelPlayerWeaponFiringHitbox : CollisionChild
{
    public LevelPlayerWeaponFiringHitbox Create(float x, float y, float rotation)
    {
        var hitbox = InstantiateTemplate<LevelPlayerWeaponFiringHitbox>()!;
        hitbox.transform.Position = new(x, y, 0);
        hitbox.transform.EulerAngles = new(0, 0, rotation);
        return hitbox;
    }
}
