/*
 * Shows the player's own code with a button to pass it on, and hands the typed text to DoSearch
 * unchecked, leaving trimming and validation to the listener.
 */
using Common;

namespace Velda;

/// <summary>The player's own code, and a field for that of another.</summary>
public class FriendSearchUI : SceneComponent
{
    [SceneField] UIButtonEvent mCopyButton = null!;
    [SceneField] UIButtonEvent mSearchButton = null!;
    [SceneField] Label mPlayerUserId = null!;
    [SceneField] TextField m_SearchUserInput = null!;

    /// <summary>Gets what has been typed.</summary>
    public Action<string>? DoSearch { get; set; }

    protected override void OnWake()
    {
        m_SearchUserInput.Input.Limit = CInitValue.USER_CODE;
        mPlayerUserId.SetText(MngFriendData.PlayerUserCode);
        // DoSearch is read at the tap, so it may be assigned after this object has woken.
        mSearchButton.OnClick(() => DoSearch.Call(m_SearchUserInput.Value));
        mCopyButton.OnClick(CopyUserCode);
    }

    static void CopyUserCode()
    {
        VeldaNativePlugin.AndroidShara(MngFriendData.PlayerUserCode);
        Dialog.Tell(SystemTextKey.Friend_Dialog_Title, SystemTextKey.Friend_Dialog_CopyUserCode);
    }
}
