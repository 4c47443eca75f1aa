namespace Stage;

/// <summary>A fault in one component must not stop the others, nor fill the log when it comes back every frame.</summary>
internal static class Fault
{
    public static void Report(object where, string during, Exception fault)
    {
        var top = fault.StackTrace?.Split('\n')
            .FirstOrDefault(static line => !line.Contains("at System.", StringComparison.Ordinal))?.Trim();
        Log.Once(LogLevel.Error, $"{fault.GetType().Name} in {during} of {where}: {fault.Message} {top}");
    }
}
