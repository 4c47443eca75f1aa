namespace Game;

/// <summary>A lamp with a loose wire: now and then it goes out a few times. No scene has one yet.</summary>
public sealed class LevelLightFlicker : AbstractPausableComponent
{
    private const float FlickerTime = 0.3f;

    public float fadeWaitMinSecond = 8;
    public float fadeWaitMaxSecond = 25;
    public int countUntilPause = 3;

    protected override void WhenStarted() => StartRoutine(flicker_cr(Get<Renderer>()!));

    private IEnumerator<Wait> flicker_cr(Renderer sprite)
    {
        TweenUpdateHandler shine = alpha => sprite.Color = Color.White with { A = alpha };
        while (true)
        {
            yield return BrimbleTime.WaitForSeconds(this, Chance.Float(fadeWaitMinSecond, fadeWaitMaxSecond));
            for (var i = 0; i < countUntilPause; i++)
            {
                yield return TweenValue(1, 0, FlickerTime, EaseUtils.EaseType.linear, shine);
                yield return TweenValue(0, 1, FlickerTime, EaseUtils.EaseType.linear, shine);
            }
            yield return Wait.Frame;
        }
    }
}
