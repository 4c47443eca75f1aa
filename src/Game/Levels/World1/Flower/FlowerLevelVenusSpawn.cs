/*
 * Flies a plant that has finished growing, until the ground kills it or it is removed half a
 * second after meeting a wall or the ceiling. Live sets the first heading and a countdown that
 * EachFrame runs down. The step in move_cr moves the plant from the start, but turns it only once
 * the countdown is over, and stops turning for good when the player is nearly dead ahead.
 */
namespace Game;

/// <summary>A clothes peg on wings from a seed catalogue. It turns until it faces a player, and then flies straight on.</summary>
public sealed class FlowerLevelVenusSpawn : FlowerLevelPlant
{
    private const float LockAngle = 5;
    private const float TimeToLeave = 0.5f;

    private float rotationDelay;
    private Routine? leaving;

    protected override int Health => properties.venusPlantHP;

    protected override void Live(float side)
    {
        rotationDelay = properties.venusTurningDelay;
        Head(side > 0 ? 180 : 0);
        StartRoutine(move_cr());
    }

    protected override void EachFrame() => rotationDelay -= BrimbleTime.Delta;

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => ownHealth?.Kill();

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => Leave();

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => Leave();

    /// <summary>
    /// The ??= keeps the first timer, so a wall and then the ceiling neither restart nor double it.
    /// </summary>
    private void Leave() => leaving ??= DoAfter(TimeToLeave, () => SceneObject.Destroy());

    /// <summary>Wings up, whichever way it flies.</summary>
    private void Head(float angle)
    {
        transform.Angle = angle;
        // At 180 degrees X is -1, and the mirrored y undoes the upside-down look of a half turn.
        transform.SetScale(y: MathUtils.AngleToDirection(angle).X < 0 ? -1 : 1);
    }

    private IEnumerator<Wait> move_cr()
    {
        yield return WaitForState("Fly");
        var lockRotation = false;
        EveryStep(seconds =>
        {
            if (!lockRotation && rotationDelay <= 0)
            {
                var goal = transform.Position2D.AngleTo(PlayerTarget.NextCenter());
                // The setting is in radians: 4 becomes about 229 degrees a second, so a full
                // about-turn takes roughly 0.8 s.
                Head(MathUtils.TurnTowards(transform.Angle, goal, float.RadiansToDegrees(properties.venusTurningSpeed) * seconds));
                lockRotation = MathF.Abs(MathUtils.DeltaAngle(transform.Angle, goal)) < LockAngle;
            }
            transform.Position2D += MathUtils.AngleToDirection(transform.Angle) * (properties.venusMovmentSpeed * seconds);
        });
    }
}
