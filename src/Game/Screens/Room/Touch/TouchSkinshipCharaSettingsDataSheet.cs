namespace Velda;

/// <summary>How near the slayer is in each mode. The entry of character 0 serves all who have none of their own.</summary>
public class TouchSkinshipCharaSettingsDataSheet : DataAsset
{
    [SceneField] TouchSkinshipCharaSettings[] m_CharaSettings = [];

    public TouchSkinshipSettings GetSetting(uint charaId, TOUCH_SKINSHIP_MODE mode) =>
        (Find(charaId) ?? Find(0))!.m_Settings.First(setting => setting.m_Type == mode);

    TouchSkinshipCharaSettings? Find(uint charaId) => Array.Find(m_CharaSettings, entry => entry.m_CharaId == charaId);
}

public class TouchSkinshipCharaSettings
{
    [SceneField] public uint m_CharaId;
    [SceneField] public TouchSkinshipSettings[] m_Settings = [];
}

public class TouchSkinshipSettings
{
    [SceneField] public TOUCH_SKINSHIP_MODE m_Type;

    /// <summary>What of the model is in the middle of the screen.</summary>
    [SceneField] public Vector3 m_CameraTargetPos;
    [SceneField] public float m_RenderCameraSize;
}
