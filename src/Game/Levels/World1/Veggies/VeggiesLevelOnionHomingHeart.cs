/*
 * CreateRadish sets up a copy facing the way it is told, with its speed, acceleration and health.
 * Its start routine waits for the intro clip, then for StartDelay, and only then lets
 * GroundHomingMovement chase. The radish dies when its health is gone or the boss ends, and death
 * stops the chase.
 */
namespace Game;

/// <summary>The onion's admirer: a radish, all heart, who runs to and fro after a player for the rest of the fight.</summary>
public sealed class VeggiesLevelOnionHomingHeart : AbstractProjectile
{
    private const float StartDelay = 1, TargetTime = 20;

    public Effect deathPoof = null!;
    public SpriteDeathParts[] deathPieces = [];

    protected override float DestroyLifetime => 0;

    private GroundHomingMovement homingMovement => Get<GroundHomingMovement>()!;

    public void CreateRadish(Vector2 position, float maxSpeed, float acceleration, int health, bool isOnLeft)
    {
        var radish = this.CopyAt(position);
        radish.transform.SetScale(x: isOnLeft ? 1 : -1);
        (radish.homingMovement.maxSpeed, radish.homingMovement.acceleration) = (maxSpeed, acceleration);
        radish.GiveHealth(health, radish.Die, survivesZero: true);
    }

    protected override void WhenDead() => homingMovement.StopAllRoutines();

    public void Burst()
    {
        // The poof and the pieces are made at the radish's position, so they come before Remove.
        deathPoof.Create(transform.Position);
        foreach (var piece in deathPieces)
            piece.CreatePart(transform.Position);
        Remove();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(start_cr());
        EndWithBoss(Die);
    }

    private IEnumerator<Wait> start_cr()
    {
        // Somebody may be standing where he comes up.
        HurtsOnTouch = false;
        yield return WaitForEndOf("Radish_Intro");
        HurtsOnTouch = true;
        yield return WaitFor(StartDelay);
        homingMovement.EnableHoming = true;
        // The first target is picked at once, and the next player is asked for every 20 seconds
        // after.
        Every(TargetTime, () => homingMovement.TrackingPlayer = PlayerManager.GetNext(), atOnce: true);
    }
}
