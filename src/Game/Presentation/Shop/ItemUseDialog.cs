namespace Velda;

/// <summary>Shows an item that the player has, and lets him use it.</summary>
public class ItemUseDialog : StandardDialog
{
    [SceneField] UIButtonEvent mUseItemCloseBtn = null!;
    [SceneField] UIButtonEvent mUseBtn = null!;
    [SceneField] ItemIconUI mItemIcon = null!;
    [SceneField] Label mItemName = null!;
    [SceneField] Label mItemLabel = null!;
    [SceneField] Label mItemNum = null!;

    Action<ItemDataWithMst, Action>? mUseFunc;
    ItemDataWithMst? mCurrentItem;

    /// <param name="useFunc">Uses the item, and calls what it is given when the dialog may close.</param>
    public void SetUseEvent(Action<ItemDataWithMst, Action>? useFunc) => mUseFunc = useFunc;

    public void Open(ItemDataWithMst data, Action? openFunc, Action? closeFunc)
    {
        mCurrentItem = data;
        (mOpenedOnce, mClosedOnce) = (openFunc, closeFunc);
        mItemIcon.SetUI(data, ItemIconUI.ItemIconDisplay, null);
        mItemName.SetText(data.ItemName);
        mItemLabel.SetText(data.ItemDescription);
        mItemNum.SetText(data.ItemType == ITEM_TYPE.TICKET ? SystemTextKey.Common_TicketNum : SystemTextKey.Common_ItemNum, data.Amount);
        Open();
    }

    /// <summary>Whether the item can be used now.</summary>
    public void ChangeUseButton(bool isUse) => mUseBtn.SetGrayoutInChildren(!isUse, isUse);

    public void SetAndroidBackKey(bool isDisabled) => CannotCloseByAndroidBackKey = isDisabled;

    protected override void SetUp()
    {
        mUseItemCloseBtn.OnClick(() => Close());
        mUseBtn.OnClick(() => mUseFunc?.Invoke(mCurrentItem!, () => Close()));
    }

    protected override void DoDestroy() => mUseFunc = null;
}
