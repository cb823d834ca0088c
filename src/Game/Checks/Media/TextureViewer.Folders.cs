/*
 * Catalogues the pictures that the viewer can show, folder by folder. Each SubItemData joins a
 * caption and a path format to a function that lists the names, drawn from the master tables, the
 * slayers' ids or the asset bundles. PathOf turns a name into a loadable path, and BackgroundOf
 * finds what belongs behind it, which only cards and character introductions can have.
 */
using static Velda.TextureLoader;

namespace Velda.DebugCheck;

// Which pictures there are.
public partial class TextureViewer
{
    /// <summary>
    /// The name fills both places, because each picture lies in a folder of its own name: abc gives
    /// WorldMap/Texture/Individually/abc/abc.
    /// </summary>
    const string PathWorldMap = "WorldMap/Texture/Individually/{0}/{0}", BackdropFolder = "textures/bg/";

    public enum SubType
    {
        Card, TexBanner, TexBG, TexMask, TexProlog, TexTips, TexWorldMap, CharaIntro,
        SlayerCommon, SlayerJudgementArrow, SlayerJudgementPetro, AdvBG, AdvChara, AdvOnPicture,
    }

    /// <param name="Id">Of the row that names the picture, where the background depends on it.</param>
    public sealed record FileData(string Name, uint Id = 0);

    /// <summary>A folder: its caption, the path of a picture with {0} for its name, and the pictures.</summary>
    public sealed record SubItemData(SubType SubItem, string Name, string PathFormat, Func<IEnumerable<FileData>> Files)
    {
        /// <summary>
        /// For folders where the name is enough; Id stays 0. The names are still fetched only when
        /// Files is called. The compiler picks between the two constructors by what the lambda
        /// returns.
        /// </summary>
        public SubItemData(SubType type, string name, string pathFormat, Func<IEnumerable<string>> names)
            : this(type, name, pathFormat, () => names().Select(static file => new FileData(file))) { }

        /// <summary>
        /// For the arrow folder, 1007 gives Slayer/Judgment/60020004/1007/1007.
        /// </summary>
        public string PathOf(string file) => string.Format(PathFormat, file);
    }

    /// <summary>
    /// Files are given as functions, so building this array reads no table; a table is read when
    /// its folder is asked for. Cards alone pass the row's id, since BackgroundOf looks the card up
    /// by it. The common slayer folder yields three names for each slayer: 1007 gives 1007_1,
    /// 1007_2 and 1007_3_0. A new SubType needs an entry here to have any pictures.
    /// </summary>
    static readonly SubItemData[] mSubItemDataArr =
    [
        new(SubType.Card, "カード", PATH_CARD, static () => CardMstTable.Instance.Select(static row => new FileData(row.ImageId, row.CardId))),
        new(SubType.TexBanner, "テクスチャ（バナー）", PATH_EVENT_BANNER,
            static () => EventMstTable.Instance.Select(static row => row.BannerTextureName)),
        new(SubType.TexBG, "テクスチャ（背景）", PATH_BG, static () => Backdrops),
        new(SubType.TexMask, "テクスチャ（マスク）", PATH_COMMON_SPIRIT_BURST_EFFECT, static () => SlayerIds),
        // The prologue's film is made of the title's pictures.
        new(SubType.TexProlog, "テクスチャ（プロローグ）", PATH_BG, static () => Backdrops.Where(static name => name.StartsWith("bg_title_"))),
        new(SubType.TexTips, "テクスチャ（Tips）", PATH_TIPS_TEXTURE, static () => TipsMstTable.Instance!.Select(static row => row.Image)),
        new(SubType.TexWorldMap, "テクスチャ（ワールドマップ）", PathWorldMap,
            static () => WorldMapCellMstTable.Instance.Select(static row => Path.GetFileNameWithoutExtension(row.TexturePath))),
        new(SubType.CharaIntro, "キャラ紹介", PATH_DL_UI_TEXTURE,
            static () => TutorialLoadTextureMstTable.Instance!.Select(static row => row.TextureName)),
        new(SubType.SlayerCommon, "スレイヤー（汎用）", "Slayer/Common/Individually/{0}/{0}",
            static () => CharaMstTable.Instance.SelectMany(
                static row => new[] { $"{row.CharaId}_1", $"{row.CharaId}_2", $"{row.CharaId}_3_0" })),
        new(SubType.SlayerJudgementArrow, "スレイヤー（ジャッジメント：弓）", "Slayer/Judgment/60020004/{0}/{0}", static () => SlayerIds),
        new(SubType.SlayerJudgementPetro, "スレイヤー（ジャッジメント：石化）", "Slayer/Judgment/60020005/{0}/{0}", static () => SlayerIds),
        new(SubType.AdvBG, "Adv背景", PATH_ADV_BACKGROUND, static () => AdvBgInfoMstTable.Instance.Select(static row => row.TextureName)),
        new(SubType.AdvChara, "Advキャラ", PATH_ADV_CHARACTER,
            static () => Puppet2dCharacterMstTable.Instance.Select(static row => row.FileName)),
        new(SubType.AdvOnPicture, "Adv一枚絵", PATH_ADV_ONEPICTURE,
            static () => AdvOnePictureInfoMstTable.Instance.Select(static row => row.TextureName)),
    ];

    /// <summary>
    /// The ids as text, since these folders name their pictures after the slayer's id.
    /// </summary>
    static IEnumerable<string> SlayerIds => CheckFigures.Slayers.Select(static row => $"{row.CharaId}");

    /// <summary>
    /// No table is used for these: the names come from the bundles under BackdropFolder, cut down
    /// to the bare file name and sorted. A bundle textures/bg/bg_title_01.ab would give
    /// bg_title_01, which the prologue's folder would then keep by its prefix.
    /// </summary>
    static IEnumerable<string> Backdrops => AssetBundleManager.GetAllAssetBundles().Where(static name => name.StartsWith(BackdropFolder))
        .Select(static name => Path.GetFileNameWithoutExtension(name)).Order();

    /// <summary>The path of the picture that belongs behind a file's; null for none.</summary>
    static string? BackgroundOf(SubType type, FileData file) => type switch
    {
        SubType.CharaIntro => string.Format(PATH_DL_UI_TEXTURE, "DlTextures_Bg"),
        SubType.Card when CardMstTable.Require(file.Id).ImageBgId is { Length: > 0 } name => string.Format(PATH_CARD_BACKGROUND, name),
        _ => null,
    };
}
