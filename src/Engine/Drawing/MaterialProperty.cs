using System.Numerics;

namespace Velda.Engine;

/// <summary>A named value that a shader reads: a texture, or up to four numbers.</summary>
/// <param name="Id">The name as a small number, which indexes a shader's table of places.</param>
readonly record struct MaterialProperty(int Id, bool IsTexture, Vector4 Value, Texture? Texture)
{
    static readonly List<string> s_names = [];

    public MaterialProperty(string name, Vector4 value) : this(IdOf(name), IsTexture: false, value, null) { }

    public MaterialProperty(string name, Texture? texture) : this(IdOf(name), IsTexture: true, default, texture) { }

    public static int IdOf(string name)
    {
        var id = s_names.IndexOf(name);
        if (id >= 0) return id;
        s_names.Add(name);
        return s_names.Count - 1;
    }

    public static string NameOf(int id) => s_names[id];
}
