/*
 * Plays the short presentations around a race: the scene's curtain, the start, goal and rank
 * banners, the jingles, the boss's entry and the ticket banners. Most methods start one animator
 * and pass on the caller's callback, so that a caller can chain them. Longer pieces are built from
 * a SingleTask, whose steps follow one another, or a MultiTask, whose steps run together.
 * EnableBossRankAnnounceUI and ChangeGrandBossMode change the race's display instead of playing
 * something.
 */
using Velda.Judgment;

namespace Velda.Race;

// Curtains, banners and the other short presentations.
partial class ProductionManager
{
    const float GRAND_BOSS_LANE_POSY = -1f;
    /// <summary>
    /// Indexes into mTelopUIArray, whose order in the scene must match. Index 0 is the start
    /// banner.
    /// </summary>
    const int TELOP_GOAL = 1, TELOP_FINISH = 2;
    const int LastRank = 4;

    /// <summary>Start, goal and finish.</summary>
    [SceneField] TelopUI[] mTelopUIArray = [];
    [SceneField] SimpleAnimator mSceneFadeAnimator = null!;
    [SceneField] BossStartTelopUI mBossStartTelopUI = null!;
    [SceneField] SimpleAnimator mBossStartAnimator = null!;
    [SceneField] SimpleAnimator mGameOverAnimator = null!;
    [SceneField] SimpleAnimator mBuffEventAnimator = null!;
    [SceneField] SpriteWidget mBuffEventSpirte = null!;
    [SceneField] SimpleAnimator mJudgmentTelop = null!;
    [SceneField] SimpleAnimator mJudgmentFade = null!;
    [SceneField] SceneNode mCourseMapUI = null!;

    public void PlayStartSceneFadeIn(Action? onEnded) => mSceneFadeAnimator.Play(onEnded);
    public void PlayEndFade(Action? onEnded) => mSceneFadeAnimator.PlayEnd(onEnded);

    /// <summary>
    /// The curtain is switched off after its animation and before the callback, so the caller finds
    /// the screen free.
    /// </summary>
    public void PlayStartSceneFadeOut(Action? onEnded) => mSceneFadeAnimator.PlayStop(() =>
    {
        mSceneFadeAnimator.SetActive(false);
        onEnded.Call();
    });

    /// <summary>The player's runner takes its stance, and the rivals run in.</summary>
    public void StartReadyRutine(bool isGrandBoss)
    {
        // Before a grand boss the camera stands still and the runner's stance is left out, but the
        // rivals run in all the same.
        mVeldaCamera.IsFollow = !isGrandBoss;
        if (!isGrandBoss) Player.PlayRaceStartPause();
        foreach (var rival in mCharaMgr.Rivals) rival.StartRaceReadyMove(null);
    }

    public int GetEndTelopIndex() => Config.IsBossRace ? TELOP_FINISH : TELOP_GOAL;
    public void PlayTelopUI(int index, Action? onCompleted) => mTelopUIArray[index].Play(onCompleted, true);
    public void GoalTelopUI(Action? onCompleted) => PlayTelopUI(GetEndTelopIndex(), onCompleted);

    public void RankTelopUI(Action? onCompleted) =>
        mTelopUIArray[GetEndTelopIndex()].Play($"result_{Player.RankNum}", Player.RankNum, onCompleted, true);

    public void PlayEndJingle(Action? onCompleted)
    {
        // The rank is tested before the kind of race, so a fourth place gets the same jingle
        // against a boss as on a course. It is also the game over's jingle.
        if (Player.RankNum >= LastRank) SoundDataKey.JIN_0003.Play(onCompleted);
        else if (Config.IsBossRace) SoundDataKey.JIN_0021.Play(onCompleted);
        else SoundDataKey.JIN_0001.Play(onCompleted);
    }

    /// <summary>
    /// Has to complete before PlayBossStartTelopUI, which releases the texture at its end. Another
    /// showing needs another load.
    /// </summary>
    public void LoadBossStartTelop(EnemyMst boss, Action onCompleted) => mBossStartTelopUI.LoadBossTexture(boss, onCompleted);

    public void PlayBossStartTelopUI(Action? onCompleted)
    {
        SoundDataKey.SE1161.Play();
        mBossStartAnimator.Play(() =>
        {
            mBossStartTelopUI.ReleaseTexture();
            onCompleted.Call();
        });
    }

    public void PlayGameOverTelopUI(Action? onCompleted)
    {
        mGameOverAnimator.Play(onCompleted);
        SoundDataKey.JIN_0003.Play();
    }

