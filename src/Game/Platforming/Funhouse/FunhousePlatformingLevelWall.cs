/*
 * Runs an enemy that blocks the corridor, its death, the cover for those inside its ruin, and a
 * projectile that ends on a win. OnLock starts the fight: the camera glides to its mark, two
 * timers sound the horns, and mouths_cr opens top and bottom by turns for cars or a tongue. Each
 * opening lifts that mouth's blockage, so players can slip through. Die, reached also through
 * OnPass, stops the routines, frees the camera and swaps the blockages for the ruin's. From then
 * on the wall trigger counts who is inside.
 */
namespace Game;

/// <summary>
/// A court card that shuts the corridor: one eye, and a horn and a mouth for either way up. Put out its eye, or slip through a mouth.
/// </summary>
public sealed class FunhousePlatformingLevelWall : PlatformingLevelBigEnemy
{
    /// <summary>The camera glides on until the wall is so far right of its middle.</summary>
    private const float HeldAt = 500;
    private const float TongueWarning = 0.8f, ExplosionTime = 3;
    private const int CarsPerOpening = 2;
    private const string EyeHit = "funhouse_wall1_eye_hit";

    // Horns
    public BasicProjectile shootProjectile = null!;
    public Effect hornEffect = null!;
    public Transform topProjectileRoot = null!, bottomProjectileRoot = null!;

    // Mouths
    public bool isTongue;
    /// <summary>
    /// Must be set when isTongue is true, since spawn_tongue_cr uses it unchecked.
    /// </summary>
    public Transform? tongue;
    public FunhousePlatformingLevelCar carTemplate = null!;
    public Effect honkEffect = null!;
    public float carDelay = 0.7f;
    public Transform topTransform = null!, bottomTransform = null!;

    // What is in the way
    public SceneObject mouthBlockageTop = null!, mouthBlockageBottom = null!, middleBlockage = null!, deadBlockage = null!;
    public LevelBossDeathExploder explosion = null!;

    private int variant;

    public bool IsDead => isDead;

    private FunhouseEnemies.WallRow Row => (FunhouseEnemies.WallRow)Properties;

    public override void Shoot() { }

    public void ShootProjectileTop() => Toot(topProjectileRoot.Position2D);

    public void ShootProjectileBottom() => Toot(bottomProjectileRoot.Position2D);

    protected override void WhenStarted()
    {
        // Set ahead of the base start, so it is in place for anything that reads it there.
        LockDistance = 800;
        base.WhenStarted();
    }

    protected override void OnLock()
    {
        StartRoutine(slide_camera_cr());
        Every(Row.funWallTopDelayRange, () => Honk("Top"));
        Every(Row.funWallBottomDelayRange, () => Honk("Bottom"));
        StartRoutine(mouths_cr());
    }

