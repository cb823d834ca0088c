/*
 * Makes the library's sprites mostly out of art that exists elsewhere. Settings finds story
 * backgrounds by their short name, View cuts a stripe from one, and Banner adds a frame and a dark
 * side for text. People ties each side character to such a place and a caption, and Bust crops the
 * portrait that goes with it. Everything in All is put together anew on each read.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Creatures;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Episodes;

/// <summary>The library of episodes: views of the places where stories play, and the side characters.</summary>
static class LibrarySprites
{
    const string Atlas = "Library", Background = "adv_bg_";
    const int ThornRose = 11000005;

    /// <summary>
    /// "adv_bg_town" is kept under "town". Two pictures with the same name would make ToDictionary
    /// throw and the whole class fail to load.
    /// </summary>
    static readonly Dictionary<string, Picture> Settings = Scenery.All.Concat(StoryPlaces.All)
        .Where(picture => picture.Name.StartsWith(Background) && !picture.Name.EndsWith("_wide"))
        .ToDictionary(picture => picture.Name[Background.Length..]);

    /// <summary>
    /// Place must be a key of Settings, or reading All throws.
    /// </summary>
    static readonly (Character Who, string Place, string Trade)[] People =
    [
        (Shopkeepers.All[0], "town", "雑貨屋の女主人"),
        (Shopkeepers.All[1], "hall", "夜だけの宝石商"),
        (Archivist.Liesel, "council", "王立書庫の司書"),
    ];

    public static readonly SpriteTable Plain = new(Atlas)
    {
        { "closed_book", 110, Emblems.Medal(Glyphs.Feather, Material.Glass, .22f) },
        { "picture_frame", 176, 116, PlaceSprites.Framed((_, _) => { }) },
    };

    public static IEnumerable<AtlasSprite> All =>
    [
        .. SearchSprites.Tab(Atlas, "tab_private", "プライベート"),
        .. SearchSprites.Tab(Atlas, "tab_profile", "プロフィール"),
        .. SearchSprites.Tab(Atlas, "tab_special", "スペシャル"),
        .. Settings.Keys.Select(place => Sprite($"place_{place}", 168, 108, View(Settings[place]))),
        .. Courses.Lands.Select(course => Sprite($"kingdom_{course.Name}", 496, 152, Banner(Panorama(course)))),
        .. People.Select(person =>
            Sprite($"episode_sub_base_{person.Who.Id}", 496, 204, Caption(person.Trade).On(Banner(Settings[person.Place])))),
        .. People.Select(person => Sprite($"episode_sub_chara_{person.Who.Id}", 256, 194, Bust(person.Who))),
    ];

    /// <summary>
    /// The number names the file while the creature is found by its own name, so the two have to be
    /// changed together. First throws if no creature has that name.
    /// </summary>
    public static IEnumerable<Picture> Enemies =>
        [Picture.Alone("Event/EventEpisodeImage", $"{ThornRose}", 108, 108,
            Bestiary.All.First(creature => creature.Name == "thorn_rose").Paint)];

    /// <summary>
    /// The page is the part before the first underscore: "place_town" goes to "place", and both
    /// kinds of "episode_sub" sprites share "episode".
    /// </summary>
    static AtlasSprite Sprite(string name, float width, float height, Painter paint) =>
        new(Atlas, name, width, height, default, paint) { Page = name.Split('_')[0] };

    static Picture Panorama(Course course) => new(course.Name, 1536, 1024, (canvas, box) => Places.Paint(canvas, box, course, 0));

    /// <summary>A stripe from the middle of a place, as wide as the box.</summary>
    static Painter View(Picture picture) => (canvas, box) =>
    {
        canvas.Save();
        canvas.ClipRect(box);
        canvas.Translate(box.MidX, box.MidY);
        canvas.Scale(box.Width / picture.Width);
        // Puts the point at 42 percent of the picture's height on the middle of the box. With 1536
        // by 1024 in a box of 496 by 152 the scale is .32, and about rows 195 to 665 show.
        canvas.Translate(-picture.Width / 2, -picture.Height * .42f);
        picture.Paint(canvas, SKRect.Create(picture.Width, picture.Height));
        canvas.Restore();
    };

    /// <summary>The same in a frame, and dark at the left, where the game writes a name.</summary>
    static Painter Banner(Picture place) =>
        PlaceSprites.Framed(Bars.Fade(Palette.DeepNight.Fade(.8f), Palette.DeepNight.Fade(0), across: true).On(View(place)));

    static Painter Caption(string text) =>
        (canvas, box) => canvas.GoldLabel(text, box.Left + 32, box.MidY + 40, 19, align: SKTextAlign.Left);

    static Painter Bust(Character who) => (canvas, box) =>
    {
        using var bitmap = Studio.Bust(who);
        using var image = SKImage.FromBitmap(bitmap);
        // Takes the full width from just below the top, and only as much height as keeps the box's
        // proportions, so the portrait is not stretched.
        var shown = SKRect.Create(0, image.Height * .04f, image.Width, image.Width * box.Height / box.Width);
        canvas.DrawImage(image, shown, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    };
}
