/*
 * Runs the rush from its setup to the return to the race. LoadResources makes the crimsons, Setup
 * stores the cameras and hooks the crimson manager's events to their handlers, and Play, which
 * needs both, starts the clock and the first period. From then on OnUpdate drives strokes, blows
 * and clock, until the manager's OnEnded starts CrimsonEnd. That works out the result, shows it,
 * and reports back through the callbacks given to Play. CrimsonFigures picks the figures of the
 * normal crimsons.
 */
using System.Collections;
using Velda.Race;

namespace CrimsonRush;

/// <summary>The crimson rush: a scene over the race, in which the player cuts waves of crimsons and the runner strikes them down.</summary>
public sealed partial class CrimsonRushRoot : RaceSystem<CrimsonRushRoot>, ICrimsonRush
{
    [SceneField] CrimsonRushSettings mSettings = null!;
    [SceneField] SceneNode mUIRoot = null!;
    [SceneField] CrimsonManager mCrimsonManager = null!;
    [SceneField] CrimsonRushPlayerController mPlayerController = null!;
    [SceneField] CrimsonRushUIHpMakerMgr mHpMakerMgr = null!;
    [SceneField] CrimsonRushUIComboBalloonMgr mComboMgr = null!;
    [SceneField] CrimsonRushResultUi mResultUi = null!;

    Camera mRaceCamera = null!, mUICamera = null!;
    PlayerCharacter? mPlayer;
    Action? mOnFadeEnded, mOnComplete;
    /// <summary>
    /// mIsPlaying holds from Play to CrimsonEnd, and OnUpdate does nothing outside that span.
    /// </summary>
    bool mIsPlaying, mIsLoaded;

    /// <summary>There is a rush, and its crimsons are made.</summary>
    public static bool IsReady => Exists && Instance.mIsLoaded;

    public CrimsonRushScore Score => field ??= new(mSettings);
    public CrimsonManager Crimsons => mCrimsonManager;

    /// <summary>None until the rush is over.</summary>
    public CrimsonRushResult? Result { get; private set; }

    /// <summary>What the server is sent: the score without the team's skills, which it adds as it is done here.</summary>
    public int GetScore { get; private set; }
    public int GetMaxCombo => Score.MaxCombo;

    /// <summary>Where crimsons and runner stand. It keeps before the race's camera.</summary>
    Transform Field => mCrimsonManager.Transform;

    public void LoadResources(uint charaId, Action onCompleted) =>
        mCrimsonManager.SetupNormalCrimsonArmat(CrimsonFigures.OfThisRace(), () =>
        {
            mIsLoaded = true;
            onCompleted();
        });

    public void Setup(PlayerCharacter player, int charaIndex, uint charaId, Camera raceCamera, Camera uiCamera)
    {
        // The charaId has to be in PlayerConfigureArray, since the member found is used at once.
        var member = Array.Find(RaceConfigDataManager.Instance.PlayerConfigureArray, member => member.CharaId == charaId)!;
        (mPlayer, mIsSubTutorial) = (player, RaceConfigDataManager.Instance.IsSubTutorial(SUB_TUTORIAL_ID.RACE_3));
        // The race's own figure hides while a double fights in its place; ReturnToRace shows it
        // again.
        player.SetRendererEnable(false);
        Setup(member.CharaMst, () => ProductionManager.CharacterManager.CreateDouble(member), raceCamera, uiCamera);
    }

    /// <summary>All that it needs where there is no race.</summary>
    public void Setup(CharaMst chara, Func<CharacterArmat> makeFigure, Camera raceCamera, Camera uiCamera)
    {
        (mRaceCamera, mUICamera, mResultUi.CharaId) = (raceCamera, uiCamera, chara.CharaId);
        FollowCamera();
        mPlayerController.Setup(chara, makeFigure);
        mHpMakerMgr.Setup(raceCamera, uiCamera);
        mCrimsonManager.OnEmpty = OnEmptyCrimson;
        mCrimsonManager.OnRegistTargetCrimson = OnRegistTargetCrimson;
        mCrimsonManager.OnAddScoreAndCombo = OnBlasted;
        mCrimsonManager.OnBossAppear = OnAppearBoss;
        mCrimsonManager.OnBossHpChanged = OnBossHpChanged;
        mHpGaugeUI.OnEndReduce = OnKillBoss;
        mCrimsonManager.OnEnded = missCount => StartRoutine(CrimsonEnd(missCount));
    }

    public void Play(Action onFadeEnded, Action onCompleted)
    {
        (mOnFadeEnded, mOnComplete, mIsPlaying, mIsPause) = (onFadeEnded, onCompleted, true, mIsSubTutorial);
        mUIRoot.SetActive(true);
        SetSlashEnergy(mSettings.mSlashEnergyMax);
        // The boss's period counts too: 20, 20 and 10 seconds give a clock of 50.
        StartClock(Periods.Sum(static period => period.mDurationTime));
        mCrimsonManager.Startup();
        // Until here mCurrentPeriod is null on a first run, which keeps OnEmptyCrimson and the
        // clock idle. There has to be at least one period.
        ApplySetting(0);
    }

    public void SetWorldTimeScale(float timeScale)
    {
        mCrimsonManager.SetWorldTimeScale(timeScale);
        mPlayerController.SetWorldTimeScale(timeScale);
        mHpMakerMgr.StopSwitch(timeScale <= 0f);
        // CrimsonEnd hides the combo display, and a later change of time scale must not bring it
        // back.
        if (mIsPlaying) mComboMgr.SetActive(timeScale > 0f);
    }

    /// <summary>The lesson always ends with the best rank.</summary>
    public ResultRank GetResultRank(int score) => mIsSubTutorial ? ResultRank.Great : Score.GetResultRank(score);

