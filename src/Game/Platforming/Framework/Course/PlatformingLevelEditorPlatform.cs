namespace Game;

/// <summary>The shapes that players and walkers feel for with their feet. Each stands with the middle of its top on its object.</summary>
public static class PlatformingLevelEditorPlatform
{
    private const float THICKNESS = 20;

    /// <summary>
    /// Walls begin so far in. Feet that come in too low for a step up must meet them, and the body, which looks for walls, begins
    /// above the feet.
    /// </summary>
    private const float Rim = 9;

    private const float PlatformThickness = 10;

    /// <summary>One-way. It has no body and no children, so shots pass and only riders hang on it.</summary>
    public static T Platform<T>(T platform, float width, Renderer? look = null)
        where T : LevelPlatform
    {
        var box = new BoxCollider { Size = new(width, PlatformThickness), Offset = new(0, -PlatformThickness / 2), IsTrigger = true };
        Dressed(new("Platform") { platform, box }, look);
        return platform;
    }

    /// <param name="hangs">Its object is at the middle of its underside instead.</param>
    public static SceneObject Solid(float width, float height, Renderer? look = null, bool hangs = false)
    {
        var top = hangs ? height : 0;
        return Dressed(
            new("Block")
            {
                Band("ground", Tags.Ground, Layers.Bounds_Ground, Box(width, top, THICKNESS)),
                Band("walls", Tags.Wall, Layers.Bounds_Walls, Box(width, top - Rim, height - 2 * Rim)),
                Band("ceiling", Tags.Ceiling, Layers.Bounds_Ceiling, Box(width, top - height + THICKNESS, THICKNESS)),
            },
            look);
    }

    /// <summary>Its object is at the height of its left end.</summary>
    public static SceneObject Slope(float width, float rise, float depth, Renderer? look = null)
    {
        if (rise == 0)
            return Solid(width, depth, look);
        var (half, low) = (width / 2, MathF.Min(0, rise));
        var foot = low - THICKNESS;
        var wedge = new PolygonCollider { Points = [new(-half, 0), new(-half, foot), new(half, foot), new(half, rise)], IsTrigger = true };
        return Dressed(
            new("Slope")
            {
                Band("ground", Tags.Ground, Layers.Bounds_Ground, wedge),
                Band("walls", Tags.Wall, Layers.Bounds_Walls, Box(width, low - Rim, depth)),
            },
            look);
    }

    private static BoxCollider Box(float width, float top, float height) =>
        new() { Size = new(width, height), Offset = new(0, top - height / 2), IsTrigger = true };

    private static SceneObject Band(string name, Tags tag, Layers layer, Collider shape) =>
        new(name, tag: tag.ToString(), layer: (int)layer) { shape, new Body { Kinematic = true } };

    private static SceneObject Dressed(SceneObject shape, Renderer? look)
    {
        if (look is not null)
            shape.Add(look);
        return shape;
    }
}
