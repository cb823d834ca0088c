namespace Velda.Race;

/// <summary>Holds the one item that was picked up on the course, until a tap uses it.</summary>
public sealed class RaceItemWindow : SceneComponent
{
    [SceneField] UIButtonEvent mItemUseButton = null!;

    /// <summary>On the window's own node: its clips call <see cref="OnArrived"/> and <see cref="OnUsed"/>.</summary>
    [SceneField] Animator mAnimator = null!;

    /// <summary>All that shows while an item is held.</summary>
    [SceneField] SceneNode mContents = null!;
    [SceneField] SpriteWidget mIconSprite = null!;
    [SceneField] SceneNode mExplainRoot = null!;
    [SceneField] Label mExplainText = null!;
    Func<HaveItemData, bool>? mOnItemUseEvent;
    HaveItemData? mItemData;
    bool mIsUse;
    bool mHasArrived;
    bool mIsEnable = true;

    public event Action? mButtonTapEvent;

    public bool IsHaveItem => mItemData != null;

    bool IsUsable => mHasArrived && !mIsUse && mIsEnable;

    public void SetupWindow()
    {
        mItemUseButton.OnClick(OnItemUse);
        Refresh();
    }

    public void SetUseEvent(Func<HaveItemData, bool>? use) => mOnItemUseEvent = use;

    /// <summary>Ignored while it holds one.</summary>
    public void SetRaceItem(HaveItemData? data)
    {
        if (IsHaveItem || data == null) return;
        var item = ItemMstTable.Require(data.ItemId);
        mItemData = data;
        mExplainText.Text = ActiveSkillMstTable.Require(item.ActiveSkillId).ActiveSkillDetail;
        mIconSprite.SetAtlasSprite(item.IconAtlasName, item.IconSpriteName, snap: false, null);
        mAnimator.Play("Play_In");
        Refresh();
    }

    public void OnItemUse()
    {
        mButtonTapEvent.Call();
        if (!IsUsable) return;
        mIsUse = true;
        mAnimator.Play("Play_Use");
        Refresh();
    }

    /// <summary>A use that is under way takes effect now.</summary>
    public void ResetWindow() => OnUsed();

    /// <summary>A use that was under way when it was hidden is called off.</summary>
    public void SetVisible(bool isVisible)
    {
        if (!IsHaveItem) return;
        Node.SetActive(isVisible);
        mIsUse = false;
        OnArrived();
    }

    public void SetEnable(bool isEnable)
    {
        mIsEnable = isEnable;
        Refresh();
    }

    public void OnArrived()
    {
        mHasArrived = true;
        Refresh();
    }

    public void OnUsed()
    {
        if (!mIsUse || mItemData is not { } used) return;
        (mItemData, mIsUse, mHasArrived) = (null, false, false);
        Refresh();
        mOnItemUseEvent?.Invoke(used);
    }

    void Refresh()
    {
        mContents.SetActive(IsHaveItem);
        mExplainRoot.SetActive(IsUsable);
        mItemUseButton.SetGrayoutInChildren(!mIsEnable, isColliderEnable: IsUsable);
    }
}
