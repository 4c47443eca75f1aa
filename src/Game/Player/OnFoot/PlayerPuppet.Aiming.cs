/*
 * Poses the hand with the pod so that the pod's mouth lies on the point
 * LevelPlayerWeaponManager.Muzzle gives for the same pose. AddAiming turns the Aims table into
 * states for the standing body and adds one for ducking; LevelGun and RaisedGun build layers that
 * pose the arm for running and for the air. Kick and Fire make the clips, and both get the hand
 * from Gun, so a changed muzzle point moves the picture along.
 */
using static Stage.Clip;
using static Stage.StateNote;
using From = Game.LevelPlayerWeaponManager.Pose;

namespace Game;

/// <content>The pod in the hand: its mouth is always where the shots leave.</content>
internal static partial class PlayerPuppet
{
    // The hand at rest, and from there the mouth of the pod
    private static readonly Vector2 Hand = new(-31, 29), Pod = new(33, 2.5f);

    /// <summary>
    /// Name becomes part of the state names Aim_ and Fire_, and AddAiming tests for "Forward".
    /// Degrees repeat AimAngle for a player facing right: change one alone and the pod no longer
    /// points along its shots.
    /// </summary>
    private static readonly (string Name, From Muzzle, double Degrees, Gesture Body)[] Aims =
    [
        ("Forward", From.Forward, 0, Pose(Turn("body", -4), Move("hand-front", -12, -2))),
        ("Up", From.Up, 90, Pose(Turn("body", 4), Turn("head", 8), Look("face", -2, 7), Move("hand-front", -2, -4), Turn("cap-tip", 14))),
        ("Diagonal_Up", From.Up_D, 45, Pose(Turn("body", 3), Turn("head", 6), Look("face", 0, 5), Move("hand-front", -6, -4))),
        ("Diagonal_Down", From.Down_D, -45, Pose(Turn("body", -10), Look("face", 1, -4), Move("hand-front", -16, 4), Turn("cap-tip", -8))),
        ("Down", From.Down, -90, Pose(Turn("body", -13), Look("face", 1, -5), Move("hand-front", -20, 6), Turn("cap-tip", -12))),
    ];

    /// <summary>Stays at the mouth of the pod.</summary>
    public static SceneObject Muzzle() => new("Muzzle", Hand.X + Pod.X, Hand.Y + Pod.Y) { new Pin("hand-back") };

    private static void AddAiming()
    {
        foreach (var (name, muzzle, degrees, body) in Aims)
        {
            var (aim, fire) = ($"Aim_{name}", $"Fire_{name}");
            Script.Add(aim,
                Loop(1, body, Gun(muzzle, degrees), Breathe("body", 0.025), Blink("eyes"), Sway("cap-tip", 5)),
                [.. Leave(aim), On("OnFire", fire)]);
            // Forward goes back to its aim only if Locked, else to Idle once the shooting stops;
            // the other directions return to their aim as soon as the clip ends. OnFire leads back
            // into the same state, so each shot kicks anew.
            Script.Add(fire, Kick(body, muzzle, degrees), name == "Forward"
                ? [.. Leave("Idle", aim), On("OnFire", fire), On("end, Locked", aim), On("end, !Shooting", "Idle")]
                : [.. Leave(aim), On("OnFire", fire), On("end", aim)]);
        }
        // Ducking has no aim state: the shot returns to Duck, and only when the shooting is over.
        Script.Add("Fire_Duck", Kick(Ducked, From.Duck, 0), [.. Leave("Duck"), On("OnFire", "Fire_Duck"), On("end, !Shooting", "Duck")]);
    }

    /// <summary>
    /// Starts thrown back by 9 units and settles at rest after an eighth of a second.
    /// </summary>
    private static Clip Kick(Gesture body, From muzzle, double degrees) => Once(0.125,
        Cut(0, body, Gun(muzzle, degrees, kick: 9), Swap("eyes", "squint"), Turn("cap-tip", -10)),
        Settle(0.125, body, Gun(muzzle, degrees), Swap("eyes", "squint")));

    /// <summary>The arm alone, over the legs of a runner and in the air.</summary>
    private static AnimatorLayer LevelGun() => new("Gun")
    {
        { "Empty" },
        { "Run", Fire(From.Forward_R, 0) },
        { "Air", Fire(From.Forward, 0) },
        { "Air_Diagonal_Down", Fire(From.Down_D, -45) },
        { "Air_Down", Fire(From.Jump, -90, From.Down) },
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
    /// No condition here reads LookY, so the layer suits only a player who already looks up. Air_Up
    /// asks for Jump with a direction because straight up in the air the mouth is at (0, 158), not
    /// at (27, 158) as on the ground; the diagonal is the same in both.
    /// </summary>
    private static AnimatorLayer RaisedGun() => new("Gun raised")
    {
        { "Empty" },
        { "Run", Fire(From.Up_D_R, 45) },
        { "Air", Fire(From.Up_D, 45) },
        { "Air_Up", Fire(From.Jump, 90, From.Up) },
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
    private static Clip Fire(From muzzle, double degrees, From direction = default) => Loop(8 / 60.0,
        Cut(0, Gun(muzzle, degrees, direction, kick: 8)), Pose(0.1, Gun(muzzle, degrees, direction)), Swap("eyes", "squint"));

    /// <param name="kick">How far the last shot has thrown it back.</param>
    private static Gesture Gun(From muzzle, double degrees, From direction = default, double kick = 0)
    {
        // The direction counts for Jump alone; left out, it is Forward, the first value of the
        // enum.
        var mouth = LevelPlayerWeaponManager.Muzzle(muzzle, direction);
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians((float)degrees));
        // Works back from mouth to hand. For Up at 90 degrees the mouth is (27, 158) and the pod's
        // (33, 2.5) turns into (-2.5, 33), so the hand goes to (29.5, 125). The kick is added
        // before the turn and thus runs along the barrel: with 9 the hand drops to (29.5, 116).
        var hand = mouth - Vector2.Transform(Pod + new Vector2((float)kick, 0), turn);
        return Pose(Swap("hand-back", "pod"), Reach("hand-back", hand.X, hand.Y), Turn("hand-back", degrees));
    }
}
