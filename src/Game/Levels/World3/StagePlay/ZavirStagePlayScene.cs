/*
 * Puts together the stage of the Zavir fight: actors, shots, audience, scenery and the references
 * between them. Objects is the entry point; it calls one builder per group, then links the
 * finished pieces, because the actress, the goddess, the house and the stagehands need one another
 * and can't all be passed to a constructor. Templates for shots are handed to their owners and not
 * put on the stage. What is on the stage is listed in Objects or attached to something listed
 * there, so a new object must be added in one of those two ways. Small helpers place still
 * pictures and animated extras.
 */
using Company = Game.ZavirStagePlayCompanyPuppets;
using Props = Game.ZavirStagePlayPropPuppets;

namespace Game;

/// <summary>A hand-coloured penny theatre inside ours. Its curtain falls behind the fight, which does not stop for it.</summary>
public sealed class ZavirStagePlayScene() : LevelScene(Levels.ZavirStagePlay)
{
    internal const string Art = "Levels/World3/StagePlay/Art/";
    /// <summary>
    /// Measured from the middle of the picture: Edge is half the width. Ground is negative, so it
    /// is passed as -Ground where the level's bounds want a distance.
    /// </summary>
    internal const int Edge = 640, Top = 360, Ground = -220;

    /// <summary>
    /// The y on which the small figures at the back stand, 52 above Ground.
    /// </summary>
    private const float Upstage = -168;

    // Orders in the background.
    private const int SetOrder = 0, HangingOrder = 10, BoardsOrder = 20, CastOrder = 30, CurtainOrder = 60, FrameOrder = 80;

    private static readonly Color Gold = new(1, 0.86f, 0.45f), Violet = new(0.7f, 0.55f, 0.95f);

    protected override IEnumerable<SceneObject> Objects()
    {
        // These two come first because Goddess takes the audience and the links below need both.
        var (audience, house) = (Audience(), House());
        var (zavir, angel) = (Actress(), Goddess(audience));
        // Built without its actors. It brings along the husband who is passed on to zavir two
        // lines below, so the links have to wait until it exists.
        var stagehands = Theatre();
        (stagehands.zavir, stagehands.applauseHandler, stagehands.residence) = (zavir, audience, house);
        (zavir.angel, zavir.house, zavir.husband) = (angel, house, stagehands.husband);
        var level = new ZavirStagePlayLevel
        {
            bounds = new(Edge, Edge, Top, -Ground), zavir = zavir, angel = angel, backgroundHandler = stagehands,
            spawns = { playerOne = new(-400, Ground), playerTwo = new(-540, Ground), playerOneSingle = new(-440, Ground) },
        };
        // The sign, the wave and the husband were made inside Goddess but are listed here as
        // objects of their own, so they don't move with her. The doves and her silhouette are
        // attached to her and need no place in the list.
        return OnFoot(
            level, ZavirStagePlaySounds.All, "Levels/World3/StagePlay/Music/stage-play.ogg",
            audience, stagehands, house, zavir, angel, angel.sign, angel.wave, angel.husband, Scenery.Vignette());
    }

    private static LevelBossDeathExploder Bursts(float y, float radius, float size = 0.8f) =>
        new() { offset = new(0, y), radius = radius, ExplosionTemplateOverride = Effects.Explosion(size) };

    /// <summary>
    /// A still picture on the background layer. Its order decides what covers it, so the constants
    /// above set the depth of the stage.
    /// </summary>
    private static SceneObject Behind(string picture, int order, float x = 0, float y = 0, bool paper = true) =>
        new(picture, x, y) { Prop.Still(SpriteLayer.Background, $"{Art}{picture}.svg", order, paper: paper) };

    /// <summary>
    /// A figure that needs nothing but a script. The result is its Animator, which Acting is relied
    /// on to have added, and the callers play states on it.
    /// </summary>
    private static Animator Extra(
        string drawing, AnimatorScript script, float x, float y, int order = CastOrder, SpriteLayer layer = SpriteLayer.Background) =>
        Cast.Acting(Prop.On(layer, $"{Art}{drawing}.svg", x, y, order: order), script).Get<Animator>()!;

