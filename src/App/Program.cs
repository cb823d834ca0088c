/*
 * Prints the usage when asked for help, or else parses the arguments and runs the game until its
 * window closes, turning what is thrown on the way into a message and an exit code: 2 for a bad
 * argument, 1 for other failures.
 */
using Velda.App;
using Velda.Engine;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(Options.Usage);
    return 0;
}
try
{
    new Application(Options.Parse(args)).Run();
    return 0;
}
catch (ArgumentException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 2;
}
catch (UnauthorizedAccessException exception)
{
    Console.Error.WriteLine($"{exception.Message}\nThe game needs a folder that it may write to: --data FOLDER chooses one.");
    return 1;
}
catch (IOException exception)
{
    // There is no display, the disk is full, or the content was not built.
    Console.Error.WriteLine(exception.Message);
    return 1;
}
catch (Exception exception)
{
    // GetBaseException gives back the exception itself when it wraps nothing, and then no cause is
    // added.
    var cause = exception.GetBaseException();
    Console.Error.WriteLine($"The game cannot go on: {exception.Message}{(cause == exception ? "" : $" ({cause.Message})")}");
    if (args.Contains("--trace") || args.Contains("--dev")) Console.Error.WriteLine(exception);
    return 1;
}
