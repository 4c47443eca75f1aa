namespace Game;

public sealed partial class PlayerData
{
    public const string KEY = "brimble_player_data_v1_slot_";

    private const int Attempts = 5, MostMoney = 999;

    private static readonly string[] SAVE_FILE_KEYS = [KEY + 0, KEY + 1, KEY + 2];

    // What the disk has not taken yet, by key: newer than what it holds.
    private static readonly Dictionary<string, string> unsaved = [];

    // Something is stored there that this game makes no sense of.
    private static readonly HashSet<int> unreadable = [];

    private static PlayerData[]? _saveFiles;

    /// <summary>What was played last is in memory only.</summary>
    public static bool SavingFails { get; private set; }

    /// <summary>A chosen slot is being played.</summary>
    public static bool inGame { get; set; }

    public static int CurrentSaveFileIndex
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, SAVE_FILE_KEYS.Length - 1);
            Data.LoadDialogueVariables();
        }
    }

    public static PlayerData Data => GetDataForSlot(CurrentSaveFileIndex);

    public static PlayerData GetDataForSlot(int slot) => SaveFiles()[slot];

    /// <summary>The slot's file looks like nobody's, and is kept if somebody plays there.</summary>
    public static bool IsUnreadable(int slot) => SaveFiles() is not null && unreadable.Contains(slot);

    /// <summary>Reads all slots from the disk and tells when they can be used.</summary>
    public static void Init(Action<bool> handler) =>
        OnlineManager.Instance.Interface.InitializeCloudStorage(PlayerId.PlayerOne, success =>
        {
            if (success)
                Load(Attempts, () => handler(true));
            else
                handler(false);
        });

    /// <summary>
    /// Looks whether the other game that saves here has been closed. If so this one does from now on, and begins with what the other left:
    /// what was played and set here meanwhile counts for nothing.
    /// </summary>
    public static bool TakeOver()
    {
        // What is on its way to the disk must not arrive there once it may.
        OnlineManager.Instance.Interface.UninitializeCloudStorage();
        DataFolder.Claim();
        if (DataFolder.IsTaken)
            return false;
        unsaved.Clear();
        SavingFails = false;
        Unload();
        SettingsData.Reload();
        return true;
    }

    /// <summary>Forgets all slots. Whoever asks next reads them again.</summary>
    public static void Unload() => _saveFiles = null;

    public static void SaveCurrentFile() => Save(CurrentSaveFileIndex);

    public static void Save(int fileIndex)
    {
        var data = GetDataForSlot(fileIndex);
        if (fileIndex == CurrentSaveFileIndex)
            data.dialogueState = Dialogue.Variables;
        Store(fileIndex);
    }

    /// <summary>Writes all slots as they are, without asking the dialogues for what they remember.</summary>
    public static void SaveAll()
    {
        for (var slot = 0; slot < SAVE_FILE_KEYS.Length; slot++)
            Store(slot);
    }

    public static void ResetAll()
    {
        for (var slot = 0; slot < SAVE_FILE_KEYS.Length; slot++)
            ClearSlot(slot);
    }

    /// <summary>Another try for what the disk refused: whoever saw that it was full may have made room by now.</summary>
    public static void SaveWhatIsLeft()
    {
        foreach (var key in unsaved.Keys.ToArray())
            Write(key, attempts: 1);
    }

    public static void ClearSlot(int slot)
    {
        SaveFiles()[slot] = new();
        if (slot == CurrentSaveFileIndex)
            ResetDialogueState();
        Save(slot);
    }

    public static void ResetDialogueState() => Dialogue.Variables = "";

    public void LoadDialogueVariables() => Dialogue.Variables = dialogueState;

    private static PlayerData[] SaveFiles()
    {
        // Scenes can be started directly, and must find the player's progress too.
        if (_saveFiles is null)
            Load(attempts: 1);
        return _saveFiles ??= [new(), new(), new()];
    }

    private static void Load(int attempts, Action? whenDone = null) =>
        OnlineManager.Instance.Interface.LoadCloudData(SAVE_FILE_KEYS, (texts, result) =>
        {
            if (result == CloudLoadResult.Failed && attempts > 1)
            {
                Log.Warning("[PlayerData] LOAD FAILED. Retrying...");
                NextFrame(() => Load(attempts - 1, whenDone));
                return;
            }
            var read = SAVE_FILE_KEYS.Select((_, slot) => Read(slot, texts.ElementAtOrDefault(slot) ?? "")).ToArray();
            for (var slot = 0; slot < read.Length; slot++)
                if (read[slot] is not null)
                    unreadable.Remove(slot);
                else if (_saveFiles is null)
                    unreadable.Add(slot);

            // A file that went bad since it was last read has left its progress in memory.
            _saveFiles = [.. read.Select((data, slot) => data ?? _saveFiles?[slot] ?? new())];
            Data.LoadDialogueVariables();
            if (result == CloudLoadResult.NoData)
            {
                Log.Info("[PlayerData] No data. Saving default data to cloud");
                SaveAll();
            }
            Log.Info("[PlayerData] Loaded");
            whenDone?.Invoke();
        });

    /// <summary>Null if what is stored there can't be read.</summary>
    private static PlayerData? Read(int slot, string stored)
    {
        var key = SAVE_FILE_KEYS[slot];
        Log.Info($"[PlayerData] Unserializing save slot {slot}");
        var data = stored != "" ? Json.Read<PlayerData>(stored) : OnlineManager.Instance.Interface.HoldsCloudData(key) ? null : new();
        if (data is null && stored != "")
            Log.Info("Unable to parse player data.");
        if (data is null)
            Log.Warning($"[PlayerData] Data could not be unserialized for key: {key}");
        data?.KeepWhatFits(PlayerId.PlayerOne);
        data?.KeepWhatFits(PlayerId.PlayerTwo);

        // A newer game may have stored more than this one makes sense of.
        if (data is null || Json.Write(data) != stored)
            OnlineManager.Instance.Interface.KeepCloudData(key);
        return unsaved.TryGetValue(key, out var newer) ? Json.Read<PlayerData>(newer) : data;
    }

    private void KeepWhatFits(PlayerId player)
    {
        var owned = inventories.GetPlayer(player)!;
        owned.money = Math.Clamp(owned.money, 0, MostMoney);
        loadouts.GetPlayerLoadout(player).KeepWhatFits(owned);
    }

    private static void Store(int slot)
    {
        var key = SAVE_FILE_KEYS[slot];
        unsaved[key] = Json.Write(GetDataForSlot(slot));
        unreadable.Remove(slot);
        Log.Info($"[PlayerData] Data saving for key {key}");
        Write(key, Attempts);
    }

    private static void Write(string key, int attempts)
    {
        if (!unsaved.TryGetValue(key, out var text))
            return;
        OnlineManager.Instance.Interface.SaveCloudData(new() { [key] = text }, WhenWritten);

        void WhenWritten(bool success)
        {
            if (success)
            {
                Log.Info("[PlayerData] Save successful!");
                if (unsaved.GetValueOrDefault(key) == text)
                    unsaved.Remove(key);
                SavingFails &= unsaved.Count > 0;
            }
            else if (attempts > 1)
            {
                Log.Warning("[PlayerData] SAVE FAILED. Retrying...");
                NextFrame(() => Write(key, attempts - 1));
            }
            else if (unsaved.ContainsKey(key))
            {
                if (!SavingFails)
                    Log.Error($"[PlayerData] SAVE FAILED: {key}");
                SavingFails = true;
            }
        }
    }

    private static void NextFrame(Action action)
    {
        SceneObjectHelper.Run(nameof(PlayerData), _ => Steps(), keptAcrossScenes: true);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            action();
        }
    }
}
