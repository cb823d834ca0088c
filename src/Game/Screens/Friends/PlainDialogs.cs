namespace Velda;

/// <summary>A question about another player, for a screen that has no <see cref="FriendDialog"/>.</summary>
public class FriendOkCancelDialog : OkCancelDialog
{
    [SceneField] FriendListItemUI mFriendInfo = null!;

    public void Open(FriendData data, Action? onClickCancel, Action? onClickOK)
    {
        Open(onClickCancel, onClickOK);
        mFriendInfo.SetUI(data, null);
    }
}

/// <summary>Shows a friend, and offers to end the friendship.</summary>
public class FriendInfoDialog : StandardDialog
{
    [SceneField] FriendListItemUI mFriendInfo = null!;
    [SceneField] UIButtonEvent mRelFriendButton = null!;
    [SceneField] UIButtonEvent mOKButton = null!;

    Action? mOnClickRelFriend;
    Action? mOnClickOK;

    public void Open(FriendData data, Action? onClickRelFriend, Action? onClickOK)
    {
        (mOnClickRelFriend, mOnClickOK) = (onClickRelFriend, onClickOK);
        Open();
        mFriendInfo.SetUI(data, null);
    }

    protected override void SetUp()
    {
        mRelFriendButton.OnClick(() => Close(mOnClickRelFriend));
        mOKButton.OnClick(() => Close(mOnClickOK));
    }
}

/// <summary>Shows who has asked to be a friend. Closing it leaves the request as it is.</summary>
public class FriendApprovalDialog : StandardDialog
{
    [SceneField] FriendListItemUI mFriendInfo = null!;
    [SceneField] UIButtonEvent mOKButton = null!;
    [SceneField] UIButtonEvent mNGButton = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;

    Action? mOnClickOK;
    Action? mOnClickNG;

    public void Open(FriendData data, Action? onClickApproval, Action? onClickReject)
    {
        (mOnClickOK, mOnClickNG) = (onClickApproval, onClickReject);
        Open();
        mFriendInfo.SetUI(data, null);
    }

    protected override void SetUp()
    {
        mOKButton.OnClick(() => Close(mOnClickOK));
        mNGButton.OnClick(() => Close(mOnClickNG));
        mCloseButton.OnClick(() => Close());
    }
}
