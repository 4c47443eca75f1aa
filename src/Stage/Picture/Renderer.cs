using System.Numerics;

namespace Stage;

/// <summary>
/// Whatever an object shows of itself. Pictures lie on sorting layers, in there by order, and within one order the smaller z is in front.
/// </summary>
public abstract class Renderer : Component
{
    public Color Color = Color.White;

    /// <summary>Shared with others; <see cref="Material.Copy"/> makes one of its own.</summary>
    public Material Material = Material.Normal;

    public string SortingLayer = View.DefaultLayer;

    public int Order;

    private Trail trail;
    private string? knownLayer;
    private int layer;
    private int drawingOnCanvas;

    /// <summary>The upright rectangle around it in the world.</summary>
    public Rect Bounds => Around(LocalBounds, Flat(Transform.LocalToWorld));

    /// <summary>Whether any camera shows it.</summary>
    public bool IsVisible => IsActiveAndEnabled && View.Sees(this);

    /// <summary>What it covers around its object.</summary>
    protected internal abstract Rect LocalBounds { get; }

    /// <summary>Grows from back to front.</summary>
    internal ulong Depth { get; private set; }

    internal Matrix3x2 Placement { get; private set; }

    internal Rect Area { get; private set; }

    /// <summary>A canvas draws it in this picture, among its siblings.</summary>
    internal bool IsOnCanvas => drawingOnCanvas == View.Drawing;

    /// <param name="placement">From the space around the object to the world; on fast displays that lies between two frames.</param>
    protected internal abstract void Draw(Batch batch, in Matrix3x2 placement);

    protected internal override void WhenCreated() => View.Add(this);

    internal void MarkOnCanvas() => drawingOnCanvas = View.Drawing;

    internal virtual bool IsShownBy(Camera camera) => !IsOnCanvas && camera.Sees(Area, SceneObject.Layer);

    internal void DrawOn(Batch batch)
    {
        var depth = batch.Depth;
        try
        {
            Draw(batch, Placement);
        }
        catch (Exception fault)
        {
            // What it left open would swallow all that comes after it.
            while (batch.Depth > depth)
                batch.End();
            Fault.Report(this, "drawing", fault);
        }
    }

    /// <summary>At the end of a frame, for the pictures that lie between this and the next.</summary>
    internal void Record() => trail.Record(Flat(Transform.LocalToWorld));

    /// <summary>Finds its place in the coming picture.</summary>
    internal void Place()
    {
        var world = Transform.LocalToWorld;
        var flat = Flat(world);

        // A canvas has its own measure, whatever the camera's.
        Placement = trail.Shown(flat, IsOnCanvas ? flat.Y.Length() : View.Unit);
        Area = Around(LocalBounds.Grown(Paper.ShadowReach), Placement);
        if (!ReferenceEquals(knownLayer, SortingLayer))
            (knownLayer, layer) = (SortingLayer, View.IndexOfLayer(SortingLayer));

        // The bits of a positive number grow with it, those of a negative one as it falls. Adding 0 makes -0 positive.
        var z = BitConverter.SingleToUInt32Bits(world.M43 + 0f);
        var nearness = (z & 0x80000000) != 0 ? z : ~z & 0x7fffffff;
        Depth = ((ulong)layer << 56) | ((ulong)(Math.Clamp(Order, -0x800000, 0x7fffff) + 0x800000) << 32) | nearness;
    }

    /// <summary>Turns about x and y leave their shadow: a mirrored or narrow picture.</summary>
    private static Matrix3x2 Flat(in Matrix4x4 world) => new(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);

    private protected static Rect Around(Rect local, in Matrix3x2 placement)
    {
        var half = local.Size / 2;
        var reach = new Vector2(
            MathF.Abs(placement.M11) * half.X + MathF.Abs(placement.M21) * half.Y,
            MathF.Abs(placement.M12) * half.X + MathF.Abs(placement.M22) * half.Y);
        return Rect.Around(Vector2.Transform(local.Center, placement), reach * 2);
    }
}
