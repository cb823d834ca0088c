/*
 * Sells goods and larger boxes for the game's currencies, immediate actions for orbs, and orbs for
 * real money. ShopBuy and ShopBuyNone share Widen for the boxes. Orbs are bought in two steps:
 * ShopBuyBillingBefore checks the offer and changes nothing, then ShopBuyBilling reads the receipt
 * and lets Credit add the orbs. Credit also turns the price into status points, and the status
 * that RaiseStatus reaches decides which lineups ShopBuy allows.
 */
namespace Velda.Server;

// Buying things with money, points and orbs, and orbs with real money.
partial class GameRequests
{
    /// <summary>
    /// Bounds one purchase where the offer has no stock of its own, and also the purchase of
    /// actions.
    /// </summary>
    const uint MostBought = 100;

    /// <summary>The client reckons a minor's limit with the month's payments, which may have begun anew while the game was open.</summary>
    protected override void GetShopList(RecvGetShopList request, AnswerWriter answer)
    {
        answer.BillingNotify(Player.Profile.billing_data, Player.MonthlyPayment);
        TellShops(answer);
        answer.GetShopListR();
    }

    /// <summary>
    /// Orb shops get their lineups from the packs on sale, the others from what is open to this
    /// player. A shop with nothing to sell is left out.
    /// </summary>
    void TellShops(AnswerWriter answer) => answer.ShopDataListNotify([.. Tables.Shops
        .Select(shop => new ShopData(shop.ShopId, shop.ShopType == SHOP_TYPE.BILLING_SHOP
            ? ShopRules.OrbLineups(Tables, ServerTime)
            : ShopRules.Lineups(Tables, shop.ShopId, Player, ServerTime)))
        .Where(shop => shop.shop_lineup_data.Length > 0)]);

