using System.Diagnostics;
using System.Globalization;

namespace Game.Tests;

public sealed class KilledSaveTests : IDisposable
{
    private const int Kills = 5;
    private const int LooksBeforeKill = 40;

    private readonly SaveFolder folder = new();
    private readonly LogListener log = new();

    public void Dispose()
    {
        log.Dispose();
        folder.Dispose();
    }

    /// <summary>In a process of its own: it saves again and again, and says what it has saved.</summary>
    internal static void SaveAgainAndAgain(string folder)
    {
        DataFolder.Path = folder;
        Log.Sink = static (_, line) => Console.Error.Write(line.Contains("FAILED") ? line : "");
        for (var i = 0; i < 20_000; i++)
        {
            PlayerData.Data.AddCurrency(PlayerId.PlayerOne, 1);
            PlayerData.SaveCurrentFile();
            World.Advance();
            Console.WriteLine(PlayerData.Data.GetCurrency(PlayerId.PlayerOne));
        }
    }

    /// <summary>What can be read at a moment is what a kill at that moment would leave, so there are many looks for each kill.</summary>
    [Fact]
    public void AKilledGameLeavesTheOldSaveOrTheNewOne()
    {
        for (var kill = 0; kill < Kills; kill++)
        {
            using var game = Start();
            var saved = Number(game.StandardOutput.ReadLine());
            for (var look = 0; look < LooksBeforeKill; look++)
                Assert.True(StoredMoney() >= saved);

            game.Kill();
            while (game.StandardOutput.ReadLine() is { } line)
                saved = Number(line);
            game.WaitForExit();
            Assert.InRange(StoredMoney(), saved, saved + 1);
        }
        Assert.All(log.Lines, line => Assert.StartsWith("Information", line));
    }

    [Fact]
    public void TwoGamesAtOnceCanBothSave()
    {
        using Process one = Start(), other = Start();
        for (var save = 0; save < 100; save++)
            Assert.True(one.StandardOutput.ReadLine() is not null && other.StandardOutput.ReadLine() is not null);
        one.Kill();
        other.Kill();
        // Where one gets in the other's way, it tries again.
        Assert.DoesNotContain("SAVE FAILED: ", one.StandardError.ReadToEnd() + other.StandardError.ReadToEnd());
    }

    private static Process Start() => Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledSaveTests).Assembly.Location, DataFolder.Path])
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;

    private static int Number(string? line) => int.Parse(line!, CultureInfo.InvariantCulture);

    private int StoredMoney()
    {
        folder.Restart();
        return PlayerData.Data.GetCurrency(PlayerId.PlayerOne);
    }
}
