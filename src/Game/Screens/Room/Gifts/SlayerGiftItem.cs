/*
 * Shows one gift as a cell and hands its touches to the list that filled it. The list remembers
 * which cell is lifted, so a cell reports moves and ends of drags without checking whether it was
 * lifted itself.
 */
namespace Velda;

/// <summary>One gift in the strip. A tap shows its details; a drag upwards lifts it, one sideways scrolls.</summary>
public class SlayerGiftItem : ScrollItemBehaviour
{
    const float WidestLiftDegrees = 70f;

    [SceneField] Label mCount = null!;
    [SceneField] ItemIconUI mIcon = null!;
    [SceneField] SceneNode mSelectedCursor = null!;
    [SceneField] UIButtonEvent mButton = null!;

    SlayerGiftItemList m_list = null!;

    public GiftDataWithMst Gift { get; private set; } = null!;

    public bool IsLifted { set => mSelectedCursor.SetActive(value); }

    public void SetUI(SlayerGiftItemList list, GiftDataWithMst gift, bool isNew)
    {
        (m_list, Gift) = (list, gift);
        mCount.SetText(SystemTextKey.Common_ItemAmount, gift.Amount);
        mIcon.SetUI(gift, isNew, ItemIconUI.ItemIconDisplay | ItemIconUI.Display.NewIcon | ItemIconUI.Display.Mind, null);
        mIcon.EnabledButton(false);
    }

    public void SetActiveEffect(bool isActive) => mIcon.SetRarityEffect(Gift.Rarity, isActive);

    protected override void OnWake()
    {
        mButton.mAskIfCanClick = static () => MngTutorialData.IsEnd;
        mButton.OnClick(() => m_list.Select(this));
        mButton.OnDragStarted += Lift;
        mButton.OnDraged += world => m_list.Drag(this, world);
        mButton.OnDragEnded += () => m_list.ForceEndDrag();
    }

    void Lift()
    {
        var contact = Pointer.Current!;
        // X before Y measures the angle from straight up: a move of (30, 40) gives about 37
        // degrees and lifts, (40, 10) gives about 76 and is left to the scrolling, and straight
        // down gives 180.
        if (float.RadiansToDegrees(MathF.Abs(MathF.Atan2(contact.TotalDelta.X, contact.TotalDelta.Y))) >= WidestLiftDegrees) return;

        m_list.BeginDrag(this);
        m_list.Drag(this, contact.WorldPosition.AsVector2());
    }
}
