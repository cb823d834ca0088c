namespace Velda;

/// <summary>A question about a running expedition. Its time keeps running, and when that is up the question cancels itself.</summary>
public abstract class ExpeditionTimedDialog : OkCancelDialog
{
    [SceneField] protected Label mComment = null!;

    ExpeditionCountdown? m_countdown;

    /// <param name="slot">None for a question without a time.</param>
    protected void Watch(ExpeditionSlotUIData? slot)
    {
        m_countdown = slot == null ? null : new(slot);
        DoUpdate();
    }

    protected abstract string RemainTimeText(ExpeditionCountdown countdown);

    protected override void DoUpdate()
    {
        if (m_countdown == null) return;
        if (m_countdown.Advance()) mComment.SetText(RemainTimeText(m_countdown));
        if (m_countdown.IsOver) Close();
    }
}

/// <summary>Asks before a character is called back empty-handed.</summary>
public class ExpeditionRetireDialog : ExpeditionTimedDialog
{
    public void Init(ExpeditionSlotUIData uiData)
    {
        Title = SystemTextKey.Expedition_Dialog_Retire_Title.ToText();
        Watch(uiData);
    }

    protected override string RemainTimeText(ExpeditionCountdown countdown) =>
        SystemTextKey.Expedition_Dialog_Retire_Caution.ToText() + "\n\n"
        + countdown.ToText(SystemTextKey.Expedition_Dialog_Retire_Confirm_mm, SystemTextKey.Expedition_Dialog_Retire_Confirm_hhmm);
}
