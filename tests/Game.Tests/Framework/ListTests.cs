using System.Numerics;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ListTests : GameTest
{
    class Cell : ScrollItemBehaviour
    {
        public int Shown = -1;
    }

    class Cells : MultilineScrollUI<Cell>;

    class Screen : SceneComponent
    {
        [SceneField] public Cells mList = new();
    }

    const string Scene = """
        <scene>
          <node name="Root"><ScreenRoot/>
            <node name="List" id="list">
              <node name="View"><Panel clipping="Area" clip="-100 -150 200 300"/><ScrollView movement="Vertical"/>
                <node name="Rows" position="0 150"><WrapContent itemSize="50"/></node>
              </node>
              <node name="ScrollItem"><Widget width="200" height="50"/>
                <node name="0001"><Widget width="100" height="50"/><ListTests.Cell parentUI="@list/ScrollItem/0001"/></node>
                <node name="0002"><Widget width="100" height="50"/><ListTests.Cell parentUI="@list/ScrollItem/0002"/></node>
              </node>
            </node>
            <ListTests.Screen><list lines="2"><scrollUI sceneNode="@list" count="9"/></list></ListTests.Screen>
          </node>
        </scene>
        """;

    readonly Cells m_list;

    public ListTests()
    {
        ClassCatalog.Add(typeof(ListTests).Assembly);
        var text = Scene.Replace("ListTests.", "Velda.Game.Tests.ListTests.");
        var root = SceneBuilder.Build(new SceneXml(_ => null).ReadScene(text, "list"))[0];
        root.Awaken();
        m_list = root.GetComponent<Screen>()!.mList;
        m_list.mInitializedItem = data => data.mValue.Shown = data.mIndex;
    }

    int[] Visible => [.. Velda.Engine.Scene.FindComponents<Cell>().Where(cell => cell.Alpha > 0f).OrderBy(cell => cell.Index).Select(cell => cell.Shown)];

    [Fact]
    public void FewCellsShowManyEntries()
    {
        var isReady = false;
        m_list.ClearAndCreate(101, () => isReady = true);
        Assert.True(Loop.RunUntil(() => isReady));
        Loop.Step(0.1f);
        Assert.Equal(Enumerable.Range(0, 14), Visible.Take(14));
        m_list.MoveRelativeItemY(47);
        Loop.Step(0.1f);
        Assert.Contains(100, Visible);
        Assert.DoesNotContain(0, Visible);
        Assert.Equal(Visible, Visible.Distinct());
        m_list.ClearAndCreate(3, () => isReady = false);
        Assert.True(Loop.RunUntil(() => !isReady));
        Loop.Step(0.1f);
        Assert.Equal([0, 1, 2], Visible);
    }
}
