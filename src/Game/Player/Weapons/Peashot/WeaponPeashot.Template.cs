/*
 * Builds the weapon object with its two kinds of seed, their animations and their firing hitboxes.
 * Template hands everything to WeaponShots.Pod, which adds the muzzle and smoke effects. Both
 * seeds go through Shot, which assembles the object, and Seed, which scripts flight and burst;
 * speed and damage are left to the firing methods.
 */
using static Stage.Clip;

namespace Game;

public sealed partial class WeaponPeashot
{
    private static readonly AnimatorScript SeedScript = Seed("seed", "seed-1 seed-2 seed-3");
    private static readonly AnimatorScript BigSeedScript = Seed("seed-ex", "seed-ex-1 seed-ex-2 seed-ex-3");

    public static WeaponPeashot Template() => WeaponShots.Pod(new WeaponPeashot
    {
        basicTemplate = Shot(new BasicProjectile(), "Player/Weapons/Peashot/Art/seed.svg", SeedScript, 12),
        basicFiringHitboxTemplate = WeaponShots.Hitbox(),
        exTemplate = BigShot(),
        exFiringHitboxTemplate = WeaponShots.Hitbox(),
    });

    private static WeaponPeashotExProjectile BigShot()
    {
        // Made first because the shot needs it twice: as the point where bite effects appear and
        // as a child that travels along. No collision kills this seed; its damage total does.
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

    private static AnimatorScript Seed(string part, string drawings)
    {
        // Expects three drawing names, shown from 0, 0.07 and 0.14 of a 0.2 loop. Loop here is the
        // clip method: C# passes over the class's string constant of that name because it can't be
        // invoked.
        var names = drawings.Split(' ');
        return Shots.Flight(
            part,
            Loop(0.2, Hide("seed-burst"), Cut(0, Swap(part, names[0])), Cut(0.07, Swap(part, names[1])), Cut(0.14, Swap(part, names[2]))),
            Once(0.15,
                Hide(part), Cut(0, Swap("seed-burst", "seed-burst-1")), Cut(0.05, Swap("seed-burst", "seed-burst-2")),
                Cut(0.1, Swap("seed-burst", "seed-burst-3"))));
    }
}
