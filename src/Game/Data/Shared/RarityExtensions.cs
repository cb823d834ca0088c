/*
 * Turns a rarity into the sprite, texture or frame number that marks it. Two helpers carry most of
 * it: Numbered puts the rarity's number into a name, and Pick sorts the five rarities into three
 * steps. Both give an empty name outside RARE1 to RARE5, whereas the treasure boxes and small card
 * frames fall back to their lowest step.
 */
using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>How rarities are marked on the different kinds of things.</summary>
public static class RarityExtensions
{
    /// <summary>Lists ask for these while they scroll.</summary>
    static readonly Dictionary<RARITY, string> s_cardSprites =
        Enum.GetValues<RARITY>().ToDictionary(static rarity => rarity, static rarity => Numbered("spirit_icon_rarity", rarity));

    /// <summary>
    /// Read from the names made beforehand, so scrolling builds no strings; a value that the enum
    /// doesn't define gives an empty name.
    /// </summary>
    public static string ToCardSpriteName(this RARITY rarity) => s_cardSprites.GetValueOrDefault(rarity, "");
    public static string ToResultSpriteName(this RARITY rarity) => Numbered("result_icon_rarity", rarity);
    public static string ToItemSpriteName(this RARITY rarity) => Numbered("item_icon_rarity", rarity);

    public static string ToPlayerTitleSpriteName(this RARITY rarity) =>
        Pick(rarity, "", player_title_base_1, player_title_base_2, player_title_base_3);

    public static string ToPlayerTitleIconSpriteName(this RARITY rarity) =>
        Pick(rarity, "", player_title_icon_1, player_title_icon_2, player_title_icon_3);

    public static string ToTreasureBoxSpriteName(this RARITY rarity) => rarity switch
    {
        RARITY.RARE3 => treasurebox_icon_2,
        RARITY.RARE4 or RARITY.RARE5 => treasurebox_icon_3,
        _ => treasurebox_icon_1,
    };

    public static int ToSmallCardRarityFrameNo(this RARITY rarity) => rarity switch
    {
        RARITY.RARE3 => 1,
        RARITY.RARE4 or RARITY.RARE5 => 2,
        _ => 0,
    };

    /// <summary>
    /// The number goes in without a range check, so NONE also yields a texture name.
    /// </summary>
    public static string ToSmallCardFrameTextureName(this RARITY rarity) => $"Card_Frame_Rare{(int)rarity}";

    static string Numbered(string name, RARITY rarity) => rarity is >= RARITY.RARE1 and <= RARITY.RARE5 ? $"{name}_{(int)rarity}" : "";

    /// <summary>
    /// RARE2 gives low, RARE4 middle, and only RARE5 high.
    /// </summary>
    static string Pick(RARITY rarity, string none, string low, string middle, string high) => rarity switch
    {
        RARITY.RARE1 or RARITY.RARE2 => low,
        RARITY.RARE3 or RARITY.RARE4 => middle,
        RARITY.RARE5 => high,
        _ => none,
    };
}
