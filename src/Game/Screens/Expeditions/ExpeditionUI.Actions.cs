/*
 * Answers what the player does with a slot on the top screen, and starts the expedition he has
 * confirmed. Retiring and unlocking go to the server through Dialog.Await and end in Report, which
 * refreshes the top screen. Collecting goes through Collect to StartResultUI, which plays the
 * return, shows the gains, fetches slots and partners again and comes back through
 * ReturnFromResult. A start goes from OnExpedition to PlayDeparture. The rehearsal takes the same
 * ways but leaves out the requests to start and to collect.
 */
using Common;

namespace Velda;

// What the server is asked to do with a slot, and what the player sees of it.
public partial class ExpeditionUI
{
    /// <summary>
    /// Needs the top screen to have been loaded; its users here follow from a slot picked on that
    /// screen.
    /// </summary>
    ExpeditionTopUI Top => mTopUI.Value!;

    void OnExpeditionSlotSelected(ExpeditionSlotUIData slot, ExpeditionSlotUI.Result wish)
    {
        // OnExpedition reads the slot several screens later, so it is kept whatever the wish is.
        mData.mSlot = slot;
        switch (wish)
        {
            case ExpeditionSlotUI.Result.SELECT: LoadSceneNext(); break;
            case ExpeditionSlotUI.Result.RETIRE: Top.OpenDialogRetire(slot, () => Retire(slot)); break;
            case ExpeditionSlotUI.Result.UNLOCK: Top.OpenDialogUnlockSlot(slot, () => UnlockSlot(slot)); break;
            // The rehearsal has nothing to collect, so it skips the dialog and the request. This
            // guarded case must stand before the plain one.
            case ExpeditionSlotUI.Result.COMPLETE_NOW when IsTutorial: StartResultUI(slot); break;
            case ExpeditionSlotUI.Result.COMPLETE_NOW:
                Top.OpenDialogForceReturn(slot, () => Collect(slot, MngExpeditionData.SendResultExpeditionForce));
                break;
            case ExpeditionSlotUI.Result.CONFIRM_RESULT: Collect(slot, MngExpeditionData.SendResultExpedition); break;
        }
    }

    void Retire(ExpeditionSlotUIData slot) => MngExpeditionData.SendRetireExpedition(slot.mPosition, Dialog.Await(
        BlockInput, SystemTextKey.Expedition_Dialog_Error_Retire,
        () => Report(SystemTextKey.Expedition_Dialog_Retire_Title, SystemTextKey.Expedition_Dialog_Retire_Complete.ToText())));

    void UnlockSlot(ExpeditionSlotUIData slot) =>
        MngBillingAction.SendAddExpedition(
            1, Dialog.Await(BlockInput, SystemTextKey.Expedition_Dialog_Error_AddExpedition, () => ReportUnlocked(slot)));

    void ReportUnlocked(ExpeditionSlotUIData slot)
    {
        SoundDataKey.SE0112.Play();
        var text = SystemTextKey.Expedition_Dialog_Open_Complete.ToText(ExpeditionDataUtil.GetUnlockCost(), slot.mPosition);
        Report(SystemTextKey.Expedition_Dialog_Open_Title, text);
    }

    /// <summary>
    /// Both ways of collecting share this and differ in the request passed as send. The slot is
    /// still the one from before the request, which the result screen relies on.
    /// </summary>
    void Collect(ExpeditionSlotUIData slot, Action<uint, Action<RESULT_CODE>?> send) =>
        send(slot.mPosition, Dialog.Await(BlockInput, SystemTextKey.Expedition_Dialog_Error_GetResult, () => StartResultUI(slot)));

    void Report(SystemTextKey title, string message) =>
        Dialog.CreateConfirmDialog(title.ToText(), message, () => Top.UpdateUI(null), isFade: true)?.Open();

