using Velda;

namespace UI;

/// <summary>Keeps the place of an equipment icon in a layout, and makes the icon when there is a piece to show.</summary>
public class UIEquipIconNode : UIEquipIconBehaviour
{
    [SceneField] SceneNode m_IconBlueprint = null!;

    /// <summary>Marks the place in the layout; the icon lies at its depth.</summary>
    [SceneField] Widget m_DummyBack = null!;

    public UIEquipIcon? Icon { get; private set; }

    public override void Setup(EquipMst? equipMst, Action? onLoadComplete, Action? onClick,
        Action? onLongPress, UIEquipIcon.Display displays) =>
        Create().Setup(equipMst, onLoadComplete, onClick, onLongPress, displays);

    public override void Setup(EquipDataWithMst? equipData, Action? onLoadComplete, Action? onClick,
        Action? onLongPress, UIEquipIcon.Display displays) =>
        Create().Setup(equipData, onLoadComplete, onClick, onLongPress, displays);

    public override void ReleaseResource()
    {
        if (Icon != null) Icon.ReleaseResource();
    }

    public override void SetRarityEffect(RARITY rarity, bool isActive)
    {
        if (Icon != null) Icon.SetRarityEffect(rarity, isActive);
    }

    UIEquipIcon Create()
    {
        if (Icon != null) return Icon;
        m_DummyBack.SetActive(false);
        var icon = SceneNodeUtils.InstantiateWithoutCloneFitParent<UIEquipIcon>(m_IconBlueprint, Transform)!;
        foreach (var widget in icon.Node.GetComponentsInChildren<Widget>(includeInactive: true)) widget.Depth += m_DummyBack.Depth;
        return Icon = icon;
    }
}
