/*
 * Carries a level through its component callbacks. WhenCreated reads the saved record, prepares
 * the score and publishes the level as Current; WhenStarted launches the opening and builds what
 * it needs; EachFrame adds up LevelTime; WhenDestroyed unhooks the level from PlayerManager. The
 * static results outlive the object, so later screens and the next run can read them. For a boss,
 * Follow binds the tuning's events to the phase, win and damage handlers. Where a virtual hook has
 * an event of the same name, the hook runs first.
 */
namespace Game;

/// <summary>
/// The root of every level: it brings up screen, walls, players and camera in their order, opens the fight, keeps its time and closes it.
/// A fight derives from <see cref="BossLevel{TProperties}"/>, a level without a boss from <see cref="PeacefulLevel"/>.
/// </summary>
public abstract partial class Level : AbstractPausableComponent
{
    public LevelResources LevelResources = null!;
    public Type type = Type.Battle;
    public PlayerMode playerMode = PlayerMode.Level;
    public bool allowMultiplayer = true;
    public Spawns spawns = new();
    public Bounds bounds = new(640, 640, 360, 200);
    public Camera camera = new(BrimbleLevelCamera.Mode.Lerp, 640, 640, 360, 360);
    public GoalTimes goalTimes = new(120, 120, 120);
    public bool isMausoleum;
    public Vector3 player1PlaneSpawnPos = new(-550, 74.3f, 0);
    public Vector3 player2PlaneSpawnPos = new(-450, -79.8f, 0);

    public event Action? OnLevelStartEvent;
    public event Action? OnLevelEndEvent;
    public event Action? OnStateChangedEvent;
    public event Action? OnWinEvent;
    public event Action? OnPreWinEvent;
    public event Action? OnLoseEvent;
    public event Action? OnPreLoseEvent;
    public event Action? OnTransitionInCompleteEvent;
    public event Action? OnIntroEvent;
    public event Action? OnBossDeathExplosionsEvent;
    public event Action? OnBossDeathExplosionsEndEvent;
    public event Action? OnBossDeathExplosionsFalloffEvent;

    /// <summary>
    /// The stored level is tested on each read, so one that is no longer alive reads as null and
    /// WhenDestroyed need not clear it.
    /// </summary>
    public static Level? Current { get => field.IsAlive ? field : null; private set; }

    // What the last run left for the screens after it and for the next one.
    public static bool PreviouslyWon { get; private set; }
    public static bool Won { get; private set; }
    public static LevelScoringData.Grade Grade { get; private set; }
    public static LevelScoringData.Grade PreviousGrade { get; private set; }
    public static Mode Difficulty { get; private set; }
    public static Mode PreviousDifficulty { get; private set; }
    public static LevelScoringData? ScoringData { get; private set; }
    public static Levels PreviousLevel { get; private set; }
    public static Type PreviousLevelType { get; private set; }
    public static bool IsVizePalace { get; protected set; }
    public static bool IsVizePalaceMain { get; protected set; }
    public static bool SuperUnlocked { get; protected set; }

    public Mode mode { get; protected set; }

    /// <summary>
    /// Stays null unless Follow or a subclass sets it, which is why deaths and revivals are passed
    /// on with a null check.
    /// </summary>
    public Timeline? timeline { get; protected set; }

    public bool PlayersCreated { get; protected set; }

    /// <summary>
    /// True once WhenStarted has run to its end. Started comes later, when the opening is over.
    /// </summary>
    public bool Initialized { get; private set; }

    public bool Started { get; private set; }

    public bool Ending { get; private set; }

    /// <summary>Stands still in pauses and ends with the fight.</summary>
    public float LevelTime { get; private set; }

    public Type LevelType => type;

    public Camera CameraSettings => camera;

    public abstract Levels CurrentLevel { get; }

    /// <summary>
    /// The scene's name must match a member of Scenes exactly, case included, or Enum.Parse throws.
    /// </summary>
    public virtual Scenes CurrentScene => Enum.Parse<Scenes>(LevelProperties.GetLevelScene(CurrentLevel));

