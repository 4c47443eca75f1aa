/*
 * Builds the hat shop stage by hand. Objects first makes the props that several actors share, then
 * passes them to the helpers that assemble aeroplane, queen, guard, grunt and shop, and OnFoot
 * gets the finished level, its sounds and its cast. The order of the locals matters: the stitch
 * goes into the aeroplane and the queen's needle, the pin into the queen's crown and the guard's
 * hatbox, and the queen must be given the very aeroplane that stands on the stage.
 */
using static Stage.Clip;

namespace Game;

/// <summary>Inside a hat shop many floors high, its galleries cut from blueprint, with honey in the cellar.</summary>
public sealed class BeeScene() : LevelScene(Levels.Bee)
{
    /// <summary>
    /// Must keep its closing slash, since file names are joined straight onto it.
    /// </summary>
    internal const string Art = "Levels/World3/Bee/Art/";

    /// <summary>
    /// FirstRow is the height at which players start: the row of shelves plus the platforms' own
    /// OFFSET, so moving RowY moves shelves and players together.
    /// </summary>
    private const float Pit = -400, RowY = 100, FirstRow = RowY + BeeLevelPlatforms.OFFSET;
    /// <summary>
    /// Shelves 244 wide set 320 apart leave gaps of 76 to fall through.
    /// </summary>
    private const float ShelfWidth = 244, ShelfStep = 320;

    // Room for a jump from the upper shelves, but none to climb out of the picture and wait there.
    private const int Ceiling = 400;

    // With fewer, a storey would be seen coming back.
    private const int Storeys = 4;

    private static readonly Color Tissue = Color.Hex("#ffd96b");

