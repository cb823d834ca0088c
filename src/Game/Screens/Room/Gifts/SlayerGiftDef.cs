using static Velda.SlayerRoomUI;

namespace Velda;

/// <summary>The fixed values of the gift screen.</summary>
static class SlayerGiftDef
{
    public const SORT_TYPE DEF_SORT_TYPE = SORT_TYPE.Get;
    public const SORT_ORDER DEF_SORT_ORDER = SORT_ORDER.Descending;

    /// <summary>Seconds for which a finished line stays.</summary>
    public const float SLAYER_ACTION_WAIT_TIME = 1f;

    /// <summary>The dragged gift floats above the finger.</summary>
    public static readonly Vector3 ITEM_ADJUST_VEC = new(0f, 70f, 0f);
}
