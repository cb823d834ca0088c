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
