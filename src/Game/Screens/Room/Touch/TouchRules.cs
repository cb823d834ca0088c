using Decision = TOUCH_SKINSHIP_DECISION_TYPE;
using Mode = TOUCH_SKINSHIP_MODE;
using Part = TOUCH_SKINSHIP_PARTS_TYPE;

namespace Velda;

/// <summary>What a touch is worth. The numbers stand in the table of settings.</summary>
public static class TouchRules
{
    const int Modes = 3, Tensions = 3;

    /// <summary>Hearts carry shares of a touch, which don't add up exactly.</summary>
    const double Tolerance = 0.001;

    /// <summary>Each mode has a gauge of its own.</summary>
    public static int PointsOfMode => Number(ConfigKey.TOUCHSKINSHIP_GAUGEMAX) / Modes;

    public static int RepeatLimit => Number(ConfigKey.TOUCHSKINSHIP_SAMETOUCH_REPEATLIMIT);

    /// <summary>A stroke in fever scores again and again, each time for this share of a tap.</summary>
    public static float FeverSwipeShare => SwipeTime(Mode.FEVER) / LockTime(Mode.FEVER);

    public static bool IsFull(double gauge) => gauge >= 1 - Tolerance;

    public static int TouchLimit(Mode mode) => mode switch
    {
        Mode.NORMAL => Number(ConfigKey.TOUCHSKINSHIP_TOUCHLIMIT_NORMAL),
        Mode.APPROACH => Number(ConfigKey.TOUCHSKINSHIP_TOUCHLIMIT_APPROACH),
        _ => short.MaxValue,
    };

    /// <summary>Seconds after a touch in which the next one is ignored.</summary>
    public static float LockTime(Mode mode) =>
        Real(mode == Mode.FEVER ? ConfigKey.TOUCHSKINSHIP_FEVERLOCKTIME : ConfigKey.TOUCHSKINSHIP_LOCKTIME);

    /// <summary>Seconds of movement after which a stroke scores.</summary>
    public static float SwipeTime(Mode mode) =>
        Real(mode == Mode.FEVER ? ConfigKey.TOUCHSKINSHIP_FEVERSWIPELOCKTIME : ConfigKey.TOUCHSKINSHIP_SWIPELOCKTIME);

    /// <summary>From afar the face is one thing, from near the arms are part of the body.</summary>
    public static Part Fold(Mode mode, Part part) => (mode, part) switch
    {
        (Mode.NORMAL, Part.ARM_R or Part.ARM_L) => Part.ARMS,
        (Mode.NORMAL, Part.EYES or Part.MOUTH) => Part.FACE,
        (Mode.APPROACH, Part.ARM_R or Part.ARM_L) => Part.BODY,
        _ => part,
    };

    public static TOUCH_SKINSHIP_TENSION_TYPE TensionAt(double gauge)
    {
        var (points, third) = ((int)(PointsOfMode * gauge + Tolerance), PointsOfMode / Tensions);
        return points > 2 * third ? TOUCH_SKINSHIP_TENSION_TYPE.HIGH
            : points > third ? TOUCH_SKINSHIP_TENSION_TYPE.MIDDLE
            : TOUCH_SKINSHIP_TENSION_TYPE.LOW;
    }

    /// <param name="distance">From the hidden spot, in units of the interface.</param>
    public static Decision DecideFever(float distance) =>
        distance <= Real(ConfigKey.TOUCHSKINSHIP_FEVERRADIUS_CRITICAL) ? Decision.CRITICAL
        : distance <= Real(ConfigKey.TOUCHSKINSHIP_FEVERRADIUS_GREAT) ? Decision.GREAT
        : distance <= Real(ConfigKey.TOUCHSKINSHIP_FEVERRADIUS_SUCCESS) ? Decision.SUCCESS
        : Decision.FAILURE;

    /// <param name="share">Of a whole touch. What is worth anything stays worth at least one.</param>
    public static (int Points, int Hearts) Score(Mode mode, Decision decision, float share)
    {
        return (ShareOf(Points(decision, mode == Mode.FEVER)), ShareOf(Hearts(decision)));

        int ShareOf(int whole) => whole < 1 ? whole : Math.Max(1, (int)Math.Ceiling(whole * share - Tolerance));
    }

    /// <summary>What the server is told: a third of the whole for each gauge.</summary>
    public static uint Experience(Mode mode, double gauge)
    {
        var most = Real(ConfigKey.TOUCHSKINSHIP_GAUGEMAX);
        return (uint)Math.Clamp(Math.Ceiling(most * ((int)mode + (IsFull(gauge) ? 1 : gauge)) / Modes - Tolerance), 1, most);
    }

    static int Points(Decision decision, bool isFever) => decision switch
    {
        Decision.CRITICAL => Number(isFever ? ConfigKey.TOUCHSKINSHIP_GAUGEFEVERCRITICALPOINT : ConfigKey.TOUCHSKINSHIP_GAUGECRITICALPOINT),
        Decision.GREAT => Number(isFever ? ConfigKey.TOUCHSKINSHIP_GAUGEFEVERGREATPOINT : ConfigKey.TOUCHSKINSHIP_GAUGEGREATPOINT),
        Decision.SUCCESS => Number(isFever ? ConfigKey.TOUCHSKINSHIP_GAUGEFEVERSUCCESSPOINT : ConfigKey.TOUCHSKINSHIP_GAUGESUCCESSPOINT),
        Decision.FAILURE => Number(isFever ? ConfigKey.TOUCHSKINSHIP_GAUGEFEVERFAILUREPOINT : ConfigKey.TOUCHSKINSHIP_GAUGEFAILUREPOINT),
        Decision.RANDOM => RandomUtils.Range(Points(Decision.NONE, isFever: false), Points(Decision.SUCCESS, isFever: false)),
        _ => Number(isFever ? ConfigKey.TOUCHSKINSHIP_GAUGEFEVERNONEPOINT : ConfigKey.TOUCHSKINSHIP_GAUGENONEPOINT),
    };

    static int Hearts(Decision decision) => decision switch
    {
        Decision.CRITICAL => Number(ConfigKey.TOUCHSKINSHIP_CRITICALHEARTNUM),
        Decision.GREAT => Number(ConfigKey.TOUCHSKINSHIP_GREATHEARTNUM),
        Decision.SUCCESS => Number(ConfigKey.TOUCHSKINSHIP_SUCCESSHEARTNUM),
        Decision.FAILURE => Number(ConfigKey.TOUCHSKINSHIP_FAILUREHEARTNUM),
        Decision.RANDOM => RandomUtils.Range(Hearts(Decision.SUCCESS), Hearts(Decision.CRITICAL)),
        _ => 0,
    };

    static int Number(ConfigKey key) => key.ToIntOrDefault(0);

    static float Real(ConfigKey key) => key.ToFloatOrDefault(0f);
}

/// <summary>The last touch, and how often the same has come in a row.</summary>
public readonly record struct TouchInfo(Part Parts, TOUCH_SKINSHIP_TOUCH_TYPE TouchType, Decision DecisionType, int SameTouchRepeatCount)
{
    public bool IsRepeat => SameTouchRepeatCount > TouchRules.RepeatLimit;

    public TouchInfo Push(Part part, TOUCH_SKINSHIP_TOUCH_TYPE type, Decision decision) =>
        new(part, type, decision, (part, type) == (Parts, TouchType) ? SameTouchRepeatCount + 1 : 1);
}
