/*
 * Adds conditional, formatted and documentation-comment appends to the platform's builder. The
 * overloads that take a function evaluate it once and pass the result to their bool counterparts,
 * and the formatted summary becomes a plain one.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Appends under a condition or with a format; every operation returns the builder.</summary>
public static class StringBuilderExtensions
{
    /// <summary>
    /// Only the append is conditional; the caller's value expression is evaluated in any case.
    /// </summary>
    public static StringBuilder AppendIfTrue(this StringBuilder self, bool condition, string? value) =>
        condition ? self.Append(value) : self;

    public static StringBuilder AppendIfTrue(this StringBuilder self, Func<bool> condition, string? value) =>
        self.AppendIfTrue(condition(), value);

    public static StringBuilder AppendLineIfTrue(this StringBuilder self, bool condition, string? value) =>
        condition ? self.AppendLine(value) : self;

    public static StringBuilder AppendLineIfTrue(this StringBuilder self, Func<bool> condition, string? value) =>
        self.AppendLineIfTrue(condition(), value);

    /// <summary>
    /// Reached only when arguments follow the format, since the platform's own AppendLine wins for
    /// a single text. Braces that are meant literally must therefore be doubled here, but not
    /// there.
    /// </summary>
    public static StringBuilder AppendLine(
        this StringBuilder self, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> args) =>
        self.AppendFormat(FixedCulture.Value, format, args).AppendLine();

    /// <summary>Appends the values as the summary of a documentation comment.</summary>
    public static StringBuilder AppendSummary(this StringBuilder self, params string[] values)
    {
        self.AppendLine("/// <summary>");
        foreach (var value in values) self.Append("/// ").AppendLine(value);
        return self.AppendLine("/// </summary>");
    }

    /// <summary>
    /// The formatted result goes on as one value, so it gets one comment prefix.
    /// </summary>
    public static StringBuilder AppendSummaryFormat(
        this StringBuilder self, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> args) =>
        self.AppendSummary(format.FormatWith(args));
}
