/*
 * Holds the heroes' poses and builds their figures. The gestures are shared static values for the
 * animator scripts that callers pass in. Brimble and Tolvar differ only in name, default facing
 * and the thing they may hold; both go through Create.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The heroes close up, before and after a fight. Both drawings have the same parts, so one pose fits both.</summary>
internal static class HeroPuppet
{
    /// <summary>
    /// The poses find parts by name, so a part renamed in one drawing must be renamed in the other
    /// and here.
    /// </summary>
    public static readonly Gesture Stand = Pose(Reach("hand-back", -74, 60), Reach("hand-front", 80, 62));

    public static readonly Gesture PointUp = Pose(
        Reach("hand-back", -74, 60), Reach("hand-front", 112, 186), Swap("fingers", "point"),
        Turn("body", -4), Turn("head", 8), Look("face", 0, 7), Swap("mouth", "grin"));

    public static readonly Gesture ArmsUp = Pose(
        Reach("hand-back", -104, 196), Reach("hand-front", 108, 200), Swap("eyes", "happy"), Swap("mouth", "shout"), Turn("cap-tip", -12));

    /// <summary>Nobody stands quite still.</summary>
    public static readonly Act[] Waiting =
        [Stand, Breathe("body", 0.03), Sway("head", 2), Sway("cap-tip", 6, late: 0.2), Sway("ear", 4), Blink("eyes")];

    /// <summary>
    /// The bouquet is left out unless asked for, as is Tolvar's can.
    /// </summary>
    public static SceneObject Brimble(float x, float y, float scale, AnimatorScript script, int facing = 1, bool withFlowers = false) =>
        Create("Brimble", x, y, scale, script, facing, withFlowers ? "" : "bouquet");

    public static SceneObject Tolvar(float x, float y, float scale, AnimatorScript script, int facing = -1, bool withCan = false) =>
        Create("Tolvar", x, y, scale, script, facing, withCan ? "" : "can");

    /// <summary>
    /// Position and size belong to the outer object, the facing to the inner one: -1 mirrors the
    /// drawing alone.
    /// </summary>
    private static SceneObject Create(string name, float x, float y, float scale, AnimatorScript script, int facing, string without) =>
        new(name, x, y, scale: scale)
        {
            new Animator(script),
            new SceneObject("Look", transform: new() { LocalScale = new(facing, 1, 1) })
            {
                // The file follows from the name: "Brimble" leads to FrontEnd/Art/brimble.svg.
                new Puppet($"FrontEnd/Art/{name.ToLowerInvariant()}.svg", without: without) { SortingLayer = nameof(SpriteLayer.Player) },
            },
        };
}
