/*
 * Plays made-up answers through the protocol object, so that handlers can run without a server.
 * CReady puts the answer into mMockJsonData, CMockConnect reports a connection, and at the next
 * update CMockComplete dispatches the text. A refused answer passes through CMockError to
 * CMockRetryWait and stays in mMockJsonData, so that retrySend can play it again.
 */
using System.Text;
using DvkLibrary;
using Velda.Engine;

namespace Fibra;

// The way of a made-up answer: the same events as for a real one, without the network.
partial class WWWNetworkGameEngine
{
    sealed class CMockConnect : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            engine.mProtocol.onConnectBegin(engine.mMockJsonData!.Rpc, null);
            // A made-up answer carries no number of its own, so the count moves on here: after
            // request 4, it reaches the one-shot handlers kept under 5.
            engine.mCurrentSeq++;
        }

        public void update(WWWNetworkGameEngine engine)
        {
            engine.mProtocol.onConnectProgress(1f);
            engine.setState(WWW_STATE.MOCK_COMPLETE);
        }

        public void end(WWWNetworkGameEngine engine) { }
    }

    sealed class CMockComplete : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            var answer = engine.mMockJsonData!;
            engine.Statics.inc(STATICS_TYPE.RECV_BYTE, (ulong)answer.Text.Length);
            engine.Statics.inc(STATICS_TYPE.RECV_COUNT);
            var isAccepted = Dispatch(engine, answer);
            // A handler may have given up all requests, and this answer with them.
            if (engine.mMockJsonData == null) return;
            if (isAccepted)
            {
                // The field is emptied before success is reported; the local variable still holds
                // the answer for that call.
                engine.mMockJsonData = null;
                engine.mProtocol.onConnectSuccess(answer.Rpc);
                engine.setState(WWW_STATE.READY);
                return;
            }
            engine.mProtocol.onResultError(answer.Rpc);
            engine.Statics.inc(STATICS_TYPE.ERROR_COUNT);
            engine.setState(WWW_STATE.MOCK_ERROR);
        }

        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }

        static bool Dispatch(WWWNetworkGameEngine engine, MockAnswer answer)
        {
            try
            {
                // The text was never packed, so it is not unpacked. The null request matches the
                // engine's empty Current, which makes AnsweredSeq return mCurrentSeq.
                return engine.mProtocol.dispatch(Encoding.UTF8.GetBytes(answer.Text), answer.Rpc, null);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                return false;
            }
        }
    }

    /// <summary>
    /// Goes straight on to the wait, without the automatic repeats of CError.
    /// </summary>
    sealed class CMockError : IState<WWWNetworkGameEngine>
    {
        public void begin(WWWNetworkGameEngine engine)
        {
            engine.Statics.inc(STATICS_TYPE.ERROR_COUNT);
            engine.mProtocol.onConnectFailer(engine.mMockJsonData!.Rpc);
            engine.setState(WWW_STATE.MOCK_RETRY_WAIT);
        }

        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }
    }

    sealed class CMockRetryWait : IState<WWWNetworkGameEngine>
    {
        /// <summary>
        /// The answer must still be set here: retrySend plays it again from CMockConnect, while
        /// cancelSend clears it.
        /// </summary>
        public void begin(WWWNetworkGameEngine engine) => engine.mProtocol.onRetryWait(engine.mMockJsonData!.Rpc, "MockRetryWait");
        public void update(WWWNetworkGameEngine engine) { }
        public void end(WWWNetworkGameEngine engine) { }
    }
}
