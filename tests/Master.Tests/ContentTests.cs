using System.Runtime.CompilerServices;
using Velda.Sources;
using Xunit;

namespace Velda.Tests;

/// <summary>What the screens take from the game's own rows without asking.</summary>
public sealed class ContentTests
{
    readonly List<string> m_faults = [];

    public ContentTests()
    {
        var sources = new MasterSources(Folder(), (place, fault) => m_faults.Add($"{place}: {fault}"));
        foreach (var table in MasterTables.All) table.Deseriaize(sources.Pack(table), null);
    }

    static string Folder([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables");

    [Fact]
    public void The_sources_are_sound() => Assert.Empty(m_faults);

    [Fact]
    public void Every_text_needed_before_the_download_is_there() =>
        Assert.Empty(Enum.GetValues<LocalTextKey>().Where(static key => key.ToText() == ""));

    [Fact]
    public void Result_codes_have_a_text_to_fall_back_on()
    {
        Assert.True(LocalResultCodeMstTable.Instance.ContainsKey("ERROR_GENERIC"));
        Assert.True(ResultCodeMstTable.Instance.ContainsKey("ERROR_GENERIC"));
    }
}
