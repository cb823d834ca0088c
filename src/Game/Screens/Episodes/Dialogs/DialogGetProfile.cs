/*
 * Puts the names of a slayer and a profile entry into the message; Init fills the texts but opens
 * nothing, so the caller has to open the dialog.
 */
namespace Velda;

/// <summary>Says that a slayer's profile has gained an entry.</summary>
public class DialogGetProfile : StandardDialog
{
    [SceneField] Label m_LblText = null!;
    [SceneField] UIButtonEvent m_BtnClose = null!;

    public void Init(string slayerName, string profileName)
    {
        Title = SystemTextKey.Episode_OpenProfile_Title.ToText();
        m_LblText.SetText(SystemTextKey.Episode_OpenProfile_Message, slayerName, profileName);
    }

    protected override void SetUp() => m_BtnClose.OnClick(() => Close());
}
