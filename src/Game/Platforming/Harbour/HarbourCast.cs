/*
 * Assembles the harbour's enemies, hazards, platforms and spawners from game components, drawings
 * and animation scripts. Each public method builds a new object with its tuning values filled in
 * and returns its main component for the caller to place. Spawners are handed a finished enemy as
 * a template, and shots, bubbles and shards are prepared in the same way. Where a component refers
 * to another object, such as the point that shots leave from, that object is made first and then
 * also attached to the finished figure.
 */
using static Game.HarbourScene;
using static Game.StageCast;
using static Stage.Clip;
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;
using TriggerType = Game.PlatformingLevelShootingEnemy.TriggerType;

namespace Game;

/// <summary>The lost property of the harbour, each piece ready to be put on the course.</summary>
internal static class HarbourCast
{
    /// <summary>
    /// The death sound shared by the barnacle, fish, krill, starfish and clam.
    /// </summary>
    private const string Torn = "harbour_tag_tear";

    /// <summary>
    /// The two skins given to Looks must agree with Chooser(2), or a look would never be picked or
    /// a missing one would be.
    /// </summary>
    public static HarbourPlatformingLevelUrchin Urchin(HarbourPlatformingLevelUrchin.Type type, Direction way = Direction.Left) =>
        Cast.Enemy(
            new HarbourPlatformingLevelUrchin
            {
                _id = EnemyID.urchin, type = type, _direction = way, hasTurnAnimation = true, turnaroundDistance = 30,
                DeathSound = "harmour_urchin_death", explosionTemplates = Bursts(),
            },
            Looks("urchin", "a", "b"), HarbourPuppets.Urchin, Standing(84, 92))
        .With(Chooser(2), new LoopWhileNear { key = "harbour_urchin_walk" });

    /// <summary>Its lid is safe to ride on.</summary>
    public static HarbourPlatformingLevelCrab Crab(Direction direction) => Cast.Enemy(
            new HarbourPlatformingLevelCrab
            {
                _id = EnemyID.crab, _direction = direction, hasTurnAnimation = true, turnaroundDistance = 300,
                explosionTemplates = Bursts(2.5f),
            },
            Art + "crab.svg", HarbourCrabPuppet.Script, Standing(676, 108))
        .With(Cast.Platform(310, 166));

    /// <summary>
    /// The seal dies on the player and on the ground alike. The barnacle's first shot waits between
    /// 0 and 0.2, and it is triggered by being on screen.
    /// </summary>
    public static HarbourPlatformingLevelBarnacle Barnacle()
    {
        var barnacle = new HarbourPlatformingLevelBarnacle
        {
            _id = EnemyID.barnacle, DeathSound = Torn, explosionTemplates = Bursts(),
            _triggerType = TriggerType.OnScreen, _hasShootingAnimation = true, _initialShotDelay = new(0, 0.2f),
            _projectileRoot = Cast.Spot(0, 120), _shootEffect = Effects.Smoke(0.35f), _ArcExtraSpeedUnderPlayerMultiplier = 1,
            ProjectileTemplate = Cast.Shot(
                new HarbourPlatformingLevelBarnacleShot(), Art + "seal.svg", HarbourBarnaclePuppet.Seal, 16, DiesOn.Player | DiesOn.Ground),
        };
        // The root is already known to the barnacle as a field. Attaching it here as well makes it
        // travel with the figure.
        return Cast.Enemy(barnacle, Art + "barnacle.svg", HarbourBarnaclePuppet.Script, "shell").With(barnacle._projectileRoot);
    }

    /// <summary>
    /// The three strings go to the spawner unchanged, so they must be in the form it reads, while
    /// the list of types is fixed here for all fish.
    /// </summary>
    public static HarbourPlatformingLevelFishSpawner Fish(string sides, string heights, string delays)
    {
        // The lid is cut out of the same drawing as the rest of the fish, so that it has a
        // renderer of its own to serve as blinkLayer. The look below leaves the lid out and adds
        // this piece back, one order higher, so it is drawn once and on top.
        var lid = Prop.On(SpriteLayer.Enemies, Art + "fish.svg", order: 1, only: "lid");
        var fish = new HarbourPlatformingLevelFish
        {
            _id = EnemyID.flyingfish, DeathSound = Torn, explosionTemplates = Bursts(0.8f), blinkLayer = lid.Get<Renderer>()!,
        };
        var look = new SceneObject("Look") { Prop.On(SpriteLayer.Enemies, Art + "fish.svg", without: "lid"), lid };
        return new()
        {
            fishTemplate = Cast.Enemy(fish, look, HarbourPuppets.Fish, new BoxCollider { Size = new(72, 42), Offset = new(-5, 0) }),
            spawnSideString = sides, spawnPositionString = heights, spawnDelayString = delays, typeString = "AA,BB,DA,CA,EB,AB,DB",
        };
    }

