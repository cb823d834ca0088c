/*
 * Finds the send_ method of a request by reflection and keeps one value for each of its parameters
 * in m_SendObject. The constructor fills that array from the stored input, Draw replaces values as
 * they are edited, and Send invokes the method with what the array holds. Parse serves both the
 * stored lines and the typed fields, and gives null for text it can't read. The stored input then
 * falls back to DefaultOf, while an edit keeps the old value.
 */
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Velda;

/// <summary>The parameters of one request while a developer fills them in. They begin as the request's stored input says.</summary>
public sealed class RequestInput
{
    const string InputFiles = "Debug/ProtocolTestInputData/input_";
    const string JsonHint = "JSON Data 形式で入力してください";
    const int LargestArray = 100;

    readonly MethodInfo m_builder;
    readonly ParameterInfo[] m_parameters;
    readonly object[] m_SendObject;
    string? m_refusedJson;

    public RequestInput(FUNCTIONS function)
    {
        Function = function;
        // The method must exist under the request's lower-case name; otherwise the next line fails
        // on null.
        m_builder = typeof(CGameClientProtocol).GetMethod($"send_{function.ToLower()}")!;
        m_parameters = m_builder.GetParameters();
        // The first line belongs to the first parameter, and so on. Where the file or a line is
        // missing the text is empty, which ReadLine refuses, so the default is used.
        var lines = Assets.Find<TextAsset>(InputFiles + function.ToLower())?.Text.ReplaceLineEndings("\n").Split('\n') ?? [];
        m_SendObject = Array.ConvertAll(m_parameters, parameter =>
            ReadLine(parameter.ParameterType, lines.ElementAtOrDefault(parameter.Position) ?? "") ?? DefaultOf(parameter.ParameterType));
    }

    public FUNCTIONS Function { get; }

    /// <summary>
    /// DoNotWrapExceptions lets an exception from the method arrive as itself and not inside a
    /// TargetInvocationException.
    /// </summary>
    public void Send() => m_builder.Invoke(Protocol.ClientProtocol, BindingFlags.DoNotWrapExceptions, null, m_SendObject, null);

    public void Draw()
    {
        if (m_parameters.Length == 0) GuiLayout.Label("No Param");
        foreach (var (i, parameter) in m_parameters.Index())
        {
            GuiLayout.Label($"Param {i} : {parameter.ParameterType.Name} : {parameter.Name}");
            m_SendObject[i] = m_SendObject[i] is Array array ? EditArray(array, parameter.Name!) : Edit(m_SendObject[i]);
        }
    }

    Array EditArray(Array array, string name)
    {
        var type = array.GetType().GetElementType()!;
        GuiLayout.Label($"Size : {array.Length}");
        var typed = GuiLayout.TextField($"{array.Length}");
        // A new size discards the old elements and makes a separate default for each place. A
        // cleared field counts as 0, while 101 or a word changes nothing.
        if (int.TryParse(typed == "" ? "0" : typed, out var size) && size is >= 0 and <= LargestArray && size != array.Length)
            array = ArrayOf(type, [.. Enumerable.Range(0, size).Select(_ => DefaultOf(type))]);
        for (var k = 0; k < array.Length; k++) array.SetValue(Edit(array.GetValue(k)!, $"{type.Name} : {name}[{k}]"), k);
        return array;
    }

    object Edit(object value, string? caption = null)
    {
        var record = value as IProtocolRecord;
        if (record != null) GuiLayout.Label(JsonHint);
        if (caption != null) GuiLayout.Label(caption);
        var text = record != null ? Encoding.UTF8.GetString(RecordWriter.ToJson(record)) : $"{value}";
        var typed = GuiLayout.TextField(text);
        if (typed == text) return value;
        if (Parse(value.GetType(), typed) is { } changed) return changed;
        // An error in the log would end the session, and the field gives the same text in every frame.
        if (record != null && typed != m_refusedJson) Log.Warning("JsonDataの返還に失敗しました");
        m_refusedJson = typed;
        return value;
    }

    static object DefaultOf(Type type) =>
        type == typeof(string) ? "" : type.IsArray ? ArrayOf(type.GetElementType()!, []) : Activator.CreateInstance(type)!;

    static Array ArrayOf(Type element, List<object?> values) => (Array)FieldText.MakeList(element.MakeArrayType(), element, values);

    static object? Parse(Type type, string text)
    {
        try
        {
            // A record is filled in a new instance, so text that fails halfway leaves the edited
            // value as it was. For a uint, "5" gives 5, while "-1" overflows and "abc" has the
            // wrong format, and both end as null.
            if (DefaultOf(type) is not IProtocolRecord record) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            RecordReader.Fill(record, Encoding.UTF8.GetBytes(text));
            return record;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>A line is <c>{"param": VALUE}</c>; null for one that holds no such value.</summary>
    static object? ReadLine(Type type, string line)
    {
        try
        {
            var param = JsonElement.Parse(line).GetProperty("param");
            if (type.GetElementType() is not { } element) return Parse(type, param.ToString());
            var values = param.EnumerateArray().Select(value => Parse(element, value.ToString())).ToList();
            // One unreadable element refuses the whole line: for a uint[], [1, 2] is read, but [1,
            // -2] gives null, and the constructor then takes an empty array.
            return values.Contains(null) ? null : ArrayOf(element, values);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return null;
        }
    }
}
