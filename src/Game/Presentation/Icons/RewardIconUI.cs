/*
 * Finds the picture for a reward's type and id and shows it on one of two widgets: the small card
 * for cards, the item icon for the rest. SetUI stores the type, and the later calls for flags,
 * rarity, newness and greying pick their widget by it, so SetUI has to come first. Characters,
 * voices and costumes are traced through their tables to a face. Whatever has no row there falls
 * through to the general lookup, which ends in a bag if no sprite is found.
 */
using static Velda.AtlasConst.CommonUI;
using Icon = UI.Icon;

namespace Velda;

/// <summary>The picture of a reward: a small card for spirits, an item icon for all else.</summary>
public class RewardIconUI : CachableSceneComponent
{
    /// <summary>The parts of both pictures; the one that shows takes the flags as its own.</summary>
    [Flags]
    public enum Display
    {
        None = 0,
        /// <summary>
        /// Each bit has one meaning on a card and another on an item: 8 is the frame of a card but
        /// the new mark of an item. The numbers are cast directly to CardUI.Display and
        /// ItemIconUI.Display, so they have to agree with those.
        /// </summary>
        Card_IconBG = 1, Item_IconBG = 1,
        Card_Icon = 2, Item_Icon = 2,
        Card_Rarity = 4, Item_Rarity = 4,
        Card_Frame = 8, Item_NewIcon = 8,
        Card_Lock = 16, Item_Lock = 16,
        Card_Luck = 32, Item_Mask = 32,
        Card_SelectToggleIcon = 64, Item_Rank = 64,
        Card_WeaponAttribute = 128, Item_Amount = 128,
        Card_NewIcon = 256, Item_Mind = 256,
        Item_AttributeIcon = 512,
        Item_IconBGRecipe = 1024,
        /// <summary>
        /// Sets the sixteen lowest bits, more than have names here.
        /// </summary>
        Card_All = 65535, Item_All = 65535,
    }

    /// <summary>
    /// 65535 without 32 leaves 65503: each part of the card but the luck.
    /// </summary>
    const Display CardReward = Display.Card_All & ~Display.Card_Luck;

    [SceneField] ItemIconUI m_ItemIcon = null!;
    [SceneField] SmallCardUI m_SpiritIcon = null!;

    REWARD_TYPE m_CurrentRewardType;

    bool IsCard => m_CurrentRewardType == REWARD_TYPE.CARD;

    public RARITY GetRarity() => IsCard ? m_SpiritIcon.Rarity : m_ItemIcon.Rarity;
    public string GetAttributeSpriteName() => IsCard ? m_SpiritIcon.AttributeSpriteName : m_ItemIcon.AttributeSpriteName;
    public MIND_SCALE_TYPE GetMind() => IsCard ? MIND_SCALE_TYPE.NONE : m_ItemIcon.Mind;

    /// <param name="onLoaded">Also called when there is nothing to show.</param>
    public void SetUI(REWARD_TYPE rewardType, uint id, uint amount, Action? onLoaded)
    {
        // Stored first, because IsCard reads it in the next lines and ShowThing reads it further
        // on.
        m_CurrentRewardType = rewardType;
        m_ItemIcon.SetActive(!IsCard);
        m_SpiritIcon.SetActive(IsCard);
        // The reward has a button of its own.
        m_ItemIcon.EnabledButton(false);
        m_SpiritIcon.EnabledButton(false);
        switch (rewardType)
        {
            case REWARD_TYPE.CARD:
                ShowCard(CardMstTable.FindRow(id), onLoaded);
                break;
            // The row is looked up in the guard, so an id without a face doesn't stop here but
            // goes on to the default case.
            case REWARD_TYPE.CHARACTER when CharaImageMstTable.FindRow(id) is { } face:
                ShowFace(face, onLoaded);
                break;
            // Two steps: the voice's row gives a CharaId, and that gives the face. An unknown
            // voice looks for 0 and, if there is no such row, goes to the default case.
            case REWARD_TYPE.VOICE when CharaImageMstTable.FindRow(VoiceMstTable.FindRow(id)?.CharaId ?? 0) is { } speaker:
                ShowFace(speaker, onLoaded);
                break;
            case REWARD_TYPE.COSTUME when CharaImageMstTable.FindRow(CharaCostumeMstTable.FindRow(id)?.CharaId ?? 0) is { } wearer:
                ShowFace(wearer, onLoaded);
                break;
            case REWARD_TYPE.PHANTOM_POINT:
                // The amount isn't passed on; ShowPicture draws with 0, as it does for faces.
                ShowPicture(ATLAS_NAME, shop_icon_phantom_point, ItemIconUI.IconDisplay, onLoaded);
                break;
            case REWARD_TYPE.RECIPE:
                // The picture is looked up by the row's EquipId, not by the recipe's own id.
                ShowThing(Icon.Type.Recipe, RecipeMstTable.FindRow(id)?.EquipId ?? 0, amount, onLoaded);
                break;
            default:
                ShowThing(Icon.GetType(rewardType), id, amount, onLoaded);
                break;
        }
    }

