/*
 * Lists, sells and uses what is in the player's bag. Requests name an item by its unique id;
 * ItemOf finds it along with its tab, and the tab decides which table describes it. Changes go
 * through Holdings, whose Tell reports them at the end.
 */
namespace Velda.Server;

// The bag.
partial class GameRequests
{
    protected override void GetItemList(RecvGetItemList request, AnswerWriter answer)
    {
        answer.ItemListNotify(ItemTabs());
        answer.VoiceQuartzListNotify([.. Player.Quartz]);
        answer.GetItemListR();
    }

    /// <summary>The client names one tab for both kinds of material, so the unique id alone decides.</summary>
    (TAB_TYPE Tab, ItemData Item) ItemOf(ulong id)
    {
        // The tabs are searched in turn and the first match is taken; an id found in none of them
        // refuses the request.
        foreach (var (tab, items) in Player.Items)
            if (items.Find(item => item.item_uniqid == id) is { } item) return (tab, item);
        throw Refuse(RESULT_CODE.ERROR_ITEM_NOT_FOUND);
    }

    protected override void SellItem(RecvSellItem request, AnswerWriter answer)
    {
        var sale = request.sell_item_inventory_data.sell_item_data;
        var (tab, item) = ItemOf(sale.item_uniqid);
        // An item_id has meaning only within its tab's table. Tabs without a selling price yield
        // 0, which the check below refuses just like an item priced at 0.
        var price = tab switch
        {
            TAB_TYPE.ITEM => (uint)Tables.Items[item.item_id].SellPrice,
            TAB_TYPE.GIFT => (uint)Tables.Gifts[item.item_id].SellPrice,
            TAB_TYPE.MATERIAL_EQUIP or TAB_TYPE.MATERIAL_EVOLVE => Tables.Materials[item.item_id].SellPrice,
            _ => 0u,
        };
        Require(price > 0 && sale.sell_amount > 0, RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.TakeItem(tab, item, sale.sell_amount);
        Holdings.Give(REWARD_TYPE.MONEY, 0, price * sale.sell_amount);
        Holdings.Tell(answer);
        answer.SellItemR();
    }

    protected override void UseItemByUser(RecvUseItemByUser request, AnswerWriter answer)
    {
        var (tab, item) = ItemOf(request.item_uniqid);
        // The tab is checked before the lookup, since an item_id from another tab belongs to a
        // different table.
        var row = tab == TAB_TYPE.ITEM ? Tables.Items[item.item_id] : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(row.ItemType == ITEM_TYPE.TO_PLAYER && request.use_num > 0, RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.TakeItem(tab, item, request.use_num);
        // For healing, ItemEffectNum is an amount: 20 with 3 used gives 60 points. Otherwise it
        // selects which inventory grows, 1 for cards and anything else for equipment, and use_num
        // alone is handed to Widen.
        if (row.EffectType == EFFECT_TYPE.HEAL) DrinkStamina((uint)row.ItemEffectNum * request.use_num);
        else if (row.ItemEffectNum == 1) Widen(INVENTORY_TYPE.CARD, request.use_num);
        else Widen(INVENTORY_TYPE.EQUIP, request.use_num);
        TellInventory(answer);
        Holdings.Tell(answer);
        answer.UseItemByUserR();
    }

    void DrinkStamina(uint points)
    {
        var profile = Holdings.Change(Player.Profile);
        // Full stamina refuses the request. The item has been taken by then, but changes are kept
        // only when a request succeeds. Below full, the surplus is lost: 90 of 100 plus 30 points
        // ends at 100.
        Require(profile.stamina < profile.stamina_max, RESULT_CODE.ERROR_OVER_STAMINA);
        profile.stamina = Math.Min(profile.stamina + points, profile.stamina_max);
    }

    protected override void UseItemByRace(RecvUseItemByRace request, AnswerWriter answer)
    {
        var (tab, item) = ItemOf(request.item_uniqid);
        var row = tab == TAB_TYPE.ITEM ? Tables.Items[item.item_id] : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(row.ItemType == ITEM_TYPE.SUPPORT, RESULT_CODE.ERROR_DATA_MISMATCH);
        // This also makes sure that use_num is 1 before that number is taken from the bag.
        CountSupportItem(row.RaceUseGroupType, request);
        Holdings.TakeItem(tab, item, request.use_num);
        Holdings.Tell(answer);
        answer.UseItemByRaceR();
    }

    /// <summary>One at a time, during a race, and only so many of each group.</summary>
    void CountSupportItem(RACE_USE_GROUP_TYPE group, RecvUseItemByRace request)
    {
        Require(Player.Race != null && request.use_num == 1, RESULT_CODE.ERROR_DATA_MISMATCH);
        var limit = group == RACE_USE_GROUP_TYPE.GROUP_A ? CRaceUseLimitValue.GROUP_A : CRaceUseLimitValue.GROUP_B;
        // The item about to be used is not counted yet: with a limit of 2, the second passes at a
        // count of 1 and the third is refused at 2.
        Require(Player.SupportItemsUsed.Count(used => used == group) < limit, RESULT_CODE.ERROR_DATA_MISMATCH);
        Player.SupportItemsUsed.Add(group);
    }
}
