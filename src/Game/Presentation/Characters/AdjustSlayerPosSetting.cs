namespace Velda;

/// <summary>How far each slayer is moved to stand well on a screen.</summary>
public class AdjustSlayerPosSetting : DataAsset
{
    public const string DefaultDataSheetPath = "UI/Scenens/Common/SlayerPositionSetting/AdjustSlayerPosSetting.asset";

    [SceneField] SlayerOffsetGroup[] mOffsetGroup = [];

    /// <summary>What shows the slayer.</summary>
    public enum TYPE
    {
        Puppet2D = 0,
        Texture = 1,
        TextureNoneWeapon = 2,
    }

    /// <summary>Who isn't listed stays in place.</summary>
    public Vector3 CharaAdjustOffset(uint charaId, TYPE type) =>
        mOffsetGroup.FirstOrDefault(group => group.mType == type)?.mOffsetDatas.FirstOrDefault(data => data.mCharaId == charaId)?.mOffset
        ?? Vector3.Zero;
}

/// <summary>The offsets for one way of showing slayers.</summary>
public class SlayerOffsetGroup
{
    [SceneField] public string mName = "";
    [SceneField] public AdjustSlayerPosSetting.TYPE mType;
    [SceneField] public SlayerOffset[] mOffsetDatas = [];
}

public class SlayerOffset
{
    [SceneField] public uint mCharaId;
    [SceneField] public string mName = "";
    [SceneField] public Vector3 mOffset;
}
