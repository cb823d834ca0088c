using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The pictures of a card that shows one slayer.</summary>
/// <param name="Awake">Its power has woken.</param>
sealed record SpiritCard(string Name, Character Slayer, string Element, Occasion Occasion, bool Awake)
{
    const int Width = 768, Height = 1024, SmallWidth = 300, SmallHeight = 400, SquareSize = 192;

    public static IEnumerable<CharacterPicture> All =>
        from row in TableRows.Of("Card")
        where row["image_id"].Split('_')[0] is "card" or "night"
        let slayer = Roster.All.First(character => $"{character.Id}" == row["chara_id"].Split('/')[0])
        let card = new SpiritCard(row["image_id"], slayer, row["image_bg_id"].Replace("card_bg_", ""), OccasionOf(row["rarity"]),
            row["evo_num"] != "0")
        from picture in card.Pictures
        select picture with { Origin = slayer.Origin with { Facts = $"{slayer.Id} {card.Element} {card.Occasion} {card.Awake}" } };

    static Occasion OccasionOf(string rarity) => rarity switch
    {
        "RARE4" or "RARE5" => Occasion.Oath,
        "RARE3" => Occasion.NightOff,
        _ => Occasion.Everyday,
    };

    SKColor Light => Backdrops.LightOf(Backdrops.MoodOf(Element));

    IEnumerable<CharacterPicture> Pictures
    {
        get
        {
            var small = new Lazy<SKBitmap>(() => Painting(Small));
            return
            [
                // The ground of the plainest cards is a picture of its own, which the game lays behind the slayer.
                Of("Card", Occasion == Occasion.Everyday ? () => Figure(Large) : () => Painting(Large)),
                new($"Card/Texture/Card/Individually/{Name}_Alpha/{Name}_Alpha", CharacterArt.OpenMask),
                Of("SmallCard", () => small.Value.Copy()),
                Of("Thumbnail", () => Square(small.Value)),
                Of("SupportThumbnail", () => Square(small.Value)),
            ];
        }
    }

    /// <summary>Towards where the slayer looks.</summary>
    int Way => Slayer.Face.Turn > 0 ? 1 : -1;

    Framing Large => Occasion switch
    {
        Occasion.Everyday => new(Width, Height, Width * .5f, Height * .27f, 1.14f) { Lean = -Way * 2 },
        Occasion.NightOff => new(Width, Height, Width * (.5f + Way * .05f), Height * .35f, 1.42f) { Lean = Way * 11 },
        _ => new(Width, Height, Width * .5f, Height * .33f, 1.2f) { Lean = -Way * 7 },
    };

    Framing Small
    {
        get
        {
            var (size, lean, x) = (Occasion, Awake) switch
            {
                (Occasion.Everyday, false) => (.78f, 0f, .5f),
                (Occasion.Everyday, true) => (.7f, -5, .5f),
                (Occasion.NightOff, false) => (.86f, 9, .47f),
                (Occasion.NightOff, true) => (.78f, 9, .5f),
                (_, false) => (.58f, -8, .5f),
                _ => (.62f, -6, .5f),
            };
            return Near(SmallWidth, SmallHeight, size, .5f + (x - .5f) * Way) with { Lean = Way * lean };
        }
    }

    /// <summary>Marks lie in the upper corners and below the chin of a small picture: the face keeps clear of them.</summary>
    /// <param name="size">At most .86 of the card's own.</param>
    /// <param name="x">Where the face is, as a share of the width.</param>
    public static Framing Near(int width, int height, float size, float x) =>
        new(width, height, width * x, height * (width < height ? .355f : .43f), size * width / 300);

    CharacterPicture Of(string folder, Func<SKBitmap> draw) => new($"Card/Texture/{folder}/Individually/{Name}/{Name}", draw);

    /// <summary>The face of a small picture, without its lowest quarter.</summary>
    static SKBitmap Square(SKBitmap small) => Baking.Bake(SquareSize, SquareSize, 1, canvas =>
    {
        using var image = SKImage.FromBitmap(small);
        canvas.DrawImage(image, SKRect.Create(0, 8, SmallWidth, SmallWidth), SKRect.Create(SquareSize, SquareSize),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });

    SKBitmap Painting(Framing framing) => Baking.Bake(framing.Width, framing.Height, 1, canvas =>
    {
        var box = SKRect.Create(framing.Width, framing.Height);
        CardGrounds.Paint(canvas, box, Occasion, Awake, Element);
        using (var figure = Figure(framing)) Finish.Against(canvas, box, figure, Light);
        if (framing.Width < Width) return;
        canvas.Fill(box, Ink.Down(box, (.62f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.75f))));
        // Nothing flies before the face.
        box.Top = box.MidY;
        canvas.Sparks(box, Awake ? 70 : 30, Light, Slayer.Id);
        canvas.PetalWind(box, 9, SKColor.Parse("#D02840"), Slayer.Id);
    });

    SKBitmap Figure(Framing framing) =>
        Studio.Paint(CardDress.For(Slayer, Occasion, Awake, Light), CardDress.MoodOf(Slayer, Occasion, Awake), framing);
}
