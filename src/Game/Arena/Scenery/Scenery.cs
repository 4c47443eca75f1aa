namespace Game;

/// <summary>What every stage is built from: layers of paper, one behind the other.</summary>
public static class Scenery
{
    /// <summary>Half of what a camera sees that has backed off.</summary>
    private const float WidestSight = 900;

    /// <param name="order">From back to front.</param>
    /// <param name="distance">0 for what stands among the actors, 1 for the horizon; below 0 it is nearer to those who watch.</param>
    public static SceneObject Layer(string picture, int order, float distance = 0) =>
        new(picture) { Look(new(picture), order, distance), Far(distance) };

    /// <summary>A layer that goes by without end, to the left at a speed above 0. Its two edges must fit each other.</summary>
    public static SceneObject Strip(string picture, int order, float speed, float y = 0) =>
        new(picture, y: y) { Look(new(picture), order, 0), new ScrollingSprite { speed = speed, offset = 2 } };

    /// <summary>Pieces of a drawing that go by an aeroplane, standing on a line.</summary>
    /// <param name="every">So far apart, on average.</param>
    /// <param name="spawner">One with rules of its own.</param>
    public static SceneObject Passing(
        string picture, string pieces, int order, float y, float speed, float every, ScrollingSpriteSpawner? spawner = null)
    {
        spawner ??= new();
        (spawner.sortingOrder, spawner.spawnY, spawner.speed, spawner.averageSpacing) = (order, y, speed, every);
        spawner.spriteTemplates = [.. pieces.Split(' ')
            .Select(piece => new ScrollingSpriteSpawner.ScrollingSpriteInfo(new Sprite(picture, piece, pivot: new(0.5f, 0))))];
        return new(picture) { spawner };
    }

    /// <summary>A layer whose parts move: leaves, lamps, water.</summary>
    /// <inheritdoc cref="Layer"/>
    public static SceneObject Living(string picture, AnimatorScript script, int order, float distance = 0)
    {
        var layer = Prop.On(distance < 0 ? SpriteLayer.Foreground : SpriteLayer.Background, picture, order: order);
        layer.Add(Far(distance));
        return Cast.Acting(layer, script);
    }

    /// <summary>
    /// A long layer of a few pictures, edge to edge in a mixed order; each costs its memory once. Their edges must all fit each other.
    /// </summary>
    /// <param name="stage">From where to where the stage reaches. The layer is as long as it must be at its distance to fill that.</param>
    public static SceneObject Tiles(string[] pictures, int order, (float Left, float Right) stage, float y = 0, float distance = 0)
    {
        var (layer, dice) = (Backing(pictures[0], distance), Dice(pictures[0], order));
        var (x, end) = Seen(stage, distance);
        foreach (var tile in Mixed([.. pictures.Select(static picture => new Sprite(picture))], dice))
        {
            layer.Add(new SceneObject(tile.Name, x - tile.Bounds.MinX, y) { Look(tile, order, distance) });
            if ((x += MathF.Max(1, tile.Size.X)) >= end)
                break;
        }
        return layer;
    }

    /// <summary>Pieces of one drawing, stood along a stage as if by hand: uneven, some mirrored, and the same every time.</summary>
    /// <param name="pieces">Their ids, with spaces between.</param>
    /// <param name="every">The usual way from one to the next.</param>
    /// <param name="feet">Between which heights they stand; the lower ones are in front.</param>
    /// <param name="smallest">The least share of its drawn size that one has.</param>
    public static SceneObject Scatter(
        string picture,
        string pieces,
        int order,
        (float Left, float Right) stage,
        float every,
        (float Low, float High) feet,
        float distance = 0,
        float smallest = 0.8f)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(every);
        var (layer, dice) = (Backing(picture, distance), Dice(picture + pieces, order));
        var (x, end) = Seen(stage, distance);
        foreach (var piece in Mixed([.. pieces.Split(' ').Select(id => new Sprite(picture, id, pivot: new(0.5f, 0)))], dice))
        {
            var look = Look(piece, order, distance);
            look.FlipX = dice.Next(2) == 0;
            var stood = new SceneObject(piece.Name, scale: Between(smallest, 1)) { look };
            var y = Between(feet.Low, feet.High);
            stood.Transform.LocalPosition = new(x + every * Between(0.15f, 0.85f), y, y);
            layer.Add(stood);
            if ((x += every) >= end)
                break;
        }
        return layer;

        float Between(float least, float most) => float.Lerp(least, most, dice.NextSingle());
    }

    /// <summary>Lets any object of the scenery stand at a distance.</summary>
    public static ParallaxLayer Far(float distance) => new() { type = ParallaxLayer.Type.Centered, percentage = distance };

    /// <summary>The dark corners of the picture. It reaches beyond them, or a shaken camera would show its edge.</summary>
    public static SceneObject Vignette() => new("Vignette", scale: 4)
    {
        new SpriteRenderer
        {
            Sprite = new("Effects/Art/vignette.svg", paper: false), SortingLayer = nameof(SpriteLayer.Foreground), Order = 100,
        },
        Far(1),
    };

    private static SpriteRenderer Look(Sprite sprite, int order, float distance) => new()
    {
        Sprite = sprite,
        SortingLayer = (distance < 0 ? SpriteLayer.Foreground : SpriteLayer.Background).ToString(),
        Order = order,
    };

    private static SceneObject Backing(string name, float distance) => distance == 0 ? new(name) : new(name) { Far(distance) };

    /// <summary>The stretch of a layer that ever comes into sight.</summary>
    private static (float From, float To) Seen((float Left, float Right) stage, float distance)
    {
        var beyond = WidestSight * MathF.Max(0, distance);
        return (stage.Left * (1 - distance) - beyond, stage.Right * (1 - distance) + beyond);
    }

    // Not the game's own: a scene is built beside the play, and looks the same at every try.
    private static Random Dice(string name, int order) => new(name.Sum(static letter => letter) * 31 + order);

    /// <summary>Without end, each as often as the others, and none twice running.</summary>
    private static IEnumerable<Sprite> Mixed(Sprite[] sprites, Random dice)
    {
        while (true)
        {
            var last = sprites[^1];
            dice.Shuffle(sprites);
            if (sprites[0] == last)
                Array.Reverse(sprites);
            foreach (var sprite in sprites)
                yield return sprite;
        }
    }
}
