using Common;

namespace Velda;

/// <summary>The card of another player's leader, with its luck and the mark of the leader's weapon.</summary>
public class OtherPlayerCard : SceneComponent
{
    /// <summary>None while the card is unknown to this version of the game, and hidden.</summary>
    public CardDataWithMst? Data { get; private set; }

    public UIButtonEvent Button => Card.GetButton();

    SmallCardUI Card => GetComponent<SmallCardUI>()!;

    public void SetUI(uint cardId, uint luck, uint weaponId)
    {
        Data = CardMstTable.FindRow(cardId) is { } row ? new CardDataWithMst(row) : null;
        Node.SetActive(Data != null);
        if (Data == null) return;
        Card.SetUI(Data, 0, CardUI.Display.All, CardUI.MultipleCardType.MainChara, () =>
        {
            Card.SetLuckVisible(luck, isVisible: true, isChangeColorByMax: false);
            if (EquipMstTable.FindRow(weaponId) is { } weapon) Card.SetEquipSetAttributeIcon(weapon.WeaponType, weapon.AttributeType, true);
        });
    }
}
