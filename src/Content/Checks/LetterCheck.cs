using System.Text;
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>Every letter that is written in the sources is in the fonts that ship with the game, which opens no others.</summary>
sealed class LetterCheck : ContentCheck
{
    static readonly HashSet<string> s_texts = [".csv", ".scene", ".template", ".story", ".words", ".html"];

    protected override void Run()
    {
        Font[] fonts = [Font.Regular, Font.Bold, Font.Heavy];
        var known = new HashSet<Rune>();
        foreach (var file in Directory.EnumerateFiles(Sources, "*", SearchOption.AllDirectories))
        {
            if (!s_texts.Contains(Path.GetExtension(file))) continue;
            foreach (var letter in File.ReadAllText(file).EnumerateRunes())
            {
                if (letter.Value <= ' ' || !known.Add(letter) || Array.TrueForAll(fonts, font => font.CanShow(letter.Value))) continue;
                Faults.Add(file, $"the fonts in content/fonts lack the letter \"{letter}\" (U+{letter.Value:X4})");
            }
        }
    }
}
