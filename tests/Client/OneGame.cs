using Xunit.Sdk;
using Xunit.v3;

// One process runs one game, whose parts are found through their single instances.
[assembly: Parallelization(Mode = ParallelMode.None)]
