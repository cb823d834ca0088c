using System.Security.Cryptography;
using System.Text;
using Velda.Engine;

namespace Velda.Server;

/// <summary>What goes back to the client, still to be packed, and the session that it is to use from now on, if that is new.</summary>
/// <param name="IsServed">False when the request was refused; then it has changed nothing.</param>
readonly record struct GameAnswer(byte[] Text, bool IsServed, string? NewSession = null);

/// <summary>
/// Answers the requests of all players, one at a time. A request, its answer and all that it changes are stored together:
/// the answer leaves only when that is done, and a client that lost it gets the same one again.
/// </summary>
sealed class Dispatcher(Database database, ContentFiles content, Seal seal, TimeProvider clock)
{
    const string BeforeRequest = "request";

    readonly Lock m_gate = new();

    /// <param name="cookie">The session as the client sent it.</param>
    /// <param name="form">The unpacked request; null when it could not be unpacked.</param>
    public GameAnswer Answer(string? cookie, byte[]? form)
    {
        if (form == null) return new(ErrorText, IsServed: false);
        lock (m_gate)
        {
            try
            {
                return Serve(cookie, form);
            }
            catch (Exception fault)
            {
                // The disk is full, or the database damaged: nothing has been stored, and whoever asked must not wait for ever.
                Log.Handled(fault);
                return new(Refusal(form, RESULT_CODE.ERROR_GENERIC), IsServed: false);
            }
        }
    }

    GameAnswer Serve(string? cookie, byte[] form)
    {
        using var transaction = database.Begin();
        transaction.Save(BeforeRequest);
        var known = database.FindSession(cookie);
        var fingerprint = SHA256.HashData(form);
        if (known?.AnswerTo(fingerprint) is { } given) return new(given, IsServed: true);

        var session = known ?? new Session();
        var text = Handle(session, form, out var isServed);
        if (text == null) return new(ErrorText, IsServed: false);
        if (!isServed) transaction.Rollback(BeforeRequest);
        session.Remember(fingerprint, text);
        database.Save(session);
        transaction.Commit();
        return new(text, isServed, known == null ? session.Id : null);
    }

    /// <summary>Null when there was no request in it. One that is not served may have begun to change things.</summary>
    byte[]? Handle(Session session, byte[] form, out bool isServed)
    {
        isServed = false;
        try
        {
            var requests = new GameRequests(content, database, session, seal, clock);
            var answer = requests.Handle(form).ToArray();
            isServed = requests.HasSucceeded;
            if (isServed) requests.Save();
            return answer;
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"A request was refused: {error.Message}");
            return null;
        }
    }

    /// <summary>An answer that says no more than why the request in that form is refused.</summary>
    public static byte[] Refusal(byte[] form, RESULT_CODE result)
    {
        var answer = new AnswerWriter();
        answer.Refuse((FUNCTIONS)new RequestForm(form).Rpc, result);
        return answer.Text.ToArray();
    }

    static readonly byte[] ErrorText = MakeErrorText();

    static byte[] MakeErrorText()
    {
        var answer = new AnswerWriter();
        answer.ErrorNotify(RESULT_CODE.ERROR_GENERIC);
        return answer.Text.ToArray();
    }
}
