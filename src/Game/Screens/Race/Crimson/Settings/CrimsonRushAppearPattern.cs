namespace CrimsonRush;

/// <summary>All groups that a wave can be.</summary>
public sealed class CrimsonRushAppearPattern
{
    [SceneField] public CrimsonRushAppearSettings[] mAppearSettings = [];

    public CrimsonRushAppearSettings? Find(int id) => Array.Find(mAppearSettings, group => group.mID == id);
    public CrimsonRushAppearPattern Clone() => new() { mAppearSettings = Array.ConvertAll(mAppearSettings, group => group.DeepCopy()) };
    public CrimsonRushAppearSettings Add() => Entries.addElement(ref mAppearSettings, new());

    public CrimsonRushAppearSettings Copy(CrimsonRushAppearSettings source, string suffix = "") =>
        Entries.addElement(ref mAppearSettings, source.DeepCopy() with { mName = source.mName + suffix });
}

/// <summary>Crimsons that come together, and how long they stay.</summary>
public sealed record CrimsonRushAppearSettings
{
    [SceneField] public string mName = "新しい配置設定";
    [SceneField] public int mID, mHp = 10;
    [SceneField] public bool mIsBoss;
    [SceneField] public CrimsonRushAppearSetting[] mAppear = [];

    /// <summary>The last starts this much later than the first.</summary>
    [SceneField] public float mMaxDelayTime;

    /// <summary>They rest on each node for some turns, in each of which a boss strays that far.</summary>
    [SceneField] public float mIdleTurnTime, mIdleDistance;

    [SceneField] public int mIdleTurnNum = 3;

    public CrimsonRushAppearSettings DeepCopy() => this with { mAppear = Array.ConvertAll(mAppear, static slot => slot with { }) };
    public CrimsonRushAppearSetting Add() => Entries.addElement(ref mAppear, new());
    public CrimsonRushAppearSetting Copy(CrimsonRushAppearSetting source) => Entries.addElement(ref mAppear, source with { });
}

/// <summary>One crimson of a group.</summary>
public sealed record CrimsonRushAppearSetting
{
    [SceneField] public BasicCrimson.MoveType mMoveType = BasicCrimson.MoveType.Segment;

    /// <summary>Of its path.</summary>
    [SceneField] public int mID;

    /// <summary>Moves the whole path.</summary>
    [SceneField] public Vector3 mPosition;

    /// <summary>It may be a bomb; the others may be of gold.</summary>
    [SceneField] public bool mIsBombCrimson;
}
