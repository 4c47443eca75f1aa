/*
 * Measures the scenes named as arguments, ending with 1 after logged errors and 2 after bad words,
 * or runs the fixed benches when there are none.
 */
using Bench;

if (args.Length > 0)
{
    try
    {
        SceneBench.Run(args);
        return Log.ErrorCount > 0 ? 1 : 0;
    }
    catch (FormatException fault)
    {
        Console.Error.WriteLine(fault.Message);
        return 2;
    }
}

// These are iterators, so nothing is measured until the loop below asks, one bench after the
// other; FightBench has to stay first.
IEnumerable<(string What, double Value, string Unit)>[] benches =
    [FightBench.Measure(), StartBench.Measure(), StageBench.Measure(), PaceBench.Measure(), PuppetBench.Measure(), SoundBench.Measure()];
foreach (var (what, value, unit) in benches.SelectMany(static bench => bench))
    Console.WriteLine($"{value,9:0.###} {unit,-5} {what}");
return 0;
