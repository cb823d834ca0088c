using System.Diagnostics;

namespace DvkLibrary;

/// <summary>Starts other programs.</summary>
public static class ProcessUtils
{
    /// <summary>The arguments as people read them; <see cref="Start"/> hands them over one by one.</summary>
    public static string CreateArguments(params object[]? args) => (args ?? []).Select(arg => $"\"{arg}\"").ConcatWith(" ");

    public static Process? Start(string fileName, params object[]? args) =>
        Process.Start(fileName, (args ?? []).Select(arg => arg.ToString() ?? ""));
}

/// <summary>The circumstances in which the program was started.</summary>
public static class EnvironmentUtils
{
    /// <summary>The program itself comes first.</summary>
    public static string[] CommandLineArgs => Environment.GetCommandLineArgs();
}
