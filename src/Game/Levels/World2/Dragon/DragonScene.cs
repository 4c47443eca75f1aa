/*
 * Puts the dragon fight together: Objects casts both dragons, the tail, the clouds and the sky,
 * ties them to one DragonLevel and gives the whole set to OnFoot. The left dragon is made first,
 * because the right one holds him and Sky hangs its backgrounds, spire and rain on him. An object
 * that is not a child of another has to be both wired to its user and listed in Objects.
 */
using static Game.DragonLevelPotion;
using static Stage.Clip;

namespace Game;

/// <summary>High over the fair, with nothing to stand on but cotton.</summary>
public sealed class DragonScene() : LevelScene(Levels.Dragon)
{
    internal const string Art = "Levels/World2/Dragon/Art/";

    /// <summary>
    /// This is 180 under the lowest of the first clouds, at -220. The level's lower bound is
    /// switched off, so a fall can go on down to here.
    /// </summary>
    private const float Pit = -400;

    /// <summary>Enough to last, whichever way the wind blows, until new ones have come. The players begin on the first two.</summary>
    private static readonly Vector2[] FirstClouds =
        [new(-110, -90), new(-320, -10), new(-540, -150), new(-520, 130), new(-290, -220), new(-60, 130), new(130, -200), new(170, 10),
        new(400, -110), new(430, 150), new(620, -10)];

    private static readonly Color Soot = new(1, 0.85f, 0.6f);

    protected override IEnumerable<SceneObject> Objects()
    {
        var left = LeftSideDragon();
        // The clouds are spread into a collection at once, so those the level knows are the very
        // ones listed for the scene; a lazy query would make new ones at each reading.
        var level = new DragonLevel
        {
            leftSideDragon = left, dragon = Dragon(left), tail = Tail(),
            manager = new() { platformTemplate = Cloud() },
            platforms = [.. FirstClouds.Select(static place => Cloud().At(place.X, place.Y))],
            spawns = { playerOne = FirstClouds[0], playerTwo = FirstClouds[1], playerOneSingle = FirstClouds[0] },
            bounds = { bottom = 360, bottomEnabled = false, topEnabled = false },
        };
        // Sky also fills in fields of the level and of the left dragon, so listing it does more
        // than draw. The flash, dash, fire, torch and marchers' root stand by themselves and need
        // their own places in the list.
        return OnFoot(
            level, DragonSounds.All, "Levels/World2/Dragon/Music/dragon.ogg",
            [
                Sky(level), new SceneObject("Pit", y: Pit) { new LevelPit() }, level.manager, .. level.platforms,
                level.dragon, level.dragon.dash, level.dragon.peashotFlash, level.tail,
                left, left.fire, left.fireMarcherRoot, left.middleHead,
            ]);
    }

    private static DragonLevelDragon Dragon(DragonLevelLeftSideDragon left)
    {
        const float X = 490;
        // Mouth and nose become children of the dragon and are measured from him; the nose is
        // pinned to the muzzle. The brow is for the flash, which stands free, so X is added to it
        // below: 490 less 135 puts it at 355.
        var (mouth, brow, nose) = (Cast.Spot(-190, 70), new Vector2(-135, 210), new SceneObject("Nose", -160, 170) { new Pin("muzzle") });
        var flash = Cast.Figure(new DragonLevelPeashotFlash(), Art + "flash.svg", DragonPropPuppets.Flash, layer: SpriteLayer.Effects);
        var meteor = new DragonLevelMeteor { smokeTemplate = Effects.Smoke(0.35f, Soot) };
        var dragon = new DragonLevelDragon
        {
            leftSideDragon = left, mouthRoot = mouth, smokeRoot = nose.Transform, smokeTemplate = Effects.Smoke(0.6f),
            peashotRoot = flash.transform, peashotFlash = flash.At(X + brow.X, brow.Y),
            meteorTemplate = Cast.Shot(meteor, Art + "meteor.svg", DragonPropPuppets.Meteor, 38),
            peashotTemplate = Cast.Shot(new DragonLevelPeashot(), Art + "pinwheel.svg", DragonPropPuppets.Peashot, 21),
            dash = Cast.Figure(
                new DragonLevelDash(), Prop.On(SpriteLayer.Background, Art + "dash.svg", scale: 0.55f, order: 20), DragonPropPuppets.Dash)
                .At(800, 170),
        };
        return Cast.BossPart(
                dragon, Art + "kite.svg", DragonPuppet.Script, "skull muzzle " + Several("disc", 7), new() { offset = new(20, 40) })
            .Lamplit().With(mouth, nose).At(X, 0);
    }

