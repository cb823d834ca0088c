using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Sounds;
using Velda.Engine;

namespace Velda.Content.Movies;

/// <summary>Reads a film written as text.</summary>
/// <remarks>
/// <code>
/// size     1024 576
/// seconds  30
/// sound    bgm_main 6.4                   a piece of music, from that second on
/// picture  sky  bg_title_sky              an asset; "black", "white" and "red" are there already
/// words    moon 42 月が紅く染まる夜          golden letters of that size
///
/// layer sky                              "layer glow add" brightens what is behind
/// 0   y 0   scale 1.2 alpha 0            second, then what changes; scale 1 fills the width
/// 2   alpha 1
/// 30  y -60 scale 1.4 soft               "soft": the way here begins and ends gently
/// </code>
/// </remarks>
sealed class MovieReader
{
    const int WordsPerEm = 2;

    /// <summary>A window as narrow as a phone shows this much of a film's width, for each unit of its height.</summary>
    const float NarrowWindow = 9f / 16;

    const double FadeIn = 0.3;
    const double FadeOut = 2.5;

    readonly Func<string, byte[]> m_openPicture;
    readonly string m_sounds;
    readonly List<byte[]> m_pictures = [];
    readonly Dictionary<string, (int Index, int Width)> m_names = [];
    readonly List<MovieLayer> m_layers = [];
    int m_width;
    int m_height;
    float m_seconds;
    SoundWave? m_sound;

    MovieReader(Func<string, byte[]> openPicture, string sounds)
    {
        (m_openPicture, m_sounds) = (openPicture, sounds);
        AddPicture("black", Plain(SKColors.Black));
        AddPicture("white", Plain(SKColors.White));
        AddPicture("red", Plain(Palette.Crimson));
    }

    /// <param name="openPicture">Gives the encoded picture of an asset.</param>
    /// <param name="sounds">The folder with the scores.</param>
    public static Movie Read(string file, Func<string, byte[]> openPicture, string sounds)
    {
        var reader = new MovieReader(openPicture, sounds);
        var number = 0;
        try
        {
            foreach (var text in File.ReadLines(file))
            {
                number++;
                var line = text.Split('#')[0].Trim();
                if (line != "") reader.ReadLine(line, line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
            }
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException or ArgumentException)
        {
            throw new FormatException($"{file}:{number}: {e.Message}", e);
        }
        return new Movie(reader.m_width, reader.m_height, reader.m_seconds, reader.m_pictures, reader.m_layers, reader.m_sound);
    }

    void ReadLine(string line, string[] words)
    {
        switch (words[0])
        {
            case "size": (m_width, m_height) = (int.Parse(words[1]), int.Parse(words[2])); break;
            case "seconds": m_seconds = Number(words[1]); break;
            case "sound": m_sound = Record(words[1], Number(words[2])); break;
            case "picture": AddPicture(words[1], m_openPicture(words[2])); break;
            case "words": AddPicture(words[1], Write(line[line.IndexOf(words[3], StringComparison.Ordinal)..], Number(words[2]))); break;
            case "layer":
                m_layers.Add(new MovieLayer(m_names[words[1]].Index, words.Contains("add"), new List<MovieKey>()));
                m_layerPicture = words[1];
                break;
            default: ReadKey(words); break;
        }
    }

    string m_layerPicture = "";

    /// <summary>What a key doesn't say stays as it was.</summary>
    void ReadKey(string[] words)
    {
        var keys = (List<MovieKey>)m_layers[^1].Keys;
        var unit = (float)m_width / m_names[m_layerPicture].Width;
        var key = (keys.Count > 0 ? keys[^1] : new MovieKey(0, Vector2.Zero, unit, 0, 1, false)) with
        {
            Time = Number(words[0]),
            IsSoft = false
        };
        for (var i = 1; i < words.Length; i++)
            key = words[i] switch
            {
                "x" => key with { Place = key.Place with { X = Number(words[++i]) } },
                "y" => key with { Place = key.Place with { Y = Number(words[++i]) } },
                "scale" => key with { Scale = Number(words[++i]) * unit },
                "turn" => key with { Turn = Number(words[++i]) },
                "alpha" => key with { Alpha = Number(words[++i]) },
                "soft" => key with { IsSoft = true },
                var other => throw new FormatException($"\"{other}\" has no meaning here"),
            };
        keys.Add(key);
    }

    void AddPicture(string name, byte[] encoded)
    {
        using var codec = SKCodec.Create(new MemoryStream(encoded)) ?? throw new FormatException($"{name} is no picture");
        m_names.Add(name, (m_pictures.Count, codec.Info.Width));
        m_pictures.Add(encoded);
    }

    static byte[] Plain(SKColor color)
    {
        using var bitmap = new SKBitmap(16, 16);
        bitmap.Erase(color);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    byte[] Write(string text, float size)
    {
        var spacing = size * 0.12f;
        using (var letters = Lettering.Outline(text, 0, 0, size, spacing: spacing))
            if (letters.Bounds.Width > m_height * NarrowWindow) throw new FormatException($"\"{text}\" is wider than the picture");

        using var bitmap = Baking.Bake(m_width, size * WordsPerEm, 1.5f,
            canvas => canvas.GoldLabel(text, m_width / 2f, size * 1.3f, size, spacing: spacing));
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    SoundWave Record(string piece, float from)
    {
        var score = ScoreReader.Read(Path.Combine(m_sounds, "music", piece + ".score"));
        var whole = ScorePlayer.Render(score).Sound;
        var cut = new StereoSound(StereoSound.FramesOf(m_seconds));
        cut.Add(whole, -StereoSound.FramesOf(from), whole.Frames, 1f, 1f);
        Mastering.Finish(cut, score.Loudness);
        cut.FadeStart(FadeIn);
        cut.FadeEnd(FadeOut);
        return ScorePlayer.Encode(cut);
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
