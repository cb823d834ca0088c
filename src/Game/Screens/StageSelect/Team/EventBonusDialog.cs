/*
 * Lists the bonuses that a team's cards and equipment earn in one event, member by member, and
 * below them those of the support cards outside the team. Open fills the blocks from top to
 * bottom, and each block looks up its rows in the bonus table and turns them into text. A block's
 * height is known only once its text is set, so every block must be set up before the next is
 * placed.
 */
using System.Globalization;

namespace Velda;

/// <summary>What each member's card and equipment add during an event, and what the support spirits add that aren't in the team.</summary>
public class EventBonusDialog : StandardDialog
{
    public const string kDefaultBlueprintPath = "UI/Scenens/StageSelect/EventBonusDialog/EventBonusDialog.blueprint";

    [SceneField] EventBonusDialogItem[] m_Slayers = [];
    [SceneField] EventBonusDialogItem m_SupportSpirit = null!;
    [SceneField] ScrollView m_Scroll = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    /// <summary>The gap below a member's block.</summary>
    [SceneField] float m_InvY = 32f;

    public void Open(uint eventId, CharaDataWithMst[] charaDatas)
    {
        Open();
        var offset = 0f;
        // The loop runs over the blocks of the blueprint, not over the members, so that surplus
        // blocks get hidden.
        foreach (var (index, block) in m_Slayers.Index())
        {
            block.SetActive(index < charaDatas.Length);
            if (index >= charaDatas.Length) continue;
            block.Setup(eventId, charaDatas[index]);
            // Down is negative. With a gap of 32 and blocks 100 and 60 high, the members stand at
            // 0 and -132 and the support block at -224.
            block.SetLocalPositionY(-offset);
            offset += block.Height + m_InvY;
        }
        var inTeam = charaDatas.Select(static chara => chara.ToCardData()).NotNull().Select(static card => card.SameCardId);
        var supporting = MngSupportCardData.GetCardDatas().NotNull().Select(static card => card.SameCardId);
        // Except also removes duplicates, so a card id is passed on once however many copies
        // support the team.
        m_SupportSpirit.SetupSupportSpirit(eventId, [.. supporting.Except(inTeam)]);
        m_SupportSpirit.SetLocalPositionY(-offset);
        Frame!.FitToList(offset + m_SupportSpirit.Height + m_InvY);
        m_Scroll.ResetPosition();
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());
}

/// <summary>A heading, and a line for each bonus below it.</summary>
public class EventBonusDialogItem : SceneComponent
{
    const string None = "なし";

    [SceneField] Label m_CharaName = null!;
    [SceneField] Label m_Label = null!;

    public float Height => m_CharaName.Height + m_Label.Height;

    /// <summary>
    /// The first arm takes everything but drops, so the other two see drops only. A Rate of 150
    /// reads 1.5 for a status, 2.5 for event points, where the base of 1 is included, and 150 for
    /// other rewards.
    /// </summary>
    public static string GetBonusDetail(EventBonusMst bonus) => bonus switch
    {
        { TargetStatusType: not TARGET_STATUS_TYPE.DROP_AMOUNT } =>
            SystemTextKey.EventBonus_Detail_Parameter.ToText(NameOf(bonus.TargetStatusType), ToText(bonus.Rate / 100m)),
        { TargetType: REWARD_TYPE.EVENT_POINT } => SystemTextKey.EventBonus_Detail_Drop_EventPoint.ToText(ToText(bonus.Rate / 100m + 1)),
        _ => SystemTextKey.EventBonus_Detail_Drop.ToText(
            RewardUtils.GetRewardName(bonus.TargetType, bonus.TargetId.FirstOrDefault(), isSupplement: false), bonus.Rate),
    };

    public void Setup(uint eventId, CharaDataWithMst charaData)
    {
        m_CharaName.SetText(charaData.CharaName);
        Setup([
            .. BonusesOf(eventId, EVENT_BONUS_TYPE.CARD, charaData.ToCardData() is { } card ? [card.CardId] : []),
            .. BonusesOf(eventId, EVENT_BONUS_TYPE.EQUIP, [.. charaData.ToEquipDatas().Select(static piece => piece.EquipId)])]);
    }

    public void SetupSupportSpirit(uint eventId, uint[] cardIdList) => Setup([.. BonusesOf(eventId, EVENT_BONUS_TYPE.CARD, cardIdList)]);

    /// <summary>
    /// Goes through the bonus rows and not the ids, so two equal pieces of equipment give one line.
    /// </summary>
    static IEnumerable<EventBonusMst> BonusesOf(uint eventId, EVENT_BONUS_TYPE type, uint[] ids) =>
        EventBonusMstTable.ByEventId.All(eventId).Where(bonus => bonus.EventBonusType == type && ids.Contains(bonus.EventBonusId));

    /// <summary>
    /// The invariant culture keeps the decimal point the same in every language setting.
    /// </summary>
    static string ToText(decimal factor) => factor.ToString("#.##", CultureInfo.InvariantCulture);

    static string NameOf(TARGET_STATUS_TYPE status) => status switch
    {
        TARGET_STATUS_TYPE.HP => "最大HP",
        TARGET_STATUS_TYPE.ATTACK => "攻撃力",
        TARGET_STATUS_TYPE.DEFENSE => "防御力",
        _ => "",
    };

    void Setup(EventBonusMst[] bonusList) => m_Label.SetText(string.Join('\n', bonusList.Select(GetBonusDetail).DefaultIfEmpty(None)));
}