    private static DragonLevelTail Tail() => Cast.Figure(new DragonLevelTail(), Art + "tail.svg", DragonPropPuppets.Tail, "tip beads")
        .With(new BasicDamageDealingObject { rate = 0.1f }).At(0, DragonLevelTail.OUT_Y);

    private static DragonLevelLeftSideDragon LeftSideDragon()
    {
        // The dragon himself is placed at -1000. Fire, torch and marchers' root are not his
        // children and do not travel with him, so they are laid out round mainX.
        const float X = DragonLevelLeftSideDragon.mainX;
        var (top, bottom) = (Cast.Spot(20, 180), Cast.Spot(20, -240));
        var fire = new DragonLevelFire().With(new BoxCollider { Size = new(60, 360), IsTrigger = true }).At(X + 8, 80);
        var rocket = Cast.Shot(new BasicProjectile(), Art + "rocket.svg", DragonPropPuppets.Rocket, 22);
        var torch = Cast.Hazard(
            new BasicDamageDealingObject(), Prop.On(SpriteLayer.Projectiles, Art + "torch.svg"), DragonPropPuppets.Torch, "flame");
        // middleHead is the torch's animator, not the torch itself, so states of the Torch script
        // can be played on it directly.
        var dragon = new DragonLevelLeftSideDragon
        {
            fire = fire, topHead = top, bottomHead = bottom, middleHead = torch.At(X - 20, -54).animator!,
            fireMarcherRoot = Cast.Spot(X - 50, -265),
            fireMarcherLeaderTemplate = Marcher("leader.svg"),
            fireMarcherTemplates = [Marcher("lantern.svg"), Marcher("squib.svg", canJump: true)],
            horizontalPotionTemplate = Potion(PotionType.Horizontal, Hide("upright")),
            verticalPotionTemplate = Potion(PotionType.Vertical, Hide("across")),
            bothPotionTemplate = Potion(PotionType.Both),
            spittle = Effects.Smoke(0.5f, Soot),
        };
        var parts = $"skull muzzle {Several("disc", 6)} a-skull a-muzzle b-skull b-muzzle c-skull c-muzzle";
        return Cast.BossPart(dragon, Art + "kites.svg", DragonLeftSidePuppet.Script, parts, new() { offset = new(-150, -120), radius = 90 })
            .Lamplit().With(top, bottom).At(-1000, 0);

        DragonLevelPotion Potion(PotionType type, params Act[] without) => Cast.Shot(
            new DragonLevelPotion { type = type, bulletTemplate = rocket }, Art + "cracker.svg", DragonPropPuppets.Potion(without), 42)
            .Shootable();
    }

    private static DragonLevelFireMarcher Marcher(string drawing, bool canJump = false) => Cast.Hazard(
        new DragonLevelFireMarcher { canJump = canJump }, Prop.On(SpriteLayer.Enemies, Art + drawing, order: 5),
        DragonPropPuppets.Marcher, "skin");

    private static DragonLevelCloudPlatform Cloud()
    {
        // The drawing is split: its top goes on the Player layer at order 100 and the rest on
        // Default, so that a rider can stand between them.
        var top = Prop.On(SpriteLayer.Player, Art + "cloud.svg", order: 100, only: "top");
        var cloud = new DragonLevelCloudPlatform { top = top.Get<Renderer>()!, allowShadows = false };
        // The box is 20 high and set 10 down, so its upper edge lies at the cloud's own y, and a
        // cloud's position is the height of its footing.
        return cloud.With(
            top,
            new BoxCollider { Size = new(DragonLevelCloudPlatform.Width, 20), Offset = new(0, -10), IsTrigger = true },
            new Puppet(Art + "cloud.svg", without: "top") { SortingLayer = nameof(SpriteLayer.Default) },
            new Animator(DragonPropPuppets.Cloud), new AnimationHelper());
    }

