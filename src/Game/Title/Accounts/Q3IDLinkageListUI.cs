/*
 * Builds one entry for each account from a blueprint and keeps one of them selected. Pressing an
 * entry changes SelectedData and the marks; Yes or No stores Result and closes the dialog, and the
 * callback given to Open receives both.
 */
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

    readonly List<Q3IDLinkageListItem> m_Items = [];
    [SceneField] UIButtonEvent m_YesButton = null!;
    [SceneField] UIButtonEvent m_NoButton = null!;

    /// <summary>Holds the entries; its first child is the one that the others are made from.</summary>
    [SceneField] Grid m_Grid = null!;
    [SceneField] Q3IDLinkageListItem m_Blueprint = null!;

    public ListResult Result { get; private set; }
    public GDKeySelectUserData? SelectedData { get; private set; }

    public void Open(IReadOnlyList<GDKeySelectUserData> datas, Action<ListResult, GDKeySelectUserData?> onClosed)
    {
        // The dialog can be opened again, so the entries of the last time go first.
        m_Items.ForEach(static item => DestroyNow(item.Node));
        m_Items.Clear();
        // The values are read when the dialog closes, so the callback gets the final choice.
        mClosedOnce = () => onClosed(Result, SelectedData);
        Open();
        m_Blueprint.SetActive(false);
        foreach (var data in datas)
        {
            var item = SceneNodeUtils.InstantiateWithoutCloneFitParent(m_Blueprint.Node, m_Grid.Transform).GetComponent<Q3IDLinkageListItem>()!;
            (item.OnPush, item.UserData) = (OnPushListItem, data);
            m_Items.Add(item);
        }
        m_Grid.RequestReposition();
        // The first entry is selected beforehand, so Yes has an account to return; datas must
        // therefore hold at least one.
        OnPushListItem(m_Items[0]);
    }

    protected override void SetUp()
    {
        m_YesButton.OnClick(() => Answer(ListResult.YES));
        m_NoButton.OnClick(() => Answer(ListResult.NO));
    }

    /// <summary>
    /// Clears an earlier answer: without a press on Yes the result stays No.
    /// </summary>
    protected override void OpenEvent() => Result = ListResult.NO;

    void OnPushListItem(Q3IDLinkageListItem pushed)
    {
        SelectedData = pushed.UserData;
        foreach (var item in m_Items) item.IsSelected = item == pushed;
    }

    void Answer(ListResult result)
    {
        Result = result;
        Close();
    }
}
