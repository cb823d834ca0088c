/*
 * Runs one pooled box from its appearance until it is broken or left behind. OnAppear resets it;
 * OnUpdate then measures the runner's distance and, while the box is in reach, hands OnBreak to
 * the runner as the callback for a blow. OnBreak plays the break motion, and the item comes from
 * OnDrop, which is registered with mAnimatorEvent. Both ends go through Withdraw, which hides the
 * guide shared by all boxes and takes the callback back.
 */
namespace Velda.Race;

/// <summary>A box on the player's lane. A blow in passing breaks it, and it gives a race item.</summary>
public class StageObject : CachableSceneComponent
{
    const string MOTION_NAME_WAIT = "wait";
    const string MOTION_NAME_BREAK = "break";
    const int SORT_ORDER_OFFSET = 10;

    /// <summary>A runner this far beyond the middle can still turn on it.</summary>
    const float Reach = 0.5f;

    [SceneField] Animator mAnimator = null!;
    [SceneField] EffectEvent mAnimatorEvent = null!;
    [SceneField] DropContactEvent mContactEvent = null!;
    [SceneField] Panel mPanel = null!;
    [SceneField] float mGuideUIOffsetY = 1.5f;

    Transform mInputGuideUITrans = null!;
    int mItemBoxIndex;
    /// <summary>
    /// Reach as of the last update, so that leaving it disarms the runners once.
    /// </summary>
    bool mIsInReach;

    public int BelongLane { get; private set; }
    public bool CanBreak { get; private set; }
    public bool IsBreak { get; private set; }

    /// <summary>
    /// Looked up at each use, because the current player can change while the box stands.
    /// </summary>
    static PlayerCharacter Runner => ProductionManager.CharacterManager.PlayerCtrl.CurPlayer!;

    /// <summary>
    /// Sets all state anew, since a pooled box may come back broken or passed.
    /// </summary>
    public void OnAppear(int itemBoxIndex, int lane, Transform guide)
    {
        (mItemBoxIndex, BelongLane, mInputGuideUITrans) = (itemBoxIndex, lane, guide);
        (CanBreak, IsBreak, mIsInReach) = (lane == RaceConfigDataManager.Instance.PlayerBelongLane, false, false);
        mAnimatorEvent.SetNextEvent(OnDrop);
        mContactEvent.ReadyContactEvent();
        mAnimator.Play(MOTION_NAME_WAIT);
    }

    public void SetVisible(bool flg)
    {
        mInputGuideUITrans.SetActive(flg && Runner.IsManualMode);
        Node.SetActive(flg);
    }

    public void OnBreak()
    {
        if (IsBreak) return;
        IsBreak = true;
        // Disarms before the motion plays; the node stays active so that the motion can be seen.
        Withdraw();
        mAnimator.Play(MOTION_NAME_BREAK);
    }

    public void OnDisableObject()
    {
        // Also keeps StageObjectManager from showing the box again.
        CanBreak = false;
        Withdraw();
        Node.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (IsBreak || !CanBreak || !ProductionManager.Exists) return;
        var (runner, settings) = (Runner, RaceConfigDataManager.RaceSettings);
        // Negative while the runner is still before the box.
        var beyond = runner.Position.X - Transform.LocalPosition.X;
        // With ItemBreakBackDistance 2, the reach runs from 2 before the box to 0.5 past it.
        OnContactCharacter(runner, beyond <= Reach && MathF.Abs(beyond) <= settings.ItemBreakBackDistance);
        // The guide does not wait for the reach: it shows from any distance before the box and
        // goes once the runner is 0.5 past.
        if (beyond > settings.ItemDesableBackDistance) OnDisableObject();
        else mInputGuideUITrans.SetActive(runner.IsManualMode && beyond <= Reach && !ProductionManager.Instance.IsSpecialProduction);
    }

    protected override void OnLateUpdate()
    {
        if (!ProductionManager.Exists) return;
        // Follows the runner's order, so that the box stays behind the runner when that order
        // changes.
        mPanel.SortingOrder = Runner.GetSortOrder() - SORT_ORDER_OFFSET;
        if (CanBreak && !IsBreak)
            mInputGuideUITrans.LocalPosition =
                ProductionManager.Instance.GetWgtScreenPos(Transform.Position + Vector3.UnitY * mGuideUIOffsetY);
    }

    void OnContactCharacter(PlayerCharacter runner, bool isInReach)
    {
        // Set again in each update, so that a runner swapped in beside the box gets the callback
        // too.
        if (isInReach) runner.SetItemBreakCallback(OnBreak);
        else if (mIsInReach) Disarm();
        mIsInReach = isInReach;
    }

    void Withdraw()
    {
        mInputGuideUITrans.SetActive(false);
        mContactEvent.DisableContactEvent();
        Disarm();
    }

    /// <summary>Runners may have been swapped beside the box.</summary>
    static void Disarm() =>
        ProductionManager.CharacterManager.PlayerCtrl.GetPlayerList().ForEach(static member => member.RemoveItemBreakCallback());

    void OnDrop() => DropItemManager.Instance.CreateRaceItem(mItemBoxIndex, Transform.Position);
}
