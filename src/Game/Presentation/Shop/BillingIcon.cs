namespace Velda;

/// <summary>The picture of a pack of orbs.</summary>
public class BillingIcon : CachableSceneComponent
{
    [SceneField] ItemIconUI m_Icon = null!;
    TapActions? m_actions;

    /// <summary>Without a row nothing shows. The icon answers to touches only when it has something to do.</summary>
    public void SetIcon(ShopLineupBillingMst? data, Action? onClick, Action? onLongPress)
    {
        m_actions ??= new TapActions(m_Icon.GetButton());
        m_actions.Set(onClick, onLongPress);
        if (data == null) ReleaseIcon();
        else m_Icon.SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount: 0, isNew: false, ItemIconUI.IconDisplay, null);
    }

    public void ReleaseIcon() => m_Icon.ReleaseIcon();
}
