using System.Globalization;

namespace Velda.Server;

/// <summary>
/// Shows the id service's pages that the game has opened them, for this player: whoever else asks them for something has no ticket.
/// </summary>
sealed class PageTickets(Seal seal, TimeProvider clock)
{
    static readonly TimeSpan Life = TimeSpan.FromHours(1);

    long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    public string Issue()
    {
        var time = Now.ToString(CultureInfo.InvariantCulture);
        return $"{time}-{Sign(time)}";
    }

    public bool Accepts(string ticket) => ticket.Split('-') is [var time, var signature] && seal.Fits(signature, Subject, time)
        && Math.Abs(Now - long.Parse(time, CultureInfo.InvariantCulture)) <= Life.TotalSeconds;

    const string Subject = "page";

    string Sign(string time) => seal.Sign(Subject, time);
}
