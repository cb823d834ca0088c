/*
 * Asks a yes-or-no question in which no is the default: Open stores onCancel as the action for
 * closing, and only the OK button puts onOk in its place.
 */
namespace Velda;

/// <summary>Asks whether the team shall go although some of it are unwell. The back key says no.</summary>
public class InjuryConfirmDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/InjuryConfirmDialog/InjuryConfirmDialog.blueprint";

    [SceneField] Label m_Message = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;

    Action? m_OnOk;

    public void Open(IEnumerable<string> charaNames, Action onOk, Action onCancel)
    {
        (m_OnOk, mClosedOnce) = (onOk, onCancel);
        Title = SystemTextKey.Quest_InjuryCheck_Title.ToText();
        m_Message.SetText(SystemTextKey.Quest_InjuryCheck_Message, string.Join('\n', charaNames));
        Open();
    }

    protected override void SetUp()
    {
        m_CancelButton.OnClick(() => Close());
        m_OkButton.OnClick(() =>
        {
            // Must come before Close, which would otherwise still find the cancel action there.
            mClosedOnce = m_OnOk;
            Close();
        });
    }
}
