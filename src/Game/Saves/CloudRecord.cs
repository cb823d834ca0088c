namespace Velda;

/// <summary>A save record of which a part is copied to the game server.</summary>
/// <typeparam name="TCloud">The part that is copied.</typeparam>
public abstract class CloudRecord<TCloud> where TCloud : class, new()
{
    public const int FILE_VERSION = 1;

    public int m_Version = FILE_VERSION;

    /// <summary>The part differs from the copy that the server has.</summary>
    public bool m_IsCloudUpdate;

    /// <summary>This installation has sent its part once: copies from the server no longer count.</summary>
    public bool m_IsFirstSend;
    public TCloud? m_CloudData = new();

    string m_CloudHash = "";

    protected abstract string FileName { get; }

    public string CloudDataToJson() => SaveDataUtil.ToJson(m_CloudData!, is_encode: true);

    public void SetStartCloudHash() => UpdateCloudHash();

    public void UpdateCloudHash() => m_CloudHash = SaveDataUtil.GetJsonHash(CloudDataToJson());

    public void Save()
    {
        if (!m_IsCloudUpdate) m_IsCloudUpdate = SaveDataUtil.GetJsonHash(CloudDataToJson()) != m_CloudHash;
        Write();
    }

    void Write() => SaveData.Save((object)this, FileName, isEncode: true, isEncrypt: true);

    public void SendSuccessCloudData()
    {
        (m_IsCloudUpdate, m_IsFirstSend) = (false, true);
        UpdateCloudHash();
        Write();
    }

    public void ClearFirstSend()
    {
        m_IsFirstSend = false;
        Write();
    }

    /// <summary>Takes over the server's copy. One that cannot be read replaces nothing.</summary>
    public void UpdateCloudData(string json)
    {
        if (string.IsNullOrEmpty(json)) return;
        if (SaveDataUtil.JsonToData<TCloud>(json, is_decode: true) is not { } data)
        {
            Log.Warning($"The server's copy of {FileName} cannot be read");
            return;
        }
        m_CloudData = data;
        m_IsCloudUpdate = true;
        UpdateCloudHash();
        Write();
    }

    protected static T? Load<T>(string fileName) where T : CloudRecord<TCloud>
    {
        var record = SaveData.Load<T>(fileName, isEncode: true, isEncrypt: true);
        record?.CheckSaveDataVersion();
        return record;
    }

    void CheckSaveDataVersion()
    {
        if (m_CloudData != null) return;
        m_CloudData = new TCloud();
        Save();
    }
}
