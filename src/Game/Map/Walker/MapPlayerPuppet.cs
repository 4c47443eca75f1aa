/*
 * Builds the walker's object and the animator script that all walkers share. Walker puts the
 * controller, its components and both puppets on one object, and the animation controller later
 * shows one puppet of the two. Write makes an idle and a walk state for each facing, chosen by X,
 * Y and Speed, and adds Jump and Land for joining and winning. Notes in the clips call back into
 * the walker's components for steps, sounds and the end of the landing.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The heroes at a stroll: the puppets of the fights, smaller, with the face slid round the head for five ways to look.</summary>
internal static class MapPlayerPuppet
{
    private const float Size = 0.66f;
    private const string Hands = "hand-back hand-front", Feet = "foot-back foot-front", Petals = "petal-back petal-mid petal-front";

    private static readonly Gesture ArmsDown = Pose(Move("hand-back", 5, 0), Move("hand-front", -5, 0));

    /// <summary>Mirrored for the left. The stride is what is seen of it from the side.</summary>
    private static readonly (string Name, string When, Gesture Pose, double Stride)[] Facings =
    [
        ("Down", "X = 0, Y <= 0", Pose(Move("face", -9, -1), Move("foot-front", -3)), 0),
        ("Down_Side", "X != 0, Y < 0", Pose(Look("face", -3, -2), Turn("head", -3)), 22),
        ("Side", "X != 0, Y = 0", Pose(Look("face", 3), Move("ear", 5), Turn("body", -4)), 34),
        ("Up_Side", "X != 0, Y > 0", Pose(Move("face", 11, 2), Scale("face", 0.45, 0.95), Move("cap", -2, -5), Move("ear", 8)), 22),
        ("Up", "X = 0, Y > 0", Pose(Hide("face pin"), Move("cap", 0, -11), Move("foot-front", -3)), 0),
    ];

    /// <summary>
    /// Must stay below ArmsDown and Facings: static fields are set in the order of the text, and
    /// Write reads both.
    /// </summary>
    private static readonly AnimatorScript Script = Write();

    internal static MapPlayerController Walker()
    {
        // Made ahead of the object, so that the controller's fields and the object's component
        // list hold the same instances.
        var (input, motor, ladders) = (new PlayerInput(), new MapPlayerMotor(), new MapPlayerLadderManager());
        var acting = new MapPlayerAnimationController
        {
            Brimble = new("Player/OnFoot/Art/brimble.svg"),
            Tolvar = new("Player/OnFoot/Art/tolvar.svg"),
            dustEffect = Effects.Make(
                new MapPlayerDust { randomMirrorX = true }, "Effects/Art/dust.svg", "dust", "dust-1 dust-2 dust-3 dust-wisp dust-bits",
                0.4, size: 0.4f, motions: Drift("dust", 0, 10, 0.15)),
        };
        return new SceneObject("Walker", tag: MapPlayerController.TAG, layer: (int)Layers.Player)
        {
            new MapPlayerController { input = input, motor = motor, animationController = acting, ladderManager = ladders },
            input, motor, ladders, acting,
            new Body(),
            new CircleCollider { Radius = MapPlayerController.Radius },
            new Animator(Script),
            new AnimationHelper(),
            new SceneObject("Shadow", z: 0.02f, scale: 0.55f * Map.Unit)
            {
                new SpriteRenderer { Sprite = new("Player/Shared/Art/shadow.svg") },
            },
            new SceneObject("Look", scale: Size * Map.Unit)
            {
                new SceneObject("Brimble") { acting.Brimble }, new SceneObject("Tolvar") { acting.Tolvar },
            },
        }.Get<MapPlayerController>()!;
    }

    private static AnimatorScript Write()
    {
        // These names must match the ones MapPlayerAnimationController sets.
        var script = new AnimatorScript("Walker", "OnJumpComplete", ints: "X Y Speed");
        foreach (var (name, _, pose, stride) in Facings)
        {
            script.Add($"Idle_{name}",
                Loop(1.5, pose, ArmsDown, Breathe("body", 0.035), Blink("eyes"), Sway("cap-tip", 6, late: 0.2), Sway("ear", 5)),
                [.. Leave($"Idle_{name}")]);
            // The two footfalls lie 0.21 seconds apart, half of the 0.42 second loop, so the steps
            // stay even from one round to the next. The stride also drives arms and cap: for Side,
            // 34 gives a hand swing of about 17 and a cap turn of about 24, while for Down, 0
            // leaves 6 and no turn, and the body sways more instead.
            script.Add($"Walk_{name}",
                Loop(0.42,
                    pose, ArmsDown, Step(Feet, stride, 13), Bob("all", 7, times: 2, late: 0.25), Sway("body", stride == 0 ? 5 : 2),
                    Swing(Hands, 6 + stride / 3), Sway(Petals, 7, times: 2), Turn("cap-tip", stride * 0.7), Sway("cap-tip", 10, times: 2)),
                [
                    At<MapPlayerAnimationController>(0.08f, static walker => walker.WalkStepLeft()),
                    At<MapPlayerAnimationController>(0.29f, static walker => walker.WalkStepRight()),
                    .. Leave($"Walk_{name}"),
                ]);
        }

        // Index 0 is Down, which fits the Idle_Down that follows the landing. Putting another
        // facing first would make the hop look elsewhere.
        var joy = Pose(Facings[0].Pose, Swap("eyes", "happy"), Swap("mouth", "shout"));
        // Without the trigger the end leads back into Jump, and the bounce sounds again on each
        // round. The trigger is only heeded at the end of a hop, so no hop is cut off in the air.
        script.Add("Jump",
            Once(0.6,
                WindUp(0.12, joy, Squash("all", 0.25), ArmsDown),
                Settle(0.34,
                    joy, Move("all", 0, 52), Stretch("all", 0.1), Reach("hand-back", -48, 140), Reach("hand-front", 50, 140),
                    Move(Feet, 0, 8), Turn("cap-tip", 18)),
                Lunge(0.6, joy, Turn("cap-tip", -22))).Briskly(),
            At<MapPlayerController>(0.12f, static walker => walker.JumpSFX()),
            On("end, OnJumpComplete", "Land"),
            On("end", "Jump"));
        // The callback at the end is what lets a hopping walker go; without it one who joined or
        // won would stay Stationary after OnWinComplete.
        script.Add("Land",
            Once(0.2, joy, Land("all", 0.3)),
            AtEnd<MapPlayerController>(static walker => walker.OnJumpAnimationComplete()),
            On("end", "Idle_Down"));
        return script;
    }

    /// <summary>
    /// The ways out of a state: one to each of the ten idle and walk states but itself, so nine.
    /// The facings' conditions cover every X and Y and never overlap, so one state fits at a time.
    /// From Idle_Down, X = 1, Y = 0 and Speed = 1 lead to Walk_Side. A new facing must keep this
    /// up.
    /// </summary>
    private static IEnumerable<StateNote> Leave(string state) => Facings
        .SelectMany(static facing => new[]
        {
            On($"Speed = 0, {facing.When}", $"Idle_{facing.Name}"), On($"Speed = 1, {facing.When}", $"Walk_{facing.Name}"),
        })
        .Where(exit => exit.NextState != state);
}
