/*
 * Lays out one long stage from left to right, in the order in which the moves are taught:
 * footwork, shooting, parrying and the way out. Lessons pass in one of two ways: by a test put to
 * the players through When, or by scores from boxes, targets, lanterns and the partner. Blocks and
 * planks are passed by moving, boxes by breaking them, and curtains rise when their lesson is
 * passed. Positions are mostly plain stage coordinates, so moving an obstacle means moving its
 * slate, marks and test too.
 */
using static Game.TutorialSlate;

namespace Game;

/// <summary>The rehearsal on foot. Nothing hurts, and each thing in the way wants the move that its slate shows.</summary>
public sealed class TutorialScene() : LevelScene(Levels.Tutorial)
{
    /// <summary>
    /// Also read by ShmupTutorialScene, which borrows the tune and several drawings.
    /// </summary>
    internal const string Art = "Levels/Hubs/Tutorial/Art/", Tune = "Levels/Hubs/Tutorial/Music/tutorial.ogg";

    /// <summary>
    /// Coordinates on the stage. Flies is the height from which curtains and flats hang.
    /// </summary>
    private const int Floor = -230, Start = -640, End = 6900, Flies = 800;
    private const float SlateHeight = 210;

    protected override IEnumerable<SceneObject> Objects()
    {
        // The bounds are distances from the origin, so the left and lower ones change sign: -640
        // gives 640, and -230 gives 230.
        var level = new PeacefulLevel(Levels.Tutorial, LevelProperties.Tutorial.GetMode)
        {
            bounds = new(-Start, End, Flies, -Floor),
            camera = new(BrimbleLevelCamera.Mode.Lerp, -Start, End, 360, 360) { moveX = true, colliders = true },
            spawns = new() { playerOne = new(-440, Floor), playerTwo = new(-540, Floor), playerOneSingle = new(-480, Floor) },
        };
        return OnFoot(level, TutorialSounds.All, Tune, [Stage(), .. Footwork(), .. Shooting(), .. Parrying(), .. WayOut()]);
    }

    /// <summary>Squared paper under a work light, behind everything.</summary>
    internal static SceneObject Paper() => new("Paper")
    {
        new SceneObject("Light", scale: 4.2f)
        {
            Prop.Still(SpriteLayer.Background, Art + "backdrop.svg", 0, paper: false),
            Scenery.Far(1),
        },
        Scenery.Vignette(),
    };

    /// <summary>
    /// What has a distance of 0.3 is scenery far behind; the boards at order 10 and the border at
    /// 30 lie over it.
    /// </summary>
    private static SceneObject Stage() => new("Stage")
    {
        Paper(),
        Scenery.Tiles([Art + "squares.svg"], 1, (Start, End), distance: 0.3f),
        Scenery.Scatter(Art + "sketches.svg", "tree hills castle ladder", 2, (Start, End), 560, (Floor, Floor), distance: 0.3f),
        Scenery.Tiles([Art + "boards.svg"], 10, (Start, End), Floor - 71),
        Scenery.Tiles([Art + "border.svg"], 30, (Start, End), 334),
    };

    private static IEnumerable<Mortal> Footwork()
    {
        yield return Lesson("Walk", "Left Right", -380, 120).When(static player => player.center.X > -300);
        yield return Mark("onward", -300, -130);

        // The tests ask for a place that can be reached only on top of the block. The trunk spans
        // 240 - 90 = 150 to 330, so beyond 180 the player has landed on it.
        yield return Lesson("Jump", "Jump", 80, 120).When(static player => player.center.X > 180);
        yield return Mark("hop", 100, -110);
        yield return Block("trunk", 240, 180, 100);

        // The stack begins at 700, and 720 is just inside its edge.
        yield return Lesson("Leap", "Jump", 540, SlateHeight).When(static player => player.center.X > 720);
        yield return Mark("leap", 660, -50);
        yield return Block("stack", 800, 200, 230);

        // Too wide for a jump, and too high from below.
        yield return Lesson("Dash", "Jump then Dash", 1130, -10, 380).When(static player => player.center.X > 1390);
        yield return Mark("dash", 1130, 170);
        // Spans 1360 to 1540, with its top at -230 + 330 = 100. The lesson's 1390 lies on it, and
        // the plank that follows is at the same height.
        yield return Block("tower", 1450, 180, 330);

        // The only way on is down through the plank.
        yield return Lesson("Drop", "Down + Jump", 1730, -80, 340).When(static player => player.center is { X: > 1540, Y: < 0 });
        yield return Mark("drop", 1760, 200);
        // Reaches from 1540 to 1840, from the tower to the flat that closes the way ahead. Whoever
        // is past 1540 and below 0 must have dropped through.
        yield return Plank(1690, 100);
        yield return Flat(1880, 20);
    }

