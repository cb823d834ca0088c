using System.Reflection;

namespace Velda;

/// <summary>What a field of a command holds.</summary>
[Flags]
public enum Field
{
    Words = 1, Numeric, Pair, Rows,
    Character, Position, Gesture, Face, Breath, Parts, Layout,

    /// <summary>A character who needs no loading.</summary>
    Speaker,
    Background, Still, Effect, State, Colour, Country, Vibration,
    Music, CueName, Film, Card, Guide,

    /// <summary>Added to a kind: the field may be left out.</summary>
    Optional = 0x100,
}

/// <summary>The fields that a command takes, in their order. Downloads and the content build go by them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FieldsAttribute(params Field[] fields) : Attribute
{
    public Field[] Fields { get; } = fields;
}

/// <summary>The commands of one kind of script: the classes of a namespace whose names end in "Command".</summary>
public sealed class Vocabulary
{
    const string Suffix = "Command";

    readonly Dictionary<string, Field[]> m_fields = [];
    readonly CommandRegistry m_registry = new();
    readonly string m_typeFormat;

    Vocabulary(string space)
    {
        m_typeFormat = $"{space}.{{0}}{Suffix}";
        foreach (var type in typeof(Vocabulary).Assembly.GetTypes())
        {
            if (type.Namespace != space || type.IsAbstract || !type.IsSubclassOf(typeof(EventDrivenCommand))) continue;
            m_fields.Add(type.Name[..^Suffix.Length], type.GetCustomAttribute<FieldsAttribute>()?.Fields ?? []);
            m_registry.Add(type, args => (ICommand)Activator.CreateInstance(type, args)!);
        }
    }

    public static Vocabulary Story => field ??= new("Adv");
    public static Vocabulary StaffRoll => field ??= new("UI.StaffRoll");

    public IReadOnlyCollection<string> Commands => m_fields.Keys;

    /// <summary>Null for a word that is no command.</summary>
    public Field[]? FieldsOf(string command) => m_fields.GetValueOrDefault(command);

    /// <summary>The fields that a line gives, each with its kind.</summary>
    public IEnumerable<(Field Kind, string Value)> Read(string line)
    {
        var fields = line.Split(CommandUtils.Separator);
        return (FieldsOf(fields[0]) ?? []).Zip(fields.Skip(1), static (kind, value) => (Kind: kind & ~Field.Optional, Value: value))
            .Where(static field => field.Value != CommandUtils.Null);
    }

    public void Teach(CommandController runner) =>
        (runner.Assembly, runner.TypeFormat, runner.Separator) = (m_registry, m_typeFormat, CommandUtils.Separator);
}
