using Bench;

IEnumerable<(string What, double Value, string Unit)>[] benches =
    [FightBench.Measure(), StartBench.Measure(), StageBench.Measure(), PaceBench.Measure(), PuppetBench.Measure(), SoundBench.Measure()];
foreach (var (what, value, unit) in benches.SelectMany(static bench => bench))
    Console.WriteLine($"{value,9:0.###} {unit,-5} {what}");
