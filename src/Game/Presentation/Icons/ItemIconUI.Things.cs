/*
 * Takes things as an id, a master row or the player's own data, and boils them down to a Thing for
 * Show. Overloads for owned data unwrap it to its row, and those for rows pick out picture and
 * rarity; gifts and equipment build a richer Thing of their own. Show then clears the icon, loads
 * the picture and lets the display flags decide which fields appear.
 */
using Icon = UI.Icon;
using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>All kinds of things that the icon can show.</summary>
public partial class ItemIconUI
{
    /// <summary>Weapons and armour that have no such rank.</summary>
    const string UnknownRank = "―";

    /// <param name="id">For recipes, that of the equipment that they make.</param>
    /// <param name="addDisplayFlags">What to show besides the parts that are usual for the kind.</param>
    /// <param name="onLoaded">Also called, at once, when there is no such thing: nothing shows then.</param>
    public void SetUI(Icon.Type type, uint id, uint amount, Display addDisplayFlags, Action? onLoaded)
    {
        // Flags are only added, so a caller can't take a usual part away: a material starts at 7
        // (base, picture, rarity) and with Amount, 128, comes to 135.
        var flags = UsualDisplayOf(type) | addDisplayFlags;
        // Find also proves that the row exists, so the Require calls below don't meet an unknown
        // id. The pattern fails on a null Sprite as well as on an empty one.
        if (Icon.Find(type, id) is not { Sprite.Length: > 0 } picture)
        {
            // Clear also drops loads still under way, so an earlier picture can't turn up later.
            // It precedes the callback, which may already ask for another thing.
            Clear();
            onLoaded.Call();
            return;
        }
        switch (type)
        {
            // Both carry an equipment id and use the same row; a recipe differs by its flags,
            // which swap the base for parchment.
            case Icon.Type.Equip or Icon.Type.Recipe:
                SetUI(EquipMstTable.Require(id), rank: 0, isNew: false, isLock: false, amount, flags, onLoaded);
                break;
            case Icon.Type.Material:
                SetUI(MaterialMstTable.Require(id), amount, flags, onLoaded);
                break;
            case Icon.Type.Gift:
                SetUI(GiftMstTable.Require(id), amount, isNew: false, flags, onLoaded);
                break;
            default:
                // A title passes its rarity on, but its usual flags leave out the mark, which
                // shows only if the caller adds Display.Rarity.
                var rarity = type == Icon.Type.TitleIcon ? PlayerTitleMstTable.Require(id).Rarity : RARITY.NONE;
                SetUI(rarity, picture.Atlas, picture.Sprite, amount, isNew: false, flags, onLoaded);
                break;
        }
    }

    /// <summary>Any of the things in the player's bag.</summary>
    public void SetUI(IItemData data, Display displayFlags, Action? onLoaded)
    {
        // Gifts need their own overload for their Mind. What is neither item nor gift is drawn
        // from IItemData alone, without rank, lock or attribute.
        if (data is ItemDataWithMst item) SetUI(item, displayFlags, onLoaded);
        else if (data is GiftDataWithMst gift) SetUI(gift, isNew: false, displayFlags, onLoaded);
        else SetUI(data.Rarity, data.AtlasName, data.SpriteName, data.Amount, isNew: false, displayFlags, onLoaded);
    }

