/*
 * Lists the backgrounds of events: three groups of slayers before a scene, a night sky, and a bed
 * of flowers for each team. Company, Flowerbed and Sky each fill the box first and then add to it.
 * The scattered stars, clouds and flowers come from random numbers with a fixed seed, so a picture
 * looks the same each time it is drawn, as long as the numbers are drawn in the same order.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Events;

/// <summary>What stands behind an event's top, and behind each team of the festival.</summary>
static class EventPictures
{
    const string Tops = "Event/EventTop";

    /// <summary>
    /// The position gives both the number in the file's name and the seed of the flowers, so
    /// reordering changes more than colours.
    /// </summary>
    static readonly (string Ground, string Flower)[] Teams =
        [("#4A1030", "#7A1838"), ("#2C5A6A", "#FFFAF0"), ("#7A3414", "#FF6A3A"), ("#22286E", "#7A8CFF")];

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen(Tops, "event_scene_flowers", Company(5, (3, -200, 128), (2, 200, 128), (0, -78, 244), (1, 78, 244))),
        Picture.Screen(Tops, "event_scene_moon", Company(1, (4, -172, 170), (6, 172, 170), (5, 0, 222))),
        Picture.Screen(Tops, "event_scene_stars", Company(6, (12, -172, 170), (8, 172, 170), (9, 0, 222))),
        Picture.Screen(Tops, "event_scene_sky", Sky),
        .. Teams.Select((_, index) => Picture.Alone("Event/EventRaceList", $"event_team_{index + 1}", 528, 150, Flowerbed(index))),
    ];

    /// <summary>Slayers from the back to the front, who sink into the dark under the event's name.</summary>
    static Painter Company(int mood, params (int Guest, float X, float Top)[] guests) => (canvas, box) =>
    {
        Backdrops.Scene(canvas, box, mood, .5f);
        // Later guests cover earlier ones, which is why the one in front stands last in each list.
        foreach (var (guest, x, top) in guests) canvas.Half(Guests.Ids[guest], box.MidX + x, top + 100, 500);
        // Clear down to 42 percent of the height, then darkening until 56 percent and staying so
        // below.
        canvas.Fill(box,
            Ink.Down(box, (.42f, Palette.DeepNight.Fade(0)), (.56f, Palette.DeepNight.Fade(.86f))));
    };

    static Painter Flowerbed(int team) => (canvas, box) => canvas.Inside(Figures.Box(box, 6), () =>
    {
        var (ground, flower) = (SKColor.Parse(Teams[team].Ground), SKColor.Parse(Teams[team].Flower));
        var random = new Random(team);
        canvas.Fill(box, ground);
        for (var i = 0; i < 46; i++)
        {
            var (x, y, radius) = (random.NextSingle() * box.Width, random.NextSingle() * box.Height, 12 + random.NextSingle() * 14);
            if (team == 0) canvas.Rose(x, y, radius, flower, x);
            else EventSprites.Blossom(canvas, x, y, radius, flower, x);
        }
        // A wash of the team's own colour, nearly solid at the left and thin at the right, where
        // the flowers come through.
        canvas.Fill(box,
            Ink.Across(box, (0, ground.Darken(.6f).Fade(.94f)), (.55f, ground.Darken(.4f).Fade(.82f)), (1, ground.Fade(.25f))));
    });

    /// <summary>Its upper edge fits its lower one: whatever crosses an edge is drawn at both.</summary>
    static void Sky(SKCanvas canvas, SKRect box)
    {
        var random = new Random(7);
        // The colours change only from side to side, so the top and bottom rows agree.
        canvas.Fill(box, Ink.Across(box, SKColor.Parse("#0C1034"), SKColor.Parse("#2A3478"), SKColor.Parse("#12123C")));
        // Stars keep 3 away from the upper and lower edges and are at most 1.6 in radius, so none
        // is cut there.
        for (var star = 0; star < 260; star++)
            canvas.Dot(Next(box.Width), 3 + Next(box.Height - 6), .4f + Next(1.2f), Palette.Moonlight.Fade(.3f + Next(.7f)));
        for (var cloud = 0; cloud < 22; cloud++)
        {
            var oval = SKRect.Create(Next(box.Width + 200) - 240, Next(box.Height), 180 + Next(200), 18 + Next(40));
            // Drawn one height above, in place and one height below. In a box 1000 high, a cloud
            // from 980 to 1030 comes back at -20 to 30, and blur that crosses the top returns at
            // the bottom.
            for (var turn = -1; turn <= 1; turn++)
                canvas.Fill(Figures.Oval(oval).Moved(0, turn * box.Height), SKColor.Parse("#8A92DC").Fade(.24f), 12);
        }

        // Each call uses up one number of the sequence, so adding or moving a call changes
        // everything drawn after it.
        float Next(float most) => random.NextSingle() * most;
    }
}
