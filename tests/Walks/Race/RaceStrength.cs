using Velda.Race;

namespace Velda.Walks;

/// <summary>A slayer runs with what the team's screen has shown, with its ticket and the event's bonus, and in spite of a cold.</summary>
sealed class RaceStrength : RaceWalk
{
    const uint Banquet = 100500101, SpeedTicket = 4405001, EventSword = 100002, Cold = 3;

    protected override uint Condition => Cold;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        holdings.Give(REWARD_TYPE.ITEM, SpeedTicket, 1);
        holdings.AddEquipment(EventSword).chara_id = player.Characters[0].chara_id;
        foreach (var place in player.SupportDeck) place.card_uniqid = holdings.AddCard(10101011).card_uniqid;
    }

    protected override void Play()
    {
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        Look("shown", after: 1);
        var shown = Array.ConvertAll(["Hp", "Attack", "Defense"], value => int.Parse(Text($"Deck1/Member1/Values/{value}/Number")));
        Tap("Footer/Home");
        EnterHome();

        Enter(Banquet, new UseItemData(SpeedTicket, 1));
        Until(() => Director.IsInput, 60);
        var values = Runner.BattleParam.BasicParam;
        Assert.Equal([shown[0], shown[1] * 150 / 100, shown[2] * 130 / 100], [values.MaxHp, values.Atk, values.Def]);
        Assert.Equal(1.15f, values.MoveSpeed);
        Assert.Equal([TARGET_STATUS_TYPE.DEFENSE], RaceConfigDataManager.Instance.PlayerConfigureArray[0].EventBornusList);
        Look("event bonus", 0.5f);
        var start = Runner.Position.X;
        Until(() => Runner.Position.X > start + 10, 20);
        Look("with a cold");
        Leave();
    }
}
