using System.Globalization;
using System.Text;
using Velda.Engine;

namespace Fibra;

// A mock server is a derived class: it hands requests to mock_dispatch, overrides mock_recv_ hooks and answers with mock_send_.
partial class CGameClientProtocol
{
    /// <summary>Passes a request's form body to the hook of that request, without a record where its JSON cannot be read.</summary>
    /// <exception cref="FormatException">The request's number is none, or its parameter is no Base64.</exception>
    public override bool mock_dispatch(string data)
    {
        var rpc = -1;
        byte[] json = [];
        foreach (var (name, value) in WebForm.Parse(Encoding.UTF8.GetBytes(data)).Fields)
        {
            if (name == "rpc") rpc = int.Parse(value, CultureInfo.InvariantCulture);
            // A plus that was not escaped has been read as a blank.
            else if (name == "param") json = Convert.FromBase64String(value.Replace(' ', '+'));
        }
        CallMockHook(rpc, json);
        return true;
    }

    static T? ReadMock<T>(byte[] json) where T : class, IProtocolRecord, new()
    {
        try
        {
            return RecordReader.FromJson<T>(json);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    bool SendMock(FUNCTIONS message, IProtocolRecord fields) =>
        mock_send(message, $"{(int)message};{Convert.ToBase64String(RecordWriter.ToJson(fields))}#");
}
