/*
 * Turns an id or name into an asset path and has Loader fetch the picture from its bundle. The
 * Load methods pick a path format, fill it in and meet in LoadTexture, which drops the folder part
 * that bundle names lack; they start at once and return a handle that ends the callback. The
 * Create methods wrap the same load in a stream that starts on subscription and carries only its
 * completion, so that callers can chain or merge several pictures. The picture itself always goes
 * through the callback. A failed load calls nothing back until a retry works, so such a stream
 * stays open meanwhile.
 */
namespace Velda;

/// <summary>Loads the game's pictures by id or name. Where each kind of picture lies is said here and nowhere else.</summary>
public static class TextureLoader
{
    /// <summary>
    /// The id stands for both folder and picture, because the folder names the bundle. Id 12 gives
    /// "Slayer/Common/Individually/12_1/12_1"; LoadTexture makes that "Slayer/Common/12_1/12_1",
    /// and Loader looks for "12_1" in "slayer/common/12_1.pack3d", unless a build rule gathers the
    /// folder in another bundle.
    /// </summary>
    public const string PATH_CHARA = "Slayer/Common/Individually/{0}_1/{0}_1";
    public const string PATH_CHARA_BAD_CONDITION = "Slayer/Common/Individually/{0}_2/{0}_2";
    /// <summary>
    /// An alpha picture is an asset of its own with its own folder, so it is loaded separately from
    /// the plain one.
    /// </summary>
    public const string PATH_CHARA_ALPHA = "Slayer/Common/Individually/{0}_1_Alpha/{0}_1_Alpha";
    public const string PATH_CHARA_BAD_CONDITION_ALPHA = "Slayer/Common/Individually/{0}_2_Alpha/{0}_2_Alpha";
    public const string PATH_CHARA_CHALLENGE = "Slayer/Challenge/Individually/{0}/{0}";
    /// <summary>
    /// The body ends in 3_0 and the two faces in 3_1 and 3_2; each is a separate load.
    /// </summary>
    public const string PATH_CHARA_COMMON_BODY = "Slayer/Common/Individually/{0}_3_0/{0}_3_0";
    public const string PATH_CHARA_COMMON_BODY_ALPHA = "Slayer/Common/Individually/{0}_3_0_Alpha/{0}_3_0_Alpha";
    public const string PATH_CHARA_COMMON_FACE_1 = "Slayer/Common/Individually/{0}_3_1/{0}_3_1";
    public const string PATH_CHARA_COMMON_FACE_2 = "Slayer/Common/Individually/{0}_3_2/{0}_3_2";
    public const string PATH_CHARA_COMMON_FACE_1_ALPHA = "Slayer/Common/Individually/{0}_3_1_Alpha/{0}_3_1_Alpha";
    public const string PATH_CHARA_COMMON_FACE_2_ALPHA = "Slayer/Common/Individually/{0}_3_2_Alpha/{0}_3_2_Alpha";
    public const string PATH_CHARA_LOGO = "SlayerLogo/Individually/{0}/{0}";
    public const string PATH_CARD = "Card/Texture/Card/Individually/{0}/{0}";
    public const string PATH_CARD_ALPHA = "Card/Texture/Card/Individually/{0}_Alpha/{0}_Alpha";
    public const string PATH_CARD_BACKGROUND = "Card/Texture/BG/Individually/{0}/{0}";
    /// <summary>
    /// Without a folder per picture, the frames lie together: rarity number 3 is "Card_Frame_Rare3"
    /// in the bundle of "Card/Texture/Frame".
    /// </summary>
    public const string PATH_CARD_FRAME = "Card/Texture/Frame/Card_Frame_Rare{0}";
    public const string PATH_SMALL_CARD = "Card/Texture/SmallCard/Individually/{0}/{0}";
    /// <summary>
    /// Takes two values, first the frame number and then the evolution, so it has to be filled in
    /// before it goes to LoadTexture.
    /// </summary>
    public const string PATH_SMALL_CARD_FRAME = "Card/Texture/SmallFrame/Card_Frame_{0}_{1}";
    public const string PATH_THUMBNAIL = "Card/Texture/Thumbnail/Individually/{0}/{0}";
    public const string PATH_SUPPORT_THUMBNAIL = "Card/Texture/SupportThumbnail/Individually/{0}/{0}";
    public const string PATH_ADV_CHARACTER = "ADV/Texture/Character/Individually/{0}/{0}";
    public const string PATH_ADV_ONEPICTURE = "ADV/Texture/OnePicture/Individually/{0}/{0}";
    public const string PATH_ADV_BACKGROUND = "ADV/Texture/BG/Individually/{0}/{0}";
    public const string PATH_ADV_COUNTRY = "ADV/Texture/Telop/Individually/{0}/{0}";
    /// <summary>
    /// The skill is the outer folder and the character both the inner folder and the picture: skill
    /// 7 and character 12 give "Slayer/Judgment/7/12/12".
    /// </summary>
    public const string PATH_VICTIM_CHARA = "Slayer/Judgment/{0}/{1}/{1}";
    public const string PATH_COMMON_BUST_UP_CHARA = "Slayer/Common_Bustup/Individually/{0}/{0}";
    public const string PATH_COMMON_BUST_UP_CHARA_ALPHA = "Slayer/Common_Bustup/Individually/{0}_Alpha/{0}_Alpha";
    public const string PATH_COMMON_SPIRIT_BURST_EFFECT = "Slayer/SpiritBurst_Effect/Individually/{0}/{0}";
    public const string PATH_GACHA_BANNER = "Gacha/Banner/Individually/{0}/{0}";
    /// <summary>
    /// The first value is one of the two folder names below, the second the picture's name, which
    /// is used twice.
    /// </summary>
    public const string PATH_NAVI = "Navigation/Textures/{0}/Individually/{1}/{1}";
    public const string FOLDER_NAME_TUTORIAL = "Tutorial";
    public const string FOLDER_NAME_MAIN = "Main";
    public const string PATH_DL_UI_TEXTURE = "Tutorial/Texture/Individually/{0}/{0}";
    public const string PATH_EVENT_BANNER = "Event/EventBanner/Individually/{0}/{0}";
    public const string PATH_EVENT_RACE_LIST = "Event/EventRaceList/Individually/{0}/{0}";
    public const string PATH_EVENT_TOP = "Event/EventTop/Individually/{0}/{0}";
    public const string PATH_EVENT_EPISODE_IMAGE = "Event/EventEpisodeImage/Individually/{0}/{0}";
    public const string PATH_TIPS_TEXTURE = "Textures/Tips/Individually/{0}/{0}";
    public const string PATH_BG = "Textures/BG/Individually/{0}/{0}";
    public const string PATH_STAGE_BG = "Textures/Stage/Individually/{0}/{0}";
    /// <summary>
    /// The folder's spelling is part of the bundle name that is looked up, so it has to match the
    /// bundle exactly.
    /// </summary>
    public const string PATH_DETAIL_NAME = "Textures/Scenens/CharaDetail/Individually/{0}/{0}";
    public const string PATH_LOGINBONUS = "Textures/LoginBonus/Individually/{0}/{0}";

