using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// The small things that happen everywhere. Whoever needs one asks for it with a size and, if it has to match, a tint; every one that is
/// made from it looks a little different. Its temper says how briskly it comes: 0.5 is drowsy, 2 is furious.
/// </summary>
public static class Effects
{
    /// <summary>
    /// What a burst shows in turn. Several come in a second, so they are all about as bright, and none of them bares or covers much more
    /// than the one before.
    /// </summary>
    public const string Bursting = "explosion-1 explosion-2 explosion-3 explosion-4 explosion-5";

    /// <summary>Thrown up from the ground by feet and landings.</summary>
    public static Effect Dust(float size = 1, Color? tint = null, double temper = 1) =>
        Make("dust", "dust-1 dust-2 dust-3 dust-wisp dust-bits", 0.35, (5, 10, 0.15), size, tint, temper, mirrors: true);

    public static Effect Smoke(float size = 1, Color? tint = null, double temper = 1) =>
        Make("smoke", "smoke-1 smoke-2 smoke-3 smoke-curl smoke-bits", 0.4, (0, 0, 0.25), size, tint, temper, turns: true);

    public static Effect Explosion(float size = 1, Color? tint = null, double temper = 1) =>
        Make("explosion", Bursting, 0.35, (0, 0, 0.2), size, tint, temper, turns: true);

    /// <summary>The moment something hits.</summary>
    public static Effect Hit(float size = 1, Color? tint = null, double temper = 1) =>
        Make("hit", "hit-1 hit-2 hit-3 hit-rays", 0.22, (0, 0, 0.3), size, tint, temper, turns: true);

    public static Effect Splash(float size = 1, Color? tint = null, double temper = 1) =>
        Make("splash", "splash-1 splash-2 drop-1 drop-2", 0.3, (0, 6, 0.15), size, tint, temper, mirrors: true);

    /// <summary>Scraps of whatever broke.</summary>
    public static Effect Debris(float size = 1, Color? tint = null, double temper = 1) =>
        Make("debris", "debris-1 debris-2 debris-3 debris-4 debris-5", 0.45, (0, 0, 0.2), size, tint, temper, mirrors: true);

    /// <summary>Swells, rises and pops.</summary>
    public static Effect Bubble(float size = 1, Color? tint = null, double temper = 1) =>
        Make(
            "bubble", "bubble-1 bubble-2 bubble-3 bubble-2 bubble-3 bubble-4 pop-1 pop-2", 0.8, (6, 50, 0), size, tint, temper,
            mirrors: true);

    public static Effect ParrySpark(float size = 1) =>
        Make("parry", "parry-1 parry-2 parry-3", 0.3, (0, 0, 0.3), size, null, 1, turns: true, inPause: true);

    private static Effect Make(
        string name, string drawings, double seconds, (double X, double Y, double Growth) drift, float size, Color? tint, double temper,
        bool mirrors = false, bool turns = false, bool inPause = false)
    {
        var effect = new Effect { randomMirrorX = mirrors, randomRotation = turns };
        var motion = Drift(name, drift.X * temper, drift.Y * temper, drift.Growth * temper);
        return Make(effect, $"Effects/Art/{name}.svg", name, drawings, seconds / temper, size, tint, inPause, motion);
    }

    /// <param name="part">The part of the drawing that is swapped.</param>
    /// <param name="drawings">What it shows, one after another.</param>
    /// <param name="inPause">Plays on while a parry holds the game.</param>
    /// <param name="motions">What the part does meanwhile.</param>
    public static T Make<T>(
        T effect, string path, string part, string drawings, double seconds, float size = 1, Color? tint = null, bool inPause = false,
        params Act[] motions)
        where T : Effect
    {
        var names = drawings.Split(' ');
        var acts = names.Select((name, i) => Cut(seconds * i / names.Length, Swap(part, name)));
        var script = new AnimatorScript(part, ints: "Effect Count=1")
        {
            { "A", Once(seconds, [.. acts, .. motions]), AtEnd<Effect>(done => done.OnEffectComplete()) },
        };
        return new SceneObject(part)
        {
            effect,
            new Animator(script),
            new AnimationHelper { IgnoreGlobal = inPause },
            new SceneObject("Look", scale: size)
            {
                new Puppet(path) { Color = tint ?? Color.White, SortingLayer = nameof(SpriteLayer.Effects) },
            },
        }.Get<T>()!;
    }
}
