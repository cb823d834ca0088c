/*
 * Turns a kind of thing and its id into an atlas and a sprite name, and loads that picture into a
 * widget. GetType maps reward and consumption types onto Type, Find has fixed names for currencies
 * and asks the tables for the rest, and SetSprite hands the result to LoadSprite. A miss on the
 * way gives an empty pair, for which SetSprite loads nothing. Setup does the same for the
 * component's own widget.
 */
using Velda;

namespace UI;

/// <summary>The small picture of anything that the player can own, spend or receive.</summary>
public class Icon : CachableSceneComponent
{
    /// <summary>
    /// Character and Card have no arm in Find, so like None they yield no picture.
    /// </summary>
    public enum Type
    {
        None = 0,
        Money = 1,
        BillingPoint = 2,
        OrbPieces = 3,
        CrimsonPoint = 4,
        Character = 5,
        Card = 6,
        Equip = 7,
        Recipe = 8,
        Material = 9,
        Item = 10,
        Gift = 11,
        ItemShop = 12,
        Collection = 13,
        ProfileIcon = 14,
        TitleIcon = 15,
        ProofIcon = 16,
    }

    /// <summary>
    /// The four currencies share it under fixed sprite names, so Find ignores the id for them.
    /// </summary>
    const string CurrencyAtlas = "Item_01";

    [SceneField] SpriteWidget m_IconSprite = null!;

    /// <summary>
    /// A reward type without an arm becomes None, for which Find has no picture, so it ends as an
    /// empty pair and not as an exception.
    /// </summary>
    public static Type GetType(REWARD_TYPE rewardType) => rewardType switch
    {
        REWARD_TYPE.MONEY => Type.Money,
        REWARD_TYPE.BILLING_POINT => Type.BillingPoint,
        REWARD_TYPE.ORB_PIECES => Type.OrbPieces,
        REWARD_TYPE.CRIMSON_POINT => Type.CrimsonPoint,
        REWARD_TYPE.CHARACTER => Type.Character,
        REWARD_TYPE.CARD => Type.Card,
        REWARD_TYPE.EQUIP => Type.Equip,
        REWARD_TYPE.MATERIAL => Type.Material,
        REWARD_TYPE.ITEM => Type.Item,
        REWARD_TYPE.RECIPE => Type.Recipe,
        REWARD_TYPE.GIFT => Type.Gift,
        REWARD_TYPE.COLLECTION => Type.Collection,
        REWARD_TYPE.ICON => Type.ProfileIcon,
        REWARD_TYPE.TITLE => Type.TitleIcon,
        REWARD_TYPE.PROOF => Type.ProofIcon,
        _ => Type.None,
    };

    public static Type GetType(CONSUMPTION_TYPE consumptionType) => consumptionType switch
    {
        CONSUMPTION_TYPE.MONEY => Type.Money,
        CONSUMPTION_TYPE.BILLING_POINT => Type.BillingPoint,
        CONSUMPTION_TYPE.ORB_PIECES => Type.OrbPieces,
        CONSUMPTION_TYPE.CRIMSON_POINT => Type.CrimsonPoint,
        _ => Type.None,
    };

    /// <summary>The atlas and the sprite; both empty for what has no picture.</summary>
    /// <param name="id">For recipes, that of the equipment that they make.</param>
    public static (string Atlas, string Sprite) Find(Type type, uint id) => type switch
    {
        Type.Money => (CurrencyAtlas, "item_9900002"),
        Type.BillingPoint => (CurrencyAtlas, "item_9900001"),
        Type.OrbPieces => (CurrencyAtlas, "item_9900003"),
        Type.CrimsonPoint => (CurrencyAtlas, "item_9900006"),
        Type.Equip => EquipMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.Recipe => RecipeMstTable.Instance.Any(row => row.EquipId == id) ? Find(Type.Equip, id) : default,
        Type.Material => MaterialMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.Item => ItemMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.Gift => GiftMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.ItemShop => ShopLineupMstTable.Instance.FirstOrDefault(row => row.ShopLineupId == id) is { } row
            ? (row.IconAtlasName, row.IconSpriteName)
            : default,
        Type.Collection => CollectionMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.ProfileIcon => PlayerIconMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        Type.TitleIcon => PlayerTitleMstTable.FindRow(id) is { } row
            ? (AtlasConst.CommonUI.ATLAS_NAME, row.Rarity.ToPlayerTitleIconSpriteName())
            : default,
        Type.ProofIcon => ProofMstTable.FindRow(id) is { } row ? (row.IconAtlasName, row.IconSpriteName) : default,
        _ => default,
    };

    /// <summary>
    /// Zero gets a text as well: leaving it out is up to the caller.
    /// </summary>
    public static string ToAmountText(uint amount) => $"×{GroupedNumbers.Of(amount)}";

    /// <param name="onComplete">Called at once when there is nothing to show.</param>
    /// <returns>Ends the load; null when none is under way.</returns>
    public static IDisposable? SetSprite(SpriteWidget? sprite, Type type, uint id, Action? onComplete)
    {
        // A miss is a default tuple, whose strings are null, hence the IsNullOrEmpty checks. A
        // recipe is found only if some recipe row makes the equipment with this id.
        var (atlas, name) = Find(type, id);
        if (sprite != null && !string.IsNullOrEmpty(atlas) && !string.IsNullOrEmpty(name))
            return LoadSprite(sprite, atlas, name, onComplete);
        // A null widget ends here too, so a caller that waits for onComplete goes on with or
        // without a picture.
        onComplete.Call();
        return null;
    }

    /// <summary>
    /// A null reward becomes None with id 0 and goes the way of an unknown type: no load, and
    /// onComplete at once.
    /// </summary>
    public static IDisposable? SetRewardSprite(SpriteWidget? sprite, RewardData? rewardData, Action? onComplete) =>
        SetSprite(sprite, rewardData == null ? Type.None : GetType((REWARD_TYPE)rewardData.reward_type),
            rewardData?.detail_id ?? 0, onComplete);

    /// <summary>
    /// With a null widget onComplete is not called here; SetSprite reports that case itself before
    /// it gets this far.
    /// </summary>
    public static IDisposable? LoadSprite(SpriteWidget? sprite, string atlasName, string spriteName, Action? onComplete) =>
        sprite == null ? null : sprite.SetAtlasSprite(atlasName, spriteName, snap: false, onComplete);

    public void Setup(Type type, uint id, Action? onComplete)
    {
        // Hidden first, because the callback can run before SetSprite returns; hiding it
        // afterwards would undo the SetActive(true) below.
        m_IconSprite.SetActive(false);
        SetSprite(m_IconSprite, type, id, () =>
        {
            m_IconSprite.SetActive(true);
            onComplete.Call();
        });
    }
}
