namespace Velda.Race;

/// <summary>Runs one fighter's side of a battle: walks it up to its target, lets it act, and ends the battle when one has fallen.</summary>
public sealed class BattleMonitoringSystem : SceneComponent
{
    BattleCharacter? mOwner;
    bool mIsBattleStop;
    bool mIsManual;
    bool mIsEndCheck;

    /// <summary>First the wait before the first blow, then the one after the last.</summary>
    EventTimer? mWaitTimer;

    public bool IsBattleUpdate { get; set; }
    public bool IsBossBattle { get; private set; }

    /// <summary>The fighter has reached its place, and may strike.</summary>
    public bool IsComandMode { get; private set; }
    public Vector3 GetBattlePoint { get; private set; }

    bool IsWatching => IsBattleUpdate && !mIsBattleStop && mOwner != null;

    public void Setup(BattleCharacter owner) => mOwner = owner;

    public void ChangeManualMode(bool enable) => mIsManual = enable;

    /// <param name="isForce">The fighter stands at its place already.</param>
    public void PlayBattle(Vector3 battlePoint, bool isForce)
    {
        if (mOwner == null) return;
        GetBattlePoint = battlePoint with { Z = 0f };
        (IsBossBattle, IsBattleUpdate, IsComandMode, mIsEndCheck) = (false, true, false, false);
        mWaitTimer = new EventTimer(RaceSettings.Current.CharaBattleStartWait, null);
        if (isForce) Arrive(mOwner);
    }

    public void PlayBossBattle() => IsBossBattle = IsBattleUpdate = mOwner != null;

    public void ReplayBattle() => IsBattleUpdate = true;

    public void PauseBattle() => IsBattleUpdate = false;

    public void SetBattleStop(bool isStopped) => mIsBattleStop = isStopped;

    public void AllReset() => EndBattle();

    public void EndBattle()
    {
        mIsEndCheck = IsComandMode = IsBattleUpdate = false;
        (mWaitTimer, GetBattlePoint) = (null, Vector3.Zero);
        if (mOwner != null) mOwner.ForceBattleEnd();
    }

    protected override void OnUpdate()
    {
        if (!IsWatching) return;
        if (!IsBossBattle) mWaitTimer?.Update();

        var owner = mOwner!;
        if (owner.IsDead || owner.IsBattleActionLimit || owner.ActionMode != CHARACTER_MODE.BATTLE) return;
        if (IsBossBattle) IsComandMode = true;
        else if (!owner.IsBattleTarget) return;
        else if (!IsComandMode) Approach(owner);

        var hasWaited = IsBossBattle || !mIsEndCheck && mWaitTimer is { IsEnd: true };
        if (IsComandMode && hasWaited && !mIsManual && RaceTimeManager.Delta > 0f) owner.OnBattleCommand();
    }

    protected override void OnLateUpdate()
    {
        if (!IsWatching || IsBossBattle || mIsEndCheck || !mOwner!.CheckEndBattle()) return;
        mIsEndCheck = true;
        var wait = RaceSettings.Current.CharaBattleEndWait;
        if (wait > 0f) mWaitTimer = new EventTimer(wait, EndBattle);
        else EndBattle();
    }

    void Approach(BattleCharacter owner)
    {
        // A skill, a guard or a flinch on the way is played out first.
        if (!owner.IsAttack) return;
        if (owner.IsBattleTargetRange(GetBattlePoint)) Arrive(owner);
        else owner.OrderTargetMove(GetBattlePoint);
    }

    void Arrive(BattleCharacter owner)
    {
        owner.SafeOrderIdle();
        IsComandMode = true;
    }
}
