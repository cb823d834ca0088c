/*
 * Gathers the asset paths that table rows lead to and reports each one the catalog lacks. Run
 * works through the three lists of columns first, then through the tables whose paths need more
 * than one column or a condition: lessons, stories, figures, effects and race backgrounds. All
 * paths end in Require, which brings them into the form that the catalog uses. To cover another
 * plain column, a line in one of the lists is enough; it must go into s_needed if the column may
 * not be empty.
 */
using Gacha;
using MasterCreator;
using Velda.Content.Build;
using Velda.Race;
using Row = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Velda.Content.Checks;

/// <summary>
/// The pictures, scripts, effects and models that rows name are there: the game would wait for ever for one that is missing.
/// </summary>
sealed class NamedAssets : ContentCheck
{
    /// <summary>Where lies what the columns name.</summary>
    static readonly (string Table, string[] Columns, string Path)[] s_needed =
    [
        ("AdvBgInfo", ["texture_name"], TextureLoader.PATH_ADV_BACKGROUND),
        ("AdvCountryName", ["base_texture_name", "country_texture_name"], TextureLoader.PATH_ADV_COUNTRY),
        ("AdvEffectInfo", ["file_name"], ScriptPaths.EFFECT_PATH),
        ("AdvOnePictureInfo", ["texture_name"], TextureLoader.PATH_ADV_ONEPICTURE),
        ("Card", ["image_id"], TextureLoader.PATH_CARD),
        ("Card", ["small_image_id"], TextureLoader.PATH_SMALL_CARD),
        ("Card", ["thumbnail_id"], TextureLoader.PATH_THUMBNAIL),
        ("CharaTopLogo", ["logo_texture_name"], TextureLoader.PATH_CHARA_LOGO),
        ("EventTeam", ["ranking_texture_name"], TextureLoader.PATH_EVENT_RACE_LIST),
        ("Gacha", ["main_banner_name"], TextureLoader.PATH_GACHA_BANNER),
        ("GachaCard", ["chara_name_texture_name"], GachaProductionCardFlip.NameFolder + "{0}"),
        ("LoginBonus", ["title_texture_name", "bg_texture_name"], TextureLoader.PATH_LOGINBONUS),
        ("Logo", ["image_id"], TextureLoader.PATH_CHARA_LOGO),
        ("Puppet2dCharacter", ["file_name"], Puppet2DCreater.PathFormat),
        ("Puppet2dCharacterEffect", ["file_name"], ScriptPaths.EFFECT_PATH),
        ("TextureCharacter", ["file_name"], TextureLoader.PATH_ADV_CHARACTER),
        ("Tips", ["image"], TextureLoader.PATH_TIPS_TEXTURE),
        ("TutorialLoadTexture", ["texture_name"], TextureLoader.PATH_DL_UI_TEXTURE),
    ];

    /// <summary>The same for columns that may be empty.</summary>
    static readonly (string Table, string[] Columns, string Path)[] s_optional =
    [
        ("AdvCountryName", ["country_info_texture_name"], TextureLoader.PATH_ADV_COUNTRY),
        ("Card", ["image_bg_id"], TextureLoader.PATH_CARD_BACKGROUND),
        ("Card", ["support_image_id"], TextureLoader.PATH_SUPPORT_THUMBNAIL),
        ("Enemy", ["boss_telop_name"], BossStartTelopUI.LOAD_PATH + "{0}/{0}_telop"),
        ("Event", ["banner_texture_name"], TextureLoader.PATH_EVENT_BANNER),
        ("Event", ["race_list_texture_name"], TextureLoader.PATH_EVENT_RACE_LIST),
        ("Event", ["top_texture_name"], TextureLoader.PATH_EVENT_TOP),
        ("Event", ["course_menu_texture_name"], TextureLoader.PATH_STAGE_BG),
        ("Stage", ["bg_texture_name"], TextureLoader.PATH_STAGE_BG),
        ("TextureCharacter", ["expression_file_names"], TextureLoader.PATH_ADV_CHARACTER),
    ];

    /// <summary>These columns hold whole paths.</summary>
    static readonly (string Table, string Column)[] s_paths =
    [
        ("WorldMapCell", "texture_path"), ("WorldMapCloud", "blueprint_path"), ("WorldMapEffect", "blueprint_path"),
        ("WorldMapObject", "blueprint_path"), ("WorldMapStage", "blueprint_path"),
    ];

