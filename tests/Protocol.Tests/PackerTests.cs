/*
 * Checks that Packer restores what it packed, limits the size of what it unpacks, and obtains its
 * key from a file. FromFile creates a missing key and replaces a damaged one, so callers with the
 * same path end up with the same key.
 */
using System.Security.Cryptography;
using System.Text;
using Fibra;
using Xunit;

public class PackerTests
{
    readonly Packer m_packer = new("0123456789abcdef0123456789abcdef");

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(1_000_000)]
    public void UnpacksWhatItPacked(int length)
    {
        var bytes = RandomNumberGenerator.GetBytes(length);
        Assert.Equal(bytes, m_packer.Unpack(m_packer.Pack(bytes)).ToArray());
    }

    [Fact]
    public void RefusesAnAnswerThatWouldFillTheMemory() =>
        Assert.Throws<InvalidDataException>(() => { m_packer.Unpack(m_packer.Pack(new byte[Packer.LargestBody + 1])); });

    [Fact]
    public void ClientAndServerShareTheKeyOfAFile()
    {
        var folder = Directory.CreateTempSubdirectory();
        var path = Path.Combine(folder.FullName, "keys", "wire.key");
        var packers = new Packer[8];
        // Eight threads race to create the key in a folder that does not exist yet. One packs and
        // the rest unpack, which fails if any holds a different key.
        Parallel.For(0, packers.Length, i => packers[i] = Packer.FromFile(path));
        var packed = packers[0].Pack([1, 2, 3]);
        Assert.All(packers, packer => Assert.Equal([1, 2, 3], packer.Unpack(packed).ToArray()));
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The first key is one character short of 32; the second has 32 but ends in a byte outside
    /// ASCII.
    /// </summary>
    [Theory]
    [InlineData("0123456789abcdef0123456789abcde")]
    [InlineData("0123456789abcdef0123456789abcde\u00ff")]
    public void ADamagedKeyMakesRoomForANewOne(string damaged)
    {
        var folder = Directory.CreateTempSubdirectory();
        var path = Path.Combine(folder.FullName, "wire.key");
        File.WriteAllBytes(path, Encoding.Latin1.GetBytes(damaged));
        var packed = Packer.FromFile(path).Pack([1, 2, 3]);
        // Reads the file a second time, so the new key must have been stored, not just held in
        // memory.
        Assert.Equal([1, 2, 3], Packer.FromFile(path).Unpack(packed).ToArray());
        Assert.True(File.Exists(path + ".damaged"));
        folder.Delete(recursive: true);
    }
}
