/*
 * Runs a coin from its entry in the stage's list to its burst. On creation it registers with the
 * ICoinKeeper and asks the save whether it was found before; if so, it destroys itself. Otherwise
 * it measures both players' distance once a frame, and the first in range triggers Collect, which
 * records the find and starts the "Taken" animation, whose end destroys the object. The static
 * methods reset the level's coin record at the start and apply it on completion.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Taken by coming near. It counts once the level is won; until then the next run finds it in its place again.</summary>
public sealed class LevelCoin : AbstractCollidableObject
{
    public const int NUM_COINS = 40, InAStage = 5;

    private const float COLLECT_RANGE = 100;
    private const float Swell = 1.2f;

    /// <summary>
    /// The glint shows from 0.5 to 0.83 seconds of the loop, since the next Side hides it again.
    /// </summary>
    private static readonly AnimatorScript Acting = new("Coin", "OnDeath")
    {
        {
            "Idle",
            Loop(
                1.5,
                Side(0, "face"), Cut(0.5, Show("glint")),
                Side(0.83, "turned"), Side(0.92, "edge"), Side(1, "back"), Side(1.25, "edge"), Side(1.33, "turned"), Side(1.42, "face"),
                During(0.5, 0.83, Pop("glint"), Spin("glint", 0.25)),
                Bob("all", 5),
                Sway("coin", 5)),
            On("OnDeath", "Taken")
        },
        {
            "Taken",
            Once(0.35, Side(0, "burst-1"), Side(0.1, "burst-2"), Side(0.22, "burst-3"), Drift("coin", 0, 0, 0.3)),
            AtEnd<LevelCoin>(static coin => coin.SceneObject.Destroy())
        },
    };

    private bool _collected;

    public string GlobalID => $"{Scene.Active}::{Name}";

    /// <param name="name">Saves know the coin by it: one of its kind in the scene, and never changed.</param>
    public static SceneObject At(string name, float x, float y) => new(name, x, y)
    {
        new LevelCoin(),
        new Puppet("Arena/Props/Art/coin.svg") { SortingLayer = nameof(SpriteLayer.Projectiles) },
        new Animator(Acting),
        new AnimationHelper(),
    };

    public static void OnLevelStart() => PlayerData.Data.ResetLevelCoinManager();

    public static void OnLevelComplete() => PlayerData.Data.ApplyLevelCoins();

    public void Collect(PlayerId player)
    {
        if (_collected)
            return;
        // Set before the rest, because the coin lives on for the 0.35 seconds of its burst and
        // goes on offering itself to players still in range.
        _collected = true;
        PlayerData.Data.SetLevelCoinCollected(GlobalID, true, player);
        AudioManager.Play("level_coin_pickup");
        animator!.SetTrigger("OnDeath");
        // The random signs mirror the burst on either axis, so it has four possible looks at 1.2
        // times the size.
        transform.LocalScale *= new Vector3(Swell * Rand.PosOrNeg(), Swell * Rand.PosOrNeg(), 1);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Registered even if already found: saves go by places in the list, and a gap would shift
        // the coins after it.
        World.Find<ICoinKeeper>()?.LevelCoinsIDs.Add(new(GlobalID, transform.Position.X));
        _collected = PlayerData.Data.GetCoinCollected(GlobalID);
        if (!_collected)
            return;
        Log.Warning("[LevelCoin] Coin has already been collected. Destroying!");
        SceneObject.Destroy();
    }

    protected override void EachFrame()
    {
        Offer(PlayerId.PlayerOne);
        Offer(PlayerId.PlayerTwo);
    }

    private static Act Side(double at, string side) => Cut(at, Hide("glint"), Swap("coin", $"coin-{side}"));

    /// <summary>
    /// A missing player is skipped, and exactly 100 away is still too far. If both are in range in
    /// one frame, player one gets it, being offered first.
    /// </summary>
    private void Offer(PlayerId id)
    {
        if (PlayerManager.GetPlayer(id) is { } player && (player.center - transform.Position).AsVector2().Length() < COLLECT_RANGE)
            Collect(id);
    }
}

/// <summary>A stage or a map: saves tell which of its coins were found by their places in its list.</summary>
public interface ICoinKeeper
{
    Levels CurrentLevel { get; }

    List<CoinPositionAndID> LevelCoinsIDs { get; }
}

public readonly record struct CoinPositionAndID(string CoinID, float xPos);
