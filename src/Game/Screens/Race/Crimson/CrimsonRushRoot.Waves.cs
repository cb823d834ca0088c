/*
 * Decides when waves come and when the rush runs out. OnEmptyCrimson, called by the crimson
 * manager, moves to the next period, stops, or counts up to the next SpawnWave, while UpdateClock
 * sends the crimsons off when no time is left. A null mCurrentPeriod means that spawning is over,
 * and both do nothing more then. The last period is the boss's, and OnAppearBoss restarts the
 * clock with the boss's own time.
 */
using Velda.Race;

namespace CrimsonRush;

// The clock, the periods with their waves, and the boss.
partial class CrimsonRushRoot
{
    const float CountDownTime = 3f;

    [SceneField] CrimsonRushUIAnnounce mAnnounceUI = null!;
    [SceneField] CrimsonRushUITImer mTimer = null!;
    [SceneField] Animator mCountDownAnim = null!;
    [SceneField] HpGaugeUI mHpGaugeUI = null!;

    /// <summary>None when no more waves come.</summary>
    CrimsonRushSettingPeriod? mCurrentPeriod;

    /// <summary>
    /// mSpawnCountInPeriod begins again with each period, while mWaveCount runs through the whole
    /// rush.
    /// </summary>
    int mSettingIndex, mSpawnCountInPeriod, mWaveCount, mWaveCrimsonsLeft;
    float mRemainRushTime, mElapsedTime, mElapsedTimeSpawn;
    bool mIsReqShowWave, mIsApperedBoss;

    CrimsonRushSettingPeriod[] Periods => mSettings.mTimeLines[0].mPeriod;
    int BossPeriod => Periods.Length - 1;

    /// <summary>Time counts only while there is something to cut, and not in the first wave of the lesson.</summary>
    bool IsClockRunning => mCurrentPeriod != null && mCrimsonManager.ActiveCrimsonNum > 0
        && (mSettingIndex != BossPeriod || mIsApperedBoss) && (!mIsSubTutorial || mWaveCount > 1);

    void StartClock(float seconds)
    {
        mTimer.SetTimeMax(seconds);
        mTimer.SetTime(mRemainRushTime = seconds);
        mTimer.Begin();
    }

    void UpdateClock(float seconds)
    {
        mCountDownAnim.Speed = IsClockRunning ? RaceTimeManager.Instance.TimeScale : 0f;
        if (!IsClockRunning) return;
        // Comes after the return above, so that a combo can't break in the gap between two waves.
        if (Score.Pass(seconds))
        {
            mComboMgr.HideComboUI();
            mComboMgr.CancelUpdateCombo();
        }

        mElapsedTime += seconds;
        mRemainRushTime = MathF.Max(0f, mRemainRushTime - seconds);
        if (mTimer.Time != mRemainRushTime) mTimer.SetTime(mRemainRushTime);
        mCountDownAnim.SetActive(mRemainRushTime is > 0f and <= CountDownTime);
        // At zero the rush still waits until the runner has dealt with all that were cut.
        if (mRemainRushTime > 0f || mTargetCrimsonInfo.Count > 0) return;
        mTimer.End();
        mCrimsonManager.Exit();
    }

    void ApplySetting(int index)
    {
        (mSettingIndex, mCurrentPeriod, mIsReqShowWave) = (index, Periods[index], true);
        (mSpawnCountInPeriod, mElapsedTime, mElapsedTimeSpawn) = (0, 0f, 0f);
    }

    /// <summary>Only the lottery leads into the boss's period.</summary>
    void ForwardPeriod()
    {
        // With four periods the boss's is 3. From 2 a normal rush stops, while the lesson goes on
        // to 3; with no time left, the lesson jumps there from any earlier period.
        if (mIsSubTutorial && mSettingIndex < BossPeriod && (mRemainRushTime <= 0f || mSettingIndex + 1 == BossPeriod))
            ApplySetting(BossPeriod);
        else if (mRemainRushTime > 0f && mSettingIndex + 1 < BossPeriod) ApplySetting(mSettingIndex + 1);
        else StopSpawning();
    }