    private static SceneObject Sky(DragonLevel level)
    {
        var kite = level.leftSideDragon;
        // Nearer strips pass faster, at 0, 22 and 60. The orders leave room for the lightning,
        // which picks 3, 5 or 8: behind the tissue at 4, between it and the spire at 6, or over
        // the dark spire at 7 but under the near tissue at 10.
        SceneObject[] fair = [Strip("sky.svg", 0, 0), Strip("far-bank.svg", 3, 22), Strip("near-bank.svg", 9, 60)];
        SceneObject[] stormy = [Wash("storm.svg", 1).Hidden(), Storm("tissue.svg", 4, 70), Storm("near-tissue.svg", 10, 130)];
        kite.backgrounds = [.. fair.Select(static strip => strip.Get<DragonLevelBackgroundChange>()!)];
        // Pairs by place, so sky.svg gives way to storm.svg and far-bank.svg to tissue.svg. Keep
        // both lists the same length: a strip without a replacement would fail in change_cr, and a
        // replacement too many would run past the array.
        for (var i = 0; i < stormy.Length; i++)
            kite.backgrounds[i].replacementSprite = stormy[i];

        var glow = Wash("glow.svg", 2);
        // Show looks for the renderer on its own object, so the flash has to sit on the one that
        // holds the glow picture.
        glow.Add(level.lightningFlash = new());
        level.darkSpire = Look("spire-dark.svg", 7, alpha: 0);
        level.lightningStrikes =
            Cast.Figure(new DragonLevelLightning(), Art + "lightning.svg", DragonPropPuppets.Lightning, layer: SpriteLayer.Background);
        kite.spire = Cast.Figure(
                new DragonLevelSpire { replacementSprite = level.darkSpire }, Prop.On(SpriteLayer.Background, Art + "spire.svg", order: 6),
                DragonPropPuppets.Spire)
            .With(new SceneObject("Dark spire") { level.darkSpire }).At(60, -60);
        kite.rain = new();
        // The sheets must be direct children, as DragonLevelRain wakes its transform's children
        // one by one.
        var rain = new SceneObject("Rain") { kite.rain, Enumerable.Range(0, 3).Select(Rain) };
        return new("Sky") { fair, stormy, glow, kite.spire.SceneObject, level.lightningStrikes.SceneObject, rain, Scenery.Vignette() };

        // A speed of 0 gets a count of 0, so sky.svg stands still. With no wind the playback speed
        // of the others falls to a tenth, which takes 22 down to 2.2.
        static SceneObject Strip(string picture, int order, float speed) =>
            new(picture) { Look(picture, order), new DragonLevelBackgroundChange { speed = speed, count = speed > 0 ? 2 : 0 } };

        // Clear as well as hidden, so that nothing shows in the two frames that change_cr leaves
        // it to lay out its copies.
        static SceneObject Storm(string picture, int order, float speed) => new SceneObject(picture)
        {
            Look(picture, order, alpha: 0), new DragonLevelScrollingSprite { speed = speed, count = 2 },
        }.Hidden();

        // A mere gradient fills the sky just as well from a small picture.
        static SceneObject Wash(string picture, int order) => new(picture, scale: 8) { Look(picture, order, alpha: 0, paper: false) };

        // Columns 0, 1 and 2 stand at x -520, 0 and 520 and y 0, 130 and 260, with speeds of 800,
        // 890 and 980, so the sheets do not move as one.
        static SceneObject Rain(int column) => new SceneObject("Sheet", (column - 1) * 520, column * 130)
        {
            Look("rain.svg", 11, alpha: 0), new ScrollingSprite { axis = ScrollingSprite.Axis.Y, speed = 800 + column * 90, count = 2 },
        }.Hidden();

        static SpriteRenderer Look(string picture, int order, float alpha = 1, bool paper = true) =>
            Prop.Still(SpriteLayer.Background, Art + picture, order, paper: paper, alpha: alpha);
    }
}
