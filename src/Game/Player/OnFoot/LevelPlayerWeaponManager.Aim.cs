namespace Game;

/// <summary>Where a shot leaves the body and which way it flies, by pose and direction.</summary>
public partial class LevelPlayerWeaponManager
{
    // Behind the point of the EX shot
    private const float StarsRetreat = 100, DustRetreat = 15;

    private static readonly Vector2 ExMuzzle = new(0, 54);

    private Transform aim = null!;

    /// <summary>R for running, D for diagonal.</summary>
    public enum Pose
    {
        Forward,
        Forward_R,
        Up,
        Up_D,
        Up_D_R,
        Down,
        Down_D,
        Duck,
        Jump,
        Ex,
    }

    protected virtual float AimAngle => GetDirectionPose() switch
    {
        Pose.Up => 90,
        Pose.Up_D => IsFacingRight ? 45 : 135,
        Pose.Down => -90,
        Pose.Down_D => IsFacingRight ? -45 : -135,
        _ => IsFacingRight ? 0 : 180,
    };

    protected virtual Vector2 ProjectilePosition => Muzzle(GetCurrentPose(), GetDirectionPose());

    // Not as the picture shows it: that turns a moment later, and the first shot of a turn would fly backwards.
    private bool IsFacingRight => player.motor.TrueLookDirection.x > 0;

    /// <summary>Turns the gun to where the player looks now.</summary>
    public void UpdateAim() => aim.EulerAngles = new(0, 0, AimAngle * player.motor.GravityReversalMultiplier);

    public Pose GetDirectionPose()
    {
        var (x, y) = (player.motor.LookDirection.x, player.motor.LookDirection.y);
        if (player.motor.Dashing || y == 0)
            return Pose.Forward;
        return (x.value, y.value) switch
        {
            (0, > 0) => Pose.Up,
            (_, > 0) => Pose.Up_D,
            (0, _) => Pose.Down,
            _ => Pose.Down_D,
        };
    }

    public Pose GetCurrentPose()
    {
        var motor = player.motor;
        if (isFiringEx)
            return Pose.Ex;
        if (motor.Ducking)
            return Pose.Duck;
        if (!motor.Grounded)
            return Pose.Jump;
        if (motor.Locked)
            return GetDirectionPose();
        return (motor.LookDirection.x != 0, motor.LookDirection.y > 0) switch
        {
            (true, true) => Pose.Up_D_R,
            (true, false) => Pose.Forward_R,
            (false, true) => Pose.Up,
            _ => Pose.Forward,
        };
    }

    public Vector2 GetBulletPosition()
    {
        var muzzle = ProjectilePosition;
        return new(
            transform.Position.X + muzzle.X * player.motor.TrueLookDirection.x,
            transform.Position.Y + muzzle.Y * player.motor.GravityReversalMultiplier);
    }

    /// <summary>Who ducks fires straight ahead, whatever the stick says.</summary>
    public float GetBulletRotation() => GetCurrentPose() == Pose.Duck ? (IsFacingRight ? 0 : 180) : aim.EulerAngles.Z;

    /// <summary>Turned to the left and mirrored, a shot's picture stays upright.</summary>
    public Vector3 GetBulletScale() => new(1, player.motor.TrueLookDirection.x, 1);

    public void CreateExDust(Effect? starsEffect)
    {
        Place(starsEffect, StarsRetreat);
        Place(exDustEffect, DustRetreat)?.SceneObject.DressFor(player.id);

        Effect? Place(Effect? template, float retreat)
        {
            if (template?.Create(new(ExPosition, 0)) is not { transform: var place } effect)
                return null;
            place.EulerAngles = new(0, 0, GetBulletRotation());
            place.LocalScale = GetBulletScale();
            place.MoveForward2D(-retreat);
            return effect;
        }
    }

    /// <summary>From the feet, facing right.</summary>
    internal static Vector2 Muzzle(Pose pose, Pose direction) => pose switch
    {
        Pose.Forward => new(78, 64),
        Pose.Forward_R => new(70, 46),
        Pose.Up => new(27, 158),
        Pose.Up_D => new(71, 107),
        Pose.Up_D_R => new(73, 107),
        Pose.Down => new(28, -11),
        Pose.Down_D => new(71, 20),
        Pose.Duck => new(102, 24),
        Pose.Jump when direction is Pose.Up => new(0, 158),
        Pose.Jump when direction is Pose.Down => new(0, -11),
        Pose.Jump => Muzzle(direction, direction),
        _ => ExMuzzle,
    };
}
