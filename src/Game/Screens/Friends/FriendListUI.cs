namespace Velda;

/// <summary>A list of friends or of requests, or a note that there are none.</summary>
public class FriendListUI : SceneComponent
{
    public enum MODE
    {
        FRIEND = 0,
        REQUEST = 1,
    }

    public class ScrollUI : MultilineScrollUI<FriendListScrollListItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] SceneNode mEmptyFriend = null!;
    [SceneField] SceneNode mEmptyRequest = null!;
    [SceneField] SceneNode mFriendNumRoot = null!;
    [SceneField] Label mFriendNum = null!;
    [SceneField] Label mFriendNumMax = null!;

    public Action<FriendData>? OnSelected { get; set; }

    /// <param name="friendMax">0 hides the count.</param>
    public void SetUI(MODE mode, FriendData[] friendList, uint friendMax, Action? onComp)
    {
        mEmptyFriend.SetActive(friendList.Length == 0 && mode == MODE.FRIEND);
        mEmptyRequest.SetActive(friendList.Length == 0 && mode == MODE.REQUEST);
        mFriendNumRoot.SetActive(friendMax != 0);
        mFriendNum.SetText(friendList.Length);
        mFriendNumMax.SetText(friendMax);
        mScrollUI.mInitializedItem = data =>
            data.mValue.Item.SetUI(friendList[data.mIndex], () => OnSelected.Call(friendList[data.mIndex]));
        mScrollUI.ClearAndCreate(friendList.Length, onComp);
    }
}

/// <summary>A player as an entry of a scrolling list.</summary>
public class FriendListScrollListItem : ScrollItemBehaviour
{
    [SceneField] public FriendListItemUI Item { get; private set; } = null!;
}
