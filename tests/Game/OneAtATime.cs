// The engine keeps its clock and its world in static state, as the game does, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
