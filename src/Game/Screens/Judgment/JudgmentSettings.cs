namespace Velda.Judgment;

/// <summary>How each slayer is placed where the judgment and the ritual show them.</summary>
public class JudgmentSettings : DataAsset
{
    [SceneField] public RivivalSetting mRivivalSetting = new();
    [SceneField] CharacterSetting[] mSettings = [];

    /// <summary>For a slayer without an entry, who can be woken all the same.</summary>
    [SceneField] CharacterSetting mUsual = new();

    public class RivivalSetting
    {
        /// <summary>Seconds from the ritual's opening to its call for a touch.</summary>
        [SceneField] public float StartToInput = 1f;
    }

    public class CharacterSetting
    {
        [SceneField] public uint CharacterId;

        /// <summary>Moves the picture in the row from which the fighter is chosen.</summary>
        [SceneField] public Vector3 StandingAdjustmentPos;

        /// <summary>The model's offset in the ritual's close-up, and at its result.</summary>
        [SceneField] public Vector3 Puppet2dHeightPos, Puppet2dResultStandingPos;

        /// <summary>The expression before the revival.</summary>
        [SceneField] public string RevivalMotionName = "";

        /// <summary>The middle of the mouth's touch area, and half its extents.</summary>
        [SceneField] public Vector3 Puppet2dMousePos;
        [SceneField] public float MouseWidth = 90f, MouseHeight = 80f;
    }

    public CharacterSetting? GetCharacterSetting(uint charaId) => Array.Find(mSettings, setting => setting.CharacterId == charaId);

    public CharacterSetting GetRitualSetting(uint charaId) => GetCharacterSetting(charaId) ?? mUsual;
}
