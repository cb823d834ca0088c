/*
 * Checks that a bundle disposed right after a load was asked for still delivers the bytes once the
 * loop runs, and that its stream is closed by then.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class BundleTests : EngineTest
{
    [Fact]
    public void ABundleThatIsClosedDuringALoadStillDelivers()
    {
        var file = new MemoryStream();
        Bundle.Write(file, [new BundleContent("folder/text", AssetKind.Bytes, [1, 2, 3])]);
        var bundle = Bundle.Open(file, "late");
        byte[]? loaded = null;
        bundle.LoadAsync<byte[]>("text", bytes => loaded = bytes);
        bundle.Dispose();
        Loop.RunUntil(() => loaded != null);
        Assert.Equal([1, 2, 3], loaded);
        Assert.False(file.CanRead);
    }
}
