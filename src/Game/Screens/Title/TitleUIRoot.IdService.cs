/*
 * Logs in at the id service and keeps the title's account buttons and user code in step with the
 * result. LoginQ3Server chains the log-in, UpdateQ3Status and CreateCharacter, and passes
 * bQ3ErrorLogin on because the game can continue with a saved key when the service fails. The
 * handlers for linkage and deletion call ActiveTitle(false) before their work and
 * ActiveTitle(true) from its callbacks. ExplainIdFault picks the message for a result code from
 * texts its caller supplies.
 */
namespace Velda;

// The id service: who this device belongs to.
public partial class TitleUIRoot
{
    [SceneField] UIButtonEvent m_DataDeleteButtonEvent = null!;
    [SceneField] UIButtonEvent m_LinkageButtonEvent = null!;
    [SceneField] UIButtonEvent m_LinkedButtonEvent = null!;
    [SceneField] SpriteWidget m_LinkedButtonLabel = null!;
    [SceneField] Label mUserCodeLabel = null!;

    /// <summary>
    /// GetComponent runs at each use, and the ! takes for granted that the component is found, so
    /// it has to be present before a button leads here.
    /// </summary>
    AccountLinkage Linkage => GetComponent<AccountLinkage>()!;

    AccountDeletion Deletion => GetComponent<AccountDeletion>()!;

    void LoginQ3Server() => taskLoginQ3IDServer((bAbort, bQ3ErrorLogin) =>
    {
        if (bAbort) OnFailedLogin();
        else UpdateQ3Status(() => CreateCharacter(bQ3ErrorLogin));
    });

    /// <param name="onComplete">Told whether the player stays on the title, and whether the game starts without the id service.</param>
    internal void taskLoginQ3IDServer(Action<bool, bool> onComplete)
    {
        LoadingManager.ActiveSmall();
        // The loading mark comes down through either callback, but only the first one calls
        // onComplete.
        Q3IDManager.Instance.Login((bAbort, bQ3ErrorLogin) =>
        {
            LoadingManager.DeactiveSmall();
            onComplete(bAbort, bQ3ErrorLogin);
        }, LoadingManager.DeactiveSmall);
    }

    internal void UpdateQ3Status(Action complete)
    {
        LoadingManager.ActiveSmall();
        Q3IDManager.Instance.UpdateQ3Status(isAborted =>
        {
            LoadingManager.DeactiveSmall();
            if (isAborted)
            {
                // An abort is dealt with here and complete is not called, so callers learn nothing
                // of it and need no branch for it.
                OnFailedLogin();
                return;
            }
            UpdateQ3IDIcon();
            complete();
        });
    }

    /// <summary>A linked account shows its standing.</summary>
    void UpdateQ3IDIcon()
    {
        var id = Q3IDManager.Instance;
        // Without a log-in the last saved standing is shown instead. A code of 0 or a missing link
        // leaves the buttons as they are; a linked account with code 3 gets the sprite
        // q3id_icon_status_3.
        var (code, isLinked) = id.IsLoggedIn ? (id.StatusCode, id.IsLinkedAccount) : (SaveData.m_StatusCode, SaveData.m_Q3IDLinked);
        if (code == 0 || !isLinked) return;
        m_LinkedButtonLabel.SpriteName = $"q3id_icon_status_{code}";
        m_LinkedButtonEvent.SetActive(true);
        m_LinkageButtonEvent.SetActive(false);
    }

    void SetUserCodeDisp()
    {
        var code = SaveData.m_UserCode;
        mUserCodeLabel.SetText(string.IsNullOrEmpty(code) ? "" : LocalTextKey.Title_UserCodeID.ToText(code));
        mUserCodeLabel.SetActive(!string.IsNullOrEmpty(code));
    }

    void onPushLinkedQ3ID()
    {
        if (!m_IsPlayingMovie) WebAddress.Open(Q3iD.AddTicket(Q3IDManager.Q3_LOGIN_URL));
    }

    void onPushLinkage()
    {
        if (m_IsPlayingMovie) return;
        // Stops the countdown to the idle film while the terms are open; after a refusal
        // AskForTerms starts it again.
        SetStartMovieInterval(false);
        AskForTerms(() =>
        {
            ActiveTitle(false);
            taskLoginQ3IDServer((bAbort, bQ3ErrorLogin) =>
            {
                // Linking needs the id service itself, so its error ends the attempt too, though
                // LoginQ3Server would go on.
                if (bAbort || bQ3ErrorLogin) ActiveTitle(true);
                else Linkage.Offer(() => ActiveTitle(true));
            });
        });
    }

    void onPushDelete()
    {
        if (m_IsPlayingMovie) return;
        ActiveTitle(false);
        Deletion.Ask(() =>
        {
            // The options go with the player.
            ApplyVolumes();
            ShowAccount();
            ActiveTitle(true);
        });
    }

    /// <summary>The code of the account, and the way to delete it, as far as there is one.</summary>
    internal void ShowAccount()
    {
        // The button needs both a game key and a user code, and follows SaveData only when this
        // method is called, so call it after either has changed.
        m_DataDeleteButtonEvent.SetActive(ExistGdKey && !string.IsNullOrEmpty(SaveData.m_UserCode));
        SetUserCodeDisp();
    }

    /// <summary>Faults of the id service have messages of their own.</summary>
    internal static void ExplainIdFault(
        RESULT_CODE result, LocalTextKey maintenance, LocalTextKey general, LocalTextKey unreachable, Action ended)
    {
        // A null means that the code has no message here and goes to the general ResultCodeDialog.
        // ERROR_API_NOT_FOUND, for example, gives the unreachable text. Both dialogs receive
        // ended, so the caller's next step does not depend on the kind of fault.
        LocalTextKey? message = result switch
        {
            RESULT_CODE.ERROR_API_INSUFFICIENT_STORAGE => maintenance,
            RESULT_CODE.ERROR_API_GENERIC => general,
            RESULT_CODE.ERROR_API_NOT_FOUND or RESULT_CODE.ERROR_API_INTERNAL_SERVER_ERROR or RESULT_CODE.ERROR_API_SERVICE_UNAVAILABLE =>
                unreachable,
            _ => null,
        };
        if (message is { } key) openRequestErrorDialog(key.ToText(), LocalTextKey.Q3_ResultDialogButton_ReturnTitle.ToText(), ended);
        else Dialog.ResultCodeDialog(result, null, ended);
    }
}
