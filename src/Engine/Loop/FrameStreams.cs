/*
 * Drives R3's streams from the game loop. Install makes the two providers R3's defaults; from then
 * on each Step fires the timers that are due and moves every registered frame item on by one. Both
 * providers read Clock, so streams follow the game's time and frame count. The lists are locked
 * only while they are read or changed, so callbacks run outside the locks.
 */
using R3;

namespace Velda.Engine;

/// <summary>Gives the reactive streams their frames and their time from the loop, so that tests can step them.</summary>
static class FrameStreams
{
    static readonly LoopFrames s_frames = new();
    static readonly LoopTime s_time = new();

    public static void Install()
    {
        ObservableSystem.DefaultFrameProvider = s_frames;
        ObservableSystem.DefaultTimeProvider = s_time;
        ObservableSystem.RegisterUnhandledExceptionHandler(static exception => Log.Exception(exception));
    }

    public static void Step()
    {
        // A frame item that a timer's callback registers still runs in this Step, since the frames
        // count their items only afterwards.
        s_time.Step();
        s_frames.Step();
    }

    public static void Clear()
    {
        s_frames.Clear();
        s_time.Clear();
    }

    sealed class LoopFrames : FrameProvider
    {
        readonly Lock m_gate = new();
        readonly List<IFrameRunnerWorkItem?> m_items = [];

        public override long GetFrameCount() => Clock.Frame;

        public override void Register(IFrameRunnerWorkItem callback)
        {
            lock (m_gate) m_items.Add(callback);
        }

        public void Step()
        {
            // Counted once, so an item registered during the pass waits for the next Step.
            // Finished items turn null and are removed after the loop, which keeps the indexes
            // steady meanwhile.
            int count;
            lock (m_gate) count = m_items.Count;
            for (var i = 0; i < count; i++)
            {
                IFrameRunnerWorkItem? item;
                lock (m_gate) item = m_items[i];
                if (!GoesOn(item!)) lock (m_gate) m_items[i] = null;
            }
            lock (m_gate) m_items.RemoveAll(static item => item is null);
        }

        /// <summary>
        /// False ends the item, whether it says so itself or throws; the items behind it still run.
        /// </summary>
        static bool GoesOn(IFrameRunnerWorkItem item)
        {
            try
            {
                return item.MoveNext(Clock.Frame);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
                return false;
            }
        }

        public void Clear()
        {
            lock (m_gate) m_items.Clear();
        }
    }

    /// <summary>The game's scaled time; timers fire on the main thread.</summary>
    sealed class LoopTime : TimeProvider
    {
        readonly List<LoopTimer> m_timers = [];

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        /// <summary>
        /// Ticks from seconds: 1.5 gives 15,000,000.
        /// </summary>
        public override long GetTimestamp() => (long)(Clock.Now * TimeSpan.TicksPerSecond);

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var timer = new LoopTimer(callback, state);
            timer.Change(dueTime, period);
            lock (m_timers) m_timers.Add(timer);
            return timer;
        }

        public void Step()
        {
            int count;
            lock (m_timers) count = m_timers.Count;
            for (var i = 0; i < count; i++)
            {
                LoopTimer timer;
                lock (m_timers) timer = m_timers[i];
                timer.Step();
            }
            // A timer that has fired for the last time stays until it is disposed, because Change
            // can arm it again.
            lock (m_timers) m_timers.RemoveAll(static timer => timer.IsDisposed);
        }

        public void Clear()
        {
            lock (m_timers) m_timers.Clear();
        }
    }

    sealed class LoopTimer(TimerCallback callback, object? state) : ITimer
    {
        double m_due = double.PositiveInfinity;
        TimeSpan m_period;

        public bool IsDisposed { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // A negative due time, such as Timeout.InfiniteTimeSpan, disarms the timer.
            m_due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : Clock.Now + dueTime.TotalSeconds;
            m_period = period;
            return !IsDisposed;
        }

        public void Step()
        {
            if (IsDisposed || Clock.Now < m_due - 1e-6) return;
            // Set before the callback, so that a Change made in there holds. It counts from the
            // due time, not from now: due at 1.0 with a period of 0.5, a Step at 1.2 makes the
            // next 1.5. Ticks missed in a long frame follow one per Step.
            m_due = m_period > TimeSpan.Zero ? m_due + m_period.TotalSeconds : double.PositiveInfinity;
            try { callback(state); }
            catch (Exception exception) { Log.Exception(exception); }
        }

        public void Dispose() => IsDisposed = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
