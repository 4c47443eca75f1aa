namespace Game.Tests;

/// <summary>A level played without a window, from the curtain to what follows it, in a fraction of its time.</summary>
public sealed class Performance : IDisposable
{
    private const float SecondsWithoutEnd = 60;
    private const float HurriedSharePerSecond = 0.15f;

    private static readonly string[] UsualWarnings = ["DAMAGED BY PIT", "Coin has already been collected"];

    private readonly LogListener log = new();
    private readonly SaveFolder folder = new();
    private readonly List<string> phases = [];
    private readonly Dictionary<string, int> hits = [];
    private readonly HashSet<string> heard = [];
    private readonly Hints firstHints;
    private Level? level;
    private string? hintedPhase;
    private bool hasEnd;
    private float seconds;

    public Performance(Casting casting)
    {
        Casting = casting;
        Troupe = new(HintsFor) { IsMortal = casting.IsMortal, IsIdle = casting.IsIdle, Post = casting.Post, Partner = casting.Partner };
        Troupe.LevelBegan += Meet;
        Troupe.PlayerWasHit += culprit => hits[culprit] = hits.GetValueOrDefault(culprit) + 1;
        Forget();
        if (casting.Set is { } set)
            Scene.Add(set);
        Playbill.Post();
        AudioManager.OnPlayEvent += Listen;
        AudioManager.OnPlayLoopEvent += Listen;
        Scene.LoadsInBackground = false;
        casting.Seat();
        firstHints = HintsFor(casting.Scene);
        Scene.Load(casting.SceneName);
    }

    public event Action<string>? PhaseBegan;

    public Casting Casting { get; }

    public Troupe Troupe { get; }

    /// <summary>Those of the level that is on.</summary>
    public Hints Hints => Troupe.Hints ?? firstHints;

    /// <summary>What the boss became, one after another.</summary>
    public IReadOnlyList<string> Phases => phases;

    /// <summary>How often the players were hit, by what.</summary>
    public IReadOnlyDictionary<string, int> Hits => hits;

    /// <summary>The errors and warnings in the log.</summary>
    public IEnumerable<string> Complaints => log.Lines.Distinct().Where(line => IsComplaint(line, Hints.UsualWarnings));

    public IEnumerable<string> Errors => log.Lines.Where(static line => line.StartsWith("Error", StringComparison.Ordinal));

    /// <summary>What is left of the boss's health, from 1 to 0.</summary>
    public float Health => level?.timeline is { health: > 0 } timeline ? 1 - timeline.damage / timeline.health : 1;

    /// <summary>Won, lost or left.</summary>
    public bool IsOver => level is { Ending: true } or { IsAlive: false };

    public bool IsLost => level is { Ending: true } && !Level.Won;

    public bool EndedProperly => hasEnd ? IsOver && !IsLost : !IsLost;

    /// <summary>The outcome in one line.</summary>
    public string Summary
    {
        get
        {
            var outcome = IsLost ? "lost" : level is { Ending: true } ? "won" : IsOver ? "left" : hasEnd ? "NOT ENDED" : "played";
            var tally = hits.OrderByDescending(static hit => hit.Value).Select(static hit => $"{hit.Value} by {hit.Key}");
            return $"{outcome} after {seconds:0} s; phases: {(phases.Count > 0 ? string.Join(", ", phases) : "one")}; "
                + $"{hits.Values.Sum()} hits{(hits.Count > 0 ? ": " : "")}{string.Join(", ", tally)}{Purse}";
        }
    }

    private string Purse =>
        level is PlatformingLevel { IsAlive: true } stage && World.FindAll<LevelCoin>() is var left
        && stage.LevelCoinsIDs.Where(coin => !left.Exists(one => one.GlobalID == coin.CoinID)).ToArray() is { Length: > 0 } taken
            ? "; coins: " + string.Join(", ", taken.Select(static coin => coin.CoinID.Split("::")[^1]))
            : "";

    /// <summary>Who waits for what if the level hangs, and the summary.</summary>
    public string Outcome => string.Join('\n', [.. hasEnd && !IsOver ? Stall() : [], Summary]);

    public string Report => string.Join('\n', [.. Complaints, Outcome]);

    public static bool IsComplaint(string line, params string[] usual) =>
        !line.StartsWith("Information", StringComparison.Ordinal)
        && !UsualWarnings.Concat(usual).Any(words => line.Contains(words, StringComparison.Ordinal));

    /// <param name="eachFrame">After every frame.</param>
    /// <returns>Whether it came to its proper end.</returns>
    public bool PlayToEnd(Action? eachFrame = null)
    {
        PlayUntil(() =>
        {
            eachFrame?.Invoke();
            return IsOver || seconds >= (hasEnd ? Hints.Seconds : SecondsWithoutEnd);
        }, 4 * Hints.Seconds);
        return EndedProperly;
    }

