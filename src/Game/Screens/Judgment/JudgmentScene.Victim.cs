/*
 * Plays the end of a judgment in which the fallen foe strikes a victim, as one chain of steps that
 * closes by setting BATTLE_END. loveVictimProduction runs StrikeVictim, then ShowVictim, and both
 * work on the FADE_05 animation: the first plays it, the second hides it. A step that is handed a
 * callback has to call it, or the chain stops there and BATTLE_END is never set.
 */
namespace Velda.Judgment;

// The beaten foe strikes once more, at the lampkeeper, and the slayer steps in between.
partial class JudgmentScene
{
    const uint ArrowSkillId = 60020004, StoneSkillId = 60020005;

    [SceneField] protected VictimCharaUI mVictimCharaUI = null!;

    protected virtual void loveVictimProduction() => new SingleTask
    {
        StrikeVictim,
        ShowVictim,
        mCharaManager.PlayLastVictimTalk,
        () => SoundDataKey.SE3160.Play(),
        ended => mAnimPlayer.PlayStop(AnimKeyType.FADE_04, ended),
        mVictimCharaUI.SetRevivalTalk,
        ended => mAnimPlayer.PlayEnd(AnimKeyType.FADE_04, ended),
        Pause(1f),
        ended => mVictimCharaUI.PlayRevivalTalk(mEnemyData.judgment_enemy_id, ended),
        FadeManager.FadeOut,
        mVictimCharaUI.PlayEnd,
    }.Play(() => SetState(JudgmentSceneState.BATTLE_END));

    void StrikeVictim(Action onEnded) => new SingleTask
    {
        mCharaManager.PlayFirstVictimTalk,
        mCharaManager.PlayVictimSkill,
        ended => mAnimPlayer.Play(AnimKeyType.FADE_05, ended),
        () => mActivateList.ForEach(static node => node.SetActive(false)),
        mCharaManager.PlayDeadMotion,
        ended => mVictimCharaUI.PlayFirstTalk(mCharaData.CharaId, mCharaManager.VictimActiveSkillId, ended),
        () => mVictimCharaUI.EnableMenuButtonUI(false),
        Pause(1f),
    }.Play(onEnded);

    /// <summary>
    /// Uncover switches its own cover on before FADE_05 is hidden, so one cover takes over from the
    /// other. The movement and the voice then run together, and the last talk waits for both.
    /// </summary>
    void ShowVictim(Action onEnded) => new SingleTask
    {
        ended => mVictimCharaUI.SetUI(mCharaData.CharaId, mCharaManager.VictimActiveSkillId, ended),
        Uncover,
        () => mAnimPlayer.GetAnim(AnimKeyType.FADE_05).SetActive(false),
        ended => new MultiTask { mVictimCharaUI.PlayMove, SpeakLastWords }.Play(ended),
        ended => mVictimCharaUI.PlayLastTalk(mCharaData.CharaId, mCharaManager.VictimActiveSkillId, ended),
        ended => mAnimPlayer.PlayStop(AnimKeyType.FADE_03, ended),
        mVictimCharaUI.PlayEnd,
        ended => mAnimPlayer.PlayEnd(AnimKeyType.FADE_03, ended),
    }.Play(onEnded);

    void SpeakLastWords(Action onEnded)
    {
        // Without a line the wait is 0 seconds, and null goes on to PlayLastTalkVoice, which still
        // holds the callback the MultiTask waits for.
        var line = mVictimCharaUI.GetTextMst();
        this.CallWaitForSeconds(line?.VoiceDelayTime ?? 0f, () => mVictimCharaUI.PlayLastTalkVoice(line, onEnded));
    }

    void OnVictimLine(JudgmentTextMst line)
    {
        // Lines with an animation id of 0 or below have neither sound nor fade.
        if (line.PlayAimationId <= 0) return;
        PlayVictimActiveSkillSE(mCharaManager.VictimActiveSkillId);
        mAnimPlayer.PlayEnd(AnimKeyType.FADE_05, null);
    }

    static void PlayVictimActiveSkillSE(uint activeSkillId)
    {
        // A skill with any other id stays silent.
        if (activeSkillId == StoneSkillId) SoundDataKey.SE1051.Play();
        else if (activeSkillId == ArrowSkillId) SoundDataKey.SE3168.Play();
    }
}
