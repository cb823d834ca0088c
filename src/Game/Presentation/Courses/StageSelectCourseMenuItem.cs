/*
 * Fills a list entry from one course and reports taps on it through NotifyClick and
 * NotifyClickDetail. Setup stores the course, then hands name, pictures, status and achievements
 * to helpers here and in the base class. The button handlers wired in OnWake read the callbacks at
 * the moment of the tap, so these may be set or replaced afterwards.
 */
namespace Velda;

/// <summary>A course in a list: what waits there, what it costs, and what the player has achieved on it.</summary>
public class StageSelectCourseMenuItem : StageSelectMenuItem
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Course/CourseMenuItem.blueprint";

    static readonly string[] s_places = ["0", "1", "2", "3"];

    [SceneField] SpriteWidget m_BackSprite = null!;
    [SceneField] Label m_CourseName = null!;
    [SceneField] Label m_CourseNameBoss = null!;
    [SceneField] SceneNode m_BossIcon = null!;
    [SceneField] SpriteWidget m_ClearRecord = null!;
    [SceneField] Label m_EnemyLv = null!;
    [SceneField] SpriteWidget m_RecommendAttribute = null!;
    [SceneField] Label m_StaminaCost = null!;
    [SceneField] SpriteWidget[] m_MissionLamp = [];
    [SceneField] UIButtonEvent m_DetailButton = null!;

    public Action<StageSelectCourseMenuItem>? NotifyClick { get; set; }
    public Action<StageSelectCourseMenuItem>? NotifyClickDetail { get; set; }

    public CourseDataWithMst Data { get; private set; } = null!;

    public override uint EntryId => Data.CourseId;

    public void Setup(CourseDataWithMst? data, bool isHideScroungeIcon)
    {
        // Without a course the entry keeps its former content and visibility.
        if (data == null) return;
        Data = data;
        SetActive(true);
        ShowName(data.CourseName, data.StayBoss);
        ShowPictures(data, (data.CourseImageAtlasName, data.CourseImageSpriteName),
            (data.SymbolImageAtlasName, data.SymbolImageSpriteName));
        // The filter is lazy and reads EntryId, hence Data, only when ShowStatus runs through it,
        // so Data must be assigned before.
        var wishes = MngCharaRequestData.CharaRequestDataList.Where(wish => wish.CourseId == EntryId);
        ShowStatus(data.QuestStatus, isHideScroungeIcon ? [] : wishes);
        ShowAchievements(data.RaceResult, data.RaceMission);
        m_EnemyLv.SetText(data.EnemyAverageLevel);
        m_RecommendAttribute.SetSpriteName(data.AdvAttributeType.ToSpriteName());
        m_StaminaCost.SetText(data.Cost);
        m_DetailButton.SetGrayoutInChildren(!MngTutorialData.IsEnd);
    }

    protected override void OnWake()
    {
        Button.OnClick(() => NotifyClick?.Invoke(this));
        // Asked anew on input, whereas the gray look is decided only in Setup.
        m_DetailButton.mAskIfCanInput = static () => MngTutorialData.IsEnd;
        m_DetailButton.OnClick(() => NotifyClickDetail?.Invoke(this));
    }

    void ShowName(string name, bool hasBoss)
    {
        ConvertUtils.ChangeSuffixName(m_BackSprite, "01", "02", firstTarget: !hasBoss);
        m_CourseName.Text = m_CourseNameBoss.Text = name;
        m_CourseName.SetActive(!hasBoss);
        m_CourseNameBoss.SetActive(hasBoss);
        m_BossIcon.SetActive(hasBoss);
    }

    void ShowAchievements(uint place, bool[] missions)
    {
        // Only places 1 to 3 have a medal. The leading "0" in s_places lets the place itself be
        // the index: place 2 picks "2". Any other place, such as 0, hides the sprite.
        var hasMedal = place is >= 1 and <= 3;
        m_ClearRecord.SetActive(hasMedal);
        if (hasMedal) ConvertUtils.ChangeSuffixName(m_ClearRecord, s_places, place);
        foreach (var (index, lamp) in m_MissionLamp.Index())
        {
            // Lamps beyond the course's missions are hidden. With two missions the lamp at index 2
            // goes dark, and ElementAtOrDefault gives false for it instead of throwing.
            lamp.SetActive(index < missions.Length);
            ConvertUtils.ChangeOnOffName(lamp, missions.ElementAtOrDefault(index));
        }
    }
}
