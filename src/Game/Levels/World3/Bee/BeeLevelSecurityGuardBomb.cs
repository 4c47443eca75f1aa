/*
 * Carries a bomb from the hand to a place 50 ahead and 100 up, lets it wait and warn, then fires a
 * ring of pins and dies. go_cr runs these steps in order, with times taken from the guard's own
 * tuning.
 */
namespace Game;

/// <summary>A hatbox that hangs in the air, rattles, and bursts into a ring of pins.</summary>
public sealed class BeeLevelSecurityGuardBomb : AbstractProjectile
{
    public BasicProjectile childTemplate = null!;

    private LevelProperties.Bee.SecurityGuard tuning = null!;

    public void Init(float direction, LevelProperties.Bee.SecurityGuard guard)
    {
        tuning = guard;
        StartRoutine(go_cr(direction));
    }

    private IEnumerator<Wait> go_cr(float direction)
    {
        var hand = transform.Position2D;
        yield return TweenPosition(hand, hand + new Vector2(direction * 50, 100), 0.3f, EaseUtils.EaseType.easeOutSine);
        yield return WaitFor(tuning.idleTime);
        PlayLoopHere("bee_guard_bomb_warning");
        animator!.Play("Warning");
        yield return WaitFor(tuning.warningTime);

        PlayHere("bee_guard_bomb_explode");
        // The step is a whole number of degrees: 8 pins stand 45 apart, 6 stand 60 apart. Those
        // with an odd index can be parried.
        for (var i = 0; i < tuning.childCount; i++)
            childTemplate.Create(transform.Position2D, 360 / tuning.childCount * i, tuning.childSpeed).SetParryable(i % 2 == 1);
        Die();
    }
}
