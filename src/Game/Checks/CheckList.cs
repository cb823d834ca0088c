using Adv;

namespace Velda;

/// <summary>The list of a check scene: rows of text, of which the chosen one may be marked.</summary>
public class CheckList : SceneComponent
{
    static readonly Color s_marked = new(1f, 0.75f, 0.3f, 1f);

    [SceneField] UIScrollWrap m_rows = null!;
    [SceneField] Widget m_row = null!;
    [SceneField] Label m_text = null!;
    int m_chosen = -1;

    /// <param name="chosen">The row that is marked until another one is tapped; null for a list without a mark.</param>
    public void Show<T>(IEnumerable<T> entries, Func<T, string> textOf, Action<T>? onTap = null, int? chosen = null)
    {
        var all = entries.ToList();
        m_chosen = chosen ?? -1;
        m_row.Width = (int)GetComponent<Panel>()!.ViewSize.X - 4;
        m_text.Width = m_row.Width - 36;
        m_rows.SetItem(all.Count, (node, index) =>
        {
            node.GetComponent<Widget>()!.Color = index == m_chosen ? s_marked : Color.White;
            node.GetComponent<AdvScriptCheckItem>()!.SetUI(textOf(all[index]), () =>
            {
                if (chosen != null) Mark(node, index);
                onTap?.Invoke(all[index]);
            });
        });
    }

    void Mark(SceneNode node, int index)
    {
        m_chosen = index;
        foreach (var row in m_rows.GetChildObject<Widget>()) row!.Color = row.Node == node ? s_marked : Color.White;
    }
}
