/*
 * Puts together the actors, templates and scenery of the blimp level. Objects builds the aunt and
 * the moon first, since the level and the sky both need them, and then passes everything to
 * InTheAir. Each helper builds one thing by joining a behaviour to its picture, its script and the
 * parts that can be hit. Templates are kept in fields of their owners and do not stand on the
 * stage themselves.
 */
using System.Numerics;
using static Game.FlyingBlimpPropPuppets;
using static Stage.Clip;

namespace Game;

/// <summary>A quilted sky above patchwork fields.</summary>
public sealed class FlyingBlimpScene() : LevelScene(Levels.FlyingBlimp)
{
    internal const string Art = "Levels/World1/FlyingBlimp/Art/";

    private static readonly Color Starlight = Color.Hex("#ffe9a0");

    protected override IEnumerable<SceneObject> Objects()
    {
        var (aunt, moon) = (Aunt(), Moon());
        // The aunt needs the moon for her change, so the link is made once both exist and before
        // the level gets them.
        aunt.moonLady = moon;
        // The two moths differ in drawing and in the method that their attack clip calls at 0.4
        // seconds.
        var level = new FlyingBlimpLevel
        {
            blimpLady = aunt,
            enemyTemplateA = Moth("plane-a.svg", static plane => plane.FireSingle()),
            enemyTemplateB = Moth("plane-b.svg", static plane => plane.FireSpreadshot()),
        };
        // The sewing card and the cushion's place are made within Aunt but listed here on their
        // own, so they do not travel with her as her two shooting spots do.
        return InTheAir(
            level, FlyingBlimpSounds.All, "Levels/World1/FlyingBlimp/Music/blimp.ogg",
            Sky(aunt, moon), aunt.constellationHandler, aunt.objectSpawnRoot, aunt, moon);
    }

    private static FlyingBlimpLevelBlimpLady Aunt()
    {
        var aunt = new FlyingBlimpLevelBlimpLady
        {
            projectileRoot = Cast.Spot(-195, -45),
            shootProjectileTemplate = Cast.Shot(new FlyingBlimpLevelShootProjectile(), Art + "yarn.svg", Yarn, 40),

            // It hurts each player once.
            tornadoTemplate = Cast.Figure(
                new FlyingBlimpLevelTornado(), Art + "whirl.svg", Whirl, "coil-2 coil-3 coil-4 coil-5 coil-6", SpriteLayer.Projectiles)
                .With(new BasicDamageDealingObject { rate = 0 }),

            dashExplosionEffect = Fleece(1.6f),
            cloudEffect = Fleece(1.2f),
            transformationPoint = 40,
            constellationHandler = SewingCard(),

            arrowRoot = Cast.Spot(-170, 40),
            arrowEffect = Effects.Hit(1.4f, Starlight),
            sagittariusArrowTemplate = Cast.Shot(new BasicProjectile(), Art + "arrow.svg", Arrow, "needle"),
            sagittariusStarTemplate = Cast.Shot(
                new FlyingBlimpLevelArrowProjectile { faceMoveDirection = true, trailTemplate = Fleece(0.25f, Starlight) },
                Art + "seeker.svg", Seeker, 23, DiesOn.Player).Shootable(),

            // Wherever the cushion comes, there is room to fly all round it.
            objectSpawnRoot = new SceneObject("Cushion's place", -170) { new FlyingBlimpLevelSpawnRadius { radius = 110 } }
                .Get<FlyingBlimpLevelSpawnRadius>()!,
            geminiObjectTemplate = Pincushion(),
        };
        // The parts of her drawing that count as her body. They include those of her star signs,
        // such as steed, castor and pollux, so she can be hit in each shape.
        const string Solid = "hull basket trunk skull steed bodice brow castor pollux needle";
        // With hangs the yarn and arrow spots on her, so shots start from where she is and not
        // from a fixed place.
        return Cast.BossPart(aunt, Art + "zephyr.svg", FlyingBlimpLadyPuppet.Script, Solid, new() { radius = 70 })
            .With(aunt.projectileRoot, aunt.arrowRoot).At(385, -70);
    }

