using System.Globalization;

namespace Velda.App;

/// <summary>What the command line says.</summary>
sealed record Options
{
    /// <summary>The folder that the content build wrote.</summary>
    public string Content { get; init; } = "build/content";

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

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            options = arguments[i] switch
            {
                "--trace" => options with { Trace = true },
                "--content" => options with { Content = Next() },
                "--data" => options with { Data = Path.GetFullPath(Next()) },
                "--peers" => options with { Peers = Path.GetFullPath(Next()) },
                "--server" => options with { Server = Next() },
                "--scene" => options with { Scene = Next() },
                "--size" => options with { Size = ParseSize(Next()) },
                var other => throw new ArgumentException($"\"{other}\" is unknown. There are --trace, --size WxH, --scene NAME, --data FOLDER, --peers FOLDER and --server URL."),
            };

            string Next() => ++i < arguments.Length ? arguments[i] : throw new ArgumentException($"{arguments[i - 1]} needs a value.");
        }
        return options;
    }

    static (int, int) ParseSize(string text)
    {
        var parts = text.Split('x');
        if (parts.Length == 2 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out var width)
            && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var height) && width > 0 && height > 0) return (width, height);
        throw new ArgumentException($"\"{text}\" is no size such as 576x1024.");
    }
}
