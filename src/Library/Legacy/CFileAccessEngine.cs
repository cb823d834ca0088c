using Velda.Engine;

namespace DvkLibrary;

public enum WWW_STATE
{
    READY = 0,
    CONNECT = 1,
    COMPLETE = 2,
    ERROR = 3,
    RETRY_WAIT = 4,
    SIZEOF = 5,
}

/// <summary>Why a result was rejected.</summary>
public enum ERROR_REASON
{
    NONE = 0,
    NO_DATA = 1,
    WWW_NULL = 2,
    PARAM_NULL = 3,
    ASSETBUNDLE_NULL = 4,
}

/// <summary>
/// Fetches files and bundles one after another. Its owner calls <see cref="heartbeat"/> once a frame; a class on top of
/// it shows progress and decides, after the last try, between <see cref="retrySend"/> and <see cref="cancelSend"/>.
/// </summary>
public partial class CFileAccessEngine
{
    /// <summary>Tries after the first.</summary>
    const int MAX_RETRY_COUNT = 5;

    readonly Queue<CFileAccessParameter> mSendQueue = [];
    readonly List<string> mAccessList = [];
    readonly List<CFileAccessParameter> mAccessParamList = [];
    readonly CStateManager<CFileAccessEngine> mSm;
    CFileAccessParameter? current;
    CFileAccess? mFa;
    int mSeq;

    public CFileAccessEngine()
    {
        mSm = new CStateManager<CFileAccessEngine>(this, (int)WWW_STATE.SIZEOF);
        mSm.add((int)WWW_STATE.READY, new CReady());
        mSm.add((int)WWW_STATE.CONNECT, new CConnect());
        mSm.add((int)WWW_STATE.COMPLETE, new CComplete());
        mSm.add((int)WWW_STATE.ERROR, new CError());
        mSm.add((int)WWW_STATE.RETRY_WAIT, new CRetryWait());
        setState(WWW_STATE.READY);
    }

    /// <summary>Fetches the file, or waits with those who asked for the same one before.</summary>
    public bool access(CFileAccessParameter param)
    {
        if (mAccessList.Contains(param.url))
        {
            mAccessParamList.Add(param);
            return true;
        }
        mAccessList.Add(param.url);
        incrementSeq();
        return send(param);
    }

    public void access(string url, Func<CFileAccess, bool>? action, bool is_cdn, bool is_timeStamp)
    {
        var param = new CFileAccessParameter();
        param.set(url, action, is_cdn, is_timeStamp);
        access(param);
    }

    /// <summary>Fetches a bundle unless that version is cached, and hands it to its keeper first, unless it is only to be cached.</summary>
    public void accessAssetBundle(string url, int version, Action<CFileAccess> action, bool is_cache_only, Action<CFileAccess> set_asset)
    {
        var param = new CFileAccessParameter();
        param.set(url, version, Accept, true, true);
        access(param);

        bool Accept(CFileAccess result)
        {
            if (!is_cache_only) set_asset(result);
            action(result);
            return true;
        }
    }

    /// <summary>Fetches a bundle that <see cref="CAssetBundleManager"/> knows, and registers it there.</summary>
    public void accessAssetBundle(string asset_name, Action<CFileAccess> action, bool is_cache_only)
    {
        var data = CAssetBundleManager.getAssetBundleData(asset_name)!;
        accessAssetBundle(data.mUrl, data.mVersion, action, is_cache_only, Keep);

        void Keep(CFileAccess result) => CAssetBundleManager.setAssetBundle(result.assetBundle, asset_name);
    }

    /// <inheritdoc cref="accessAssetBundle(string, Action{CFileAccess}, bool)"/>
    public void accessAssetBundle(int asset_idx, Action<CFileAccess> action, bool is_cache_only)
    {
        var data = CAssetBundleManager.getAssetBundleData(asset_idx);
        accessAssetBundle(data.mUrl, data.mVersion, action, is_cache_only, Keep);

        void Keep(CFileAccess result) => CAssetBundleManager.setAssetBundle(result.assetBundle, asset_idx);
    }

    public virtual bool send(CFileAccessParameter param)
    {
        request(param);
        return true;
    }

    public void request(CFileAccessParameter param)
    {
        mSendQueue.Enqueue(param);
        onRequested();
    }

    public void heartbeat() => mSm.update();

    /// <summary>Checks a result and hands it to everyone who asked for it.</summary>
    public virtual int dispatch(CFileAccess? data, CFileAccessParameter? param)
    {
        if (param is null) return Reject(ERROR_REASON.PARAM_NULL);
        if (data is null or { www: null, assetBundle: null }) return Reject(ERROR_REASON.WWW_NULL);
        if (param.isAssetBundle && (data.assetBundle ??= KeepBundle(param, data.www!)) is null)
            return Reject(ERROR_REASON.ASSETBUNDLE_NULL);
        if (param.act is not null && !param.act(data)) return (int)ERROR_REASON.NO_DATA;
        Answer(param.url, data);
        return (int)ERROR_REASON.NONE;
    }

    /// <summary>Tries again after the owner was asked.</summary>
    public void retrySend()
    {
        if (getState() == WWW_STATE.RETRY_WAIT) setState(WWW_STATE.CONNECT);
    }

    /// <summary>Gives the file up, for everyone who waits for it, and goes on with the next.</summary>
    public void cancelSend()
    {
        if (getState() != WWW_STATE.RETRY_WAIT) return;
        Forget(current!.url);
        setState(WWW_STATE.READY);
    }

    /// <summary>Gives up everything.</summary>
    public bool cancel()
    {
        mSeq = 0;
        mSendQueue.Clear();
        mAccessList.Clear();
        mAccessParamList.Clear();
        setState(WWW_STATE.READY);
        return true;
    }

    public bool isAccessNow() => getState() == WWW_STATE.CONNECT || mSendQueue.Count > 0;

    public WWW_STATE getState() => (WWW_STATE)mSm.getState();

    public void setState(WWW_STATE state) => mSm.setState((int)state);

    public int getQueueCount() => mSendQueue.Count;

    /// <summary>How many files were asked for.</summary>
    public int getSeq() => mSeq;

    public int incrementSeq() => ++mSeq;

    /// <summary>The addresses on their way.</summary>
    public List<string> getAccessList() => mAccessList;

    public void initialize() { }

    public void finalize() { }

    protected virtual void onRequested() { }

    protected virtual void onConnectBegin() { }

    protected virtual void onConnectSuccess() { }

    /// <summary>The last try has failed.</summary>
    protected virtual void onConnectFailer(string err) { }

    protected virtual void onConnectRetry(int count) { }

    protected virtual void onRetryWait(string url) { }

    protected virtual void onError(ERROR_REASON reason) { }

    protected virtual void onConnectProgress(float progress) { }

    int Reject(ERROR_REASON reason)
    {
        onError(reason);
        return (int)reason;
    }

    void Answer(string url, CFileAccess data)
    {
        var waiting = mAccessParamList.FindAll(param => param.url == url);
        Forget(url);
        waiting.ForEach(param => param.act?.Invoke(data));
    }

    void Forget(string url)
    {
        mAccessList.Remove(url);
        mAccessParamList.RemoveAll(param => param.url == url);
    }

    static Bundle? KeepBundle(CFileAccessParameter param, WebRequest www)
    {
        try
        {
            return BundleCache.KeepVersion(param.url, param.assetBundleVersion, www.Data);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            return null;
        }
    }
}
