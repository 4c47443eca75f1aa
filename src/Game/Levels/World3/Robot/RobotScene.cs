/*
 * Builds the robot level: the walking automaton with its three breakable parts, the long arms, the
 * flying head of the later stage, their projectiles and the scrolling background. Objects makes
 * the bomb and the arms first, because other pieces need the same instances: the bomb serves both
 * the hatch and the flying head, and the arms are both the chest's second attack and an object of
 * the level. The other methods each build one piece, attach its child objects and place it.
 * RobotPuppet supplies the movements of the automaton and its arms, and RobotSounds the noises.
 */
using static Game.RobotPropPuppets;

namespace Game;

/// <summary>Above the roofs of a town that somebody has built on a drawing board, out of what lay about.</summary>
public sealed class RobotScene() : LevelScene(Levels.Robot)
{
    /// <summary>
    /// Paths are made by plain joining, so the slash at the end has to stay.
    /// </summary>
    internal const string Art = "Levels/World3/Robot/Art/";

    private const string Automaton = Art + "automaton.svg";

    private static readonly Color Card = Color.Hex("#d9b27c"), Soot = Color.Hex("#8f8a94");

    protected override IEnumerable<SceneObject> Objects()
    {
        var bomb = Cast.Shot(new RobotLevelHatchBombBot { faceMoveDirection = true }, Art + "ink.svg", Ink, 29, DiesOn.Player).Shootable();
        // The arms go to the level beside the robot and not as its child, so they keep their own
        // place while it walks.
        var arms = Arms();
        var level = new RobotLevel { robot = Robot(arms, bomb), heliHead = Helihead(bomb) };
        return InTheAir(level, RobotSounds.All, "Levels/World3/Robot/Music/robot.ogg", Skyline(), level.robot, arms, level.heliHead);
    }

    private static RobotLevelRobot Robot(RobotLevelSecondaryArms arms, RobotLevelHatchBombBot bomb)
    {
        // The cannon root is a spot below the head's middle, and is attached to the head further
        // down so that it travels along with it.
        var head = new RobotLevelRobotHead
        {
            primary = Cast.Hazard(new RobotLevelHoseLaser(), Behind(SpriteLayer.Projectiles, "beam.svg"), Beam, "ray").LetsShotsPass(),
            secondary = Hardware("bolt"),
            headcannonSmoke = Effects.Smoke(1.1f),
            cannonRoot = Cast.Spot(0, -97),
            nutProjectile = Hardware("nut"),
        };
        // The porthole root is attached to the robot, not to the chest, so its -200, 95 counts
        // from the robot's middle, just as the chest's own -180, 5 does.
        var chest = new RobotLevelRobotChest { primary = Orb(), secondary = arms, portholeOffsetRoot = Cast.Spot(-200, 95) };
        var hatch = new RobotLevelRobotHatch { primary = Pencil(), secondary = bomb };
        // The first walking position is also where the robot is placed at the end of this method;
        // change both together, or it will not start on its path.
        var robot = new RobotLevelRobot
        {
            walkingPositions = [new(450, 0), new(865, 0)],

            // So high that its level beam sweeps the top edge.
            head = Part(head, "nose", "shade bulb", -205, 282).With(head.cannonRoot),
            chest = Part(chest, "breast", "porthole heart", -180, 5),

            // So low that its pencils sweep the bottom edge.
            hatch = Part(hatch, "drawer", "tray", -185, -185),
        };
        // The three names left out are the pieces that the calls to Part draw. A piece missing
        // here would be drawn twice, and the copy underneath would not flash with its part.
        var boxes = Prop.On(SpriteLayer.Enemies, Automaton, without: "nose breast drawer");
        return Cast.Hazard(robot, boxes, RobotPuppet.Script, "fur skull case crate leg-front leg-back")
            .With(new Body { Kinematic = true }, new LevelBossDeathExploder { radius = 120 })
            .With(head, chest, hatch, chest.portholeOffsetRoot).At(450, 0);
    }

    /// <summary>It stands where its shots come out, and shows its piece of the one drawing, so that only that piece flashes.</summary>
    private static T Part<T>(T part, string piece, string shape, float x, float y)
        where T : RobotLevelRobotBodyPart
    {
        (part.deathEffect, part.breakEffect) = (Effects.Smoke(1.2f, Soot, 0.5), Effects.Explosion(1.3f));
        // Moving the picture by -x, -y cancels the part's own place. The head stands at -205, 282
        // and its drawing is shifted by 205, -282, so the nose lands just where it sits in the
        // whole automaton. The order of 1 puts it in front of the body.
        return Cast.Enemy(part, Prop.On(SpriteLayer.Enemies, Automaton, -x, -y, order: 1, only: piece), null, shape).At(x, y);
    }

