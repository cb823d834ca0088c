/*
 * One row of the server list: SetUI fills it, and the click handler, registered once in OnWake,
 * calls whichever action was set last.
 */
namespace Velda;

/// <summary>A server that developers can choose.</summary>
public class AppRootItemElm : ScrollItemBehaviour
{
    [SceneField] Label m_NameLabel = null!;
    [SceneField] UIButtonEvent m_Btn = null!;
    Action? m_BtnAct;

    protected override void OnWake() => m_Btn.OnClick(() => m_BtnAct.Call());

    public void SetUI(ServerConfigData data, Action<ServerConfigData> onChosen)
    {
        m_NameLabel.Text = data.servername;
        m_BtnAct = () => onChosen(data);
    }
}
