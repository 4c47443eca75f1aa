/*
 * Builds the animation scripts for the shots and stage props of the Zavir fight, made once as
 * static fields and then shared. A state pairs a clip with cues, and a parameter or the end of the
 * clip moves it to another state, while timed cues play sounds. Heart, Brolly, Meteor and Rose
 * pass through Ending, which adds a common death to their own states; the others write out their
 * own end or have none. States and parameters are matched by their text, so a renamed one must be
 * renamed wherever game code sets or plays it.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What the property master hands her.</summary>
internal static class ZavirStagePlayPropPuppets
{
    /// <summary>
    /// Several names share one string, parted by spaces, for drawing parts and parameters alike.
    /// </summary>
    private const string Legs = "leg-1 leg-2", Variants = "Variant MaxVariants";

    public static readonly AnimatorScript Spinning = Shots.Bursting("Spinning prop", Loop(0.4, Spin("shot")).Briskly());

    public static readonly AnimatorScript Bottle = Shots.Bursting("Bottle", Loop(0.4, Sway("shot", 18)));

    public static readonly AnimatorScript Bolt = Shots.Flight("Bolt", Loop(0.2, Shiver("shot", 2), Breathe("sparks", 0.3)).Briskly())
        .WithLooks("tin", ZavirStagePlayLevelLightning.Looks);

    public static readonly AnimatorScript Heart = Ending(Bursts(), new("Heart", "OnDeath", "Parry", Variants)
    {
        { "Intro", Once(0.4, Pop("shot")), On("end", "Fly") },
        { "Fly", Loop(0.5, Breathe("shot", 0.1), Sway("shot", 8)) },
    });

    /// <summary>
    /// Floor, wall and ceiling use the same gait turned by 0, -90 and -180 degrees. No cue leads
    /// from Climb to Ceiling, so the projectile's code has to enter that state by name.
    /// </summary>
    public static readonly AnimatorScript Brolly = Ending(Bursts(), new("Brolly", "OnDeath OnDrop OnClimb OnFall", "Parry", Variants)
    {
        { "Open", Once(0.3, Pop("shot")), On("OnDrop", "Walk") },
        { "Walk", Walking(0), On("OnClimb", "Climb") },
        { "Climb", Walking(-90) },
        { "Ceiling", Walking(-180), On("OnFall", "Fall") },
        { "Fall", Loop(0.5, Sway("shot", 14), Sway(Legs, 25, times: 2)), SoundAt(0, "zavir_umbrella_drop") },
    });

    public static readonly AnimatorScript Meteor = Ending(Once(0.1, Hide("all")), new("Meteor", "OnDeath OpenMeteor", "Parry", Variants)
    {
        { "Burn", Loop(0.5, Breathe("flames", 0.08, times: 2), Sway("flames rock", 3)), On("OpenMeteor", "Open") },
        { "Open", Loop(0.3, Hide("flames"), Shiver("rock", 4)) },
    });

    /// <summary>
    /// Plain Land also holds when IsA is set, so the cue that asks for both stands first.
    /// </summary>
    public static readonly AnimatorScript Rose = Ending(Once(0.1, Vanish("all")), new("Rose", "OnDeath Land", "Parry IsA", Variants)
    {
        { "Fall", Loop(0.6, Sway("shot", 16)), On("Land, IsA", "Lie_A"), On("Land", "Lie_B") },
        { "Lie_A", Once(0.2, Lunge(0.15, Turn("shot", 85))) },
        { "Lie_B", Once(0.2, Lunge(0.15, Turn("shot", -100))) },
    });

    /// <summary>
    /// Does without Ending. OnDeath is heard in Stuck alone, and Fold narrows the fan to 0.12 of
    /// its width by 0.2 seconds, shrinks it to a tenth by 0.35 and then removes it.
    /// </summary>
    public static readonly AnimatorScript Fan = new("Fan", "OnLand OnDeath")
    {
        { "Fly", Loop(0.25, Scale("shot", 0.85), Spin("shot")).Briskly(), On("OnLand", "Stuck") },
        { "Stuck", Loop(0.7, Sway("shot", 7), Breathe("shot", 0.04)), On("OnDeath", "Fold") },
        {
            "Fold",
            Once(0.35, Pose(0.2, Scale("shot", 0.12, 1)), Pose(0.35, Scale("shot", 0.1))),
            SoundAt(0, "zavir_fan_dissappear"), GoneAtEnd()
        },
    };

    /// <summary>
    /// With no parameters to wait for, these states are played by name. Off keeps an idle shadow
    /// unseen.
    /// </summary>
    public static readonly AnimatorScript Shadow = new("Shadow")
    {
        { "Off", Loop(1, Hide("spot")) },
        { "FadeOut", Once(0.25, Vanish("spot")), GoneAtEnd() },
        { "FadeIn", Once(0.3, Pop("spot")), GoneAtEnd() },
        { "Looming", Once(0.7, Cut(0, Scale("spot", 0.8)), Pose(0.7, Scale("spot", 1.4))), GoneAtEnd() },
    };

    public static readonly AnimatorScript Wave = new("Wave")
    {
        { "Wait", Loop(1, Hide("all")) },
        {
            "Run",
            Loop(0.4, Step("foot-1 foot-2", 30, 12), Bob("sea", 5, times: 2), Sway("sea", 2), Breathe("foam", 0.07)),
            SoundAt(0, "zavir_wave")
        },
    };

    public static readonly AnimatorScript Top = new("Parasol", "Land")
    {
        { "Fall", Loop(0.6, Breathe("shade", 0.04)), On("Land", "Spin") },
        { "Spin", Loop(0.25, Show("whirl"), Sway("top", 5), Shiver("whirl", 4), Breathe("shade", 0.04, times: 2)).Briskly() },
    };

    public static readonly AnimatorScript Star = new("Star", "SpinStar")
    {
        { "Hang", Loop(1.2, Sway("star", 10), Breathe("star", 0.05)), On("SpinStar", "Spin") },
        { "Spin", Loop(0.3, Spin("star")).Briskly() },
    };

    public static readonly AnimatorScript Sign = new("Sign")
    {
        { "Lightning", Card("lightning") }, { "Meteor", Card("meteor") }, { "Wave", Card("wave") },
    };

    public static readonly AnimatorScript Doves = new("Doves")
    {
        { "Flutter", Loop(0.4, Sway(Several("flap", 4), 35), Bob(Several("dove", 4), 6)) },
    };

    private static Clip Card(string picture) => Once(1.2, Swap("picture", picture), Sway("board", 1.5, times: 2));

    private static Clip Walking(double degrees) => Loop(0.25, Turn("shot", degrees), Sway(Legs, 35), Bob("shade", 4)).Briskly();

    /// <summary>
    /// The shot gives way to its burst at once, and the burst fades from 0.12 seconds, so nothing
    /// is left to see when the clip ends at 0.25.
    /// </summary>
    private static Clip Bursts() =>
        Once(0.25, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7), During(0.12, 0.25, Vanish("burst"))).Briskly();

    /// <summary>Gives a shot of several states its end.</summary>
    private static AnimatorScript Ending(Clip death, AnimatorScript life)
    {
        // Tells the projectile that its death has played out, which is why the cue waits for the
        // end of the clip.
        life.Add("Burst", death, AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()));
        // Works from whichever state is playing, so life must declare OnDeath among its
        // parameters.
        life.Add("any", On("OnDeath", "Burst"));
        return life;
    }
}
