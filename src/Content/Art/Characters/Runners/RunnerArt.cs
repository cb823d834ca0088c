using Velda.Content.Art.Drawing;
using Velda.Content.Art.Screens.Episodes;

namespace Velda.Content.Art.Characters;

/// <summary>The characters as they run and fight, cut at the joints of content/figures/runners/runner.rig.</summary>
public static class RunnerArt
{
    const float PixelsPerUnit = 2;

    /// <summary>The dyes of other costumes, by the names of their textures.</summary>
    static readonly (int Character, string Name, (Dye, string)[] Dyes)[] Costumes =
    [
        (10000001, "costume_10000101", [(Dye.Main, "#ECE8F2"), (Dye.Second, "#2C55B0"), (Dye.Accent, "#2C55B0"), (Dye.Dark, "#39406A")]),
        (10000001, "costume_10000102", [(Dye.Main, "#8E1029"), (Dye.Second, "#E2BE62"), (Dye.Accent, "#1E1826"), (Dye.Leather, "#221A22")]),
        (10000002, "costume_10000201", [(Dye.Main, "#F6F0F4"), (Dye.Second, "#9CC2F0"), (Dye.Dark, "#DAD6EC"), (Dye.Leather, "#7C8CC8")]),
        (10000002, "costume_10000202", [(Dye.Main, "#17505A"), (Dye.Second, "#EAD9A8"), (Dye.Dark, "#1A2A34"), (Dye.Leather, "#5A3A22")]),
        .. Roster.All.Where(character => character.Weapon is not null).Select(slayer => Dawn(slayer.Id)),
    ];

    public static IEnumerable<FigureDrawing> Figures =>
    [
        .. from character in Roster.All
           where character.Weapon is not null
           select Of($"chara_{character.Id}", $"runners/{RunnerWeapons.KindOf(character).ToLowerInvariant()}.figure", character),
        // The sword that was forged for her is too heavy for one hand.
        Of("chara_10000002_greatsword", "runners/greatsword.figure", Roster.All.First(character => character.Id == 10000002)),
        // She never runs: the developers' check shows her.
        Of("chara_20000008", "runners/sword.figure", Archivist.Liesel),
        Fallen(Roster.All.First(character => character.Id == 10000004)),
    ];

    static FigureDrawing Of(string name, string rig, Character character) =>
        new(name, rig, PixelsPerUnit, [.. RunnerPainter.PartsOf(character)])
        {
            Origin = character.Origin with { Facts = rig },
            Costumes = [.. Costumes.Where(costume => name == $"chara_{costume.Character}")
            .Select(costume => (costume.Name, Dyed(character, costume.Dyes)))],
        };

    /// <summary>What every slayer is given who has risen again after judgments: white, rose and gold.</summary>
    static (int, string, (Dye, string)[]) Dawn(int id) => (id, $"costume_1000{id % 100:00}03",
        [(Dye.Main, "#FFF4EA"), (Dye.Second, "#F09A8A"), (Dye.Accent, "#E8BC58"), (Dye.Dark, "#C9A8B8"), (Dye.Leather, "#B88A58")]);

    static IReadOnlyList<FigurePart> Dyed(Character character, (Dye Dye, string Colour)[] dyes) =>
        [.. RunnerPainter.PartsOf(character, dyes.ToDictionary(dye => dye.Dye, dye => Tone.Of(dye.Colour)))];

    /// <summary>A slayer whom the red moon has taken: the foe of a judgment. Nobody hands it a weapon, so it has its own.</summary>
    static FigureDrawing Fallen(Character slayer)
    {
        var fallen = slayer with
        {
            Colours = new Colouring("#CFC6DE", "#2A1838", "#FF2440")
            {
                HairTip = "#B5122E",
                Main = "#1C1428",
                Second = "#6E0A20",
                Accent = "#3A1030",
                Dark = "#140E1E",
                Leather = "#241424",
                Gold = "#B0486A",
            },
            Runner = new RunnerWear(Hand: Dye.Dark, Tail: 66) { Cape = Dye.Second, Scarf = Dye.Accent },
        };
        var figure = Of("enemy_fallen", "runners/fallen.figure", fallen);
        return figure with { Parts = [.. FallenHead.Parts.UnionBy(figure.Parts, part => part.Name), RunnerWeapons.InHand(fallen)] };
    }
}
