namespace Velda;

/// <summary>The three skills that a card gives to one of its characters.</summary>
public class UISkillDetailScrollItem : ScrollItemBehaviour
{
    [SceneField] Label m_CharaName = null!;
    [SceneField] Grid m_Grid = null!;
    [SceneField] UISkillDetailFrame[] m_Frames = [];

    /// <summary>With several characters, the skills make room for the name.</summary>
    [SceneField] float m_OneCharaGridY = -3f;
    [SceneField] float m_OtherCharaGridY = -20f;

    public void SetUI(CardDataWithMst mst, uint charaid)
    {
        var isShared = mst.CharaIds.Length > 1;
        m_CharaName.SetText(CharaMstTable.FindRow(charaid)?.CharaName ?? "");
        m_CharaName.SetActive(isShared);
        UISkillDetailFrame.Fill(m_Frames, mst.GetActiveSkilIdsToChara(charaid));
        m_Grid.Transform.LocalPosition = new Vector3(0f, isShared ? m_OtherCharaGridY : m_OneCharaGridY, 0f);
        m_Grid.RequestReposition();
    }
}
