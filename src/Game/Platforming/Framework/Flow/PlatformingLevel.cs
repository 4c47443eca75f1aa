namespace Game;

/// <summary>A run-and-shoot stage: no boss, five coins, and a line to cross. Its <see cref="StageScene"/> sets it up.</summary>
public class PlatformingLevel : Level, ICoinKeeper
{
    private const float TIMELINE_LENGTH = 100;

    public Levels _currentLevel;
    public float goalTime;
    public Sprite? _bossPortrait, _bossPortraitAlt;
    public string _bossQuote = "", _bossQuoteAlt = "";
    public bool useAltQuote;

    public static new PlatformingLevel? Current => Level.Current as PlatformingLevel;

    /// <summary>From left to right: a coin's place here is its place in the save.</summary>
    public List<CoinPositionAndID> LevelCoinsIDs { get; private set; } = [];

    /// <summary>The exit line is crossed, and the players walk off by themselves.</summary>
    public bool IsWalkingOff { get; private set; }

    public override Levels CurrentLevel => _currentLevel;
    public override Sprite? BossPortrait => useAltQuote ? _bossPortraitAlt : _bossPortrait;
    public override string BossQuote => useAltQuote ? _bossQuoteAlt : _bossQuote;

    protected override Mode? OverrideDifficulty => Mode.Normal;

    protected override void WhenCreated()
    {
        goalTimes = new(goalTime, goalTime, goalTime);
        base.WhenCreated();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        LevelCoinsIDs = [.. LevelCoinsIDs.OrderBy(static coin => coin.xPos)];
    }

    protected override void OnLevelStart()
    {
        timeline = new() { health = TIMELINE_LENGTH };
        StartRoutine(checkPosition_cr());
        ScoringData!.pacifistRun = true;
        PlatformingLevelExit.OnWinStartEvent += OnWinStart;
        PlatformingLevelExit.OnWinCompleteEvent += OnWinComplete;
    }

    /// <summary>The death screen shows how far each has come.</summary>
    private IEnumerator<Wait> checkPosition_cr()
    {
        while (camera is { mode: BrimbleLevelCamera.Mode.Path, path: { } path })
        {
            foreach (var player in players)
            {
                if (!player.IsAlive || player.IsDead)
                    continue;
                var center = player.center.AsVector2();
                timeline!.SetPlayerDamage(player.id, TIMELINE_LENGTH * path.GetClosestNormalizedPoint(center, center, true, true));
            }
            yield return Wait.Frame;
        }
    }

    private void OnWinStart()
    {
        IsWalkingOff = true;
        BrimbleLevelCamera.Current!.MoveRightCollider();

        // One who joined now would stay behind and hold the view back.
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);

        // Nobody needs a controller for the walk.
        InterruptingPrompt.SetCanInterrupt(false);
    }

    private void OnWinComplete()
    {
        if (Ending)
            return;
        LevelCoin.OnLevelComplete();
        ScoringData!.coinsCollected = PlayerData.Data.GetNumCoinsCollectedInLevel(CurrentLevel);
        ScoringData.useCoinsInsteadOfSuperMeter = true;
        zHack_OnWin();
    }
}
