namespace Velda;

/// <summary>All titles that a character can hold, the highest first, and what earns them.</summary>
public class CharaTitleDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/Slayer/CharaTitleDialog.blueprint";

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mCloseBtn = null!;

    List<CharaTitleMst> m_titles = [];
    uint mNowTitleId;

    /// <summary>The caller opens the dialog when the list is there.</summary>
    public void CreateScrollUI(uint charaId, Action? onComp)
    {
        mNowTitleId = MngCharaData.FindAtCharaId(charaId)?.TitleId ?? 0;
        m_titles = [.. CharaTitleMstTable.ByCharaId.All(charaId).Reverse()];
        mScrollUI.mInitializedItem = row =>
        {
            // The highest title is no secret: it is what the player strives for.
            var title = m_titles[row.mIndex];
            row.mValue.SetUI(title, title.CharaTitleId <= mNowTitleId || row.mIndex == 0, title.CharaTitleId == mNowTitleId);
        };
        mScrollUI.ClearAndCreate(m_titles.Count, () =>
        {
            RoutineUtils.CallWaitForOneFrame(MoveToNowTitlePos);
            onComp.Call();
        });
    }

    /// <summary>The present title comes to rest at the lower edge, with those that lie ahead above it.</summary>
    public void MoveToNowTitlePos()
    {
        if (this == null) return;
        var rowsAbove = m_titles.FindIndex(title => title.CharaTitleId == mNowTitleId);
        mScrollUI.ResetPositionAndMomentum();
        mScrollUI.MoveRelativeY(MathF.Max(0f, (rowsAbove + 1) * mScrollUI.ItemSize - mScrollUI.ViewSize.Y));
    }

    protected override void SetUp() => mCloseBtn.OnClick(() => Close());

    public class ScrollUI : MultilineScrollUI<CharaTitleDialogTitleUI>;
}
