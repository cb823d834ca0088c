using System.Collections;
using Velda.Race;

namespace Velda.Judgment;

/// <summary>Watches the two fighters, and tells when one has fallen and when the foe's script has its turn.</summary>
public sealed class CharaEventTrigger : SceneComponent
{
    /// <summary>With this the foe of the lesson strikes the slayer down, when its own health is at its floor.</summary>
    public const uint TutorialSkillId = 60029003;
    const float TutorialHpRate = 0.1f;

    public Action<Action>? mPlayBattle;
    public Action? mBattleWin, mBattleLose, mCutInStart, mCutInEnd;

    /// <summary>The foe interrupts the battle, with a talk or without, and casts.</summary>
    public Action<JudgmentTextMst[]?, uint>? mPlayActiveSkill;

    /// <summary>Of the foe.</summary>
    public Action<int, int>? mChangedHp;
    public Action<StatusAilmentData, bool>? mChangeStatus;

    JudgmentScript mScript = null!;
    ArmatChara mPlayerChara = null!;
    ArmatChara mEnemyChara = null!;
    Routine? mActiveSkillRutine;
    bool mIsRevival;

    /// <summary>The player's special skill has the stage.</summary>
    public bool IsCutIn { get; private set; }

    /// <summary>The player has broken a charge, and rushes.</summary>
    public bool IsRush { get; private set; }

    bool IsPlayerBusy => mPlayerChara.IsCutInSkill || IsRush;
    bool IsDecided => mPlayerChara.IsDead || mEnemyChara.IsDead;

    public void Init(JudgmentScript script, ArmatChara player, ArmatChara enemy, CharacterManager manager)
    {
        (mScript, mPlayerChara, mEnemyChara) = (script, player, enemy);
        player.mSkillStart += OnSkillStart;
        player.mSkillEnd += OnSkillEnd;
        player.mDead += () => mBattleLose.Call();
        enemy.mDead += () => mBattleWin.Call();
        enemy.mChangedHp += OnChangedHp;
        enemy.BattleChara.SetStatusAlimentCallback((ailment, isOn) => mChangeStatus?.Invoke(ailment, isOn));
        manager.SetSwitchChargeBreakCallback(isRush =>
        {
            IsRush = isRush;
            if (!isRush) OnPlayActiveSkill(enemy.HpRate);
        });
    }

    public void Play(Action onCompleted)
    {
        mScript.SetNextHpRate();
        mPlayBattle?.Invoke(onCompleted);
    }

    public void OnRevival() => mIsRevival = true;

    public void ClearEvent()
    {
        mBattleWin = mBattleLose = mCutInStart = mCutInEnd = null;
        (mPlayBattle, mPlayActiveSkill, mChangedHp, mChangeStatus) = (null, null, null, null);
    }

    static bool IsSpecial(uint activeSkillId) => ActiveSkillMstTable.FindRow(activeSkillId) is { IsSpecialSkill: true };

    void OnSkillStart(uint activeSkillId)
    {
        if (!IsSpecial(activeSkillId)) return;
        IsCutIn = true;
        mCutInStart.Call();
    }

    void OnSkillEnd(uint activeSkillId)
    {
        if (!IsSpecial(activeSkillId)) return;
        IsCutIn = false;
        mCutInEnd.Call();
        OnPlayActiveSkill(mEnemyChara.HpRate);
    }

    void OnChangedHp(int hp, int maxHp, float rate)
    {
        mChangedHp?.Invoke(hp, maxHp);
        if (!OnPlaySubTutorialActionSkill(rate)) OnPlayActiveSkill(rate);
    }

    void OnPlayActiveSkill(float hpRate)
    {
        // The lesson's blow is on its way: a talk would be cut short by it.
        if (IsPlayerBusy || IsDecided || mActiveSkillRutine != null) return;
        if (mScript.TakeInterruption(hpRate) is var (talk, skill)) mPlayActiveSkill?.Invoke(talk, skill);
    }

    /// <returns>Whether the lesson claims this change of health.</returns>
    bool OnPlaySubTutorialActionSkill(float hpRate)
    {
        if (!SUB_TUTORIAL_ID.JUDGMENT.IsDoing() || mIsRevival) return false;
        if (mActiveSkillRutine != null || IsDecided) return true;
        if (hpRate > TutorialHpRate) return false;
        mActiveSkillRutine = StartRoutine(StrikeDown());
        return true;
    }

    IEnumerator StrikeDown()
    {
        do yield return null;
        while (IsPlayerBusy);
        mActiveSkillRutine = null;
        mPlayActiveSkill?.Invoke(null, TutorialSkillId);
    }
}
