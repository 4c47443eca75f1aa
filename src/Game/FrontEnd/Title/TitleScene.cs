/*
 * Assembles the title scene and hands StartScreen the parts it works with: the fader, the maker's
 * board, the limelight and the animators of the cast. Objects makes those parts first and yields
 * them afterwards, so that StartScreen holds the very instances that stand in the scene. The
 * board's Hang state has no transition, so it sways until code outside its script starts Logo,
 * whose end leads on to Up. The orders Dark, Sign and Front decide what the darkness covers.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;

namespace Game;

/// <summary>The title hangs on strings over the stage.</summary>
public sealed class TitleScene() : Scene(nameof(Scenes.scene_title))
{
    private const string Board = "FrontEnd/Title/Art/presents.svg";

    // The stage lies in the dark at first, but not the curtain, nor the maker's sign.
    private const int Dark = 1, Sign = 2, Front = 10;

    /// <summary>
    /// The objects that StartScreen refers to have to be made before the first yield, because its
    /// initializer already reads their animators.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects()
    {
        // A single white pixel, tinted by Color and stretched by the scale of the object that
        // carries it.
        var fader = new SpriteRenderer
        {
            Sprite = new("Dark", 1, 1, [Color.White]), Color = Color.Hex("#0c131a"),
            SortingLayer = nameof(SpriteLayer.Background), Order = Dark,
        };
        var presents = Presents();
        // Inactive from the start; StartScreen gets the reference to it.
        var limelight = new SceneObject("Between the heroes", y: -145, active: false) { new Limelight() };
        // Each of these needs an Animator, as the selection below takes it without a check. The
        // scripts of the sign, the heroes and the prompt all declare the triggers Enter and Cheer,
        // so the cast can be driven alike.
        SceneObject[] cast = [TitleSign.Title(), TitleHeroes.Tolvar(), TitleHeroes.Brimble(), Prompt()];

        yield return new("Title")
        {
            new StartScreen
            {
                fader = fader,
                ferrowSplash = presents.Get<Animator>()!,
                limelight = limelight,
                cast = [.. cast.Select(static actor => actor.Get<Animator>()!)],
            },
            new AudioManagerComponent(FrontEndSounds.All, TitleSounds.All),
        };
        yield return Theatre.View();
        yield return Theatre.Template(without: Theatre.Drapery);
        // The theatre is yielded in two halves, so that the drapery alone gets order 10, above
        // Dark at 1 and the board's pieces at 2 and 3.
        yield return Theatre.Template(only: Theatre.Drapery, order: Front);
        yield return limelight;
        yield return presents;
        foreach (var actor in cast)
            yield return actor;
        yield return new("Lights", y: -8) { new Puppet("FrontEnd/Art/footlights.svg") { SortingLayer = nameof(SpriteLayer.Foreground) } };
        // Scaled to twice the width in both directions, the pixel covers the view with room to
        // spare.
        yield return new("Fader", scale: 2 * BrimbleStatics.WIDTH) { fader };
    }

    /// <summary>A board with the maker's name. What he does stands there once the lights are up.</summary>
    private static SceneObject Presents() => new("Presents", y: 70)
    {
        new Limelight(),
        new Animator(new AnimatorScript("Presents")
        {
            { "Hang", Loop(4, Tilt(static time => 1.5f * MathF.Sin(time * MathF.Tau / 4))) },
            { "Logo", Once(1.2, Tilt(static time => 5 * MathF.Exp(-3 * time) * MathF.Sin(time * 9))), On("end", "Up") },
            { "Up", Once(0.22, Y(static time => EaseUtils.EaseInBack(70, 560, time / 0.22f))) },
        }),
        new SceneObject("Board")
        {
            OnSign(new(Board, "strings", paper: false), 0),
            OnSign(new(Board, "board"), 0),
            new SceneObject("Maker", y: 120, scale: 0.66f) { OnSign(new("FrontEnd/Splash/Art/ferrow.svg", "letters"), 1) },
            new SceneObject("Word", y: -58, scale: 0.5f) { OnSign(new(new PaperWord("presents", onCards: false).Drawing.Root), 1) },
        },
    };

    /// <summary>No puppet: one that fades needs a layer of its size, and making that would cost a frame just as the music begins.</summary>
    private static SceneObject OnSign(Sprite look, int order) => new(look.Name, look.Origin.X, look.Origin.Y)
    {
        new SpriteRenderer { Sprite = look, SortingLayer = nameof(SpriteLayer.Background), Order = Sign + order },
    };

    /// <summary>
    /// Size 0 hides the prompt until Enter. Breathe starts at sin 0, thus at size 1 where Come
    /// ends, and swings between 0.94 and 1.06 once a bar. Come listens for Cheer as well, so a
    /// press while the prompt still grows also sends it away.
    /// </summary>
    private static SceneObject Prompt() => new("Prompt", y: -322)
    {
        new Animator(new AnimatorScript("Prompt", triggers: "Enter Cheer")
        {
            { "Away", Loop(1, Size(static _ => 0)), On("Enter", "Come") },
            { "Come", Once(0.4, Size(0, 1, 0.4f)), On("end", "Breathe"), On("Cheer", "Go") },
            {
                "Breathe",
                Loop(TitleHeroes.Bar, Size(static time => 1 + 0.06f * MathF.Sin(time / (float)TitleHeroes.Bar * MathF.Tau))),
                On("Cheer", "Go")
            },
            { "Go", Once(0.25, Size(static time => EaseUtils.EaseInBack(1, 0, time / 0.25f))) },
        }),
        new Puppet("FrontEnd/Title/Art/invitation.svg") { SortingLayer = nameof(SpriteLayer.UI) },
        new SceneObject("Text", y: 7)
        {
            new Text { Size = 30, Color = PaperWord.Cream, SortingLayer = nameof(SpriteLayer.UI), Order = 1 },
            new LocalizationHelper("TitlePressAnyButton"),
        },
    };
}
