/*
 * Puts the results scene together: sun, theatre, title, winners on their drums, sheet, hint, and
 * last the object with the WinScreen that runs it. Objects first makes the parts and links them to
 * one WinScreen, then yields them; SheetOf adds the tickers and the grade display to that same
 * screen. Both groups of winners are built each time, and WinScreen activates the one that fits
 * the number of players.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;

namespace Game;

/// <summary>The prize-giving: heroes on a drum, and beside them the sheet with their sums.</summary>
public sealed partial class ResultsScene() : Scene(nameof(Scenes.scene_win))
{
    /// <summary>
    /// Has to stand before Victory, whose initializer reads it: static fields are set in the order
    /// they are written.
    /// </summary>
    private static readonly PaperWord Word = new(Localization.Translate("ResultsTitle").text);

    /// <summary>
    /// WinScreen.WhenCreated tosses pickedA, which decides whether the letters jump in or the whole
    /// title drops. Either way ends in Wave.
    /// </summary>
    private static readonly AnimatorScript Victory = new("Victory", bools: "pickedA")
    {
        { "Choose", On("pickedA", "Jump"), On("!pickedA", "Drop") },
        { "Jump", Once(1.6, Word.JumpIn(0.7, 0.07)), On("end", "Wave") },
        { "Drop", Once(1.6, Y(Fall, TitleHeight, 0.6f, late: 0.6f)), On("end", "Wave") },
        { "Wave", Loop(2.4, Sway(Word.Letters, 4), Bob(Word.Letters, 7)) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var sun = new SceneObject("Sun", y: -60, scale: 2)
        {
            new SpriteRenderer
            {
                Sprite = new("FrontEnd/Results/Art/sun.svg", paper: false), SortingLayer = nameof(SpriteLayer.Background), Order = -1,
            },
        };
        var title = new SceneObject("Title", -306, TitleHeight, scale: 0.6f)
        {
            new Animator(Victory),
            new Puppet(Word.Drawing) { SortingLayer = nameof(SpriteLayer.Effects) },
        };
        var next = BrimbleGlyph.HintForAll(BrimbleButton.Accept, "ResultsContinue");
        // These waits replace WinScreen's longer defaults; advanceDelay is left at its 10 s.
        var screen = new WinScreen
        {
            introDelay = 1.6f, talliesDelay = 0.25f, gradeDelay = 0.6f,
            Background = sun.Transform, title = title.Get<Animator>()!, continuePrompt = next,
        };
        SceneObject[] winners =
        [
            HeroPuppet.Brimble(-300, -212, 1, WinnerPuppet.Script, withFlowers: true),
            HeroPuppet.Tolvar(-412, -220, 0.8f, WinnerPuppet.Script, withCan: true),
            HeroPuppet.Brimble(-222, -222, 0.8f, WinnerPuppet.Script, withFlowers: true),
        ];
        // Holds the heroes of both groups, so the grade display sets Joy without asking which
        // group is shown.
        Animator[] heroes = [.. winners.Select(static hero => hero.Get<Animator>()!)];
        winners[0].Add(new WinScreenCharacterAnimation { results = heroes[0] });
        // One component serves the pair. It sits on Brimble, whose rounds time the blinks of both;
        // a second one on Tolvar would count them twice.
        winners[2].Add(new WinScreenCharacterAnimation { results = heroes[2], second = heroes[1] });
        screen.OnePlayerBrimble = new("One player") { Drum("one", -300, -222), winners[0] };
        screen.TwoPlayerBrimbleTolvar = new("Two players") { Drum("two", -310, -230), winners[1], winners[2] };

        yield return Theatre.View();
        yield return sun;
        yield return Theatre.Template(only: "boards curtain-left curtain-right valance");
        yield return title;
        yield return screen.OnePlayerBrimble;
        yield return screen.TwoPlayerBrimbleTolvar;
        yield return SheetOf(screen, heroes);
        yield return new("Hint", new RectTransform(-305, -333))
        {
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.UI) }, next,
        };
        yield return new("Results")
        {
            screen,
            new AudioManagerComponent(ResultsSounds.All) { bgmSources = [new(new Sound("FrontEnd/Results/Music/results.ogg"))] },
        };
    }

    private static SceneObject Drum(string size, float x, float y) => new("Drum", x, y)
    {
        new Animator(new AnimatorScript("Drum") { { "Stand", Loop(1, Swap("drum", size)) } }),
        new Puppet("FrontEnd/Results/Art/drum.svg"),
    };
}
