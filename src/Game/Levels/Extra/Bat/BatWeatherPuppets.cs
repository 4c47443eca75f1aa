/*
 * Holds the animator scripts for what the boss sends out, which BatScene pairs with their
 * drawings. Some states pass on by themselves when their clip ends; others wait until the object's
 * own code plays a state by name or sets a trigger. The state names and triggers are therefore
 * shared with classes such as BatLevelLightning, BatLevelPentagram and BatLevelHomingSoul, and
 * have to be changed on both sides.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>All that the count sends out.</summary>
internal static class BatWeatherPuppets
{
    /// <summary>
    /// Two closed pairs: Bounce returns to Fly, and Cracked to Rattle. Bounce would lose the
    /// cracks, so a cracked stone has to replay Cracked.
    /// </summary>
    public static readonly AnimatorScript Hailstone = new("Hailstone")
    {
        { "Fly", Loop(1, Spin("stone")) },
        { "Bounce", Once(0.2, Land("all", 0.25)), On("end", "Fly") },
        { "Cracked", Once(0.2, Show("cracks"), Land("all", 0.25)), On("end", "Rattle") },
        { "Rattle", Loop(0.7, Show("cracks"), Spin("stone")) },
    };

    public static readonly AnimatorScript Core = new("Core") { { "Fly", Loop(0.8, Spin("rays"), Breathe("all", 0.08, times: 2)) } };

    /// <summary>
    /// No state leads to another, so code has to play each by name, and Run again after Spit. Death
    /// removes the object at its end.
    /// </summary>
    public static readonly AnimatorScript Goblin = new("Goblin")
    {
        {
            "Run",
            Loop(0.36,
                Pose(0.09, Squash("boot", 0.12)),
                Pose(0.2, Move("boot", 0, 16), Turn("boot", -9), Stretch("boot", 0.05)),
                Pose(0.36, Move("boot", 0, 4), Turn("boot", 7)),
                Sway("ear-front ear-back", 14), Blink("eyes", "shut")),
            SoundAt(0.05f, "bat_goblin_step")
        },
        {
            "Gargle",
            Once(1, Face("shut", "full"), WindUp(0.8, Lean("boot", -14), Squash("boot", 0.1), Scale("mouth", 1.4)), Shiver("boot", 2)),
            SoundAt(0, "bat_goblin_gargle")
        },
        {
            "Spit",
            Once(0.8, Lunge(0.08, Lean("boot", 12), Face("leer", "pout"), Turn("ear-front ear-back", -25)), Hold(0.4), Settle(0.8)),
            SoundAt(0, "bat_goblin_spit")
        },
        {
            "Death",
            Once(0.45, Face("shut", "pout"), Pose(0.3, Turn("boot", -80), Move("boot", 20, 40)), During(0.2, 0.45, Vanish("boot"))),
            SoundAt(0, "bat_goblin_death"), GoneAtEnd()
        },
    };

    /// <summary>
    /// Gather runs into Warn by itself. BatLevelLightning plays Strike when it switches the bolt's
    /// box on, and Burn then lasts until the cloud is destroyed, mirroring the bolt every 0.125
    /// seconds to make it flicker.
    /// </summary>
    public static readonly AnimatorScript Cloud = new("Cloud")
    {
        { "Gather", Once(0.25, Pop("cloud"), Show("drizzle spot")), On("end", "Warn") },
        { "Warn", Loop(0.25, Show("drizzle spot"), Drift("drizzle", 0, -30), Shiver("cloud", 3), Breathe("spot", 0.15)) },
        { "Strike", Once(0.1, Face("rage", "shout"), Show("bolt"), Land("cloud")), On("end", "Burn") },
        {
            "Burn",
            Loop(0.25, Face("rage", "shout"), Show("bolt"), Cut(0), Cut(0.125, Scale("bolt", -1, 1)), Shiver("cloud", 2))
        },
    };

    public static readonly AnimatorScript MiniBat = Shots.Bursting("Mini bat", Loop(0.25,
        Pose(0.12, Turn("wing-left", -28), Turn("wing-right", 28)),
        Pose(0.25, Turn("wing-left", 16), Turn("wing-right", -16)),
        Sway("stick", 14)).Briskly());

    /// <summary>
    /// Slide goes on until BatLevelPentagram plays Rise under its target; Climb then lasts until
    /// the object is destroyed at the top.
    /// </summary>
    public static readonly AnimatorScript Pentagram = new("Pentagram")
    {
        { "Enter", Once(0.2, Pop("star")), SoundAt(0, "bat_pentagram_slide"), On("end", "Slide") },
        { "Slide", Loop(1.2, Spin("star")) },
        { "Rise", Once(0.1, Show("trail")), SoundAt(0, "bat_pentagram_rise"), On("end", "Climb") },
        { "Climb", Loop(0.5, Show("trail"), Spin("star"), Shiver("trail", 6)).Briskly() },
    };

    public static readonly AnimatorScript Cross = new("Cross") { { "Whirl", Loop(0.6, Spin("vane")).Briskly() } };

    /// <summary>
    /// Warning and Attack each last 1 second, as do floatWarningDuration and attackDuration; change
    /// them together, since the triggers move the states on and not the end of the clips. "End" is
    /// such a trigger, unlike the "end" of other scripts.
    /// </summary>
    public static readonly AnimatorScript Soul = new("Soul", "Warning Attack End")
    {
        { "Float", Loop(0.9, Bob("ghost", 6), Sway("wisp", 16), Blink("eyes", "shut")), On("Warning", "Warning") },
        {
            "Warning",
            Once(1, Show("ripple"), Face("shut", "full"), WindUp(0.9, Squash("ghost", 0.3)), Shiver("ghost", 3), Spin("ripple", 0.25)),
            SoundAt(0, "bat_soul_warning"), On("Attack", "Attack")
        },
        {
            "Attack",
            Once(1, Show("splash"), Face("rage", "shout"), Cut(0, Scale("ghost", 1.4)), Spin("splash", 0.3), Breathe("splash", 0.04, 4)),
            SoundAt(0, "bat_soul_attack"), On("End", "Float")
        },
    };
}
