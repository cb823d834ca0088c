namespace Velda;

/// <summary>A dialog about one member of a team, from which the player may go on to the character's own screen.</summary>
public abstract class UISkillDetailDialogBase : StandardDialog
{
    /// <summary>Called when the dialog has closed.</summary>
    public Action<uint>? OnRequestCharaDetail { get; set; }

    public abstract void Open(CharaDataWithMst? charaData);
}

/// <summary>A character's values, next to the card that they wear and its skills.</summary>
public class UISkillDetailAndStatusDialog : UISkillDetailDialogBase
{
    public const string DefaultBlueprintPath = "UI/Scenens/CharaDeck/SkillDetailAndStatusDialog/SkillDetailAndStatusDialog.blueprint";

    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] CardInfo mCardInfo = null!;
    [SceneField] Label mNameLabel = null!;
    [SceneField] Label mSlayerRankLabel = null!;
    [SceneField] StatusLabels mStatus = new();
    [SceneField] WeaponIconUI mWeaponIcon = new();
    [SceneField] UISkillDetailFrame[] mActiveSkills = [];
    uint mCharaId;

    public Action? OnClosed { get; set; }

    /// <summary>Stays closed without a character.</summary>
    public override void Open(CharaDataWithMst? charaData)
    {
        mCharaId = charaData?.CharaId ?? 0;
        if (charaData == null) return;
        UISkillDetailFrame.Fill(mActiveSkills, charaData.ToCardData()?.GetActiveSkilIdsToChara(mCharaId) ?? []);
        mNameLabel.SetText(charaData.CharaName);
        mSlayerRankLabel.SetText(charaData.ToRankText());
        mCardInfo.SetUI(charaData, null, onClick: _ => OnCharaDetailButton());
        mWeaponIcon.SetIcon(charaData.GetAttributeIconSpriteName(containsAttributeType: false));
        mStatus.ShowTotals(charaData);
        Open();
    }

    public void OnCharaDetailButton() => Close(() => OnRequestCharaDetail.Call(mCharaId));

    protected override void SetUp() => mCloseButton.OnClick(() => Close());

    protected override void ClosedEvent() => OnClosed.Call();
}
