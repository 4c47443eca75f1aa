using static Stage.Clip;

namespace Game;

/// <summary>What the heroes' weapons are put together from. A shot's drawing has a "shot" and, hidden, the "burst" that ends it.</summary>
internal static class WeaponShots
{
    // Whatever is thrown at the heroes lies over their own shots.
    private const int UnderEnemyShots = -5;

    private const string Folder = "Player/Weapons/";

    public static Clip Burst(params Act[] acts) => Once(0.15,
    [
        Hide("shot"), Show("burst"),
        Cut(0, Swap("burst", "burst-1")), Cut(0.05, Swap("burst", "burst-2")), Cut(0.1, Swap("burst", "burst-3")), .. acts,
    ]);

    /// <summary>The same motions over and over, until it bursts.</summary>
    public static AnimatorScript Flying(string name, double seconds, params Act[] acts) =>
        Shots.Flight(name, Loop(seconds, acts).Briskly(), Burst());

    /// <summary>Two drawings of a part in turn.</summary>
    public static Act[] Flicker(string part, double seconds) =>
        [Cut(0, Swap(part, $"{part}-1")), Cut(seconds / 2, Swap(part, $"{part}-2"))];

    /// <summary>It hurts enemies, and dies of whatever it meets unless it pierces.</summary>
    public static T Make<T>(T shot, string drawing, AnimatorScript script, float radius, bool pierces = false)
        where T : AbstractProjectile
    {
        shot.DamagesType.PlayerProjectileDefault();
        _ = pierces ? shot.CollisionDeath.None() : shot.CollisionDeath.PlayerProjectileDefault();
        return new SceneObject(Path.GetFileNameWithoutExtension(drawing), tag: nameof(Tags.PlayerProjectile))
        {
            shot,
            new CircleCollider { Radius = radius, IsTrigger = true },
            new Puppet(Folder + drawing) { SortingLayer = nameof(SpriteLayer.Projectiles), Order = UnderEnemyShots },
            new Animator(script),
            new AnimationHelper(),
        }.Get<T>()!;
    }

    /// <summary>The "trail" of a shot's drawing, for the shot to drag along.</summary>
    public static SceneObject Trail(string drawing, float scale = 1) =>
        Prop.On(SpriteLayer.Projectiles, Folder + drawing, scale: scale, order: UnderEnemyShots - 1, only: "trail");

    /// <summary>The four drawings of a "blast", behind the heroes and behind all that they have to dodge.</summary>
    public static T Blast<T>(T blast, string drawing, float radius, float size = 1)
        where T : Effect
    {
        PlayerEffects.Behind(Effects.Make(blast, Folder + drawing, "blast", "blast-1 blast-2 blast-2 blast-3 blast-4", 0.35, size));
        (blast.SceneObject.Tag, blast.SceneObject.Layer) = (nameof(Tags.PlayerProjectile), (int)Layers.Projectile);
        blast.SceneObject.Add(new CircleCollider { Radius = radius, IsTrigger = true });
        return blast;
    }

    /// <summary>Gives a weapon its object, and the flash and the smoke that all of them have.</summary>
    public static T Pod<T>(T weapon)
        where T : AbstractLevelWeapon
    {
        weapon.basicEffectTemplate =
            Effects.Make(new WeaponSparkEffect(), Folder + "Art/muzzle.svg", "muzzle", "muzzle-1 muzzle-2 muzzle-3", 0.12);
        weapon.exEffectTemplate = PlayerEffects.Backfire();
        return new SceneObject(typeof(T).Name) { weapon }.Get<T>()!;
    }

    public static LevelPlayerWeaponFiringHitbox Hitbox() =>
        new SceneObject("Muzzle", tag: nameof(Tags.PlayerProjectile), layer: (int)Layers.Projectile)
        {
            new LevelPlayerWeaponFiringHitbox(),
            new BoxCollider { Size = new(80, 30), Offset = new(-40, 0), IsTrigger = true },
        }.Get<LevelPlayerWeaponFiringHitbox>()!;
}