    protected override IEnumerable<SceneObject> Objects()
    {
        var honey = Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "honey.svg", y: -360), BeePropPuppets.Honey);
        var pin = Cast.Shot(new BasicProjectile(), Art + "hatpin.svg", BeePropPuppets.Pin, 15);
        var stitch = Cast.Figure(new Effect(), Art + "stitch.svg", BeePropPuppets.Stitch);
        var airplane = Airplane(stitch);
        var drip = Cast.Figure(new BeeLevelHoneyDrip(), Prop.On(SpriteLayer.Background, Art + "drip.svg", order: 8), BeePropPuppets.Drip);
        // The starting places all lie over the leftmost shelf, which is centred on -480 and
        // reaches from -602 to -358. Move them if the shelves move. The lower bound is switched
        // off, so a fall ends in the LevelPit and not at an edge.
        var level = new BeeLevel
        {
            airplane = airplane, queen = Queen(airplane, honey, pin, stitch), guard = Guard(pin), background = Shop(),
            gruntRoots = [Cast.Spot(0, 250), Cast.Spot(0, 110), Cast.Spot(0, -30), Cast.Spot(0, -170)],
            templates = new(Grunt(), drip),
            spawns = { playerOne = new(-430, FirstRow), playerTwo = new(-540, FirstRow), playerOneSingle = new(-480, FirstRow) },
            bounds = { bottom = 360, bottomEnabled = false, top = Ceiling },
        };

        // Only what stands on the stage from the start is listed. Pin, stitch, drip and grunt are
        // templates, reached through the fields that hold them. The queen's puff and black hole
        // roots are listed beside her, not under her, so they keep their places when she moves.
        return OnFoot(
            level, BeeSounds.All, "Levels/World3/Bee/Music/bee.ogg",
            [
                level.background, honey, Scenery.Vignette(), new SceneObject("Pit", y: Pit) { new LevelPit() },
                level.queen, level.guard, airplane, .. level.gruntRoots, .. level.queen.puffRoots, .. level.queen.blackHoleRoots,
            ]);
    }

    private static BeeLevelQueen Queen(BeeLevelAirplane airplane, SceneObject honey, BasicProjectile pin, Effect stitch)
    {
        var button = Cast.Shot(new BasicProjectile(), Art + "button.svg", BeePropPuppets.Button, 18);
        // Looks just like the button above, but this one can be shot. A tricorne carries both
        // kinds.
        var looseButton = Cast.Shot(new BasicDamagableProjectile(), Art + "button.svg", BeePropPuppets.Button, 18).Shootable();
        var queen = new BeeLevelQueen
        {
            airplane = airplane, bottomHoney = honey.Transform,
            puff = Effects.Smoke(1.3f, Tissue), dustEffect = Effects.Smoke(1.6f, Tissue), sparkEffect = Effects.Debris(1.2f, Tissue),
            puffRoots = [Cast.Spot(-60, 520), Cast.Spot(50, 400), Cast.Spot(-40, 280), Cast.Spot(40, 20), Cast.Spot(-30, -240)],
            head = Prop.On(SpriteLayer.Enemies, Art + "head.svg", order: 3),
            body = Prop.On(SpriteLayer.Enemies, Art + "hanging.svg", order: 2),
            chain = new("Chain") { Prop.Still(SpriteLayer.Enemies, Art + "chain.svg", 1) },
            spitRoot = Cast.Spot(75, -44), followerRoot = Cast.Spot(-190, 150),
            blackHoleRoots = [Cast.Spot(-700, 0), Cast.Spot(0, 0), Cast.Spot(700, 0)],
            spitTemplate = Cast.Shot(
                new BeeLevelQueenSpitProjectile { trailTemplate = stitch }, Art + "needle.svg", BeePropPuppets.Needle, "shot"),
            blackHoleTemplate = Cast.Shot(new BeeLevelQueenBlackHole { childTemplate = pin }, Art + "crown.svg", null, 45),
            triangleTemplate = Tricorne(isInvincible: false).Shootable(), triangleInvincibleTemplate = Tricorne(isInvincible: true),
            followerTemplate = Cast.Shot(new BeeLevelQueenFollower(), Art + "pompom.svg", BeePropPuppets.Pompom, 50),
        };
        Cast.Hazard(queen, Art + "queen.svg", BeeQueenPuppet.Script, "skull bodice skirt").With(queen.head, queen.body, queen.followerRoot)
            .Shootable().With(queen.chain, new LevelBossDeathExploder { radius = 130 }).At(300, 10);

        var skull = Cast.HitBox(queen, "bob-skull bob-crown");
        skull.Add(new BasicDamageDealingObject());
        // The spit root hangs from the head, so its (75, -44) is measured from there and needles
        // leave from wherever the head has gone. The skull's hit box is put there for the same
        // reason: it hurts where the head is seen.
        queen.head.Add([skull, queen.spitRoot.SceneObject]);
        return queen;

        // Called once for each kind of hat, so each template has three corners of its own. Only
        // the vulnerable one is made Shootable by the caller.
        BeeLevelQueenTriangle Tricorne(bool isInvincible)
        {
            var hat = new BeeLevelQueenTriangle
            {
                isInvincible = isInvincible, childTemplate = looseButton, childTemplateInvincible = button,
                roots = [Corner(0), Corner(120), Corner(240)],
            };
            return Cast.Shot(hat, Art + "tricorne.svg", BeePropPuppets.Tricorne, "felt").With(hat.roots);
        }

        static Transform Corner(float angle)
        {
            // The corners lie a third of a turn apart, 100 from the middle, and each is turned by
            // the same angle that placed it, so its heading points away from the hat.
            var tip = MathUtils.AngleToDirection(angle) * 100;
            return new SceneObject("Corner", tip.X, tip.Y, angle: angle).Transform;
        }
    }

    private static BeeLevelSecurityGuard Guard(BasicProjectile pin)
    {
        var guard = new BeeLevelSecurityGuard
        {
            bombRoot = Cast.Spot(-80, -150),
            bombTemplate = Cast.Shot(new BeeLevelSecurityGuardBomb { childTemplate = pin }, Art + "hatbox.svg", BeePropPuppets.Hatbox, 30),
        };
        var bursts = new LevelBossDeathExploder { ExplosionTemplateOverride = Effects.Explosion(0.8f) };
        // The bomb root travels with the guard, so hatboxes drop from beside him wherever he
        // flies.
        return Cast.BossPart(guard, Art + "guard.svg", BeeGuardPuppet.Script, 82, bursts).With(guard.bombRoot).At(820, 215);
    }

    private static BeeLevelGrunt Grunt()
    {
        var briefcase = Cast.Shot(new BeeLevelGruntBriefcase(), Art + "case.svg", BeePropPuppets.Case, 20, DiesOn.Player);
        var grunt = Cast.Enemy(new BeeLevelGrunt { briefcaseTemplate = briefcase }, Art + "grunt.svg", BeePropPuppets.Grunt, "skin");
        // Relies on Cast.Enemy having added the damage dealer. The exclamation mark only quiets
        // the compiler: were the component missing, this line would throw while the scene is being
        // built.
        grunt.Get<BasicDamageDealingObject>()!.rate = 1;
        return grunt;
    }

    private static BeeLevelAirplane Airplane(Effect stitch)
    {
        var airplane = new BeeLevelAirplane
        {
            rightShootRoot = Cast.Spot(236, -70), leftShootRoot = Cast.Spot(-236, -70),
            bullet = Cast.Shot(new BeeLevelTurbineBullet { trailTemplate = stitch }, Art + "boater.svg", BeePropPuppets.Boater, 33),
        };
        // She waits at -520, beneath the pit at -400. The two shooting roots mirror each other at
        // 236 either side and ride along with the hull.
        return Cast.BossPart(
                airplane, Art + "aeroplane.svg", BeeAirplanePuppet.Script, "hull crown left-cells right-cells teeth",
                new() { offset = new(0, -180), radius = 170 })
            .With(airplane.rightShootRoot, airplane.leftShootRoot).At(0, -520);
    }

    private static BeeLevelBackground Shop()
    {
        // With i from 0 to 3 the shelves stand at -480, -160, 160 and 480, evenly about the middle
        // of the picture.
        var row = new SceneObject("Row", y: RowY) { Enumerable.Range(0, 4).Select(static i => Shelf((i - 1.5f) * ShelfStep)) };
        var platforms = new BeeLevelPlatforms { rows = [row.Transform] }.With(row);
        var back = new ScrollingSprite { axis = ScrollingSprite.Axis.Y, offset = 2 }
            .With(Prop.Still(SpriteLayer.Background, Art + "wall.svg", 0));
        // Storey runs afresh for each of the four groups, so each has its own set of floors and
        // can show a different one from its neighbours.
        var shop = new BeeLevelBackground
        {
            platformGroup = platforms, back = back,
            groups = [.. Enumerable.Range(0, Storeys).Select(static _ => Storey())],
            middleGroups = [Still("lanterns", 2).Transform, Still("hat-line", 2).Transform, Still("bunting", 2).Transform],
        };
        return shop.With([back, .. shop.groups, .. shop.middleGroups]);

        static BeeLevelBackgroundGroup Storey()
        {
            // Several gives its names in one string parted by spaces, hence the Split. Each name
            // becomes one variation, and all of them are children of the storey.
            var storey = new BeeLevelBackgroundGroup { variations = [.. Several("floor", 3).Split(' ').Select(name => Still(name, 5))] };
            return storey.With(storey.variations);
        }

        static SceneObject Shelf(float x)
        {
            var shelf = Cast.Platform(ShelfWidth, 0);
            // Sets only the place along the row. The height comes from the row, so the shelves
            // rise and fall as one.
            shelf.Transform.SetLocalPosition(x);
            shelf.Add(Prop.Still(SpriteLayer.Default, Art + "shelf.svg", 0));
            return shelf;
        }

        // The name serves both the object and its picture, so it must match an svg in the Art
        // folder.
        static SceneObject Still(string name, int order) => new(name) { Prop.Still(SpriteLayer.Background, $"{Art}{name}.svg", order) };
    }
}
