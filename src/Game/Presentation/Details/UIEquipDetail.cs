/*
 * Fills the widgets for one piece of equipment, or for a base piece and what it turns into. Both
 * Setup overloads end in SetupCompare; with the same piece on both sides nothing differs and the
 * numbers stay white. Name, attribute, skill, experience and icon come from the base, while value
 * and rank are the target's, coloured by comparison with the base. A null piece is a valid input
 * and shows as an empty slot.
 */
using UI;

namespace Velda;

/// <summary>
/// Shows a piece of equipment with its value, rank and skill, and how they change when it grows. Any part may be missing.
/// </summary>
public class UIEquipDetail : CachableSceneComponent
{
    [SceneField] UIEquipIconBehaviour? m_Icon;
    [SceneField] Label? m_EquipName;
    [SceneField] SpriteWidget? m_Attribute;
    [SceneField] SpriteWidget? m_ParamIcon;
    [SceneField] Label? m_ParamType;
    [SceneField] Label? m_ParamValue;
    [SceneField] Label? m_AutoSkill;
    [SceneField] Label? m_Rank;
    [SceneField] Label? m_ExpText;
    [SceneField] SpriteWidget? m_ExpGauge;

    /// <summary>
    /// The label's own colour, kept from the first time a name is shown.
    /// </summary>
    Color? m_EquipNameDefaultColor;

    /// <summary>
    /// Makes a piece from the id alone; null stays null and leads to the text for no equipment.
    /// </summary>
    public void Setup(EquipMst? equipMst, Action? onLoadComplete = null, Action? onClickIcon = null, Action? onLongPressIcon = null) =>
        Setup(equipMst == null ? null : new EquipDataWithMst(equipMst.EquipId), onLoadComplete, onClickIcon, onLongPressIcon);

    public void Setup(EquipDataWithMst? equipData, Action? onLoadComplete = null, Action? onClickIcon = null,
        Action? onLongPressIcon = null) =>
        SetupCompare(equipData, equipData, onLoadComplete, onClickIcon, onLongPressIcon);

    /// <summary>Shows what the base becomes; what rises is yellow, what falls is red.</summary>
    /// <param name="equipDataTarget">The base itself when there is none.</param>
    public void SetupCompare(EquipDataWithMst? equipDataBase, EquipDataWithMst? equipDataTarget,
        Action? onLoadComplete = null, Action? onClickIcon = null, Action? onLongPressIcon = null)
    {
        // Null only if both pieces are null, so the methods below may rely on a target wherever
        // there is a base.
        var target = equipDataTarget ?? equipDataBase;
        ShowName(equipDataBase);
        m_Attribute.SetSpriteName((equipDataBase?.AttributeType ?? ATTRIBUTE_TYPE.NONE).ToSpriteName());
        // A piece of a set has its skill from there.
        var skill = equipDataBase?.AutoSkillMst ?? equipDataBase?.SetAutoSkillMst;
        m_AutoSkill.SetText(skill?.AutoSkillName ?? SystemTextKey.AutoSkill_None.ToText());
        ShowParam(equipDataBase, target);
        ShowRank(equipDataBase, target);
        ShowExp(equipDataBase);
        // Without an icon there is nothing to load, so the callback comes at once and a caller
        // that waits for it can go on.
        if (m_Icon == null) onLoadComplete.Call();
        else m_Icon.Setup(equipDataBase?.Mst, onLoadComplete, onClickIcon, onLongPressIcon, UIEquipIcon.Display.Simple);
    }

    public void ReleaseResource()
    {
        if (m_Icon != null) m_Icon.ReleaseResource();
    }

    public void HideRarityEffect()
    {
        if (m_Icon != null) m_Icon.HideRarityEffect();
    }

    /// <summary>What belongs to a set stands out.</summary>
    void ShowName(EquipDataWithMst? piece)
    {
        if (m_EquipName == null) return;
        // Must be read before the colour is set below; read later, the yellow of a set piece could
        // be taken for the default and stay on ordinary names.
        m_EquipNameDefaultColor ??= m_EquipName.Color;
        m_EquipName.Color = piece is { IsSetEquip: true } ? VeldaColor.Yellow : m_EquipNameDefaultColor.Value;
        m_EquipName.SetText(piece?.EquipName ?? SystemTextKey.EquipDetail_NoEquip.ToText());
    }

    void ShowParam(EquipDataWithMst? before, EquipDataWithMst? after)
    {
        // The target's type decides which status is shown, and both pieces are measured by that
        // same status. Without a target the name is empty and the value 0.
        var (type, name) = after?.EquipType switch
        {
            EQUIP_TYPE.WEAPON => (TARGET_STATUS_TYPE.ATTACK, SystemTextKey.EquipDetail_Attack.ToText()),
            EQUIP_TYPE.ARMOR => (TARGET_STATUS_TYPE.DEFENSE, SystemTextKey.EquipDetail_Defense.ToText()),
            EQUIP_TYPE.ACCESSORY => (TARGET_STATUS_TYPE.SPEED, SystemTextKey.EquipDetail_Speed.ToText()),
            _ => (TARGET_STATUS_TYPE.NONE, ""),
        };
        var mark = type.ToSpriteName();
        m_ParamIcon.SetActive(mark != "");
        if (mark != "") m_ParamIcon.SetSpriteName(mark);
        m_ParamType.SetText(name);
        var value = after?.GetParam(type) ?? 0;
        m_ParamValue.SetText(value);
        if (m_ParamValue != null) m_ParamValue.Color = ColorOfChange(before?.GetParam(type) ?? 0, value);
    }

    void ShowRank(EquipDataWithMst? before, EquipDataWithMst? after)
    {
        // The "!" holds because SetupCompare puts the base in place of a missing target. A base
        // without a rank looks up row 0, and the dash stands wherever no row is found.
        var rank = before is { HasRank: true } ? after!.Rank : 0;
        m_Rank.SetText(LevelupEquipMstTable.FindRow(rank)?.Capital ?? "―");
        if (m_Rank != null) m_Rank.Color = ColorOfChange(before?.Rank ?? 0, after?.Rank ?? 0);
    }

    void ShowExp(EquipDataWithMst? piece)
    {
        if (piece is not { HasRank: true })
        {
            ShowExp("NEXT 0", 0f);
            return;
        }
        var (reached, next) = (piece.GetRankExpSum(), piece.GetRankExpSum(piece.Rank + 1));
        if (next == 0) ShowExp("MAX", 1f);
        else ShowExp($"NEXT {piece.GetExpToNextRank():N0}", next > reached ? (float)(piece.Exp - reached) / (next - reached) : 1f);
    }

    void ShowExp(string text, float share)
    {
        m_ExpText.SetText(text);
        m_ExpGauge.SetFillAmount(share);
    }

    /// <summary>
    /// From 120 to 135 gives yellow, from 120 to 110 red, and equal values white.
    /// </summary>
    static Color ColorOfChange(uint before, uint after) =>
        after > before ? VeldaColor.Yellow : after < before ? VeldaColor.Red : VeldaColor.White;
}
