using Xunit.Sdk;
using Xunit.v3;

// The engine's scenes, clock, random generator and data folder exist once a process.
[assembly: Parallelization(Mode = ParallelMode.None)]
