/*
 * Keeps a reel on a circle around its big robot by reckoning its place afresh from the robot's
 * position at each step, so it follows the bobbing too. The robot decides when it shoots, by
 * calling Shoot.
 */
namespace Game;

/// <summary>A reel of thread that circles its robot.</summary>
public sealed class RetroArcadeOrbiterRobot : RetroArcadeShooter
{
    private LevelProperties.RetroArcade.Robots p = null!;
    private Transform parent = null!;
    private float angle;

    public RetroArcadeOrbiterRobot Init(RetroArcadeBigRobot robot, LevelProperties.RetroArcade.Robots p, float angle)
    {
        (parent, this.p, this.angle) = (robot.transform, p, angle);
        Arm(p.smallRobotHp, p.pointsGained, p.pointsBonus);
        // A step of no time puts it on the circle at once.
        Circle(0);
        return this;
    }

    public void Shoot() => Fire(Down, p.smallRobotShootSpeed);

    protected override void EachStep() => Circle(BrimbleTime.FixedDelta);

    private void Circle(float seconds)
    {
        angle += seconds * p.smallRobotRotationSpeed;
        transform.Position2D = parent.Position2D + MathUtils.AngleToDirection(angle) * p.smallRobotRotationDistance;
    }
}
