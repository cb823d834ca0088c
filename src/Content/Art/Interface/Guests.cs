using System.Collections.Concurrent;
using SkiaSharp;
using Velda.Content.Art.Characters;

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

        /// <summary>Shows a character from the chest up, in a square box.</summary>
        public void Bust(int id, SKRect box) =>
            canvas.DrawImage(Image($"Slayer/Common_Bustup/Individually/{id}/{id}"), box,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static SKImage Image(string path) => Images.GetOrAdd(path, key => new(() => SKImage.FromBitmap(Pictures[key].Draw()))).Value;
}
