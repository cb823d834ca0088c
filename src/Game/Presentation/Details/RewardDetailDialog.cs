/*
 * Fills a dialog about one reward in one of two layouts, either an icon with a text or the plate
 * of a player's title. Each public Open picks the words and the layout first and only then calls
 * the inherited Open, so the dialog appears with its content in place. The icon is set through a
 * callback because the two overloads feed it from different data. Whoever opens the dialog also
 * calls ReleaseResource, as closing it here does not release the icon.
 */
namespace Velda;

/// <summary>Explains a reward: its icon with the amount, and what it is good for. A player's title shows on its plate.</summary>
public class RewardDetailDialog : StandardDialog
{
    [SceneField] SceneNode m_Reward = null!;
    [SceneField] RewardIcon m_RewardIcon = null!;
    [SceneField] Label m_RewardDetail = null!;
    [SceneField] SceneNode m_PlayerTitle = null!;
    [SceneField] SpriteWidget m_PlayerTitleBack = null!;
    [SceneField] Label m_PlayerTitleName = null!;
    [SceneField] Label m_PlayerTitleDetail = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public void Open(REWARD_TYPE rewardType, uint detailId, uint amount)
    {
        // Titles take no part in Describe and ignore the amount, as their plate has no place for
        // it.
        if (rewardType == REWARD_TYPE.TITLE) ShowPlayerTitle(PlayerTitleMstTable.FindRow(detailId));
        else ShowReward(Describe(rewardType, detailId), () => m_RewardIcon.SetIcon(rewardType, detailId, amount, null, null, null));
        Open();
    }

    public void Open(ShopLineupDataWithMst data)
    {
        ShowReward((data.LineupName, data.LineupDetail), () => m_RewardIcon.SetIcon(data, null, null, null));
        Open();
    }

    public void ReleaseResource() => m_RewardIcon.ReleaseIcon();

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());

    void ShowPlayerTitle(PlayerTitleMst? title)
    {
        ShowPart(m_PlayerTitle);
        Title = SystemTextKey.RewardDetail_PlayerTitle.ToText();
        m_PlayerTitleName.SetText(title?.TitleName ?? "");
        m_PlayerTitleDetail.SetText(title?.TitleDesc ?? "");
        // A title without a row still opens the dialog, with empty texts and the plate of RARE1.
        m_PlayerTitleBack.SetSpriteName((title?.Rarity ?? RARITY.RARE1).ToPlayerTitleSpriteName());
    }

    void ShowReward((string Name, string Detail) words, Action showIcon)
    {
        ShowPart(m_Reward);
        Title = words.Name;
        m_RewardDetail.SetText(words.Detail);
        showIcon();
    }

    void ShowPart(SceneNode part)
    {
        // The parts are compared by reference, so exactly one of the two is active after each
        // call.
        m_Reward.SetActive(part == m_Reward);
        m_PlayerTitle.SetActive(part == m_PlayerTitle);
    }

    /// <summary>
    /// A costume without a row fails its "when" and falls to the last arm, which gives the general
    /// reward name and, as the inner switch has no case for costumes, an empty detail. The same
    /// happens to a type that is not listed. Characters are searched by CharaId, and the first
    /// match counts.
    /// </summary>
    static (string Name, string Detail) Describe(REWARD_TYPE type, uint id) => type switch
    {
        REWARD_TYPE.ICON => (SystemTextKey.RewardDetail_ProfileIcon.ToText(), PlayerIconMstTable.FindRow(id)?.TitleName ?? ""),
        REWARD_TYPE.COSTUME when CharaCostumeMstTable.FindRow(id) is { } costume => (costume.CostumeName, costume.CostumeComment),
        _ => (RewardUtils.GetRewardName(type, id, isSupplement: false), type switch
        {
            REWARD_TYPE.CHARACTER => CharaDetailsMstTable.Instance.FirstOrDefault(row => row.CharaId == id)?.CharaDetail,
            REWARD_TYPE.CARD => CardMstTable.FindRow(id)?.CardDetail,
            REWARD_TYPE.EQUIP => EquipMstTable.FindRow(id)?.EquipDetail,
            REWARD_TYPE.MATERIAL => MaterialMstTable.FindRow(id)?.MaterialDetail,
            REWARD_TYPE.ITEM => ItemMstTable.FindRow(id)?.ItemDetail,
            REWARD_TYPE.RECIPE => RecipeMstTable.FindRow(id)?.RecipeDetail,
            REWARD_TYPE.GIFT => GiftMstTable.FindRow(id)?.ItemDetail,
            REWARD_TYPE.COLLECTION => CollectionMstTable.FindRow(id)?.CollectionDetail,
            REWARD_TYPE.PROOF => ProofMstTable.FindRow(id)?.ProofDetail,
            _ => null,
        } ?? ""),
    };
}
