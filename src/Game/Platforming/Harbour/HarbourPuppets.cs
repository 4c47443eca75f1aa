/*
 * Holds the animator scripts of the harbour's small enemies and floating things. Components reach
 * the states by name, as the starfish's bubble does with "Pop" and the tentacle platform with
 * "Sink", so a state can't be renamed here alone. Some states call back into their component, and
 * these calls are part of how the thing works, not only of its looks.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the small fry act, and what floats among them.</summary>
internal static class HarbourPuppets
{
    public static readonly AnimatorScript Urchin = new("Urchin")
    {
        {
            "Run",
            Loop(0.5,
                Step("foot-front foot-back", -30, 10), Bob("body", 5, times: 2), Sway("body", 5), Breathe("spines", 0.05, 2),
                Sway("tail", 20), Blink("eyes"))
        },
        {
            "Turn",
            Once(0.3, WindUp(0.12, Lean("body", -12), Scale("spines", 1.15), Swap("eyes", "wide")), Pose(0.3, Scale("body", 0.6, 1.05))),
            On("end", "Run")
        },
    };

    /// <summary>
    /// Three layers run side by side: the wings, the paper chosen by Type, and the face, which
    /// changes to "Grin" on Is1. The blink counter goes up once each time the wing loop comes
    /// round. The length is 1 / 3.0 because 1 / 3 would be whole numbers and give 0.
    /// </summary>
    public static readonly AnimatorScript Fish = new("Fish", bools: "Is1", ints: "Type")
    {
        {
            "Fly",
            Loop(1 / 3.0, Sway("wing wing-back", 30), Breathe("wing wing-back", 0.25), Sway("tail", 16), Sway("body", 3)).Briskly(),
            At<HarbourPlatformingLevelFish>(0, static fish => fish.IncrementBlinkCounter())
        },
        FishPapers(),
        new AnimatorLayer("Face") { { "Gape", Loop(1, Swap("mouth", "gape")), On("Is1", "Grin") }, { "Grin" } },
    };

    /// <summary>
    /// No condition leads out of "Lurk", so code has to play "Leap". From there type 2 goes on to
    /// "Somersault", and other types stay.
    /// </summary>
    public static readonly AnimatorScript Krill = new("Krill", ints: "type")
    {
        { "Lurk", Loop(0.25, Sway("feelers", 14), Swap("eyes", "blink")).Briskly() },
        {
            "Leap",
            Loop(0.33, Scale("feelers", 1, 0.55), Sway("feelers", 10), Sway("legs", 25, 2), Breathe("body", 0.08)),
            On("type = 2", "Somersault")
        },
        { "Somersault", Loop(0.6, Scale("feelers", 0.45), Spin("body", -1), Swap("eyes", "wide")).Briskly() },
    };

    public static readonly AnimatorScript Starfish = new("Starfish")
    {
        { "Rise", Loop(1.6, Spin("arms", 0.6), Breathe("arms", 0.05, 3), Sway("face", 10), Blink("eyes")) },
    };

    /// <summary>
    /// The bubble's own routine ends by playing "Pop", so the call at the end of that state is what
    /// reports the effect as complete.
    /// </summary>
    public static readonly AnimatorScript Bubble = new("Bubble", ints: "Effect Count=1")
    {
        { "Rise", Loop(0.9, Breathe("skin", 0.12)) },
        { "Pop", Once(0.15, Drift("skin", 0, 0, 0.8)).Briskly(), AtEnd<Effect>(static bubble => bubble.OnEffectComplete()) },
    };

    public static readonly AnimatorScript Buoy = new("Buoy")
    {
        {
            "Idle",
            Loop(2.4, Sway("float", 3), Sway("bell", 9, late: 0.15), Sway("clapper", 18, late: 0.3)),
            At<HarbourPlatformingLevelBuoy>(0.6f, static buoy => buoy.PlayIdle())
        },
        { "Ring", Once(0.7, Land("float", 0.12), Sway("bell", 28, 3), Sway("clapper", -30, 3)).Briskly(), On("end", "Idle") },
    };

    /// <summary>
    /// "Sink" loops because the way down lasts as long as timeToSink says, 5 seconds unless set
    /// otherwise, against 0.3 for one round.
    /// </summary>
    public static readonly AnimatorScript Tentacle = new("Tentacle")
    {
        { "Idle", Loop(2, Sway("stalk", 0.8), Breathe("coil", 0.02), Sway("label", 12)) },
        { "Sink", Loop(0.3, Shiver("stalk coil", 2), Sway("label", 25)) },
    };

    public static readonly AnimatorScript Iceberg = new("Iceberg") { { "Drift", Loop(3, Sway("berg", 1.5)) } };

    private static AnimatorLayer FishPapers()
    {
        // One state for each of the five skins: Type 3 leads from "Blank" to "Paper_3", which
        // shows skin-3. With a Type outside 1 to 5 the fish stays "Blank", and no condition leads
        // from one paper to another.
        var kinds = Enumerable.Range(1, 5).ToList();
        var papers = new AnimatorLayer("Paper") { { "Blank", [.. kinds.Select(static kind => On($"Type = {kind}", $"Paper_{kind}"))] } };
        foreach (var kind in kinds)
            papers.Add($"Paper_{kind}", Loop(1, Swap("skin", $"skin-{kind}")));
        return papers;
    }
}
