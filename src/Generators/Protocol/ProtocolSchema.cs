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

    public IEnumerable<Message> Requests => Messages.Where(m => m.Kind == MessageKind.Request);
    public IEnumerable<Message> Received => Messages.Where(m => m.Kind != MessageKind.Request);

    public static ProtocolSchema Parse(IEnumerable<string> lines)
    {
        var schema = new ProtocolSchema();
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            var text = line.TrimEnd();
            if (text.Length == 0 || text[0] == '#') continue;
            try { schema.Add(new Line(text), indented: text[0] == ' '); }
            catch (Exception error) { throw new SchemaException(number - 1, error.Message); }
        }
        schema.ResolveTypes();
        return schema;
    }

    Shape? openRecord;
    Enumeration? openEnumeration;

    void Add(Line line, bool indented)
    {
        if (indented)
        {
            if (openRecord != null) openRecord.Fields.Add(Field(line));
            else if (openEnumeration != null) openEnumeration.Add(line);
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

    void AddCall(Line line)
    {
        var number = line.Number();
        var name = line.Word();
        var isQuiet = line.Next("quiet");
        var isDevelopment = line.Next("dev");
        var description = line.Text();
        var request = new Message(MessageKind.Request, number, name, description) { IsQuiet = isQuiet, IsDevelopment = isDevelopment };
        var answer = new Message(MessageKind.Answer, number + 1, name + "_R", line.OptionalText() ?? description);
        if (line.Next("(")) AddFields(request, line);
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

    static void AddFields(Shape shape, Line line)
    {
        do shape.Fields.Add(Field(line)); while (line.Next(","));
        line.Expect(")");
    }

    static Field Field(Line line)
    {
        var name = line.Word();
        var type = name == "result" ? "RESULT_CODE" : line.Word();
        return new Field(name, type, isArray: line.Next("[]"), isSecret: line.Next("secret"));
    }

    void ResolveTypes()
    {
        var enumerations = new HashSet<string>(Enumerations.Select(e => e.Name));
        var records = new HashSet<string>(Records.Select(r => r.Name));
        var functions = new HashSet<string>(Messages.Select(m => m.Function));
        foreach (var request in Requests)
            foreach (var notify in request.Awaited)
                if (!functions.Contains(notify)) throw new SchemaException(0, $"{request.Function}: there is no message {notify}");
        foreach (var shape in Records.Concat(Messages))
            foreach (var field in shape.Fields)
                field.Kind = enumerations.Contains(field.Type) ? FieldKind.Enumeration
                    : records.Contains(field.Type) ? FieldKind.Record
                    : field.Type is "byte" or "uint" or "ulong" or "string" ? FieldKind.Plain
                    : throw new SchemaException(0, $"{shape.Name}.{field.Name}: there is no type {field.Type}");
    }

    /// <summary>The words, texts and signs of one line, taken from left to right.</summary>
    internal sealed class Line
    {
        static readonly Regex Token = new("""\s*("[^"]*"|->|\[\]|[A-Za-z0-9_]+|[(),=])""", RegexOptions.Compiled);
        readonly List<string> tokens = new();
        int at;

        public Line(string text)
        {
            for (var from = 0; from < text.Length;)
            {
                var match = Token.Match(text, from);
                if (!match.Success || match.Index != from) throw new FormatException("cannot read: " + text.Substring(from));
                tokens.Add(match.Groups[1].Value);
                from += match.Length;
            }
        }

        string? Peek => at < tokens.Count ? tokens[at] : null;

        public string Word()
        {
            var word = Peek;
            if (word == null || !(char.IsLetterOrDigit(word[0]))) throw new FormatException($"a name is missing before {word ?? "the end"}");
            at++;
            return word;
        }

        public int Number() => int.Parse(Word());
        public string Text() => OptionalText() ?? throw new FormatException("a description in double quotes is missing");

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

        public void End()
        {
            if (Peek != null) throw new FormatException($"{Peek} is too much");
        }
    }

    public sealed class Enumeration
    {
        public readonly string Name;
        public readonly List<Member> Members = new();
        int next;

        public Enumeration(string name) => Name = name;

        public void Add(Line line)
        {
            var name = line.Word();
            if (line.Next("=")) next = line.Number();
            Members.Add(new Member(name, next++, line.Text()));
        }
    }
}

enum MessageKind { Request, Answer, Push }
enum FieldKind { Plain, Enumeration, Record }

/// <summary>A named list of fields: a data record or a message.</summary>
class Shape
{
    public readonly string Name;
    public readonly List<Field> Fields = new();
    public Shape(string name) => Name = name;
}

sealed class Message : Shape
{
    static readonly string[] Tags = { "[送信]", "[受信]", "[通知]" };

    public readonly MessageKind Kind;
    public readonly int Number;
    public readonly string Function;
    public readonly string Description;

    /// <summary>A request that runs beside the game: it shows no sign of loading and is repeated more often.</summary>
    public bool IsQuiet;

    /// <summary>The notifies that a request's sender waits for with the answer.</summary>
    public readonly List<string> Awaited = new();

    /// <summary>A request that only development tools send.</summary>
    public bool IsDevelopment;

    public Message(MessageKind kind, int number, string function, string description) : base("Recv" + Names.UpperCamel(function))
    {
        Kind = kind;
        Number = number;
        Function = function;
        Description = description[0] == '[' ? description : Tags[(int)kind] + description;
    }

    /// <summary>The name in the message's members, such as send_login and recv_login_r.</summary>
    public string Lower => Function.ToLowerInvariant();
    public bool HasResult => Fields.Any(f => f.Name == "result");
}

sealed class Field
{
    public readonly string Name;
    public readonly string Type;
    public readonly bool IsArray;
    public readonly bool IsSecret;
    public FieldKind Kind;

    public Field(string name, string type, bool isArray = false, bool isSecret = false)
    {
        Name = name;
        Type = type;
        IsArray = isArray;
        IsSecret = isSecret;
    }

    /// <summary>The field's type in C#: enumerations are held as their numbers.</summary>
    public string CSharp => (Kind == FieldKind.Enumeration ? "int" : Type) + (IsArray ? "[]" : "");
}

sealed class Member
{
    public readonly string Name;
    public readonly int Value;
    public readonly string Comment;

    public Member(string name, int value, string comment)
    {
        Name = name;
        Value = value;
        Comment = comment;
    }
}

static class Names
{
    /// <summary>Each word between underscores capitalised and joined: chara_id becomes CharaId.</summary>
    public static string UpperCamel(string name) =>
        string.Concat(name.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word.Substring(1).ToLowerInvariant()));

    /// <summary>The way back: CharaData becomes chara_data.</summary>
    public static string LowerSnake(string name) => Regex.Replace(name, "(?<!^)([A-Z])", "_$1").ToLowerInvariant();
}

sealed class SchemaException : Exception
{
    public readonly int Line;
    public SchemaException(int line, string message) : base(message) => Line = line;
}
