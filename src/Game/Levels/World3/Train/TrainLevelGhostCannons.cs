/*
 * Shoots homing ghosts from the cannon mouths, and the ghosts drop skulls that can turn the hand
 * car's valves. Shoot stores the cannon and starts its animation; ShootAnim then makes smoke and
 * ghost at that mouth, so the stored number links the two. A ghost rises harmless, waits, and then
 * homes with health of its own. DropSkull copies a skull, which hops up and falls with growing
 * speed; its landing is handled by the base class.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Three mouths of the pneumatic post, on the car between the twins.</summary>
public sealed class TrainLevelGhostCannons : LevelProperties.Train.Entity
{
    public Effect cannonSmoke = null!;
    public Transform[] cannonRoots = [];
    public TrainLevelGhostCannonGhost ghostTemplate = null!;

    private int cannon;
    private bool shooting = true;

    public void Shoot(int cannon)
    {
        if (!shooting)
            return;
        // The number indexes cannonRoots in ShootAnim, so it has to be below that array's length.
        animator!.SetInt("Cannon", this.cannon = cannon);
        animator.SetTrigger("OnShoot");
    }

    public void ShootAnim()
    {
        // Asked again, because End may come between the trigger and the shot.
        if (!shooting)
            return;
        PlayHere("train_cannon_shoot");
        cannonSmoke.Create(cannonRoots[cannon].Position);
        ghostTemplate.Create(cannonRoots[cannon].Position2D, tuning.twinGhouls);
    }

    public void End() => shooting = false;
}

/// <summary>A dead letter: shot out of the picture, it comes back to look for its addressee.</summary>
public sealed class TrainLevelGhostCannonGhost : HomingProjectile
{
    private const float TopY = 500, RiseTime = 0.4f, HomingEase = 2;

    public TrainLevelGhostCannonGhostSkull skullTemplate = null!;

    private LevelProperties.Train.TwinGhouls tuning = null!;

    protected override float DestroyLifetime => 1000;

    public TrainLevelGhostCannonGhost Create(Vector2 position, LevelProperties.Train.TwinGhouls tuning)
    {
        var ghost = (TrainLevelGhostCannonGhost)Create(
            position, -90, tuning.ghostSpeed, tuning.ghostSpeed, tuning.ghostAimSpeed, float.MaxValue, HomingEase, PlayerManager.GetNext());
        ghost.tuning = tuning;
        // Until start_cr turns both on, the ghost neither homes nor hurts. Homing during the rise
        // would pull against the tween.
        ghost.HomingEnabled = ghost.IsSolid = false;
        return ghost;
    }

    /// <summary>
    /// The speed is set on the copy at once; fall_cr reads it after the hop.
    /// </summary>
    public void DropSkull() => skullTemplate.CopyAt(transform.Position2D).maxSpeed = tuning.skullSpeed;

    protected override void WhenDead()
    {
        PlayHere("train_twin_cannon_ghost_death");

        // It hurts for as long as it is seen.
        IsSolid = true;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(start_cr());
    }

    private IEnumerator<Wait> start_cr()
    {
        // The rise takes 0.4 seconds from any height, so a lower mouth gives a faster ghost.
        yield return TweenPositionY(transform.Position.Y, TopY, RiseTime, EaseType.linear);
        yield return WaitFor(tuning.ghostDelay);
        animator!.Play("Attack");
        PlayHere("train_cannon_ghost_wail");
        // Health comes in the same step as homing and solidity, so the ghost can be shot down from
        // the moment it is a danger.
        GiveHealth(tuning.ghostHealth, Die);
        HomingEnabled = IsSolid = true;
    }
}

/// <summary>The seal of a dead letter.</summary>
public sealed class TrainLevelGhostCannonGhostSkull : AbstractTrainLevelValveTurner
{
    private const float Hop = 100, HopTime = 0.4f, SpeedUpTime = 0.4f;

    public float maxSpeed;

    private float speed;

    protected override float DestroyLifetime => 1000;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(fall_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        // speed is 0 during the hop, so this does not disturb the tween in fall_cr. Afterwards it
        // grows evenly to maxSpeed in 0.4 seconds (half of it after 0.2) and stays there.
        transform.AddPosition(y: -speed * BrimbleTime.Delta);
    }

    private IEnumerator<Wait> fall_cr()
    {
        yield return TweenPositionY(transform.Position.Y, transform.Position.Y + Hop, HopTime, EaseType.easeOutCubic);
        yield return TweenValue(0, maxSpeed, SpeedUpTime, EaseType.linear, value => speed = value);
    }
}
