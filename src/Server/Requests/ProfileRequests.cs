/*
 * Changes the name, nickname, comment, icon and title in the player's profile, and lists the icons
 * and titles that the player owns. Each update checks its input before it writes to the profile,
 * and then tells the whole profile. The name handlers share Rename, and the two that change one
 * part pass the stored value for the other. A new name, comment or icon also counts as a deed for
 * missions.
 */
namespace Velda.Server;

// What other players see of a player.
partial class GameRequests
{
    const int CommentLength = 40;

    protected override void UpdatePlayerInfo(RecvUpdatePlayerInfo request, AnswerWriter answer)
    {
        Rename(request.user_name, request.user_nickname);
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerInfoR();
    }

    protected override void UpdatePlayerName(RecvUpdatePlayerName request, AnswerWriter answer)
    {
        Rename(request.user_name, Player.Profile.user_nickname);
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerNameR();
    }

    protected override void UpdatePlayerNickname(RecvUpdatePlayerNickname request, AnswerWriter answer)
    {
        Rename(Player.Profile.user_name, request.user_nickname);
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerNicknameR();
    }

    void Rename(string name, string nickname)
    {
        // Both parts are checked before either is written, so a bad nickname also stops a good
        // name.
        Accept(CheckName(name, Account.Id));
        Accept(NameRules.CheckNickname(nickname));
        // Must be compared before the assignment, or no change would be seen. Changing both parts
        // at once counts as one deed.
        if ((name, nickname) != (Player.Profile.user_name, Player.Profile.user_nickname)) Count(Deed.ChangeName);
        (Player.Profile.user_name, Player.Profile.user_nickname) = (name, nickname);
    }

    /// <summary>
    /// Turns a failed check into a refusal that carries the check's own code.
    /// </summary>
    static void Accept(RESULT_CODE check) => Require(check == RESULT_CODE.SUCCESS, check);

    protected override void UpdatePlayerComment(RecvUpdatePlayerComment request, AnswerWriter answer)
    {
        Accept(NameRules.Check(request.comment, CommentLength));
        // Compared before the old comment is overwritten; sending the same text again isn't
        // counted.
        if (request.comment != Player.Profile.comment) Count(Deed.WriteComment);
        Player.Profile.comment = request.comment;
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerCommentR();
    }

    protected override void GetIconList(RecvGetIconList request, AnswerWriter answer)
    {
        answer.IconListNotify([.. Player.Icons]);
        answer.GetIconListR();
    }

    protected override void UpdatePlayerIcon(RecvUpdatePlayerIcon request, AnswerWriter answer)
    {
        Require(Player.Icons.Exists(icon => icon.icon_id == request.icon_id), RESULT_CODE.ERROR_ICON_NOT_FOUND);
        if (request.icon_id != Player.Profile.icon_id) Count(Deed.ChangeIcon);
        Player.Profile.icon_id = request.icon_id;
        // The read marks follow the request's list, not the chosen icon. Ids that the player
        // doesn't own match nothing and are passed over.
        foreach (var icon in Player.Icons.Where(icon => request.read_icon_id.Contains(icon.icon_id)))
            icon.is_read_flag = (byte)IS_READ_FLAG.READ;
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerIconR();
    }

    protected override void GetTitleList(RecvGetTitleList request, AnswerWriter answer)
    {
        answer.TitleListNotify([.. Player.Titles]);
        answer.GetTitleListR();
    }

    protected override void UpdatePlayerTitle(RecvUpdatePlayerTitle request, AnswerWriter answer)
    {
        // Works as for icons, except that a change of title isn't counted as a deed.
        Require(Player.Titles.Exists(title => title.title_id == request.title_id), RESULT_CODE.ERROR_TITLE_NOT_FOUND);
        Player.Profile.title_id = request.title_id;
        foreach (var title in Player.Titles.Where(title => request.read_title_id.Contains(title.title_id)))
            title.is_read_flag = (byte)IS_READ_FLAG.READ;
        answer.PlayerInfoNotify(Player.Profile);
        answer.UpdatePlayerTitleR();
    }
}
