namespace Velda.Content.Art.Characters;

/// <summary>The characters' names, as players read them.</summary>
static class CharacterNames
{
    static readonly Dictionary<int, string> Names = TableRows.Of("Chara").ToDictionary(row => int.Parse(row["chara_id"]),
        row => row["chara_name"]);

    public static string Of(int id) => Names[id];
}