    /// <summary>
    /// The handler is made here and not by Chooser, because krill need secondaryTypes as well. Its
    /// numOfTypes of 2 matches the two skins.
    /// </summary>
    public static HarbourPlatformingLevelKrillSpawner Krill(string delays) => new()
    {
        krillTemplate = Cast.Enemy(
                new HarbourPlatformingLevelKrill
                {
                    _id = EnemyID.krill, DeathSound = Torn, explosionTemplates = Bursts(0.6f), ripple = Ripple(),
                },
                Looks("krill", "a", "b"), HarbourPuppets.Krill, 22)
            .With(new PlatformingLevelEnemyAnimationHandler { numOfTypes = 2, secondaryTypes = 2 }),
        typeString = "BA,AA,BB,BA,AB,BB", delayString = delays,
    };

    public static HarbourPlatformingLevelStarfishSpawner Starfish(float xRange)
    {
        // Both kinds of bubble are built up front as separate objects, since a starfish holds a
        // normal and a pink one.
        var starfish = new HarbourPlatformingLevelStarfish
        {
            _id = EnemyID.starfish, DeathSound = Torn, explosionTemplates = Bursts(0.8f),
            normalBubbles = Bubble(isPink: false), pinkBubbles = Bubble(isPink: true),
        };
        // Three skins go with Chooser(3), and the type list has three entries. A fourth look would
        // have to be added in each of these places.
        return new()
        {
            starfishTemplate = Cast.Enemy(starfish, Looks("starfish", "a", "b", "c"), HarbourPuppets.Starfish, 34).With(Chooser(3)),
            xRange = xRange, initialSpawnTime = new(0.2f, 0.4f), spawnTime = new(1.6f, 2.2f),
            loopSize = 60, speedXString = "2.6,3.2,2.2", speedYRange = new(120, 150), typeString = "B,A,C",
        };
    }

    /// <summary>It stands where its bell hangs.</summary>
    /// <param name="isTall">Its bell hangs 100 higher above the water.</param>
    public static HarbourPlatformingLevelBuoy Buoy(bool isTall = false)
    {
        // The bell is made before the buoy because it is used twice: as the buoy's parrySwitch
        // and, through its scene object, as a child.
        var bell = new PlatformingLevelParryObject();
        // The whole drawing hangs on the bell and not on the buoy. That is why the buoy's origin
        // is at the bell, and why a taller buoy needs only another drawing.
        Cast.Figure(bell, Prop.On(SpriteLayer.Default, Art + (isTall ? "buoy-tall.svg" : "buoy.svg")), null, 48);
        return new SceneObject("Buoy")
        {
            new HarbourPlatformingLevelBuoy { parrySwitch = bell }, new Animator(HarbourPuppets.Buoy), new AnimationHelper(),
            bell.SceneObject,
        }.Get<HarbourPlatformingLevelBuoy>()!;
    }

    /// <summary>
    /// The platform cannot be dropped through. Its animator is attached to the finished platform,
    /// as Platform is given only the puppet and the width.
    /// </summary>
    public static HarbourPlatformingLevelTentaclePlatform Tentacle() => PlatformingLevelEditorPlatform
        .Platform(
            new HarbourPlatformingLevelTentaclePlatform { canFallThrough = false }, 200,
            new Puppet(Art + "tentacle.svg") { SortingLayer = nameof(SpriteLayer.Default) })
        .With(new Animator(HarbourPuppets.Tentacle), new AnimationHelper());

    /// <summary>He never shoots: no player comes within a range of 0.</summary>
    public static HarbourPlatformingLevelLobster Lobster(Transform on, Transform off, Transform left, Transform right) => Cast.BossPart(
        new HarbourPlatformingLevelLobster
        {
            _id = EnemyID.lobster, triggerRange = 0, splashTemplate = Effects.Splash(2.4f),
            onTrigger = on, offTrigger = off, leftBoundary = left, rightBoundary = right,
        },
        Art + "lobster.svg", HarbourLobsterPuppet.Script, "shell tail blade-front edge-front blade-back edge-back",
        new() { offset = new(0, 70), radius = 60, ExplosionTemplateOverride = Effects.Explosion() });