    /// <summary>
    /// The sound step takes no callback, so the fade after it does not wait for the sound to end.
    /// </summary>
    public void PlayJudgmentTelop(Action? onCompleted) => new SingleTask
    {
        ended => mJudgmentTelop.PlayText(SystemTextKey.Judgement_Start_0001.ToText(), ended),
        static () => SoundDataKey.SE3160.Play(),
        ended => mJudgmentFade.PlayStop(ended),
        ended => mJudgmentTelop.PlayText(SystemTextKey.Judgement_Start_0002.ToText(), ended),
    }.Play(onCompleted);

    /// <summary>One banner for each ticket that the team took along.</summary>
    public void StartBuffTelopEffect(Action? onCompleted)
    {
        var (runner, banners) = (Player.CurPlayer!, new SingleTask());
        // Placed once, before the first banner, because all the banners share this animator.
        mBuffEventAnimator.Transform.LocalPosition = GetWgtScreenPos(runner.Position);
        // A ticket without a row in the talk table is passed over and gets no banner.
        foreach (var talk in Config.BuffEventIds.Select(RaceBuffEventTalkMstTable.FindRow).NotNull())
        {
            banners.Add(ended => PlayBuffEffect(runner, talk, ended));
            // Leaves a frame's end between two banners, as the animator has just been deactivated
            // and is about to be played again.
            banners.Add(ended => this.CallWaitForEndOfFrame(ended));
        }
        banners.Play(onCompleted);
    }

    /// <summary>Once the boss is weak enough, the leader is named.</summary>
    public void EnableBossRankAnnounceUI(float hpRate)
    {
        // A rate equal to the limit already counts as weak enough. Once the leader is shown,
        // further calls do nothing.
        if (mAnnounceUI.IsEnableRankState || Config.IsGrandBoss || hpRate > RaceConfigDataManager.RaceSettings.BossRankViewCondition)
            return;
        var leader = mCharaMgr.Runners.FirstOrDefault(static runner => runner.IsBossBattle && runner.RankNum == CommonController.TOP_NUM);
        // Without a runner in first place at the boss nothing is switched on, so a later call
        // tries again.
        if (leader != null) mAnnounceUI.EnableRankState(leader.CurPlayer!.GetCharaID);
    }

    public void ChangeGrandBossMode(Vector3 endPos)
    {
        // This shift and the next are relative to the present place, so the change must be made
        // once per race.
        mAnnounceUI.AddLocalPositionY(EnemyController.GrandBossPosY);
        mAttributeUIObj.AddLocalPositionY(EnemyController.GrandBossPosY);
        SetRankingRootUIActive(false);
        mCourseMapUI.SetActive(false);
        mCharaMgr.EnemyCtrl.ShowBossHpUI(true);
        // The given height is replaced by the grand boss lane's, -1; the other coordinates are
        // kept.
        Player.ChangeGrandBossMode(endPos with { Y = GRAND_BOSS_LANE_POSY });
        Player.UpdateRaceStartPosition(isMove: false);
    }

    void PlayBuffEffect(PlayerCharacter runner, RaceBuffEventTalkMst talk, Action onCompleted)
    {
        var (isRare, settings) = (talk.IsRareFlag >= 1, RaceConfigDataManager.RaceSettings);
        var status = RaceBuffItemEffectMstTable.Instance.Find(row => row.RaceBuffItemType == talk.RaceBuffItemType)?.TargetStatusType;
        // The sprite's name ends in the status in lower case, so RARE_DROP gives
        // "ef_buffticket_00_rare_drop".
        if (status != null) mBuffEventSpirte.SetSpriteNameAndSnap($"ef_buffticket_00_{status.Value.ToString().ToLowerInvariant()}");
        if (isRare) SoundDataKey.SE1062.Play();
        SoundDataKey.SE1072.Play();

        var banner = mBuffEventAnimator;
        // There are three states: a common ticket takes the play state, a rare one the stop state,
        // and a rare one for RARE_DROP the end state.
        var rareState = status == TARGET_STATUS_TYPE.RARE_DROP ? banner.PlayEndStateName : banner.PlayStopStateName;
        var state = isRare ? rareState : banner.PlayStateName;
        var effectId = isRare ? settings.BuffEffectId_Rare : settings.BuffEffectId_Normal;
        // The banner and the runner's effect start together, and the next banner waits for both.
        new MultiTask
        {
            ended => banner.Play(state, banner.Deactivate, ended),
            ended => runner.DelayPlayCharacterEffect(effectId, onCompleted: ended),
        }.Play(onCompleted);
    }
}
