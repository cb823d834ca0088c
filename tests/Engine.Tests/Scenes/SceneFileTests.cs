/*
 * Takes scenes and assets from XML text to living nodes. Read parses a scene with one known
 * template; Mount writes the result into a bundle in memory and mounts it, after which Scenes and
 * Assets find the contents by name. Tests of faults skip the bundle and build straight from the
 * parsed text. The constructor has to register this assembly first, because the texts name the
 * component and asset classes nested here.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Xunit;

namespace Velda.Engine.Tests;

public class SceneFileTests : EngineTest
{
    /// <summary>
    /// The texts name fields without prefix and with a small first letter: caption sets Caption,
    /// next sets mNext and weights sets m_weights.
    /// </summary>
    public class Door : SceneComponent
    {
        [SceneField] public string Caption { get; set; } = "";
        [SceneField] internal Door? mNext;
        [SceneField] internal float[] m_weights = [];
        [SceneField] internal Entry[] mEntries = [];
        [SceneField] internal Entry? mSign;
        [SceneField] internal DoorSettings? mSettings;

        /// <summary>
        /// Neither component nor asset, so it is written inside its owner: as an item of the list
        /// in entries, or as an element named after the field, as with sign.
        /// </summary>
        public class Entry
        {
            [SceneField] public string Word = "";
            [SceneField] public SceneNode? Node;
        }
    }

    public class DoorSettings : DataAsset
    {
        [SceneField] public Vector2 Size;
    }

    /// <summary>
    /// The id "inner" is also used in Hall for another node. Within the template it must go on
    /// meaning the child called Inner, which the built scene is checked for.
    /// </summary>
    const string Template = """
        <scene>
          <node name="Door" position="1 2">
            <Door caption="closed" next="@inner"/>
            <node name="Inner" id="inner"><Door/></node>
          </node>
        </scene>
        """;

    const string Hall = """
        <scene>
          <node name="Hall" id="inner" layer="5">
            <use template="Door" name="First" id="first" position="10 0">
              <Door caption="open" weights="1.5 2"/>
              <at path="Inner"><Door next="@second" settings="Settings"/></at>
            </use>
            <node name="Second" id="second" active="false">
              <Door>
                <entries><item word="a b" node="@first/Inner"/><item word="c"/></entries>
                <sign word="hall" node="@second"/>
              </Door>
            </node>
          </node>
        </scene>
        """;

    /// <summary>
    /// Any template other than "Door" is unknown, and the template itself can't use another, since
    /// its own lookup gives null.
    /// </summary>
    static SceneData Read(string text) =>
        new SceneXml(path => path == "Door" ? new SceneXml(_ => null).ReadScene(Template, "Door.template") : null)
            .ReadScene(text, "Hall.scene");

    static void Mount(SceneData scene)
    {
        var settings = SceneXml.ReadAsset("""<DoorSettings size="3 4"/>""", "Settings.asset");
        var stream = new MemoryStream();
        // Two contents are called Hall, a scene and plain bytes, so loading "Hall" as a scene must
        // also go by the kind. The stream isn't disposed here because the mounted bundle goes on
        // reading from it.
        Bundle.Write(stream,
        [
            new BundleContent("scenes/hall/Hall", AssetKind.Scene, SceneDataFormat.Write(scene)),
            new BundleContent("data/Settings", AssetKind.Data, SceneDataFormat.Write(settings)),
            new BundleContent("text/Hall", AssetKind.Bytes, [1, 2, 3], IsPacked: false),
        ]);
        Assets.Mount(Bundle.Open(stream, "hall"));
    }

    /// <summary>
    /// xUnit makes a new instance for each test, so the same assembly is added repeatedly.
    /// </summary>
    public SceneFileTests() => ClassCatalog.Add(typeof(SceneFileTests).Assembly);

    [Fact]
    public void SceneIsBuiltAsWritten()
    {
        Mount(Read(Hall));
        Scenes.Load("Hall");
        var first = Scene.FindNode("Hall/First")!.GetComponent<Door>()!;
        var inner = first.mNext!;
        var second = Scene.FindNode("Hall")!.Transform.Find("Second")!.Node.GetComponent<Door>()!;

        Assert.Equal("open", first.Caption);
        Assert.Equal([1.5f, 2f], first.m_weights);
        Assert.Equal(new Vector3(10, 0, 0), first.Transform.LocalPosition);
        Assert.Equal("Inner", inner.Name);
        Assert.Same(second, inner.mNext);
        Assert.Equal(new Vector2(3, 4), inner.mSettings!.Size);
        Assert.False(second.Node.ActiveSelf);
        // Second has no layer of its own in the text; the 5 comes from Hall above it.
        Assert.Equal(5, second.Node.Layer);
        Assert.Equal(["a b", "c"], second.mEntries.Select(entry => entry.Word));
        Assert.Same(inner.Node, second.mEntries[0].Node);
        Assert.Equal("hall", second.mSign!.Word);
        // A reference to the copied node itself must point to the copy afterwards, not back to the
        // node it was made from.
        var copy = SceneObject.Instantiate(second);
        Assert.Same(copy.Node, copy.mSign!.Node);
        Assert.Equal([1, 2, 3], Assets.Find<byte[]>("text/Hall.bytes")!);
    }

    /// <summary>
    /// The place is the file and the line of the faulty element, counted from 1. The last case
    /// isn't even well-formed XML, yet it must arrive as the same kind of exception with its line.
    /// </summary>
    [Theory]
    [InlineData("<scene>\n<node><Window/></node></scene>", "Hall.scene:2", "Window")]
    [InlineData("<scene><node>\n\n<Door colour=\"1\"/></node></scene>", "Hall.scene:3", "colour")]
    [InlineData("<scene><node>\n<Door weights=\"1 x\"/></node></scene>", "Hall.scene:2", "weights")]
    [InlineData("<scene><node>\n<Door next=\"@gone\"/></node></scene>", "Hall.scene:2", "@gone")]
    [InlineData("<scene>\n<use template=\"Gate\"/></scene>", "Hall.scene:2", "Gate")]
    [InlineData("<scene>\n\n\n<node></scene>", "Hall.scene:4", "")]
    public void FaultsAreReportedWithTheirPlace(string text, string place, string word)
    {
        // Reading and building both happen inside the call, so a fault may come from either step.
        var fault = Assert.Throws<SceneFileException>(() => SceneBuilder.Build(Read(text)));
        Assert.StartsWith(place, fault.Message);
        Assert.Contains(word, fault.Message);
    }

    [Fact]
    public void AMissingPictureIsSeenAndReported()
    {
        // Missing pictures don't stop the build: each widget gets the Missing picture of its type,
        // and each costs one warning.
        var node = SceneBuilder.Build(
            Read("<scene><node><PictureWidget texture=\"gone\"/><SpriteWidget sprite=\"Gone:gone\"/></node></scene>"))[0];
        Assert.Same(Texture.Missing, node.GetComponent<PictureWidget>()!.Texture);
        Assert.Same(Sprite.Missing, node.GetComponent<SpriteWidget>()!.Sprite);
        Assert.Equal([LogKind.Warning, LogKind.Warning], Logged.Select(static entry => entry.Kind));
    }

    [Fact]
    public void AsyncLoadWaitsForLeaveAndReplacesTheOldScene()
    {
        Mount(Read(Hall));
        var old = new SceneNode("old");
        Scenes.Load("Hall");
        var previous = Scene.FindNode("Hall");
        var load = Scenes.LoadAsync("scenes/hall/hall");
        // Without leave the load gets as far as 0.9 and waits there; the half second that follows
        // shows that the old scene isn't touched meanwhile.
        load.MayActivate = false;
        Assert.True(Loop.RunUntil(() => load.Progress >= 0.9f));
        Loop.Run(0.5f);
        Assert.True(previous != null);
        load.MayActivate = true;
        Assert.True(Loop.RunUntil(() => load.IsDone));
        // The variable still holds its object, so Assert.Null would fail here; the comparison with
        // == is what tells that the node has been destroyed.
        Assert.True(previous == null);
        Assert.True(old != null);
        Assert.NotNull(Scene.FindNode("Hall"));
    }

    [Fact]
    public void ReleasedAssetsStayAsLongAsTheyAreUsed()
    {
        Mount(Read(Hall));
        var used = Assets.Find<DoorSettings>("Settings")!;
        var unused = LoadAndForget();
        Assets.ReleaseUnused();
        GC.Collect();
        Assert.False(unused.IsAlive);
        Assert.Same(used, Assets.Find<DoorSettings>("Settings"));

        // Kept out of line so that no variable or register of the test still refers to the scene
        // data when the garbage is collected. The settings, in contrast, are used again afterwards
        // and so stay reachable.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference LoadAndForget() => new(Assets.Find<SceneData>("scenes/hall/Hall"));
    }

    [Fact]
    public async Task AssetsAreReleasedWhileAnotherThreadReadsOne()
    {
        using var begun = new SemaphoreSlim(0);
        using var goesOn = new ManualResetEventSlim();
        // This reader stops in the middle of its work until it is told to go on, which holds the
        // other thread inside Assets.Find for as long as the test needs.
        Assets.Read(AssetKind.Particles, _ =>
        {
            begun.Release();
            goesOn.Wait();
            return "read";
        });
        var stream = new MemoryStream();
        Bundle.Write(stream, [new BundleContent("Slow", AssetKind.Particles, [1])]);
        Assets.Mount(Bundle.Open(stream, "slow"));

        var reading = Task.Run(static () => Assets.Find<string>("Slow"), TestContext.Current.CancellationToken);
        await begun.WaitAsync(TestContext.Current.CancellationToken);
        try
        {
            // If releasing had to wait for the blocked reader, neither would ever finish; the time
            // limit turns that into a failure. The reader is let go in any case, or its thread
            // would stay blocked.
            await Task.Run(Assets.ReleaseUnused, TestContext.Current.CancellationToken)
                .WaitAsync(TimeSpan.FromSeconds(5), TestContext.Current.CancellationToken);
        }
        finally
        {
            goesOn.Set();
        }
        Assert.Equal("read", await reading);
    }

    [Fact]
    public void MissingSceneIsReportedToTheCaller()
    {
        var load = Scenes.LoadAsync("Nowhere");
        SceneLoad? told = null;
        // The listener is added after the load has begun, so completion has to be told later, from
        // the loop. The failure is kept in Error rather than thrown.
        load.Completed += done => told = done;
        Assert.True(Loop.RunUntil(() => load.IsDone));
        Assert.NotNull(load.Error);
        Assert.Same(load, told);
    }
}
