// The game keeps its state in one place for the whole program, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
