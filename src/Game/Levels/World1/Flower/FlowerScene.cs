/*
 * Builds the glasshouse stage and the cast of its boss fight: the lady, her beams and vine, the
 * pots to stand on and the scenery behind them. Objects makes the lady first, gives her to the
 * FlowerLevel, and returns everything through OnFoot. Lady fills her fields with templates, some
 * of which hold templates in turn: her seed carries three plants, and each plant two petals.
 * Ground, Bed and Pots are shared between the builders, so one change there moves several things
 * together.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A glasshouse at noon, with a floor laid for dancing.</summary>
public sealed class FlowerScene() : LevelScene(Levels.Flower)
{
    internal const string Art = "Levels/World1/Flower/Art/";

    /// <summary>Above the floor: one note passes over whoever stands on that, the other under the pots.</summary>
    internal const float TopNote = 255, BottomNote = 66;

    /// <summary>
    /// Ground is the floor's height and Bed the lady's x. With the floor at -200 the top note runs
    /// at 55, above a pot at -10, and the bottom note at -134, between pot and floor; change one of
    /// these heights and the others need checking.
    /// </summary>
    private const float Ground = -200, Bed = 480, PotsUp = -10;

    /// <summary>
    /// The pots stand 265 apart. The vine hand is given this same array and starts at its first
    /// entry, so the array must not be empty, and moving a pot moves the hand's positions too.
    /// </summary>
    private static readonly float[] Pots = [-460, -195, 70];
    private static readonly Color Chaff = new(1, 0.93f, 0.7f);

    protected override IEnumerable<SceneObject> Objects()
    {
        // Kept in a local because the level refers to her, and because her beams and main vine
        // join the scene as objects of their own beside her.
        var lady = Lady();
        var level = new FlowerLevel
        {
            flower = lady,
            spawns = { playerOne = new(-330, Ground), playerTwo = new(-570, Ground), playerOneSingle = new(-330, Ground) },
        };
        return OnFoot(
            level, FlowerSounds.All, "Levels/World1/Flower/Music/flower.ogg",
            [Glasshouse(), .. Pots.Select(Pot), lady, lady.topBeam, lady.bottomBeam, lady.mainVine]);
    }

    internal static FlowerLevelFlower Lady()
    {
        var mouth = new SceneObject("Mouth", -18, 388) { new Pin("mouth") };
        // Both are offsets from the lady, to whom they are attached below: with her at 480, -200
        // they come to 280, 190 and 280, -70.
        var (top, bottom) = (Cast.Spot(-200, 390), Cast.Spot(-200, 130));
        var puff = Effects.Smoke(0.6f, Chaff);
        var lady = new FlowerLevelFlower
        {
            mouth = mouth.Transform, topProjectileSpawnPoint = top, bottomProjectileSpawnPoint = bottom,
            topBeam = Beam(TopNote, 1), bottomBeam = Beam(BottomNote, 0.85f), mainVine = Bramble(),
            boomerangTemplate = Fan(),
            bulletSeedTemplate = Cast.Shot(new FlowerLevelSeedBullet { puffTemplate = puff }, Art + "pip.svg", null, 15),
            cloudBombTemplate = Cast.Hazard(new FlowerLevelCloudBomb(), Art + "puffball.svg", FlowerPropPuppets.CloudBomb, "all"),
            enemySeedTemplate = Seed(),
            vineHandTemplate = Hand(),
            pollenProjectile = Pollen(),
            gattlingFX = Effects.Make(
                new Effect(), Art + "spray.svg", "spray", "spray-1 spray-2 spray-3", 0.3, motions: Drift("spray", -50, 170)),
        };
        // The fields above only point at mouth, top and bottom. With is what attaches them to her,
        // so that they go where she goes.
        return Cast.BossPart(
                lady, Art + "lady.svg", FlowerPuppet.Script, "leaves flounce hips bodice skin high low",
                new() { offset = new(-40, 260), radius = 90 })
            .With(new FlowerLevelFlowerDamageRegion(), mouth, top, bottom).At(Bed, Ground);
    }

    internal static FlowerLevelEnemySeed Seed()
    {
        // The bud serves twice, as the seed's spawnPoint and as its child, and the pin ties it to
        // the drawing's pod.
        var bud = new SceneObject("Bud", y: 300) { new Pin("pod") };
        var seed = new FlowerLevelEnemySeed
        {
            spawnPoint = bud.Transform, chomperSpawn = Chomper(), homingVenusFlyTrapSpawn = Venus(), miniFlowerSpawn = MiniFlower(),
        };

        // The body lets it feel her notes, which have none.
        return Cast.Shot(seed, Prop.On(SpriteLayer.Enemies, Art + "seed.svg", order: 2), FlowerPlantPuppets.Seed, "seed")
            .With(bud, new Body { Kinematic = true });
    }

    internal static FlowerLevelChomperSeed Chomper() =>
        Plant(new FlowerLevelChomperSeed(), "chomper.svg", FlowerPlantPuppets.Chomper, "trap", "gold");

    internal static FlowerLevelVenusSpawn Venus() =>
        Plant(new FlowerLevelVenusSpawn(), "peg.svg", FlowerPlantPuppets.Venus, "snout", "gold");

    internal static FlowerLevelMiniFlowerSpawn MiniFlower()
    {
        var muzzle = Cast.Spot(0, -30);
        var flower = new FlowerLevelMiniFlowerSpawn
        {
            spawnPoint = muzzle,
            petalHeight = -30,
            bulletTemplate = Cast.Shot(new FlowerLevelMiniFlowerBullet(), Art + "nectar.svg", null, 12, DiesOn.Player | DiesOn.Ground),
        };
        // The speed of 100 reaches petalA alone.
        return Plant(flower, "whirligig.svg", FlowerPlantPuppets.MiniFlower, "cup", "orange", petalSpeed: 100).With(muzzle);
    }

    internal static FlowerLevelFlowerVineHand Hand() => Cast.Hazard(
        new FlowerLevelFlowerVineHand { platformXPositions = Pots }, Prop.On(SpriteLayer.Enemies, Art + "hand.svg", order: 7),
        FlowerPropPuppets.VineHand, "hand arm").At(Pots[0], Ground);

    /// <summary>
    /// Gives a plant its two petals, then has Cast.Enemy dress it. Only petalA takes petalSpeed;
    /// petalB keeps the fall speed its class sets. Order 3 places plants between the seed at 2 and
    /// the note, bramble and hand at 5, 6 and 7.
    /// </summary>
    private static T Plant<T>(T plant, string drawing, AnimatorScript script, string part, string petal = "leaf", float petalSpeed = 125)
        where T : FlowerLevelPlant
    {
        plant.petalA = Petal(petal, new() { fadeTime = 0.8f, fallSpeed = petalSpeed });
        plant.petalB = Petal(petal, new() { fadeTime = 1 });
        return Cast.Enemy(plant, Prop.On(SpriteLayer.Enemies, Art + drawing, order: 3), script, part);
    }

    // Pink pollen sheds white: nobody can parry a petal.
    private static FlowerLevelPollenProjectile Pollen() => Cast.Shot(
        new FlowerLevelPollenProjectile
        {
            petal = Petal("gold", new() { fadeDelay = 1.5f, fadeTime = 2 }),
            petalPink = Petal("white", new() { fadeDelay = 1.5f, fadeTime = 2 }),
        },
        Art + "pollen.svg", FlowerPropPuppets.Pollen, 23);

    private static FlowerLevelPetal Petal(string look, FlowerLevelPetal petal)
    {
        petal.randomMirrorX = true;
        return petal.With(Prop.Still(SpriteLayer.Default, Art + "petals.svg", 5, look));
    }

    private static FlowerLevelBoomerang Fan()
    {
        var shadow = Prop.Shadow(1.2f);
        return Cast.Shot(new FlowerLevelBoomerang { shadow = shadow.Transform }, Art + "fan.svg", FlowerPropPuppets.Fan, 34).With(shadow);
    }

    /// <summary>It stands apart from her, so as to sweep her seeds away and yet stop no shots.</summary>
    private static Animator Beam(float height, float width)
    {
        var look = Prop.On(SpriteLayer.Enemies, Art + "note.svg", order: 5);
        look.Transform.SetScale(y: width);
        // She is not its parent, so its place is worked out from Bed: 480 - 185 = 295. The result
        // relies on Hazard having made an animator for the script it is given.
        return Cast.Hazard(new FlowerLevelFlowerDamageRegion(), look, FlowerPropPuppets.Beam, "ribbon")
            .At(Bed - 185, Ground + height).animator!;
    }

    /// <summary>
    /// It starts hidden, and reaches the scene through the lady's mainVine field.
    /// </summary>
    private static SceneObject Bramble()
    {
        var look = Prop.On(SpriteLayer.Enemies, Art + "bramble.svg", order: 6);
        return Cast.Hazard(new BasicDamageDealingObject(), look, FlowerPropPuppets.Bramble, "thorns").At(0, Ground).Hidden().SceneObject;
    }

    /// <summary>
    /// Select passes the index along with the x. Starting states alternate, so pots 0 and 2 begin
    /// alike and pot 1 differs, while the ivy sways over 2.6, 3 and 3.4 to keep the pots out of
    /// step. The collider is 20 high and set 10 down, which brings its top level with the pot's own
    /// position.
    /// </summary>
    private static FlowerLevelPlatform Pot(float x, int index) => Cast.Figure(
        new FlowerLevelPlatform { YPositionUp = PotsUp, state = (FlowerLevelPlatform.State)(index % 2) },
        Art + "pot.svg", new("Pot") { { "Hang", Loop(2.6 + index * 0.4, Sway("ivy far-ivy", 7)) } },
        new BoxCollider { Size = new(160, 20), Offset = new(0, -10) }, SpriteLayer.Default).At(x, PotsUp);

    /// <summary>
    /// Distance falls from 0.9 for the garden to 0.2 for the staging and turns negative for the
    /// front. Order 4 is left free between staging and floor for the butterflies.
    /// </summary>
    internal static SceneObject Glasshouse() => new("Glasshouse")
    {
        Scenery.Layer(Art + "garden.svg", 0, distance: 0.9f),
        Scenery.Layer(Art + "glass.svg", 1, distance: 0.6f),
        Scenery.Living(Art + "palms.svg", new("Palms") { { "Draught", Loop(6, Sway(Several("frond", 7), 1.8)) } }, 2, distance: 0.4f),
        Scenery.Layer(Art + "staging.svg", 3, distance: 0.2f),
        Scenery.Layer(Art + "floor.svg", 5),
        new SceneObject("Butterflies") { Enumerable.Range(0, 4).Select(Butterfly) },
        Scenery.Layer(Art + "front.svg", 0, distance: -0.4f),
        Scenery.Vignette(),
    };

    /// <summary>
    /// The index alone spreads them, without chance: x runs -520, -210, 100, 410. The * and % work
    /// from left to right, so the heights are 90 plus 0, 137, 74 and 11.
    /// </summary>
    private static SceneObject Butterfly(int i) => new("Butterfly", -520 + i * 310, 90 + i * 137 % 200, scale: 0.7f + i % 2 * 0.25f)
    {
        new Puppet(Art + "butterfly.svg") { SortingLayer = nameof(SpriteLayer.Background), Order = 4 },
        new Animator(new("Butterfly") { { "Flutter", Loop(0.34 + i * 0.04, Pose(0.05), Pose(0.2, Scale("wings", 1, 0.2))) } }),
        new AnimationHelper(),
        new Floating { speed = 22 + i * 6, height = 30, period = 3 + i },
    };
}
