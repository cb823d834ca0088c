using System.Text;

namespace Velda;

/// <summary>Tells an animator's states by numbers made from their names.</summary>
public static class AnimatorStateInfoExtensions
{
    public static int ToHash(string stateName) => unchecked((int)CRC32.Calc(Encoding.UTF8.GetBytes(stateName)));

    public static bool IsShortNameHash(this AnimatorStateInfo self, params ReadOnlySpan<int> hashes) => hashes.Contains(ToHash(self.Name));

    /// <summary>A graph has no layers, so the path of a state is its name.</summary>
    public static bool IsFullPathHash(this AnimatorStateInfo self, params ReadOnlySpan<int> hashes) => self.IsShortNameHash(hashes);
}
