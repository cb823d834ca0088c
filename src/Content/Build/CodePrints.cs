using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Velda.Content.Build;

/// <summary>
/// Tells how old the code is that makes something: the file of a type, the files whose types that one names, and so on.
/// Comments and white space don't count.
/// </summary>
public sealed partial class CodePrints
{
    sealed record Source(string Name, string Print, HashSet<string> Words);

    static readonly DateTime s_compiled = File.GetLastWriteTimeUtc(typeof(CodePrints).Assembly.Location);

    readonly Dictionary<string, Source> m_files = [];
    readonly ILookup<string, Source> m_declaring;
    readonly ConcurrentDictionary<(string, string?), string> m_prints = new();

    public CodePrints(params string[] folders)
    {
        var declared = new List<(string Name, Source Source)>();
        foreach (var file in folders.SelectMany(folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)))
        {
            var code = Blanks().Replace(Asides().Replace(File.ReadAllText(file), ""), " ");
            // Code that hasn't been compiled yet must not vouch for what the older code makes.
            var print = File.GetLastWriteTimeUtc(file) <= s_compiled
                ? Fingerprint.Of(code)
                : $"{typeof(CodePrints).Module.ModuleVersionId}";
            var source = new Source(Path.GetFileName(file), print, [.. Names().Matches(code).Select(word => word.Value)]);
            m_files[Path.GetFullPath(file)] = source;
            declared.AddRange(NamesDeclaredIn(code).Select(name => (name, source)));
        }
        m_declaring = declared.ToLookup(entry => entry.Name, entry => entry.Source);
    }

    /// <param name="without">A type that doesn't count, nor what is reached only through it.</param>
    public string Of(string type, string? without = null) => m_prints.GetOrAdd((type, without), _ => Of(m_declaring[type], without));

    /// <summary>The same for the files of this name.</summary>
    public string OfFile(string name) => m_prints.GetOrAdd((name, null), _ => Of(m_files.Values.Where(file => file.Name == name), null));

    string Of(IEnumerable<Source> roots, string? without)
    {
        var reached = roots.ToHashSet();
        var waiting = new Queue<Source>(reached);
        while (waiting.TryDequeue(out var source))
            foreach (var named in source.Words.Where(word => word != without).SelectMany(word => m_declaring[word]))
                if (reached.Add(named)) waiting.Enqueue(named);
        return Fingerprint.Of([.. reached.Select(source => source.Print).Order(StringComparer.Ordinal)]);
    }

    /// <summary>Extension methods are called without the name of their class.</summary>
    static IEnumerable<string> NamesDeclaredIn(string code) => Types().Matches(code)
        .Concat((code.Contains(" extension(") ? InstanceMethods() : ExtensionMethods()).Matches(code))
        .Select(match => match.Groups[1].Value);

    [GeneratedRegex(@"^\s*(//|using [\w.]+;|namespace ).*$", RegexOptions.Multiline)]
    private static partial Regex Asides();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();

    [GeneratedRegex(@"\b[A-Z]\w*")]
    private static partial Regex Names();

    [GeneratedRegex(@"(?<!private (?:\w+ )*)\b(?:class|struct|record|enum|interface|delegate \S+) ([A-Z]\w*)")]
    private static partial Regex Types();

    [GeneratedRegex(@"\b([A-Z]\w*)(?:<\w+>)?\(this ")]
    private static partial Regex ExtensionMethods();

    [GeneratedRegex(@"\b(?:public|internal) (?!static)[^=;{]*?\b([A-Z]\w*)(?:<\w+>)?(?:\(| =>)|\b(?<1>[A-Z]\w*)\(this ")]
    private static partial Regex InstanceMethods();
}
