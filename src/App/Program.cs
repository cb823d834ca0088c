using Velda.App;
using Velda.Engine;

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
    // The data folder cannot be written, or the content was not built.
    Console.Error.WriteLine(exception.Message);
    return 1;
}
