namespace CrimsonRush;

public enum ResultRank { Poor, Good, Great }

/// <summary>What a rush has come to.</summary>
public readonly record struct CrimsonRushResult(
    int Score, int MaxWave, int MaxCombo, int PointAndComboCorrection, int Miss, bool HasComboBonus);

/// <summary>Counts the points and the combo of a rush, and makes its score of them.</summary>
public sealed class CrimsonRushScore(CrimsonRushSettings settings)
{
    const int ComboLimit = 999;

    float mPrevComboTime;

    /// <summary>The plain sum of all that were cut or blasted.</summary>
    public int Total { get; private set; }

    public int Combo { get; private set; }
    public int MaxCombo { get; private set; }

    /// <summary>Seconds on the clock when the waves were over, and when the boss fell.</summary>
    public float AppearBossRemainTime { get; set; }

    public float KillBossRemainTime { get; set; }

    /// <summary>Before stamina and skills.</summary>
    public int Base(int comboPoints) => settings.mScoreDef + comboPoints + (int)(KillBossRemainTime * settings.mScoreCorrectKillBoss)
        + (int)(AppearBossRemainTime * settings.mScoreCorrectAppearBoss);

    public void Add(int points, bool endsWave)
    {
        Total += points;
        Combo = Math.Min(Combo + 1, ComboLimit);
        MaxCombo = Math.Max(MaxCombo, Combo);
        mPrevComboTime = endsWave ? settings.mWaveComboDurationTime : settings.mComboDurationTime;
    }

    /// <returns>Whether the combo has broken in this time.</returns>
    public bool Pass(float seconds)
    {
        if (mPrevComboTime <= 0f || (mPrevComboTime -= seconds) > 0f) return false;
        Combo = 0;
        return true;
    }

    /// <param name="bonuses">For a best combo of 1, 2 and so on.</param>
    public int ComboCorrect(IReadOnlyList<float> bonuses) => (int)(bonuses[Math.Clamp(MaxCombo - 1, 0, bonuses.Count - 1)] * Total);

    public float StaminaCorrect(int cost) =>
        MathF.Max(Math.Max(cost - settings.mBaseStamina, 1) * settings.mScoreCorrectByStamina + 1f, 1f);

    public ResultRank GetResultRank(int score) =>
        score >= settings.mJudgeScoreMinVal_Great ? ResultRank.Great
        : score >= settings.mJudgeScoreMinVal_Good ? ResultRank.Good
        : ResultRank.Poor;
}
