/*
 * Runs one penguin and its shots. Init ties its life to the tower and starts move_cr, which rolls
 * it to its place, makes it open to damage and then triggers the attack animation again and again.
 * ShootBullet fires at where a player is at that moment, and the bullet waits briefly before it
 * moves.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>A clockwork penguin: it rolls to its place and claps its cymbals at the players, until a shot or the train gets it.</summary>
public sealed class ClownLevelEnemy : AbstractProjectile
{
    public ClownLevelPenguinBullet bullet = null!;
    public Transform root = null!;

    private Swing properties = null!;

    protected override float DestroyLifetime => 0;

    public void Init(ClownLevelClownSwing parent, float x)
    {
        properties = parent.Tuning;
        EndWith(parent, Die);
        PlayHere("clown_penguin_roll_start");
        StartRoutine(move_cr(x));
    }

    protected override void WhenDead() => PlayHere("clown_penguin_death");

    internal void ShootBullet()
    {
        PlayHere("clown_penguin_clap");
        bullet.Create(root.Position2D, transform.Position2D.AngleTo(new PlayerTarget().Position), properties.bulletSpeed);
    }

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase)
    {
        if (hit.Get<ClownLevelCoaster>() is not null)
            Die();
    }

    private IEnumerator<Wait> move_cr(float x)
    {
        var receiver = Get<DamageReceiver>()!;
        // No shot counts while it rolls. Health is given on arrival, once the receiver is on
        // again.
        receiver.SwitchedOn = false;
        transform.SetScale(x: x < 0 ? -1 : 1);
        yield return WaitForState("Roll");
        yield return MoveTo(transform.Position2D with { X = x }, properties.movementSpeed);
        animator!.SetTrigger("Continue");
        PlayHere("clown_penguin_roll_end");
        receiver.SwitchedOn = true;
        GiveHealth(properties.HP, Die);
        yield return WaitFor(properties.initialAttackDelay);
        // The first attack follows initialAttackDelay directly, later ones a delay from
        // attackDelayRange.
        Every(properties.attackDelayRange, () => animator.SetTrigger("OnAttack"), atOnce: true);
    }
}

/// <summary>The clash of the cymbals: it hangs between them for a moment before it flies.</summary>
public sealed class ClownLevelPenguinBullet : BasicProjectile
{
    private const float HoldTime = 0.3f;

    public Effect bulletFX = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Held still for 0.3 seconds. The flash comes when it is let go, not when it is made.
        move = false;
        DoAfter(HoldTime, () =>
        {
            move = true;
            bulletFX.Create(transform.Position);
        });
    }
}
