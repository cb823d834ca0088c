namespace Velda;

/// <summary>
/// Keeps a copy of what the player has seen and read with the game server, so that it follows the player to another device.
/// </summary>
public static class CloudSaveDataManager
{
    static TutorialSaveData Tutorial => SaveDataManager.Instance.TutorialSaveData;
    static OptionSaveData Option => SaveDataManager.Instance.OptionSaveData;
    static QuestSaveData Quest => SaveDataManager.Instance.QuestSaveData;

    /// <summary>Sends all parts when any has changed. A part that could not be sent goes with the next copy: nobody waits for it.</summary>
    public static void SendUpdateCloudData(Action? onComplete)
    {
        if (!Tutorial.m_IsCloudUpdate && !Option.m_IsCloudUpdate && !Quest.m_IsCloudUpdate)
        {
            onComplete.Call();
            return;
        }
        var copy = new LocalSaveData
        {
            tutorial_save_data = Tutorial.CloudDataToJson(),
            quest_save_data = Quest.CloudDataToJson(),
            option_save_data = Option.CloudDataToJson(),
        };
        Protocol.ClientProtocol.Recv_set_local_save_data_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            Tutorial.SendSuccessCloudData();
            Option.SendSuccessCloudData();
            Quest.SendSuccessCloudData();
            onComplete.Call();
        }, onComplete)).send_set_local_save_data(copy);
    }

    /// <summary>Takes over the server's copy, except for parts that this device has sent itself.</summary>
    public static void RecvUpdateCloudData(LocalSaveData? data)
    {
        if (data == null) return;
        if (!Tutorial.m_IsFirstSend) Tutorial.UpdateCloudData(data.tutorial_save_data);
        if (!Option.m_IsFirstSend) Option.UpdateCloudData(data.option_save_data);
        if (!Quest.m_IsFirstSend) Quest.UpdateCloudData(data.quest_save_data);
    }

    /// <summary>Another account has come to this device: its copies count again.</summary>
    public static void ClearFirstSend()
    {
        Tutorial.ClearFirstSend();
        Option.ClearFirstSend();
        Quest.ClearFirstSend();
    }
}
