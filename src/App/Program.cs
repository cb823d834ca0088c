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
catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
{
    // There is no display, the data folder cannot be written, or the content was not built.
    Console.Error.WriteLine(exception.Message);
    return 1;
}
