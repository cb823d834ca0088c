using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Where a character stands in a picture: the place between the eyes, and the size.</summary>
readonly record struct Framing(int Width, int Height, float X, float Y, float Scale)
{
    /// <summary>Turns the whole figure, in degrees.</summary>
    public float Lean { get; init; }

    /// <summary>The square around the face that expressions exchange.</summary>
    public SKRectI Face
    {
        get
        {
            int half = (int)(118 * Scale);
            return SKRectI.Create((int)X - half, (int)(Y + 20 * Scale) - half, half * 2, half * 2);
        }
    }
}

/// <summary>Poses characters for their pictures.</summary>
static class Studio
{
    /// <summary>Head to foot; everyone stands on the same ground, as tall as they are.</summary>
    public static Framing Standing(Character character)
    {
        const int width = 900, height = 1400, ground = height - 24;
        const float crown = 170, shoe = 122, pixelsPerCentimetre = 7;
        float foot = Math.Max(character.Stance.Left.Ankle.Y, character.Stance.Right.Ankle.Y) + shoe,
            scale = character.Height * pixelsPerCentimetre / (crown + foot);
        return new(width, height, width / 2f, ground - foot * scale, scale);
    }

    /// <summary>The whole figure with the face always at the same place.</summary>
    public static readonly Framing Body = new(900, 1400, 450, 172, .70f);

    /// <summary>Down to the thighs, as people are seen in stories.</summary>
    public static readonly Framing Story = new(768, 1024, 384, 268, 1.12f);

    public static readonly Framing BustUp = new(768, 768, 384, 300, 1.45f);

    public static SKBitmap Paint(Character character, Mood mood, Framing framing) =>
        Paint(framing, SKRectI.Create(framing.Width, framing.Height), new Figure(character, mood).Draw);

    public static SKBitmap Bust(Character c) => Paint(c.AtPeace, c.Mood, BustUp);

    /// <summary>Only the face with its expression, soft at the edges, to be laid over a picture of the same framing.</summary>
    public static SKBitmap PaintFace(Character character, Mood mood, Framing framing)
    {
        SKBitmap face = Paint(framing, framing.Face, new Figure(character, mood).DrawHead);
        using var canvas = new SKCanvas(face);
        float half = face.Width / 2f;
        using var edge = SKShader.CreateRadialGradient(new(half, half), half, [SKColors.White, SKColors.White, SKColors.Transparent],
            [0, .82f, .98f], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = edge, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(paint);
        return face;
    }

    /// <summary>A part of a picture. It is drawn at its place in the whole: moved, its edges would be rounded to other pixels.</summary>
    static SKBitmap Paint(Framing framing, SKRectI part, Action<Easel> draw)
    {
        SKRectI room = SKRectI.Create(part.Left, part.Top, part.Width + 2 * Finish.Margin, part.Height + 2 * Finish.Margin);
        using SKBitmap sheet = Baking.Bake(room.Right, room.Bottom, 1, canvas =>
        {
            var easel = new Easel(canvas);
            canvas.ClipRect(room);
            easel.Placed(Finish.Margin + framing.X, Finish.Margin + framing.Y, framing.Lean, framing.Scale, framing.Scale,
                () => draw(easel));
        });
        using var flat = new SKBitmap();
        sheet.ExtractSubset(flat, room);
        return Finish.Lit(flat, 1.5f + framing.Scale, framing.Y + Finish.Top * framing.Scale - part.Top,
            framing.Y + Finish.Foot * framing.Scale - part.Top);
    }

    /// <summary>The outline of a picture in white.</summary>
    public static SKBitmap Silhouette(SKBitmap picture) => Baking.Bake(picture.Width, picture.Height, 1, canvas =>
    {
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = white };
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
    });

    /// <summary>A face on a ground in the character's colours, in a golden frame.</summary>
    public static void Icon(SKCanvas canvas, SKRect box, Character character, Mood mood)
    {
        float corner = box.Width * .16f, line = box.Width * .035f;
        using var frame = new SKPathBuilder();
        frame.AddRoundRect(SKRect.Inflate(box, -line, -line), corner, corner);
        using SKPath inside = frame.Detach();
        Tone main = character.Colours[Dye.Main], second = character.Colours[Dye.Second];
        canvas.Fill(inside, Ink.Down(box, (0, second.Shade), (1, main.Deep.Mix(Palette.Night, .5f))));
        canvas.Inside(inside, () =>
        {
            var easel = new Easel(canvas);
            float scale = box.Width / 288;
            easel.Placed(box.MidX, box.Top + box.Height * .5f, 0, scale, scale, () => new Figure(character, mood).Draw(easel));
        });
        canvas.Stroke(inside, line * 1.7f, Palette.DeepNight);
        canvas.Stroke(inside, line, Ink.Down(box, (0, Palette.PaleGold), (.5f, Palette.Gold), (1, Palette.Bronze)));
    }

    /// <summary>A character's name in gold, over a flourish in their colour.</summary>
    public static SKBitmap NameLogo(Character character) => Baking.Bake(640, 200, 1, canvas =>
    {
        Tone colour = character.Colours[Dye.Gem];
        float size = Math.Min(92, 560f / character.Name.Length);
        using (SKPath glow = Shape.Ellipse(320, 104, 280, 44)) canvas.Fill(glow, colour.Base.Fade(.55f), blur: 22);
        var easel = new Easel(canvas);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            easel.Line(5, Palette.Gold, (320 + side * 96, 158), (320 + side * 190, 150), (320 + side * 276, 164),
                (320 + side * 300, 142), (320 + side * 278, 136));
            easel.Line(2, Palette.PaleGold, (320 + side * 96, 168), (320 + side * 180, 166), (320 + side * 250, 176));
        }
        canvas.GoldLabel(character.Name, 320, 116, size, Weight.Black, spacing: 2);
        canvas.Label(character.Latin.ToUpperInvariant(), 320, 168, 25, Palette.Parchment, spacing: 7);
    });
}
