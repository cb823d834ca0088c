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
        return Paint(Width, Height, easel =>
        {
            float foot = Math.Max(character.Stance.Left.Ankle.Y, character.Stance.Right.Ankle.Y) + 122;
            easel.Placed(Width / 2f, Ground - foot * Scale, 0, Scale, Scale, () => new Figure(character, mood).Draw(easel));
        });
    }

    static SKBitmap BustUp(Character character, Mood mood)
    {
        const int size = 768;
        const float scale = 1.45f;
        return Paint(size, size, easel => easel.Placed(size / 2f, 300, 0, scale, scale, () => new Figure(character, mood).Draw(easel)), rim: 4);
    }

    /// <summary>Paints and lights a picture; the origin is its upper left corner.</summary>
    static SKBitmap Paint(int width, int height, Action<Easel> draw, float rim = 2.2f)
    {
        using SKBitmap flat = Baking.Bake(width + 2 * Finish.Margin, height + 2 * Finish.Margin, 1, canvas =>
        {
            using var easel = new Easel(canvas);
            easel.Placed(Finish.Margin, Finish.Margin, 0, 1, 1, () => draw(easel));
        });
        return Finish.Lit(flat, rim);
    }
}
