namespace Game;

/// <summary>An endless strip: its sprite with copies to both sides, which slides along and jumps back by a tile unseen.</summary>
public class ScrollingSprite : AbstractPausableComponent
{
    public Axis axis;

    /// <summary>To the right or up.</summary>
    public bool negativeDirection;

    /// <summary>Slides along its own slant.</summary>
    public bool isRotated;

    public float speed;

    /// <summary>By so much the tiles overlap.</summary>
    public float offset;

    /// <summary>Copies to each side.</summary>
    public int count = 1;

    public float playbackSpeed = 1;

    private float startY;

    public enum Axis
    {
        X,
        Y,
    }

    /// <summary>Its own renderer, then those of the copies.</summary>
    public List<SpriteRenderer> copyRenderers { get; } = [];

    protected float size { get; private set; }

    protected int direction => negativeDirection ? -1 : 1;

    protected override void WhenStarted()
    {
        var own = Get<SpriteRenderer>()!;
        size = (axis == Axis.X ? own.Sprite!.Bounds.Width : own.Sprite!.Bounds.Height) - offset;
        startY = transform.LocalPosition.Y;
        copyRenderers.Add(own);
        for (var i = 1; i <= count; i++)
        {
            AddCopy(own, i * size);
            AddCopy(own, -i * size);
        }
    }

    protected override void EachFrame()
    {
        // A scaled strip's tiles are as much longer.
        var tile = size * MathF.Abs(transform.LocalScale[(int)axis]);
        var pos = transform.LocalPosition;
        if (isRotated && axis == Axis.X && pos.X <= -tile)
            pos.Y = startY;
        pos[(int)axis] = Wrap(pos[(int)axis], tile);
        if (isRotated)
            pos -= transform.Right * (speed * BrimbleTime.Delta);
        else
            pos[(int)axis] -= speed * direction * playbackSpeed * BrimbleTime.Delta;
        transform.LocalPosition = pos;
    }

    internal static float Wrap(float at, float tile) => at <= -tile ? at + tile : at >= tile ? at - tile : at;

    private void AddCopy(SpriteRenderer own, float at)
    {
        var copy = new SpriteRenderer
        {
            Sprite = own.Sprite, SortingLayer = own.SortingLayer, Order = own.Order, Material = own.Material,
            Color = own.Color, Shadow = own.Shadow,
        };
        copyRenderers.Add(copy);
        SceneObject.Add(new SceneObject(Name + " Copy", axis == Axis.X ? at * direction : 0, axis == Axis.Y ? at : 0) { copy });
    }
}
