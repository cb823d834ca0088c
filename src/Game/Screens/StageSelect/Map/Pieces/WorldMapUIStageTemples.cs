/*
 * Passes state and label calls on to the markers of the listed temples, so a script can treat them
 * as one stage. Open plays this object's own clip, whose events pan over the map, visit the
 * temples in turn and finally light them. m_FocusQueue carries the order of visits from Open to
 * PlayFocusStage.
 */
namespace Velda;

/// <summary>Stands for all temples in a script, without a stage of its own, and plays their joint opening.</summary>
public class WorldMapUIStageTemples : WorldMapUIStage
{
    [SceneField] uint[] m_TempleStageIdList = [];
    [SceneField] Vector2 m_PanBeginPosition;
    [SceneField] Vector2 m_PanEndPosition;
    [SceneField] float m_PanDuration = 6f;
    [SceneField] float m_PanScale = 0.25f;
    [SceneField] float m_FocusScale = 0.675f;

    Queue<uint> m_FocusQueue = [];

    WorldMapUIMap Map => World.Map;

    /// <summary>
    /// The base version is left out, so no pictures, status or wishes are set here.
    /// </summary>
    public override void Create(WorldMapStageMst row, QUEST_RANK questRank, Action onComplete)
    {
        StageId = row.StageId;
        SetOff(onComplete);
    }

    public override void SetOff(Action? onComplete) => Dispatch(static (temple, ended) => temple.SetOff(ended), onComplete);

    /// <summary>Their labels wait for the script.</summary>
    public override void SetOn(Action? onComplete)
    {
        // Lighting comes first because it shows the labels, which the next two calls hide again.
        Dispatch(static (temple, ended) => temple.SetOn(ended), onComplete);
        DisplayNameplate(false, immediately: true, null);
        DisplayStatusTag(false, immediately: true, null);
    }

    public override void Open(Action? onComplete)
    {
        // Refilled at each opening, so a replay starts again from the first temple.
        m_FocusQueue = new(m_TempleStageIdList);
        m_Animation.Play("Open", onComplete);
    }

    public override void DisplayNameplate(bool displays, bool immediately, Action? onComplete) =>
        Dispatch((temple, ended) => temple.DisplayNameplate(displays, immediately, ended), onComplete);

    public override void DisplayStatusTag(bool displays, bool immediately, Action? onComplete) =>
        Dispatch((temple, ended) => temple.DisplayStatusTag(displays, immediately, ended), onComplete);

    /// <summary>
    /// Ids whose stage has no marker are skipped, and onComplete waits for the remaining temples.
    /// </summary>
    void Dispatch(Action<WorldMapUIStage, Action> job, Action? onComplete) =>
        MultiTask.Play(m_TempleStageIdList.Select(World.GetStage).NotNull().SelectTask(temple => ended => job(temple, ended)), onComplete);

    // The rest is called by the opening's clip.

    protected override void PlayOpenSE() => SoundDataKey.SE0116.Play();

    void PlayEarthQuake() => Map.PlayMapAnimation(WorldMapUIMap.Animation.Earthquake_Temples_Open, null);

    void PlayPan()
    {
        // Zoom and start position are set with a duration of 0, so only the pan itself is seen as
        // movement.
        Map.ZoomTo(m_PanScale, null, 0f, null);
        World.DisplayNameplate(false, immediately: true);
        Map.Focus(m_PanBeginPosition, 0f, null);
        Map.Pan(m_PanEndPosition, m_PanDuration, null);
    }

    void PlayFocusStage()
    {
        Map.ZoomTo(m_FocusScale, null, 0f, null);
        // Each call takes the next temple: with 11 and 12 listed, the third call passes 0.
        Map.Focus(m_FocusQueue.TryDequeue(out var next) ? next : 0, 0f, null);
    }

    void PlaySetOn()
    {
        Map.Focus(m_TempleStageIdList.FirstOrDefault(), 0f, null);
        World.DisplayNameplate(true, immediately: true);
        // Comes after the nameplates are turned on, since SetOn leaves those of the temples hidden
        // for the script to show.
        SetOn(null);
    }
}
