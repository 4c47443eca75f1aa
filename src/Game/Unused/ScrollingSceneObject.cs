/*
 * Gathers its children in a container, sets a copy of that at either side, and then moves the
 * whole object, jumping by one size at the ends so that a copy takes the place of what has left.
 */
namespace Game;

/// <summary>An endless strip of all its children, copied once to the left and once to the right. No scene has one yet.</summary>
public sealed class ScrollingSceneObject : AbstractSceneComponent
{
    private const float RightEnd = 1280;

    public bool negativeDirection;
    public float speed;
    public int size = 1280;
    public bool resetTransforms = true;

    protected override void WhenCreated()
    {
        // Listed before the container is hung on, or it would be among its own children.
        var children = transform.GetChildTransforms();
        var container = World.Add(new SceneObject("Container"));
        container.Transform.SetParent(transform);
        if (resetTransforms)
            transform.ResetLocalTransforms();
        foreach (var child in children)
            child.SetParent(container.Transform);
        foreach (var x in (int[])[size, -size])
        {
            var copy = container.Copy().Transform;
            copy.SetParent(transform);
            copy.LocalPosition = container.Transform.LocalPosition + new Vector3(x, 0, 0);
        }
    }

    protected override void EachFrame()
    {
        var x = transform.LocalPosition.X;
        // At size 1280, an x of -1285 becomes -5 before the step is taken.
        x += x <= -size ? size : x >= RightEnd ? -size : 0;
        transform.SetLocalPosition(x - (negativeDirection ? -speed : speed) * BrimbleTime.Delta);
    }
}
