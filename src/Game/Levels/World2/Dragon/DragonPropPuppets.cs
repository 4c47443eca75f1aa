/*
 * Builds the animation scripts for the dragon's shots, tail and torch, his marchers, the clouds,
 * the lightning and the spire. They are static and made once; DragonScene gives them to the
 * objects it casts, and game code then drives them by state name, trigger or bool. Some states,
 * such as Burn and Fly, have no exit, so the next one has to be played from outside.
 */
using static Game.Cues;
using static Game.DragonLeftSidePuppet;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How his fireworks act, his tail and the weather.</summary>
internal static class DragonPropPuppets
{
    private const string TorchLoop = "level_dragon_three_dragon_head_b_torch_attack_loop";

    /// <summary>
    /// Static fields are filled in the order they are written, so this and Crouched must stay above
    /// Tail and Marcher, or those would be built from null.
    /// </summary>
    private static readonly string Streamers = Several("streamer", 6);
    private static readonly Gesture Crouched = Pose(Squash("body", 0.4), Move("body", 0, -10), Scale("flame", 1.7), Swap("eyes", "angry"));

    public static readonly AnimatorScript Meteor =
        Shots.Flight("Fire wheel", Loop(0.33, [Spin("ball", -0.8), .. Flicker("trail", 2, 0.33)]).Briskly());

    /// <summary>
    /// Colour runs in a layer of its own, so picking Blue swaps the wheel without breaking the
    /// spin. Orange swaps nothing and leaves the drawing as it is.
    /// </summary>
    public static readonly AnimatorScript Peashot = Layered(
        Shots.Flight("Pinwheel", Loop(0.4, Spin("all", -1)).Briskly()),
        new("Colour") { { "Orange", Loop(1) }, { "Blue", Loop(1, Swap("wheel", "blue")) } });

    public static readonly AnimatorScript Flash = Glimpses("Flash", "flash", DragonLevelPeashotFlash.Looks, 0.12);

    /// <summary>
    /// PlayLightning draws its number from the same constant, so the states made here, Bolt_1 to
    /// Bolt_10, keep in step with it.
    /// </summary>
    public static readonly AnimatorScript Lightning = Glimpses("Bolt", "bolt", DragonLevelLightning.Bolts, 0.22);

    public static readonly AnimatorScript Rocket = Shots.Flight("Rocket", Loop(0.17, Breathe("trail", 0.25)));

    public static readonly AnimatorScript Dash = new("Dash")
    {
        { "Fly", Loop(0.5, Swing(Several("bead", 8), 10), Sway(Several("streamer", 3), 14), Sway("bead-2 bead-4 bead-6", 12)) },
    };

    public static readonly AnimatorScript Tail = new("Tail")
    {
        { "Stab", Loop(0.4, Sway(Streamers, 12)) },

        // Its sparks show even where the players' cards hide the tip.
        {
            "Warning",
            Loop(0.25,
                Show("sparks"), Drift("sparks", 0, 26), Turn("streamer-1", -120), Turn("streamer-2", 120), Sway("tip " + Streamers, 12))
        },
    };

    /// <summary>
    /// Fuse and Out are played from outside, while Burst runs on into Burn, and Out into Off. The
    /// loop sound starts with Burst and stops with Out; Fuse stops it too, so a torch relit without
    /// Out does not carry the old sound into its warning.
    /// </summary>
    public static readonly AnimatorScript Torch = new("Torch")
    {
        { "Off", Loop(1) },
        { "Fuse", Loop(0.25, Show("fuse"), Swing("fuse", 12), Shiver("fuse", 3)), StopLoopAt(0, TorchLoop) },
        {
            "Burst",
            Once(0.16, Show("flame"), Cut(0, Scale("flame", 0.1, 0.6)), Pose(0.16)),
            SoundAt(0, "level_dragon_three_dragon_head_b_torch_attack_burst"), LoopAt(0, TorchLoop), ShakeAt(0, 6, 0.5f),
            On("end", "Burn")
        },
        { "Burn", Loop(0.25, [Show("flame"), .. Flicker("flame", 3, 0.25)]) },
        { "Out", Once(0.2, Show("fuse"), Cut(0), Pose(0.2, Scale("fuse", 1, 0.05))), StopLoopAt(0, TorchLoop), On("end", "Off") },
    };

