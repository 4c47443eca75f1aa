using static Game.EaseUtils;

namespace Game;

/// <summary>Long before she comes in, the cat looks through the case's windows.</summary>
public sealed class MouseLevelCatPeeking : AbstractPausableComponent
{
    /// <summary>Shares of the boss's health: she begins below the first and stops below the second.</summary>
    public const float Peek1Threshold = 0.9f, Peek2Threshold = 0.42f;

    private static readonly MinMax CatDelay = new(2.5f, 5), CatRotationRange = new(-4, 4);

    public bool IsPhase2
    {
        get => animator!.GetBool("IsPhase2");
        set => animator!.SetBool("IsPhase2", value);
    }

    private bool hasStopped;

    public void StartPeeking() => StartRoutine(catPeeking_cr());

    /// <summary>For good, even if one blow has passed both thresholds.</summary>
    public void StopPeeking() => hasStopped = true;

    private IEnumerator<Wait> catPeeking_cr()
    {
        while (!hasStopped)
        {
            animator!.SetBool("IsRight", Rand.Bool());
            transform.Angle = CatRotationRange;
            animator.SetTrigger("Peek");
            yield return WaitForEndOf("Away");
            yield return WaitForState("Away");
            yield return WaitFor(CatDelay);
        }
    }
}

/// <summary>Something that stands about on the floor and jumps whenever the clock is shaken.</summary>
public sealed class MouseLevelBackgroundHopper : AbstractSceneComponent
{
    public Hop[] hops = [];

    private float startY;

    protected override void WhenStarted()
    {
        startY = transform.LocalPosition.Y;
        BrimbleLevelCamera.Current?.OnShakeEvent += OnShake;
    }

    protected override void WhenDestroyed() => BrimbleLevelCamera.Current?.OnShakeEvent -= OnShake;

    private void OnShake(float amount, float time)
    {
        StopAllRoutines();
        StartRoutine(hop_cr());
    }

    private IEnumerator<Wait> hop_cr()
    {
        foreach (var (height, time) in hops)
        {
            yield return TweenLocalPositionY(startY, startY + height, time / 2, EaseType.easeOutSine);
            yield return TweenLocalPositionY(startY + height, startY, time / 2, EaseType.easeInSine);
        }
    }

    public readonly record struct Hop(float height, float time);
}
