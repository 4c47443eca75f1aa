/*
 * Builds the level. Objects makes the host and the board, links them, and hands them over with the
 * sounds, the music and the hall. Board and Space lay out the row of cards from Track, which sets
 * the number, the order and the pictures of the spaces between start and end. Order numbers within
 * the Background layer give the depth, from the host through table and thread to the board. What
 * shows up only later, such as the jaws, the rising heart and the backs of the cards, is placed
 * now and hidden.
 */
using static Game.VizePalaceMainLevelGameManager;
using static Game.VizePalaceMainLevelGameManager.BoardSpaces;
using static Stage.Clip;
using Props = Game.VizePalaceMainPropPuppets;

namespace Game;

/// <summary>The host's own table, in a hall of card houses. The board is a row of cards along its front edge.</summary>
public sealed class VizePalaceMainScene() : LevelScene(Levels.VizePalaceMain)
{
    internal const string Art = "Levels/Palace/Main/Art/";

    private const string Music = "Levels/Palace/Main/Music/";

    private const float Ground = -200, Wing = 660;

    // High enough for the players' tickets below it
    private const float BoardHeight = -240, SpacePitch = 82;

    // The table is 20: the host stands behind it, and the board lies on it.
    private const int HostOrder = 18, BoardOrder = 22;

    /// <summary>A heart falls in each of the first three groups of three, so those must be rooms.</summary>
    internal static BoardSpaces[] Track =>
    [
        Chips, Cigar, Booze, FreeSpace, Rabbit, EightBall, FlyingHorse, FreeSpace, Domino, FlyingMemory, Roulette, Pachinko, StartOver,
    ];

    protected override IEnumerable<SceneObject> Objects()
    {
        // Each needs a reference to the other, so both must exist before the links can be set;
        // neither Host nor Board could do it alone.
        var (host, board) = (Host(), Board());
        (host.gameManager, board.zozoDire) = (board, host);
        // Host attaches the roots and the packs to him but not the jaws, so they are listed here
        // on their own. His animation switches them on through host.jaws.
        return OnFoot(new VizePalaceMainLevel(), VizePalaceMainSounds.All, null, Band(), Hall(), host, host.jaws, board);
    }

    /// <summary>
    /// The playlist track is marked as manual: it is StartZozoDireBattle that fades out the first
    /// piece and starts this one.
    /// </summary>
    private static SceneObject Band() => new("Band")
    {
        new AudioManagerComponent
        {
            channel = AudioManager.Channel.Level,
            bgmSources = [new(new Sound(Music + "house-rules.ogg"))],
            bgmPlaylist = [new("full_house", new Sound(Music + "full-house.ogg")) { activatedManually = true }],
        },
    };

    /// <summary>
    /// The thread gets order 21, which puts it over the table at 20 and under the board at 22.
    /// </summary>
    private static SceneObject Hall() => new("Hall")
    {
        PalaceSet.Wall(new(0.36f, 0.22f, 0.33f)),
        Scenery.Layer(Art + "hall.svg", 0, distance: 0.4f),
        Lamp(-400),
        Lamp(400),
        PalaceSet.Fans(),
        PalaceSet.Table(),
        new SceneObject("Thread", y: BoardHeight + 66) { Prop.Still(SpriteLayer.Background, Art + "thread.svg", BoardOrder - 1) },
        Scenery.Vignette(),
    };

