/*
 * Builds the templates of each wave, one method to a wave, for its manager or ship to copy or
 * show. Nearly all go through the helpers at the end: Pest dresses an enemy with its drawing,
 * script, shape and death effect, Throwing gives it a shot and a muzzle, and Stray turns a shot
 * against the machine's own side. Parts that a ship must reach are both set in its fields and hung
 * on it with With.
 */
using static Stage.Clip;
using Kind = Game.RetroArcadeEnemy.Type;
using Puppets = Game.RetroArcadePuppets;

namespace Game;

/// <summary>All that the machine has on its cards, wave by wave. Ships wait hidden until theirs comes.</summary>
internal static class RetroArcadeCast
{
    private const string Art = RetroArcadeScene.Art;

    /// <summary>
    /// Scripts for shots are made once and shared by all that use them, as are those of the
    /// puppets.
    /// </summary>
    private static readonly AnimatorScript Straight = Shots.Bursting("Pin", Loop(0.2, Breathe("shot", 0.08)));
    private static readonly AnimatorScript Spinning = Shots.Bursting("Bead", Loop(0.5, Spin("shot")));

    /// <summary>
    /// The manager takes the templates as rows from the top, so moths march above buttons and
    /// buttons above thimbles. A fourth entry would add a fourth row.
    /// </summary>
    public static RetroArcadeAlienManager Aliens() => new()
    {
        alienTemplates =
        [
            Alien("moth", Puppets.Moth, Kind.A), Alien("button", Puppets.Marcher, Kind.B), Alien("thimble", Puppets.Marcher, Kind.C),
        ],
        bonusAlien = Pest(new RetroArcadeBonusAlien(), "scissors", Puppets.Scissors, Box(46, 24)),
    };

    /// <summary>
    /// The order matters, since the level's list of kinds picks from this array by number and the
    /// manager puts 0, the head, in front. Only the second ball can throw; the rest have no shot,
    /// and their Shoot does nothing.
    /// </summary>
    public static RetroArcadeCaterpillarManager Caterpillar() => new()
    {
        bodyPartTemplates =
        [
            Pest(new RetroArcadeCaterpillarBodyPart { isHead = true }, "caterpillar", Puppets.Head, 17),
            Pest(new RetroArcadeCaterpillarBodyPart(), "wool-1", Puppets.Segment, 17, Kind.A),
            Pest(new RetroArcadeCaterpillarBodyPart(), "wool-2", Puppets.Segment, 17, Kind.B).Throwing(Pin(), 0),
            Pest(new RetroArcadeCaterpillarBodyPart(), "wool-3", Puppets.Segment, 17, Kind.C),
        ],
        spiderTemplate = Pest(new RetroArcadeCaterpillarSpider(), "spider", Puppets.Spider, 18),
    };

    public static RetroArcadeRobotManager Robots()
    {
        // Three reels that differ in drawing and kind alone, each with a pin of its own.
        var robot = new RetroArcadeBigRobot { orbiterTemplates = [Reel(1, Kind.A), Reel(2, Kind.B), Reel(3, Kind.C)] };
        var bead = Cast.Shot(new RetroArcadeRobotBouncingProjectile(), Art + "bead.svg", Spinning, 9);
        return new()
        {
            bigRobotTemplate = Pest(robot, "robot", Puppets.Robot, Box(58, 64), size: 1.7f).Throwing(bead, -18),
            bonusRobotTemplate = Pest(new RetroArcadeBonusRobot(), "bee", Puppets.Bee, Box(40, 26)),
        };

        static RetroArcadeOrbiterRobot Reel(int thread, Kind kind) =>
            Pest(new RetroArcadeOrbiterRobot(), $"reel-{thread}", Puppets.Reel, 18, kind).Throwing(Pin(), -15);
    }

    public static RetroArcadePaddleShip PaddleShip()
    {
        // Order -1 draws the brush behind the iron that carries it.
        var look = Prop.On(SpriteLayer.Enemies, Art + "brush.svg", order: -1);
        var brush = Cast.Hazard(new BasicDamageDealingObject(), look, Puppets.Brush, Box(58, 28));
        // The ship gets the brush's transform to move it by, and With hangs the brush on the ship,
        // so its place is counted from the ship's.
        var ship = new RetroArcadePaddleShip { paddle = brush.transform };
        return Pest(ship, "iron", Puppets.Iron, Box(150, 36), Kind.IsBoss, 2.6f).With(brush).Hidden();
    }

    public static RetroArcadeQShip QShip()
    {
        var ship = new RetroArcadeQShip
        {
            tileTemplate = Cast.Figure(new RetroArcadeQShipOrbitingTile(), Art + "patch.svg", null, Box(22, 62)).Shootable(),
            tentacleTemplate = Pest(new RetroArcadeQShipTentacle(), "tentacle", Puppets.Tentacle, Box(28, 40)),
        };
        // Pest changes the ship it is given, so its result can be dropped here and the same object
        // finished below.
        Pest(ship, "queen", Puppets.Queen, 50, Kind.IsBoss, 3).Throwing(Pin(), -30);
        return ship.With(new LevelBossDeathExploder { radius = 60, ExplosionTemplateOverride = Unravelling(2.4f) }).Hidden();
    }

