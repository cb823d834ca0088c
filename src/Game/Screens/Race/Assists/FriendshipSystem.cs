/*
 * Decides by static checks whether a friend may step in, then runs the button that asks the player
 * for it. ShowTriggerButtonUI records the mode, stops the race and starts the Offer routine, which
 * ends in one of two ways. If time runs out, End resets the mode, lets the race go on and calls
 * the completion callback. If the button is pressed, the routine is stopped and the click handler
 * takes over, with the race still stopped and Mode still set.
 */
using System.Collections;
using Velda.Judgment;

namespace Velda.Race;

/// <summary>Assists between friends: when one may come, and its button. Each kind is offered at most once in a race.</summary>
public partial class FriendshipSystem : CachableSceneComponent
{
    const float HighestRank = 10f;
    static readonly Vector3 ButtonOffset = new(1.5f, 1f, 0f);

    /// <summary>
    /// Indexed by the number of the mode, so the rows must keep the order of FRIEND_SHIP_MODE; NONE
    /// has no row.
    /// </summary>
    static readonly NaviTextKey[][] Explanations =
    [
        [NaviTextKey.CutInEvent0001, NaviTextKey.CutInEvent0002],
        [NaviTextKey.CutInEvent1001],
        [NaviTextKey.CutInEvent2001, NaviTextKey.CutInEvent2002, NaviTextKey.CutInEvent2003],
    ];

    /// <summary>One for each <see cref="FRIEND_SHIP_MODE"/>.</summary>
    [SceneField] UIButtonEvent[] mTriggerButtonUIs = [];
    [SceneField] SimpleAnimator[] mTriggerButtonAnimators = [];
    [SceneField] FriendshipSystemSettings mFriendShipSettings = new();

    readonly HashSet<FRIEND_SHIP_MODE> mExecuteList = [];
    Routine? mOffer;
    Action? mOnClick;
    Action? mOnCompletedOnce;

    /// <summary>What is being offered or played.</summary>
    public FRIEND_SHIP_MODE Mode { get; private set; } = FRIEND_SHIP_MODE.NONE;

    static ProductionManager Director => ProductionManager.Instance;
    static CharacterManager Characters => ProductionManager.CharacterManager;
    static PlayerController Player => Characters.PlayerCtrl;

    /// <summary>0 to 1: what the friendship of two leaves of an assist's chance.</summary>
    public static float CalcFriendshipAffect(BattleCharacter self, BattleCharacter help) =>
        RaceConfigDataManager.TeamCharaDatas.FirstOrDefault(member => member.CharaId == self.GetCharaID) is { } own
            ? CalcFriendshipAffect(ConfigKey.RACE_FRIENDSHIP_AFFECT_RATE.ToFloatOrDefault(0f), own.GetFriendshipRank(help.GetCharaID))
            : 1f;

    /// <summary>
    /// Rank 10 leaves the chance whole and rank 0 leaves 1 - weight. With weight 0.4 and rank 5 the
    /// result is 0.6 + 0.2 = 0.8.
    /// </summary>
    public static float CalcFriendshipAffect(float weight, uint rank) => Math.Clamp(1f - weight + weight * rank / HighestRank, 0f, 1f);

    /// <summary>
    /// The draw comes last, so chance is only asked once the fighter's state allows a chain.
    /// </summary>
    public static bool CheckSelfChain(PlayerCharacter self, PlayerCharacter help) =>
        CheckCommon()
            && self is { IsDead: false, IsAliveBattleTarget: true, IsSkillBattleTarget: false, ActionMode: not CHARACTER_MODE.RUN }
        && Draw(ConfigKey.RACE_FRIENDSHIP_SELF_CHAIN_RATE, self, help);

    /// <summary>True once for each blow that an enemy aims at the fighter.</summary>
    /// <param name="isCheck">The caller's mark that this blow has been seen.</param>
    public static bool IsGuardDue(PlayerCharacter self, ref bool isCheck)
    {
        if (self is not { IsDead: false, ActionState: not BATTLE_ACTION_STATE.SKILL_1, BattleTarget: { IsDead: false } enemy })
            return false;
        if (Player.IsCharaChangeDisable || Director.IsSpecialProduction || Director.IsMenu || !CheckCommon()) return false;
        // A blow already seen keeps its mark until the enemy is idle again; only then can its next
        // attack count.
        if (isCheck)
        {
            isCheck = !enemy.IsIdle;
            return false;
        }
        return isCheck = enemy.IsSameState(BATTLE_ACTION_STATE.ATTACK_1) && enemy.BattleTarget == self;
    }

    /// <summary>
    /// Looks at health and chance only; whether a blow is coming is tested by IsGuardDue.
    /// </summary>
    public static bool CheckSelfHelp(PlayerCharacter self, PlayerCharacter help) =>
        self.BattleParam.CheckCurHpRate(ConfigKey.RACE_FRIENDSHIP_SELF_GUARD_HP_RATE.ToIntOrDefault(0))
        && Draw(ConfigKey.RACE_FRIENDSHIP_SELF_GUARD_RATE, self, help);

