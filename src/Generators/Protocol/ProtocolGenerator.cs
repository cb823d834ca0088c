/*
 * Registers protocol.schema as the generator's input, parses it once and hands the one schema to
 * each writer, whose text is added under its own name.
 */
using System;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Velda.Generators.Protocol;

/// <summary>Makes both sides of the game-server protocol from protocol.schema.</summary>
[Generator]
public sealed class ProtocolGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        DefinitionFile.Register(context, "protocol.schema", Write);

    static void Write(string[] lines, Action<string, StringBuilder> add)
    {
        // Parsing also sets the Kind of the fields, which the writers choose their code by.
        var schema = ProtocolSchema.Parse(lines);
        add("Enumerations", EnumerationSource.Write(schema));
        add("Records", RecordSource.Write(schema));
        add("Forms", FormSource.Write(schema));
        add("Client", ClientSource.Write(schema));
        add("Mock", MockSource.Write(schema));
        add("Server", ServerSource.Write(schema));
    }
}
