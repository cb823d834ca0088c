/*
 * Holds three small trials, each of which puts its buttons up in SetUp. The notification trial
 * keeps its state in m_StartTime: Schedule sets it, DoUpdate counts from it until the delay has
 * passed, and Cancel clears it. The save trial writes sample values to a file of its own and logs
 * a few of the player's values.
 */
namespace Velda.DebugCheck;

/// <summary>Schedules a notification after a typed number of seconds, and counts towards it.</summary>
public class LocalNotifyTest : DeskScene
{
    const int NotificationKey = 1;

    [SceneField] TextField m_input = null!;
    [SceneField] Label m_info = null!;
    /// <summary>
    /// Null while no countdown runs, otherwise the real time at which it was scheduled.
    /// </summary>
    double? m_StartTime;

    protected override void SetUp()
    {
        m_input.Value = "10";
        Buttons.Add("Send", Schedule);
        Buttons.Add("Cancel", Cancel);
    }

    protected override void DoUpdate()
    {
        // The field is parsed at each update, so the count follows a number edited on the way, and
        // rests while the text is no number.
        if (m_StartTime is not { } start || !int.TryParse(m_input.Value, out var delay)) return;
        if (Clock.RealNow - start >= delay) m_StartTime = null;
        // The time is capped, so the last update shows the full delay: 10.02 seconds of 10 read as
        // "10.0 / 10".
        ShowTime(Math.Min(Clock.RealNow - start, delay));
    }

    void Schedule()
    {
        if (!int.TryParse(m_input.Value, out var delay))
        {
            Log.Info($"\"{m_input.Value}\" is no number of seconds");
            return;
        }
        // Withdraws an earlier notification of the same key. It must come before the start time is
        // set, because it clears that too.
        Cancel();
        m_StartTime = Clock.RealNow;
        LocalNotification.Send(delay, NotificationKey, "title", "ticker", "message");
    }

    void Cancel()
    {
        LocalNotification.Cancel(NotificationKey);
        m_StartTime = null;
        ShowTime(0);
    }

    void ShowTime(double seconds) => m_info.Text = $"{seconds:0.0} / {m_input.Value}";
}

/// <summary>Opens a page in the game's web dialog.</summary>
public class WebviewTest : DeskScene
{
    protected override void SetUp() => Buttons.Add("Load", static () => Dialog.OpenKiyaku(null));
}

/// <summary>Writes a save file of its own, and reads from the player's.</summary>
public class SavedataTest : DeskScene
{
    public class TestData
    {
        public int a = 1;
        public string b = "aaaaaa";
        public float c = 0.5f;
        public int[] d = [5];
        public List<int> e = [10];
        public JsonManager.SerializeDictionary<int, string> ii = new(new() { [20] = "dddddd" });
    }

    protected override void SetUp()
    {
        Buttons.Add("Save", static () =>
        {
            var data = new TestData();
            SaveData.Save(data, "Test.data", isEncode: true, isEncrypt: true);
            Log.Info($"{JsonManager.ToJson(data)}");
        });
        Buttons.Add("Read", static () =>
        {
            var saves = SaveDataManager.Instance;
            Log.Info(saves.UserSaveData.m_Uuid);
            Log.Info($"{saves.OptionSaveData.m_VolumeBGM}:{saves.OptionSaveData.m_VolumeSE}");
        });
    }
}
