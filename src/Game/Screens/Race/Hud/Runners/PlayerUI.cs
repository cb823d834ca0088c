/*
 * Fills a runner's panel from character data and redraws it as health changes. SetCharacterInfo
 * sets the identity, portrait, event bonuses and burst state; UpdateHpGauge then feeds the normal
 * and the burst display alike, and EnableSpiritBurst chooses which one shows. The burst flag also
 * decides the colour of the health bar. Silhouettes must have been loaded before
 * SetSpiritBurstCharaEffect can show one. Derived panels replace the health text and the way
 * bonuses are drawn.
 */
namespace Velda.Race;

/// <summary>The panel of the runner on the field: portrait, weapon and health; in a spirit burst it glows.</summary>
public class PlayerUI : SceneComponent
{
    [SceneField] protected SpriteWidget[] mEventEffectIcons = [];

    [SceneField] CharacterBustupImage mPlayerImage = null!;
    [SceneField] HpGaugeUI mHpGaugeUI = null!;
    [SceneField] Label mTextHp = null!;
    [SceneField] WeaponIconUI mWeaponIcon = null!;
    [SceneField] Label? mName;

    /// <summary>All that glows in a burst.</summary>
    [SceneField] SceneNode? mSpiritBurstRoot;
    [SceneField] SpriteWidget? mSpiritBurstGauge;
    [SceneField] Label? mSpiritBurstHp;

    /// <summary>A light in the character's shape.</summary>
    [SceneField] PictureWidget? mSpiritBurstEffect;
    [SceneField] string mDefaultSpriteName = "gauge_green";
    [SceneField] string mAlertSpriteName = "gauge_amber";
    /// <summary>
    /// By character id; LoadSpiritBurstEffect fills it as the textures arrive.
    /// </summary>
    readonly Dictionary<uint, Texture?> mSilhouettes = [];
    bool mIsSpiritBurst;

    /// <summary>Of the fighter that it shows.</summary>
    public int UniqueId { get; private set; }

    public bool IsCheckUniqueId(int id) => id == UniqueId;

    public void SetCharacterInfo(PlayerCharacter player)
    {
        var charaId = player.GetCharaID;
        UniqueId = player.UniqueId;
        // The quest's own character data goes before the player's general data, which serves only
        // when the quest has no such character.
        SetCharacterInfo(
            MngQuestData.CharaDataList.FirstOrDefault(chara => chara.CharaId == charaId) ?? MngCharaData.FindAtCharaId(charaId)!);
        var config = RaceConfigDataManager.Instance?.PlayerConfigureArray.FirstOrDefault(member => member.CharaId == charaId);
        // Without a configuration the empty list hides the bonus icons, so none stay from the
        // runner shown before.
        UpdateEventEffectIcon(config?.EventBornusList ?? []);
        ChangeSpiritBurstMode(player);
    }

    public void SetCharacterInfo(CardDataWithMst card) => SetCharacterInfo(card.GetEquipCharaData()!);

    public void SetCharacterInfo(CharaDataWithMst chara)
    {
        mPlayerImage.SetCharaImage(chara.CharaId, null);
        mWeaponIcon.SetIcon(chara);
        mName.SetText(chara.CharaName);
    }

    /// <summary>For the whole team, so that no burst has to wait for its light.</summary>
    public void LoadSpiritBurstEffect(Action? onCompleted)
    {
        var team = RaceConfigDataManager.Instance?.PlayerConfigureArray ?? [];
        // One task for each member; a task ends when its texture has been stored, and onCompleted
        // waits for them.
        MultiTask.Play(team.SelectTask(member => ended => Load(member.CharaId, ended)), onCompleted);

        void Load(uint charaId, Action ended) => TextureLoader.LoadSpiritBusrstEffectTexture(charaId, shape =>
        {
            mSilhouettes[charaId] = shape;
            ended();
        }).AddTo(this);
    }

    /// <param name="isHurt">Its full health is less than it would be.</param>
    public virtual void UpdateHpGauge(int curHp, int maxHp, float rate, bool isAnimated, bool isHurt)
    {
        // Must come before the sprite is chosen: the burst flag would otherwise keep the alert
        // colour for a fallen runner.
        if (curHp < 1) ResetSpiritBurstMode();
        mHpGaugeUI.SetGaugeSpriteName(
            mIsSpiritBurst || rate <= RaceSettings.Current.CalcPlayerExhaustionRate ? mAlertSpriteName : mDefaultSpriteName);
        // This bar works out its share from the two numbers, while the burst gauge below takes the
        // given rate.
        mHpGaugeUI.SetGauge(curHp, maxHp, isAnimated);
        mTextHp.Text = GetHpText(curHp, maxHp, isHurt);
        mSpiritBurstGauge.SetFillAmount(rate);
        mSpiritBurstHp.SetText(curHp);
    }

    public void ChangeSpiritBurstMode(PlayerCharacter player) => EnableSpiritBurst(player.IsSpiritBurst);

    public void ResetSpiritBurstMode() => EnableSpiritBurst(false);

    public void EnableSpiritBurst(bool isOn)
    {
        // A panel without a burst root never enters the mode, so its health text stays visible and
        // its bar's colour depends on the rate alone.
        if (mSpiritBurstRoot == null) return;
        mIsSpiritBurst = isOn;
        mSpiritBurstRoot.SetActive(isOn);
        mTextHp.SetActive(!isOn);
    }

    public void SetSpiritBurstCharaEffect(uint charaId, bool isShown)
    {
        // A silhouette that has not been loaded gives null, which clears the picture of the
        // character before.
        mSpiritBurstEffect.SetTexture(mSilhouettes.GetValueOrDefault(charaId));
        mSpiritBurstEffect.SetActive(isShown);
    }

    /// <summary>
    /// A reduced maximum is coloured by markup: 350 of 800 becomes 350/[f54545]800[-].
    /// </summary>
    protected virtual string GetHpText(int curHp, int maxHp, bool isHurt) => isHurt ? $"{curHp}/[f54545]{maxHp}[-]" : $"{curHp}/{maxHp}";

    protected virtual void UpdateEventEffectIcon(TARGET_STATUS_TYPE[] bonuses)
    {
        for (var i = 0; i < mEventEffectIcons.Length; i++)
        {
            // Icons beyond the bonuses are hidden, and bonuses beyond the icons are left out.
            mEventEffectIcons[i].SetActive(i < bonuses.Length);
            if (i < bonuses.Length) mEventEffectIcons[i].SetSpriteName(StatusIcons.EventBonus(bonuses[i]));
        }
    }
}
