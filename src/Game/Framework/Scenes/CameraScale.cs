/*
 * Multiplies the camera's size just before it renders and restores it right after, so code that
 * runs between renders sees the unscaled size.
 */
namespace Velda;

/// <summary>Lets a camera see more on tall screens, while it draws.</summary>
public class CameraScale : CachableSceneComponent
{
    [SceneField] Camera? m_Camera;
    float m_ScreenScale = 1f;
    float m_OrthographicSize = 1f;
    bool m_IsCameraModified;

    public static float GetScaleValue() => ScreenSize.FitWidth ? ScreenSize.ASPECT / ScreenSize.DEFAULT_ASPECT : 1f;

    public static void AttachCameraScale(Camera? cam)
    {
        if (cam != null && cam.GetComponent<CameraScale>() == null) cam.Node.AddComponent<CameraScale>();
    }

    protected override void OnEnabled()
    {
        if (m_Camera == null) m_Camera = GetComponent<Camera>()!;
        // Read only here: a later change of the screen's shape counts from the next enabling.
        m_ScreenScale = GetScaleValue();
        m_Camera.BeforeRender += Widen;
        m_Camera.AfterRender += Restore;
    }

    protected override void OnDisabled()
    {
        m_Camera!.BeforeRender -= Widen;
        m_Camera.AfterRender -= Restore;
        // Both handlers are gone by now, so a disable between the two events would leave the
        // camera widened.
        Restore();
    }

    void Widen()
    {
        // Saving twice before a restore would keep the widened size: 4 at scale 1.5 becomes 6,
        // then 9.
        if (m_IsCameraModified) return;
        m_IsCameraModified = true;
        m_OrthographicSize = m_Camera!.Size;
        m_Camera.Size *= m_ScreenScale;
    }

    void Restore()
    {
        if (!m_IsCameraModified) return;
        m_IsCameraModified = false;
        m_Camera!.Size = m_OrthographicSize;
    }
}
