/*
 * Plays the victim's production inside the real judgment scene by overriding the steps that would
 * need a choice, a fight or a server. Play sets the static flags and loads the scene; charaSelect
 * takes the viewer's slayer, setStateCreatedUI jumps to the win, and loveVictimProduction hands
 * over to BATTLE_END. The race team is borrowed for the one slayer and given back on destroy.
 */
using Velda.Judgment;
using static Velda.Judgment.AnimKeyType;

namespace Velda.DebugCheck;

/// <summary>A judgment that is won without a fight and claims the victim of the <see cref="LoveVictimViewer"/>.</summary>
public class JudgmentForLoveVictimViewer : JudgmentScene
{
    /// <summary>Covers the court, and then the victim's picture, but not their words.</summary>
    [SceneField] SimpleAnimator m_veil = null!;

    CharaDataWithMst[] m_team = [];

    public static void Play()
    {
        (m_isTutorial, m_isVictim, m_prevSceneName) = (false, true, SceneName.LoveVictimViewer);
        // The flags above are static because the scene object that reads them doesn't exist before
        // this load.
        SceneLoader.LoadScene(SceneName.JudgmentForLoveVictimViewer);
    }

    protected override void charaSelect()
    {
        Choose(LoveVictimViewer.CurrentCharaData);
        // A slayer without judgment data gets the first enemy of the table, so that mEnemyData is
        // there for the revival talk.
        mEnemyData = MngJudgmentData.Find(mCharaData.CharaId)
            ?? new(mCharaData.CharaId, JudgmentEnemyMstTable.Instance.First().EnemyId, 1, 1, 1, 1);
        // The spread copies the team into a new array, and must come before the next line replaces
        // it.
        m_team = [.. MngQuestData.CharaDataList];
        MngQuestData.SetRaceCharacters([mCharaData]);
        SetState(JudgmentSceneState.CREATE_UI);
    }

    protected override void setStateCreatedUI() => SetState(JudgmentSceneState.BATTLE_WIN);

    /// <summary>The server hears nothing, so the ritual shows the slayer unchanged.</summary>
    protected override void SendResult(Action onAnswered)
    {
        // Before and after are the same object, so a comparison of the two finds no gain.
        MngJudgmentData.BeforeCharaData = MngJudgmentData.AfterCharaData = mCharaData;
        MngJudgmentData.CharaCostumeData = null;
        onAnswered();
    }

    protected override void loveVictimProduction()
    {
        var (victim, charaId, skillId) = (mVictimCharaUI, mCharaData.CharaId, LoveVictimViewer.CurrentKindData.VictimActiveSkillId);
        // Method groups such as victim.PlayMove bind their object when this list is built, while
        // the lambdas read fields such as mAnimPlayer only when their step runs.
        new SingleTask
        {
            ended => m_veil.PlayStop(ended),
            ended => victim.PlayFirstTalk(charaId, skillId, ended),
            ended => victim.SetUI(charaId, skillId, ended),
            () => PlayBgm(SoundDataKey.BGM_ADV01),
            m_veil.PlayEnd,
            victim.PlayMove,
            ended => victim.PlayLastTalk(charaId, skillId, ended),
            ended => mAnimPlayer.PlayStop(FADE_03, ended),
            victim.PlayEnd,
            ended => mAnimPlayer.PlayEnd(FADE_03, ended),
            mCharaManager.PlayLastVictimTalk,
            () => SoundDataKey.SE3160.Play(),
            ended => mAnimPlayer.PlayStop(FADE_04, ended),
            victim.SetRevivalTalk,
            ended => mAnimPlayer.PlayEnd(FADE_04, ended),
            ended => victim.PlayRevivalTalk(mEnemyData.judgment_enemy_id, ended),
            ended => mAnimPlayer.PlayStop(FADE_03, ended),
            victim.PlayEnd,
        }.Play(() => SetState(JudgmentSceneState.BATTLE_END));
    }

    protected override void DoOnDestroy()
    {
        base.DoOnDestroy();
        MngQuestData.SetRaceCharacters(m_team);
    }
}
