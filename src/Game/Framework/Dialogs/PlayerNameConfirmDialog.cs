/*
 * Puts two names, set by the caller before opening, on the screen and leaves the player's answer
 * in Result. OpenEvent clears the last answer and copies the names into the labels, so a name set
 * later shows only at the next opening. Both buttons go through Answer, which stores the result
 * before it closes.
 */
namespace Velda;

/// <summary>Shows a new player the names that he chose, before they are kept.</summary>
public class PlayerNameConfirmDialog : StandardDialog
{
    public enum RESULT_TYPE
    {
        NONE = 0,
        OK = 1,
        CANCEL = 2,
    }

    [SceneField] UIButtonEvent m_OK_ButtonEvent = null!;
    [SceneField] UIButtonEvent m_NG_ButtonEvent = null!;
    [SceneField] Label m_UserNameLabel = null!;
    [SceneField] Label m_PlayerNameLabel = null!;

    public string UserName { get; set; } = "";
    public string PlayerName { get; set; } = "";
    public RESULT_TYPE Result { get; set; }

    protected override void SetUp()
    {
        m_OK_ButtonEvent.OnClick(() => Answer(RESULT_TYPE.OK));
        m_NG_ButtonEvent.OnClick(() => Answer(RESULT_TYPE.CANCEL));
        // What players typed is no markup.
        m_UserNameLabel.UsesMarkup = m_PlayerNameLabel.UsesMarkup = false;
    }

    protected override void OpenEvent()
    {
        Result = RESULT_TYPE.NONE;
        m_UserNameLabel.SetText(UserName);
        m_PlayerNameLabel.SetText(PlayerName);
    }

    public override bool CloseByAndroidBackKey()
    {
        // Set before the base call, so that handlers of a close which it starts read CANCEL and
        // not NONE.
        Result = RESULT_TYPE.CANCEL;
        return base.CloseByAndroidBackKey();
    }

    void Answer(RESULT_TYPE result)
    {
        Result = result;
        Close();
    }
}
