/*
 * Steers the aeroplane in the robot level by reading the warning states of lasers, arms and orbs
 * and the place of the flying head. Everything is computed anew from the scene on each call.
 */
namespace Game.Tests;

public sealed class RobotHints() : Hints(Scenes.scene_level_robot)
{
    public override IEnumerable<Rect> Announced()
    {
        // The slanting beam is covered by 30 squares of side 50, one every 40 units against the
        // laser's right, so neighbours overlap at any angle.
        foreach (var laser in InState<RobotLevelHoseLaser>("Warning"))
            for (var far = 0; far < 1200; far += 40)
            {
                var at = laser.transform.Position - laser.transform.Right * far;
                yield return new(at.X - 25, at.Y - 25, at.X + 25, at.Y + 25);
            }
        foreach (var arms in InState<RobotLevelSecondaryArms>("Twisty_Arms_Enter"))
            yield return new(-640, arms.transform.Position.Y - 95, -300, arms.transform.Position.Y + 95);
        foreach (var orb in InState<RobotLevelOrb>("Sparks_Start"))
            yield return new(orb.transform.Position.X - 100, -170, orb.transform.Position.X, 360);
        // Only while the head is beyond the left edge, between -1000 and -640, is its row
        // announced.
        if (World.Find<RobotLevelHelihead>() is { transform.Position: { X: < -640 and > -1000 } head })
            yield return new(-640, head.Y - 130, -200, head.Y + 130);
    }

    /// <summary>Tapes are a wall, and looking a second ahead one only backs into the corner.</summary>
    public override Errand? Now(AbstractPlayerController player) =>
        InState<RobotLevelOrb>("Laser_Start").FirstOrDefault(orb => orb.transform.Position.X - player.center.X is > -40 and < 330)
            is null ? null : Errand.Stand(player.center.X + 60, -270);

    public override bool Tempts(Component pink) => pink is not RobotLevelOrb && base.Tempts(pink);

    public override int Worth(DamageReceiver target) =>
        target.Get<RobotLevelOrb>() is not null ? 0
        : target.Get<RobotLevelRobotBodyPart>() is not null || target.Get<RobotLevelHatchBombBot>() is not null ? 2
        : base.Worth(target);
}
