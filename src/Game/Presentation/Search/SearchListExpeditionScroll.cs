/*
 * Fills a scroll list with one row for each expedition id, or shows a label when there are none,
 * and hands touches on a row back to the caller with that row's id.
 */
namespace Velda;

/// <summary>The expeditions on which something is found.</summary>
public class SearchListExpeditionScroll : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<SearchListExpeditionScrollItem>;

    [SceneField] Label m_NothingLabel = null!;
    [SceneField] ScrollUI mScrollUI = new();

    public void CreateScrollItem(uint[] ids, Action? onComplete, Action<uint> onClick, Action<uint> onClickDetail)
    {
        m_NothingLabel.SetText(SystemTextKey.SearchUI_NotGetExpedition);
        m_NothingLabel.SetActive(ids.Length == 0);
        mScrollUI.mInitializedItem = data =>
        {
            // Read once here, so that both callbacks carry the id with which this row was filled.
            var id = ids[data.mIndex];
            data.mValue.SetItem(id, () => onClick(id), () => onClickDetail(id));
        };
        mScrollUI.ClearAndCreate(ids.Length, onComplete);
    }
}
