namespace Game.Tests;

/// <summary>A player's own empty folder for the time of a test, and steps to end the process and begin it anew.</summary>
public sealed class SaveFolder : IDisposable
{
    private readonly string before = DataFolder.Path;
    private readonly OnlineInterface storage = OnlineManager.Instance.Interface;

    public SaveFolder()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
        Restart();
    }

    public string Slot(int slot) => Path.Combine(DataFolder.Path, "Brimble", $"brimble_player_data_v1_slot_{slot}.sav");

    public string[] Files =>
        [.. Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories).Select(file => Path.GetFileName(file)!).Order()];

    /// <summary>What the slot held before, as it was kept.</summary>
    public string[] Kept(int slot) =>
        [.. Directory.GetFiles(DataFolder.Path, $"*slot_{slot}.sav.*.kept*", SearchOption.AllDirectories).Select(File.ReadAllText)];

    public void Store(int slot, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Slot(slot))!);
        File.WriteAllText(Slot(slot), text);
    }

    public void Restart()
    {
        World.Reset();
        PlayerData.Unload();
        PlayerData.CurrentSaveFileIndex = 0;
        PlayerData.inGame = false;
    }

    public void Dispose()
    {
        Restart();
        OnlineManager.Instance.Interface = storage;
        Directory.Delete(DataFolder.Path, recursive: true);
        DataFolder.Path = before;

        // The restart has read the old folder once more: whoever comes next would wear what was packed there.
        PlayerData.Unload();
    }
}
