using Bench;

foreach (var (what, value, unit) in StageBench.Measure().Concat(FightBench.Measure()).Concat(SoundBench.Measure()).Concat(PuppetBench.Measure()))
    Console.WriteLine($"{value,9:0.###} {unit,-5} {what}");