    private static ZavirStagePlayLevelZavir Actress()
    {
        // Her own position is the wire she hangs from, WireHeight above the boards. Subtracting
        // Wire turns a height above her feet into a place relative to the wire: 130 - Wire, seen
        // from Ground + Wire, lies at -220 + 130 = -90.
        const float Wire = ZavirStagePlayLevelZavir.WireHeight;
        var zavir = new ZavirStagePlayLevelZavir
        {
            heartTemplate = Cast.Shot(new ZavirStagePlayLevelHeart(), Art + "heart.svg", Props.Heart, 27, DiesOn.Player),
            projectileTemplate = Cast.Hazard(new ZavirStagePlayLevelProjectile(), Art + "fan.svg", Props.Fan, "shot"),
            shurikenTemplate = Cast.Shot(new ZavirStagePlayLevelShurikenBomb(), Art + "shuriken.svg", Props.Spinning, 18),
            umbrellaProjectileTemplate = Cast.Shot(
                new ZavirStagePlayLevelUmbrellaProjectile { scraps = Effects.Debris(1, Violet) },
                Art + "brolly.svg", Props.Brolly, 30, DiesOn.Player),
            shadowTemplate = Extra("shadow", Props.Shadow, 0, 0, FrameOrder + 10),
            centerPoint = Cast.Spot(0, 130 - Wire), spawnPoints = [Cast.Spot(-80, 220 - Wire), Cast.Spot(80, 220 - Wire)],
        };
        // Drawn one WireHeight below her position, which puts the drawing's own zero point on
        // Ground once she stands at Ground + Wire.
        var look = Prop.On(SpriteLayer.Enemies, Art + "zavir.svg", y: -Wire);
        return Cast.BossPart(zavir, look, ZavirStagePlayPuppets.Actress, "skull torso skirt leg-1 leg-2", Bursts(130 - Wire, 60))
            .Lamplit().With([zavir.centerPoint, .. zavir.spawnPoints]).At(400, Ground + Wire);
    }

    private static ZavirStagePlayLevelAngel Goddess(ZavirStagePlayApplauseHandler audience)
    {
        var husband = new ZavirStagePlayLevelFianceDeity
        {
            husbandProjectile = Cast.Shot(new BasicProjectile(), Art + "ring.svg", Props.Spinning, 19),
            husbandRoot = Cast.Spot(50, 45),
        };
        // Reaches from 5 to 165 above his position and 30 to each side.
        var body = new BoxCollider { Size = new(60, 160), Offset = new(0, 85) };
        Cast.Figure(husband, Art + "fiance-deity.svg", Company.Ghost, body)
            .Shootable().With(husband.husbandRoot).At(-900, -170);
        var bolt = new ZavirStagePlayLevelLightning { sparks = Effects.Hit(1, Gold) };
        // The same shadow is referred to here and attached to the parasol below, so that it
        // belongs to the object that uses it.
        var parasol = new ZavirStagePlayLevelUmbrella { shadow = Prop.Shadow(1.2f).Hidden().Transform };
        var angel = new ZavirStagePlayLevelAngel
        {
            applauseHandler = audience, husband = husband, meteorTemplate = Meteor(),
            lightningTemplate = Cast.Shot(bolt, Art + "bolt.svg", Props.Bolt, new BoxCollider { Size = new(22, 76) }),
            wave = Cast.Hazard(new ZavirStagePlayLevelWave(), Art + "wave.svg", Props.Wave, WaveShape())
                .At(ZavirStagePlayLevelWave.StartX, Ground),
            umbrellaTemplate = Cast.Hazard(parasol, Art + "parasol.svg", Props.Top, "shade").With(parasol.shadow)
                .With(new GroundHomingMovement { bounceEnabled = true, leftPadding = 60, rightPadding = 60 })
                .With(new LevelCharacterShadow { shadowSprites = LevelCharacterShadow.Ovals(), maxDistance = 700, isBGLayer = true }),
            shadow = Prop.Silhouette(SpriteLayer.Background, Art + "deity.svg", 55, 20, HangingOrder + 1, without: "eyes mouth").Hidden(),
            sign = Extra("sign", Props.Sign, 170, ZavirStagePlayLevelAngel.SignY, FrameOrder - 1),
            birdsDeath = Extra("doves", Props.Doves, 0, 450, layer: SpriteLayer.Effects).SceneObject,
        };
        // Both exist from the start but stay switched off until the fight turns them on.
        husband.SceneObject.Active = angel.birdsDeath.Active = false;
        // The doves are attached here, so their y of 450 counts from her and not from the stage.
        // She waits at OutOfSightY until her act.
        Cast.BossPart(angel, Art + "deity.svg", ZavirStagePlayPuppets.Goddess, "skull robe", Bursts(0, 100))
            .With(angel.birdsDeath, angel.shadow).At(-170, ZavirStagePlayLevelAngel.OutOfSightY);
        return angel;

        // Only its core, so that a plain jump clears it.
        static Collider WaveShape() => new PolygonCollider { Points = [new(-90, 0), new(-15, 150), new(50, 150), new(55, 0)] };
    }

