/*
 * Builds the acts of the circus course from component, picture, animation script and hit shape.
 * Each method fills in the component's fields and hands it to Cast, which returns it ready to be
 * placed. Objects that an act refers to, such as a ball, a spawn point or a shot template, are
 * made first, because they are stored in its fields; those that must travel with it are then also
 * attached through With. Enemies carry an EnemyID, under which CircusEnemies keeps their health
 * and speeds.
 */
using static Game.CircusScene;
using static Game.StageCast;
using static Stage.Clip;

namespace Game;

/// <summary>The acts on the bill, each ready to be put on the course.</summary>
internal static class CircusCast
{
    /// <summary>How high the elephants' trunks are: one for the players, two for the targets above their heads.</summary>
    public const float LowLane = 85, MiddleLane = 200, HighLane = 315;

    /// <summary>
    /// Half of it, 45, is how far the ball's centre lies below the runner's origin, which puts its
    /// upper edge level with her feet.
    /// </summary>
    public const float BallSize = 90;

    private const string BigDeath = "circus_generic_death_big";

    /// <summary>
    /// Built once and shared by all poles, since a script differs only by its colour; Pole picks
    /// one by the number of bots.
    /// </summary>
    private static readonly AnimatorScript RedRoll = CircusPoleBotPuppet.Script("red"), TealRoll = CircusPoleBotPuppet.Script("teal");

    /// <summary>
    /// The tack is a template that Burst creates from, one for each angle of the spread, so
    /// "45,135,225,315" gives four. It ends on a player or on the ground.
    /// </summary>
    public static CircusPlatformingLevelBalloon Balloon() => Cast.Enemy(
        new CircusPlatformingLevelBalloon
        {
            _id = EnemyID.balloon,
            projectile = Cast.Shot(new BasicProjectile(), Art + "tack.svg", Flying("Tack"), 11, DiesOn.Player | DiesOn.Ground),
        },
        Art + "balloon.svg", CircusBalloonPuppet.Script, 40);

    /// <summary>Its trigger is lower than anybody in the air reaches down, so that each landing is a new touch.</summary>
    public static CircusPlatformingLevelTrampoline Trampoline(float knockUpHeight) => Cast.Figure(
        new CircusPlatformingLevelTrampoline { knockUpHeight = knockUpHeight },
        Art + "tambourine.svg", CircusTrampolinePuppet.Script, Standing(130, 20), SpriteLayer.Default);

    /// <summary>
    /// The single bot here is the template for the whole stack. Up to three bots are red, four or
    /// more teal.
    /// </summary>
    public static CircusPlatformingLevelPoleHandler Pole(int bots) => new()
    {
        poleBotCount = bots,
        poleBot = Cast.Enemy(
            new CircusPlatformingLevelPoleBot { _id = EnemyID.polebot, explosionTemplates = Bursts() },
            Art + "roll.svg", bots > 3 ? TealRoll : RedRoll, new BoxCollider { Size = new(88, 66) }),
    };

    /// <summary>She stands on top of her ball.</summary>
    public static CircusPlatformingLevelBallRunner BallRunner(float run, float startPosition)
    {
        // The ball has a body of its own, because it outlives its rider: RollOff takes it from
        // under her and it rolls on alone.
        var ball = Cast.Hazard(new CircusPlatformingLevelBallRunnerBall(), Art + "ball.svg", CircusBallRunnerPuppet.Ball, 42)
            .With(new Body { Kinematic = true }).At(0, -BallSize / 2);
        var runner = new CircusPlatformingLevelBallRunner
        {
            _id = EnemyID.ballrunner, DeathSound = "circus_generic_death_fun", explosionTemplates = Bursts(), ball = ball,
            path = new(new(0, 0, 0), new(run, 0, 0)), startPosition = startPosition, _hasFacingDirection = true, _hasTurnAnimation = true,
        };
        // The field only lets her call RollOff when she dies; it is With that makes the ball ride
        // along beneath her.
        return Cast.Enemy(runner, Art + "poodle.svg", CircusBallRunnerPuppet.Script, Standing(48, 100)).With(ball);
    }

