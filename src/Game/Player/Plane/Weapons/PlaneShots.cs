/*
 * Builds what plane shots share: Script makes the animation, Make the object that plays it, and
 * Muzzle the flash. A shot loops Fly until OnDeath is triggered, then plays Burst for 0.15
 * seconds, at the end of which OnDieAnimationComplete is called on it.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What the shots of all aeroplanes have in common.</summary>
internal static class PlaneShots
{
    public const string Art = "Player/Plane/Weapons/Art/";

    /// <summary>The drawing's part "shot" flies, and a spark takes its place where it hits.</summary>
    public static AnimatorScript Script(string name, double seconds, params Act[] flight) =>
        new(name, "OnDeath", ints: "Variant MaxVariants")
        {
            { "Fly", Loop(seconds, [Hide("hit"), .. flight]) },
            {
                "Burst",
                Once(0.15, Hide("shot"), Cut(0, Swap("hit", "hit-1")), Cut(0.05, Swap("hit", "hit-3")), Cut(0.1, Swap("hit", "hit-rays"))),
                AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete())
            },
            { "any", On("OnDeath", "Burst") },
        };

    /// <summary>
    /// The script's name also names the object and its drawing, so a script called apple needs
    /// apple.svg in the Art folder.
    /// </summary>
    public static T Make<T>(T shot, AnimatorScript script, float radius, float size = 1, float angle = 0)
        where T : AbstractProjectile
    {
        shot.DamagesType.PlayerProjectileDefault();
        shot.CollisionDeath.OnlyBounds().Enemies = true;
        // The spark sits one radius ahead of the centre, 22 for the apple, so it shows at the
        // front edge.
        return new SceneObject(script.Name, angle: angle, tag: nameof(Tags.PlayerProjectile))
        {
            shot,
            new CircleCollider { Radius = radius, IsTrigger = true },
            new Animator(script),
            new AnimationHelper(),
            Prop.On(SpriteLayer.Projectiles, $"{Art}{script.Name}.svg", scale: size, order: -1),
            Prop.On(SpriteLayer.Effects, "Effects/Art/hit.svg", radius, scale: 0.45f * size),
        }.Get<T>()!;
    }

    public static Effect Muzzle() =>
        Effects.Make(new Effect(), "Player/Weapons/Art/muzzle.svg", "muzzle", "muzzle-1 muzzle-2 muzzle-3", 0.08, 0.55f);
}
