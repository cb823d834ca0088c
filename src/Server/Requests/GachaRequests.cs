/*
 * Lists the summons on offer and runs them. RunGacha checks the offer, the count and the limit,
 * takes the payment, then draws and gives the prizes run by run before it reports everything. Two
 * counters in the player steer it: GachaRuns holds the runs made against the limit, and
 * RunsSinceChance the runs since the last one with better chances.
 */
namespace Velda.Server;

// Summoning spirits.
partial class GameRequests
{
    /// <summary>
    /// The upper bound for the runs in one request. PayGacha allows more than one only when tickets
    /// pay.
    /// </summary>
    const uint MostTickets = 10;

    protected override void GetGachaList(RecvGetGachaList request, AnswerWriter answer)
    {
        TellGachas(answer);
        answer.GetGachaListR();
    }

    void TellGachas(AnswerWriter answer) => answer.GachaInfoNotify([.. Tables.Gachas.Where(IsOffered).Select(row =>
    {
        // The client gets the runs that remain: a limit of 10 after 3 runs gives 7. Math.Min keeps
        // the unsigned difference from wrapping when more runs are recorded than the limit allows.
        // A limit of 0 means no limit in RunGacha.
        var runs = Player.GachaRuns.GetValueOrDefault(row.GachaId);
        return new GachaData
        {
            gacha_id = row.GachaId, gacha_type = (int)row.GachaType, gacha_lineup_id = row.GachaId, start_date = TimeOf(row.StartDate),
            end_date = TimeOf(row.EndDate),
            gacha_limit_f = row.GachaLimit, gacha_limit = row.GachaLimit - Math.Min(runs, row.GachaLimit),
            count = Player.RunsSinceChance.GetValueOrDefault(row.GachaId),
        };
    })]);

    /// <summary>The first summons costs nothing: it is offered once.</summary>
    bool IsOffered(GachaMst row) =>
        ServerTime.DateTime >= row.StartDate && ServerTime.DateTime <= row.EndDate
        && (row.GachaType != GACHA_TYPE.TUTORIAL || !Player.GachaRuns.ContainsKey(row.GachaId));

    /// <summary>
    /// The date is read in the server's zone. Clamping turns one beyond the range of uint, such as
    /// the year 9999, into the largest value instead of letting it wrap.
    /// </summary>
    static uint TimeOf(DateTime date) => (uint)Math.Clamp(new DateTimeOffset(date, ServerZone).ToUnixTimeSeconds(), 0, uint.MaxValue);

    protected override void RunGacha(RecvRunGacha request, AnswerWriter answer)
    {
        var row = Tables.Gachas.TryGetValue(request.gacha_id, out var found) && IsOffered(found)
            ? found
            : throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_GACHA);
        var runs = Player.GachaRuns.GetValueOrDefault(row.GachaId);
        Require(request.count is > 0 and <= MostTickets, RESULT_CODE.ERROR_DATA_MISMATCH);
        // With a limit of 10 and 8 runs made, 2 more pass and 3 are refused.
        Require(row.GachaLimit == 0 || runs + request.count <= row.GachaLimit, RESULT_CODE.ERROR_GACHA_LIMIT_OVER);
        PayGacha(row, request);
        // For the tutorial's summons the mere presence of this key ends the offer, as IsOffered
        // looks for it.
        Player.GachaRuns[row.GachaId] = runs + request.count;

        var (results, bonuses) = (new List<GachaResultData>(), new List<GachaResultData>());
        for (var i = 0; i < request.count; i++)
        {
            // Draw is called once per run, so the run with better chances can fall in the middle
            // of a batch. AddRange carries out the Select, which gives each prize as it is added.
            results.AddRange(Draw(row).Select(GiveDrawn));
            bonuses.AddRange(GachaRules.BonusOf(row));
        }

        foreach (var bonus in bonuses)
            Holdings.AddPresent((REWARD_TYPE)bonus.reward_type, bonus.detail_id, bonus.amount, $"「{row.GachaName}」のおまけです。");
        // Draw compares TutorialStep with this step, so it is finished after the drawing.
        FinishStep(TUTORIAL_ID.GACHA);

        Holdings.Tell(answer);
        TellGachas(answer);
        answer.GachaResultListNotify([.. results], [.. bonuses]);
        answer.NewCardListNotify([.. Holdings.NewCards]);
        answer.NewEquipListNotify([.. Holdings.NewEquipment]);
        answer.NewItemListNotify([.. Holdings.NewItems]);
        answer.RunGachaR(Holdings.ToPresentBox);
    }

    /// <summary>The tutorial's summons brings a new slayer, as the guide then says.</summary>
    IEnumerable<GachaPrize> Draw(GachaMst row) => TutorialStep == TUTORIAL_ID.GACHA && row.GachaType == GACHA_TYPE.TUTORIAL
        ? [GachaRules.DrawNewcomer(Tables, row, Player, Dice.Shared)]
        : GachaRules.Draw(Tables, row, CountTowardsChance(row), Dice.Shared);

    void PayGacha(GachaMst row, RecvRunGacha request)
    {
        if (request.ticket_id != 0)
        {
            Require(request.ticket_id == row.TicketItemId, RESULT_CODE.ERROR_SHORTAGE_TICKET);
            Holdings.TakeItem(TAB_TYPE.ITEM, row.TicketItemId, request.count);
            return;
        }
        // Without a ticket id, a summons of the ticket type is refused, and others are paid one
        // run at a time.
        Require(row.GachaType != GACHA_TYPE.TICKET, RESULT_CODE.ERROR_SHORTAGE_TICKET);
        Require(request.count == 1, RESULT_CODE.ERROR_DATA_MISMATCH);
        if (row.ConsumptionType == CONSUMPTION_TYPE.BILLING_POINT) Holdings.PayOrbs(row.Cost, row.GachaOrbType);
        else Holdings.Pay(row.ConsumptionType, row.Cost);
    }

    /// <summary>True for the run with better chances, after which the count begins anew.</summary>
    bool CountTowardsChance(GachaMst row)
    {
        // With a ChanceCount of 10, ten runs raise the count from 0 to 10; the eleventh finds 10,
        // returns true and sets it to 0. A ChanceCount of 0 never gives a chance.
        var runs = Player.RunsSinceChance.GetValueOrDefault(row.GachaId);
        var isChance = row.ChanceCount != 0 && runs >= row.ChanceCount;
        Player.RunsSinceChance[row.GachaId] = isChance ? 0 : runs + 1;
        return isChance;
    }

    GachaResultData GiveDrawn(GachaPrize prize)
    {
        // A card or piece of equipment with an id above this mark came from the gift below. When
        // there is neither, the unique id is sent as 0.
        var before = Player.LastUniqueId;
        Holdings.Give(prize.Type, prize.Id, 1);
        var uniqueId = Player.Cards.Find(card => card.card_uniqid > before)?.card_uniqid
            ?? Player.Equipment.Find(piece => piece.equip_uniqid > before)?.equip_uniqid;
        return new((byte)prize.Type, prize.Id, 1, uniqueId ?? 0);
    }
}
