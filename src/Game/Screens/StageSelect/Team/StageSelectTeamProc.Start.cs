namespace Velda;

// From the start button to the race. Each check may stop the way, and gives the input back then.
public partial class StageSelectTeamProc
{
    readonly LazyDialog<InjuryConfirmDialog> m_InjuryConfirmDialog = new(InjuryConfirmDialog.DefaultBlueprintPath);
    readonly OnDemand<CharaRequestProduction> m_CharaRequestProduction = new(CharaRequestProduction.DefaultBlueprintPath);
    readonly OnDemand<RaceBuffProduction> m_RaceBuffProduction = new(RaceBuffProduction.DefaultBlueprintPath);

    void StartRace()
    {
        if (RefusesEndedEvent()) return;
        RequestEnableInput(false);
        new SingleTask
        {
            ended => StaminaCheck.Check(Selection.CourseData, ended, Stop),
            CheckSlayerCondition,
            CheckPurchaseRaceBuffItem,
            SendPurchaseRaceBuffItem,
            SendStartRace,
            static () => MwSoundManager.StopBGM("", fadeout: false, null),
            PlayCharaRequestProduction,
            PlayRaceBuffProduction,
            static () => MngTeamData.SaveSelectedTeamId(),
        }.Play(RequestStartRace);
    }

    /// <summary>Stamina may have been restored on the way, and tickets bought.</summary>
    void Stop()
    {
        Menu.Setup();
        RequestEnableInput(true);
        // Whoever is new has nobody else to tell him to try again.
        StartTutorial(static () => { });
    }

    void CheckSlayerCondition(Action onPassed)
    {
        var unwell = StageSelectTeamMenu.FindUnwellMembers();
        if (unwell.Count == 0)
        {
            onPassed();
            return;
        }
        m_InjuryConfirmDialog.Use(this, dialog => dialog.Open(unwell.Select(static chara => chara.CharaName), () =>
        {
            SoundDataKey.SE1160.Play();
            onPassed();
        }, Stop));
    }

    void CheckPurchaseRaceBuffItem(Action onPassed)
    {
        var lacking = ItemShop.Util.CheckCanPurchaseRaceBuffItem(Selection.RaceBuffItemPurchaseList);
        if (lacking.Count == 0)
        {
            onPassed();
            return;
        }
        Menu.WarnCannotPurchaseRaceBuffItem(lacking);
        Stop();
    }

    /// <summary>One by one. What is bought moves to the tickets to use, so that a failure further on buys nothing twice.</summary>
    void SendPurchaseRaceBuffItem(Action onBought)
    {
        var reserved = Selection.RaceBuffItemPurchaseList;
        reserved.RemoveAll(static ticket => ItemShop.Util.FindRaceBuffItemShopLineupData(ticket) == null);
        if (reserved is not [var ticket, ..])
        {
            onBought();
            return;
        }
        var lineup = ItemShop.Util.FindRaceBuffItemShopLineupData(ticket)!;
        MngShopData.SendPurchase(lineup.ShopId, lineup.LineupId, ticket.use_amount,
            answer => Dialog.ResultCodeDialog(answer.ResultCode, BuyNext, Stop));

        void BuyNext()
        {
            reserved.Remove(ticket);
            Selection.RaceBuffItemList.Add(ticket);
            SendPurchaseRaceBuffItem(onBought);
        }
    }

    void SendStartRace(Action onStarted)
    {
        Selection.TeamId = MngTeamData.SelectedTeamId;
        RequestSendRaceStart(onStarted, Stop);
    }

    void PlayCharaRequestProduction(Action onComplete)
    {
        if (MngCharaRequestData.NewRequestData is { } wish)
            m_CharaRequestProduction.Get(Stage, production => production.Play(wish, onComplete));
        else onComplete();
    }

    /// <summary>Without a talk the screen stays as it is, for the cover that leads into the race.</summary>
    void PlayRaceBuffProduction(Action onComplete)
    {
        if (RaceBuffProduction.ChooseTalk(MngQuestData.RaceStartData?.BuffEventIds ?? []) is not { } talk)
        {
            onComplete();
            return;
        }
        m_RaceBuffProduction.Get(Stage, production => FadeManager.FadeOut(() =>
        {
            SetShown(false);
            RequestDisplayBackButton(false);
            RequestDisplayStageBgFilter(false);
            HeaderFooterManager.Instance.SetActive(false);
            production.Play(talk, onComplete);
        }));
    }
}
