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

    static readonly TrackedEvent m_LTVPurchase = new(4, "purchase", "");

    static readonly Dictionary<LTV_TYPE, TrackedEvent> m_LTVList = new()
    {
        [LTV_TYPE.TUTORIAL_RACE_END] = new(1, "tutorial_race_end", ""),
        [LTV_TYPE.SUB_TUTORIAL_END] = new(2, "sub_tutorial_end", ""),
        [LTV_TYPE.FIRST_STAGE_CLEAR] = new(3, "first_stage_clear", ""),
    };

    static IInstallTracker Tracker => OutsideServices.Tracker;

    protected override void OnWake() => Node.SurviveSceneChange();

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused) TrackSession();
    }

    /// <summary>Once for an installation.</summary>
    public void TrackInstall()
    {
        if (!Tracker.IsConversionCompleted) Tracker.TrackInstall();
    }

    public void TrackSession() => Tracker.TrackSession();

    public void TrackEvent(ulong user_id, LTV_TYPE type)
    {
        if (m_LTVList.TryGetValue(type, out var milestone)) Tracker.TrackEvent(milestone with { UserId = ToText(user_id) });
    }

    public void TrackPurchase(ulong user_id, double price, string item_name, string? order_id, string? sku, int quantity, string currency)
    {
        order_id ??= "";
        if (order_id.Length > LongestOrderId) order_id = order_id[..LongestOrderId];
        Tracker.TrackEvent(m_LTVPurchase with
        {
            UserId = ToText(user_id),
            Purchase = new TrackedPurchase(price, currency, order_id, item_name, sku ?? "", quantity),
        });
    }

    static string ToText(ulong user_id) => user_id.ToString(CultureInfo.InvariantCulture);
}
