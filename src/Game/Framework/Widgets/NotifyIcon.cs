using System.Globalization;

namespace Velda;

/// <summary>A mark on a button: something is new behind it.</summary>
public class NotifyIcon : CachableSceneComponent
{
    readonly ReactiveProperty<bool> m_DispNotifyIcon = new(true);

    [SceneField] SpriteWidget? m_NotifyIcon;

    public void SetIconActive(bool active) => m_DispNotifyIcon.Value = active;

    protected override void OnStart() => m_DispNotifyIcon.Subscribe(isShown => m_NotifyIcon.SetActive(isShown)).AddTo(this);

    protected override void OnDestroyed() => m_DispNotifyIcon.Dispose();
}

/// <summary>A mark that says how much is new.</summary>
public class NotifyNumberIcon : NotifyIcon
{
    const int MAX_NUM = 99;

    [SceneField] Label? m_Number;

    /// <summary>Nothing new hides the mark.</summary>
    public void SetIconActive(int num)
    {
        SetIconActive(num != 0);
        m_Number.SetText(num > MAX_NUM ? $"{MAX_NUM}+" : num.ToString(CultureInfo.InvariantCulture));
    }
}
