using Velda.Walks;

return args is [WalkRunner.Inside, var name, var device, var visit, .. var options]
    ? WalkRunner.RunHere(name, device, int.Parse(visit), options.Contains(WalkRunner.Look))
    : WalkRunner.Run([.. args.Except([WalkRunner.Look])], args.Contains(WalkRunner.Look));
