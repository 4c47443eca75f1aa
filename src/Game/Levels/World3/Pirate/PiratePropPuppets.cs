/*
 * Holds the animation scripts for the props of this fight, each a set of named clips, some with
 * triggers that switch between them. The keg is the only one steered by triggers; the splat and
 * the spray play once and then go, while the clouds and rollers loop. Roller shifts its drawing by
 * a share of one wave and starts over with each loop, so the given wave must match the spacing in
 * the drawing or the restart will show.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The keg, the shots and the stage machinery of the pirate's fight.</summary>
internal static class PiratePropPuppets
{
    /// <summary>
    /// Each trigger works from any clip. OnFall also clears OnReady, so that a leftover one cannot
    /// pull the keg out of its fall.
    /// </summary>
    public static readonly AnimatorScript Barrel = new("Barrel", "OnFall OnSmash OnUp OnSafe OnReady")
    {
        { "Move", Loop(0.9, Swap("eyes", "angry"), Sway("keg", 7)) },
        { "Fall", Once(0.9, Swap("eyes", "wide"), Stretch("keg", 0.1), During(0, 0.5, Shiver("keg", 5))) },
        { "Smash", Once(0.6, Swap("eyes", "wince"), Land("keg", 0.3)), SoundAt(0, "level_pirate_barrel_smash") },
        { "Up", Loop(0.5, Swap("eyes", "smug"), Sway("keg", 4)) },
        { "Safe", Loop(1.4, Swap("eyes", "blink"), Sway("keg", 3), Breathe("keg")) },
        {
            "any",
            On("OnFall", "Fall", clears: "OnReady"), On("OnSmash", "Smash"), On("OnUp", "Up"), On("OnSafe", "Safe"), On("OnReady", "Move")
        },
    };

    public static readonly AnimatorScript Wad = Shots.Bursting("Paper wad", Loop(0.5, Spin("wad", -1)).Briskly());

    public static readonly AnimatorScript Exclamation =
        Shots.Bursting("Exclamation", Loop(1, Spin("star"), Breathe("shot", 0.08, times: 3)));

    /// <summary>
    /// The splat stays opaque until 0.6, where 2.5 * 0.4 reaches 1, then fades evenly: half gone at
    /// 0.8, and gone at 1.
    /// </summary>
    public static readonly AnimatorScript Splat = new("Splat", ints: "Effect Count=1")
    {
        {
            "A",
            Once(1,
                During(0, 0.15, Pop("splat", 1)),
                Act.On<Puppet>("splat", static (splat, time) => splat.Color = Color.White.WithAlpha(MathF.Min(1, 2.5f * (1 - time))))),
            GoneAtEnd()
        },
    };

    public static readonly AnimatorScript Spray = new("Spray", ints: "Effect Count=1")
    {
        {
            "A",
            Once(0.6,
                Cut(0, Scale("spray", 0.5, 0.1)), Lunge(0.15), Hold(0.25), Pose(0.6, Scale("spray", 1.2, 0.02)),
                Drift("drops", 0, 50, 0.3)).Briskly(),
            GoneAtEnd()
        },
    };

    public static readonly AnimatorScript Clouds = new("Clouds")
    {
        { "Breeze", Loop(6, Swing(Several("cloud", 3), 8), Sway(Several("gull", 3), 3, times: 3)) },
    };

    /// <summary>A twisted roller seems to travel: with each turn of its crank, by one wave.</summary>
    public static AnimatorScript Roller(float wave, double seconds) => new("Roller")
    {
        { "Turn", Loop(seconds, Spin("crank"), Play("roller", (ref roller, beat) => roller.Move.X += wave * beat.Share)).Briskly() },
    };
}
