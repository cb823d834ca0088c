using System.Security.Cryptography;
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
        Parallel.For(0, packers.Length, i => packers[i] = Packer.FromFile(path));
        var packed = packers[0].Pack([1, 2, 3]);
        Assert.All(packers, packer => Assert.Equal([1, 2, 3], packer.Unpack(packed).ToArray()));
        folder.Delete(recursive: true);
    }
}
