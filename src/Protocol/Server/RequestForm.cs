using System.Globalization;
using Velda.Engine;

namespace Fibra;

/// <summary>The form fields of a request, as the server reads them.</summary>
public sealed class RequestForm
{
    /// <summary>The request's number in FUNCTIONS.</summary>
    public int Rpc { get; }

    /// <summary>The client's running number of the request, 1 to 1000 and then 1 again.</summary>
    public int Seq { get; }

    /// <summary>The resource version that the client holds, 0 before it knows one.</summary>
    public uint ResourceVersion { get; }

    /// <summary>The JSON of the request's fields.</summary>
    internal byte[] Param { get; }

    public RequestForm(ReadOnlySpan<byte> text)
    {
        var form = WebForm.Parse(text);
        try
        {
            Rpc = int.Parse(Field("rpc"), CultureInfo.InvariantCulture);
            Seq = int.Parse(Field("seq"), CultureInfo.InvariantCulture);
            ResourceVersion = uint.Parse(Field("rver"), CultureInfo.InvariantCulture);
            Param = Convert.FromBase64String(Field("param"));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new InvalidDataException("The body holds no request.", error);
        }

        string Field(string name) => form[name] ?? throw new FormatException($"{name} is missing.");
    }
}
