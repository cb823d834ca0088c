/*
 * Prepares and plays the reward page. Init has to come first: it fills the mission rows, stacks
 * the panels this race uses and measures them for the frame. Run then builds a chain from the
 * steps that apply and ends with a tap from the player. Tower floors take a different way from
 * other courses through rows and rewards, and a floor cleared before swaps its conditions for
 * challenges. Within a phase one tap hurries all that is left, until EndPhase resets it.
 */
namespace Velda;

/// <summary>The last page of the result: a column of panels for fame, missions and points, with the dialogs of what they bring.</summary>
public class QuestResultSceneReward : QuestResultSubScene
{
    /// <summary>
    /// These numbers pick the sets in the MenuTweenManager of the scene, so they have to change
    /// together with its list.
    /// </summary>
    const int FameSet = 0, MissionSet = 1, CrimsonSet = 2, PhantomSet = 3;
    const float FamePause = 0.5f;
    const int MissionRowHeight = 74;

    [SceneField] Widget m_StageFameWidget = null!;
    [SceneField] Widget m_MissionWidget = null!;
    [SceneField] Widget m_CrimsonWidget = null!;
    [SceneField] Widget m_PhantomPointWidget = null!;
    [SceneField] SpriteWidget m_KingdomIcon = null!;
    [SceneField] Label m_KingdomName = null!;
    [SceneField] Label m_MissionTitle = null!;
    [SceneField] QuestResultUIExp m_ExpEpisode = null!;
    [SceneField] QuestResultUIMission[] m_MissionDataArray = [];
    [SceneField] UINumberRoller m_CrimsonPoint = null!;
    [SceneField] UINumberRoller m_PhantomPoint = null!;

    [SceneField] QuestResultDialogKingdomEpisode m_KingdomEpisodeDialog = null!;
    [SceneField] QuestResultDialogMissionReward m_MissionRewardDialog = null!;
    [SceneField] QuestResultDialogGetFirstClearReward m_FirstClearRewardDialog = null!;
    [SceneField] QuestResultDialogRankingEvent m_RankingEventDialog = null!;
    [SceneField] QuestResultDialogGetJudgmentFeather m_GetJudgmentFeatherDialog = null!;
    [SceneField] QuestResultEffectChallengeClear m_ChallengeClearEffect = null!;

    /// <summary>Of all panels that this race has.</summary>
    public int PanelsHeight { get; private set; }

    /// <summary>
    /// QuestResultUIRoot asks this to choose the page that reports overflow. A tower race counts
    /// even when its conditions were missed; fame, crimson and event points don't count by
    /// themselves.
    /// </summary>
    public bool ExistsReward => Data.IsPlayTowerEvent || Data.GetClearMission().Contains(true)
        || Data.GetFirstClearReward().Length > 0 || Data.GetJudgementRewardList().Length > 0;

    /// <summary>A floor of the tower that was cleared before has challenges in place of its conditions.</summary>
    static int MissionCount =>
        Data.IsPlayClearedTower ? Data.TowerEventDtlMst!.ChallengeBonusIdList.Length : Data.CourseData.MissonList.Count;

    /// <summary>
    /// Matched by index with the rows, so it has to switch between missions and challenges on the
    /// same condition as MissionCount.
    /// </summary>
    static bool[] Achieved => Data.IsPlayClearedTower ? Data.GetClearTowerEventChallengeMission() : Data.GetClearMission();

    public void Init(Vector3 frameTopPosition, Action onComplete)
    {
        // Has to come before Place, because it shrinks the mission panel whose height Place
        // subtracts.
        InitMissions();
        m_CrimsonPoint.Set(0);
        m_PhantomPoint.Set(0);

        // A cursor that Place moves down, so the order of the calls below is the order of the
        // panels on the screen.
        var top = frameTopPosition;
        Place(FameSet, m_StageFameWidget, Data.StageData.ExistsFame);
        Place(MissionSet, m_MissionWidget, isUsed: true);
        Place(CrimsonSet, m_CrimsonWidget, Data.IsPlayCrimsonRash);
        Place(PhantomSet, m_PhantomPointWidget, Data.IsPlayTowerEvent);
        // Y falls as panels are added, hence start minus end: from 300, panels of 100 and 150
        // leave the cursor at 50 and give 250.
        PanelsHeight = (int)(frameTopPosition.Y - top.Y);
        InitFame(onComplete);

        void Place(int set, Widget panel, bool isUsed)
        {
            panel.SetActive(isUsed);
            panel.Transform.LocalPosition = top;
            // An unused panel takes no height, so the next one closes the gap.
            if (isUsed) top.Y -= panel.Height;
            Tweens.WaitToShow(set);
        }
    }

