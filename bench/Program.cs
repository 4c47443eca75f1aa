using Bench;

foreach (var (what, value, unit) in FightBench.Measure().Concat(StageBench.Measure()).Concat(SoundBench.Measure()).Concat(PuppetBench.Measure()))
    Console.WriteLine($"{value,9:0.###} {unit,-5} {what}");
