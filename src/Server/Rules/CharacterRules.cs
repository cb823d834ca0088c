namespace Velda.Server;

/// <summary>What a character can do at each rank.</summary>
static class CharacterRules
{
    const uint StartHp = 800, HpPerRank = 60;
    const uint StartAttack = 100, AttackPerRank = 12;
    const uint StartDefense = 80, DefensePerRank = 10;

    public static void SetRank(CharaData character, uint rank)
    {
        character.slayer_rank = rank;
        character.chara_hp = character.chara_hp_max = StartHp + HpPerRank * (rank - 1);
        character.chara_attack = StartAttack + AttackPerRank * (rank - 1);
        character.chara_defense = StartDefense + DefensePerRank * (rank - 1);
    }

    public static CharaData Create(uint id, uint costume)
    {
        var character = new CharaData
        {
            chara_id = id, title_id = 1, chara_speed = 100, chara_agility = 100, chara_dexterity = 100, chara_critical = 5, chara_costume_id = costume,
        };
        SetRank(character, 1);
        return character;
    }
}
