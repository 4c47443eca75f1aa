namespace Game;

/// <summary>The players on stage, as bosses, cameras and shots see them.</summary>
public static partial class PlayerManager
{
    public const float SINGLE_PLAYER_DAMAGE_MULTIPLIER = 1;
    public const float MULTIPLAYER_DAMAGE_MULTIPLIER = 0.5f;

    private static readonly AbstractPlayerController?[] players = new AbstractPlayerController?[2];
    private static readonly Dictionary<Type, PlayerId> turns = [];
    private static PlayerId currentId;
    private static Vector2 lastCenter;
    private static Vector2 lastCameraCenter;

    /// <summary>How many are alive.</summary>
    public static int Count => (DoesPlayerExist(PlayerId.PlayerOne) ? 1 : 0) + (DoesPlayerExist(PlayerId.PlayerTwo) ? 1 : 0);

    public static PlayerGroup Living => new(deadToo: false);

    /// <summary>Dead or alive.</summary>
    public static PlayerGroup OnStage => new(deadToo: true);

    /// <summary>Whose turn it is to be aimed at.</summary>
    public static AbstractPlayerController? Current => GetPlayer(currentId);

    public static Vector2 Center => lastCenter = MiddleOf(static player => player.center) ?? lastCenter;

    public static Vector2 CameraCenter => lastCameraCenter = MiddleOf(static player => player.CameraCenter) ?? lastCameraCenter;

    public static float DamageMultiplier => Count < 2 ? SINGLE_PLAYER_DAMAGE_MULTIPLIER : MULTIPLAYER_DAMAGE_MULTIPLIER;

    public static void SetPlayer(PlayerId id, AbstractPlayerController? player)
    {
        if (IsConfigured(id))
            players[IndexOf(id)] = player;
    }

    public static void ClearPlayer(PlayerId id) => SetPlayer(id, null);

    public static void ClearPlayers()
    {
        currentId = PlayerId.PlayerOne;
        turns.Clear();
        Array.Clear(players);
    }

    /// <summary>Dead or alive; none if the level has not made that player.</summary>
    public static AbstractPlayerController? GetPlayer(PlayerId id) =>
        IsConfigured(id) && players[IndexOf(id)] is var player && player.IsAlive ? player : null;

    public static T? GetPlayer<T>(PlayerId id)
        where T : AbstractPlayerController => GetPlayer(id) as T;

    public static AbstractPlayerController? GetPartner(PlayerId id) => GetPlayer(PartnerOf(id));

    public static bool DoesPlayerExist(PlayerId player) => GetPlayer(player) is { IsDead: false };

    public static AbstractPlayerController? GetFirst() =>
        GetPlayer(DoesPlayerExist(PlayerId.PlayerOne) ? PlayerId.PlayerOne : PlayerId.PlayerTwo);

    /// <summary>Aims at both in turns.</summary>
    public static AbstractPlayerController? GetNext()
    {
        if (!Multiplayer || !DoesPlayerExist(PlayerId.PlayerTwo))
            return GetPlayer(PlayerId.PlayerOne);
        if (!DoesPlayerExist(PlayerId.PlayerOne))
            return GetPlayer(PlayerId.PlayerTwo);
        var target = Current;
        currentId = PartnerOf(currentId);
        return target;
    }

    /// <summary>
    /// As <see cref="GetNext"/>, but each kind of enemy counts its own turns: two kinds that always ask one after the other would else keep
    /// to one player each.
    /// </summary>
    public static AbstractPlayerController? GetNextOf(object enemy)
    {
        var kind = enemy.GetType();
        var id = turns[kind] = PartnerOf(turns.GetValueOrDefault(kind, PlayerId.PlayerTwo));
        return DoesPlayerExist(id) ? GetPlayer(id) : GetFirst() ?? GetPlayer(PlayerId.PlayerOne);
    }

    /// <summary>Nobody aims at a dead player while the other lives.</summary>
    public static AbstractPlayerController? GetRandom() =>
        Multiplayer && DoesPlayerExist(PlayerId.PlayerTwo) && (!DoesPlayerExist(PlayerId.PlayerOne) || Chance.Int(0, 2) == 1)
            ? GetPlayer(PlayerId.PlayerTwo)
            : GetPlayer(PlayerId.PlayerOne);

    // With the only player dead, cameras and shots still need a point to go to.
    private static Vector2? MiddleOf(Func<AbstractPlayerController, Vector3> pointOf)
    {
        if (Multiplayer && Count > 1)
            return ((pointOf(GetPlayer(PlayerId.PlayerOne)!) + pointOf(GetPlayer(PlayerId.PlayerTwo)!)) / 2).AsVector2();
        return (GetFirst() ?? GetPlayer(PlayerId.PlayerOne)) is { } player ? pointOf(player).AsVector2() : null;
    }

    private static bool IsConfigured(PlayerId id)
    {
        if (id is PlayerId.PlayerOne or PlayerId.PlayerTwo)
            return true;
        Log.Warning($"Player '{id}' not yet configured!");
        return false;
    }
}
