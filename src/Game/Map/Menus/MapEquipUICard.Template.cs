/*
 * Builds the scene tree of one trunk. Template makes the four faces and hangs them in the
 * container that the card turns, the lid facing forward and the other three mirrored behind it.
 * Lid, Tray and Checklist each fill the fields of the face they are given and return the scene
 * objects that show those same texts and icons, so the face can later change what is seen through
 * its fields. Coordinates count from the middle of the card, with y upwards.
 */
using static Stage.Clip;

namespace Game;

public sealed partial class MapEquipUICard
{
    private const string Art = "Map/Menus/Art/trunk.svg";
    private const float KeysY = -318;

    private static readonly Color Red = Color.Hex("#b9413f"), Teal = Color.Hex("#2f7d79");

    private static readonly AnimatorScript Posing = new("Owner") { { "Idle", Loop(2.4, HeroPuppet.Waiting) } };

    private static readonly AnimatorScript Eager = new("Owner, packed")
    {
        {
            "Idle",
            Loop(0.7,
                Reach("hand-back", -104, 100), Reach("hand-front", 116, 104), Swap("eyes", "happy"), Swap("mouth", "grin"),
                Bob("body", 10), Sway("head", 4), Sway("cap-tip", 10), Sway("hand-back hand-front", 16))
        },
    };

    internal static MapEquipUICard Template(PlayerId player)
    {
        var card = new MapEquipUICard { front = new(), backSelect = new(), backReady = new(), checkList = new() };
        var hero = player == PlayerId.PlayerOne ? "brimble" : "tolvar";
        var trayKeys = BrimbleGlyph.Hints(player, KeysY, (BrimbleButton.Accept, "EquipWear"), (BrimbleButton.Cancel, "EquipBack"));
        // The first child is the hint for Accept, since that pair is listed first above; another
        // order would hand the tray the wrong hint.
        card.backSelect.takeHint = trayKeys.Transform.Children[0].SceneObject;
        var container = new SceneObject("Container", y: 10)
        {
            new SceneObject("Front", new RectTransform())
            {
                card.front, new CanvasGroup(), Piece($"lid-{hero}"), Piece("labels"), Owner(player, -22, 0.82f, Posing), Lid(card.front),
                BrimbleGlyph.Hints(player, KeysY, (BrimbleButton.Accept, "EquipOpen"), (BrimbleButton.Cancel, "EquipDone")),
            },
            BackOf(card.backSelect, Tray(card.backSelect, player), trayKeys),
            BackOf(card.backReady, Packed(player), BrimbleGlyph.Hints(player, KeysY, (BrimbleButton.Accept, "EquipAgain"))),
            BackOf(card.checkList, Checklist(card.checkList), BrimbleGlyph.Hints(player, KeysY, (BrimbleButton.Cancel, "EquipBack"))),
        };
        // Only the container turns about y. The outer object, made next, takes the slide and the
        // roll, so the two movements do not disturb each other.
        card.container = container.Transform;
        return new SceneObject($"{player}", new RectTransform()) { card, container }.Get<MapEquipUICard>()!;

        // Mirrored, as it is seen through the turned card
        SceneObject BackOf(AbstractMapEquipUICardSide face, SceneObject[] content, SceneObject keys) =>
            new(face.GetType().Name, new RectTransform { LocalScale = new(-1, 1, 1) })
            {
                // Hidden until the card turns. The CanvasGroup has to be beside the face, which
                // looks for it on its own object when it is shown or hidden.
                face, new CanvasGroup { Alpha = 0 }, Piece($"lining-{hero}"), content, keys,
            };
    }

    private static SceneObject[] Lid(MapEquipUICardFront front)
    {
        const float between = 102;
        // The four slots in the order of the enum, then the checklist: five names, and one icon
        // for each.
        string[] names = [.. Enum.GetValues<Slot>().Select(NameOf), Localization.Translate("EquipList").text];
        front.icons = [.. names.Select(static _ => new MapEquipUICardFrontIcon())];
        // The last icon stands for the checklist, not a slot, so it gets a picture of its own
        // here. The slot icons have none yet.
        front.icons[^1].iconImage.Sprite = new(Art, "list");
        front.cursor = MapEquipUICursor.Template(new(Art, "cursor"));
        front.title = new() { Size = 31, Color = PaperWord.Ink, ShrinksToFit = true };
        // Taking 2 from the index centres the five: x = -204, -102, 0, 102 and 204. Each name is
        // as wide as the step, so neighbours do not run into each other.
        return
        [
            front.cursor.SceneObject,
            .. front.icons.Select(static (icon, i) => icon.At(between * (i - 2), -115)),
            .. names.Select(static (name, i) => Words(new(name, 18) { Color = PaperWord.Cream }, between * (i - 2), -180, between)),
            Words(front.title, 0, -238, 380),
        ];
    }

