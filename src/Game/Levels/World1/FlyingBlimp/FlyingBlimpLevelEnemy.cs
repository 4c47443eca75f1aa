/*
 * Takes one enemy from its start to a random stop, through one attack clip and home again, where
 * it is destroyed. Init has to come first, for it sets the tuning that the trip and the shots
 * read, and starts emerge_cr. FireSingle, FireSpreadshot and CreatePieces are called from outside
 * that routine, and both kinds of shot go through Fire. Running out of health leads to Explode,
 * which ends the trip early.
 */
namespace Game;

/// <summary>A moth on a cotton reel. It flies to the middle of the sky, shoots buttons at a player, and goes home.</summary>
public sealed class FlyingBlimpLevelEnemy : AbstractCollidableObject
{
    private const float SingleShotSkew = -3;

    public FlyingBlimpLevelEnemyProjectile projectileTemplate = null!, parryableTemplate = null!;
    public Transform projectileRoot = null!;
    public Effect bulletEffect = null!, explosion = null!;
    public FlyingBlimpLevelEnemyDeathPart[] deathPieces = [];

    private LevelProperties.FlyingBlimp properties = null!;
    private LevelProperties.FlyingBlimp.Enemy enemyProperties = null!;

    public bool parryable { get; private set; }

    public void Init(LevelProperties.FlyingBlimp properties, bool parryable)
    {
        (this.properties, enemyProperties, this.parryable) = (properties, properties.CurrentState.enemy, parryable);
        animator!.SetBool("Loaded", parryable);
        GiveHealth(enemyProperties.hp, Explode, survivesZero: true);
        EndWithBoss();
        StartRoutine(emerge_cr());
    }

    public void FireSingle() => Fire(parryable ? parryableTemplate : projectileTemplate, enemyProperties.ASpeed, SingleShotSkew);

    public void FireSpreadshot()
    {
        var spread = enemyProperties.spreadAngle;
        // Offsets from the aim, not angles in the sky: a min of 0 and a max of 60 give bounds of
        // -30 and 30.
        var offsets = MathUtils.Fan(spread.min - spread.max / 2, spread.max / 2, enemyProperties.numBullets);
        Fire(projectileTemplate, enemyProperties.BSpeed, offsets);
    }

    public void CreatePieces()
    {
        explosion.Create(transform.Position);
        foreach (var piece in deathPieces)
            piece.CreatePart(transform.Position2D, properties.CurrentState.gear);
    }

    private void Fire(BasicProjectile shot, float speed, params IEnumerable<float> offsets)
    {
        // It never shoots backwards.
        var way = PlayerTarget.NextCenter() - transform.Position2D;
        // With the player to its right it fires straight up or down: a way of (50, -20) gives -90,
        // and the skew makes a single shot -93.
        var aim = way.X <= 0 ? MathUtils.DirectionToAngle(way) : way.Y > 0 ? 90 : -90;
        animator!.SetBool("Loaded", false);
        bulletEffect.Create(projectileRoot.Position);
        foreach (var offset in offsets)
            shot.Create(projectileRoot.Position2D, aim + offset, speed);
    }

    private IEnumerator<Wait> emerge_cr()
    {
        var startPoint = transform.Position2D;
        yield return MoveTo(startPoint.Set(x: enemyProperties.stopDistance.RandomFloat()), enemyProperties.speed);
        yield return WaitFor(enemyProperties.shotDelay);
        PlayHere("level_flying_blimp_cannon_ship_fire");
        yield return PlayThrough("Enemy_Attack");
        yield return MoveTo(startPoint, enemyProperties.speed);
        SceneObject.Destroy();
    }

    private void Explode()
    {
        // Stops emerge_cr, which would go on moving the wreck and destroy it once home.
        StopAllRoutines();
        IsSolid = false;
        PlayHere("level_flying_blimp_cannon_ship_death");
        animator!.Play("Enemy_Explode");
    }
}
