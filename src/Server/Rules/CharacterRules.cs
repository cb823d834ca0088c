/*
 * Builds characters and applies what happens to them: experience, gifts, mind, illness and
 * friendship. The methods share no state; they change the character handed to them and read
 * thresholds from the game tables. HP, attack and defense follow from rank alone, so Create and
 * AddExperience both go through SetRank, which keeps them in step. AddExperience and AddFriendship
 * cap the stored total at the highest threshold of their table before they look up the rank.
 */
namespace Velda.Server;

/// <summary>What a character can do at each rank, and how they and the player rise.</summary>
static class CharacterRules
{
    const uint StartHp = 800, HpPerRank = 60;
    const uint StartAttack = 100, AttackPerRank = 12;
    const uint StartDefense = 80, DefensePerRank = 10;

    /// <summary>
    /// Ranks count from 1; a 0 would wrap around in the unsigned subtraction. Rank 3 gives 800 + 60
    /// * 2 = 920 HP, 124 attack and 100 defense, and current HP is refilled to the maximum.
    /// </summary>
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
            chara_id = id,
            title_id = 1,
            chara_speed = 100,
            chara_agility = 100,
            chara_dexterity = 100,
            chara_critical = 5,
            chara_costume_id = costume,
            mind_scale_type = (byte)MIND_SCALE_TYPE.LIGHT,
        };
        SetRank(character, 1);
        return character;
    }

    /// <summary>Adds the entries that aren't there yet. Those with a story have to be opened.</summary>
    public static void CompleteProfile(GameTables tables, CharaDetailData details)
    {
        var (id, known) = (details.chara_id, details.chara_profile_data);
        // Entries already held are kept as they are, so calling this again adds nothing twice. A
        // row without an episode (0) starts open.
        details.chara_profile_data =
        [
            .. known,
            .. from row in tables.Profiles
               where row.CharaId == id && !Array.Exists(known, entry => entry.profile_id == row.ProfileId)
               let isOpen = row.EpisodeId == 0 ? (byte)1 : (byte)0
               select new CharaProfileData(id, row.ProfileId, 0, isOpen, isOpen),
        ];
    }

    /// <summary>Gives the number of ranks gained.</summary>
    public static uint AddExperience(GameTables tables, CharaData character, uint experience)
    {
        character.love_exp = Math.Min(character.love_exp + experience, tables.CharacterLevels.Max(row => row.CharaNeedExp));
        var before = character.slayer_rank;
        // Thresholds are compared with the total, not with the step from the last rank, so one
        // large gain can pass several ranks. Some row must be within reach of the lowest total,
        // since Max throws on an empty selection.
        SetRank(character, tables.CharacterLevels.Where(row => row.CharaNeedExp <= character.love_exp).Max(row => row.SlayerRank));
        return character.slayer_rank - before;
    }

    /// <summary>
    /// A rarity of value 2 gives 160 when very liked, 80 when liked, 0 when hated and 40 otherwise.
    /// </summary>
    public static uint GiftExperience(GiftMst gift, TASTE_TYPE taste) => 20 * (uint)gift.Rarity * taste switch
    {
        TASTE_TYPE.VERY_LIKE => 4,
        TASTE_TYPE.LIKE => 2,
        TASTE_TYPE.HATE or TASTE_TYPE.VERY_HATE => 0u,
        _ => 1,
    };

    /// <summary>Moves the character's mind towards light or shadow.</summary>
    public static void TipMind(CharaData character, MIND_SCALE_TYPE side, uint weight)
    {
        if (side == MIND_SCALE_TYPE.NONE || weight == 0) return;
        long Signed(uint value, MIND_SCALE_TYPE of) => of == MIND_SCALE_TYPE.LIGHT ? value : -(long)value;
        // Light counts as positive and shadow as negative. From light 30, a weight of 50 towards
        // shadow gives 30 - 50 = -20, stored as 20 with type shadow; a balance of exactly 0 is
        // stored as light.
        var balance = Signed(character.mind_scale, (MIND_SCALE_TYPE)character.mind_scale_type) + Signed(weight, side);
        character.mind_scale = (uint)Math.Min(Math.Abs(balance), FullMind);
        character.mind_scale_type = (byte)(balance >= 0 ? MIND_SCALE_TYPE.LIGHT : MIND_SCALE_TYPE.SHADOW);
    }

    const long FullMind = 100;

    /// <summary>Injuries and illnesses pass by themselves. Gives those who are well again.</summary>
    public static CharaData[] Recover(GameTables tables, List<CharaData> characters, uint now)
    {
        // Condition 0 means well and is tested first, so the table is never asked for it.
        var recovered = characters.FindAll(character =>
            character.chara_condition != 0
                && character.last_condition_time + tables.Conditions[character.chara_condition].SickPeriod <= now);
        foreach (var character in recovered) character.chara_condition = 0;
        return [.. recovered];
    }

    /// <summary>Two characters become friends by what they do for each other; each keeps their own record of it. Gives the gain.</summary>
    public static uint AddFriendship(GameTables tables, CharaData character, uint friend, uint experience)
    {
        // Only this character's record changes; the friend's needs a call of its own.
        var record = character.chara_friendship_data.FirstOrDefault(record => record.friend_chara_id == friend);
        if (record == null)
            character.chara_friendship_data = [.. character.chara_friendship_data, record = new(character.chara_id, friend, 1, 0)];
        var before = record.friendship_exp;
        record.friendship_exp = Math.Min(record.friendship_exp + experience, tables.FriendshipLevels.Max(row => row.NeedExp));
        record.friendship_rank = tables.FriendshipLevels.Where(row => row.NeedExp <= record.friendship_exp).Max(row => row.FriendshipRank);
        // Less than the experience offered once the cap is reached, and 0 at the cap.
        return record.friendship_exp - before;
    }
}
