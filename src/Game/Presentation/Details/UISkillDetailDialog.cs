namespace Velda;

/// <summary>Lists the skills of a card for each of its characters.</summary>
public class UISkillDetailDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<UISkillDetailScrollItem>;

    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] ScrollUI m_ScrollUI = new();

    /// <summary>Stands in for the list on a card of one character.</summary>
    [SceneField] UISkillDetailScrollItem mItem = null!;
    [SceneField] int mOneCharaSkillWindowHeight = 850;
    [SceneField] int mOtherCharaSkillWindowHeight = 850;

    public void Open(CardDataWithMst data)
    {
        var isShared = data.CharaIds.Length > 1;
        Frame!.Window.Height = isShared ? mOtherCharaSkillWindowHeight : mOneCharaSkillWindowHeight;
        mItem.SetActive(!isShared);
        m_ScrollUI.SetActive(isShared);
        Open();
        if (!isShared)
        {
            mItem.SetUI(data, data.MainCharaId);
            return;
        }
        m_ScrollUI.mInitializedItem = row => row.mValue.SetUI(data, data.CharaIds[row.mIndex]);
        m_ScrollUI.ClearAndCreate(data.CharaIds.Length);
    }

    protected override void SetUp() => mCloseButton.OnClick(() => Close());
}
