/*
 * Builds the shop scene in code: Objects yields the camera, the backdrop, the snail, two counters
 * and the object that runs the visit. Counter makes one player's drawer with its slate, its door
 * and a hidden Item for every one of the Wares, and gives those items one Sale and one dust effect
 * to share as templates. The shopkeeper and both counters are made first, because ShopScene must
 * be handed the same instances that stand in the scene. Places and drawing orders are settled
 * here; ShopScenePlayer and ShopSceneItem move things afterwards.
 */
using static Stage.Clip;

namespace Game;

/// <summary>Dusk under the rhubarb: a snail whose shell is the shop, with a drawer on either side.</summary>
public sealed class ShellShop() : Scene(nameof(Scenes.scene_shop))
{
    private const string Art = "FrontEnd/Shop/Art/", Drawer = Art + "drawer.svg", Purse = "Map/Menus/Art/purse.svg";
    /// <summary>
    /// Ids of parts in the drawings, separated by spaces, so that one clip can move several of
    /// them.
    /// </summary>
    private const string Smoke = "smoke-1 smoke-2 smoke-3", Fireflies = "glow-1 glow-2 glow-3";
    /// <summary>
    /// Counter mirrors DrawerX and DoorWay by its side: the first counter stands at x = -368 with
    /// its door open at -490 from its own centre, the second at 368 and 490.
    /// </summary>
    private const float DrawerX = 368, DrawerY = -140, DoorWay = 490, ShelfY = 74, BetweenItems = 94;

    // Together they cost every coin that there is.
    private static readonly Enum[] Wares =
    [
        Weapon.level_weapon_spreadshot, Weapon.level_weapon_homing, Weapon.level_weapon_bouncer, Weapon.level_weapon_charge,
        Weapon.level_weapon_boomerang,
        Charm.charm_health_up_1, Charm.charm_super_builder, Charm.charm_smoke_dash, Charm.charm_parry_plus, Charm.charm_parry_attack,
        Charm.charm_health_up_2,
    ];

    /// <summary>
    /// One entry is one place on the shelf, and the kind stays with the place. With nothing owned,
    /// two of the five weapons and three of the six charms are out, and the rest wait in the order
    /// of Wares.
    /// </summary>
    private static readonly ItemType[] Shelf = [ItemType.Weapon, ItemType.Weapon, ItemType.Charm, ItemType.Charm, ItemType.Charm];
    private static readonly Color Chalk = PaperWord.Cream, YellowChalk = Color.Hex("#f3c04b"), GreenChalk = Color.Hex("#b9cf5a");

    private static readonly AnimatorScript Evening = new("Rhubarb")
    {
        { "Idle", Loop(7, Sway("leaf-left leaf-right", 1.2), Sway("lantern", 4, times: 2), Dizzy(Fireflies, 22, times: 1)) },
    };

    private static readonly AnimatorScript Household = new("Shell")
    {
        { "Idle", Loop(6, Spin("minutes", -1), Breathe("awning", 0.015, times: 2), Play(Smoke, Rise)) },
    };

    /// <summary>
    /// The sine makes one whole turn in the loop of 5, reaching 2 at 1.25 and -2 at 3.75, so the
    /// end meets the start without a jerk. Both fives have to change together.
    /// </summary>
    private static readonly AnimatorScript Swinging = new("Sign")
    {
        { "Idle", Loop(5, Glide.Tilt(static time => 2 * MathF.Sin(time / 5 * MathF.Tau))) },
    };

    /// <summary>
    /// The tilt goes from -30 back to 0 when the loop restarts, so the turning looks unbroken only
    /// if the drawn rays repeat every 30 degrees.
    /// </summary>
    private static readonly AnimatorScript Turning = new("Rays") { { "Idle", Loop(1, Glide.Tilt(static time => -30 * time)) } };