    /// <returns>Whether it came about in time.</returns>
    public bool PlayUntil(Func<bool> happens, float seconds = 240)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end;)
        {
            PlayFrame();
            if (happens())
                return true;
        }
        return false;
    }

    public void Play(float seconds) => PlayUntil(static () => false, seconds);

    /// <summary>The first press only asks whether to join.</summary>
    public void CallTolvar()
    {
        for (var press = 0; press < 4 && !PlayerManager.Multiplayer; press++)
        {
            Input.Keyboard.Tap(KeyCode.Slash);
            Play(0.5f);
        }
    }

    /// <summary>A blow from nowhere to whatever the players shoot at.</summary>
    /// <param name="share">Of the boss's whole health.</param>
    public void Strike(float share)
    {
        if (level?.timeline is { } timeline && Troupe.Target is { } target)
            target.TakeDamage(new(share * timeline.health, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
    }

    public void Dispose()
    {
        AudioManager.OnPlayEvent -= Listen;
        AudioManager.OnPlayLoopEvent -= Listen;
        folder.Dispose();
        log.Dispose();
        Forget();
    }

    /// <summary>The same seed must give the same fight, whatever the process has played before.</summary>
    public static void Forget()
    {
        PlayerManager.ClearPlayers();
        PauseManager.Reset();
        BrimbleTime.Reset();
        SceneLoader.Reset();
        Cutscene.Forget();
        Level.SetCurrentMode(Level.Mode.Normal);
        Level.ResetPreviousLevelInfo();
        Level.CleanUpScore();
        VizePalaceMainLevelGameInfo.CleanUpRetry();
        MountainPlatformingLevelDragonProjectile.numUntilPink = 0;
        PirateLevelDogFish.dogKilled = false;
        BeeLevelPlatforms.lastPlatform = 0;
        (RetroArcadeLevel.TOTAL_POINTS, ArcadeWeaponBullet.POINTS_BONUS_ACCURACY, ArcadeWeaponBullet.IN_COMBO) = (0, 0, false);
        (RetroArcadeEnemy.COUNTER, RetroArcadeEnemy.LAST_TYPE) = (0, default);
        ForgetOptions();
    }

    /// <summary>Whoever presses anything at all finds them too.</summary>
    public static void ForgetOptions()
    {
        SettingsData.Unload();
        AudioManager.masterVolume = AudioManager.sfxOptionsVolume = AudioManager.bgmOptionsVolume = 0;
        if (Window.IsOpen)
            return;
        foreach (var isFull in (bool[])[true, false])
        {
            (Window.FullScreen, Window.VSyncCount) = (isFull, 1);
            Window.Resize(Window.DesignWidth, Window.DesignHeight);
        }
    }

    private Hints HintsFor(Scenes scene) => scene == Casting.Scene && Casting.Hints is { } own ? own() : Hints.For(scene);

    /// <summary>The game passes over a sound that it lacks in silence.</summary>
    private void Listen(string key)
    {
        if (key == "" || Level.Current is not { Initialized: true } || !heard.Add(key))
            return;
        var held = World.FindAll<AudioManagerComponent>(inactiveToo: true).SelectMany(static player => player.sounds);
        if (!held.Any(sound => sound.key.Equals(key, StringComparison.OrdinalIgnoreCase)))
            Log.Warning($"{key} is played, but no sound in {Scene.Active} has that key");
    }

    private void PlayFrame()
    {
        World.Advance();
        Troupe.Act();
        if (IsOver)
            return;
        seconds = level?.LevelTime ?? Clock.Time;
        if (level is not { Started: true })
            return;
        if (Health > Casting.From && PauseManager.state == PauseManager.State.Unpaused)
            Strike(HurriedSharePerSecond * Clock.Delta);
        if (Hints.Phase is { } phase && phase != hintedPhase)
        {
            if (hintedPhase is not null)
                Begin(phase);
            hintedPhase = phase;
        }
    }

    private void Meet(Level next)
    {
        (level, hintedPhase, hasEnd) = (next, null, Hints.HasEnd);
        next.OnStateChangedEvent += () =>
        {
            if (Hints.Phase is null)
                Begin(next.Tuning?.PhasesSoFar.Last().ToString() ?? $"Phase {phases.Count + 2}");
        };
    }

    private void Begin(string phase)
    {
        phases.Add(phase);

        // The death screen would complain of a wrong quote, but only to whoever dies in this phase.
        if (level!.BossQuote != "")
            Localization.Find(level.BossQuote);
        PhaseBegan?.Invoke(phase);
    }

    private IEnumerable<string> Stall() => [.. Prompter.Waits(), $"The boss has {Health:P0} of its health.", $"{Troupe}"];
}