    /// <summary>
    /// StartJump is heeded only when a stride ends, so the crouch can come up to 0.42 seconds
    /// later. Crouch_Loop then holds until Continue, which leaves the length of the crouch to
    /// whoever sets that trigger.
    /// </summary>
    public static readonly AnimatorScript Marcher = new("Marcher", "StartJump Continue")
    {
        {
            "Idle",
            Loop(0.42, Step("foot far-foot", 20, 9), Bob("body", 5, times: 2), Sway("body", 5), Sway("flame", 14, times: 2)),
            On("end, StartJump", "Crouch_Start")
        },
        {
            "Crouch_Start",
            Once(0.3, Pose(0.1, Stretch("body", 0.2), Swap("eyes", "angry")), WindUp(0.3, Crouched)),
            SoundAt(0, "level_dragon_fire_marcher_b_couch_start"),
            On("end", "Crouch_Loop")
        },
        { "Crouch_Loop", Loop(0.17, Crouched, Shiver("body", 2), Sway("flame", 20)), On("Continue", "Jump_Start") },
        {
            "Jump_Start",
            Once(0.15, Lunge(0.1, Stretch("body", 0.2), Swap("eyes", "angry"))),
            SoundAt(0, "level_dragon_fire_marcher_b_jump_start"),
            On("end", "Fly")
        },
        {
            "Fly",
            Loop(0.17, Stretch("body", 0.15), Swap("eyes", "angry"), Move("flame", 0, -72), Turn("flame", 180), Breathe("flame", 0.3))
        },
    };

    /// <summary>
    /// A rider who leaves within the 0.4 seconds of Landed sends the cloud straight back to Float,
    /// without passing through Ridden.
    /// </summary>
    public static readonly AnimatorScript Cloud = Layered(
        new("Cloud", bools: "HasPlayer")
        {
            { "Float", Loop(2.4, Hide("top"), Breathe("all", 0.03)), On("HasPlayer", "Landed") },
            { "Landed", Once(0.4, Land("all", 0.16)), On("!HasPlayer", "Float"), On("end", "Ridden") },
            { "Ridden", Loop(1), On("!HasPlayer", "Float") },
        },
        Cottons());

    public static readonly AnimatorScript Spire = new("Spire") { { "Turn", Loop(1.2, Spin("vane")) } };

    /// <param name="without">The rockets that this kind lacks.</param>
    public static AnimatorScript Potion(params Act[] without) => Shots.Flight(
        "Rocket bundle",
        Loop(0.6, [.. without, Spin("core", 0.5), Sway("shot", 6)]),
        Once(0.5, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.6), During(0.1, 0.5, Vanish("burst"))).Briskly());

    private static AnimatorScript Layered(AnimatorScript script, AnimatorLayer layer)
    {
        // Changes the script it was given and returns that same one, so pass a fresh script, not
        // one in use elsewhere.
        script.Add(layer);
        return script;
    }

    private static AnimatorLayer Cottons()
    {
        var layer = new AnimatorLayer("Look");
        // Runs from 1 to Looks inclusive, to match the numbers in the drawing: Cloud_1 wears
        // cotton-1.
        for (var i = 1; i <= DragonLevelCloudPlatform.Looks; i++)
            layer.Add($"Cloud_{i}", Loop(1, Swap("cloud", $"cotton-{i}")));
        return layer;
    }

    /// <summary>Unseen, but for a moment in one of its looks.</summary>
    private static AnimatorScript Glimpses(string name, string part, int looks, double seconds)
    {
        var script = new AnimatorScript(name) { { "Off", Loop(1) } };
        // For Bolt the first round adds Bolt_1, which shows the part bolt in its look bolt-1 for
        // 0.22 seconds and falls back to Off.
        for (var i = 1; i <= looks; i++)
            script.Add($"{name}_{i}", Once(seconds, Show(part), Swap(part, $"{part}-{i}"), Shiver(part, 3)), On("end", "Off"));
        return script;
    }
}
