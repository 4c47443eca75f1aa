/*
 * Builds the mountain's creatures, spawners and moving platforms out of components, pictures,
 * puppet scripts and colliders. Points and shots are made first and stored in the component's
 * fields; Cast then gives the component its object, and With hangs the points on it, so that they
 * travel along. A point that is stored but not hung on would stay behind. Each call builds new
 * objects, so two results can be changed apart from each other. Health and speed come from
 * elsewhere: the enemies carry an EnemyID, for which MountainEnemies holds the row.
 */
using static Game.MountainScene;
using static Game.PlatformingLevelEditorPlatform;
using static Game.StageCast;
using static Stage.Clip;
using StartCondition = Game.AbstractPlatformingLevelEnemy.StartCondition;

namespace Game;

/// <summary>Who lives on the pass, each ready to be put on the course.</summary>
internal static class MountainCast
{
    /// <summary>In the background: the giant is behind the near clouds, whatever leaps or flies from there before them.</summary>
    private const int AmongClouds = 20, BehindGround = 40;

    /// <summary>
    /// The pans' middles lie at -170 and 170. Being 190 wide, they cover -265 to -75 and 75 to 265,
    /// which leaves a gap of 150; a PanWidth above 340 would make them overlap.
    /// </summary>
    private const float PanWidth = 190, PanArm = 170, NeedleWidth = 200;

    private static readonly Color Stone = Color.Hex("#b9bcc4"), Mud = Color.Hex("#a87a4e");

    /// <summary>
    /// The caller chooses only the directions and the pause between satyrs. The shadow's
    /// maxDistance is the same 400 as the jumpHeight in MountainEnemies.Satyr, so look at both when
    /// changing one.
    /// </summary>
    public static MountainPlatformingLevelSatyrSpawner Satyrs(string directions, MinMax every) => new()
    {
        directionString = directions, spawnDelayRange = every, xRange = 230,
        satyrTemplate = Cast.Enemy(
                new MountainPlatformingLevelSatyr
                {
                    _id = EnemyID.satyr, explosionTemplates = Bursts(), turnaroundDistance = 30,
                    jumpLandEffectTemplate = Effects.Dust(0.8f),
                },
                Prop.On(SpriteLayer.Background, Art + "satyr.svg", order: BehindGround), MountainSatyrPuppet.Script, Standing(48, 116))
            .With(PlatformingLevelEnemyShadow.Of(0.8f, maxDistance: 400)),
    };

    public static MountainPlatformingLevelMinerSpawner Miners()
    {
        var whirling = Shots.Flight("Pickaxe", Loop(0.35, Spin("all", -1)).Briskly());
        // The points and the rope are parts of the miner and are hung on below. The pickaxe is a
        // template for shots, so it is only stored.
        var miner = new MountainPlatformingLevelMiner
        {
            _id = EnemyID.miner, explosionTemplates = Bursts(1.2f), hasTurnAnimation = true,
            lookAt = Cast.Spot(0, 20), root = Cast.Spot(-50, 96), catchRoot = Cast.Spot(-44, 104),
            pickaxe = Cast.Shot(new MountainPlatformingLevelPickaxeProjectile(), Art + "pickaxe.svg", whirling, 26),
            rope = Cast.Figure(
                new MountainPlatformingLevelMinerRope(), Prop.On(SpriteLayer.Default, Art + "rope.svg"), MountainMinerPuppet.Rope),
        };
        // The result can be dropped, because Cast works on this same miner. It has to happen
        // before the spawner is used, or its template would have no picture, script or collider.
        Cast.Enemy(miner, Art + "miner.svg", MountainMinerPuppet.Script, Standing(70, 124))
            .With(miner.lookAt, miner.root, miner.catchRoot, miner.rope, PlatformingLevelEnemyShadow.Of(1, maxDistance: 600));
        return new() { enemyTemplate = miner, xRange = 50, spawnTime = new(0, 0.1f), deathDelayTime = new(4, 5) };
    }

    /// <summary>
    /// The lion comes without its wind, which Gale builds as a separate object.
    /// </summary>
    public static MountainPlatformingLevelFan Lion() => Cast.Enemy(
        new MountainPlatformingLevelFan { _id = EnemyID.fan, _startCondition = StartCondition.Custom },
        Art + "lion.svg", MountainLionPuppet.Script, Standing(104, 128));

