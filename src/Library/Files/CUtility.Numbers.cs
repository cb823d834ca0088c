using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Rounding, limits and counting; frame rate and periodic clean-up.</summary>
public static partial class CUtility
{
    const float FPS_CHECK_INTERVAL_SEC = 0.5f;
    const float GC_EXEC_INTERVAL_SEC = 30f;

    static double mFPSOldTime;
    static int mFrame;
    static float mFrameRate;
    static double mGCExecNextTime;
    static bool mIsReqUnLoadResouce;

    /// <summary>The offset that centres a box on the design screen.</summary>
    public static Vector2 getCenteringPos(float defScreenWidth, float defScreenHeight, float width, float height) =>
        new((defScreenWidth - width) / 2, (defScreenHeight - height) / 2);

    public static void initPeriodicGC() => mGCExecNextTime = Clock.Now + GC_EXEC_INTERVAL_SEC;

    /// <summary>Collects when the interval has passed, and tells whether it did.</summary>
    public static bool execPeriodicGC()
    {
        if (Clock.Now <= mGCExecNextTime) return false;
        initPeriodicGC();
        GC.Collect();
        return true;
    }

    /// <summary>Puts the next periodic collection off by a whole interval.</summary>
    public static void execGC() => initPeriodicGC();

    /// <summary>Has the next <see cref="unLoad"/> release the assets that nobody uses.</summary>
    public static void reqUnLoadResouce() => mIsReqUnLoadResouce = true;

    public static void unLoad(bool is_force)
    {
        if (!mIsReqUnLoadResouce && !is_force) return;
        mIsReqUnLoadResouce = false;
        Assets.ReleaseUnused();
    }

    public static void initFPS()
    {
        mFPSOldTime = Clock.RealNow;
        mFrame = 0;
        mFrameRate = 0;
    }

    /// <summary>Call this once a frame; the rate changes every half second.</summary>
    public static float getFPS()
    {
        mFrame++;
        var passed = Clock.RealNow - mFPSOldTime;
        if (passed >= FPS_CHECK_INTERVAL_SEC)
        {
            mFrameRate = (float)(mFrame / passed);
            mFPSOldTime = Clock.RealNow;
            mFrame = 0;
        }
        return mFrameRate;
    }

    public static float getAdjustConversion_255To1(float val) => val > 0 ? MathF.Min(val / 255, 1) : 0;

    public static float getAdjustConversion_1To255(float val) => val > 0 ? MathF.Min(val * 255, 255) : 0;

    /// <summary>The lower limit wins when the limits cross.</summary>
    [RepeatFor("int", "float")]
    public static int limitValue(int val, int min, int max) => val < min ? min : val > max ? max : val;

    /// <summary>Moves a number by a share of the maximum a second; calls back whenever it stands at a limit.</summary>
    public static int countNumber(float num, int min, int max, float speed, int cor, Action? act)
    {
        var value = limitValue(num + max * cor * speed * Clock.Delta, min, max);
        if (value == min || value == max) act.Call();
        return (int)value;
    }

    public static int countUpNumber(float num, int min, int max, float speed, Action? act = null) =>
        countNumber(num, min, max, speed, 1, act);

    public static int countDownNumber(float num, int min, int max, float speed, Action? act = null) =>
        countNumber(num, min, max, speed, -1, act);

    /// <summary>Rounds away from zero at so many decimals; the noise of binary fractions does not count.</summary>
    public static float toRoundUp(float val, int digits)
    {
        var power = (float)Math.Pow(10, digits);
        var scaled = ToSevenDigits(power * val);
        return (float)(val > 0 ? Math.Ceiling(scaled) : Math.Floor(scaled)) / power;
    }

    /// <summary>Rounds toward zero at so many decimals.</summary>
    public static float toRoundDown(float val, int digits)
    {
        var power = (float)Math.Pow(10, digits);
        return MathF.Truncate(power * val) / power;
    }

    /// <summary>Rounds to the nearest at so many decimals, halves away from zero.</summary>
    public static float toRound(float val, int digits) => (float)Math.Round((double)val, digits, MidpointRounding.AwayFromZero);

    /// <summary>Larger numbers have no fraction.</summary>
    static double ToSevenDigits(float value) => MathF.Abs(value) < 1e8f ? (double)(decimal)value : value;
}
