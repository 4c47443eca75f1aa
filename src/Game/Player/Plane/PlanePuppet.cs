/*
 * Holds the poses, clips and the one animator script that both heroes use in an aeroplane, and
 * builds their drawings. The base layer covers flight, entrance, change of size, parry, EX and
 * stone; further layers lay shrinking, the bomb, wind, pain and the charm over it. No transition
 * here leads out of flight into the entrance, the parry, the EX, the change of size or stone, so
 * other code has to play those by name. Some states call back into the player's components, which
 * rely on that to finish what they began.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the heroes fly their paper darts. Both drawings have the same parts, so one script plays both.</summary>
internal static class PlanePuppet
{
    /// <summary>
    /// Names of parts, parted by spaces. They must exist in both drawings and fit the script of the
    /// wreck, since the aeroplane's template splits this list to make one piece from each name.
    /// </summary>
    public const string Dart = "wing-far keel wing-near propeller";

    /// <summary>
    /// The dart gives way to the rocket; the Bomb layer plays this for as long as it has weight.
    /// </summary>
    public static readonly Gesture Rocket = Pose(Hide(Dart), Show("rocket"), Move("head", 0, 4));

    /// <summary>
    /// Shared by the entrance, the successful parry and the escape from stone.
    /// </summary>
    public static readonly Gesture Cheering = Pose(
        Swap("eyes", "happy"), Swap("mouth", "grin"), Swap("hand-front", "palm"), Move("hand-front", 12, 22), Move("hand-back", -10, 20),
        Swap("hand-back", "palm-back"));

    /// <summary>
    /// The whole craft is hidden, so what its parts do can't be seen meanwhile. Stone_Shake lays
    /// cracks and a shiver over the same pose.
    /// </summary>
    private static readonly Gesture Statue = Pose(Hide("craft"), Show("statue"));

    private static readonly Gesture Fierce = Pose(Swap("eyes", "squint"), Swap("mouth", "grit"));

    /// <summary>
    /// Belongs to the Hurt layer, which plays over the base layer. A hit thus doesn't break off a
    /// parry or an EX, whose ends the components wait for.
    /// </summary>
    private static readonly Gesture Ouch = Pose(Swap("eyes", "hurt"), Swap("mouth", "shout"), Show("tuft"));

    /// <summary>
    /// The sign of Y picks Idle, Up or Down, and a quick turn of the stick goes from Up to Down
    /// without passing Idle. Shrunk and Bomb have weight 0 and stay unseen until other code raises
    /// it. A Hit shows Ouch for 0.45 seconds and returns to Well, whereas Worn has no way back to
    /// Bare. In stone, each Shake starts Stone_Shake afresh and Breakout leads out by way of a
    /// cheer. The ends of the two shrinking clips tell the animation controller that the change of
    /// size is complete.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Aeroplane", triggers: "Shake Breakout Hit", bools: "ParrySuccess ParryPlusCharm", ints: "Y")
    {
        {
            "Idle",
            Loop(1.5,
                Hover("craft", 3), Sway("craft", 1.5, late: 0.25), Hover("head", 1.2, late: 0.15), Blink("eyes"), Sway("wing-far", 2, 3)),
            On("Y > 0", "Up"), On("Y < 0", "Down")
        },
        {
            // Climbing shows the dart from above, diving from below.
            "Up",
            Loop(0.5,
                Turn("craft", 11), Scale("wing-near", 1, 1.35), Scale("wing-far", 1, 1.15), Scale("keel", 1, 0.8), Move("head", -2, -2),
                Look("face", 0, 3), Sway("wing-far wing-near", 1.5, 2)),
            On("Y = 0", "Idle"), On("Y < 0", "Down")
        },
        {
            "Down",
            Loop(0.5,
                Turn("craft", -11), Scale("wing-near", 1, 0.5), Scale("wing-far", 1, 0.75), Scale("keel", 1, 1.15), Move("head", 0, 2),
                Move("cap", -1, 5), Look("face", 0, -2), Swap("mouth", "oh"), Sway("wing-far wing-near", 1.5, 2)),
            On("Y = 0", "Idle"), On("Y > 0", "Up")
        },

        // Thrown in from the wings: one from below, one from above
        { "Intro", Thrown(30), Cues.SoundAt(0, "player_plane_intro"), On("end", "Idle") },
        { "Intro_Alt", Thrown(-30), Cues.SoundAt(0, "player_plane_intro"), On("end", "Idle") },

        {
            // The smoke charm shields for as long as this lasts.
            "Shrink_In",
            Once(0.25, Cut(0, Scale("craft", 1.45, 0.8)), Pose(0.08, Scale("craft", 0.8, 1.1)), Settle(0.25)),
            AtEnd<PlanePlayerAnimationController>(plane => plane.OnShrinkInComplete()),
            On("end", "Idle")
        },
        {
            "Shrink_Out",
            Once(0.17, Cut(0, Scale("craft", 0.8, 1.1), Swap("eyes", "wide")), Pose(0.08, Scale("craft", 1.15, 0.95)), Settle(0.17)),
            AtEnd<PlanePlayerAnimationController>(plane => plane.OnShrinkOutComplete()),
            On("end", "Idle")
        },

        { "Parry", Somersault("swish"), Parrying() },
        { "ParryAttack", Somersault("thorns"), [Cues.SoundAt(0, "player_parry_axe"), .. Parrying()] },
        { "Parry_Success", Once(0.25, Cut(0, Scale("craft", 1.15), Cheering), Settle(0.25, Cheering)), On("end", "Idle") },

        { "Ex_Up", DrawnBack(24), On("end", "Ex_End") },
        { "Ex_Down", DrawnBack(-14), On("end", "Ex_End") },
        {
            "Ex_End",
            Once(0.25,
                Cut(0, Scale("craft", 1.3, 0.85), Move("craft", 8), Swap("eyes", "wide"), Swap("mouth", "shout")),
                Pose(0.1, Move("craft", -22), Turn("craft", 9), Move("cap", 4, 9), Swap("eyes", "blink"), Swap("mouth", "oh")),
                Settle(0.25, Swap("mouth", "grin"))),
            On("end", "Idle")
        },

        { "Stone_Idle", Loop(1, Statue), On("Breakout", "Breakout"), On("Shake", "Stone_Shake") },
        {
            "Stone_Shake",
            Once(0.17, Statue, Show("cracks"), Shiver("statue", 4), Sway("statue", 5)),
            On("Breakout", "Breakout"), On("Shake", "Stone_Shake"), On("end", "Stone_Idle")
        },
        {
            "Breakout",
            Once(0.25, Cut(0, Scale("craft", 1.2), Cheering, Swap("mouth", "shout")), Settle(0.25, Cheering)),
            At<PlanePlayerAnimationController>(0, plane => plane.Breakout()),
            On("end", "Idle")
        },

        // Folded once more: hardly anything is left but the head.
        new AnimatorLayer("Shrunk", weight: 0)
        {
            { "Small", Loop(1, Scale("body", 0.58), Scale("head", 1.2, 1.05), Move("head", 0, -2), Hide("hand-front hand-back")) },
        },
        new AnimatorLayer("Bomb", weight: 0)
        {
            { "Lit", Loop(0.25, Rocket, Swap("eyes", "squint"), Swap("mouth", "grin"), Spin("spark", 0.5), Breathe("spark", 0.3)) },
        },
        new AnimatorLayer("Wind")
        {
            {
                "Blowing",
                Loop(0.25,
                    Cut(0, Swap("blades", "blades-1")), Cut(0.04, Swap("blades", "blades-2")), Cut(0.08, Swap("blades", "blades-3")),
                    Cut(0.125, Swap("blades", "blades-4")), Cut(0.165, Swap("blades", "blades-3")), Cut(0.205, Swap("blades", "blades-2")),
                    Sway("scarf scarf-end", 13), Turn("cap-tip", 24), Sway("cap-tip", 7), Sway("ear", 6))
            },
        },
        new AnimatorLayer("Hurt")
        {
            { "Well", On("Hit", "Ouch") },
            {
                "Ouch",
                Once(0.45,
                    Cut(0, Ouch, Move("cap", 4, 18), Turn("cap", -16), Turn("flyer", 26)),
                    Pose(0.2, Ouch, Move("cap", 0, 12), Turn("flyer", -10)),
                    Settle(0.45, Swap("eyes", "dizzy"), Swap("mouth", "frown"))),
                On("end", "Well")
            },
        },
        new AnimatorLayer("Charm")
        {
            { "Bare", On("ParryPlusCharm", "Worn") },
            { "Worn", Loop(0.5, Show("glitter"), Breathe("glitter", 0.06)) },
        },
    };

    /// <summary>The first player's lies in front.</summary>
    public static (SceneObject Brimble, SceneObject Tolvar) Both(SpriteLayer layer, int order = 0, string only = "all") => (
        Prop.On(layer, "Player/Plane/Art/brimble.svg", order: order + 1, only: only),
        Prop.On(layer, "Player/Plane/Art/tolvar.svg", order: order, only: only));

    /// <summary>
    /// Just the drawing and its script, without the components of a player.
    /// </summary>
    public static SceneObject Brimble() => new("Brimble") { new Puppet("Player/Plane/Art/brimble.svg"), new Animator(Script) };

    public static SceneObject Tolvar() => new("Tolvar") { new Puppet("Player/Plane/Art/tolvar.svg"), new Animator(Script) };

    /// <summary>
    /// Adds to the movement instead of setting it, so other gestures on the same part keep their
    /// share. A later beat makes the head trail the craft in Idle.
    /// </summary>
    private static Act Hover(string part, double height, double late = 0) =>
        Play(part, (ref stance, beat) => stance.Move.Y += (float)height * beat.Wave(1, (float)late));

    /// <summary>
    /// For 30 degrees the craft comes in tilted by 30, has swung over to -10 at 0.45 seconds,
    /// cheers by 0.7, holds that until 0.95 and is settled at 1.1. The negative angle mirrors this
    /// for the other entrance.
    /// </summary>
    private static Clip Thrown(double degrees) => Once(1.1,
        Cut(0, Turn("craft", degrees), Fierce),
        Pose(0.45, Turn("craft", -degrees / 3), Move("cap", 0, 6), Swap("eyes", "wide"), Swap("mouth", "oh")),
        Pose(0.7, Cheering),
        Hold(0.95),
        Settle(1.1));

    /// <summary>A loop the loop on the spot; the ring that it draws is as far as the parry reaches.</summary>
    private static Clip Somersault(string ring) => Once(0.3,
        Play("craft", static (ref craft, beat) => craft.Turn += MathF.IEEERemainder(360 * beat.Share, 360)),
        Fierce, During(0, 0.21, Show($"ring {ring}")), Spin("ring", -0.8));

    /// <summary>
    /// Both kinds of parry end alike. When the clip of 0.3 seconds runs out, OnParryEnd closes the
    /// window and starts the rest; without that call the parry controller would stay in Parrying
    /// after a miss. ParrySuccess leaves for the cheer instead.
    /// </summary>
    private static StateNote[] Parrying() =>
    [
        At<PlanePlayerParryController>(0, parry => parry.SoundPlaneParry()),
        AtEnd<PlanePlayerParryController>(parry => parry.OnParryEnd()),
        On("ParrySuccess", "Parry_Success"),
        On("end", "Idle"),
    ];

    /// <summary>
    /// The windup before an EX, 0.2 seconds long, after which Ex_End follows. A positive angle
    /// tilts the craft the way climbing does, a negative one the way diving does.
    /// </summary>
    private static Clip DrawnBack(double degrees) => Once(0.2,
        WindUp(0.16, Scale("craft", 0.78, 1.18), Move("craft", -12), Turn("craft", degrees), Scale("propeller", 1.5), Fierce),
        Shiver("craft", 1.5));
}
