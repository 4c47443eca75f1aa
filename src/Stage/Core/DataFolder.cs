using System.Text;

namespace Stage;

/// <summary>Where this user's settings and saves live. Nothing here throws: a full disk must not stop play.</summary>
public static class DataFolder
{
    // A thousand times what the largest takes
    private const long MostBytes = 16_000_000;

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static string Path { get; set; } = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    public static bool Has(string name) => File.Exists(FullPath(name));

    /// <summary>The file's text, or null with a line in the log.</summary>
    public static string? Read(string name)
    {
        string? text = null;
        Try("read", name, () => text = new FileInfo(FullPath(name)).Length <= MostBytes
            ? File.ReadAllText(FullPath(name), Utf8)
            : throw new IOException("it is too large to be one of this game's"));
        return text;
    }

    /// <summary>
    /// Whatever happens meanwhile, a power cut included, the file holds the old text or the new one and never half of it. An old text that
    /// is worth keeping stays beside it, for whoever may mend it.
    /// </summary>
    public static bool Write(string name, string text, bool keepsOld = false) => Try("write", name, () =>
    {
        var path = FullPath(name);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        var draft = Beside(path, "new");
        try
        {
            using (var file = File.Create(draft))
            {
                file.Write(Utf8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            if (keepsOld && File.Exists(path))
                Replace(path, draft);
            else
                File.Move(draft, path, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }
    });

    private static void Replace(string path, string draft)
    {
        var kept = Beside(path, "kept");
        for (var i = 2; File.Exists(kept); i++)
            kept = Beside(path, $"kept{i}");
        try
        {
            File.Replace(draft, path, kept);
        }
        catch (UnauthorizedAccessException)
        {
            // Somebody else's, which can't even be read. It can still be moved.
            File.Move(path, kept);
            File.Move(draft, path);
        }
        Log.Warning($"What {path} held before is kept as {kept}");
    }

    /// <summary>Two games at once must not write into each other's.</summary>
    private static string Beside(string path, string what) => $"{path}.{Environment.ProcessId}.{what}";

    private static string FullPath(string name) => System.IO.Path.Combine(Path, name);

    private static bool Try(string what, string name, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Error, $"Can't {what} {FullPath(name)}: {fault.Message}");
            return false;
        }
    }
}
