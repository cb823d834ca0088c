/*
 * Compares the requests found in the game's source text with the rules found by reflection on
 * GameRequests, so a request without a rule fails the test. It needs the source tree beside the
 * tests, not just the built assemblies.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Xunit;

namespace Velda.Server.Tests;

/// <summary>The server keeps up with the client.</summary>
public sealed class CoverageTests
{
    [Fact]
    public void Every_request_that_the_game_sends_has_a_rule()
    {
        // The pattern takes the name behind send_ and drops a closing _sync, so
        // send_get_card_list( and send_get_card_list_sync( both give get_card_list.
        var game = Path.GetFullPath(TestContent.Source("../src/Game"));
        // The checks can send whatever the protocol knows.
        var sent = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Where(file => !Path.GetRelativePath(game, file).StartsWith("Checks", StringComparison.Ordinal))
            .SelectMany(static file => Regex.Matches(File.ReadAllText(file), @"\.send_(\w+?)(?:_sync)?\("))
            .Select(static match => match.Groups[1].Value).ToHashSet();
        // Only overrides declared in GameRequests itself count: for any other method the base
        // definition is the method itself.
        var ruled = typeof(GameRequests)
            .GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(static method => method.GetBaseDefinition() != method)
            .Select(static method => method.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);

        // Guards the next line, which would also pass if a wrong folder or pattern had found no
        // requests at all.
        Assert.Contains("get_card_list", sent);
        // Without underscores get_card_list becomes getcardlist, which matches a method
        // GetCardList because the set ignores case.
        Assert.Empty(sent.Where(request => !ruled.Contains(request.Replace("_", ""))));
    }
}
