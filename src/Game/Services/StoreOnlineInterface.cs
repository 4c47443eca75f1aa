/*
 * Keeps each save as its own file, named after its key, and calls the handlers before returning.
 */
namespace Game;

/// <summary>No platform at all: saves are files in the player's own folder, and nobody signs in.</summary>
public sealed class StoreOnlineInterface : OnlineInterface
{
    private const string FolderName = "Brimble";

    public event Action<OnlineUser?>? OnUserSignedIn;
    /// <summary>
    /// Never raised, so handlers are not even kept.
    /// </summary>
    public event Action<PlayerId, string>? OnUserSignedOut { add { } remove { } }

    public void SignInUser(bool silent, PlayerId player, ulong controllerId) => OnUserSignedIn?.Invoke(null);

    /// <summary>
    /// All stops at the first failed write, so later entries stay unwritten and the handler gets
    /// false.
    /// </summary>
    public void SaveCloudData(Dictionary<string, string> data, Action<bool> handler) =>
        handler(data.All(entry => DataFolder.Write(FileOf(entry.Key), entry.Value)));

    public void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler)
    {
        // A missing file gives an empty text and counts as success; a null from Read makes the
        // whole load Failed.
        var texts = Array.ConvertAll(keys, key => DataFolder.Has(FileOf(key)) ? DataFolder.Read(FileOf(key)) : "");
        handler(Array.ConvertAll(texts, text => text ?? ""), texts.Contains(null) ? CloudLoadResult.Failed : CloudLoadResult.Success);
    }

    /// <summary>
    /// With no file there is nothing to move, which counts as done.
    /// </summary>
    public bool SetCloudDataAside(string key) => !DataFolder.Has(FileOf(key)) || DataFolder.SetAside(FileOf(key));

    private static string FileOf(string key) => $"{FolderName}/{key}.sav";
}
