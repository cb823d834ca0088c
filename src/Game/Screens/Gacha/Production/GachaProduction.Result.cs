/*
 * Ends a run by queueing the list of results, the buttons and then the notices that the settings
 * ask for, so that each waits for the one before. The queue is started through Play, which lets
 * ClearTasks stop it when the scene closes or loads another run.
 */
using static Velda.SystemTextKey;

namespace Gacha;

// The end of a run: all results at once, the two buttons, and what the player should know.
public partial class GachaProduction
{
    void Confirm(Action onComplete)
    {
        m_SoulRoot.Init();
        PlayHiRaritySkipFade(forwards: false, immediately: false, null);

        var tasks = new SingleTask();
        // A single result that was played in full is still on the screen and needs no list; after
        // a skip the list is shown even for one.
        if (!IsSingle || m_SkipsToResult) tasks.Add(ShowList);
        tasks.Add(ShowButtons);

        if (m_Settings.ExistsExtraReward) Tell(Gacha_Omake_Notification_Title, Gacha_Omake_Notification_Message);
        if (m_Settings.ExistsEquipSet) tasks.Add(ended => NavigationUI.PlayFirstNavi(FirstNaviKey.EquipSet, ended));
        if (m_Settings.IsCardOverflow) Tell(Gacha_Dialog_SpiritOverflow_Title, Gacha_Dialog_SpiritOverflow_Message);
        if (m_Settings.IsEquipOverFlow)
            Tell(Gacha_Dialog_EquipOverflow_Title, SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()
                ? Gacha_Dialog_EquipOverflow_Message
                : Gacha_Dialog_EquipOverflow_Message_BeforeWorkshopUnlock);
        if (m_Settings.IsItemOverFlow) Tell(Gacha_Dialog_ItemOverflow_Title, Gacha_Dialog_ItemOverflow_Message);
        Play(tasks, onComplete);

        // The texts are looked up when the notice is due, not when it is queued.
        void Tell(SystemTextKey title, SystemTextKey message) => tasks.Add(ended =>
            Dialog.Tell(title.ToText(), message.ToText(m_Settings.GachaData.GachaName), ended));
    }

    void ShowList(Action onComplete)
    {
        HideFlips();
        // The flips have just been hidden, so the next run has to fade out this list instead.
        m_PlayOut = m_ResultRoot.PlayOut;
        m_ResultRoot.Play(Results.Count, onComplete);
    }

    void ShowButtons()
    {
        SoundDataKey.SE0307.Play();
        m_GoNextButton.SetActive(false);
        m_CloseButton.SetActive(true);
        m_AgainButton.SetActive(m_Settings.CanGachaAgain);
        // Alone, the close button goes to the middle; otherwise it returns to its stored place,
        // since an earlier run may have moved it.
        m_CloseButton.Transform.LocalPosition = m_Settings.CanGachaAgain
            ? m_CloseButtonOriginPosition
            : m_CloseButtonOriginPosition with { X = 0f };
    }
}
