namespace Velda;

/// <summary>One message of an answer: its name, or its number where it has none, and its JSON.</summary>
public sealed record ProtocolRecvJsonData(string m_RecvRpc, string m_RecvJson);

/// <summary>The last answer to a request. Its file holds the two texts only.</summary>
public sealed class ProtocolSendDataList
{
    public string m_SendRpc = "";

    /// <summary>The answer's items, "number;JSON#" each.</summary>
    public string m_RecvData = "";

    List<ProtocolRecvJsonData> m_RecvDataList = [];

    public List<ProtocolRecvJsonData> GetRecvList() => m_RecvDataList;

    public void SetRecvList(List<ProtocolRecvJsonData> list) => m_RecvDataList = list;
}

/// <summary>All that has been recorded.</summary>
public sealed class ProtocolJsonDataList
{
    public List<ProtocolSendDataList> m_SendDataList = [];
}
