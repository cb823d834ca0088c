using System.Globalization;
using Velda.Engine;

namespace Fibra;

/// <summary>One request, ready to be sent.</summary>
public sealed class WWWNetworkParameter(FUNCTIONS function, int seq)
{
    /// <summary>Automatic retries since the request was sent or last waited for a decision.</summary>
    public int retry;

    public int rpc => (int)function;
    public string rpc_str => function.ToUpper();

    /// <summary>The running number under which the handlers of this request's answer wait.</summary>
    public int seq { get; private set; } = seq;

    public bool IsQuiet => function.IsQuiet();

    public readonly WebForm form = new();
    public readonly Dictionary<string, string> header = [];

    internal void LowerSeq() => form.Set("seq", (--seq).ToString(CultureInfo.InvariantCulture));
}
