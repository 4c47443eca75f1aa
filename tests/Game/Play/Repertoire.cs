namespace Game.Tests;

internal static class Repertoire
{
    /// <summary>All that the game has. Asked for between tests: it clears the stage.</summary>
    public static string[] Scenes => field ??= Find();

    private static string[] Find()
    {
        using var log = new LogListener();
        using var folder = new SaveFolder();
        Playbill.Post();
        return [.. Scene.Names.Distinct()];
    }
}
