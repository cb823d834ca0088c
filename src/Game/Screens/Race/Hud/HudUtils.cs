using System.Collections;

namespace Velda.Race;

/// <summary>The small pictures that stand for what a fighter is under.</summary>
public static class StatusIcons
{
    public const string SpiritBurst = "icon_target_status_type_spiritburst";

    public static string Of(ABNORMAL_STATUS ailment) => $"icon_abnormal_status_{Lower(ailment)}";

    public static string Of(TARGET_STATUS_TYPE status, bool isUp) => Rate(status, isUp);

    /// <summary>A resistance.</summary>
    public static string Of(ATTRIBUTE_TYPE attribute) => Rate(attribute, isUp: true);

    public static string Of(StatusAilmentData data) =>
        data.TargetStatusType != TARGET_STATUS_TYPE.NONE ? Of(data.TargetStatusType, data.IsStatusUp) : Of(data.AbnormalType);

    public static string EventBonus(TARGET_STATUS_TYPE status) => $"icon_event_bonus_{Lower(status)}";

    static string Rate(Enum what, bool isUp) => $"icon_target_status_type_{Lower(what)}_{(isUp ? "up" : "down")}";

    static string Lower(Enum member) => member.ToString().ToLowerInvariant();
}

/// <summary>The bar that shows the whole course.</summary>
public static class CourseBar
{
    const float Width = 512f;

    /// <param name="rate">0 at the start, 1 at the goal.</param>
    public static float X(float rate) => (Math.Clamp(rate, 0f, 1f) - 0.5f) * Width;
}

static class HudExtensions
{
    /// <summary>Plays a state, and waits until its clip has run once.</summary>
    public static IEnumerator PlayThrough(this Animator animator, string state)
    {
        animator.Play(state);
        do yield return null;
        while (animator.GetCurrentState().NormalizedTime < 1f);
    }

    /// <summary>A hidden one of a list, shown; or else a new copy of the first.</summary>
    public static T TakeFree<T>(this List<T> pool, T blueprint) where T : Component
    {
        var free = pool.Find(static pooled => !pooled.Node.ActiveSelf);
        if (free == null) pool.Add(free = SceneObject.Instantiate(blueprint, blueprint.Transform.Parent));
        free.SetActive(true);
        return free;
    }

    /// <summary>Makes copies of a hidden blueprint ahead of their need.</summary>
    public static void Stock<T>(this List<T> pool, T blueprint, int count) where T : Component
    {
        while (pool.Count < count) pool.Add(SceneObject.Instantiate(blueprint, blueprint.Transform.Parent));
    }

    public static void SetFace(this SpriteWidget widget, uint charaId) =>
        widget.SetSpriteName(CharaImageMstTable.Require(charaId).RaceSubSpriteName);
}
