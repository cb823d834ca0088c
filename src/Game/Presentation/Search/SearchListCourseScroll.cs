/*
 * Turns found course ids into a short list, with a text in its place when nothing remains. Each
 * call builds the list anew, and its entries report taps through the caller's actions.
 */
namespace Velda;

/// <summary>The first few courses on which something is found.</summary>
public class SearchListCourseScroll : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<StageSelectCourseMenuItem>;

    [SceneField] Label m_NothingLabel = null!;
    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] int mListLimit = 10;

    public void CreateScrollItem(
        SearchListUI.SearchType searchType, uint[] ids, Action? onComplete, Action<uint> onClick, Action<CourseDataWithMst> onClickDetail)
    {
        // Ids without course data drop out before the limit counts: with a limit of 10, 15 ids of
        // which 3 are unknown still fill 10 entries.
        CourseDataWithMst[] courses = [.. ids.Select(MngQuestData.GetCourseData).OfType<CourseDataWithMst>().Take(mListLimit)];
        var isEnemy = searchType == SearchListUI.SearchType.Enemy;
        m_NothingLabel.SetText(isEnemy ? SystemTextKey.SearchUI_NotOpenQuest : SystemTextKey.SearchUI_NotGetRace);
        m_NothingLabel.SetActive(courses.Length == 0);
        // Set before the entries are created, since it fills each by its index in courses.
        mScrollUI.mInitializedItem = data =>
        {
            var course = courses[data.mIndex];
            data.mValue.Setup(course, isHideScroungeIcon: true);
            data.mValue.NotifyClick = _ => onClick(course.CourseId);
            data.mValue.NotifyClickDetail = _ => onClickDetail(course);
        };
        mScrollUI.ClearAndCreate(courses.Length, onComplete);
    }
}
