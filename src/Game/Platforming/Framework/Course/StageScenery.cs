namespace Game;

/// <summary>What is alive in the <see cref="Scenery"/> of a long walk.</summary>
public static class StageScenery
{
    /// <summary>The dark of a gap, from the middle of its lip down. Its sides are tucked behind the banks.</summary>
    internal static SceneObject Abyss(float width, Color color)
    {
        const float Tucked = 30;
        var dark = Prop.Still(SpriteLayer.Background, StageScene.SharedArt + "abyss.svg", StripRenderer.GroundOrder - 12, paper: false);
        (dark.Color, dark.Shadow) = (color, 0);
        var abyss = new SceneObject("Abyss") { dark };
        abyss.Transform.SetScale(x: (width + 2 * Tucked) / dark.Sprite!.Size.X);
        return abyss;
    }

    /// <summary>Jointed pieces at even steps, as many as it takes at their distance to fill the stage.</summary>
    /// <param name="piece">Makes the one that stands at an x of the layer.</param>
    public static SceneObject Along((float Left, float Right) stage, float every, float distance, Func<float, SceneObject> piece)
    {
        var row = new SceneObject("Row") { Scenery.Far(distance) };
        for (var x = stage.Left; x < stage.Right * (1 - distance) + every; x += every)
            row.Add(piece(x));
        return row;
    }

    /// <summary>Small things that blow through the view wherever it is, no two alike in size, pace or bobbing.</summary>
    /// <param name="heights">In the world.</param>
    /// <param name="wind">The speed of the slowest, to the left.</param>
    /// <param name="tilt">Degrees to either side.</param>
    public static SceneObject Adrift(
        string picture, string piece, int order, int count, (int Low, int High) heights, float wind, int tilt = 0)
    {
        const float View = 1280, Stride = 0.618f;
        var drift = new SceneObject("Adrift");
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (View * ((i + 0.5f) / count - 0.5f), float.Lerp(heights.Low, heights.High, i * Stride % 1));
            drift.Add(new SceneObject(piece, x, y, scale: 1 - i % 3 * 0.15f, angle: i * 67 % (2 * tilt + 1) - tilt)
            {
                Prop.Still(SpriteLayer.Background, picture, order, piece, paper: false),
                new Floating { speed = -wind * (1 + i % 4 * 0.45f), height = 16 + i % 3 * 9, period = 4 + i % 3 },
            });
        }
        return drift;
    }
}
