/*
 * Fills a list of buttons, each of which opens one of the game's displays for received things with
 * fixed arguments. Show adds the buttons and reports completion at once, since the displays are
 * first called when a button is pressed. Plain rewards go through Give, while titles, portraits
 * and gifts of money use the confirm dialog placed in the scene.
 */
namespace Velda;

/// <summary>A screen for developers, to see how the player is given things.</summary>
public class RewardsCheck : CheckScene
{
    const uint GreatCard = 10102011, PlainCard = 10301011, SmallSpirit = 19901011;

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] HomeGetConfirmDialog m_notice = null!;

    protected override void Show(Action onCompleted)
    {
        m_buttons.Add("名高い精霊", static () => AcquireCardUI.SetUI(GreatCard, null));
        m_buttons.Add("ふつうの精霊", static () => AcquireCardUI.SetUI(PlainCard, null));
        m_buttons.Add("合成用の精霊", static () => AcquireCardUI.SetUI(SmallSpirit, null));
        m_buttons.Add("アイテム", static () => Give(REWARD_TYPE.ITEM, 4201002, 12_345));
        m_buttons.Add("セット装備", static () => Give(REWARD_TYPE.EQUIP, 400011, 1));
        m_buttons.Add("精霊", static () => Give(REWARD_TYPE.CARD, GreatCard, 1));
        m_buttons.Add("不明なもの", static () => Give(REWARD_TYPE.ITEM, 1, 1));
        m_buttons.Add("はじめの報酬", static () => AcquireRewardUI.SetTutorialUI(null));
        m_buttons.Add("続きの報酬", static () => AcquireRewardUI.SetSubTutorialUI(null));
        m_buttons.Add("新しい称号", () => m_notice.Open(REWARD_TYPE.TITLE, 5, 0, static () => { }));
        m_buttons.Add("新しい肖像", () => m_notice.Open(REWARD_TYPE.ICON, 3, 0, static () => { }));
        m_buttons.Add("友からの礼", () => m_notice.Open(REWARD_TYPE.MONEY, 0, 12, static () => { }));
        onCompleted();
    }

    /// <summary>
    /// Shows a single reward under the common title, whose text is looked up anew at each press.
    /// Callers vary only type, id and amount, so the item button shows 12,345 pieces of item
    /// 4201002.
    /// </summary>
    static void Give(REWARD_TYPE type, uint id, uint amount) =>
        AcquireRewardUI.SetUI(SystemTextKey.AcquireRewardTitle0001.ToText(), type, id, amount, null);
}
