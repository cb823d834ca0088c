/*
 * Loads the icons of the piece and its materials, then runs the forge, the announcement and the
 * counting of ranks one after another before the result can be closed. The dialog first shows the
 * piece as it was, and the gauge component raises it to its new state; at the end the dialog is
 * filled again with the finished piece. Each phase puts its own action into SkipAction, so a skip
 * ends only the phase that is running.
 */
namespace Workshop;

/// <summary>The production of an enhancement: the work, its outcome, and the ranks that were gained.</summary>
public class EquipEnhance : EquipProduction<EquipEnhance.Outcome>
{
    public sealed record Outcome(EquipDataWithMst BaseBefore, EquipDataWithMst[] MaterialList,
        EquipDataWithMst BaseAfter, bool IsGreatSuccess);

    const string NothingToShow = "装備強化演出用データ不足";

    [SceneField] EquipEnhanceExp m_Exp = null!;
    [SceneField] SceneNode m_DetailDialogCloseButton = null!;

    protected override string ScenePath => SceneName.EquipEnhance;
    protected override string MissingSetting => NothingToShow;

    /// <summary>Without materials it ends at once and never starts.</summary>
    public static void Begin(Outcome outcome, Action? onEnhanceStart, Action? onEnhanceComplete)
    {
        // The completion is still called when there are no materials, so a caller that waits for
        // it can go on.
        if (outcome.MaterialList.Length > 0)
        {
            Begin(SceneName.EquipEnhance, outcome, onEnhanceStart, onEnhanceComplete);
            return;
        }
        Log.Warning(NothingToShow);
        onEnhanceComplete.Call();
    }

    protected override void Setup(Action ended) =>
        LoadIcons(Current.BaseBefore, Current.MaterialList.Select(static piece => (REWARD_TYPE.EQUIP, piece.EquipId)), ended);

    protected override void Produce(Action ended) =>
        new SingleTask { forged => Forge("EquipEnhance", forged), Announce, CountRanks }.Play(ended);

    protected override void Confirm(Action ended)
    {
        // The base hooks the closing of the dialog first, and closing is allowed last. The labels
        // are overridden after Open, because opening fills them anew and would wipe out the
        // highlight.
        base.Confirm(ended);
        DetailDialog.Open(Current.BaseAfter, canLock: true);
        m_Exp.OverrideLabelSetting();
        AllowClosing(true);
    }

    void Announce(Action ended)
    {
        // The old state is shown first so that the gauge has something to rise from. Closing stays
        // blocked until Confirm.
        DetailDialog.Open(Current.BaseBefore, canLock: false);
        AllowClosing(false);
        m_Exp.Setup(Current.BaseBefore);
        // The words stay after a skip, and their state ends by itself later.
        SkipAction = MultiTask.Once(ended);
        // The same one-time action serves the skip and the end of the state, so a skipped state
        // that ends later cannot start the counting twice.
        Play(Current.IsGreatSuccess ? "Enhance_GreatSuccess" : "Enhance_Success", SkipAction);
        (Current.IsGreatSuccess ? SoundDataKey.SE0253 : SoundDataKey.SE0252).Play();
    }

    void CountRanks(Action ended)
    {
        // Replaces the action of the announcement; from here a skip jumps to the final rank.
        SkipAction = m_Exp.Skip;
        m_Exp.Play(Current.BaseAfter, ended);
    }

    /// <summary>
    /// The button and the Android back key are switched together, or one would remain a way out
    /// during the production.
    /// </summary>
    void AllowClosing(bool value)
    {
        m_DetailDialogCloseButton.SetActive(value);
        DetailDialog.CannotCloseByAndroidBackKey = !value;
    }
}
