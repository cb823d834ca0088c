/*
 * Serves the friend list, the search by user code and the steps from request to friendship and its
 * end. The rules lie in Friends; the handlers pass on the other player's id and answer. Rejecting
 * and releasing both go through Friends.End and differ in the status they name.
 */
namespace Velda.Server;

// Friends, and those who ask to be one.
partial class GameRequests
{
    /// <summary>
    /// Each use builds a new object, so nothing held only inside it lasts from one call to the
    /// next.
    /// </summary>
    Friends Friends => new(database, Tables, Residents, Player, Now);

    protected override void GetFriendList(RecvGetFriendList request, AnswerWriter answer)
    {
        Friends.CatchUp();
        var relations = Friends.All;
        answer.FriendDataListNotify([.. relations.Select(relation =>
            Friends.Find(relation.Other)!.ToFriend(relation.Status, relation.IsSeen ? IS_READ_FLAG.READ : IS_READ_FLAG.NONE))]);
        // The marks are saved from the relations read above, after the list was built: a new
        // relation goes out as NONE this time and as READ the next.
        foreach (var relation in relations.Where(static relation => !relation.IsSeen)) database.Save(relation with { IsSeen = true });
        answer.GetFriendListR();
    }

    protected override void SeachFriendUser(RecvSeachFriendUser request, AnswerWriter answer)
    {
        var found = Friends.Find(request.user_code) ?? throw Refuse(RESULT_CODE.ERROR_FRIEND_NOT_FOUND);
        answer.SearchFriendDataListNotify([found.ToFriend(Friends.StatusOf(found.Id))]);
        answer.SeachFriendUserR();
    }

    protected override void RequestFriendUser(RecvRequestFriendUser request, AnswerWriter answer)
    {
        Friends.Request(request.user_id);
        answer.RequestFriendUserR();
    }

    protected override void EntryFriendUser(RecvEntryFriendUser request, AnswerWriter answer)
    {
        Friends.Approve(request.user_id);
        answer.EntryFriendUserR();
    }

    protected override void RejectFriendUser(RecvRejectFriendUser request, AnswerWriter answer)
    {
        Friends.End(request.user_id, FRIEND_STATUS.PENDING);
        answer.RejectFriendUserR();
    }

    protected override void ReleaseFriendUser(RecvReleaseFriendUser request, AnswerWriter answer)
    {
        Friends.End(request.user_id, FRIEND_STATUS.FRIEND);
        answer.ReleaseFriendUserR();
    }

    /// <summary>Gold for each time that a friend has taken the player's leader along.</summary>
    void PayFriendBonus(AnswerWriter answer)
    {
        // With no journeys to pay, nothing is given or sent. With 3 journeys and a bonus of 100
        // the player gets 300, while the notice carries the 3.
        if (Friends.TakeJourneys() is not (> 0 and var journeys)) return;
        Holdings.Give(REWARD_TYPE.MONEY, 0, journeys * Tables.Number(ConfigKey.EXPEDITION_FRIEND_BONUS));
        Holdings.Tell(answer);
        answer.ExpeditionBonusNotify(journeys);
    }
}
