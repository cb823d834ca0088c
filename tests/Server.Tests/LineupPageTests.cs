/*
 * Compares the chances and card names printed on the lineup pages with those worked out from the
 * server's own tables, including their order.
 */
using System.Text.RegularExpressions;
using Xunit;

namespace Velda.Server.Tests;

public class LineupPageTests
{
    /// <summary>Players are told all spirits that a gacha gives, and how often each comes.</summary>
    [Fact]
    public void PagesTellTheChancesThatTheServerUses()
    {
        var tables = new TestContent().Tables;
        var gachas = tables.Gachas.Where(static gacha => gacha.LineupLink != "").ToList();
        Assert.NotEmpty(gachas);
        foreach (var gacha in gachas)
        {
            // Each chance gives one percentage followed by its card names. The percentage is per
            // card: 30 percent over 4 cards reads "7.500%".
            var expected = GachaRules.ChancesOf(gacha).SelectMany(chance =>
            {
                var cards = GachaRules.CardsOf(tables, gacha, chance.Rarity);
                return cards.Select(static card => card.CardName).Prepend($"{(double)chance.Percent / cards.Count:0.000}%");
            });
            var page = File.ReadAllText(TestContent.Source("pages/gacha_lineup/" + gacha.LineupLink));
            // Picks percentages and the bold text at the start of table cells, in page order.
            Assert.Equal(expected, Regex.Matches(page, @"\d+\.\d+%|(?<=<td><b>)[^<]+").Select(static match => match.Value));
        }
    }
}
