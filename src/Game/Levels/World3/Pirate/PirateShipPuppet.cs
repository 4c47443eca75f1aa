/*
 * Keeps three animation state machines as static data: the boat itself, its sail and its beam. A
 * state pairs a clip with sounds, callbacks and the triggers that lead on to other states. The
 * callbacks call into PirateLevelBoat and PirateLevelBoatSail at set points of a clip, so moving a
 * time here also moves the moment when the game fires, launches the pirate or shoots. Gape,
 * Gasping and Flutter build the clips and poses that several states share.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A paper boat with an eye in its prow. The fold along its side turns out to be a mouth.</summary>
internal static class PirateShipPuppet
{
    /// <summary>
    /// Each pose is used by two or more clips, so that one carries on where the last left off:
    /// Clenched fills Wince and opens Transform, and Sunk is both the last key of Death and the
    /// base of Death_Loop.
    /// </summary>
    private static readonly Gesture Loaded = Pose(Show("cannon"), Swap("eyes", "angry")),
        Clenched = Pose(Swap("eyes", "wince"), Show("teeth"), Squash("hull", 0.07)),
        Sunk = Pose(Turn("hull", 5), Move("hull", 10, -30), Swap("eyes", "dizzy"));

    /// <summary>
    /// Wince, Beam_Hold and Beam loop until their Continue or End trigger arrives, so the caller
    /// sets how long they last. No transition in the table leads to Cannon. Those under "any" apply
    /// whichever state is playing, which is how Beam_End and Transform_Idle reach Shoot. OnDeath
    /// also clears the waiting attack and transform triggers, since one left over would pull the
    /// boat out of Death again.
    /// </summary>
    public static readonly AnimatorScript Script =
        new("Ship", "OnBlink OnTransform OnTransformContinue OnShoot OnBeamStart OnBeamContinue OnBeamEnd OnEasyDeath OnDeath")
    {
        { "Idle", Loop(0.25), AtEnd<PirateLevelBoat>(static ship => ship.OnIdleEnd()), On("OnBlink", "Blink") },
        { "Blink", Once(0.2, Swap("eyes", "blink")), At<PirateLevelBoat>(0, static ship => ship.OnBlink()), On("end", "Idle") },
        {
            "Cannon",
            Once(1.4,
                Pose(0.1, Swap("eyes", "smug")), Hold(0.45),
                Cut(0.46, Loaded, Scale("cannon", 0.3, 1)), Lunge(0.6, Loaded),
                WindUp(0.85, Show("cannon"), Scale("cannon", 0.75, 1.4), Squash("hull", 0.04), Swap("eyes", "wince")),
                Lunge(0.92, Loaded, Scale("cannon", 1.25, 0.85), Move("hull", 14)),
                Settle(1.2, Loaded), Pose(1.4, Loaded, Scale("cannon", 0.1, 0.7)),
                During(0, 0.6, Show("teeth gullet"), Bob("jaw", -14, times: 3))),
            SoundAt(0, "level_pirate_ship_cannon_chew"),
            At<PirateLevelBoat>(0.9f, static ship => ship.FireCannon()),
            On("end", "Idle")
        },

        { "Wince", Loop(0.3, Clenched, Shiver("hull", 4)), On("OnTransformContinue", "Transform") },
        {
            "Transform",
            Once(0.9, WindUp(0.2, Clenched, Squash("hull", 0.08)), Cut(0.25, Gape(46, "wide")), Hold(0.6), Settle(0.9, Gape())),
            At<PirateLevelBoat>(0.25f, static ship => ship.LaunchPirate()),
            On("end", "Transform_Idle")
        },
        { "Transform_Idle", Loop(1, Gape(), Sway("snout jaw", 1.5), Sway("ully", 9), Blink("eyes")) },
        {
            "Shoot",
            Once(0.9,
                WindUp(0.4, Gape(43, "wide"), Turn("ully", 38), Scale("ully", 1.2, 0.9)),
                Lunge(0.5, Gape(36), Turn("ully", -28)),
                Settle(0.9, Gape())),
            SoundAt(0, "level_pirate_ship_uvula_swing"),
            At<PirateLevelBoat>(0.47f, static ship => ship.Shoot()),
            On("end", "Transform_Idle")
        },

        // It draws a long breath.
        { "Beam_Start", Gasping(), SoundAt(0, "level_pirate_ship_beam_breath"), On("end", "Beam_Hold") },
        { "Beam_Hold", Gasping(), On("OnBeamContinue", "Beam") },
        { "Beam", Loop(0.25, Gape(41, "wide"), Turn("ully", -16), Shiver("snout jaw ully", 3)), On("OnBeamEnd", "Beam_End") },
        { "Beam_End", Loop(0.5, Gape(36, "blink"), Sway("snout", 2), Breathe("hull", 0.015), Sway("ully", 5)) },

        { "Easy_Death", Loop(1.5, Swap("eyes", "dizzy"), Sway("hull", 1)) },
        {
            "Death",
            Once(1, Cut(0, Gape(47, "wide"), Turn("ully", 50)), Hold(0.5), Lunge(0.9, Gape(34), Sunk)),
            SoundAt(0, "level_pirate_ship_death"),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.4, Gape(34), Sunk, Sway("ully", 25), Sway("snout", 1.5)) },
        {
            "any",
            On("OnDeath", "Death", clears: "OnTransform OnShoot OnBeamStart"), On("OnEasyDeath", "Easy_Death"),
            On("OnTransform", "Wince"), On("OnShoot", "Shoot"), On("OnBeamStart", "Beam_Start")
        },
    };

    /// <summary>
    /// Fast is a bool, not a trigger: the sail stays in a state for as long as the value holds, and
    /// "!Fast" is the way back.
    /// </summary>
    public static readonly AnimatorScript Sail = new("Sail", bools: "Fast")
    {
        { "Regular", Flutter(1, 1), AtEnd<PirateLevelBoatSail>(static sail => sail.RegularEnded()), On("Fast", "Fast") },
        { "Fast", Flutter(0.4, 1.6), AtEnd<PirateLevelBoatSail>(static sail => sail.FastEnded()), On("!Fast", "Regular") },
    };

    /// <summary>
    /// Start grows the ribbon from a tenth of its length to its rest pose, which the empty Pose at
    /// 0.2 stands for. OnEnd sits under "any", so a beam that is stopped while still growing closes
    /// as well.
    /// </summary>
    public static readonly AnimatorScript Beam = new("Beam", "OnEnd")
    {
        { "Start", Once(0.2, Cut(0, Scale("ribbon", 0.1, 0.5)), Pose(0.2)).Briskly(), On("end", "Fire") },
        { "Fire", Loop(0.25, Shiver("print", 5), Sway("ribbon", 0.15)) },
        { "End", Once(0.2, Pose(0.2, Scale("ribbon", 1, 0.02))).Briskly(), GoneAtEnd() },
        { "any", On("OnEnd", "End") },
    };

    /// <summary>
    /// The snout takes the whole angle upwards and the jaw a quarter of it the other way: 39 gives
    /// -39 and 9.75, an opening of 48.75 degrees.
    /// </summary>
    private static Gesture Gape(double degrees = 39, string eyes = "angry") =>
        Pose(Turn("snout", -degrees), Turn("jaw fangs", degrees / 4), Show("throat ully teeth fangs"), Swap("eyes", eyes));

    /// <summary>
    /// Beam_Start and Beam_Hold both use this clip, so the boat goes on gasping unchanged while it
    /// waits for OnBeamContinue.
    /// </summary>
    private static Clip Gasping() =>
        Loop(0.33, Gape(45, "wince"), Move("hull", 22), Show("gasp"), Drift("gasp", 90, 0), Shiver("hull", 2.5), Sway("ully", 22));

    /// <summary>
    /// Wind scales how far things swing, seconds how long a swing takes. Fast, at 1.6, sways the
    /// pennant by 11.2 instead of 7.
    /// </summary>
    private static Clip Flutter(double seconds, double wind) =>
        Loop(seconds, Sway("sheet", 1.5 * wind), Breathe("sheet", 0.015 * wind), Sway("pennant", 7 * wind));
}
