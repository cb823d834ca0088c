/*
 * Gives the same sword to two members and checks that only its owner holds it in a stance of her
 * own. Prepare puts the owner first in the team; Play looks at both on the deck screens, then
 * reads their weapon categories in a race.
 */
namespace Velda.Walks;

/// <summary>She takes the sword that was forged for her in both hands. Another holds it like any sword.</summary>
sealed class RaceStances : RaceWalk
{
    const uint Sword = 400021, Owner = 10000002;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        // False sorts before true, so the owner comes first, and the stable sort leaves the others
        // in their order: 1, 2, 3, 4 with owner 2 gives 2, 1, 3.
        TeamRules.SetMembers(player.Teams[0], player.Characters.Select(character => character.chara_id).OrderBy(id => id != Owner).Take(3));
        // These are the first two of the player's list, not of the team. They match members 1 and
        // 2 as long as the owner is one of them.
        foreach (var character in player.Characters.Take(2)) holdings.AddEquipment(Sword).chara_id = character.chara_id;
    }

    protected override void Play()
    {
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        foreach (var member in (int[])[1, 2])
        {
            Tap($"Deck1/Member{member}/Card");
            UntilScreen(SceneName.CharaDetailScene);
            Look($"member {member}", after: 1);
            Back();
            UntilScreen(SceneName.CharaDeck);
            Wait(1);
        }
        Tap("Footer/Home");
        EnterHome();

        Start(FirstCourse);
        Assert.Equal([1u, 0u, 0u], Team.GetPlayerList().Select(member => member.BattleParam.BasicParam.WeaponSubCategoryId));
        Until(() => Runner.IsAliveBattleTarget, 60);
        TapInFights();
        LookAtMotion("blows", 1);
        Leave();
    }
}
