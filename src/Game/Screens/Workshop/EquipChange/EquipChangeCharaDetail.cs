/*
 * Shows one slayer with the worn pieces and a 3D figure, and lets the player pick a slot or switch
 * the weapon's look. Show fills the labels and the slot panels, then loads the figure; the screen
 * counts as shown only when the figure has been created. Each EquipChangeCharaDetailEquip draws
 * one slot and reports a tap through NotifySelectEquip, while the switch of looks goes to the
 * server first.
 */
using Workshop;

namespace Velda;

/// <summary>One slayer's figure and three slots.</summary>
public class EquipChangeCharaDetail : WorkshopMenu
{
    /// <summary>In the order of the slots.</summary>
    [SceneField] EquipChangeCharaDetailEquip[] m_Equips = [];
    [SceneField] SceneNode m_EquipFullSetMark = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] ArmatRootUI m_ArmatRootUI = null!;
    [SceneField] UIButtonEvent m_ArmatButton = null!;

    /// <summary>Says whether the figure carries the equipped weapon or its own.</summary>
    [SceneField] UIButtonEvent m_ChangeLooksButton = null!;
    [SceneField] SceneNode m_ChangeLooksMark = null!;

    CharaDataWithMst m_chara = null!;

    public Action<EQUIP_TYPE>? NotifySelectEquip { get; set; }

    public void Show(CharaDataWithMst chara, bool isForward, Action onComplete) => Appear(isForward, ended =>
    {
        m_chara = chara;
        m_CharaName.SetText(chara.CharaName);
        // Panels are paired with slots by position, so the scene array must follow EquipSlots.All;
        // Zip drops any surplus on either side. This runs at each Show, so a piece changed on the
        // next screen appears on the return.
        foreach (var (panel, slot) in m_Equips.Zip(EquipSlots.All)) panel.Setup(chara, slot, () => NotifySelectEquip.Call(slot));
        m_EquipFullSetMark.SetActive(chara.IsEquipFullSet());
        ShowLooksButton();
        CreateFigure(ended);
    }, onComplete);

    protected override void OnWake()
    {
        m_ArmatButton.OnClick(m_ArmatRootUI.PlayRandomMotion);
        m_ChangeLooksButton.OnClick(OnSwitchEquipView);
    }

    void CreateFigure(Action ended)
    {
        LoadingManager.ActiveSmall();
        // The previous figure is removed before the new one loads, as the same root serves for
        // each slayer shown.
        m_ArmatRootUI.Destroy();
        m_ArmatRootUI.Alpha = 0f;
        // Load and Create are chained, and ended waits for both. The caller keeps input locked
        // until then, so the player can't leave in the middle of loading.
        m_ArmatRootUI.Load(m_chara.CharaId, () => m_ArmatRootUI.Create(() =>
        {
            LoadingManager.DeactiveSmall();
            ended();
        }));
    }

    void ShowLooksButton()
    {
        // Without a weapon there is no look to switch, so the button is grey and can't be pressed;
        // the mark still follows the stored setting.
        var hasWeapon = m_chara.ToWeaponData() != null;
        m_ChangeLooksButton.SetGrayoutInChildren(!hasWeapon, isColliderEnable: hasWeapon);
        m_ChangeLooksMark.SetActive(m_chara.AdaptEquipView);
    }

    void OnSwitchEquipView()
    {
        // Blocks a second request while the first is under way. ShowLooksButton enables the button
        // again on either outcome, after the figure's weapon has been updated if the request
        // succeeded.
        m_ChangeLooksButton.SetEnableCollider(false);
        MngCharaData.SendSwitchEquipView(m_chara.CharaId, !m_chara.AdaptEquipView,
            answer => Dialog.ResultCodeDialog(answer.ResultCode, () => m_ArmatRootUI.UpdateWeapon(ShowLooksButton), ShowLooksButton));
    }
}

/// <summary>One slot, with what its piece gains from a set.</summary>
public class EquipChangeCharaDetailEquip : SceneComponent
{
    [SceneField] UIEquipDetail m_Detail = null!;
    [SceneField] SceneNode m_ParamRoot = null!;
    [SceneField] Label m_SetParamOverride = null!;
    [SceneField] Label m_SetAutoSkillOverride = null!;
    [SceneField] SpriteWidget m_SetBonusMark = null!;
    [SceneField] SceneNode m_EquipIcon = null!;
    [SceneField] SpriteWidget m_EquipEmpty = null!;

    /// <summary>
    /// Created on first use and then kept, so repeated Setup calls set the actions on one object.
    /// </summary>
    TapActions Actions => field ??= new(m_Detail.GetComponent<UIButtonEvent>()!);

    public void Setup(CharaDataWithMst chara, EQUIP_TYPE slot, Action notifyChange)
    {
        var piece = chara.FindEquip(slot);
        var isFullSet = chara.IsEquipFullSet();
        // Set for an empty slot too, since that is how the player fills it.
        Actions.Set(notifyChange, null);
        m_EquipEmpty.ShowEmpty(chara, slot, piece == null);
        m_EquipIcon.SetActive(piece != null);
        m_ParamRoot.SetActive(piece != null);
        m_Detail.Setup(piece, null, notifyChange, () => DetailDialog.Open(piece, canLock: true));
        // Only ranked pieces have a main value to show here; the skill line below is filled for a
        // missing piece as well.
        if (piece is { HasRank: true }) m_SetParamOverride.ShowValue(piece, slot.ToMainParam(), chara.CharaId, isFullSet);
        m_SetAutoSkillOverride.ShowSkill(piece, chara.CharaId);

        var level = BonusLevelOf(piece, isFullSet);
        m_SetBonusMark.SetActive(level > 0);
        if (level > 0) m_SetBonusMark.SetSpriteName($"equipset_bonus_icon_{level}");
    }

    /// <summary>
    /// Picks the bonus icon. A piece outside its own set's slayer gives 0, which hides the mark. A
    /// ranked piece gives 1, or 2 with the full set, hence equipset_bonus_icon_2; an unranked one
    /// gives 1 only if the set adds a skill.
    /// </summary>
    static int BonusLevelOf(EquipDataWithMst? piece, bool isFullSet)
    {
        if (piece == null || !piece.MatchesSetChara()) return 0;
        if (piece.HasRank) return isFullSet ? 2 : 1;
        return piece.SetAutoSkillMst != null ? 1 : 0;
    }
}
