/*
 * Lowers an enemy on a rope, lets him throw one pickaxe at a time, and sends in the next when he
 * is gone. The miner's descend_cr hands over to shoot_cr, which picks the player, sets the Shoot
 * trigger and waits until the pickaxe made by ShootPickaxe is no longer alive. The pickaxe flies
 * out and back by itself and watches whether its miner lives; the rope is detached from him and
 * climbs on its own routine.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Comes down on a rope, stands his ground, and throws a pickaxe that always comes back.</summary>
public sealed class MountainPlatformingLevelMiner : PlatformingLevelGroundMovementEnemy
{
    public const float Descent = 400, TurningHop = 47;

    /// <summary>Within so much of his own eyes' height he looks straight ahead.</summary>
    private const float EyeLevel = 30;

    public MountainPlatformingLevelPickaxeProjectile pickaxe = null!;
    public MountainPlatformingLevelMinerRope rope = null!;
    public Transform lookAt = null!, root = null!, catchRoot = null!;

    /// <summary>How far beyond the view he still throws.</summary>
    public float offset = 50;

    private PlayerTarget? player;
    private MountainPlatformingLevelPickaxeProjectile? currentPickaxe;
    private Vector2 startPos;
    private bool inAttack, leftRope;

    private static MountainEnemies.MinerRow Row => MountainEnemies.Miner;

    /// <summary>
    /// Needs player, which shoot_cr picks before it sets Shoot. The pickaxe is aimed at where the
    /// player is now and turns back after minerDistance, even if the player is nearer or farther.
    /// Until currentPickaxe is set here, the wait in shoot_cr cannot end.
    /// </summary>
    public void ShootPickaxe()
    {
        var (hand, aim) = (root.Position2D, player!.Position);
        var reach = hand + hand.DirectionTo(aim) * Row.minerDistance;
        currentPickaxe = pickaxe.Create(hand, hand.AngleTo(aim), Row.minerShootSpeed, this, reach, catchRoot.Position2D);
    }

    public void Offset() => transform.AddPosition(x: -(int)direction * TurningHop);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        startPos = transform.Position2D;
        StartRoutine(descend_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (player is null)
            return;
        var above = player.Position.Y - lookAt.Position.Y;
        animator!.SetInt("Look", MathF.Abs(above) < EyeLevel ? 0 : MathF.Sign(above));
        // Measures how far ahead of him the player is: facing 1, a player 60 to the left gives -60
        // and he turns, one 40 to the left gives -40 and he does not. The margin keeps him from
        // turning back and forth over a player close by.
        if (!inAttack && !turning && (player.Position.X - transform.Position.X) * (int)direction < -TurningHop)
            Turn();
    }

    protected override void Die()
    {
        if (Dead)
            return;
        if (!leftRope)
            SendRopeUp();
        PlayIfNear("castle_generic_death");
        base.Die();
    }

    /// <summary>
    /// The rope is detached before the pull, or it would go along with the miner. leftRope tells
    /// Die that the rope has been dealt with, so it is not pulled again.
    /// </summary>
    private void SendRopeUp()
    {
        leftRope = true;
        rope.transform.SetParent(null);
        rope.PullRope(Row.minerRopeAscendTime, startPos);
    }

    private IEnumerator<Wait> descend_cr()
    {
        (floating, landing) = (false, true);
        PlayIfNear("castle_miner_spawn");
        yield return TweenPositionY(startPos.Y, startPos.Y - Descent, Row.minerDescendTime, EaseType.easeInOutSine);
        rope.transform.SetParent(null);
        yield return WaitFor(0.4f);

        animator!.SetTrigger("Continue");
        rope.animator!.SetTrigger("Jump");
        (floating, landing) = (true, false);
        yield return WaitUntil(() => Grounded);
        SendRopeUp();
        yield return WaitForEndOf("Jump_End");
        StartRoutine(shoot_cr());
    }

    private IEnumerator<Wait> shoot_cr()
    {
        while (true)
        {
            yield return WaitUntilInView(offset);
            player = PlayerTarget.Next();
            yield return WaitFor(Row.minerShotDelay);
            // A turn is finished before inAttack is set, and inAttack then keeps EachFrame from
            // starting another until the pickaxe is gone.
            yield return WaitUntil(() => !turning);
            inAttack = true;
            animator!.SetTrigger("Shoot");
            // Null does not match this pattern, so the wait holds before the throw as well as
            // during the flight.
            yield return WaitUntil(() => currentPickaxe is { IsAlive: false });
            animator.Play("Catch");
            (currentPickaxe, inAttack) = (null, false);
        }
    }
}

/// <summary>It goes up by itself, whatever becomes of its miner.</summary>
public sealed class MountainPlatformingLevelMinerRope : AbstractPausableComponent
{
    public void PullRope(float ascendTime, Vector2 startPos) => StartRoutine(pull_up_rope_cr(ascendTime, startPos));

    private IEnumerator<Wait> pull_up_rope_cr(float ascendTime, Vector2 startPos)
    {
        animator!.SetTrigger("Pull");
        yield return TweenPositionY(transform.Position.Y, startPos.Y + MountainPlatformingLevelMiner.Descent, ascendTime, EaseType.linear);
        SceneObject.Destroy();
    }
}

/// <summary>Out, ever slower, and back, ever faster. With nobody to catch it, it flies on.</summary>
public sealed class MountainPlatformingLevelPickaxeProjectile : AbstractProjectile
{
    private Component miner = null!;
    private Vector2 targetPos, minerPosition;
    private float speed;

    public MountainPlatformingLevelPickaxeProjectile Create(
        Vector2 pos, float rotation, float speed, MountainPlatformingLevelMiner miner, Vector2 targetPos, Vector2 minerPos)
    {
        var thrown = (MountainPlatformingLevelPickaxeProjectile)Create(pos, rotation);
        (thrown.speed, thrown.miner, thrown.targetPos, thrown.minerPosition) = (speed, miner, targetPos, minerPos);
        return thrown;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(throw_pickaxe_cr());
    }

    private IEnumerator<Wait> throw_pickaxe_cr()
    {
        var start = transform.Position2D;
        // Both legs take this time: 600 units at a speed of 400 give 1.5 seconds out and 1.5 back.
        var time = Vector2.Distance(start, targetPos) / speed;
        yield return TweenPosition(start, targetPos, time, EaseType.easeOutSine);
        var back = TweenPosition(targetPos, minerPosition, time, EaseType.easeInSine);
        // The way back runs beside this loop, which removes the pickaxe when the time is up. If
        // the miner dies first, or died during the way out, the loop ends, the tween is stopped so
        // that it no longer sets the position, and the pickaxe goes on in a straight line at its
        // full speed.
        for (var t = 0f; miner.IsAlive; t += BrimbleTime.Delta)
        {
            if (t >= time)
                Remove();
            yield return Wait.Frame;
        }
        back.Stop();
        EveryStep(seconds => transform.Position2D += targetPos.DirectionTo(start) * (speed * seconds));
    }
}

/// <summary>Keeps one miner at work in its stretch.</summary>
public sealed class MountainPlatformingLevelMinerSpawner : AbstractPausableComponent
{
    public PlatformingLevelGroundMovementEnemy enemyTemplate = null!;
    public float xRange;
    public MinMax spawnTime, deathDelayTime;

    protected override void WhenStarted() => StartRoutine(spawn_cr());

    private IEnumerator<Wait> spawn_cr()
    {
        // The first entrance is to be seen.
        yield return WaitUntil(() => Lookout.Hears(transform.Position2D));
        // spawnTime counts for the first miner only, deathDelayTime for those after him.
        for (var delay = spawnTime; ; delay = deathDelayTime)
        {
            yield return WaitFor(delay);
            var place = transform.Position2D + new Vector2(Chance.Float(-xRange, xRange), 0);
            var enemySpawned = enemyTemplate.Spawn(place, (PlatformingLevelGroundMovementEnemy.Direction)Rand.PosOrNeg(), false);
            enemySpawned.Float();
            yield return WaitUntil(() => !enemySpawned.IsAlive);
        }
    }
}
