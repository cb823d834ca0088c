/*
 * Fills the panel for one slayer from the master tables and the player's own data, then brings in
 * the picture once it is ready. SlayerIntroductionMain calls Set when the choice changes.
 */
namespace Velda;

/// <summary>Who a slayer is: picture, name, numbers and a few lines.</summary>
public class SlayerIntroductionUI : SceneComponent
{
    [SceneField] Label mSlayerTitle = null!;
    [SceneField] Label mSlayerName = null!;
    [SceneField] Label mVoiceActor = null!;
    [SceneField] Label mFirstStatusHp = null!;
    [SceneField] Label mFirstStatusAttack = null!;
    [SceneField] Label mFirstStatusDefense = null!;
    [SceneField] Label mDetail = null!;
    [SceneField] WeaponIconUI mWeaponIcon = new();
    [SceneField] CharacterImage mCharaImage = null!;
    [SceneField] Animator m_entrance = null!;
    [SceneField] AdjustSlayerPosSetting mAdjustPosSetting = null!;

    public void Set(uint charaId)
    {
        var (chara, details) = (CharaMstTable.Require(charaId), CharaDetailsMstTable.FirstOrDefault(row => row.CharaId == charaId));
        var own = MngCharaData.FindAtCharaId(charaId);
        // The title is the name of the first card whose first slayer is this one.
        mSlayerTitle.SetText(CardMstTable.FirstOrDefault(card => card.CharaId.FirstOrDefault() == charaId)?.CardName);
        mSlayerName.SetText(chara.CharaName);
        mVoiceActor.SetText(SystemTextKey.SlayerProfile_VoiceActorName, details?.VoiceActorName ?? "");
        mDetail.SetText(details?.CharaDetail);
        // The three numbers are totals of the player's own copy of the slayer, and 0 when there is
        // none.
        mFirstStatusHp.SetText(own?.GetTotalHp() ?? 0);
        mFirstStatusAttack.SetText(own?.GetTotalAttack() ?? 0);
        mFirstStatusDefense.SetText(own?.GetTotalDefense() ?? 0);
        mWeaponIcon.SetIcon(ATTRIBUTE_TYPE.NONE.ToWeaponMarkSpriteName(chara.WeaponType));
        m_entrance.Play("Away");
        // Position and entrance wait for the callback, because the offset belongs to the new
        // picture and would shift the old one.
        mCharaImage.SetSelectCharaImage(charaId, isBadCondition: false, () =>
        {
            mCharaImage.Transform.LocalPosition = mAdjustPosSetting.CharaAdjustOffset(charaId, AdjustSlayerPosSetting.TYPE.Texture);
            m_entrance.Play("Enter");
        });
    }
}
