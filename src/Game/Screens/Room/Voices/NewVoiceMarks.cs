namespace Velda;

/// <summary>A voice that the table calls new is so until the player has tapped it. The options remember that.</summary>
static class NewVoiceMarks
{
    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    static List<NewFlag> Flags => Options.m_CloudData!.m_NewSlayerVoiceList;

    public static bool HasAny(uint charaId) => VoiceMstTable.Instance.Any(voice => voice.CharaId == charaId && IsNew(voice));

    public static bool IsNew(VoiceMst voice) => voice.NewVoiceFlag > 0 && !Flags.Exists(flag => flag.id == voice.VoiceId && !flag.isNew);

    public static void Clear(VoiceMst voice)
    {
        if (!IsNew(voice)) return;

        Flags.RemoveAll(flag => flag.id == voice.VoiceId);
        Flags.Add(new NewFlag { id = voice.VoiceId, isNew = false });
        Options.Save();
    }
}
