/*
 * Fills a before and an after label for paid and for free orbs, then opens; the caller brings the
 * finished numbers, and nothing is subtracted here. Cancel just closes, while OK hands NotifyOk to
 * Close.
 */
namespace Velda;

/// <summary>Shows how a payment is split between bought orbs and those that were given, before it is made.</summary>
public class OrbUseDialog : StandardDialog
{
    [SceneField] Label m_Message = null!;
    [SceneField] Label m_OrbPaidBefore = null!;
    [SceneField] Label m_OrbPaidAfter = null!;
    [SceneField] Label m_OrbFreeBefore = null!;
    [SceneField] Label m_OrbFreeAfter = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;

    /// <summary>Pays, when the dialog has closed.</summary>
    public Action? NotifyOk { get; set; }

    public void Open(string title, string message, int orbPaidBefore, int orbPaidAfter, int orbFreeBefore, int orbFreeAfter)
    {
        Title = title;
        m_Message.SetText(message);
        Show(m_OrbPaidBefore, m_OrbPaidAfter, orbPaidBefore, orbPaidAfter);
        Show(m_OrbFreeBefore, m_OrbFreeAfter, orbFreeBefore, orbFreeAfter);
        Open();
    }

    protected override void SetUp()
    {
        m_CancelButton.OnClick(() => Close());
        // NotifyOk is read at the click, so a callback assigned after SetUp is still used.
        m_OkButton.OnClick(() => Close(NotifyOk));
    }

    protected override void DoDestroy() => NotifyOk = null;

    static void Show(Label beforeLabel, Label afterLabel, int before, int after)
    {
        beforeLabel.SetText(before);
        afterLabel.SetText(after);
        // 300 to 120 turns the after label red, 50 to 50 leaves it white. White is set too, or a
        // former red would remain.
        afterLabel.Color = after < before ? VeldaColor.Red : VeldaColor.White;
    }
}
