namespace Velda;

/// <summary>A list of names to tap, in the viewer of models.</summary>
public class Puppet2DCheckList : SceneComponent
{
    [SceneField] UIScrollWrap m_Rows = null!;

    public void Fill<T>(IReadOnlyList<T> entries, Func<T, string> caption, Action<T> onTap) => m_Rows.SetItem(entries.Count,
        (node, index) => node.GetComponent<Puppet2DMotionItem>()!.SetItem(index, caption(entries[index]), tapped =>
            onTap(entries[tapped])));
}

/// <summary>A row of such a list: a model, a motion, an expression, a part or a breath.</summary>
public class Puppet2DMotionItem : SceneComponent
{
    [SceneField] Label m_Label = null!;
    [SceneField] UIButtonEvent m_Btn = null!;
    Action<int>? m_OnClick;
    int m_Index;

    public void SetItem(int index, string text, Action<int>? onClick) => (m_Index, m_Label.Text, m_OnClick) = (index, text, onClick);

    protected override void OnStart() => m_Btn.OnClick(() => m_OnClick?.Invoke(m_Index));
}
