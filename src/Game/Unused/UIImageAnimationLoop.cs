namespace Game;

/// <summary>Shows its pictures one after the other for ever: in order, shuffled once, or by chance. No screen has one yet.</summary>
public sealed class UIImageAnimationLoop : AbstractSceneComponent
{
    public Mode mode;
    public float frameDelay = 0.07f;
    public Sprite[] sprites = [];
    public bool IgnoreGlobalTime;

    public enum Mode { Linear, Shuffle, Random }

    protected override void WhenStarted() => StartRoutine(loop_cr(Get<Image>()!, [.. sprites]));

    private IEnumerator<Wait> loop_cr(Image image, List<Sprite> order)
    {
        if (mode == Mode.Shuffle)
            order.Shuffle();
        for (var i = 0; order.Count > 0; i = (i + 1) % order.Count)
        {
            image.Sprite = order[i];
            yield return IgnoreGlobalTime ? Wait.Seconds(frameDelay) : BrimbleTime.WaitForSeconds(this, frameDelay);
            if (mode == Mode.Random)
                order.Shuffle();
        }
    }
}