    /// <summary>Shown to those who lost.</summary>
    public virtual Sprite? BossPortrait => null;

    public virtual string BossQuote => "";

    /// <summary>The tuning that it follows, if it has a boss.</summary>
    public AbstractLevelProperties? Tuning { get; private set; }

    internal Followers BossFollowers { get; } = new();

    protected LevelGUI gui { get; private set; } = null!;

    protected LevelHUD hud { get; private set; } = null!;

    /// <summary>For levels that have only one difficulty, whichever was chosen last.</summary>
    protected virtual Mode? OverrideDifficulty => null;

    protected virtual float LevelIntroTime => 1;

    protected virtual float BossDeathTime => 2;

    /// <summary>
    /// Leaves PreviousLevel alone, unlike ForgetPreviousLevel, so the last level played can still
    /// be read.
    /// </summary>
    public static void ResetPreviousLevelInfo() => Won = SuperUnlocked = false;

    /// <summary>Another slot was chosen, in which nothing has been played yet.</summary>
    public static void ForgetPreviousLevel() => (Won, SuperUnlocked, PreviousLevel) = (false, false, default);

    /// <summary>The next run begins a new score.</summary>
    public static void CleanUpScore() => ScoringData = null;

    /// <summary>
    /// The flags are static and keep the last level's values, so an ordinary level has to clear
    /// them. An override can set them instead.
    /// </summary>
    protected virtual void CheckIfVizePalace() => IsVizePalace = IsVizePalaceMain = false;

    /// <summary>Bosses set their tuning and timeline here, then call this.</summary>
    protected virtual void PartialInit()
    {
        // The rooms of the dice palace share one score.
        var isNewRun = type != Type.Tutorial && (!IsVizePalace || (IsVizePalaceMain && VizePalaceMainLevelGameInfo.TURN_COUNTER == 0));
        var goal = mode switch { Mode.Easy => goalTimes.easy, Mode.Normal => goalTimes.normal, _ => goalTimes.hard };
        // An ordinary level starts a new score each time, and so does the palace's main level at
        // turn 0. A tutorial, an inner room or a later turn keeps the score it finds and makes one
        // only if there is none.
        if (ScoringData is null || isNewRun)
            ScoringData = new() { goalTime = goal };
        // A room's time is added to the shared score, so its goal is added as well. A main level
        // with a goal of 120 s and one room of 60 s give 180 s to beat.
        if (IsVizePalace && !IsVizePalaceMain)
            ScoringData.goalTime += goal;
        ScoringData.difficulty = mode;
    }

    /// <summary>Follows a boss's tuning: its phases, its health and its death become those of the level.</summary>
    protected void Follow(AbstractLevelProperties properties)
    {
        Tuning = properties;
        timeline = properties.CreateTimeline();
        // PartialInit picks the goal from this field, so Follow has to run before the base
        // PartialInit does.
        goalTimes = properties.goalTimes;
        properties.OnStateChange += zHack_OnStateChanged;
        properties.OnBossDeath += zHack_OnWin;
        // The handler is bound to the timeline just created. If timeline were replaced later,
        // damage would still go to this one.
        properties.OnBossDamaged += timeline.DealDamage;
    }

    protected virtual void OnLevelStart() { }

    protected virtual void OnStateChanged() { }

    protected virtual void OnWin() { }

    protected virtual void OnPreWin() { }

    protected virtual void OnLose() { }

    protected virtual void OnPreLose() { }

    protected virtual void OnTransitionInComplete() { }

