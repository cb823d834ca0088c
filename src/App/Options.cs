using System.Globalization;

namespace Velda.App;

/// <summary>What the command line says.</summary>
sealed record Options
{
    public const string Usage = """
        --size WxH        the window's size, such as 576x1024
        --data FOLDER     where saves and downloads go (300 MB), instead of the user's own data folder
        --peers FOLDER    where the servers keep their players, for several data folders that share them
        --server URL      another game server than the local one
        --scene NAME      one scene by itself; "Servers" chooses a server or empties the device
        --dev             the developers' menu over every screen, and the log
        --trace           a line for every scene and dialog that is ready, and the log
        --content FOLDER  what the content build wrote
        """;

    const int SmallestSide = 144, LargestSide = 8192;

    /// <summary>The folder that the content build wrote. A published program finds it in its own folder or beside that.</summary>
    public string Content { get; init; } = Array.Find(
        [Path.Join(AppContext.BaseDirectory, "content"), Path.Join(AppContext.BaseDirectory, "..", "content")],
        // Published into the project's own folder, it has beside it what the content build reads.
        static folder => Directory.Exists(Path.Join(folder, "cdn"))) ?? "build/content";

    /// <summary>Where saves and downloads go; null for the user's own application data.</summary>
    public string? Data { get; init; }

    /// <summary>Where the local servers keep their players, for several devices that share them; null for the data folder.</summary>
    public string? Peers { get; init; }

    /// <summary>Another game server than the local one.</summary>
    public string? Server { get; init; }
    public (int Width, int Height)? Size { get; init; }

    /// <summary>A scene to look at by itself, instead of the game.</summary>
    public string? Scene { get; init; }

    /// <summary>Writes a line for every scene and every dialog that has become ready.</summary>
    public bool Trace { get; init; }

    /// <summary>Lays the developers' menu over every screen.</summary>
    public bool Dev { get; init; }

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            options = arguments[i] switch
            {
                "--trace" => options with { Trace = true },
                "--dev" => options with { Dev = true },
                "--content" => options with { Content = Next() },
                "--data" => options with { Data = ParseFolder(Next()) },
                "--peers" => options with { Peers = ParseFolder(Next()) },
                "--server" => options with { Server = ParseAddress(Next()) },
                "--scene" => options with { Scene = Next() },
                "--size" => options with { Size = ParseSize(Next()) },
                var other => throw new ArgumentException($"\"{other}\" is unknown. There are:\n{Usage}"),
            };

            string Next() => ++i < arguments.Length ? arguments[i] : throw new ArgumentException($"{arguments[i - 1]} needs a value.");
        }
        return options;
    }

    static string ParseFolder(string text)
    {
        if (text == "") throw new ArgumentException("The folder's name is empty.");
        if (File.Exists(text)) throw new ArgumentException($"\"{text}\" exists, and is no folder.");
        try
        {
            return Directory.CreateDirectory(text).FullName;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new ArgumentException($"No folder can be made at \"{text}\".");
        }
    }

    static string ParseAddress(string text) => Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
        ? text
        : throw new ArgumentException($"\"{text}\" is no address such as http://127.0.0.1:4000.");

    static (int, int) ParseSize(string text) => text.Split('x').Select(ParseSide).ToArray() is [{ } width, { } height]
        ? (width, height)
        : throw new ArgumentException($"\"{text}\" is no size such as 576x1024, with sides from {SmallestSide} to {LargestSide}.");

    static int? ParseSide(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var side) && side is >= SmallestSide and <= LargestSide ? side : null;
}
