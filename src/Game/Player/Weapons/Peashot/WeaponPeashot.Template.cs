using static Stage.Clip;

namespace Game;

public sealed partial class WeaponPeashot
{
    private static readonly AnimatorScript SeedScript = Seed("seed", "seed-1 seed-2 seed-3");
    private static readonly AnimatorScript BigSeedScript = Seed("seed-ex", "seed-ex-1 seed-ex-2 seed-ex-3");

    public static WeaponPeashot Template() => new SceneObject("Peashot")
    {
        new WeaponPeashot
        {
            basicTemplate = Shot(new BasicProjectile(), "Player/Weapons/Peashot/Art/seed.svg", SeedScript, 12),
            basicEffectTemplate = Effects.Make(
                new WeaponSparkEffect(), "Player/Weapons/Art/muzzle.svg", "muzzle", "muzzle-1 muzzle-2 muzzle-3", 0.12),
            basicFiringHitboxTemplate = Hitbox(),
            exTemplate = BigShot(),
            exEffectTemplate = PlayerEffects.Backfire(),
            exFiringHitboxTemplate = Hitbox(),
        },
    }.Get<WeaponPeashot>()!;

    private static WeaponPeashotExProjectile BigShot()
    {
        var root = new SceneObject("Bite", 30);
        var shot = new WeaponPeashotExProjectile
        {
            hitFXTemplate = Effects.Hit(1.2f),
            hitFxRoot = root,
            CollisionDeath = new AbstractProjectile.CollisionProperties().None(),
            DamagesType = new DamageDealer.DamageTypesManager().PlayerProjectileDefault(),
        };
        Shot(shot, "Player/Weapons/Peashot/Art/seed-ex.svg", BigSeedScript, 34, 2).SceneObject.Add(root);
        return shot;
    }

    private static T Shot<T>(T shot, string drawing, AnimatorScript script, float radius, float burst = 0.8f)
        where T : AbstractProjectile => new SceneObject("Seed", tag: nameof(Tags.PlayerProjectile))
    {
        shot,
        new CircleCollider { Radius = radius, IsTrigger = true },
        new Puppet(drawing) { SortingLayer = nameof(SpriteLayer.Projectiles) },
        new Animator(script),
        new AnimationHelper(),
        Prop.On(SpriteLayer.Effects, "Player/Weapons/Peashot/Art/seed-burst.svg", radius, scale: burst),
    }.Get<T>()!;

    private static LevelPlayerWeaponFiringHitbox Hitbox() =>
        new SceneObject("Muzzle", tag: nameof(Tags.PlayerProjectile), layer: (int)Layers.Projectile)
        {
            new LevelPlayerWeaponFiringHitbox(),
            new BoxCollider { Size = new(80, 30), Offset = new(-40, 0), IsTrigger = true },
        }.Get<LevelPlayerWeaponFiringHitbox>()!;

    private static AnimatorScript Seed(string part, string drawings)
    {
        var names = drawings.Split(' ');
        return Shots.Flight(
            part,
            Loop(0.2, Hide("seed-burst"), Cut(0, Swap(part, names[0])), Cut(0.07, Swap(part, names[1])), Cut(0.14, Swap(part, names[2]))),
            Once(0.15,
                Hide(part), Cut(0, Swap("seed-burst", "seed-burst-1")), Cut(0.05, Swap("seed-burst", "seed-burst-2")),
                Cut(0.1, Swap("seed-burst", "seed-burst-3"))));
    }
}
