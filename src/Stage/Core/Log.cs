namespace Stage;

public enum LogLevel
{
    Information,
    Warning,
    Error,
}

/// <summary>The game's one log. It never throws and never stops play.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Said = [];

    /// <summary>How many errors were logged since the process (or the test) began.</summary>
    public static int ErrorCount { get; private set; }

    /// <summary>Where lines go; tests listen here, the console is the default.</summary>
    public static Action<LogLevel, string> Sink { get; set; } = WriteToConsole;

    public static void Info(string message, object? context = null) => Write(LogLevel.Information, message, context);

    public static void Warning(string message, object? context = null) => Write(LogLevel.Warning, message, context);

    public static void Error(string message, object? context = null) => Write(LogLevel.Error, message, context);

    /// <summary>For faults that come back every frame: the first is worth a line, the rest are noise.</summary>
    public static void Once(LogLevel level, string message, object? context = null)
    {
        lock (Gate)
            if (!Said.Add(message + context))
                return;
        Write(level, message, context);
    }

    public static void Reset()
    {
        lock (Gate)
        {
            Said.Clear();
            ErrorCount = 0;
        }
    }

    private static void Write(LogLevel level, string message, object? context)
    {
        lock (Gate)
        {
            if (level == LogLevel.Error)
                ErrorCount++;
            Sink(level, context is null ? message : $"{message} ({context})");
        }
    }

    private static void WriteToConsole(LogLevel level, string line)
    {
        var output = level == LogLevel.Information ? Console.Out : Console.Error;
        output.WriteLine(level == LogLevel.Information ? line : $"{level.ToString().ToLowerInvariant()}: {line}");
    }
}
