/*
 * Turns the client's answers into records that can be shown, sorted, saved and read back. While
 * IsRecording is on, an answer goes from Record to SetData, which masks it and keeps it in
 * m_DataList both as text and as a list of messages. The log text and the files are made from that
 * same list, so a sort changes their order too. On the wire an answer is a row of items, each a
 * number and a Base64 text; ItemsOf splits them and Recode converts the second part.
 */
namespace Velda;

/// <summary>Keeps the last answer to each request, with its secrets masked, for the developers' log window and as files.</summary>
public static class ProtocolJsonDataDataSheet
{
    const int PieceLength = 1024;

    static readonly ProtocolJsonDataList m_DataList = new();

    /// <summary>Whether the client's answers are recorded as they come.</summary>
    public static bool IsRecording
    {
        get;
        set
        {
            field = value;
            // Removed first in either case, so that setting true twice doesn't record each answer
            // twice.
            Protocol.ClientProtocol.Answered -= Record;
            if (value) Protocol.ClientProtocol.Answered += Record;
        }
    }

    public static ProtocolJsonDataList GetData() => m_DataList;

    public static List<ProtocolSendDataList> GetSendList() => m_DataList.m_SendDataList;

    /// <param name="body">As it came over the wire.</param>
    public static void SetData(string request, string body)
    {
        // Masking needs the decoded JSON, so each item is decoded, masked and encoded again. It
        // comes before both stored forms are made, so that neither keeps what Mask takes out.
        var masked = Recode(body, static text => Base64Encoder.Encode(Secrets.Mask(Base64Encoder.Decode(text))));
        var record = GetSendList().Find(known => known.m_SendRpc == request);
        // A repeated request reuses its record, which keeps its place in the list.
        if (record == null) GetSendList().Add(record = new() { m_SendRpc = request });
        record.m_RecvData = DecodeDataToString(masked);
        record.SetRecvList(DecodeDataToList(masked));
    }

    public static void Clear() => GetSendList().Clear();

    public static void SortA() => GetSendList().Sort(static (a, b) => a.m_SendRpc.CompareTo(b.m_SendRpc));

    public static void SortZ() => GetSendList().Sort(static (a, b) => b.m_SendRpc.CompareTo(a.m_SendRpc));

    /// <summary>Everything as one text, in pieces of a bounded length.</summary>
    public static string[] LogData()
    {
        List<string> pieces = [];
        foreach (var record in GetSendList())
        {
            if (pieces.Count > 0) pieces.Add("\n");
            pieces.AddRange([$"{record.m_SendRpc} :\n[", .. record.GetRecvList().SelectMany(PiecesOf), "]"]);
        }
        return [.. pieces];
    }

    public static void SaveFileData()
    {
        foreach (var record in GetSendList())
            if (FileOf(SaveData.JSON_LOG_FOLDER, record.m_SendRpc) is { } file)
                SaveData.Save(record, file, isEncode: false, isEncrypt: false);
    }

    public static void DeleteFileData()
    {
        var folder = new DirectoryInfo(Path.Join(SaveData.DEFAULT_PATH, SaveData.JSON_LOG_FOLDER));
        if (!folder.Exists) return;
        foreach (var file in folder.GetFiles("*.txt")) SaveData.Delete($"{folder.Name}/{file.Name}", isEncode: false, isEncrypt: false);
    }

    /// <summary>
    /// Null also for a name that FileOf refuses. SaveFileData gives its files the same names in the
    /// log folder, so a saved answer put into the mock folder is found here.
    /// </summary>
    public static ProtocolSendDataList? LoadMockData(string request) => FileOf(SaveData.JSON_MOCK_FOLDER, request) is { } file
        ? SaveData.Load<ProtocolSendDataList>(file, isEncode: false, isEncrypt: false)
        : null;

    public static string DecodeDataToString(string body) => Recode(body, Base64Encoder.Decode);

    /// <summary>
    /// Items are split at # and ; so the JSON in them must contain neither sign.
    /// </summary>
    public static string EncodeDataToString(string decoded) => Recode(decoded, Base64Encoder.Encode);

    public static List<ProtocolRecvJsonData> DecodeDataToList(string body)
    {
        List<ProtocolRecvJsonData> messages = [];
        foreach (var item in ItemsOf(body))
        {
            // A number that FUNCTIONS doesn't name is kept as its digits; text that is no number
            // is logged and left out.
            if (int.TryParse(item[0], out var rpc)) messages.Add(new(((FUNCTIONS)rpc).ToString(), Base64Encoder.Decode(item[1])));
            else Log.Info($"\"{item[0]}\" is no number of a message.");
        }
        return messages;
    }

    public static string EncodeData(List<ProtocolRecvJsonData> messages) => string.Concat(messages.Select(static message =>
        $"{(int)EnumUtils.Parse<FUNCTIONS>(message.m_RecvRpc)};{Base64Encoder.Encode(message.m_RecvJson)}#"));

    static void Record(int rpc, string body) => SetData(((FUNCTIONS)rpc).ToString(), body);

    /// <summary>
    /// Only items of exactly two parts count: "7;ab#8#9;cd#" gives 7 with ab and 9 with cd, and
    /// drops the 8 and the empty rest after the last #.
    /// </summary>
    static IEnumerable<string[]> ItemsOf(string body) =>
        body.Split('#').Select(static item => item.Split(';')).Where(static parts => parts.Length == 2);

    static string Recode(string body, Func<string, string> convert) =>
        string.Concat(ItemsOf(body).Select(item => $"{item[0]};{convert(item[1])}#"));

    static IEnumerable<string> PiecesOf(ProtocolRecvJsonData message)
    {
        var json = message.m_RecvJson;
        // 2500 characters make pieces of 1024, 1024 and 452, and up to 1024 stay in one. The name
        // or indent and the comma come on top of PieceLength.
        var last = json.Length > PieceLength ? json.Length / PieceLength : 0;
        for (var i = 0; i <= last; i++)
        {
            var chunk = json[(i * PieceLength)..Math.Min((i + 1) * PieceLength, json.Length)];
            yield return (i == 0 ? $" {message.m_RecvRpc} : " : "  ") + chunk + (i == last ? "," : "");
        }
    }

    /// <summary>None for a name that could lead out of the folder.</summary>
    static string? FileOf(string folder, string request) => request.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_')
        ? $"{folder}/mock_send_{request.ToLowerInvariant()}.txt"
        : null;
}
