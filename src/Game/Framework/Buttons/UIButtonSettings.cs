/*
 * Holds tuning values for buttons as a data asset: one long-press time, and a list of scaling
 * entries told apart by their ScalingType. Code that animates a button asks Find for the entry of
 * its type and reads the numbers from it.
 */
namespace Velda;

/// <summary>The shared settings of all buttons.</summary>
public class UIButtonSettings : DataAsset
{
    /// <summary>Seconds after which a press counts as a long one.</summary>
    [SceneField] public float m_LongPressTime = 1f;

    [SceneField] public UIButtonScalingParams[] Values = [];

    /// <summary>
    /// The first match wins, so a second entry of the same type is never returned; null when no
    /// entry has the type, as with the empty default list.
    /// </summary>
    public UIButtonScalingParams? Find(UIButtonScalingType type) => Array.Find(Values, value => value.ScalingType == type);
}

/// <summary>How the buttons of one kind swell and pop.</summary>
public class UIButtonScalingParams
{
    [SceneField] public UIButtonScalingType ScalingType;
    [SceneField] public float TargetScale = 1.1f;
    [SceneField] public float DefaultScale = 1f;
    [SceneField] public float Deceleration = 0.5f;
    [SceneField] public float Friction = 0.1f;
    [SceneField] public int TargetDepthOffset;
    [SceneField] public float DragScale = 1.03f;
    [SceneField] public float DropUpScale = 1.15f;
    [SceneField] public float DropDownScale = 1f;
    [SceneField] public float DragDuration = 0.06f;
    [SceneField] public float DropDuration = 0.15f;
    [SceneField] public float ScaleReduction = 0.7f;
}

/// <summary>
/// Numbers don't group by direction: ScaleDown is 2, ScaleUp_01 is 3.
/// </summary>
public enum UIButtonScalingType
{
    None = 0,
    ScaleUp = 1,
    ScaleDown = 2,
    ScaleUp_01 = 3,
    ScaleUp_02 = 4,
    ScaleUp_03 = 5,
    ScaleUp_04 = 6,
    ScaleUp_05 = 7,
    ScaleDown_01 = 8,
    ScaleDown_02 = 9,
    ScaleDown_03 = 10,
    ScaleDown_04 = 11,
    ScaleDown_05 = 12,
}
