using System.Globalization;

namespace Velda;

/// <summary>Tells the publisher's statistics of installations, sessions, milestones and purchases.</summary>
public class TallyManager : CSingletonSceneComponent<TallyManager>
{
    /// <summary>The longest order number that the service takes.</summary>
    const int LongestOrderId = 254;

    public enum LTV_TYPE
    {
        TUTORIAL_RACE_END = 0,
        SUB_TUTORIAL_END = 1,
        FIRST_STAGE_CLEAR = 2,
    }

    /// <param name="m_ltv_id">The service's id for a milestone.</param>
    sealed record LTVInfo(int m_ltv_id, string m_event_name);

    static readonly LTVInfo m_LTVPurchase = new(4, "purchase");

    static readonly Dictionary<LTV_TYPE, LTVInfo> m_LTVList = new()
    {
        [LTV_TYPE.TUTORIAL_RACE_END] = new(1, "tutorial_race_end"),
        [LTV_TYPE.SUB_TUTORIAL_END] = new(2, "sub_tutorial_end"),
        [LTV_TYPE.FIRST_STAGE_CLEAR] = new(3, "first_stage_clear"),
    };

    IInstallTracker? m_tracker;

    /// <summary>Activated at its first use. Without the service's id, key and salt there is none, and nothing is tracked.</summary>
    IInstallTracker? Tracker => m_tracker ??= Avtivate();

    protected override void OnWake() => Node.SurviveSceneChange();

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused) TrackSession();
    }

    static IInstallTracker? Avtivate()
    {
        var id = InternalConfigKey.TALLY_APP_ID.ToIntOrDefault(0);
        var (key, salt) = (InternalConfigKey.TALLY_APP_KEY.GetValue(), InternalConfigKey.TALLY_APP_SALT.GetValue());
        if (id == 0 || string.IsNullOrEmpty(key) || string.IsNullOrEmpty(salt)) return null;
        OutsideServices.Tracker.Activate(id, key, salt);
        return OutsideServices.Tracker;
    }

    /// <summary>Once for an installation.</summary>
    public void TrackInstall()
    {
        if (Tracker is { IsConversionCompleted: false } tracker) tracker.TrackInstall();
    }

    public void TrackSession() => Tracker?.TrackSession();

    public void TrackEvent(ulong user_id, LTV_TYPE type)
    {
        if (m_LTVList.TryGetValue(type, out var milestone)) TrackEvent(user_id, milestone.m_ltv_id, milestone.m_event_name);
    }

    public void TrackEvent(ulong user_id, int ltv_id, string event_name) => Tracker?.TrackEvent(new(ltv_id, event_name, ToText(user_id)));

    /// <summary>Who skips the tutorial counts as having passed its milestones.</summary>
    public void DebugTutorialSkip(ulong user_id)
    {
        TrackEvent(user_id, LTV_TYPE.FIRST_STAGE_CLEAR);
        TrackEvent(user_id, LTV_TYPE.TUTORIAL_RACE_END);
    }

    public void TrackPurchase(ulong user_id, double price, string item_name, string? order_id, string? sku, int quantity, string currency)
    {
        order_id ??= "";
        if (order_id.Length > LongestOrderId) order_id = order_id[..LongestOrderId];
        Tracker?.TrackEvent(new(m_LTVPurchase.m_ltv_id, m_LTVPurchase.m_event_name, ToText(user_id))
        {
            Purchase = new TrackedPurchase(price, currency, order_id, item_name, sku ?? "", quantity),
        });
    }

    static string ToText(ulong user_id) => user_id.ToString(CultureInfo.InvariantCulture);
}
