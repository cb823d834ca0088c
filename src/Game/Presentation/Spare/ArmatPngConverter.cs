/*
 * Recolour copies a PNG and walks its chunks up to IEND, writing red over one palette entry on the
 * way. OnWake shows the result as a texture; without a result the picture stays as it is.
 */
using System.Buffers.Binary;
using System.IO.Hashing;

namespace Velda;

/// <summary>Shows a PNG picture in which one colour of the palette has been turned red.</summary>
public class ArmatPngConverter : SceneComponent
{
    const int LENGTH_SIZE = 4, CHUNK_TYPE_SIZE = 4, CRC_SIZE = 4, COLORSET_SIZE = 3;
    /// <summary>
    /// Counted from 0, so it lies in bytes 6 to 8 of the palette.
    /// </summary>
    const int RecolouredEntry = 2;

    [SceneField] byte[]? mPngText;
    [SceneField] PictureWidget? mMesh;

    static ReadOnlySpan<byte> Signature => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];
    static ReadOnlySpan<byte> Red => [255, 0, 0];

    /// <summary>A changed copy; none of what is no PNG file, or ends before its chunks say.</summary>
    public static byte[]? Recolour(ReadOnlySpan<byte> png)
    {
        if (!png.StartsWith(Signature)) return null;
        var copy = png.ToArray();
        // A chunk has 12 bytes besides its data. With fewer left before IEND, the loop ends and
        // null is returned.
        for (var rest = copy.AsSpan(Signature.Length); rest.Length >= LENGTH_SIZE + CHUNK_TYPE_SIZE + CRC_SIZE;)
        {
            var length = BinaryPrimitives.ReadUInt32BigEndian(rest);
            // Subtracting avoids an overflow, and a length that passes fits the cast to int.
            if (length > rest.Length - LENGTH_SIZE - CHUNK_TYPE_SIZE - CRC_SIZE) return null;
            var chunk = rest.Slice(LENGTH_SIZE, CHUNK_TYPE_SIZE + (int)length);
            var crc = rest[(LENGTH_SIZE + chunk.Length)..];
            if (chunk.StartsWith("IEND"u8)) return copy;
            if (chunk.StartsWith("PLTE"u8) && length >= (RecolouredEntry + 1) * COLORSET_SIZE)
            {
                Red.CopyTo(chunk[(CHUNK_TYPE_SIZE + RecolouredEntry * COLORSET_SIZE)..]);
                // The checksum covers type and data but not the length, so it is taken over the
                // chunk after the change.
                BinaryPrimitives.WriteUInt32BigEndian(crc, Crc32.HashToUInt32(chunk));
            }
            rest = crc[CRC_SIZE..];
        }
        return null;
    }

    protected override void OnWake()
    {
        if (Recolour(mPngText) is not { } png) return;
        try
        {
            mMesh.SetTexture(Texture.FromBytes(png, Name));
        }
        catch (InvalidDataException error)
        {
            Log.Warning(error.Message);
        }
    }
}
