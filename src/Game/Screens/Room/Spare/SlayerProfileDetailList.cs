/*
 * Fills a scrolling list with the current slayer's profile entries and tweens it in and out,
 * passing selections on only while it is fully shown.
 */
namespace Velda;

/// <summary>The entries of a profile as a list that scrolls, for profiles that outgrow the sheet.</summary>
public class SlayerProfileDetailList : SceneComponent
{
    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] MenuTween mTween = null!;

    bool m_takesInput;

    public void Setup(Action<ProfileEntry, Vector3> onSelectLockedProfile, Action? ended)
    {
        var entries = ProfileEntry.AllOf(SlayerRoomDataManager.CurrentCharaID);
        mScrollUI.mInitializedItem = row => row.mValue.Set(entries[row.mIndex], (entry, place) =>
        {
            // Rows are bound in Setup, before the list is shown, so the flag is read when a row
            // reports, not when it is bound.
            if (m_takesInput) onSelectLockedProfile(entry, place);
        });
        mScrollUI.ClearAndCreate(entries.Count, ended);
    }

    public void Show(Action? ended) => mTween.Show(() =>
    {
        m_takesInput = true;
        ended.Call();
    });

    public void Hide(Action? ended)
    {
        m_takesInput = false;
        mTween.Hide(ended);
    }

    public class ScrollUI : MultilineScrollUI<SlayerProfileDetail>;
}
