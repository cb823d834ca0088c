/*
 * Drives the scrolling lists with a finger and by calls, and checks which items exist, which get
 * filled and where they rest. Each test builds a small scene from text, creates the items and runs
 * the loop so that layout and movement can happen. ScrollUI makes a node for every item over
 * several frames, while UIScrollWrap reuses a few nodes for any count.
 */
using System.Numerics;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PagedListTests : ScreenTest
{
    /// <summary>
    /// Drags sideways from the centre in four steps, one frame each, then waits 1.5 seconds for the
    /// list to settle on a page.
    /// </summary>
    static void Drag(float way)
    {
        Press(0, 0);
        for (var i = 1; i <= 4; i++) Move(way * i / 4, 0);
        // A finger that rests leaves no fling.
        for (var i = 0; i < 6; i++) Move(way, 0);
        Release(way, 0);
        Loop.Run(1.5f);
    }

    [Fact]
    public void APagedListComesToRestOnItsPages()
    {
        var list = Build("""
            <scene><node name="List">
              <Panel clipping="Area" clip="-100 -50 200 100"/><ScrollView movement="Horizontal" contentPivot="Left"/>
              <ScrollUI scrollItemBlueprint="@item" interval="200 100" isCentering="true"/>
              <node name="Item" id="item"><Widget width="190" height="90"/><BoxArea/></node>
            </node></scene>
            """).GetComponent<ScrollUI>()!;
        var pages = new List<int>();
        var layouts = 0;
        // Four pages, starting on page 2; the callback has to come once, when they are laid out.
        list.Create(2, 4, () => layouts++);
        Loop.Run(0.5f);
        Assert.Equal((2, 4, 1), (list.NowPageNum, list.ScrollItemList.Count, layouts));
        list.mChangedPageNum += pages.Add;
        // 120 is more than half of the 200 between pages, so the first drag reaches page 3. That
        // is the last one, so the second drag springs back and reports nothing.
        Drag(-120);
        Drag(-120);
        list.CenterOn(0);
        // Pages run from 0 to 3, so 4 is out of range and leaves the move to page 0 alone.
        list.CenterOn(4);
        Loop.Run(1.5f);
        Assert.Equal([3, 0], pages);
        // The item's place in the list plus the list's own offset is 0 when the page stands in the
        // middle of the clip area.
        Assert.Equal(0f, list.Transform.ToLocal(list.ScrollItemList[0].Transform.Position).X + list.Transform.LocalPosition.X, 0);

        list.Create(0, 0);
        Loop.Run(0.2f);
        Assert.Empty(list.ScrollItemList);
    }

    [Fact]
    public void ALongListComesItemByItemAndFillsWhatShows()
    {
        var list = Build("""
            <scene><node name="List">
              <Panel clipping="Area" clip="-50 -200 100 400"/><ScrollView/>
              <ScrollUI scrollItemBlueprint="@item" interval="100 100"/>
              <node name="Item" id="item"><Widget width="90" height="90"/></node>
            </node></scene>
            """).GetComponent<ScrollUI>()!;
        var filled = new List<int>();
        list.mOnUpdateScrollItemEvent += (item, index) =>
        {
            // Records each fill, and hides item 2 to see whether the list respects that later.
            filled.Add(index);
            item.SetActive(index != 2);
        };
        list.CreateScroll(60);
        // Only the five items that show in the 400 high area are filled at once; the sixth exists
        // but is not filled yet.
        Assert.Equal(6, list.ScrollItemList.Count);
        Assert.Equal([0, 1, 2, 3, 4], filled);
        Loop.Run(0.2f);
        Assert.InRange(list.ScrollItemList.Count, 7, 59);
        Assert.Equal(5, filled.Count);

        // The whole way is there before the last items are.
        var start = list.Transform.LocalPosition.Y;
        list.GetComponent<ScrollView>()!.SetDragAmount(0f, 1f, updatesBars: false);
        // 60 items of 100 make 6000, less the 400 that show leaves 5600 to scroll.
        Assert.Equal(5600f, list.Transform.LocalPosition.Y - start, 0.1f);
        Loop.Run(3f);
        // The jump passes items 50 to 54 without filling them, so only the last five appear here.
        Assert.Equal(Enumerable.Range(55, 5), filled.Where(static index => index >= 50));
        list.ResetPosition();
        // Coming back to the top fills nothing a second time, and the hidden item stays hidden.
        Assert.Equal(filled.Distinct(), filled);
        Assert.False(list.ScrollItemList[2].ActiveSelf);
        list.CreateScroll(0);
        Loop.Run(0.2f);
        Assert.Empty(list.ScrollItemList);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(300)]
    public void ARecycledListShowsEveryItem(int count)
    {
        var view = Build("""
            <scene><node name="View">
              <Panel clipping="Area" clip="-100 -300 200 600"/><ScrollView/>
              <node name="Items" id="items" position="0 250"><WrapContent itemSize="100"/><UIScrollWrap itemObj="@item"/>
                <node name="Item" id="item"><Widget width="200" height="100"/></node>
              </node>
            </node></scene>
            """).GetComponent<ScrollView>()!;
        var list = view.Node.GetComponentInChildren<UIScrollWrap>()!;
        // Keyed by node, so a reused node replaces its old index and the values are what the nodes
        // hold now.
        var shown = new Dictionary<SceneNode, int>();
        list.SetItem(count, (node, index) => shown[node] = index);
        Assert.Equal(Enumerable.Range(0, Math.Min(count, 8)), shown.Values.Order());
        var seen = shown.Values.ToHashSet();
        // Each pass moves one item height and is held at the end of the list, so count passes are
        // enough to reach the last item.
        for (var i = 0; i < count; i++)
        {
            view.MoveRelative(new Vector3(0f, 100f, 0f));
            view.RestrictWithinBounds(instantly: true);
            seen.UnionWith(shown.Values);
        }
        Assert.Equal(Enumerable.Range(0, count), seen.Order());
        shown.Clear();
        // Halving rounds down: 7 leaves 3 items, 1 leaves none, and 300 leaves 150 on the same 8
        // nodes.
        list.ChangeItemNum(count / 2);
        Assert.All(shown.Values, index => Assert.InRange(index, 0, count / 2 - 1));
        Assert.Equal(Math.Min(count / 2, 8), shown.Count);
    }
}
