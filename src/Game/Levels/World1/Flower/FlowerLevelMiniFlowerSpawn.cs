/*
 * Takes the bud through its life: it flies up to a height below the ceiling, then swings about a
 * pivot while a timer starts its attacks. StartAttack sets isAttacking and the trigger;
 * StartedShooting fires at a player, and EndedShooting lets the swing go on.
 */
namespace Game;

/// <summary>A bud that whirls up to the roof and swings to and fro. It opens to shoot, and only then can it be hurt.</summary>
public sealed class FlowerLevelMiniFlowerSpawn : FlowerLevelPlant
{
    private const float easingValue = 0.03f, strength = 4000;
    private const float Tilt = 15, TiltStep = 8;

    public FlowerLevelMiniFlowerBullet bulletTemplate = null!;
    public Transform spawnPoint = null!;

    protected override int Health => properties.miniFlowerPlantHP;

    /// <summary>
    /// Setting it also sets TakesHits, so the bud can be hurt exactly while it attacks.
    /// </summary>
    private bool isAttacking { get; set => TakesHits = field = value; }

    public void StartedShooting()
    {
        var from = spawnPoint.Position2D;
        bulletTemplate.Create(from, from.AngleTo(PlayerTarget.NextCenter()), properties.miniFlowerProjectileSpeed).Damage =
            properties.miniFlowerProjectileDamage;
    }

    public void EndedShooting() => isAttacking = false;

    protected override void Live(float side)
    {
        isAttacking = false;
        transform.SetScale(x: side);
        StartRoutine(move_cr(Level.Current!));
    }

    protected override void Die()
    {
        // Lets the next pink seed grow a mini flower.
        parent.OnMiniFlowerDeath();
        base.Die();
    }

    private IEnumerator<Wait> move_cr(Level level)
    {
        var pivotPoint = new Vector2(level.Left + level.Width / 2.5f, level.Ceiling - level.Height / 8);
        var speed = properties.miniFlowerMovmentSpeed;
        yield return WaitForState("Fly");
        yield return EveryStep(_ => transform.AddPosition(y: speed * BrimbleTime.GlobalSpeed), () => transform.Position.Y >= pivotPoint.Y);

        Every(properties.miniFlowerShootDelay, StartAttack);
        // The first swing goes towards the pivot from whichever side it came up.
        var way = transform.Position.X < pivotPoint.X ? 1 : -1;
        var attackTime = 0f;
        EveryStep(seconds =>
        {
            // During an attack the swing is 0, so it turns upright, and attackTime stands still,
            // so it later resumes where it left off. A full swing of 1 leans it about 12.6
            // degrees, 15 times the sine of 1.
            var swing = isAttacking ? 0 : way * MathF.Sin(attackTime * speed / 3);
            transform.Angle = MathUtils.TurnTowards(transform.Angle, -MathF.Sin(swing) * Tilt, TiltStep);
            if (isAttacking)
                return;
            attackTime += seconds;
            var target = pivotPoint + Vector2.UnitX * (speed * swing * strength * seconds);
            transform.Position2D = Vector2.Lerp(transform.Position2D, target, easingValue);
        });
    }

    private void StartAttack()
    {
        isAttacking = true;
        animator!.SetTrigger("OnAttack");
    }
}

public sealed class FlowerLevelMiniFlowerBullet : BasicProjectile
{
    protected override void WhenDead() => PlayHere("flower_minion_simple_deathpop_high");
}
