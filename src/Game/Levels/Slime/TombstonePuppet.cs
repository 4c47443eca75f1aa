/*
 * Describes the tombstone's animation as data: named states, each with a clip, calls into
 * SlimeLevelTombstone at set times, and the transitions out of it. A fall lands on "Continue" and
 * comes to rest. From rest it slides one way or the other, turning on the opposite signal, until
 * StartSmash raises it; it then hangs in a loop until "Continue" brings it down and back to rest.
 * Death can be entered from any state. Two further layers, built by Thrown, show and hide the dirt
 * and the dust apart from these states.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A tombstone with a temper. It can be hit all the time, and hurts only where it smashes.</summary>
internal static class TombstonePuppet
{
    /// <summary>
    /// The second argument lists the signals that the On entries wait for, except "end", which
    /// follows a Once clip. "Continue" serves twice, to end the fall and to release the held smash.
    /// In "Smash" the damage dealer is on from 0 to 0.35 of 0.75, and OnSmash comes at 0.08, just
    /// as the Lunge ends; move these times together.
    /// </summary>
    public static readonly AnimatorScript Script = new("Tombstone", "Continue MoveRight MoveLeft StartSmash Death")
    {
        {
            "Fall",
            Loop(0.2, Stretch("body", 0.12), Swap("eyes", "stare"), Swap("mouth", "roar"), Turn("moustache-left", -30), Turn("moustache-right", 30)),
            On("Continue", "Land")
        },
        {
            "Land",
            Once(0.6,
                Cut(0, Squash("body", 0.22), Swap("eyes", "clench"), Swap("mouth", "grim"), Turn("moustache-left", 25), Turn("moustache-right", -25)),
                Settle(0.35, Swap("eyes", "glower")),
                Pose(0.6, Swap("eyes", "gloat"), Swap("mouth", "sneer"))),
            At<SlimeLevelTombstone>(0, stone => stone.EnableDamageReceiver()),
            On("end", "Rest")
        },
        {
            "Rest",
            Loop(0.8, Breathe("body", 0.015), Blink("eyes", "shut"), Sway("moustache-left moustache-right", 5)),
            On("MoveRight", "Move_Right"), On("MoveLeft", "Move_Left")
        },
        {
            "Move_Right", Slide(1),
            At<SlimeLevelTombstone>(0, stone => stone.TombstoneTauntsAudio()),
            On("MoveLeft", "Move_Left"), On("StartSmash", "Raise")
        },
        {
            "Move_Left", Slide(-1),
            At<SlimeLevelTombstone>(0, stone => stone.TombstoneTauntsAudio()),
            On("MoveRight", "Move_Right"), On("StartSmash", "Raise")
        },
        {
            "Raise",
            Once(0.25, WindUp(0.25, Move("stone", 0, 150), Stretch("stone", 0.1), Swap("eyes", "stare"), Swap("mouth", "roar"), Move("brow-left brow-right", 0, 14))),
            On("end", "Smash_Pre_Hold")
        },
        {
            "Smash_Pre_Hold",
            Loop(0.3,
                Move("stone", 0, 165), Stretch("stone", 0.1), Swap("eyes", "stare"), Swap("mouth", "roar"), Move("brow-left brow-right", 0, 14),
                Shiver("stone", 4)),
            On("Continue", "Smash")
        },
        {
            "Smash",
            Once(0.75,
                Lunge(0.08, Squash("stone", 0.25), Swap("eyes", "clench"), Swap("mouth", "grim"), Turn("moustache-left", 30), Turn("moustache-right", -30)),
                Pose(0.45, Squash("stone", 0.1), Swap("eyes", "clench"), Swap("mouth", "grim")),
                Settle(0.75, Swap("eyes", "glower"))),
            At<SlimeLevelTombstone>(0, stone => stone.EnableDamageDealer()),
            At<SlimeLevelTombstone>(0.08f, stone => stone.OnSmash()),
            At<SlimeLevelTombstone>(0.35f, stone => stone.DisableDamageDealer()),
            On("end", "Rest")
        },
        {
            "Death",
            Once(1.5,
                Lunge(0.1, Swap("cracks", "cracked"), Swap("eyes", "stare"), Swap("mouth", "wobble"), Turn("stone", 5)),
                Pose(0.7, Swap("cracks", "crumbling"), Swap("eyes", "stare"), Swap("mouth", "wobble"), Turn("stone", -4)),
                Settle(1.1, Swap("cracks", "crumbling"), Swap("eyes", "out"), Swap("mouth", "wobble"), Turn("stone", 9), Turn("moustache-left", 40), Turn("moustache-right", -40)),
                During(0.1, 1, Shiver("stone", 5))),
            At<SlimeLevelTombstone>(0, stone => stone.DisableDamageDealer())
        },
        { "any", On("Death", "Death") },
    };

    /// <summary>
    /// Field initialisers run before this body, so Script already holds its states when the layers
    /// are added.
    /// </summary>
    static TombstonePuppet()
    {
        Script.Add(Thrown("Dirt", "Dirt", "Dirt_Off"));
        // Dust has a second start state, which shows the child just as Dust_Start does; despite
        // its name it hides nothing. Only Dust_End and "Empty" do.
        Script.Add(Thrown("Dust", "Dust_Start", "Dust_End", "Dust_Start_End"));
    }

    /// <summary>
    /// The way is 1 for right and -1 for left, and mirrors only the lean and the look: right gives
    /// a turn of -7 and a look of 8, left 7 and -8.
    /// </summary>
    private static Clip Slide(int way) => Loop(0.5,
        Turn("stone", -7 * way), Swap("eyes", "gloat"), Swap("mouth", "sneer"), Look("face", 8 * way),
        Shiver("body", 1.5), Sway("moustache-left moustache-right", 9));

    /// <summary>Earth that flies up beside the sliding stone: a layer that only shows and hides its child.</summary>
    private static AnimatorLayer Thrown(string child, string start, string end, string startAgain = "")
    {
        // These states have no transitions of their own. Both start states call DustDirection at
        // 0, so the side is set anew at each showing.
        var layer = new AnimatorLayer(child) { { "Empty", Show(child, false) }, { start, Show(child, true), At<SlimeLevelTombstone>(0, stone => stone.DustDirection()) } };
        if (startAgain.Length > 0)
            layer.Add(startAgain, Show(child, true), At<SlimeLevelTombstone>(0, stone => stone.DustDirection()));
        layer.Add(end, Show(child, false));
        return layer;
    }

    /// <summary>
    /// Sets Active outright and ignores the second argument, so the child switches on or off and
    /// does not fade.
    /// </summary>
    private static Clip Show(string child, bool shown) => Once(0.1, Act.On<SceneObject>(child, (thrown, _) => thrown.Active = shown));
}
