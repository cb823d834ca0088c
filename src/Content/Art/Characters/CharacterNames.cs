namespace Velda.Content.Art.Characters;

/// <summary>The characters' names, from the table that the game reads.</summary>
static class CharacterNames
{
    static readonly Dictionary<int, string> Names = Read();

    public static string Of(int id) => Names[id];

    static Dictionary<int, string> Read()
    {
        using var reader = new StreamReader(typeof(CharacterNames).Assembly.GetManifestResourceStream("Velda.Content.Characters.csv")!);
        return reader.ReadToEnd().Split('\n').Select(line => line.Split(',')).Where(cells => int.TryParse(cells[0], out _)).ToDictionary(cells => int.Parse(cells[0]), cells => cells[1]);
    }
}
