/*
 * Runs a single walk in this process if the arguments start with WalkRunner.Inside, else passes
 * them to WalkRunner.Run.
 */
using Velda.Walks;

return args is [WalkRunner.Inside, var name, var device, var visit, .. var options]
    ? WalkRunner.RunHere(name, device, int.Parse(visit), Sights.From(options))
    : WalkRunner.Run([.. args.Except([Sights.Option])], args.Contains(Sights.Option));
