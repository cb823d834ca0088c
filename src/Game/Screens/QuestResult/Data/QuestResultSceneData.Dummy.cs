/*
 * Fills the scene data and the player, card and character stores with invented values, so that the
 * result scene can run without a race. InitWithDummy first makes up the player, whose characters
 * become the team, then hands the made-up course and result to Set, and last adds the request, the
 * gift and the challenges. The gains in the result must fit the totals in the stores, as the
 * standing before the race is found by subtracting one from the other.
 */
namespace Velda;

// A made-up result, for whoever looks at the scene by itself. There is no player then: the stores are filled here too.
partial class QuestResultSceneData
{
    public bool IsDummy { get; private set; }

    public void InitWithDummy()
    {
        var settings = new DummySettings();
        // Comes first because the team, the result and the challenges all need the ids it returns.
        var members = MakeUpPlayer(settings);
        // Positions count from 1, the index from 0.
        var team = new CharaTeamData(1, 1, [.. members.Select(static (id, i) => new CharaPostionData((uint)i + 1, id))]);
        var course = new CourseData
        {
            stage_id = settings.StageId,
            course_id = settings.CourseId,
            race_mission = settings.MissionStatus,
            quest_status = (byte)QUEST_STATUS.ALL_CLEAR,
        };
        Set(new(team), new(new StageData(settings.StageId, []), settings.WorldId, false), new(course),
            MakeUpResult(settings, members), null);

        (IsDummy, ClearsCourseFirstTime, MngQuestData.CrimsonPoint) = (true, false, settings.CrimsonPoint);
        // Reads the result just set, so it cannot move above Set. Enemy drops come first in that
        // array, so the wish is for the third material, the first of the slice 2..8.
        var wished = GetDropItemDataSetArray()[0];
        CharaRequestData = new(new() { chara_id = members[0], reward_type = (byte)wished.RewardType, detail_id = wished.DetailId });
        CharaResponseData = new((byte)REWARD_TYPE.MONEY, 0, settings.Gold);
        // Just the first member completes a group and gets the full production. The others have
        // one cleared challenge in an open group, which leads to a notice, so both ways can be
        // seen.
        CharaChallengeUpdateList = [.. members.Select(static (id, i) => MakeUpGroup(id, isClear: i == 0))];
    }

    static uint[] MakeUpPlayer(DummySettings settings)
    {
        // At most three cards, no two with the same first character. At least one is needed, since
        // the caller reads members[0].
        var cards = CardMstTable.Instance.Where(static row => row.Rarity == RARITY.RARE4).DistinctBy(static row => row.CharaId[0])
            .Take(3).ToArray();
        // Totals after the race. The result grants 1 rank and 100 experience, so ExpUpdateData
        // arrives at rank 2 - 1 = 1 and 100 - 100 = 0 experience before it.
        MngUserData.SetPlayerData(new() { user_rank = 2, exp = settings.PlayerExpGain });
        // The card's own id serves as its unique id; the characters below use the same number to
        // point to their card.
        MngCardData.ResetCardData(
            [.. cards.Select(static row => new CardData(new CardDataWithMst(row).Data) { card_uniqid = row.CardId })]);
        MngCharaData.SetCharaData([.. cards.Select(row => new CharaData
        {
            chara_id = row.CharaId[0], card_uniqid = row.CardId, slayer_rank = 2, love_exp = settings.SlayerExpGain, title_id = 2,
            challenge_group_id = 2, chara_hp = 860, chara_attack = 112, chara_defense = 90,
        })]);
        return [.. cards.Select(static row => row.CharaId[0])];
    }

    static RaceResultData MakeUpResult(DummySettings settings, uint[] members)
    {
        // Two of each material. The slices below reach up to index 9, so the table needs at least
        // nine rows, or taking them throws.
        var things =
            MaterialMstTable.Instance.Select(static row => new RewardData((byte)REWARD_TYPE.MATERIAL, row.MaterialId, 2)).ToArray();
        return new()
        {
            course_update_data = new()
            {
                course_id = settings.CourseId,
                race_mission = settings.MissionStatus,
                race_result = settings.RaceResult,
                course_record_time = settings.RaceTime,
                crimson_result = settings.CrimsonFlag,
            },
            player_update_data = new() { user_rank = 1, exp = settings.PlayerExpGain, money = settings.Gold, stamina_max = 51 },
            chara_update_data = [.. members.Select(id => new CharaUpdateData
            {
                chara_id = id, slayer_rank = 1, love_exp = settings.SlayerExpGain, chara_hp = 60, chara_attack = 12, chara_defense = 10,
            })],
            reward_recipe_id_list =
                [.. RecipeMstTable.Instance.DistinctBy(static row => row.IsEquipSet).Select(static row => row.RecipeId)],
            race_reward_data =
            [
                new((int)RACE_REWARD_TYPE.RACE_RESULT, things[..2]),
                new((int)RACE_REWARD_TYPE.ENEMY_DROP, things[2..8]),
                new((int)RACE_REWARD_TYPE.ESCAPE_BONUS, things[8..9]),
                new((int)RACE_REWARD_TYPE.JUDGMENT, [new((byte)REWARD_TYPE.ITEM, settings.FeatherId, 3)]),
            ],
        };
    }

    static CharaChallengeGroupData MakeUpGroup(uint charaId, bool isClear)
    {
        // Throws if the character has no challenge at all, so each card chosen above must belong
        // to one who has.
        var first = CharaChallengeMstTable.Instance.First(row => row.CharaId == charaId);
        var flag = isClear ? (byte)1 : (byte)0;
        // One flag fills both places of the group, while the challenge itself is cleared in either
        // case.
        return new(charaId, first.ChallengeGroupId, flag, flag,
            [new() { chara_id = charaId, challenge_id = first.ChallengeId, is_clear_flag = 1 }]);
    }

    /// <summary>
    /// All values have defaults, so a single one can be tried out by naming it in the constructor
    /// call. Those used for both course and result, such as the mission status, stay in step this
    /// way.
    /// </summary>
    sealed record DummySettings(
        uint WorldId = 1, uint StageId = 1, uint CourseId = 1010101, string MissionStatus = "111", byte RaceResult = 1, uint RaceTime = 100,
        uint PlayerExpGain = 100, uint SlayerExpGain = 100, uint Gold = 10000, uint CrimsonFlag = 1, uint CrimsonPoint = 100,
        uint FeatherId = 4404002);
}