    void OnExpedition()
    {
        var firstEmpty = MngExpeditionData.List.FirstOrDefault(static slot => slot.chara_id == 0);
        // A slot picked on the top screen wins. Without one, as from the workshop, the first
        // position whose chara_id is 0 is taken: with characters 7, 0, 0 in positions 1 to 3 that
        // is 2. If there is neither, the player is told before any input is blocked.
        if ((mData.mSlot?.mPosition ?? firstEmpty?.position_id) is not { } position)
        {
            Log.Warning("EXPEDITION POSITION NOT EMPTY");
            Dialog.Tell(SystemTextKey.Dialog_Title_Error, SystemTextKey.Expedition_Dialog_Error_FullPosition);
            return;
        }
        BlockInput(true);
        // Send is given for both callbacks, so the start is requested whichever of them
        // SynchronizeTime calls.
        if (IsTutorial) PlayDeparture();
        else MngUserData.SynchronizeTime(isProtocolSync: false, Send, Send);

        void Send() => MngExpeditionData.SendStartExpedition(
            position, mData.mCharaData!.CharaId, mData.mExpedition!.ExpeditionId, mData.mPartner,
            Dialog.Await(BlockInput, SystemTextKey.Expedition_Dialog_Error_Start, PlayDeparture));
    }

    void PlayDeparture()
    {
        BlockInput(true);
        mStartUI.PlayDepartureAnimation(mData.mCharaData!.CharaId, () =>
        {
            if (s_visit.Flow == ExpeditionUIFlow.WORKSHOP) EndForWorkshopFlow();
            else FetchPartners(() =>
            {
                // Both flows go on to the top screen from here: NORMAL starts over, from -1 to
                // entry 0, while the rehearsal steps from CONFIRM at 2 to TOP at 3.
                if (!IsTutorial) mFlowIndex = -1;
                LoadSceneNext();
            });
        });
    }

    void StartResultUI(ExpeditionSlotUIData slot)
    {
        BlockInput(true);
        var result = IsTutorial && RecipeMstTable.FindRow(msTutorialRecipeId) is { } recipe
            ? Pretend(recipe, slot.mData!)
            : MngExpeditionData.ResultList.FirstOrDefault(result => result.position_id == slot.mPosition);
        // Without a record for this position the return plays as a MISS, and the result screen
        // shows its error text.
        var outcome = IsTutorial ? EXPEDITION_RESULT.SUCCESS : (EXPEDITION_RESULT?)result?.expedition_result ?? EXPEDITION_RESULT.MISS;
        // The result screen is loaded first, so that it is ready when the animation ends. Input is
        // free while SetUI runs, since the player has to press OK there. The fetches come after
        // it, so that the top screen shows the state after collecting.
        new SingleTask
        {
            ended => mResultUI.Get(mScreens, _ => ended()),
            ended => mStartUI.PlayReturnAnimation(outcome, slot.mData!.chara_id, ended),
            () => mBackButton.SetActive(false),
            HideCurrent,
            () => BlockInput(false),
            ended => mResultUI.Value!.SetUI(slot.mData!, result, IsTutorial, ended),
            () => BlockInput(true),
            FetchSlots,
            FetchPartners,
        }.Play(ReturnFromResult);
    }

    /// <summary>The rehearsal seems to bring just what the recipe needs.</summary>
    static ExpeditionResult Pretend(RecipeMst recipe, ExpeditionData slot) => new()
    {
        position_id = slot.position_id,
        expedition_id = slot.expedition_id,
        expedition_result = (int)EXPEDITION_RESULT.SUCCESS,
        reward_money = recipe.NeedPrice,
        reward_data = [.. RecipeMaterialMstTable.Instance.Where(row => row.RecipeId == recipe.RecipeId)
            .Select(static row => new RewardData((byte)REWARD_TYPE.MATERIAL, row.MaterialId, row.MaterialNum))],
    };

    void ReturnFromResult()
    {
        mResultUI.Value!.Close();
        mBackButton.SetActive(true);
        // Slots are picked on TOP, where the index of the NORMAL flow is already 0, so Change can
        // go there without moving it.
        if (IsTutorial) EndForWorkshopFlow();
        else Change(ExpeditionUIType.TOP, null);
    }

    /// <summary>
    /// The way out when all is done; the back button leaves through OnBack instead.
    /// </summary>
    void EndForWorkshopFlow() => Leave(s_visit.OnFinished);
}
