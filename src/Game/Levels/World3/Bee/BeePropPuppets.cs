/*
 * Scripts the animations of the shots, the errand bees, the honey and its drips as named states
 * with clips and transitions. Game code drives them by those names: the bomb plays Warning, the
 * three-cornered hat plays Attack and Idle, and the follower sets Continue. Some scripts call back
 * when a clip ends, so that the object is not finished before its last act is over.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the stock of the shop acts, its errand bees and its honey.</summary>
internal static class BeePropPuppets
{
    public static readonly AnimatorScript Button = Shots.Bursting("Button", Loop(0.5, Spin("shot")).Briskly());
    public static readonly AnimatorScript Case = Shots.Bursting("Case", Loop(0.7, Spin("shot")).Briskly());
    public static readonly AnimatorScript Boater = Shots.Bursting("Boater", Loop(0.4, Spin("shot")).Briskly());
    public static readonly AnimatorScript Needle = Shots.Bursting("Needle", Loop(0.25, Sway("thread", 22)));

    public static readonly AnimatorScript Pin =
        Shots.Bursting("Hatpin", Loop(0.33, Sway("shot", 5))).Also("Reverse", Loop(0.33, Sway("shot", -5)));

    public static readonly AnimatorScript Hatbox = Shots.Bursting("Hatbox", Loop(1, Sway("shot", 8), Bob("shot", 5)))
        .Also("Warning", Loop(0.33, Show("pins"), Breathe("pins", 0.14), Bob("lid", 14), Sway("lid", 12), Shiver("shot", 3)).Briskly());

    public static readonly AnimatorScript Tricorne = Shots.Bursting("Tricorne", Once(0.5, Pop("shot")))
        .Also("Attack", Once(0.4, Lunge(0.08, Scale(Several("cockade", 3), 1.7), Scale("shot", 0.92)), Settle(0.4)))
        .Also("Idle", Loop(1, Breathe("shot")));

    /// <summary>
    /// Unfold reaches full size with the fringe still hidden and waits for Continue, which the
    /// follower sets after its introTime. OnDeath leads from any state to Burst, whose end calls
    /// OnDieAnimationComplete.
    /// </summary>
    public static readonly AnimatorScript Pompom = new("Pompom", "OnDeath Continue", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Unfold", Once(1, Hide("fringe"), Cut(0, Scale("shot", 0.05, 0.7)), Pose(1)), On("Continue", "Fly") },
        { "Fly", Loop(1, Spin("fringe"), Sway("tissue", 20), Breathe("shot", 0.05, times: 2)).Briskly() },
        { "Burst", Once(0.2, Vanish("shot")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };

    public static readonly AnimatorScript Stitch = new("Stitch", ints: "Effect Count")
    {
        { "Fade", Once(0.9, Vanish("stitch")), GoneAtEnd() },
    };

    public static readonly AnimatorScript Grunt = new("Errand bee")
    {
        { "Fly", Loop(1, Bob("grunt", 7, times: 2), Sway("wing", 20, times: 4), Sway("case cap", 10, times: 2), Blink("eyes")) },
        {
            "Die",
            Once(0.35, Hide("case"), Show("burst"), Drift("burst", 0, 0, 0.6), Melt("grunt"), During(0.2, 0.35, Vanish("all"))).Briskly(),
            GoneAtEnd()
        },
    };

    public static readonly AnimatorScript Honey = new("Honey") { { "Lap", Loop(4, Swing("swell tide", 24), Bob("tide", 5, times: 2)) } };

    public static readonly AnimatorScript Drip = Drips();

    /// <summary>
    /// Changes the script it is given and returns that same one, so that calls can be chained in a
    /// field initialiser.
    /// </summary>
    private static AnimatorScript Also(this AnimatorScript script, string state, Clip clip)
    {
        script.Add(state, clip);
        return script;
    }

    private static AnimatorScript Drips()
    {
        var script = new AnimatorScript("Drip", ints: "I=-1");
        var looks = Enumerable.Range(0, BeeLevelHoneyDrip.Looks);
        script.Add("Wait", Loop(1, Hide("thread drop")), [.. looks.Select(static i => On($"I = {i}", $"Drip_{i}"))]);
        foreach (var i in looks)
        {
            // Later looks hang longer and on a longer thread: look 2 hangs until 0.94 in its clip
            // at a length of 1.18, and its drop sits at 150 * (1 - 1.18) = -27. The fall fills the
            // last 0.9 and speeds up, since 760 is multiplied by the square of the share.
            var (hangs, length) = (0.7 + i * 0.12, 0.9 + i * 0.14);
            script.Add(
                $"Drip_{i}",
                Once(hangs + 0.9,
                    Cut(0, Scale("thread", 1, 0.1), Move("drop", 0, 150)),
                    Pose(hangs, Scale("thread", 1, length), Move("drop", 0, 150 * (1 - length))),
                    Pose(hangs + 0.9, Scale("thread", 0.6, 0.1), Move("drop", 0, 150 * (1 - length))),
                    During(hangs, hangs + 0.9, Play("drop", static (ref drop, beat) => drop.Move.Y -= 760 * beat.Share * beat.Share)))
                    .Briskly(),
                AtEnd<BeeLevelHoneyDrip>(static drip => drip.OnAnimationEnd()));
        }
        return script;
    }
}