    /// <summary>An icon that no reward stands behind, such as a shop's own for a set.</summary>
    public void SetUI(string atlasName, string spriteName, Action? onLoaded)
    {
        // Sets the type to NONE and brings the item icon forward. It gets no callback, so onLoaded
        // is tied to the picture set next.
        SetUI(REWARD_TYPE.NONE, 0, 0, null);
        ShowPicture(atlasName, spriteName, ItemIconUI.IconDisplay, onLoaded);
    }

    /// <summary>
    /// The two widgets have different enum types, so both go through int to give the conditional
    /// one type.
    /// </summary>
    public Display GetDisplayFlags() => (Display)(IsCard ? (int)m_SpiritIcon.GetDisplayFlags() : (int)m_ItemIcon.GetDisplayFlags());

    public void SetDisplayFlags(Display displayFlags)
    {
        if (IsCard) m_SpiritIcon.SetDisplayFlags((CardUI.Display)displayFlags);
        else m_ItemIcon.SetDisplayFlags((ItemIconUI.Display)displayFlags);
    }

    public void SetRarityEffect(RARITY rarity, bool isActive)
    {
        if (IsCard) m_SpiritIcon.SetRarityEffect(rarity, isActive);
        else m_ItemIcon.SetRarityEffect(rarity, isActive);
    }

    public void SetNew(bool isNew, bool rayoutTop)
    {
        if (IsCard) m_SpiritIcon.SetNew(isNew);
        else m_ItemIcon.SetNew(isNew, rayoutTop);
    }

    /// <summary>For rewards that can't be had any more.</summary>
    public void SetGrayout(bool isGrayOut)
    {
        if (IsCard) m_SpiritIcon.SetCardGrayout(isGrayOut);
        else m_ItemIcon.SetGrayout(isGrayOut);
    }

    public void ReleaseIcon()
    {
        // Both are released whatever the present type is, since the hidden one may still hold a
        // picture from an earlier reward.
        m_ItemIcon.ReleaseIcon();
        m_SpiritIcon.ReleaseIcon();
    }

    /// <summary>What has no picture of its own, or isn't known yet, shows a bag.</summary>
    void ShowThing(Icon.Type type, uint id, uint amount, Action? onLoaded)
    {
        // NONE is exempt, so that an icon without a reward isn't given the bag.
        var isMissing = m_CurrentRewardType != REWARD_TYPE.NONE && string.IsNullOrEmpty(Icon.Find(type, id).Sprite);
        if (isMissing) ShowPicture(ATLAS_NAME, dummy_icon_item, ItemIconUI.Display.Icon, onLoaded);
        else m_ItemIcon.SetUI(type, id, amount, ItemIconUI.Display.None, onLoaded);
    }

    void ShowFace(CharaImageMst face, Action? onLoaded) =>
        ShowPicture(face.RaceSubAtlasName, face.RaceSubSpriteName, ItemIconUI.ProfileIconDisplay, onLoaded);

    void ShowPicture(string atlasName, string spriteName, ItemIconUI.Display displayFlags, Action? onLoaded) =>
        m_ItemIcon.SetUI(RARITY.NONE, atlasName, spriteName, amount: 0, isNew: false, displayFlags, onLoaded);

    void ShowCard(CardMst? card, Action? onLoaded)
    {
        // SetUI chose the widget by type alone; here the row decides, so an unknown card id brings
        // the item icon forward instead.
        m_SpiritIcon.SetActive(card != null);
        m_ItemIcon.SetActive(card == null);
        if (card == null) ShowThing(Icon.Type.None, 0, 0, onLoaded);
        else m_SpiritIcon.SetUI(new CardDataWithMst(card), 0, (CardUI.Display)CardReward, CardUI.MultipleCardType.MainChara, onLoaded);
    }
}
