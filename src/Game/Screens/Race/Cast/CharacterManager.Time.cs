/*
 * Pauses, slows and layers the fighters held in mBattleCharaList. Both SetProductionPause
 * overloads and the pauses by type end in ProductionPauseSwitch, which reaches active fighters
 * only, while the time scales also go to the dead and the inactive. CharacterUpdate renumbers the
 * drawing order on each call unless SetSortUpdateStop holds it, and the sort order getters read
 * what the fighters report at that moment.
 */
namespace Velda.Race;

// Who stands still during a production, how fast all move, and who is drawn before whom.
partial class CharacterManager
{
    const int SKILL_OFFSET_SORTORDER = 50;

    public enum PAUSE_TARGET
    {
        PATTERN_ALLS,

        /// <summary>All but the player's team.</summary>
        PATTERN_OTHERS,
        PATTERN_ENEMYS,
        PATTERN_RIVALS,
    }

    bool mIsSortUpdateStop;

    /// <summary>Pauses are not counted: one release ends any number of them.</summary>
    public void SetProductionPause(PAUSE_TARGET target, bool flg)
    {
        // Each line skips the targets that spare its type: PATTERN_OTHERS reaches NPC and ENEMY,
        // PATTERN_ENEMYS only ENEMY, PATTERN_RIVALS only NPC.
        if (target == PAUSE_TARGET.PATTERN_ALLS) CharacterPause(CHARACTER_TYPE.PLAYER, flg);
        if (target != PAUSE_TARGET.PATTERN_ENEMYS) CharacterPause(CHARACTER_TYPE.NPC, flg);
        if (target != PAUSE_TARGET.PATTERN_RIVALS) CharacterPause(CHARACTER_TYPE.ENEMY, flg);
    }

    public void SetProductionPause(int[] exceptIds, bool flg)
    {
        foreach (var fighter in Active().Where(fighter => !exceptIds.Contains(fighter.UniqueId))) fighter.ProductionPauseSwitch(flg);
    }

    public void CharacterPause(CHARACTER_TYPE type, bool flg)
    {
        foreach (var fighter in Active(type)) fighter.ProductionPauseSwitch(flg);
    }

    public void SetEnableUpdate(bool flg)
    {
        // Goes by IsDead and not by IsActive: a living fighter that is not active is switched too,
        // and a dead one keeps its state.
        foreach (var fighter in mBattleCharaList.Where(static fighter => !fighter.IsDead)) fighter.Enabled = flg;
    }

    public void SetActiveSkillStop(bool isStop)
    {
        if (isStop) mActiveSkillMgr.Pause();
        else mActiveSkillMgr.Resume();
    }

    public void SetWorldTimeScale(float timeScale)
    {
        foreach (var fighter in mBattleCharaList) fighter.SetWorldTimeScale(timeScale);
        mSpiritBurstMgr?.SetTimeScale(timeScale);
    }

    public void SetTimeScale(float timeScale) => mBattleCharaList.ForEach(fighter => fighter.SetTimeScale(timeScale));
    public void ResetTimeScale() => SetTimeScale(1f);
    public void OnChangedTimeScale(int uniqueId, float timeScale) => GetBattleCharacter(uniqueId)?.SetTimeScale(timeScale);
    public void PlayerPause(bool flg) => CharacterPause(CHARACTER_TYPE.PLAYER, flg);
    public void NpcPause(bool flg) => CharacterPause(CHARACTER_TYPE.NPC, flg);
    public void EnemyPause(bool flg) => CharacterPause(CHARACTER_TYPE.ENEMY, flg);

    public void SetSortUpdateStop(bool flg) => mIsSortUpdateStop = flg;
    public void CharacterUpdate() => UpdateSortOrder();

    /// <summary>Who stands lower is in front, and on one lane who is further behind.</summary>
    public void UpdateSortOrder()
    {
        if (mIsSortUpdateStop) return;
        var order = 0;
        // Numbers start at 1: fighters at (X 1, Y 2), (X 5, Y 0) and (X 3, Y 0) get 1, 2 and 3.
        // One that is not ready is passed over and gets no new number.
        foreach (var fighter in Active().Where(static fighter => fighter.IsReady)
            .OrderByDescending(static fighter => fighter.Position.Y).ThenByDescending(static fighter => fighter.Position.X))
            fighter.SetSortOrder(++order);
    }

    /// <summary>
    /// Max throws on an empty sequence of numbers, so the appended 0 is what an empty lane yields.
    /// </summary>
    public int GetLaneFrontSortOrder(int lane) =>
        Active().Where(fighter => fighter.BelongLane == lane).Select(static fighter => fighter.GetEffectSortOrder()).Append(0).Max();

    public int GetActiveSkillOffsetSortOrder(BattleCharacter? chara) => chara == null ? 0 : chara.GetSortOrder() + SKILL_OFFSET_SORTORDER;
}
