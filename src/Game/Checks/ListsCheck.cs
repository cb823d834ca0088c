namespace Velda;

/// <summary>A screen for developers, to try every list that makes do with a few rows, empty, short and very long.</summary>
public class ListsCheck : CheckScene
{
    const int Many = 5000;

    [SceneField] ListCells m_columns = new();
    [SceneField] ListCells m_strip = new();
    [SceneField] ListCells m_endless = new();
    [SceneField] UIScrollWrap m_rows = null!;

    /// <summary>Lets the rows of the grid come one after another.</summary>
    [SceneField] MenuTweenScrollView m_grid = null!;

    /// <summary>For no entry, for one, for as many as fit, and for very many.</summary>
    [SceneField] UIButtonEvent[] m_counts = [];
    [SceneField] UIButtonEvent m_snaps = null!;
    [SceneField] SceneNode m_snapMark = null!;
    [SceneField] Label m_tapped = null!;

    protected override void DoAwake()
    {
        foreach (var list in new[] { m_columns, m_strip, m_endless }) list.mInitializedItem = data => Fill(data.mValue, data.mIndex);
        for (var i = 0; i < m_counts.Length; i++)
        {
            var choice = i;
            m_counts[i].OnClick(() => Fill(choice));
        }
        m_snaps.OnClick(ToggleSnap);
    }

    protected override void Show(Action onCompleted)
    {
        Fill(m_counts.Length - 1);
        onCompleted();
    }

    protected override void DoOnDestroy() => EndlessScrollUI.m_EnableSnap = 0;

    void Fill(int choice)
    {
        m_grid.WaitToShow();
        m_columns.ClearAndCreate(CountFor(choice, full: 15), () => m_grid.Show(0f, 0f, forwards: true, null));
        m_strip.ClearAndCreate(CountFor(choice, full: 5));
        m_endless.ClearAndCreate(CountFor(choice, full: 6), m_endless.SetLimitInfinity);
        m_rows.SetItem(CountFor(choice, full: 7), (row, index) => Fill(row.GetComponent<ListCell>()!, index));
    }

    static int CountFor(int choice, int full) => choice switch
    {
        0 => 0,
        1 => 1,
        2 => full,
        _ => Many,
    };

    void Fill(ListCell cell, int index) => cell.SetUI(index, () => m_tapped.Text = $"{index}");

    void ToggleSnap()
    {
        EndlessScrollUI.m_EnableSnap = 1 - EndlessScrollUI.m_EnableSnap;
        m_snapMark.SetActive(EndlessScrollUI.m_EnableSnap > 0);
    }
}

/// <summary>An entry that shows its number.</summary>
public class ListCell : ScrollItemBehaviour
{
    [SceneField] Label m_number = null!;

    Action? m_onClick;

    public void SetUI(int number, Action onClick)
    {
        m_number.Text = $"{number}";
        m_onClick = onClick;
    }

    protected override void OnWake() => GetComponent<UIButtonEvent>().OnClick(() => m_onClick.Call());
}

public class ListCells : MultilineScrollUI<ListCell>;
