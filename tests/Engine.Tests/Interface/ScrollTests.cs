/*
 * Checks scroll views and what works with them: bars, wrapped rows, centred pages, grids and items
 * dragged out of a list. AddView makes a clipped view in the middle of the screen and AddRows
 * fills it with rows of 100 from the top. A test then drags, taps or turns the wheel, lets the
 * movement run out with Settle, and reads the position of the view's node, since scrolling moves
 * that node. With the usual height of 400, a list of n rows can scroll from 0 to n * 100 - 400, or
 * not at all if it is shorter.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class ScrollTests : InterfaceTest
{
    /// <summary>
    /// The clip lies around the node's own origin, so a 400 by 400 view shows -200 to 200 both
    /// ways.
    /// </summary>
    ScrollView AddView(ScrollMovement movement = ScrollMovement.Vertical, int width = 400, int height = 400)
    {
        var node = new SceneNode("view", Root.Transform);
        var panel = node.AddComponent<Panel>();
        (panel.Clipping, panel.BaseClip) = (PanelClipping.Area, Pivot.Center.Place(new(width, height)));
        var view = node.AddComponent<ScrollView>();
        view.Movement = movement;
        return view;
    }

    /// <summary>Rows 100 high from the top of the view down.</summary>
    static List<Widget> AddRows(ScrollView view, int count) =>
        Enumerable.Range(0, count).Select(i => Add<Widget>(view.Node, $"row{i}", 0, 150 - i * 100, 400)).ToList();

    /// <summary>How far the contents are above their beginning.</summary>
    static float Scrolled(ScrollView view) => view.Transform.LocalPosition.Y;

    /// <summary>
    /// Three seconds, or 90 frames, give flings and springs time to end; a test that expects rest
    /// must call it first.
    /// </summary>
    static void Settle() => Loop.Run(3f, Frame);

    [Fact]
    public void ADragOnAButtonMovesTheViewAndClicksNothing()
    {
        var view = AddView();
        var ear = AddRows(view, 10)[1].Node.AddComponent<Ear>();
        Press(0, 50);
        Move(0, 100);
        // The finger went from 50 to 100, and the contents with it.
        Assert.Equal(50f, Scrolled(view), 0.01f);
        // The panel sits on the node that moves, so its clip goes down as far as the node goes up.
        // Otherwise the window would travel with the contents.
        Assert.Equal(-50f, view.Panel.ClipOffset.Y, 0.01f);
        Assert.True(view.IsDragging);
        // A finger that rests before it lifts leaves the contents where they are.
        Loop.Run(0.5f, Frame);
        Release(0, 100);
        Settle();
        Assert.Equal(50f, Scrolled(view), 1f);
        Assert.DoesNotContain("click", ear.Heard);

        // Row 1 began at y = 50 and is now 50 higher.
        Tap(0, 100);
        Assert.Equal("click", ear.Heard[^1]);
    }

    [Fact]
    public void AnAreaOnThePanelCatchesDragsBetweenTheRows()
    {
        var view = AddView();
        var row = AddRows(view, 10)[1];
        row.Height = 40;
        var ear = row.Node.AddComponent<Ear>();
        view.Node.AddComponent<BoxArea>();
        // Row 1 is only 40 high and covers 30 to 70, so a press at 80 falls into the gap below row
        // 0, where only the view's own area can take it. The upper bound leaves room for the
        // fling.
        Drag(new(0, 80), new(0, 180), frames: 10);
        Assert.InRange(Scrolled(view), 95f, 300f);
        view.ResetPosition();
        Tap(0, 50);
        Assert.Equal("click", ear.Heard[^1]);
    }

    [Fact]
    public void AFlingRunsOnAsTheFingerDidAndStops()
    {
        var view = AddView();
        var rows = AddRows(view, 100);
        var stops = 0;
        view.StoppedMoving = () => stops++;
        Drag(new(0, -100), new(0, 100), frames: 5);
        var atRelease = Scrolled(view);
        Loop.Step(Frame);
        // 40 units a frame under the finger.
        Assert.InRange(Scrolled(view) - atRelease, 20f, 45f);
        Settle();
        Assert.InRange(Scrolled(view), atRelease + 80f, atRelease + 250f);
        // StoppedMoving comes once for the whole drag and fling, with no momentum left.
        Assert.Equal((1, Vector3.Zero), (stops, view.CurrentMomentum));

        // A tap that stops the list clicks nothing in it.
        var ears = rows.Select(row => row.Node.AddComponent<Ear>()).ToList();
        Drag(new(0, -100), new(0, 100), frames: 5);
        Tap(0, 0);
        Assert.DoesNotContain(ears, ear => ear.Heard.Contains("click"));
        var stoppedAt = Scrolled(view);
        Settle();
        Assert.Equal(stoppedAt, Scrolled(view), 0.01f);
        Tap(0, 0);
        // Now that the list is at rest, the same tap clicks, and only one row hears it.
        Assert.Single(ears, ear => ear.Heard.Contains("click"));
    }

    [Theory]
    [InlineData(DragEffect.MomentumAndSpring)]
    [InlineData(DragEffect.Momentum)]
    public void TheContentsStayInTheView(DragEffect effect)
    {
        var view = AddView();
        view.DragEffect = effect;
        AddRows(view, 6);
        Press(0, 0);
        Move(0, -100);
        // At the beginning there is nothing further up. With the spring the contents follow half
        // of the 100 the finger moves; without it they don't move past the edge.
        Assert.Equal(effect == DragEffect.Momentum ? 0f : -50f, Scrolled(view), 0.01f);
        Release(0, -100);
        Settle();
        Assert.Equal(0f, Scrolled(view), 0.2f);

        for (var i = 0; i < 3; i++) Drag(new(0, -150), new(0, 150), frames: 3);
        Settle();
        // Six rows end at 600 - 400 = 200, and three drags of 300 go well beyond that.
        Assert.Equal(200f, Scrolled(view), 0.2f);
    }

    [Fact]
    public void AShortListGoesBackToItsBeginning()
    {
        var view = AddView();
        AddRows(view, 2);
        // Two rows take 200 of the 400, so there is no range to scroll, and a drag has to be
        // undone.
        Drag(new(0, 100), new(0, -100));
        Settle();
        Assert.Equal(0f, Scrolled(view), 0.2f);
    }

    [Fact]
    public void TheWheelScrollsUpToTheEnd()
    {
        var view = AddView();
        AddRows(view, 6);
        Input.MoveMouse(Pixel(0, 0));
        // The step lets the view under the mouse be known before the wheel turns.
        Loop.Step(Frame);
        Input.TurnWheel(new(0, -1));
        Settle();
        // One notch is worth 80. Ten more would lead to 880, but the end is at 200.
        Assert.Equal(80f, Scrolled(view), 0.2f);
        Input.TurnWheel(new(0, -10));
        Settle();
        Assert.Equal(200f, Scrolled(view), 0.2f);
    }

    [Fact]
    public void ABarShowsAndMovesTheView()
    {
        var view = AddView();
        AddRows(view, 8);
        var track = Add<SpriteWidget>(Root, "bar", 250, 0, 20, 400);
        var bar = track.Node.AddComponent<ScrollBar>();
        (bar.Background, bar.Foreground, bar.Direction) = (track, track, BarDirection.TopToBottom);
        view.VerticalBar = bar;
        Loop.Step(Frame);
        // The bar's size is the part in view, 400 of 800.
        Assert.Equal((0f, 0.5f), (bar.Value, bar.Size));
        view.SetDragAmount(0, 0.5f, updatesBars: true);
        Assert.Equal(200f, Scrolled(view), 0.01f);
        Assert.Equal(0.5f, bar.Value, 0.001f);

        // The foreground hangs on the finger by the point that was pressed.
        Press(250, 0);
        // The foreground is 200 long on a track of 400, which leaves 200 to travel. Moving by 50
        // adds 0.25 to the value, and 0.75 of the 400 that can be scrolled is 300.
        Move(250, -50);
        Assert.Equal(0.75f, bar.Value, 0.001f);
        Assert.Equal(300f, Scrolled(view), 0.01f);
        Release(250, -50);
    }

    [Fact]
    public void AListInsideAnotherTakesTheDragsAlongItsOwnDirection()
    {
        var outer = AddView();
        AddRows(outer, 8);
        var inner = AddView(ScrollMovement.Horizontal, 300, 100);
        inner.Transform.SetParent(outer.Transform);
        // Depth 1 puts the items before the outer list's rows, so that the finger meets them
        // first.
        for (var i = 0; i < 6; i++) Add<Widget>(inner.Node, $"item{i}", -100 + i * 100, 0, depth: 1);
        Drag(new(50, 0), new(-50, 10));
        Settle();
        // This drag runs 100 across and 10 up, so the inner list takes all of it and the outer one
        // stays at exactly 0. The next runs mostly upwards and goes to the outer list, though it
        // starts on the inner one.
        Assert.Equal((true, 0f), (inner.Transform.LocalPosition.X < -90f, Scrolled(outer)));
        Drag(new(0, 0), new(10, 100));
        Settle();
        Assert.InRange(Scrolled(outer), 95f, 400f);
    }

    [Fact]
    public void AFewRowsShowAThousand()
    {
        var view = AddView();
        var wrap = new SceneNode("rows", view.Transform).AddComponent<WrapContent>();
        wrap.Transform.LocalPosition = new Vector3(0, 150, 0);
        (wrap.MinIndex, wrap.MaxIndex) = (-999, 0);
        var shown = new Dictionary<SceneNode, int>();
        // Indexes fall as the list goes down, from 0 to -999; the sign is turned to get row
        // numbers.
        wrap.InitializeItem = (node, _, index) => shown[node] = -index;
        for (var i = 0; i < 6; i++) Add<Widget>(wrap.Node, $"row{i}", 0, -i * 100, 400);
        // The children must be put in order before Wrap hands out their indexes, and
        // InitializeItem must be set by then to hear of them.
        wrap.SortByScrollMovement();
        wrap.Wrap();
        Assert.Equal([0, 1, 2, 3, 4, 5], shown.Values.Order());

        for (var i = 0; i < 5; i++) Drag(new(0, -150), new(0, 150), frames: 4);
        Settle();
        CheckRows();
        Assert.InRange(Scrolled(view), 1500f, 20000f);

        // The end is known without its nodes, and nothing lies behind it.
        view.SetDragAmount(0, 1, updatesBars: false);
        CheckRows();
        // A thousand rows are 100000 high, less the 400 in view.
        Assert.Equal(99600f, Scrolled(view), 1f);
        Drag(new(0, -150), new(0, 150));
        Settle();
        Assert.Equal(99600f, Scrolled(view), 1f);
        Assert.Equal([994, 995, 996, 997, 998, 999], shown.Values.Order());

        void CheckRows()
        {
            var top = Scrolled(view) / 100f;
            // At 1550 the view begins in row 15 and ends in row 19, so up to five rows are visible
            // at once and six nodes are enough. Each must also stand at its own row's place.
            for (var row = (int)top; row < top + 4 && row < 1000; row++) Assert.Contains(row, shown.Values);
            foreach (var (node, row) in shown) Assert.Equal(-row * 100f, node.Transform.LocalPosition.Y);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(9)]
    [InlineData(2, true)]
    public void AListComesToRestAtItsEndHoweverFarItIsSent(int count, bool isEndless = false)
    {
        var view = AddView();
        view.Node.AddComponent<BoxArea>();
        var wrap = new SceneNode("rows", view.Transform).AddComponent<WrapContent>();
        wrap.Transform.LocalPosition = new Vector3(0, 150, 0);
        // Even a single row gets the range -1 to 0. The endless case leaves both limits as they
        // are.
        if (!isEndless) (wrap.MinIndex, wrap.MaxIndex) = (-Math.Max(1, count - 1), 0);
        // As lists do whose last line may be empty.
        wrap.InitializeItem = (row, _, _) => row.SetActive(true);
        for (var i = 0; i < Math.Min(count, 6); i++) Add<Widget>(wrap.Node, $"row{i}", 0, -i * 100, 400);
        Loop.Step(Frame);

        // Thirty notches go far past the end of the longest list here.
        view.Scroll(-30);
        CheckEnd();
        for (var i = 0; i < 4; i++) Drag(new(0, -190), new(0, 500), frames: 3);
        CheckEnd();

        void CheckEnd()
        {
            Settle();
            // Nine rows rest at 500 and five at 100; up to four fit the view and rest at 0, as do
            // the two endless ones.
            Assert.Equal(Math.Max(0, count - 4) * 100f, Scrolled(view), 0.2f);
        }
    }

    [Fact]
    public void AListWithoutEndGoesOnBothWays()
    {
        var view = AddView(ScrollMovement.Horizontal, 100, 100);
        var wrap = new SceneNode("pages", view.Transform).AddComponent<WrapContent>();
        for (var i = 0; i < 3; i++) Add<Widget>(wrap.Node, $"page{i}", i * 100, 0);
        var centering = wrap.Node.AddComponent<CenterOnChild>();
        centering.NextPageThreshold = 15f;
        var centered = new List<string>();
        centering.Centered = node => centered.Add(node!.Name);
        Settle();
        for (var i = 0; i < 4; i++)
        {
            Drag(new(0, 0), new(30, 0), frames: 10);
            Settle();
        }
        // Each drag of 30 passes the threshold of 15 and turns one page back. From page0 that
        // wraps round to page2, and four pages of 100 add up to 400. Only the last four entries
        // count, as centring may be reported before the first drag.
        Assert.Equal(["page2", "page1", "page0", "page2"], centered[^4..]);
        Assert.Equal(400f, view.Transform.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void ACentredPageStaysWhereItsSpringBroughtIt()
    {
        var view = AddView(ScrollMovement.Horizontal, 300, 100);
        var pages = new SceneNode("pages", view.Transform);
        for (var i = 0; i < 3; i++) Add<Widget>(pages, $"page{i}", i * 100, 0);
        pages.AddComponent<CenterOnChild>();
        Drag(new(0, 0), new(-20, 0), frames: 10);
        // The second drag starts without a pause, while the page may still be on its way back from
        // the first.
        Drag(new(0, 0), new(20, 0), frames: 10);
        Settle();
        Assert.Equal(0f, view.Transform.LocalPosition.X, 0.1f);

        // The wheel turns pages, and no further than there are any.
        foreach (var page in new[] { 1, 2, 2 })
        {
            view.Scroll(-1f);
            Settle();
            // The third turn finds no page after the last, so the view stays at -200.
            Assert.Equal(page * -100f, view.Transform.LocalPosition.X, 0.1f);
        }
    }

    [Fact]
    public void TheStrongestSpringArrivesInOneStep()
    {
        var view = AddView();
        AddRows(view, 8);
        var arrivals = 0;
        view.SpringRelative(new Vector3(0, 100, 0), float.MaxValue).Finished = () => arrivals++;
        Loop.Step(Frame);
        Loop.Step(Frame);
        // The comparison is exact: the spring may neither overshoot nor stop short, and the second
        // step must not report another arrival.
        Assert.Equal((100f, -100f, 1), (Scrolled(view), view.Panel.ClipOffset.Y, arrivals));
    }

    [Theory]
    [InlineData(GridArrangement.Horizontal, Pivot.TopLeft, "0,0 10,0 20,0 0,-5 10,-5")]
    [InlineData(GridArrangement.Vertical, Pivot.TopLeft, "0,0 0,-5 0,-10 10,0 10,-5")]
    [InlineData(GridArrangement.Horizontal, Pivot.Center, "-10,2.5 0,2.5 10,2.5 -10,-2.5 0,-2.5")]
    [InlineData(GridArrangement.Horizontal, Pivot.BottomRight, "-20,5 -10,5 0,5 -20,0 -10,0")]
    public void AGridPlacesItsActiveChildren(GridArrangement arrangement, Pivot pivot, string expected)
    {
        var grid = new SceneNode("grid").AddComponent<Grid>();
        (grid.Arrangement, grid.Pivot, grid.MaxPerLine, grid.CellWidth, grid.CellHeight) = (arrangement, pivot, 3, 10, 5);
        var children = Enumerable.Range(0, 6).Select(i => new SceneNode($"{i}", grid.Transform)).ToList();
        // An inactive child takes no cell, so the five others close up and the second line begins
        // after child 3.
        children[2].SetActive(false);
        var layouts = 0;
        grid.Repositioned = () => layouts++;
        Loop.Step(Frame);
        Loop.Step(Frame);
        // Only the placed children are compared with the expected places.
        children.RemoveAt(2);
        // Three columns and two lines span 20 by 5 between cell centres. Pivot.Center therefore
        // moves all places by -10 and 2.5, and BottomRight by -20 and 5. A negative zero would be
        // printed as "-0", which the replacement evens out for x.
        Assert.Equal(expected, string.Join(" ", children.Select(c => $"{c.Transform.LocalPosition.X:0.#},{c.Transform.LocalPosition.Y:0.#}")
            .Select(s => s.Replace("-0,", "0,"))));
        // The second step must not lay the grid out again when nothing has changed.
        Assert.Equal(1, layouts);
    }

    [Fact]
    public void AnItemIsCarriedOutOfItsListAndDropped()
    {
        var view = AddView();
        var rows = AddRows(view, 8);
        var item = rows[1].Node.AddComponent<DragItem>();
        // Only a drag along this direction takes the item out; others are left to the list.
        item.Direction = DragDirection.Horizontal;
        var target = Add<Widget>(Root, "target", 250, 0, depth: -1).Node.AddComponent<DropArea>();

        Drag(new(0, 50), new(0, 100));
        Assert.Equal((view.Transform, true), (item.Transform.Parent, Scrolled(view) > 40f));
        view.ResetPosition();
        Drag(new(0, 50), new(250, 20));
        // The target lies beyond the view's right edge at 200. The item becomes its child, and the
        // list has not scrolled meanwhile.
        Assert.Equal((target.Transform, 0f), (item.Transform.Parent, MathF.Round(Scrolled(view))));
        Assert.Null(item.GetComponent<Panel>());

        var other = rows[2].Node.AddComponent<DragItem>();
        Drag(new(0, -50), new(-250, -50));
        // Nothing takes a drop at -250, so the item goes back to its list. Row 1 has left for the
        // target, which makes row 2 the second child, with index 1.
        Assert.Equal((view.Transform, 1, 0f), (other.Transform.Parent, other.Transform.SiblingIndex, other.Transform.LocalPosition.X));
    }

    [Fact]
    public void ScrollingAThousandRowsAllocatesNothing()
    {
        // The texts are made beforehand, so that setting them costs no allocation in the measured
        // pass.
        var names = Enumerable.Range(0, 1000).Select(i => $"第{i}章").ToArray();
        var view = AddView();
        var wrap = new SceneNode("rows", view.Transform).AddComponent<WrapContent>();
        (wrap.MinIndex, wrap.MaxIndex) = (-999, 0);
        var labels = new Dictionary<SceneNode, Label>();
        for (var i = 0; i < 6; i++)
        {
            var row = Add<PictureWidget>(wrap.Node, $"row{i}", 0, -i * 100, 400);
            row.Texture = Texture.White;
            labels[row.Node] = Add<Label>(row.Node, "name", 0, 0, 300, 40, depth: 1);
        }
        wrap.InitializeItem = (node, _, index) => labels[node].Text = names[-index];
        wrap.SortByScrollMovement();
        // A first pass gets the work done that is needed only once; the second, from the same
        // beginning, is the one measured.
        Scroll();
        view.ResetPosition();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Ten drags of 300 make 3000 and the flings add to it, which shows that the measured pass
        // did scroll.
        Assert.True(Scrolled(view) > 3000f);

        static void Scroll()
        {
            for (var i = 0; i < 10; i++)
            {
                Drag(new(0, -150), new(0, 150), frames: 4);
                Loop.Run(0.3f, Frame);
            }
        }
    }
}
