/*
 * Paints twelve pictures, stores them once as PNG files and once in a single bundle, and times how
 * long each way takes to turn them into textures. The two ways alternate, and the figure is the
 * quotient of their best times, so that it depends little on the speed of the machine. The bundle
 * may take up to 1.3 times as long.
 */
using SkiaSharp;
using Velda.Engine;

namespace Velda.Bench;

/// <summary>Checking and opening a downloaded bundle and decoding its pictures, beside the same pictures as plain files.</summary>
sealed class BundlesBench : Benchmark
{
    const int Pictures = 12, Side = 512, Rounds = 15;
    const double MostOfPlain = 1.3;

    public override IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("velda-bench-").FullName;
        var contents = Enumerable.Range(0, Pictures)
            .Select(static i => new BundleContent($"pictures/{i}", AssetKind.Picture, Paint(i), IsPacked: false)).ToList();
        // Dropping the nine characters of "pictures/" turns pictures/3 into 3.png, the name by
        // which the second action finds it.
        foreach (var content in contents) File.WriteAllBytes(Path.Combine(folder, content.Path[9..] + ".png"), content.Bytes);
        var file = Path.Combine(folder, "pictures.pack3d");
        using (var stream = File.Create(file)) Bundle.Write(stream, contents);

        Window.Open("bench", isHidden: true);
        var best = Best(
            Rounds,
            () =>
            {
                // The hash is thrown away: computing it belongs to the measured cost, as does
                // reading the whole file for it.
                BundleCache.HashOf(File.ReadAllBytes(file));
                using var bundle = Bundle.Open(file);
                foreach (var entry in bundle.Entries) SceneObject.DestroyNow(bundle.Load<Texture>(entry.Path));
            },
            () =>
            {
                for (var i = 0; i < Pictures; i++)
                    SceneObject.DestroyNow(Texture.FromFile(Path.Combine(folder, $"{i}.png"), isScaledDown: true));
            });
        Window.Close();
        Directory.Delete(folder, recursive: true);
        yield return new("bundles: times as long as decoding plain files", best[0] / best[1], MostOfPlain);
    }

    /// <summary>Soft shapes with round edges, as in the game's own pictures.</summary>
    static byte[] Paint(int seed)
    {
        var random = new Random(seed);
        using var bitmap = new SKBitmap(Side, Side);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < 60; i++)
        {
            var centre = new SKPoint(random.Next(Side), random.Next(Side));
            var radius = random.Next(20, 150);
            using var shader = SKShader.CreateRadialGradient(centre, radius, [Colour(), Colour()], SKShaderTileMode.Clamp);
            paint.Shader = shader;
            canvas.DrawCircle(centre, radius, paint);
        }
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();

        // Next leaves the highest bit empty, so the alpha byte is set by hand: 0x12345678 becomes
        // 0xff345678, which is opaque.
        SKColor Colour() => new((uint)random.Next() | 0xff000000);
    }
}
