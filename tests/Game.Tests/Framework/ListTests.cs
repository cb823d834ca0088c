/*
 * Checks a scrolling list that shows many entries with a few cells, two to a row. The constructor
 * builds the list from markup and sets a callback that writes each entry's index into its cell, so
 * Visible can tell which entries are on show. Create fills the list and waits until it is ready;
 * the tests then scroll, drag or fill it again and compare Visible or the position of the view. A
 * cell without an entry stays in place with an alpha of zero.
 */
using System.Numerics;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ListTests : ScreenTest
{
    class Cell : ScrollItemBehaviour
    {
        /// <summary>
        /// Starts at -1, which is no entry's index, so a visible cell that was never filled stands
        /// out.
        /// </summary>
        public int Shown = -1;
    }

    class Cells : MultilineScrollUI<Cell>;

    class Screen : SceneComponent
    {
        [SceneField] public Cells mList = new();
    }

    /// <summary>
    /// The view is 300 high and a row 50, so six rows fit. The first row sits at 125, half a row
    /// below the upper edge at 150. The two cells under ScrollItem make up the template of one row.
    /// </summary>
    const string Scene = """
        <scene>
          <node name="List" id="list">
            <node name="View"><Panel clipping="Area" clip="-100 -150 200 300"/><ScrollView/><BoxArea/>
              <node name="Rows" position="0 125"><WrapContent itemSize="50"/></node>
            </node>
            <node name="ScrollItem"><Widget width="200" height="50"/>
              <node name="0001"><Widget width="100" height="50"/><ListTests.Cell/><BoxArea/></node>
              <node name="0002"><Widget width="100" height="50"/><ListTests.Cell/></node>
            </node>
            <ListTests.Screen><list lines="2"><scrollUI sceneNode="@list" count="9"/></list></ListTests.Screen>
          </node>
        </scene>
        """;

    readonly Cells m_list;

    public ListTests()
    {
        // Must come before Build, which looks up the classes named in the markup. They are nested
        // in this class, so the next line writes out their full names.
        ClassCatalog.Add(typeof(ListTests).Assembly);
        m_list = Build(Scene.Replace("ListTests.", "Velda.Game.Tests.ListTests.")).GetComponent<Screen>()!.mList;
        m_list.mInitializedItem = data => data.mValue.Shown = data.mIndex;
    }

    /// <summary>How many rows are above the view.</summary>
    float Scrolled => m_list.UIScrollView!.Transform.LocalPosition.Y / m_list.ItemSize;

    void Create(int count)
    {
        var isReady = false;
        m_list.ClearAndCreate(count, () => isReady = true);
        // The list is filled over several frames, so the loop runs until the callback comes. One
        // more step lets the cells take their places before a test looks at them.
        Assert.True(Loop.RunUntil(() => isReady));
        Loop.Step(0.1f);
    }

    static void Drag(float way)
    {
        Press(-50, 0);
        // Ten even moves rather than one jump, as a finger would do it. The two seconds after the
        // release give the list time to come to rest.
        for (var i = 1; i <= 10; i++) Move(-50, way * i / 10);
        // A finger that rests leaves no fling.
        for (var i = 0; i < 6; i++) Move(-50, way);
        Release(-50, way);
        Loop.Run(2f);
    }

    int[] Visible =>
        [.. Velda.Engine.Scene.FindComponents<Cell>().Where(cell => cell.Alpha > 0f).OrderBy(cell => cell.Index)
            .Select(cell => cell.Shown)];

    [Fact]
    public void FewCellsShowManyEntries()
    {
        Create(101);
        Assert.Equal(Enumerable.Range(0, 14), Visible.Take(14));
        // 101 entries in pairs make 51 rows, and entry 100 is alone in row 50. With row 47 at the
        // top the view reaches that far, and entry 0 is long gone.
        m_list.MoveRelativeItemY(47);
        Loop.Step(0.1f);
        Assert.Contains(100, Visible);
        Assert.DoesNotContain(0, Visible);
        Assert.Equal(Visible, Visible.Distinct());
        Create(1);
        Assert.Equal([0], Visible);
        // The offset of -50 and 125 from the middle is the left cell of the top row. One row
        // lower, at 75, the pointer must fall through to the view.
        Assert.Equal(m_list.List[0].Node, Pointer.Find(new Vector2(288 - 50, 512 + 125)));
        // The cell below it only keeps the room.
        Assert.Equal("View", Pointer.Find(new Vector2(288 - 50, 512 + 75))?.Name);
    }

    [Fact]
    public void TheLastOfTwoCreationsCounts()
    {
        var answers = 0;
        m_list.ClearAndCreate(101, () => answers++);
        // Begun before the first creation is done. Both callbacks still come, but only the seven
        // entries of the later call may be left.
        m_list.ClearAndCreate(7, () => answers++);
        Assert.True(Loop.RunUntil(() => answers == 2));
        Loop.Step(0.1f);
        Assert.Equal(Enumerable.Range(0, 7), Visible);
    }

    [Fact]
    public void AListWithoutItsTemplateSaysSo()
    {
        // The template is found by its name, so a new name makes it missing. The list reports that
        // as an error in the log and doesn't throw.
        Velda.Engine.Scene.AllNodes().Single(static node => node.Name == "ScrollItem").Name = "Row";
        ExpectError("no \"ScrollItem\"");
        m_list.ClearAndCreate(7);
    }

    [Theory]
    [InlineData(ScrollMovement.Vertical, false)]
    [InlineData(ScrollMovement.Horizontal, false)]
    [InlineData(ScrollMovement.Horizontal, true)]
    public void AListCanBeFilledBeforeItShows(ScrollMovement movement, bool isShrunk)
    {
        m_list.UIScrollView!.Movement = movement;
        var window = m_list.UIScrollView.Transform.Parent!;
        // Two ways of being out of sight while the list is filled. With a scale of zero, sizes
        // measured in the world are zero too, so the rows must not be laid out by them.
        if (isShrunk) window.LocalScale = Vector3.Zero;
        else m_list.SetActive(false);
        Create(100);
        window.LocalScale = Vector3.One;
        m_list.SetActive(true);
        Loop.Step(0.1f);
        var rows = m_list.List.Select(static cell => cell.Transform.Parent!.LocalPosition).Distinct().ToList();
        Assert.Equal(50f, Vector3.Distance(rows[0], rows[1]));
        Assert.Equal(movement == ScrollMovement.Horizontal, rows[1].X > 0f);
        Assert.Equal(Enumerable.Range(0, 8), Visible.Take(8));
        var start = m_list.UIScrollView.Transform.LocalPosition;
        m_list.ResetPosition();
        // A list filled out of sight must already stand at its start, so a reset doesn't move it.
        Assert.Equal(start, m_list.UIScrollView.Transform.LocalPosition);
    }

    [Fact]
    public void ScrollingAllocatesNothing()
    {
        Create(1000);
        // The first round lets everything that is made only once come into being. Each round moves
        // 100 times 20 units, or 40 rows, so both stay well within the 500 rows.
        Scroll(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Scroll(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                m_list.MoveRelativeY(20f);
                Loop.Step(Frame);
            }
        }
    }

    [Fact]
    public void AListCanComeToRestOnItsRows()
    {
        EndlessScrollUI.m_EnableSnap = 1;
        Create(100);
        Drag(105);
        // 105 units are 2.1 rows and end on row 2. The next drag of 110 would lead from 2 to 4.2
        // but ends on 5, so the list doesn't just take the nearest row. Likewise -110 leads from 9
        // to 6.8 and ends on 6, further along the way of the drag.
        Assert.Equal(2f, Scrolled, 0.01f);
        Drag(110);
        Assert.Equal(5f, Scrolled, 0.01f);
        // Moves the list before the next drag, so the 9 below is not counted from row 5.
        m_list.Scroll(-1f);
        Loop.Run(1f);
        Drag(100);
        Assert.Equal(9f, Scrolled, 0.01f);
        Drag(-110);
        Assert.Equal(6f, Scrolled, 0.01f);
        // The switch is static and would make the lists of later tests snap as well.
        EndlessScrollUI.m_EnableSnap = 0;
    }
}
