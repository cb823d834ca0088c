/*
 * Takes queued transfers one at a time through states that share current, the parameter in work,
 * and mFa, its result. Ready dequeues a parameter and goes to Connect, or straight to Complete
 * when the cache holds the bundle's version. Connect polls the request until it ends in Complete
 * or Error. Error connects again while retries are left, then either reports to the owner and
 * waits, or hands over the failed result and returns to Ready. Complete also returns to Ready,
 * unless dispatch reports an error, which leads to the wait.
 */
using System.Globalization;
using Velda.Engine;

namespace DvkLibrary;

public partial class CFileAccessEngine
{
    sealed class CReady : IState<CFileAccessEngine>
    {
        public void begin(CFileAccessEngine that)
        {
            that.current = null;
            that.mFa?.dispose();
            // Update takes a result that is not null for a cached bundle, so the previous one must
            // be gone by then.
            that.mFa = null;
        }

        public void update(CFileAccessEngine that)
        {
            if (!that.mSendQueue.TryDequeue(out that.current)) return;
            if (that.current is { isAssetBundle: true } param && BundleCache.OpenVersion(param.url, param.assetBundleVersion) is { } kept)
                that.mFa = new CFileAccess { assetBundle = kept };
            that.setState(that.mFa is null ? WWW_STATE.CONNECT : WWW_STATE.COMPLETE);
        }

        public void end(CFileAccessEngine that) { }
    }

    sealed class CConnect : IState<CFileAccessEngine>
    {
        /// <summary>Seconds without progress.</summary>
        const float TIME_OUT_MAX = 240;

        float time_out;
        float old_progress;

        public void begin(CFileAccessEngine that)
        {
            time_out = 0;
            // A first reading of 0 differs from -1 and so does not count as a standstill.
            old_progress = -1;
            that.mFa = new CFileAccess { www = new WebRequest("GET", AddressOf(that.current!)) };
            that.mFa.www.Send();
            that.onConnectBegin();
        }

        public void update(CFileAccessEngine that)
        {
            var www = that.mFa?.www;
            // A failed request is done as well, so failure is tested first.
            if (www is null || HasFailed(www)) that.setState(WWW_STATE.ERROR);
            else if (www.IsDone) that.setState(WWW_STATE.COMPLETE);
            else Watch(that, www.Progress);
        }

        public void end(CFileAccessEngine that) => time_out = 0;

        void Watch(CFileAccessEngine that, float progress)
        {
            // Any change sets the count back to 0, and so does a progress of 1: only an unfinished
            // transfer that stands still can time out.
            time_out = progress < 1 && progress == old_progress ? time_out + Clock.Delta : 0;
            old_progress = progress;
            that.onConnectProgress(progress);
            if (time_out <= TIME_OUT_MAX) return;
            // Uses up the retries, so that CError does not connect again after a timeout.
            that.current!.retry = MAX_RETRY_COUNT;
            that.setState(WWW_STATE.ERROR);
        }

        /// <summary>An answer that says that there is no such file is a failure, not the file.</summary>
        static bool HasFailed(WebRequest www) => www.IsDone && (www.Error is not null || www.Status >= 400);

        /// <summary>
        /// The first match wins: a bundle gets only its version, and the stamp of the day goes
        /// before that of the minute.
        /// </summary>
        static string AddressOf(CFileAccessParameter param)
        {
            if (param.isAssetBundle) return $"{param.url}?version={param.assetBundleVersion}";
            if (param.isCDN) return param.url + Stamp("yyyyMMdd");
            return param.isTimeStamp ? param.url + Stamp("yyyyMMddHHmm") : param.url;
        }

        static string Stamp(string pattern) => "?time=" + DateTime.Now.ToString(pattern, CultureInfo.InvariantCulture);
    }

    sealed class CComplete : IState<CFileAccessEngine>
    {
        public void begin(CFileAccessEngine that)
        {
            if (that.dispatch(that.mFa, that.current) == (int)ERROR_REASON.NONE)
            {
                that.setState(WWW_STATE.READY);
                return;
            }
            // A later attempt starts with the full number of retries.
            that.current!.retry = 0;
            that.mFa?.dispose();
            that.mFa = null;
            that.setState(WWW_STATE.RETRY_WAIT);
        }

        public void update(CFileAccessEngine that) { }

        public void end(CFileAccessEngine that) { }
    }

    sealed class CError : IState<CFileAccessEngine>
    {
        public void begin(CFileAccessEngine that)
        {
            var param = that.current!;
            if (param.retry < MAX_RETRY_COUNT)
            {
                // Counts before it reports, so the first retry is number 1.
                that.onConnectRetry(++param.retry);
                // CConnect replaces mFa without disposing it, so the failed request is released
                // here.
                that.mFa?.dispose();
                that.setState(WWW_STATE.CONNECT);
                return;
            }

            param.retry = 0;
            if (param.isTimeStamp) AskOwner(that);
            else GiveUp(that, param);
        }

        public void update(CFileAccessEngine that) { }

        public void end(CFileAccessEngine that) { }

        static void AskOwner(CFileAccessEngine that)
        {
            var www = that.mFa?.www;
            // Read before the request is disposed; without an error text the status stands in, as
            // in "error:404".
            that.onConnectFailer(www is null ? "FAE null" : $"FAE url:{www.Url} error:{www.Error ?? $"{www.Status}"}");
            that.mFa?.dispose();
            that.mFa = null;
            that.setState(WWW_STATE.RETRY_WAIT);
        }

        static void GiveUp(CFileAccessEngine that, CFileAccessParameter param)
        {
            // The callback and Answer get the result undisposed, and the callback's verdict is
            // ignored; CReady disposes the request afterwards.
            var result = that.mFa!;
            param.act?.Invoke(result);
            that.Answer(param.url, result);
            that.setState(WWW_STATE.READY);
        }
    }

    sealed class CRetryWait : IState<CFileAccessEngine>
    {
        /// <summary>
        /// Only CReady clears current, so the url is still known here; update does nothing, so
        /// leaving this state takes a setState from elsewhere.
        /// </summary>
        public void begin(CFileAccessEngine that) => that.onRetryWait(that.current!.url);

        public void update(CFileAccessEngine that) { }

        public void end(CFileAccessEngine that) { }
    }
}
