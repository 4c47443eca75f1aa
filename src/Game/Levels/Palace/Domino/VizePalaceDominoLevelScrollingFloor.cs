namespace Game;

/// <summary>A stretch of the belt, or of the dominoes behind it. All of it lies left of its origin, and comes back renewed.</summary>
public sealed class VizePalaceDominoLevelScrollingFloor : AbstractPausableComponent
{
    public float speed;
    public float resetPositionX = 2808;
    public VizePalaceDominoLevelRandomTile[] dominoLevelRandomTiles = [];
    public VizePalaceDominoLevelRandomSpike[] dominoLevelRandomSpikes = [];

    protected override void WhenStarted() => RefreshTilesAndSpikes();

    protected override void EachFrame()
    {
        var x = transform.Position.X - speed * BrimbleTime.Delta;
        transform.SetPosition(x: x > 0 ? x : x + resetPositionX);
        if (x <= 0)
            RefreshTilesAndSpikes();
    }

    private void RefreshTilesAndSpikes()
    {
        foreach (var tile in dominoLevelRandomTiles)
            tile.ChangeTile();
        foreach (var spike in dominoLevelRandomSpikes)
            spike.ChangeSpikes();
    }
}

public sealed class VizePalaceDominoLevelRandomTile : AbstractSceneComponent
{
    public Sprite[] sprites = [];

    public void ChangeTile() => Get<SpriteRenderer>()?.Sprite = sprites.GetRandom();
}

/// <summary>Thorns of sealing wax. They melt before the saw, so that whoever is driven there has one worry less.</summary>
public sealed class VizePalaceDominoLevelRandomSpike : BasicDamageDealingObject
{
    private const float MeltX = -410;

    /// <summary>A trigger for each look.</summary>
    public string[] states = [];

    public void ChangeSpikes()
    {
        animator!.SetTrigger(states.GetRandom());
        hurts = true;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (!hurts || transform.Position.X > MeltX)
            return;
        hurts = false;
        animator!.SetTrigger("Melt");
    }
}