    /// <summary>Pictures below such a folder have a bundle each; the bundles' names leave it out.</summary>
    const string OwnBundlesFolder = "Individually/";

    /// <summary>Hands on null when the bundle has no such picture.</summary>
    /// <returns>Ends the callback.</returns>
    public static IDisposable LoadTexture(string texturePath, Action<Texture?> onCompleted) =>
        Loader.Load(texturePath.Replace(OwnBundlesFolder, ""), onCompleted);

    /// <summary>
    /// Fills in {0} only. A format that also has {1} would throw a FormatException here, so its
    /// callers format the path themselves and use the overload above.
    /// </summary>
    public static IDisposable LoadTexture(string texturePathFormat, string textureName, Action<Texture?> onCompleted) =>
        LoadTexture(string.Format(texturePathFormat, textureName), onCompleted);

    /// <summary>
    /// The id is written as plain digits without leading zeros: 12 becomes "12", not "0012".
    /// </summary>
    static IDisposable LoadTexture(string texturePathFormat, uint id, Action<Texture?> onCompleted) =>
        LoadTexture(texturePathFormat, id.ToString(), onCompleted);

    /// <summary>
    /// The pair in the switch is in the opposite order to the parameters: condition first, then
    /// alpha. Character 12 with isAlpha true and isBadCondition false gets "12_1_Alpha". All four
    /// combinations have a case.
    /// </summary>
    public static IDisposable LoadCharaTexture(uint charaId, bool isAlpha, bool isBadCondition, Action<Texture?> onCompleted) =>
        LoadTexture((isBadCondition, isAlpha) switch
        {
            (false, false) => PATH_CHARA,
            (false, true) => PATH_CHARA_ALPHA,
            (true, false) => PATH_CHARA_BAD_CONDITION,
            (true, true) => PATH_CHARA_BAD_CONDITION_ALPHA,
        }, charaId, onCompleted);

