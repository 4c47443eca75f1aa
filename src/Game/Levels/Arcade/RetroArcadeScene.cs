/*
 * Builds the objects of the arcade level. Objects makes the sampler, then the level with its
 * managers and enemies, and hands Set the list of what goes on the stage; the level's own fields
 * are named again there, so level and stage share the same instances. AtTheDesk makes the two big
 * figures at the sides, and Machine the picture around the fight.
 */
namespace Game;

/// <summary>The machine fills the stage: the fight is in its window, and a hero stands at a desk on either side.</summary>
public sealed class RetroArcadeScene() : LevelScene(Levels.RetroArcade)
{
    internal const string Art = "Levels/Arcade/Art/";

    private const string Back = nameof(SpriteLayer.Background);

    /// <summary>Leaves just room for a hero beside the caterpillar's way.</summary>
    private const int Walls = 380;

    /// <summary>
    /// Distances from the origin, so the floor lies at y = -160 and the spawns use -Floor.
    /// </summary>
    private const int Ceiling = 320, Floor = 160;

    protected override IEnumerable<SceneObject> Objects()
    {
        // Kept in a variable because it is used twice: the level takes its Animator, and Machine
        // puts the same object between the card and the hedge.
        var sampler = Cast.Acting(
            new("Sampler") { new Puppet(Art + "sampler.svg") { SortingLayer = Back, Order = 1, Shadow = 0 } }, RetroArcadePuppets.Sampler);
        var level = new RetroArcadeLevel
        {
            playerMode = PlayerMode.Arcade,
            bounds = new(Walls, Walls, Ceiling, Floor),
            spawns = new() { playerOne = new(-120, -Floor), playerTwo = new(120, -Floor), playerOneSingle = new(0, -Floor) },
            alienManager = RetroArcadeCast.Aliens(),
            caterpillarManager = RetroArcadeCast.Caterpillar(),
            robotManager = RetroArcadeCast.Robots(),
            paddleShip = RetroArcadeCast.PaddleShip(),
            qShip = RetroArcadeCast.QShip(),
            ufo = RetroArcadeCast.Saucer(),
            toadManager = RetroArcadeCast.Toads(),
            worm = RetroArcadeCast.Worm(),
            bigBrimble = AtTheDesk("brimble", side: -1),
            bigTolvar = AtTheDesk("tolvar", side: 1),
            sampler = sampler.Get<Animator>()!,
        };
        var resources = LevelResources.OnFoot(ArcadePlayerController.Stitched(), PlayerJoinEffect.Template(ArcadePlayerController.Figure));
        return Set(level, resources, RetroArcadeSounds.All, "Levels/Arcade/Music/arcade.ogg",
        [
            Machine(sampler), level.bigBrimble, level.bigTolvar, level.alienManager, level.caterpillarManager, level.robotManager,
            level.paddleShip, level.qShip, level.ufo, level.toadManager, level.worm, level.worm.platform,
        ]);
    }

    /// <summary>
    /// Side is -1 for left and 1 for right. It gives the place, side * 530, and the x scale, -side,
    /// so the right-hand figure is mirrored and the left-hand one is not.
    /// </summary>
    private static RetroArcadeBigPlayer AtTheDesk(string hero, int side)
    {
        const float Size = 0.86f;
        // Names of parts left out of the drawing: feet and legs for both, and one more that
        // depends on the side.
        var unseen = $"foot-back foot-front leg-back leg-front {(side < 0 ? "bouquet" : "can")}";
        var look = Prop.On(SpriteLayer.Foreground, $"FrontEnd/Art/{hero}.svg", scale: Size, order: 4, without: unseen);
        var figure = Cast.Figure(new RetroArcadeBigPlayer { isBrimble = side < 0 }, look, RetroArcadeBigPlayerPuppet.Script)
            .With(Prop.On(SpriteLayer.Foreground, Art + "controls.svg", scale: Size, order: 5)).At(side * 530, -150);
        figure.transform.SetScale(x: -side);
        return figure;
    }

    /// <summary>The front lies over the actors: they come and go behind it.</summary>
    private static SceneObject Machine(SceneObject sampler) => new("Machine")
    {
        Scenery.Layer(Art + "card.svg", 0),
        sampler,
        Scenery.Layer(Art + "hedge.svg", 100),
        new SceneObject("Front") { Prop.Still(SpriteLayer.Foreground, Art + "front.svg", 0) },
        Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "lamps.svg", order: 1), RetroArcadePuppets.Lamps),
        Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "works.svg", order: 1), RetroArcadePuppets.Works),
        Scenery.Vignette(),
    };
}
