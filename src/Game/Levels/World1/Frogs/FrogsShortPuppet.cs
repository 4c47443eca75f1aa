/*
 * Describes the animation of one frog as a table of named states, each with a clip, timed cues for
 * sounds and game callbacks, and the state that follows. Clips played by Once lead on through
 * "end"; the looping states name no successor, so they last until code outside the script picks
 * another state or OnDeath takes over from "any". Shared poses join one clip to the next, and
 * Drawn, Aim, Flick and Clap build the states that differ only by a flame's height or a closing
 * pose. The callbacks reach the game through FrogsLevelShort.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Puddock is all jaw and temper.</summary>
internal static class FrogsShortPuppet
{
    /// <summary>Of his flames, in turn: one to duck, one to jump, one to stay under.</summary>
    public static readonly float[] FlickHeights = [100, 36, 178];

    /// <summary>
    /// These poses must stay above Script, because static fields are initialised in the order they
    /// are written and Script reads them while it is being built. FlickHeights has to come first
    /// for the same reason, since Drawn indexes it. Lower down, they would still be unset when the
    /// clips asked for them.
    /// </summary>
    private static readonly Gesture Ball = Pose(Hide("body"), Show("ball")),
        Lit = Pose(Swap("hand", "burning"), Face("angry", 5)),
        Apart = Pose(Reach("hand", -140, 50), Reach("far-hand", -135, 270), Turn("hand", 30), Turn("far-hand", -40), Face("angry", 9)),
        Together = Pose(Reach("hand", -140, 138), Reach("far-hand", -140, 158), Lean("body", 7), Face("blink"), Move("hat", 0, 20)),
        Flat = Pose(Scale("body", 1.15, 0.62), Face("dizzy", 14), Turn("hat", -40), Reach("hand", -135, 14), Reach("far-hand", -150, 30));

    /// <summary>
    /// Cue times repeat key times by hand: in "Intro" the stop of the loop, the start sound and
    /// PlayIntroEffect all use 0.38, the time of the Lunge. Move one and the others must follow.
    /// The flames go round as Aim_0, Flick_0, Aim_1, Flick_1, Aim_2, Flick_2 and back to Aim_0;
    /// each Flick moves on by itself, each Aim waits to be told.
    /// </summary>
    public static readonly AnimatorScript Script = new("Puddock", "OnDeath")
    {
        {
            "Idle",
            Loop(0.6, Blink("eyes"), Breathe("body", 0.035), Sway("hat candle", 6), Sway("jaw", 1.5), Swing("hand far-hand", 8))
        },

        // He must be down again before the fight begins, for the first attack may be his.
        {
            "Intro",
            Once(0.9,
                WindUp(0.1, Squash("body", 0.25), Face("blink")),
                Pose(0.25, Move("body", 0, 60), Stretch("body", 0.12), Apart),
                Lunge(0.38, Squash("body", 0.2), Face("angry", 18), Move("hat", 0, 30)),
                Settle(0.9, Face("angry"))),
            LoopAt(0, "level_frogs_short_intro_loop"), StopLoopAt(0.38f, "level_frogs_short_intro_loop"),
            SoundAt(0.38f, "level_frogs_short_intro_start"),
            At<FrogsLevelShort>(0.38f, frog => frog.PlayIntroEffect()),
            On("end", "Idle")
        },

        // He strikes a match on the box at his belly.
        {
            "Rage",
            Once(0.6,
                WindUp(0.25, Swap("hand", "match"), Reach("hand", 10, 70), Turn("hand", 70), Turn("head", 8), Face("smug")),
                Lunge(0.4, Lit, Reach("hand", -130, 130), Lean("body", -4)),
                Settle(0.6, Lit, Reach("hand", -165, 120), Turn("head", -8))),
            SoundAt(0.25f, "level_frogs_short_strike"),
            On("end", "Rage_Anticipate")
        },
        {
            "Rage_Anticipate",
            Loop(0.4, Lit, Reach("hand", -165, 120), Turn("head", -8), Shiver("body hand", 2), Breathe("fire", 0.2, times: 2))
        },
        { "Rage_Anticipate_End", Once(0.2, WindUp(0.2, Drawn(0))), On("end", "Aim_0") },
        { "Aim_0", Aim(0) },
        { "Aim_1", Aim(1) },
        { "Aim_2", Aim(2) },
        { "Flick_0", Flick(0), SoundAt(0, "level_frogs_short_fireball"), On("end", "Aim_1") },
        { "Flick_1", Flick(1), SoundAt(0, "level_frogs_short_fireball"), On("end", "Aim_2") },
        { "Flick_2", Flick(2), SoundAt(0, "level_frogs_short_fireball"), On("end", "Aim_0") },
        {
            "Rage_End",
            Once(0.7,
                Pose(0.2, Swap("hand", "match"), Reach("hand", -135, 130), Face("shocked", 14)),
                Settle(0.7),
                During(0.1, 0.5, Sway("hand", 35, times: 3))),
            On("end", "Idle")
        },

        {
            "Clap",
            Once(0.6, WindUp(0.2, Squash("body", 0.12), Face("smug")), Lunge(0.5, Apart, Stretch("body", 0.05))),
            SoundAt(0.2f, "level_frogs_short_inhale"),
            On("end", "Clap_Hold")
        },
        { "Clap_Hold", Loop(0.4, Apart, Shiver("hand far-hand", 2.5), Breathe("body", 0.025), Sway("candle", 10)) },
        { "Clap_Shoot", Clap(Apart), Clapped, SoundAt(0.25f, "level_frogs_short_clap_shock"), On("end", "Clap_Hold") },
        { "Clap_End", Clap(Face("smug")), Clapped, SoundAt(0.25f, "level_frogs_short_clap_shock"), On("end", "Idle") },

        {
            "Roll",
            Once(1.1,
                WindUp(0.3, Stretch("body", 0.12), Apart),
                Lunge(0.5, Scale("body", 1, 0.6), Turn("head", 20), Face("blink")),
                Lunge(0.72, Scale("body", 0.66, 0.56), Turn("head", 30), Face("blink")),
                Cut(0.8, Ball, Squash("ball", 0.25)),
                Settle(1.1, Ball)),
            SoundAt(0.4f, "level_frogs_unfold"),
            On("end", "Roll_Hold")
        },
        { "Roll_Hold", Loop(0.5, Ball, Sway("ball", 16), Bob("ball", 8, times: 2)) },
        { "Rolling", Loop(0.4, Ball, Spin("ball", -1), Bob("ball", 5, times: 2), Show("skid"), Shiver("skid", 4)) },

        // He looks in from the wings first: somebody may be standing in his place.
        {
            "Return",
            Once(1.1,
                Cut(0, Move("body", 280), Face("dizzy", 8)),
                Settle(0.2, Move("body", 205), Lean("body", 8), Face("dizzy", 8)),
                WindUp(0.65, Move("body", 215), Squash("body", 0.15), Face("angry")),
                Pose(0.85, Move("body", 70, 60), Stretch("body", 0.1), Face("angry", 16)),
                Lunge(0.95, Squash("body", 0.15), Face("angry")),
                Settle(1.1)),
            SoundAt(0, "level_frogs_short_rolling_end"),
            On("end", "Idle")
        },

        {
            "Death",
            Once(0.7, Lunge(0.1, Stretch("body", 0.15), Apart, Face("shocked", 10), Move("hat", 10, 50)), Hold(0.3), Lunge(0.55, Flat)),
            SoundAt(0, "level_frogs_short_death"), LoopAt(0.6f, "level_frogs_short_death_loop"),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1, Flat, Dizzy("head", 3), Breathe("body", 0.05)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// Shared by "Clap_Shoot" and "Clap_End", so the clap that ends the attack shoots as well. Its
    /// 0.25 is the moment the hands meet in Clap, and the sound cues beside it repeat that number.
    /// </summary>
    private static Cue Clapped => At<FrogsLevelShort>(0.25f, frog => frog.ShootClap());

    /// <summary>
    /// Sets eyes and jaw together; with no angle given the jaw is put at 0, so a plain
    /// Face("blink") also asks for a shut mouth.
    /// </summary>
    private static Gesture Face(string eyes, double jaw = 0) => Pose(Swap("eyes", eyes), Turn("jaw", jaw));

    /// <summary>His free hand points where the next flame will fly, and he stoops or rears up to it.</summary>
    private static Gesture Drawn(int root) => Pose(
        Lit, Reach("hand", 105, 70 + FlickHeights[root] / 2), Turn("hand", -55), Reach("far-hand", -175, FlickHeights[root]),
        Scale("body", 1, 0.86 + FlickHeights[root] / 800), Turn("head", 10 - FlickHeights[root] / 8), Lean("body", -7));

    /// <summary>
    /// Drawn turns the height into a stance. For root 1, height 36, the hand reaches to 70 + 18 =
    /// 88 and the body is scaled to 0.905, a stoop; for root 2, height 178, they are 159 and
    /// 1.0825, so he rears up, and the head turns from 5.5 to -12.25.
    /// </summary>
    private static Clip Aim(int root) => Loop(0.3, Drawn(root), Shiver("hand", 2), Breathe("fire", 0.2), Breathe("body", 0.02));

    /// <summary>
    /// Ends in the stance of the next flame, the very pose the following Aim loops on, so there is
    /// no jump between them. The remainder wraps the last one: after root 2 comes (2 + 1) % 3 = 0,
    /// which agrees with "Flick_2" going to "Aim_0". A fourth height would need its own Aim and
    /// Flick states and a new successor for "Flick_2".
    /// </summary>
    private static Clip Flick(int root) => Once(0.25,
        Cut(0, Swap("hand", "match"), Reach("hand", -135, FlickHeights[root]), Turn("hand", 60), Lean("body", 6), Face("angry", 16)),
        Hold(0.09),
        Lunge(0.25, Drawn((root + 1) % FlickHeights.Length)));

    /// <summary>
    /// The closing pose has to suit the next state: Apart leads into "Clap_Hold", which loops on
    /// Apart, and the smug face leads back to "Idle". The Lunge at 0.25 brings the hands together
    /// and is the time Clapped relies on.
    /// </summary>
    private static Clip Clap(Gesture after) => Once(0.5,
        WindUp(0.17, Apart, Lean("body", -7), Stretch("body", 0.08)), Lunge(0.25, Together), Hold(0.33), Settle(0.5, after));
}
