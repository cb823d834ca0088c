/*
 * Draws sample screens of the interface from the atlas sprites, backgrounds and figures. All pairs
 * a name with a painter for each screen, and a caller runs a painter on a canvas laid out as 576
 * by 1024 units. A painter works from back to front, so the order of its calls is the stacking
 * order. Sprites are reached by name through Place, which bakes them and stretches them between
 * their borders; Gauge and Counter are small groups built on it. Texts, amounts and positions are
 * fixed samples, not game state.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Creatures;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Whole screens put together from the sprites, to judge the kit as players will see it.</summary>
public static class Mockups
{
    /// <summary>
    /// Keyed by sprite name, so two atlas sprites with one name make ToDictionary throw while the
    /// class is initialised, and no mockup can then be drawn. Entries of InterfaceArt.All that are
    /// not AtlasSprite are left out and cannot be placed.
    /// </summary>
    static readonly Dictionary<string, AtlasSprite> Sprites = InterfaceArt.All.OfType<AtlasSprite>().ToDictionary(sprite => sprite.Name);

    /// <summary>
    /// The entries hold delegates, so nothing is drawn here, and Screen may be declared further
    /// down because it is set by the time one runs. A course's place in Courses.All sets how far
    /// its race has run: the first stands at 0, the second at 230, the third at 460.
    /// </summary>
    public static readonly (string Name, Action<SKCanvas> Draw)[] All = [("title", Title), ("home", Home), ("dialog", Dialog),
        ("list", List), .. Courses.All.Select((course, index) =>
        ($"race_{course.Name}", (Action<SKCanvas>)(canvas => Race(canvas, course, index * 230))))];

    static readonly SKRect Screen = SKRect.Create(576, 1024);

    static void Title(SKCanvas canvas)
    {
        // The castle is painted in separate layers so that petals and figures can stand between
        // them: Near comes after hero and heroine and therefore lies over them, and the logo and
        // labels come last so nothing hides them.
        MoonlitCastle.Heaven(canvas, Screen);
        MoonlitCastle.Far(canvas, Screen);
        MoonlitCastle.Middle(canvas, Screen);
        TitleArt.FarPetals(canvas, Screen);
        TitleArt.Hero(canvas, Screen);
        TitleArt.Heroine(canvas, Screen);
        MoonlitCastle.Near(canvas, Screen);
        TitleArt.NearPetals(canvas, Screen);
        Logo.Paint(canvas, SKRect.Create(0, 556, Logo.Width, Logo.Height));
        canvas.Label("TAP TO START", 288, 930, 21, SKColor.Parse("#FFF6E2"), spacing: 6);
        canvas.Place("common_base_win_line_1", 48, 940, 480, 18);
        canvas.Label("ID: 1000 2407 31", 16, 1012, 13, weight: Weight.Medium, align: SKTextAlign.Left);
        canvas.Label("Ver. 1.0.0", 560, 1012, 13, weight: Weight.Medium, align: SKTextAlign.Right);
    }

    static void Home(SKCanvas canvas)
    {
        Hall.Home.Paint(canvas, Screen);
        // The figure is painted before the header, speech panel and buttons, which may therefore
        // overlap it.
        canvas.Stand(10000002, 288, 1010, 880);
        canvas.Place("home_header_base", 0, 0, 576, 84);
        canvas.Label("Lv.", 18, 34, 15, Palette.PaleGold, align: SKTextAlign.Left);
        canvas.Label("38", 44, 36, 27, align: SKTextAlign.Left);
        canvas.Label("イザウラ", 92, 32, 17, align: SKTextAlign.Left);
        canvas.Gauge("home_header_exp_gauge", 92, 42, 128, 14, .64f);
        canvas.Counter("shop_icon_orb", "1,250", 236, 10);
        canvas.Counter("shop_icon_gold", "384,900", 404, 10);
        canvas.Label("体力 46/60", 240, 72, 14, align: SKTextAlign.Left);
        canvas.Gauge("home_header_activity_gauge", 330, 59, 180, 17, .77f);
        canvas.Place("home_header_plus_button", 516, 48, 38, 38);

        foreach (var (sprite, text, row) in new[] { ("home_btn_info_1", "お知らせ", 0), ("home_btn_info_2", "プレゼント", 1),
            ("player_mission", "ミッション", 2) })
        {
            // Rows are 110 apart and the caption's baseline is 96 below the top of its 84 high
            // icon, which leaves the text clear of the picture.
            canvas.Place(sprite, 478, 112 + row * 110, 84, 84);
            canvas.Label(text, 520, 208 + row * 110, 15);
        }
        canvas.Place("home_icon_exclamation", 536, 106, 34, 34);
        canvas.Place("home_btn_expedition", 16, 112, 92, 92);
        canvas.Label("遠征", 62, 216, 15);

        canvas.Place("slayer_base_speech", 56, 596, 380, 108);
        canvas.Label("今宵の月は、ことのほか紅いですね。", 246, 640, 17, Palette.Ink, SKColors.Transparent, Weight.Medium);
        canvas.Label("…参りましょう、わが主。", 246, 667, 17, Palette.Ink, SKColors.Transparent, Weight.Medium);

        canvas.Place("home_btn_race_entry", 306, 748, 250, 116);
        Banners.Paint(canvas, SKRect.Create(18, 762, 274, 100), 0);

        var names = new[] { "ホーム", "編成", "スレイヤー", "召喚", "工房", "物語" };
        // Six buttons of 96 fill the 576 wide screen exactly. Names needs one entry per button,
        // and the icon sprites count from 1 while i counts from 0. A 60 wide icon in a 96 wide
        // button leaves the 18 on either side.
        for (var i = 0; i < 6; i++)
        {
            canvas.Place(i == 0 ? "home_btn_menu_on" : "home_btn_menu_off", i * 96, 920, 96, 104);
            canvas.Place($"home_btn_menu_{i + 1}", i * 96 + 18, 932, 60, 60);
            canvas.Label(names[i], i * 96 + 48, 1012, 14.5f);
        }
    }

    static void Dialog(SKCanvas canvas)
    {
        Hall.Home.Paint(canvas, Screen);
        // The veil goes over the finished hall and under the window, so the page behind is dimmed
        // but the dialog is not.
        canvas.Fill(Screen, Palette.DeepNight.Fade(.62f));
        canvas.Place("common_win_base_1", 28, 268, 520, 470);
        canvas.Place("common_base_win_line_3", 48, 296, 480, 48);
        canvas.Label("オーブを使いますか?", 288, 330, 25);
        canvas.Place("common_item_base", 238, 370, 100, 100);
        canvas.Place("shop_icon_orb", 246, 378, 84, 84);
        canvas.Label("×5", 330, 464, 22, align: SKTextAlign.Right);
        canvas.Label("オーブ5個で体力を全回復します。", 288, 512, 20, weight: Weight.Medium);
        canvas.Place("common_detail_base", 108, 534, 360, 74);
        canvas.Label("所持オーブ", 132, 578, 19, Palette.PaleGold, align: SKTextAlign.Left);
        canvas.Label("1,250 ▶ 1,245", 446, 579, 22, align: SKTextAlign.Right);
        canvas.Place("common_button_5_off", 62, 634, 216, 66);
        canvas.Label("キャンセル", 170, 674, 22);
        canvas.Place("common_button_5_on", 298, 634, 216, 66);
        canvas.Label("使う", 406, 674, 24);
    }

    static void List(SKCanvas canvas)
    {
        Hall.Home.Paint(canvas, Screen);
        canvas.Fill(Screen, Palette.DeepNight.Fade(.5f));
        canvas.Place("home_header_base", 0, 0, 576, 84);
        canvas.Place("back_btn_02", 8, 12, 92, 60);
        canvas.Place("title_image_Spirit_List", 112, 22);
        foreach (var (sprite, x) in new[] { ("item_tab_awak_2", 14), ("item_tab_consum_1", 150), ("item_tab_material_1", 286),
            ("item_tab_present_1", 422) })
            canvas.Place(sprite, x, 96);
        for (var row = 0; row < 6; row++)
        {
            // Rows are 118 high at steps of 124, leaving a gap of 6. The sixth starts at 772 and
            // ends at 890, just above the end of the scrollbar at 892. The arrays indexed by row
            // below need six entries each.
            var y = 152 + row * 124;
            var element = new[] { "fire", "water", "tree", "light", "dark", "none" }[row];
            canvas.Place("common_list_base_bg_1", 10, y, 556, 118);
            canvas.Place("common_item_base", 22, y + 9, 100, 100);
            canvas.Place(new[] { "shop_icon_orb", "treasurebox_icon_3", "slayer_icon_favorite", "facility_button_icon_3",
                "shop_icon_orb_fragment", "spirit_icon_luck" }[row], 32, y + 18, 80, 80);
            canvas.Place($"icon_attribute_{element}", 134, y + 14, 36, 36);
            canvas.Label(new[] { "紅蓮の宝珠", "蒼海の宝箱", "翠玉の想い", "暁の結晶", "宵闇の欠片", "四つ葉の護符" }[row], 178, y + 40, 22, Palette.Ink,
                SKColors.Transparent, align: SKTextAlign.Left);
            // Counts the rarity down and wraps round: rows 0 to 5 show 5, 4, 3, 2, 1 and 5 again,
            // so the name stays within 1 to 5.
            canvas.Place($"spirit_icon_rarity_{5 - row % 5}", 134, y + 54, 86, 20);
            canvas.Label("精霊の力を呼び覚ます。", 134, y + 97, 15, SKColor.Parse("#6A5238"), SKColors.Transparent, Weight.Medium, SKTextAlign.Left);
            canvas.Place(row == 2 ? "common_button_11_off" : "common_button_11", 416, y + 56, 136, 50);
            canvas.Label("使う", 484, y + 88, 19);
        }
        // Surrounds the first row, which spans 152 to 270, with 8 to spare on each side. It is
        // drawn after the rows so that it lies over their panels.
        canvas.Place("common_select_frame", 2, 144, 572, 134);
        canvas.Place("common_scrollbar_background", 564, 152, 10, 740);
        canvas.Place("common_scrollbar_foreground", 565, 156, 8, 210);
        canvas.Place("common_button_2", 138, 926, 300, 76);
        canvas.Label("まとめて使う", 288, 972, 25);
    }

    static void Race(SKCanvas canvas, Course course, float run)
    {
        // Two copies of the course stand side by side so that the seam can scroll through the
        // picture. The ground covers the screen's right edge as long as run + 240 + 576 is at most
        // twice Course.Block.
        var block = SKRect.Create(Course.Block, Course.Block);
        foreach (var shift in new[] { 0, Course.Block })
        {
            canvas.Save();
            // The distant view moves at .3 of the speed of the ground, which gives depth: a run of
            // 230 shifts it by 69.
            canvas.Translate(shift - run * .3f, 0);
            // Clips after the move, so the clip travels with the copy and nothing painted beyond
            // the block spills into its neighbour.
            canvas.ClipRect(block);
            course.View(canvas, SKRect.Create(Course.Block, Course.ViewHeight));
            canvas.Restore();
        }
        foreach (var shift in new[] { 0, Course.Block })
        {
            canvas.Save();
            canvas.Translate(shift - run - 240, 0);
            canvas.ClipRect(block);
            course.Ground(canvas, block);
            course.Front(canvas, block);
            canvas.Restore();
        }
        foreach (var (name, x, y) in new[] { ("wolf", 420f, 520f), ("bat", 330, 400), ("thorn_rose", 210, 640) })
        {
            // The name has to exist in the Bestiary, since First throws when nothing matches. The
            // listed x is the creature's middle and y its lower edge, so creatures of different
            // size keep their footing.
            var creature = Bestiary.All.First(creature => creature.Name == name);
            creature.Paint(canvas, SKRect.Create(x - creature.Size / 2, y - creature.Size, creature.Size, creature.Size));
        }
        canvas.Place("btn_control_attack_01_on", 22, 850, 112, 112);
        canvas.Place("btn_control_recovery_01_on", 232, 850, 112, 112);
        canvas.Place("btn_control_support_01_off", 442, 850, 112, 112);
        canvas.Place("race_btn_auto_on", 470, 20);
    }

    extension(SKCanvas canvas)
    {
        // Draws at the sprite's own size. Like the longer form it throws on a name that is not in
        // Sprites.
        void Place(string name, float x, float y) => canvas.Place(name, x, y, Sprites[name].Width, Sprites[name].Height);

        /// <summary>Draws a sprite stretched between its borders, as the game does.</summary>
        void Place(string name, float x, float y, float width, float height)
        {
            // Cuts sprite and target into three by three cells at the borders. Corners keep their
            // size, edges stretch one way and the centre both ways. Without borders the outer
            // bands have no width or height and the centre carries the whole sprite.
            var sprite = Sprites[name];
            using var bitmap = sprite.Bake();
            using var image = SKImage.FromBitmap(bitmap);
            var border = sprite.Border;
            var (fromX, toX) = (Cuts(sprite.Width, border.Left, border.Right), Cuts(width, border.Left, border.Right));
            var (fromY, toY) = (Cuts(sprite.Height, border.Top, border.Bottom), Cuts(height, border.Top, border.Bottom));
            for (var row = 0; row < 3; row++)
                for (var column = 0; column < 3; column++)
                {
                    // The cuts are in layout units while the baked bitmap is in pixels, so the
                    // source cell is scaled and the target cell is not.
                    const float scale = Artwork.PixelsPerUnit;
                    var source = new SKRect(fromX[column] * scale, fromY[row] * scale, fromX[column + 1] * scale, fromY[row + 1] * scale);
                    var target = new SKRect(x + toX[column], y + toY[row], x + toX[column + 1], y + toY[row + 1]);
                    if (!source.IsEmpty && !target.IsEmpty)
                        canvas.DrawImage(image, source, target, new SKSamplingOptions(SKFilterMode.Linear));
                }
        }

        void Gauge(string filling, float x, float y, float width, float height, float share)
        {
            // The filling sits 3 inside the background on each side, and share, meant as 0 to 1,
            // shortens its width: 128 at .64 gives (128 - 6) * .64 = 78.08. Because it goes
            // through Place, its end borders are not stretched.
            canvas.Place("common_gauge_background_1", x, y, width, height);
            canvas.Place(filling, x + 3, y + 3, (width - 6) * share, height - 6);
        }

        void Counter(string icon, string amount, float x, float y)
        {
            // The icon is drawn after the plate and hangs over its left end. The amount is
            // right-aligned 12 before the plate's end, so longer numbers grow towards the icon.
            canvas.Place("home_header_base_1", x + 12, y, 146, 34);
            canvas.Place(icon, x - 4, y - 4, 42, 42);
            canvas.Label(amount, x + 146, y + 24, 19, align: SKTextAlign.Right);
        }
    }

    /// <summary>
    /// Gives the four edges of three bands: Cuts(520, 30, 30) is 0, 30, 490, 520. When the length
    /// is shorter than both borders, Math.Max keeps the middle from turning negative: Cuts(40, 30,
    /// 30) is 0, 30, 30, 40.
    /// </summary>
    static float[] Cuts(float length, float start, float end) => [0, start, Math.Max(start, length - end), length];
}
