namespace Velda;

/// <summary>The kinds of screens on which characters speak.</summary>
public enum SCENE_TYPE
{
    NONE = -1,
    HOME = 0,
    SLAYER_ROOM = 1,
    WORK_SHOP = 2,
    ITEM_SHOP_NORMAL = 3,
    ITEM_SHOP_ON_SALE = 4,
    ITEM_SHOP_NEW = 5,
    ITEM_SHOP_LIMITED = 6,
}

public enum SERIF_TIME_ZONE
{
    NONE = -1,
    MORNING = 0,
    NOON = 1,
    NIGHT = 2,
    LATE_NIGHT = 3,
    NUM = 4,
}

/// <summary>When a part of the day begins.</summary>
public class SerifBeginTime
{
    [SceneField("timeZone")] public SERIF_TIME_ZONE TimeZone { get; set; } = SERIF_TIME_ZONE.NONE;
    [SceneField("hour")] public int Hour { get; set; }
    [SceneField("minute")] public int Minute { get; set; }

    public TimeSpan TimeOfDay => new(Math.Clamp(Hour, 0, 23), Math.Clamp(Minute, 0, 59), 0);
}

/// <summary>How characters speak: when, how often by themselves, and what they say at which time.</summary>
public class CharaSerifUIDataSheet : DataAsset
{
    const string Path = "DataSheet/CharaSerifUIDataSheet";

    static CharaSerifUIDataSheet? s_instance;

    [SceneField] int mDispRareSerifProb = 10;
    [SceneField] SerifBeginTime[] mSerifBeginTime = [];
    [SceneField] SCENE_TYPE[] mSerifAutoChange = [];

    public static CharaSerifUIDataSheet Instance
    {
        get
        {
            if (s_instance == null) s_instance = Assets.Load<CharaSerifUIDataSheet>(Path) ?? new CharaSerifUIDataSheet();
            return s_instance;
        }
    }

    /// <summary>Seconds after a line until the next one comes by itself.</summary>
    [SceneField("serifAutoChangeTime")] public float SerifAutoChangeTime { get; private set; } = 12f;

    /// <summary>Seconds after a line until a tap brings the next one; 0 means at once.</summary>
    [SceneField("serifEnableInputTime")] public float SerifEnableInputTime { get; private set; }

    // The groups of challenges from which on a character says more of itself.
    [SceneField("challegeGroupId1")] public uint ChallegeGroupId1 { get; private set; } = 2;
    [SceneField("challegeGroupId2")] public uint ChallegeGroupId2 { get; private set; } = 3;
    [SceneField("challegeGroupId3")] public uint ChallegeGroupId3 { get; private set; } = 4;

    /// <summary>Percent.</summary>
    public int DispRareSerifProb => Math.Clamp(mDispRareSerifProb, 1, 100);

    public SERIF_TIME_ZONE SerifTimeZone => GetTimeZone(DateTime.Now.TimeOfDay);

    public bool IsSerifAutoChange(SCENE_TYPE sceneType) => Array.IndexOf(mSerifAutoChange, sceneType) >= 0;

    /// <summary>None after midnight, when the late night begins later.</summary>
    public SERIF_TIME_ZONE GetTimeZone(TimeSpan time)
    {
        var morning = StartOf(SERIF_TIME_ZONE.MORNING);
        if (time >= StartOf(SERIF_TIME_ZONE.LATE_NIGHT) && time < morning) return SERIF_TIME_ZONE.LATE_NIGHT;
        if (time < morning) return SERIF_TIME_ZONE.NONE;
        if (time < StartOf(SERIF_TIME_ZONE.NOON)) return SERIF_TIME_ZONE.MORNING;
        return time < StartOf(SERIF_TIME_ZONE.NIGHT) ? SERIF_TIME_ZONE.NOON : SERIF_TIME_ZONE.NIGHT;
    }

    TimeSpan StartOf(SERIF_TIME_ZONE zone) => Array.Find(mSerifBeginTime, begin => begin.TimeZone == zone)?.TimeOfDay ?? default;
}
