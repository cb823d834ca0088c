/*
 * Plays the talks of the duel and the scenes that close it. PlayTalk shows lines one after another
 * behind the safe collider, and PlayLastWords adds the foe's fall. PlayVictimSkill cuts off the
 * event trigger and forces the foe's blow, while a timer brings up the balloon. The lines come
 * from mScript, so Create must have run before.
 */
using Velda.Race;

namespace Velda.Judgment;

// What the foe says, and its last blow at a victim of love.
partial class CharaManager
{
    /// <summary>So long after the foe has begun that blow, the slayer sees it coming.</summary>
    const float AlarmDelay = 2f;

    [SceneField] TalkUI mTalkUI = null!;
    [SceneField] CharacterBalloonUI mBalloonUI = null!;

    /// <summary>
    /// Zero until PlayVictimSkill sets it.
    /// </summary>
    public uint VictimActiveSkillId { get; private set; }

    public void PlayTalk(IEnumerable<JudgmentTextMst> lines, Action onCompleted)
    {
        // Taps are blocked before the box appears. Each line holds the chain until its text has
        // ended.
        var steps = new SingleTask { EnableSafeCollider, () => mTalkUI.SetActive(true) };
        foreach (var line in lines) steps.Add(ended => mTalkUI.SetText(line.Text, ended));
        steps.Play(() =>
        {
            // Taps are released before onCompleted, so that a following step can block them again,
            // as PlayBattleReady does.
            DisableSafeCollider();
            mTalkUI.SetActive(false);
            onCompleted();
        });
    }

    /// <summary>The foe speaks with its last breath, and falls.</summary>
    public void PlayBattleWinTalk(Action onCompleted)
    {
        EnemyArmatChara.BattleChara.PlayMotion("fatigue", isLoop: true);
        PlayLastWords(mScript.GetWinTextMsts(), onCompleted);
    }

    public void PlayBattleLoseTalk(Action onCompleted)
    {
        PlayerArmatChara.PlayLoseMotion(isForceDead: false);
        PlayTalk(mScript.GetLoseTextMsts(), onCompleted);
    }

    public void PlayFirstVictimTalk(Action onCompleted) => PlayTalk(mScript.GetFirstVictimTextMsts(), onCompleted);

    public void PlayLastVictimTalk(Action onCompleted)
    {
        // A slayer without a record counts as having no victims.
        var count = MngCharaData.FindAtCharaId(PlayerArmatChara.BattleChara.GetCharaID)?.LoveVictimNum ?? 0;
        PlayLastWords(mScript.GetLastVictimTextMsts(count), onCompleted);
    }

    /// <summary>From here on the battle tells of nothing any more.</summary>
    public void PlayVictimSkill(Action onCompleted)
    {
        EnemyArmatChara.BattleChara.SetVisibleEffect(false);
        // Comes before the blow, so that the slayer's death by it is not told as a lost battle.
        mEventTrigger.ClearEvent();
        VictimActiveSkillId = mScript.GetVictimActiveSkillId();
        // Runs beside the blow; nothing waits for it.
        this.CallWaitForSeconds(AlarmDelay, () => PlayCharacterBalloone(null));
        EnemyArmatChara.PlayForceActiveSkill(VictimActiveSkillId, onCompleted);
    }

    public void PlayCharacterBalloone(Action? onCompleted)
    {
        mBalloonUI.SetLocalPosition(ToInterface(PlayerArmatChara.BattleChara.Height));
        mBalloonUI.Play("", onCompleted);
    }

    /// <summary>Calls back at once.</summary>
    public void PlayDeadMotion(Action onCompleted)
    {
        mHpGaugeUI.SetActive(false);
        PlayerArmatChara.BattleChara.AllResetEffect();
        // Forced, so the slayer falls even with health left.
        PlayerArmatChara.PlayLoseMotion(isForceDead: true);
        onCompleted();
    }

    void PlayLastWords(JudgmentTextMst[] lines, Action onCompleted) => PlayTalk(lines, () =>
    {
        EnemyArmatChara.PlayLoseMotion(isForceDead: true);
        EnemyArmatChara.BattleChara.PlayCharacterEffect(((EnemyCharacter)EnemyArmatChara.BattleChara).EnemyMst.DeadEffectId);
        onCompleted();
    });
}
