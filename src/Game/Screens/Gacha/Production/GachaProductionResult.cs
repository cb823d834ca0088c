/*
 * Fills one entry of the result list. Setup shows either the card side or the reward side and
 * hides the other, then passes on the rarity to be marked, which is NONE for a single draw. It
 * also keeps the result, which a click on the button hands to RequestOpenDetailDialog.
 */
namespace Gacha;

/// <summary>An entry of the result list: a card or a thing, which shines among others when it is rare.</summary>
public class GachaProductionResult : SceneComponent
{
    [SceneField] CardInfo m_Card = null!;
    [SceneField] SceneNode m_CardNewMark = null!;
    /// <summary>From one star on.</summary>
    [SceneField] PictureWidget[] m_CardRarityMarkList = [];
    [SceneField] SceneNode m_CardBrushEffect = null!;
    /// <summary>Keeps its shine within the stars of the mark.</summary>
    [SceneField] Panel m_CardStarBrushEffect = null!;
    [SceneField] RewardIcon m_Reward = null!;
    [SceneField] SceneNode m_RewardNewMark = null!;
    [SceneField] SceneNode m_RewardBrushEffect = null!;
    [SceneField] SceneNode m_RewardStarBrushEffect = null!;
    [SceneField] Label m_RewardName = null!;
    [SceneField] SceneNode m_CardSide = null!;
    [SceneField] SceneNode m_RewardSide = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    GachaProductionResultData? m_ResultData;

    public Action<GachaResultDataWithMst>? RequestOpenDetailDialog { get; set; }

    public void Setup(GachaProductionResultData resultData, bool isSingleGacha, Action onComplete)
    {
        m_ResultData = resultData;
        m_CardSide.SetActive(resultData.IsCard);
        m_RewardSide.SetActive(!resultData.IsCard);
        // One result alone has nothing to stand out from.
        if (resultData.IsCard) ShowCard(resultData, isSingleGacha ? RARITY.NONE : resultData.RealRarity, onComplete);
        else ShowReward(resultData, isSingleGacha ? RARITY.NONE : resultData.Data.Rarity, onComplete);
    }

    protected override void OnWake() => m_Button.OnClick(RequestDetail);

    /// <summary>
    /// Completes when the card's own SetUI reports back, unlike ShowReward, which completes before
    /// it returns.
    /// </summary>
    void ShowCard(GachaProductionResultData result, RARITY marked, Action onComplete)
    {
        // The list starts at one star, so the rarity with value 3 takes index 2. An index outside
        // the list, such as -1, gives null, and then no mark is lit.
        var mark = m_CardRarityMarkList.ElementAtOrDefault((int)marked - 1);
        foreach (var stars in m_CardRarityMarkList) stars.SetActive(stars == mark);
        if (mark != null) m_CardStarBrushEffect.ClipPicture = mark.Texture;
        // The two effects build on each other: RARE3 shines in its stars only, RARE4 and above
        // also get the brush over the card.
        m_CardStarBrushEffect.SetActive(marked > RARITY.RARE2);
        m_CardBrushEffect.SetActive(marked > RARITY.RARE3);
        m_CardNewMark.SetActive(result.IsNew);
        m_Card.SetUI(result.Data.Card!, onComplete);
    }

    /// <summary>
    /// Setup passes the rarity from the result's own data here, not RealRarity, which RevealOrder
    /// lowers for things that are neither card nor equipment. Such a thing of RARE4 is revealed as
    /// RARE3, yet gets both effects in the list.
    /// </summary>
    void ShowReward(GachaProductionResultData result, RARITY marked, Action onComplete)
    {
        var (type, id) = (result.Data.RewardType, result.Data.DetailId);
        m_Reward.SetIcon(type, id, amount: 0, null, null, null);
        m_RewardName.SetText(RewardUtils.GetRewardName(type, id, isSupplement: false));
        m_RewardStarBrushEffect.SetActive(marked > RARITY.RARE2);
        m_RewardBrushEffect.SetActive(marked > RARITY.RARE3);
        m_RewardNewMark.SetActive(result.IsNew);
        onComplete();
    }

    void RequestDetail()
    {
        // Null until the first Setup, and a click before that does nothing.
        if (m_ResultData != null) RequestOpenDetailDialog.Call(m_ResultData.Data);
    }
}
