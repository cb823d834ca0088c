using System.Collections.Concurrent;

namespace Velda.Server;

/// <summary>What is to go wrong, once each, for whoever tries how the client takes it.</summary>
sealed class Mishaps
{
    readonly ConcurrentDictionary<FUNCTIONS, RESULT_CODE> m_refusals = new();
    readonly ConcurrentDictionary<FUNCTIONS, bool> m_losses = new();

    /// <summary>A request has come, and nothing has been done about it yet. Told on the server's thread.</summary>
    public event Action<FUNCTIONS>? Asked;

    public void Refuse(FUNCTIONS request, RESULT_CODE result) => m_refusals[request] = result;

    public void LoseAnswer(FUNCTIONS request) => m_losses[request] = true;

    /// <summary>The answer that takes the place of the true one, if there is to be one.</summary>
    public byte[]? RefusalOf(byte[]? form)
    {
        if (form == null) return null;
        Asked?.Invoke(RequestOf(form));
        return !m_refusals.IsEmpty && m_refusals.TryRemove(RequestOf(form), out var result) ? Dispatcher.Refusal(form, result) : null;
    }

    public bool LosesAnswerTo(byte[]? form) => form != null && !m_losses.IsEmpty && m_losses.TryRemove(RequestOf(form), out _);

    static FUNCTIONS RequestOf(byte[] form) => (FUNCTIONS)new RequestForm(form).Rpc;
}