    void StopSpawning()
    {
        mCurrentPeriod = null;
        mCrimsonManager.Stop();
    }

    void OnEmptyCrimson()
    {
        if (mCurrentPeriod is not { } period) return;
        if (mSpawnCountInPeriod > 0 && (mElapsedTime >= period.mDurationTime || mRemainRushTime <= 0f))
        {
            ForwardPeriod();
        }
        else if (mWaveCount == mSettings.mSpawnBossWave || mIsApperedBoss)
        {
            Score.AppearBossRemainTime = mRemainRushTime;
            StopSpawning();
        }
        else
        {
            if (mIsReqShowWave) AnnounceWave();
            // The lesson starts paused, yet its first wave has to come; later waves wait until the
            // pause is over.
            if (mIsPause && mWaveCount > 0) return;
            if ((mElapsedTimeSpawn += RaceTimeManager.Delta) >= period.mPatternSpawnInterval) SpawnWave();
        }
    }

    void AnnounceWave()
    {
        // Cleared first, since OnEmptyCrimson comes by again while the lesson talks and would
        // start it anew.
        mIsReqShowWave = false;
        RushGaugeTutorial(() => mAnnounceUI.PlayWave(mWaveCount + 1));
    }

    void SpawnWave()
    {
        // The lesson always gets its boss here, other rushes by a draw against mProbSpawnBoss. The
        // period changes before the pattern is drawn, so this very wave comes from the boss's
        // list.
        if (mWaveCount + 1 == mSettings.mSpawnBossWave && (mIsSubTutorial || RandomUtils.Range(100) < mSettings.mProbSpawnBoss))
        {
            Score.AppearBossRemainTime = mRemainRushTime;
            ApplySetting(BossPeriod);
            mCountDownAnim.SetActive(false);
        }

        var isFirstLesson = mIsSubTutorial && mWaveCount == 0;
        if (mSettings.mAppearPattern.Find(
            isFirstLesson ? LessonGroup : RandomUtils.Random(mCurrentPeriod!.mAppearPatternId)) is not { } group)
        {
            StopSpawning();
            return;
        }

        mWaveCrimsonsLeft = group.mAppear.Length;
        // Spreads the wave evenly: four crimsons and a maximum of 1.5 set out at 0, 0.5, 1 and
        // 1.5. Math.Max keeps a lone one from dividing by zero.
        for (var i = 0; i < group.mAppear.Length; i++)
            mCrimsonManager.SpawnCrimson(group, group.mAppear[i],
                i * group.mMaxDelayTime / Math.Max(1, group.mAppear.Length - 1), isFirstLesson);
        if (isFirstLesson) StartRoutine(FirstTutorial(group));
        (mIsReqShowWave, mElapsedTimeSpawn) = (true, 0f);
        mSpawnCountInPeriod++;
        mWaveCount++;
    }

    void OnAppearBoss(BasicCrimson boss) => BossTutorial(boss.Move.GetEnterTime(), () =>
    {
        mHpGaugeUI.SetActive(true);
        mHpGaugeUI.SetGauge(1f, isAnimated: false);
        StartClock(boss.Move.GetIdleTime());
        // Outside the lesson the boss is still on its way in, so 2 seconds to enter and 10 idle
        // give 12. In the lesson BossTutorial has already waited out the entry.
        if (!mIsSubTutorial) mRemainRushTime += boss.Move.GetEnterTime();
        mIsApperedBoss = true;
    });

    void OnBossHpChanged(int life, int lifeMax)
    {
        mHpGaugeUI.SetGauge(life, lifeMax, isAnimated: true);
        if (life > 0) return;
        Score.KillBossRemainTime = mRemainRushTime;
        mTimer.End();
        mCountDownAnim.SetActive(false);
    }

    /// <summary>The boss's gauge goes when it has run empty.</summary>
    void OnKillBoss(float amount)
    {
        if (amount <= 0f) mHpGaugeUI.SetActive(false);
    }
}
