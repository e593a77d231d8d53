// One engine runs at a time, so its tests do too.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
