using System.Text.RegularExpressions;

namespace Game;

/// <summary>
/// Turns "{Jump}" in a text into a gamepad's usual button, which goes down and up. It knows nothing of what a player has chosen: signs
/// take a <see cref="BrimbleGlyph"/>. No screen has one yet.
/// </summary>
public sealed partial class UIButtonAnimator : AbstractSceneComponent
{
    private const float FRAME_DELAY = 0.4f;
    private const string Pictures = "UI/Buttons";

    static UIButtonAnimator() => Resources.Add(Pictures, static () => (
        from button in "abxy" from frame in (string[])["up", "down"]
        select new Sprite("FrontEnd/Animators/Art/buttons.svg", $"{button}-{frame}")).ToArray());

    public string Text
    {
        get => Get<Text>()!.Value;
        set => Get<Text>()!.Value = value;
    }

    protected override void WhenStarted()
    {
        Stage.Text.Sprites = Resources.Load<Sprite[]>(Pictures)!;
        StartRoutine(animate_cr());
    }

    [GeneratedRegex("{([^}]*)}")]
    private static partial Regex Token();

    private static string Render(string text, Func<BrimbleInput.Pair, string> frame) => Token().Replace(text, token =>
        Enum.TryParse<BrimbleButton>(token.Groups[1].Value, out var button)
            ? BrimbleInput.pairs.Where(pair => pair.symbol == BrimbleInput.InputSymbolForButton(button)).Select(frame)
                .FirstOrDefault(token.Value)
            : token.Value);

    private IEnumerator<Wait> animate_cr()
    {
        // By then the text is translated.
        yield return Wait.Frame;
        yield return Wait.Frame;
        string[] frames = [Render(Text, static pair => pair.first), Render(Text, static pair => pair.second)];
        for (var i = 0; ; i = 1 - i)
        {
            Text = frames[i];
            yield return BrimbleTime.WaitForSeconds(this, FRAME_DELAY);
        }
    }
}