    public void SetUI(ItemMst data, uint amount, Display displayFlags, Action? onLoaded) =>
        SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount, isNew: false, displayFlags, onLoaded);

    public void SetUI(ItemDataWithMst data, Display displayFlags, Action? onLoaded) => SetUI(data.Mst, data.Amount, displayFlags, onLoaded);

    public void SetUI(MaterialMst data, uint amount, Display displayFlags, Action? onLoaded) =>
        SetUI(data.Rarity, data.IconAtlasName, data.IconSpriteName, amount, isNew: false, displayFlags, onLoaded);

    public void SetUI(MaterialDataWithMst data, Display displayFlags, Action? onLoaded) =>
        SetUI(data.Mst, data.Amount, displayFlags, onLoaded);

    /// <summary>Gifts always say which side of a heart they touch.</summary>
    public void SetUI(GiftMst data, uint amount, bool isNew, Display displayFlags, Action? onLoaded) =>
        Show(new Thing(data.IconAtlasName, data.IconSpriteName)
        {
            Rarity = data.Rarity,
            Amount = amount,
            IsNew = isNew,
            Mind = data.MindScaleType,
        }, displayFlags | Display.Mind, onLoaded);

    public void SetUI(GiftDataWithMst data, bool isNew, Display displayFlags, Action? onLoaded) =>
        SetUI(data.Mst, data.Amount, isNew, displayFlags, onLoaded);

    public void SetUI(CollectionMst data, uint amount, Display displayFlags, Action? onLoaded) =>
        SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount, isNew: false, displayFlags, onLoaded);

    public void SetUI(CollectionDataWithMst data, Display displayFlags, Action? onLoaded) =>
        SetUI(data.Mst, amount: 1, displayFlags, onLoaded);

    /// <summary>
    /// With an amount of 0 no count appears, even when Display.Amount is set.
    /// </summary>
    public void SetUI(ShopLineupBillingMst data, Display displayFlags, Action? onLoaded) =>
        SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount: 0, isNew: false, displayFlags, onLoaded);

    public void SetUI(PlayerIconMst data, uint amount, Display displayFlags, Action? onLoaded) =>
        SetUI(RARITY.NONE, data.IconAtlasName, data.IconSpriteName, amount, isNew: false, displayFlags, onLoaded);

    /// <summary>
    /// Leaves Rank empty, Attribute null and Base at the common one, so flags for rank or attribute
    /// show nothing here.
    /// </summary>
    public void SetUI(
        RARITY rarity, string atlasName, string spriteName, uint amount, bool isNew, Display displayFlags, Action? onLoaded) =>
        Show(new Thing(atlasName, spriteName) { Rarity = rarity, Amount = amount, IsNew = isNew }, displayFlags, onLoaded);

    public void SetUI(EquipDataWithMst data, uint amount, Display displayFlags, Action? onLoaded) =>
        SetUI(data.Mst, data.Rank, data.IsNew, data.IsLocked, amount, displayFlags, onLoaded);

    /// <summary>
    /// HasRank decides on rank and attribute together: without it neither shows. With it, a rank
    /// that finds no row reads as UnknownRank. The base comes from the row, unless the recipe flag
    /// overrides it.
    /// </summary>
    public void SetUI(EquipMst data, uint rank, bool isNew, bool isLock, uint amount, Display displayFlags, Action? onLoaded)
    {
        Show(new Thing(data.IconAtlasName, data.IconSpriteName)
        {
            Rarity = data.Rarity,
            Amount = amount,
            IsNew = isNew,
            IsLocked = isLock,
            Rank = data.HasRank ? LevelupEquipMstTable.FindRow(rank)?.Capital ?? UnknownRank : "",
            Attribute = data.HasRank ? data.AttributeType : null,
            Base = (data.IconBackAtlasName, data.IconBackSpriteName),
        }, displayFlags, onLoaded);
    }

    /// <summary>
    /// Character and Card fall to the last arm beside materials, items and gifts, but without a
    /// picture they are cleared before the flags matter.
    /// </summary>
    static Display UsualDisplayOf(Icon.Type type) => type switch
    {
        Icon.Type.Equip => EquipIconDisplay,
        Icon.Type.Recipe => RecipeIconDisplay,
        Icon.Type.TitleIcon => TitleIconDisplay,
        Icon.Type.ProfileIcon => ProfileIconDisplay,
        Icon.Type.Money or Icon.Type.BillingPoint or Icon.Type.OrbPieces or Icon.Type.CrimsonPoint or Icon.Type.ItemShop
            or Icon.Type.Collection => IconDisplay,
        _ => ItemIconDisplay,
    };

    /// <summary>All that can be said of a thing; how much of it shows is up to the display flags.</summary>
    readonly record struct Thing(string Atlas, string Sprite)
    {
        /// <summary>
        /// Has to go through the constructor: default(Thing) would skip the initializers and leave
        /// Rank null, which ShowText doesn't take for empty.
        /// </summary>
        public static readonly Thing Nothing = new("", "");

        public RARITY Rarity { get; init; }
        public uint Amount { get; init; }
        public bool IsNew { get; init; }
        public bool IsLocked { get; init; }
        public MIND_SCALE_TYPE Mind { get; init; }
        public string Rank { get; init; } = "";
        public ATTRIBUTE_TYPE? Attribute { get; init; }
        public (string Atlas, string Sprite) Base { get; init; } = (ATLAS_NAME, common_item_base);
    }
}
