/*
 * Shows one item or material through an ItemIconUI and adds a count label of its own. Each SetIcon
 * first resets taps, count and visibility in Begin, then asks the icon to load, and ShowAmount
 * brings the count in once the icon reports.
 */
using Icon = UI.Icon;

namespace Velda;

/// <summary>An item or a material of the player's, with its name and how many there are.</summary>
public class ItemIcon : CachableSceneComponent
{
    [SceneField] ItemIconUI m_Icon = null!;
    [SceneField] Label? m_IconName;
    [SceneField] Label m_Amount = null!;

    TapActions? m_actions;

    public void SetIcon(ItemDataWithMst? itemData, Action? onClick, Action? onLongPress) =>
        SetIcon(itemData?.Mst, itemData?.Amount ?? 0, onClick, onLongPress);

    public void SetIcon(ItemMst? data, uint amount, Action? onClick, Action? onLongPress)
    {
        // Begin has to come before SetUI: a picture that is there at once reports inside SetUI,
        // and Begin would then hide the count again.
        Begin(onClick, onLongPress, isShown: data != null);
        if (data != null) m_Icon.SetUI(data, amount, ItemIconUI.ItemIconDisplay, () => ShowAmount(amount));
    }

    public void SetIcon(MaterialMst data, uint amount, Action? onClick, Action? onLongPress)
    {
        Begin(onClick, onLongPress, isShown: true);
        m_Icon.SetUI(data, amount, ItemIconUI.ItemIconDisplay, () => ShowAmount(amount));
    }

    public void SetGrayout(bool isGrayOut) => m_Icon.SetGrayout(isGrayOut);

    public void SetIconName(string text) => m_IconName.SetText(text);

    public void SetAmount(uint amount) => m_Amount.SetText(Icon.ToAmountText(amount));

    void Begin(Action? onClick, Action? onLongPress, bool isShown)
    {
        m_actions ??= new TapActions(m_Icon.GetButton());
        m_actions.Set(onClick, onLongPress);
        m_Amount.SetActive(false);
        m_Icon.SetActive(isShown);
    }

    void ShowAmount(uint amount)
    {
        // Zero hides the count, though its text is still written.
        m_Amount.SetActive(amount != 0);
        SetAmount(amount);
    }
}