    public static RetroArcadeUFO Saucer()
    {
        // Made ahead of its figure, because the muzzle has to be both its field and its child.
        var turret = new RetroArcadeUFOTurret
        {
            projectileTemplate = Cast.Shot(new BasicProjectile(), Art + "bead.svg", Spinning, 8, DiesOn.Ground | DiesOn.Walls),
            projectileRoot = Cast.Spot(0, 22),
        };
        var mole = Pest(new RetroArcadeUFOMole(), "mole", Puppets.Mole, Box(36, 46, -20));
        // Done after Pest, which has by then given the mole its renderer; this moves it behind the
        // scenery in front.
        mole.Get<Renderer>()!.PutOn(SpriteLayer.Background);
        // The saucer itself is a plain figure and no enemy. What can be shot is the pilot, which
        // bears the boss's kind, and the moles.
        var saucer = new RetroArcadeUFO
        {
            turretTemplate = Cast.Figure(turret, Art + "turret.svg", Puppets.Turret, layer: SpriteLayer.Default)
                .With(turret.projectileRoot),
            alienTemplate = Pest(new RetroArcadeUFOAlien(), "pilot", Puppets.Pilot, Box(46, 44), Kind.IsBoss, 2),
            moleTemplate = mole,
        };
        return Cast.Figure(saucer, Prop.On(SpriteLayer.Default, Art + "saucer.svg", order: -1), Puppets.Saucer).Hidden();
    }

    public static RetroArcadeToadManager Toads()
    {
        // The one knob belongs to the missile car: its field lets the car listen for the parry,
        // and With sets it 62 above. The regular car has neither knob nor missile.
        var knob = Cast.Switch(new ParrySwitch(), Art + "knob.svg", null, 18).At(0, 62);
        var missile = Stray(Cast.Shot(new BasicProjectile { Damage = 13 }, Art + "pin.svg", Straight, 12));
        return new()
        {
            toadTemplate = Pest(new RetroArcadeToad(), "toad", Puppets.Toad, Box(50, 34), Kind.A).Throwing(Pin(), -15),
            regularCarTemplate = Car(new()),
            missileCarTemplate = Car(new() { parrySwitch = knob, missileTemplate = missile }).With(knob),
        };

        static RetroArcadeToadCar Car(RetroArcadeToadCar car) => Cast.Hazard(car, Art + "car.svg", Puppets.Car, Box(60, 28, 18));
    }

    public static RetroArcadeWorm Worm()
    {
        // Broken pieces of a rocket fly as strays, so they do harm to the machine's creatures and
        // not to the players.
        var piece = Stray(Cast.Shot(new RetroArcadeWormRocketBrokenPiece(), Art + "bead.svg", Spinning, 10));
        // Given to the tongue as a transform and hung on it as a child, like the worm's tongue
        // below.
        var tether = Prop.On(SpriteLayer.Default, Art + "tether.svg");
        var tongue = new RetroArcadeWormTongue { tether = tether.Transform };
        var worm = new RetroArcadeWorm
        {
            platform = Cast.Figure(new RetroArcadeWormPlatform(), Art + "ruler.svg", null, Box(480, 14, -7)).At(0, -162).Hidden(),
            tongue = Cast.Hazard(tongue, Art + "tongue.svg", null, Box(80, 14)).With(tether).At(0, -250),
            rocketTemplate = Pest(new RetroArcadeWormRocket(), "rocket", Puppets.Rocket, Box(54, 22)).Throwing(piece, -12),
        };
        return Pest(worm, "worm", Puppets.Worm, Box(80, 90, 50), Kind.IsBoss).With(worm.tongue).Hidden();
    }

    /// <summary>Ends of thread that fly apart.</summary>
    public static Effect Unravelling(float size = 1) =>
        Effects.Make(new Effect { randomRotation = true }, Art + "threads.svg", "threads", "threads-1 threads-2 threads-3", 0.3, size);

    /// <summary>A shot of the machine's that hurts only its own.</summary>
    private static BasicProjectile Stray(BasicProjectile shot)
    {
        // All three settings belong together: touch no longer hurts players, the damage counts as
        // a player's shot would, and only an enemy stops it. They come after Cast.Shot, so that
        // they have the last word.
        shot.HurtsOnTouch = false;
        shot.DamagesType.PlayerProjectileDefault();
        shot.CollisionDeath.OnlyEnemies();
        return shot;
    }

    private static RetroArcadeAlien Alien(string drawing, AnimatorScript script, Kind kind) =>
        Pest(new RetroArcadeAlien(), drawing, script, Box(36, 30), kind).Throwing(Pin(), -16);

    /// <summary>
    /// Each call makes a new template, so one enemy's pin can be changed without touching
    /// another's. It dies on the ground.
    /// </summary>
    private static BasicProjectile Pin() => Cast.Shot(new BasicProjectile(), Art + "pin.svg", Straight, Box(24, 8), DiesOn.Ground);

    /// <param name="size">Of the burst at its death.</param>
    private static T Pest<T>(T pest, string drawing, AnimatorScript script, HitShape shape, Kind kind = Kind.None, float size = 1)
        where T : RetroArcadeEnemy
    {
        (pest.type, pest.deathEffect) = (kind, Unravelling(size));

        // The kind and the burst are set on the pest first, and the same object is returned, so
        // calls can be chained without losing its type.
        Cast.Enemy(pest, $"{Art}{drawing}.svg", script, shape).Lamplit();
        return pest;
    }

    /// <summary>
    /// The muzzle is set y above the pest's middle, so -16 puts it below. It is hung on the pest as
    /// well, or it would stay behind when the pest moved.
    /// </summary>
    private static T Throwing<T>(this T pest, BasicProjectile shot, float y)
        where T : RetroArcadeShooter
    {
        (pest.projectileTemplate, pest.projectileRoot) = (shot, Cast.Spot(0, y));
        return pest.With(pest.projectileRoot);
    }

    /// <summary>
    /// A y above zero lifts the box from the figure's origin: the worm's, 90 high and lifted by 50,
    /// reaches from 5 to 95.
    /// </summary>
    private static HitShape Box(float width, float height, float y = 0) =>
        new BoxCollider { Size = new(width, height), Offset = new(0, y) };
}
