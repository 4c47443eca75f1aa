/*
 * Adds the states in which a standing or ducking hero aims and fires, and builds two layers that
 * hold the gun while the legs run or the hero is in the air. All of them get the arm from Gun,
 * which asks LevelPlayerWeaponManager for the muzzle and reckons back to the hand. A change to the
 * muzzle points therefore moves the drawing along with the shots.
 */
using System.Numerics;
using static Stage.Clip;
using static Stage.StateNote;
using Pose = Game.LevelPlayerWeaponManager.Pose;

namespace Game;

/// <content>The pod in the hand: its mouth is always where the shots leave.</content>
internal static partial class PlayerPuppet
{
    // The hand at rest, and from there the mouth of the pod
    private static readonly Vector2 Hand = new(-31, 29), Pod = new(33, 2.5f);

    /// <summary>
    /// The names become the ends of state names, such as Aim_Up and Fire_Up, and the EX clips walk
    /// the same rows. A new row therefore brings states of all three kinds.
    /// </summary>
    private static readonly (string Name, Pose Pose, double Degrees, Gesture Body)[] Aims =
    [
        ("Forward", Pose.Forward, 0, Clip.Pose(Turn("body", -4), Move("hand-front", -12, -2))),
        ("Up", Pose.Up, 90, Clip.Pose(Turn("body", 4), Turn("head", 8), Look("face", -2, 7), Move("hand-front", -2, -4), Turn("cap-tip", 14))),
        ("Diagonal_Up", Pose.Up_D, 45, Clip.Pose(Turn("body", 3), Turn("head", 6), Look("face", 0, 5), Move("hand-front", -6, -4), Turn("cap-tip", 8))),
        ("Diagonal_Down", Pose.Down_D, -45, Clip.Pose(Turn("body", -10), Look("face", 1, -4), Move("hand-front", -16, 4), Turn("cap-tip", -8))),
        ("Down", Pose.Down, -90, Clip.Pose(Turn("body", -9), Turn("head", -4), Look("face", 1, -5), Move("hand-front", -20, 6), Turn("cap-tip", -12))),
    ];

    /// <summary>
    /// At rest the mouth lies at (-31 + 33, 29 + 2.5) = (2, 31.5). The pin ties it to the same part
    /// that Gun moves.
    /// </summary>
    public static SceneObject PodMouth() => new("Pod", Hand.X + Pod.X, Hand.Y + Pod.Y) { new Pin("hand-back") };

    private static void Aiming(AnimatorScript script)
    {
        // OnFire leads from an aim to its kick, and from the kick into itself, so that each shot
        // starts it afresh. Most kicks fall back to their aim at the end. Forward goes to Idle, or
        // to its aim if Locked; while Shooting goes on without Locked, the end of the clip leads
        // nowhere and the arm stays out.
        foreach (var (name, pose, degrees, body) in Aims)
        {
            var aim = $"Aim_{name}";
            script.Add(aim,
                Loop(1, body, Gun(pose, degrees), Breathe("body", 0.025), Blink("eyes"), Sway("cap-tip", 5)),
                [On("OnFire", $"Fire_{name}"), .. Leave(aim)]);

            // Who only stands and shoots keeps the arm up between two shots.
            script.Add($"Fire_{name}",
                Kick(body, Gun(pose, degrees, 9), Gun(pose, degrees)),
                [On("OnFire", $"Fire_{name}"), .. name == "Forward"
                    ? Leave("Idle", "Aim_Forward").Append(On("end, !Shooting, !Locked", "Idle")).Append(On("end, Locked", "Aim_Forward"))
                    : Leave(aim).Append(On("end", aim))]);
        }
        script.Add("Fire_Duck",
            Kick(Ducked, Gun(Pose.Duck, 0, 9), Gun(Pose.Duck, 0)),
            [On("OnFire", "Fire_Duck"), On("end, !Shooting", "Duck"), .. Leave("Duck")]);
    }

    /// <summary>
    /// Thrown back at once, then eased to the steady hold. Its 0.125 s fit just inside the eight
    /// steps (0.133 s) between two peas.
    /// </summary>
    private static Clip Kick(Gesture body, Gesture back, Gesture steady) => Once(0.125,
        Cut(0, body, back, Swap("eyes", "squint"), Turn("cap-tip", -10)),
        Settle(0.125, body, steady, Swap("eyes", "squint")));

    /// <summary>Over the legs of a runner, and in the air.</summary>
    private static AnimatorLayer GunInHand() => new("Gun")
    {
        { "Empty" },
        { "Run", Firing(Pose.Forward_R, 0) },
        { "Air", Firing(Pose.Forward, 0) },
        { "Air_Diagonal_Down", Firing(Pose.Down_D, -45) },
        { "Air_Down", Firing(Pose.Jump, -90, Pose.Down) },
        {
            "any",
            On("Dashing", "Empty"),
            On("Grounded, MoveX = 0", "Empty"),
            On("Grounded, LookY < 0", "Empty"),
            On("Grounded, !Dashing, MoveX != 0, LookY >= 0", "Run"),
            On("!Grounded, !Dashing, LookY >= 0", "Air"),
            On("!Grounded, !Dashing, LookX != 0, LookY < 0", "Air_Diagonal_Down"),
            On("!Grounded, !Dashing, LookX = 0, LookY < 0", "Air_Down")
        },
    };

    /// <summary>
    /// Nothing here tests LookY, so the layer is right only while the player looks up, and whoever
    /// shows it has to see to that.
    /// </summary>
    private static AnimatorLayer GunRaised() => new("Gun raised")
    {
        { "Empty" },
        { "Run", Firing(Pose.Up_D_R, 45) },
        { "Air", Firing(Pose.Up_D, 45) },
        { "Air_Up", Firing(Pose.Jump, 90, Pose.Up) },
        {
            "any",
            On("Dashing", "Empty"),
            On("Grounded, MoveX = 0", "Empty"),
            On("Grounded, !Dashing, MoveX != 0", "Run"),
            On("!Grounded, !Dashing, LookX != 0", "Air"),
            On("!Grounded, !Dashing, LookX = 0", "Air_Up")
        },
    };

    /// <summary>A pea leaves every eighth step, and the pod jumps with each.</summary>
    private static Clip Firing(Pose pose, double degrees, Pose direction = Pose.Forward) => Loop(8 / 60.0,
        Cut(0, Gun(pose, degrees, 8, direction)), Clip.Pose(0.1, Gun(pose, degrees, 0, direction)), Swap("eyes", "squint"));

    /// <param name="kick">How far the last shot has thrown it back.</param>
    private static Gesture Gun(Pose pose, double degrees, double kick = 0, Pose direction = Pose.Forward)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        // The direction matters to the layers in the air, which pass Pose.Jump together with Up or
        // Down.
        var mouth = LevelPlayerWeaponManager.Muzzle(pose, direction);
        // The pod's offset, lengthened by the kick, is turned by the angle and taken from the
        // mouth. At 0 degrees without a kick the hand is at the mouth minus (33, 2.5); at 90
        // degrees it is 2.5 to the right and 33 below, and a kick of 9 makes that 42.
        var (x, y) = (mouth.X - (Pod.X + kick) * cos + Pod.Y * sin, mouth.Y - (Pod.X + kick) * sin - Pod.Y * cos);
        return Clip.Pose(Swap("hand-back", "pod"), Reach("hand-back", x, y), Turn("hand-back", degrees));
    }
}
