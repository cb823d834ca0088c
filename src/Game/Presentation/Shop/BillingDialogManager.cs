namespace Velda;

/// <summary>The way to the shop for orbs, which lies over any screen, and the word on statuses that its customers have reached.</summary>
/// <remarks>The shop's scene is there only while the player is in it.</remarks>
public class BillingDialogManager : SceneComponent
{
    const int FirstStatus = 1;

    static BillingDialogManager? s_instance;
    static bool m_IsOpendStatusUpDialog;

    [SceneField] BillingPointDialog m_BuyOrbDialog = null!;
    [SceneField] AgeVerificationDialog m_AgeVerificationDialog = null!;
    [SceneField] AgeVerificationConfirmDialog m_AgeVerificationConfirmDialog = null!;
    bool m_isVisited;

    public static BillingDialogManager? Instance => s_instance;

    static UserSaveData Saved => SaveDataManager.Instance.UserSaveData;
    static int Current => (int)MngUserData.GetQ3idStatusData.q3id_status;

    protected override void OnWake() => s_instance = this;

    protected override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
    }

    /// <summary>Asks for the player's age, and opens the shop.</summary>
    public static void Open() => Init(static () => s_instance!.Visit());

    /// <summary>Makes sure that the scene is there, and opens nothing.</summary>
    public static void Init(Action? onLoaded = null)
    {
        if (s_instance != null) onLoaded.Call();
        else SceneLoader.LoadOver(SceneName.BuyOrbDialog, () => onLoaded.Call());
    }

    /// <summary>Forgets a visit that was broken off, and an announcement that was.</summary>
    public static void Destroy()
    {
        if (s_instance != null) Destroy(s_instance.Node);
        (s_instance, m_IsOpendStatusUpDialog) = (null, false);
    }

    public static void Close(Action? onComplete = null) => LevelLoader.UnLoad(SceneName.BuyOrbDialog, onComplete);

    void Visit()
    {
        if (m_isVisited) return;
        m_isVisited = true;
        MngShopData.SendGetShopList(answer => Dialog.ResultCodeDialog(answer.ResultCode, AskForAge, static () => Close()));
    }

    void AskForAge()
    {
        m_AgeVerificationDialog.m_OnCloseBtnEvent = static () => Close();
        m_AgeVerificationDialog.m_OnConfirmDialogEvent = age =>
        {
            if (age == AgeVerificationDialog.BtnType.Btn20) OpenShop(age);
            else ShowAllowance(age);
        };
        m_AgeVerificationDialog.Open();
    }

    void ShowAllowance(AgeVerificationDialog.BtnType age)
    {
        m_AgeVerificationConfirmDialog.m_OnOkEvent = () => OpenShop(age);
        m_AgeVerificationConfirmDialog.m_OnCancelEvent = static () => Close();
        m_AgeVerificationConfirmDialog.SetNowBillingPoint(age, MngUserData.GetPlayerBillingData.monthly_payment);
        m_AgeVerificationConfirmDialog.Open();
    }

    void OpenShop(AgeVerificationDialog.BtnType age)
    {
        m_BuyOrbDialog.m_OnCloseBtnEvent = static () => Close();
        m_BuyOrbDialog.Open(age);
    }

    /// <summary>There is a status that the player has not heard of.</summary>
    public static bool StatusUpCheck()
    {
        // The first one that is seen needs no word, and neither does a lower one.
        if (Saved.m_GetRewardStatusCode == 0 || Current < Saved.m_GetRewardStatusCode) Remember(Current);
        return Saved.m_GetRewardStatusCode != 0 && Saved.m_GetRewardStatusCode < Current;
    }

    /// <summary>Tells of them one after another. Who was in the shop has left it then.</summary>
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
            Close(complete);
        });
    }

    static void Announce(int status, Action ended)
    {
        Remember(status);
        var text = status == FirstStatus + 1 ? SystemTextKey.DialogQ3StatusUpFast : SystemTextKey.DialogQ3StatusUp;
        var name = Q3idStatusMstTable.FindRow((uint)status)?.Q3idStatusName ?? "";
        SoundDataKey.SE0111.Play();
        Dialog.Tell(SystemTextKey.DialogQ3StatusUpTitle.ToText(), text.ToText(name), ended);
    }

    static void Remember(int status)
    {
        Saved.m_GetRewardStatusCode = status;
        Saved.Save();
    }
}
