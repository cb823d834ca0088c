using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;

namespace Velda.Generators.Protocol;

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

    /// <summary>Where the schema has it.</summary>
    public readonly int Line;
    public FieldKind Kind;

    public Field(string name, string type, bool isArray = false, bool isSecret = false, int line = 0)
    {
        Name = name;
        Type = type;
        IsArray = isArray;
        IsSecret = isSecret;
        Line = line;
    }

    /// <summary>The field's type in C#: enumerations are held as their numbers.</summary>
    public string CSharp => (Kind == FieldKind.Enumeration ? "int" : Type) + (IsArray ? "[]" : "");
}

/// <summary>A schema enumeration; its members count up from 0 or from the last given value.</summary>
sealed class Enumeration
{
    public readonly string Name;
    public readonly List<Member> Members = new();
    int next;

    public Enumeration(string name) => Name = name;

    public void Add(string name, int? value, string comment)
    {
        next = value ?? next;
        Members.Add(new Member(name, next++, comment));
    }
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
