/*
 * Gives the ghosts that make for the lamp, each kind a subclass of one projectile base. A kind's
 * Create goes through Send, which makes a copy, points it at the urn and hands it the level. Once
 * started, a ghost measures its distance each frame in check_cr and calls the level's Failure when
 * it is close enough. A parry leaves dust and ends it; the kinds differ in how they move and in
 * what their parry adds.
 */
using Tuning = Game.LevelProperties.Mausoleum;

namespace Game;

/// <summary>A moth. It hurts nobody and wants nothing but the lamp; only a parry stops it.</summary>
public abstract class MausoleumLevelGhostBase : BasicProjectile
{
    public const float DIST_TO_DIE = 30;

    // From here on its face tells that it is almost there.
    private const float EagerWithin = 240;

    public Effect dust = null!;

    /// <summary>It is one of its wave's number.</summary>
    public bool Counts { get; set; }

    public float DistanceToUrn => Vector2.Distance(transform.Position2D, MausoleumLevelUrn.URN_POS);

    public override float ParryMeterMultiplier => 0;

    protected MausoleumLevel parent { get; private set; } = null!;

    protected override float DestroyLifetime => 0;

    public override void OnParry(AbstractPlayerController player)
    {
        dust.Create(transform.Position);
        Die();
    }

    public override void Die()
    {
        // Otherwise check_cr could run on in a dying ghost and still report that it reached the
        // lamp.
        StopAllRoutines();
        base.Die();
    }

    /// <summary>A copy that heads for the lamp.</summary>
    protected T Send<T>(Vector2 position, float speed, MausoleumLevel level)
        where T : MausoleumLevelGhostBase
    {
        // The cast holds only if T is the kind that Send is called on. The parent is set before
        // the ghost starts, as check_cr needs it to report to.
        var ghost = (T)Create(position, position.AngleTo(MausoleumLevelUrn.URN_POS), speed);
        ghost.parent = level;
        return ghost;
    }

    /// <summary>
    /// The ghost is turned to its heading, so one flying left would hang upside down; mirroring Y
    /// rights it. Taking the absolute value first keeps the size and lets a later call override an
    /// earlier one.
    /// </summary>
    protected void Flip(bool isFlipped) => transform.SetScale(y: MathF.Abs(transform.LocalScale.Y) * (isFlipped ? -1 : 1));

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Flip(transform.Position.X > 0);
        if (Counts)
            MausoleumLevel.SPAWNCOUNTER++;
        StartRoutine(check_cr());
    }

    private IEnumerator<Wait> check_cr()
    {
        // Eager is on from under 240 units down to 30, where the loop ends and the lamp is lost.
        while (DistanceToUrn > DIST_TO_DIE)
        {
            animator!.SetBool("Eager", DistanceToUrn < EagerWithin);
            yield return Wait.Frame;
        }
        parent.Failure();
    }
}

/// <summary>Flies straight.</summary>
public sealed class MausoleumLevelRegularGhost : MausoleumLevelGhostBase
{
    /// <summary>One of them is shown.</summary>
    public SceneObject[] looks = [];

    public MausoleumLevelRegularGhost Create(Vector2 position, float speed, MausoleumLevel level)
    {
        var ghost = Send<MausoleumLevelRegularGhost>(position, speed, level);
        ghost.looks.GetRandom().Active = true;
        return ghost;
    }

    public override void OnParry(AbstractPlayerController player)
    {
        PlayHere("mausoleum_regular_ghost_1_death");
        base.OnParry(player);
    }
}

/// <summary>Dozes where it is, and then makes up for it.</summary>
public sealed class MausoleumLevelDelayGhost : MausoleumLevelGhostBase
{
    private Tuning.DelayGhost properties = null!;

    public MausoleumLevelDelayGhost Create(Vector2 position, Tuning.DelayGhost properties, MausoleumLevel level)
    {
        // Speed 0 holds it in place, but its heading is already set, so raising Speed later sends
        // it straight at the urn. On Normal that means 3 seconds of rest, then 500.
        var ghost = Send<MausoleumLevelDelayGhost>(position, 0, level);
        ghost.properties = properties;
        return ghost;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DoAfter(properties.dashDelay, () => Speed = properties.speed);
    }
}

/// <summary>Spirals in, either way round.</summary>
public sealed class MausoleumLevelCircleGhost : MausoleumLevelGhostBase
{
    private float rotationSpeed, setDirection;

