/*
 * Builds two made-up players and adds a button for each dialog, which opens it with one of them.
 * The two answers of a dialog are actions made by Say, so the developer reads in a further dialog
 * which one ran.
 */
namespace Velda;

/// <summary>
/// A screen for developers, which opens the plain dialogs about another player: with the longest texts, and with unknown ids.
/// </summary>
public class FriendsCheck : CheckScene
{
    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] FriendInfoDialog m_info = null!;
    [SceneField] FriendApprovalDialog m_approval = null!;
    [SceneField] FriendOkCancelDialog m_question = null!;

    protected override void Show(Action onCompleted)
    {
        // Each text is one character repeated, exactly NAME_MAX or COMMENT_MAX long. The card is
        // the first row, so the table must not be empty.
        var wordy = new FriendData
        {
            user_name = new('鬱', CMaxValue.NAME_MAX),
            comment = new('鬱', CMaxValue.COMMENT_MAX),
            user_rank = 200,
            title_id = 1,
            icon_id = 1,
            card_id = CardMstTable.Instance.First().CardId,
            luck = 99,
        };
        // Both texts hold tags in brackets, to be seen as written and not as colour or bold type.
        var unknown = new FriendData
        {
            user_name = "[FF0000]赤",
            comment = "[b]太字ではない[/b]",
            title_id = 999_999,
            icon_id = 999_999,
            card_id = 1
        };
        m_buttons.Add("情報", () => m_info.Open(wordy, Say("解消"), Say("OK")));
        m_buttons.Add("承認", () => m_approval.Open(unknown, Say("承認"), Say("拒否")));
        m_buttons.Add("質問", () => m_question.Open(wordy, Say("いいえ"), Say("はい")));
        onCompleted();
    }

    static Action Say(string answer) => () => Dialog.Tell("", $"答え：{answer}");
}
