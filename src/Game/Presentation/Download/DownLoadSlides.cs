/*
 * Builds a slide for each row of the tutorial texture table, side by side in a scroll view, and
 * keeps pictures only for the centred slide and its neighbours, counted in a ring. Arrows and
 * timer go through ChangeIndex, which asks the scroll view to centre a slide. Once one is centred,
 * OnCentered takes over its index, restarts the timer and lets ShowNear exchange the pictures.
 * Slides exist only after Load.
 */
using System.Globalization;

namespace Velda;

/// <summary>Pictures of the slayers to leaf through while the first download runs. A tap lets them speak.</summary>
/// <remarks>Only the pictures in sight and next to it are in memory.</remarks>
public class DownLoadSlides : SceneComponent
{
    /// <summary>Seconds until the next slide comes by itself.</summary>
    const float CHANGE_DL_BG_SEC = 10f;
    const string BG_TEXTURE = "DlTextures_Bg";

    /// <summary>
    /// Slide 0 speaks CV1001_EP00000001_0000, and slide 23 has the last voice. A name that the enum
    /// lacks makes Enum.Parse throw while the class is initialised.
    /// </summary>
    static readonly SoundDataKey[] m_VoiceList =
        [.. Enumerable.Range(1001, 24).Select(static number => Enum.Parse<SoundDataKey>($"CV{number}_EP00000001_0000"))];

    readonly List<PictureWidget> m_DlUITextures = [];
    /// <summary>
    /// Keyed by slide index. An entry is made when the load is requested, so a key does not prove
    /// that the texture has arrived.
    /// </summary>
    readonly Dictionary<int, IDisposable> m_Pictures = [];
    [SceneField] PictureWidget m_DownLoadUiBg = null!;
    [SceneField] UIButtonEvent m_LeftArrowBtn = null!;
    [SceneField] UIButtonEvent m_RightArrowBtn = null!;
    [SceneField] PictureWidget m_DlUIBlueprint = null!;
    [SceneField] CenterOnChild m_DlUIScrollCnterOnChild = null!;
    [SceneField] ScrollView m_ScrollView = null!;
    int m_CurrentIndex;
    float m_Timer;
    bool m_isLoaded;

    protected override void OnWake()
    {
        m_LeftArrowBtn.OnClick(() => ChangeIndex(-1));
        m_RightArrowBtn.OnClick(() => ChangeIndex(1));
        m_DlUIScrollCnterOnChild.Centered += OnCentered;
        m_DlUIBlueprint.SetActive(false);
    }

    /// <summary>Calls back when there is something to see; a picture that cannot be had keeps nobody waiting.</summary>
    public void Load(Action ended)
    {
        if (m_isLoaded)
        {
            ended();
            return;
        }
        m_isLoaded = true;
        TextureLoader.LoadDlUITexture(BG_TEXTURE, texture => m_DownLoadUiBg.Texture = texture).AddTo(this);
        var count = TutorialLoadTextureMstTable.Instance is { } table ? table.Count : 0;
        for (var i = 0; i < count; i++) m_DlUITextures.Add(CreateSlide(i));
        if (count > 0) ShowNear(0, ended);
        else ended();
    }

    PictureWidget CreateSlide(int index)
    {
        var slide = SceneNodeUtils.InstantiateWithoutCloneFitParent(m_DlUIBlueprint.Node, m_DlUIScrollCnterOnChild.Transform);
        // OnCentered parses this name to learn which slide it got, so it must stay a plain number:
        // 7 becomes "0007" and reads back as 7.
        slide.Name = index.ToString("D4");
        slide.Transform.LocalPosition = new Vector3(m_DlUIBlueprint.Width * index, 0f, 0f);
        slide.SetActive(true);
        slide.GetComponent<UIButtonEvent>().OnClick(() => Speak(index));
        return slide.GetComponent<PictureWidget>()!;
    }

    static void Speak(int index)
    {
        if (index >= m_VoiceList.Length || m_VoiceList[index].IsPlaying()) return;
        MwSoundManager.StopAllVoice();
        m_VoiceList[index].Play();
    }

    void OnCentered(SceneNode? slide)
    {
        if (slide == null) return;
        m_CurrentIndex = int.Parse(slide.Name, CultureInfo.InvariantCulture);
        m_Timer = 0f;
        ShowNear(m_CurrentIndex, null);
    }

    void ChangeIndex(int step)
    {
        if (m_DlUITextures.Count == 0) return;
        // Adding the count keeps the remainder from going negative: with 5 slides, one step back
        // from 0 gives (0 - 1 + 5) % 5 = 4.
        m_CurrentIndex = (m_CurrentIndex + step + m_DlUITextures.Count) % m_DlUITextures.Count;
        m_DlUIScrollCnterOnChild.CenterOn(m_DlUITextures[m_CurrentIndex].Transform);
    }

    void ShowNear(int index, Action? onShown)
    {
        foreach (var far in m_Pictures.Keys.Where(slide => Distance(slide, index) > 1).ToList())
        {
            m_Pictures.Remove(far, out var load);
            load!.Dispose();
            m_DlUITextures[far].ReleaseTexture();
        }
        for (var slide = index - 1; slide <= index + 1; slide++)
            Show((slide + m_DlUITextures.Count) % m_DlUITextures.Count, slide == index ? onShown : null);
    }

    int Distance(int one, int other)
    {
        // Takes the shorter way round the ring: of 10 slides, 0 and 9 are Min(9, 10 - 9) = 1
        // apart, so they count as neighbours.
        var distance = Math.Abs(one - other);
        return Math.Min(distance, m_DlUITextures.Count - distance);
    }

    void Show(int slide, Action? onShown)
    {
        if (m_Pictures.ContainsKey(slide)) return;
        var name = TutorialLoadTextureMstTable.Instance!.ElementAt(slide).TextureName;
        m_Pictures[slide] = TextureLoader.LoadDlUITexture(name, texture =>
        {
            m_DlUITextures[slide].Texture = texture;
            onShown.Call();
        });
    }

    protected override void OnUpdate()
    {
        // A movie sets the wait back to zero, while dragging merely holds it where it is.
        if (MovieUIRoot.IsMovie) m_Timer = 0f;
        else if (!m_ScrollView.IsDragging) m_Timer += Clock.Delta;
        if (m_Timer >= CHANGE_DL_BG_SEC) ChangeIndex(1);
    }

    protected override void OnDestroyed()
    {
        foreach (var load in m_Pictures.Values) load.Dispose();
        m_Pictures.Clear();
    }
}
