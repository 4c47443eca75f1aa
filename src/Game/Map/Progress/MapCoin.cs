/*
 * Pays each player one unit of currency for a coin that the slot does not hold yet. A coin in the
 * scene lists itself with the map, then removes itself if it was collected before; otherwise it
 * waits for a walker, pays and goes. Pay is static and works by ID alone, so it needs no coin in
 * the scene.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The coin that is hidden on every map. Only its twinkle gives it away.</summary>
public sealed class MapCoin : MapZone
{
    private static readonly AnimatorScript Script = new("Coin")
    {
        { "Idle", Loop(2.6, Bob("coin", 4, times: 2), During(0, 0.35, Pop("glint", 3)), During(0.5, 0.8, Vanish("glint"))) },
    };

    public string coinID = "";

    public event Action? OnCollectedEvent;

    /// <summary>Slots hold these.</summary>
    public static string HiddenOn(Scenes map) => $"{map}_hidden_coin";

    /// <summary>Gives both players those of these coins that they never had, saves, and says so.</summary>
    public static void Pay(params string[] coinIDs)
    {
        var slot = PlayerData.Data;
        // Picked out before any is marked, which fixes the sum for both players: of three IDs with
        // one already held, each player gets two.
        var fresh = Array.FindAll(coinIDs, id => !slot.GetCoinCollected(id));
        if (fresh.Length == 0)
            return;
        foreach (var id in fresh)
            slot.coinManager.SetCoinValue(id, true, PlayerId.Any);
        slot.AddCurrency(PlayerId.PlayerOne, fresh.Length);
        slot.AddCurrency(PlayerId.PlayerTwo, fresh.Length);
        PlayerData.SaveCurrentFile();
        MapEventNotification.Current!.ShowEvent(fresh.Length > 1 ? MapEventNotification.Type.ThreeCoins : MapEventNotification.Type.Coin);
    }

    internal static SceneObject Template(Scenes map = Scenes.scene_map_world_1) => new("Coin", scale: Map.Unit, layer: Layer)
    {
        new MapCoin { coinID = HiddenOn(map) },
        new CircleCollider { Radius = 26, IsTrigger = true },
        new Puppet("Map/Progress/Art/coin.svg") { SortingLayer = nameof(SpriteLayer.Map) },
        new Animator(Script),
        new AnimationHelper(),
    };

    protected override void WhenStarted()
    {
        // Listed before the check below, so a coin from an earlier visit is still among the map's.
        Map.Current!.LevelCoinsIDs.Add(new(coinID, transform.Position.X));
        if (PlayerData.Data.GetCoinCollected(coinID))
            SceneObject.Destroy();
    }

    protected override void OnWalkerEnters(MapPlayerController walker)
    {
        // Paid first, so that listeners find the slot up to date.
        Pay(coinID);
        OnCollectedEvent?.Invoke();
        SceneObject.Destroy();
    }
}
