/*
 * Supplies the list base with the open courses of the selected race and fills the entries from
 * course data. A click on an entry sends its id to NotifySelect, while a click on its detail
 * button hands that entry's data to a dialog held by m_CourseDetailDialog.
 */
namespace Velda;

/// <summary>The open courses of a race, the latest on top.</summary>
public class StageSelectCourseMenu : StageSelectListMenu
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Course/CourseMenu.blueprint";

    readonly LazyDialog<CourseDetailDialog> m_CourseDetailDialog = new(CourseDetailDialog.DefaultBlueprintPath);

    protected override string Heading => Selection.RaceData?.RaceName ?? "";
    protected override List<uint> ReadList => Marks.m_CourseReadList;

    protected override IEnumerable<uint> ListIds() =>
        from course in MngQuestData.CourseDataList
        where course.RaceId == Selection.RaceId && course.IsOpen
        orderby course.SortPriority descending
        select course.CourseId;

    protected override void Setup(StageSelectMenuItem entry, uint id)
    {
        // The blueprint must build its scroll from StageSelectCourseMenuItem entries; with another
        // entry type this cast throws as soon as the list is filled.
        var item = (StageSelectCourseMenuItem)entry;
        (item.NotifyClick, item.NotifyClickDetail) = (OnClickItem, OnClickItemDetail);
        item.Setup(MngQuestData.GetCourseData(id), isHideScroungeIcon: false);
    }

    void OnClickItem(StageSelectCourseMenuItem item) => NotifySelect(item.EntryId);

    void OnClickItemDetail(StageSelectCourseMenuItem item) => m_CourseDetailDialog.Use(this, dialog => dialog.Open(item.Data));
}
