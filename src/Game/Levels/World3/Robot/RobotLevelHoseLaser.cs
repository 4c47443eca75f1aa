namespace Game;

/// <summary>The lamp's beam. It keeps to the head without being its child, for then it would stop the players' shots.</summary>
public sealed class RobotLevelHoseLaser : BasicDamageDealingObject
{
    private Transform lamp = null!;

    /// <param name="angle">Down from level, to the left.</param>
    public RobotLevelHoseLaser Create(float angle, RobotLevelRobotBodyPart parent)
    {
        var laser = this.CopyAt(parent.transform.Position2D);
        laser.transform.Angle = angle;
        laser.lamp = parent.transform;
        return laser;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        transform.Position = lamp.Position;
    }
}
