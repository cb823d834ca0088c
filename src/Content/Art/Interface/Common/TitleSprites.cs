/*
 * Turns a list of page names and Japanese captions into the header title sprites of the "CommonUI"
 * group. Each pair goes through Words.Title, which receives the group, a sprite name made by
 * putting "title_image_" before the page, and the caption. The spread runs the whole projection
 * while the static field is initialised, so readers get a finished list and not a query that runs
 * again.
 */
namespace Velda.Content.Art.Interface.Common;

/// <summary>The page titles that stand in the header of every screen.</summary>
static class TitleSprites
{
    /// <summary>
    /// The page part becomes the sprite name, so it has to be unique and spelled as the code that
    /// asks for it expects: ("Gacha", "召喚") yields "title_image_Gacha". Captions may repeat, as
    /// "スレイヤー選択" does for Expedition_SlayerSelect and SlayerRoom_Slayer. Submenu and SubMenu are
    /// two entries with different captions whose names differ only in the case of one letter, so
    /// comparing names without regard to case would merge them.
    /// </summary>
    public static readonly IReadOnlyList<AtlasSprite> All =
    [
        .. new (string Page, string Text)[]
        {
            ("CharaDeck", "編成"), ("CharaDeck_FormationChange", "パーティ編成"), ("CharaDeck_SpiritSupport", "サポート精霊"),
            ("Episode", "エピソード"), ("EventEpisode", "イベントエピソード"), ("KingdomEpisode", "王国エピソード"), ("MainEpisode", "メインエピソード"),
            ("SlayerEpisode", "スレイヤーエピソード"), ("SubEpisode", "サブエピソード"),
            ("Event_EventReward", "イベント報酬"), ("Event_PersonRanking", "個人ランキング"), ("Event_Ranking", "ランキング"),
            ("Event_TeamRanking", "チームランキング"), ("Event_Tower", "試練の塔"),
            ("Expedition", "遠征"), ("Expedition_MissionSelect", "遠征先選択"), ("Expedition_PartnerSelect", "同行者選択"),
            ("Expedition_SlayerSelect", "スレイヤー選択"),
            ("Facility", "施設"), ("Facility_ItemShop", "アイテムショップ"), ("Facility_ItemShop_Purchase", "アイテム購入"),
            ("Facility_ItemShop_Sell", "アイテム売却"), ("Facility_SpiritGemExchange", "精霊石交換"), ("Facility_PhantomPointExchange", "幻影交換"),
            ("Gacha", "召喚"), ("ItemList", "アイテム"), ("PlayerMission", "ミッション"), ("Profile", "プロフィール"),
            ("Slayer", "スレイヤー"), ("SlayerIntroduction", "スレイヤー紹介"),
            ("SlayerRoom", "スレイヤールーム"), ("SlayerRoom_Challenge", "チャレンジ"), ("SlayerRoom_Present", "贈り物"),
            ("SlayerRoom_Slayer", "スレイヤー選択"), ("SlayerRoom_SpiritAlbum", "精霊アルバム"), ("SlayerRoom_Voice", "ボイス"),
            ("Spirit", "精霊"), ("Spirit_Awake", "精霊覚醒"), ("Spirit_Combine", "精霊合成"), ("Spirit_Equip", "精霊装備"), ("Spirit_List", "精霊一覧"),
            ("Spirit_Sell", "精霊売却"),
            ("StageSelect_Course", "コース選択"), ("StageSelect_EventCourse", "イベントコース"), ("StageSelect_EventRace", "イベントレース"),
            ("StageSelect_Race", "レース選択"),
            ("Submenu", "サブメニュー"), ("SubMenu", "メニュー"), ("SubMenu_Collection", "コレクション"), ("SubMenu_Friend", "フレンド"),
            ("SubMenu_Option", "オプション"), ("SubMenu_Secret", "シリアルコード"),
            ("Workshop", "工房"), ("Workshop_Album", "装備アルバム"), ("Workshop_Change", "装備変更"), ("Workshop_Enhance", "装備強化"),
            ("Workshop_MakeArmor", "防具作成"), ("Workshop_MakeWeapon", "武器作成"), ("Workshop_Sell", "装備売却"),
        }.Select(title => Words.Title("CommonUI", $"title_image_{title.Page}", title.Text)),
    ];
}
