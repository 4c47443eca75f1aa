namespace Game;

/// <summary>
/// Scenery on one of twenty planes behind or before the players, for layers that the stage itself moves at times: switch it off, move
/// it, and anchor it anew. What only stands there is simpler laid by <see cref="Scenery"/>.
/// </summary>
public sealed class PlatformingLevelParallax : AbstractPausableComponent
{
    private const float SpeedPerLayer = 0.05f;
    private const int OrderPerLayer = 100;

    public Sides _side;

    /// <summary>From 0, next to the players, to 19.</summary>
    public int _layer;
    public int _sortingOrderOffset;
    public Color _color = Color.White;

    /// <summary>Where it is while the camera is at the origin.</summary>
    public Vector2 basePos;
    public float? overrideYSpeed;

    public enum Sides
    {
        Background,
        Foreground,
    }

    /// <summary>The share of the camera's way that it goes along.</summary>
    public float Speed => Depth * SpeedPerLayer;

    private int Depth => _side == Sides.Background ? _layer + 1 : -_layer - 1;
    private Vector2 Carried => (BrimbleLevelCamera.Current?.transform.Position2D ?? default) * new Vector2(Speed, overrideYSpeed ?? Speed);

    public void UpdatePosition() => transform.Position2D = basePos + Carried;

    /// <summary>It stays where it has been put.</summary>
    public void UpdateBasePosition() => basePos = transform.Position2D - Carried;

    public void SetSpriteProperties()
    {
        foreach (var renderer in GetAllInChildren<Renderer>(inactiveToo: true))
        {
            var own = renderer.Get<PlatformingLevelParallaxChild>()?._sortingOrderOffset ?? 0;
            (renderer.SortingLayer, renderer.Color) = (_side.ToString(), _color);
            renderer.Order = _sortingOrderOffset + own - Depth * OrderPerLayer;
        }
    }

    protected override void WhenStarted()
    {
        SetSpriteProperties();
        UpdatePosition();
    }

    protected override void EachFrameLate() => UpdatePosition();
}

/// <summary>Moves one picture of a layer forward or back in its order. No course needs one yet.</summary>
public sealed class PlatformingLevelParallaxChild : AbstractSceneComponent
{
    public int _sortingOrderOffset;
}
