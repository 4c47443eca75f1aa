namespace Game;

/// <summary>
/// Keeps the actors of a stretch in the wings until the camera comes near, and sends them back once a camera that never returns has left
/// them behind.
/// </summary>
public sealed class StageSection : AbstractPausableComponent
{
    /// <summary>From the middle of the view: a whole view beyond its edge, less a jump.</summary>
    private const float Near = 1600;

    public float from, to;

    private readonly List<SceneObject> actors = [];
    private bool isAwake;

    internal Course Course { get; init; } = null!;

    /// <summary>A place in the world, measured as in the stage's course.</summary>
    public Vector2 At(float x, float up = 0) => Course.Above(from + x, up);

    internal void Rest(SceneObject actor)
    {
        actor.Active = false;
        actor.GetAllInChildren<AbstractPlatformingLevelEnemy>(inactiveToo: true).ForEach(static enemy => enemy.HasRested = true);
        actors.Add(actor);
    }

    protected override void EachFrame()
    {
        if (PlatformingLevel.Current is not { IsWalkingOff: false } level)
            return;
        var view = Lookout.View.Center.X;
        if (!isAwake && view > from - Near)
        {
            isAwake = true;
            actors.ForEach(static actor => actor.Active = true);
        }
        if (level.camera.pathMovesOnlyForward && view > to + Near)
            SendOff(view - Near);
    }

    /// <summary>Who has come along with the players stays.</summary>
    private void SendOff(float behind)
    {
        foreach (var actor in actors)
            if (actor.IsAlive && actor.Transform.Position.X < behind)
                actor.Active = false;
        actors.Clear();
    }
}
