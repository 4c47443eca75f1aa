using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the owl acts, and what he sings.</summary>
internal static class VizePalaceFlyingMemoryPuppet
{
    private const string Stale = "Continue OnAttack";

    private static readonly string Pins = Several("pin", 6);
    private static readonly Gesture Bristling = Pose(Face("furious", "open"), Scale(Pins, 1.25), Show("steam"), Move("thimble", 0, 16));
    private static readonly Gesture Inhaling = Pose(Wings(165), Face("blink", "shut"), Scale("box", 1.18), Stretch("owl", 0.07));
    private static readonly Gesture Beaten = Pose(Wings(70), Face("out", "open"), Show("stuffing"), Turn("thimble", -40));

    public static readonly AnimatorScript Script = new("Owl", "Continue OnMatch OnNoMatch OnAttack OnDeath", "OnClosing")
    {
        { "Asleep", Loop(1.5, Face("blink", "shut"), Breathe("owl", 0.04), Sway("tape", 12), Show("thread")), On("Continue", "Intro") },

        // He keeps off the cards until they have turned down.
        {
            "Intro",
            Once(1.9,
                Lunge(0.12, Face("wide", "open"), Stretch("owl", 0.15), Move("thimble", 0, 34), Scale(Pins, 1.15)),
                Hold(0.35),
                Pose(0.55, Wings(150), Face("sly", "sing"), Turn("owl", 10)),
                Hold(1.45),
                Lunge(1.6, Face("sly", "shut"), Squash("owl", 0.12)),
                Settle(1.9),
                During(0.55, 1.45, Sway("wing-left wing-right", 18, times: 4))),
            On("end", "Idle_Closed")
        },
        {
            "Idle_Closed",
            Loop(1.6, Sway("owl", 9), Blink("eyes"), Swing("face", 7), Sway(Pins, 3, times: 2), Sway("tape feet", 14, times: 2)),
            On("OnNoMatch", "Rage_Start")
        },
        {
            "Rage_Start",
            Once(1.3,
                WindUp(0.3, Face("blink", "shut"), Squash("owl", 0.2), Scale(Pins, 0.85)),
                Lunge(0.45, Bristling, Stretch("owl", 0.1)),
                Settle(1.3, Bristling),
                During(0.45, 1.3, Shiver("owl", 5))),
            SoundAt(0.3f, "vox_angry"), LoopAt(0.45f, "shake_sound"), StopLoopAt(1.25f, "shake_sound"), On("end", "Rage")
        },
        {
            "Rage",
            Loop(0.5, Bristling, Sway("owl", 14), Shiver("face thimble", 3), Breathe("steam", 0.15, times: 2), Sway("tape", 25)).Briskly(),
            On("Continue", "Idle_Closed")
        },
        {
            "Closed_To_Open",
            Once(0.5,
                WindUp(0.2, Face("wide", "shut"), Squash("owl", 0.15), Turn("latch", 25)),
                Lunge(0.32, Wings(160), Face("wide", "open"), Move("thimble", 0, 30)),
                Settle(0.5, Wings(140), Face("wide", "open"))),
            StopLoopAt(0, "shake_sound"), SoundAt(0.2f, "vize_palace_memory_open"), On("end", "Open_Attack_A")
        },
        { "Open_Attack_A", Winding(1.7), SoundAt(0.9f, "vox_anticipation"), Closing, On("Continue", "Open_Sing") },
        { "Open_Attack_B", Winding(0.4), SoundAt(0, "vox_anticipation"), Closing, On("Continue", "Open_Sing") },
        {
            "Open_Sing",
            Once(0.6, Lunge(0.08, Wings(95), Face("wide", "sing"), Squash("owl", 0.14)), Hold(0.3), Settle(0.6, Wings(135)), Playing(1)),
            SoundAt(0, "vize_palace_memory_monkey_open_attack"), SoundAt(0.5f, "vize_palace_memory_monkey_attack_end"),
            Closing, On("end", "Idle_Open")
        },
        {
            "Idle_Open",
            Loop(0.8, Wings(135), Face("worried", "open"), Sway("wing-left", 24, times: 2), Sway("wing-right", -24, times: 2), Playing(1),
                Sway("tape feet", 14)),
            Closing, On("OnAttack", "Open_Attack_B")
        },
        {
            "Open_To_Closed",
            Once(0.5, WindUp(0.15, Wings(165), Face("furious", "open")), Lunge(0.28, Squash("owl", 0.15)), Settle(0.5)),
            SoundAt(0.1f, "vize_palace_memory_monkey_open_to_close"),
            At<VizePalaceFlyingMemoryLevelStuffedToy>(0.28f, static owl => owl.DisableDamageReceiver()), On("end", "Idle_Closed")
        },
        { "Death", Loop(0.7, Beaten, Dizzy("owl", 6, 1), Sway($"wing-left wing-right {Pins}", 12), Breathe("stuffing", 0.08)) },
        { "any", On("OnDeath", "Death"), On("OnMatch", "Closed_To_Open", Stale + " OnNoMatch") },
        new AnimatorLayer("Bump")
        {
            { "Round" },
            { "Bump_Flat", Once(0.25, Land("ball", 0.2)).Briskly(), On("end", "Round") },
            { "Bump_Tall", Once(0.25, Land("ball", -0.2)).Briskly(), On("end", "Round") },
        },
    };

    public static readonly AnimatorScript Note = new("Note", "OnDeath", "Parry", "Variant MaxVariants")
    {
        { "Note", Loop(0.4, Sway("note", 14), Sway("flag", 14)).Briskly(), On("OnDeath", "Note_Death") },
        { "Note_Death", Once(0.9, Sway("note flag", 18, times: 3), During(0.6, 0.9, Vanish("note"))).Briskly(), GoneAtEnd() },
    };

    public static readonly AnimatorScript Bot = Shots.Flight("Thimble", Loop(0.3, Sway("legs", 12), Bob("shell", 3)));

    private static Exit Closing => On("OnClosing", "Open_To_Closed", Stale);

    private static Gesture Wings(double degrees) => Pose(Turn("wing-left", -degrees), Turn("wing-right", degrees), Hide("latch"));

    private static Act Playing(double turns) => Spin("disc", turns);

    /// <summary>He swells, and the music box is wound: the sparks show where the notes will fly.</summary>
    private static Clip Winding(double seconds) => Once(seconds + 1,
        Pose(0.1, Wings(140), Face("worried", "shut")), WindUp(seconds, Inhaling), Hold(seconds + 1), Playing(-4),
        During(seconds - 0.4, seconds + 1, Show("sparks"), Shiver("box face", 2)));
}
