/*
 * Shows a panel with the name, text, amount and icon of the gift it is handed; a click or a
 * finished drag on the cancel button hides it again.
 */
namespace Velda;

/// <summary>Describes a gift, until the next touch.</summary>
public class SlayerGiftDetail : SceneComponent
{
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Detail = null!;
    [SceneField] Label m_Count = null!;
    [SceneField] ItemIconUI m_Icon = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;

    public void Begin(GiftDataWithMst gift)
    {
        Node.SetActive(true);
        (m_Name.Text, m_Detail.Text) = (gift.ItemName, gift.ItemDetail);
        m_Count.SetText(SystemTextKey.Common_ItemAmount, gift.Amount);
        m_Icon.SetUI(gift, isNew: false, ItemIconUI.ItemIconDisplay | ItemIconUI.Display.Mind, null);
        m_Icon.EnabledButton(false);
    }

    protected override void OnWake()
    {
        m_CancelButton.GetComponent<BackButton>().OnClick(Hide);
        // A touch that turns into a drag need not end in a click, so its end hides the panel too.
        m_CancelButton.OnDragEnded += Hide;
    }

    void Hide() => Node.SetActive(false);
}
