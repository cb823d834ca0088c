/*
 * Shows one runner's state on its status panel, on its marker and in the news of its rank. A new
 * rank enters through SetRankingNumber, which passes it to ChangeRankNumber and from there to the
 * news, while each move of the runner brings UpdateMarker. At most one piece of rank news is held
 * at a time, in mAnnounceRankUI, together with the place where it was shown. Ailments arrive by
 * the callback that Hook sets.
 */
namespace Velda.Race;

// The runner's panel, its marker and the news of its rank.
partial class CommonController
{
    AnnounceRankUI? mAnnounceRankUI;

    /// <summary>The news stands beside the marker, not above the runner's head.</summary>
    bool mIsScreeenOutAnnounceUI;

    public int RankNum { get; private set; } = TOP_NUM;
    public bool IsNotScreen => mRunnerUI.IsNotScreen;

    public void SetRankingNumber(int num)
    {
        // After the goal the rank is frozen, except in a boss battle, where it may go on changing.
        // ChangeGoalMode therefore hands in the final rank before it sets IsGoal.
        if (CurPlayer == null || IsGoal && !IsBossBattle) return;
        ChangeRankNumber(num);
        IsWin = num == TOP_NUM;
        mStatusUI.SetRankingNumber(num);
        Announce.CallAnnounceRankStatus(num, mCurPlayer.GetCharaID);
    }

    public void SetContributionValue(int targetVal) => mStatusUI.SetContributionValue(targetVal);

    public void SetEnableRunnerUI(bool flg)
    {
        if (CurPlayer != null) mRunnerUI.SetNumberActive(flg);
    }

    protected virtual void ChangeRankNumber(int num)
    {
        // The comparison needs the old RankNum, so the new one is stored afterwards. A smaller
        // number is better: from 3 to 2 is a rise, and an unchanged rank makes no news.
        if (num != RankNum) CallAnnoucneRank(num, isUp: num < RankNum);
        RankNum = num;
    }

    protected virtual void SetupRunnerStatusUI(PlayerCharacter player)
    {
        var face = CharaImageMstTable.Require(player.GetCharaID).RaceSubSpriteName;
        mStatusUI.SetCharacterName(player.CharaMst.CharaName);
        mStatusUI.SetCharacterImage(face);
        mStatusUI.SetAttribute(player.CharaMst.WeaponType, player.BattleParam.BasicParam.AttackAttributeType);
        mRunnerUI.SetRunnerNum(face);
    }

    protected void ChangeNoPlayerMode()
    {
        mStatusUI.SetActive(false);
        mRunnerUI.ShowOffUI();
    }

    void UpdateMarker(Vector3 position, float rate)
    {
        mRunnerUI.SetMinPosition(rate);
        if (mIsStart)
            mRunnerUI.SetArrowPosition(position, Director.GetWgtPlace(position) with { Z = 0f }, this is PlayerController, RankNum);
        // A marker that has just come would lie below the news, and without one nobody knows whose rank it is.
        if (mAnnounceRankUI != null && mIsScreeenOutAnnounceUI != mRunnerUI.GetActive()) EndAnnoucneRank();
    }

    void CallAnnoucneRank(int rank, bool isUp)
    {
        EndAnnoucneRank();
        // Kept so that UpdateMarker can tell when the marker has since come or gone, and then end
        // news that stands in the wrong place.
        mIsScreeenOutAnnounceUI = mRunnerUI.GetActive();
        if (mIsScreeenOutAnnounceUI)
            mAnnounceRankUI = Announce.CallAnnounecIndividualScreenRank(mRunnerUI.Face, rank, isUp, ForgetAnnouncement);
        else if (!Director.IsSpecialProduction && (!IsNotScreen || IsBossBattle))
            mAnnounceRankUI = Announce.CallAnnounecIndividualCharacterRank(mCurPlayer, rank, isUp, ForgetAnnouncement);
    }

    void EndAnnoucneRank()
    {
        if (mAnnounceRankUI.GetActive()) mAnnounceRankUI!.AllReset();
        ForgetAnnouncement();
    }

    void ForgetAnnouncement() => (mAnnounceRankUI, mIsScreeenOutAnnounceUI) = (null, false);

    void StatusAilmentFunc(PlayerCharacter chara, StatusAilmentData data, bool enable)
    {
        if (data.AbnormalType != ABNORMAL_STATUS.NONE)
        {
            if (enable) Announce.CallAnnounceAbnormalStatus(chara.GetCharaID, data.AbnormalType);
            if (this is PlayerController) Collection.AddAbnormalStatusData(chara.UniqueId, data.AbnormalType, enable);
        }
        else if (data.TargetStatusType != TARGET_STATUS_TYPE.NONE && enable)
        {
            Announce.CallAnnounceEffectStatus(chara.GetCharaID, data.TargetStatusType, data.IsStatusUp);
        }

        // The callback is bound to each hooked runner, so one that is not the current runner can
        // report too. It is announced above, but must not touch the panel.
        if (chara != mCurPlayer) return;
        // An ailment that ends takes its icon along only if no other change of the same status in
        // the same direction remains.
        if (enable) mStatusUI.SetStatusIcon(data);
        else if (!chara.BattleParam.IsStatusFluctuation(data.TargetStatusType, data.IsStatusUp)) mStatusUI.RemoveStatusIcon(data);
    }
}
