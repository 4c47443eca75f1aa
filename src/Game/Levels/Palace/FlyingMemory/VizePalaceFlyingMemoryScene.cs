using static Game.VizePalaceFlyingMemoryPuppet;
using static Stage.Clip;

namespace Game;

/// <summary>Inside the games cupboard, where the workbasket is kept too.</summary>
public sealed class VizePalaceFlyingMemoryScene() : LevelScene(Levels.VizePalaceFlyingMemory)
{
    internal const string Art = "Levels/Palace/FlyingMemory/Art/";

    protected override IEnumerable<SceneObject> Objects()
    {
        var owl = Owl();
        var table = new VizePalaceFlyingMemoryLevelGameManager
        {
            stuffedToy = owl,
            cardTemplate = Card(),
            botTemplate = Cast.Shot(new VizePalaceFlyingMemoryLevelBot(), Art + "thimble.svg", Bot, 20).Shootable(),
            cardStopRoot = new(-270, 158),
        };
        var level = new VizePalaceFlyingMemoryLevel { gameManager = table, stuffedToy = owl };
        var objects = InTheAir(
            level, VizePalaceFlyingMemorySounds.All, PalaceSet.Waltz,
            Cupboard(), Walls(), new SceneObject("Cards", -270, -500) { table }, owl);
        HangAboveTheCards(level.LevelResources.levelIntro);
        return objects;
    }

    /// <summary>The faces show only while "Ready?" does. So it keeps to the top shelf, and its letters fall behind them.</summary>
    private static void HangAboveTheCards(LevelIntroAnimation intro)
    {
        intro.isOnStage = true;
        intro.transform.SetLocalPosition(0, 306);
        intro.transform.SetScale(0.66f, 0.66f);
        intro.banner.Transform.SetLocalPosition(0, 8);
        intro.banner.Transform.SetScale(0.8f, 0.8f);
        foreach (var (index, piece) in intro.GetAllInChildren<Renderer>(inactiveToo: true).Index())
            piece.PutOn(SpriteLayer.Background, 10 + index);
    }

    private static VizePalaceFlyingMemoryLevelStuffedToy Owl()
    {
        var note = Prop.On(SpriteLayer.Projectiles, Art + "note.svg");
        var owl = new VizePalaceFlyingMemoryLevelStuffedToy
        {
            projectileRoot = Cast.Spot(0, -45),
            projectile = Cast.Shot(new VizePalaceFlyingMemoryMusicNote { sprite = note.Transform }, note, Note, "head"),
            spiralProjectile = Cast.Shot(new VizePalaceFlyingMemoryLevelSpiralProjectile(), Art + "note.svg", null, "head"),
        };
        return Cast.BossPart(owl, Art + "owl.svg", Script, 92, new() { radius = 90 }).Lamplit().With(owl.projectileRoot).At(510, 560);
    }

    private static VizePalaceFlyingMemoryLevelCard Card()
    {
        var back = Prop.Still(SpriteLayer.Background, Art + "card-back.svg", 30);
        var card = new VizePalaceFlyingMemoryLevelCard
        {
            picture = back,
            pinkDot = Prop.Still(SpriteLayer.Background, Art + "button.svg", 31),
            flippedDownCard = back.Sprite!,
            flippedUpCards = [.. Enum.GetNames<VizePalaceFlyingMemoryLevelCard.Card>()
                .Select(static face => new Sprite($"{Art}card-{face.ToLowerInvariant()}.svg"))],
        };
        return new SceneObject("Card")
        {
            card, new CircleCollider { Radius = 10, IsTrigger = true },
            new SceneObject("Picture") { card.picture }, new SceneObject("Button") { card.pinkDot },
        }.Get<VizePalaceFlyingMemoryLevelCard>()!;
    }

    /// <summary>A level in the air has none, and the owl needs something to bounce off. Without bodies, they let shots through.</summary>
    private static SceneObject Walls()
    {
        return new("Walls") { Wall(Tags.Wall, -1, 0), Wall(Tags.Wall, 1, 0), Wall(Tags.Ceiling, 0, 1), Wall(Tags.Ground, 0, -1) };

        // Each is a whole picture, laid beside the one that is seen.
        static SceneObject Wall(Tags tag, int x, int y) => new(tag.ToString(), x * 1280, y * 720, tag: tag.ToString())
        {
            new BoxCollider { Size = new(1280, 720), IsTrigger = true },
        };
    }

    private static SceneObject Cupboard() => new("Cupboard")
    {
        PalaceSet.Wall(new(0.36f, 0.26f, 0.23f)),
        Scenery.Strip(Art + "shelves.svg", 1, speed: 25),
        Scenery.Strip(Art + "spools.svg", 2, speed: 110, y: -260),
        Scenery.Living(Art + "notions.svg", new("Notions") { { "Dangle", Loop(4, Sway(Several("notion", 6), 5)) } }, 3),
        Scenery.Vignette(),
    };
}
