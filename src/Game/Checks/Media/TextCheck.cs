namespace Velda.DebugCheck;

/// <summary>Lists the texts of both tables with their keys, and searches the keys.</summary>
public class TextCheck : DeskScene
{
    [SceneField] CheckList m_list = null!;
    [SceneField] TextField m_input = null!;
    bool m_isLocal;

    protected override void SetUp()
    {
        Buttons.Add("System", () => Choose(isLocal: false));
        Buttons.Add("Local", () => Choose(isLocal: true));
        Buttons.Add("Clear", () => m_input.Value = "");
        Buttons.Add("Search", Search);
        Search();
    }

    void Choose(bool isLocal)
    {
        (m_isLocal, m_input.Value) = (isLocal, "");
        Search();
    }

    void Search()
    {
        var texts = m_isLocal
            ? LocalTextMstTable.Instance!.Select(static row => (row.TextKey, row.Text))
            : SystemTextMstTable.Instance!.Select(static row => (row.TextKey, row.Text));
        m_list.Show(texts.Where(row => row.TextKey.Contains(m_input.Value, StringComparison.OrdinalIgnoreCase)),
            static row => $"{row.TextKey}\n{row.Text}");
    }
}
