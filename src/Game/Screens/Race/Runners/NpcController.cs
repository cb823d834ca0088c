using System.Collections;

namespace Velda.Race;

/// <summary>
/// Drives one rival. It keeps the race close: left behind, it speeds up, uses skills and makes short work of its enemies.
/// </summary>
public class NpcController : CommonController
{
    /// <summary>This near the player a rival is heard, and uses its attack skill.</summary>
    const float USE_SKILL_DISTANCE = 5f;
    const float USE_SKILL_MIN_TIME = 0.2f;

    /// <summary>The rival's gain in speed is tuned for checks that each count as one frame of this length.</summary>
    const float AccelFrame = 1f / 60f;

    readonly List<int> mSpawnIdList = [];
    readonly Dictionary<uint, int> mSupportSkillCountTable = [];
    RivalSettings.RivalData? mRivalData;
    EventTimer? mCheckSkillTimer;
    Routine? mReleaseSupportSkillRutine;
    float mSkipLength;
    float mSpeed;
    int mUseSkillCount;
    bool mIsNearPlayer;
    bool mIsFriendshipTemp;
    bool mIsLastSpart;

    public bool IsRegist => CurPlayer != null;
    public bool IsNotUseSupportSkill { get; set; }

    static PlayerController Player => Characters.PlayerCtrl;
    static RivalSettings Rivalry => Settings.RivalSettings;

    bool CanUseSkill => !Director.IsSpecialProduction && !Collection.IsTutorial && mCurPlayer.IsSkill;

    bool IsRaised => mCurPlayer.BattleParam is var live && (live.RateAtk > 1f || live.RateDef > 1f || live.RateMoveSpeed > 1f);

    public void RegistNpc(PlayerCharacter player)
    {
        Adopt(mCurPlayer = player);
        var interval = ConfigKey.RACE_RIVAL_SKILL_USE_TIME.ToFloatOrDefault(0f);
        mCheckSkillTimer = new(RandomUtils.Range(interval - USE_SKILL_MIN_TIME, interval));
    }

    /// <summary>Holds the rival and its enemy, or lets them go on.</summary>
    public void EnableAction(bool flg)
    {
        if (CurPlayer == null || IsGoal || mIsBossTransitionMode && !flg) return;
        if (mCurPlayer.ActionMode == CHARACTER_MODE.BATTLE)
        {
            if (mCurPlayer.IsSameState(BATTLE_ACTION_STATE.SKILL_1)) mCurPlayer.OrderSkillEnd(false);
            mCurPlayer.EnableBattleMonitoringSystem(flg);
            mCurPlayer.BattleTarget?.EnableBattleMonitoringSystem(flg);
        }
        else if (mCurPlayer.ActionMode == CHARACTER_MODE.RUN && !flg)
        {
            mCurPlayer.SafeActionMode();
        }
        mIsStop = !flg;
    }

    public void StartPlayerBossBattle()
    {
        if (IsBossBattle) mCurPlayer.BattleParam.IsInvincibleMode = false;
    }

    protected override void MyStartController()
    {
        mSpawnIdList.AddRange(Enumerable.Range(0, Config.MaxKillCount));
        mSkipLength = ConfigKey.RACE_RIVAL_SKIP_LENGTH.ToFloatOrDefault(0f);
        mCurPlayer.SetDamageCallback((_, _, _, rate) => mStatusUI.UpdateHpGauge(rate));
        UpdateRaceStartPosition(isMove: true);
        mRivalData = Rivalry.GetRivalData(mCurPlayer.CharaMst.WeaponType);
        if (IsNotUseSupportSkill || mRivalData == null) return;
        foreach (var skillId in mRivalData.mSupportSkillId) mSupportSkillCountTable[skillId] = 0;
    }

    /// <summary>A rival meets the player's enemies in an order of its own.</summary>
    protected override int GetNextSpawnId()
    {
        if (mSpawnIdList.Count == 0) return 0;
        var spawnId = mSpawnIdList[RandomUtils.Range(mSpawnIdList.Count)];
        mSpawnIdList.Remove(spawnId);
        return spawnId;
    }

    protected override void MyMonitoring()
    {
        if (!mIsStart) return;
        CheckRunMonitoring();
        CheckSkipMode();
        if (mCurPlayer.CharaMst.CharaType == CHARA_TYPE.MAIN
            && FriendshipSystem.CheckRivalHelp(mCurPlayer, Player.CurPlayer!, ref mIsFriendshipTemp))
            Characters.EnableFriendshipSystem(FRIEND_SHIP_MODE.RIVAL_HELP, mCurPlayer, null);
    }

