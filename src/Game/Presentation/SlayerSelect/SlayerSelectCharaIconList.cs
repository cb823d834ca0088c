/*
 * Shows a list of slayers as icons, each filled by Fill from its index. Setup makes them without a
 * choice; ResetUI brings them up to date and lets SelectFirst report one through mOnSelect. The
 * list doesn't mark that choice itself: the receiver has to call SetSelected, which keeps the id
 * for icons filled later.
 */
namespace Velda;

/// <summary>The icons of the slayers, in columns that scroll sideways.</summary>
public class SlayerSelectCharaIconList : SceneComponent
{
    /// <summary>The tutorial leads to her room.</summary>
    const uint TutorialChara = 10000002;

    [SceneField] ScrollUI mScrollUI = new();
    List<CharaDataWithMst> mCharaList = [];
    Action<CharaDataWithMst> mOnSelect = static _ => { };
    bool mIsVsGrandBoss;
    uint m_selected;

    /// <summary>
    /// Rounds up to count a partly filled column: 7 slayers on 3 lines need 3.
    /// </summary>
    int Columns => (mCharaList.Count + mScrollUI.LineCount - 1) / mScrollUI.LineCount;

    public void Setup(List<CharaDataWithMst> charaDataList, Action<CharaDataWithMst> onSelect, bool isVsGrandBoss, Action? onComp)
    {
        Node.SetActive(true);
        (mCharaList, mOnSelect, mIsVsGrandBoss, m_selected) = (charaDataList, onSelect, isVsGrandBoss, 0);
        mScrollUI.mInitializedItem = cell => Fill(cell.mValue);
        CreateScrollUI(onComp);
    }

    /// <summary>Shows the list anew, and makes the first choice in it.</summary>
    public void ResetUI(List<CharaDataWithMst> charaDataList)
    {
        // Compared before the list is replaced. With an equal count the icons are filled again in
        // place; otherwise the choice waits until new ones are made.
        var hasOtherLength = charaDataList.Count != mCharaList.Count;
        mCharaList = charaDataList;
        if (hasOtherLength)
        {
            CreateScrollUI(SelectFirst);
            return;
        }
        foreach (var icon in mScrollUI.List) Fill(icon);
        SelectFirst();
    }

    public void SetSelected(uint charaId)
    {
        if (charaId == 0) return;
        m_selected = charaId;
        foreach (var icon in mScrollUI.List) icon.SetSelectedCursorActive(icon.CharaId == charaId);
    }

    public void HideBadConditionIcon(uint charaId)
    {
        foreach (var icon in mScrollUI.List.Where(icon => icon.CharaId == charaId)) icon.HideBadConditionIcon();
    }

    /// <summary>There are few enough slayers for each to keep an icon.</summary>
    void CreateScrollUI(Action? onComp)
    {
        mScrollUI.ItemCount = Columns;
        mScrollUI.SetLimit(mCharaList.Count);
        mScrollUI.ClearAndCreate(onComp);
    }

    void Fill(SlayerSelectCharaIcon icon)
    {
        // An index past the end leaves the icon as it is.
        if (mCharaList.ElementAtOrDefault(icon.Index) is not { } chara) return;
        icon.Setup(chara, mIsVsGrandBoss, mOnSelect);
        icon.SetSelectedCursorActive(chara.CharaId == m_selected);
    }

    void SelectFirst()
    {
        var index =
            mCharaList.FindIndex(mIsVsGrandBoss ? static chara => chara is { IsGrandSlayer: true, IsExpedition: false } : IsDefChara);
        // Nobody fits, so no choice is reported and the list stays where it is.
        if (index < 0) return;
        mOnSelect(mCharaList[index]);
        // On 3 lines, index 7 lies in column 2, counted from 0.
        Move(index / mScrollUI.LineCount);
    }

    static bool IsDefChara(CharaDataWithMst chara)
    {
        var wanted = MngTutorialData.TutorialId is TUTORIAL_ID.TOUCH_SKINSHIP or TUTORIAL_ID.GIFT
            ? TutorialChara
            : SlayerRoomDataManager.CurrentCharaID;
        // A wanted slayer matches even on an expedition. Without one, the first who is neither
        // away nor gone is taken.
        return wanted != 0 ? chara.CharaId == wanted : !chara.IsExpedition && chara.ReleaseFlag != IS_RELEASE_FLAG.LEAVE;
    }

    /// <summary>Brings a column to the left edge, as far as the list reaches.</summary>
    void Move(int num)
    {
        // 10 columns of 100 in a view of 640 overhang by 360, so column 5 moves the list by 360,
        // not 500. A list that fits stays put.
        var overhang = MathF.Max(0f, Columns * mScrollUI.ItemSize - mScrollUI.ViewSize.X);
        mScrollUI.ResetPositionAndMomentum();
        mScrollUI.MoveRelativeX(-MathF.Min(num * mScrollUI.ItemSize, overhang));
    }

    public class ScrollUI : MultilineScrollUI<SlayerSelectCharaIcon>;
}
