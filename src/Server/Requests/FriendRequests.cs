namespace Velda.Server;

// Other players. There are none on this machine: lists are empty, and nobody is found.
partial class GameRequests
{
    protected override void GetFriendList(RecvGetFriendList request, AnswerWriter answer)
    {
        answer.FriendDataListNotify([]);
        answer.GetFriendListR();
    }

    protected override void SeachFriendUser(RecvSeachFriendUser request, AnswerWriter answer) =>
        answer.SeachFriendUserR(RESULT_CODE.ERROR_NOT_FOUND_USER_CODE);

    protected override void EventLoad(RecvEventLoad request, AnswerWriter answer)
    {
        answer.EventInfoNotify(EventRules.Schedule(Tables, ServerTime));
        answer.EventLoadR();
    }
}
