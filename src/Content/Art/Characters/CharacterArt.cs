using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Characters;

/// <summary>A picture under the asset path by which the game asks for it.</summary>
public sealed record CharacterPicture(string Path, Func<SKBitmap> Draw)
{
    public Origin Origin { get; init; }
}

/// <summary>Everything drawn of the characters, ready for the content build.</summary>
public static class CharacterArt
{
    /// <summary>The expressions of story pictures, by the names that scripts use; "base" is the everyday face.</summary>
    static readonly (string Name, Mood Mood)[] Expressions =
    [
        ("smile", Mood.Smile), ("joy", Mood.Joy), ("laugh", Mood.Laugh), ("anger", Mood.Anger), ("resolve", Mood.Resolve),
            ("sad", Mood.Sad),
        ("cry", Mood.Weeping), ("surprise", Mood.Shock), ("shy", Mood.Shy), ("pain", Mood.Hurt), ("sleep", Mood.Asleep),
    ];

    public static IReadOnlyList<string> ExpressionNames { get; } = ["base", .. Expressions.Select(e => e.Name)];

    /// <summary>Where an expression lies on a story picture.</summary>
    public static SKRectI StoryFace => Studio.Story.Face;

    /// <summary>Where a face lies on the body picture.</summary>
    public static SKRectI BodyFace => Studio.Body.Face;

    public static IReadOnlyList<CharacterPicture> Pictures { get; } =
        [.. Roster.All.SelectMany(PicturesOf, (c, picture) => picture with { Origin = c.Origin })];

    /// <summary>Small faces and portraits, packed into atlases.</summary>
    public static IReadOnlyList<AtlasSprite> Sprites { get; } =
        [.. Roster.All.SelectMany(PortraitsOf, (c, sprite) => sprite with { Origin = c.Origin })];

    static IEnumerable<AtlasSprite> PortraitsOf(Character c)
    {
        yield return new AtlasSprite("CharaIconMini", $"chara_icon_{c.Id}", 80, 80, default,
            (canvas, box) => Studio.Icon(canvas, box, c, c.Mood));
        yield return Portrait($"chara_main_{c.Id}", 160, c, c.Mood);
        yield return Portrait($"chara_select_{c.Id}_1", 112, c, c.Mood);
        yield return Portrait($"chara_select_{c.Id}_2", 112, Wounded(c), Mood.Hurt);
        yield return Portrait($"chara_episode_{c.Id}", 112, c, Mood.Smile);
        yield return new AtlasSprite("CharaImage", $"chara_announce_{c.Id}", 168, 34, default,
            (canvas, box) => canvas.GoldLabel(c.Name, box.MidX, box.Bottom - 8, 25));
    }

    static AtlasSprite Portrait(string name, float size, Character c, Mood mood) =>
        new("CharaImage", name, size, size, default, (canvas, box) => Studio.Icon(canvas, box, c, mood));

    static IEnumerable<CharacterPicture> PicturesOf(Character c)
    {
        int id = c.Id;
        // Beside others, and behind buttons and headings, a pole or a blade would only be in the way.
        Character calm = c.AtPeace;
        return
        [
            .. Masked("Slayer/Common", $"{id}_1", () => Studio.Paint(c, c.Mood, Studio.Standing(c))),
            .. Masked("Slayer/Common", $"{id}_2", () => Studio.Paint(Wounded(c), Mood.Hurt, Studio.Standing(c))),
            .. Masked("Slayer/Common", $"{id}_3_0", () => Studio.Paint(calm, c.Mood, Studio.Body)),
            .. Masked("Slayer/Common", $"{id}_3_1", () => Studio.PaintFace(calm, Mood.Resolve, Studio.Body)),
            .. Masked("Slayer/Common", $"{id}_3_2", () => Studio.PaintFace(calm, Mood.Smile, Studio.Body)),
            .. Masked("Slayer/Common_Bustup", $"{id}", () => Studio.Bust(c)),
            Alone("Slayer/SpiritBurst_Effect", $"{id}", () => Studio.Silhouette(Studio.Bust(c))),
            Alone("Slayer/Challenge", $"{id}", () => Studio.Paint(calm, Mood.Resolve, Studio.Story)),
            Alone("SlayerLogo", $"logo_{id}", () => Studio.NameLogo(c)),
            Alone("Textures/Scenens/CharaDetail", $"{id}", () => Studio.NameLogo(c)),
            Alone("ADV/Texture/Character", $"{id}", () => Studio.Paint(calm, c.Mood, Studio.Story)),
            Alone("ADV/Texture/Character", $"{id}_base", () => Studio.PaintFace(calm, c.Mood, Studio.Story)),
            .. Expressions.Select(e =>
                Alone("ADV/Texture/Character", $"{id}_{e.Name}", () => Studio.PaintFace(calm, e.Mood, Studio.Story))),
        ];
    }

    static Character Wounded(Character c) => c with { Tilt = c.Tilt * 2, Adornments = [.. c.Adornments, Adornments.Bandages()] };

    static CharacterPicture Alone(string folder, string name, Func<SKBitmap> draw) => new($"{folder}/Individually/{name}/{name}", draw);

    /// <summary>
    /// A picture and the mask it is shown through. The pictures carry their own transparency, so the mask lets everything pass.
    /// </summary>
    static CharacterPicture[] Masked(string folder, string name, Func<SKBitmap> draw) =>
        [Alone(folder, name, draw), Alone(folder, $"{name}_Alpha", OpenMask)];

    internal static SKBitmap OpenMask() => Baking.Bake(4, 4, 1, canvas => canvas.Clear(SKColors.White));
}
