/*
 * Drives the widgets under this node with buttons, so that their motion can be watched. Most
 * buttons reach their widgets through ForEach, by type and not by field. The two tweens move
 * nothing themselves: DoAwake gives them what to do with each value, and Show starts them
 * afterwards.
 */
namespace Velda;

/// <summary>A screen for developers, to try what shows values: bars, numbers, speech, frames that fit their contents, and motion.</summary>
public class GaugeCheck : CheckScene
{
    /// <summary>After two steps, more than a float can count.</summary>
    const double GoldStep = 12_345_679;

    static readonly string[] s_speech = ["夜の森は静かだ", "でも、何かがいる", "わたしには聞こえる", "足音が三つ", "さあ、行こう！"];

    [SceneField] UIButtonEvent m_less = null!;
    [SceneField] UIButtonEvent m_more = null!;
    [SceneField] UIButtonEvent m_nothing = null!;
    [SceneField] UIButtonEvent m_skip = null!;
    [SceneField] UIButtonEvent m_talk = null!;
    [SceneField] TalkUIMultiple m_speech = null!;
    [SceneField] UIWidgetStack m_stack = null!;
    [SceneField] TweenBehaviour m_slide = null!;
    [SceneField] Transform m_ball = null!;
    [SceneField] TweenBehaviour m_drift = null!;
    [SceneField] AnimatedUVTexture m_sky = null!;

    protected override void DoAwake()
    {
        m_less.OnClick(() => Push(-1));
        m_more.OnClick(() => Push(1));
        // 0f / 0f is NaN and does not throw. It is what a gauge gets when a share is worked out
        // from 0 of 0.
        m_nothing.OnClick(() => ForEach<UIGauge>(static gauge => gauge.Change(0f / 0f)));
        m_skip.OnClick(() => ForEach<ValueProduction>(static value => value.SkipProduction()));
        m_talk.OnClick(() => m_speech.Talk(s_speech, ""));
        m_slide.mOnUpdate = value => m_ball.LocalPosition = new Vector3(value, 0f, 0f);
        // Y alone is replaced, so the texture slides one way and keeps its size.
        m_drift.mOnUpdate = value => m_sky.uvRect = m_sky.uvRect with { Y = value };
    }

    protected override void Show(Action onCompleted)
    {
        ForEach<UISpriteNumber>(static number => number.SetNumber());
        m_stack.Reposition();
        m_slide.Play();
        m_drift.Play();
        onCompleted();
    }

    protected override void DoUpdate()
    {
        if (Input.HasNewTouch) m_speech.ShowAllText();
    }

    void Push(int sign)
    {
        ForEach<UIGauge>(gauge => gauge.Push(sign * 0.3f));
        // The roller is told by its node's name. Two pushes of Gold make 24,691,358, past
        // 16,777,216, from where a float can no longer hold every whole number.
        ForEach<UINumberRoller>(roller => roller.Push(sign * (roller.Name == "Gold" ? GoldStep : 0.5)));
    }

    /// <summary>
    /// The components are looked up at each call, so a widget put under this node joins in without
    /// a field.
    /// </summary>
    void ForEach<T>(Action<T> action) where T : Component
    {
        foreach (var component in Node.GetComponentsInChildren<T>()) action(component);
    }
}
