/*
 * Describes the captain's animation as a table of named states, each with a clip, timed cues and
 * the triggers that lead on. PirateLevelPirate sets the triggers or plays a state by name, and the
 * cues call back into it: OnIdleEnd and OnBlink pace the blinking, while Shoot and Whistle make
 * shot and notes fall at the right moment of the clip. Laugh, Whistle and the gun states find
 * their way back to Idle, and the any entry lets death, gun, whistle and laugh break in. A second
 * script holds nothing but the flailing fall.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Captain Broadsheet bends like a mast, and his beard is never still.</summary>
internal static class PirateCaptainPuppet
{
    private static readonly string Beard = Several("beard", 3);

    /// <summary>
    /// These poses are shared so that one clip ends where the next begins. Gun_Start settles into
    /// Aiming, Gun_Idle sways around it and Gun_Shoot starts and ends in it; Death likewise ends in
    /// Crumpled, which Death_Loop keeps. A change here moves them all together.
    /// </summary>
    private static readonly Gesture Aiming = Pose(
            Swap("hand", "gun"), Reach("hand", -70, 172), Turn("hand", 24), Turn("body", 5), Face("squint", "grin"), Move("hook", 26, 40)),
        Piping = Pose(Swap("hand", "pipe"), Reach("hand", -52, 212), Face("blink", "puff"), Turn("head", -8), Move("hook", 30, 70)),
        Laughing = Pose(Turn("body", -9), Turn("head", -14), Face("blink", "laugh"), Move("hand", 10, 10), Move("hook", 30, 110)),
        Aghast = Pose(Face("wide", "oh"), Move("hat", 8, 36), Turn("hat", -16), Move("hand", -50, 130), Move("hook", 44, 130)),
        Crumpled = Pose(
            Turn("body", 30), Turn("head", 16), Face("dizzy", "oh"), Move("hat", -4, -14), Turn("hat", 14), Turn(Beard, -40),
            Move("hand", -40, 10), Move("figure", 0, -34));

    /// <summary>
    /// The names must match the strings PirateLevelPirate uses. Gun_Shoot and Thrown have no
    /// trigger here and are reached by Play. OnIdleEnd sets Blink before OnBlink, so just one of
    /// Idle's three transitions fits. Gun_Start drops an old OnGunEnd, which would otherwise lower
    /// the gun as soon as Gun_Idle began. Whistle's 1.5 seconds are also WHISTLE_ANIM_TIME in
    /// PirateLevel.
    /// </summary>
    public static readonly AnimatorScript Script = new("Captain", "OnLaugh OnBlink OnGunStart OnGunEnd OnWhistle OnDeath", ints: "Blink")
    {
        {
            "Idle",
            Standing(),
            AtEnd<PirateLevelPirate>(static captain => captain.OnIdleEnd()),
            On("OnBlink, Blink = 0", "Blink"), On("OnBlink, Blink = 1", "Squint"), On("OnBlink, Blink = 2", "Stare")
        },
        { "Blink", Standing(During(0.1, 0.3, Swap("eyes", "blink"))), Blinked, On("end", "Idle") },
        { "Squint", Standing(During(0.1, 0.8, Swap("eyes", "squint"))), Blinked, On("end", "Idle") },
        { "Stare", Standing(During(0.1, 0.8, Swap("eyes", "smug"), Move("hat", 0, -5))), Blinked, On("end", "Idle") },
        {
            "Laugh",
            Once(2,
                WindUp(0.25, Turn("peg", -50), Turn("body", -6), Face("smug", "grin")),
                Lunge(0.4, Squash("figure", 0.08), Face("angry", "grin")),
                Pose(0.65, Laughing), Hold(1.7), Settle(2),
                During(0.65, 1.7, Bob("head hat", 8, times: 6), Sway(Beard, 12, times: 4))),
            SoundAt(0.4f, "level_pirate_pirate_foot"), SoundAt(0.55f, "levels_pirate_laugh"),
            On("end", "Idle")
        },

        // His blunderbuss is the morning edition, rolled up.
        {
            "Gun_Start",
            Once(0.8,
                WindUp(0.2, Reach("hand", 20, 130), Turn("body", -5), Face("smug", "grin")),
                Lunge(0.42, Swap("hand", "gun"), Reach("hand", -80, 230), Turn("hand", -60), Turn("body", -8), Face("angry", "laugh")),
                Hold(0.55), Settle(0.8, Aiming)),
            SoundAt(0.2f, "level_pirate_gun_start"),
            On("end", "Gun_Idle")
        },
        { "Gun_Idle", Loop(0.8, Aiming, Sway("hand", 3), Sway(Beard, 5), Sway("tails quill", 6)), On("OnGunEnd", "Gun_End") },
        {
            "Gun_Shoot",
            Once(0.42,
                WindUp(0.17, Aiming, Scale("hand", 0.85, 1.35)),
                Lunge(0.25, Aiming, Turn("body", -13), Turn("hand", -26), Move("hat", 4, 16), Turn(Beard, -20), Face("wince", "laugh")),
                Settle(0.42, Aiming)),
            At<PirateLevelPirate>(0.18f, static captain => captain.Shoot()),
            On("end", "Gun_Idle")
        },
        {
            "Gun_End",
            Once(0.55,
                Pose(0.2, Swap("hand", "gun"), Reach("hand", -60, 150), Turn("hand", -70), Face("smug", "puff")), Hold(0.35), Settle(0.55)),
            SoundAt(0.15f, "level_pirate_gun_end"),
            On("end", "Idle")
        },

        {
            "Whistle",
            Once(1.5,
                WindUp(0.3, Swap("hand", "pipe"), Reach("hand", -80, 180), Stretch("body", 0.12), Turn("body", -10), Face("wide", "oh")),
                Lunge(0.45, Piping, Turn("body", 8)), Hold(1.25), Settle(1.5),
                During(0.45, 1.25, Bob("hat", 22, times: 3), Sway(Beard, 14, times: 3))),
            SoundAt(0.42f, "levels_pirate_whistle"), Toot(0.45f), Toot(0.72f), Toot(0.99f),
            On("end", "Idle")
        },

        { "Thrown", Flailing() },
        {
            "Death",
            Once(0.9, Lunge(0.1, Aghast, Stretch("figure", 0.06)), Hold(0.45), Lunge(0.7, Crumpled)),
            On("end", "Death_Loop")
        },
        { "Death_Loop", Loop(1.2, Crumpled, Dizzy("head", 3), Sway(Beard, 6)) },
        {
            "any",
            On("OnDeath", "Death", clears: "OnGunStart OnWhistle OnLaugh"),
            On("OnGunStart", "Gun_Start", clears: "OnGunEnd"), On("OnWhistle", "Whistle"), On("OnLaugh", "Laugh")
        },
    };

    public static readonly AnimatorScript Falling = new("Falling captain") { { "Fall", Flailing() } };

    /// <summary>
    /// Fires as the blink begins and refills the captain's countdown; without it the count would
    /// stay spent and each Idle loop would end in another blink.
    /// </summary>
    private static Cue Blinked => At<PirateLevelPirate>(0, static captain => captain.OnBlink());

    /// <summary>
    /// The Whistle clip has three of these whatever is being called, and the captain's own count
    /// decides how many show a note.
    /// </summary>
    private static Cue Toot(float seconds) => At<PirateLevelPirate>(seconds, static captain => captain.Whistle());

    /// <summary>
    /// Idle and the blinks share this one-second loop, so the body keeps its rhythm while only eyes
    /// or hat differ.
    /// </summary>
    private static Clip Standing(params Act[] more) =>
        Loop(1, [Sway("body head", 3), Breathe("body", 0.025), Sway(Beard, 7), Sway("tails quill", 8), Swing("hand hook", 7), .. more]);

    private static Clip Flailing() => Loop(0.33, Aghast, Sway("peg leg", 30), Swing("hand hook", 20), Sway(Beard, 25));
}
