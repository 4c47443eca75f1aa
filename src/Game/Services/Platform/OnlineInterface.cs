namespace Game;

public enum CloudLoadResult { Success, Failed, NoData }

public interface OnlineUser
{
    string Name { get; }
    bool IsSignedIn { get; }
}

public interface OnlineAchievement
{
    string Id { get; }
    string Name { get; }
    string Description { get; }
    bool IsUnlocked { get; }
}

/// <summary>
/// The platform that the game is sold on: its users, its achievements and its place for saves. A platform states only
/// what it has. Answers may come within the call or later.
/// </summary>
public interface OnlineInterface
{
    event Action<OnlineUser?>? OnUserSignedIn;
    event Action<PlayerId, string>? OnUserSignedOut;

    OnlineUser? MainUser => null;
    OnlineUser? SecondaryUser => null;
    bool SupportsMultipleUsers => false;
    bool SupportsUserSignIn => false;

    void Init() { }
    void Reset() { }

    void SignInUser(bool silent, PlayerId player, ulong controllerId);
    void SwitchUser(PlayerId player, ulong controllerId) { }
    bool IsUserSignedIn(PlayerId player) => false;
    OnlineUser? GetUser(PlayerId player) => null;
    Sprite? GetProfilePic(PlayerId player) => null;
    void SetUser(PlayerId player, OnlineUser? user) { }
    OnlineUser? GetUserForController(ulong id) => null;
    List<ulong>? GetControllersForUser(PlayerId player) => null;
    void UpdateControllerMapping() { }
    bool ControllerMappingChanged() => false;

    void GetAchievement(PlayerId player, string id, Action<OnlineAchievement> handler) { }
    void UnlockAchievement(PlayerId player, string id) { }
    void SyncAchievementsAndStats() { }
    void SetStat(PlayerId player, string id, int value) { }
    void SetStat(PlayerId player, string id, float value) { }
    void SetStat(PlayerId player, string id, string value) { }
    void IncrementStat(PlayerId player, string id, int value) { }
    void SetRichPresence(PlayerId player, string id, bool active) { }
    void SetRichPresenceActive(PlayerId player, bool active) { }

    bool CloudStorageInitialized => true;
    void InitializeCloudStorage(PlayerId player, Action<bool> handler) => handler(true);
    void UninitializeCloudStorage() { }

    /// <summary>Stores texts by key.</summary>
    void SaveCloudData(Dictionary<string, string> data, Action<bool> handler);

    /// <summary>Answers with a text for each key, empty if there is none or it can't be read.</summary>
    void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler);

    /// <summary>Something is stored under the key, whether or not it can be read.</summary>
    bool HoldsCloudData(string key);

    /// <summary>The text stored there makes no sense to this game, and is to be kept elsewhere when the key is written again.</summary>
    void KeepCloudData(string key);
}