    /// <summary>
    /// The length of the loop comes from the place: 3.6 s at -400 and 4.4 s at 400. The two lamps
    /// thus drift out of step instead of swinging as one.
    /// </summary>
    private static SceneObject Lamp(float x) => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "lamp.svg", x, 390, order: 5),
        new("Lamp") { { "Burn", Loop(4 + x / 1000, Sway("lamp", 1.5), Breathe(Several("flame", 3), 0.15, times: 7)) } });

    private static VizePalaceMainLevelZozoDire Host()
    {
        var look = Prop.On(
            SpriteLayer.Background, ZozoPuppet.Drawing, y: -378, scale: 1.36f, order: HostOrder,
            without: "hem leg-front leg-back foot-front foot-back");
        // The two cards are patterns: cards_cr calls Create on one of them for each card of a
        // march, at the root on the side he attacks from.
        var host = new VizePalaceMainLevelZozoDire
        {
            look = look.Get<Renderer>()!,
            leftRoot = Cast.Spot(-Wing, Ground),
            rightRoot = Cast.Spot(Wing, Ground),
            cardRegular = Card("card.svg"),
            cardPink = Card("pink-card.svg").Pink(),
            jaws = Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "jaws.svg", order: 50), Props.Jaws).Hidden(),
        };

        // Only his head counts, and it is above whoever stands on the table.
        return Cast.Figure(host, look, VizePalaceMainZozoPuppet.Script, "head").Shootable().With(
            new LevelBossDeathExploder { offset = new(0, 100), radius = 150 }, host.leftRoot, host.rightRoot,
            Prop.On(SpriteLayer.Enemies, Art + "packs.svg", y: Ground, order: 50));
    }

    /// <summary>They come out from behind the pack, and that must not hide a player at the wall.</summary>
    private static VizePalaceMainLevelCard Card(string drawing) => Cast.Shot(
        new VizePalaceMainLevelCard(), Prop.On(SpriteLayer.Enemies, Art + drawing), Props.Card,
        new BoxCollider { Size = new(78, 136), Offset = new(0, 68) });

    private static VizePalaceMainLevelGameManager Board()
    {
        // Place 0 is the start, Track[i] lies at place i + 1, and the end is at 14. An index into
        // allBoardSpaces is therefore one less than that of the same space in boardSpacesObj. The
        // name in lower case picks the drawing, so FreeSpace needs a piece called freespace in
        // spaces.svg. A kind is a room if SelectLevel finds a level for it.
        var board = new VizePalaceMainLevelGameManager
        {
            allBoardSpaces = Track,
            boardSpacesObj =
            [
                Space(0, "start"),
                .. Track.Select(static (kind, i) => Space(i + 1, $"{kind}".ToLowerInvariant(), isRoom: SelectLevel(kind) is not null)),
                Space(Track.Length + 1, "end", back: "end-lit"),
            ],
            vizeTemplate = Cast.Switch(new VizePalaceMainLevelVize(), Art + "die.svg", Props.Die, 46),
            pivotPoint1 = Cast.Spot(0, 0),
            marker = Cast.Acting(Prop.On(SpriteLayer.Background, Art + "marker.svg", order: 110), Props.Marker).Transform,
            heart = Cast.Acting(Prop.On(SpriteLayer.Effects, Art + "heart.svg"), Props.Rising).Hidden(),
            rules = Rules(),
        };
        return board.With([board.pivotPoint1, board.marker, board.heart, board.rules, .. board.boardSpacesObj]);
    }

    /// <summary>A card that stands on the table until the first roll.</summary>
    private static SceneObject Rules()
    {
        var card = Cast.Acting(Prop.On(SpriteLayer.Background, Art + "rules.svg", 462, Ground + 26, order: BoardOrder), Props.Rules);
        // The words lie one order above the card, at 23, or the card could cover them.
        card.Add(new SceneObject("Words", new RectTransform())
        {
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Background), Order = BoardOrder + 1 },
            LocalizationHelper.Label("VizePalaceRules", y: 252, size: 27),
            Rule("VizePalaceRuleDie", 190),
            Rule("VizePalaceRuleHeart", 121),
            Rule("VizePalaceRuleStartOver", 52),
        });
        return card;

        // The rows are 69 apart and 62 high, which leaves 7 between them. A longer text wraps and
        // shrinks to stay within its own row.
        static SceneObject Rule(string key, float y) => new(key, new RectTransform(32, y, 208, 62))
        {
            new Text { Size = 20, Color = PaperWord.Ink, Align = Anchor.Left, Wraps = true, ShrinksToFit = true },
            new LocalizationHelper(key),
        };
    }

    /// <summary>They lie on a shallow bow, none quite straight.</summary>
    private static VizePalaceMainLevelBoardSpace Space(int place, string picture, string back = "cleared", bool isRoom = false)
    {
        // With 13 entries in Track this runs from -7 to 7. The end of the angle, place * 5 % 3 -
        // 1, adds a tilt of -1, 0 or 1 that looks random but is the same each time. Place 0 comes
        // to x = -574, lies 9.8 higher than the middle card, and is turned by -2.8 - 1 = -3.8.
        var fromMiddle = place - (Track.Length + 1) / 2f;
        var space = new VizePalaceMainLevelBoardSpace
        {
            space = Piece(picture), clearSpace = Piece(back).Hidden(), Pivot = Cast.Spot(0, -30),
        };
        // Odds and heart are added to the face, not to the space itself, so they belong to the
        // side that clearSpace stands in for. On other spaces both fields stay unset.
        if (isRoom)
        {
            space.space.Add(space.odds = Piece("odds", BoardOrder + 1));
            space.space.Add(space.heartSpace = Cast.Acting(
                Prop.On(SpriteLayer.Background, Art + "heart.svg", 25, 36, order: BoardOrder + 1), Props.Beating).Hidden());
        }
        // The object takes in the component and its pieces, and Get then hands the component back,
        // because that is what the board keeps in its list.
        return new SceneObject(
            "Space", fromMiddle * SpacePitch, BoardHeight + fromMiddle * fromMiddle * 0.2f, angle: fromMiddle * 0.4f + place * 5 % 3 - 1)
        {
            space, space.space, space.clearSpace, space.Pivot.SceneObject,
        }.Get<VizePalaceMainLevelBoardSpace>()!;

        static SceneObject Piece(string id, int order = BoardOrder) =>
            Prop.On(SpriteLayer.Background, Art + "spaces.svg", order: order, only: id);
    }
}
