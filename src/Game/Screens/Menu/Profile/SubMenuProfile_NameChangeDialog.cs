/*
 * Edits either of two names with one dialog. Open(NameType) stores which one is meant; OpenEvent
 * picks the title, limit text, present value and text rule by it, and Send picks the request. A
 * nickname has to pass one more check before it is sent.
 */
namespace Velda;

/// <summary>Changes the player's name, or the name by which the characters call him.</summary>
public class SubMenuProfile_NameChangeDialog : ProfileTextDialog
{
    public enum NameType
    {
        PlayerName = 1,
        NickName = 2,
    }

    [SceneField] Label m_NameNumLabel = null!;
    NameType m_NameType;

    public void Open(NameType type)
    {
        // Set before the dialog opens, because OpenEvent reads it to fill the dialog, and Send
        // reads it again later.
        m_NameType = type;
        Open();
    }

    protected override void OpenEvent()
    {
        var (isName, player) = (m_NameType == NameType.PlayerName, MngUserData.GetPlayerData);
        Title = (isName ? SystemTextKey.DialogPlayerNameTitle : SystemTextKey.DialogPlayerNickNameTitle).ToText();
        m_NameNumLabel.SetText(isName ? SystemTextKey.DialogPlayerNameLimit : SystemTextKey.DialogPlayerNickNameLimit);
        if (isName) SetText(player.user_name, PlayerTextRule.UserName);
        else SetText(player.user_nickname, PlayerTextRule.Nickname);
    }

    protected override void Send(string text, Action<RESULT_CODE> onAnswered)
    {
        // Only the nickname goes through IsString2Byte; a player name is sent as it was typed.
        if (m_NameType == NameType.PlayerName) Protocol.ClientProtocol
            .Recv_update_player_name_r_completed_once(answer => onAnswered(answer.ResultCode))
            .send_update_player_name(text);
        else if (StringUtils.IsString2Byte(text)) Protocol.ClientProtocol
            .Recv_update_player_nickname_r_completed_once(answer => onAnswered(answer.ResultCode))
            .send_update_player_nickname(text);
        else Refuse();
    }

    /// <summary>
    /// Nothing has been sent at this point, so onAnswered isn't called; the error dialog gets
    /// LetTryAgain as its callback instead.
    /// </summary>
    void Refuse()
    {
        var (title, message) = (LocalTextKey.DialogPlayerNickNameEditErrorTitle, LocalTextKey.DialogPlayerNickNameEditString2ByteError);
        Dialog.CreateErrorDialog(title.ToText(), message.ToText(), LocalTextKey.Ok.ToText(), LetTryAgain, null, null, isFade: true)
            ?.Open();
    }
}