    private static SceneObject Behind(SpriteLayer layer, string drawing) => Prop.On(layer, Art + drawing, order: -1);

    private static BasicProjectile Hardware(string kind) => Cast.Shot(new BasicProjectile(), Art + $"{kind}.svg", Tumbling, 17);

    private static RobotLevelOrb Orb()
    {
        // They reach the top of the picture, and leave a way underneath.
        var tapes = Cast.Hazard(new BasicDamageDealingObject(), Behind(SpriteLayer.Projectiles, "tapes.svg"), Tapes, "tapes");
        // The tapes start switched off, so a new orb has none out until its lasers are made
        // active.
        tapes.SceneObject.Active = false;
        // The orb's field and its child are the same tapes: the field lets the orb reach them, and
        // being a child makes them travel with it.
        return Cast.Shot(new RobotLevelOrb { lasers = tapes }, Art + "measure.svg", Measure(), RobotLevelOrb.Radius)
            .Shootable().With(tapes.LetsShotsPass());
    }

    private static RobotLevelHatchShotbot Pencil()
    {
        var pencil = new RobotLevelHatchShotbot
        {
            time = new(2.7f, 0.45f),
            projectile = Hardware("tack"),
            smokeEffect = Effects.Explosion(0.6f),
            deathParts = Effects.Debris(1, Card),
        };
        Cast.Hazard(pencil, Behind(SpriteLayer.Enemies, "pencil.svg"), Clockwork, "stub wings");
        // The pencil is cast as a hazard, so it gets the enemy tag by hand.
        pencil.SceneObject.Tag = nameof(Tags.Enemy);
        // The flash looks up the renderer among the pencil's children, so this has to come after
        // Cast.Hazard has given it a drawing.
        return pencil.With(new Body { Kinematic = true }, new HitFlash { otherRenderers = [pencil.GetInChildren<Renderer>()!] });
    }

    private static RobotLevelSecondaryArms Arms()
    {
        // The two magnet roots are bare coordinates, while the pull and spawn points are spots
        // attached to the arms. With the arms at -1248, the pull point lies at -868 and the spawn
        // point at -778, and both move when the arms do.
        var arms = new RobotLevelSecondaryArms
        {
            magnetStartRoot = new(-770, -400),
            magnetEndRoot = new(-860, 20),
            pullPoint = Cast.Spot(380, 0),
            spawnPoint = Cast.Spot(470, 0),
            twistyArmsProjectile = Hardware("tack"),
        };
        return Cast.Hazard(arms, Art + "arms.svg", RobotPuppet.LongArms, "lattice wrist claw-up claw-down")
            .With(arms.pullPoint, arms.spawnPoint).At(-1248, 0);
    }

    private static RobotLevelHelihead Helihead(RobotLevelHatchBombBot bomb)
    {
        var splinter = Cast.Shot(new RobotLevelGemProjectile { pooled = true }, Art + "splinter.svg", Splinter(), 11);
        var head = new RobotLevelHelihead
        {
            spawnPoint = new(930, 110),
            bombBotTemplate = bomb,
            blockadeSegement = Cast.Hazard(new RobotLevelBlockade(), Behind(SpriteLayer.Enemies, "ruler.svg"), Ruler, "rule"),
            gem = new() { bulletTemplate = splinter },
            pointer = Cast.Acting(Behind(SpriteLayer.Enemies, "pointer.svg"), Pointer).Get<Animator>()!,
        };
        // The object called Gem carries the very component held in the head's gem field, so its
        // shots start from a point that follows the head.
        return Cast.BossPart(head, Art + "head.svg", RobotHeliheadPuppet.Script, "skull fur", new() { radius = 70 })
            .With(new SceneObject("Gem", -80, 160) { head.gem }).At(1500, 0);
    }

    /// <summary>
    /// From back to front the strips run faster, 25, 55, 130 and 300, which gives depth. The odds
    /// pass at the speed of the board, so they seem to stand on it; change the two together.
    /// </summary>
    private static SceneObject Skyline() => new("Skyline")
    {
        Scenery.Layer(Art + "sheet.svg", 0),
        Scenery.Strip(Art + "clouds.svg", 1, speed: 25),
        Scenery.Strip(Art + "skyline.svg", 2, speed: 55),
        Scenery.Strip(Art + "works.svg", 3, speed: 130),
        Scenery.Passing(Art + "odds.svg", "pot curve dividers stamp", 4, y: -345, speed: 300, every: 330),
        Scenery.Strip(Art + "board.svg", 5, speed: 300),
        Scenery.Vignette(),
    };
}
