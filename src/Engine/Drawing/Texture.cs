using Raylib_cs;
using SkiaSharp;

namespace Velda.Engine;

/// <summary>
/// A picture to draw with, held as premultiplied colours. Its pixels go to the graphics card when it is first drawn;
/// without a window it only knows its size. One that nobody refers to any more gives its memory back by itself.
/// </summary>
public class Texture : SceneObject
{
    static int s_count;
    static long s_bytes;

    /// <summary>One thread may prepare the picture while another one draws it.</summary>
    readonly Lock m_gate = new();
    SKBitmap? m_pixels;
    byte[]? m_encoded;
    readonly bool m_isScaledDown;

    Texture(string name, int width, int height, bool isScaledDown = false)
    {
        (Name, Width, Height, m_isScaledDown) = (name, width, height, isScaledDown);
        Interlocked.Increment(ref s_count);
        Interlocked.Add(ref s_bytes, Bytes);
    }

    private protected Texture(string name, int width, int height, uint gpuId) : this(name, width, height) => GpuId = gpuId;

    ~Texture()
    {
        Interlocked.Decrement(ref s_count);
        Interlocked.Add(ref s_bytes, -Bytes);
        FreeGpu();
    }

    /// <summary>How many have been neither destroyed nor collected.</summary>
    public static int Count => s_count;

    /// <summary>What the pixels of all live textures take.</summary>
    public static long TotalBytes => Interlocked.Read(ref s_bytes);

    long Bytes => 4L * Width * Height;

    public sealed override string Name { get; set; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    private protected uint GpuId { get; set; }

    /// <summary>A white dot: the texture of everything that has none.</summary>
    public static Texture White { get; } = FromPixels("white", 1, 1, [255, 255, 255, 255]);

    /// <summary>Pink, so that everyone sees that a picture is missing.</summary>
    public static Texture Missing { get; } = FromPixels("missing", 1, 1, [255, 0, 200, 255]);

    /// <param name="isScaledDown">Keeps smaller versions too, for pictures that are often shown at half their size or less.</param>
    public static Texture FromFile(string path, bool isScaledDown = false) =>
        FromBytes(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path), isScaledDown);

    /// <summary>Reads a PNG, JPEG or WebP picture. May run on any thread.</summary>
    /// <param name="isForLater">Unpacks it only when somebody asks for that, or draws it.</param>
    public static Texture FromBytes(byte[] encoded, string name = "", bool isScaledDown = false, bool isForLater = false)
    {
        using var data = SKData.CreateCopy(encoded);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"'{name}' is no picture.");
        var texture = new Texture(name, codec.Info.Width, codec.Info.Height, isScaledDown);
        if (Gpu.IsExpected && !isForLater) texture.m_pixels = Decode(codec, name, isScaledDown);
        else texture.m_encoded = encoded;
        return texture;
    }

    /// <param name="rgba">Rows from the top, four bytes a pixel, not premultiplied.</param>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (rgba.Length != width * height * 4) throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes.");
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var target = pixels.GetPixelSpan();
        for (var i = 0; i < rgba.Length; i += 4)
        {
            var alpha = rgba[i + 3];
            target[i] = Premultiply(rgba[i], alpha);
            target[i + 1] = Premultiply(rgba[i + 1], alpha);
            target[i + 2] = Premultiply(rgba[i + 2], alpha);
            target[i + 3] = alpha;
        }
        return new Texture(name, width, height) { m_pixels = pixels };
    }

    /// <summary>Frees the memory of all textures that nobody refers to any more. It takes a moment: call it between screens.</summary>
    public static void FreeUnused()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
    }

    /// <summary>Takes over a bitmap of premultiplied RGBA pixels.</summary>
    internal static Texture FromBitmap(string name, SKBitmap pixels) => new(name, pixels.Width, pixels.Height) { m_pixels = pixels };

    /// <summary>Puts other pixels of any size into this texture, so that whoever shows it sees them.</summary>
    internal void Replace(SKBitmap pixels)
    {
        ReleasePixels();
        Interlocked.Add(ref s_bytes, 4L * pixels.Width * pixels.Height - Bytes);
        (Width, Height, m_pixels) = (pixels.Width, pixels.Height, pixels);
    }

    /// <summary>Its pixels are on the graphics card.</summary>
    internal bool IsBound => GpuId != 0;

    /// <summary>The texture's number on the graphics card; the first call uploads it.</summary>
    internal virtual uint Bind()
    {
        if (GpuId != 0 || IsDestroyed) return GpuId;
        Unpack();
        if (m_pixels is not { } pixels) return 0;
        GpuId = Gpu.LoadTexture(pixels.GetPixels(), Width, Height, PixelFormat.UncompressedR8G8B8A8,
            m_isScaledDown ? Mipmaps.CountOf(Width, Height) : 1);
        pixels.Dispose();
        m_pixels = null;
        return GpuId;
    }

    /// <summary>Does the long part of the first drawing ahead, on whichever thread has the time.</summary>
    internal void Prepare()
    {
        if (Gpu.IsExpected) Unpack();
    }

    void Unpack()
    {
        lock (m_gate)
        {
            if (m_encoded is not { } encoded) return;
            using var data = SKData.CreateCopy(encoded);
            using var codec = SKCodec.Create(data);
            m_pixels = Decode(codec, Name, m_isScaledDown);
            m_encoded = null;
        }
    }

    /// <summary>A copy of the pixels as the graphics card holds them; null without one.</summary>
    internal virtual SKBitmap? ReadPixels() => Bind() is var id and not 0 ? Gpu.ReadTexture(id, Width, Height) : null;

    public void SavePng(string path) => File.WriteAllBytes(path, ToPng());

    public byte[] ToPng()
    {
        using var pixels = ReadPixels() ?? throw new InvalidOperationException($"Texture '{Name}' has no pixels to save.");
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    internal override void DestroySelf()
    {
        if (!IsDestroyed) Interlocked.Decrement(ref s_count);
        if (!IsDestroyed) Interlocked.Add(ref s_bytes, -Bytes);
        IsDestroyed = true;
        ReleasePixels();
        GC.SuppressFinalize(this);
    }

    void ReleasePixels()
    {
        lock (m_gate)
        {
            m_pixels?.Dispose();
            (m_pixels, m_encoded) = (null, null);
        }
        FreeGpu();
    }

    private protected virtual void FreeGpu()
    {
        Gpu.DropTexture(GpuId);
        GpuId = 0;
    }

    static SKBitmap Decode(SKCodec codec, string name, bool isScaledDown)
    {
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = isScaledDown ? Mipmaps.Allocate(info) : new SKBitmap(info);
        var result = codec.GetPixels(pixels.Info, pixels.GetPixels());
        if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            throw new InvalidDataException($"Picture '{name}': {result}.");
        if (isScaledDown) Mipmaps.Fill(pixels);
        return pixels;
    }

    static byte Premultiply(byte value, byte alpha) => (byte)((value * alpha + 127) / 255);
}