    /// <summary>
    /// Needs a finished lion, which it keeps as parent. The gale is not hung on the lion, so
    /// whoever calls this has to place both.
    /// </summary>
    public static MountainPlatformingLevelFanBlow Gale(MountainPlatformingLevelFan lion)
    {
        var gale = new MountainPlatformingLevelFanBlow { parent = lion };
        // With the offset as its middle, the box reaches from -680 to -60 sideways and from 0 to
        // 270 upwards, so it lies wholly to the left of the gale's own place. As a trigger it
        // notices bodies without stopping them.
        Cast.ObjectOf(gale).Add(new BoxCollider { Size = new(620, 270), Offset = new(-370, 135), IsTrigger = true });
        return gale;
    }

    public static MountainPlatformingLevelFlamer Flamer() => Cast.Enemy(
        new MountainPlatformingLevelFlamer
        {
            _id = EnemyID.flamer, _startCondition = StartCondition.Custom, startDelayRange = new(0.2f, 0.5f), respawnRange = new(3, 4),
        },
        Art + "flamer.svg", MountainFlamerPuppet.Script, 34);

    /// <summary>
    /// The tower and its face are two objects. The face has its own collider and picture but no
    /// script, and it hangs on the tower, which carries the script and the EnemyID.
    /// </summary>
    public static MountainPlatformingLevelWall Wall()
    {
        // Used twice, and the two must agree: groundPosY lies 22 above the foot of the tower, and
        // the oil is given 20, so a drop resting at that height keeps 2 clear of the ground.
        const float DropRadius = 22;
        var face = Cast.Enemy(new BasicDamageDealingObject(), Prop.On(SpriteLayer.Enemies, Art + "keeper.svg", order: 2), null, 62);
        var wall = new MountainPlatformingLevelWall
        {
            _id = EnemyID.wall, _startCondition = StartCondition.Custom, explosionTemplates = Bursts(2),
            head = face.At(-62, 185).transform, projectileRoot = Cast.Spot(-84, -30), groundPosY = Cast.Spot(0, DropRadius),
            projectileEffect = Effects.Smoke(0.5f, Color.Hex("#ffe08a")), projectilePinkEffect = Effects.Smoke(0.5f, Color.Hex("#f2a0bd")),
            bouncyProjectile = Oil(), bouncyPinkProjectile = Oil().Pink(),
        };
        // Hung on the face and not on the tower, so that shots start from the face wherever it has
        // travelled. Its place counts from there: (-84, -30) on a face at (-62, 185) is (-146,
        // 155) on the tower.
        face.With(wall.projectileRoot);
        return Cast.Enemy(wall, Art + "tower.svg", MountainWallPuppet.Script, Standing(124, 372))
            .With(face, wall.groundPosY, new EffectRadius { effect = Effects.Explosion(0.8f), radius = 170, offset = new(0, 190) });

        // Called once for each colour, so that Pink changes a drop of its own and leaves the plain
        // one as it is.
        static MountainPlatformingLevelWallProjectile Oil() =>
            Cast.Shot(new MountainPlatformingLevelWallProjectile(), Art + "oil.svg", MountainWallPuppet.Oil, DropRadius - 2);
    }

    /// <summary>
    /// The two kinds differ only in their look and in where the ember starts. The one at the side
    /// is mirrored and shoots from the right of its middle, the other is tilted by 36 degrees and
    /// shoots from below on the left.
    /// </summary>
    public static MountainPlatformingLevelDragon Dragon(bool atTheSide)
    {
        var ember = new MountainPlatformingLevelDragonProjectile
        {
            trailTemplate = Effects.Smoke(0.25f, Color.Hex("#ffd9a0")), trailRoot = Cast.Spot(-40, 0),
        };
        var flying = Shots.Flight("Ember", Loop(0.25, Breathe("all", 0.1), Sway("tongues", 8)).Briskly());
        var dragon = new MountainPlatformingLevelDragon
        {
            _id = EnemyID.dragon, _startCondition = StartCondition.Custom, explosionTemplates = Bursts(1.2f),
            _projectileRoot = atTheSide ? Cast.Spot(84, -6) : Cast.Spot(-62, -54), _shootEffect = Effects.Hit(0.6f),
            ProjectileTemplate = Cast.Shot(ember, Art + "ember.svg", flying, 18, DiesOn.Player).With(ember.trailRoot),
        };
        // Only the picture is mirrored or tilted. The projectile root hangs on the dragon itself,
        // so its place has to be given as it is after the turn and must follow any change of the
        // angle.
        var look = Prop.On(SpriteLayer.Enemies, Art + "dragon.svg", angle: atTheSide ? 0 : 36);
        return Cast.Enemy(dragon, atTheSide ? FacingRight(look) : look, MountainDragonPuppet.Script, 46).With(dragon._projectileRoot);
    }

