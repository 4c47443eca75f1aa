/*
 * Holds the animation scripts of the fight's smaller objects. Flight wraps a single looping clip,
 * and the pill scripts add a second state to it, whose name has to match the one that the
 * projectile code plays.
 */
using static Game.Cues;
using static Stage.Clip;

namespace Game;

/// <summary>How the small post acts.</summary>
internal static class FlyingBirdPropPuppets
{
    public static readonly AnimatorScript Quill = Flight("Quill", Loop(0.25, Sway("vane", 4)));

    public static readonly AnimatorScript Egg = Flight("Egg", Loop(0.9, Spin("all", -1)));

    public static readonly AnimatorScript Tumbling = Flight("Shell", Loop(0.4, Spin("all")));

    public static readonly AnimatorScript Seal = Flight("Seal", Loop(0.5, Spin("all")));

    public static readonly AnimatorScript Telegram = Flight("Telegram", Loop(0.17, Breathe("bolt", 0.12), Shiver("morse", 2)));

    public static readonly AnimatorScript Stamp =
        Shots.Bursting("Stamp", Loop(0.5, Sway("wing", 34, times: 2), Sway("shot", 5)).Briskly());

    /// <summary>
    /// Circle runs until the egg's Explode method plays the state of that name; the burst fades
    /// between 0.2 and 0.35 seconds.
    /// </summary>
    public static readonly AnimatorScript RingEgg = new("Ring egg")
    {
        { "Circle", Loop(0.7, Sway("egg", 16)).Briskly() },
        { "Explode", Once(0.35, Hide("egg"), Show("burst"), Drift("burst", 0, 0, 1), During(0.2, 0.35, Vanish("burst"))), GoneAtEnd() },
    };

    public static AnimatorScript Pill()
    {
        var script = Flight("Pill", Loop(0.5, Sway("all", 10)));
        // Played by move_cr at the moment the braking begins.
        script.Add("Fizz", Loop(0.3, Spin("pill"), Show("fizz"), Breathe("fizz", 0.2, times: 2)).Briskly());
        return script;
    }

    public static AnimatorScript HalfPill()
    {
        var script = Flight("Half a pill", Loop(0.2, Shiver("powder", 3)));
        // SetPillColor plays this for the blue and dark pink halves; the light ones stay in the
        // flight clip.
        script.Add("Dark", Loop(0.2, Swap("half", "dark"), Shiver("powder", 3)).Briskly());
        return script;
    }

    private static AnimatorScript Flight(string name, Clip fly) => Shots.Flight(name, fly.Briskly());
}
