namespace Game;

/// <summary>No platform at all: saves are files in the player's own folder, and nobody signs in.</summary>
public sealed class StoreOnlineInterface : OnlineInterface
{
    private const string FolderName = "Brimble";

    // What this game read or wrote last under each key. A text that it doesn't know is kept: another game may run beside it.
    private readonly Dictionary<string, string?> known = [];

    private string folder = "";
    private Thread? writer;

    public event Action<OnlineUser?>? OnUserSignedIn;
    public event Action<PlayerId, string>? OnUserSignedOut { add { } remove { } }

    public void SignInUser(bool silent, PlayerId player, ulong controllerId) => OnUserSignedIn?.Invoke(null);

    public void UninitializeCloudStorage()
    {
        writer?.Join();
        PutBack();
    }

    public void SaveCloudData(Dictionary<string, string> data, Action<bool> handler)
    {
        if (Window.IsOpen)
            SaveBesidePlay(data, handler);
        else
            handler(Write(data));
    }

    public void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler)
    {
        writer?.Join();
        PutBack();
        var texts = Array.ConvertAll(keys, key => known[key] = Read(key));
        handler(Array.ConvertAll(texts, text => text ?? ""), texts.Contains(null) ? CloudLoadResult.Failed : CloudLoadResult.Success);
    }

    public bool HoldsCloudData(string key) => DataFolder.Has(FileOf(key));

    public void KeepCloudData(string key)
    {
        writer?.Join();
        known.Remove(key);
    }

    /// <summary>
    /// A disk takes longer than a frame, and the last blow of a fight is saved while everyone looks. The program can't end before it is
    /// done.
    /// </summary>
    internal void SaveBesidePlay(Dictionary<string, string> data, Action<bool> handler)
    {
        var success = false;
        var before = writer;
        var own = writer = new Thread(() =>
        {
            before?.Join();
            success = Write(data);
        });
        own.Start();
        SceneObjectHelper.Run("Save", _ => Answer(), keptAcrossScenes: true);

        IEnumerator<Wait> Answer()
        {
            do
                yield return Wait.Frame;
            while (own.IsAlive);
            handler(success);
        }
    }

    /// <summary>Null if it can't be read.</summary>
    private string? Read(string key) =>
        DataFolder.Has(FileOf(key)) ? DataFolder.Read(FileOf(key)) : known.GetValueOrDefault(key) ?? "";

    /// <summary>Files that vanish in play, with the whole folder perhaps, take nobody's progress along.</summary>
    private void PutBack()
    {
        if (folder != DataFolder.Path)
            known.Clear();
        folder = DataFolder.Path;
        foreach (var (key, text) in known)
            if (!string.IsNullOrEmpty(text) && !DataFolder.Has(FileOf(key)) && DataFolder.Write(FileOf(key), text))
                Log.Warning($"{FileOf(key)} had vanished, and is back as it was");
    }

    private bool Write(Dictionary<string, string> data)
    {
        PutBack();
        return data.All(entry => Write(entry.Key, entry.Value));
    }

    private bool Write(string key, string text)
    {
        var isKnown = Read(key) is { } old && old == known.GetValueOrDefault(key);
        if (!DataFolder.Write(FileOf(key), text, keepsOld: !isKnown))
            return false;
        known[key] = text;
        return true;
    }

    private static string FileOf(string key) => $"{FolderName}/{key}.sav";
}
