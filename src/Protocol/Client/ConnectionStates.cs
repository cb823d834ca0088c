/*
 * Carries one queued request at a time from sending to its outcome, in states that the engine's
 * heartbeat drives. CReady takes a request from the queue, CConnect sends it and polls the
 * connection, and CComplete has the protocol object dispatch the answer. A failed connection, or
 * an exception during dispatch, leads to CError, which sends again or gives up; a refused answer
 * goes straight to CRetryWait. The states share the engine's current request and mWcon.
 */
using DvkLibrary;
using Velda.Engine;

namespace Fibra;

// What a request goes through: connect, complete, and on a failure error and retry wait.
partial class WWWNetworkGameEngine
{
    /// <summary>Waits for the next request. Real ones go before made-up answers.</summary>
    sealed class CReady : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            engine.ReleaseConnection();
            engine.current = null;
        }

        public void update(WWWNetworkGameEngine engine)
        {
            // TryDequeue leaves current null when no real request waits, so a made-up answer runs
            // without a current request.
            if (engine.mSendQueue.TryDequeue(out engine.current)) engine.setState(WWW_STATE.CONNECT);
            else if (engine.mMockQueue.TryDequeue(out engine.mMockJsonData)) engine.setState(WWW_STATE.MOCK_CONNECT);
        }

        public void end(WWWNetworkGameEngine engine) { }
    }

    /// <summary>Sends the request and watches over it until it has an answer, an error or no progress for too long.</summary>
    sealed class CConnect : IState<WWWNetworkGameEngine>
    {
        float time_out;
        float not_connect_time_out;
        float error_time;
        float old_progress;

        public void begin(WWWNetworkGameEngine engine)
        {
            // The engine keeps a single CConnect for all attempts, so times left over from the
            // last one would make the next fail too early.
            time_out = not_connect_time_out = error_time = 0f;
            old_progress = -1f;
            var request = engine.current!;
            // One-shot handlers are found by this number. A repeat keeps it, so handlers
            // registered before the first try still hear the answer.
            engine.mCurrentSeq = request.seq;
            var body = engine.Packer!.Pack(request.form.ToBytes());
            engine.mWcon = new WebRequest("POST", engine.mProtocol.getEntryPoint(), body) { LargestData = Packer.LargestBody };
            foreach (var (name, value) in request.header) engine.mWcon.SetHeader(name, value);
            engine.mWcon.Send();
            engine.mProtocol.onConnectBegin(request.rpc, body);
        }

        public void update(WWWNetworkGameEngine engine)
        {
            var connection = engine.mWcon!;
            // The order matters: a finished answer counts even if the network has just gone, and
            // error_time grows only while the network can reach the address.
            if (connection.IsDone && connection.Error == null) engine.setState(WWW_STATE.COMPLETE);
            else if (!Network.CanReach(connection.Url)) WaitForNetwork(engine, connection);
            else if (connection.IsDone) WaitForError(engine);
            else WaitForProgress(engine, connection);
        }

        public void end(WWWNetworkGameEngine engine) { }

        void WaitForNetwork(WWWNetworkGameEngine engine, WebRequest connection)
        {
            // Adds up over the whole attempt, gaps included, but fails only a connection that has
            // already ended. One that is still open waits on, and time_out stands still meanwhile.
            not_connect_time_out += Clock.RealDelta;
            if (connection.IsDone && not_connect_time_out > DEFAULT_CONNECT_CHECK_TIMEOUT_SEC) FailWithoutRetry(engine);
        }

        void WaitForError(WWWNetworkGameEngine engine)
        {
            // The check comes before the addition: with updates one second apart, the fourth call
            // raises error_time to 4 and the fifth one fails the request.
            if (error_time > ERROR_WAIT_TIME) engine.setState(WWW_STATE.ERROR);
            else error_time += Clock.RealDelta;
        }

        void WaitForProgress(WWWNetworkGameEngine engine, WebRequest connection)
        {
            var progress = connection.Progress;
            // Any change of progress restarts the wait, so a slow transfer may outlast the limit
            // while it moves. With updates ten seconds apart, the third unchanged reading makes 30
            // and exceeds 25.
            time_out = progress == old_progress ? time_out + Clock.RealDelta : 0f;
            old_progress = progress;
            engine.mProtocol.onConnectProgress(progress);
            if (time_out > DEFAULT_TIMEOUT_SEC) FailWithoutRetry(engine);
        }

        static void FailWithoutRetry(WWWNetworkGameEngine engine)
        {
            // Uses up the repeats at once: CError then finds retry no longer below RetryCount and
            // gives up instead of sending again.
            engine.current!.retry = engine.RetryCount;
            engine.setState(WWW_STATE.ERROR);
        }
    }

    /// <summary>Unpacks the answer and has it dispatched.</summary>
    sealed class CComplete : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            var request = engine.current!;
            var connection = engine.mWcon!;
            var cookie = connection.Header("Set-Cookie");
            if (cookie != "") engine.mProtocol.onCookieProcess(cookie);
            engine.Statics.inc(STATICS_TYPE.RECV_BYTE, (ulong)connection.Data.Length);
            engine.Statics.inc(STATICS_TYPE.RECV_COUNT);
            var next = Dispatch(engine, request, connection.Data);
            // A handler may have given up all requests, this one too.
            if (engine.current == request) engine.setState(next);
        }

        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }

        static WWW_STATE Dispatch(WWWNetworkGameEngine engine, WWWNetworkParameter request, byte[] data)
        {
            try
            {
                var isAccepted = engine.mProtocol.dispatch(engine.Packer!.Unpack(data), request.rpc, request);
                // The request was given up during dispatch, so no further event is raised for it.
                // The caller makes the same check and ignores the returned state.
                if (engine.current != request) return WWW_STATE.READY;
                if (isAccepted)
                {
                    engine.mProtocol.onConnectSuccess(request.rpc);
                    return WWW_STATE.READY;
                }
                engine.mProtocol.onResultError(request.rpc);
                engine.Statics.inc(STATICS_TYPE.ERROR_COUNT);
                // With the connection gone, CRetryWait reports an empty error text for an answer
                // that arrived but was refused.
                engine.ReleaseConnection();
                return WWW_STATE.RETRY_WAIT;
            }
            catch (Exception error)
            {
                // Broken data happens; anything else is a fault of a handler.
                if (error is InvalidDataException) Log.Warning($"The answer to {request.rpc_str} failed: {error.Message}");
                else Log.Exception(error);
                if (engine.current == request) engine.mProtocol.onResultError(request.rpc);
                // Unlike a refused answer, this one may be requested again by CError, so
                // persistent handlers that already ran can hear a second answer.
                return WWW_STATE.ERROR;
            }
        }
    }

    /// <summary>Sends a failed request again, a few times.</summary>
    sealed class CError : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            var request = engine.current!;
            // From a retry of 0, an ordinary request is repeated once: the first failure raises it
            // to 1, and the second finds 1 < 1 false. A quiet request gets three repeats.
            if (request.retry < engine.RetryCount)
            {
                engine.Statics.inc(STATICS_TYPE.RETRY_COUNT);
                request.retry++;
                engine.mProtocol.onConnectRetry(request.rpc, request.retry);
                // CConnect overwrites mWcon without disposing of it, so the old connection must be
                // released first.
                engine.ReleaseConnection();
                engine.setState(WWW_STATE.CONNECT);
                return;
            }
            // Gives a later retrySend the full number of repeats again. The connection is kept
            // here because CRetryWait still reads its error.
            request.retry = 0;
            engine.Statics.inc(STATICS_TYPE.ERROR_COUNT);
            engine.mProtocol.onConnectFailer(request.rpc);
            engine.setState(WWW_STATE.RETRY_WAIT);
        }

        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }
    }

    /// <summary>Waits for the protocol object or the player to send the request again or to drop it.</summary>
    sealed class CRetryWait : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            // Read before the release, which sets mWcon to null.
            var error = engine.mWcon?.Error ?? "";
            engine.ReleaseConnection();
            // Comes last, since the protocol object may call retrySend or cancelSend from inside
            // this call and so change the state.
            engine.mProtocol.onRetryWait(engine.current!.rpc, error);
        }

        /// <summary>
        /// No timer ends this wait; retrySend, cancelSend or cancel does.
        /// </summary>
        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }
    }
}
