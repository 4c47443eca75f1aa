/*
 * Scripts the animators of the ball, the bird, the wax spikes, the loose tiles and the background
 * clockwork. Game code steers them by triggers, parameters or state names, and the bird's Land and
 * Death call back into game code as they end. State, trigger and part names are plain strings
 * shared with that code and with the drawings, so a rename must be made on both sides.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How pips, bird, wax and clockwork move.</summary>
internal static class VizePalaceDominoPropPuppets
{
    /// <summary>
    /// Mirrors the bird by a negative width. Land ends on this pose and Fly_Right starts from it,
    /// so the turn shows no jump.
    /// </summary>
    private static readonly Gesture Homeward = Scale("bird", -1, 1);

    /// <summary>
    /// Paint is a layer of its own, so the colour holds while the ball flies and bounces. It leaves
    /// Ivory only when Variation is 2 or 3, and neither Mint nor Pink leads back.
    /// </summary>
    public static readonly AnimatorScript Pip = new("Pip", "OnDeath Bounce", bools: "Parry", ints: "Variant MaxVariants Variation")
    {
        { "Fly", Loop(0.5, Breathe("ball", 0.05)), On("Bounce", "Bounce") },
        { "Bounce", Once(0.25, Land("ball")).Briskly(), On("end", "Fly") },
        new AnimatorLayer("Paint")
        {
            { "Ivory", Loop(1, Swap("pip", "ivory")), On("Variation = 2", "Mint"), On("Variation = 3", "Pink") },
            { "Mint", Loop(1, Swap("pip", "mint")) },
            { "Pink", Loop(1, Swap("pip", "pink")) },
        },
    };

    /// <summary>
    /// The dive lasts until OnStop, for Fly_Drop loops with no end of its own. ChangeDirection runs
    /// as Land ends, when the drawing has already been mirrored.
    /// </summary>
    public static readonly AnimatorScript Bird = new("Bird", "OnDeath OnDrop OnStop", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Fly", Flapping(Turn("bird", 0)), SoundAt(0.1f, "bird_bird_flap"), On("OnDrop", "Fly_Drop_Start") },
        { "Fly_Drop_Start", Once(0.2, Pose(0.2, Turn("bird", 90), Turn("wing far-wing", -50))).Briskly(), On("end", "Fly_Drop") },
        { "Fly_Drop", Loop(0.3, Turn("bird", 90), Turn("wing far-wing", -50), Turn("beak", 30), Shiver("tail")), On("OnStop", "Land") },
        {
            "Land",
            Once(0.3, Cut(0, Squash("bird", 0.25)), Cut(0.12, Scale("bird", -0.5, 1.1)), Pose(0.3, Homeward)).Briskly(),
            AtEnd<VizePalaceDominoLevelBoomerang>(static bird => bird.ChangeDirection()),
            On("end", "Fly_Right")
        },
        { "Fly_Right", Flapping(Homeward), SoundAt(0.1f, "bird_bird_flap") },
        { "Death", Once(0.3, Hide("bird")), AtEnd<AbstractProjectile>(static bird => bird.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// The triggers work from any state, so a melted spike can grow back at once in a new look.
    /// </summary>
    public static readonly AnimatorScript Spike = new("Spike", "One Two Three Melt")
    {
        { "One", Thorns("one") },
        { "Two", Thorns("two") },
        { "Three", Thorns("three") },
        { "Melt", Once(0.2, Melt("wax", 0.9)).Briskly() },
        { "any", On("One", "One"), On("Two", "Two"), On("Three", "Three"), On("Melt", "Melt") },
    };

    /// <summary>
    /// There are no triggers here, so a state has to be played by name. Spikes_Up leads nowhere by
    /// itself, while Spikes_Down ends in Off.
    /// </summary>
    public static readonly AnimatorScript Tile = new("Tile")
    {
        { "Off", Loop(1, Hide("wax")) },
        { "Spikes_Up", Once(0.2, Pop("wax")) },
        { "Spikes_Down", Once(0.2, Vanish("wax")), On("end", "Off") },
    };

    /// <summary>
    /// Whole turns, two one way and three the other in 18 seconds, bring the wheels back to where
    /// they began, so the loop has no seam.
    /// </summary>
    public static readonly AnimatorScript Cogs = new("Cogs")
    {
        { "Turn", Loop(18, Spin(Several("cog", 3), -2), Spin(Several("pinion", 2), 3)) },
    };

    private static Clip Thorns(string look) => Loop(0.8, Swap("thorns", look), Breathe("wax", 0.04));

    private static Clip Flapping(Gesture facing) =>
        Loop(0.4, facing, Turn("wing far-wing", -35), Sway("wing far-wing", 50), Sway("tail beak", 12)).Briskly();
}
