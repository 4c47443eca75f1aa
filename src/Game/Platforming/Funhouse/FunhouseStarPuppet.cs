/*
 * Writes the animation script of the star cannon, which swings between two aims and fires from
 * each. Volley adds three states for an aim: waiting, shooting and turning to the other. The
 * isShooting flag starts a shot, and the turn follows once the shot has ended and the flag is
 * down. Cues in the clips call back into the cannon, so the timing of its shots lives here.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Cannon = Game.FunhousePlatformingLevelStarCannon;

namespace Game;

/// <summary>The star from a dressing-room door. Her points turn; her face stays where the audience is.</summary>
internal static class FunhouseStarPuppet
{
    public static readonly AnimatorScript Script = Write();

    private static AnimatorScript Write()
    {
        // Armoured is listed before IsA, so steel comes first when both are set. Neither paper has
        // a way back to "B".
        var script = new AnimatorScript("Star", bools: "IsA isShooting Armoured")
        {
            new AnimatorLayer("Paper")
            {
                { "B", On("Armoured", "Steel"), On("IsA", "A") },
                { "A", Loop(1, Swap("paper", "plum")) },
                { "Steel", Loop(1, Swap("paper", "steel"), Show("visor")) },
            },
        };
        Volley(script, "Straight", 0, "Diag", static cannon => cannon.ShootStraight());
        Volley(script, "Diag", -45, "Straight", static cannon => cannon.ShootDiag());
        return script;
    }

    private static void Volley(AnimatorScript script, string name, double angle, string next, Action<Cannon> shoot)
    {
        var aimed = Turn("star", angle);
        script.Add(name, Loop(1, Cut(0, aimed), Breathe("face", 0.05), Blink("eyes")), On("isShooting", name + "_Shoot"));
        script.Add(
            name + "_Shoot",
            Once(0.9,
                WindUp(0.4, aimed, Scale("guns", 0.8), Scale("face", 1.2), Swap("mouth", "full"), Swap("eyes", "blink")),
                Hold(0.5),
                Lunge(0.56, aimed, Scale("guns", 1.15), Scale("face", 0.9), Swap("mouth", "open")),
                Settle(0.9, aimed),
                During(0.2, 0.5, Shiver("star", 2))),
            Cues.SoundAt(0, "funhouse_starcannon_cock"),
            At(0.54f, shoot),
            On("end, !isShooting", name + "_Turn"));
        // The star leans back by 8, then swings on by 45: from 0 through 8 to -45, where "Diag"
        // takes over. "Diag" itself ends at -90 while "Straight" starts at 0, so the join is
        // smooth only if the star looks the same after a quarter turn.
        script.Add(
            name + "_Turn",
            Once(0.35, WindUp(0.12, Turn("star", angle + 8)), Lunge(0.28, Turn("star", angle - 45)), Hold(0.35)),
            At<Cannon>(0, static cannon => cannon.SoundCannonRotate()),
            On("end", next));
    }
}
