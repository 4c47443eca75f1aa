/*
 * Animates the flying head in three layers that run side by side: the acting, the spinning screw
 * and the glow of the gem. RobotLevelHelihead plays Dive, Inventor Intro, the two Gem Attacks, Gem
 * End and the gem's glow by name, and the "end" transitions do the rest, so a state renamed here
 * must be renamed there too. Death is entered by trigger from whatever the head is doing.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the flying head acts, and the moth on top of it.</summary>
internal static class RobotHeliheadPuppet
{
    /// <summary>
    /// Space-separated part names, so that one Sway moves the left and right parts together.
    /// </summary>
    private const string Wings = "wing-left wing-right", Hands = "hand-left hand-right";

    /// <summary>
    /// Ducked keeps the moth small and low through the sweeps, the dive and the start of the intro;
    /// the lunge at 0.6 drops it, and he springs up. Rigged has to be repeated in the states that
    /// show the rig, from End onwards.
    /// </summary>
    private static readonly Gesture Ducked = Pose(Scale("moth", 0.7), Move("moth", -50, -6)), Rigged = Show("rig");
    private static readonly Gesture Laughing = Swap("moth-mouth", "laugh");

    /// <summary>
    /// Inventor Idle must keep its length of 1, because RobotLevelHelihead takes the unplayed
    /// fraction of the loop as seconds. Gem Loop has no exit of its own except death, and lasts
    /// until Gem End is played by name.
    /// </summary>
    public static readonly AnimatorScript Script = new("Flying head", "OnDeath StopGemFX")
    {
        { "Loop", Loop(0.5, Ducked, Face("cross", "shout"), Sway("head", 3), Sway(Wings, 20, times: 3), Sway("feelers", 12, 2)) },
        { "Dive", Loop(0.5, Ducked, Face("dizzy", "woe"), Swap("moth-mouth", "wail"), Dizzy("head", 7), Sway(Wings, 30, times: 3)) },
        {
            "Inventor Intro",
            Once(1.3,
                Cut(0, Ducked, Face("dizzy", "woe")),
                WindUp(0.4, Ducked, Squash("head", 0.15), Face("shut", "grin")),
                Lunge(0.6, Move("moth", 0, 50), Scale("moth", 1.15), Laughing, Face("wide", "grin")),
                Settle(1.3, Laughing), Sway(Wings, 25, times: 8)),
            SoundAt(0.3f, "robot_head_transform"), On("end", "End")
        },
        { "End", Once(0.6, Rigged, Pop("rig"), Laughing, Sway(Hands, 40, times: 2)), On("end", "Inventor Idle") },
        {
            "Inventor Idle",
            Loop(1, Rigged, Sway("head", 2), Blink("eyes", "shut"), Sway(Wings, 12, times: 3), Sway("feelers", 8), Bob("moth", 5, times: 2))
        },
        { "Red Gem Attack", Cranking, On("end", "Gem Loop") },
        { "Blue Gem Attack", Cranking, On("end", "Gem Loop") },
        {
            "Gem Loop",
            Loop(0.5,
                Rigged, Laughing, Face("cross", "shout"), Sway("head", 2), Bob("moth", 9, times: 2), Sway(Wings, 24, times: 3),
                Sway(Hands, 35, times: 2), Sway("feelers", 12)).Briskly()
        },
        { "Gem End", Once(0.7, Rigged, Face("shut", "woe"), Land("head", 0.12), Land("moth")), On("end", "Inventor Idle") },
        {
            "Death",
            Loop(0.8,
                Face("dizzy", "woe"), Swap("moth-mouth", "wail"), Show("cracked"), Turn("head", -12), Dizzy("head", 6), Turn("moth", -20),
                Turn("wing-left", 50), Turn("wing-right", -50), Sway("feelers", 25)),
            SoundAt(0, "robot_vocals_dying")
        },
        { "any", On("OnDeath", "Death") },

        new AnimatorLayer("Screw")
        {
            { "Whirring", Loop(0.17, Blades(0, 1), Blades(0.04, 0.5), Blades(0.08, -0.9), Blades(0.12, -0.4)).Briskly() },
        },
        new AnimatorLayer("Gem")
        {
            { "Dark" },
            { "RedGemFXIntro", Shining("red"), On("StopGemFX", "Dark") },
            { "BlueGemFXIntro", Shining("blue"), On("StopGemFX", "Dark") },
        },
    };

    /// <summary>
    /// The red and blue attacks share this clip, so the colour shows in the Gem layer alone. The
    /// caller plays it through before the first ring flies.
    /// </summary>
    private static Clip Cranking => Once(1,
        Rigged, Face("wide", "grin"), Sway(Hands, 50, times: 5), Shiver("rig", 2),
        WindUp(0.8, Squash("head", 0.14), Turn("moth", 14)), Lunge(1, Stretch("head", 0.06), Laughing));

    /// <summary>
    /// Widths of 1, 0.5, -0.9 and -0.4 make a flat picture seem to turn: it narrows, then a
    /// negative width mirrors it as if seen from behind.
    /// </summary>
    private static Act Blades(double at, double width) => Cut(at, Scale("screw", width, 1));

    /// <summary>
    /// Gem and rays turn opposite ways, the rays at half the rate. It loops until StopGemFX returns
    /// the layer to Dark.
    /// </summary>
    private static Clip Shining(string colour) =>
        Loop(0.6, Swap("gem", colour), Show("rays"), Spin("gem", 0.5), Spin("rays", -0.25)).Briskly();
}