    /// <summary>
    /// The path is centred on zero, so a rise of 60 makes a swing of 120 from end to end. The id is
    /// wind, as in the Bell row of CircusEnemies, and the two have to stay equal for the bell to
    /// keep its speed and its parry.
    /// </summary>
    public static CircusPlatformingLevelBell Bell(float rise) => Cast.Figure(
        new CircusPlatformingLevelBell
        {
            _id = EnemyID.wind, path = new(new(0, -rise, 0), new(0, rise, 0)), _easeType = EaseUtils.EaseType.easeInOutSine,
        },
        Art + "bell.svg", CircusBellPuppet.Script, 44);

    public static CircusPlatformingLevelMagician Magician(float from, float to, params Vector2[] points)
    {
        // The same picture is used twice, once with nothing but the puffs and once without them.
        // That makes the puffs an object apart, which is drawn behind the star and which the
        // bullet can move through its transform.
        var puffs = Prop.On(SpriteLayer.Projectiles, Art + "spell.svg", order: -1, only: "puffs");
        var star = Cast.Shot(
            new CircusPlatformingLevelMagicianBullet { puffs = puffs.Transform },
            Prop.On(SpriteLayer.Projectiles, Art + "spell.svg", without: "puffs"),
            Shots.Bursting("Spell", Loop(0.7, Spin("shot"), Spin("puffs", -0.5), Breathe("puffs", 0.15, 2)).Briskly()),
            18, DiesOn.Player | DiesOn.Ground);
        // The star takes its puffs along as part of the template; the clip above animates both,
        // the puffs turning against the star at half its rate.
        var magician = new CircusPlatformingLevelMagician
        {
            _id = EnemyID.magician, DeathSound = BigDeath, explosionTemplates = Bursts(1.6f),
            startPos = from, endPos = to, spawnPoints = points, projectile = star.With(puffs),
        };
        return Cast.Enemy(magician, Art + "conjuror.svg", CircusMagicianPuppet.Script, "sheet");
    }

    /// <summary>The columns of one row fall into the gaps of the other.</summary>
    public static CircusPlatformingLevelArcade Arcade()
    {
        // With columns 100 wide, the row from A falls at -680, -580 and so on to -180, and the row
        // from B at -130, -230 and so on to -630. The starts have to stay an odd multiple of 50
        // apart, or the rows would cover the same columns. The start condition is Custom because
        // the booth waits for the view in its own routine.
        var booth = new CircusPlatformingLevelArcade
        {
            _id = EnemyID.arcade, _startCondition = AbstractPlatformingLevelEnemy.StartCondition.Custom, effect = Effects.Debris(2),
            bulletSpawnA = Cast.Spot(-680, 0), bulletSpawnB = Cast.Spot(-130, 0), muzzle = Cast.Spot(0, 270),
            introBullet = Prop.On(SpriteLayer.Projectiles, Art + "darts.svg"),
            bullet = Cast.Shot(new BasicProjectile(), Art + "dart.svg", Flying("Dart"), 11, DiesOn.Player | DiesOn.Ground),
        };
        return Cast.Enemy(booth, Art + "booth.svg", CircusArcadePuppet.Script, Standing(136, 180)).With(
            booth.bulletSpawnA, booth.bulletSpawnB, booth.muzzle, Wreckage(up: 90, radius: 40));
    }

