/*
 * Builds the pictures of events, invitations and summonings from tables of title, line, mood and
 * guests. All turns each row into one or more pictures, numbered by the row's place in its table.
 * Their painters meet in the private Paint, which picks Poster or Band by height and lays the
 * frame on top. The public Paint scales an event row into any box by the same way. Guests are
 * places in the list of ids, which CharacterAt wraps round.
 */
using System.Globalization;
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Banner = (string Title, string Line, int Mood, int[] Guests);

namespace Velda.Content.Art.Interface;

/// <summary>Wide pictures that invite to events and summonings: a place, a slayer, a name in golden letters.</summary>
static class Banners
{
    /// <summary>
    /// 150 percent becomes "1.5" and 200 becomes "2"; the invariant culture keeps the decimal point
    /// the same on every machine. Events reads this once, while the class is initialised, so a
    /// later change doesn't reach the banner.
    /// </summary>
    static string GoldFactor => (Campaigns.PercentOf(EVENT_TYPE.UP_RACE_GOLD) / 100f).ToString("0.#", CultureInfo.InvariantCulture);

    /// <summary>
    /// The order counts: a row's place plus 1 is the number in three picture names, while the
    /// public Paint counts from 0. A row put in between renumbers those after it, and the
    /// invitations too, which follow on at 11 and 12.
    /// </summary>
    static readonly Banner[] Events =
    [
        ("紅月の宴", "期間限定イベント開催中", 0, Trio(1)),
        ("蒼海の試練", "凪、波、嵐。三つの試練に挑め", 1, Trio(0)),
        ("翠緑の祈り", "贈り物で絆を深めよう", 2, Trio(2)),
        ("黄金の暁", $"獲得ゴールド{GoldFactor}倍!", 3, Trio(3)),
        ("宵闇の審判", "審判の刻、来たる", 4, Trio(4)),
        ("薔薇の誓い", "チャレンジで物語をひらこう", 5, Trio(5)),
        ("花束の祭り", "応援するチームに花を届けよう", 2, [0, 1, 2, 3]),
        ("試練の塔", "十二の階を登りつめろ", 6, Trio(3)),
        ("月下の競走会", "月が見とどける、最速の走り", 1, Trio(4)),
        ("三夜の早駆け", "月はじめ、三日かぎりの勝負", 6, Trio(2)),
    ];

    /// <summary>They lead elsewhere from home, and have no screens of their own.</summary>
    static readonly Banner[] Invitations =
        [("紅月の呼び声", "精霊を召喚しよう", 0, Trio(3)), ("工房の灯", "集めた素材で、装備を作ろう", 3, Trio(6))];

    static readonly Banner[] Summonings =
    [
        ("紅蓮召喚", "11回で星4精霊が1体確定", 0, Trio(1)),
        ("星霜召喚", "10回召喚で星4が1体確定", 6, Trio(0)),
        ("祝福召喚", "はじまりの贈り物", 3, Trio(2)),
        ("月下武具召喚", "星4が1つ確定・3回かぎり", 4, Trio(3)),
    ];

    static readonly SKColor Cream = SKColor.Parse("#FFF3D8");

