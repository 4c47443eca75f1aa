/*
 * Scripts the tombstone's acting as a state machine that the fight's code steers with triggers. It
 * falls until Continue, lands, rests, slides left and right, and on StartSmash raises the stone,
 * holds it until the next Continue, smashes and rests again. The smash calls back into
 * SlimeLevelTombstone, so its timing decides when the stone hurts. Two further layers, built by
 * Thrown, show and hide the dirt and dust beside it independently of the body.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A tombstone with a temper. It can be hit all the time, and hurts only where it smashes.</summary>
internal static class SlimeTombstonePuppet
{
    // How far the stone rises from its pedestal
    private const double Height = 165;

    private const string Ferns = "fern-left fern-right";

    /// <summary>
    /// Static fields are set in the order they are written, so Astir has to stand before Shut,
    /// which contains it, and all of these before Script.
    /// </summary>
    private static readonly Gesture Astir = Pose(Turn("fern-left", 28), Turn("fern-right", -28)),
        Flexed = Pose(Turn("fern-left", -30), Turn("fern-right", 30)),
        Rage = Pose(Face("stare", "roar"), Move("brow-left brow-right", 0, 14)),
        Shut = Pose(Face("clench", "grim"), Astir);

    private static readonly Cue Taunts = SoundAt(0, "slime_tombstone_taunts");

    /// <summary>
    /// Continue ends both Fall and Smash_Pre_Hold, so the state decides what it means. The slides
    /// have no "end" step: a finished slide stays put until MoveLeft, MoveRight or StartSmash
    /// arrives. In Smash, touch hurts from 0 to 0.2 seconds, and OnSmash comes at 0.08, exactly
    /// when the lunge hits the ground; shift these marks together with the poses. Death is
    /// reachable from any state and has no way out.
    /// </summary>
    public static readonly AnimatorScript Script = new("Tombstone", "Continue MoveRight MoveLeft StartSmash Death")
    {
        { "Fall", Loop(0.2, Stretch("body", 0.12), Rage, Astir, Shiver(Ferns, 2)), On("Continue", "Land") },
        {
            "Land",
            Once(0.6,
                Cut(0, Squash("body", 0.25), Shut),
                Lunge(0.12, Squash("body", 0.05), Shut),
                Settle(0.35, Face("glower", "grim")),
                Pose(0.6, Face("gloat", "sneer"))),
            On("end", "Rest")
        },
        {
            "Rest",
            Loop(0.8, Face("glower", "sneer"), Breathe("body", 0.015), Blink("eyes", "shut"), Sway(Ferns, 5)),
            On("MoveRight", "Move_Right"), On("MoveLeft", "Move_Left")
        },
        { "Move_Right", Slide(1), Taunts, On("MoveLeft", "Move_Left"), On("StartSmash", "Raise") },
        { "Move_Left", Slide(-1), Taunts, On("MoveRight", "Move_Right"), On("StartSmash", "Raise") },
        {
            "Raise",
            Once(0.25,
                WindUp(0.08, Squash("stone", 0.12), Shut),
                Lunge(0.25, Move("stone", 0, Height - 10), Stretch("stone", 0.1), Rage, Flexed)),
            On("end", "Smash_Pre_Hold")
        },
        {
            "Smash_Pre_Hold",
            Loop(0.3, Move("stone", 0, Height), Stretch("stone", 0.06), Rage, Shiver("stone", 3), Sway(Ferns, 14, times: 2)),
            On("Continue", "Smash")
        },
        {
            "Smash",
            Once(0.75,
                Lunge(0.08, Squash("stone", 0.25), Shut),
                Pose(0.2, Stretch("stone", 0.05), Move("stone", 0, 14), Shut),
                Lunge(0.3, Squash("stone", 0.06), Shut),
                Settle(0.65, Face("glower", "grim"))),
            At<SlimeLevelTombstone>(0, stone => stone.HurtsOnTouch = true),
            At<SlimeLevelTombstone>(0.08f, stone => stone.OnSmash()),
            At<SlimeLevelTombstone>(0.2f, stone => stone.HurtsOnTouch = false),
            On("end", "Rest")
        },
        {
            "Death",
            Once(1.5,
                Lunge(0.1, Swap("cracks", "cracked"), Face("stare", "wobble"), Turn("stone", 5)),
                Pose(0.7, Swap("cracks", "crumbling"), Face("stare", "wobble"), Turn("stone", -4)),
                Settle(1.1,
                    Swap("cracks", "crumbling"), Face("out", "wobble"), Turn("stone", 9),
                    Turn("fern-left", 40), Turn("fern-right", -40)),
                During(0.1, 1, Shiver("stone", 5)))
        },
        { "any", On("Death", "Death") },
        Thrown("Dirt", "Dirt Dirt_Off", "Dirt"),
        Thrown("Dust", "Dust_Start Dust_Start_End Dust_End", "Dust", "Dust again"),
    };

    /// <summary>It leans into its way, and back when it brakes.</summary>
    private static Clip Slide(int way) => Once(1.1,
        Pose(0.12, Turn("stone", 6 * way), Face("gloat", "sneer")),
        Pose(0.45, Turn("stone", -9 * way), Look("face", 8 * way), Face("gloat", "sneer"), Turn(Ferns, 16 * way)),
        Pose(0.8, Turn("stone", -6 * way), Look("face", 8 * way), Face("gloat", "sneer"), Turn(Ferns, 12 * way)),
        Pose(1.05, Turn("stone", 7 * way), Face("glower", "sneer"), Turn(Ferns, -14 * way)),
        Shiver("body", 1.5));

    /// <summary>What flies up beside the sliding stone: a layer that only shows children, until its last state hides them.</summary>
    private static AnimatorLayer Thrown(string layer, string states, params string[] children)
    {
        // Empty comes first and hides the children, so nothing shows before a throwing state is
        // played.
        var thrown = new AnimatorLayer(layer) { { "Empty", Show(false) } };
        // The last name is the hiding state and the others are showing ones. "Dust_Start
        // Dust_Start_End Dust_End" gives two states that show the dust and call DustDirection as
        // they begin, then one that hides it. The list needs at least one name.
        var names = states.Split(' ');
        foreach (var name in names[..^1])
            thrown.Add(name, Show(true), At<SlimeLevelTombstone>(0, stone => stone.DustDirection()));
        thrown.Add(names[^1], Show(false));
        // Jumps to the hiding state on death, since this layer does not follow the body's states
        // and the dust would otherwise keep flying beside the crumbling stone.
        thrown.Add("any", On("Death", names[^1]));
        return thrown;

        Clip Show(bool shown) => Once(0.1, [.. children.Select(child => Act.On<SceneObject>(child, (part, _) => part.Active = shown))]);
    }
}
