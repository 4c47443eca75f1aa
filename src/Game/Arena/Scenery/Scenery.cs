namespace Game;

/// <summary>What every stage is built from: layers of paper, one behind the other.</summary>
public static class Scenery
{
    /// <param name="order">From back to front.</param>
    /// <param name="distance">0 for what stands among the actors, 1 for the horizon; below 0 it is nearer to those who watch.</param>
    public static SceneObject Layer(string picture, int order, float distance = 0) => new(picture)
    {
        new SpriteRenderer
        {
            Sprite = new(picture),
            SortingLayer = (distance < 0 ? SpriteLayer.Foreground : SpriteLayer.Background).ToString(),
            Order = order,
        },
        Far(distance),
    };

    /// <summary>Lets any object of the scenery stand at a distance.</summary>
    public static ParallaxLayer Far(float distance) => new() { type = ParallaxLayer.Type.Centered, percentage = distance };

    /// <summary>The dark corners of the picture.</summary>
    public static SceneObject Vignette() => new("Vignette", scale: 4)
    {
        new SpriteRenderer
        {
            Sprite = new("Effects/Art/vignette.svg", paper: false), SortingLayer = nameof(SpriteLayer.Foreground), Order = 100,
        },
        Far(1),
    };
}
