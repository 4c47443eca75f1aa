namespace Game.Tests;

/// <summary>Keeps what the game logs while a test runs.</summary>
public sealed class LogListener : IDisposable
{
    private readonly Action<LogLevel, string> before = Log.Sink;

    public List<string> Lines { get; } = [];

    public LogListener() => Log.Sink = (level, line) => Lines.Add($"{level}: {line}");

    public void Dispose() => Log.Sink = before;
}
