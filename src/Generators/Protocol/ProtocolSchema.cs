/*
 * Parses the protocol definition into messages, records and enumerations, and reports errors with
 * the place of the line. Parse feeds the lines to Add, which splits off the two message forms and
 * keeps the record or enumeration that indented lines belong to. The nested Line cuts a line into
 * tokens and hands them out from left to right, so the order of the calls on it is the grammar.
 * ResolveTypes runs last and gives each field its Kind; until then the Kind must not be relied on.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;

namespace Velda.Generators.Protocol;

/// <summary>The messages, records and enumerations of protocol.schema, whose head explains its lines.</summary>
sealed class ProtocolSchema
{
    public readonly List<Message> Messages = new();
    public readonly List<Shape> Records = new();
    public readonly List<Enumeration> Enumerations = new();
    /// <summary>
    /// At most one of these two is set. A line that is not indented clears both, so an indented
    /// line after a call or push is an error.
    /// </summary>
    Shape? openRecord;
    Enumeration? openEnumeration;

    public IEnumerable<Message> Requests => Messages.Where(m => m.Kind == MessageKind.Request);
    public IEnumerable<Message> Received => Messages.Where(m => m.Kind != MessageKind.Request);

    public static ProtocolSchema Parse(IEnumerable<string> lines)
    {
        var schema = new ProtocolSchema();
        // The place counts from zero and includes blank and comment lines, so it matches the
        // position in the file.
        var place = -1;
        foreach (var line in lines)
        {
            place++;
            var text = line.TrimEnd();
            if (text.Length == 0 || text[0] == '#') continue;
            try { schema.Add(new Line(text, place), indented: text[0] == ' '); }
            catch (Exception error) { throw new DefinitionException(place, error.Message); }
        }
        // Fields may use types declared further down, so names can be checked only after the last
        // line.
        schema.ResolveTypes();
        return schema;
    }

    void Add(Line line, bool indented)
    {
        if (indented)
        {
            // An enumeration member without "=" passes null as its value. The arguments are
            // evaluated from left to right, which matches the order on the line.
            if (openRecord != null) openRecord.Fields.Add(Field(line));
            else if (openEnumeration != null) openEnumeration.Add(line.Word(), line.Next("=") ? line.Number() : null, line.Text());
            else throw new FormatException("an indented line belongs under a record or an enum");
            line.End();
            return;
        }
        openRecord = null;
        openEnumeration = null;
        switch (line.Word())
        {
            case "call": AddCall(line); break;
            case "push": AddPush(line); break;
            case "record": Records.Add(openRecord = new Shape(line.Word())); break;
            case "enum": Enumerations.Add(openEnumeration = new Enumeration(line.Word())); break;
            default: throw new FormatException("a line begins with call, push, record or enum");
        }
        line.End();
    }

    /// <summary>
    /// One line makes two messages. For example, call 10 buy "Buys" (item uint) gives request 10
    /// buy with the field item, and answer 11 buy_R with the field result and the same description.
    /// The next number is therefore taken and must stay free. The marks quiet and dev are read in
    /// this order, before the description.
    /// </summary>
    void AddCall(Line line)
    {
        var number = line.Number();
        var name = line.Word();
        var isQuiet = line.Next("quiet");
        var isDevelopment = line.Next("dev");
        var description = line.Text();
        var request = new Message(MessageKind.Request, number, name, description) { IsQuiet = isQuiet, IsDevelopment = isDevelopment };
        // A second text directly after the first describes the answer.
        var answer = new Message(MessageKind.Answer, number + 1, name + "_R", line.OptionalText() ?? description);
        if (line.Next("(")) AddFields(request, line);
        // A written field list replaces the default result field, so an answer that needs both has
        // to list result too.
        if (line.Next("->")) { line.Expect("("); AddFields(answer, line); }
        else answer.Fields.Add(new Field("result", "RESULT_CODE"));
        if (line.Next("with")) do request.Awaited.Add(line.Word()); while (line.Next(","));
        Messages.Add(request);
        Messages.Add(answer);
    }

    void AddPush(Line line)
    {
        var push = new Message(MessageKind.Push, line.Number(), line.Word(), line.Text());
        if (line.Next("(")) AddFields(push, line);
        Messages.Add(push);
    }

    /// <summary>
    /// Expects the opening bracket to be taken already, and at least one field inside.
    /// </summary>
    static void AddFields(Shape shape, Line line)
    {
        do shape.Fields.Add(Field(line)); while (line.Next(","));
        line.Expect(")");
    }

    /// <summary>
    /// A field called result takes no type on the line and gets RESULT_CODE. For the others the
    /// order is name, type, [] and secret, as in "ids uint [] secret".
    /// </summary>
    static Field Field(Line line)
    {
        var name = line.Word();
        var type = name == "result" ? "RESULT_CODE" : line.Word();
        return new Field(name, type, isArray: line.Next("[]"), isSecret: line.Next("secret"), line.Place);
    }

    void ResolveTypes()
    {
        // Awaited entries are compared with the Function of a message, not its Name, since they
        // are written out as FUNCTIONS members.
        var enumerations = new HashSet<string>(Enumerations.Select(e => e.Name));
        var records = new HashSet<string>(Records.Select(r => r.Name));
        var functions = new HashSet<string>(Messages.Select(m => m.Function));
        foreach (var request in Requests)
            foreach (var notify in request.Awaited)
                if (!functions.Contains(notify)) throw new DefinitionException(0, $"{request.Function}: there is no message {notify}");
        foreach (var shape in Records.Concat(Messages))
            foreach (var field in shape.Fields)
                field.Kind = enumerations.Contains(field.Type) ? FieldKind.Enumeration
                    : records.Contains(field.Type) ? FieldKind.Record
                    : field.Type is "byte" or "uint" or "ulong" or "string" ? FieldKind.Plain
                    : throw new DefinitionException(field.Line, $"{shape.Name}.{field.Name}: there is no type {field.Type}");
    }

    /// <summary>The words, texts and signs of one line, taken from left to right.</summary>
    sealed class Line
    {
        static readonly Regex Token = new("""\s*("[^"]*"|->|\[\]|[A-Za-z0-9_]+|[(),=])""", RegexOptions.Compiled);
        readonly List<string> tokens = new();
        public readonly int Place;
        int at;

        public Line(string text, int place)
        {
            Place = place;
            for (var from = 0; from < text.Length;)
            {
                var match = Token.Match(text, from);
                // The search may find a token further on, so a match that does not start at from
                // means unreadable characters in between: in "a ; b" the token after a is found at
                // 3 instead of 1. Trailing blanks would fail here too, which is why Parse trims
                // the line.
                if (!match.Success || match.Index != from) throw new FormatException("cannot read: " + text.Substring(from));
                tokens.Add(match.Groups[1].Value);
                from += match.Length;
            }
        }

        string? Peek => at < tokens.Count ? tokens[at] : null;

        public string Word()
        {
            var word = Peek;
            // The first character tells a name or number from a quoted text or a sign, as texts
            // keep their quotes in the token list.
            if (word == null || !(char.IsLetterOrDigit(word[0])))
                throw new FormatException($"a name is missing before {word ?? "the end"}");
            at++;
            return word;
        }

        public int Number() => int.Parse(Word());
        public string Text() => OptionalText() ?? throw new FormatException("a description in double quotes is missing");

        /// <summary>
        /// An empty pair of quotes gives an empty text, not null; null means that no text comes
        /// next, and nothing is taken.
        /// </summary>
        public string? OptionalText() => Peek is { } text && text[0] == '"' ? tokens[at++].Trim('"') : null;

        public bool Next(string sign)
        {
            if (Peek != sign) return false;
            at++;
            return true;
        }

        public void Expect(string sign)
        {
            if (!Next(sign)) throw new FormatException($"{sign} is missing before {Peek ?? "the end"}");
        }

        /// <summary>
        /// Called after each line so that leftover tokens are reported instead of ignored.
        /// </summary>
        public void End()
        {
            if (Peek != null) throw new FormatException($"{Peek} is too much");
        }
    }
}
