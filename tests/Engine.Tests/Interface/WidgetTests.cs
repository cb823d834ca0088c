/*
 * Checks where widgets stand, how their alpha and panels pass down the tree, and which vertices
 * their sprites produce. AddSprite makes a widget that shows a region of one shared atlas; Drawn
 * then steps a frame and picks that widget's item from DrawList.Scene. Places turns its vertices
 * into text in whole pixels, so a test can compare shapes as strings. Changes to a widget show in
 * the draw list after a step, which is why the tests call Drawn again after each change.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class WidgetTests : InterfaceTest
{
    static readonly Atlas s_atlas = MakeAtlas();

    static Atlas MakeAtlas()
    {
        // Four bytes a pixel. The tests look at places and texture coordinates, not at the
        // picture.
        var atlas = new Atlas("test", Texture.FromPixels("test", 64, 64, new byte[64 * 64 * 4]));
        atlas.Add("plain", new Rect(0, 0, 32, 16));
        atlas.Add("framed", new Rect(0, 32, 32, 32), new Border(8, 8, 8, 8));
        return atlas;
    }

    SpriteWidget AddSprite(string name = "plain", SceneNode? parent = null, int width = 100, int height = 100)
    {
        var widget = Add<SpriteWidget>(parent ?? Root, name, 0, 0, width, height);
        (widget.Atlas, widget.SpriteName) = (s_atlas, name);
        return widget;
    }

    /// <summary>What is drawn for a widget, with places in pixels from the middle of the screen.</summary>
    static DrawItem Drawn(Widget widget)
    {
        Loop.Step(Frame);
        // Single also fails when a widget is drawn twice or not at all. A faded widget must
        // therefore stay in the list, with IsVisible false.
        return DrawList.Scene.Items.Single(item => ReferenceEquals(item.Owner, widget.Transform));
    }

    static string Places(DrawItem item) =>
        string.Join(" ", item.Vertices.ToArray().Select(v => $"{Pixels(v.Position.X)},{Pixels(v.Position.Y)}"));

    /// <summary>
    /// One unit of the world is 512 pixels, so a corner 50 pixels from the middle lies at 50 / 512.
    /// </summary>
    static int Pixels(float world) => (int)MathF.Round(world * 512f);

    /// <summary>
    /// The alpha is the top byte of the packed colour.
    /// </summary>
    static float AlphaOf(DrawItem item) => (item.Vertices[0].Color >> 24) / 255f;

    [Theory]
    [InlineData(Pivot.TopLeft, "-50,50")]
    [InlineData(Pivot.BottomRight, "50,-50")]
    [InlineData(Pivot.Right, "50,0")]
    public void AnotherPivotKeepsThePlaceOnTheScreen(Pivot pivot, string position)
    {
        var widget = AddSprite();
        var before = Places(Drawn(widget));
        widget.Pivot = pivot;
        Assert.Equal(before, Places(Drawn(widget)));
        // The widget is 100 by 100 around the middle. With its pivot at the top left its position
        // becomes that corner, -50,50, while the drawn corners stay.
        Assert.Equal(position, $"{widget.Transform.LocalPosition.X:0},{widget.Transform.LocalPosition.Y:0}");
        var corners = widget.WorldCorners;
        // The corners begin at the bottom left; index 2 is the top right.
        Assert.Equal(new Vector3(-50, -50, 0) / 512, corners[0]);
        Assert.Equal(new Vector3(50, 50, 0) / 512, corners[2]);
        // A copy stands where its template stands.
        Assert.Equal(before, Places(Drawn(SceneObject.Instantiate(widget, Root.Transform))));
    }

    [Fact]
    public void AlphaPassesDownThroughWidgetsAndPanels()
    {
        var outer = AddSprite();
        var panel = new SceneNode("panel", outer.Transform).AddComponent<Panel>();
        var inner = AddSprite(parent: panel.Node);
        (outer.Alpha, panel.Alpha, inner.Alpha) = (0.5f, 0.5f, 0.8f);
        // The factors multiply down the tree: 0.5 * 0.5 * 0.8 = 0.2, and 0.4 once the outer one is
        // 1.
        Assert.Equal(0.2f, AlphaOf(Drawn(inner)), 0.01f);
        outer.Alpha = 1f;
        Assert.Equal(0.4f, AlphaOf(Drawn(inner)), 0.01f);
        // Faded out, a panel has the smallest alpha there is: nothing is drawn.
        panel.Alpha = float.Epsilon;
        Assert.False(Drawn(inner).IsVisible);
        panel.Alpha = 1f;
        Assert.True(Drawn(inner).IsVisible);
        panel.Enabled = false;
        Assert.False(Drawn(inner).IsVisible);
    }

    [Fact]
    public void AWidgetBelongsToTheNearestPanelAbove()
    {
        var high = new SceneNode("high", Root.Transform).AddComponent<Panel>();
        high.SortingOrder = 10;
        var group = Add<Widget>(Root, "group", 0, 0);
        var widget = AddSprite(parent: group.Node);
        Assert.Equal(0, Drawn(widget).Order.Panel);
        // Moving the group is enough: the widget below it finds its new panel though its own
        // parent is unchanged.
        group.Transform.SetParent(high.Transform);
        Assert.Equal(10, Drawn(widget).Order.Panel);

        // A panel that comes between takes over what is below it, and gives it back.
        var between = group.Node.AddComponent<Panel>();
        between.SortingOrder = 20;
        Assert.Equal(20, Drawn(widget).Order.Panel);
        SceneObject.DestroyNow(between);
        Assert.Equal(10, Drawn(widget).Order.Panel);
        high.SortingOrder = 11;
        Assert.Equal(11, Drawn(widget).Order.Panel);
    }

    [Fact]
    public void PicturesAreCutAsTheirStyleSays()
    {
        var framed = AddSprite("framed", width: 64, height: 16);
        var item = Drawn(framed);
        // Borders that are higher than the widget shrink.
        Assert.Equal(36, item.VertexCount);
        Assert.StartsWith("-32,-8 -32,0 -24,0 -24,-8 ", Places(item));

        var plain = AddSprite("plain", width: 80, height: 16);
        plain.Style = PictureStyle.Tiled;
        item = Drawn(plain);
        // 80 pixels hold two and a half tiles of 32, so three quads are made.
        Assert.Equal(12, item.VertexCount);
        // Vertex 10 is the top right of the third quad. That tile is cut at 16 of its 32 pixels,
        // and 16 / 64 of the texture is 0.25.
        Assert.Equal(0.25f, item.Vertices[10].Uv.X, 0.0001f);

        // A bar keeps its borders, and is cut off within them.
        (framed.Height, framed.Style, framed.FillAmount) = (64, PictureStyle.Filled, 0.25f);
        Assert.StartsWith("-32,-32 -32,-24 -24,-24 -24,-32 ", Places(Drawn(framed)));
        // A quarter of 64 is 16, so the bar ends at -16. The parts beyond it are still written,
        // folded flat onto that edge.
        Assert.EndsWith(" -16,24 -16,32 -16,32 -16,24", Places(Drawn(framed)));

        (plain.Style, plain.FillAmount) = (PictureStyle.Filled, 0.25f);
        // A quarter of 80 is 20 pixels, taken from the left, and from the right when inverted.
        Assert.Equal("-40,-8 -40,8 -20,8 -20,-8", Places(Drawn(plain)));
        plain.FillsInverted = true;
        Assert.Equal("20,-8 20,8 40,8 40,-8", Places(Drawn(plain)));
        plain.FillDirection = FillDirection.Radial;
        // Against the clock from the top: the left upper quarter.
        Assert.Equal("0,0 0,8 -17,8 -40,8 0,0 -40,8 -40,3 -40,0", Places(Drawn(plain)));
    }

    [Fact]
    public void AMissingSpriteShowsAndIsReported()
    {
        var widget = AddSprite("nowhere");
        // The widget still gets a plain quad, so the gap can be seen.
        Assert.Equal(4, Drawn(widget).VertexCount);
        Assert.Contains(Logged, entry => entry.Kind == LogKind.Warning && entry.Text.Contains("nowhere"));
    }

    [Fact]
    public void ASteadyFrameBuildsAndAllocatesNothing()
    {
        for (var i = 0; i < 200; i++) AddSprite(i % 2 == 0 ? "plain" : "framed");
        var moving = AddSprite();
        // The first hundred steps warm up: what is compiled or grown once must not count in the
        // measured hundred, which repeat the same moves.
        for (var i = 0; i < 100; i++) Step(i);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Step(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Step(int i)
        {
            moving.Transform.LocalPosition = new Vector3(i, 0, 0);
            Loop.Step(Frame);
        }
    }

    [Fact]
    public void AnAnchorHoldsItsSide()
    {
        var frame = Add<Widget>(Root, "frame", 100, 0, 200, 100);
        var node = new SceneNode("corner", Root.Transform);
        // While the node is inactive the anchor does not wake, so it starts with its side and
        // offset set.
        node.SetActive(false);
        var anchor = node.AddComponent<Anchor>();
        (anchor.Side, anchor.Offset) = (Pivot.TopRight, new Vector2(-10, -20));
        node.SetActive(true);
        // The screen reaches 288 to the right and 512 up: 288 - 10 and 512 - 20.
        Assert.Equal("278,492", Place());
        anchor.Enabled = false;
        anchor.Container = frame;
        // Enabled again, the anchor places itself at once. The frame's top right is 100 + 100, 50,
        // which gives 190,30.
        anchor.Enabled = true;
        Assert.Equal("190,30", Place());
        frame.Width = 100;
        frame.Transform.LocalPosition = Vector3.Zero;
        Loop.Step(Frame);
        // Half of the new width is 50, so 50 - 10 and 50 - 20. An enabled anchor follows its
        // container with the next step.
        Assert.Equal("40,30", Place());

        string Place() => $"{node.Transform.LocalPosition.X:0},{node.Transform.LocalPosition.Y:0}";
    }
}
