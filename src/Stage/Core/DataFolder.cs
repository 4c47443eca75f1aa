using System.Text;
using System.Text.RegularExpressions;

namespace Stage;

/// <summary>Where this user's settings and saves live. Nothing here throws: a full disk must not stop play.</summary>
public static partial class DataFolder
{
    // A thousand times what the largest takes
    private const long MostBytes = 16_000_000;

    // What the system answers if another process has a file to itself: Windows, Linux, macOS
    private static readonly int[] InUse = [unchecked((int)0x80070020), 11, 35];

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static string Path { get; set; } = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    /// <summary>Another game writes here, so this one doesn't: they would undo each other's progress.</summary>
    public static bool IsTaken { get; private set; }

    // Open for as long as the process lives, however it ends.
    private static FileStream? Claimed { get; set; }

    public static bool Has(string name) => File.Exists(FullPath(name));

    /// <summary>Takes the folder for this process, and clears away what killed ones left half written.</summary>
    public static void Claim()
    {
        Claimed?.Dispose();
        try
        {
            Directory.CreateDirectory(Path);

            // In a folder that was copied it may be read-only.
            var mark = new FileInfo(FullPath("in-use"));
            var access = mark is { Exists: true, IsReadOnly: true } ? FileAccess.Read : FileAccess.ReadWrite;
            Claimed = mark.Open(FileMode.OpenOrCreate, access, FileShare.None);
            EnumerationOptions nearby = new() { RecurseSubdirectories = true, MaxRecursionDepth = 1, IgnoreInaccessible = true };
            foreach (var file in Directory.GetFiles(Path, "*.new", nearby).Where(static file => Draft().IsMatch(file)))
                File.Delete(file);
            IsTaken = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            IsTaken = InUse.Contains(fault.HResult);
            Log.Once(LogLevel.Warning, IsTaken ? $"Another game is open and saves in {Path}, so this one doesn't" : fault.Message);
        }
    }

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
    public static bool Write(string name, string text, bool keepsOld = false) => !IsTaken && Try("write", name, () =>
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

    [GeneratedRegex(@"\.(json|sav)\.\d+\.new$")]
    private static partial Regex Draft();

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
