/*
 * Fills the menu with buttons that open the displays for rewards, cards and notices directly. Some
 * pass fixed ids. GetCard and GetReward instead pick a card or an item from the data that is
 * loaded. The notices go through the scene's own dialog, the rest through static calls.
 */
namespace Common;

/// <summary>Shows how the player is given things. Nothing is given.</summary>
public class AcquireTestScene : DeskScene
{
    const uint GreatCard = 10102011, PlainCard = 10301011, SmallSpirit = 19901011;

    [SceneField] HomeGetConfirmDialog m_notice = null!;

    protected override void SetUp()
    {
        Buttons.Add("手持ちの精霊", static () => GetCard(null));
        // GetCard itself is each of the three steps: it hands the step's callback to the card
        // display. Each step picks afresh, so the same card may come more than once.
        Buttons.Add("手持ちから三枚", static () => new SingleTask { GetCard, GetCard, GetCard }.Play(null));
        Buttons.Add("テスト報酬", GetReward);
        Buttons.Add("はじめの報酬", static () => AcquireRewardUI.SetTutorialUI(null));
        Buttons.Add("続きの報酬", static () => AcquireRewardUI.SetSubTutorialUI(null));
        Buttons.Add("名高い精霊", static () => AcquireCardUI.SetUI(GreatCard, null));
        Buttons.Add("ふつうの精霊", static () => AcquireCardUI.SetUI(PlainCard, null));
        Buttons.Add("合成用の精霊", static () => AcquireCardUI.SetUI(SmallSpirit, null));
        Buttons.Add("アイテム", static () => Give(REWARD_TYPE.ITEM, 4201002, 12_345));
        Buttons.Add("セット装備", static () => Give(REWARD_TYPE.EQUIP, 400011, 1));
        Buttons.Add("精霊", static () => Give(REWARD_TYPE.CARD, GreatCard, 1));
        Buttons.Add("不明なもの", static () => Give(REWARD_TYPE.ITEM, 1, 1));
        Buttons.Add("新しい称号", () => m_notice.Open(REWARD_TYPE.TITLE, 5, 0, static () => { }));
        Buttons.Add("新しい肖像", () => m_notice.Open(REWARD_TYPE.ICON, 3, 0, static () => { }));
        Buttons.Add("友からの礼", () => m_notice.Open(REWARD_TYPE.MONEY, 0, 12, static () => { }));
    }

    static void GetCard(Action? onEnded)
    {
        if (MngCardData.List.Count > 0) AcquireCardUI.SetUI(RandomUtils.Random([.. MngCardData.List]), onEnded);
        else Log.Info("The player has no cards");
    }

    /// <summary>
    /// Takes the first row of the item table that is meant for the player, in amounts of ten. When
    /// there is no such row the button does nothing.
    /// </summary>
    static void GetReward()
    {
        if (ItemMstTable.FirstOrDefault(static row => row.ItemType == ITEM_TYPE.TO_PLAYER) is { } item)
            AcquireRewardUI.SetUI("テスト", REWARD_TYPE.ITEM, item.ItemId, 10, null);
    }

    /// <summary>
    /// Leaves out the follow-up, so nothing is told when the display ends.
    /// </summary>
    static void Give(REWARD_TYPE type, uint id, uint amount) =>
        AcquireRewardUI.SetUI(SystemTextKey.AcquireRewardTitle0001.ToText(), type, id, amount, null);
}
