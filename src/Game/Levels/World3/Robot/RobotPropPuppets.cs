/*
 * Defines the animator scripts of the fight's props, each a set of named states with the clip to
 * run. Game code starts states by those strings, so a name changed here must change there too:
 * RobotLevelOrb plays Sparks_Start, Laser_Start and Sparks_End from Measure, and Laser_End from
 * Tapes. Scripts in static fields are built once, while Measure and Splinter build a new one at
 * each call by adding states to a Shots.Flight base.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the things from the draughtsman's desk act.</summary>
internal static class RobotPropPuppets
{
    public static readonly AnimatorScript Tumbling = Shots.Flight("Hardware", Loop(0.6, Spin("all")).Briskly());

    public static readonly AnimatorScript Ink = Shots.Bursting("Ink", Loop(0.25, Breathe("flame", 0.3), Sway("shot", 4)).Briskly());

    public static readonly AnimatorScript Clockwork = new("Pencil")
    {
        { "Fly", Loop(0.25, Breathe("wings", 0.08), Cut(0), Cut(0.12, Scale("key", 1, 0.35))).Briskly() },
    };

    /// <summary>The ray is there, and hurts, only once the line has been ruled.</summary>
    public static readonly AnimatorScript Beam = new("Beam", "OnAttack")
    {
        { "Warning", Loop(0.25, Show("line"), Drift("line", -44, 0)).Briskly(), On("OnAttack", "Attack") },
        { "Attack", Loop(0.17, Show("light"), Cut(0), Cut(0.08, Scale("light", 1, 0.85)), Drift("zigzag", -60, 0)).Briskly() },
    };

    /// <summary>
    /// Run_Out opens the tapes from 0.15 of their height in 0.4 seconds and passes to Laser by
    /// itself; Laser_End has to be played from outside.
    /// </summary>
    public static readonly AnimatorScript Tapes = new("Tapes")
    {
        { "Run_Out", Once(0.4, Cut(0, Scale("tapes", 1, 0.15)), Pose(0.4)).Briskly(), On("end", "Laser") },
        { "Laser", Loop(0.25, Sway("tapes", 0.7)).Briskly() },
        { "Laser_End", Once(0.15, Pose(0.15, Scale("tapes", 1, 0.1))).Briskly(), GoneAtEnd() },
    };

    public static readonly AnimatorScript Ruler = new("Ruler") { { "Slide", Loop(0.25, Shiver("sparks", 4), Sway("all", 0.4)).Briskly() } };

    /// <summary>
    /// Vanishes within its swing, from 0.55 to 0.7 seconds, so nothing is left to see when it goes.
    /// </summary>
    public static readonly AnimatorScript Pointer = new("Pointer")
    {
        { "Point", Once(0.7, Swing("all", 12, times: 3), During(0.55, 0.7, Vanish("all"))).Briskly(), GoneAtEnd() },
    };

    public static AnimatorScript Measure()
    {
        // Shared by two states, so that Laser_Start holds the halves just where Sparks_Start left
        // them, 42 further apart than when closed.
        var apart = Pose(Move("top", 0, 21), Move("bottom", 0, -21));
        var script = Shots.Flight("Measure", Once(0.9, Cut(0, Scale("all", 0.5)), Pose(0.9)).Briskly());
        script.Add("Sparks_Start", Once(1.2, Show("guide"), Pose(0.5, apart), Hold(1.2), Spin("reel", 3), Shiver("guide", 2)).Briskly());
        script.Add("Laser_Start", Loop(0.4, apart, Spin("reel"), Shiver("top bottom", 1.5)).Briskly());
        script.Add("Sparks_End", Once(0.5, Lunge(0.2), Land("all", 0.25)));
        return script;
    }

    public static AnimatorScript Splinter()
    {
        var script = Shots.Flight("Splinter", Loop(0.33, Breathe("all", 0.1)));
        script.Add("Blue", Loop(0.33, Swap("splinter", "blue"), Breathe("all", 0.1)));
        return script;
    }
}
