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

        /// <summary>Stands a character among others, without weapons, with the face at (x, y).</summary>
        public void Join(int id, float x, float y, float height) => canvas.Place($"Slayer/Common/Individually/{id}_3_0/{id}_3_0",
            BoxOf(Studio.Body, x, y, height));

        /// <summary>Shows a character from the hips up, with the face at (x, y). What the picture cuts off fades out.</summary>
        public void Half(int id, float x, float y, float height) => canvas.Layer(1, () =>
        {
            var box = BoxOf(Studio.Story, x, y, height);
            var (kept, gone) = (SKColors.Black, SKColors.Transparent);
            canvas.Place($"ADV/Texture/Character/Individually/{id}/{id}", box);
            canvas.Fill(box.Inset(-2), Ink.Across(box, (0, gone), (.08f, kept), (.92f, kept), (1, gone)), 0, SKBlendMode.DstIn);
            canvas.Fill(box.Inset(-2), Ink.Down(box, (0, gone), (.02f, kept), (.85f, kept), (1, gone)), 0, SKBlendMode.DstIn);
        });

        void Place(string path, SKRect box) =>
            canvas.DrawImage(Image(path), box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Where a picture of this framing lies, so that its face is at (x, y).</summary>
    static SKRect BoxOf(Framing frame, float x, float y, float height)
    {
        var scale = height / frame.Height;
        return SKRect.Create(x - frame.X * scale, y - frame.Y * scale, frame.Width * scale, height);
    }

    static SKImage Image(string path) => Images.GetOrAdd(path, key => new(() => SKImage.FromBitmap(Pictures[key].Draw()))).Value;
}
