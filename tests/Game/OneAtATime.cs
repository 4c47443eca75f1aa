// The engine keeps its clock and its world in static state, as the game does, so tests take turns.
[assembly: Xunit.CollectionBehavior(Xunit.CollectionBehavior.CollectionPerAssembly, DisableTestParallelization = true)]