    public void Run(bool opensRewardOverflowDialog, Action onCompleted)
    {
        var tasks = new SingleTask();
        if (Data.StageData.ExistsFame) tasks.Add(RunStageFame);
        tasks.Add(RunMission);
        tasks.Add(Data.IsPlayTowerEvent ? GiveTowerRewards : GiveMissionRewards);
        if (Data.IsPlayCrimsonRash) tasks.Add(ended => RunNumber(CrimsonSet, m_CrimsonPoint, Data.GetAddedCrimson(), ended));
        if (Data.IsPlayTowerEvent) tasks.Add(ended => RunNumber(PhantomSet, m_PhantomPoint, Data.GetAddedPhantomPoint(), ended));
        // A race result of 0 adds no event step, even while an event is held.
        if (StageSelectSceneData.Instance.EventData is { } held && Data.GetRaceResult() != 0) AddEvent(tasks, held.EventType);
        // Opens the dialog for the first entry of the list; an empty list adds no step.
        if (Data.GetJudgementRewardList() is [var feathers, ..]) tasks.Add(ended => m_GetJudgmentFeatherDialog.Open(feathers, ended));
        tasks.Add(m_ChallengeClearEffect.Run);
        // Comes after the reward dialogs, so that the player has seen what was given before
        // hearing that some of it found no room.
        if (opensRewardOverflowDialog) tasks.Add(Dialog.SomeRewardOverflow);
        tasks.Add(WaitForTap);
        tasks.Play(onCompleted);
    }

    /// <summary>A race that outlasts its event brings nothing for it, and the player hears why.</summary>
    void AddEvent(SingleTask tasks, EVENT_TYPE type)
    {
        // No result for a held event means the period is over. With a result, a ranking event
        // opens its dialog, and other types add nothing.
        if (Data.EventRaceResultData is not { } result)
            tasks.Add(static ended => Dialog.ResultCodeDialog(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT, null, ended));
        else if (type == EVENT_TYPE.RANKING_EVENT)
            tasks.Add(ended => m_RankingEventDialog.Open(result.event_point_detail_list, ended));
    }

    void InitFame(Action onComplete)
    {
        m_ExpEpisode.Init(Data.FameUpdateData);
        m_KingdomName.SetText(SystemTextKey.QuestResult_Fame, Data.StageData.StageName);
        var place = Data.StageData.ExistsFame ? WorldMapStageMstTable.FindRow(Data.StageData.StageId) : null;
        m_KingdomIcon.SetActive(place != null);
        // Called even when there is no place and the icon is hidden, since this call carries
        // onComplete, and Init can't finish without it.
        m_KingdomIcon.SetAtlasSprite(place?.IconAtlasName, place?.IconSpriteName ?? "", snap: false, onComplete);
    }