    /// <summary>
    /// The octopus may be null, for a clam that has none to refer to. The off transform is always
    /// required.
    /// </summary>
    public static HarbourPlatformingLevelClam Clam(HarbourPlatformingLevelOctopus? octopus, Transform off)
    {
        var pearl = Shots.Bursting("Pearl", Loop(0.5, Spin("shot")));
        // The pearl dies on the player only and not on the ground, unlike the barnacle's seal. The
        // list of shards names "shell" twice, so a dying clam throws three pieces cut from two
        // drawings.
        var clam = new HarbourPlatformingLevelClam
        {
            _id = EnemyID.clam, DeathSound = Torn, explosionTemplates = Bursts(), deathParts = Shards("shell clasp shell"),
            octopus = octopus, offTrigger = off,
            _triggerType = TriggerType.OnScreen, _hasShootingAnimation = true, _projectileRoot = Cast.Spot(30, 0),
            ProjectileTemplate = Cast.Shot(new HarbourPlatformingLevelPearl(), Art + "pearl.svg", pearl, 14, DiesOn.Player),
        };
        // As with the barnacle, the point that pearls leave from is attached to the figure so that
        // it moves along.
        return Cast.Enemy(clam, Art + "clam.svg", HarbourClamPuppet.Script, 36).With(clam._projectileRoot);
    }

    /// <summary>He stands where the middle of his parcel is. Only his hull has a body, so that gem and parcel swallow no shots.</summary>
    public static HarbourPlatformingLevelOctopus Octopus(Transform end)
    {
        // One drawing supplies the body and both oars, each cut out by part name so that the game
        // can move the oars separately. The body has order 1, the front oar 2, the anchor 3 and
        // the gem 4, and the parcel is not drawn by itself.
        const string Drawing = Art + "octopus.svg";
        // The gem is a piece apart from its anchor, because the octopus holds its renderer as
        // pinkGem. Both come from gem.svg and must stay at the same place, 104 by 130.
        var gem = Prop.On(SpriteLayer.Default, Art + "gem.svg", order: 4, only: "gem");
        var knot = new HarbourPlatformingLevelOctoProjectile { speedX = 780, speedY = 520, gravity = 900, DestroyDistance = 1200 };
        var octopus = new HarbourPlatformingLevelOctopus
        {
            endPosition = end,
            anchor = Cast.Figure(new ParrySwitch(), gem, null, 46).At(104, 130), pinkGem = gem.Get<Renderer>()!,
            collisionChild = new(), projectileRoot = Cast.Spot(215, -150), puff = Effects.Smoke(0.7f),
            projectile = Cast.Shot(knot, Art + "knot.svg", Shots.Bursting("Knot", Loop(0.4, Spin("shot")).Briskly()), 30),
            tentacleFront = Prop.On(SpriteLayer.Default, Drawing, x: 50, order: 2, only: "oar-front").Transform,
            tentacleBack = Prop.On(SpriteLayer.Default, Drawing, x: 40, only: "oar-back").Transform,
        };
        // The knot does no harm to the player, by damage or by touch. This is set after Cast.Shot
        // has been given the knot, so move it up only if Cast.Shot leaves these two values alone.
        knot.DamagesType.Player = knot.HurtsOnTouch = false;
        // The collider sits on a child with its own kinematic body, and hits reach the octopus
        // through collisionChild. The box is 380 by 220 and centred 130 below the origin, so it
        // runs from 20 to 240 below it and ends short of the gem and the parcel.
        var hull = new SceneObject("Hull")
        {
            octopus.collisionChild, new Body { Kinematic = true },
            new BoxCollider { Size = new(380, 220), Offset = new(0, -130), IsTrigger = true },
        };
        // The parcel is a platform 390 wide that knows its octopus and cannot be dropped through.
        var parcel = new HarbourPlatformingLevelOctopusHead { octopus = octopus, canFallThrough = false };
        var look = Prop.On(SpriteLayer.Default, Drawing, order: 1, without: "oar-front oar-back");
        // Everything that the octopus refers to is attached here so that it moves with him. A new
        // piece that is only stored in a field would be left behind.
        return Cast.Figure(octopus, look, HarbourOctopusPuppet.Script).With(
            hull, PlatformingLevelEditorPlatform.Platform(parcel, 390), octopus.anchor, octopus.projectileRoot.SceneObject,
            Prop.On(SpriteLayer.Default, Art + "gem.svg", 104, 130, order: 3, only: "anchor"),
            octopus.tentacleFront.SceneObject, octopus.tentacleBack.SceneObject);
    }