    public void ForceEnd() => StopSpawning();
    public void MyDestroy() => this.DestroySceneNode();

    protected override void OnUpdate()
    {
        if (!mIsPlaying) return;
        var seconds = RaceTimeManager.Delta;
        // The order counts: a crimson cut in this frame is queued before UpdateClock looks whether
        // the queue is empty, so the end of time can't pass it over.
        UpdateSlash(seconds);
        CheckHit();
        UpdateClock(seconds);
    }

    protected override void OnLateUpdate()
    {
        if (mRaceCamera != null) FollowCamera();
    }

    void FollowCamera()
    {
        Field.Position = mRaceCamera.Transform.Position with { Z = 0f };
        // The field grows with the view: at twice the default size its scale is 2, so a place on
        // the field keeps its spot on the screen.
        Field.LocalScale = Vector3.One * mRaceCamera.Size / ProductionManager.CAMERA_DEFAULT_SIZE;
    }

    IEnumerator CrimsonEnd(int missCount)
    {
        // Comes first, so that OnUpdate can't cut, strike or count while the result is shown.
        mIsPlaying = false;
        foreach (var display in (Component[])[mComboMgr, mRushEnergyBtn, mHpGaugeUI, mCountDownAnim]) display.SetActive(false);
        mTimer.End();
        mPlayerController.Stop();
        ReleaseTrails();

        // This also sets GetScore, which ReturnToRace hands over without the skills, while Result
        // and CrimsonPoint hold the score with them.
        var (result, rank) = CalcResult(missCount);
        (Result, MngQuestData.CrimsonPoint) = (result, (uint)result.Score);
        SoundDataKey.SE1053.Play();
        yield return mResultUi.Play(mPlayerController, result, rank);
        if (mIsSubTutorial) yield return EndTutorial();
        // Without a race there is nothing to go back to, and only mOnComplete is called.
        if (ProductionManager.Exists) yield return ReturnToRace();
        mOnComplete.Call();
    }

    IEnumerator ReturnToRace()
    {
        SoundDataKey.SE1012.Play();
        // The first callback hands over the points and swaps the rush for the race; the second,
        // ended, lets this routine go on.
        yield return RaceWait.For(ended => ProductionManager.Instance.CrimsonRushToRace(() =>
        {
            ProductionManager.CollectionSystem.SetCrimsonPoint(GetScore);
            Field.SetActive(false);
            mUIRoot.SetActive(false);
            mPlayer!.SetRendererEnable(true);
            mOnFadeEnded.Call();
        }, ended));
    }

    (CrimsonRushResult Result, ResultRank Rank) CalcResult(int missCount)
    {
        var cost = MngQuestData.RaceStartData is { } start ? MngQuestData.GetCourseData(start.CourseId)?.Cost ?? 0 : 0;
        var comboPoints = Score.ComboCorrect([.. CrimsonRushComboBonusMstTable.Instance.Select(static row => row.Bonus)]);
        var (points, skills) = (Score.Base(comboPoints), AutoSkillCoeff());
        GetScore = (int)(Score.StaminaCorrect((int)cost) * points);
        // The rank leaves out the stamina factor: with 1000 points and a factor of 1.5, GetScore
        // is 1500, but the rank is judged on 1000 with skills.
        var rank = GetResultRank(CrimsonPoints.WithSkills(points, skills));
        var shown = CrimsonPoints.WithSkills(GetScore, skills);
        return (new(shown, mWaveCount, GetMaxCombo, comboPoints, missCount, HasComboBonus: rank == ResultRank.Great), rank);
    }

    /// <summary>
    /// A member without a card or a piece of equipment yields null there, which NotNull drops
    /// before Percent sees the list.
    /// </summary>
    static int AutoSkillCoeff() => CrimsonPoints.Percent(RaceConfigDataManager.TeamCharaDatas.SelectMany(static member =>
        (AutoSkillMst?[])
        [
            .. member.ToCardData()?.AutoSkillMsts ?? [],
            member.ToWeaponData()?.AutoSkillMst, member.ToArmorData()?.AutoSkillMst, member.ToAccessoryData()?.AutoSkillMst,
        ]).NotNull());
}

/// <summary>Whom the normal crimsons look like.</summary>
static class CrimsonFigures
{
    /// <summary>The small enemies of the course; else a small one of its race, else one of middle size.</summary>
    public static ArmatMst[] OfThisRace()
    {
        var inCourse = (MngQuestData.RaceStartData?.CourseEnemyDatas ?? []).Select(static enemy => EnemyMstTable.FindRow(enemy.enemy_id))
            .NotNull().Where(static enemy => enemy is { Size: CHARA_SIZE_TYPE.SIZE_S, ArmatIdCrimson: not 0 })
            .Select(static enemy => enemy.ArmatIdCrimson).Distinct().ToArray();
        // Where the course has no fitting enemy, the whole race is searched. The sort puts the
        // smallest first and Take leaves one figure, or none if the race has no data.
        var ids = inCourse.Length > 0 ? inCourse : EnemiesInRace().Where(static enemy => enemy.Size != CHARA_SIZE_TYPE.SIZE_L)
            .OrderBy(static enemy => enemy.Size).Take(1).Select(static enemy => enemy.ArmatId);
        return [.. ids.Select(ArmatMstTable.Require)];
    }

    static IEnumerable<EnemyMst> EnemiesInRace() =>
        from course in MngQuestData.GetSelectRaceData()?.CourseDataList ?? []
        from id in CourseMstTable.Require(course.CourseId).CourseEnemyIdList
        select EnemyMstTable.Require(CourseEnemyMstTable.Require(id).EnemyId);
}
