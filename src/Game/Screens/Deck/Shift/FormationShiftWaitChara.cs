/*
 * Turns a character record into a card of the waiting list and settles what the player may do with
 * it. FormationShiftWaitChara.SetUI puts the character into one state, keeps the id and CanSelect
 * for the drag and button handlers, and passes the look on to FormationShiftDragWaitChara. The
 * copy under the finger is filled through that same look component. A cell can be filled again for
 * another character, so SetUI sets each label and flag every time.
 */
namespace Velda;

/// <summary>A card of the waiting list: gray for who is in the team, on an expedition or gone.</summary>
public class FormationShiftWaitChara : ScrollItemBehaviour
{
    [SceneField] FormationShiftDragWaitChara mLook = null!;
    [SceneField] SceneNode mPartyTextUI = null!;
    [SceneField] SceneNode mExpeditionTextUI = null!;

    public uint CharaId { get; private set; }

    /// <summary>The card may be dragged into the team.</summary>
    public bool CanSelect { get; private set; }

    public UIButtonEvent Button => GetComponent<UIButtonEvent>()!;
    /// <summary>
    /// Made on first use and then kept. The lambda reads CanSelect when it is called, so one drag
    /// object serves whichever character the cell shows.
    /// </summary>
    public MemberDrag Drag => field ??= new(Button, Vector2.UnitY, () => CanSelect);

    public void SetUI(CharaDataWithMst chara, TARGET_STATUS_TYPE statusType, bool isInTeam)
    {
        // The states exclude one another in this order: gone, away, in the team. A member on an
        // expedition therefore shows only the expedition label.
        var hasLeft = chara.ReleaseFlag == IS_RELEASE_FLAG.LEAVE;
        var isAway = !hasLeft && chara.IsExpedition;
        var isEntered = !hasLeft && !isAway && isInTeam;
        (CharaId, CanSelect) = (chara.CharaId, !hasLeft && !isAway && !isEntered);
        mLook.SetUI(chara, statusType, CanSelect);
        mPartyTextUI.SetActive(isEntered);
        mExpeditionTextUI.SetActive(isAway);
        // A card on an expedition can still be pressed, though not dragged; a team member's card
        // only once the tutorial has ended.
        Button.SetEnableCollider(!hasLeft && (!isEntered || MngTutorialData.IsEnd));
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused) Drag.Cancel();
    }
}

/// <summary>How a waiting character looks, in the list and under the finger.</summary>
public class FormationShiftDragWaitChara : SceneComponent
{
    const CardUI.Display CardParts =
        CardUI.Display.All & ~(CardUI.Display.Lock | CardUI.Display.Luck | CardUI.Display.SelectToggleIcon | CardUI.Display.New);

    [SceneField] SmallCardUI mCard = null!;
    [SceneField] Label mNameLabel = null!;
    [SceneField] MemberStatus mStatus = new();

    public void SetUI(CharaDataWithMst chara, TARGET_STATUS_TYPE statusType, bool isFree)
    {
        mNameLabel.SetText(chara.CharaName);
        mStatus.Show(chara, statusType);
        // Without card data only the picture is switched off; the name and status above are still
        // filled.
        mCard.SetActive(chara.ToCardData() != null);
        if (chara.ToCardData() is not { } card) return;
        mCard.SetUI(card, chara.CharaId, CardParts, CardUI.MultipleCardType.OnlyChara, () =>
        {
            mCard.SetCardGrayout(!isFree);
            mCard.SetEquipSetAttributeIcon(chara.WeaponType, chara.GetWeaponAttributeType(), isFree && chara.IsEquipFullSet());
        });
    }
}
