using System.Numerics;

namespace Stage;

/// <summary>What stays put when a transform changes its parent.</summary>
public enum Keep
{
    /// <summary>Where it stands in the world.</summary>
    World,

    /// <summary>Its placement under the parent, whoever that is.</summary>
    Local,

    /// <summary>Where it stands in the world, with its own local scale.</summary>
    WorldWithLocalScale,
}

/// <summary>
/// Where an object stands. Turns are kept as Euler degrees, because play compares them with exactly 0 and 180;
/// turns about x and y are real ones: half a turn about y mirrors pictures and colliders.
/// </summary>
public class Transform : Mortal
{
    // Most have none.
    private static readonly List<Transform> NoChildren = [];

    private List<Transform>? children;
    private Transform? parent;
    private Vector3 position;
    private Vector3 euler;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool stale;

    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>Grows whenever the placement in the world may have changed.</summary>
    public int Version { get; private set; }

    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    /// <summary>The topmost one above, or this one.</summary>
    public Transform Root => parent?.Root ?? this;

    public IReadOnlyList<Transform> Children => ChildList;

    /// <summary>The same, for the engine's own walks: to step through an interface costs an object each time.</summary>
    internal List<Transform> ChildList => children ?? NoChildren;

    public Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            Touch();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => euler;
        set
        {
            value = Angles.Wrap(value);
            if (euler == value)
                return;
            euler = value;
            Touch();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            Touch();
        }
    }

    public Vector3 Position
    {
        get => parent is null ? position : LocalToWorld.Translation;
        set => LocalPosition = parent is null ? value : parent.FromWorld(value);
    }

    public Vector3 EulerAngles
    {
        get => parent is null ? euler : parent.TurnToWorld(euler);
        set => LocalEulerAngles = parent is null ? value : parent.TurnFromWorld(value);
    }

    public Quaternion Rotation => Angles.ToQuaternion(EulerAngles);

    private Quaternion LocalRotation => Angles.ToQuaternion(euler);

    /// <summary>
    /// The object's own x axis in the world. Set to the left, the object turns round (about y), it is not stood on its head.
    /// </summary>
    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => EulerAngles = MathF.Abs(value.Y) < value.X * -1e-4f
            ? new(0, 180, 0)
            : new(0, 0, float.RadiansToDegrees(MathF.Atan2(value.Y, value.X)));
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From the object's own space to the world, for row vectors.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (stale)
            {
                world = parent is null ? LocalMatrix() : LocalMatrix() * parent.LocalToWorld;
                stale = false;
            }
            return world;
        }
    }

    /// <summary>The scale with which it appears in the world.</summary>
    public Vector3 WorldScale => parent is null ? scale : Angles.ScaleOf(LocalToWorld, Rotation);

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    public Vector3 FromWorld(Vector3 point) => Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(point, inverse) : point;

    public void SetParent(Transform? next, Keep keep = Keep.World)
    {
        if (!next.IsAlive)
            next = null;
        if (Gone || next == parent || IsAbove(next))
            return;

        var (there, turned, size, shape) = (Position, EulerAngles, scale, LocalToWorld);
        var before = parent;
        parent?.ChildList.Remove(this);
        parent = next;
        if (parent is not null)
            (parent.children ??= new(1)).Add(this);
        Touch();
        Leave(before);
        if (keep != Keep.Local)
        {
            Position = there;
            EulerAngles = turned;
            if (keep == Keep.World)
                LocalScale = ScaleUnder(parent, shape, size);
        }
        SceneObject.RefreshActive();
    }

    public void SetAsFirstSibling() => SetSiblingIndex(0);

    public void SetAsLastSibling() => SetSiblingIndex(int.MaxValue);

    public void SetSiblingIndex(int index)
    {
        if (parent is null)
            return;
        var siblings = parent.ChildList;
        siblings.Remove(this);
        siblings.Insert(Math.Clamp(index, 0, siblings.Count), this);
    }

    /// <summary>Under a new parent, before the placement in the world is restored: for those who measure themselves by it.</summary>
    internal virtual void Leave(Transform? before) { }

    private Matrix4x4 LocalMatrix()
    {
        var matrix = Matrix4x4.CreateScale(scale);
        if (euler != Vector3.Zero)
            matrix *= Angles.IsFlat(euler)
                ? Angles.Flat(euler.Z)
                : Matrix4x4.CreateFromQuaternion(Angles.ToQuaternion(euler));
        matrix.Translation = position;
        return matrix;
    }

    /// <summary>On this object or the nearest one above that has it.</summary>
    public T? FindAbove<T>()
        where T : class
    {
        for (var above = this; above is not null; above = above.parent)
            if (above.SceneObject.Get<T>() is { } found)
                return found;
        return null;
    }

    private void Touch()
    {
        Version++;
        stale = true;
        foreach (var child in ChildList)
            child.Touch();
    }

    /// <summary>A mirrored parent turns its children the other way round.</summary>
    private Vector3 TurnToWorld(Vector3 turn)
    {
        turn = Angles.Combine(euler, Angles.Mirror(turn, scale));
        return parent is null ? turn : parent.TurnToWorld(turn);
    }

    private Vector3 TurnFromWorld(Vector3 turn)
    {
        if (parent is not null)
            turn = parent.TurnFromWorld(turn);
        return Angles.Mirror(Angles.Remove(euler, turn), scale);
    }

    private bool IsAbove(Transform? other)
    {
        for (var above = other; above is not null; above = above.parent)
            if (above == this)
                return true;
        return false;
    }

    private Vector3 ScaleUnder(Transform? above, Matrix4x4 shape, Vector3 fallback)
    {
        if (above is null)
            return Angles.ScaleOf(shape, Rotation);
        return Matrix4x4.Invert(above.LocalToWorld, out var inverse) ? Angles.ScaleOf(shape * inverse, LocalRotation) : fallback;
    }
}
