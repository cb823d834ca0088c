/*
 * Lists the open races of the selected stage and quest rank, and defines the entry that shows one.
 * The menu passes NotifySelect to each entry, whose button calls it with the race id.
 */
namespace Velda;

/// <summary>The open races of a stage at a difficulty, the latest on top.</summary>
public class StageSelectRaceMenu : StageSelectListMenu
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Race/RaceMenu.blueprint";

    protected override string Heading => Selection.StageData?.StageCupName ?? "";
    protected override List<uint> ReadList => Marks.m_RaceReadList;

    protected override IEnumerable<uint> ListIds() =>
        from race in MngQuestData.RaceDataList
        where race.ParentStageId == Selection.StageId && race.QuestRank == Selection.QuestRank && race.IsOpen
        orderby race.SortPriority descending
        select race.RaceId;

    /// <summary>
    /// Needs a blueprint with StageSelectRaceMenuItem entries and race data for the id, as neither
    /// is checked here.
    /// </summary>
    protected override void Setup(StageSelectMenuItem entry, uint id) =>
        ((StageSelectRaceMenuItem)entry).Setup(MngQuestData.GetRaceData(id)!, NotifySelect);
}

/// <summary>A race in the list.</summary>
public class StageSelectRaceMenuItem : StageSelectMenuItem
{
    [SceneField] Label m_RaceName = null!;
    [SceneField] Label m_RaceNumber = null!;

    RaceDataWithMst m_Data = null!;
    Action<uint>? m_NotifyClick;

    public override uint EntryId => m_Data.RaceId;

    public void Setup(RaceDataWithMst data, Action<uint> onClick)
    {
        (m_Data, m_NotifyClick) = (data, onClick);
        m_RaceName.SetText(data.RaceName);
        // Without a stage number the stage's id takes its place: stage id 12 and race number 3
        // then give "12-3".
        m_RaceNumber.SetText($"{StageMstTable.FindRow(data.ParentStageId)?.StageNumber ?? $"{data.ParentStageId}"}-{data.RaceNumber}");
        ShowPictures(data.CourseDataList.MaxBy(static course => course.CourseId),
            (data.RaceImageAtlasName, data.RaceImageSpriteName), (data.SymbolImageAtlasName, data.SymbolImageSpriteName));
        // EntryId reads m_Data, so the data must be stored before the wishes are filtered by it.
        ShowStatus(data.QuestStatus, MngCharaRequestData.CharaRequestDataList.Where(wish => wish.RaceId == EntryId));
    }

    /// <summary>
    /// The handler reads the fields at the time of the click, so Setup can give the entry another
    /// race without registering again.
    /// </summary>
    protected override void OnWake() => Button.OnClick(() => m_NotifyClick?.Invoke(EntryId));
}
