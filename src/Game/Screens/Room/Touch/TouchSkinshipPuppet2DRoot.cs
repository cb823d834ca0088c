using System.Collections;
using static Velda.Puppet2DInputManager;

namespace Velda;

/// <summary>The slayer of the touch game: tells which part is touched, and comes nearer with each mode.</summary>
public class TouchSkinshipPuppet2DRoot : SceneComponent
{
    /// <summary>In place of a motion or a face: it stays as it is.</summary>
    public const string Unchanged = "none";

    const int SortingOrder = 5;

    /// <summary>At this size of its camera a model shows in its own size.</summary>
    const float OwnSize = 2f;

    [SceneField] TouchSkinshipCharaSettingsDataSheet m_CharaSettings = null!;
    [SceneField] PictureWidget m_BgTexture = null!;

    Puppet2DModel m_Model = null!;
    Camera m_Puppet2DRenderCamera = null!;
    uint m_CharaId;

    Puppet2DInputManager InputManager => m_Model.GetComponent<Puppet2DInputManager>()!;

    public void CreateCharacter(uint charaId, Action onCompleted) => Puppet2DCreater.SetCharacterModel(charaId, Node, model =>
    {
        (m_Model, m_CharaId) = (model, charaId);
        m_Puppet2DRenderCamera = model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera;
        model.Renderer.SortingOrder = SortingOrder;
        model.Controller.SetAngleDisableMyCollider(true);
        SetAngleMode(false);
        ModeChange(TOUCH_SKINSHIP_MODE.NORMAL, 0f);
        onCompleted();
    }, hitAreaUpdate: true, condition: true, attachCameraScale: false);

    /// <summary>Places and distances are pixels of the screen.</summary>
    /// <param name="onSwipe">Told of every stroke without a part, and with its part too when it began on the slayer.</param>
    public void Listen(float swipeTriggerDistance, Action<TOUCH_SKINSHIP_PARTS_TYPE, Vector3> onTap, Action<Vector3> onTapBeside,
        Action<TOUCH_SKINSHIP_PARTS_TYPE, Vector3, InputSwipeStatus> onSwipe)
    {
        InputManager.SetSwipeTriggerDistance(swipeTriggerDistance);
        InputManager.m_NoColliderPoint = () => onTapBeside(new(Input.Touches[0].Position, 0f));
        InputManager.m_AnySwipePoint = (pixel, status) => onSwipe(TOUCH_SKINSHIP_PARTS_TYPE.NONE, pixel, status);
        m_Model.Controller.mOnCollide += (_, name, pixel) => onTap(PartOf(name), pixel);
        m_Model.Controller.mOnSwipeCollide += (_, name, pixel, status) => onSwipe(PartOf(name), pixel, status);

        static TOUCH_SKINSHIP_PARTS_TYPE PartOf(string area) => Enum.Parse<TOUCH_SKINSHIP_PARTS_TYPE>(area, ignoreCase: true);
    }

    public void ModeChange(TOUCH_SKINSHIP_MODE mode, float time)
    {
        StopRoutines();
        StartRoutine(MoveCamera(m_CharaSettings.GetSetting(m_CharaId, mode), time));
    }

    public void SetMotion(string motion, string expression, bool returnsToIdle)
    {
        if (motion != Unchanged) m_Model.Controller.StartMotion(motion, 0, Puppet2DUtils.INTERRUPT_MOTION_PRIORITY);
        if (expression != Unchanged) m_Model.Controller.SetExpression(expression);
        m_Model.Controller.SetIsMotionEndIdling(returnsToIdle);
    }

    /// <summary>Whether the slayer looks after the finger.</summary>
    public void SetAngleMode(bool isOn) => m_Model.Controller.SetEnableAngleMode(isOn);

    public void SetLipSyncVoice(string voice)
    {
        m_Model.Controller.CancelLipSync();
        m_Model.Controller.StartLipSyncVoice(voice);
    }

    /// <summary>Another picture in place of the room behind the slayer.</summary>
    public void SetBG(string textureName) => Loader.Load<Texture>(textureName, texture => m_BgTexture.Texture = texture);

    public bool IsHitModel(Vector2 pixel) => InputManager.IsHit(new(pixel, 0f));

    public void ReleaseModel()
    {
        StopRoutines();
        Destroy(m_Model.Node);
    }

    IEnumerator MoveCamera(TouchSkinshipSettings to, float time)
    {
        var camera = m_Puppet2DRenderCamera;
        var (position, size) = (camera.Transform.LocalPosition, camera.Size);
        for (var elapsed = Clock.Delta; elapsed < time; elapsed += Clock.Delta)
        {
            Frame(MathF.Sin(elapsed / time * MathF.PI / 2f));
            yield return null;
        }
        Frame(1f);

        void Frame(float share)
        {
            camera.Transform.LocalPosition = Vector3.Lerp(position, to.m_CameraTargetPos, share);
            camera.Size = float.Lerp(size, to.m_RenderCameraSize, share);
            ApplyRenderCameraInfoForPuppet2DModel();
        }
    }

    void ApplyRenderCameraInfoForPuppet2DModel() =>
        m_Model.ApplyRenderCameraInfo(OwnSize / m_Puppet2DRenderCamera.Size, m_Puppet2DRenderCamera.Transform.LocalPosition);
}