    void InitMissions()
    {
        var isTower = Data.IsPlayTowerEvent;
        m_MissionTitle.SetText(Data.IsPlayClearedTower ? SystemTextKey.QuestResult_MissionTitle_TowerChallengeMission
            : isTower ? SystemTextKey.QuestResult_MissionTitle_TowerClearCondition
            : SystemTextKey.QuestResult_MissionTitle_Mission);
        foreach (var (index, row) in m_MissionDataArray.Index())
        {
            // On a tower floor played for its conditions the flag is true for each row, whatever
            // was achieved. Elsewhere it follows Achieved, and an index past its end counts as not
            // achieved.
            if (Data.IsPlayClearedTower) row.InitChallenge(Data.CourseData, index);
            else row.InitForProduction(Data.CourseData, index, isTower || Achieved.ElementAtOrDefault(index), isTower);
            row.SetActive(index < MissionCount);
        }
        // Takes off 74 for each row left over: three rows with one mission lose 148. Max keeps the
        // panel from growing when there are more missions than rows. The height is cut from its
        // present value, so a second Init would cut it again.
        m_MissionWidget.Height -= MissionRowHeight * Math.Max(0, m_MissionDataArray.Length - MissionCount);
        // Showing a set would wake the rows that have nothing to say.
        Tweens.GetMenuTweenSet(MissionSet).List.RemoveAll(static part => !part.Node.ActiveSelf);
    }

    void RunStageFame(Action onCompleted)
    {
        // A tap in any step before EndPhase also cuts short those after it: the gauge fills at
        // once without its sound, and the pause is skipped.
        var tasks = new SingleTask
        {
            ended => ShowSet(FameSet, ended),
            ended => Charge(m_ExpEpisode, ended),
            ended => Linger(FamePause, ended),
            EndPhase,
        };
        // Follows EndPhase, so a tap that hurried the gauge doesn't swallow the pause after the
        // dialog.
        if (Data.GetOpenedEpisodes(EPISODE_TYPE.KINGDOM, Data.StageData.StageId).Any())
        {
            tasks.Add(ended => m_KingdomEpisodeDialog.Open(Data.StageData.StageName, ended));
            tasks.Add(ended => Linger(FamePause, ended));
        }
        tasks.Play(onCompleted);
    }

    void RunMission(Action onCompleted)
    {
        var tasks = new SingleTask { ended => ShowSet(MissionSet, ended), EndPhase };
        // Zip stops at the shorter side, so a row without a result, or a result without a row, is
        // passed over.
        foreach (var (row, isAchieved) in m_MissionDataArray.Zip(Achieved))
            if (isAchieved) tasks.Add(ended => Light(row, ended));
        // Stands after all rows and not after each, so a tap while one lights up hurries the rest
        // as well.
        tasks.Add(EndPhase);
        tasks.Play(onCompleted);
    }

    void Light(QuestResultUIMission row, Action onLit)
    {
        // An earlier row was tapped through: this one takes its final look without an animation.
        if (IsHurried)
        {
            row.SkipClearAnimation();
            onLit();
            return;
        }
        OnSkip(row.SkipClearAnimation);
        row.PlayClearProduction(onLit);
    }

    void GiveMissionRewards(Action onCompleted)
    {
        var tasks = new SingleTask();
        // The dialog shows both states alike, with the banner for None and the mission comment.
        var state = Data.IsMissionComplete ? QuestResultMissionState.Complete : QuestResultMissionState.Clear;
        if (Achieved.Contains(true)) tasks.Add(ended => m_MissionRewardDialog.Open(state, Data.GetMissionRewards(), ended));
        // Independent of the missions: a first clear with no mission achieved still opens this
        // dialog.
        if (Data.GetFirstClearReward() is [_, ..] rewards) tasks.Add(ended => m_FirstClearRewardDialog.Open(rewards, ended));
        tasks.Play(onCompleted);
    }

    /// <summary>The tower rewards only a run that meets all.</summary>
    void GiveTowerRewards(Action onCompleted)
    {
        // Nothing is given without an event result, or unless there is one result for each
        // condition and all are true: [true, true, false] brings nothing. The check for 0 is
        // needed because an empty list contains no false and would otherwise pass.
        if (Data.EventRaceResultData == null || MissionCount == 0 || Achieved.Length != MissionCount || Achieved.Contains(false))
            onCompleted();
        else if (Data.IsPlayClearedTower)
            m_MissionRewardDialog.Open(QuestResultMissionState.TowerChallenge, Data.GetChallengeBonus(), onCompleted);
        else m_MissionRewardDialog.Open(QuestResultMissionState.TowerClear, Data.GetClearRewards(), onCompleted);
    }
}
