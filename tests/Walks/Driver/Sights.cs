namespace Velda.Walks;

/// <summary>What a walk photographs.</summary>
/// <param name="Stops">Only these, twice as fine, and after the last the walk ends; none for all.</param>
sealed record Sights(params string[] Stops)
{
    public const string Option = "--look";

    /// <summary>Stands between a walk and one of its stops on the command line.</summary>
    public const char Separator = ':';

    public static readonly Sights All = new();

    public bool AreAll => Stops.Length == 0;

    public string[] ToArguments() => [Option, .. Stops];

    public static Sights? From(string[] arguments) => arguments is [Option, .. var stops] ? new(stops) : null;
}
