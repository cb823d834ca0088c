/*
 * Runs a panel of buttons, most of them wrapped by Once, which lets a single press through for the
 * life of the scene. Close hides the buttons and then calls back, and the rewards get Open as
 * their callback to show the buttons again.
 */
namespace TestScene;

/// <summary>A panel that gives way to an event's rewards. Its buttons work once a visit.</summary>
public class EventScreenTestScene : DeskScene
{
    const uint RankingEvent = 10000001;

    [SceneField] RewardUI Reward = null!;

    public bool IsActive { get; private set; }

    protected override bool NeedsPlayer => true;

    public static void NoEventDialog() => Dialog.CreateConfirmDialog(LocalTextKey.Confirm.ToText(),
        SystemTextKey.Event_Person_Ranking_Warning.ToText(),
        static () => SceneLoader.LoadScene(SceneName.StageSelect), isFade: true)?.Open();

    public void Open() => Buttons.SetActive(true);

    public void Close(Action? onClosed)
    {
        Buttons.SetActive(false);
        onClosed.Call();
    }

    protected override void SetUp()
    {
        Buttons.Add("Start GIFTEVENT", Once(() => Close(null)));
        Buttons.Add("Start RANKINGEVENT", Once(() => Close(null)));
        Buttons.Add("Start REWARD", Once(null));
        Buttons.Add("Dialog Test", Once(() => Close(() => Reward.Open(RankingEvent, Open))));
        Buttons.Add(nameof(NoEventDialog), NoEventDialog);
    }

    /// <summary>
    /// The wrapped buttons share IsActive, which is never set back: after a press on one of them,
    /// the others do nothing either. NoEventDialog isn't wrapped and keeps working.
    /// </summary>
    Action Once(Action? action) => () =>
    {
        if (!IsActive) action.Call();
        IsActive = true;
    };
}