    protected override void OnPass() => Die();

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (isDead)
            return;
        base.OnDamageTaken(info);
        animator!.SetTrigger("eyeHit");
        // Quick hits share one sound instead of restarting it.
        if (!AudioManager.CheckIfPlaying(EyeHit))
            PlayHere(EyeHit);
    }

    /// <summary>Its ruin stays.</summary>
    protected override void Die()
    {
        if (isDead || IsSpared)
            return;
        (isDead, IsSolid, deadBlockage.Active) = (true, false, true);
        mouthBlockageTop.Active = mouthBlockageBottom.Active = middleBlockage.Active = false;
        // Death can come while the tongue is out, and the routine that would draw it in is stopped
        // below.
        tongue?.SceneObject.Active = false;
        // The camera routine may be halfway through its glide, with auto-scroll still on, and once
        // stopped cannot turn it off itself.
        BrimbleLevelCamera.Current!.SetAutoScroll(false);
        HoldCamera(false);
        StopAllRoutines();
        explosion.ExplodeFor(ExplosionTime);
        animator!.SetTrigger("Dead");
    }

    private void Toot(Vector2 muzzle)
    {
        // A horn begun before death could still ask for a shot.
        if (isDead)
            return;
        hornEffect.Create(muzzle);
        shootProjectile.Create(muzzle, muzzle.AngleTo(PlayerTarget.NextCenter()), Row.funWallProjectileSpeed);
    }

    private IEnumerator<Wait> slide_camera_cr()
    {
        var camera = BrimbleLevelCamera.Current!;
        camera.SetAutoScroll(true);
        camera.LockCamera(false);
        // A wall at x 1200 stops the glide once the camera reaches 700.
        yield return WaitUntil(() => camera.transform.Position.X >= transform.Position.X - HeldAt);
        camera.SetAutoScroll(false);
        camera.LockCamera(true);
    }

    private void Honk(string side)
    {
        animator!.SetTrigger("horn" + side);
        PlayHere("funhouse_wall1_horn_attack");
    }

    private IEnumerator<Wait> mouths_cr()
    {
        // The first mouth is random; after that they strictly alternate.
        for (var isTop = Rand.Bool(); ; isTop = !isTop)
        {
            var mouth = isTop
                ? new Mouth(true, "Top_Open_Start", mouthBlockageTop, topTransform.Position2D)
                : new Mouth(false, "Bottom_Open_Start", mouthBlockageBottom, bottomTransform.Position2D);
            animator!.SetBool("isTop", isTop);
            yield return WaitFor(isTongue ? Row.funWallTongueDelayRange : Row.funWallCarDelayRange);
            animator.SetBool("isOpen", true);
            yield return StartRoutine(isTongue ? spawn_tongue_cr(mouth) : spawn_cars_cr(mouth));
            yield return WaitFor(Row.funWallMouthOpenTime);
            animator.SetBool("isOpen", false);
            // The way is open from the end of the opening animation until here. For cars with the
            // default carDelay that is 2 × 0.7 = 1.4 seconds, plus funWallMouthOpenTime.
            mouth.Blockage.Active = true;
            if (!isTongue)
                PlayHere("funhouse_wall1_wall_close");
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> spawn_cars_cr(Mouth mouth)
    {
        yield return WaitForState(mouth.Opening);
        PlayHere("funhouse_wall1_wall_open_start");
        FunhousePlatformingLevelCar.Honk(honkEffect, mouth.Throat.Y, mouth.IsTop);
        yield return WaitForEndOf(mouth.Opening);
        // Lifted after the opening animation has ended, so nobody walks through a mouth that still
        // looks shut.
        mouth.Blockage.Active = false;
        for (var i = 0; i < CarsPerOpening; i++)
        {
            // The variant runs on across openings: 0 and 1, then 2 and 3.
            carTemplate.CopyAt(mouth.Throat).Init(mouth.IsTop, Row.funWallCarSpeed, variant++);
            yield return WaitFor(carDelay);
        }
    }

    private IEnumerator<Wait> spawn_tongue_cr(Mouth mouth)
    {
        yield return WaitFor(TongueWarning);
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf(mouth.Opening);
        mouth.Blockage.Active = false;
        var blower = tongue!.SceneObject.Get<Animator>()!;
        blower.Transform.SetScale(y: mouth.IsTop ? -1 : 1);
        blower.Transform.Position2D = mouth.Throat;
        blower.SetBool("IsTongue", true);
        yield return WaitFor(Row.funWallTongueLoopTime);
        blower.SetBool("IsTongue", false);
        // Holds the mouth open until the tongue is back in, for mouths_cr goes on to shut it
        // afterwards.
        yield return blower.WaitForAnimationToEnd(this, "Outro");
    }

    private readonly record struct Mouth(bool IsTop, string Opening, SceneObject Blockage, Vector2 Throat);
}

/// <summary>Whoever walks through a fallen wall passes behind its cheek.</summary>
public sealed class FunhousePlatformingLevelWallTrigger : AbstractSceneComponent
{
    public FunhousePlatformingLevelWall wall = null!;
    public SceneObject cover = null!;

    private int colliderCount;

    protected override void WhenTriggerBegins(Collider other) => Count(other, 1);

    protected override void WhenTriggerEnds(Collider other) => Count(other, -1);

    private void Count(Collider other, int change)
    {
        if (!wall.IsDead || other.SceneObject.Tag is not (nameof(Tags.Player) or nameof(Tags.Enemy)))
            return;
        // Someone already inside when the wall fell was not counted on entering, so leaving would
        // give 0 - 1 = -1; the floor of 0 keeps the next visitor's count at 1.
        colliderCount = Math.Max(0, colliderCount + change);
        cover.Active = colliderCount > 0;
    }
}

/// <summary>A blown kiss. It does not follow the players off the stage.</summary>
public sealed class FunhousePlatformingLevelLips : BasicProjectile
{
    public void Kiss() => PlayHere("funhouse_honkbullet_kiss");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        PlatformingLevelExit.OnWinStartEvent += OnWin;
    }

    protected override void WhenDestroyed()
    {
        // The event belongs to the type and outlives this projectile, so without this it would go
        // on calling a destroyed one at a win.
        PlatformingLevelExit.OnWinStartEvent -= OnWin;
        base.WhenDestroyed();
    }

    private void OnWin() => SceneObject.Destroy();
}
