/*
 * Turns rows of the Card table into cards and each card into five pictures, a name paired with a
 * function that draws it. Figure poses the character alone, and Painting lays that figure over the
 * glass ground of the card's element. The character comes from the roster by id; the element also
 * picks the light for the figure, the sparks and the wings.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>A spirit card: a character in an everyday or a solemn mood, its power asleep or awakened.</summary>
/// <param name="Solemn">Rare cards are whole paintings; the others are figures before a ground of their attribute.</param>
sealed record SpiritCard(string Name, int CharacterId, string Element, bool Solemn, bool Awake)
{
    const int Width = 768, Height = 1024;

    /// <summary>
    /// Indexed by the character's id modulo the length, so the order decides the face of an
    /// awakened card: id 7 gives 7 % 3 = 1, Smile.
    /// </summary>
    static readonly Mood[] Glad = [Mood.Laugh, Mood.Smile, Mood.Shy];
    static readonly Mood Proud = Mood.Grin with { Open = 1, Cheek = .06f, Brow = -5 };

    /// <summary>Every card that shows a character.</summary>
    public static IReadOnlyList<SpiritCard> All { get; } =
    [
        .. TableRows.Of("Card").Where(row => row["image_id"].StartsWith("card_")).Select(row => new SpiritCard(
            row["image_id"], int.Parse(row["chara_id"].Split('/')[0]), row["image_bg_id"].Replace("card_bg_", ""),
                row["rarity"] is "RARE3" or "RARE4" or "RARE5", row["evo_num"] != "0")),
    ];

    public static IEnumerable<CharacterPicture> AllPictures =>
        All.SelectMany(card => card.Pictures,
            (card, picture) => picture with { Origin = card.Character.Origin with { Facts = card.Facts } });

    string Facts => $"{CharacterId} {Element} {Solemn} {Awake}";

    /// <summary>
    /// First throws when the roster lacks the id, so one row with an unknown character breaks the
    /// enumeration of AllPictures.
    /// </summary>
    Character Character => Roster.All.First(c => c.Id == CharacterId);

    int Ground => Backdrops.MoodOf(Element);

    IEnumerable<CharacterPicture> Pictures
    {
        get
        {
            yield return Of("Card", Solemn ? () => Painting(Width, Height) : () => Figure(Width, Height));
            yield return new($"Card/Texture/Card/Individually/{Name}_Alpha/{Name}_Alpha", CharacterArt.OpenMask);
            yield return Of("SmallCard", () => Painting(300, 400));
            yield return Of("Thumbnail", () => Painting(192, 192));
            yield return Of("SupportThumbnail", () => Painting(192, 192));
        }
    }

    CharacterPicture Of(string folder, Func<SKBitmap> draw) => new($"Card/Texture/{folder}/Individually/{Name}/{Name}", draw);

    SKBitmap Painting(int width, int height) => Baking.Bake(width, height, 1, canvas =>
    {
        SKRect box = SKRect.Create(width, height);
        Backdrops.Glass(canvas, box, Element);
        using (SKBitmap figure = Figure(width, height)) Finish.Against(canvas, box, figure, Backdrops.LightOf(Ground));
        if (width < Width) return;
        // Reached only at full width: pictures 300 or 192 wide have already returned with just the
        // ground and the figure.
        canvas.Fill(box, Ink.Down(box, (.62f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.75f))));
        // Nothing flies before the face.
        box.Top = box.MidY;
        canvas.Sparks(box, Awake ? 70 : 30, Backdrops.LightOf(Ground), CharacterId);
        canvas.PetalWind(box, 9, SKColor.Parse("#D02840"), CharacterId);
    });

    SKBitmap Figure(int width, int height)
    {
        Character character = Character;
        bool small = width < Width;
        float fine = width / (float)Width, lean = character.Face.Turn > 0 ? -1 : 1;
        // Small framings scale with the width, 2.5 * 192 / 768 = .625, and stay upright. Large
        // ones have fixed scales and lean against the sign of the face's turn, 7 degrees if
        // solemn, else 2.
        Framing framing = small
            ? new(width, height, width * .49f, height * .56f, 2.5f * fine)
            : Solemn ? new(width, height, width * .5f, height * .33f, 1.2f) { Lean = lean * 7 }
            : new(width, height, width * .5f, height * .27f, 1.14f) { Lean = lean * 2 };
        Mood mood = !Awake ? character.Mood : Solemn ? Proud : Glad[CharacterId % Glad.Length];
        // The change goes to a copy, so the roster's character keeps its hair for other pictures.
        // Only a card neither solemn nor awake skips the wind.
        if (Solemn || Awake) character = character with { Hair = character.Hair.Blown(lean * (Solemn ? 240 : 130)) };
        return Studio.Paint(Awake ? character with { Wears = [.. character.Wears, Auras.Wings(Backdrops.LightOf(Ground))] } : character,
            mood, framing);
    }
}