    protected override IEnumerable<SceneObject> Objects()
    {
        var snail = new ShopScenePig();
        var (one, two) = (Counter(PlayerId.PlayerOne), Counter(PlayerId.PlayerTwo));
        yield return new("Camera", z: -10, tag: nameof(Tags.MainCamera)) { new Camera(), new Blur(), new BrimbleShopCamera() };
        yield return Prop.On(SpriteLayer.Background, Art + "dusk.svg");
        yield return new("Sign", new RectTransform(-516, 300))
        {
            Board(SpriteLayer.Background, 1),
            new Animator(Swinging),
            new SceneObject("Board") { new Puppet(Art + "sign.svg") },
            Words(new Text(Localization.Translate("Shop").text, 27) { Color = PaperWord.Ink, ShrinksToFit = true }, 0, -125, 206, 50),
        };
        yield return Cast.Acting(Prop.On(SpriteLayer.Background, Art + "rhubarb.svg", order: 2), Evening);
        yield return Cast.Acting(Prop.On(SpriteLayer.Background, Art + "shell.svg", order: 3), Household);

        // Seen where the second counter is missing
        yield return new("Spare drawer", new RectTransform(DrawerX, DrawerY))
        {
            Board(SpriteLayer.Background, 5),
            Piece("case"),
            Piece("door-tolvar"),
            new SceneObject("Notice", new RectTransform(0, -92, angle: -4))
            {
                Piece("notice"), LocalizationHelper.Label("ShopShut", size: 25),
            },
        };

        // Her body is behind the drawers, her hands are on them.
        const string hands = "hand-left hand-right";
        // Both puppets show the same drawing and split it by the same list of hands. The body's
        // order 4 lies between the shell's 3 and the spare drawer's 5, and the hands' order 1 in
        // the Player layer lies above the counters' 0.
        yield return new("Snail", y: 40)
        {
            snail,
            new Animator(ShopSnailPuppet.Script),
            new Puppet(ShopSnailPuppet.Drawing, without: hands) { SortingLayer = nameof(SpriteLayer.Background), Order = 4 },
            new Puppet(ShopSnailPuppet.Drawing, only: hands) { SortingLayer = nameof(SpriteLayer.Player), Order = 1 },
        };
        // One counter will do, as Counter gives both price texts the size 64.
        yield return TypeCase(one);
        yield return one.SceneObject;
        yield return two.SceneObject;
        // ShopScene.Open starts a counter only if its object is active, which the counter's own
        // WhenStarted decides, so the counters need to have started before Open runs.
        yield return new("Shop")
        {
            new ShopScene { playerOne = one, playerTwo = two, pig = snail },
            new AudioManagerComponent(ShopSounds.All) { bgmSources = [new(new Sound("FrontEnd/Shop/Music/shop.ogg"))] },
        };
    }

    private static ShopScenePlayer Counter(PlayerId player)
    {
        var (side, hero) = player == PlayerId.PlayerOne ? (-1, "brimble") : (1, "tolvar");
        // Made once for a counter and passed to its whole stock. The sale is not put into the
        // counter's object: it serves as a template that ShopSceneItem.Purchase copies.
        var (sale, poof, amount) = (Sale(), Effects.Dust(0.8f), new Text { Size = 30, Color = PaperWord.Ink });
        // The door is built where it stands open, because ShopScenePlayer.WhenCreated reads that
        // place before it shuts the door. The slots are centred on the third: i runs from 0 to 4,
        // which puts them at x = -188, -94, 0, 94 and 188.
        var counter = new ShopScenePlayer
        {
            player = player,
            door = Piece($"door-{hero}", side * DoorWay).Transform,
            slots = [.. Shelf.Select(static (type, i) => (type, new Vector2(BetweenItems * (i - 2), ShelfY)))],
            stock = [.. Wares.Select(ware => Item(ware, player, sale, poof))],
            displayNameText = new() { Size = 31, Color = YellowChalk, Align = Anchor.Left, ShrinksToFit = true },
            subText = new() { Size = 21, Color = GreenChalk, Align = Anchor.Left, ShrinksToFit = true },
            descriptionText = new() { Size = 21, Color = Chalk, Align = Anchor.TopLeft, Wraps = true, ShrinksToFit = true },
            priceText = new() { Size = 64, Color = Chalk },
            chalkCoin = new("Coin", new RectTransform(191, -116, scale: 0.75f)) { new Image(new(Purse, "coin")) },
            currencyText = amount,
            currencyCanvas = MapUICoins.Label(player, amount).Transform,
            openKeys = BrimbleGlyph.Hints(player, -198, (BrimbleButton.Accept, "ShopBuy"), (BrimbleButton.Cancel, "ShopLeave")),
            soldOutKeys = BrimbleGlyph.Hints(player, -198, (BrimbleButton.Cancel, "ShopLeave")),
            shutKeys = BrimbleGlyph.Hints(player, -198, (BrimbleButton.Accept, "ShopReopen")),
        };
        // The whole stock hangs here from the start, though hidden, so BringOut only has to place
        // an item and switch it on.
        return new SceneObject($"Counter of {hero}", new RectTransform(side * DrawerX, DrawerY))
        {
            Board(SpriteLayer.Player, 0),
            counter,
            new SceneObject("Purse", new RectTransform(side * 165, 216)) { counter.currencyCanvas.SceneObject },
            Piece("case"),
            counter.stock.Select(static item => item.SceneObject),
            Words(counter.displayNameText, -48, -20, 356, 40),
            Words(counter.subText, -48, -52, 356, 28),
            Words(counter.descriptionText, -48, -114, 356, 84),
            Words(counter.priceText, 191, -48, 90, 80),
            counter.chalkCoin,
            counter.door.SceneObject,
            counter.openKeys,
            counter.soldOutKeys,
            counter.shutKeys,
        }.Get<ShopScenePlayer>()!;
    }

