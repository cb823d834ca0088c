/*
 * Holds a fighter while a production has the stage and gives it back afterwards. The performer
 * enters by DoProductionAction, one that waits to be hit by DoProductionWait and then
 * DoProductionPlay; ProductionEnd brings both back to battle or to FREE. ProductionPauseSwitch and
 * ProductionStopSwitch are a lighter way, which halts a fighter without touching ActionMode. Both
 * ways use Freeze for the figure, its effects and the action timer.
 */
namespace Velda.Race;

// Being held while a skill, a talk or another production has the stage.
public abstract partial class BattleCharacter
{
    Func<bool>? GetSpecialProductionFunc;
    Func<VeldaRaceCamera?>? GetVeldaCameraFunc;

    protected Action<bool>? EnableSpecialProductionFunc { get; private set; }

    /// <summary>Pauses or resumes all fighters but those with these ids.</summary>
    protected Action<int[], bool>? CharacterPauseFunc { get; private set; }
    /// <summary>
    /// False as long as no director has been set by SetProductionFunc.
    /// </summary>
    protected bool IsSpecialProduction => GetSpecialProductionFunc?.Invoke() == true;
    protected VeldaRaceCamera? RaceCamera => GetVeldaCameraFunc?.Invoke();

    /// <summary>All that a fighter knows of whoever directs its battle.</summary>
    public void SetProductionFunc(
        Func<bool>? getSpecialProduction, Action<bool>? enableSpecialProduction, Func<VeldaRaceCamera?>? getCamera,
        Action<int[], bool>? characterPause)
    {
        (GetSpecialProductionFunc, EnableSpecialProductionFunc) = (getSpecialProduction, enableSpecialProduction);
        (GetVeldaCameraFunc, CharacterPauseFunc) = (getCamera, characterPause);
    }

    /// <summary>It is the one who performs.</summary>
    public void DoProductionAction()
    {
        mBattleMonitoringSystem.PauseBattle();
        SafeOrderIdle();
        mBattleUIManager.ShowPlayerCursor(false);
        // No Freeze follows, unlike in DoProductionWait, since the performer has to move.
        EnterProduction();
    }

    /// <summary>It stands frozen until it is hit.</summary>
    public void DoProductionWait()
    {
        EnterProduction();
        // Without a running battle it is the search that has to rest, or the fighter could find a
        // target while it waits. LeaveProduction turns it on again.
        if (mBattleMonitoringSystem.IsBattleUpdate) mBattleMonitoringSystem.PauseBattle();
        else mSearcher.SetActive(false);
        Freeze(true);
        MyDoProductionWait();
    }

    public void DoProductionPlay()
    {
        // Only the figure is thawed. Effects stay stopped until ProductionEnd, while idling frees
        // the action timer through ChangeState.
        mMyArmat.StopSwitch(false);
        SafeOrderIdle();
        MyDoProductionPlay();
    }

    public void ProductionEnd()
    {
        mBattleUIManager.ShowPlayerCursor(true);
        if (ActionMode == CHARACTER_MODE.PRODUCTION) LeaveProduction();
        // Asked after LeaveProduction, which has just put fighters with a target, or in a boss
        // battle, back into BATTLE.
        if (ActionMode == CHARACTER_MODE.BATTLE) mBattleUIManager.SetHpUIActive(true, isAll: true);
        SetSortingLayerName(CHARACTER_LAYER);
        SetVisibleEffect(true);
        // Comes before the death below, so that the figure is no longer stopped when its death is
        // staged.
        Freeze(false);

        // Whom a special skill has killed stands until it is over.
        if (CharaType == CHARACTER_TYPE.ENEMY && IsDead && ActionState != BATTLE_ACTION_STATE.DEAD) OrderDead(isDeadProduction: false);
        mStatusAilmentMgr.IsStopStatusUpdate = false;
    }

    public void ProductionPauseSwitch(bool isPaused)
    {
        // A repeated call with the same value does nothing. ProductionStopSwitch writes the same
        // flag.
        if (isPaused == mIsProductionStop) return;
        mStatusAilmentMgr.IsStopStatusUpdate = isPaused;
        ProductionStopSwitch(isPaused);
    }

    public void ProductionStopSwitch(bool isStopped)
    {
        mIsProductionStop = isStopped;
        if (IsBattleTarget || IsBossMode) mBattleMonitoringSystem.IsBattleUpdate = !isStopped;
        // In BATTLE the search is off already and must not be woken by a resume.
        if (ActionMode is CHARACTER_MODE.FREE or CHARACTER_MODE.RUN) mSearcher.SetActive(!isStopped);
        Freeze(isStopped);
        // The hook is told whether the fighter is active, the reverse of isStopped.
        MyProductionStopSwitch(!isStopped);
    }

    public void ProductionRenderSwitch(bool isVisible)
    {
        SetVisibleEffect(isVisible);
        SetRendererEnable(isVisible);
    }

    protected virtual void MyDoProductionWait() { }

    protected virtual void MyDoProductionPlay() { }

    protected virtual void MyProductionStopSwitch(bool isActive) { }

    void EnterProduction()
    {
        ActionMode = CHARACTER_MODE.PRODUCTION;
        SetSortingLayerName(FRONT_LAYER);
        mBattleUIManager.SetHpUIActive(false, isAll: true);
        mStatusAilmentMgr.IsStopStatusUpdate = true;
        SetVisibleEffect(false);
    }

    void LeaveProduction()
    {
        mSearcher.SetActive(true);
        if (IsBattleTarget || IsBossMode)
        {
            ActionMode = CHARACTER_MODE.BATTLE;
            // The mode is set first, so the battle resumes with the fighter already in BATTLE.
            mBattleMonitoringSystem.ReplayBattle();
        }
        else
        {
            // With neither target nor boss there is no battle to end, so this only sets FREE and
            // idles.
            SafeActionMode();
        }
    }

    void Freeze(bool isFrozen)
    {
        mMyArmat.StopSwitch(isFrozen);
        mEffectManager.AllStopSwitch(isFrozen);
        // ChangeState writes this flag too; the later of the two calls decides.
        mActiveTimer.IsTimerStop = isFrozen;
    }
}