    private static IEnumerable<Mortal> Shooting()
    {
        var shoot = Lesson("Shoot", "Shoot", 2330, 120);
        yield return shoot;
        // The box scores for the lesson when it breaks.
        yield return Box(shoot, "carton", 2680, health: 20);

        var aim = Lesson("Aim", "Lock + Up + Shoot", 3050, SlateHeight, 400);
        Vector2[] targets = [new(3325, 160), new(3450, 250), new(3580, 100)];
        // The count follows the list, so a target can be added without touching it.
        aim.times = targets.Length;
        yield return aim;
        yield return Mark("aim", 3440, -30);
        foreach (var place in targets)
            yield return TutorialLevelTarget.For(aim, place.X, place.Y);
        // Keeps the players here until all the targets have been hit.
        yield return Curtain(aim, 3680);
    }

    private static IEnumerable<Mortal> Parrying()
    {
        var parry = Lesson("Parry", "Jump then Jump", 4290, SlateHeight, 440);
        yield return parry;
        // Ring also sets how often the lesson must be done, so it needs no count here.
        foreach (var lantern in TutorialLevelParryNext.Ring(parry, new(4080, -10), new(4290, 0), new(4500, -10)))
            yield return lantern;
        yield return Curtain(parry, 4680);

        // Peas break it too, in the end: whoever has wasted the cards is not stuck.
        yield return Lesson("Ex", "Super", 4990, 120, 400)
            .When(static player => player is LevelPlayerController { motor.IsUsingSuperOrEx: true });
        // Gets no lesson, since the one before it tests the players itself. A shot of the Ex kind
        // breaks the box at once, whatever health it has left.
        yield return Box(null, "strongbox", 5340, health: 50);

        var revive = Lesson("Revive", "Jump then Jump", 5660, SlateHeight, 420);
        // The place is relative to the trap door, so on the stage it is (5930, -220), ten above
        // the floor.
        var partner = PlayerDeathEffect.Template(new TutorialPlayerDeathEffect()).At(0, 10);
        // The partner rises again after a rescue, but only the first one passes the lesson.
        partner.parrySwitch.OnActivate += revive.Score;
        yield return revive;
        yield return new SceneObject("Trap door", 5930, Floor) { partner.SceneObject };
        yield return Curtain(revive, 6100);
    }

    private static IEnumerable<Mortal> WayOut()
    {
        yield return Plank(6380, -30);
        yield return LevelCoin.At("rehearsal", 6380, 170);
        yield return new SceneObject("Door", 6740, Floor)
        {
            new TutorialLevelDoor
            {
                destination = Scenes.scene_level_house_zeduv_ovavev,
                label = "TutorialExit",
                interactionDistance = 140,
                dialogueOffset = new(6740, 100),
            },
            Prop.On(SpriteLayer.Background, Art + "door.svg", order: 15),
        };
    }

    /// <summary>
    /// The name of the object is also the piece that is cut out of the common drawing.
    /// </summary>
    private static SceneObject Mark(string piece, float x, float y) => new(piece, x, y)
    {
        Prop.Still(SpriteLayer.Background, Art + "marks.svg", 5, piece, paper: false),
    };

    private static SceneObject Piece(string piece, float x = 0, float y = 0) =>
        Prop.On(SpriteLayer.Default, Art + "props.svg", x, y, only: piece);

    /// <summary>Its wall ends a little below its top, so that nobody who stands on it is pushed off.</summary>
    private static SceneObject Block(string piece, float x, float width, float height) => new(piece, x, Floor)
    {
        Piece(piece),
        Bound(Tags.Ground, Layers.Bounds_Ground, width, height - 10, height),
        Bound(Tags.Wall, Layers.Bounds_Walls, width, 0, height - 15),
    };