    public static MountainPlatformingLevelMudman Mudman(bool isBig)
    {
        // Scales the body and its distances, but not the picture, as the small one has a drawing
        // of its own. For 0.62 the turnaround distance is 31 and the body 49.6 by 81.84.
        var size = isBig ? 1 : 0.62f;
        var mudman = new MountainPlatformingLevelMudman
        {
            _id = isBig ? EnemyID.mudman : EnemyID.smallmudman, isBig = isBig, turnaroundDistance = 50 * size,
            splash = Effects.Splash(size, Mud), otherExplosion = PlatformingLevelGenericExplosion.Template(1.2f * size, Mud),
            explodeSpawns = [Cast.Spot(-30 * size, 10), Cast.Spot(30 * size, 50 * size), Cast.Spot(0, 110 * size)],
        };
        var look = Prop.On(SpriteLayer.Enemies, Art + (isBig ? "mudman.svg" : "mudling.svg"));
        return Cast.Enemy(mudman, look, isBig ? MountainMudmanPuppet.Big : MountainMudmanPuppet.Small, Standing(80 * size, 132 * size))
            .With(mudman.explodeSpawns);
    }

    /// <summary>
    /// Gets no collider, unlike the cyclops that gives chase, so it is only there to be looked at.
    /// </summary>
    public static MountainPlatformingLevelCyclopsPeek Peek() => Cast.Figure(
        new MountainPlatformingLevelCyclopsPeek(), Distant(), MountainCyclopsPuppet.Peeking);

    public static MountainPlatformingLevelCyclopsBG Giant()
    {
        // Drawn one step before the giant, at 21 against 20, and still behind all that stands at
        // BehindGround.
        var rock = Cast.Shot(
            new MountainPlatformingLevelRock { explosion = Effects.Dust(2), deathParts = Rubble(), shadow = Prop.Shadow(1).Transform },
            Prop.On(SpriteLayer.Background, Art + "rock.svg", order: AmongClouds + 1), MountainPropsPuppet.Rock, 72, DiesOn.Ground);
        // The shadow starts switched off, and stays unseen until other code turns it on.
        rock.shadow.SceneObject.Active = false;

        // The row reaches far beyond the view, and comes down faster than anybody runs.
        var giant = new MountainPlatformingLevelCyclopsBG
        {
            projectile = rock.With(rock.shadow), rockCount = 8, rockDelay = 0.22f, rockSpeed = 250, sizeY = 760,
        };
        return Cast.Figure(giant, Distant(x: MountainPlatformingLevelCyclopsBG.TurnShift / 2), MountainCyclopsPuppet.Wading);
    }

    /// <summary>
    /// The end is only referred to and not hung on the cyclops; otherwise it would move along with
    /// the one who runs towards it.
    /// </summary>
    public static MountainPlatformingLevelCyclops Cyclops(Transform end)
    {
        // Reaches from 300 below to 480 above its middle. The upper corner on the right is cut
        // off, from (170, 480) to (240, 260), so the collider leans back above the chest.
        var bulk = new PolygonCollider { Points = [new(-200, -300), new(-200, 480), new(170, 480), new(240, 260), new(240, -300)] };
        var look = FacingRight(Prop.On(SpriteLayer.Enemies, Art + "cyclops.svg", x: 100));
        var cyclops = Cast.Hazard(new MountainPlatformingLevelCyclops { endPosition = end }, look, MountainCyclopsPuppet.Chasing, bulk);
        cyclops.SceneObject.Tag = nameof(Tags.Enemy);
        return cyclops.With(new Body { Kinematic = true });
    }