    /// <summary>
    /// The number picks the drawing and the points trace that same drawing, so a changed drawing
    /// needs a new outline.
    /// </summary>
    public static HarbourPlatformingLevelIcebergSpawner Icebergs() => new()
    {
        icebergTemplates =
        [
            Iceberg(1, new(-140, -70), new(-120, 96), new(-195, 235), new(-30, 200), new(160, 20), new(190, -70)),
            Iceberg(2, new(-130, -70), new(-115, 70), new(-195, 200), new(-150, 250), new(15, 175), new(190, -70)),
        ],
    };

    /// <summary>
    /// Turns a drawing and its outline into a hazard that breaks into six shards, two of each piece
    /// of ice.
    /// </summary>
    private static HarbourPlatformingLevelIceberg Iceberg(int drawing, params Vector2[] outline)
    {
        // Lowers the drawing and the collider by the same amount, so the outline can be written in
        // the drawing's own coordinates. The point at -140, -70 ends up at -140, -170.
        const float Draught = 100;
        var iceberg = new HarbourPlatformingLevelIceberg
        {
            width = 420, explosion = Effects.Smoke(2.4f, Color.Hex("#d8f0f4")), deathParts = Shards("ice-1 ice-2 ice-3 ice-1 ice-2 ice-3"),
        };
        var look = Prop.On(SpriteLayer.Enemies, $"{Art}iceberg-{drawing}.svg", y: -Draught);
        return Cast.Hazard(iceberg, look, HarbourPuppets.Iceberg, new PolygonCollider { Points = outline, Offset = new(0, -Draught) })
            .With(new Body { Kinematic = true });
    }

    /// <summary>
    /// The paint is applied once the figure exists, because it works on the bubble's scene object.
    /// Four skins go with Chooser(4).
    /// </summary>
    private static HarbourPlatformingLevelStarfishBubble Bubble(bool isPink)
    {
        var bubble = Cast.Figure(new HarbourPlatformingLevelStarfishBubble(), Looks("bubble", "a", "b", "c", "d"), HarbourPuppets.Bubble);
        ParryPaint.Show(bubble.SceneObject, isPink);
        return bubble.With(Chooser(4));
    }

    /// <summary>Before the nearest waves.</summary>
    private static Effect Ripple()
    {
        var ripple = Effects.Splash(1.2f, temper: 0.5);
        // A splash has its own puppet somewhere below it, and this moves that puppet to the
        // foreground. The lookup must find one, or the call fails on null.
        ripple.GetInChildren<Puppet>()!.PutOn(SpriteLayer.Foreground, 20);
        return ripple;
    }

    /// <summary>
    /// Makes one shard for each name between single spaces, so a repeated name gives another piece,
    /// and a double space would ask for a part with no name. The offset is the negated WaterLine,
    /// which ties the shards' lower limit to the water.
    /// </summary>
    private static SpriteDeathParts[] Shards(string pieces) => Array.ConvertAll(pieces.Split(' '), static piece => new SceneObject("Shard")
    {
        new SpriteDeathParts { bottomOffset = -WaterLine, GRAVITY = -50 },
        Prop.Still(SpriteLayer.Effects, Art + "shards.svg", 0, piece),
    }.Get<SpriteDeathParts>()!);

    /// <summary>One puppet for each of the skins that its drawing has; a <see cref="Chooser"/> shows one.</summary>
    private static SceneObject Looks(string drawing, params string[] skins) => new("Looks")
    {
        skins.Select(skin => Prop.On(SpriteLayer.Enemies, $"{Art}{drawing}.svg", without: string.Join(' ', skins.Except([skin])))),
    };

    /// <summary>
    /// The count must equal the number of skins passed to Looks. There each puppet leaves out the
    /// other skins: with a, b and c, the puppet for b is drawn without "a c".
    /// </summary>
    private static PlatformingLevelEnemyAnimationHandler Chooser(int looks) => new() { numOfTypes = looks };
}