    protected override void Run()
    {
        // One column can hold several names, and each is put into the path by itself. Both lists
        // are treated alike here; only the next pass tells them apart.
        foreach (var (table, columns, path) in s_needed.Concat(s_optional))
            foreach (var (place, row) in Tables.PlacedRowsOf(table))
                foreach (var name in columns.SelectMany(column => row[column].ToParts())) Require(place, string.Format(path, name));
        // Finds the empty columns, which have no name that could be looked for. Only s_needed is
        // gone through, and a login bonus is let off if it shows no board.
        foreach (var (table, columns, _) in s_needed)
            foreach (var (place, row) in Tables.PlacedRowsOf(table).Where(entry => table != "LoginBonus" || HasBoard(entry.Row)))
                foreach (var column in columns.Where(column => row[column] == "")) Faults.Add(place, $"it lacks its {column}");
        // These values are used as they stand, without a format, and an empty one is skipped.
        foreach (var (table, column) in s_paths)
            foreach (var (place, row) in Tables.PlacedRowsOf(table).Where(entry => entry.Row[column] != "")) Require(place, row[column]);

        RequireLessons();
        RequireStories();
        RequireFigures();
        // The file name serves as the folder too: path "Hit" and filename "spark" give
        // "Effect/Hit/spark/spark".
        foreach (var (place, effect) in Tables.PlacedRowsOf("Effect"))
            Require(place, $"Effect/{effect["path"]}/{effect["filename"]}/{effect["filename"]}");
        // Each background consists of three layers in one folder: id 3 needs "3", "3_front" and
        // "3_view".
        foreach (var (place, background) in Tables.PlacedRowsOf("RaceBackground"))
            foreach (var layer in new[] { "", "_front", "_view" })
                Require(place, string.Format(RaceStageManager.BACKGROUND_PATH, background["race_background_id"],
                    background["race_background_id"] + layer));
    }

    /// <summary>Other login bonuses show no pictures.</summary>
    static bool HasBoard(Row loginBonus) => loginBonus["notice_flag"] == "1";

    /// <summary>
    /// Lessons can't be put into the lists above because their folder depends on a second column.
    /// </summary>
    void RequireLessons()
    {
        foreach (var (place, lesson) in Tables.PlacedRowsOf("NaviTexture"))
        {
            // Both an empty value and "0" mean an ordinary lesson; any other value takes the
            // tutorial's folder.
            var folder = lesson["is_tutorial"] is "" or "0" ? TextureLoader.FOLDER_NAME_MAIN : TextureLoader.FOLDER_NAME_TUTORIAL;
            foreach (var name in lesson["texture_names"].ToParts()) Require(place, string.Format(TextureLoader.PATH_NAVI, folder, name));
        }
    }

    void RequireStories()
    {
        // Used to tell a slayer's id from the name of a texture in the same column.
        var slayers = Tables.RowsOf("Chara").Select(static slayer => slayer["chara_id"]).ToHashSet();
        foreach (var (place, episode) in Tables.PlacedRowsOf("Episode"))
        {
            // The script is required for every episode, so an empty script_name isn't passed over
            // here as it is for the tutorial below.
            Require(place, ScriptPaths.Of(episode["script_name"]));
            // Slayers are shown by their own pictures.
            foreach (var name in episode["event_episode_texture_name"].ToParts().Where(name => !slayers.Contains(name)))
                Require(place, string.Format(TextureLoader.PATH_EVENT_EPISODE_IMAGE, name));
        }
        // Either script of a step may be empty, and both are checked apart from each other.
        foreach (var (place, step) in Tables.PlacedRowsOf("TutorialAdv"))
            foreach (var script in new[] { step["script_name1"], step["script_name2"] })
                if (script != "") Require(place, ScriptPaths.Of(script));
    }

    void RequireFigures()
    {
        // A default costume needs no texture of its own, so its row is skipped.
        foreach (var (place, costume) in Tables.PlacedRowsOf("CharaCostume").Where(static costume => costume.Row["is_default"] != "1"))
            Require(place, string.Format(CharacterArmatManager.ROOT_COSTUME_PATH, costume["costume_texture_name"]));
        foreach (var (place, chara) in Tables.PlacedRowsOf("Chara"))
        {
            // Without a weapon sprite there is nothing to look for. Claws are looked up by the
            // texture ending in "_l", so "iron" is sought as "iron_l".
            if (chara["armat_weapon_sprite_name"] is not { Length: > 0 } weapon) continue;
            var name = chara["weapon_type"].EndsWith("CLAW") ? $"{weapon}_l" : weapon;
            Require(place, string.Format(CharacterArmatManager.ROOT_WEAPON_PATH, name));
        }
    }

    /// <param name="path">As the game asks for it.</param>
    void Require(string place, string path)
    {
        // The game's paths carry parts that the catalog's paths lack, so they are cut out before
        // the search: "Individually/Map/Hill.blueprint" is sought as "Map/Hill". No type is given,
        // so an asset of any kind at that path will do. The fault names the shortened path.
        path = path.Replace("Individually/", "").Replace(".blueprint", "");
        if (!Assets.ByPath(path).Any()) Faults.Add(place, $"there is no \"{path}\"");
    }
}
