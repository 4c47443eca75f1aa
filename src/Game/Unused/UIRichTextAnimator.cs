/*
 * Rebuilds the text and shifts its letters every 0.07 seconds while enabled; disabling stops the
 * routine, so enabling again doesn't leave two running.
 */
namespace Game;

/// <summary>Letters that tremble where they stand. No screen has any yet.</summary>
public sealed class UIRichTextAnimator : AbstractSceneComponent
{
    private const float Step = 0.07f, Reach = 0.25f;

    protected override void WhenEnabled() => StartRoutine(tremble_cr(Get<Text>()!));

    protected override void WhenDisabled() => StopAllRoutines();

    private static IEnumerator<Wait> tremble_cr(Text text)
    {
        while (true)
        {
            text.Rebuild();
            // By reference, so that Move changes the text's own letters.
            foreach (ref var letter in text.Characters)
                letter.Move(RichTextCurveAndJitter.Jitter(Reach));
            yield return Wait.Seconds(Step);
        }
    }
}
