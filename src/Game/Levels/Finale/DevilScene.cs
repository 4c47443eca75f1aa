/*
 * Builds the set of the Devil fight from drawings, puppet scripts and colliders, and hands the
 * parts to a DevilLevel, which runs the phases. Objects first makes the sitting Devil and the
 * giant head, then a level that refers to both, then the tree that holds them. Stage, shaft and
 * head hang under one Scroll object, so that moving it takes the view from the stage down to the
 * head. The cellar, the lifts and the pit are built at once too, but stay inactive until their
 * phase. The other methods make the single actors and templates.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The stage of the rival house, with nobody but blots in the boxes; and far below it, the machinery.</summary>
public sealed class DevilScene() : LevelScene(Levels.Devil)
{
    /// <summary>
    /// Shared with other code of the game, as is Floor, so a new value here moves more than this
    /// scene.
    /// </summary>
    internal const string Art = "Levels/Finale/Art/";
    /// <summary>
    /// The height of the boards' upper edge. The fire walls, arms, spider's shadow and players are
    /// all placed from it.
    /// </summary>
    internal const int Floor = -280;
    private const string Music = "Levels/Finale/Music/";

    // Above
    private const float TrapHalf = 215;

    // Below
    private const float Depth = 2400, ShaftTile = 800;
    /// <summary>
    /// The pit lies 210 units below the tops of the lifts, so a player who misses a lift has that
    /// far to fall before reaching it.
    /// </summary>
    private const float LiftTop = -270, LiftSpacing = 290, Pit = -480, EyeLevel = 130;

    /// <summary>The players arrive at full speed, and need a few steps to find the lift below them.</summary>
    private const float Drop = 150;

    /// <summary>
    /// Ink colours the explosions of imps and swoopers; Gas and Rose tell the plain bounces of the
    /// flames from the pink ones.
    /// </summary>
    private static readonly Color Ink = new(0.45f, 0.42f, 0.75f), Gas = Color.Hex("#8fdcf5"), Rose = Color.Hex("#f2a0bd");

    /// <summary>
    /// The order matters: the level's initializer reads the Devil's middle ground, the head's lifts
    /// and the renderers of the curtain, so all of these must exist before it. The tree comes last,
    /// because it takes the smoke pots from the level.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects()
    {
        // The level and the tree below must get these same two instances. Calling a builder a
        // second time would give the level an actor that is not in the scene.
        var (devil, head) = (SittingDevil(), GiantHead());
        var (house, curtain) = (Scenery.Layer(Art + "house.svg", 10, 0.3f), Curtain());
        var audience = Scenery.Living(Art + "audience.svg", DevilPropPuppets.Audience, 11, 0.3f);
        var level = new DevilLevel
        {
            sittingDevil = devil, giantHead = head, hole = new(), smokeSpawners = [SmokePot(-520), SmokePot(520)],
            parallax = [house.Get<ParallaxLayer>()!, audience.Get<ParallaxLayer>()!],
            phase1Foreground = [.. curtain.GetAllInChildren<Renderer>(inactiveToo: true)],
            groundHandler = new("Ground") { Boards(-TrapHalf - 500, 1000), Boards(TrapHalf + 500, 1000), devil.middleGround },
            pit = new("Pit", y: Pit, active: false) { new LevelPit() },
            phase2Background = Cellar(),
            phase3Platforms = new("Lifts", active: false) { head.raisablePlatforms.Select(static lift => lift.SceneObject) },
            Phase2P1spawn = new(-LiftSpacing, LiftTop + Drop), Phase2P2spawn = new(LiftSpacing, LiftTop + Drop),
            bounds = { bottom = -Floor, bottomEnabled = false }, camera = { mode = BrimbleLevelCamera.Mode.Static },
            spawns = { playerOne = new(-380, Floor), playerTwo = new(-500, Floor), playerOneSingle = new(-420, Floor) },
        };

        // Stands 2400 up inside a Scroll that starts 2400 down, so at first its places are also
        // places in the world. The arms, heads and walls are added one by one because the Devil
        // only refers to them. The spider's shadow is a sibling of the spider, not its child, so
        // it stays on the floor while the spider drops.
        var stage = new SceneObject("Stage", y: Depth)
        {
            house, audience, curtain, Still("boards.svg", SpriteLayer.Background, 14), Still("booth.svg", SpriteLayer.Background, 30),
            Still("apron.svg", SpriteLayer.Foreground, 5), level.smokeSpawners.Select(static pot => pot.SceneObject),
            devil.SceneObject, devil.arms.Select(static arm => arm.SceneObject), devil.spiderHead.SceneObject,
            devil.spiderHead.shadow.SceneObject, devil.dragonHead.SceneObject, devil.leftWall.SceneObject, devil.rightWall.SceneObject,
            devil.holeSign,
        };
        // With the Scroll at -2400 the head waits at -2400 + 130 = -2270, far below the view. Once
        // the Scroll has risen to 0, the head is at 130 and the stage at 2400. The boards are not
        // in here, so the players keep their footing while the scenery moves.
        level.phase1Scroll = new SceneObject("Scroll", y: -Depth) { stage, Shaft(), head.SceneObject }.Transform;

        var vignette = Scenery.Vignette();
        // The vignette has to fit the view at the zoom of the cellar, so its size is divided by
        // that zoom.
        vignette.Transform.LocalScale /= DevilLevel.CellarZoom;
        // Gathered into an array, so that the objects searched for the music below are the same
        // ones that are returned. What stands in this list does not ride on the Scroll.
        SceneObject[] scene =
        [
            .. OnFoot(
                level, DevilSounds.All, Music + "stage.ogg",
                [
                    level.phase1Scroll, level.groundHandler, new SceneObject("Hole", y: -440) { level.hole }, level.phase2Background,
                    level.phase3Platforms, level.pit, .. head.hands, head.puppeteer, vignette,
                ]),
        ];
        // Finds the one object among them that carries the music and gives it the second tune,
        // which waits until it is started by hand. First throws if no object has an audio manager,
        // so OnFoot must go on bringing one.
        scene.Select(static thing => thing.Get<AudioManagerComponent>()).OfType<AudioManagerComponent>().First().bgmPlaylist =
            [new("mask", new Sound(Music + "mask.ogg")) { activatedManually = true }];
        return scene;
    }

    // The stage

    private static SceneObject Curtain()
    {
        // Both drapes come from one drawing; the left one is mirrored to face the other way.
        var (left, right) = (Still("drape.svg", SpriteLayer.Foreground, 10), Still("drape.svg", SpriteLayer.Foreground, 10));
        left.Transform.SetScale(x: -1);
        return new("Curtain") { left, right, Still("valance.svg", SpriteLayer.Foreground, 11) };
    }

    private static DevilLevelSittingDevil SittingDevil()
    {
        // A template for the imps that the Devil sends out, which is why it gets no place of its
        // own here. Its order of 25 puts it in front of the Devil at 13 and the boards at 14, but
        // behind the booth at 30.
        var imp = Cast.Enemy(
            new DevilLevelDemon { explosion = PlatformingLevelGenericExplosion.Template(0.9f, Ink) }, Art + "imp.svg", DevilPropPuppets.Imp,
            new BoxCollider { Size = new(60, 76), Offset = new(-4, 44) });
        Behind(imp, 25);

        // The spider hangs at 530 and moves 720 down, to -190, while its shadow lies just above
        // the floor at -274.
        var spider = new DevilLevelSpiderHead { moveDistanceY = -720, shadow = Prop.Shadow(2).Transform };
        spider.shadow.SetLocalPosition(y: Floor + 6);
        // The trap is 430 wide and reaches from -215 to 215, exactly the gap between the two outer
        // boards. Taking it away opens the hole, and its picture goes with it because it is a
        // child.
        var trap = Boards(0, 2 * TrapHalf);
        trap.Add(Still("trap.svg", SpriteLayer.Background, 15));
        var sign = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "sign.svg", y: 30), DevilPropPuppets.Sign).Hidden();

        // The fork, arms, walls, heads and sign are only references here. The fork becomes part of
        // the Devil in the With call below, the trap goes to the ground handler, and the others
        // are put on the stage by Objects. Left out there, they would not be in the scene.
        var devil = new DevilLevelSittingDevil
        {
            demonTemplate = imp, arms = [Arm(-1), Arm(1)], pitchfork = Pitchfork(), leftWall = FireWall(-1), rightWall = FireWall(1),
            middleGround = trap, holeSign = sign,
            spiderHead = Cast.Hazard(spider, Prop.On(SpriteLayer.Enemies, Art + "spider.svg", scale: 0.75f), DevilPropPuppets.Spider, 84)
                .At(0, 530),
            dragonHead = Cast.Hazard(
                new DevilLevelDragonHead { speed = 540, rootX = 710 }, Art + "serpent.svg", DevilPropPuppets.Serpent,
                Several("coil", 12)).With(Skull(0, -5, 82), Skull(135, 4, 26)).At(-1100, -190),
        };
        // At 13 the Devil is drawn behind the boards and the booth but in front of the smoke at
        // 12, so whatever sinks below the playboard is covered.
        var look = Prop.On(SpriteLayer.Background, Art + "devil.svg", scale: 0.8f, order: 13);
        return Cast.Figure(devil, look, DevilSittingPuppet.Script, "glove head").Shootable().Lamplit()
            .With(new LevelBossDeathExploder { offset = new(0, 260) }, devil.pitchfork, new DevilLevelGaze()).At(0, -148);

        // A round hurt box that goes with the serpent's skull. The serpent has two: a large one on
        // the head and a small one 135 units ahead of it.
        static SceneObject Skull(float x, float y, float radius) => new("Skull", x, y) { new Pin("skull"), Cast.HurtBox(radius) };
    }

    private static DevilLevelDevilArm Arm(int side)
    {
        // The arm goes from 530 to 30 on its own side, so it covers 500 units and the two stop 60
        // apart. With Normal's clap of 0.2 seconds that is 2500 units a second.
        var arm = Cast.Hazard(
            new DevilLevelDevilArm { isRight = side > 0, endX = side * 30 }, Art + "arm.svg", DevilPropPuppets.Arm, "fist");
        // The drawing points to the right, as the left arm needs it, so only the right one is
        // mirrored. The fire walls and hands follow the same rule.
        arm.transform.SetScale(x: -side);
        return arm.At(side * 530, Floor - 6);
    }

    private static DevilLevelPitchfork Pitchfork()
    {
        // One template for each way a flame can move. They share a radius through Flame, so a new
        // look does not change how easily a flame hits.
        return new()
        {
            wheelProjectileTemplate = Flame(new DevilLevelPitchforkWheelProjectile(), "star"),
            orbitingProjectileTemplate = Flame(new DevilLevelPitchforkOrbitingProjectile(), "wisp"),
            jumpingProjectileTemplate = Flame(new DevilLevelPitchforkJumpingProjectile(), "wisp"),
            ringProjectileTemplate = Flame(new DevilLevelPitchforkRingProjectile(), "star"),
            spinnerProjectileTemplate = Flame(new DevilLevelPitchforkSpinnerProjectile(), "star").With(new GroundHomingMovement()).Pink(),
            bouncingProjectileTemplate = Flame(
                new DevilLevelPitchforkBouncingProjectile
                {
                    blueSparkle = Sparkle(Gas), pinkSparkle = Sparkle(Rose),
                    bounceEffect = Effects.Splash(0.8f, Gas), bounceEffectPink = Effects.Splash(0.8f, Rose),
                },
                "ball"),
        };

        // Returns the flame's own type, so that each result fits its typed field without a cast.
        static T Flame<T>(T flame, string look)
            where T : DevilLevelPitchforkFlame =>
            Cast.Shot(flame, $"{Art}flame-{look}.svg", DevilPropPuppets.Flame, DevilLevelPitchforkFlame.Radius);

        static Effect Sparkle(Color tint)
        {
            // The sparkle goes one order below the other projectiles, so that it trails behind the
            // ball and does not cover it.
            var sparkle = Effects.Make(new Effect { randomRotation = true }, Art + "spark.svg", "spark", "big mid small", 0.35, 1, tint);
            sparkle.GetInChildren<Renderer>()!.PutOn(SpriteLayer.Projectiles, -1);
            return sparkle;
        }
    }

    /// <summary>It fills its wing from floor to flies, so that nobody gets over it or behind it.</summary>
    private static Transform FireWall(int side)
    {
        // The box lies on one side of the wall's origin, from -710 to -10, and is 800 high. After
        // mirroring, the right wall covers 750 to 1450 and the left one -1450 to -750, so both
        // wait outside the stage until they are moved in.
        var wall = Cast.Hazard(
            new BasicDamageDealingObject(), Prop.On(SpriteLayer.Enemies, Art + "fire.svg", order: 21), DevilPropPuppets.Fire,
            new BoxCollider { Size = new(700, 800), Offset = new(-360, 400) });
        wall.With(new SceneObject("Blaze", scale: 2) { Prop.Still(SpriteLayer.Enemies, Art + "blaze.svg", 20) }).At(side * 740, Floor);
        wall.transform.SetScale(x: -side);
        return wall.Hidden().transform;
    }

    /// <summary>
    /// The box hangs below the floor line: its centre is 60 under Floor and it is 120 high, so the
    /// upper edge is exactly Floor. The left piece, centred at -715 and 1000 wide, ends at -215,
    /// where the trap begins.
    /// </summary>
    private static SceneObject Boards(float x, float width) => new("Boards", tag: nameof(Tags.Ground), layer: (int)Layers.Bounds_Ground)
    {
        new BoxCollider { Size = new(width, 120), Offset = new(x, Floor - 60), IsTrigger = true },
        new Body { Kinematic = true },
    };

    private static DevilLevelEffectSpawner SmokePot(float x)
    {
        // A puff is drawn behind the Devil but in front of the audience, and each pot waits
        // between 0.1 and 0.7 seconds from puff to puff.
        var smoke = Effects.Make(
            new Effect { randomMirrorX = true }, Art + "fume.svg", "fume", "thin curl wide gone", 1.3, motions: Drift("fume", 8, 50, 0.4));
        Behind(smoke, 12);
        return new DevilLevelEffectSpawner { effectTemplate = smoke, waitTime = new(0.1f, 0.7f), isSmoke3 = x > 0 }.At(x, -140);
    }

    // The machinery

    private static SceneObject Shaft()
    {
        // Each tile is scaled from the drawing's own height to 800 units, so a redrawn wall still
        // fits. Four of them, from -60 to 2340 inside the Scroll, line the way between the head
        // and the stage without a gap. Each second one is flipped.
        var wall = new Sprite(Art + "shaft.svg");
        return new("Shaft")
        {
            Enumerable.Range(0, 4).Select(storey => new SceneObject("Wall", y: storey * ShaftTile - 60, scale: ShaftTile / wall.Size.Y)
            {
                new SpriteRenderer { Sprite = wall, SortingLayer = nameof(SpriteLayer.Background), FlipX = storey % 2 == 1 },
            }),
        };
    }

    /// <summary>
    /// Its orders of 40 and 41 cover what the stage and the shaft have on the background layer,
    /// while the perch and the beaten Devil at 51 and 50 still show in front of it.
    /// </summary>
    private static SceneObject Cellar() => new("Cellar", active: false)
    {
        Still("cellar.svg", SpriteLayer.Background, 40),
        Cast.Acting(Prop.On(SpriteLayer.Background, Art + "works.svg", order: 41), DevilPropPuppets.Works),
        Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "coals.svg"), DevilPropPuppets.Coals),
    };

    private static DevilLevelGiantHead GiantHead()
    {
        // One lift for each platform type, in the order of the enum, so the index in this array
        // matches the type. The exits below use indexes up to 4, so there must be at least five.
        DevilLevelPlatform[] lifts = [.. Enum.GetValues<DevilLevelPlatform.PlatformType>().Select(Lift)];
        var blast = Cast.Hazard(
            new DevilLevelBombExplosion { loopTime = 0.3f }, Prop.On(SpriteLayer.Projectiles, Art + "blast.svg"), DevilPropPuppets.Blast,
            "core");
        // The bomb both refers to this silhouette and carries it as a child, so it must be the
        // same object in both places.
        var shadow = Prop.Silhouette(SpriteLayer.Enemies, Art + "bomb.svg", 26, -32, -1, without: "reach pupil fizz");
        shadow.Get<Puppet>()!.FadesAsWhole = false;
        var bomb = new DevilLevelBomb { explosionTemplate = blast, shadowSprite = shadow.Get<Renderer>()! };
        var swooper = new DevilLevelSwooper { explosion = PlatformingLevelGenericExplosion.Template(0.8f, Ink) };
        var toast = new DevilLevelFireball { poofEffect = Effects.Smoke(0.7f), crumbs = Effects.Debris(0.9f, Color.Hex("#ebbd6e")) };
        // The outer lifts, 0 and 4, go in the hands' phase, and 1 and 3 in that of the tears. Only
        // lift 2 is in neither list, so the middle one is left to stand on. Players arrive over
        // lifts 1 and 3, which therefore must not leave earlier.
        var head = new DevilLevelGiantHead
        {
            raisablePlatforms = lifts, HandsPhaseExit = [lifts[0], lifts[4]], TearsPhaseExit = [lifts[1], lifts[3]],
            hands = [Hand(-1), Hand(1)],
            leftEyeRoot = Cast.Spot(-135, 0), rightEyeRoot = Cast.Spot(135, 0), middleRoot = Cast.Spot(0, 122),
            leftTearRoot = Cast.Spot(-155, -50), rightTearRoot = Cast.Spot(155, -50),
            fireballTemplate = Cast.Shot(toast, Art + "toast.svg", DevilPropPuppets.Toast, 31),
            bombTemplate = Cast.Shot(bomb, Art + "bomb.svg", DevilPropPuppets.Bomb, default).With(shadow),
            skullTemplate = Cast.Shot(new DevilLevelSkull(), Art + "skull.svg", DevilPropPuppets.Skull, 42),
            tearTemplate = Cast.Shot(new DevilLevelTear(), Art + "tear.svg", DevilPropPuppets.Tear, 18),
            flock = new()
            {
                swooperTemplate = Cast.Enemy(swooper, Art + "swooper.svg", DevilPropPuppets.Swooper, 31),
                spawnPoints = [Cast.Spot(-345, 50), Cast.Spot(345, 50)],
            },
            puppeteer = new("Puppeteer", y: -120, active: false)
            {
                Still("perch.svg", SpriteLayer.Background, 51),
                Cast.Acting(Prop.On(SpriteLayer.Background, Art + "devil.svg", scale: 0.55f, order: 50), DevilSittingPuppet.Unmasked),
            },
        };
        var face = new BoxCollider { Size = new(460, 200), Offset = new(0, 10) };
        // The spots and the flock were only made and referred to so far. Here they are attached to
        // the head, so that bombs, skulls, tears and swoopers start from places that move with it.
        // A new spot has to be added to this list as well.
        return Cast.Figure(head, Art + "mask.svg", DevilMaskPuppet.Script, face, SpriteLayer.Default).Shootable().Lamplit()
            .With(
                [
                    new LevelBossDeathExploder { radius = 190 }, head.flock, new DevilLevelGaze(), head.leftEyeRoot, head.rightEyeRoot,
                    head.middleRoot, head.leftTearRoot, head.rightTearRoot, .. head.flock.spawnPoints,
                ])
            .At(0, EyeLevel);
    }

    /// <summary>
    /// Type 2 stands in the middle, and the others 290 apart around it: -580, -290, 0, 290 and 580.
    /// </summary>
    private static DevilLevelPlatform Lift(DevilLevelPlatform.PlatformType type) =>
        Cast.Figure(new DevilLevelPlatform { type = type }, Art + "lift.svg", DevilPropPuppets.Lift)
            .With(Cast.Platform(DevilLevelPlatform.Width, 0)).At(((int)type - 2) * LiftSpacing, LiftTop);

    private static DevilLevelHand Hand(int side)
    {
        // The demon comes from one drawing in two pieces: the hand alone at order 2, and the rest
        // behind it at order 1. This lets the behaviour handle the hand's sprite by itself.
        var glove = Prop.On(SpriteLayer.Enemies, Art + "demon.svg", order: 2, only: "hand");
        var hand = new DevilLevelHand
        {
            onLeft = side < 0, handSprite = glove.Get<Renderer>()!, bulletRoot = Cast.Spot(80, 0),
            bulletTemplate = Nib(), bulletPinkTemplate = Nib().Pink(),
        };
        // Adds its parts to the hand made above, so the result needs no variable. At 920 to either
        // side it waits out of view, and it stays hidden until its phase.
        Cast.Enemy(hand, Prop.On(SpriteLayer.Enemies, Art + "demon.svg", y: -30, order: 1, without: "hand"), DevilPropPuppets.Demon,
                new CircleCollider { Radius = 62, Offset = new(0, -30) })
            .With(glove, hand.bulletRoot).At(side * 920, 0);
        hand.transform.SetScale(x: -side);
        return hand.Hidden();

        static DevilLevelHandProjectile Nib() => Cast.Shot(new DevilLevelHandProjectile(), Art + "nib.svg", DevilPropPuppets.Nib, 19);
    }

    /// <summary>No difficulty has their phase yet, so the scene does not build them.</summary>
    internal static DevilLevelSplitDevil[] Doubles()
    {
        // Both doubles use this one wall and the one shot below as templates.
        var wall = Cast.Shot(
            new DevilLevelSplitDevilWall(), Prop.On(SpriteLayer.Projectiles, Art + "fire.svg", x: 50, y: -310), null,
            new BoxCollider { Size = new(100, 620) });
        var shot = Cast.StockShot(new DevilLevelSplitDevilProjectile(), "ball");
        // Both must exist before they can be told of each other, so the link is made afterwards.
        var (left, right) = (Double(1), Double(-1));
        (left.otherDevil, right.otherDevil) = (right, left);
        return [left, right];

        DevilLevelSplitDevil Double(int facing)
        {
            var half = new DevilLevelSplitDevil
            {
                facingDirection = facing, wallTemplate = wall, projectileTemplate = shot, projectileRoot = Cast.Spot(-70, 210),
            };
            // A double stands on the side opposite to where it faces: facing 1 means right, at
            // -560. Mirroring also turns the projectile root, so its -70 becomes 70 and the shot
            // starts on the side it faces.
            Cast.BossPart(half, Prop.On(SpriteLayer.Enemies, Art + "devil.svg", scale: 0.55f), DevilSittingPuppet.Double, "glove")
                .With(half.projectileRoot).At(-facing * 560, Floor);
            half.transform.SetScale(x: -facing);
            return half;
        }
    }

    private static SceneObject Still(string picture, SpriteLayer layer, int order) =>
        new(picture) { Prop.Still(layer, Art + picture, order) };

    /// <summary>
    /// Call it once the actor has its drawing, as it needs a renderer to move. It moves only the
    /// first one it finds.
    /// </summary>
    private static void Behind(Component actor, int order)
    {
        actor.GetInChildren<Renderer>()!.PutOn(SpriteLayer.Background, order);
    }
}
