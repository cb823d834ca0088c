namespace Velda;

public partial class UIButtonEvent
{
    /// <summary>Swells a button while it is pressed and lets it pop when it is clicked, in real time.</summary>
    sealed class ElasticMover(Action<float> onScaling)
    {
        /// <summary>The length of a size at which the scales count as they are; larger buttons swell less.</summary>
        const float ReferenceSize = 128f;

        readonly Queue<float> m_targets = [];
        IDisposable? m_move;
        float m_speed;
        float m_adjustment = 1f;

        public float ScaleReduction { private get; set; }
        public float DragScale { private get; set; }
        public float DropUpScale { private get; set; }
        public float DropDownScale { private get; set; }
        public float DragDuration { private get; set; }
        public float DropDuration { private get; set; }

        public float Scale { get; private set; } = 1f;
        public bool IsPlayingClick { get; private set; }

        public void SetButtonSize(Vector2 size)
        {
            var length = size.Length();
            m_adjustment = length > 0f ? MathF.Pow(ScaleReduction, MathF.Log2(length / ReferenceSize)) : 1f;
        }

        public void PlayDrag()
        {
            SetScale(1f);
            Play(DragDuration, AdaptScale(DragScale));
        }

        public void PlayDragCancel() => Play(DragDuration, 1f);

        public void PlayClick()
        {
            Play(DropDuration, AdaptScale(DropUpScale), AdaptScale(DropDownScale), 1f);
            IsPlayingClick = m_move is not null;
        }

        public void Reset()
        {
            Stop();
            SetScale(1f);
        }

        public void Stop()
        {
            m_move?.Dispose();
            m_move = null;
            m_targets.Clear();
            IsPlayingClick = false;
        }

        float AdaptScale(float scale) => (scale - 1f) * m_adjustment + 1f;

        /// <summary>Goes from target to target, at one speed, in the given time.</summary>
        void Play(float duration, params ReadOnlySpan<float> targets)
        {
            Stop();
            var (way, from) = (0f, Scale);
            foreach (var target in targets)
            {
                way += MathF.Abs(target - from);
                from = target;
                m_targets.Enqueue(target);
            }
            m_speed = duration > 0f ? way / duration : 1f;
            if (way > 0f) m_move = Observable.EveryUpdate().Subscribe(_ => Move(m_speed * Clock.RealDelta));
        }

        void Move(float way)
        {
            // What is left of a frame's way after one target goes towards the next.
            while (way > 0f && m_targets.TryPeek(out var target))
            {
                var rest = target - Scale;
                if (MathF.Abs(rest) > way)
                {
                    SetScale(Scale + MathF.CopySign(way, rest));
                    return;
                }
                way -= MathF.Abs(rest);
                SetScale(target);
                m_targets.Dequeue();
            }
            if (m_targets.Count == 0) Stop();
        }

        void SetScale(float scale)
        {
            if (Scale == scale) return;
            onScaling(scale);
            Scale = scale;
        }
    }
}
