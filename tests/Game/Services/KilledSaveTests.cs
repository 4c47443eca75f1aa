/*
 * Kills a second process in the middle of saving and checks that the save can still be read. Main
 * is that process: it adds one coin, saves and prints the total, for ever. SaveUntilKilled starts
 * it on the same folder and returns the last total it printed.
 */
using System.Diagnostics;
using System.Globalization;

namespace Game.Tests;

public class KilledSaveTests
{
    private const int Kills = 6;

    /// <summary>What the test project does when it is started as a program: it saves for ever, and says what it has saved.</summary>
    private static void Main(string[] folder)
    {
        DataFolder.Path = folder[0];
        while (true)
        {
            PlayerData.Data.AddCurrency(PlayerId.PlayerOne, 1);
            PlayerData.SaveCurrentFile();
            Console.WriteLine(PlayerData.Data.GetCurrency(PlayerId.PlayerOne));
        }
    }

    [Fact]
    public void AKilledGameLeavesTheOldSaveOrTheNewOne()
    {
        using var folder = new SaveFolder();
        using var log = new LogListener();
        for (var kill = 0; kill < Kills; kill++)
        {
            var saved = SaveUntilKilled();
            folder.Restart();
            // The total is printed after the save, so a kill between the two leaves one more than
            // was read: 41 printed, 42 stored.
            Assert.InRange(PlayerData.Data.GetCurrency(PlayerId.PlayerOne), saved, saved + 1);
        }
        Assert.Empty(log.Lines);
    }

    private static int SaveUntilKilled()
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledSaveTests).Assembly.Location, DataFolder.Path])
        {
            RedirectStandardOutput = true,
        })!;
        // Waiting for the first line makes sure that one save is complete before the kill.
        var saved = game.StandardOutput.ReadLine();
        Thread.Sleep(Random.Shared.Next(20));
        game.Kill();
        // Totals printed before the kill may still be in the pipe, and the last one counts.
        while (game.StandardOutput.ReadLine() is { } line)
            saved = line;
        game.WaitForExit();
        return int.Parse(saved!, CultureInfo.InvariantCulture);
    }
}