    /// <summary>
    /// Has the width of a pier in Bridge, through the shared NeedleWidth, so changing that alters
    /// both.
    /// </summary>
    public static MountainLevelGiantPlatform Needle() => Platform(
        new MountainLevelGiantPlatform { canFallThrough = false, explosion = Effects.Smoke(2, Stone), sprites = Rubble() },
        NeedleWidth, Rooted("needle.svg"));

    /// <param name="tops">From where it is put.</param>
    public static MountainPlatformingLevelPlatformsHandler Bridge(ParrySwitch bell, params Vector2[] tops)
    {
        // The bell is only referred to, so the caller has to put it on the course. The piers get a
        // holder of their own, which can be handled apart from the bridge's object.
        var bridge = new MountainPlatformingLevelPlatformsHandler
        {
            parrySwitch = bell, platformHolder = Cast.Spot(0, 0), platformMoveTime = 0.7f, platformAppearDelay = 0.25f,
        };
        // The piers enter the holder in the order of tops. With no tops the holder stays empty.
        foreach (var top in tops)
        {
            var pier = Platform(new LevelPlatform { canFallThrough = false }, NeedleWidth, Rooted("pier.svg"));
            bridge.platformHolder.SceneObject.Add(pier.At(top.X, top.Y).SceneObject);
        }
        Cast.ObjectOf(bridge).Add(bridge.platformHolder.SceneObject);
        return bridge;
    }

    /// <summary>
    /// The three orders put the balance at the back with 40, the pans before it with 41 and the
    /// beam in front with 42.
    /// </summary>
    public static MountainPlatformingLevelScale Scales()
    {
        var beam = Prop.On(SpriteLayer.Background, Art + "beam.svg", y: 230, order: BehindGround + 2);
        var scales = new MountainPlatformingLevelScale
        {
            ScaleLeft = Pan(-PanArm), ScaleRight = Pan(PanArm), beam = beam.Transform, scaleSpeed = 110, scaleChangeAmount = 100,
        };
        return Cast.Figure(scales, Prop.On(SpriteLayer.Background, Art + "balance.svg", order: BehindGround), null)
            .With(beam, scales.ScaleLeft.Pan, scales.ScaleRight.Pan);

        // A body begins a little above its feet.
        static MountainPlatformingLevelScalePart Pan(float x)
        {
            var look = Prop.On(SpriteLayer.Background, Art + "pan.svg", order: BehindGround + 1);
            var pan = Cast.Figure(new MountainPlatformingLevelScalePart(), look, MountainPropsPuppet.Pan, Standing(PanWidth, 24));
            // The platform is what gets placed, and the part hangs on it, so both move as one. The
            // part is returned because the scales need it in their fields; they then hang up its
            // Pan.
            Platform(new LevelPlatform { canFallThrough = false }, PanWidth).At(x, 0).With(pan);
            return pan;
        }
    }

    /// <summary>
    /// Generic, so that the caller gets back the very kind of switch it passed in, without a cast.
    /// </summary>
    public static T Bell<T>(T bell)
        where T : ParrySwitch => Cast.Switch(bell, Art + "bell.svg", MountainPropsPuppet.Bell, 40);

    /// <summary>
    /// Takes piece-1 to piece-4 out of one drawing. Get cannot come back empty, as the part it asks
    /// for was added just before.
    /// </summary>
    private static SpriteDeathParts[] Rubble() =>
    [
        .. Enumerable.Range(1, 4).Select(static i => new SceneObject("Rubble")
        {
            new SpriteDeathParts { GRAVITY = -55 },
            Prop.Still(SpriteLayer.Enemies, Art + "rubble.svg", 1, $"piece-{i}"),
        }.Get<SpriteDeathParts>()!),
    ];

    /// <summary>The cyclops in paler paper, for as long as it cannot touch anybody.</summary>
    private static SceneObject Distant(float x = 0) =>
        Prop.On(SpriteLayer.Background, Art + "giant.svg", x, scale: 0.9f, order: AmongClouds);

    /// <summary>
    /// Turns the given object itself and hands it back, so it fits into an expression; no copy is
    /// made.
    /// </summary>
    private static SceneObject FacingRight(SceneObject look)
    {
        look.Transform.SetScale(x: -1);
        return look;
    }

    /// <summary>
    /// Shared by the needle and the piers, so that both stand at the same depth.
    /// </summary>
    private static SpriteRenderer Rooted(string picture) => Prop.Still(SpriteLayer.Background, Art + picture, BehindGround);
}
