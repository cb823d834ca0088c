/*
 * Sends the player's whole state in one answer, from profile and inventory to characters, cards,
 * teams, items and events. Load first brings stored data into shape and then reports it.
 * TellInventory and ItemTabs also serve the requests about the bag, so both places send the same
 * form.
 */
namespace Velda.Server;

// The whole state of a player, as the client needs it before any screen.
partial class GameRequests
{
    protected override void Load(RecvLoad request, AnswerWriter answer)
    {
        // The repairs come before the first notice, because the details sent below must already be
        // tidied and completed.
        KeepTutorialGift();
        TidyAlbums();
        foreach (var details in Player.Details) CharacterRules.CompleteProfile(Tables, details);
        answer.GetServerInfoNotify(ServerTimeText);
        answer.PlayerInfoNotify(Player.Profile);
        answer.BillingNotify(Player.Profile.billing_data, Player.MonthlyPayment);
        answer.Q3idStatusNotify(Player.Status, Player.Status);
        answer.UserCodeNotify(Account.Code);
        TellInventory(answer);
        answer.CharaListNotify([.. Player.Characters]);
        answer.CharaDetailListNotify([.. Player.Details]);
        answer.CharaUpStatusListNotify(CharacterGains());
        answer.CardListNotify([.. Player.Cards]);
        answer.SupportCardDeckNotify([.. Player.SupportDeck]);
        answer.EquipListNotify([.. Player.Equipment]);
        answer.CharaTeamNotify([.. Player.Teams]);
        answer.TeamUpStatusListNotify(TeamGains());
        answer.ItemListNotify(ItemTabs());
        answer.VoiceQuartzListNotify([.. Player.Quartz]);
        answer.GetProofNotify([.. Player.Proofs]);
        answer.EventInfoNotify(EventRules.ScheduleFor(Tables, Player, ServerTime));
        answer.LoadR();
    }

    /// <summary>Albums of earlier versions held spirits that belong to nobody, too: nobody could look at those pages any more.</summary>
    void TidyAlbums()
    {
        // A page goes only when its card is in the tables with a CombineMaterialFlag other than 0;
        // pages of unknown cards stay. Running this at every load is harmless, as a tidied album
        // loses nothing more.
        foreach (var details in Player.Details)
            details.card_album_data = Array.FindAll(details.card_album_data,
                page => !Tables.Cards.TryGetValue(page.card_id, out var row) || row.CombineMaterialFlag == 0);
    }

    void TellInventory(AnswerWriter answer) =>
        answer.InventoryNotify([.. Player.Capacities.Select(capacity => new InventoryData((int)capacity.Key, capacity.Value))]);

    /// <summary>
    /// A tab without items is still sent, with an empty array.
    /// </summary>
    ItemInventoryData[] ItemTabs() => [.. Player.Items.Select(tab => new ItemInventoryData((uint)tab.Key, [.. tab.Value]))];
}
