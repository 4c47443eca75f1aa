using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>
/// A piece of acting: some seconds long, once or over and over. With "using static Stage.Clip" it reads like a stage direction:
/// <code>
/// Loop(1.2, Breathe("body"), Blink("eyes"), Sway("curl", 6))
/// Once(0.9,
///     WindUp(0.3, Turn("body", 12), Move("fist", 30), Swap("mouth", "pressed")),
///     Lunge(0.4, Turn("body", -18), Move("fist", -190), Swap("mouth", "snarl")),
///     Hold(0.6),
///     Settle(0.9))
/// </code>
/// Moments (Pose, WindUp, Lunge, Hold, Settle, Cut) are drawings on the way: each says what differs from the puppet's rest, and the first
/// is reached from whatever pose the clip finds. Motions (Breathe, Sway, Shiver...) go on top, and a pose outside all moments lasts as long
/// as the clip. Poses that come back deserve a name:
/// <c>static readonly Gesture Flat = Pose(Swap("skin", "flat"), Move("curl", 0, -45));</c>
/// Parts are the names in the drawing, several with blanks between, "all" for the whole puppet. Numbers are units, degrees and seconds,
/// x to the right, y up. Poses change 12 times a second, around fast ones 24 times; whatever else a clip writes
/// (<see cref="Act.On"/>) glides.
/// </summary>
public sealed partial class Clip : Asset
{
    /// <summary>Of the fast ones; a slow one stands for two.</summary>
    internal const int DrawingsPerSecond = 24;

    // Clips stay for the whole run, drawings made in play do not.
    private readonly ConditionalWeakTable<Cutout, Role> roles = [];

    private Clip(double seconds, bool loops, Act[] acts)
    {
        Seconds = (float)seconds;
        Loops = loops;
        Acts = acts;
        ComponentActs = [.. acts.OfType<ComponentAct>()];
    }

    public float Seconds { get; }
    public bool Loops { get; }
    internal Act[] Acts { get; }
    internal bool IsBrisk { get; private set; }

    /// <summary>Those that are not for puppets.</summary>
    internal ComponentAct[] ComponentActs { get; }

    public static Clip Once(double seconds, params Act[] acts) => new(seconds, false, acts);

    public static Clip Loop(double seconds, params Act[] acts) => new(seconds, true, acts);

    /// <summary>All its drawings follow one another as fast as those of a blow: for props that fly.</summary>
    public Clip Briskly()
    {
        IsBrisk = true;
        return this;
    }

    internal Role RoleOf(Cutout cutout)
    {
        if (!roles.TryGetValue(cutout, out var role))
            roles.Add(cutout, role = new(this, cutout));
        return role;
    }
}