    /// <summary>
    /// Brings the body only; the face that belongs to it comes from LoadCommonCharaFaceTexture,
    /// which should get the same isAlpha.
    /// </summary>
    public static IDisposable LoadCommonCharaBodyTexture(uint charaId, bool isAlpha, Action<Texture?> onCompleted) =>
        LoadTexture(isAlpha ? PATH_CHARA_COMMON_BODY_ALPHA : PATH_CHARA_COMMON_BODY, charaId, onCompleted);

    /// <param name="kind">Up to 0 the first face, above it the second.</param>
    public static IDisposable LoadCommonCharaFaceTexture(uint charaId, int kind, bool isAlpha, Action<Texture?> onCompleted) =>
        LoadTexture((kind > 0, isAlpha) switch
        {
            (false, false) => PATH_CHARA_COMMON_FACE_1,
            (false, true) => PATH_CHARA_COMMON_FACE_1_ALPHA,
            (true, false) => PATH_CHARA_COMMON_FACE_2,
            (true, true) => PATH_CHARA_COMMON_FACE_2_ALPHA,
        }, charaId, onCompleted);

    public static IDisposable LoadCommonBustupCharaTexture(uint charaId, Action<Texture?> onCompleted, bool isAlpha = false) =>
        LoadTexture(isAlpha ? PATH_COMMON_BUST_UP_CHARA_ALPHA : PATH_COMMON_BUST_UP_CHARA, charaId, onCompleted);

    /// <summary>
    /// Both ids are uint, so the compiler won't notice if they are swapped; the skill has to come
    /// first, as the outer folder.
    /// </summary>
    public static IDisposable LoadVictimCharaTexture(uint activeSkillId, uint charaId, Action<Texture?> onCompleted) =>
        LoadTexture(string.Format(PATH_VICTIM_CHARA, activeSkillId, charaId), onCompleted);