    private static ZavirStagePlayLevelMeteor Meteor()
    {
        // One drawing serves twice, as the body of the shot and as the transform the meteor holds
        // on to.
        var rock = Prop.On(SpriteLayer.Enemies, Art + "meteor.svg", order: 2);
        var star = Cast.Switch(new ParrySwitch { parrySpark = Effects.ParrySpark() }, Art + "star.svg", Props.Star, 48);
        // The rock takes shots while the star is a separate parry switch, attached to the meteor
        // so that it travels with it.
        return Cast.Shot(new ZavirStagePlayLevelMeteor { meteor = rock.Transform, star = star }, rock, Props.Meteor, 72)
            .Shootable().With(star);
    }

    private static ZavirStagePlayLevelHouse House()
    {
        var window = new ZavirStagePlayLevelWindow
        {
            bottle = Thrown("bottle", Props.Bottle, 16), ruler = Thrown("ruler", Props.Spinning, 20),
        };
        var look = Prop.On(SpriteLayer.Background, Art + "window.svg", order: CastOrder);
        // Window numbers in the level properties count along this list: 1 to 5 are the upper row
        // from left to right, 6 to 9 the lower one, set between them. Reordering it would move
        // every appearance of baby and nun.
        return new ZavirStagePlayLevelHouse
        {
            windowTemplate = Cast.Figure(window, look, Company.Window, 38).Shootable(),
            windowRoots =
            [
                new(-480, 205), new(-240, 205), new(0, 205), new(240, 205), new(480, 205),
                new(-360, 60), new(-120, 60), new(120, 60), new(360, 60),
            ],
        };

        static ZavirStagePlayLevelWindowProjectile Thrown(string name, AnimatorScript script, float radius) =>
            Cast.Shot(new ZavirStagePlayLevelWindowProjectile(), Prop.On(SpriteLayer.Projectiles, $"{Art}{name}.svg"), script, radius);
    }

    private static ZavirStagePlayApplauseHandler Audience()
    {
        // The hands and the audience's code share this height, so they start where the code takes
        // them to rest.
        const float Rest = ZavirStagePlayApplauseHandler.RestY;
        float[] seats = [-320, -190, -30, 110, 270];
        var flying = new SceneObject("Thrown rose", y: 500) { Prop.Still(SpriteLayer.Foreground, Art + "thrown-rose.svg", 0) };
        // One pair of hands for each seat, and two arms that begin below the frame at -360. In
        // pinkString a P among the Rs marks a pink rose, two in five here.
        var audience = new ZavirStagePlayApplauseHandler
        {
            rose = Cast.Shot(new ZavirStagePlayLevelRose(), Art + "rose.svg", Props.Rose, Bloom()),
            hands = [.. seats.Select(static x => Extra("hands", Company.Hands, x, Rest, 1, SpriteLayer.Foreground))],
            roseHands = [Arm(), Arm()], roseStill = flying.Transform, pinkString = "R,P,R,R,P",
        };
        // The parts are attached to the audience, which is why Objects lists the audience alone.
        return audience.With([flying, .. audience.hands, .. audience.roseHands]);

        static Collider Bloom() => new CircleCollider { Radius = 21, Offset = new(0, -12) };

        static Animator Arm() => Extra("rose-arm", Company.RoseArm, 0, -360, 2, SpriteLayer.Foreground);
    }

