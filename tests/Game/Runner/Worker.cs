/*
 * Runs xunit test cases in a child process, so that a crash or a hang costs one test and not the
 * whole run. In the parent, Run starts a child when there is none, writes one serialized test case
 * to its input and waits for one line of JSON. In the child, Serve runs the case, gathers its
 * results in a Verdicts bus and answers. One line must come back for each line sent, or later
 * answers would be matched to the wrong tests.
 */
using System.Diagnostics;
using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Game.Tests;

internal sealed record Failure(string[] Types, string[] Messages, string[] Traces, int[] Parents);

internal sealed record Verdict(string Name, decimal Seconds, string Output, string? SkipReason, Failure? Failure);

/// <summary>Another process that runs test cases: a line goes in for each, and a line with its verdicts comes back.</summary>
internal sealed class Worker : IDisposable
{
    public const string Flag = "--worker";

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    private Process? process;
    private Task<string>? lastWords;

    /// <summary>The other process's side.</summary>
    public static void Serve()
    {
        var answers = Console.Out;
        // Whatever a test prints here would reach the parent as an answer, so the real output is
        // kept aside before the console is silenced.
        Console.SetOut(TextWriter.Null);
        using var executor = new XunitTestFrameworkExecutor(typeof(Worker).Assembly.GetName(), new NoSources(), new NullMessageSink());
        while (Console.ReadLine() is { } line)
        {
            var (bus, test) = (new Verdicts(), (IXunitTestCase)executor.Deserialize(line));
            using var cancellation = new CancellationTokenSource();
            new XunitTestCollectionRunner(
                    test.TestMethod.TestClass.TestCollection, [test], new NullMessageSink(), bus,
                    new DefaultTestCaseOrderer(new NullMessageSink()), new ExceptionAggregator(), cancellation)
                .RunAsync().GetAwaiter().GetResult();
            answers.WriteLine(JsonSerializer.Serialize(bus.All));
        }
    }

    /// <summary>A test that kills its process, or never returns, fails alone: the next gets a new one.</summary>
    public Verdict[] Run(string testCase, string name)
    {
        if (process is null)
        {
            process = Process.Start(new ProcessStartInfo("dotnet", [typeof(Worker).Assembly.Location, Flag])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            // Read from the start, since a child that fills the error pipe would block if nobody
            // emptied it.
            lastWords = process.StandardError.ReadToEndAsync();
        }
        process.StandardInput.WriteLine(testCase);
        var answer = process.StandardOutput.ReadLineAsync();
        // A null line means that the output was closed, as when the child dies; a false Wait means
        // that the time ran out.
        if (answer.Wait(Patience) && answer.Result is { } line)
            return JsonSerializer.Deserialize<Verdict[]>(line)!;

        var what = answer.IsCompleted ? "Its process died." : $"It did not return in {Patience.TotalMinutes} minutes.";
        process.Kill(entireProcessTree: true);
        // The error text is complete only once its stream closes, so this must come after the
        // kill, or a hung child would block it.
        var words = lastWords!.Result.Split('\n').SkipWhile(static line => line.StartsWith("warning", StringComparison.Ordinal)).Take(30);
        process.Dispose();
        process = null;
        return [new(name, 0, "", null, new([nameof(Worker)], [string.Join('\n', [what, .. words])], [""], [-1]))];
    }

    public void Dispose()
    {
        // The end of its input makes ReadLine return null in Serve, so the child can leave its
        // loop by itself before it is killed.
        process?.StandardInput.Close();
        if (process?.WaitForExit(TimeSpan.FromSeconds(10)) == false)
            process.Kill(entireProcessTree: true);
        process?.Dispose();
    }

    private sealed class Verdicts : IMessageBus
    {
        public List<Verdict> All { get; } = [];

        public bool QueueMessage(IMessageSinkMessage message)
        {
            // Failures also arrive outside a test's result, as from a cleanup. Those get a verdict
            // of their own, named after the message type.
            var failure = message is IFailureInformation fault
                ? new Failure(fault.ExceptionTypes, fault.Messages, fault.StackTraces, fault.ExceptionParentIndices)
                : null;
            if (message is ITestResultMessage result)
                All.Add(new(result.Test.DisplayName, result.ExecutionTime, result.Output, (result as ITestSkipped)?.Reason, failure));
            else if (failure is not null)
                All.Add(new(message.GetType().Name, 0, "", null, failure));
            return true;
        }

        public void Dispose() { }
    }

    private sealed class NoSources : LongLivedMarshalByRefObject, ISourceInformationProvider
    {
        public ISourceInformation GetSourceInformation(ITestCase testCase) => new SourceInformation();

        public void Dispose() { }
    }
}
