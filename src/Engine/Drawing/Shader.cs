using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Velda.Engine;

/// <summary>A way to colour pixels: the function <c>shade</c> of one GLSL file, joined to the frame that all of them share.</summary>
public sealed partial class Shader
{
    const string Prefix = "shaders/";

    static readonly Dictionary<string, Shader> s_all = Assembly.GetExecutingAssembly().GetManifestResourceNames()
        .Where(static name => name.StartsWith(Prefix, StringComparison.Ordinal) && !name.StartsWith(Prefix + "_", StringComparison.Ordinal))
        .Select(static name => new Shader(name[Prefix.Length..^".glsl".Length]))
        .ToDictionary(static shader => shader.Name);

    readonly GpuProgram?[] m_programs = new GpuProgram?[(Clip.MostNested + 1) * 2];

    Shader(string name)
    {
        Name = name;
        Properties = PropertyPattern().Matches(Read(name)).Select(static match => match.Groups["type"].Value == "sampler2D"
            ? new MaterialProperty(match.Groups["name"].Value, texture: null)
            : new MaterialProperty(match.Groups["name"].Value, ReadVector(match.Groups["value"].Value))).ToArray();
    }

    public string Name { get; }

    /// <summary>What a new material starts with: the file's uniforms and their values.</summary>
    internal IReadOnlyList<MaterialProperty> Properties { get; }

    /// <summary>The shader of a name such as "Unlit/Transparent Masked", or null.</summary>
    public static Shader? Find(string name) => s_all.GetValueOrDefault(FileName(name));

    /// <summary>The compiled form for a number of clips around the item, the innermost with a picture or without.</summary>
    internal GpuProgram Program(int clips, bool hasPicture) =>
        m_programs[clips * 2 + (hasPicture ? 1 : 0)] ??= Compile(clips, hasPicture);

    GpuProgram Compile(int clips, bool hasPicture)
    {
        var head = $"#version 330\n#define CLIPS {clips}\n" + (hasPicture ? "#define CLIP_PICTURE\n" : "");
        return new GpuProgram(Name, head + Read("_vertex"), head + Read("_fragment") + Read(Name));
    }

    internal static void ForgetPrograms()
    {
        foreach (var shader in s_all.Values) Array.Clear(shader.m_programs);
    }

    static string FileName(string name)
    {
        var file = new StringBuilder(name.Length);
        foreach (var letter in name) file.Append(char.IsAsciiLetterOrDigit(letter) ? char.ToLowerInvariant(letter) : '-');
        return file.ToString();
    }

    static string Read(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(Prefix + name + ".glsl")!;
        return new StreamReader(stream).ReadToEnd();
    }

    static Vector4 ReadVector(string value)
    {
        var numbers = NumberPattern().Matches(value)
            .Select(static match => float.Parse(match.Value, CultureInfo.InvariantCulture)).ToArray();
        Array.Resize(ref numbers, 4);
        return new Vector4(numbers);
    }

    [GeneratedRegex(@"^uniform (?<type>\w+) (?<name>\w+)( = vec4\((?<value>[^)]*))?", RegexOptions.Multiline)]
    private static partial Regex PropertyPattern();

    [GeneratedRegex(@"[-+.\de]+")]
    private static partial Regex NumberPattern();
}
