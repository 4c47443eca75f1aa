/*
 * Describes how the boss moves, as one table of animator states with their clips, sounds and ways
 * onward. From Asleep, OnIntro leads through Intro to Fly, which is the resting loop of the first
 * shape; Coffin and Wolf are those of the other two. Short clips go back to their shape's loop at
 * their end, and Summon loops until Continue. No entry leads to Throw, Summon, Toss, Bark, the two
 * later intros or the three deaths, so code has to start those by name. The deaths loop with no
 * way out.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>An umbrella with airs. His three shapes are the choices of one drawing, so only what is shown can hurt.</summary>
internal static class BatPuppet
{
    /// <summary>
    /// Seconds from the start of Toss and Bark, kept here so that code outside can time itself by
    /// the same numbers as the clips. The lunges land 0.04 and 0.03 later, at 0.64 and 0.33. Keep
    /// those between the neighbouring keys: 0.52 and 0.85 for Toss, 0.22 and 0.48 for Bark.
    /// </summary>
    public const float TossWindUp = 0.6f, BarkWindUp = 0.3f;

    /// <summary>
    /// Part names parted by spaces, so that one gesture moves the whole group. They have to match
    /// the names in the drawing.
    /// </summary>
    private const string Ears = "ear-left ear-right", Mane = "mane-1 mane-2 mane-3 mane-4 mane-5";

    /// <summary>
    /// These have to stay above Script: static fields are set in the order they are written, and
    /// Script would otherwise take them up unset. Each coffin clip starts with Coffin and each wolf
    /// clip with Wolf, while the umbrella's clips name no shape; a new clip needs the same. The lid
    /// opens by narrowing, to 0.86 of its width when ajar and 0.16 when open.
    /// </summary>
    private static readonly Gesture Coffin = Swap("shape", "coffin"), Wolf = Swap("shape", "wolf"),
        Furled = Pose(Wings(-62), Scale("wing-left wing-right", 0.6, 1), Scale("head", 0.85, 1.08)),
        Ajar = Pose(Scale("lid", 0.86, 1)),
        Open = Pose(Scale("lid", 0.16, 1));

    /// <summary>
    /// The second argument declares the triggers that code may set; "end" is not among them, as it
    /// stands for the end of the clip. Turn calls OnTurnAnimComplete at 0.17, just after the
    /// drawing is at its narrowest, a fifth of its width at 0.16, so a change of side hardly shows.
    /// Toss clears OnMiniBat as it ends, so that a trigger set during the toss does not open the
    /// flap late, once Coffin is back.
    /// </summary>
    public static readonly AnimatorScript Script = new("Bat", "OnIntro OnTurn Continue OnMiniBat")
    {
        { "Asleep", Loop(2, Furled, Face("shut", "smirk"), Sway("bat", 4), Breathe("head")), On("OnIntro", "Intro") },
        {
            "Intro",
            Once(1.3,
                WindUp(0.2, Furled, Squash("bat", 0.12), Face("glare", "smirk")),
                Lunge(0.35, Wings(24), Face("glee", "laugh"), Turn("crook", 20)),
                Hold(1.05),
                Settle(1.3),
                During(0.35, 1.05, Shiver("face", 3))),
            SoundAt(0.1f, "bat_intro"), On("end", "Fly")
        },
        {
            "Fly",
            Loop(0.66,
                Pose(0.3, Wings(20), Move("bat", 0, -5)),
                Pose(0.48, Wings(-10), Move("bat", 0, 6)),
                Pose(0.66, Wings(-2), Move("bat", 0, 8)),
                Sway("crook", 9), Sway(Ears, 5), Blink("eyes", "shut")),
            SoundAt(0.3f, "bat_flap"), On("OnTurn", "Turn")
        },
        {
            "Turn",
            Once(0.4, Pose(0.16, Scale("bat", 0.2, 1.05), Wings(12), Face("shut", "smirk")), Settle(0.4, Turn("crook", -24))).Briskly(),
            SoundAt(0, "bat_turn"), At<BatLevelBat>(0.17f, static bat => bat.OnTurnAnimComplete()), On("end", "Fly")
        },
        {
            "Throw",
            Once(1.4,
                Cut(0, Show("hail"), Scale("hail", 0.1)),
                Pose(0.5, Show("hail"), Scale("hail", 0.7), Wings(22), Face("glare", "puff")),
                WindUp(0.9, Show("hail"), Wings(36), Turn("crook", 38), Squash("head", 0.1), Face("glare", "puff")),
                Lunge(1, Show("hail"), Wings(-8), Turn("crook", -55), Face("glee", "laugh")),
                Cut(1.02, Wings(-8), Turn("crook", -55), Face("glee", "laugh")),
                Settle(1.4),
                During(0.2, 0.9, Shiver("hail", 3))),
            SoundAt(0, "bat_orb_gather"), SoundAt(0.97f, "bat_orb_throw"), On("end", "Fly")
        },
        {
            "Summon",
            Loop(0.33,
                Wings(44), Stretch("head", 0.08), Face("wild", "laugh"), Show("sparks"),
                Shiver("sparks wing-left wing-right", 3), Breathe("sparks", 0.25, times: 2), Sway("crook", 12)),
            On("Continue", "Fly")
        },
        {
            "Bat_Death",
            Loop(0.8,
                Turn("wing-left", 48), Turn("wing-right", 30), Turn("ear-left", 50), Turn("ear-right", -60), Face("out", "wobble"),
                Sway("bat", 7), Sway("crook", 22, times: 2))
        },

        {
            "Coffin_Intro",
            Once(0.6, Coffin, Cut(0, Open, Stretch("case", 0.1)), Hold(0.15), Lunge(0.33, Squash("case", 0.1)), Settle(0.6)),
            SoundAt(0, "bat_coffin_intro"), ShakeAt(0.33f, 10, 0.3f), On("end", "Coffin")
        },
        {
            "Coffin",
            Loop(1.3, Coffin, Sway("case", 2), Sway("handle tassel", 9), Blink("peep", "peep-shut"), Look("peep", -3)),
            On("OnMiniBat", "Release")
        },
        {
            "Release",
            Once(0.5, Coffin, Lunge(0.08, Turn("flap", 85), Stretch("case", 0.04), Ajar), Hold(0.25), Settle(0.5), Sway("tassel", 16)),
            SoundAt(0, "bat_minibat"), On("end", "Coffin")
        },
        {
            "Toss",
            Once(1.1,
                Coffin,
                Pose(0.25, Open, Show("held")),
                WindUp(0.52, Open, Show("held"), Turn("case", -9), Turn("held", -70), Move("held", 30, 30)),
                Lunge(TossWindUp + 0.04, Open, Turn("case", 8)),
                Hold(0.85),
                Settle(1.1)),
            SoundAt(0, "bat_lid"), On("end", "Coffin", clears: "OnMiniBat")
        },
        { "Coffin_Death", Loop(0.8, Coffin, Open, Swap("inmate", "fainted"), Turn("flap", 85), Sway("case", 6), Sway("handle", 20)) },

        {
            "Wolf_Intro",
            Once(0.5, Wolf, Cut(0, Scale(Mane, 0.5)), Lunge(0.15, Scale(Mane, 1.15), Turn("skull", -32), Turn("jaw", 34)), Shiver(Mane, 3)),
            SoundAt(0, "bat_wolf_intro"), ShakeAt(0.1f, 14, 0.5f), On("end", "Wolf")
        },
        { "Wolf", Loop(0.6, Wolf, Sway(Mane, 4), Sway("tail", 12), Sway("jaw", 4), Bob("skull", 4)) },
        {
            "Bark",
            Once(0.8,
                Wolf,
                WindUp(0.22, Turn("skull", -14), Move("skull", 14), Scale(Mane, 0.9), Swap("glint", "narrow")),
                Lunge(BarkWindUp + 0.03, Turn("skull", 4), Move("skull", -8), Turn("jaw", 36), Scale(Mane, 1.06)),
                Hold(0.48),
                Settle(0.8),
                Sway(Mane, 4, times: 2), Sway("tail", 14, times: 2)),
            SoundAt(0.1f, "bat_wolf_bark"), On("end", "Wolf")
        },
        {
            "Wolf_Death",
            Loop(0.8, Wolf, Swap("glint", "crossed"), Turn("skull", 18), Turn("jaw", 28), Turn(Mane, -24), Sway(Mane, 8), Sway("tail", 20))
        },
    };

    /// <summary>Both up by so many degrees.</summary>
    private static Gesture Wings(double degrees) => Pose(Turn("wing-left", -degrees), Turn("wing-right", degrees));
}
