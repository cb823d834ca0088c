/*
 * Builds a scroll list from the ids of a subclass and brings unseen entries in with an effect.
 * Show creates the entries, holds the new ones back and then slides the menu in; PlayOpening must
 * follow to reveal them and store them as seen. The two share m_NewEntries, which
 * HoldBackNewEntries fills and MarkAsSeen empties, so a second PlayOpening completes at once.
 * NotifySelect and RequestOpenCharaRequestDialog have to be set before Show, because entries
 * receive them while they are filled.
 */
namespace Velda;

/// <summary>A list of races or courses below a heading and the stage's fame. It remembers which entries the player has seen.</summary>
public abstract class StageSelectListMenu : SceneComponent
{
    /// <summary>Seconds in which the list makes room for its new entries.</summary>
    const float RoomTime = 0.75f;

    public class Scroll : MultilineScrollUI<StageSelectMenuItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] Label m_Heading = null!;
    [SceneField] StageSelectFameIcon m_FameIcon = null!;
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    uint[] m_Ids = [];
    StageSelectMenuItem[] m_NewEntries = [];

    public Action<uint> NotifySelect { get; set; } = null!;
    public Action RequestOpenCharaRequestDialog { get; set; } = null!;

    bool HasNewEntries => m_NewEntries.Length > 0;

    protected static StageSelectSceneData Selection => StageSelectSceneData.Instance;
    protected static CloudQuestSaveData Marks => SaveDataManager.Instance.QuestSaveData.m_CloudData!;

    protected abstract string Heading { get; }

    /// <summary>The ids that have been announced.</summary>
    protected abstract List<uint> ReadList { get; }

    /// <summary>New entries wait out of sight, above the others, for <see cref="PlayOpening"/>.</summary>
    public void Show(bool isForward, Action onComplete)
    {
        Node.SetActive(true);
        // The ids are fixed before the scroll is created, since its callback looks up each entry's
        // id by index in this array.
        m_Ids = [.. ListIds()];
        m_Heading.SetText(Heading);
        m_FameIcon.Setup(Selection.StageData);
        m_MenuTweenManager.WaitToShow();
        new SingleTask
        {
            ended => m_Scroll.ClearAndCreate(m_Ids.Length, ended),
            RoutineUtils.CallWaitForOneFrame,
            HoldBackNewEntries,
            ended => m_MenuTweenManager.Show(isForward, ended),
        }.Play(onComplete);
    }

    public void Hide(bool isForward, Action onComplete) => m_MenuTweenManager.Hide(isForward, () =>
    {
        Node.SetActive(false);
        onComplete();
    });

    public void PlayOpening(Action onComplete)
    {
        if (!HasNewEntries)
        {
            onComplete();
            return;
        }
        // Takes back the shift made in HoldBackNewEntries: with two new entries the list was moved
        // by 2 and now springs by -2.
        m_Scroll.SpringRelativeItemY(-m_NewEntries.Length);
        new SingleTask
        {
            ended => RoutineUtils.CallWaitForSeconds(this, RoomTime, ended),
            static () => SoundDataKey.SE0114.Play(),
            ended => ForNewEntries(static entry => entry.PlayOpenAnimation, ended),
            MarkAsSeen,
        }.Play(onComplete);
    }

    /// <summary>
    /// Searches only the entries the scroll holds, and gives null when none has the id.
    /// </summary>
    public UIButtonEvent? FindButton(uint id) =>
        m_Scroll.List.FirstOrDefault(entry => entry.EntryId == id) is { } entry ? entry.Button : null;

    /// <summary>From the top to the bottom.</summary>
    protected abstract IEnumerable<uint> ListIds();

    protected abstract void Setup(StageSelectMenuItem entry, uint id);

    protected override void OnWake() => m_Scroll.mInitializedItem = data =>
    {
        data.mValue.RequestOpenCharaRequestDialog = RequestOpenCharaRequestDialog;
        Setup(data.mValue, m_Ids[data.mIndex]);
    };

    void HoldBackNewEntries(Action onComplete)
    {
        // Nothing counts as new until the tutorial has ended. The result is copied to an array, so
        // the later steps work on the same entries even when their state changes.
        m_NewEntries = [.. m_Scroll.List.Where(entry =>
            MngTutorialData.IsEnd && entry.IsRunning && entry.QuestStatus == QUEST_STATUS.NEW_RACE && !ReadList.Contains(entry.EntryId))];
        // The scroll view would otherwise be free to pull the shifted list back to its bounds;
        // MarkAsSeen turns the restriction on again.
        m_Scroll.UIScrollView!.RestrictsWithinPanel = !HasNewEntries;
        new SingleTask
        {
            ended => ForNewEntries(static entry => entry.PrepareOpenAnimation, ended),
            ended => ForNewEntries(static entry => entry.WaitOpenAnimation, ended),
            () => m_Scroll.MoveRelativeItemY(m_NewEntries.Length),
        }.Play(onComplete);
    }

    void ForNewEntries(Func<StageSelectMenuItem, Action<Action>> step, Action onComplete) =>
        MultiTask.Play(m_NewEntries.Select(step), onComplete);

    void MarkAsSeen()
    {
        m_NewEntries = [];
        m_Scroll.UIScrollView!.RestrictsWithinPanel = true;
        // Adds every listed id not yet read, not just those that played an effect: ids 5, 4, 3
        // with 3 already read add 5 and 4. The spread finishes reading ReadList before AddRange
        // changes it.
        ReadList.AddRange([.. m_Ids.Except(ReadList)]);
        SaveDataManager.Instance.QuestSaveData.Save();
    }
}
