using System.Text;
using DvkLibrary;

namespace Fibra;

/// <summary>A record or message that travels as a JSON object with one key for each field.</summary>
public interface IProtocolRecord
{
    void Write(RecordWriter json);
    void Read(ref RecordReader json);
}

/// <summary>The text of a record for people: indented, with secret values masked.</summary>
static class RecordText
{
    public static string Of(IProtocolRecord record) => Encoding.UTF8.GetString(RecordWriter.ToJson(record, forPeople: true)).Unescape();
}
