namespace Game;

/// <summary>Is launched one way, then turns after a player until its time is up. With that player dead it flies straight on.</summary>
public class HomingProjectile : AbstractProjectile
{
    /// <summary>Aims at the ground below the player.</summary>
    public bool trackGround;

    public bool faceMoveDirection;

    /// <summary>For a drawing that does not look to the right.</summary>
    public float spriteRotation;

    private AbstractPlayerController? player;
    private Vector2 launchVelocity;
    private Vector2 homingDirection;
    private float homingMoveSpeed;
    private float rotationSpeed;
    private float timeBeforeDeath, timeBeforeHoming, easeTime;

    public Vector2 velocity { get; private set; }

    /// <summary>Off, it stands still and does not age.</summary>
    public bool HomingEnabled { get; set; }

    public HomingProjectile Create(
        Vector2 position, float launchRotation, float launchSpeed, float homingMoveSpeed, float rotationSpeed, float timeBeforeDeath,
        float homingEaseTime, AbstractPlayerController? player) =>
        Create(position, launchRotation, launchSpeed, homingMoveSpeed, rotationSpeed, timeBeforeDeath, 0, homingEaseTime, player);

    /// <param name="rotationSpeed">The share of the angle to the player that it turns, per second.</param>
    /// <param name="timeBeforeDeath">Counts from the end of the ease.</param>
    public HomingProjectile Create(
        Vector2 position, float launchRotation, float launchSpeed, float homingMoveSpeed, float rotationSpeed, float timeBeforeDeath,
        float timeBeforeHoming, float homingEaseTime, AbstractPlayerController? player)
    {
        var copy = (HomingProjectile)Create();
        copy.transform.Position = new(position, 0);
        copy.homingDirection = MathUtils.AngleToDirection(launchRotation);
        copy.launchVelocity = copy.homingDirection * launchSpeed;
        (copy.player, copy.homingMoveSpeed, copy.rotationSpeed) = (player, homingMoveSpeed, rotationSpeed);
        (copy.timeBeforeDeath, copy.timeBeforeHoming, copy.easeTime) = (timeBeforeDeath, timeBeforeHoming, homingEaseTime);
        copy.HomingEnabled = true;
        return copy;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(move_cr());
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        damageDealer?.DealDamage(hit);
        base.OnCollisionPlayer(hit, phase);
    }

    private IEnumerator<Wait> move_cr()
    {
        var t = 0f;
        while (t < timeBeforeHoming + easeTime + timeBeforeDeath)
        {
            while (!HomingEnabled || BrimbleTime.FixedDelta == 0)
                yield return Wait.Step;

            // Its burst does not go on hunting, and it dies only once.
            if (dead)
                yield break;
            t += BrimbleTime.FixedDelta;
            Steer();
            velocity = Vector2.Lerp(launchVelocity, homingDirection * homingMoveSpeed, HomingShare(t - timeBeforeHoming));
            if (faceMoveDirection)
                transform.SetEulerAngles(0, 0, MathUtils.DirectionToAngle(velocity) + spriteRotation);
            transform.Position2D += velocity * BrimbleTime.FixedDelta;
            yield return Wait.Step;
        }
        if (!dead)
            Die();
    }

    private float HomingShare(float t) => t < 0 ? 0 : t < easeTime ? EaseUtils.EaseOutSine(0, 1, t / easeTime) : 1;

    private void Steer()
    {
        if (!player.IsAlive || player.IsDead)
            return;
        var goal = player.center.AsVector2().Set(y: trackGround ? Level.Current?.Ground : null);
        var (current, wanted) = (MathUtils.DirectionToAngle(homingDirection), transform.Position2D.AngleTo(goal));
        homingDirection = MathUtils.AngleToDirection(MathUtils.LerpAngle(current, wanted, BrimbleTime.FixedDelta * rotationSpeed));
    }
}
