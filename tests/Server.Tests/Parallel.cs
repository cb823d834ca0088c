using Xunit.Sdk;
using Xunit.v3;

// The engine's loop and the protocol's client exist once a process.
[assembly: Parallelization(Mode = ParallelMode.None)]
