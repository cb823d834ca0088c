namespace Velda;

/// <summary>Takes the picture of the screen that the curtain shows, and fades it.</summary>
public class EmptySceneCamera : SceneComponent
{
    /// <summary>Stands for a fade that is over at once.</summary>
    const float NoTime = 0.001f;

    [SceneField] PictureWidget m_UITexture = null!;
    [SceneField] AlphaTween m_TweenAlpha = null!;

    Texture? m_Texture;
    Action? m_CapAct;
    Action? m_FadeFinishAct;
    float m_DefaultFadeTime = 1f;
    bool m_IsCapture;
    bool m_IsAwake;

    public bool IsCaputerTextureUsed => m_Texture != null;

    /// <summary>Takes the picture in the next frame, when all other cameras have drawn and this one hasn't.</summary>
    public void Capture(Action? capAct)
    {
        Initialize();
        m_IsCapture = true;
        m_CapAct = capAct;
    }

    public void DestroyCapture()
    {
        DestroyNow(m_Texture);
        m_Texture = null;
        m_UITexture.Texture = null;
    }

    /// <param name="fadeTime">-1 for the usual time.</param>
    public void SetFadeTime(float fadeTime)
    {
        Initialize();
        m_TweenAlpha.Duration = fadeTime switch
        {
            -1f => m_DefaultFadeTime,
            0f => NoTime,
            _ => fadeTime,
        };
    }

    /// <summary>The picture is whole again, whatever fade was going on.</summary>
    public void FadeReset()
    {
        Initialize();
        m_FadeFinishAct = null;
        m_TweenAlpha.Play(forward: true);
        m_TweenAlpha.ResetToBeginning();
        m_TweenAlpha.Enabled = false;
    }

    public void FadeOutTexture(Action? onFinish) => Fade(forward: true, onFinish);

    public void FadeInTexture(Action? onFinish) => Fade(forward: false, onFinish);

    void Fade(bool forward, Action? onFinish)
    {
        Initialize();
        m_FadeFinishAct = onFinish;
        RoutineUtils.CallWaitForTwoFrame(() =>
        {
            m_TweenAlpha.Play(forward);
            m_TweenAlpha.ResetToBeginning();
        });
    }

    protected override void OnWake() => Initialize();

    void Initialize()
    {
        if (m_IsAwake) return;
        m_IsAwake = true;
        m_DefaultFadeTime = m_TweenAlpha.Duration;
        m_TweenAlpha.Finished.Add(OnFaded);
        GetComponent<Camera>()!.BeforeRender += OnScreenDrawn;
    }

    void OnFaded()
    {
        var finished = m_FadeFinishAct;
        m_FadeFinishAct = null;
        finished.Call();
    }

    void OnScreenDrawn()
    {
        if (!m_IsCapture) return;
        m_IsCapture = false;
        m_Texture = Screen.Capture(m_Texture);
        m_UITexture.Texture = m_Texture;
        var captured = m_CapAct;
        m_CapAct = null;
        captured.Call();
    }

    protected override void OnDestroyed()
    {
        DestroyCapture();
        (m_CapAct, m_FadeFinishAct) = (null, null);
    }
}
