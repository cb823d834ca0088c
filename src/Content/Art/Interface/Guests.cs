using System.Collections.Concurrent;
using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Characters as guests in pictures of the interface.</summary>
public static class Guests
{
    static readonly Dictionary<string, CharacterPicture> Pictures = CharacterArt.Pictures.ToDictionary(picture => picture.Path);
    static readonly ConcurrentDictionary<string, Lazy<SKImage>> Images = new();

    /// <summary>The ids of those who can be invited.</summary>
    public static IReadOnlyList<int> Ids { get; } = [.. Roster.All.Select(character => character.Id)];

    extension(SKCanvas canvas)
    {
        /// <summary>Stands a character on the floor: x is the middle, foot the ground line, height from head to toe.</summary>
        public void Stand(int id, float x, float foot, float height)
        {
            var image = Image($"Slayer/Common/Individually/{id}_1/{id}_1");
            var width = height * image.Width / image.Height;
            canvas.DrawImage(image, SKRect.Create(x - width / 2, foot - height, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        /// <summary>Shows a character from the hips up, with the face at (x, y). What the picture cuts off fades out.</summary>
        public void Half(int id, float x, float y, float height) => canvas.Layer(1, () =>
        {
            var (frame, scale) = (Studio.Story, height / Studio.Story.Height);
            var box = SKRect.Create(x - frame.X * scale, y - frame.Y * scale, frame.Width * scale, height);
            var (kept, gone) = (SKColors.Black, SKColors.Transparent);
            canvas.DrawImage(Image($"ADV/Texture/Character/Individually/{id}/{id}"), box,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Fill(box.Inset(-2), Ink.Across(box, (0, gone), (.08f, kept), (.92f, kept), (1, gone)), 0, SKBlendMode.DstIn);
            canvas.Fill(box.Inset(-2), Ink.Down(box, (0, gone), (.02f, kept), (.85f, kept), (1, gone)), 0, SKBlendMode.DstIn);
        });
    }

    static SKImage Image(string path) => Images.GetOrAdd(path, key => new(() => SKImage.FromBitmap(Pictures[key].Draw()))).Value;
}
