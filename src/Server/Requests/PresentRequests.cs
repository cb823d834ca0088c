/*
 * Shows the present box, moves presents into the player's holdings and hands out login bonuses.
 * Both accept handlers go through Accept, which tries each id by itself and then tells the box
 * again. Login bonuses rest on a record of count and day per bonus: PendingBonuses and
 * GetLoginBonus share the IsPending test, and taking a bonus renews the record.
 */
namespace Velda.Server;

// The present box and the daily bonus.
partial class GameRequests
{
    protected override void GetPresentBoxList(RecvGetPresentBoxList request, AnswerWriter answer)
    {
        TellPresents(answer);
        answer.GetPresentBoxListR();
    }

    /// <summary>Those that will lapse come first, then the newest. What had no room comes last: most of it can't be accepted yet.</summary>
    void TellPresents(AnswerWriter answer)
    {
        Player.Presents.RemoveAll(IsPastLimit);
        var presents = Player.Presents.ToLookup(static present => present.limit_time != 0);
        // Dated presents keep the order of the box. OrderBy is stable, so the reversed order
        // survives within both halves: undated presents 1, 2 and 3, where 2 had no room, come out
        // as 3, 1, 2.
        answer.PresentBoxDataListNotify([.. presents[true], .. presents[false].Reverse().OrderBy(Holdings.HadNoRoom)]);
    }

    /// <summary>
    /// A limit_time of 0 means no limit. The limit itself is still in time: with 100, the present
    /// lapses at 101.
    /// </summary>
    bool IsPastLimit(PresentBox present) => present.limit_time != 0 && present.limit_time < Now;

    protected override void AcceptPresent(RecvAcceptPresent request, AnswerWriter answer)
    {
        Accept([request.present_id], answer);
        answer.AcceptPresentR();
    }

    protected override void AcceptPresentList(RecvAcceptPresentList request, AnswerWriter answer)
    {
        Accept(request.present_incid_list, answer);
        answer.AcceptPresentListR();
    }

    /// <summary>What finds no room stays in the box as it is. When nothing can be accepted, the player hears why.</summary>
    void Accept(ulong[] ids, AnswerWriter answer)
    {
        var obstacles = ids.Select(AcceptOrTellWhyNot).ToArray();
        // One success is enough for the request to go through. If all fail, the first obstacle is
        // the one told; an empty list of ids is no error.
        if (obstacles.Length > 0 && !obstacles.Contains(RESULT_CODE.SUCCESS)) throw Refuse(obstacles[0]);
        Holdings.Tell(answer);
        TellPresents(answer);
    }

    /// <summary>
    /// An id that comes twice in one request is not found the second time, because the first has
    /// removed the present.
    /// </summary>
    RESULT_CODE AcceptOrTellWhyNot(ulong id)
    {
        var present = Player.Presents.Find(present => present.present_incid == id);
        if (present == null || IsPastLimit(present)) return RESULT_CODE.ERROR_PRESENT_NOT_FOUND;
        var type = (REWARD_TYPE)present.reward_type;
        // A pile is checked for an amount of 1, so it isn't held back when the whole of it
        // wouldn't fit. Anything else must fit entirely.
        var obstacle = Holdings.FindObstacle(type, present.detail_id, Holdings.IsPile(present) ? 1 : present.amount);
        if (obstacle != RESULT_CODE.SUCCESS) return obstacle;
        Player.Presents.Remove(present);
        Holdings.Give(type, present.detail_id, present.amount);
        Count(Deed.AcceptPresent);
        return RESULT_CODE.SUCCESS;
    }

    /// <summary>Days begin at midnight in Japan.</summary>
    int Today => (int)(ServerTime.DateTime - DateTime.UnixEpoch).TotalDays;

    /// <summary>The bonuses that the player can take today.</summary>
    LoginBonusData[] PendingBonuses() => [.. Tables.LoginBonuses
        .Where(row => ServerTime.DateTime >= row.StartDate && ServerTime.DateTime < row.EndDate.AddDays(1) && IsPending(row))
        .Select(row => new LoginBonusData(row.LoginBonusId, row.LoginBonusId, DaysOf(row)))];

    /// <summary>
    /// Days already taken in the current round: with a LoginBonusCounter of 7, a Count of 9 gives
    /// 2, and a Count of 7 gives 0, which starts the next round.
    /// </summary>
    uint DaysOf(LoginBonusMst row) =>
        Player.LoginBonuses.TryGetValue(row.LoginBonusId, out var record) ? record.Count % row.LoginBonusCounter : 0;

    /// <summary>The bonus without a board greets new players: it is given once, the others begin anew.</summary>
    bool IsPending(LoginBonusMst row) =>
        !Player.LoginBonuses.TryGetValue(row.LoginBonusId, out var record)
        || (record.Day < Today && (row.NoticeFlag == 1 || record.Count < row.LoginBonusCounter));

    protected override void GetLoginBonus(RecvGetLoginBonus request, AnswerWriter answer)
    {
        var row = Tables.LoginBonuses.TryGetValue(request.login_bonus_id, out var found) && IsPending(found)
            ? found
            : throw Refuse(RESULT_CODE.ERROR_ALREADY_RECV);
        // Reckoned before the record is renewed, since DaysOf would count today as taken
        // afterwards. The result runs from 1 to LoginBonusCounter.
        var day = DaysOf(row) + 1;
        var count = Player.LoginBonuses.GetValueOrDefault(row.LoginBonusId)?.Count ?? 0;
        // The count runs on over the rounds without wrapping, as IsPending compares it with
        // LoginBonusCounter for a bonus that is given once. Storing Today makes a second request
        // on the same day fail.
        Player.LoginBonuses[row.LoginBonusId] = new(count + 1, Today);
        var rewards = Tables.LoginBonusRewards
            .Where(reward => reward.LoginBonusRewardId == row.LoginBonusId && reward.LoginCount == day)
            .Select(reward => RewardOf(row, reward)).ToArray();
        Holdings.Give(rewards);
        Holdings.Tell(answer);
        answer.LoginBonusRewardListNotify(rewards);
        answer.GetLoginBonusR();
    }

    RewardData RewardOf(LoginBonusMst bonus, LoginBonusRewardMst reward)
    {
        if (reward.RewardType != REWARD_TYPE.LOGIN_BONUS) return new((byte)reward.RewardType, reward.DetailId, reward.Amount);
        // A LOGIN_BONUS reward only points to a group of detail rows, of which Choose picks one.
        // The group must yield a row.
        var now = bonus.Choose(Tables.LoginBonusDetails.FindAll(detail => detail.LoginBonusRewardDetailId == reward.DetailId))!;
        return new((byte)now.RewardType, now.DetailId, now.Amount);
    }
}
