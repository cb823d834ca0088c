namespace CrimsonRush;

/// <summary>Every number of the rush that can be tuned.</summary>
public class CrimsonRushSettings : DataAsset
{
    public const string resourcePath = "DataAssets/Settings/CrimsonRush/CrimsonRushSettings";

    /// <summary>Seconds that a combo lasts after a cut, and after the last cut of a wave.</summary>
    [SceneField] public float mComboDurationTime = 1f, mWaveComboDurationTime = 1.5f;

    [SceneField] public int mScoreNormal = 10, mScoreBomb = 10, mScoreGold = 100, mScoreBoss = 500, mScoreDef = 500;

    /// <summary>Points for each second that is left when the boss comes, and when it falls.</summary>
    [SceneField] public float mScoreCorrectAppearBoss = 100f, mScoreCorrectKillBoss = 100f;

    /// <summary>In percent.</summary>
    [SceneField] public int mProbSpawnBomb = 30, mProbSpawnGold = 15, mProbSpawnBoss = 50;

    [SceneField] public int mSpawnBossWave = 7;

    /// <summary>Damage to the boss for each unit of the world that the cutting segment is long.</summary>
    [SceneField] public int mCorrectBossDamage = 4;

    /// <summary>The gauge: its content, its use by the length of the trail, and the percent that come back in a second.</summary>
    [SceneField] public float mSlashEnergyMax = 32f, mSlashEnergyConsumeRate = 1f, mSlashEnergyRecoveryPer = 25f;

    /// <summary>A stroke that turns by this angle within twice this many points cuts only at its tip.</summary>
    [SceneField] public float mInvalidSlashAngle = 20f;

    [SceneField] public int mInvalidSlashVtxInterval = 3;
    [SceneField] public int mJudgeScoreMinVal_Good = 1000, mJudgeScoreMinVal_Great = 2000;

    /// <summary>Courses that cost more stamina than this pay more.</summary>
    [SceneField] public int mBaseStamina = 3;

    [SceneField] public float mScoreCorrectByStamina = 0.1f;
    [SceneField] public float mCharaMoveSpeed = 5f, mHitDistance = 1.5f, mBeginMoveCharaWait = 0.3f, mToNextTargetWait = 0.1f;
    [SceneField] public CrimsonRushSettingBossScale[] mBossCrimsonScale = [];

    /// <summary>The first is played.</summary>
    [SceneField] public CrimsonRushSettingTimeLine[] mTimeLines = [];

    [SceneField] public CrimsonMoveParameter mMoveParameter = new();
    [SceneField] public CrimsonRushAppearPattern mAppearPattern = new();

    public static void LoadAssetBundle(Action<CrimsonRushSettings?>? onCompleted) =>
        Loader.Load<CrimsonRushSettings>(resourcePath, settings => onCompleted?.Invoke(settings));

    public int ScoreOf(CrimsonBase crimson) => crimson.IsBoss ? mScoreBoss : crimson.Type switch
    {
        CrimsonType.Normal => mScoreNormal,
        CrimsonType.Bomb => mScoreBomb,
        CrimsonType.Gold => mScoreGold,
        _ => 0,
    };

    public CrimsonRushSettingTimeLine AddTimeLine() =>
        Entries.addElement(ref mTimeLines, new() { mTitle = "新規 タイムライン", mPeriod = [new()] });

    public CrimsonRushSettingTimeLine CopyTimeLine(CrimsonRushSettingTimeLine source, string suffix = "") =>
        Entries.addElement(ref mTimeLines, source.DeepCopy() with { mTitle = source.mTitle + suffix });
}

/// <summary>Periods that follow one another. The last is the boss's.</summary>
public sealed record CrimsonRushSettingTimeLine
{
    [SceneField] public uint mId;
    [SceneField] public string mTitle = "";
    [SceneField] public CrimsonRushSettingPeriod[] mPeriod = [];

    public CrimsonRushSettingTimeLine DeepCopy() =>
        this with { mPeriod = Array.ConvertAll(mPeriod, static period => period with { mAppearPatternId = [.. period.mAppearPatternId] }) };
}

/// <summary>A stretch of time in which each wave is drawn from the same groups.</summary>
public sealed record CrimsonRushSettingPeriod
{
    [SceneField] public float mDurationTime = 10f, mPatternSpawnInterval;
    [SceneField] public int[] mAppearPatternId = [];
}

public sealed record CrimsonRushSettingBossScale
{
    [SceneField] public CHARA_SIZE_TYPE mCharaSizeType;
    [SceneField] public float mScale;
}

/// <summary>For the tools that add to the lists of the settings.</summary>
static class Entries
{
    public static T addElement<T>(ref T[] list, T element)
    {
        list = [.. list, element];
        return element;
    }
}
