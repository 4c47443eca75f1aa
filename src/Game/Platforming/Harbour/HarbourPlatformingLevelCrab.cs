/*
 * Adds sound, camera shake and crab-to-crab turning to a ground-walking enemy that takes no hits.
 * EachFrame keeps the walking loop in step with nearness to the view, and OnCollision starts a
 * wait that ends in Turn.
 */
namespace Game;

/// <summary>A steamer trunk that walks sideways. No shot gets through it, and it gives way to nothing but another crab.</summary>
public sealed class HarbourPlatformingLevelCrab : PlatformingLevelGroundMovementEnemy
{
    private const float ON_SCREEN_SOUND_PADDING = 1000;
    private const float ClawToClaw = 670;
    private const float ShakeAmount = 10, ShakeTime = 0.4f;
    private const string Tramp = "harbour_crab_walk", Stamp = "harbour_crab_turn";

    private bool isHeard;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        TakesHits = false;
        animator!.SetBool("goingLeft", direction != Direction.Right);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        var isNear = IsInView(ON_SCREEN_SOUND_PADDING);
        // isHeard keeps the loop from starting anew each frame, and the loop also waits for a
        // stamp to finish.
        if (isNear && !isHeard && !AudioManager.CheckIfPlaying(Stamp))
        {
            isHeard = true;
            PlayLoopHere(Tramp);
        }
        else if (!isNear && isHeard)
        {
            isHeard = false;
            StopLoop(Tramp);
        }
    }

    /// <summary>It always faces the house, and its lid is a platform that must not be mirrored.</summary>
    protected override void CalculateDirection() { }

    protected override Routine Turn()
    {
        if (IsInView(ON_SCREEN_SOUND_PADDING))
            PlayHere(Stamp);
        if (IsInView(SCREEN_PADDING))
            ShakeCamera(ShakeAmount, ShakeTime);
        // direction is still the old heading here, so a crab walking right clears the flag and is
        // sent to Turn_Left.
        animator!.SetBool("goingLeft", direction != Direction.Right);
        SetTurnTarget(direction == Direction.Right ? "Turn_Left" : "Turn_Right");
        return base.Turn();
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Enter && hit.Get<HarbourPlatformingLevelCrab>() is { } other)
            StartRoutine(prepare_turn_cr(other));
    }

    private IEnumerator<Wait> prepare_turn_cr(HarbourPlatformingLevelCrab other)
    {
        // Touching comes first; the turn waits until the centres are within 670, or the other crab
        // is dead.
        yield return WaitUntil(() => !other.IsAlive || Vector2.Distance(transform.Position2D, other.transform.Position2D) <= ClawToClaw);
        if (!turning)
            Turn();
    }
}
