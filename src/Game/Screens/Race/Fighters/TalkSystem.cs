/*
 * Stops the race once a boss is worn down to a set health, plays its lines and lets the race go
 * on. Init sets the health limit, CheckCondition waits until it is reached in a state that may be
 * broken off, and OnAction holds the race and starts the talk. OnInterrupt undoes the hold, both
 * at the normal end and when the talk is cut short. Each line waits for its text and its voice
 * together.
 */
namespace Velda.Race;

/// <summary>A boss stops the race to speak. No blow takes it past the health at which it does.</summary>
public sealed class TalkSystem : IBattleEvent
{
    readonly SingleTask mSingleTask = [];

    public void Init(BattleCharacter chara, BattleEventData data) => chara.BattleParam.SetSafeHp(data.ConditionParam);

    public bool CheckCondition(BattleCharacter chara, BattleEventData data) => chara.BattleParam.Hp <= chara.BattleParam.SafeHp
        && chara.ActionState is BATTLE_ACTION_STATE.IDLE or BATTLE_ACTION_STATE.ATTACK_1 or BATTLE_ACTION_STATE.SKILL_1;

    public void OnAction(BattleCharacter chara, BattleEventData data, Action onCompleted)
    {
        HoldRace(true);
        MwSoundManager.StopSe();
        MwSoundManager.StopAllVoice();
        // A running skill is ended before idle is ordered, and it is not to be used again.
        if (chara.IsSameState(BATTLE_ACTION_STATE.SKILL_1)) chara.OrderSkillEnd(isReActSkill: false);
        chara.SafeOrderIdle();
        chara.EndBossBattleMode();

        var box = ProductionManager.TalkUI;
        box.SetActive(true);
        Say(box, data, mSingleTask, () =>
        {
            box.Clear();
            // The same clean-up as for an interruption, done before onCompleted so that the race
            // is already released when the caller goes on.
            OnInterrupt(chara, data);
            onCompleted();
        });
    }

    public void OnInterrupt(BattleCharacter chara, BattleEventData data)
    {
        // If the game is ending, the race stays held and boss battle mode is not restarted; only
        // the talk is cleared away.
        if (!ProductionManager.IsGameEndCondition)
        {
            HoldRace(false);
            chara.RestartBossBattleMode();
        }
        MwSoundManager.StopAllVoice();
        // Lifts the limit, which also keeps CheckCondition from passing again while the boss has
        // health left.
        chara.BattleParam.SetSafeHp(0);
        ProductionManager.TalkUI.SetActive(false);
        mSingleTask.Clear();
    }

    /// <summary>Plays the lines of a talk one after the other.</summary>
    public static void Say(Judgment.TalkUI box, BattleEventData talk, SingleTask lines, Action onEnded)
    {
        lines.Clear();
        // An id without a row is left out, and the other lines keep their order.
        foreach (var id in talk.ActionIds)
            if (RaceTextEnemyMstTable.Instance.Find(row => row.TextId == id) is { } line) lines.Add(ended => Say(box, line, ended));
        lines.Play(onEnded);
    }

    static void HoldRace(bool isHeld)
    {
        var cast = ProductionManager.CharacterManager;
        ProductionManager.Instance.IsSpecialProduction = isHeld;
        cast.PlayerCtrl.EnableInputManager(!isHeld, true);
        cast.PlayerCtrl.EnableRecasetTimer(!isHeld);
        cast.SetEnableUpdate(!isHeld);
        ProductionManager.CollectionSystem.SetRaceTimer(isRunning: !isHeld);
    }

    /// <summary>A line is over when it is both written and spoken.</summary>
    static void Say(Judgment.TalkUI box, RaceTextEnemyMst line, Action onEnded) => new MultiTask
    {
        ended => Speak(box, line.VoiceName, ended),
        ended => box.SetText(line.Text, ended),
    }.Play(onEnded);

    static void Speak(Judgment.TalkUI box, string voice, Action? onEnded)
    {
        box.SetSkipVoiceEvent(voice, EndOnce);
        if (voice.Length == 0 || !MwSoundManager.PlayVoice(voice, isOverride: true, EndOnce)) EndOnce();

        // A skip, the end of the voice, and a missing or failed voice can each arrive here. The
        // exchange gives the callback to the first and null to the rest, so the line's voice ends
        // only once.
        void EndOnce() => Interlocked.Exchange(ref onEnded, null).Call();
    }
}
