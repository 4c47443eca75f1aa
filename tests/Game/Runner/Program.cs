namespace Game.Tests;

/// <summary>What the test project does when it is started as a program, by its own tests.</summary>
internal static class Program
{
    private static void Main(string[] words)
    {
        if (words is [Worker.Flag])
            Worker.Serve();
        else
            KilledSaveTests.SaveAgainAndAgain(words[0]);
    }
}
