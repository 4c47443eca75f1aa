namespace Game.Tests;

/// <summary>A whole fight without a window, from the curtain to what follows it, in a fraction of its time.</summary>
internal sealed class Performance : IDisposable
{
    private readonly SaveFolder folder = new();
    private readonly LogListener log = new();
    private readonly Understudy[] cast;

    public Performance(Levels level, Level.Mode mode, int players = 1, int seed = 1, Func<IEnumerable<Rect>>? announced = null)
    {
        Chance.Seed(seed);
        Playbill.Post();
        Scene.LoadsInBackground = false;
        Level.SetCurrentMode(mode);
        PlayerManager.Seat(players);
        cast = announced is null ? [] : [.. Enumerable.Range(0, players).Select(player => new Understudy((PlayerId)player, announced))];
        Scene.Load(LevelProperties.GetLevelScene(level));
    }

    public IEnumerable<string> Errors => log.Lines.Where(static line => line.StartsWith("Error", StringComparison.Ordinal));

    /// <summary>What the boss became, one after another.</summary>
    public IEnumerable<string> Phases =>
        log.Lines.Select(static line => line.Split("STATE: ")).Where(static parts => parts.Length > 1).Select(static parts => parts[^1]);

    /// <returns>Whether it came about in time.</returns>
    public bool PlayUntil(Func<bool> happens, float seconds = 240)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end;)
        {
            foreach (var player in cast)
                player.Act();
            World.Advance();
            if (happens())
                return true;
        }
        return false;
    }

    public void Dispose()
    {
        log.Dispose();
        folder.Dispose();
    }
}
