/*
 * Tries two recycled layouts, each filled once at its start: a list whose entries vanish when
 * tapped, and a grid that only shows numbers.
 */
using Adv;

namespace Velda.DebugCheck;

/// <summary>A recycled list that loses the entry that is tapped.</summary>
public class ScrollLoopTest : SceneComponent
{
    [SceneField] UIScrollWrap m_ScrollWrap = null!;
    [SceneField] int m_ItemNum = 30;

    protected override void OnStart()
    {
        var names = Enumerable.Range(0, m_ItemNum).Select(static number => $"{number}").ToList();
        // The names and the wrap's count must stay equal, as rows look their text up by index. The
        // tap therefore removes the name first, then passes the new count, and then lays the rows
        // out again.
        m_ScrollWrap.SetItem(names.Count, (node, index) => node.GetComponent<AdvScriptCheckItem>()!.SetUI(names[index], () =>
        {
            names.RemoveAt(index);
            m_ScrollWrap.ChangeItemNum(names.Count);
            m_ScrollWrap.RePosition();
        }));
    }
}

/// <summary>A recycled grid of numbered cells.</summary>
public class ScrollLoopTestGrid : SceneComponent
{
    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] int m_ItemNum = 30;

    public class ScrollUI : MultilineScrollUI<AdvScriptCheckItem>;

    protected override void OnStart()
    {
        // Set before ClearAndCreate, so that the cells find it when they are made.
        mScrollUI.mInitializedItem = static data => data.mValue.SetUI($"{data.mIndex}番目のUI", null);
        mScrollUI.ClearAndCreate(m_ItemNum);
    }
}
