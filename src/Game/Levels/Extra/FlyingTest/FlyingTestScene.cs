namespace Game;

/// <summary>The bare stage under its work light: a patched sky cloth, and cardboard clouds that are pulled past on strings.</summary>
public sealed class FlyingTestScene() : LevelScene(Levels.FlyingTest)
{
    private const string Art = "Levels/Extra/FlyingTest/Art/";

    protected override IEnumerable<SceneObject> Objects() =>
        InTheAir(new FlyingTestLevel(), [], "Levels/Extra/Music/rehearsal.ogg", Loft());

    internal static SceneObject Loft() => new("Loft")
    {
        Scenery.Layer(Art + "loft.svg", 0), Clouds("clouds-far.svg", 1, 110), Clouds("clouds-near.svg", 2, 260), Scenery.Vignette(),
    };

    private static SceneObject Clouds(string picture, int order, float speed) => new("Clouds")
    {
        Prop.Still(SpriteLayer.Background, Art + picture, order),
        new ScrollingSprite { speed = speed, offset = -400 },
    };
}
