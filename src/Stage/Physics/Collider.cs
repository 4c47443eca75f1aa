using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>The part of an object that touches others. It stands where its object stands, turned, scaled and mirrored with it.</summary>
public abstract class Collider : Component
{
    /// <summary>Triggers only report; the others also stop bodies that are not kinematic.</summary>
    public bool IsTrigger;

    private List<Vector2>? outline;
    private List<Vector2>? corners;
    private bool isReshaped = true;
    private int placement;
    private float radius;
    private Rect bounds;
    private Rect reach;

    private List<Vector2> Corners => corners ??= ListPool<Vector2>.Rent();

    [field: Authored]
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    /// <summary>The upright rectangle around it in the world.</summary>
    public Rect Bounds
    {
        get
        {
            Place();
            return bounds;
        }
    }

    /// <summary>The bounds and what rounding may add, so that a body that rests against a wall keeps touching it.</summary>
    internal Rect Reach
    {
        get
        {
            Place();
            return reach;
        }
    }

    /// <summary>The physics step in which it came to life. Its object's start comes before the next one, and contacts after that.</summary>
    internal int Born { get; private set; }

    /// <summary>The nearest body on its object or above.</summary>
    internal Body? Body => Transform.FindAbove<Body>();

    /// <summary>Its convex pieces lie one after another among the corners, this far apart.</summary>
    private protected virtual (int Length, int Stride) Pieces => (Corners.Count, Corners.Count);

    private protected virtual float OutlineRadius => 0;

    /// <summary>The pieces stand where they stood when <see cref="Bounds"/> was last asked for.</summary>
    public int PieceCount => Corners.Count == 0 ? 0 : (Corners.Count - Pieces.Length) / Pieces.Stride + 1;

    public Convex Piece(int index)
    {
        var (length, stride) = Pieces;
        return new Convex(CollectionsMarshal.AsSpan(Corners).Slice(index * stride, length), radius);
    }

    /// <summary>Whether two colliders touch where they stand now.</summary>
    internal bool Touches(Collider other)
    {
        if (!Reach.Overlaps(other.Reach))
            return false;
        for (var i = 0; i < PieceCount; i++)
            for (var j = 0; j < other.PieceCount; j++)
                if (Sweep.Touch(Piece(i), other.Piece(j)))
                    return true;
        return false;
    }

    /// <summary>Where something that moves in a straight line first meets this collider.</summary>
    internal bool Stops(Convex mover, Vector2 direction, float distance, bool grazes, out Sweep first)
    {
        first = default;
        var isStopped = false;
        for (var i = 0; i < PieceCount; i++)
        {
            if (!Sweep.Cast(mover, direction, distance, Piece(i), grazes, out var sweep) || (isStopped && sweep.Distance >= first.Distance))
                continue;
            isStopped = true;
            first = sweep;
            if (sweep.StartedInside)
                break;
        }
        return isStopped;
    }

    protected internal sealed override void WhenCreated() => Born = Clock.Frame;

    protected internal sealed override void WhenEnabled() => Contacts.Add(this);

    protected internal sealed override void WhenDisabled() => Contacts.Remove(this);

    internal override void Vanish()
    {
        base.Vanish();
        ListPool<Vector2>.Return(ref outline);
        ListPool<Vector2>.Return(ref corners);
    }

    /// <summary>The corners around the offset, unturned and unscaled.</summary>
    private protected abstract void Outline(List<Vector2> points);

    private protected void Reshape() => isReshaped = true;

    private void Place()
    {
        if (!isReshaped && placement == Transform.Version)
            return;
        if (isReshaped || outline is null)
        {
            outline ??= ListPool<Vector2>.Rent();
            outline.Clear();
            Outline(outline);
            isReshaped = false;
        }
        placement = Transform.Version;
        Corners.Clear();

        var world = Transform.LocalToWorld;
        var (across, up) = (new Vector2(world.M11, world.M12), new Vector2(world.M21, world.M22));
        var origin = new Vector2(world.M41, world.M42);
        var scale = MathF.Max(across.Length(), up.Length());
        radius = OutlineRadius * scale;
        foreach (var point in outline)
            Corners.Add(origin + across * (point.X + Offset.X) + up * (point.Y + Offset.Y));
        if (Corners.Count == 0)
            Corners.Add(origin);
        var whole = new Convex(CollectionsMarshal.AsSpan(Corners), radius);
        bounds = whole.Bounds;
        reach = bounds.Grown(whole.Rounding);

        // Shrunk to nothing or seen from the edge, there is nothing left to touch.
        if (outline.Count == 0 || MathF.Abs(across.X * up.Y - across.Y * up.X) <= 1e-6f * scale * scale)
            Corners.Clear();
    }
}
