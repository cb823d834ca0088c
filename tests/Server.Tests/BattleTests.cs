/*
 * Starts races for a freshly entered player and checks how support items are counted during a race
 * and how a runner's strength is made up. Requests go through m_client, while Owned and the last
 * test look directly at the stored player through Change. Use turns an item id into the owned
 * item's unique id and reports only whether the server accepted it.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What runners take into a fight, and what they use up there.</summary>
public sealed class BattleTests : IDisposable
{
    /// <summary>
    /// The first two share one group and the horn belongs to another, which is what the limit below
    /// depends on.
    /// </summary>
    const uint Bouquet = 4101001, DawnBouquet = 4101002, Horn = 4101003;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    TestAnswer StartRace() => m_client
        .Ask(FUNCTIONS.GET_START_RACE,
            new RecvGetStartRace { stage_id = 1, race_id = 101010, course_id = 1010101, chara_team_id = 1 }).Check();

    ItemData Owned(uint id)
    {
        // The callback can't return a value, so the item is carried out in a local. Single throws
        // if the player has no entry for the id, so give the item first.
        ItemData? found = null;
        m_client.Change(player => found = player.Items[TAB_TYPE.ITEM].Single(item => item.item_id == id));
        return found!;
    }

    bool Use(uint id) => RESULT_CODE.SUCCESS ==
        m_client.Ask(FUNCTIONS.USE_ITEM_BY_RACE, new RecvUseItemByRace { item_uniqid = Owned(id).item_uniqid, use_num = 1 }).Result;

    [Fact]
    public void A_race_allows_three_support_items_of_each_group()
    {
        // Nine of each are more than the test uses, so a refusal can't come from running out.
        foreach (var id in (uint[])[Bouquet, DawnBouquet, Horn]) m_client.Give(REWARD_TYPE.ITEM, id, 9);
        // Outside a race the item is refused.
        Assert.False(Use(Bouquet));

        StartRace();
        // Bouquet, DawnBouquet and Bouquet fill the three uses of their common group, so the
        // fourth from that group fails. Horn still works because its group has its own count.
        Assert.Equal([true, true, true, false, true], [Use(Bouquet), Use(DawnBouquet), Use(Bouquet), Use(DawnBouquet), Use(Horn)]);
        // Only accepted uses cost anything: 9 - 2 = 7 bouquets, 9 - 1 = 8 dawn bouquets and 9 - 1
        // = 8 horns. The two refusals took nothing.
        Assert.Equal([7u, 8u, 8u], [Owned(Bouquet).amount, Owned(DawnBouquet).amount, Owned(Horn).amount]);

        // A new race starts the count afresh.
        StartRace();
        Assert.True(Use(Bouquet));
    }

    [Fact]
    public void A_runner_enters_with_the_strength_of_his_card_and_stays_as_he_was()
    {
        var runner = StartRace().Get<RecvRaceCharaUpdateNotify>(FUNCTIONS.RACE_CHARA_UPDATE_NOTIFY).race_chara_data[0];
        m_client.Change(player =>
        {
            var own = player.Characters.Single(character => character.chara_id == runner.chara_id);
            var card = player.Cards.Single(card => card.card_uniqid == own.card_uniqid);
            // With 100 of his own and 50 from the card, the runner must have 150 to 300. Had the
            // race written 150 back to the stored character, the lower bound would become 200 and
            // the check would fail.
            Assert.InRange(runner.chara_attack, own.chara_attack + card.card_attack, (own.chara_attack + card.card_attack) * 2);
            Assert.InRange(runner.chara_defense, own.chara_defense + card.card_defense, (own.chara_defense + card.card_defense) * 2);
        });
    }
}
