using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The pictures that stand alone, under the paths by which the game asks for them.</summary>
static class Scenery
{
    public static readonly IReadOnlyList<Picture> All =
    [
        Screen("Textures/BG", "bg_title_sky", MoonlitCastle.Heaven),
        Screen("Textures/BG", "bg_title_far", MoonlitCastle.Far),
        Screen("Textures/BG", "bg_title_middle", MoonlitCastle.Middle),
        Screen("Textures/BG", "bg_title_near", MoonlitCastle.Near),
        Screen("Textures/BG", "bg_home_sky", MoonlitHall.Outside),
        Screen("Textures/BG", "bg_home_far", MoonlitHall.Wall),
        Screen("Textures/BG", "bg_home_middle", MoonlitHall.Floor),
        Screen("Textures/BG", "bg_home_near", MoonlitHall.Front),
        Screen("Textures/BG", "bg_loading", Backdrops.Loading),
        Screen("Textures/BG", "bg_company", CompanyLogo.Paint),
        Alone("Textures/BG", "title_logo", Logo.Width, Logo.Height, Logo.Paint),

        Screen("Textures/LoginBonus", "login_bonus_bg", LoginBoard.Ground),
        Alone("Textures/LoginBonus", "login_bonus_title", 560, 150, LoginBoard.Heading),
        Alone("Textures/LoginBonus", "login_bonus_board", 540, 540, LoginBoard.Board),
        Alone("Textures/LoginBonus", "login_bonus_stamp", 120, 120, LoginBoard.Seal),

        .. Courses.All.SelectMany(CourseOf),

        Screen("Tutorial/Texture", "DlTextures_Bg", Backdrops.Loading),
        .. Enumerable.Range(1, 24).Select(slide => Screen("Tutorial/Texture", slide.ToString(), (canvas, box) => Backdrops.Slayer(canvas, box, slide - 1))),
    ];

    static IEnumerable<Picture> CourseOf(Course course) =>
    [
        Alone("Stage/Texture", $"course_{course.Name}_view", Course.Block, Course.ViewHeight, course.View),
        Alone("Stage/Texture", $"course_{course.Name}_ground", Course.Block, Course.Block, course.Ground),
        Alone("Stage/Texture", $"course_{course.Name}_goal", Course.Block, Course.Block, course.Goal),
        Alone("Stage/Texture", $"course_{course.Name}_front", Course.Block, Course.Block, course.Front),
    ];

    /// <summary>A picture as large as the screen.</summary>
    static Picture Screen(string folder, string name, Painter paint) => Alone(folder, name, 576, 1024, paint);

    static Picture Alone(string folder, string name, float width, float height, Painter paint) =>
        new($"{folder}/Individually/{name}/{name}", width, height, paint);
}
