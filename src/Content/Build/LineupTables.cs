/*
 * Replaces each chances marker in a page with HTML that lists what a gacha group gives and how
 * likely it is. FillIn finds the markers and their gachas, Describe takes the prizes from
 * GachaPools and puts the tables together, and the small helpers name and format them. Gachas and
 * cards are decoded at construction, the pools only when the first marker with a known group needs
 * them.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>Writes a gacha's chances into its page, where that says <c>&lt;chances group="1"&gt;</c>.</summary>
sealed partial class LineupTables(MasterSources sources)
{
    readonly GachaMstTable m_gachas = GachaMstTable.Decode(sources.Read(GachaMstTable.ASSET_PATH));
    readonly CardMstTable m_cards = CardMstTable.Decode(sources.Read(CardMstTable.ASSET_PATH));

    GachaPools Pools => field ??= PoolsOf(sources);

    public static GachaPools PoolsOf(MasterSources sources) => new(
        CardMstTable.Decode(sources.Read(CardMstTable.ASSET_PATH)), EquipMstTable.Decode(sources.Read(EquipMstTable.ASSET_PATH)),
        MaterialMstTable.Decode(sources.Read(MaterialMstTable.ASSET_PATH)), GiftMstTable.Decode(sources.Read(GiftMstTable.ASSET_PATH)),
        ItemMstTable.Decode(sources.Read(ItemMstTable.ASSET_PATH)));

    /// <param name="refuse">Hears what is wrong with the page.</param>
    public string FillIn(string page, Action<string> refuse) => Place().Replace(page, place =>
    {
        // Compared as text, so group="01" doesn't find group 1.
        var id = place.Groups["group"].Value;
        var group = m_gachas.FindAll(gacha => $"{gacha.GachaGroupId}" == id);
        if (group.Count > 0) return Describe(group);
        refuse($"there is no gacha of group {id}");
        return "";
    });

    string Describe(List<GachaMst> group)
    {
        // The first gacha stands for the whole group; the others only add the rarities they
        // promise. FillIn never passes an empty group.
        var prizes = Pools.PrizesOf(group[0]);
        var html = new StringBuilder("<h2>レア度ごとの割合</h2>\n").Append(Summary(prizes));

        // The last prize is taken as the least rare, so the order of PrizesOf matters, and an
        // empty list would throw. With prizes down to 3, promises of 3 and 5 give one more table,
        // for 5.
        var promises = group.SelectMany(static gacha => (RARITY[])[gacha.MinRarity, gacha.ChanceMinRarity]);
        foreach (var least in promises.Distinct().Where(least => least > prizes[^1].Rarity))
            html.Append($"<h2>★{(int)least}確定枠の割合</h2>\n").Append(Summary(Pools.PrizesOf(group[0], least)));

        // One kind with two different chances gets two sections under the same title.
        foreach (var lot in prizes.GroupBy(static prize => (Title: TitleOf(prize), prize.Percent)))
        {
            html.Append($"<h2>{lot.Key.Title}</h2>\n<p>どれも、{Percent(lot.Key.Percent, "0.000")}の割合であらわれます。</p>\n");
            html.Append(lot.First().Type == REWARD_TYPE.CARD
                ? $"<table>\n{string.Concat(lot.Select(CardRow))}</table>\n"
                : $"<p><small>{string.Join("、", lot.Select(static prize => prize.Name))}</small></p>\n");
        }

        return html.Append("<p><small>割合は、小数点第四位を四捨五入しています。</small></p>").ToString();
    }

    static string Summary(List<GachaPrize> prizes) => "<table>\n<tr><th>種類</th><th>割合</th></tr>\n" + string.Concat(prizes.GroupBy(TitleOf)
        .Select(static kind => $"<tr><td>{kind.Key}</td><td>{Percent(kind.Sum(static prize => prize.Percent), "0.###")}</td></tr>\n"))
            + "</table>\n";

    /// <summary>
    /// PageBuild looks for references after the page is filled in, so these thumbnails are
    /// delivered, or reported, like pictures written by hand. The path fits pages one folder below
    /// the root.
    /// </summary>
    string CardRow(GachaPrize card)
    {
        var picture = m_cards[card.Id].ThumbnailId[0];
        return $"""<tr><td><img src="../pictures/Card/Texture/Thumbnail/{picture}/{picture}" width="64" height="64"></td>"""
            + $"<td><b>{card.Name}</b></td></tr>\n";
    }

    static string TitleOf(GachaPrize prize) => $"★{(int)prize.Rarity}の" + prize.Type switch
    {
        REWARD_TYPE.CARD => "精霊",
        REWARD_TYPE.EQUIP => "装備",
        REWARD_TYPE.MATERIAL => "素材",
        REWARD_TYPE.GIFT => "贈り物",
        _ => "アイテム",
    };

    /// <summary>
    /// With "0.000" 12.5 becomes 12.500%, with "0.###" it stays 12.5%.
    /// </summary>
    static string Percent(double percent, string format) => percent.ToString(format, CultureInfo.InvariantCulture) + "%";

    [GeneratedRegex("""<chances group="(?<group>\d+)">""")]
    private static partial Regex Place();
}
