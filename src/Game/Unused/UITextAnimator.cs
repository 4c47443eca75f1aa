namespace Game;

/// <summary>The letters of a plain text keep changing their size by a hair. No screen has one yet.</summary>
public sealed class UITextAnimator : AbstractSceneComponent
{
    private const int DIFFERENCE = 1;

    public float frameDelay = 0.07f;

    private string textString = "";

    public void SetString(string text) => textString = text;

    protected override void WhenCreated() => textString = Get<Text>()!.Value;

    protected override void WhenStarted() => StartRoutine(anim_cr(Get<Text>()!));

    private IEnumerator<Wait> anim_cr(Text text)
    {
        while (true)
        {
            text.Value = string.Concat(textString.EnumerateRunes().Select(letter =>
                FormattableString.Invariant($"<size={text.Size + Chance.Int(-DIFFERENCE, DIFFERENCE)}>{letter}</size>")));
            yield return Wait.Seconds(frameDelay);
        }
    }
}
