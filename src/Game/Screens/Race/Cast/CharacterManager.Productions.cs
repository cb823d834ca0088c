namespace Velda.Race;

// Spirit bursts, the rush after a broken charge, and assists: each holds the others while it plays.
partial class CharacterManager
{
    [SceneField] SpiritBurstCutInManager? mSpiritBurstMgr;
    [SceneField] FriendshipSystem? mFriendshipSystem;

    Action<bool>? SwitchSpiritBurstCallback;
    Action<bool>? SwitchChargeBreakCallback;
    PlayerCharacter? mFriendshipTarget;

    /// <summary>An assist is offered or played.</summary>
    public bool IsAssisting => mFriendshipSystem is { Mode: not FRIEND_SHIP_MODE.NONE };

    /// <summary>The one who faces an enemy's charge.</summary>
    BattleCharacter? Challenger => PlayerCtrl != null ? PlayerCtrl.CurPlayer : GetBattleCharacter(CHARACTER_TYPE.PLAYER);

    /// <param name="func">Told true at the beginning and false at the end.</param>
    public void SetSwitchSpiritBurstCallback(Action<bool>? func) => SwitchSpiritBurstCallback = func;

    /// <inheritdoc cref="SetSwitchSpiritBurstCallback"/>
    public void SetSwitchChargeBreakCallback(Action<bool>? func) => SwitchChargeBreakCallback = func;

    public void PreLoadSpiritBurst(PlayerConfigData[] team, Action onCompleted) => mSpiritBurstMgr!.LoadSpiritBurstData(team, onCompleted);

    public void SetupFriendshipSystem() => mFriendshipSystem?.SetClickEvent(OnFriendshipSystem);
    public PlayerCharacter? GetSaveFrendshipTarget() => mFriendshipTarget;
    public void EndFriendshipSystem() => mFriendshipTarget = null;
    public PlayerCharacter? GetFrendshipHelper() =>
        PlayerCtrl.IsAliveOtherPlayer ? RandomUtils.Random([.. PlayerCtrl.AliveOtherPlayers]) : null;

    /// <summary>Offers an assist, unless one is under way or this kind has had its turn in the race.</summary>
    /// <param name="saveTarget">The team-mate who would help, or the rival who would be helped.</param>
    public void EnableFriendshipSystem(FRIEND_SHIP_MODE mode, PlayerCharacter saveTarget, Action? onCompleted)
    {
        if (mFriendshipSystem is not { Mode: FRIEND_SHIP_MODE.NONE } assists || assists.IsExecutedMode(mode))
        {
            onCompleted.Call();
            return;
        }
        mFriendshipTarget = saveTarget;
        var place = PlayerCtrl.Position;
        if (mode == FRIEND_SHIP_MODE.RIVAL_HELP) place.Y = saveTarget.HalfHeight.Y;
        assists.ShowTriggerButtonUI(place, mode, onCompleted);
    }

    void OnFriendshipSystem()
    {
        var (mode, runner, other) = (mFriendshipSystem!.Mode, PlayerCtrl.CurPlayer!, mFriendshipTarget!);
        var (self, help) = mode == FRIEND_SHIP_MODE.RIVAL_HELP ? (other, runner) : (runner, other);
        if (self.IsAliveBattleTarget)
            ProductionManager.CollectionSystem.AddCutinEvent(mode.ToCutinType(), self.GetCharaID, help.GetCharaID);
        mFriendshipSystem.OnStartFriendshipEvent(self, help, EndFriendshipSystem);
    }

    void OnSpiritBurst(uint charaId, Action onCompleted)
    {
        if (mSpiritBurstMgr == null)
        {
            onCompleted();
            return;
        }
        HoldForSpiritBurst(true);
        mSpiritBurstMgr.DelayPlay(charaId, () =>
        {
            HoldForSpiritBurst(false);
            onCompleted();
        });
    }

    void HoldForSpiritBurst(bool isHeld)
    {
        SetProductionPause(PAUSE_TARGET.PATTERN_ALLS, isHeld);
        SwitchSpiritBurstCallback.Call(isHeld);
        SetActiveSkillStop(isHeld);
    }

    void ChargeBreakRushCallback(EnemyCharacter enemy)
    {
        if (Challenger is not { IsDead: false } runner)
        {
            enemy.CheckChargeBreakRushDead();
            return;
        }
        SwitchChargeBreakCallback.Call(true);
        new MultiTask { enemy.OrderChargeBreakRush, runner.OrderChargeBreakRush }.Play(() =>
        {
            enemy.CheckChargeBreakRushDead();
            SwitchChargeBreakCallback.Call(false);
        });
    }

    void ChargeBreakMissCallback(EnemyCharacter enemy)
    {
        if (Challenger is { IsDead: false } runner) runner.OrderChargeBreakMiss();
    }
}
