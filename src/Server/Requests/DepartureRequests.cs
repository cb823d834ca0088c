/*
 * Checks and charges the start of a race. Admit judges the course and the event it belongs to,
 * TakeTickets the items the player spends on it. Both change the player, the one by a tower run,
 * the other by items and RaceCallsJudgment, so calling either twice charges twice.
 */
namespace Velda.Server;

// Who may enter a course and with what.
partial class GameRequests
{
    const uint GrandSlayerTitle = 10;

    /// <summary>A run in the tower is counted here.</summary>
    void Admit(CourseMst course, CharaData[] members)
    {
        // Looks at the first member alone, and only for a solo course, where members must
        // therefore not be empty.
        Require(course.SoloFlag == 0 || members[0].title_id >= GrandSlayerTitle, RESULT_CODE.ERROR_SETTING_TEAM);
        var eventId = EventOf(course);
        if (eventId == 0) return;
        RequireRunning(eventId);
        var type = Tables.Events[eventId].EventType;
        // The team is entered by StartJoinGiftEvent, so that request has to come before the first
        // race of a gift event.
        Require(type != EVENT_TYPE.GIFT_EVENT || Player.EventTeams.ContainsKey(eventId), RESULT_CODE.ERROR_NOT_FOUND_EVENT_PLAYER);
        if (type != EVENT_TYPE.TOWER_EVENT) return;
        Require(Player.Profile.tower_count > 0, RESULT_CODE.ERROR_SHORTAGE_TOWER_COUNTER);
        Holdings.Change(Player.Profile).tower_count--;
    }

    /// <summary>One of a kind at most, and feathers only where a judgment can follow.</summary>
    RaceBuffItemEffectMst[] TakeTickets(CourseMst course, UseItemData[] used)
    {
        var tickets = Array.ConvertAll(used, Take);
        // Goes by type, not by item: two different items of the same type are refused too.
        Require(tickets.DistinctBy(ticket => ticket.RaceBuffItemType).Count() == tickets.Length, RESULT_CODE.ERROR_DATA_MISMATCH);
        // Written at each call, so a start without feathers clears the mark of the race before.
        Player.RaceCallsJudgment = Array.Exists(tickets, IsFeather);
        Require(!Player.RaceCallsJudgment || course.JudgmentFlag == JUDGMENT_FLAG.APPEAR, RESULT_CODE.ERROR_DATA_MISMATCH);
        return tickets;

        RaceBuffItemEffectMst Take(UseItemData item)
        {
            var ticket = Tables.Tickets.Find(row => row.ItemId == item.use_item_id) ?? throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
            Require(item.use_amount == (IsFeather(ticket) ? Tables.Number(ConfigKey.JudgmentFeatherUseNum) : 1),
                RESULT_CODE.ERROR_DATA_MISMATCH);
            Holdings.TakeItem(TAB_TYPE.ITEM, item.use_item_id, item.use_amount);
            return ticket;
        }

        static bool IsFeather(RaceBuffItemEffectMst ticket) => ticket.RaceBuffItemType == RACE_BUFF_ITEM_TYPE.JUDGMENT;
    }
}