    private static SceneObject[] Tray(MapEquipUICardBackSelect tray, PlayerId player)
    {
        const int columns = MapEquipUICardBackSelect.Columns;
        (tray.normalIcons, tray.superIcons) = (IconsOf(MapEquipUICardBackSelect.WEAPONS), IconsOf(MapEquipUICardBackSelect.SUPERS));

        // Asked for now, so that they are cut with the map.
        Array.ForEach([.. MapEquipUICardBackSelect.CHARMS, Charm.None], static (Enum charm) => WeaponProperties.GetIcon(charm));
        (tray.iconsBack, tray.superIconsBack, tray.parcel) = (Piece("tray"), Piece("tray-of-three"), new(Art, "parcel"));
        (tray.roundStitches, tray.tagStitches) = (Stitches("round"), Stitches("tag"));
        tray.cursor = MapEquipUICursor.Template(new(Art, "cursor"));
        // The pin keeps its distance from an icon's middle, 38 to the right and 32 down, so both
        // cursors can mark the same icon and be seen.
        tray.selectionCursor = MapEquipUICursor.Template(new(Art, "pin"), new(38, -32));
        tray.headerText = new() { Size = 32, Color = PaperWord.Cream };
        tray.titleText = new() { Size = 36, Color = Red, ShrinksToFit = true };
        tray.exText = new() { Size = 23, Color = Teal, ShrinksToFit = true };
        tray.descriptionText = new() { Size = 24, Color = PaperWord.Ink, Align = Anchor.Top, Wraps = true, ShrinksToFit = true };
        // Index i fills the rows from left to right. With three columns, icon 4 is in column 1 of
        // row 1, at x = 133 * (1 - 1) = 0 and y = 136 - 120 = 16. Subtracting 1 centres three
        // columns, no other number. The supers have a single row at 76, halfway between the first
        // two.
        return
        [
            Piece("ribbon", y: 232),
            Words(tray.headerText, 0, 232, 260),
            new("Previous", new RectTransform(-185, 232)) { BrimbleGlyph.Template(BrimbleButton.PreviousPage, player) },
            new("Next", new RectTransform(185, 232)) { BrimbleGlyph.Template(BrimbleButton.NextPage, player) },
            tray.iconsBack,
            tray.superIconsBack,
            tray.cursor.SceneObject,
            .. tray.normalIcons.Select(static (icon, i) => icon.At(133 * (i % columns - 1), 136 - 120 * (i / columns))),
            .. tray.superIcons.Select(static (icon, i) => icon.At(133 * (i - 1), 76)),
            tray.selectionCursor.SceneObject,
            Words(tray.titleText, 0, -80, 460),
            Words(tray.exText, 0, -119, 460),
            Words(tray.descriptionText, 0, -196, 440, 100),
        ];

        static Sprite[] Stitches(string id) =>
            [.. Enumerable.Range(1, 4).Select(i => new Sprite("Map/Menus/Art/stitches.svg", $"{id}-{i}", paper: false))];

        static MapEquipUICardBackSelectIcon[] IconsOf(Enum[] items) =>
            [.. items.Select(static item => new MapEquipUICardBackSelectIcon { iconImage = new(WeaponProperties.GetIcon(item)!) })];
    }

    private static SceneObject[] Packed(PlayerId player) =>
    [
        Owner(player, -168, 1.1f, Eager),
        Piece("ribbon", y: 226),
        LocalizationHelper.Label("EquipReady", 0, 226, 32, PaperWord.Cream),
        LocalizationHelper.Label("EquipWaiting", 0, -208, 26),
    ];

