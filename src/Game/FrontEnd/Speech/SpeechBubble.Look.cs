/*
 * Lays out the bubble and moves it. SetLine and SetChoices fill the two text columns and pass the
 * measured width to Cut, which sizes the card, places it by the tip of its tail and sets age back
 * to zero. Animate then runs on that age and on the size and positions Cut has left. The texts
 * must be set before Cut, which measures mainText for the height and for the place of the second
 * column.
 */
namespace Game;

/// <content>The card, cut to its text.</content>
public sealed partial class SpeechBubble
{
    private const string Art = "FrontEnd/Speech/Art/bubble.svg";
    private const string Deaths = "{DEATHS}";

    private const float TextSize = 27, SmallestText = 15;
    private const float DEFAULT_PADDING = 30, COLUMN_PADDING = 55, COLUMN_SPACING = 45, ArrowRoom = 38;
    private const float TAIL_POSITION_X = 73, TailHeight = 44, Rim = 44;
    private const float MaxRandomOffset = 5;
    private const int MAX_CHOICES_PER_COLUMN = 4, Variants = 3;

    public float maxWidth = 558;
    public Text mainText = null!, columnTwoText = null!;
    public RectTransform card = null!;
    public Image back = null!, tail = null!, arrow = null!;
    public Image[] bullets = [];
    public Sprite[] tailVariants = [], arrowVariants = [];
    public CanvasGroup canvasGroup = null!;

    private Vector2 size;
    private float age;

    /// <summary>
    /// Up to 4 answers stand in one column; more are halved, with the odd one in the first, so 5
    /// gives 3 and 2, and 7 gives 4 and 3. Template makes 8 bullets, which covers two columns of 4.
    /// </summary>
    private int choicesPerColumn => listItems.Length > MAX_CHOICES_PER_COLUMN ? (listItems.Length + 1) / 2 : MAX_CHOICES_PER_COLUMN;

