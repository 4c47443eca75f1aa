/*
 * Checks that texts survive a restart, that damaged files are kept, and that one game at a time
 * owns the data folder. Each test works in its own temporary folder, and Restart makes TextStore
 * forget its memory so that the next read comes from disk.
 */
using System.Text;

namespace Stage.Tests;

public sealed class TextStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public TextStoreTests()
    {
        Log.Reset();
        DataFolder.Path = folder;
    }

    /// <summary>
    /// Hides the framework's File class within this class, which is why that one is written out as
    /// System.IO.File.
    /// </summary>
    private string File => Path.Combine(folder, "settings.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>As if the process had ended and begun again.</summary>
    private void Restart()
    {
        // Asking for a key under another path makes TextStore let go of what it held for the old
        // one.
        DataFolder.Path = Path.GetTempPath() + Path.GetRandomFileName();
        Assert.False(TextStore.Has("any"));
        DataFolder.Path = folder;
    }

    [Fact]
    public void TextsOutliveTheRun()
    {
        var text = "{\"name\":\"Zoë \\ 漢字\"}\r\n\0\u2028";
        TextStore.Set("a", text);
        TextStore.Set("b", "");
        TextStore.Flush();
        TextStore.Set("a", "never flushed");

        Restart();
        Assert.Equal(text, TextStore.Get("a"));
        // Get gives an empty text for unknown keys too, so only Has tells "b" from "c".
        Assert.True(TextStore.Has("b"));
        Assert.Equal("", TextStore.Get("c"));
        // A brace as the first byte shows that no byte order mark was written; the single file
        // below shows that no draft was left.
        Assert.Equal((byte)'{', System.IO.File.ReadAllBytes(File)[0]);
        Assert.Single(Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":\"1\",")]
    [InlineData("[1]")]
    [InlineData("{\"a\":1}")]
    public void ADamagedFileIsKeptAside(string damaged)
    {
        // The second round brings the same damage again, and the copy kept in the first must not
        // be overwritten.
        for (var times = 1; times <= 2; times++)
        {
            Restart();
            System.IO.File.WriteAllText(File, damaged);
            Assert.Equal("", TextStore.Get("a"));
            TextStore.Set("a", "2");
            TextStore.Flush();
            Assert.Equal(times, Directory.GetFiles(folder, "*.kept*").Count(kept => System.IO.File.ReadAllText(kept) == damaged));
        }
        Restart();
        Assert.Equal("2", TextStore.Get("a"));
    }

    [Fact]
    public void OnlyOneGameWritesAndClearsAwayHalfWrittenFiles()
    {
        // Drafts carry a number before ".new"; "notes.new" has none and must stay.
        string[] drafts = ["settings.json.12.new", "Saves/slot.sav.7.new"], others = ["in-use", "notes.new", "settings.json.12.kept"];
        Directory.CreateDirectory(Path.Combine(folder, "Saves"));
        foreach (var name in drafts.Concat(others))
            System.IO.File.WriteAllText(Path.Combine(folder, name), "");

        // Holding the lock file open without sharing plays the part of another running game.
        using (System.IO.File.Open(Path.Combine(folder, "in-use"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            DataFolder.Claim();
        Assert.Equal((true, false), (DataFolder.IsTaken, DataFolder.Write("a", "1")));

        DataFolder.Claim();
        Assert.Equal((false, true), (DataFolder.IsTaken, DataFolder.Write("a", "1")));
        Assert.Equal(["a", .. others], Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void AFolderThatCannotBeWrittenIsNoFault()
    {
        System.IO.File.WriteAllText(File, "a file, not a folder");
        DataFolder.Path = File;
        TextStore.Set("a", "1");
        TextStore.Flush();
        // The text is still served from memory although it could not be written, and the failure
        // is logged once.
        Assert.Equal("1", TextStore.Get("a"));
        Assert.Equal(1, Log.ErrorCount);
    }
}
