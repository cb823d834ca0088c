using System.Collections;

namespace Velda.Race;

/// <summary>
/// A stone that bounces over the course and then speeds up the skills of its colour; a large one more so when it is touched.
/// </summary>
public class DropSkillBall : DropBaseItem
{
    public enum COLOR_TYPE { RED, GREEN, BLUE }

    /// <summary>Seconds that it takes off a skill's wait: a small stone, a large one, and a large one that was touched.</summary>
    const float RECAST_S = 0.5f, RECAST_M = 1.5f, RECAST_L = 3f;

    /// <summary>The road is seen from above: depth on it shows as height.</summary>
    const float COEFFICIENT_Z = 6f, LIMIT_MOVE_Z_MIN = -0.38f, LIMIT_MOVE_Z_MAX = 0.2f;

    public static readonly COLOR_TYPE[] Colors = Enum.GetValues<COLOR_TYPE>();

    static readonly string[] SmallSprites = Array.ConvertAll(Colors, static color => $"race_skill_stone_small_{(int)color + 1}");
    static readonly string[] LargeSprites = Array.ConvertAll(Colors, static color => $"race_skill_stone_large_{(int)color + 1}");

    [SceneField] SpriteWidget mSkillBallSprite = null!;

    /// <summary>Only a large stone has one.</summary>
    [SceneField] DropObtainEvent? mObtainEvent;

    /// <summary>It bursts by itself this long after it has come to rest.</summary>
    [SceneField] float mAutoObtainTime;
    [SceneField] float mGravityValue = -23f;

    /// <summary>The least and the most of its speed upwards and forwards.</summary>
    [SceneField] Vector2 mJumpRange = new(14f, 18f);
    [SceneField] Vector2 mThrowRange = new(3.5f, 8f);

    /// <summary>What a bounce leaves of the first jump.</summary>
    [SceneField] float mJumpRate = 0.3f;
    [SceneField] float mGetJumpRate = 25f;
    [SceneField] int mJumpMaxCount = 1;

    COLOR_TYPE mColor;
    Vector3 mCurPos;
    Vector3 mMoveVec;

    protected override string DropState => "Skill_Sphere_Drop";

    bool IsLarge => mObtainEvent != null;
    bool IsTouched => mObtainEvent is { IsObtain: true };

    public static string SpriteOf(COLOR_TYPE color, bool isLarge) => (isLarge ? LargeSprites : SmallSprites)[(int)color];

    public static COLOR_TYPE GetColorType(HIT_TYPE hitType) => hitType switch
    {
        HIT_TYPE.HEAL or HIT_TYPE.BUFF => COLOR_TYPE.GREEN,
        HIT_TYPE.DEBUFF => COLOR_TYPE.BLUE,
        _ => COLOR_TYPE.RED,
    };

    public int GetSkillBallType() => IsLarge ? 1 : 0;

    public void SetSkillBall(COLOR_TYPE color) => mSkillBallSprite.SetSpriteName(SpriteOf(mColor = color, isLarge: true));

    public void OnDrop(Vector3 start)
    {
        mCurPos = new(start.X, start.Y + 0.5f, start.Y / COEFFICIENT_Z);
        Move();
        Play(Bounce());
    }

    IEnumerator Bounce()
    {
        var jump = RandomUtils.Range(mJumpRange.X, mJumpRange.Y);
        var speed = RandomUtils.Range(mThrowRange.X, mThrowRange.Y) * Drops.ThrowScale;
        mMoveVec = new(speed, jump + mGravityValue * 0.5f, RandomUtils.Range(-0.1f, 0.1f));
        for (var bounces = 0; bounces <= mJumpMaxCount; bounces++)
        {
            do yield return Move();
            while (mMoveVec.Y > 0f || mCurPos.Y > mCurPos.Z * COEFFICIENT_Z);
            mMoveVec = mMoveVec with { X = mMoveVec.X / 2f, Y = jump * mJumpRate };
            if (bounces == 0) mObtainEvent?.ReadyObtainEvent();
        }

        // A last hop, at whose top it stays.
        mMoveVec.Y = jump + mGravityValue * 0.016f * mGetJumpRate;
        while (mMoveVec.Y > 0f) yield return Move();
        PlayState("Skill_Sphere_Idle");
        for (var left = mAutoObtainTime; left > 0f && !IsTouched; left -= RaceTimeManager.Delta) yield return null;

        var seconds = IsTouched ? RECAST_L : IsLarge ? RECAST_M : RECAST_S;
        var start = Drops.ConvertUIScreen(mCurPos with { Z = 0f });
        for (var slot = 0; slot < DropItemManager.SkillSlots; slot++)
            Drops.CreateSkillBallEffect(GetSkillBallType(), start, seconds, slot, mColor);
    }

    /// <summary>One frame of its flight.</summary>
    Wait? Move()
    {
        var seconds = RaceTimeManager.Delta;
        mCurPos += mMoveVec * seconds;
        mCurPos.Z = Math.Clamp(mCurPos.Z, LIMIT_MOVE_Z_MIN, LIMIT_MOVE_Z_MAX);
        mMoveVec.Y += mGravityValue * seconds;
        Transform.LocalPosition = Drops.ConvertInGameScreen(mCurPos with { Z = 0f });
        return null;
    }
}
