/*
 * Compares the strength shown on the deck screen with what the race really uses. Prepare equips
 * the first member for the event and the second with a set of three; Play reads both from the
 * screen, enters the event's course with a ticket, and expects the shown values times fixed
 * percentages. The screen must be read first, as it is left before the race.
 */
using System.Globalization;
using Velda.Race;

namespace Velda.Walks;

/// <summary>A slayer runs with what the team's screen has shown, with its ticket and the event's bonus, and in spite of a cold.</summary>
sealed class RaceStrength : RaceWalk
{
    const uint Banquet = 100500101, SpeedTicket = 4405001, EventSword = 100002, Cold = 3;

    static readonly uint[] s_setOfSecond = [400021, 400022, 400023];

    protected override uint Condition => Cold;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        holdings.Give(REWARD_TYPE.ITEM, SpeedTicket, 1);
        holdings.AddEquipment(EventSword).chara_id = player.Characters[0].chara_id;
        foreach (var piece in s_setOfSecond) holdings.AddEquipment(piece).chara_id = player.Characters[1].chara_id;
        // Each place of the support deck gets a card of its own, with its own unique id.
        foreach (var place in player.SupportDeck) place.card_uniqid = holdings.AddCard(10101011).card_uniqid;
    }

    protected override void Play()
    {
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        Look("shown", after: 1);
        var (shown, second) = (ShownOf(1), ShownOf(2));
        Tap("Footer/Home");
        EnterHome();

        Enter(Banquet, new UseItemData(SpeedTicket, 1));
        Until(() => Director.IsInput, 60);
        var values = Runner.BattleParam.BasicParam;
        // Multiplies before dividing in whole numbers, so fractions are dropped: 333 * 130 / 100
        // is 432. The health of the first member stays as shown.
        Assert.Equal([shown[0], shown[1] * 150 / 100, shown[2] * 130 / 100], [values.MaxHp, values.Atk, values.Def]);
        Assert.Equal(1.15f, values.MoveSpeed);
        values = Team.GetPlayerList()[1].BattleParam.BasicParam;
        // The second member gains only in health, by a fifth, and none of the first one's attack
        // or defense.
        Assert.Equal([second[0] * 120 / 100, second[1], second[2]], [values.MaxHp, values.Atk, values.Def]);
        Assert.Equal([TARGET_STATUS_TYPE.DEFENSE], RaceConfigDataManager.Instance.PlayerConfigureArray[0].EventBornusList);
        Look("event bonus", 0.5f);
        var start = Runner.Position.X;
        Until(() => Runner.Position.X > start + 10, 60, KeepTapping);
        Look("with a cold");
        Leave();
    }

    /// <summary>
    /// The order of the names fixes the indexes that Play uses: 0 health, 1 attack, 2 defense.
    /// Separators are allowed, as the screen may group the digits.
    /// </summary>
    int[] ShownOf(int member) => Array.ConvertAll(["Hp", "Attack", "Defense"],
        value => int.Parse(Text($"Deck1/Member{member}/Values/{value}/Number"), NumberStyles.AllowThousands));
}
