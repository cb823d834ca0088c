namespace Velda;

// Where the view looks, and from how near. Points of the world are in map units, pivots in units of the screen from its middle.
public partial class WorldMapUIMap
{
    [SceneField] WorldMapUIMapScroll m_Scroll = null!;

    readonly Glide m_FocusTween = new();
    readonly Glide m_ZoomTween = new();

    /// <summary>Whether nameplates come and go with the zoom.</summary>
    public bool AdjustsNameplate { private get; set; } = true;

    public bool EnableScroll { set => m_Scroll.CustomMovement = value ? Vector2.One : Vector2.Zero; }

    public float Scale => m_Scroll.Adapter.Scale;

    /// <summary>The point of the world in the middle of the view.</summary>
    public Vector2 Center => -m_Scroll.Position / Scale;

    public void Focus(uint stageId, float duration, Action? onComplete) =>
        Focus(CurrentWorld.GetStagePosition(stageId), duration, onComplete);

    public void Focus(Vector2 position, float duration, Action? onComplete)
    {
        var from = Center;
        m_FocusTween.Start(duration, share => CenterOn(Vector2.Lerp(from, position, Ease(share))), onComplete);
    }

    /// <summary>At an even pace.</summary>
    public void Pan(Vector2 position, float duration, Action? onComplete)
    {
        var from = Center;
        m_FocusTween.Start(duration, share => CenterOn(Vector2.Lerp(from, position, share)), onComplete);
    }

    public void Zoom(float deltaScale, Vector2? pivot, float duration, Action? onComplete) =>
        ZoomTo(Scale + deltaScale, pivot, duration, onComplete);

    /// <param name="pivot">What stays in its place; without one, the origin of the world.</param>
    public void ZoomTo(float targetScale, Vector2? pivot, float duration, Action? onComplete)
    {
        targetScale = Math.Clamp(targetScale, Setting.MapScaleMin, Setting.MapScaleMax);
        if (duration > 0f && targetScale != Scale)
        {
            GlideTo(targetScale, pivot, duration, onComplete);
            return;
        }
        SetScale(targetScale, pivot);
        onComplete.Call();
    }

    public void PlayTutorialOverview(Action? onComplete)
    {
        var way = Setting.TutorialOverviewPivotList;
        Fly(0f);
        new SingleTask
        {
            ended => RoutineUtils.CallWaitForSeconds(this, Setting.TutorialOverviewBeginWait, ended),
            ended => m_FocusTween.Start(MathF.Max(1f, Setting.TutorialOverviewDuration), Fly, ended),
            ended => RoutineUtils.CallWaitForSeconds(this, Setting.TutorialOverviewEndWait, ended),
        }.Play(onComplete);

        void Fly(float share) => CenterOn(BezierCurve.Calculate(way, share).AsVector2());
    }

    protected override void OnUpdate()
    {
        // The focus has the last word: a zoom moves the view too.
        m_ZoomTween.Step(Clock.Delta);
        m_FocusTween.Step(Clock.Delta);
    }

    static float Ease(float share) => share * share * (3f - 2f * share);

    void GlideTo(float scale, Vector2? pivot, float duration, Action? onComplete)
    {
        var from = Scale;
        m_ZoomTween.Start(duration, share => SetScale(float.Lerp(from, scale, Ease(share)), pivot), onComplete);
    }

    void CenterOn(Vector2 point) => m_Scroll.Position = -point * Scale;

    void SetScale(float scale, Vector2? pivot)
    {
        var (before, threshold) = (Scale, Setting.StageNameplateDisplayScaleThreshold);
        if (scale == before) return;
        m_Scroll.Adapter.Scale = scale;
        if (pivot is { } still) m_Scroll.Position = (m_Scroll.Position - still) * (scale / before) + still;
        if (AdjustsNameplate && scale > threshold != before > threshold)
            CurrentWorld.DisplayNameplate(scale > threshold, immediately: false);
        CurrentWorld.AdjustCloud(scale);
    }

    /// <summary>One move at a time, from 0 to 1. The next one takes the place of the last, whose end nobody hears of.</summary>
    sealed class Glide
    {
        Action<float>? m_show;
        Action? m_onComplete;
        float m_time, m_duration;

        public void Start(float duration, Action<float> show, Action? onComplete)
        {
            (m_time, m_duration, m_show, m_onComplete) = (0f, duration, show, onComplete);
            if (duration <= 0f) Step(0f);
        }

        public void Step(float seconds)
        {
            if (m_show == null) return;
            m_time += seconds;
            m_show(m_time < m_duration ? m_time / m_duration : 1f);
            if (m_time < m_duration) return;
            m_show = null;
            m_onComplete.Call();
        }
    }
}
