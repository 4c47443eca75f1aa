/*
 * Builds the stage of the pirate fight and wires its actors together. Objects makes the captain
 * and the ship first, because the same instances go both into the scene and into the fields of
 * PirateLevel. The other methods each assemble one actor from a drawing, an animation script, a
 * hit shape and the marker points its code reads. Squid, shark and dog fish are handed to the
 * level as templates and not placed in the scene. What is drawn in front of what follows from
 * sprite layers first, then from the order within a layer, mostly taken from Depth.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The end of a pier under a sky of newsprint. The sea is four wave rollers, turned by cranks.</summary>
public sealed class PirateScene() : LevelScene(Levels.Pirate)
{
    internal const string Art = "Levels/World3/Pirate/Art/";

    /// <summary>Where a dog fish leaves the water, from where it lands.</summary>
    internal static readonly Vector2 FishSplash = new(170, 40);

    /// <summary>
    /// Ground is a height and PierEnd a position, while the level's bounds take distances from the
    /// middle; that is why Ground changes its sign there.
    /// </summary>
    private const int Ground = -240, PierEnd = 250;

    /// <summary>The height at which the ship's carrier floats: all aboard are measured from there.</summary>
    private const float Afloat = 50;

    private static readonly Color Wood = new(0.8f, 0.64f, 0.44f);

    /// <summary>From back to front. Creatures swim between the rollers.</summary>
    private enum Depth { Sky, Clouds, Harbour, Castaway, FarRoller, MiddleRoller, Swimmers, NearRoller, Squid, Spray, Pier }

    protected override IEnumerable<SceneObject> Objects()
    {
        var (captain, ship) = (Captain(), Ship());
        // The carrier stands at Afloat, so everything aboard takes that height off again: -40 - 50
        // here, plus the carrier's 50, puts the sail at -40. Leaving it out would raise the part
        // by 50.
        var sail = Cast.Figure(new PirateLevelBoatSail(), Prop.On(SpriteLayer.Default, Art + "sail.svg"), PirateShipPuppet.Sail)
            .At(570, -40 - Afloat);
        var carrier = new SceneObject("Carrier", y: Afloat) { ship.container };
        // Sail, captain and ship hang from one container, so moving it moves them together.
        ship.container.With(sail, captain, ship);
        var level = new PirateLevel
        {
            // A wall at the pier's end would stop the shots of both sides.
            bounds = new(640, PierEnd, 360, -Ground) { rightEnabled = false },
            pirate = captain,
            boat = ship,
            boatParts = [sail.transform],
            deadPirate = Castaway(),
            barrel = Barrel(),
            scope = Cast.Figure(new PirateLevelDogFishScope(), At(Depth.Swimmers, "periscope"), PirateCreaturePuppets.Periscope)
                .At(130, -165),
            inkOverlay = Darkness(),
            templates = new(Squid(), Shark(), DogFish()),
        };
        // Captain, ship and sail are missing from this list because they come in with the carrier.
        return OnFoot(
            level, PirateSounds.All, "Levels/World3/Pirate/Music/pirate.ogg",
            Sea(), level.barrel, level.inkOverlay, carrier, level.deadPirate, level.scope);
    }

    private static PirateLevelPirate Captain()
    {
        var captain = new PirateLevelPirate
        {
            gunRoot = Cast.Spot(-150, 140),
            whistleRoot = Cast.Spot(-110, 250),
            gunProjectile = Pellet().Pink(),
            gunProjectileRegular = Pellet(),
            muzzleFlash = Effects.Smoke(0.7f),
            whistleEffect = Effects.Make(new Effect(), Art + "toot.svg", "note", "quaver", 0.9, motions: Drift("note", -230, 30, 0.3)),
        };
        // At sea level the captain stands at -42, once the carrier's height is added back. The gun
        // and whistle points are his children, so they keep their places on him when he moves.
        Cast.Figure(captain, Art + "captain.svg", PirateCaptainPuppet.Script, "coat skull hat").Shootable()
            .With(new LevelBossDeathExploder { offset = new(0, 200), radius = 60 })
            .With(captain.gunRoot, captain.whistleRoot).At(415, -42 - Afloat);
        return captain.Lamplit();

        // Called once for each kind of pellet, so that the pink one is an object of its own.
        static BasicProjectile Pellet() =>
            Cast.Shot(new BasicProjectile(), Art + "pellet.svg", PiratePropPuppets.Wad, 18, DiesOn.Bounds | DiesOn.Player);
    }

    /// <summary>
    /// Reuses the captain's drawing at three tenths of its size and almost upside down. It starts
    /// at 480, above the level's top of 360, and its depth lies behind the far roller, which hides
    /// it as it drops into the sea.
    /// </summary>
    private static PirateLevelPirateDead Castaway() => Cast.Figure(
        new PirateLevelPirateDead { splashTemplate = Spray(0.45f, Depth.Castaway) },
        Prop.On(SpriteLayer.Background, Art + "captain.svg", y: 60, angle: 165, scale: 0.3f, order: (int)Depth.Castaway),
        PirateCaptainPuppet.Falling).At(-60, 480);

    /// <summary>
    /// The container is still empty here; Objects fills it once the sail and the captain exist too.
    /// </summary>
    private static PirateLevelBoat Ship()
    {
        var ship = new PirateLevelBoat
        {
            container = new(),
            cannonRoot = Cast.Spot(-215, 44),
            projectileRoot = Cast.Spot(-60, 176),
            beamRoot = Cast.Spot(-50, 135),
            cannonProjectile = Cast.Shot(new BasicProjectile(), Art + "cannonball.svg", PiratePropPuppets.Wad, 30),
            cannonSmokeTemplate = Effects.Smoke(1.2f),
            projectileTemplate = Cast.Shot(
                new PirateLevelBoatProjectile(), Art + "exclamation.svg", PiratePropPuppets.Exclamation, 25, DiesOn.Player),
            beamTemplate = Cast.Figure(
                new PirateLevelBoatBeam(), Art + "beam.svg", PirateShipPuppet.Beam, "ribbon", SpriteLayer.Projectiles),
        };
        // The only shape the ship is given, so only shots at this spot count. With the ship at 490
        // and -240, its middle lies at 450 and -52.
        var uvula = new CircleCollider { Radius = 58, Offset = new(-40, 188) };
        Cast.Figure(ship, Prop.On(SpriteLayer.Enemies, Art + "ship.svg", order: 5), PirateShipPuppet.Script, uvula).Shootable()
            .With(new LevelBossDeathExploder { offset = new(-40, 190) })
            .With(ship.cannonRoot, ship.projectileRoot, ship.beamRoot).At(490, Ground - Afloat);
        return ship.Lamplit();
    }

    /// <summary>It begins well away from the players, for it drops during the introduction too.</summary>
    private static PirateLevelBarrel Barrel() => Cast.Figure(
            new PirateLevelBarrel { dustEffect = Effects.Dust(2.2f), particlesEffect = Effects.Debris(1.1f, Wood) },
            Prop.On(SpriteLayer.Enemies, Art + "barrel.svg", order: 20), PiratePropPuppets.Barrel,
            new BoxCollider { Size = new(86, 104), Offset = new(0, 42) })
        .At(60, PirateLevelBarrel.UP_Y);

    /// <summary>
    /// The body is a child that moves within the shark, and its box is set from there. At START_X
    /// the box reaches from -1340 to -860, outside the level; at BiteX it covers -640 to -160, from
    /// the left edge inwards. The fin is a child as well, so it goes when the shark does.
    /// </summary>
    private static PirateLevelShark Shark()
    {
        var body = Prop.On(SpriteLayer.Enemies, Art + "shark.svg", PirateLevelShark.START_X, order: 10);
        var fin = Cast.Acting(At(Depth.Swimmers, "fin", x: 900, y: 72), PirateCreaturePuppets.Fin);
        var shark = new PirateLevelShark { shark = body.Transform, fin = fin.Transform, splash = Spray(1.2f) };
        return Cast.Figure(shark, body, PirateCreaturePuppets.Shark, new BoxCollider { Size = new(480, 140), Offset = new(-150, 85) })
            .Shootable().With(fin);
    }

    /// <summary>
    /// Front covers -64 to 56 and Tail 56 to 96, so the two meet without overlapping and a shot can
    /// tell them apart. A change to one width or place needs the other adjusted.
    /// </summary>
    private static PirateLevelDogFish DogFish()
    {
        var fish = new PirateLevelDogFish
        {
            normalHitBox = HitBox("Front", x: -4, width: 120).With(new CollisionChild()),
            secretHitBox = HitBox("Tail", x: 76, width: 40),
            splashRoot = Cast.Spot(FishSplash.X, FishSplash.Y),
            splashEffect = Spray(0.6f, Depth.Swimmers),
            deathEffect = Effects.Smoke(),
        };

        // Its own shape is only there to be parried.
        Cast.Shot(fish, Art + "dogfish.svg", PirateCreaturePuppets.DogFish, 45).Get<Collider>()!.Enabled = false;
        return fish.With(fish.normalHitBox, fish.secretHitBox, fish.splashRoot);

        static Collider HitBox(string name, float x, float width) => new SceneObject(name, x)
        {
            new BoxCollider { Size = new(width, 62), Offset = new(0, 3), IsTrigger = true },
            new DamageReceiver(),
            new Body { Kinematic = true },
        }.Get<Collider>()!;
    }

    /// <summary>
    /// Its depth puts it in front of the near roller but behind the spray and the pier. The ink
    /// point is a child, so drops start from the bobbing bottle.
    /// </summary>
    private static PirateLevelSquid Squid()
    {
        var squid = new PirateLevelSquid
        {
            inkOrigin = Cast.Spot(0, 232),
            inkBlob = Cast.Figure(
                new PirateLevelSquidProjectile(), Art + "ink.svg", PirateCreaturePuppets.Ink, 13, SpriteLayer.Projectiles),
            splashTemplate = Spray(1.2f),
        };
        return Cast.Figure(squid, At(Depth.Squid, "squid"), PirateCreaturePuppets.Squid, "bottle").Shootable().With(squid.inkOrigin);
    }

    private static PirateLevelSquidInkOverlay Darkness()
    {
        // A hit picks one of these groups and sets off all its splats. Each has two large and
        // three small ones, spread so that no group leaves one side of the picture clean.
        var overlay = new PirateLevelSquidInkOverlay
        {
            largeSplat = Splat(1.2f),
            smallSplat = Splat(0.5f),
            splatGroups =
            [
                [new(new(-430, 170), true), new(new(180, 210), true), new(new(-120, 60)), new(new(420, -40)), new(new(-560, -60))],
                [new(new(-150, 220), true), new(new(430, 60), true), new(new(-480, 90)), new(new(120, 20)), new(new(-330, -290))],
                [new(new(-540, 230), true), new(new(330, -220), true), new(new(-260, 120)), new(new(60, 250)), new(new(500, 230))],
            ],
        };
        // Order 50 keeps the darkness under the splats, which have 51; with the orders swapped,
        // fresh ink would vanish behind it. The drawing is scaled up fourfold to cover the
        // picture.
        overlay.With(Prop.Still(SpriteLayer.Foreground, Art + "darkness.svg", 50, paper: false)).transform.SetScale(4, 4);
        return overlay;

        static Effect Splat(float size) => Cast.Figure(
            new Effect { randomRotation = true }, Prop.On(SpriteLayer.Foreground, Art + "splat.svg", scale: size, order: 51),
            PiratePropPuppets.Splat);
    }

    /// <summary>Behind the pier, where it hides neither a player nor a shot.</summary>
    private static Effect Spray(float size, Depth depth = Depth.Spray) => Cast.Figure(
        new Effect { randomMirrorX = true }, Prop.On(SpriteLayer.Background, Art + "spray.svg", scale: size, order: (int)depth),
        PiratePropPuppets.Spray);

    /// <summary>
    /// Nearer rollers have longer waves and shorter turns, which gives depth: 80 in 4 seconds is 20
    /// a second, then about 31, 47 and 62. The last lies in the foreground layer, in front of the
    /// pier and those on it.
    /// </summary>
    private static SceneObject Sea() => new("Sea")
    {
        Scenery.Layer(Art + "sky.svg", (int)Depth.Sky),
        Cast.Acting(At(Depth.Clouds, "clouds"), PiratePropPuppets.Clouds),
        Scenery.Layer(Art + "harbour.svg", (int)Depth.Harbour),
        Cast.Acting(At(Depth.FarRoller, "roller-far", y: 0), PiratePropPuppets.Roller(80, 4)),
        Cast.Acting(At(Depth.MiddleRoller, "roller-middle", y: -62), PiratePropPuppets.Roller(110, 3.5)),
        Cast.Acting(At(Depth.NearRoller, "roller-near", y: -138), PiratePropPuppets.Roller(140, 3)),
        Scenery.Layer(Art + "pier.svg", (int)Depth.Pier),
        Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "roller-front.svg", y: -288), PiratePropPuppets.Roller(160, 2.6)),
        Scenery.Vignette(),
    };

    /// <summary>
    /// Puts a drawing in the background layer at its Depth. The number comes from the member's
    /// place in the enum, so a new member shifts all those after it, which is harmless as long as
    /// they are used by name.
    /// </summary>
    private static SceneObject At(Depth depth, string drawing, float x = 0, float y = 0) =>
        Prop.On(SpriteLayer.Background, $"{Art}{drawing}.svg", x, y, order: (int)depth);
}
