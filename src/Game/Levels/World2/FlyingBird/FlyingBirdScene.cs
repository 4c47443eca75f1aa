/*
 * Puts together the cast of the level and its sky. Objects makes the bird, the chick and the
 * heart, ties them to one another, fills in what the level spawns and where, and hands it all to
 * InTheAir with the sounds and the music. Postmaster, Chick, Heart and Pigeons each build one
 * figure along with the shots and effects it uses. Spawn points are made first, kept in the
 * component's fields, and then attached to the figure through With, so their numbers are offsets
 * from it.
 */
using static Game.FlyingBirdPropPuppets;
using static Stage.Clip;

namespace Game;

/// <summary>Roofs of wrapping paper and telegraph wires, under an airmail sky with a postmark for a sun.</summary>
public sealed class FlyingBirdScene() : LevelScene(Levels.FlyingBird)
{
    /// <summary>
    /// Joined straight onto file names, so it has to end with a slash.
    /// </summary>
    internal const string Art = "Levels/World2/FlyingBird/Art/";

    private static readonly Color Yolk = Color.Hex("#ffc93c"), Spark = Color.Hex("#ffe36e"), Wax = Color.Hex("#ffb070");

    protected override IEnumerable<SceneObject> Objects()
    {
        // The bird, the level and the returned scene must share these same instances. A second
        // call to Chick() or Heart() would give the bird a partner that is not on stage. Both
        // start hidden.
        var (bird, chick, heart) = (Postmaster().Lamplit(), Chick().Hidden(), Heart().Lamplit().Hidden());
        (bird.smallBird, bird.heart) = (chick, heart);
        // The enemy root at x 720 lies outside the picture, whose right edge is at 640; the turret
        // roots at 520 lie inside it, mirrored above and below the middle.
        var level = new FlyingBirdLevel
        {
            bird = bird,
            smallBird = chick,
            enemyRoot = new(720, 190),
            formationBird = Cast.Shot(new FlyingBirdLevelEnemy(), Art + "stamp.svg", Stamp, 31).Shootable(),
            turretRootTop = new(520, 250),
            turretRootBottom = new(520, -250),
            turretBird = Cast.Figure(new FlyingBirdLevelTurret { childTemplate = Shard() }, Art + "stamp.svg", Stamp),
        };
        // Bird, chick and heart go on stage here. The formation bird and the turret bird are
        // handed over through the level's fields alone.
        return InTheAir(level, FlyingBirdSounds.All, "Levels/World2/FlyingBird/Music/bird.ogg", Sky(), bird, chick, heart);
    }

    private static FlyingBirdLevelBird Postmaster()
    {
        // Only yolk: scraps of shell would be taken for those that hurt.
        var egg = new FlyingBirdLevelBirdEgg { childTemplate = Shard(), effectTemplate = Effects.Splash(1.5f, Yolk) };
        // Every root set here has to be named again in a With call below. One that is left out
        // would keep its place in the world while the bird moves.
        var bird = new FlyingBirdLevelBird
        {
            featherTemplate = Cast.Shot(new BasicProjectile { pooled = true }, Art + "quill.svg", Quill, "shaft", DiesOn.Player),
            eggRoot = Cast.Spot(-335, -92),
            eggTemplate = Cast.Shot(egg, Art + "egg.svg", Egg, 39, DiesOn.Player),
            laserRoots = [Bell(-88, 0), Bell(-42, 17), Bell(-134, -17)],
            laserTemplate = Cast.Shot(new BasicProjectile(), Art + "telegram.svg", Telegram, "core"),
            laserEffect = Effects.Hit(1.6f, Spark),

            houseCollider = Cast.HurtBox(new BoxCollider { Offset = new(60, -50), Size = new(400, 300) }),
            deathEffectsRoot = Cast.Spot(40, -40),
            deathEffectFront = Effects.Make(
                new Effect(), Art + "letters.svg", "letters", "sheaf flurry flurry", 0.9,
                motions: [Drift("letters", -40, -90, 0.4), During(0.6, 0.9, Vanish("letters"))]),
            deathEffectBack = Effects.Explosion(1.8f),

            garbageRoot = Cast.Spot(125, 70),
            bootTemplate = Undeliverable("boot"),
            bootPinkTemplate = Undeliverable("boot").Pink(),
            fishTemplate = Undeliverable("fish"),
            appleTemplate = Undeliverable("apple"),
            heartRoot = Cast.Spot(-55, -112),
            nurses = Pigeons().Hidden(),
        };

        // The box takes no hits, so it is put on after all that flashes.
        var figure = Prop.On(SpriteLayer.Enemies, Art + "magpie.svg", without: "box");
        // The same drawing is used twice: once without the box as the figure itself, and once with
        // the box alone at order -1, behind him. At (385, 50) the egg root at (-335, -92) comes
        // out at (50, -42).
        return Cast.BossPart(bird, figure, FlyingBirdPuppet.Script, "skull bill belly", new() { offset = new(0, -60) })
            .With(Prop.On(SpriteLayer.Enemies, Art + "magpie.svg", order: -1, only: "box"))
            .With(bird.laserRoots)
            .With(bird.eggRoot, bird.houseCollider, bird.deathEffectsRoot, bird.garbageRoot, bird.heartRoot, bird.nurses)
            .At(385, 50);

        // The bells share x -430 and differ in height and angle. The upper and lower ones sit 46
        // from the middle one at -88, at -42 and -134, and are turned 17 degrees opposite ways, so
        // the three telegrams fan out.
        static Transform Bell(float y, float angle) => new SceneObject("Bell", -430, y, angle: angle).Transform;

        // The name does two jobs: it picks the part of lost.svg to show, and it sets isBoot by
        // comparison with "boot". The pink boot comes from the same call and so counts as a boot
        // too. A new thing needs a part of that name in the drawing.
        static FlyingBirdLevelGarbage Undeliverable(string thing) => Cast.Shot(
            new FlyingBirdLevelGarbage { isBoot = thing == "boot" },
            Prop.On(SpriteLayer.Enemies, Art + "lost.svg", order: -1, only: thing), null, 29);
    }