    /// <summary>
    /// Its circle round the urn can carry it past the edge of the screen and back, which must not
    /// destroy it.
    /// </summary>
    protected override bool DestroyedAfterLeavingScreen => false;

    public MausoleumLevelCircleGhost Create(Vector2 position, Tuning.CircleGhost properties, MausoleumLevel level)
    {
        var ghost = Send<MausoleumLevelCircleGhost>(position, properties.circleSpeed, level);
        ghost.rotationSpeed = properties.circleRate;
        return ghost;
    }

    public override void OnParry(AbstractPlayerController player)
    {
        PlayHere("mausoleum_circle_ghost_death");
        base.OnParry(player);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Degrees for one full turn, with a random sign, so rotationSpeed is in turns per second:
        // 0.3 gives 108 degrees. The Flip below overrides the one the base chose by side.
        setDirection = 360 * Rand.PosOrNeg();
        Flip(setDirection > 0);
    }

    protected override void Move()
    {
        // Read the distance before the position changes. Each step shortens it by Speed and swings
        // the ghost round the urn, still facing it; at 85 a ghost 625 away needs 7 seconds to come
        // within 30.
        var distance = DistanceToUrn - Speed * BrimbleTime.FixedDelta;
        transform.Angle += rotationSpeed * setDirection * BrimbleTime.FixedDelta;
        transform.Position2D = MausoleumLevelUrn.URN_POS - MathUtils.AngleToDirection(transform.Angle) * distance;
    }
}

/// <summary>Home from a ball, on the wings of its dance card: fast, and still waltzing. A parry knocks the pencil off its cord.</summary>
public sealed class MausoleumLevelSineGhost : MausoleumLevelGhostBase
{
    public SpriteDeathParts[] pencils = [];

    private Tuning.SineGhost properties = null!;

    public MausoleumLevelSineGhost Create(Vector2 position, Tuning.SineGhost properties, MausoleumLevel level)
    {
        var ghost = Send<MausoleumLevelSineGhost>(position, properties.ghostSpeed, level);
        ghost.properties = properties;
        return ghost;
    }

    public override void OnParry(AbstractPlayerController player)
    {
        // Tested before the base call, which kills the ghost, so a second parry drops no second
        // pencil.
        if (!dead)
            pencils.GetRandom().CreatePart(transform.Position);
        base.OnParry(player);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Stops the base's straight flight, as move_cr moves the ghost itself.
        move = false;
        StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        var pointAtTarget = MathUtils.AngleToDirection(transform.Angle);
        // A right angle to the heading, with the sign chosen so that its X is not negative whether
        // the ghost climbs or sinks.
        var across = new Vector2(-pointAtTarget.Y, pointAtTarget.X) * (pointAtTarget.Y > 0 ? -1 : 1);
        for (var angle = 0f; ;)
        {
            angle += properties.waveSpeed * BrimbleTime.Delta;
            // The sideways step does not contain Delta, so without this test the ghost would keep
            // swaying while the clock stands still. waveAmount is both the starting phase and,
            // halved, the largest step: 3 gives 1.5.
            if (BrimbleTime.Delta != 0)
                transform.Position2D += across * (MathF.Sin(angle + properties.waveAmount) * properties.waveAmount / 2)
                    + pointAtTarget * (Speed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
    }
}

/// <summary>Two little ones in one fur coat.</summary>
public sealed class MausoleumLevelBigGhost : MausoleumLevelGhostBase
{
    private const float SmallScale = 0.7f;

    public MausoleumLevelRegularGhost regGhost = null!;
    public FlyingBlimpLevelSpawnRadius smallRoot1 = null!, smallRoot2 = null!;

    private Tuning.BigGhost properties = null!;

    public MausoleumLevelBigGhost Create(Vector2 position, Tuning.BigGhost properties, MausoleumLevel level)
    {
        var ghost = Send<MausoleumLevelBigGhost>(position, properties.speed, level);
        ghost.properties = properties;
        return ghost;
    }

    public override void OnParry(AbstractPlayerController player)
    {
        // The two small ones leave Counts false and so do not raise the wave's number, yet the
        // level waits for them as well. The new scale survives their start, because Flip changes
        // only the sign of Y.
        foreach (var root in new[] { smallRoot1, smallRoot2 })
            regGhost.Create(root.RandomPoint(), properties.littleGhostSpeed, parent).transform.SetScale(SmallScale, SmallScale, SmallScale);
        PlayHere("mausoleum_big_ghost_split");
        base.OnParry(player);
    }
}