    private static FlyingBlimpLevelConstellation SewingCard()
    {
        // Order 20 lies above the sky's pictures, which run from 0 to 7 in this same layer, so the
        // panel darkens all of them.
        var dim = Prop.Still(SpriteLayer.Background, Art + "dim.svg", 20, paper: false);
        // The card keeps hold of the same panel that becomes its child below, so it can change it
        // without a search.
        var card = new FlyingBlimpLevelConstellation { blackDim = dim };
        return Cast.Figure(card, Art + "signs.svg", FlyingBlimpLadyPuppet.Card, layer: SpriteLayer.Default)
            .With(new SceneObject("Dim", scale: 100) { dim }).At(0, 50);
    }

    private static FlyingBlimpLevelGeminiShoot Pincushion()
    {
        // Pins are pooled because one follows another after only a few steps. Whatever is changed
        // on a pin in flight can therefore meet the next user.
        var cushion = new FlyingBlimpLevelGeminiShoot
        {
            projectileRoot = Cast.Spot(60, 0),
            projectileTemplate = Cast.Shot(new BasicProjectile { pooled = true }, Art + "pin.svg", FlyingBlimpPropPuppets.Pin, "all"),
            smallFX = Effects.Hit(0.35f, Starlight),
        };
        return Cast.Figure(cushion, Art + "cushion.svg", Cushion).With(cushion.projectileRoot);
    }

    private static FlyingBlimpLevelMoonLady Moon()
    {
        // Lampshades rise from (620, 170) to (440, 300) and then go level to the stop point, as
        // both points share a height. The pink star borrows the look of "a" but is a template of
        // its own, so Pink does not touch the plain one.
        var moon = new FlyingBlimpLevelMoonLady
        {
            transformSpawnPoint = new(385, 10),
            transformMorphEndPoint = new(465, 0),
            dimColor = Color.Hex("#d8dcff"),
            smoke = Fleece(0.9f),
            starTemplateA = StarButton("a"),
            starTemplateB = StarButton("b"),
            starTemplateC = StarButton("c"),
            starTemplatePink = StarButton("a").Pink(),
            ufoTemplateA = Lampshade("lampshade-a.svg", typeB: false),
            ufoTemplateB = Lampshade("lampshade-b.svg", typeB: true),
            ufoStartPoint = new(620, 170),
            ufoMidPoint = new(440, 300),
            ufoStopPoint = new(340, 300),
        };
        // She waits at 1500, far to the right of the place where she appears. The aunt's body
        // hangs on her at order -1, and it is this double that shivers in Morph_A.
        return Cast.BossPart(moon, Art + "moon.svg", FlyingBlimpMoonPuppet.Script, "ball patch", new() { radius = 130 })
            .With(Prop.On(SpriteLayer.Enemies, Art + "zephyr.svg", order: -1, only: "aunt-body")).At(1500, 0);

        static FlyingBlimpLevelStars StarButton(string shape) => Cast.Shot(new FlyingBlimpLevelStars(), Art + "star.svg", Star(shape), 22);
    }

    /// <summary>
    /// The drawing and typeB must be chosen together: the flag sets how early the light comes, and
    /// the drawing is how a player can tell.
    /// </summary>
    private static FlyingBlimpLevelUFO Lampshade(string drawing, bool typeB)
    {
        var lampshade = Cast.Enemy(new FlyingBlimpLevelUFO { typeB = typeB }, Art + drawing, FlyingBlimpMoonPuppet.Lampshade, "fringe");
        // Starts behind the moon. The lampshade's own routine raises it to 3 at the middle point.
        lampshade.Get<Renderer>()!.Order = -2;
        // The light is a hurt box of its own on the part "stream", apart from "fringe", which is
        // the body.
        return lampshade.With(Cast.HurtBox("stream"));
    }

