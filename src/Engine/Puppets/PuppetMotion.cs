using System.Text.Json.Nodes;

namespace Velda.Engine;

/// <summary>Something that a <see cref="PuppetMotionQueue"/> plays on the parameters of a model.</summary>
public abstract class PuppetMotion(string[] parameters)
{
    public IReadOnlyList<string> Parameters => parameters;

    /// <summary>In milliseconds.</summary>
    public int FadeIn { get; set; }
    public int FadeOut { get; set; }
    public bool IsLooping { get; set; }

    /// <summary>In seconds.</summary>
    public abstract float Length { get; }

    /// <summary>It fades from and to the model's defaults, not from what the parameters held before.</summary>
    internal abstract bool StartsFromRest { get; }

    internal abstract float ValueOf(int parameter, float time, float before);
}

/// <summary>A movement: a line for each parameter, its name and then its curve, "PARAM_ANGLE_X  0 0, 0.4 12, 1 0".</summary>
public sealed class PuppetGesture : PuppetMotion
{
    readonly Curve[] m_curves;

    PuppetGesture(string[] parameters, Curve[] curves) : base(parameters) =>
        (m_curves, Length) = (curves, curves.Select(static curve => curve.Length).DefaultIfEmpty().Max());

    public override float Length { get; }

    internal override bool StartsFromRest => true;

    public static PuppetGesture Parse(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(static line => line[0] != '#').Select(static line => line.Split(' ', 2)).ToList();
        return new([.. lines.Select(static line => line[0])], [.. lines.Select(static line => Curve.Parse(line[^1]))]);
    }

    internal override float ValueOf(int parameter, float time, float before) => m_curves[parameter].Evaluate(time);
}

/// <summary>A face that stays until another one comes: JSON with the parameters to "set" and to "multiply".</summary>
public sealed class PuppetExpression : PuppetMotion
{
    const int DefaultFade = 220;

    readonly (string Id, float Value, bool IsFactor)[] m_entries;

    PuppetExpression((string Id, float Value, bool IsFactor)[] entries) : base([.. entries.Select(static entry => entry.Id)]) =>
        m_entries = entries;

    public override float Length => float.PositiveInfinity;

    internal override bool StartsFromRest => false;

    public static PuppetExpression Parse(string json)
    {
        var file = JsonNode.Parse(json)!;
        return new([.. Entries("set", false), .. Entries("multiply", true)])
        {
            FadeIn = (int?)file["fade_in"] ?? DefaultFade,
            FadeOut = (int?)file["fade_out"] ?? DefaultFade,
        };

        IEnumerable<(string, float, bool)> Entries(string key, bool isFactor) =>
            (file[key]?.AsObject() ?? []).Select(entry => (entry.Key, (float)entry.Value!, isFactor));
    }

    /// <summary>0 for a parameter that it leaves alone.</summary>
    public float ValueOf(string parameter)
    {
        foreach (var (id, value, _) in m_entries)
            if (id == parameter) return value;
        return 0;
    }

    internal override float ValueOf(int parameter, float time, float before) =>
        m_entries[parameter] is var entry && entry.IsFactor ? before * entry.Value : entry.Value;
}
