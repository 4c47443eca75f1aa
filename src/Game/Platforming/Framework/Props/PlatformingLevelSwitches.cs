namespace Game;

/// <summary>Something to bounce off.</summary>
public class PlatformingLevelParryObject : ParrySwitch
{
    /// <summary>No course sets this yet.</summary>
    public bool hurtsPlayer;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (hurtsPlayer)
            SceneObject.Add<BasicDamageDealingObject>();
    }
}

/// <summary>Parried, it puts up a platform for a while, and is not pink meanwhile.</summary>
public class PlatformingLevelParryablePlatform : ParrySwitch
{
    private const float Warning = 0.75f, FlickersPerSecond = 8;

    /// <summary>Hidden from the start, so that it does not wake with its section.</summary>
    public LevelPlatform platform = null!;
    public float openDuration = 3;

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        PlayHere("level_platform_appear");
        Open(true);
        StartRoutine(timer_cr());
    }

    protected override void WhenStarted() => Open(false);

    private void Open(bool isOpen)
    {
        if (!isOpen)
            platform.LetRidersGo();
        platform.SceneObject.Active = isOpen;
        IsOffered = !isOpen;
        ParryPaint.Show(SceneObject, !isOpen);
    }

    private IEnumerator<Wait> timer_cr()
    {
        var look = platform.GetInChildren<Renderer>();
        for (var left = openDuration; left > 0; left -= BrimbleTime.Delta)
        {
            look?.SetOpacity(left < Warning && left * FlickersPerSecond % 1 < 0.5f ? 0.4f : 1);
            yield return Wait.Frame;
        }
        Open(false);
    }
}

/// <summary>Who parries it falls the other way. Its animator has the bools "IsSpin" and "IsUp".</summary>
public class PlatformingLevelReverseGravitySwitch : ParrySwitch
{
    public float spinTimer = 0.5f;
    public float coolDown = 1;

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        IsOffered = false;
        DoAfter(coolDown, () => IsOffered = true);
        if (player is not LevelPlayerController { IsAlive: true, motor: var motor })
            return;
        motor.SetGravityReversed(!motor.GravityReversed);
        animator!.SetBool("IsSpin", true);
        animator.SetBool("IsUp", motor.GravityReversed);
        DoAfter(spinTimer, () => animator.SetBool("IsSpin", false));
    }
}

/// <summary>Moves the line of the pit, until another one does.</summary>
public sealed class PlatformingLevelPitMoveTrigger : AbstractPausableComponent
{
    public TriggerProperties trigger = new(-200);
    public float pitOffset;

    private Rect rect;

    protected override void WhenStarted() => rect = trigger.Around(transform);

    protected override void EachFrame()
    {
        if (Lookout.PlayerIn(rect))
            LevelPit.Instance?.ExtraOffset = pitOffset;
    }
}

/// <summary>Walkers that go one way jump here.</summary>
public sealed class PlatformingLevelJumpTrigger : AbstractCollidableObject
{
    public PlatformingLevelGroundMovementEnemy.Direction direction;

    public static PlatformingLevelJumpTrigger For(PlatformingLevelGroundMovementEnemy.Direction direction) =>
        new SceneObject("Jump trigger")
        {
            new PlatformingLevelJumpTrigger { direction = direction },
            new BoxCollider { Size = new(10, 60), Offset = new(0, 30), IsTrigger = true },
        }.Get<PlatformingLevelJumpTrigger>()!;

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Enter && hit.Get<PlatformingLevelGroundMovementEnemy>() is { } walker && walker.direction == direction)
            walker.Jump();
    }
}
