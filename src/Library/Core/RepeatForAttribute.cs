namespace DvkLibrary;

/// <summary>
/// Repeats a member, or all members of a partial class, at build time: once for each further set of words.
/// The first set names the words as written in the source, each other set what stands in their place:
/// <c>[RepeatFor("X x", "Y y", "Z z")]</c> on <c>SetX(float x)</c> adds <c>SetY(float y)</c> and <c>SetZ(float z)</c>.
/// Capitalised words are replaced inside names as well, others only where they stand alone.
/// Several attributes, also those of the class and the member together, give every combination.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method, AllowMultiple = true)]
#pragma warning disable CS9113 // The generator reads the words from the source.
sealed class RepeatForAttribute(string written, params string[] others) : Attribute;
#pragma warning restore CS9113