    private static ZavirStagePlayLevelBackgroundHandler Theatre()
    {
        const float Hem = ZavirStagePlayLevelBackgroundHandler.CurtainDownY;
        // The curtain starts at CurtainDownY with its shadow at the same height, one order behind
        // it.
        var (curtain, shadow) = (Behind("curtain", CurtainOrder, y: Hem), Behind("curtain-shadow", CurtainOrder - 1, y: Hem, paper: false));
        // Six lights 200 apart, from -500 to 500. ToList makes them once, so the flickering
        // renderers and the objects attached below are the same lights; a lazy query would build a
        // second set.
        var lights = Enumerable.Range(0, 6).Select(static i => Behind("footlight", FrameOrder, i * 200 - 500, -282, paper: false)).ToList();
        var stage = new ZavirStagePlayLevelBackgroundHandler
        {
            curtainSprite = curtain.Transform, curtainShadow = shadow.Transform,
            flickeringLights = [.. lights.Select(static light => light.Get<Renderer>()!)],
            churchSwingies = Hung("bell", (-250, 380), (-170, 420), (170, 410), (250, 370)),
            purgSwingies = Hung("storm-cloud", (-470, 390), (60, 420), (470, 400)),
            finaleSwingies = Hung("tinsel", (-400, 420), (-260, 360), (-110, 410), (110, 380), (260, 420), (400, 390)),
            husbandPhase2 = Extra("fiance", Company.Peeker, 585, Upstage),
            priestPhase2 = Extra("priest", Company.Peeker, 585, Upstage),
            peekRoots = [Cast.Spot(-585, Upstage), Cast.Spot(585, Upstage)],
        };
        // The five clouds are attached to this set along with the hanging ones, so they come and
        // go with it.
        var storm = Set("purgatory", [.. stage.purgSwingies, .. Enumerable.Range(0, 5).Select(Cloud)]);
        // Church both reads the bells from stage and fills in its cast, so it can't run before the
        // initializer above has finished. The sets stand in the order of the show.
        stage.backgrounds = [Church(stage), Set("house"), Set("nunnery"), storm, Set("finale", stage.finaleSwingies)];
        stage.With([.. stage.backgrounds, Behind("boards", BoardsOrder), shadow, curtain, Behind("proscenium", FrameOrder), .. lights]);
        return stage.With([stage.husbandPhase2, stage.priestPhase2, .. stage.peekRoots]);

        static Transform[] Hung(string picture, params (float X, float Y)[] hooks) =>
            [.. hooks.Select(hook => Behind(picture, HangingOrder, hook.X, hook.Y).Transform)];

        static SceneObject Cloud(int i)
        {
            // Clouds stand 456 apart, from -900 to 924. The height works from left to right, i *
            // 2, then the remainder by 3, then times 70, so the five lie at 40, 180, 110, 40 and
            // 180. The shade has no x because it is attached to its cloud.
            var (cloud, shade) = (Behind("cloud", 3, i * 456 - 900, 40 + i * 2 % 3 * 70), Behind("cloud-shadow", 2, y: -12, paper: false));
            cloud.Add(new ZavirStagePlayLevelCloud { shadow = shade.Transform });
            cloud.Add(shade);
            return cloud;
        }
    }

    /// <summary>
    /// Props become children of the backdrop, so switching a set on or off takes them with it. The
    /// church is the one that starts switched on, and the test goes by the name of its picture.
    /// </summary>
    private static SceneObject Set(string picture, params Mortal[] props)
    {
        var set = Behind(picture, SetOrder);
        set.Add(props.Select(Cast.ObjectOf));
        set.Active = picture == "church";
        return set;
    }

    private static SceneObject Church(ZavirStagePlayLevelBackgroundHandler stage)
    {
        // The same drawing as the actress at 0.6 of the size, played with the Bride script.
        var bride = new SceneObject("Bride", -90, Upstage)
        {
            Prop.On(SpriteLayer.Background, Art + "zavir.svg", scale: 0.6f, order: CastOrder + 1),
        };
        stage.zavirBackground = Cast.Acting(bride, ZavirStagePlayPuppets.Bride).Get<Animator>()!;
        stage.priest = Extra("priest", Company.Priest, 0, Upstage + 12);
        stage.husband = Extra("fiance", Company.Fiance, 130, Upstage, CastOrder + 2).With(Bursts(60, 40, 0.35f));
        stage.carRoot = Cast.Spot(-62, 32);
        // Waits at -900, beyond the left edge at -640. Its root is attached to it and so rides
        // along.
        stage.car = Extra("car", Company.Car, -900, Upstage - 8, CastOrder + 3).With(stage.carRoot).Transform;
        stage.chandelier = Behind("chandelier", CastOrder + 4, y: 205).Transform;
        stage.cupids = [Cupid(-420), Cupid(420)];
        return Set(
            "church",
            [
                bride, stage.priest, stage.husband, stage.car, stage.chandelier, .. stage.churchSwingies,
                .. stage.cupids.Select(static cupid => cupid.cupidTransform),
            ]);

        // Tied high up in the flies, so that it takes three seconds to sink. Its seat is within a jump's reach, and ends on the boards.
        static ZavirStagePlayLevelBackgroundHandler.Cupid Cupid(float x)
        {
            // The seat hangs 618 below the cupid. At the start its middle is at 628 - 618 = 10;
            // lowered to a cupidDropMaxY of 400 it is at -218, level with the boards at -220. That
            // way of 228 at a cupidMoveSpeed of 80 takes about 2.9 seconds, so these numbers have
            // to change together.
            var seat = new BoxCollider { Size = new(180, 20), Offset = new(0, -618), IsTrigger = true };
            return new(Extra("cupid", Company.Cupid, x, 628, CastOrder + 5).With(seat, new LevelPlatform()).Transform);
        }
    }
}
