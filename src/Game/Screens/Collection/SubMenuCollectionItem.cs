using Common;

namespace Velda;

/// <summary>The place of one keepsake: with its picture and name once the player owns it.</summary>
public class SubMenuCollectionItem : SceneComponent
{
    const string Unknown = "？？？";

    [SceneField] SpriteWidget m_uiItemIcon = null!;
    [SceneField] SceneNode m_uiNewIcon = null!;
    [SceneField] Label m_uiItemName = null!;
    [SceneField] UIButtonEvent m_onSelectEv = null!;

    Action? m_onSelect;

    /// <param name="onSelect">None where it is only shown.</param>
    public void Setup(CollectionDataWithMst? owned, Action<uint>? onSelect)
    {
        m_uiItemName.SetText(owned?.CollectionName ?? Unknown);
        m_uiNewIcon.SetActive(owned is { IsNew: true } && onSelect != null);
        m_onSelectEv.SetActive(owned != null);
        if (owned == null) return;
        m_onSelect = () => onSelect.Call(owned.CollectionItemId);
        m_onSelectEv.SetEnableCollider(onSelect != null);
        m_uiItemIcon.SetAtlasSprite(owned.Mst.IconAtlasName, owned.Mst.IconSpriteName, snap: false, null);
    }

    protected override void OnWake() => m_onSelectEv.OnClick(() => m_onSelect.Call());
}
