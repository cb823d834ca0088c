/*
 * Runs the friend screen with its three tabs. Fill requests the friend list, and StartUI then
 * draws the selected tab from the data held by MngFriendData, so changing tabs sends no request. A
 * tapped entry opens the approval or the info dialog, and a search that finds someone opens the
 * request dialog. The answers to those dialogs are handled in the other part of the class, which
 * comes back to StartUI or SendGetFriendList to refresh the lists.
 */
using Common;

namespace Velda;

/// <summary>The player's friends, the requests that he has received, and the search by a player's code.</summary>
public partial class FriendUI : SubMenuScene<FriendUI>
{
    public enum Tab
    {
        FriendList = 0,
        FriendRequest = 1,
        FriendSearch = 2,
    }

    /// <summary>By <see cref="Tab"/>.</summary>
    [SceneField] UITabButton[] mTabs = [];
    [SceneField] FriendListUI mFriendListUI = null!;
    [SceneField] FriendSearchUI mSearchUI = null!;
    [SceneField] FriendDialog mFriendDialog = null!;

    /// <summary>
    /// Kept so that a refresh redraws the tab the player is on.
    /// </summary>
    Tab mSelectedTab;

    static uint FriendMax => MngUserData.GetPlayerData.friend_max;

    public static void CreateSceneAdditive(Action<FriendUI> onAwake) => CreateSceneAdditive(SceneName.Friend, onAwake);

    public static void DestroyScene(Action? onComplete) => DestroyScene(SceneName.Friend, onComplete);

    public static void LoadScene(Action? onCompleted) => SceneLoader.LoadScene(SceneName.Friend, onCompleted);

    protected override void DoAwake()
    {
        base.DoAwake();
        foreach (var tab in Enum.GetValues<Tab>()) mTabs[(int)tab].OnClickEvent(() => StartUI(tab, null));
        mFriendListUI.OnSelected = OnSelectFriend;
        // Blanks around a pasted code are cut off here, before FindFault would refuse them as bad
        // characters.
        mSearchUI.DoSearch = text => SearchFriendData(text.Trim());
    }

    protected override void Fill(Action onCompleted) => SendGetFriendList(onCompleted);

    void SendGetFriendList(Action? onComp) =>
        MngFriendData.SendGetFriendList(result => Require(result, () => StartUI(mSelectedTab, onComp)));

    /// <summary>
    /// Each branch passes onComp on or calls it itself; a new tab must do so too, or the caller's
    /// loading would not go on.
    /// </summary>
    void StartUI(Tab selectedTab, Action? onComp)
    {
        mSelectedTab = selectedTab;
        foreach (var (index, tab) in mTabs.Index()) tab.SetTab(index == (int)selectedTab);
        mSearchUI.SetActive(selectedTab == Tab.FriendSearch);
        mFriendListUI.SetActive(selectedTab != Tab.FriendSearch);
        if (selectedTab == Tab.FriendList) mFriendListUI.SetUI(FriendListUI.MODE.FRIEND, ListOf(FRIEND_STATUS.FRIEND), FriendMax, onComp);
        else if (selectedTab == Tab.FriendRequest) mFriendListUI.SetUI(FriendListUI.MODE.REQUEST, ListOf(FRIEND_STATUS.PENDING), 0, onComp);
        else onComp.Call();
    }

    /// <summary>
    /// Friends and requests share one list and differ by status alone. The array is a snapshot, so
    /// the entries' indexes hold even if the list changes later.
    /// </summary>
    static FriendData[] ListOf(FRIEND_STATUS status) => [.. MngFriendData.List.Where(friend => friend.friend_status == (byte)status)];

    void OnSelectFriend(FriendData data)
    {
        // An entry without a player id opens nothing.
        if (data.user_id == 0) return;
        if (mSelectedTab == Tab.FriendRequest) ShowFriendApprovalDialog(data);
        else ShowFriendInfoDialog(data);
    }

    void SearchFriendData(string code)
    {
        if (FindFault(code) is { } fault)
            Dialog.Tell(LocalTextKey.Common_Error_Title_0001.ToText(), fault.ToText());
        else MngFriendData.SendSearchFriend(code, ShowFound);
    }

    /// <summary>
    /// Gives null for a code that may be sent. The empty check has to stand apart, because All is
    /// true for an empty string and would let it pass. A blank inside, as in "AB 12", is a format
    /// error.
    /// </summary>
    static SystemTextKey? FindFault(string code)
    {
        if (code == "") return SystemTextKey.UserCode_Error_Empty;
        if (code == MngFriendData.PlayerUserCode) return SystemTextKey.Friend_Dialog_Search_Self;
        return code.All(char.IsAsciiLetterOrDigit) ? null : SystemTextKey.UserCode_Error_Format;
    }

    void ShowFound(RESULT_CODE result)
    {
        // The first hit is taken. Success with an empty list falls through to the next branch and
        // reads as not found.
        if (result == RESULT_CODE.SUCCESS && MngFriendData.SearchList is [var found, ..]) ShowFriendRequestDialog(found);
        else if (result is RESULT_CODE.SUCCESS or RESULT_CODE.ERROR_FRIEND_NOT_FOUND or RESULT_CODE.ERROR_USER_NOT_FOUND)
            Tell(SystemTextKey.Friend_Dialog_Search_NotFound.ToText());
        else Tell(SystemTextKey.Friend_Dialog_Search_Error.ToText());
    }

    static void Tell(string message, Action? onClosed = null) => Dialog.Tell(SystemTextKey.Friend_Dialog_Title.ToText(), message, onClosed);
}