    public static bool CheckRivalHelp(PlayerCharacter rival, PlayerCharacter help, ref bool isCheck)
    {
        // A helper who is not running leaves the mark untouched. Otherwise IsGuardDue marks the
        // blow before the distance is tested, so a blow seen out of range is not tried again.
        if (help is not { IsDead: false, ActionMode: CHARACTER_MODE.RUN } || !IsGuardDue(rival, ref isCheck)) return false;
        var lead = help.Position.X - rival.Position.X;
        // The helper must be ahead by a distance within both limits: with 2 and 6, a lead of 4
        // goes on to the draw and 7 does not. The helper is passed first, because the friendship
        // rank is looked up in the team's own data.
        return lead > 0f && lead >= ConfigKey.RACE_FRIENDSHIP_RIVAL_GUARD_START_DISTANCE.ToFloatOrDefault(0f)
            && lead <= ConfigKey.RACE_FRIENDSHIP_RIVAL_GUARD_END_DISTANCE.ToFloatOrDefault(0f)
            && Draw(ConfigKey.RACE_FRIENDSHIP_RIVAL_GUARD_RATE, help, rival);
    }

    public bool IsExecutedMode(FRIEND_SHIP_MODE mode) => mExecuteList.Contains(mode);
    public void SetClickEvent(Action onClick) => mOnClick = onClick;

    /// <param name="onCompleted">Called when the assist is over, or the button has gone unpressed.</param>
    public void ShowTriggerButtonUI(Vector3 wPos, FRIEND_SHIP_MODE mode, Action? onCompleted)
    {
        // Entered when offered, not when pressed, so an offer that runs out also uses up this
        // kind's turn.
        mExecuteList.Add(mode);
        (Mode, mOnCompletedOnce) = (mode, onCompleted);
        var button = mTriggerButtonAnimators[(int)mode];
        button.Transform.LocalPosition = Director.GetWgtScreenPos(mode == FRIEND_SHIP_MODE.RIVAL_HELP ? wPos : wPos + ButtonOffset);
        button.PlayStop(button.PlayStopStateName);
        Player.CurPlayer!.BattleParam.IsInvincibleMode = true;
        OnGameStop(true);
        // Kept so that a press can stop the countdown.
        mOffer = StartRoutine(Offer());
    }

    protected override void OnWake()
    {
        // All buttons share one handler; Mode tells which assist was meant.
        foreach (var button in mTriggerButtonUIs) button.OnClick(OnClickTrigger);
    }

    /// <summary>Nothing is offered during a lesson, or over a commentary.</summary>
    static bool CheckCommon() => !ProductionManager.AnnounceUI.IsCommentaryUI && !ProductionManager.IsGameEndCondition
        && !RaceConfigDataManager.Instance.IsRaceSubTutorial() && !ProductionManager.CollectionSystem.IsTutorial;

    /// <summary>
    /// A rate of 100 or more is certain whatever the friendship. Below that friendship scales it:
    /// rate 50 with a factor of 0.8 needs a draw under 40.
    /// </summary>
    static bool Draw(ConfigKey percent, BattleCharacter self, BattleCharacter help) =>
        percent.ToIntOrDefault(0) is var rate && (rate >= 100 || RandomUtils.Range(100) < rate * CalcFriendshipAffect(self, help));

    /// <summary>
    /// Stopping and releasing go through the same switches, so each call with true needs a later
    /// one with false.
    /// </summary>
    static void OnGameStop(bool isStopped)
    {
        ProductionManager.CollectionSystem.SetSystemRaceTimer(isRunning: !isStopped);
        Player.SetEnableRaceCommand(!isStopped, isAuto: false);
        Player.SetAutoButtonCollider(!isStopped);
        Characters.SetProductionPause(CharacterManager.PAUSE_TARGET.PATTERN_ALLS, isStopped);
        Director.IsSpecialProduction = isStopped;
    }

    /// <summary>True the first time on this device that a kind of assist is asked about.</summary>
    static bool CheckFirstRaceCutin(CUTIN_TYPE type)
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        if (options.IsFirstRaceCutinList((uint)type)) return false;
        // Saved before the explanation is played, so breaking off in the middle does not bring it
        // back.
        options.SetFirstRaceCutinList((uint)type);
        options.Save();
        return true;
    }

    static IEnumerator PlayTutorialNavi(NaviTextKey[] keys)
    {
        // While this is set, OnClickTrigger ignores the button that already shows behind the text.
        Director.IsMenu = true;
        RaceTimeManager.Instance.EventPause();
        yield return RaceWait.For(ended => NavigationUI.BeginMessage(keys, ended));
        yield return RaceWait.For(NavigationUI.End);
        Director.IsMenu = false;
        RaceTimeManager.Instance.EventResume();
    }

    IEnumerator Offer()
    {
        if (CheckFirstRaceCutin(Mode.ToCutinType())) yield return PlayTutorialNavi(Explanations[(int)Mode]);
        // The countdown begins after any explanation, so reading does not cost the player time.
        yield return RaceWait.Seconds(mFriendShipSettings.ButtonTime);
        // Must come before End, which sets Mode to NONE, while hiding the button still needs Mode
        // as its index.
        ShowOffTriggerButtonUI();
        End();
    }

    void OnClickTrigger()
    {
        if (mOffer is not { IsEnded: false } || Director.IsMenu) return;
        // Without this the countdown would reach End and release the race in the middle of the
        // assist.
        mOffer.Stop();
        ShowOffTriggerButtonUI();
        mOnClick.Call();
    }

    void ShowOffTriggerButtonUI()
    {
        Player.CurPlayer!.BattleParam.IsInvincibleMode = false;
        mTriggerButtonAnimators[(int)Mode].SetActive(false);
    }

    void End()
    {
        // Taken out and cleared before the call, so the callback finds the system free and may set
        // up a new offer without having it wiped.
        var onCompleted = mOnCompletedOnce;
        (Mode, mOnCompletedOnce) = (FRIEND_SHIP_MODE.NONE, null);
        OnGameStop(false);
        onCompleted.Call();
    }
}