    private static ShopSceneItem Item(Enum ware, PlayerId player, ShopSceneBuyAnimation sale, Effect poof)
    {
        var rays = new SceneObject("Rays", active: false) { new Image(new(Drawer, "rays")), new Animator(Turning) };
        // The rays are a child of the goods and rise with them, while the shadow is a sibling that
        // stays on the shelf and is only scaled.
        var goods = new SceneObject("Goods") { rays, new SceneObject("Icon") { new Image(WeaponProperties.GetIcon(ware)!) } };
        var shadow = new SceneObject("Shadow", y: -40) { new Image(new(Drawer, "shadow", paper: false)) };
        return new SceneObject($"{ware}", active: false)
        {
            new ShopSceneItem
            {
                item = ware, player = player, goods = goods.Transform, spriteShadowObject = shadow.Transform, spriteSelected = rays,
                buyAnimation = sale, poofTemplate = poof,
            },
            shadow,
            goods,
        }.Get<ShopSceneItem>()!;
    }

    private static ShopSceneBuyAnimation Sale()
    {
        // ToArray is needed because the coins are walked twice below, once for their components
        // and once as children. A lazy query would build a second set, and the animation would
        // hold coins that are not in its object.
        var coins = MathUtils.Ring(6).Select(static angle =>
        {
            var place = MathUtils.AngleToDirection(angle) * 24;
            var look = new SpriteRenderer { Sprite = new(Purse, "coin"), SortingLayer = nameof(SpriteLayer.Effects), Order = 10 };
            return new SceneObject("Coin", place.X, place.Y, scale: 0.7f, active: false)
            {
                look, new ShopSceneBuyCoin { spriteRenderer = look },
            };
        }).ToArray();
        var sale = new ShopSceneBuyAnimation
        {
            coins = [.. coins.Select(static coin => coin.Get<ShopSceneBuyCoin>()!)], puff = Effects.Smoke(0.9f),
        };
        return new SceneObject("Sale") { sale, coins }.Get<ShopSceneBuyAnimation>()!;
    }

    /// <summary>Never seen: prices are too great for the stock of letters, and it has their figures cut while the scene loads.</summary>
    private static SceneObject TypeCase(ShopScenePlayer counter) =>
        new("Type case") { new Text("345", counter.priceText.Size) { Enabled = false } };

    private static SceneObject Piece(string id, float x = 0) => new(id, x) { new Puppet(Drawer, only: id) };

    private static SceneObject Words(Text text, float x, float y, float width, float height) =>
        new("Words", new RectTransform(x, y, width, height)) { text };

    private static Canvas Board(SpriteLayer layer, int order) => new() { IsInWorld = true, SortingLayer = $"{layer}", Order = order };

    private static void Rise(ref Stance puff, Beat beat)
    {
        // Turn shifts a puff along its path and the remainder wraps it round: a Share of 0.75 with
        // a Turn of 0.5 gives 0.25, so a move of (17.5, 10) at about 0.71 of the size. The sine is
        // 0 at both ends, which hides the leap back to the start.
        var share = (beat.Share + beat.Turn) % 1;
        puff.Move += new Vector2(70, 40) * share;
        puff.Scale *= MathF.Sin(share * MathF.PI);
    }
}
