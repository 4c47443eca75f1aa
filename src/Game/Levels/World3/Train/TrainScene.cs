/*
 * Puts together the whole train level in code: the level object, the hand car with its valves, the
 * train with its bosses and cars, the engine boss and the scrolling night behind them. Objects
 * makes the parts, links them through the fields of TrainLevel and hands over the roots. Being
 * linked and being placed are separate steps: a part named in a field must also be added to a
 * parent with With or Add, or it is no child of what it should move with. Templates for shots and
 * effects are only linked, not placed. Positions are relative to the parent.
 */
using static Game.TrainLevelTrain;

namespace Game;

/// <summary>Two viaducts side by side, under a moon with thirteen hours: the train has the far one, the hand car the near one.</summary>
public sealed class TrainScene() : LevelScene(Levels.Train)
{
    /// <summary>
    /// Ends in a slash because file names are joined straight onto it.
    /// </summary>
    internal const string Art = "Levels/World3/Train/Art/";
    /// <summary>
    /// Deck is the height of the hand car's floor, where the players start; the train's roofs lie
    /// 225 above it, at 0. CarLength is the distance between the middles of neighbouring cars.
    /// </summary>
    internal const float Deck = -225, CarLength = 470, CannonGap = 130;

    /// <summary>
    /// Valve places are measured from the hand car and the ghouls' from their manager, while the
    /// pit's height is the scene's own.
    /// </summary>
    private const float Pit = -410, ValveX = 186, ValveY = 84, GhoulX = 540;

    private static readonly Color Moonlit = Color.Hex("#cfe2ee"), Glowing = Color.Hex("#ffc45c");

    protected override IEnumerable<SceneObject> Objects()
    {
        // Both are made ahead of the level because they are needed twice, once for its fields and
        // once in the list of roots.
        var (handCar, engine) = (HandCar(), Engine());
        var level = new TrainLevel
        {
            leftValve = handCar.leftSwitch.transform, rightValve = handCar.rightSwitch.transform, pumpkinTemplate = Pumpkin(),
            paleSpecter = Specter(), skeleton = Skeleton(), ghouls = Ghouls(), engine = engine,
            spawns = { playerOne = new(-330, Deck), playerTwo = new(-460, Deck), playerOneSingle = new(-390, Deck) },
            bounds = { bottom = 360, bottomEnabled = false },
        };
        // Has to follow the initializer above: Train reads the specter, the skeleton, the ghouls
        // and the engine from the level's fields, and would find null if it ran any sooner.
        level.train = Train(level);
        // The specter, the skeleton and the ghouls are missing from this list because they are
        // children of the train and come with it. The engine boss is a root of its own, though the
        // train also holds a reference to it.
        return OnFoot(
            level, TrainSounds.All, "Levels/World3/Train/Music/train.ogg",
            Night(), new SceneObject("Pit", y: Pit) { new LevelPit() }, handCar, level.train, engine);
    }

    // The train. Its roofs are at the height 0, and its last van at its own 0.