    public static IDisposable LoadCharaChallengeTexture(uint charaId, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_CHARA_CHALLENGE, charaId, onCompleted);
    public static IDisposable LoadSpiritBusrstEffectTexture(uint charaId, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_COMMON_SPIRIT_BURST_EFFECT, charaId, onCompleted);
    public static IDisposable LoadDetailNameTexture(uint charaId, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_DETAIL_NAME, charaId, onCompleted);
    public static IDisposable LoadCardTexture(string cardName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_CARD, cardName, onCompleted);
    /// <summary>
    /// Takes the plain card name, since the format adds "_Alpha" to both folder and picture.
    /// </summary>
    public static IDisposable LoadCardAlphaTexture(string cardName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_CARD_ALPHA, cardName, onCompleted);
    public static IDisposable LoadCardBackgroundTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_CARD_BACKGROUND, name, onCompleted);
    /// <summary>
    /// The cast puts the number of the rarity in the path instead of its name, so renumbering the
    /// enum would ask for other frames.
    /// </summary>
    public static IDisposable LoadCardFrameTexture(RARITY rarity, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_CARD_FRAME, (uint)rarity, onCompleted);
    public static IDisposable LoadSmallCardTexture(string cardName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_SMALL_CARD, cardName, onCompleted);

    /// <summary>
    /// Unlike the large frame, this one goes by a frame number derived from the rarity, not by the
    /// enum's own value. Frame number 2 with evo 1 gives "Card_Frame_2_1".
    /// </summary>
    public static IDisposable LoadSmallCardFrameTexture(RARITY rare, uint evo, Action<Texture?> onCompleted) =>
        LoadTexture(string.Format(PATH_SMALL_CARD_FRAME, rare.ToSmallCardRarityFrameNo(), evo), onCompleted);

    public static IDisposable LoadAdvCharaTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_ADV_CHARACTER, name, onCompleted);
    public static IDisposable LoadAdvOnePictureTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_ADV_ONEPICTURE, name, onCompleted);
    public static IDisposable LoadAdvBackGroundTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_ADV_BACKGROUND, name, onCompleted);
    public static IDisposable LoadThumbnailTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_THUMBNAIL, name, onCompleted);
    public static IDisposable LoadSupportThumbnailTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_SUPPORT_THUMBNAIL, name, onCompleted);
    /// <summary>
    /// Looks among the event banners only; those of the gacha have their own folder and method.
    /// </summary>
    public static IDisposable LoadBannerTexture(string textureName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_EVENT_BANNER, textureName, onCompleted);
    /// <summary>
    /// These pictures lie in the folder EventRaceList, whatever the method's name suggests.
    /// </summary>
    public static IDisposable LoadEventTeamRankingTexture(string textureName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_EVENT_RACE_LIST, textureName, onCompleted);
    public static IDisposable LoadEventEpisodeImage(string textureName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_EVENT_EPISODE_IMAGE, textureName, onCompleted);
    /// <summary>
    /// Backgrounds lie in several folders. This one reads "Textures/BG", while stages, stories and
    /// cards have their own methods, so a name is good for its own kind only.
    /// </summary>
    public static IDisposable LoadBgTexture(string textureName, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_BG, textureName, onCompleted);
    public static IDisposable LoadStageBgTexture(string textureName, Action<Texture?> onLoadComplete) =>
        LoadTexture(PATH_STAGE_BG, textureName, onLoadComplete);
    public static IDisposable LoadGachaBannerTexture(string textureName, Action<Texture?> onLoadComplete) =>
        LoadTexture(PATH_GACHA_BANNER, textureName, onLoadComplete);
    public static IDisposable LoadCharaLogoTexture(string textureName, Action<Texture?> onLoadComplete) =>
        LoadTexture(PATH_CHARA_LOGO, textureName, onLoadComplete);
    /// <summary>
    /// The format has "Tutorial" written into it; changing FOLDER_NAME_TUTORIAL would not move
    /// these pictures.
    /// </summary>
    public static IDisposable LoadDlUITexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_DL_UI_TEXTURE, name, onCompleted);
    public static IDisposable LoadTipsTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_TIPS_TEXTURE, name, onCompleted);
    public static IDisposable LoadLoginBonusTexture(string name, Action<Texture?> onCompleted) =>
        LoadTexture(PATH_LOGINBONUS, name, onCompleted);

    /// <summary>Loads when it is subscribed to, and completes without a value when the picture has been handed on.</summary>
    public static Observable<Unit> CreateStream(string texturePath, Action<Texture?> onCompleted) => Observable.Create<Unit>(observer =>
        LoadTexture(texturePath, texture =>
        {
            // The picture is handed on before the stream completes, so whatever is chained behind
            // the stream finds it in place. A picture that isn't in its bundle arrives as null and
            // completes the stream just the same.
            onCompleted(texture);
            observer.OnCompleted();
        }));

    /// <summary>
    /// The path is put together at the call; only the load waits for the subscription.
    /// </summary>
    public static Observable<Unit> CreateStream(string texturePathFormat, string textureName, Action<Texture?> onCompleted) =>
        CreateStream(string.Format(texturePathFormat, textureName), onCompleted);

    /// <summary>
    /// Takes the plain picture in good condition. For another one, give the overload below its
    /// format, such as PATH_CHARA_ALPHA.
    /// </summary>
    public static Observable<Unit> CreateCharaStream(uint charaId, Action<Texture?> onCompleted) =>
        CreateCharaStream(PATH_CHARA, charaId, onCompleted);
    public static Observable<Unit> CreateCharaStream(string path, uint charaId, Action<Texture?> onCompleted) =>
        CreateStream(path, charaId.ToString(), onCompleted);
    public static Observable<Unit> CreateAdvBackgroundStream(string textureName, Action<Texture?> onCompleted) =>
        CreateStream(PATH_ADV_BACKGROUND, textureName, onCompleted);
    /// <summary>
    /// Expects a name. The background, logo and alpha streams below also accept null or an empty
    /// one.
    /// </summary>
    public static Observable<Unit> CreateCardStream(string textureName, Action<Texture?> onCompleted) =>
        CreateStream(PATH_CARD, textureName, onCompleted);
    /// <summary>
    /// Has to form the same number as LoadCardFrameTexture, so that both find the same frame.
    /// </summary>
    public static Observable<Unit> CreateCardFrameStream(RARITY rarity, Action<Texture?> onCompleted) =>
        CreateStream(PATH_CARD_FRAME, ((int)rarity).ToString(), onCompleted);
    public static Observable<Unit> CreateCardBgStream(string? textureName, Action<Texture?> onCompleted) =>
        CreateOptionalStream(PATH_CARD_BACKGROUND, textureName, onCompleted);
    public static Observable<Unit> CreateCardLogoStream(string? textureName, Action<Texture?> onCompleted) =>
        CreateOptionalStream(PATH_CHARA_LOGO, textureName, onCompleted);
    public static Observable<Unit> CreateCardAlphaStream(string? textureName, Action<Texture?> onCompleted) =>
        CreateOptionalStream(PATH_CARD_ALPHA, textureName, onCompleted);

    /// <summary>
    /// For pictures that a card may lack. Without the check, a missing name would make a path with
    /// no asset in it and send Loader after it. Here the callback gets null instead and the stream
    /// completes, so a merged or chained group isn't held up.
    /// </summary>
    static Observable<Unit> CreateOptionalStream(string texturePathFormat, string? textureName, Action<Texture?> onCompleted) =>
        string.IsNullOrEmpty(textureName)
            ? Observable.Create<Unit>(observer =>
            {
                // Happens on subscription and not at the call, as with a real load, so the order
                // within a chain stays the same.
                onCompleted(null);
                observer.OnCompleted();
                // Everything is over before the subscription returns, so there is nothing to
                // cancel.
                return Disposable.Empty;
            })
            : CreateStream(texturePathFormat, textureName, onCompleted);

    /// <summary>The pictures of an explanation, in the order of its row; null for one that isn't there.</summary>
    public static Observable<Texture?[]> LoadNaviTexture(NaviTextureKey key)
    {
        // The row is read at the call; the pictures start loading when the result is subscribed
        // to.
        var row = NaviTextureMstTable.Instance![key.ToString()];
        var folder = row.IsTutorial != 0 ? FOLDER_NAME_TUTORIAL : FOLDER_NAME_MAIN;
        // Each picture has a fixed place, because merged loads may end in any order. If the third
        // of three arrives first, it still goes to index 2. The array belongs to the call, so
        // several subscribers to one result share it.
        var textures = new Texture?[row.TextureNames.Length];
        var loads = row.TextureNames.Select((name, index) =>
            CreateStream(string.Format(PATH_NAVI, folder, name), texture => textures[index] = texture));
        // The merged loads run side by side and give no values, so the Select never runs and only
        // provides the type that Concat needs. Concat waits until every load has completed and
        // then gives out the filled array, once. A picture that waits for a retry holds back the
        // whole array.
        return Observable.Concat(Observable.Merge(loads).Select(_ => textures), Observable.Return(textures));
    }
}
