namespace Velda;

/// <summary>
/// What lists may ask of the picture of a spirit card, whatever its kind. A kind overrides what it has; the rest does nothing.
/// </summary>
public abstract class CardUI : CachableSceneComponent
{
    /// <summary>What the picture shows, as far as the card has it.</summary>
    [Flags]
    public enum Display
    {
        None = 0,
        IconBG = 1,
        Icon = 2,
        Rarity = 4,
        Frame = 8,
        Lock = 16,
        Luck = 32,

        /// <summary>Where the card is in use, or that it is chosen.</summary>
        SelectToggleIcon = 64,
        WeaponAttribute = 128,
        New = 256,
        All = 65535,
    }

    /// <summary>Which character's picture shows of a card that has several.</summary>
    public enum MultipleCardType : byte
    {
        None = 0,
        MainChara = 1,
        EquipChara = 2,
        OnlyChara = 4,
        All = 255,
    }

    public bool IsGrayOut { get; protected set; }

    /// <param name="charaId">For <see cref="MultipleCardType.OnlyChara"/>; else 0.</param>
    public abstract void SetUI(CardDataWithMst cardData, uint charaId, Display displayFlags, MultipleCardType multiType, Action? onLoaded);

    /// <summary>Shows another card's picture in place of the card's own.</summary>
    public virtual void UpdateCardImage(CardDataWithMst cardData) { }

    /// <summary>An empty frame.</summary>
    public virtual void ResetFrame() { }

    public virtual void SetVisibleFrame(bool isVisible) { }
    public virtual void SetCharaIconVisible(bool isVisible) { }
    public virtual void SetRarityIconVisible(bool isVisible) { }
    public virtual void SetWeaponAttributeIconVisible(bool isVisible) { }
    public virtual void SetWeaponAttributeIcon(CardDataWithMst cardData, bool isLarge) { }
    public virtual void SetWeaponAttributeIcon(CharaDataWithMst charaData, bool isLarge) { }
    public virtual void SetLockIcon(bool isLocked) { }
    public virtual void SetNewVisible(bool isVisible) { }

    /// <param name="isChangeColorByMax">Whether the greatest luck shines.</param>
    public virtual void SetLuckVisible(uint luckNum, bool isVisible, bool isChangeColorByMax) { }

    // Where the card is in use, or that it is chosen: one of them at a time.

    public virtual bool IsEquiped => false;
    public virtual bool IsSelected => false;
    public virtual bool IsSupported => false;
    public virtual bool IsExpedition => false;
    public virtual bool IsChecked => false;
    public virtual bool IsFormationed => false;

    public virtual void SetEquipedVisible(bool isVisible) { }
    public virtual void SetSelectedVisible(bool isVisible) { }
    public virtual void SetSupportedVisible(bool isVisible) { }
    public virtual void SetExpeditionVisible(bool isVisible) { }
    public virtual void SetFormationedVisible(bool isVisible) { }

    /// <param name="labelValue">The place among the chosen cards; 0 leaves the number as it is.</param>
    public virtual void SetCheckedVisible(bool isVisible, int labelValue) { }

    // What a combination would bring.

    public virtual bool IsAwaked => false;
    public virtual bool IsLimited => false;
    public virtual bool IsCombineed => false;

    public virtual void SetAwakeVisible(bool isVisible) { }
    public virtual void SetLimitVisible(bool isVisible) { }
    public virtual void SetCombineVisible(bool isVisible) { }
    public virtual void SetInvalidCombineVisible(bool isVisible) { }

    public virtual void SetCardGrayout(bool isGrayOut) { }
    public virtual UIButtonEvent? GetButton() => null;
}