    /// <param name="scale">Of the scene's units to the stage's.</param>
    public static SceneObject Template(float scale = 1)
    {
        var bubble = new SpeechBubble
        {
            mainText = Column(),
            columnTwoText = Column(),
            card = new(),
            back = new(new(Art, "card"), Rim),
            tail = new() { Shadow = 0 },
            arrow = new(),
            bullets = [.. Enumerable.Range(0, 2 * MAX_CHOICES_PER_COLUMN).Select(static _ => new Image(new(Art, "bullet")))],
            tailVariants = Drawings("tail", pivot: new(0.85f, 0.04f)),
            arrowVariants = Drawings("arrow", Anchor.Center),
            canvasGroup = new() { Alpha = 0 },
        };
        return new("Speech bubble", new RectTransform(0, scale: scale))
        {
            bubble,
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.UI), Order = 10 },
            bubble.canvasGroup,
            new SceneObject("Card", bubble.card)
            {
                new SceneObject("Back", new RectTransform(0, pivot: Anchor.BottomLeft)) { bubble.back },
                new SceneObject("Tail") { bubble.tail },
                new SceneObject("Text") { bubble.mainText },
                new SceneObject("Second column") { bubble.columnTwoText },
                bubble.bullets.Select(static bullet => new SceneObject("Bullet") { bullet }),
                new SceneObject("Arrow") { bubble.arrow },
            },
        };

        static Text Column() => new("", TextSize) { Font = Fonts.Speech, Color = PaperWord.Ink, Align = Anchor.TopLeft };

        static Sprite[] Drawings(string name, Vector2 pivot) =>
            [.. Enumerable.Range(1, Variants).Select(i => new Sprite(Art, $"{name}-{i}", pivot))];
    }

    /// <summary>Breaks a text into lines that fit, in letters so small that there are not too many of them.</summary>
    public string GetNormalizedText(string text)
    {
        var deaths = $"<size=15> </size><font=\"{Fonts.Numbers.Name}\"><b><size=36><line-height=1>"
            + $"{PlayerData.Data.DeathCount(PlayerId.Any)}</size></b></font><size=15> </size>";
        // The split comes before the replacement because the markup for the count has spaces of
        // its own and would be torn apart. Empty entries are dropped, so the text's own line
        // breaks and double spaces do not survive.
        string[] words = [.. text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(word => word.Replace(Deaths, deaths))];
        // Each pass breaks the whole text anew, one size smaller than the last. The size that fits
        // stays on mainText, which is how the caller gets it.
        for (mainText.Size = TextSize; ; mainText.Size--)
        {
            List<string> lines = [];
            foreach (var word in words)
            {
                // mainText serves as the ruler here, so its value is spoilt and the caller has to
                // set it again. A word too wide for any line still gets one to itself.
                mainText.Value = $"{lines.LastOrDefault()} {word}";
                if (lines.Count > 0 && mainText.PreferredWidth <= maxWidth)
                    lines[^1] = mainText.Value;
                else
                    lines.Add(word);
            }
            // A negative maxLines takes the first pass. At size 15 the lines are taken even if
            // there are too many, which ends the loop.
            if (maxLines < 0 || lines.Count <= maxLines || mainText.Size <= SmallestText)
                return string.Join('\n', lines);
        }
    }

    private void SetLine(string text)
    {
        (mainText.Value, columnTwoText.Value) = (StringVariantGenerator.Generate(GetNormalizedText(text)), "");
        // The extra 38 makes room for the arrow: on a card cut to its text, Animate puts it 30 to
        // the right of where the text ends.
        Cut(DEFAULT_PADDING, mainText.PreferredWidth + ArrowRoom);
    }

    private void SetChoices()
    {
        // An earlier line may have left mainText smaller, and the second column is not shrunk with
        // it.
        mainText.Size = TextSize;
        (mainText.Value, columnTwoText.Value) = (Column(listItems.Take(choicesPerColumn)), Column(listItems.Skip(choicesPerColumn)));
        Cut(COLUMN_PADDING, mainText.PreferredWidth + (columnTwoText.Value == "" ? 0 : COLUMN_SPACING + columnTwoText.PreferredWidth));

        static string Column(IEnumerable<string> keys) => StringVariantGenerator.Generate(string.Join('\n', keys.Select(Words)));
    }

    /// <summary>The card's own 0, 0 is the tip of its tail.</summary>
    private void Cut(float leftPadding, float textWidth)
    {
        size = new(leftPadding + textWidth + DEFAULT_PADDING, mainText.PreferredHeight + 2 * DEFAULT_PADDING);
        // The tip sits 73 in from one edge, so a card of at least 146 keeps it from passing the
        // middle.
        size.X = MathF.Max(size.X, 2 * TAIL_POSITION_X);
        // The lower left corner as seen from the tip. A card 300 wide runs from -73 to 227 with
        // the tail on the left, and from -227 to 73 otherwise.
        var corner = new Vector2(tailOnTheLeft ? -TAIL_POSITION_X : TAIL_POSITION_X - size.X, TailHeight);
        var frame = (RectTransform)back.Transform;
        frame.SizeDelta = size;
        frame.LocalPosition = new(corner, 0);

        var textCorner = corner + new Vector2(leftPadding, size.Y - DEFAULT_PADDING);
        mainText.Transform.LocalPosition = new(textCorner, 0);
        columnTwoText.Transform.LocalPosition = new(textCorner.X + mainText.PreferredWidth + COLUMN_SPACING, textCorner.Y, 0);
        (tail.Sprite, arrow.Sprite) = (tailVariants.RandomChoice(), arrowVariants.RandomChoice());
        tail.Transform.SetScale(x: tailOnTheLeft ? -1 : 1);

        transform.Position = new(basePosition, 0);
        // Only the card is shifted, by up to 5 each way, so the bubble itself stays exactly on
        // basePosition.
        card.LocalPosition = new Vector3(Chance.Float(-1, 1), Chance.Float(-1, 1), 0) * MaxRandomOffset;
        age = 0;
    }

    /// <summary>It springs from the speaker's mouth and then sways like a card on a stick, while the arrow nudges on.</summary>
    private void Animate()
    {
        age += BrimbleTime.Delta;
        // The spring takes 0.2 seconds. The share is then held at 1, while age runs on for the
        // swaying below.
        var scale = EaseUtils.Ease(EaseUtils.EaseType.easeOutBack, 0.85f, 1, MathF.Min(1, age / 0.2f));
        card.SetScale(scale, scale);
        card.SetLocalEulerAngles(z: 0.35f * MathF.Sin(age * 1.7f));

        var place = currentChoiceIndex < 0
            ? back.Transform.LocalPosition.AsVector2() + new Vector2(size.X - DEFAULT_PADDING - 8, DEFAULT_PADDING + 14)
            : BesideChoice(currentChoiceIndex);
        arrow.Enabled = IsListening;
        arrow.Transform.LocalPosition = new(place.X + 3 * MathF.Sin(age * 9), place.Y, 0);
        for (var i = 0; i < bullets.Length; i++)
        {
            // The arrow stands in for the marked answer's bullet, but only while it is shown;
            // until then the bullet stays. A line has no answers, so all bullets go.
            bullets[i].Enabled = i < listItems.Length && (i != currentChoiceIndex || !IsListening);
            if (bullets[i].Enabled)
                bullets[i].Transform.LocalPosition = new(BesideChoice(i), 0);
        }
    }

    private Vector2 BesideChoice(int i)
    {
        // The divisor is the number of rows in the first column, at least 1 because callers pass
        // the index of an existing answer. With 5 answers there are 3 rows, and answer 4 lies 1.5
        // rows down the second column.
        var rowHeight = mainText.PreferredHeight / Math.Min(listItems.Length, choicesPerColumn);
        var column = i < choicesPerColumn ? mainText : columnTwoText;
        return column.Transform.LocalPosition.AsVector2() - new Vector2(19, (i % choicesPerColumn + 0.5f) * rowHeight);
    }
}
