/*
 * Lays out the death screen and hands its parts to the component that runs it. Template builds
 * title, card and help as separate groups, so that each can fade by itself, and collects labels,
 * portrait, quote and timeline pieces into the fields that In and in_cr read. The title's clip is
 * written here, with Fall moving its ribbon; the card's motion is left to the component.
 */
using static Stage.Clip;

namespace Game;

public partial class LevelGameOverGUI
{
    private const string Art = "Arena/Menus/Art/death.svg";

    private static readonly string[] Keys = ["DeathMenuRetry", "DeathMenuExitToMap", "DeathMenuQuit"];

    internal static SceneObject Template()
    {
        var word = new PaperWord("Curtain!", onCards: false);
        var title = new SceneObject("Title", y: 60)
        {
            new CanvasGroup(),
            new Animator(new("Title") { { "Fall", Once(0.5, Play("ribbon", Fall), word.JumpIn(0.1, 0.025)) } }),
            new SceneObject("Ribbon") { new Puppet(Art, only: "ribbon") },
            new SceneObject("Word", scale: 0.84f) { new Puppet(word.Drawing) },
        };

        var quote = new Text { Size = 28, Wraps = true, ShrinksToFit = true, Color = PaperWord.Ink };
        var translation = new LocalizationHelper { textComponent = quote };
        var (portrait, pointer) = (new SpriteRenderer(), MenuPointer.Template());
        // Three labels 44 apart, at -152, -196 and -240. They follow Keys, and Select goes by the
        // same index, so a new key needs a branch there.
        SceneObject[] items = [.. Keys.Select(static (key, i) => LocalizationHelper.Label(key, y: -152 - 44 * i))];
        var (brimble, tolvar) = (new Puppet(Art, only: "mark-brimble"), new Puppet(Art, only: "mark-tolvar"));
        var card = new SceneObject("Card", y: 14)
        {
            new CanvasGroup(),
            new Puppet(Art, only: "card bubble"),
            new SceneObject("Portrait", -200, 102) { portrait },
            new SceneObject("Quote", new RectTransform(174, 126, 300, 160)) { quote, translation },
            new SceneObject("Tape", y: 22)
            {
                new Puppet(Art, only: "tape goal"),
                new SceneObject("Brimble") { brimble },
                new SceneObject("Tolvar") { tolvar },
            },
            items,
            pointer,
        };

        var help = new SceneObject("Help", new RectTransform(0, -331))
        {
            new CanvasGroup(),
            new Puppet(Art, only: "help"),
            new SceneObject("Row", new RectTransform())
            {
                new HorizontalLayoutGroup { Spacing = 44, FitsContent = true },
                BrimbleGlyph.HintForAll(BrimbleButton.MenuDown, "DeathMenuMove"),
                BrimbleGlyph.HintForAll(BrimbleButton.Accept, "DeathMenuChoose"),
            },
        };

        // The timeline's line stays outside the tree, as Setup only makes copies of it. The tape
        // runs 620 units, from -310 to 310.
        return new("Death screen", RectTransform.Fill())
        {
            new LevelGameOverGUI
            {
                title = title.Get<CanvasGroup>()!,
                cardCanvasGroup = card.Get<CanvasGroup>()!,
                helpCanvasGroup = help.Get<CanvasGroup>()!,
                bossPortraitImage = portrait,
                bossQuoteLocalization = translation,
                menuItems = [.. items.Select(static item => item.Get<Text>()!)],
                pointer = pointer.Get<MenuPointer>()!,
                timeline = new()
                {
                    line = new("Line") { new Puppet(Art, only: "line") },
                    brimble = brimble, tolvar = tolvar, start = new(-310, -117), end = new(310, -117),
                },
            },
            new CanvasGroup(),
            new SceneObject("Shade", RectTransform.Fill()) { new Image { Color = PaperWord.Ink with { A = 0.55f } } },
            title,
            help,
            card,
        };
    }

    /// <summary>As heavy as the curtain that it stands for.</summary>
    private static void Fall(ref Stance ribbon, Beat beat)
    {
        // Squared distance over the first quarter of the clip: at share 0 the ribbon hangs 400 up,
        // at 0.125 left is 0.5 and it hangs 100 up, and from 0.25 on it is down. The swing goes on
        // and dies out only at share 1.
        var left = 1 - MathF.Min(1, beat.Share * 4);
        ribbon.Move.Y += 400 * left * left;
        ribbon.Turn += 5 * MathF.Sin(beat.Share * 14) * (1 - beat.Share) * (1 - beat.Share);
    }
}
