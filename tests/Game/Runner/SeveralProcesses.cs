using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Game.Tests;

/// <summary>
/// Deals a long run of tests out to a process for each core. A short one, as under a filter, stays in this process, and so does any
/// under a debugger or with DOTNET_PROCESSOR_COUNT=1.
/// </summary>
public sealed class SeveralProcesses(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    // A class stays together, for its pictures and its compiled code; only long tables are cut.
    private const int MostCasesInBatch = 12;

    // A process needs some seconds to warm up, so it must have this many light batches to do, or one that plays levels.
    private const int BatchesPerProcess = 8;

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private static int Weight(IXunitTestCase[] batch) =>
        batch[0].TestMethod.TestClass.Class.ToRuntimeType().GetCustomAttribute<PlaysLongAttribute>() switch
        {
            null => 1,
            { IsLongest: false } => BatchesPerProcess,
            _ => BatchesPerProcess + 1,
        };

    private sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(name, sources, diagnostics)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> testCases, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var discoverer = CreateDiscoverer();
            using var dealer =
                new Dealer(TestAssembly, testCases, DiagnosticMessageSink, results, options) { Write = discoverer.Serialize };
            await dealer.RunAsync();
        }
    }

    private sealed class Dealer(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> cases, IMessageSink diagnostics, IMessageSink results,
        ITestFrameworkExecutionOptions options) : XunitTestAssemblyRunner(assembly, cases, diagnostics, results, options)
    {
        private readonly RunSummary summary = new();
        private readonly Lock gate = new();

        public required Func<ITestCase, string> Write { get; init; }

        protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus bus, CancellationTokenSource cancellation)
        {
            var batches = new ConcurrentQueue<IXunitTestCase[]>(TestCases
                .GroupBy(static test => test.TestMethod.TestClass.Class.Name)
                .SelectMany(static tests => tests.Chunk(MostCasesInBatch))
                .OrderByDescending(Weight));
            var processes = Math.Min(Environment.ProcessorCount, batches.Sum(Weight) / BatchesPerProcess);
            if (processes < 2 || Debugger.IsAttached)
                return await base.RunTestCollectionsAsync(bus, cancellation);

            await Task.WhenAll(Enumerable.Range(0, processes).Select(_ => Task.Factory.StartNew(Deal, TaskCreationOptions.LongRunning)));
            return summary;

            void Deal()
            {
                using var worker = new Worker();
                while (!cancellation.IsCancellationRequested && batches.TryDequeue(out var batch))
                    foreach (var test in batch)
                        if (!Tell(bus, test, worker.Run(Write(test), test.DisplayName)))
                            cancellation.Cancel();
            }
        }

        /// <returns>Whether the run is to go on.</returns>
        private bool Tell(IMessageBus bus, IXunitTestCase testCase, Verdict[] verdicts)
        {
            var sum = new RunSummary
            {
                Total = verdicts.Length,
                Failed = verdicts.Count(static verdict => verdict.Failure is not null),
                Skipped = verdicts.Count(static verdict => verdict.SkipReason is not null),
                Time = verdicts.Sum(static verdict => verdict.Seconds),
            };
            lock (gate)
            {
                summary.Aggregate(sum);
                bus.QueueMessage(new TestCaseStarting(testCase));
                foreach (var (name, seconds, output, skipReason, failure) in verdicts)
                {
                    var test = new XunitTest(testCase, name);
                    bus.QueueMessage(new TestStarting(test));
                    bus.QueueMessage(
                        failure is var (types, messages, traces, parents)
                        ? new TestFailed(test, seconds, output, types, messages, traces, parents)
                        : skipReason is not null ? new TestSkipped(test, skipReason)
                        : new TestPassed(test, seconds, output));
                    bus.QueueMessage(new TestFinished(test, seconds, output));
                }
                return bus.QueueMessage(new TestCaseFinished(testCase, sum.Time, sum.Total, sum.Failed, sum.Skipped));
            }
        }
    }
}

/// <summary>Its tests take seconds: they are dealt out first, and are worth a process of their own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PlaysLongAttribute : Attribute
{
    /// <summary>The whole run waits for it, so it begins before all others.</summary>
    public bool IsLongest { get; init; }
}
