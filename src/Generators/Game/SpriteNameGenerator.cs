/*
 * Writes, at build time, a partial AtlasConst.CommonUI class in which each sprite name is a string
 * constant holding that same name.
 */
using System;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Velda.Generators.Game;

/// <summary>Makes a constant of every sprite name in CommonUI.def.</summary>
[Generator]
public sealed class SpriteNameGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        DefinitionFile.Register(context, "CommonUI.def", Write);

    static void Write(string[] lines, Action<string, StringBuilder> add)
    {
        // A line may hold several names: "a b" gives two constants, while blank lines and repeated
        // spaces give none. Names are copied unchanged, so they must be valid identifiers.
        var names = lines.Where(line => !line.StartsWith("#")).SelectMany(line => line.Split([' '], StringSplitOptions.RemoveEmptyEntries));
        var constants = names.Select(name => $"        public const string {name} = \"{name}\";\n");
        add("CommonUI", new StringBuilder($$"""
            namespace Velda;
            partial class AtlasConst
            {
                partial class CommonUI
                {
            {{string.Concat(constants)}}
                }
            }
            """));
    }
}
