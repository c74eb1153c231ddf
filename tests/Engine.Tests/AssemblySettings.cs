// The loop and its clock are one for the process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