    protected override void ShopBuy(RecvShopBuy request, AnswerWriter answer)
    {
        // Both ids must fit, so a lineup can't be bought through another shop.
        var row = Tables.ShopLineups.Find(row => row.ShopLineupId == request.shop_lineup_id && row.ShopId == request.shop_id)
            ?? throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        var offer = ShopRules.OfferOf(row.ShopLineupId);
        Require(offer.IsOpen(ServerTime) && Player.Status >= row.OpenQ3idStatus, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        // A Stock of 0 means that the offer has no limit of its own, so MostBought applies
        // instead.
        var most = offer.Stock == 0 ? MostBought : ShopRules.StockLeft(row.ShopLineupId, Player);
        Require(request.buy_amount > 0 && request.buy_amount <= most, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);

        Holdings.Pay(row.ConsumptionType, row.Price * request.buy_amount);
        // A lineup id that is also a key of PaidActions sells room in a box, not goods.
        if (Tables.PaidActions.TryGetValue(row.ShopLineupId, out var action))
        {
            Widen(BoxOf(action), request.buy_amount);
            TellInventory(answer);
        }
        else
        {
            foreach (var goods in offer.Goods) Deliver((REWARD_TYPE)goods.reward_type, goods.detail_id, goods.amount * request.buy_amount);
        }

        // Added to earlier purchases, starting from 0, and stored before TellShops so that the
        // lineups told already reflect it.
        Player.Purchases[row.ShopLineupId] = Player.Purchases.GetValueOrDefault(row.ShopLineupId) + request.buy_amount;
        Holdings.Tell(answer);
        TellShops(answer);
        answer.ShopBuyR();
    }

    /// <summary>Nobody pays for what he has no room for.</summary>
    void Deliver(REWARD_TYPE type, uint id, uint amount)
    {
        // Each of the goods is checked after those before it have been given, so all of them
        // together must fit.
        var obstacle = Holdings.FindObstacle(type, id, amount);
        Require(obstacle == RESULT_CODE.SUCCESS, obstacle);
        Holdings.Give(type, id, amount);
    }

    /// <summary>Actions that take effect at once, paid with orbs.</summary>
    protected override void ShopBuyNone(RecvShopBuyNone request, AnswerWriter answer)
    {
        var action = Tables.PaidActions.TryGetValue(request.shop_lineup_id, out var row)
            ? row
            : throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        Require(request.buy_amount is > 0 and <= MostBought, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);
        Holdings.PayOrbs(action.BillingCost * request.buy_amount);
        switch (action.BillingActionType)
        {
            case BILLING_ACTION_TYPE.HEAL_STAMINA:
                // Healing fills stamina up completely, so a second one in the same purchase would
                // bring nothing.
                Require(request.buy_amount == 1, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);
                Require(Player.Profile.stamina < Player.Profile.stamina_max, RESULT_CODE.ERROR_OVER_STAMINA);
                Holdings.Change(Player.Profile).stamina = Player.Profile.stamina_max;
                break;
            case BILLING_ACTION_TYPE.ADD_INVENTORY_CARD or BILLING_ACTION_TYPE.ADD_INVENTORY_EQUIP:
                Widen(BoxOf(action), request.buy_amount);
                break;
            case BILLING_ACTION_TYPE.ADD_TOWER_COUNT:
                // A new day may have brought its runs while the tower's screen was open.
                Require(Player.Profile.tower_count == 0, RESULT_CODE.ERROR_ALREADY_RECV);
                Holdings.Change(Player.Profile).tower_count += EventRules.TowerRunsADay * request.buy_amount;
                break;
            case BILLING_ACTION_TYPE.ADD_EXPEDITION:
                // The places there are and those bought together may reach the maximum but not
                // pass it: if it were 5, a player with 4 could buy one more, not two.
                Require(Player.Expeditions.Count + request.buy_amount <= CMaxValue.EXPEDITION_MAX, RESULT_CODE.ERROR_OVER_EXPEDITION);
                Holdings.Change(Player.Profile).expedition_max += request.buy_amount;
                // Runs after expedition_max has been raised, so that it works from the new number.
                ExpeditionRules.AddPlaces(Player);
                answer.ExpeditionListNotify([.. Player.Expeditions]);
                break;
            // Actions such as CONTINUE_RACE and TOUCH_SKINSHIP have no case here: they are paid
            // through PayAction at the moment of use.
            default: throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        }
        TellInventory(answer);
        Holdings.Tell(answer);
        answer.ShopBuyNoneR();
    }

    /// <summary>
    /// Everything but the card action is taken for equipment, so callers should pass only the two
    /// box actions.
    /// </summary>
    static INVENTORY_TYPE BoxOf(BillingActionMst action) =>
        action.BillingActionType == BILLING_ACTION_TYPE.ADD_INVENTORY_CARD ? INVENTORY_TYPE.CARD : INVENTORY_TYPE.EQUIP;

    void Widen(INVENTORY_TYPE box, uint times)
    {
        var (step, largest, isFull) = box == INVENTORY_TYPE.CARD
            ? (CShopParameter.ADD_INVENTORY_CARD, CMaxValue.ADD_CARD_INVENTORY_MAX, RESULT_CODE.ERROR_OVER_CARD_INVENTORY)
            : (CShopParameter.ADD_INVENTORY_EQUIP, CMaxValue.ADD_EQUIP_INVENTORY_MAX, RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY);
        Player.Capacities[box] += step * times;
        // The new size may equal the largest: with a step of 5 and a largest of 100, a box of 95
        // can be widened once, but not twice.
        Require(Player.Capacities[box] <= largest, isFull);
    }

    protected override void ShopBuyBillingBefore(RecvShopBuyBillingBefore request, AnswerWriter answer)
    {
        var product = ProductOf(request.shop_id, request.shop_lineup_id);
        Require(request.buy_amount == 1, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);
        var pack = ShopRules.PackOf(product.ProductId);
        // What has been paid for is delivered, whenever that is.
        Require(request.is_resume != 0 || pack.IsOpen(ServerTime), RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        // The price that the client showed must be the pack's own, so nobody is charged a sum
        // other than the one he saw.
        Require(request.price == pack.Price, RESULT_CODE.ERROR_MISMATCH_SHOP_PRICE);
        // Paid and free orbs must fit together, which is checked before any money is spent.
        var obstacle = Holdings.FindObstacle(REWARD_TYPE.BILLING_POINT, 0, pack.Paid + pack.Free);
        Require(obstacle == RESULT_CODE.SUCCESS, obstacle);
        answer.ShopBuyBillingBeforeR();
    }

    /// <summary>
    /// The store sends a receipt again until we have accepted it: the orbs come only once, but the answer is a success each time.
    /// </summary>
    protected override void ShopBuyBilling(RecvShopBuyBilling request, AnswerWriter answer)
    {
        var product = ProductOf(request.shop_id, request.shop_lineup_id);
        var receipt = Receipt.Read(request.receipt_data, seal) ?? throw Refuse(RESULT_CODE.ERROR_RECEIPT);
        // The receipt must be for the very product asked for, and a receipt stands for one pack.
        Require(receipt.ProductId == product.ProductId && request.buy_amount == 1, RESULT_CODE.ERROR_RECEIPT);
        // AddReceipt returning false means that no orbs are added, yet the steps below still run
        // and answer with success.
        if (database.AddReceipt(receipt.Id, Account.Id)) Credit(ShopRules.PackOf(receipt.ProductId), isResumed: request.is_resume != 0);
        Holdings.Tell(answer);
        answer.Q3idStatusNotify(Player.Status, Player.Status);
        answer.ShopBuyBillingR();
    }

    void Credit(OrbPack pack, bool isResumed)
    {
        // The price counts for the month's payments and for status points; the free orbs add to
        // neither.
        Player.MonthlyPayment += pack.Price;
        Holdings.AddOrbs(pack.Paid, isPaid: true);
        Holdings.AddOrbs(pack.Free, isPaid: false);
        // Whole points only: a price of 125 gives 12, and the rest is dropped.
        var reached = RaiseStatus(pack.Price / YenForPoint);
        // Who is in the shop hears of it there, all others at home.
        if (isResumed) Player.NewStatuses.AddRange(reached);
    }

    /// <summary>What counts as one point towards the next status.</summary>
    const uint YenForPoint = 10;

    /// <summary>Each status brings its reward.</summary>
    List<uint> RaiseStatus(uint points)
    {
        var reached = new List<uint>();
        Player.StatusPoints += points;
        // One payment can pass several statuses. With 100 and 300 points needed, a player of
        // status 0 who comes to 320 reaches both, and the list holds 1 and 2. The points are a
        // running total and aren't used up. After the last status no next row is found, and the
        // loop ends.
        while (Tables.Statuses.TryGetValue(Player.Status + 1, out var next) && Player.StatusPoints >= next.Q3idStatusPoint)
        {
            reached.Add(++Player.Status);
            Holdings.Give(next.RewardType, next.DetailId, next.Amount);
        }
        return reached;
    }

    /// <summary>
    /// A lineup that exists but belongs to another shop is refused like an unknown one.
    /// </summary>
    ShopLineupBillingMst ProductOf(uint shop, uint lineup) =>
        Tables.PaidLineups.TryGetValue(lineup, out var row) && row.ShopId == shop
            ? row
            : throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
}
