/*
 * Offers the present comment for editing under the comment rule, then sends the new text and
 * passes the result code to the base class through onAnswered.
 */
namespace Velda;

/// <summary>Changes what the player tells others about himself.</summary>
public class SubMenuProfile_CommentChangeDialog : ProfileTextDialog
{
    protected override void OpenEvent() => SetText(MngUserData.GetPlayerData.comment, PlayerTextRule.Comment);

    protected override void Send(string text, Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_update_player_comment_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_update_player_comment(text);
}
