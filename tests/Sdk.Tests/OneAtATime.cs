// The game has one save, one clock and one preference store: tests that use them cannot run side by side.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
