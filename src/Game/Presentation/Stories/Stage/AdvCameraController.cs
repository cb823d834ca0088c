namespace Velda;

/// <summary>How far and how fast something shakes.</summary>
public class VibrationInfo
{
    /// <summary>The way for each unit of strength that a script names.</summary>
    [SceneField] public float MovingDistance { get; set; } = 0.01f;

    /// <summary>Seconds there and back.</summary>
    [SceneField] public float RoundTripTime { get; set; } = 0.1f;
}

/// <summary>The framings of stories: of all characters together, and of each model in its own picture.</summary>
public class AdvCameraControllDataSheet : DataAsset
{
    [SceneField] public AdvCameraController.CameraInfo OnePersonInfo { get; private set; } = new();
    [SceneField] public AdvCameraController.CameraInfo TwoPersonsInfo { get; private set; } = new();
    [SceneField] public AdvCameraController.CameraInfo ZoomInInfo { get; private set; } = new();
    [SceneField] public AdvCameraController.CameraInfo DefaultRenderCameraInfo { get; private set; } = new();
    [SceneField] public AdvCameraController.CameraInfo TwoPersonsRenderCameraInfo { get; private set; } = new();
    [SceneField] public AdvCameraController.CameraInfo ZoomInRenderCameraInfo { get; private set; } = new();
    [SceneField] public VibrationInfo VibrationInfo { get; private set; } = new();
}

/// <summary>Frames the characters and the background of a story.</summary>
/// <remarks>One camera draws the stage together with dialogs and fades, so a layer's "camera" is the opposite move of its node.</remarks>
public class AdvCameraController : SceneComponent
{
    public const string ONE_PERSON_ID = "ONE_PERSON", TWO_PERSONS_ID = "TWO_PERSONS", ZOOM_IN_ID = "ZOOM_IN", ZOOM_OUT_ID = "ZOOM_OUT";

    [SceneField] Transform mCharacterView = null!;
    [SceneField] Transform mBackgroundView = null!;
    [SceneField] AdvCameraControllDataSheet mUIControllDataSheet = null!;

    [SceneField] public float ZoomTime { get; private set; } = 1f;

    public VibrationInfo VibrationInfo => mUIControllDataSheet.VibrationInfo;

    public CameraInfo? GetCharacterCameraInfoWithId(string id) => LayoutOf(id).Characters;

    public CameraInfo? GetRenderCameraInfoWithId(string id) => LayoutOf(id).Models;

    public CameraInfo GetCurrentCharacterCameraInfo()
    {
        var size = 1f / mCharacterView.LocalScale.X;
        return new CameraInfo(-mCharacterView.LocalPosition * size, size);
    }

    public CameraInfo? GetCurrentRenderCameraInfo() => AdvManager.CharacterManager.GetCurrentRenderCameraInfo();

    public void SetCharacterCameraWithId(string id)
    {
        if (GetCharacterCameraInfoWithId(id) is { } info) SetCharacterCamera(info);
    }

    public void SetRenderCameraWithId(string id)
    {
        if (GetRenderCameraInfoWithId(id) is { } info) SetRenderCamera(info);
    }

    public void SetCharacterCamera(CameraInfo info)
    {
        mCharacterView.LocalScale = new Vector3(1f / info.OrthographicSize);
        mCharacterView.LocalPosition = -info.Position / info.OrthographicSize;
    }

    public void SetRenderCamera(CameraInfo info) => AdvManager.CharacterManager.SetRenderCameraInfo(info);

    public float GetBgCameraZoom() => mBackgroundView.LocalScale.X;

    public void SetBgCameraZoom(float num) => mBackgroundView.LocalScale = new Vector3(num);

    (CameraInfo? Characters, CameraInfo? Models) LayoutOf(string id) => id switch
    {
        ONE_PERSON_ID or ZOOM_OUT_ID => (mUIControllDataSheet.OnePersonInfo, mUIControllDataSheet.DefaultRenderCameraInfo),
        TWO_PERSONS_ID => (mUIControllDataSheet.TwoPersonsInfo, mUIControllDataSheet.TwoPersonsRenderCameraInfo),
        ZOOM_IN_ID => (mUIControllDataSheet.ZoomInInfo, mUIControllDataSheet.ZoomInRenderCameraInfo),
        _ => default,
    };

    /// <summary>Where a camera stands, and half the height that it sees.</summary>
    public class CameraInfo(Vector3 position, float orthographicSize)
    {
        public CameraInfo() : this(Vector3.Zero, 1f) { }

        [SceneField] public Vector3 Position { get; set; } = position;
        [SceneField] public float OrthographicSize { get; set; } = orthographicSize;
    }
}
