namespace Workshop;

/// <summary>The production of an enhancement: the work, its outcome, and the ranks that were gained.</summary>
public class EquipEnhance : EquipProduction
{
    public sealed record Outcome(EquipDataWithMst BaseBefore, EquipDataWithMst[] MaterialList, EquipDataWithMst BaseAfter, bool IsGreatSuccess);

    [SceneField] EquipEnhanceExp m_Exp = null!;
    [SceneField] SceneNode m_DetailDialogCloseButton = null!;

    /// <summary>Without materials it ends at once and never starts.</summary>
    public static void Begin(Outcome outcome, Action? onEnhanceStart, Action? onEnhanceComplete)
    {
        if (outcome.MaterialList.Length > 0)
        {
            Begin<EquipEnhance>(SceneName.EquipEnhance, scene => scene.PhasesOf(outcome), onEnhanceStart, onEnhanceComplete);
            return;
        }
        Log.Info("装備強化演出用データ不足");
        onEnhanceComplete.Call();
    }

    SingleTask PhasesOf(Outcome outcome) => new()
    {
        ended => LoadIcons(outcome.BaseBefore, outcome.MaterialList.Select(static piece => (REWARD_TYPE.EQUIP, piece.EquipId)), ended),
        ended => Forge("EquipEnhance", ended),
        ended => Announce(outcome, ended),
        ended =>
        {
            Skippable(m_Exp.Skip);
            m_Exp.Play(outcome.BaseAfter, ended);
        },
        ended => Confirm(outcome.BaseAfter, ended),
    };

    void Announce(Outcome outcome, Action ended)
    {
        DetailDialog.Open(outcome.BaseBefore, canLock: false);
        AllowClosing(false);
        m_Exp.Setup(outcome.BaseBefore);
        Play(outcome.IsGreatSuccess ? "Enhance_GreatSuccess" : "Enhance_Success", Skippable(ended));
        (outcome.IsGreatSuccess ? SoundDataKey.SE0253 : SoundDataKey.SE0252).Play();
    }

    void Confirm(EquipDataWithMst piece, Action ended)
    {
        AwaitClosing(ended);
        DetailDialog.Open(piece, canLock: true);
        m_Exp.OverrideLabelSetting();
        AllowClosing(true);
    }

    void AllowClosing(bool value)
    {
        m_DetailDialogCloseButton.SetActive(value);
        DetailDialog.CannotCloseByAndroidBackKey = !value;
    }
}