    protected virtual void OnBossDeath() { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        CheckIfVizePalace();
        Brimble.Init();
        // These events are static and outlive the level. Each handler added here needs its removal
        // in WhenDestroyed, or a destroyed level would still react to players who join or leave.
        PlayerManager.OnPlayerJoinedEvent += OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
        PlayerManager.OnPlayerMovesUpEvent += OnPlayerMovesUp;
        // Cleared for each level, because LevelAchievements reads it after a win on a plane to
        // judge that fight alone.
        DamageDealer.didDamageWithNonSmallPlaneWeapon = false;
        mode = OverrideDifficulty ?? CurrentMode;
        Current = this;

        // The record is copied into the Previous statics before this run can change it.
        // RecordGrade compares the new result with those copies.
        var record = PlayerData.Data.GetLevelData(CurrentLevel);
        (Won, SuperUnlocked) = (false, false);
        (PreviousLevel, PreviousLevelType) = (CurrentLevel, type);
        (PreviouslyWon, PreviousGrade, PreviousDifficulty) = (record.completed, record.grade, record.difficultyBeaten);

        // Needs mode and the palace flags set above, since the goal time and the sharing of the
        // score depend on them.
        PartialInit();
        gui = FindOrMake(LevelResources.levelGUI, "Level_UI");
        hud = FindOrMake(LevelResources.levelHUD, "Level_HUD");
        LevelCoin.OnLevelStart();
        SceneLoader.SetCurrentLevel(CurrentLevel);
    }

    protected override void WhenStarted()
    {
        BrimbleTime.SetAll(1);
        // Started before CreatePlayers has filled the slots. That works because each opening waits
        // before it touches the players; one that used them at once would find none.
        StartRoutine(type switch
        {
            Type.Tutorial => startNonBattle_cr(),
            Type.Platforming => startPlatforming_cr(),
            _ => startBattle_cr(),
        });
        LevelAudio.Create();
        CreateColliders();
        CreatePlayers();
        // The scene has to contain this camera. Without it the call throws, the screens are not
        // set up and Initialized stays false.
        World.Find<BrimbleLevelCamera>()!.Init(camera);
        gui.LevelInit();
        hud.LevelInit();
        SetRichPresence();
        Initialized = true;
    }

    /// <summary>
    /// Started is not tested here, so frames of the opening count too.
    /// </summary>
    protected override void EachFrame() => LevelTime += BrimbleTime.Delta;

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        PlayerManager.ClearPlayers();
        PlayerManager.OnPlayerJoinedEvent -= OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
        PlayerManager.OnPlayerMovesUpEvent -= OnPlayerMovesUp;
    }

    /// <summary>Scenes need not bring a screen of their own, but one that is there is used.</summary>
    private static T FindOrMake<T>(T template, string name)
        where T : AbstractSceneComponent
    {
        if (World.Find<T>() is not { } screen)
            return template.InstantiateTemplate<T>()!;
        Log.Warning($"Remove {name} from scene!");
        return screen;
    }

    /// <summary>The boss's tuning says so.</summary>
    protected void zHack_OnStateChanged()
    {
        OnStateChanged();
        OnStateChangedEvent?.Invoke();
    }

    private void _OnLevelStart()
    {
        OnLevelStart();
        OnLevelStartEvent?.Invoke();
        // Opens joining for the second player now that the fight runs; _OnLevelEnd closes it
        // again.
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
        InterruptingPrompt.SetCanInterrupt(true);
        // Only changes the record. It reaches the save file when either ending calls
        // SaveCurrentFile.
        PlayerData.Data.GetLevelData(CurrentLevel).played = true;
    }

    private void _OnLevelEnd()
    {
        // Set before the hook and the event, so a handler that causes another win or loss finds
        // the level already ending and returns.
        Ending = true;
        OnLevelEnd();
        OnLevelEndEvent?.Invoke();
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        PlayerManager.ClearJoinPrompt();
    }

    /// <summary>
    /// Runs at the start and again after a join, so the store's presence is renewed when the second
    /// player arrives.
    /// </summary>
    private void SetRichPresence()
    {
        if (type == Type.Tutorial || CurrentLevel == Levels.Mausoleum)
            return;
        // Tutorials have returned above, so the second pair is left for battles.
        var (statistic, presence) = type == Type.Platforming ? ("PlatformingLevel", "Playing") : ("Boss", "Fighting");
        var store = OnlineManager.Instance.Interface;
        store.SetStat(PlayerId.Any, statistic, SceneLoader.SceneName);
        store.SetRichPresence(PlayerId.Any, presence, true);
    }
}
