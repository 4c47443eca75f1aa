namespace Game;

/// <summary>A surface that carries whoever stands on it.</summary>
public class LevelPlatform : AbstractCollidableObject
{
    /// <summary>Jump while looking down to drop through.</summary>
    public bool canFallThrough = true;

    public bool allowShadows = true;

    public bool AllowShadows => allowShadows;

    protected List<Transform> players { get; } = [];

    public virtual void AddChild(Transform player)
    {
        if (!players.Contains(player))
            players.Add(player);
        player.SetParent(transform);
    }

    /// <summary>Riders let go by themselves.</summary>
    public virtual void OnPlayerExit(Transform player) => players.Remove(player);

    /// <summary>Before it is hidden, or they would vanish with it.</summary>
    public void LetRidersGo()
    {
        foreach (var player in players)
            if (player.IsAlive && player.Parent == transform)
                player.SetParent(null);
        players.Clear();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SceneObject.Layer = (int)Layers.Bounds_Ground;
    }

    protected override void WhenDestroyed()
    {
        LetRidersGo();
        base.WhenDestroyed();
    }
}
