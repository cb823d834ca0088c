using Velda.Engine;

namespace DvkLibrary;

/// <summary>The result of a connection of <see cref="CFileAccessEngine"/>.</summary>
public class CFileAccess
{
    public WebRequest? www;
    public Bundle? assetBundle;

    public void dispose()
    {
        www?.Dispose();
        www = null;
    }
}

/// <summary>A file or bundle that <see cref="CFileAccessEngine"/> is to fetch.</summary>
public class CFileAccessParameter
{
    public int retry;

    /// <summary>Without query.</summary>
    public string url = "";
    public int assetBundleVersion;
    public bool isAssetBundle;

    /// <summary>Gets the result; false refuses it.</summary>
    public Func<CFileAccess, bool>? act;

    /// <summary>Asks for the file of the day, past any cache on the way.</summary>
    public bool isCDN;

    /// <summary>Asks for the file of the minute; if it fails for good, the owner decides, not the callback.</summary>
    public bool isTimeStamp = true;

    public void set(string _url, int _version, Func<CFileAccess, bool>? _action, bool _cdn, bool _timeStamp)
    {
        set(_url, _action, _cdn, _timeStamp);
        assetBundleVersion = _version;
        isAssetBundle = true;
    }

    public void set(string _url, Func<CFileAccess, bool>? _action, bool _cdn, bool _timeStamp)
    {
        url = _url;
        act = _action;
        isCDN = _cdn;
        isTimeStamp = _timeStamp;
        isAssetBundle = false;
    }
}
