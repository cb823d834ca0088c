using System.Security.Cryptography;

namespace Velda.Server;

/// <summary>A client that has connected, the player who logged in there, and the last answer, in case it got lost.</summary>
sealed class Session
{
    const string CookieName = "connect.sid=";

    /// <summary>As the client sends it back.</summary>
    public string Id { get; init; } = CookieName + RandomNumberGenerator.GetHexString(32, lowercase: true);

    /// <summary>0 before the log-in.</summary>
    public ulong PlayerId { get; set; }
    public byte[] Request { get; set; } = [];
    public byte[] Answer { get; set; } = [];

    /// <summary>
    /// The answer to the last request, when it is that one. Its running number alone would not do: numbers come again.
    /// </summary>
    public byte[]? AnswerTo(byte[] request) => Request.AsSpan().SequenceEqual(request) ? Answer : null;

    public void Remember(byte[] request, byte[] answer) => (Request, Answer) = (request, answer);
}
