/*
 * Shows a member's values in a team place, on top of the picture and frame that the base class
 * handles. The team bonus is looked up by DeckId and PositionId, so both must be set before
 * SetCharaData. SetStatusUI must come after it, because SetCharaData puts the status display back
 * to NONE.
 */
namespace Velda;

/// <summary>A place in a team.</summary>
public abstract class FormationTeamCharaBase : FormationCharaBase
{
    public uint DeckId { get; set; }

    /// <summary>1 for the leader.</summary>
    public uint PositionId { get; set; }

    public TARGET_STATUS_TYPE StatusType { get; private set; }
    public Action<FormationCharaBase>? OnSkillDetail { get; set; }

    /// <param name="type">NONE for the rank.</param>
    public void SetStatusUI(CharaDataWithMst? charaData, TARGET_STATUS_TYPE type)
    {
        StatusType = type;
        mStatus.Show(charaData, type);
    }
}

/// <summary>A member with the values that they race with: their own, and what support cards and friends add.</summary>
public class FormationTeamChara : FormationTeamCharaBase
{
    [SceneField] SceneNode mValuesRoot = null!;
    [SceneField] StatusLabels mValues = new();
    [SceneField] UIButtonEvent mSkillDetailButton = null!;

    public override void SetCharaData(CharaDataWithMst? charaData, bool is_large, Action? onComp)
    {
        if (charaData == null) mValues.Clear();
        else mValues.Show(type => charaData.GetTotal(type) + TeamBonus(charaData, type));
        base.SetCharaData(charaData, is_large, onComp);
    }

    /// <summary>Shows the character's bare values.</summary>
    public override void SetCharaData(uint chara_id, bool is_large)
    {
        // This comes back through the override above, which shows totals with the team bonus, or
        // clears them when no character is found; the bare values must therefore be written
        // afterwards.
        base.SetCharaData(chara_id, is_large);
        if (MngCharaData.FindAtCharaId(chara_id) is { } chara) mValues.Show(type => chara.GetParam(type));
    }

    /// <summary>
    /// Reached from the base SetCharaData, so an empty place hides its values too.
    /// </summary>
    public override void SetActiveCharaStatus(bool isActive)
    {
        base.SetActiveCharaStatus(isActive);
        mValuesRoot.SetActive(isActive);
    }

    protected override void OnWake()
    {
        base.OnWake();
        mSkillDetailButton.OnClick(() => OnSkillDetail?.Invoke(this));
    }

    long TeamBonus(CharaDataWithMst chara, TARGET_STATUS_TYPE type)
    {
        MngSupportCardData.GetWeaponUpStatus(chara.WeaponType, out var attack, out var defense);
        var friends = MngTeamData.FindAtTeamId(DeckId)?.FrienUpStatus ?? new(null);
        // Support cards count for attack and defense only; any other type gets the friends' HP
        // bonus. With 30 from cards and 20 from friends, attack gains 50.
        return type switch
        {
            TARGET_STATUS_TYPE.ATTACK => (long)attack + friends.GetFrienUpStatusAttack(PositionId),
            TARGET_STATUS_TYPE.DEFENSE => (long)defense + friends.GetFrienUpStatusDefense(PositionId),
            _ => friends.GetFrienUpStatusHpMax(PositionId),
        };
    }
}
