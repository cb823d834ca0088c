/*
 * Shows a gift's picture and rarity from its master row, with a text mask that callers switch on
 * separately. Each Setup hides the picture until the new one has loaded, and hides the mask, so
 * ActivateMask has to follow Setup.
 */
using Velda;

namespace UI;

/// <summary>The icon of a gift: its picture, its rarity, and words that can be laid over it.</summary>
public class UIGiftIcon : SceneComponent
{
    [Flags]
    public enum Display : byte
    {
        None = 0,
        Icon = 1,
        Rarity = 2,
        All = 255,
    }

    [SceneField] SpriteWidget m_Image = null!;
    [SceneField] SpriteWidget m_Rarity = null!;
    [SceneField] Label m_Mask = null!;

    /// <summary>
    /// No gift and a gift without a row both end in the empty icon.
    /// </summary>
    public void Setup(GiftDataWithMst? giftData, Display displayFlags, Action? onLoadComplete) =>
        Setup(giftData == null ? null : GiftMstTable.FindRow(giftData.ItemId), displayFlags, onLoadComplete);

    /// <param name="giftMst">None shows nothing.</param>
    public void Setup(GiftMst? giftMst, Display displayFlags, Action? onLoadComplete)
    {
        m_Image.SetActive(false);
        m_Mask.SetActive(false);
        m_Rarity.SetActive(giftMst != null && displayFlags.HasFlag(Display.Rarity));
        if (giftMst == null)
        {
            // Called for an empty icon too, so that a caller who waits for it can go on.
            onLoadComplete.Call();
            return;
        }
        m_Rarity.SetSpriteName(giftMst.Rarity.ToCardSpriteName());
        Icon.SetSprite(m_Image, Icon.Type.Gift, giftMst.ItemId, () =>
        {
            // The sprite is loaded even without the Icon flag; the flag only decides whether it is
            // shown.
            m_Image.SetActive(displayFlags.HasFlag(Display.Icon));
            onLoadComplete.Call();
        });
    }

    public void ActivateMask(bool isActive, string text)
    {
        m_Mask.SetActive(isActive);
        m_Mask.SetText(text);
    }
}
