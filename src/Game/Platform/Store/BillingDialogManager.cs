namespace Velda;

/// <summary>Tells of each status that the player has reached among those who support the game.</summary>
public static class BillingDialogManager
{
    const int FirstStatus = 1;

    static bool m_IsOpendStatusUpDialog;

    static UserSaveData Saved => SaveDataManager.Instance.UserSaveData;
    static int Current => (int)MngUserData.GetQ3idStatusData.q3id_status;

    /// <summary>There is a status that the player has not heard of.</summary>
    public static bool StatusUpCheck()
    {
        // The first one that is seen needs no word, and neither does a lower one.
        if (Saved.m_GetRewardStatusCode == 0 || Current < Saved.m_GetRewardStatusCode) Remember(Current);
        return Saved.m_GetRewardStatusCode != 0 && Saved.m_GetRewardStatusCode < Current;
    }

    public static void OpenStatusUp(Action? complete)
    {
        if (m_IsOpendStatusUpDialog || !StatusUpCheck())
        {
            complete.Call();
            return;
        }
        m_IsOpendStatusUpDialog = true;
        var statuses = new SingleTask();
        for (var status = Saved.m_GetRewardStatusCode + 1; status <= Current; status++)
        {
            var reached = status;
            statuses.Add(ended => Announce(reached, ended));
        }
        statuses.Play(() =>
        {
            m_IsOpendStatusUpDialog = false;
            complete.Call();
        });
    }

    static void Announce(int status, Action ended)
    {
        Remember(status);
        var text = status == FirstStatus + 1 ? SystemTextKey.DialogQ3StatusUpFast : SystemTextKey.DialogQ3StatusUp;
        var name = Q3idStatusMstTable.FindRow((uint)status)?.Q3idStatusName ?? "";
        SoundDataKey.SE0111.Play();
        Dialog.CreateCloseDialog(SystemTextKey.DialogQ3StatusUpTitle.ToText(), text.ToText(name), ended, isFade: true)?.Open();
    }

    static void Remember(int status)
    {
        Saved.m_GetRewardStatusCode = status;
        Saved.Save();
    }
}
