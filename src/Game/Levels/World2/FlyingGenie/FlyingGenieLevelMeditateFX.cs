/*
 * Fades in a ring fixed to a player and keeps it turning until EndEffect shrinks it away.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The genie has ringed a player in ink, as one does a mistake.</summary>
public sealed class FlyingGenieLevelMeditateFX : Effect
{
    private const float Size = 0.5f, StepsASecond = 12;

    public FlyingGenieLevelMeditateFX Around(AbstractPlayerController player)
    {
        transform.SetParent(player.transform);
        transform.SetScale(Size, Size);
        StartRoutine(effect_cr());
        return this;
    }

    public void EndEffect()
    {
        // Its player may have fallen.
        if (!SceneObject.ActiveInHierarchy)
        {
            OnEffectComplete();
            return;
        }
        // Ends effect_cr too, so a ring still fading in does not start to turn.
        StopAllRoutines();
        transform.Angle = 0;
        TweenValue(1, 0, 1, EaseType.linear, size => transform.SetScale(size, size));
        // Timed to the second that the shrinking takes.
        DoAfter(1, OnEffectComplete);
    }

    private IEnumerator<Wait> effect_cr()
    {
        FadeTo(0, 0);
        yield return FadeTo(1, 1);
        // One turn a second, in 12 jumps of 30 degrees.
        EveryTick(StepsASecond, seconds => transform.Angle += 360 * seconds);
    }
}