    /// <summary>
    /// Each reading builds new pictures, but nothing is painted until a picture's painter is
    /// called.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. Events.Select((banner, index) => Picture("Event/EventBanner", $"event_banner_{index + 1}", 512, 190, banner)),
        .. Invitations.Select((banner, index) =>
            Picture("Event/EventBanner", $"event_banner_{Events.Length + index + 1}", 512, 190, banner)),
        .. Events.Select((banner, index) => Picture("Event/EventRaceList", $"event_list_{index + 1}", 540, 170, banner)),
        .. Events.Select((banner, index) => Picture("Event/EventTop", $"event_top_{index + 1}", 576, 420, banner)),
        .. Summonings.Select((banner, index) => Picture("Gacha/Banner", $"gacha_banner_{index + 1}", 540, 420, banner)),
    ];

    static Picture Picture(string folder, string name, float width, float height, Banner banner) =>
        new($"{folder}/Individually/{name}/{name}", width, height, (canvas, box) => Paint(canvas, box, banner));

    /// <summary>One of the event banners at another size, letters and all.</summary>
    public static void Paint(SKCanvas canvas, SKRect box, int index) =>
        canvas.Inside(Figures.Box(box), () =>
            canvas.At(box.Left, box.Top, box.Width / 512, 0, () =>
                Paint(canvas, SKRect.Create(512, 512 * box.Height / box.Width), Events[index])));

    static void Paint(SKCanvas canvas, SKRect box, Banner banner)
    {
        // Pictures 420 high become posters, those 170 or 190 high become bands. The public Paint
        // always works at a width of 512, so there a box becomes a poster when its height is more
        // than about .59 of its width.
        if (box.Height > 300) Poster(canvas, box, banner);
        else Band(canvas, box, banner);
        var frame = box.Inset(3);
        // The dark line is 6 wide and the golden one above it 3, so 1.5 of the dark remains
        // visible on either side.
        canvas.Stroke(Figures.Box(frame, 4), 6, Palette.DeepNight);
        canvas.Stroke(Figures.Box(frame, 4), 3, Ink.Gilt(frame));
        canvas.Stroke(Figures.Box(frame.Inset(5), 3), .9f, Palette.Gold.Fade(.7f));
    }

    /// <summary>
    /// Spreads the guests over the roster: 1 gives 1, 8 and 17.
    /// </summary>
    static int[] Trio(int first) => [first, first + 7, first + 16];

    /// <summary>The guests, the first ones in front, above the name.</summary>
    static void Poster(SKCanvas canvas, SKRect box, Banner banner)
    {
        Backdrops.Scene(canvas, box, banner.Mood, .5f);
        // Distances from the middle, in the order of the guests. Any number but three uses the
        // second row, so a banner can have four guests at most.
        ReadOnlySpan<float> places = banner.Guests.Length == 3 ? [0, -160, 160] : [-76, 76, 204, -204];
        // Runs backwards, so that the first guests are painted last and cover the others.
        for (var i = banner.Guests.Length - 1; i >= 0; i--)
        {
            var isFront = Math.Abs(places[i]) < 100;
            canvas.Half(CharacterAt(banner.Guests[i]), box.MidX + places[i], box.Top + (isFront ? 130 : 156), isFront ? 450 : 380);
        }
        // Lies over the guests but under the letters, which need the dark ground to be readable.
        canvas.Fill(box, Ink.Down(box, (.66f, Palette.DeepNight.Fade(0)), (.92f, Palette.DeepNight.Fade(.85f))));
        Name(canvas, banner.Title, box.MidX, box.Bottom - 64, 62);
        canvas.Label(banner.Line, box.MidX, box.Bottom - 26, 23, Cream);
    }

    static void Band(SKCanvas canvas, SKRect box, Banner banner)
    {
        Backdrops.Scene(canvas, box, banner.Mood, .8f);
        // A band shows only the first guest of its row, at the right, clear of the name on the
        // left.
        canvas.Half(CharacterAt(banner.Guests[0]), box.Right - box.Height * .4f, box.Top + box.Height * .47f, box.Height * 1.9f);
        Strip(canvas, StripOf(box));
        canvas.Fill(box, Ink.Across(box, (0, Palette.DeepNight.Fade(.62f)), (.5f, Palette.DeepNight.Fade(.12f)),
            (.7f, Palette.DeepNight.Fade(0))));
        Name(canvas, banner.Title, box.Left + box.Width * .375f, box.Bottom - 82, 56);
        canvas.Label(banner.Line, box.Left + box.Width * .39f, StripOf(box).MidY + 9, 25, Cream);
    }

    static void Name(SKCanvas canvas, string title, float x, float y, float size)
    {
        using var letters = Lettering.Outline(title, x, y, size, Weight.Black, spacing: 3);
        Logo.Face(canvas, letters);
    }

    /// <summary>Small banners are shown at half their size: their line stands on dark ground, in letters that remain readable.</summary>
    static void Strip(SKCanvas canvas, SKRect box) =>
        canvas.Fill(box,
            Ink.Across(box, (0, Palette.DeepNight.Fade(.9f)), (.66f, Palette.DeepNight.Fade(.78f)), (.82f, Palette.DeepNight.Fade(0))));

    /// <summary>
    /// Both the dark strip and the line of text take their height from here, so they move together.
    /// In a box 190 high it runs from 134 to 176.
    /// </summary>
    static SKRect StripOf(SKRect banner) => SKRect.Create(banner.Left, banner.Bottom - 56, banner.Width, 42);

    /// <summary>
    /// The remainder lets a table name places past the end of the roster: among 20 ids, place 23 is
    /// the one at 3. The list must not be empty.
    /// </summary>
    static int CharacterAt(int place) => Guests.Ids[place % Guests.Ids.Count];
}