    public static CircusPlatformingLevelCannon Cannon(float startTrigger)
    {
        // The order of the roots matters: shootIndex counts through them, and the animation is
        // told that index plus one. A root that changes places here needs the matching head to
        // change too.
        var cannon = new CircusPlatformingLevelCannon
        {
            startTrigger = startTrigger, shootRoots = [Cast.Spot(-130, LowLane), Cast.Spot(-130, MiddleLane), Cast.Spot(-130, HighLane)],
            projectile = Cast.Shot(new CircusPlatformingLevelCannonProjectile(), Art + "cannonball.svg", CircusCannonPuppet.Ball, 20),
        };
        return Cast.Figure(cannon, Art + "elephants.svg", CircusCannonPuppet.Script, "head-1 head-2 head-3", SpriteLayer.Default)
            .Shootable().With(cannon.shootRoots).With(Wreckage(up: 200, radius: 70));
    }

    /// <summary>It stands where its plank does, which is an object apart: under a body it would stop shots.</summary>
    public static CircusPlatformingLevelDunkPlatform Dunk(LevelPlatform plank, float lane)
    {
        // Shared by the stalk, the target's picture and its hit circle, so that what is seen and
        // what can be hit stay in one place.
        const float Hinge = 96;
        // The stalk is placed by its middle and stretched by lane / 100, which fits a picture 100
        // high. For a lane of 200 it is centred at 100 and doubled, and so reaches from the plank
        // at 0 to the target at 200.
        var stalk = Prop.On(SpriteLayer.Default, Art + "stalk.svg", Hinge, lane / 2, order: -1);
        stalk.Transform.SetScale(y: lane / 100);
        return Cast.Figure(
                new CircusPlatformingLevelDunkPlatform { platform = plank.Get<Collider>()! },
                Art + "plank.svg", CircusCannonPuppet.Plank,
                new CircleCollider { Radius = 26, Offset = new(Hinge, lane) }, SpriteLayer.Default)
            .With(new Body { Kinematic = true }, stalk, Prop.On(SpriteLayer.Default, Art + "target.svg", Hinge, lane));
    }

    /// <summary>
    /// The circle spans heights from 12 to 104, which leaves a little room under the pretzel.
    /// </summary>
    public static CircusPlatformingLevelPretzel Pretzel() => Cast.Enemy(
        new CircusPlatformingLevelPretzel { _id = EnemyID.pretzel, DeathSound = BigDeath, explosionTemplates = Bursts(1.2f) },
        Art + "pretzel.svg", CircusPretzelPuppet.Script, new CircleCollider { Radius = 46, Offset = new(0, 58) });

    /// <summary>One nozzle to jump, one to duck, one to stay under.</summary>
    public static CircusPlatformingLevelHotdog Hotdog()
    {
        var sauce = new CircusPlatformingLevelHotdogProjectile { spark = Effects.Hit(0.6f), DestroyDistanceAnimated = true };
        // The first three points belong to the left side, the last three to the right, in the same
        // order of height. Hotdog adds half the length of the list to get from one to the other,
        // so both halves must grow together.
        var stand = new CircusPlatformingLevelHotdog
        {
            _id = EnemyID.hotdog, ProjectileTemplate = Cast.Shot(sauce, Art + "sauce.svg", CircusHotdogPuppet.Sauce, 17, DiesOn.Player),
            projectilesSpawnPoints =
            [
                Cast.Spot(-156, 52), Cast.Spot(-156, 112), Cast.Spot(-156, 238),
                Cast.Spot(-168, 40), Cast.Spot(-168, 100), Cast.Spot(-168, 226),
            ],
        };
        // The outline is 214 wide at the ground and only 44 at the top, 385 up, so that shots can
        // pass beside the sausage above the cart.
        var cartAndSausage = new PolygonCollider
        {
            Points = [new(-104, 0), new(-104, 250), new(-24, 320), new(0, 385), new(44, 385), new(84, 290), new(116, 160), new(110, 0)],
        };
        return Cast.Enemy(stand, Art + "stand.svg", CircusHotdogPuppet.Script, cartAndSausage)
            .With(stand.projectilesSpawnPoints).With(Wreckage(up: 200, radius: 70));
    }

    private static AnimatorScript Flying(string name) => Shots.Bursting(name, Loop(0.25, Sway("shot", 5)));
}