    private static TrainLevelTrain Train(TrainLevel level)
    {
        // The steam's spot is kept in a variable because it serves both as the field steamRoot and
        // as a child of the engine car.
        var (engineCar, steam) = (new TrainLevelEngineCar { steamEffect = Effects.Smoke(1.3f, Moonlit) }, Cast.Spot(50, 250));
        engineCar.steamRoot = steam;
        Cast.Figure(engineCar, Art + "engine.svg", TrainEnginePuppet.OnWheels, layer: SpriteLayer.Default)
            .With(steam).At(4740, 0);
        // Puts the skeleton's three cars around -SKELETON_X, the same place the skeleton itself
        // gets, so he comes up in the middle of them.
        var train = new TrainLevelTrain
        {
            skeleton = level.skeleton, skeletonCars = Cars(-SKELETON_X), ghouls = level.ghouls, engineCar = engineCar,
            engineBoss = level.engine,
        };
        var van = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "van.svg", 20), TrainPropPuppets.Van);
        van.Add(new TrainLevelTrackBumper());
        // The bosses ride as children of the train and so move with it. The ghouls' cars are made
        // in Ghouls but get their parent only here, beside the manager and not under it. The three
        // cars around 3768 are kept in no field; the last of them stands at 4238, just ahead of
        // the engine car at 4740.
        return train.With(van).With(
            [level.paleSpecter, .. train.skeletonCars, level.skeleton, .. level.ghouls.cars, level.ghouls, .. Cars(3768), engineCar]);
    }

    /// <summary>
    /// Three cars in a row, from left to right: a middle of 3768 gives 3298, 3768 and 4238.
    /// </summary>
    private static TrainLevelPassengerCar[] Cars(float middle) => [Car(middle - CarLength), Car(middle), Car(middle + CarLength)];

    private static TrainLevelPassengerCar Car(float x)
    {
        var car = new TrainLevelPassengerCar { explosionEffects = [Effects.Debris(1.6f, Moonlit), Effects.Explosion(1.3f)] };
        return Cast.Figure(car, Art + "car.svg", TrainPropPuppets.Car, layer: SpriteLayer.Default)
            .With(new TrainLevelTrackBumper(), Passenger(0), Passenger(1), Passenger(2)).At(x, 0);

        // Picks one of five sitters from the car's place and the window, so that neighbours
        // differ. A car at 3298 is number 7, and 7 * 3 + 0 = 21 leaves 1, which gives sitter-2;
        // its other windows get 3 and 4, and the next car goes on with 5, 1 and 2. C# keeps the
        // sign of a remainder, so a car at -470 would ask for sitter--2. The windows lie at -136,
        // 0 and 136.
        TrainLevelPassenger Passenger(int window) => Cast.Figure(
                new TrainLevelPassenger(),
                Prop.On(SpriteLayer.Default, Art + "passengers.svg", order: 1,
                    only: $"sitter-{((int)(x / CarLength) * 3 + window) % 5 + 1}"),
                TrainPropPuppets.Passenger)
            .At((window - 1) * 136, -112);
    }

    /// <summary>She leaves no room at the hand car's last stop: her gown takes the middle, and her beads start from either side.</summary>
    private static TrainLevelPaleSpecter Specter()
    {
        // The eye's sprite has to be the very picture given to the shot below, or the projectile
        // would move one that isn't shown.
        var look = Prop.On(SpriteLayer.Projectiles, Art + "eye.svg");
        var eye = new TrainLevelPaleSpecterEyeProjectile { sprite = look.Transform, effectTemplate = Effects.Hit(0.6f, Moonlit) };
        var specter = new TrainLevelPaleSpecter
        {
            eyeRoot = Cast.Spot(0, Deck - 4), eyeTemplate = Cast.Shot(eye, look, TrainPropPuppets.Eye, 26).Shootable(),
        };
        // The spot for the eyes goes in as her child, so the place they start from moves with her.
        return Cast.BossPart(
                specter, Art + "specter.svg", TrainSpecterPuppet.Script, "gown skin", new() { offset = new(0, 90), radius = 130 })
            .With(specter.eyeRoot).At(-50, 0);
    }

    private static TrainLevelSkeleton Skeleton()
    {
        // The three parts are separate objects side by side, so the head and either hand can play
        // their own clips. The hands stand at equal distances on both sides of the head.
        var skeleton = new TrainLevelSkeleton
        {
            head = Cast.Enemy(new TrainLevelSkeletonHead(), Art + "skeleton.svg", TrainSkeletonPuppet.Head, "skull jaw ribs")
                .With(Bursts()),
            leftHand = Hand(-1), rightHand = Hand(1),
        };
        return skeleton.With(skeleton.head, skeleton.leftHand, skeleton.rightHand).At(-SKELETON_X, 0);

        // All three burst at the same time.
        static LevelBossDeathExploder Bursts() => new() { offset = new(0, 160), ExplosionTemplateOverride = Effects.Explosion(0.8f) };

        static TrainLevelSkeletonHand Hand(int side)
        {
            // The dust rises at Aside, which is also how far out the puppet holds its hand, and at
            // the height of the deck, where the blow lands.
            var hand = new TrainLevelSkeletonHand
            {
                effectRoot = Cast.Spot(TrainSkeletonPuppet.Aside, Deck), effectTemplate = Effects.Dust(1.8f, Moonlit),
            };
            // The space after "hand" matters: the names are joined into one list, and without it
            // the first tip would be lost in a wrong name.
            return Cast.Hazard(hand, Art + "hand.svg", TrainSkeletonPuppet.Hand, "hand " + Clip.Several("tip", 4))
                .With(hand.effectRoot, Bursts()).At(side * AbstractTrainLevelSkeletonPart.X, 0);
        }
    }

    private static TrainLevelTwinGhoulsManager Ghouls()
    {
        // Made from the inside out: the skull goes into the ghost's template, and the ghost into
        // the cannons'.
        var skull = Cast.Shot(new TrainLevelGhostCannonGhostSkull(), Art + "skull.svg", TrainPropPuppets.Skull, 24, DiesOn.Player);
        var ghost = new TrainLevelGhostCannonGhost { skullTemplate = Falling(skull).Pink() };
        // The roots run from left to right at -130, 0 and 130, the order in which a cannon's
        // number should find them.
        var cannons = new TrainLevelGhostCannons
        {
            cannonSmoke = Effects.Smoke(1, Moonlit),
            cannonRoots = [Cast.Spot(-CannonGap, 100), Cast.Spot(0, 100), Cast.Spot(CannonGap, 100)],
            ghostTemplate = Cast.Shot(ghost, Art + "ghost.svg", TrainPropPuppets.Ghost, 34, DiesOn.Player).Shootable(),
        };
        Cast.Figure(cannons, Prop.On(SpriteLayer.Default, Art + "cannons.svg", order: -1), TrainPropPuppets.Cannons)
            .With(cannons.cannonRoots);
        // One bolt serves as the template for both ghouls.
        var bolt = Cast.Hazard(
            new TrainLevelTwinGhoulLightning(), Prop.On(SpriteLayer.Enemies, Art + "bolt.svg", order: 1), TrainGhoulPuppet.Bolt, "bolt")
            .LetsShotsPass();
        var twins = new TrainLevelTwinGhoulsManager
        {
            ghoulLeft = Ghoul(1, bolt, "tall"), ghoulRight = Ghoul(-1, bolt, "squat"), cannons = cannons, cars = Cars(-GHOUL_X),
        };
        return twins.With(twins.ghoulLeft, twins.ghoulRight, cannons).At(-GHOUL_X, 0);
    }

    /// <summary>
    /// Facing is 1 for the left ghoul and -1 for the right. It mirrors the whole figure and also
    /// sets its place, so 1 stands at -540 and -1 at 540.
    /// </summary>
    private static TrainLevelTwinGhoul Ghoul(int facing, TrainLevelTwinGhoulLightning bolt, string hat)
    {
        // One picture holds both hats, so the hat that isn't wanted is named to be left out.
        var head = Prop.On(SpriteLayer.Enemies, Art + "ghoul-head.svg", order: 2, without: hat == "tall" ? "squat" : "tall");
        var neck = Prop.On(SpriteLayer.Enemies, Art + "ghoul-neck.svg", y: 76, order: -1);
        var ghoul = new TrainLevelTwinGhoul
        {
            head = head.Transform, neck = neck.Transform, lightningRoot = Cast.Spot(0, -60), lightningTemplate = bolt,
        };
        // The head hangs from a rest 205 up, so moving the head is measured from there and not
        // from the ghoul's feet.
        Cast.Hazard(ghoul, Art + "ghoul.svg", TrainGhoulPuppet.Script, "coat")
            .With(neck, new SceneObject("Head's rest", y: 205) { head }).Shootable();
        // The head leaves the coat to strike, so it gets its own collider and deals its own
        // damage. Hits on it are passed to the ghoul's receiver, which keeps a single count of
        // health for both.
        head.Add(new PartCollider("skin") { IsTrigger = true });
        head.Add(new BasicDamageDealingObject());
        head.Add(new DamageReceiverChild { receiver = ghoul.Get<DamageReceiver>() });
        // Tied to the head so that lightning starts wherever the head has gone.
        head.Add(ghoul.lightningRoot.SceneObject);
        ghoul.Lamplit();
        ghoul.transform.SetScale(facing, 1);
        return ghoul.At(-facing * GhoulX, 0);
    }

    private static TrainLevelEngineBoss Engine()
    {
        // The root is pinned to the drawing's scut and the tail hangs from the root, so the tail's
        // collider follows the animation.
        var tailRoot = new SceneObject("Tail root", -300, 10) { new Pin("scut") };
        var tail = Cast.Switch(new TrainLevelEngineBossTail(), Art + "tail.svg", TrainPropPuppets.Tail, 40)
            .LetsShotsPass();
        tail.Get<Renderer>()!.Order = 5;
        tailRoot.Add(tail.SceneObject);
        // Carries two colliders for two ways of moving: the circle is on from the start and the
        // box is off. The circle is given to the shot below, and the box has to be added by hand.
        var dropper = new TrainLevelEngineBossDropperProjectile
        {
            dustFX = Effects.Smoke(0.7f, Glowing), verticalCollider = new CircleCollider { Radius = 24 },
            horizontalCollider = new BoxCollider { Size = new(90, 30), IsTrigger = true, Enabled = false },
        };
        var coal = new TrainLevelEngineBossFireProjectile { trailTemplate = Effects.Smoke(0.2f, Glowing) };
        var engine = new TrainLevelEngineBoss
        {
            tailSwitch = tail, footDustRoot = Cast.Spot(-130, -205), dropperRoot = Cast.Spot(50, 230), fireRoot = Cast.Spot(-30, 110),
            footDustTemplate = Effects.Dust(1.5f, Moonlit),
            dropperTemplate = Cast.Shot(dropper, Art + "carrot.svg", TrainPropPuppets.Carrot, dropper.verticalCollider, DiesOn.Player)
                .With(dropper.horizontalCollider),
            fireTemplate = Falling(Cast.Shot(coal, Art + "coal.svg", TrainPropPuppets.Coal, 18, DiesOn.Player | DiesOn.Ground)),
        };
        Cast.Figure(engine, Art + "engine.svg", TrainEnginePuppet.Running).Shootable();
        // The heart is a hit box of its own, smaller than the figure, and its receiver is handed
        // to the engine so that the boss can tell hits there from others.
        var heart = Cast.HitBox(engine, new CircleCollider { Radius = 74, Offset = new(-30, 56) });
        engine.heartDamageReceiver = heart.Get<DamageReceiverChild>()!;
        return engine.With(heart, tailRoot, engine.footDustRoot, engine.dropperRoot, engine.fireRoot)
            .With(new LevelBossDeathExploder { offset = new(0, 50), radius = 170 }).At(-1250, 0);
    }

    // The players' side

    private static TrainLevelPlatform HandCar()
    {
        var car = new TrainLevelPlatform
        {
            canFallThrough = false, leftSwitch = Valve("Left", -ValveX), rightSwitch = Valve("Right", ValveX),
            sparkRoots = [Cast.Spot(-135, -82), Cast.Spot(135, -82)], sparkEffectTemplate = Effects.Hit(0.45f, Glowing),
        };
        // The box is 20 high and sits 10 below the origin, so its top is exactly at 0 and the
        // car's own height is the floor the players stand on.
        var deck = new BoxCollider { Size = new(TrainLevelPlatform.Width, 20), Offset = new(0, -10) };
        // Drawn at -100 with its valves at -99, so the valves show in front of the car and both
        // lie behind whatever on that layer has a higher order.
        Cast.Figure(car, Prop.On(SpriteLayer.Player, Art + "hand-car.svg", order: -100), TrainPropPuppets.HandCar, deck);
        (car.SceneObject.Name, car.SceneObject.Tag) = ("HandCar", nameof(Tags.Ground));
        return car.With([car.leftSwitch, car.rightSwitch, .. car.sparkRoots]).At(-TrainLevelPlatform.DISTANCE, Deck);

        static ParrySwitch Valve(string name, float x)
        {
            var valve = Cast.Switch(
                new ParrySwitch(), Prop.On(SpriteLayer.Player, Art + "valve.svg", order: -99), TrainPropPuppets.Valve,
                new CircleCollider { Radius = 30 });
            valve.SceneObject.Name = name;
            // Measured from the car: with the deck at -225, a valve hangs at -141 in the scene.
            return valve.At(x, ValveY);
        }
    }

    private static TrainLevelPumpkin Pumpkin()
    {
        // Picture and box are both moved down by 14 so that they stay together; change one and the
        // other must follow.
        var brick = Cast.Shot(
            new TrainLevelPumpkinProjectile(), Prop.On(SpriteLayer.Projectiles, Art + "brick.svg", y: -14), TrainPropPuppets.Brick,
            new BoxCollider { Size = new(56, 32), Offset = new(0, -14) });
        return Cast.Figure(
                new TrainLevelPumpkin { brickTemplate = Falling(brick).Pink() },
                Prop.On(SpriteLayer.Enemies, Art + "pumpkin.svg", y: 36, order: 10), TrainPropPuppets.Pumpkin,
                new CircleCollider { Radius = 46, Offset = new(0, 30) })
            .Shootable();
    }

    /// <summary>The hand car has no body, and a contact needs one.</summary>
    private static T Falling<T>(T shot)
        where T : AbstractProjectile => shot.With(new Body { Kinematic = true });

    /// <summary>
    /// Sets the backdrop from far to near. The strips' speeds grow with their order, from 26 for
    /// the clouds to 820 for the viaduct and 1150 for the near line, which gives the depth.
    /// </summary>
    private static SceneObject Night()
    {
        // Kept as an array because the same two renderers go to the dynamicizer and into objects
        // of their own under "Masts".
        SpriteRenderer[] masts = [Mast("mast.svg"), Mast("signal.svg")];
        var rail = new SceneObject("Near line") { new TrainLevelTrackBumper(), Strip("near-line.svg", 8, 1150, y: -310) };
        return new("Night")
        {
            Scenery.Layer(Art + "sky.svg", 0), Scenery.Living(Art + "moon.svg", TrainPropPuppets.Moon, 1),
            Strip("clouds.svg", 2, 26, y: 220), Strip("hills.svg", 3, 45, y: -60), Strip("town.svg", 4, 130, y: -170),
            Strip("mist.svg", 5, 300, y: -320, overlap: 0), Strip("viaduct.svg", 6, 820, y: -230), rail,
            new SceneObject("Masts") { new TrainLevelForegroundDynamicizer { sprites = masts }, masts.Select(Stood) },
            Scenery.Vignette(),
        };

        static SpriteRenderer Mast(string picture) => Prop.Still(SpriteLayer.Foreground, Art + picture, 0);

        // Starts the mast at -1280, off to the left.
        static SceneObject Stood(SpriteRenderer mast) => new("Mast", -1280) { mast };

        // Where mist overlapped, it would be thicker.
        static SceneObject Strip(string picture, int order, float speed, float y, float overlap = 2) => new(picture, y: y)
        {
            Prop.Still(SpriteLayer.Background, Art + picture, order), new ScrollingSprite { speed = speed, offset = overlap, count = 2 },
        };
    }
}
