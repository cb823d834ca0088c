namespace Velda.Server;

// Buying things with money, points and orbs, and orbs with real money.
partial class GameRequests
{
    const uint MostBought = 99;

    protected override void GetShopList(RecvGetShopList request, AnswerWriter answer)
    {
        TellShops(answer);
        answer.GetShopListR();
    }

    void TellShops(AnswerWriter answer) => answer.ShopDataListNotify([.. Tables.Shops
        .Select(shop => new ShopData(shop.ShopId, shop.ShopType == SHOP_TYPE.BILLING_SHOP
            ? ShopRules.OrbLineups(Tables)
            : ShopRules.Lineups(Tables, shop.ShopId)))
        .Where(shop => shop.shop_lineup_data.Length > 0)]);

    protected override void ShopBuy(RecvShopBuy request, AnswerWriter answer)
    {
        var row = Tables.ShopLineups.Find(row => row.ShopLineupId == request.shop_lineup_id && row.ShopId == request.shop_id)
            ?? throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        Require(request.buy_amount is > 0 and <= MostBought, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);
        var (type, id, amount) = ShopRules.GoodsOf(row.ShopLineupId);
        Holdings.Pay(row.ConsumptionType, row.Price * request.buy_amount);
        Holdings.Give(type, id, amount * request.buy_amount);
        Player.Purchases[row.ShopLineupId] = Player.Purchases.GetValueOrDefault(row.ShopLineupId) + request.buy_amount;
        Holdings.Tell(answer);
        TellShops(answer);
        answer.ShopBuyR();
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
                Require(Player.Profile.stamina < Player.Profile.stamina_max, RESULT_CODE.ERROR_OVER_STAMINA);
                Holdings.Change(Player.Profile).stamina = Player.Profile.stamina_max;
                break;
            case BILLING_ACTION_TYPE.ADD_INVENTORY_CARD:
                Widen(INVENTORY_TYPE.CARD, request.buy_amount, RESULT_CODE.ERROR_OVER_CARD_INVENTORY);
                break;
            case BILLING_ACTION_TYPE.ADD_INVENTORY_EQUIP:
                Widen(INVENTORY_TYPE.EQUIP, request.buy_amount, RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY);
                break;
            case BILLING_ACTION_TYPE.ADD_EXPEDITION:
                Require(Player.Expeditions.Count + request.buy_amount <= ExpeditionRules.MostPlaces, RESULT_CODE.ERROR_OVER_EXPEDITION);
                Holdings.Change(Player.Profile).expedition_max += request.buy_amount;
                ExpeditionRules.AddPlaces(Player);
                answer.ExpeditionListNotify([.. Player.Expeditions]);
                break;
            default: throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
        }
        TellInventory(answer);
        Holdings.Tell(answer);
        answer.ShopBuyNoneR();
    }

    const uint WidenedBy = 10, WidestBox = 1000;

    void Widen(INVENTORY_TYPE box, uint times, RESULT_CODE isFull)
    {
        var capacity = Player.Capacities[box] + WidenedBy * times;
        Require(capacity <= WidestBox, isFull);
        Player.Capacities[box] = capacity;
    }

    protected override void ShopBuyBillingBefore(RecvShopBuyBillingBefore request, AnswerWriter answer)
    {
        var product = ProductOf(request.shop_id, request.shop_lineup_id);
        Require(request.buy_amount == 1, RESULT_CODE.ERROR_SHOP_LIMIT_OVER);
        Require(request.price == ShopRules.PriceOf(product.ProductId), RESULT_CODE.ERROR_MISMATCH_SHOP_PRICE);
        answer.ShopBuyBillingBeforeR();
    }

    /// <summary>The store sends a receipt again until we have accepted it: the orbs come only once, but the answer is a success each time.</summary>
    protected override void ShopBuyBilling(RecvShopBuyBilling request, AnswerWriter answer)
    {
        var product = ProductOf(request.shop_id, request.shop_lineup_id);
        var receipt = Receipt.Read(request.receipt_data, seal) ?? throw Refuse(RESULT_CODE.ERROR_RECEIPT);
        Require(receipt.ProductId == product.ProductId && request.buy_amount == 1, RESULT_CODE.ERROR_RECEIPT);
        if (database.AddReceipt(receipt.Id, Account.Id)) Credit(receipt.ProductId, isResumed: request.is_resume != 0);
        Holdings.Tell(answer);
        answer.Q3idStatusNotify(Player.Status, Player.Status);
        answer.ShopBuyBillingR();
    }

    void Credit(string product, bool isResumed)
    {
        var month = (uint)(ServerTime.Year * 12 + ServerTime.Month);
        if (Player.PaymentMonth != month) (Player.PaymentMonth, Player.MonthlyPayment) = (month, 0);
        Player.MonthlyPayment += ShopRules.PriceOf(product);
        var (paid, free) = ShopRules.OrbsOf(product);
        Holdings.AddOrbs(paid, isPaid: true);
        Holdings.AddOrbs(free, isPaid: false);
        var reached = RaiseStatus(ShopRules.PriceOf(product) / YenForPoint);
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
        while (Tables.Statuses.TryGetValue(Player.Status + 1, out var next) && Player.StatusPoints >= next.Q3idStatusPoint)
        {
            reached.Add(++Player.Status);
            Holdings.Give(next.RewardType, next.DetailId, next.Amount);
        }
        return reached;
    }

    ShopLineupBillingMst ProductOf(uint shop, uint lineup) =>
        Tables.PaidLineups.TryGetValue(lineup, out var row) && row.ShopId == shop
            ? row
            : throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP);
}
