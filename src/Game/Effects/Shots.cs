using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What is spat and thrown at the players and needs no drawing of its own.</summary>
public static class Shots
{
    private const float Radius = 16;

    /// <param name="look">"ball", "drop", "star" or "thorn"; the last and the drop show where they fly.</param>
    /// <param name="temper">How restless it is.</param>
    public static T Make<T>(T shot, string look, float size = 1, Color? tint = null, double temper = 1)
        where T : AbstractProjectile => new SceneObject("Shot", tag: nameof(Tags.EnemyProjectile))
    {
        shot,
        new CircleCollider { Radius = Radius * size, IsTrigger = true },
        new Animator(Flight(
            look,
            Loop(0.6 / temper, Hide("burst"), Swap("shot", look), look == "star" ? Spin("shot") : Breathe("shot", 0.07)),
            Once(0.15,
                Hide("shot"), Cut(0, Swap("burst", "burst-1")), Cut(0.05, Swap("burst", "burst-2")), Cut(0.1, Swap("burst", "burst-3"))))),
        new AnimationHelper(),
        new SceneObject("Look", scale: size)
        {
            new Puppet("Effects/Art/shot.svg") { Color = tint ?? Color.White, SortingLayer = nameof(SpriteLayer.Projectiles) },
        },
    }.Get<T>()!;

    /// <summary>For a drawing with the part "shot" and a hidden one, "burst", that flies apart in its place.</summary>
    public static AnimatorScript Bursting(string name, Clip fly) => Flight(
        name, fly, Once(0.25, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7), During(0.12, 0.25, Vanish("burst"))).Briskly());

    /// <summary>Every shot's life: it flies, and where it meets something a burst takes its place.</summary>
    /// <param name="burst">Without one it shrinks away.</param>
    public static AnimatorScript Flight(string name, Clip fly, Clip? burst = null) =>
        new(name, "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Fly", fly },
        { "Burst", burst ?? Once(0.15, Vanish("all")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };
}
