using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Characters;

/// <summary>
/// Weapons as runners hold them: the grip in the middle of the picture, pointing to the right. Claws point down, in pairs.
/// </summary>
public static class RunnerWeapons
{
    /// <summary>The height at which weapons are drawn to be held.</summary>
    const float Fist = 38;

    /// <param name="Slide">How far the hand slides down the shaft.</param>
    /// <param name="Girth">Makes it broader than life; below 0 it turns the edge to the side that strikes.</param>
    sealed record Hold(float Width, float Height, float Size, float Slide = 0, float Turn = 0, float Girth = 1);

    static readonly Dictionary<string, Hold> Holds = new()
    {
        ["SWORD"] = new(360, 80, .22f, Girth: 1.45f),
        ["AXE"] = new(330, 130, .26f, Slide: 130, Girth: -1.15f),
        ["SPEAR"] = new(400, 130, .185f, Slide: 330, Girth: 1.75f),
        ["CANE"] = new(430, 120, .2f, Slide: 380, Girth: 1.4f),
        ["BOW"] = new(100, 250, .24f, Turn: -90, Girth: 2.1f),
        ["CLAW"] = new(60, 230, .52f),
    };

    static readonly Dictionary<string, string> Kinds =
        TableRows.Of("Chara").ToDictionary(row => row["chara_id"], row => row["weapon_type"]);

    public static IEnumerable<CharacterPicture> Own =>
        from character in Roster.All
        where character.Weapon is not null
        from picture in PicturesOf($"weapon_{character.Id}", KindOf(character), character.Weapon!, character.Colours)
        select picture with { Origin = character.Origin with { Facts = KindOf(character) } };

    public static IEnumerable<CharacterPicture> Equipment =>
        from row in TableRows.Of("Equip").Where(row => row["weapon_type"] != "NONE").DistinctBy(row => row["icon_sprite_name"])
        let kind = row["weapon_type"]
        let rarity = row["rarity"][^1] - '0'
        from picture in PicturesOf(row["icon_sprite_name"], kind, ShapeOf(kind, rarity), MetalsOf(rarity))
        select picture with { Origin = new($"{kind} {rarity}", Cast: []) };

    internal static string KindOf(Character character) => Kinds[character.Id.ToString()];

    /// <summary>The character's weapon as a part of the figure, on the near shoulder, where the hand's bone rests.</summary>
    internal static FigurePart InHand(Character character) => new("weapon", new(-190, -120, 180, 20), canvas =>
        canvas.At(RunnerPainter.NearShoulder.X, RunnerPainter.NearShoulder.Y, 1, 0, () =>
            Paint(canvas, Holds[KindOf(character)], character.Weapon!, character.Colours)));

    static IEnumerable<CharacterPicture> PicturesOf(string weapon, string kind, Action<Easel, Colouring> shape, Colouring colours) =>
        from name in kind == "CLAW" ? (string[])[$"{weapon}_l", $"{weapon}_r"] : [weapon]
        let hold = Holds[kind]
        select new CharacterPicture($"Armat/Weapon/{name}/{name}", () => Baking.Bake(hold.Width, hold.Height, Artwork.PixelsPerUnit,
            canvas => canvas.At(hold.Width / 2, hold.Height / 2, 1, 0, () => Paint(canvas, hold, shape, colours))));

    /// <summary>At this size the weapon's own outline is gone: a dark rim in a pale one keeps it readable before any ground.</summary>
    static void Paint(SKCanvas canvas, Hold hold, Action<Easel, Colouring> shape, Colouring colours)
    {
        using var rim = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, .7f, .7f, Palette.DeepNight) };
        using var halo = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 1.5f, 1.5f, new SKColor(255, 236, 200)) };
        canvas.SaveLayer(halo);
        canvas.SaveLayer(rim);
        var easel = new Easel(canvas);
        easel.Placed(0, 0, hold.Turn, hold.Size, hold.Size * hold.Girth, () =>
            easel.Placed(hold.Slide, -Fist, 0, 1, 1, () => shape(easel, colours)));
        canvas.Restore();
        canvas.Restore();
    }

    static Action<Easel, Colouring> ShapeOf(string kind, int rarity) => kind switch
    {
        "SWORD" => rarity < 3 ? Weapons.LongSword(520 + rarity * 80) : Weapons.Greatsword(520 + rarity * 60),
        "AXE" => Weapons.Axe(240, 260 + rarity * 40),
        "SPEAR" => rarity < 3 ? Weapons.Spear(800, 260 + rarity * 70) : Weapons.LanternHalberd(800, 520),
        "CANE" => Weapons.MoonStaff(800, 220 + rarity * 50),
        "BOW" => Weapons.Bow(300 + rarity * 35, Math.Max(1, rarity - 1)),
        _ => Weapons.Claws(80 + rarity * 22),
    };

    static Colouring MetalsOf(int rarity)
    {
        var (metal, gem, wood) = rarity switch
        {
            1 => ("#9C8468", "#8FA0A8", "#7A5636"),
            2 => ("#C4CCE4", "#4C8CF0", "#343A62"),
            3 => ("#E8B84C", "#F0203C", "#6A1024"),
            _ => ("#F6E2A0", "#B86CFF", "#2C1C50"),
        };
        return new("#FFFFFF", "#FFFFFF", "#FFFFFF") { Gold = metal, Gem = gem, Leather = wood, Accent = gem, Second = gem };
    }
}
