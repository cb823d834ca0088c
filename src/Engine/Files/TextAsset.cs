using System.Text;

namespace Velda.Engine;

/// <summary>A plain file of a bundle, for scenes and settings to refer to.</summary>
public sealed class TextAsset(byte[] bytes)
{
    public TextAsset(string text) : this(Encoding.UTF8.GetBytes(text)) { }

    public byte[] Bytes => bytes;
    public string Text => Encoding.UTF8.GetString(bytes);
}
