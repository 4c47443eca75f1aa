/*
 * Builds the two title heroes as puppets, each driven by an animator script. Brimble and Tolvar
 * pass their own moves to Script, which lays them into the Dance loop that both share, between the
 * Rise from below and the Cheer. Times are counted in bars, so both stay on the beat and keep step
 * with TitleSign, which reads Bar, Show and Bump from here.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;
using static Game.HeroPuppet;

namespace Game;

/// <summary>The heroes dance below their names, eight bars of the title's tune over and over.</summary>
internal static class TitleHeroes
{
    /// <summary>Seconds: four beats of the tune.</summary>
    public const double Bar = 4 * 60 / 152.0;
    /// <summary>
    /// About 12.6 seconds, as a bar lasts 240 / 152 = 1.58. The sign's Hang state loops over the
    /// same length.
    /// </summary>
    public const double Show = 8 * Bar;

    /// <summary>When Tolvar's hat meets the letters.</summary>
    public const double Bump = 7.5 * Bar;

    /// <summary>
    /// Heroes wait at Floor - Pit = -708 and rise to -288.
    /// </summary>
    private const float Floor = -288, Pit = 420, Leap = 70, Size = 0.86f;

    /// <summary>
    /// The head is squashed at 7.55 bars, just after Tolvar's bump at 7.5.
    /// </summary>
    public static SceneObject Brimble() => HeroPuppet.Brimble(112, Floor - Pit, Size, Script(
        Pose(0, Stand), Hold(2.9 * Bar), Lunge(3 * Bar, PointUp), Hold(3.9 * Bar), Settle(4.1 * Bar, Stand), Hold(7.4 * Bar),
        Lunge(7.55 * Bar, Stand, Squash("head", 0.12), Look("face", -3, 6), Swap("mouth", "shout")), Settle(Show, Stand)));

    /// <summary>
    /// The jump runs from 7.25 to 7.75 bars, so its peak falls on 7.5, which is Bump; outside that
    /// span Jump gives 0 and he stands on Floor.
    /// </summary>
    public static SceneObject Tolvar() => HeroPuppet.Tolvar(-112, Floor - Pit, Size, Script(
        Pose(0, Stand), Hold(2.9 * Bar),
        Pose(3.2 * Bar, Stand, Look("face", -4, 6), Turn("head", 6)), Hold(3.9 * Bar), Settle(4.1 * Bar, Stand),
        Hold(7 * Bar), WindUp(7.25 * Bar, Stand, Squash("body", 0.25), Look("face", 0, 6)), Lunge(7.4 * Bar, ArmsUp, Stretch("body", 0.15)),
        Hold(7.6 * Bar), Settle(Show, Stand),
        Y(static time => Floor + Jump((time - 7.25 * Bar) / (0.5 * Bar)))));

    /// <summary>
    /// Away has no way to Cheer, so a hero must Enter first; Cheer has no way out.
    /// </summary>
    private static AnimatorScript Script(params Act[] dance) => new("Title hero", triggers: "Enter Cheer")
    {
        { "Away", Loop(1, Stand), On("Enter", "Rise") },
        {
            "Rise",
            Once(Bar,
                Pose(0, ArmsUp, Stretch("all", 0.2)), Hold(0.4), Settle(0.7, Stand), Settle(Bar, Stand),
                During(0.45, 0.9, Land("all", 0.25)),
                Y(Floor - Pit, Floor, 0.55f)),
            On("Cheer", "Cheer"), On("end", "Dance")
        },
        {
            "Dance",
            Loop(Show,
                [
                    Bob("all", 8, times: 32), Breathe("body", 0.03, times: 32), Swing("hand-back hand-front", 13, times: 16), Blink("eyes"),
                    Sway("head", 3, times: 16), Sway("cap-tip", 7, times: 16, late: 0.2), Sway("ear", 6, times: 16), .. dance,
                ]),
            On("Cheer", "Cheer")
        },
        {
            "Cheer",
            Loop(0.5,
                ArmsUp, Sway("hand-back hand-front", 20, times: 2), Sway("cap-tip", 14, times: 2),
                Y(static time => Floor + Jump(time / 0.5)))
        },
    };

    /// <summary>
    /// A parabola: a share of 0.5 gives 4 * 70 * 0.25 = 70, and 0 or 1 gives 0. Max keeps shares
    /// outside that range on the floor.
    /// </summary>
    private static float Jump(double share) => (float)(4 * Leap * Math.Max(0, share * (1 - share)));
}
