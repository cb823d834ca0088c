namespace Velda;

/// <summary>The picture of a pack of orbs.</summary>
public class BillingIcon : CachableSceneComponent
{
    [SceneField] ItemIconUI m_Icon = null!;
    [SceneField] SpriteWidget m_SaleIcon = null!;
    TapActions? m_actions;

    /// <summary>Without a row nothing shows. The icon answers to touches only when it has both actions.</summary>
    public void SetIcon(ShopLineupBillingMst? data, Action? onClick, Action? onLongPress)
    {
        m_actions ??= new TapActions(m_Icon.GetButton());
        m_actions.Set(onClick, onLongPress);
        m_Icon.GetButton().SetEnableCollider(onClick != null && onLongPress != null);
        if (data == null) ReleaseIcon();
        else m_Icon.SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount: 0, isNew: false, ItemIconUI.IconDisplay, null);
    }

    /// <summary>Shows or hides the mark of a sale.</summary>
    public void SetAllActive(bool active) => m_SaleIcon.SetActive(active);

    public void ReleaseIcon() => m_Icon.ReleaseIcon();
}
