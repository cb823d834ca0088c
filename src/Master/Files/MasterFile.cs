using System.Buffers.Binary;
using Velda;

namespace MasterCreator;

/// <summary>The file around a design table or a script: a wrapper of one fixed shape around enciphered text.</summary>
public static class MasterFile
{
    const int LengthAt = 22;
    const byte End = 11;

    /// <summary>What the wrapper begins with; the length of the data stands in the last four bytes but one.</summary>
    static ReadOnlySpan<byte> Head =>
    [
        0, 1, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 1, 0, 0, 0, 0, 0, 0, 0,
        15, 1, 0, 0, 0, 0, 0, 0, 0, 2,
    ];

    public static byte[] Pack(byte[] text)
    {
        var data = AesEncrypt.Encrypt(text, AssetBundleConst.Encrypt_KEY, AssetBundleConst.Encrypt_IV);
        byte[] file = [.. Head, .. data, End];
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(LengthAt), data.Length);
        return file;
    }

    public static byte[] Unpack(byte[] file) =>
        AesEncrypt.Decrypt(Unwrap(file).ToArray(), AssetBundleConst.Encrypt_KEY, AssetBundleConst.Encrypt_IV);

    static ReadOnlySpan<byte> Unwrap(ReadOnlySpan<byte> file)
    {
        var head = Head;
        if (file.Length <= head.Length || !file[..LengthAt].SequenceEqual(head[..LengthAt])
            || file[head.Length - 1] != head[^1] || file[^1] != End)
            throw new InvalidDataException("This is no table file.");
        var length = BinaryPrimitives.ReadInt32LittleEndian(file[LengthAt..]);
        if (length != file.Length - head.Length - 1) throw new InvalidDataException("The table file is cut short or too long.");
        return file.Slice(head.Length, length);
    }
}
