/*
 * Works out the names of the bundles that hold the pictures of given cards and costumes, or of
 * what the player has; nothing is fetched here. Rows of the master tables or of the player's data
 * become picture paths through PicturesOf and PictureOf, with an empty path where a picture is
 * missing. BundlesOf drops those and turns the rest into bundle names. The sequences are lazy, so
 * the tables are read only when BundlesOf walks them.
 */
namespace Velda;

/// <summary>What of the player's own things is meant.</summary>
public enum NeedDLType
{
    CARD = 0,
    COSTUM = 1,
    EVENT = 2,
    ALL = 3,
}

// Which bundles hold the pictures of cards, costumes and events.
public static partial class DataDownLoadUtil
{
    /// <summary>
    /// The name fills both places: c01 gives Armat/Costume/c01/c01, and its bundle is named after
    /// the folder, armat/costume/c01 with the extension.
    /// </summary>
    const string CostumePath = "Armat/Costume/{0}/{0}";

    /// <summary>
    /// Walks the table and not the ids, so an id without a row adds nothing.
    /// </summary>
    public static string[] GetCardDataNeedDLFile(uint[] cardid) =>
        BundlesOf(CardMstTable.Instance.Where(card => cardid.Contains(card.CardId)).SelectMany(PicturesOf));

    public static string[] GetCharaCostumDataNeedDLFile(uint[] costumid) =>
        BundlesOf(CharaCostumeMstTable.Instance.Where(costume => costumid.Contains(costume.CharaCostumeId)).Select(PictureOf));

    /// <summary>For everything that the player owns or can see.</summary>
    public static string[] GetUserDataNeedDLFile(NeedDLType type)
    {
        IEnumerable<string> pictures = [];
        // Cards in hand bring all their thumbnails, those of the album only the first. Paths that
        // come from both are merged in BundlesOf.
        if (type is NeedDLType.CARD or NeedDLType.ALL)
            pictures = pictures.Concat(MngCardData.List.SelectMany(static card => PicturesOf(card.CardMst, card.CardMst.ThumbnailId)))
                .Concat(AlbumPictures());
        if (type is NeedDLType.COSTUM or NeedDLType.ALL) pictures = pictures.Concat(CostumePictures());
        // Leaves out only events that are closed and whose display has ended as well.
        if (type is NeedDLType.EVENT or NeedDLType.ALL)
            pictures = pictures.Concat(MngEventData.List.Where(static held => held.IsOpen || !held.IsDispEnd).SelectMany(PicturesOf));
        return BundlesOf(pictures);
    }

    /// <summary>
    /// Entries whose card has no row are sorted out before the row is read.
    /// </summary>
    static IEnumerable<string> AlbumPictures() =>
        from detail in MngCharaData.DetailList
        from entry in detail.card_album_data
        where CardMstTable.Instance.TryGetValue(entry.card_id, out _)
        from picture in PicturesOf(CardMstTable.Instance[entry.card_id])
        select picture;

    static IEnumerable<string> CostumePictures() =>
        from detail in MngCharaData.DetailList
        from entry in detail.chara_costume_data
        where CharaCostumeMstTable.Instance.TryGetValue(entry.chara_costume_id, out _)
        select PictureOf(CharaCostumeMstTable.Instance[entry.chara_costume_id]);

    static IEnumerable<string> PicturesOf(CardMst card) => PicturesOf(card, card.ThumbnailId.Take(1));

    static IEnumerable<string> PicturesOf(CardMst card, IEnumerable<string> thumbnails)
    {
        yield return PathTo(TextureLoader.PATH_CARD, card.ImageId);
        yield return PathTo(TextureLoader.PATH_CARD_BACKGROUND, card.ImageBgId);
        if (card.Rarity <= RARITY.RARE2) yield return PathTo(TextureLoader.PATH_CARD_ALPHA, card.ImageId);
        foreach (var thumbnail in thumbnails) yield return PathTo(TextureLoader.PATH_THUMBNAIL, thumbnail);
        yield return PathTo(TextureLoader.PATH_SUPPORT_THUMBNAIL, card.SupportImageId);
        // A LogoId of 0 skips the search, and an id without a row adds no path.
        if (card.LogoId != 0 && LogoMstTable.Instance.FirstOrDefault(row => row.LogoId == card.LogoId) is { } logo)
            yield return PathTo(TextureLoader.PATH_CHARA_LOGO, logo.ImageId);
    }

    static IEnumerable<string> PicturesOf(EventDataWithMst held) =>
    [
        PathTo(TextureLoader.PATH_EVENT_BANNER, held.BannerTextureName),
        PathTo(TextureLoader.PATH_EVENT_RACE_LIST, held.RaceListTextureName),
        PathTo(TextureLoader.PATH_EVENT_TOP, held.TopTextureName),
    ];

    static string PictureOf(CharaCostumeMst costume) => PathTo(CostumePath, costume.CostumeTextureName);

    /// <summary>Empty for a thing without such a picture.</summary>
    static string PathTo(string format, string name) => string.IsNullOrEmpty(name) ? "" : string.Format(format, name);

    /// <summary>
    /// Empty paths have to go first, since the preparation would make a bundle name of nothing but
    /// the extension from them.
    /// </summary>
    static string[] BundlesOf(IEnumerable<string> pictures) =>
        DownLoadAssetBundleNamePrepare([.. pictures.Where(static path => path != "").Distinct()])!;
}
