/*
 * Holds the player's options in two parts: the fields of the record itself stay on this device,
 * while those in the cloud part are also copied to the server. Reading, writing and the check for
 * changes come from the base class, which compares a hash of the cloud part alone, so a new volume
 * is saved but does not call for a copy to the server. The setters change only memory, and the
 * caller has to save afterwards.
 */
namespace Velda;

/// <summary>The player's options, and the many marks of what is new or was shown once.</summary>
public class OptionSaveData : CloudRecord<CloudOptionSaveData>
{
    const string FILE_NAME = "OptionData.data";

    public float m_VolumeBGM = 1f;
    public float m_VolumeSE = 1f;
    public float m_VolumeVoice = 1f;
    public bool m_FPSRate60 = true;
    public bool m_HomeLeaderStable;
    public bool m_RaceAutoFlg;
    public bool m_AdvAutoFlg;
    public bool m_LocalNotifyActive = true;
    public bool m_RaceAttributeView = true;
    public bool[] m_NewsTodayCancelFlg = [];
    public string[] m_NewsTodayDate = [];
    public string[] m_NewsName = [];
    public bool m_IsNewNewsFlg;
    public uint m_NewsVersion;
    public bool m_IsNewPlayerMissionFlg;
    public bool m_ItemOrdering = true;
    public bool m_IsPushFavoriteBtn;
    public bool m_IsReadStaffRoll;
    public bool m_IsPlayTowerEvent;
    public string m_DataDeleteTime = "";

    protected override string FileName => FILE_NAME;

    /// <summary>
    /// Null when there is no readable file. In a loaded record the base class replaces a missing
    /// cloud part with a new one, on which the methods below rely when they use it without a null
    /// check.
    /// </summary>
    public static OptionSaveData? Load() => Load<OptionSaveData>(FILE_NAME);

    /// <summary>Options as the application's own settings want them at first.</summary>
    public static OptionSaveData Create() => new()
    {
        m_VolumeBGM = InternalConfigKey.OPTION_INITBGMVOLUME.ToFloatOrDefault(1f),
        m_VolumeSE = InternalConfigKey.OPTION_INITSEVOLUME.ToFloatOrDefault(1f),
        m_VolumeVoice = InternalConfigKey.OPTION_INITVOICEVOLUME.ToFloatOrDefault(1f),
        m_FPSRate60 = InternalConfigKey.OPTION_INITFPS60.ToBooleanOrDefault(true),
        m_LocalNotifyActive = InternalConfigKey.OPTION_INITLOCALNOTIFY.ToBooleanOrDefault(true),
    };

    public bool IsPlayedRaceWithEquipSet(uint charaId) => m_CloudData!.m_PlayedRaceWithEquipSet_CharaIdList.Contains(charaId);

    /// <summary>
    /// Marking the same character again changes nothing, so the hash of the cloud part stays the
    /// same and no needless copy is sent.
    /// </summary>
    public void SetPlayedRaceWithEquipSet(uint charaId) => AddOnce(m_CloudData!.m_PlayedRaceWithEquipSet_CharaIdList, charaId);

    public bool IsFirstRaceCutinList(uint cutin) => m_CloudData!.m_FirstRaceCutinList.Contains(cutin);

    public void SetFirstRaceCutinList(uint cutin) => AddOnce(m_CloudData!.m_FirstRaceCutinList, cutin);

    static void AddOnce(List<uint> list, uint value)
    {
        if (!list.Contains(value)) list.Add(value);
    }
}

/// <summary>What of the options follows the player to another device.</summary>
public class CloudOptionSaveData
{
    /// <summary>
    /// Everything added to this class enters the hash and the copy for the server. It needs a
    /// constructor without parameters, since the base class creates it when none was stored.
    /// </summary>
    public int m_Version = 1;
    public NewsSaveData m_NewsSaveData = new();
    public List<NewFlag> m_NewSlayerVoiceList = [];
    public List<uint> m_NewCollectionIdList = [];
    public List<ulong> m_NewCardUniqueIdList = [];
    public List<ulong> m_NewEquipUniqueIdList = [];
    public List<uint> m_ReadEquipAlbumIdList = [];
    public List<uint> m_ReadEquipRecipeIdList = [];
    public List<NewFlag> m_NewShopLineupList = [];
    public List<uint> m_NewCostumeIdList = [];
    public List<uint> m_PlayedRaceWithEquipSet_CharaIdList = [];
    public List<uint> m_FirstRaceCutinList = [];
    public List<ulong> m_NewFriendList = [];
    public List<ulong> m_NewRequestFriendList = [];
    public List<uint> m_NewExpeditionList = [];
}

/// <summary>Whether something with an id is still new to the player.</summary>
public class NewFlag
{
    /// <summary>
    /// An entry whose flag is false still differs from no entry at all: the id is known, but no
    /// longer new.
    /// </summary>
    public uint id;
    public bool isNew;
}
