using System.Collections.Concurrent;
using SkiaSharp;
using Velda.Content.Art.Characters;

namespace Velda.Content.Art.Interface;

/// <summary>Characters as guests in pictures of the interface.</summary>
public static class Guests
{
    static readonly ConcurrentDictionary<(int Id, CharacterPicture Picture), Lazy<SKImage>> Images = new();

    extension(SKCanvas canvas)
    {
        /// <summary>Stands a character on the floor: x is the middle, foot the ground line, height from head to toe.</summary>
        public void Stand(int id, float x, float foot, float height, bool mirrored = false) =>
            canvas.Guest(id, CharacterPicture.FullBody, SKRect.Create(x - height * 900 / 2800, foot - height, height * 900 / 1400, height), mirrored);

        /// <summary>Shows a character from the chest up, in a square box.</summary>
        public void Bust(int id, SKRect box, bool mirrored = false) => canvas.Guest(id, CharacterPicture.BustUp, box, mirrored);

        void Guest(int id, CharacterPicture picture, SKRect box, bool mirrored)
        {
            var image = Images.GetOrAdd((id, picture), key => new(() => SKImage.FromBitmap(CharacterArt.Draw(key.Id, key.Picture)))).Value;
            canvas.Save();
            if (mirrored)
                canvas.Scale(-1, 1, box.MidX, 0);
            canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
    }
}
