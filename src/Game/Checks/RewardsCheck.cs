namespace Velda;

/// <summary>A screen for developers, to see how the player is given things.</summary>
public class RewardsCheck : CheckScene
{
    const uint GreatCard = 10102011, PlainCard = 10301011, SmallSpirit = 19901011;

    [SceneField] UIButtonEvent m_greatCard = null!;
    [SceneField] UIButtonEvent m_plainCard = null!;
    [SceneField] UIButtonEvent m_smallSpirit = null!;
    [SceneField] UIButtonEvent m_item = null!;
    [SceneField] UIButtonEvent m_rareEquipment = null!;
    [SceneField] UIButtonEvent m_card = null!;
    [SceneField] UIButtonEvent m_tutorial = null!;
    [SceneField] UIButtonEvent m_lessons = null!;

    protected override void DoAwake()
    {
        m_greatCard.OnClick(static () => AcquireCardUI.SetUI(GreatCard, null));
        m_plainCard.OnClick(static () => AcquireCardUI.SetUI(PlainCard, null));
        m_smallSpirit.OnClick(static () => AcquireCardUI.SetUI(SmallSpirit, null));
        m_item.OnClick(static () => Give(REWARD_TYPE.ITEM, 4201002, 12_345));
        m_rareEquipment.OnClick(static () => Give(REWARD_TYPE.EQUIP, 400011, 1));
        m_card.OnClick(static () => Give(REWARD_TYPE.CARD, GreatCard, 1));
        m_tutorial.OnClick(static () => AcquireRewardUI.SetTutorialUI(null));
        m_lessons.OnClick(static () => AcquireRewardUI.SetSubTutorialUI(null));
    }

    static void Give(REWARD_TYPE type, uint id, uint amount) =>
        AcquireRewardUI.SetUI(SystemTextKey.AcquireRewardTitle0001.ToText(), type, id, amount, null);
}
