namespace Game;

/// <summary>A strip of the shop window that slides by while the castle pulls.</summary>
public sealed class BaronessLevelBackgroundChange : ScrollingSprite
{
    public BaronessLevelCastle baroness = null!;

    /// <summary>It drifts before the chase too.</summary>
    public bool isClouds;

    /// <summary>A showpiece that goes along with it, and does not come round again.</summary>
    public OneTimeScrollingSprite? sprite;

    protected override void EachFrame()
    {
        var moves = baroness.IsScrolling || (isClouds && !baroness.pauseScrolling);
        sprite?.speed = moves ? -speed : 0;
        if (moves)
            base.EachFrame();
    }
}

/// <summary>Sweets at the table's edge, its children. They go along with the cloth, and new ones follow from the left.</summary>
public sealed class BaronessLevelForegroundChange : AbstractPausableComponent
{
    private const float X_IN = -1280;

    public BaronessLevelCastle baroness = null!;
    public SpriteRenderer[] spriteTemplates = [];
    public float spawnY, speed, minSpacing, averageSpacing;

    /// <summary>The way still to go until the next one.</summary>
    private float spacing;

    private int last;

    protected override void EachFrame()
    {
        if (!baroness.IsScrolling)
            return;
        var way = speed * BrimbleTime.Delta;
        for (var i = transform.Children.Count - 1; i >= 0; i--)
        {
            var prop = transform.Children[i];
            prop.AddLocalPosition(x: way);
            if (prop.LocalPosition.X > -X_IN)
                prop.SceneObject.Destroy();
        }
        if ((spacing -= way) > 0)
            return;
        last = (last + Chance.Int(1, spriteTemplates.Length)) % spriteTemplates.Length;
        spriteTemplates[last].CopyAt(new(X_IN, spawnY)).Transform.SetParent(transform, Keep.Local);
        spacing = minSpacing + MathUtils.ExpRandom(averageSpacing - minSpacing);
    }
}
