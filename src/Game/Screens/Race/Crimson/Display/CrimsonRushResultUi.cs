/*
 * Plays the close of a rush as a chain of waits. Play runs as a coroutine: the telop, the window
 * until it closes, the runner's way home, the pose, and then a cut-in or a balloon. Each wait
 * hands a callback to RaceWait.For, so a step that does not call it holds up the rest. CharaId
 * must be set before the last step, as it picks the slayer's line.
 */
using System.Collections;
using Velda.Race;

namespace CrimsonRush;

/// <summary>The end of a rush: the telop, the numbers, and what the slayer has to say about them.</summary>
public sealed class CrimsonRushResultUi : SceneComponent
{
    const string LOW_RANK_TEXT_ID = "0001", MIDDLE_RANK_TEXT_ID = "0002";
    static readonly string[] HIGH_RANK_TEXT_ID_TBL = ["0007", "0008", "0009"];

    [SceneField] TelopUI mFinishTelop = null!;
    [SceneField] CrimsonRushResultWindow mResultWindow = null!;

    public uint CharaId { get; set; }

    public static RaceTextSlayerMst? GetRaceTextMst(uint charaId, ResultRank rank)
    {
        var textId = rank switch
        {
            ResultRank.Great => RandomUtils.Random(HIGH_RANK_TEXT_ID_TBL),
            ResultRank.Good => MIDDLE_RANK_TEXT_ID,
            _ => LOW_RANK_TEXT_ID,
        };
        // For a Great rank the ID has been drawn once, before the search, so the rows are compared
        // with the same one. Null if the slayer has no such line.
        return RaceTextSlayerMstTable.Instance.Find(row => row.CharaId == charaId && row.TextId == textId);
    }

    public IEnumerator Play(CrimsonRushPlayerController runner, CrimsonRushResult result, ResultRank rank)
    {
        yield return RaceWait.For(ended => mFinishTelop.Play(ended));
        yield return RaceWait.For(ended => mResultWindow.Play(result, ended));
        yield return RaceWait.For(runner.MoveEndPoint);
        runner.SetResultState(rank);
        if (ProductionManager.Exists) yield return RaceWait.For(ended => PlayCrimsonRushCutIn(rank, runner.Transform.Position, ended));
    }

    void PlayCrimsonRushCutIn(ResultRank rank, Vector3 position, Action onCompleted)
    {
        // One row gives both text and voice, so the two match. Without a row the text is empty and
        // no voice plays, yet onCompleted is still handed on.
        var line = GetRaceTextMst(CharaId, rank);
        if (rank != ResultRank.Great)
        {
            ProductionManager.Instance.ShowBalloonMessage(line?.Text ?? "", position, isFlip: false, onCompleted);
            return;
        }

        ProductionManager.Instance.ShowCrimsonRushResultCutIn(CharaId, line?.Text ?? "", onCompleted);
        if (line != null) MwSoundManager.PlaySound(line.VoiceName);
        SoundDataKey.SE1204.Play();
    }
}

/// <summary>The numbers of a rush. On auto it closes by itself.</summary>
public sealed class CrimsonRushResultWindow : StandardDialog
{
    const float AutoSeconds = 1f;

    [SceneField] Label mMaxWave = null!, mMaxCombo = null!, mPointAndComboCorrection = null!;
    [SceneField] CrimsonRushUIScore mScore = null!;
    [SceneField] UIButtonEvent mEndEvent = null!;

    public void Play(CrimsonRushResult result, Action onCompleted)
    {
        // onCompleted hangs on the closing, so the end button and the automatic close both lead
        // the caller on.
        mClosedOnce = onCompleted;
        if (SaveDataManager.Instance.OptionSaveData.m_RaceAutoFlg) mOpenedOnce = () => this.CallWaitForSeconds(AutoSeconds, () => Close());
        Open();
        mMaxWave.Text = $"{result.MaxWave}";
        mMaxCombo.Text = $"{result.MaxCombo}";
        mPointAndComboCorrection.Text = $"{result.PointAndComboCorrection}";
        mScore.setNumber(result.Score);
    }

    protected override void SetUp() => mEndEvent.OnClick(() => Close());
}
