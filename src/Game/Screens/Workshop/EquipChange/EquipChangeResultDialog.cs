/*
 * Confirms a finished change with the piece's icon and a message naming piece and slayer, then
 * calls back when the dialog closes.
 */
using UI;

namespace Velda;

/// <summary>Says who wears which piece now.</summary>
public class EquipChangeResultDialog : StandardDialog
{
    [SceneField] UIEquipIconBehaviour m_Icon = null!;
    [SceneField] Label m_Message = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public void Open(EquipDataWithMst equipData, CharaDataWithMst charaData, Action? notifyCloseComplete)
    {
        Title = SystemTextKey.EquipChange_Title.ToText();
        m_Message.SetText(SystemTextKey.EquipChange_Message_Change, equipData.EquipName, charaData.CharaName);
        // Set again at each opening, so the callback belongs to this change and not to an earlier
        // one.
        mClosedOnce = notifyCloseComplete;
        Open();
        m_Icon.Setup(equipData);
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());
}