    private static SceneObject[] Checklist(MapEquipUIChecklist list)
    {
        // The last page is the finale, which has rows of its own; the others share one set.
        var (pages, finale) = (MapEquipUIChecklist.Pages, MapEquipUIChecklist.Pages[^1].Length);
        (list.darkTab, list.lightTab) = (new(Art, "tab-dark"), new(Art, "tab-light"));
        list.cursor = MapEquipUICursor.Template(new(Art, "tab-cursor"), new(0, -30));
        list.finaleImages = Piece("cards", 140, 40);
        // Taking 1.5 centres four tabs: x = -183, -61, 61 and 183.
        list.worldSelectionIcons = [.. MapEquipUIChecklist.worldPaths.Select(static (key, i) => Tab(key, 122 * (i - 1.5f)))];
        // As many rows as the longest of the other pages needs, so each page fits and a shorter
        // one leaves rows over. They go down in steps of 46: 156, 110, 64.
        list.checklistItems = [.. Enumerable.Range(0, pages[..^1].Max(static page => page.Length)).Select(static i => Row(156 - 46 * i))];
        // Spreads the rows evenly from 164 down to -216, however many there are; eleven would be
        // 38 apart. It takes at least two, as the step divides by one less than their number. All
        // but the last LastRows are mini bosses.
        list.finaleItems = [.. Enumerable.Range(0, finale)
            .Select(i => Row(164 - 380f / (finale - 1) * i, isMiniBoss: i < finale - MapEquipUIChecklist.LastRows))];
        return
        [
            list.cursor.SceneObject,
            list.finaleImages,
            .. list.worldSelectionIcons.Select(static tab => tab.SceneObject),
            .. list.checklistItems.Concat(list.finaleItems).Select(static row => row.SceneObject),
        ];
    }

    private static MapEquipUICardChecklistIcon Tab(string key, float x)
    {
        var tab = new MapEquipUICardChecklistIcon { iconText = new(Localization.Translate(key).text, 20) { ShrinksToFit = true } };
        return new SceneObject(key, x, 226) { tab, tab.iconImage, Words(tab.iconText, 0, 0, 98) }.Get<MapEquipUICardChecklistIcon>()!;
    }

    private static MapEquipUIChecklistItem Row(float y, bool isMiniBoss = false)
    {
        // The text box is placed by its middle, so this keeps its left edge at -204 for any width;
        // a width of 300 would put the middle at -54.
        const float width = MapEquipUIChecklistItem.lineWidth, middle = width / 2 - 204;
        var row = new MapEquipUIChecklistItem
        {
            isVizePalaceMiniBoss = isMiniBoss,
            descriptionText = new() { Size = 23, Color = MapEquipUIChecklist.darkText, Align = Anchor.Left, ShrinksToFit = true },
            leaderDotText = new() { Size = 23, Color = MapEquipUIChecklist.disabledText, Align = Anchor.Right },
            gradeText = new() { Size = 25, Color = Red },
            timeText = new() { Size = 23, Color = MapEquipUIChecklist.darkText, ShrinksToFit = true },
            checkBox = new(new(Art, "box")),
            checkMark = new(new(Art, "tick")),
            checkMarkHard = new(new(Art, "star")),
        };
        // The three marks lie on one spot, and the description and the dots share one strip, one
        // set from the left and the other from the right.
        return new SceneObject("Row", y: y)
        {
            row,
            new[] { row.checkBox, row.checkMark, row.checkMarkHard }.Select(static mark => new SceneObject("Mark", -227) { mark }),
            Words(row.descriptionText, middle, 0, width),
            Words(row.leaderDotText, middle, 0, width),
            Words(row.gradeText, 142, 0, 50),
            Words(row.timeText, 206, 0, 70),
        }.Get<MapEquipUIChecklistItem>()!;
    }

    private static SceneObject Owner(PlayerId player, float y, float scale, AnimatorScript script) =>
        player == PlayerId.PlayerOne ? HeroPuppet.Brimble(0, y, scale, script) : HeroPuppet.Tolvar(0, y, scale, script);

    private static SceneObject Piece(string id, float x = 0, float y = 0) => new(id, x, y) { new Puppet(Art, only: id) };

    private static SceneObject Words(Text text, float x, float y, float width, float height = 48) =>
        new("Words", new RectTransform(x, y, width, height)) { text };
}