    private static FlyingBirdLevelSmallBird Chick()
    {
        var chick = new FlyingBirdLevelSmallBird
        {
            eggTemplate = Cast.Hazard(
                new FlyingBirdLevelSmallBirdEgg(), Prop.On(SpriteLayer.Projectiles, Art + "ring-egg.svg"), RingEgg, 24),
            bulletRoot = Cast.Spot(-105, 22),
            bulletTemplate = Cast.Shot(new BasicProjectile(), Art + "seal.svg", Seal, 22, DiesOn.Player).Pink(),
        };
        // Smaller bursts than the bird's, to suit the chick's size: the explosion is scaled 0.7,
        // where the bird's own death effect uses 1.8.
        var bursts = new LevelBossDeathExploder { radius = 55, ExplosionTemplateOverride = Effects.Explosion(0.7f) };
        return Cast.BossPart(chick, Art + "chick.svg", FlyingBirdChickPuppet.Script, "parcel skull", bursts).With(chick.bulletRoot);
    }

    private static FlyingBirdLevelHeart Heart()
    {
        // The drop is made first because the heart's shot template wraps it. Both smoke in the wax
        // colour, the drop's puff at a quarter of the size of the heart's, 0.3 to 1.2.
        var drop = new FlyingBirdLevelHeartProjectile { FX = Effects.Smoke(0.3f, Wax) };
        var heart = new FlyingBirdLevelHeart
        {
            puffFX = Effects.Smoke(1.2f, Wax),
            projectileTemplate = Cast.Shot(drop, Art + "wax.svg", null, 17, DiesOn.Player),
        };
        // The order is set on the renderer that Cast.Enemy has just put on, so this has to come
        // after it. Without a renderer the line throws while the scene is being built. 5 ranks
        // above the pigeons' 2.
        Cast.Enemy(heart, Art + "heart.svg", FlyingBirdPuppet.Heart, "wax").Get<Renderer>()!.Order = 5;
        return heart;
    }

    private static FlyingBirdLevelNurses Pigeons()
    {
        // The half comes first, since the whole pill holds it as the template for what it splits
        // into.
        var half = Cast.Shot(new FlyingBirdLevelNursePillProjectile(), Art + "pill-half.svg", HalfPill(), 17, DiesOn.Player);
        var nurses = new FlyingBirdLevelNurses
        {
            pillTemplate = Cast.Shot(new FlyingBirdLevelNursePill { half = half }, Art + "pill.svg", Pill(), 22, DiesOn.Player),
            shootLeftPosRoot = Cast.Spot(-300, -50),
            shootRightPosRoot = Cast.Spot(300, -50),
            spitFX = Effects.Smoke(0.6f),
        };
        Cast.Hazard(nurses, Art + "pigeons.svg", FlyingBirdNursesPuppet.Script, "breast-a breast-b").Get<Renderer>()!.Order = 2;
        // The two roots mirror each other at 300 to either side. They hang on the pigeons, and
        // Postmaster hangs the pigeons on the bird, so they follow him through both.
        return nurses.With(nurses.shootLeftPosRoot, nurses.shootRightPosRoot);
    }

    /// <summary>
    /// Builds a new template at each call. The egg and the turret bird therefore hold separate
    /// ones, and a change to one leaves the other as it was.
    /// </summary>
    private static BasicProjectile Shard() => Cast.Shot(new BasicProjectile(), Art + "shell.svg", Tumbling, 17, DiesOn.Player);

    /// <summary>
    /// The strips run faster the higher their number, from 35 for the clouds to 330 for the wires,
    /// which gives the depth. A new strip should keep speed and number rising together.
    /// </summary>
    private static SceneObject Sky() => new("Sky")
    {
        Scenery.Layer(Art + "sky.svg", 0),
        Scenery.Strip(Art + "clouds.svg", 1, speed: 35),
        Scenery.Strip(Art + "town.svg", 2, speed: 70),
        Scenery.Strip(Art + "roofs.svg", 3, speed: 170),
        Scenery.Strip(Art + "wires.svg", 4, speed: 330),
        Scenery.Vignette(),
    };
}
