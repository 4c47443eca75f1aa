/*
 * Init starts a routine that drops the rose with growing speed, leaves it lying for
 * groundDuration, then fades it out and removes it.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

public sealed class ZavirStagePlayLevelRose : AbstractProjectile
{
    private const float LyingHeight = 10, FadeTime = 2;

    public void Init(Roses roses, bool isPink)
    {
        SetParryable(isPink);
        transform.SetScale(x: Rand.PosOrNeg());
        StartRoutine(move_cr(roses));
    }

    private IEnumerator<Wait> move_cr(Roses roses)
    {
        for (var speed = roses.fallSpeed.min; transform.Position.Y > Level.Current!.Ground + LyingHeight;)
        {
            transform.AddPosition(0, -speed * LocalDeltaTime);
            // The gain is per frame, not per second, and a frozen frame adds none. The last gain
            // may pass the maximum: 95 plus 10 with a maximum of 100 gives 105.
            if (speed < roses.fallSpeed.max && LocalDeltaTime > 0)
                speed += roses.fallAcceleration;
            yield return Wait.Frame;
        }
        animator!.SetTrigger("Land");
        animator.SetBool("IsA", Rand.Bool());
        IsSolid = false;
        yield return WaitFor(roses.groundDuration);
        yield return FadeTo(0, FadeTime);
        Remove();
    }
}
