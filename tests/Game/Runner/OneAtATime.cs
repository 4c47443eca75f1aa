// The engine keeps its clock and its world in static state, as the game does, so within one process tests take turns.
[assembly: Xunit.CollectionBehavior(Xunit.CollectionBehavior.CollectionPerAssembly, DisableTestParallelization = true)]
[assembly: Xunit.TestFramework("Game.Tests.SeveralProcesses", "Game.Tests")]
