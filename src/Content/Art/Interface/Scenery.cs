/*
 * Lists the pictures that are stored singly, each with its folder, name, size and painter.
 * Paintings used under several names are held in fields, so the story backgrounds and the page
 * backgrounds draw from the same painters. Uprights does this for the courses and also serves
 * Road, which finds a course by name among Courses.Told and throws when there is none. The fields
 * are filled from top to bottom, so whatever All reads directly must be declared above it.
 */
using Velda.Content.Art.Backgrounds;
using static Velda.Content.Art.Interface.Picture;

namespace Velda.Content.Art.Interface;

/// <summary>The pictures that stand alone, under the paths by which the game asks for them.</summary>
static class Scenery
{
    /// <summary>
    /// Shared by entries of All: Room, for example, serves both bg_room and adv_bg_room. A change
    /// to one of these shows under each path that uses it.
    /// </summary>
    public static readonly Painter
        Home = Whole(Hall.Home.Paint), Room = Whole(Hall.Room.Paint), Council = Whole(Hall.Council.Paint), Workshop = Whole(Forge.Paint),
        NightTemple = Whole((canvas, box) => Temple.Paint(canvas, box, premium: false)),
        Moonlit = Whole((canvas, box) =>
        {
            // From the farthest layer to the nearest, since each covers the one before. These are
            // the four layers that All also stores one by one for the title.
            foreach (var layer in (Painter[])[MoonlitCastle.Heaven, MoonlitCastle.Far, MoonlitCastle.Middle, MoonlitCastle.Near])
                layer(canvas, box);
        });

    /// <summary>
    /// Union drops a course that stands in both lists; a plain concatenation would repeat its key
    /// and make ToDictionary throw.
    /// </summary>
    static readonly Dictionary<Course, Painter> Uprights = Courses.All.Union(Courses.Told)
        .ToDictionary(course => course, course => Whole((canvas, box) => Places.Paint(canvas, box, course, course.Vista)));

    /// <summary>
    /// Stage pictures are numbered by position, the first course being stage_bg_1, so reordering
    /// Courses.All changes which course a number shows. Story pictures go by the course's name and
    /// do not depend on order.
    /// </summary>
    public static readonly IReadOnlyList<Picture> All =
    [
        Screen("Textures/BG", "bg_title_sky", MoonlitCastle.Heaven),
        Screen("Textures/BG", "bg_title_far", MoonlitCastle.Far),
        Screen("Textures/BG", "bg_title_middle", MoonlitCastle.Middle),
        Screen("Textures/BG", "bg_title_near", MoonlitCastle.Near),
        Screen("Textures/BG", "bg_home_sky", Hall.Home.Outside),
        Screen("Textures/BG", "bg_home_far", Hall.Home.Wall),
        Screen("Textures/BG", "bg_home_middle", Hall.Home.Floor),
        Screen("Textures/BG", "bg_home_near", Hall.Home.Front),
        Screen("Textures/BG", "bg_loading", Backdrops.Loading),
        Screen("Textures/BG", "bg_company", CompanyLogo.Paint),
        Alone("Textures/BG", "title_logo", Logo.Width, Logo.Height, Logo.Paint),

        Screen("Textures/LoginBonus", "login_bonus_bg", ((Painter)LoginBoard.Veil).On(Home)),
        Alone("Textures/LoginBonus", "login_bonus_title", 560, 150, LoginBoard.Heading),
        Alone("Textures/LoginBonus", "login_bonus_board", 540, 540, LoginBoard.Board),
        Alone("Textures/LoginBonus", "login_bonus_stamp", 120, 120, LoginBoard.Seal),

        Screen("Textures/BG", "bg_room", Room),
        Screen("Textures/BG", "bg_deck", Council),
        Screen("Textures/BG", "bg_workshop", Workshop),
        Screen("Textures/BG", "bg_temple_normal", NightTemple),
        Screen("Textures/BG", "bg_temple_premium", (canvas, box) => Temple.Paint(canvas, box, premium: true)),

        .. Courses.All.SelectMany(CourseOf),

        .. Courses.All.Select((course, index) => Screen("Textures/Stage", $"stage_bg_{index + 1}", Uprights[course])),
        .. Courses.Told.Select(course => Screen("ADV/Texture/BG", $"adv_bg_{course.Name}", Uprights[course])),
        Screen("ADV/Texture/BG", "adv_bg_hall", Home),
        Screen("ADV/Texture/BG", "adv_bg_room", Room),
        Screen("ADV/Texture/BG", "adv_bg_council", Council),
        Screen("ADV/Texture/BG", "adv_bg_forge", Workshop),
        Screen("ADV/Texture/BG", "adv_bg_temple", NightTemple),
        Screen("ADV/Texture/BG", "adv_bg_moon", Moonlit),

        Screen("Tutorial/Texture", "DlTextures_Bg", Backdrops.Loading),
    ];

    /// <summary>A course as stories show it.</summary>
    public static Painter Road(string name) => Uprights[Courses.Told.First(course => course.Name == name)];

    /// <summary>
    /// The four layers share the width of Course.Block so they can be laid over one another and
    /// repeated sideways. The view has its own height, while the others are square.
    /// </summary>
    static IEnumerable<Picture> CourseOf(Course course) =>
    [
        Alone("Stage/Texture", $"course_{course.Name}_view", Course.Block, Course.ViewHeight, course.View),
        Alone("Stage/Texture", $"course_{course.Name}_ground", Course.Block, Course.Block, course.Ground),
        Alone("Stage/Texture", $"course_{course.Name}_goal", Course.Block, Course.Block, course.Goal),
        Alone("Stage/Texture", $"course_{course.Name}_front", Course.Block, Course.Block, course.Front),
    ];

    /// <summary>
    /// Taking a Painter lets callers pass a bare method, which could not have Kept called on it
    /// directly. The size is that of an upright screen.
    /// </summary>
    static Painter Whole(Painter paint) => paint.Kept(576, 1024);
}
