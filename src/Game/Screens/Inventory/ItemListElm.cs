namespace Velda;

/// <summary>A thing in the item list: its icon, and how many the player has.</summary>
public class ItemListElm : ScrollItemBehaviour
{
    [SceneField] ItemIconUI m_ItemIcon = null!;
    [SceneField] Label m_ItemNumLabelUI = null!;

    TapActions? m_taps;

    public void SetUI(IItemData item, Action? onTap, Action? onLongPress)
    {
        m_ItemIcon.SetUI(item, ItemIconUI.ItemIconDisplay, null);
        m_ItemNumLabelUI.SetText(SystemTextKey.Common_ItemAmount, item.Amount);
        m_taps ??= new TapActions(m_ItemIcon.GetButton());
        m_taps.Set(onTap, onLongPress);
    }
}
