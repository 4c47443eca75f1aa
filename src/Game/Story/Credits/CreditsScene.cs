/*
 * Builds the credits: a picture page for either ending, the music for both, and a column of texts
 * that CreditsScreen winds upwards over a sheet of paper. Objects puts it all together, Screen
 * fills the column from the table of texts, and Row, Gap and Players make its pieces.
 * CreditsCutscene chooses the page and starts the music.
 */
using static Game.StoryCast;
using static Game.StorySets;
using static Stage.Clip;

namespace Game;

/// <summary>A roll of paper runs between two rollers, in front of the book's last page.</summary>
public sealed class CreditsScene() : StoryScene(Scenes.scene_cutscene_credits)
{
    private const string Roll = "Story/Credits/Art/roll.svg";
    /// <summary>
    /// The window through which the column is seen; the scrolling ends when the column's last 720
    /// units fill it.
    /// </summary>
    private const float Width = 460, Height = 720;

    private static readonly Color Red = Color.Hex("#a3333a");

    /// <summary>Each has a text for its role, and one for who did it.</summary>
    private static readonly string[] Roles = ["Maker", "Window", "Pictures", "Typesetting", "Typeface", "Instruments", "Playback", "Tools"];

    private static readonly Clip Drudging = Clip.Loop(2.4,
        [.. Alive, Face("sad", "frown"), Clip.Reach("hand-back", -40, 70), Clip.Reach("hand-front", 80, 100), Clip.Sway("hand-front", 12)]);

    protected override IEnumerable<SceneObject> Objects()
    {
        SceneObject[] pages =
        [
            Picture("Good",
                Day, Plant("oak", -500, -140), Plant("fir", 510, -135), Confetti,
                Brimble(-430, Floor, 0.85f, Cheering), Tolvar(430, Floor, 0.85f, Cheering).Mirrored),
            Picture("Bad",
                RivalHouse, Devil(440, Floor, 0.62f, DevilPuppet.Laughing), Tolvar(-515, Floor + 30, 0.6f, Glum).Horned(),
                Brimble(-400, Floor, 0.66f, Drudging, "broom").Horned()),
        ];
        // Good and Bad must be the names that CreditsCutscene plays.
        var script = new AnimatorScript(Name) { { "Closed", Clip.Loop(1) }, { "Good", OpensAt("Good") }, { "Bad", OpensAt("Bad") } };
        var band = Band("Story/Credits/Music/credits.ogg");
        // One sound serves both entries of the list. Autoplay is off for either kind of music,
        // because CreditsCutscene starts it by hand after a second.
        var forever = new Sound("Story/Music/forever.ogg");
        (band.autoplayBGM, band.autoplayBGMPlaylist) = (false, false);
        band.bgmPlaylist = [new("forever", forever) { activatedManually = true }, new("forever again", forever)];
        // The drawing is split into paper and rollers so that the texts can run between the two.
        return
        [
            .. Tell(new CreditsCutscene(), script, band, pages),
            Prop.On(SpriteLayer.Effects, Roll, only: "paper"),
            Screen(),
            Prop.On(SpriteLayer.UI, Roll, only: "rollers"),
        ];
    }

    private static SceneObject Screen()
    {
        // Hung from the top, so that raising AnchoredPosition.Y from 0 moves the column up through
        // the window.
        var content = new RectTransform(0, 0, Width, anchor: Anchor.Top, pivot: Anchor.Top);
        var column = new SceneObject("Column", content)
        {
            new VerticalLayoutGroup { PaddingTop = 240, PaddingBottom = 300, Spacing = 8 },
            Row("CreditsTitle", 64, Red),
            Row("CreditsSubtitle", 28),
            Gap(260),
            Row("CreditsPlayersRole", 23, Red),
            Level.companyLevels.Chunk(2).Select(Players),
            Gap(84),
        };
        // A role needs two entries in the table, such as CreditsMakerRole and CreditsMaker. If one
        // is absent, Localization.Find logs a warning and its row gets no text.
        foreach (var role in Roles)
        {
            column.Add(Row($"Credits{role}Role", 23, Red));
            column.Add(Row($"Credits{role}", 29));
            column.Add(Gap(84));
        }
        column.Add(Gap(190));
        column.Add(Row("CreditsThanks", 44, Red));
        // CreditsScreen sits on the object that has the window's size, since it subtracts its own
        // height from the column's.
        return new("Credits", new RectTransform(0, 0, Width, Height))
        {
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Foreground) },
            new CreditsScreen { content = content, introDuration = 4, scrollSpeed = 60, outroDuration = 5 },
            column,
        };
    }

    /// <summary>One or two beside each other, with their names.</summary>
    private static SceneObject Players(Levels[] pair) => new("Players", new RectTransform(0, 0, Width, 168))
    {
        pair.Select((player, i) => new SceneObject($"{player}", new RectTransform((i - (pair.Length - 1) / 2f) * Width / 2))
        {
            // Two stand at x = -115 and 115, from (i - 0.5) * 460 / 2; one alone gets 0, the
            // middle.
            new SceneObject("Picture", new RectTransform(0, 22, scale: 0.5f))
            {
                // Taken once, in the language of the moment, while the name below is a
                // LocalizationHelper and can be filled anew.
                new Image(Localization.Translate($"{player}Selection").image!),
            },
            new SceneObject("Name", new RectTransform(0, -62, Width / 2 - 14, 34))
            {
                new Text { Size = 22, Color = PaperWord.Ink, ShrinksToFit = true }, new LocalizationHelper($"{player}"),
            },
        }),
    };

    private static SceneObject Row(string key, float size, Color? color = null) => new(key, new RectTransform(0, 0, Width))
    {
        new Text { Size = size, Color = color ?? PaperWord.Ink, Wraps = true },
        new LocalizationHelper(key),
    };

    /// <summary>
    /// Stands in the column only for its height.
    /// </summary>
    private static SceneObject Gap(float height) => new("Gap", new RectTransform(0, 0, Width, height));
}
