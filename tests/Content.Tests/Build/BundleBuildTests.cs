/*
 * Runs `BundleBuild` on a temporary folder and checks which assets it makes anew. `Source`
 * describes an asset whose maker notes its path in `m_made`, and `Write` empties that list before
 * each build, so it tells only of the latest one. Successive writes share the folder, which is how
 * a build can know what the one before it left.
 */
using System.Reflection;
using Velda.Content.Build;
using Velda.Engine;
using Xunit;

namespace Velda.Content.Tests.Build;

public sealed class BundleBuildTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;
    readonly Faults m_faults = new();
    readonly List<string> m_made = [];

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    /// <summary>
    /// The maker runs only when the build asks for the content, which is what `m_made` records. The
    /// lock lets makers run on several threads. The content "wrong" makes it throw a wrapped
    /// `FormatException`.
    /// </summary>
    AssetSource Source(string path, string content) => new(path, AssetKind.Bytes, content, path + ".txt", () =>
    {
        lock (m_made) m_made.Add(path);
        return content == "wrong"
            ? throw new TargetInvocationException(new FormatException("nobody can read this"))
            : new BuiltAsset(System.Text.Encoding.UTF8.GetBytes(content));
    });

    IReadOnlyDictionary<string, BundleBuild.Stamp> Write(params AssetSource[] assets)
    {
        m_made.Clear();
        // The part before the first slash chooses the bundle: "a/1" and "a/2" both go to
        // "a.pack3d". A path without a slash would throw here.
        return new BundleBuild(m_folder, m_faults).Write(assets.GroupBy(static asset => asset.Path[..asset.Path.IndexOf('/')] + ".pack3d"));
    }

    [Fact]
    public void Only_what_changed_is_made_again_and_what_is_gone_is_deleted()
    {
        var first = Write(Source("a/1", "one"), Source("a/2", "two"), Source("b/1", "three"), Source("c/1", "four"));
        var second = Write(Source("a/1", "one"), Source("a/2", "new"), Source("b/1", "three"));
        // "a/1" did not change, but it shares a bundle with "a/2", and a bundle is made as a
        // whole.
        Assert.Equal(["a/1", "a/2"], m_made.Order());
        Assert.Equal(["a.pack3d", "b.pack3d"], second.Keys);
        Assert.NotEqual(first["a.pack3d"].Hash, second["a.pack3d"].Hash);
        Assert.Equal(first["b.pack3d"].Hash, second["b.pack3d"].Hash);
        Assert.Equal(["a.pack3d", "b.pack3d", "bundles.json"], Directory.GetFiles(m_folder).Select(Path.GetFileName).Order());
        using var bundle = Bundle.Open(Path.Combine(m_folder, "a.pack3d"));
        Assert.Equal("new"u8, bundle.Load<byte[]>("a/2")!);
        Write(Source("a/1", "one"), Source("a/2", "new"), Source("b/1", "three"));
        Assert.Empty(m_made);
    }

    [Fact]
    public void What_a_build_wrote_that_broke_off_is_made_again_though_its_change_was_undone()
    {
        Write(Source("a/1", "one"), Source("b/1", "two"));
        // A folder of this name stands in the way of the build, so the second write fails partway.
        var obstacle = Directory.CreateDirectory(Path.Combine(m_folder, "b.pack3d.new"));
        Assert.ThrowsAny<Exception>(() => Write(Source("a/1", "new"), Source("b/1", "new")));
        obstacle.Delete();
        Write(Source("a/1", "one"), Source("b/1", "two"));
        // The contents equal those of the first build, yet both count as changed after the broken
        // one.
        Assert.Equal(["a/1", "b/1"], m_made.Order());
    }

    [Fact]
    public void A_fault_is_told_with_its_file_and_made_again_the_next_time()
    {
        Assert.Equal(["b.pack3d"], Write(Source("a/1", "wrong"), Source("b/1", "three")).Keys);
        var told = new StringWriter();
        m_faults.Print(told);
        Assert.Contains("a/1.txt", $"{told}");
        Assert.Contains("nobody can read this", $"{told}");
        // The sound bundle "b" is left alone, while the faulty one is tried again with the same
        // content.
        Write(Source("a/1", "wrong"), Source("b/1", "three"));
        Assert.Equal(["a/1"], m_made);
    }
}