    internal static FlyingBlimpLevelEnemy Moth(string drawing, Action<FlyingBlimpLevelEnemy> fire)
    {
        // A beaten moth leaves four pieces: the pink gear and one each for rim, sail and snarl,
        // cut from one picture.
        var plane = new FlyingBlimpLevelEnemy
        {
            projectileRoot = Cast.Spot(-76, -7),
            projectileTemplate = ButtonShot(),
            parryableTemplate = ButtonShot().Pink(),
            bulletEffect = Effects.Smoke(0.6f),
            explosion = Effects.Explosion(0.6f),
            deathPieces =
            [
                Debris(Prop.On(SpriteLayer.Projectiles, Art + "gear.svg"), Gear(), 28, gear: true).Pink(),
                .. "rim sail snarl".Split(' ')
                    .Select(scrap => Debris(Prop.On(SpriteLayer.Default, Art + "scraps.svg", only: scrap), Scrap)),
            ],
        };

        // The lowest moth's sail sweeps the bottom edge, where even a shrunk aeroplane could hide otherwise.
        var look = Prop.On(SpriteLayer.Enemies, Art + drawing, scale: 1.15f, order: 5);
        return Cast.Enemy(plane, look, Plane(fire), "moth reel sail").With(plane.projectileRoot);

        // Makes a new shot at each call, so turning one of them pink leaves the plain template as
        // it was.
        static FlyingBlimpLevelEnemyProjectile ButtonShot() => Cast.Shot(
            new FlyingBlimpLevelEnemyProjectile { FX = PlayerEffects.Behind(Fleece(0.18f)) },
            Art + "button.svg", Button, 15, DiesOn.Player);

        // Scraps leave shape at its default, and only the gear passes a size, 28, and sets the
        // flag.
        static FlyingBlimpLevelEnemyDeathPart Debris(SceneObject look, AnimatorScript script, HitShape shape = default, bool gear = false)
        {
            var part = Cast.Shot(new FlyingBlimpLevelEnemyDeathPart { gear = gear }, look, script, shape);
            // Debris starts out harmless: it neither counts the player among its targets nor hurts
            // on touch.
            part.DamagesType.Player = part.HurtsOnTouch = false;
            return part;
        }
    }

    /// <summary>
    /// One puff for many uses, told apart by size and tint: 0.18 behind a moth's shot, 1.6 for the
    /// aunt's dash.
    /// </summary>
    private static PlaneLevelEffect Fleece(float size, Color? tint = null) => Effects.Make(
        new PlaneLevelEffect { randomRotation = true, speed = 0.3f }, Art + "fleece.svg", "fleece", "tuft tuft wisps", 0.45, size, tint,
        motions: Drift("fleece", 0, 0, 0.3));

    private static SceneObject Sky(FlyingBlimpLevelBlimpLady aunt, FlyingBlimpLevelMoonLady moon)
    {
        // On the stage from the start but unseen, at alpha 0. The same object is handed to the sky
        // as its replacement, so the two can be blended.
        var night = Look("night.svg", 1, alpha: 0);
        // One instance is shared by the strips, the props and the twinkle, so they all follow the
        // same change to night.
        var sky = new FlyingBlimpLevelSky { moonLady = moon, replacementSprite = night, moonlight = Color.Hex("#6a70a8") };
        // The twinkle takes its speed from here, so the sparks stay on their stars.
        var stars = new ScrollingSprite { speed = 8 };
        // Goes from back to front, and the speeds rise with nearness: 8 for stars, 45, 90, 190 and
        // 420 for treetops. Farm and fields share 190, so the cottages do not slide over the
        // ground.
        return new("Sky")
        {
            sky,
            new FlyingBlimpLevelDarken { blimpLady = aunt },
            Scenery.Layer(Art + "sky.svg", 0),
            new SceneObject("Night") { night },
            new SceneObject("Stars") { Look("stars.svg", 2, alpha: 0), stars },
            new SceneObject("Twinkle")
            {
                Look("twinkle.svg", 2, alpha: 0),
                new FlyingBlimpLevelSparkle { sky = sky, starSprite = stars, speed = stars.speed, minSecond = 0.3f, maxSecond = 1.5f },
            },
            Strip("clouds.svg", 3, speed: 45),
            Strip("hills.svg", 4, speed: 90),
            Strip("fields.svg", 5, speed: 190),
            Props("farm.svg", "copse flock cottage mill washing", 6, y: -290, speed: 190, every: 190),
            Props("treetops.svg", "oaks poplars", 7, y: -415, speed: 420, every: 520),
            Scenery.Vignette(),
        };

        // Gives each strip a fader of its own with its own speed, but with the one shared sky.
        SceneObject Strip(string picture, int order, float speed) =>
            new(picture) { Look(picture, order), new FlyingBlimpLevelFadeBackground { sky = sky, speed = speed, offset = 2 } };

        SceneObject Props(string picture, string pieces, int order, float y, float speed, float every) =>
            Scenery.Passing(Art + picture, pieces, order, y, speed, every, new FlyingBlimpLevelFadeForeground { sky = sky });

        // Full alpha unless told otherwise. Only the night pictures start at 0.
        static SpriteRenderer Look(string picture, int order, float alpha = 1) =>
            Prop.Still(SpriteLayer.Background, Art + picture, order, alpha: alpha);
    }
}
