using System.Text;
using SkiaSharp;
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>Every letter that is written in the sources is in a font that ships with the game: players may have no other.</summary>
sealed class LetterCheck : ContentCheck
{
    static readonly HashSet<string> s_texts = [".csv", ".scene", ".template", ".story", ".words", ".html"];

    protected override void Run()
    {
        var fonts = Directory.GetFiles(Path.Combine(Sources, "fonts")).Where(FontFiles.IsFont)
            .Select(file => new SKFont(SKTypeface.FromFile(file))).ToArray();
        var known = new HashSet<Rune>();
        foreach (var file in Directory.EnumerateFiles(Sources, "*", SearchOption.AllDirectories))
        {
            if (!s_texts.Contains(Path.GetExtension(file))) continue;
            foreach (var letter in File.ReadAllText(file).EnumerateRunes())
            {
                if (letter.Value <= ' ' || !known.Add(letter) || Array.Exists(fonts, font => font.ContainsGlyph(letter.Value))) continue;
                Faults.Add(file, $"no font in content/fonts has the letter \"{letter}\" (U+{letter.Value:X4})");
            }
        }
    }
}