    protected override void MyOnMove(Vector3 pos)
    {
        if (mIsLastSpart || Config.IsBossRace || !Stage.IsLastSpurt(mCurPlayer.GetCurrentPathBlock) || Player.RankNum < RankNum) return;
        if (ProductionManager.IsGameEndCondition || Director.IsSpecialProduction || Announce.IsCommentaryUI) return;
        mIsLastSpart = true;
        SoundDataKey.SE1011.Play();
        Announce.CallAnnounceCommentary(AnnounceCommentaryUI.ANNOUNCE_TYPE.GOAL_SOON, mCurPlayer.GetCharaID);
    }

    protected override void OnUpdate()
    {
        if (mRivalData == null || mIsStop || !mIsStart && !IsBossBattle) return;
        mCheckSkillTimer!.Update();
        if (!mCheckSkillTimer.IsEnd) return;
        mCheckSkillTimer.ReStart();
        CheckAttackSkillExecute();
        CheckSupportSkillExecute();
    }

    void CheckSkipMode()
    {
        var distance = MovementUtility.GetDistance(Player.Position, Position);
        var isBehind = Player.Position.X > Position.X;
        CheckPlayerDistance(distance, isBehind);
        if (isBehind && distance > mSkipLength) mCurPlayer.ChangeBattleSkipMode();
        else mCurPlayer.ReleaseBattleSkipMode();
    }

    void CheckPlayerDistance(float distance, bool isBehind)
    {
        mIsNearPlayer = distance <= USE_SKILL_DISTANCE;
        mCurPlayer.EnablePlayVoice(mIsNearPlayer);

        mSpeed = isBehind && distance > Rivalry.AccelDistance ? mSpeed + Rivalry.AddAccelValue * AccelFrame : 0f;
        mCurPlayer.BattleParam.FixSpeed = Math.Min(1f + mSpeed, Rivalry.GetAccelLimit(distance));
    }

    void CheckAttackSkillExecute()
    {
        if (mCurPlayer.ActionMode != CHARACTER_MODE.BATTLE || !mCurPlayer.IsAliveBattleTarget || !mIsNearPlayer || !CanUseSkill) return;
        var limit = IsBossBattle ? ConfigKey.RACE_RIVAL_SKILL_BOSS_LIMIT : ConfigKey.RACE_RIVAL_SKILL_NORMAL_LIMIT;
        if (mUseSkillCount >= limit.ToIntOrDefault(0) || RandomUtils.Range(100) >= ConfigKey.RACE_RIVAL_SKILL_USE_RATE.ToIntOrDefault(0))
            return;
        mUseSkillCount++;
        mCurPlayer.OrderSkill(mRivalData!.mAttackSkillId, null);
    }

    void CheckSupportSkillExecute()
    {
        if (mSupportSkillCountTable.Count == 0 || IsNoneRemainingeEnemy || IsBossBattle || mCurPlayer.ActionMode == CHARACTER_MODE.BATTLE)
            return;
        if (mCurPlayer.BattleParam.IsStatusFluctuation() || !CanUseSkill) return;
        mReleaseSupportSkillRutine?.Stop();

        var gap = Player.CurPlayer!.GetCurrentPathBlock - mCurPlayer.GetCurrentPathBlock;
        if (gap < Math.Max(Rivalry.SkillStartDiffBlock, 1) || gap * Rivalry.SkillBlockRate < RandomUtils.Range(1, 100)) return;
        var limit = ConfigKey.RACE_RIVAL_SUPPORT_SKILL_LIMIT.ToIntOrDefault(0);
        uint[] left = [.. mSupportSkillCountTable.Keys.Where(id => mSupportSkillCountTable[id] < limit)];
        if (left.Length == 0)
        {
            mSupportSkillCountTable.Clear();
            return;
        }
        var skillId = RandomUtils.Random(left);
        mSupportSkillCountTable[skillId]++;
        mCurPlayer.OrderSkill(skillId, () => mReleaseSupportSkillRutine = StartRoutine(ReleaseSupportSkillRutine()));
    }

    /// <summary>A raise is for catching up: soon after the rival has passed the player, it is taken away.</summary>
    IEnumerator ReleaseSupportSkillRutine()
    {
        while (Player.Position.X >= Position.X)
        {
            if (!IsRaised) yield break;
            yield return null;
        }
        yield return Wait.Seconds(ConfigKey.RACE_RIVAL_SUPPORT_SKILL_END_TIME.ToFloatOrDefault(0f));
        if (IsRaised) mCurPlayer.CancelStatusAilment();
    }
}
