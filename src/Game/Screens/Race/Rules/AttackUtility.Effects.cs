/*
 * Shows and sounds the outcome of blows and heals. PlayHitEffect and PlayHelpGuardEffect choose an
 * effect and a position, then hand over to PlayEffect, which fetches the object from the shared
 * pool and ties it to the target. The damage displays build a DamageNumber whose colour tells who
 * was hit and whether the attribute was a weakness. Health is not touched here.
 */
namespace Velda.Race;

public static partial class AttackUtility
{
    static readonly Color s_red = new(1f, 0.27f, 0.27f);
    static readonly Color s_yellow = new(1f, 0.88f, 0.2f);

    public static Color GetDamageColor(CHARACTER_TYPE type) => type == CHARACTER_TYPE.ENEMY ? Color.White : s_red;

    /// <param name="isRandom">Blows on a large body land here and there.</param>
    public static void PlayHitEffect(
        BattleCharacter target, ATTRIBUTE_TYPE type, EFFECT_TYPE efType, TARGET_STATUS_TYPE stType, bool isRandom)
    {
        var settings = RaceSettings.Current;
        // The numeric value of the size scales the spread: for a value of 2, the effect lands up
        // to 0.5 to either side and up to 0.2 higher. SIZE_S always gets the centre.
        var size = (int)target.BattleData.Size;
        var offset = isRandom && target.BattleData.Size != CHARA_SIZE_TYPE.SIZE_S
            ? new Vector3(RandomUtils.Range(size * -0.25f, size * 0.25f), RandomUtils.Range(0f, size * 0.1f), 0f)
            : Vector3.Zero;
        // The order of the cases matters: a heal looks like a heal even on a guarding fighter,
        // while guarding hides the attribute of a blow.
        var id = efType switch
        {
            EFFECT_TYPE.HEAL when stType == TARGET_STATUS_TYPE.HP => settings.DefaultHealHpEffectId,
            EFFECT_TYPE.HEAL => settings.DefaultHealMpEffectId,
            _ when target.IsGuarding => settings.GuardHitEffectId,
            _ => GetAttributeHitEffectId(type),
        };
        PlayEffect(target, id, offset, target.GetSortingLayerName());
    }

    /// <summary>
    /// Uses a fixed offset and the front layer, where PlayHitEffect takes the layer from the
    /// target.
    /// </summary>
    public static void PlayHelpGuardEffect(BattleCharacter target) => PlayEffect(
        target, RaceSettings.Current.GuardHitEffectId, new Vector3(RaceSettings.Current.GuardEffectHelpOffset, 0f),
        BattleCharacter.FRONT_LAYER);

    public static void PlayEffect(BattleCharacter target, uint id, Vector3 offset, string sortingLayerName)
    {
        // Without an effect manager nothing is shown, and the caller is not told.
        if (EffectManager.Instance is not { } pool) return;
        pool.DelayGetPoolEffectObject(id, effect =>
        {
            // The object is delivered through a callback, so the target may be gone by the time it
            // arrives.
            if (effect == null || target == null) return;
            // Entered in the list before it plays, because the end of play is what takes it out
            // again.
            pool.AddTempList(effect);
            effect.SetLayerRecursively(RaceLayers.Fighters);
            effect.Play(offset, target.Transform, () => pool.RemoveTempList(effect));
            effect.SetAutoSortingLayer(target.GetEffectSortOrder, sortingLayerName);
        });
    }

    /// <summary>
    /// NONE and any unlisted attribute get the default effect.
    /// </summary>
    public static uint GetAttributeHitEffectId(ATTRIBUTE_TYPE type) => type switch
    {
        ATTRIBUTE_TYPE.FIRE => RaceSettings.Current.HitEffectId_01,
        ATTRIBUTE_TYPE.WATER => RaceSettings.Current.HitEffectId_02,
        ATTRIBUTE_TYPE.TREE => RaceSettings.Current.HitEffectId_03,
        ATTRIBUTE_TYPE.LIGHT => RaceSettings.Current.HitEffectId_04,
        ATTRIBUTE_TYPE.DARK => RaceSettings.Current.HitEffectId_05,
        _ => RaceSettings.Current.DefaultHitEffectId,
    };

    /// <summary>
    /// The critical sound is added to the attribute sound and does not replace it. A row without a
    /// sound name stays silent.
    /// </summary>
    public static void PlayHitAttributeSE(ATTRIBUTE_TYPE type, bool isCritical)
    {
        if (isCritical) SoundDataKey.SE1037.Play();
        if (AttributeCorrelationMstTable.Require(type).HitSoundName is { Length: > 0 } cue) MwSoundManager.PlaySound(cue);
    }

    public static void PlayHealSE(bool isLarge) => (isLarge ? SoundDataKey.SE1036 : SoundDataKey.SE1035).Play();

    static void ShowDamage(BattleCharacter target, int damage, ATTRIBUTE_TYPE attribute, bool isCritical)
    {
        // For an enemy whose AttributeDamageRate is 0 or less, CalcDamage leaves the attribute
        // out, so no advantage may be shown either. The label follows the correlation rate alone,
        // without AttributeDamageRate.
        var advantage = target.IsPlayer || target.BattleParam.AttributeDamageRate > 0f
            ? CalcDamageAdvantageType(CalcAttributeCorrectionRate(attribute, target))
            : DAMAGE_ADVANTAGE_TYPE.NONE;
        // Being a player comes first: a weakness turns the number yellow only on enemies, while on
        // players it still reaches the display through advantage.
        var color = target.IsPlayer ? s_red : advantage == DAMAGE_ADVANTAGE_TYPE.WEAK ? s_yellow : Color.White;
        target.ShowBattleDamageUI(new DamageNumber(isCritical ? DamageKind.Critical : DamageKind.Ordinary, damage, color, advantage));
    }

    /// <summary>Damage that no blow of one's own target caused.</summary>
    static void ShowSideDamage(BattleCharacter target, int damage) =>
        target.ShowBattleDamageUI(new DamageNumber(DamageKind.Ordinary, damage, target.IsPlayer ? s_red : s_yellow));
}
