namespace Velda;

/// <summary>Lists the game accounts that are linked to this device, and lets the player choose one.</summary>
public class Q3IDLinkageListUI : StandardDialog
{
    public enum ListResult
    {
        NONE = 0,
        YES = 1,
        NO = 2,
    }

    /// <summary>The accounts, in a few rows that are used again and again.</summary>
    public class Accounts : MultilineScrollUI<Q3IDLinkageListItem>;

    [SceneField] Accounts m_List = new();
    [SceneField] UIButtonEvent m_YesButton = null!;
    [SceneField] UIButtonEvent m_NoButton = null!;

    public ListResult Result { get; private set; }
    public GDKeySelectUserData? SelectedData { get; private set; }

    /// <param name="onClosed">Told what the player said, and which account was selected.</param>
    public void Open(IReadOnlyList<GDKeySelectUserData> datas, Action<ListResult, GDKeySelectUserData?> onClosed)
    {
        mClosedOnce = () => onClosed(Result, SelectedData);
        SelectedData = datas.FirstOrDefault();
        Open();
        m_List.mInitializedItem = row =>
        {
            row.mValue.UserData = datas[row.mIndex];
            row.mValue.OnPush = OnPushListItem;
            ShowSelection(row.mValue);
        };
        m_List.ClearAndCreate(datas.Count);
    }

    protected override void SetUp()
    {
        m_YesButton.OnClick(() => Answer(ListResult.YES));
        m_NoButton.OnClick(() => Answer(ListResult.NO));
    }

    protected override void OpenEvent() => Result = ListResult.NO;

    void OnPushListItem(Q3IDLinkageListItem pushed)
    {
        SelectedData = pushed.UserData;
        foreach (var item in m_List.List) ShowSelection(item);
    }

    void ShowSelection(Q3IDLinkageListItem item) => item.IsSelected = item.UserData == SelectedData;

    void Answer(ListResult result)
    {
        Result = result;
        Close();
    }
}
