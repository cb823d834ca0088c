/*
 * Chains the steps between the tap and the id log-in: terms, server address, app version,
 * maintenance, sound version, then LoginQ3Server. Each method starts the next from its callback,
 * so these calls alone fix the order. The tap calls ActiveTitle(false) once the terms are settled,
 * and a step that breaks the chain ends in ActiveTitle(true) or OnFailedLogin.
 */
namespace Velda;

// From the tap to the id service: one question to the servers after another.
public partial class TitleUIRoot
{
    void onTapToStart()
    {
        if (m_IsPlayingMovie) return;
        SetStartMovieInterval(false);
        AskForTerms(() =>
        {
            ActiveTitle(false);
            // While a new player thinks of a name, the opening film gets ready.
            if (!ExistGdKey) MoviePlayer.Next = MOVIE_NAME;
            CheckAppUrl();
            PlayVoice();
            LocalSoundDataKey.SE0001.Play();
        });
    }

    /// <summary>Goes on only with a player who has accepted the terms, now or before.</summary>
    void AskForTerms(Action onConsent)
    {
        if (ExistUdKey || m_ConsentTermsOfService)
        {
            onConsent();
            return;
        }
        taskConsentTermsOfService(isConsent =>
        {
            // After a refusal onConsent is not called, and the countdown that the callers stopped
            // starts again from 0.
            if (isConsent) onConsent();
            else SetStartMovieInterval(true);
        });
    }

    void taskConsentTermsOfService(Action<bool> onComplete)
    {
        // Set before Open, and IsConsent is read only at the closing, when the player's choice is
        // made.
        m_TermsOfServiceDialog.mClosedOnce = () => onComplete(m_TermsOfServiceDialog.IsConsent);
        m_TermsOfServiceDialog.Open();
    }

    /// <summary>
    /// The failure path gets the same next step, so OnGetServerFailed can also lead on to the
    /// version check.
    /// </summary>
    void CheckAppUrl() => SendGetServerUrl(CheckAppVersion, () => OnGetServerFailed(CheckAppVersion));

    void CheckAppVersion()
    {
        LoadingManager.ActiveSmall();
        MngLogInInfo.SendCheckAppVersion(() =>
        {
            LoadingManager.DeactiveSmall();
            CheckMaintenance();
        }, url =>
        {
            // A required update ends the chain: the dialog gets the url, and CheckMaintenance is
            // not reached.
            LoadingManager.DeactiveSmall();
            m_VersionUpDialog.Open(url);
            OnFailedLogin();
        });
    }

    void CheckMaintenance()
    {
        LoadingManager.ActiveSmall();
        Protocol.ClientProtocol.Recv_mente_check_r_completed_once(answer =>
        {
            LoadingManager.DeactiveSmall();
            // Maintenance is caught before the general dialog because its title and text come with
            // the answer. On success the other branch goes on to SendGetSoundVersion.
            if (answer.ResultCode == RESULT_CODE.ERROR_MAINTENANCE)
                Dialog.CreateErrorDialog(answer.news_title, answer.news_comment, () => ActiveTitle(true), isFade: true)?.Open();
            else Dialog.ResultCodeDialog(answer.ResultCode, SendGetSoundVersion, OnFailedLogin, isUseIgnoreText: true);
        }).send_mente_check();
    }

    void SendGetSoundVersion()
    {
        LoadingManager.ActiveSmall();
        Protocol.ClientProtocol.Recv_get_sound_version_r_completed_once(answer =>
        {
            LoadingManager.DeactiveSmall();
            MngSoundData.RegisterNotify(answer);
            LoginQ3Server();
        }).send_get_sound_version();
    }

    static void openRequestErrorDialog(string message, string btnLabel, Action ended) =>
        Dialog.CreateErrorDialog("", message, btnLabel, ended, null, null, isFade: true)?.Open();

    void PlayVoice()
    {
        // An empty array plays nothing. With 3 names Range gets 0 and 3, so its upper bound has to
        // be exclusive for the index to stay within 0 to 2.
        if (mVoiceFileNames.Length > 0) mVoiceFileNames[Chance.Range(0, mVoiceFileNames.Length)].Play();
    }
}
