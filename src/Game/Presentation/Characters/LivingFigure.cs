namespace Velda;

/// <summary>A character from the thighs up who breathes, blinks, speaks, looks after the pointer and changes faces.</summary>
public class LivingFigure : SceneComponent
{
    const string ShaderName = "Living Figure";
    const string Everyday = "base", Unwell = "pain", Sleeping = "sleep", Merry = "joy";

    const float Turn = MathF.PI * 2f;
    const float BreathSeconds = 3.8f, Breath = 0.0035f;
    const float WindSpeed = 1.9f, GustSpeed = 0.7f, Wind = 0.0085f;

    /// <summary>How far the head follows the pointer, and how quickly.</summary>
    const float Look = 0.0045f, Lean = 0.011f, LookPace = 3f;

    /// <summary>The head's own small movements.</summary>
    const float Idle = 0.35f;

    const float ShortestGaze = 2.2f, LongestGaze = 6f, BlinkSeconds = 0.15f;
    const float WordPace = 17f;

    /// <summary>Seconds for which a face stays, and in which it comes and goes.</summary>
    const float FaceSeconds = 7f, FadeSeconds = 0.16f;

    [SceneField] PictureWidget m_Picture = null!;

    readonly Material m_Material = new(ShaderName);
    readonly SerialDisposable m_FaceLoad = new();
    uint m_CharaId;
    string m_RestingFace = Everyday;

    /// <summary>None before the figure is there.</summary>
    string m_Face = "";
    Texture? m_NextFace;
    bool m_IsFaceLeaving;
    float m_FaceShare, m_FaceRest;

    float m_Time, m_NextBlink = ShortestGaze, m_Nod;
    Vector2 m_Gaze;

    /// <summary>The lips move.</summary>
    public bool IsSpeaking { get; set; }

    bool HasShutEyes => m_Face is Sleeping or Merry;

    /// <param name="onShown">Called when the whole figure is there.</param>
    public void Show(uint charaId, bool isUnwell, Action onShown)
    {
        m_CharaId = charaId;
        m_RestingFace = isUnwell ? Unwell : Everyday;
        new MultiTask
        {
            ended => Load("", m_Picture.SetTexture, ended),
            ended => Load("_sway", texture => m_Material.SetTexture("_Sway", texture), ended),
            ended => Load("_life", texture => m_Material.SetTexture("_Life", texture), ended),
        }.Play(() =>
        {
            m_Picture.Material = m_Material;
            m_Picture.UvRect = new Rect(0f, 0f, 1f, 1f);
            m_Face = "";
            SetFace(m_RestingFace);
            onShown();
        });

        void Load(string part, Action<Texture?> use, Action ended) => TextureLoader.LoadAdvCharaTexture(charaId + part, texture =>
        {
            use(texture);
            ended();
        }).AddTo(this);
    }

    /// <summary>Another face for a while.</summary>
    /// <param name="name">As the stories call it; empty for the everyday face.</param>
    public void SetFace(string name)
    {
        m_FaceRest = FaceSeconds;
        if (name is "" or Everyday) name = m_RestingFace;
        if (m_CharaId == 0 || name == m_Face) return;
        m_Face = name;
        if (name == Everyday) Change(null);
        else m_FaceLoad.Disposable = TextureLoader.LoadAdvCharaTexture($"{m_CharaId}_{name}", Change);

        void Change(Texture? face) => (m_NextFace, m_IsFaceLeaving) = (face, true);
    }

    /// <summary>The figure feels the player's tap.</summary>
    public void Nod() => m_Nod = 1f;

    protected override void OnDestroyed() => m_FaceLoad.Dispose();

    protected override void OnUpdate()
    {
        var seconds = Clock.Delta;
        m_Time += seconds;
        ChangeFace(seconds);
        m_Material.SetVector("_Mood", new Vector4(m_FaceShare, GetLids(), GetMouth(), 0f));
        m_Material.SetVector("_Pose", GetPose(seconds));
        m_Material.SetVector("_Wind", new Vector4(m_Time * WindSpeed % Turn, m_Time * GustSpeed % Turn, Wind * (0.8f + 0.2f * MathF.Sin(m_Time * 0.37f)), 0f));
    }

    /// <summary>One face goes before the next one comes.</summary>
    void ChangeFace(float seconds)
    {
        m_FaceRest -= seconds;
        if (m_FaceRest < 0f && m_Face != m_RestingFace) SetFace(m_RestingFace);
        if (m_IsFaceLeaving && m_FaceShare <= 0f)
        {
            m_Material.SetTexture("_Face", m_NextFace);
            m_IsFaceLeaving = false;
        }
        var isShown = !m_IsFaceLeaving && m_Material.GetTexture("_Face") != null;
        m_FaceShare = Math.Clamp(m_FaceShare + (isShown ? seconds : -seconds) / FadeSeconds, 0f, 1f);
    }

    float GetLids()
    {
        var since = m_Time - m_NextBlink;
        if (since > BlinkSeconds) m_NextBlink = m_Time + RandomUtils.Range(ShortestGaze, LongestGaze);
        return since < 0f || HasShutEyes ? 0f : MathF.Min(1f, 3f * MathF.Sin(since / BlinkSeconds * MathF.PI));
    }

    /// <summary>Syllables of unlike length.</summary>
    float GetMouth() => IsSpeaking ? Math.Clamp(2f * MathF.Sin(m_Time * WordPace) + MathF.Sin(m_Time * WordPace * 0.43f), 0f, 1f) : 0f;

    Vector4 GetPose(float seconds)
    {
        var idle = new Vector2(MathF.Sin(m_Time * 0.61f), MathF.Sin(m_Time * 0.83f)) * Idle;
        m_Gaze += (PointerLean.Now + idle - m_Gaze) * MathF.Min(1f, LookPace * seconds);
        m_Nod = MathF.Max(0f, m_Nod - seconds * 2.2f);
        var nod = MathF.Sin(m_Nod * MathF.PI) * Look;
        return new Vector4(m_Gaze.X * Look, nod - m_Gaze.Y * Look * 0.7f, m_Gaze.X * Lean, MathF.Sin(m_Time * Turn / BreathSeconds) * Breath);
    }
}
