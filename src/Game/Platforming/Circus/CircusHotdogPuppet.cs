/*
 * Animates the sausage stand and the sauce it shoots. The pump sets the time for the shooting:
 * each Stroke calls ShootProjectile on the stand, which counts strokes and decides which of them
 * lets a blob go. Idle has one stroke in 0.4 seconds and Dance four in 1.6, so the rate stays the
 * same when the dance begins. The death trigger leads to Death from any state.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A sausage in waxed paper: one arm for the pump, the other for the flag.</summary>
internal static class CircusHotdogPuppet
{
    /// <summary>
    /// Raised and Pressed are shared by Idle and Dance, so the pump looks the same in both.
    /// </summary>
    private static readonly Gesture Raised = Pose(Move("pump hand", 0, 16), Stretch("sausage", 0.04), Squash("nozzles", -0.03)),
        Pressed = Pose(Move("pump hand", 0, -26), Squash("sausage", 0.06), Scale("nozzles", 1.16, 1)),
        Beaten = Pose(Swap("eyes", "out"), Swap("mouth", "yell"), Turn("mustard", 14));

    public static readonly AnimatorScript Script = new("Hotdog", "Death")
    {
        { "Idle", Loop(0.4, WindUp(0.16, Raised), Lunge(0.26, Pressed), Settle(0.4), Blink("eyes")), Stroke(0.25f) },
        {
            "Dance",
            Loop(1.6,
            [
                .. Enumerable.Range(0, 4).SelectMany(static beat => Pump(beat * 0.4, flexes: beat % 2 == 1)),
                Sway("sausage", 5, 2), Sway("tuft", 20, 4), Sway("mustard", 7, 4), Bob("cart", 4, 4), Sway("wheel-1 wheel-2", 20, 2),
            ]),
            At<CircusPlatformingLevelHotdog>(0, static stand => stand.HotDogDanceSFX()),
            Stroke(0.25f), Stroke(0.65f), Stroke(1.05f), Stroke(1.45f)
        },
        {
            "Death",
            Once(2.8,
                Beaten,
                Cut(0, Stretch("sausage", 0.12), Move("fist", 10, 40)),
                Pose(1.2, Lean("sausage", -10), Move("fist", 20, -150), Turn("nozzles", 10)),
                Lunge(2.2, Scale("sausage", 1.1, 0.3), Move("fist", 30, -290), Move("hand pump", 0, -40), Turn("cart", -6)),
                During(0, 2.2, Shiver("stand", 4)), Drift("wheel-2", 120, 0), During(2.4, 2.8, Vanish("stand"))),
            At<CircusPlatformingLevelHotdog>(0, static stand => stand.HotDogDeathSFX()),
            GoneAtEnd()
        },
        { "any", On("Death", "Death") },
    };

    public static readonly AnimatorScript Sauce = Sauces();

    /// <summary>
    /// Placed at 0.25 within a beat, just before the pump is fully down at 0.26, so that sauce and
    /// push come together. If the beat changes, the strokes in Idle and Dance have to move with it.
    /// </summary>
    private static Cue Stroke(float at) => At<CircusPlatformingLevelHotdog>(at, static stand => stand.ShootProjectile());

    /// <summary>
    /// The beats start at 0, 0.4, 0.8 and 1.2; on the second and fourth he flexes, with the fist
    /// thrown higher and the mouth open.
    /// </summary>
    private static Act[] Pump(double from, bool flexes) =>
    [
        WindUp(from + 0.16, Raised, Move("fist", 6, flexes ? -30 : 10)),
        Lunge(from + 0.26, Pressed, Move("fist", -6, flexes ? 44 : -14), Swap("mouth", flexes ? "yell" : "tight")),
    ];

    private static AnimatorScript Sauces()
    {
        // The first state wobbles as ketchup until SetCondiment plays another. The three names
        // added below are the ones it plays, so they must match.
        var script = Shots.Bursting("Sauce", Wobbling("ketchup"));
        script.Add("Ketchup", Wobbling("ketchup"));
        script.Add("Mustard", Wobbling("mustard"));
        script.Add("Relish", Wobbling("relish"));
        return script;
    }

    private static Clip Wobbling(string sauce) => Loop(0.33, Swap("shot", sauce), Breathe("shot", 0.12));
}
