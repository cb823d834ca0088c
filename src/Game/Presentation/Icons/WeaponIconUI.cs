/*
 * Sets a weapon mark from the common atlas by sprite name; the other SetIcon overloads first turn
 * a character, a card or an attribute into that name. Only the one for characters also loads the
 * equipment set effect.
 */
namespace Velda;

/// <summary>The mark of a weapon in the colour of its attribute, with the light of a full set of equipment.</summary>
public class WeaponIconUI
{
    [SceneField] SpriteWidget? mAttributeIconUI;
    [SceneField] AttributeIconEffect? mAttributeIconEffect;

    public void SetIcon(string spriteName) =>
        mAttributeIconUI.SetAtlasSprite(AtlasConst.CommonUI.ATLAS_NAME, spriteName, snap: false, null);

    public void SetIcon(CharaDataWithMst charaData, bool isLarge = false)
    {
        SetIcon(isLarge ? charaData.GetAttirbuteIconSpriteNameLarge() : charaData.GetAttributeIconSpriteName(containsAttributeType: true));
        // The effect is optional, and without it the mark alone is set. The attribute type is
        // given in the callback, so it is applied only when the load reports back.
        if (mAttributeIconEffect == null) return;
        mAttributeIconEffect.LoadEquipSetEffect(_ => mAttributeIconEffect.SetAttributeType((int)charaData.GetWeaponAttributeType()));
    }

    /// <summary>
    /// Changes the mark only and leaves the effect as it was.
    /// </summary>
    public void SetIcon(CardDataWithMst cardData, bool isLarge = false) =>
        SetIcon(isLarge ? cardData.ToAttributeIconSpriteNameLarge() : cardData.ToAttributeIconSpriteName(ATTRIBUTE_TYPE.NONE));

    public void SetIcon(ATTRIBUTE_TYPE attributeType) => SetIcon(attributeType.ToSpriteName());

    public void SetActive(bool isActive) => mAttributeIconUI.SetActive(isActive);

    public void SetEquipFullSetEffectVisible(bool isVisible) => mAttributeIconEffect.SetActive(isVisible);
}
