namespace Game;

/// <summary>An endless strip of something that acts: the whole object is copied to both sides. No scene has one yet.</summary>
public sealed class ScrollingAnimatedSprite : AbstractPausableComponent
{
    private static bool copying;

    public ScrollingSprite.Axis axis;
    public bool negativeDirection;
    public float speed;

    /// <summary>By so much the tiles overlap.</summary>
    public int offset;

    /// <summary>Copies to each side.</summary>
    public int count = 1;

    public float playbackSpeed = 1;

    /// <summary>The length of a tile; left at 0, it is that of the picture.</summary>
    public int size;

    protected override void WhenCreated()
    {
        if (copying)
        {
            Enabled = false;
            return;
        }
        base.WhenCreated();
        if (size == 0)
            size = (int)Get<Renderer>()!.Bounds.Size[(int)axis] - offset;

        // All are made before any is hung on, or the later ones would bring the earlier along.
        copying = true;
        var copies = Enumerable.Range(0, 2 * count).Select(_ => SceneObject.Copy(transform.Position).Transform).ToList();
        copying = false;
        for (var i = 0; i < copies.Count; i++)
        {
            var place = Vector3.Zero;
            place[(int)axis] = (i / 2 + 1) * (i % 2 == 0 ? size : -size) / transform.LocalScale[(int)axis];
            copies[i].SetParent(transform);
            copies[i].ResetLocalTransforms();
            copies[i].LocalPosition = place;
        }
    }

    protected override void EachFrame()
    {
        var pos = transform.LocalPosition;
        var step = (negativeDirection ? -speed : speed) * playbackSpeed * BrimbleTime.Delta;
        pos[(int)axis] = ScrollingSprite.Wrap(pos[(int)axis], size) - step;
        transform.LocalPosition = pos;
    }
}
