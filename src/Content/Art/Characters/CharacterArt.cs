using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The pictures there are of every character.</summary>
public enum CharacterPicture
{
    FullBody,
    BadCondition,
    BustUp,
}

/// <summary>Draws the characters of the game.</summary>
public static class CharacterArt
{
    const int Width = 900, Height = 1400, Ground = 1376;
    const float Scale = .70f;

    public static IReadOnlyList<int> Ids { get; } = [.. Roster.All.Select(c => c.Id)];

    public static SKBitmap Draw(int id, CharacterPicture picture)
    {
        Character character = Roster.All.First(c => c.Id == id);
        return picture switch
        {
            CharacterPicture.BadCondition => FullBody(character, Mood.Hurt),
            CharacterPicture.BustUp => BustUp(character, character.Mood),
            _ => FullBody(character, character.Mood),
        };
    }

    static SKBitmap FullBody(Character character, Mood mood)
    {
        using SKBitmap flat = Paint(Width, Height, easel =>
        {
            float foot = Math.Max(character.Stance.Left.Ankle.Y, character.Stance.Right.Ankle.Y) + 122;
            easel.Placed(Width / 2f, Ground - foot * Scale, 0, Scale, Scale, () => new Figure(character, mood).Draw(easel));
        });
        return Finish.Lit(flat);
    }

    static SKBitmap BustUp(Character character, Mood mood)
    {
        const int size = 768;
        const float scale = 1.45f;
        using SKBitmap flat = Paint(size, size, easel => easel.Placed(size / 2f, 300, 0, scale, scale, () => new Figure(character, mood).Draw(easel)));
        return Finish.Lit(flat, 4);
    }

    internal static SKBitmap Paint(int width, int height, Action<Easel> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var easel = new Easel(canvas);
        canvas.Clear();
        draw(easel);
        return bitmap;
    }
}
