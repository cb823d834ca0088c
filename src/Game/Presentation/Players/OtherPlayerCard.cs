using Common;

namespace Velda;

/// <summary>The card of another player's leader, with its luck and the mark of the leader's weapon.</summary>
public class OtherPlayerCard : SceneComponent
{
    [SceneField] SmallCardUI m_Card = null!;

    /// <summary>None while the card is unknown to this version of the game, and hidden.</summary>
    public CardDataWithMst? Data { get; private set; }

    public UIButtonEvent Button => m_Card.GetButton();

    public void SetUI(uint cardId, uint luck, uint weaponId)
    {
        Data = CardMstTable.FindRow(cardId) is { } row ? new CardDataWithMst(row) : null;
        Node.SetActive(Data != null);
        if (Data == null) return;
        m_Card.SetUI(Data, 0, CardUI.Display.All, CardUI.MultipleCardType.MainChara, () =>
        {
            m_Card.SetLuckVisible(luck, isVisible: true, isChangeColorByMax: false);
            if (EquipMstTable.FindRow(weaponId) is { } weapon) m_Card.SetEquipSetAttributeIcon(weapon.WeaponType, weapon.AttributeType, true);
        });
    }
}
