/*
 * Builds the score sheet as a tree of scene objects and, in the same pass, fills the WinScreen's
 * fields with the tickers, grade display and note it has just made. SheetOf puts together what
 * Line, StarOf, Note and Banner make. Apart from Paper, which plays at once, the animator scripts
 * wait for a trigger from another class: WinScreenTicker sets MakeBigTally and OnAppear,
 * WinScreenGradeDisplay sets MakeBig, Circle and OnBanner. These names are plain strings, so both
 * sides must change together.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;
using static Game.LocalizationHelper;
using TickerType = Game.WinScreenTicker.TickerType;

namespace Game;

/// <content>The sheet: five lines, a grade in a red circle, and what is stuck across it if that is a record.</content>
public sealed partial class ResultsScene
{
    private const string Art = "FrontEnd/Results/Art/results.svg";
    private const float TitleHeight = 226, Fall = 700;
    /// <summary>
    /// Row n lies at 206 - 58 * n, so the five lines run from 206 (time) down to -26 (difficulty),
    /// with the grade below them at -178.
    /// </summary>
    private const float TopRow = 206, BetweenRows = 58, Icons = -206, Labels = -168, Values = 226, Stars = 164, Grades = -178;

    private static readonly AnimatorScript Paper = new("Sheet")
    {
        { "Arrive", Once(1, Y(Fall, -12, 0.45f, late: 0.5f)) },
    };

    /// <summary>
    /// Rest has no clip, so a value keeps its normal size until WinScreenTicker.Finish sets the
    /// trigger; Big then shrinks it from 1.7 back to 1.
    /// </summary>
    private static readonly AnimatorScript Tally = new("Tally", triggers: "MakeBigTally")
    {
        { "Rest", On("MakeBigTally", "Big") },
        { "Big", Once(0.25, Size(1.7f, 1, 0.25f)) },
    };

    /// <summary>
    /// The loop at size 0 keeps a star unseen, so one that the difficulty does not earn never
    /// shows.
    /// </summary>
    private static readonly AnimatorScript Star = new("Star", triggers: "OnAppear")
    {
        { "Away", Loop(1, Size(static _ => 0)), On("OnAppear", "Come") },
        { "Come", Once(0.3, Size(2.2f, 1, 0.3f), Tilt(140, 0, 0.3f)) },
    };

    // Down on the paper within three frames, and trembling.
    private static readonly AnimatorScript Stamp = new("Stamp", triggers: "MakeBig")
    {
        { "Rest", On("MakeBig", "Big") },
        {
            "Big",
            Once(0.5, Size(static time => time < 0.05f ? 2.2f - 24 * time : EaseUtils.EaseOutElastic(0.86f, 1, (time - 0.05f) / 0.45f)))
        },
    };

    private static readonly AnimatorScript Chalk = new("Chalk", triggers: "Circle")
    {
        { "Away", Loop(1, Hide("circle")), On("Circle", "Draw") },
        { "Draw", Once(0.28, Stroke(0), Stroke(1), Stroke(2), Stroke(3)) },
    };

    /// <summary>
    /// Each stroke starts 0.07 s after the one before, at 0, 0.07, 0.14 and 0.21, so circle-1 to
    /// circle-4 just fill the 0.28 s of Draw.
    /// </summary>
    private static Act Stroke(int number) => Cut(0.07 * number, Show("circle"), Swap("circle", $"circle-{number + 1}"));

    /// <summary>
    /// Must run before the screen is created, because WinScreen.SetUp writes to the tickers, the
    /// note and the grade display made here.
    /// </summary>
    private static SceneObject SheetOf(WinScreen screen, Animator[] heroes)
    {
        var stars = new[] { StarOf(0), StarOf(1), StarOf(2) };
        var super = Line(3, "ResultsMenuSuper", screen.superMeterTicker = new() { tickerType = TickerType.Score });
        // The label's own helper is given a picture besides its text, so that one ApplyTranslation
        // in WinScreen.SetUp can reach both when coins replace cards. The picture hangs in an
        // object of its own, level with row 3.
        var (earned, earnings) = (super.GetInChildren<LocalizationHelper>()!, new Image());
        (earned.textComponent, earned.imageComponent) = (earned.Get<Text>(), earnings);
        screen.spiritStockLabelLocalizationHelper = earned;
        screen.difficultyTicker = new() { tickerType = TickerType.Stars, stars = [.. stars.Select(static star => star.Get<Animator>()!)] };
        screen.tryRegular = Note("ResultsTryRegular");

        var (best, grade, circle) = (new Text(" –", 26) { Color = PaperWord.Ink, Align = Anchor.Left }, new Puppet(), new Animator(Chalk));
        var (record, golly) = (Banner("record", "ResultsRecord"), Banner("golly", "ResultsGolly"));
        var labels = new SceneObject("Grade labels")
        {
            new CanvasGroup(),
            Label("ResultsMenuGrade", -110, -150, 36),
            Label("ResultsMenuBest", -110, -206, 26, align: Anchor.Right),
            new SceneObject("Best", -110, -206) { best },
        };
        screen.gradeDisplay = new()
        {
            text = grade, circle = circle, topGradeValue = best, heroes = heroes,
            fading = [labels.Get<CanvasGroup>()!, screen.tryRegular.Get<CanvasGroup>()!],
            recordBanner = record.Get<Animator>()!, gollyBanner = golly.Get<Animator>()!,
        };
        return new("Sheet", new RectTransform(262, Fall))
        {
            screen.gradeDisplay,
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.UI) },
            new Animator(Paper),
            new SceneObject("Paper") { new Puppet(Art, without: "circle") },
            Line(0, "ResultsMenuTime", screen.timeTicker = new() { tickerType = TickerType.Time }),
            Line(1, "ResultsMenuHits", screen.hitsTicker = new() { tickerType = TickerType.Health }),
            Line(2, "ResultsMenuParries", screen.parriesTicker = new() { tickerType = TickerType.Score }),
            super,
            new SceneObject("Cards or coins", Icons, TopRow - 3 * BetweenRows) { earnings },
            Line(4, "ResultsMenuDifficulty", screen.difficultyTicker),
            stars[0],
            stars[1],
            stars[2],
            labels,
            new SceneObject("Circle") { new Puppet(Art, only: "circle"), circle },
            new SceneObject("Grade", 120, Grades, scale: 0.9f) { new SceneObject("Stamp") { grade, new Animator(Stamp) } },
            record,
            golly,
            screen.tryRegular,
        };
    }

    private static SceneObject Line(int number, string key, WinScreenTicker ticker)
    {
        var value = new Text { Size = 38, Color = PaperWord.Ink, Align = Anchor.Right };
        // The difficulty line gets a value object too, but its ticker is not told of it: valueText
        // stays null there, and the stars do the showing.
        if (ticker.tickerType != TickerType.Stars)
            ticker.valueText = value;
        return new(key, y: TopRow - BetweenRows * number)
        {
            ticker,
            Label(key, Labels, 0, 34, align: Anchor.Left),
            new SceneObject("Value", Values) { value, new Animator(Tally) },
        };
    }

    private static SceneObject StarOf(int number)
    {
        // Star 1 is in the middle at x = 164, with stars 0 and 2 at 122 and 206, in row 4.
        var (x, y) = (Stars + 42 * (number - 1), TopRow - 4 * BetweenRows);
        // Look is moved back by the star's own place, which puts the drawing at the sheet's
        // origin, while size and tilt still pivot on the star itself.
        return new($"Star {number}", x, y)
        {
            new Animator(Star),
            new SceneObject("Look", -x, -y) { new Puppet(Art, only: $"star-{number}") },
        };
    }

    private static SceneObject Note(string key) => new("Note", new RectTransform(-568, 140, angle: -3))
    {
        new CanvasGroup(),
        new Image(new("FrontEnd/Results/Art/note.svg")),
        Label(key, 0, -3, 25),
    };

    /// <summary>Slaps itself across the sheet.</summary>
    private static SceneObject Banner(string part, string key) => new(part, -138, Grades)
    {
        new Animator(new AnimatorScript(part, triggers: "OnBanner")
        {
            { "Away", Loop(1, Size(static _ => 0)), On("OnBanner", char.ToUpperInvariant(part[0]) + part[1..]) },
            {
                char.ToUpperInvariant(part[0]) + part[1..],
                Once(1.2, Size(0, 1, 0.25f), Tilt(static time => -7 + 14 * MathF.Exp(-4 * time) * MathF.Cos(time * 22))),
                On("end", "Stay")
            },
            { "Stay" },
        }),
        new Puppet("FrontEnd/Results/Art/praise.svg", only: part),
        new SceneObject("Word", scale: 0.42f) { new Puppet(new PaperWord(Localization.Translate(key).text, onCards: false).Drawing) },
    };
}
