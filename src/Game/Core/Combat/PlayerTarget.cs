namespace Game;

/// <summary>The player that somebody is after. When that one has died or left, the next is picked.</summary>
public sealed class PlayerTarget(AbstractPlayerController? first = null)
{
    private AbstractPlayerController? player = first;

    /// <summary>A dead one if nobody lives, none if nobody is on stage.</summary>
    public AbstractPlayerController? Player => player.IsAlive && !player.IsDead ? player : PickNext();

    /// <summary>With nobody on stage, where the last one was seen.</summary>
    public Vector2 Center => field = Player?.center.AsVector2() ?? field;

    /// <summary>The feet of one on foot.</summary>
    public Vector2 Position => field = Player?.transform.Position2D ?? field;

    /// <summary>Two players take turns.</summary>
    public AbstractPlayerController? PickNext() => player = PlayerManager.GetNext();

    /// <summary>Whoever's turn it is now. A <c>new PlayerTarget()</c> takes its turn only when it is first asked.</summary>
    public static PlayerTarget Next() => new(PlayerManager.GetNext());

    /// <summary>The middle of whoever's turn it is, for a single aimed shot.</summary>
    public static Vector2 NextCenter() => PlayerManager.GetNext()?.center.AsVector2() ?? PlayerManager.Center;
}
