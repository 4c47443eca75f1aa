namespace Game;

/// <summary>Bears a player for a moment only: from the first landing on it sinks, and never comes back.</summary>
public sealed class HarbourPlatformingLevelTentaclePlatform : LevelPlatform
{
    private const float Depth = 500;

    public float timeToSink = 5;

    private bool startedSinking;

    public override void AddChild(Transform player)
    {
        base.AddChild(player);
        if (!startedSinking)
            StartRoutine(sink_cr());
    }

    private IEnumerator<Wait> sink_cr()
    {
        startedSinking = true;
        animator!.Play("Sink");
        yield return MoveTo(transform.Position2D - new Vector2(0, Depth), Depth / timeToSink);
        SceneObject.Destroy();
    }
}
