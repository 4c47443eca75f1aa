namespace Game;

/// <summary>The lamp's beam.</summary>
public sealed class RobotLevelHoseLaser : BasicDamageDealingObject
{
    /// <param name="angle">Down from level, to the left.</param>
    public RobotLevelHoseLaser Create(float angle, RobotLevelRobotBodyPart parent)
    {
        var laser = this.CopyAt(parent.transform.Position2D);
        laser.transform.Angle = angle;
        laser.transform.SetParent(parent.transform);
        return laser;
    }
}