    /// <summary>
    /// The offset of half its thickness puts the top of the collider exactly at y: at 100 it fills
    /// 82 to 100.
    /// </summary>
    private static SceneObject Plank(float x, float y) => new("Plank", x, y, tag: nameof(Tags.Ground))
    {
        new LevelPlatform(), new BoxCollider { Size = new(300, 18), Offset = new(0, -9), IsTrigger = true }, Piece("plank"),
    };

    /// <summary>Hangs from the flies down to that height.</summary>
    private static SceneObject Flat(float x, float y) => new("Flat", x, y)
    {
        Piece("flat"),
        Bound(Tags.Ceiling, Layers.Bounds_Ceiling, 70, 0, 10),
        Bound(Tags.Wall, Layers.Bounds_Walls, 80, 15, Flies - y),
    };

    /// <summary>
    /// Puts a breakable box under a hanging flat. The wall reaches up to 210 and the flat's wall
    /// starts at 192 + 15 = 207, so there is no gap to slip through above the box.
    /// </summary>
    private static SceneObject Box(TutorialLesson? lesson, string look, float x, float health)
    {
        // Without a body it stops only players: a fast shot would meet box and wall in one step, and might die of the wall.
        var wall = new SceneObject("Wall", y: 105, layer: (int)Layers.Bounds_Walls)
        {
            new BoxCollider { Size = new(140, 210), IsTrigger = true },
        };
        var scraps = Piece("scraps");
        // Hidden until the box breaks and swaps wall for scraps.
        scraps.Active = false;
        var box = new TutorialLevelDamagableBox
        {
            boxHealth = health,
            toDisable = wall,
            toEnable = scraps,
            explosionTemplate = PlatformingLevelGenericExplosion.Template(1.7f),
            explosionPosition = new(0, 95, 0),
            lesson = lesson,
        };
        var acting = new AnimatorScript("Box") { { "Stand", Clip.Loop(2, Clip.Swap("box", look)) } };
        // Five wider than the wall on either side, so that a shot from the front meets the box
        // first.
        Cast.Figure(box, Art + "boxes.svg", acting, new BoxCollider { Size = new(150, 190), Offset = new(0, 95) }).Shootable();
        // Wall and scraps stand beside the box and not under it, because the box destroys its own
        // object when it breaks and the scraps must outlast that.
        return new(look, x, Floor) { box.SceneObject, wall, scraps, Flat(0, 192) };
    }

    private static SceneObject Curtain(TutorialLesson lesson, float x)
    {
        // From the floor to the flies, 800 + 230 = 1030 high, so nobody can jump over it.
        var wall = Bound(Tags.Wall, Layers.Bounds_Walls, 80, 0, Flies - Floor);
        var acting = new Animator(new("Curtain")
        {
            { "Down", Clip.Loop(4, Clip.Breathe("curtain", 0.006)) },
            {
                "Up",
                Clip.Once(0.7, Clip.WindUp(0.15, Clip.Move("curtain", 0, -10)), Clip.Settle(0.7, Clip.Move("curtain", 0, 510))),
                Cues.SoundAt(0, "tutorial_curtain")
            },
        });
        // Raised once, when the lesson's count reaches zero. The wall goes at once, so the way is
        // open while the cloth is still rising.
        lesson.OnPassed += () =>
        {
            wall.Active = false;
            acting.Play("Up");
        };
        var cloth = Prop.On(SpriteLayer.Background, Art + "curtain.svg", order: 25);
        return new("Curtain", x, Floor) { cloth, acting, new AnimationHelper(), wall };
    }

    /// <summary>
    /// Bottom and top are measured from the parent, and the box is centred between them. The
    /// trunk's wall, from 0 to 85, gets y 42.5 and height 85; its ground, from 90 to 100, gets y 95
    /// and height 10.
    /// </summary>
    private static SceneObject Bound(Tags tag, Layers layer, float width, float bottom, float top) =>
        new(tag.ToString(), y: (bottom + top) / 2, tag: tag.ToString(), layer: (int)layer)
        {
            new BoxCollider { Size = new(width, top - bottom), IsTrigger = true }, new Body { Kinematic = true },
        };
}
