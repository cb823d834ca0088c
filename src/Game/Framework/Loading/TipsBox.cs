/*
 * Fills a panel with tips chosen for one kind of loading. StartTips filters and shuffles the table
 * and asks for the pictures; the first to arrive leads through NextTips to UpdateTips, which fills
 * and shows the panel. From then on a touch or the timer, both wired up in Prepare, calls NextTips
 * for a change. A tip's index in m_ShowTipsList is also its key in m_Textures, so EndTips must
 * drop the pictures before another start replaces the list.
 */
namespace Velda;

/// <summary>Shows tips with pictures while something large loads, another one every few seconds.</summary>
public class TipsBox : SceneComponent
{
    /// <summary>The pictures of this showing, by their place in the list.</summary>
    readonly Dictionary<int, Texture> m_Textures = [];

    readonly List<IDisposable> m_Loaders = [];
    [SceneField] UIButtonEvent m_TouchEvent = null!;
    [SceneField] PictureWidget m_TipsTile = null!;
    [SceneField] Label m_TipsTileLabel = null!;
    [SceneField] Label m_TipsComment = null!;
    List<TipsMst> m_ShowTipsList = [];
    Timer? m_Timer;
    int m_TipsShowPointer = -1;
    bool m_IsStart;

    /// <summary>A touch shows another tip.</summary>
    public static bool bTouchUpdate { get; set; }

    /// <summary>Time shows another tip.</summary>
    public static bool bTimerUpdate { get; set; } = true;

    protected override void OnWake()
    {
        Node.SetActive(false);
        Global.InitializeStream.Subscribe(_ => Prepare()).AddTo(this);
    }

    void Prepare()
    {
        m_TouchEvent.OnClick(() =>
        {
            if (bTouchUpdate) NextTips(-1);
        });
        m_Timer = Timer.CreateAtDuration(InternalConfigKey.TIPS_INTERVAL_TIME.ToIntOrDefault(0));
        m_Timer.mEnded += () =>
        {
            if (bTimerUpdate) NextTips(-1);
        };
    }

    protected override void OnUpdate()
    {
        // The timer is null until Prepare has run, and it counts only between StartTips and
        // EndTips.
        if (m_IsStart) m_Timer?.Update();
    }

    /// <summary>The panel appears with the first picture that arrives.</summary>
    public void StartTips(TIPS_DISP_TYPE tipsDispType)
    {
        if (m_IsStart || TipsMstTable.Instance is not { } table) return;
        m_IsStart = true;
        CancelLoads();
        m_TipsTileLabel.SetEmpty();
        m_TipsComment.SetEmpty();
        m_ShowTipsList = table.Where(tip => IsFor(tip, tipsDispType)).ToList().OrderByShuffle();
        for (var i = 0; i < m_ShowTipsList.Count; i++) LoadPicture(i);
    }

    /// <summary>
    /// A request for NONE lets any tip through. A HOME_RACE tip fits a request for HOME or RACE,
    /// but a HOME tip does not fit one for HOME_RACE.
    /// </summary>
    static bool IsFor(TipsMst tip, TIPS_DISP_TYPE type) =>
        type == TIPS_DISP_TYPE.NONE || tip.DispType == type
        || tip.DispType == TIPS_DISP_TYPE.HOME_RACE && type is TIPS_DISP_TYPE.HOME or TIPS_DISP_TYPE.RACE;

    void LoadPicture(int index) => m_Loaders.Add(TextureLoader.LoadTipsTexture(m_ShowTipsList[index].Image, texture =>
    {
        // A tip without its picture is never shown.
        if (texture == null) return;
        // Must be asked before the picture is stored: afterwards the count is at least 1 and the
        // panel would never open.
        var isFirst = m_Textures.Count == 0;
        m_Textures[index] = texture;
        if (isFirst) NextTips(index);
    }));

    /// <param name="index">-1 for any tip but the present one.</param>
    public void NextTips(int index)
    {
        if (!m_IsStart || m_ShowTipsList.Count == 0) return;
        if (index < 0)
        {
            index = Chance.Range(0, m_ShowTipsList.Count - 1);
            // Keeps the present tip from being drawn again: with the pointer at 2, a draw of 2
            // becomes 3.
            if (index == m_TipsShowPointer) index++;
        }
        m_TipsShowPointer = index;
        m_Timer?.Init();
        UpdateTips();
    }

    void UpdateTips()
    {
        // While the picture is missing the old tip stays up, although the pointer has already
        // moved on.
        if (m_Textures.GetValueOrDefault(m_TipsShowPointer) is not { } picture) return;
        var tip = m_ShowTipsList[m_TipsShowPointer];
        m_TipsComment.SetText(tip.Message);
        m_TipsTileLabel.SetText(tip.Title);
        m_TipsTile.SetTextureAndSnap(picture);
        m_TipsTile.Node.SetActive(true);
        Node.SetActive(true);
    }

    public void EndTips()
    {
        if (!m_IsStart) return;
        m_IsStart = false;
        Node.SetActive(false);
        // Loads end before the pictures go, or a late one could pass for a picture of the next
        // showing.
        CancelLoads();
        ReleasePictures();
    }

    void CancelLoads()
    {
        m_Loaders.ForEach(load => load.Dispose());
        m_Loaders.Clear();
    }

    void ReleasePictures()
    {
        m_Textures.Clear();
        m_TipsShowPointer = -1;
        m_TipsTile.ReleaseTexture();
    }

    protected override void OnDestroyed()
    {
        CancelLoads();
        ReleasePictures();
    }
}
