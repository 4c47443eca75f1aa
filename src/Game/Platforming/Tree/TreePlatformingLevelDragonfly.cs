/*
 * Runs the dragonfly from entrance to fall, and the burning shots he spits. He waits beside the
 * view until the camera is locked, swoops in, and then hovers. Shoot starts a volley, in which one
 * pattern picks the target of a shot and another the rest that follows. isShooting is shared by
 * the two routines: it keeps volleys from overlapping and holds the hover still. Die stops them
 * both and hands over to the fall, and the base class learns of the death when that is over.
 */
namespace Game;

/// <summary>The turner in the crown. He stops the view, and shoots the mosquitoes from under the players' feet.</summary>
public sealed class TreePlatformingLevelDragonfly : PlatformingLevelBigEnemy
{
    // Entrance
    private const float Wings = 800, FarthestLock = 1550;

    // Hovering
    private const float HoverSpeed = 60, HoverTime = 0.5f;

    private const float AimError = 5;

    // Death
    private const float BurstTime = 1.5f, Gravity = 1500;

    public BasicProjectile projectile = null!;
    public TreePlatformingLevelMosquito[] mosquitos = [];

    /// <summary>Those whose turn has not come yet.</summary>
    private List<TreePlatformingLevelMosquito> currentMosquitos = [];
    private PatternCursor aims = null!, rests = null!;
    private bool isShooting;

    private static TreeEnemies.DragonflyRow Row => TreeEnemies.Dragonfly;

    public override void Shoot()
    {
        if (!isShooting)
            StartRoutine(shoot_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // 1550 - 430 = 1120; a larger offset makes him lock the camera from nearer by.
        LockDistance = FarthestLock - Row.dragonFlyLockDistOffset;
        (aims, rests) = (PatternCursor.AtRandom(Row.dragonFlyAimString), PatternCursor.AtRandom(Row.dragonFlyAtkDelayString));
        StartRoutine(enter_cr(transform.Position2D));
    }

    protected override void Die()
    {
        if (isDead || IsSpared)
            return;
        // Must come before fall_cr is started, or it would stop that too. A volley cut off here
        // can't call the mosquitoes at its end, so that is done below.
        StopAllRoutines();
        isDead = true;
        CallTheRest();
        IsSolid = false;
        animator!.Play("Death");
        PlayHere("level_platform_dragonfly_death");
        StartRoutine(fall_cr());
    }

    /// <summary>Those that the course has kept back fly in now.</summary>
    private void CallTheRest()
    {
        foreach (var mosquito in mosquitos)
            mosquito.SceneObject.Active = true;
    }

    /// <summary>Each in turn, in a shuffled order. One that is away begins a new round.</summary>
    private TreePlatformingLevelMosquito? NextMosquito()
    {
        if (currentMosquitos.Count == 0)
            currentMosquitos = [.. mosquitos];
        // Drawn and removed, so none comes twice in a round. An inactive one ends the round and
        // gives null, and the caller has to ask again. There must be at least one mosquito, or the
        // index fails.
        var next = currentMosquitos[Chance.Int(0, currentMosquitos.Count)];
        currentMosquitos.Remove(next);
        if (next.isActive)
            return next;
        currentMosquitos.Clear();
        return null;
    }

    private IEnumerator<Wait> enter_cr(Vector2 startPos)
    {
        IsSolid = false;
        // startPos was taken before this shift, so the swoop leads back to where he was placed.
        transform.AddPosition(x: Wings);
        yield return WaitUntil(() => bigEnemyCameraLock);
        yield return StartRoutine(this.SwoopTo(startPos, Row.dragonFlyInitRiseTime));
        IsSolid = true;
        StartRoutine(sine_cr());
    }

    private IEnumerator<Wait> sine_cr()
    {
        for (var t = 0f; ;)
        {
            // Zero during a volley stops both the movement and its phase, so he goes on later from
            // the same point of the wave.
            var seconds = isShooting ? 0 : LocalDeltaTime;
            t += seconds;
            // This is a speed, not a height. Summed up it gives 30 * (1 - cos(2t)), so he floats
            // between his arrival height and 60 above it, about once in 3.1 seconds.
            transform.AddPosition(y: MathF.Sin(t / HoverTime) * HoverSpeed * seconds);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> shoot_cr()
    {
        isShooting = true;
        yield return PlayThrough("Warning_Start");
        yield return WaitFor(Row.dragonFlyWarningDuration);

        animator!.SetTrigger("Continue");
        var direction = Vector2.Zero;
        for (var t = 0f; t < Row.dragonFlyAttackDuration; t += Row.dragonFlyProjectileDelay)
        {
            yield return WaitFor(Row.dragonFlyProjectileDelay);
            switch (aims.Next().Letter)
            {
                case 'R':
                    TreePlatformingLevelMosquito? mosquito;
                    // Asks once a frame until a mosquito is there. The check for a standing clock
                    // comes first, so no turns are used up in a pause. The time spent here doesn't
                    // count towards the length of the volley.
                    while (BrimbleTime.Delta == 0 || (mosquito = NextMosquito()) is null)
                        yield return Wait.Frame;
                    direction = mosquito.transform.Position2D - transform.Position2D;
                    break;
                // With no target, or one that isn't to his left, no case applies and the shot
                // takes the direction left by the one before it.
                case 'P' when _target is { } player && player.transform.Position.X < transform.Position.X:
                    direction = player.transform.Position2D - transform.Position2D;
                    break;
            }
            projectile.Create(Muzzle, MathUtils.DirectionToAngle(direction) + AimError, Row.dragonFlyProjectileSpeed);
            animator.Play("Spit");
        }

        animator.SetTrigger("Continue");
        CallTheRest();
        yield return WaitForEndOf("Attack_To_Idle");
        yield return WaitFor(rests.Next().Number);
        // Cleared after the rest, so calls to Shoot during the rest are ignored as well.
        isShooting = false;
    }

    private IEnumerator<Wait> fall_cr()
    {
        Get<LevelBossDeathExploder>()!.ExplodeFor(BurstTime);
        yield return WaitFor(BurstTime);
        // base.Die waits for the end of the fall, so that he stays in the scene until he is out of
        // the picture.
        yield return StartRoutine(this.Plummet(Gravity));
        base.Die();
    }
}

/// <summary>A burning shaving: the one thing that brings a mosquito down.</summary>
public sealed class TreePlatformingLevelDragonflyProjectile : BasicProjectile
{
    private static readonly MinMax BetweenPuffs = new(0.16f, 0.2f);

    public Effect bulletFX = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Every(BetweenPuffs, Puff);
    }

    /// <summary>
    /// Puts the puff one place behind the projectiles' own order. The effect must have a renderer
    /// in it, or this fails.
    /// </summary>
    private void Puff() => bulletFX.Create(transform.Position).GetInChildren<Renderer>()!.PutOn(SpriteLayer.Projectiles, -1);
}
