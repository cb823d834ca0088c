/*
 * Drives the server through a test client with an entered player and checks that titles, missions,
 * stories and the bond with a character follow from the right deeds alone. Change writes the
 * player's state directly, requests play the deeds, and Read or the notifications in the answers
 * show the outcome. Two tables feed the larger theories: s_deeds pairs a title with the state just
 * short of it and the step that earns it, and s_missions pairs a mission with one act that counts
 * for it.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What a player has done brings what the game's texts promise for it.</summary>
public sealed class DeedTests : IDisposable
{
    const uint Corvin = 10000001, Festival = 100000, Tea = 302003;

    static readonly GameTables s_tables = new TestContent().Tables;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    TestAnswer Home() => m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check();

    uint[] TitlesTold() => Home().Get<RecvGetTitleNotify>(FUNCTIONS.GET_TITLE_NOTIFY).title_id;

    /// <summary>
    /// Change takes an action and hands back no value here, so the result leaves through a captured
    /// variable. A read that yields null returns null in spite of the non-null return type.
    /// </summary>
    T Read<T>(Func<Player, T> read)
    {
        var value = default(T);
        m_client.Change(player => value = read(player));
        return value!;
    }

    /// <summary>
    /// Counts a deed without playing it, so a test can reach high numbers at once. The time passed
    /// on is the real one, not that of the client's clock.
    /// </summary>
    static void Do(Player player, Deed deed, uint times) =>
        new MissionRules(s_tables, player, DateTimeOffset.UtcNow).Count(deed, times);

    /// <summary>
    /// Writes the records directly, without races, and replaces a record that a course already has.
    /// </summary>
    static void Clear(Player player, IEnumerable<CourseMst> courses)
    {
        foreach (var course in courses) player.Courses[course.CourseId] = new("100", 1, 60_000);
    }

    /// <summary>
    /// Almost must leave the player one step short and Whole must complete the deed on top of it.
    /// For title 4 the counts add up, 29 + 1 = 30 pieces, and for title 5 it is 99 + 1 = 100
    /// expeditions. Titles 3, 6 and 101 set a state instead, so their second action states the full
    /// amount again.
    /// </summary>
    static readonly Dictionary<uint, (Action<Player> Almost, Action<Player> Whole)> s_deeds = new()
    {
        [2] = (static _ => { }, static player => Do(player, Deed.RunRace, 1)),
        [3] = (static player => Meet(player, 9), static player => Meet(player, 10)),
        [4] = (static player => Do(player, Deed.CreateEquipment, 29), static player => Do(player, Deed.CreateEquipment, 1)),
        [5] = (static player => Do(player, Deed.SendExpedition, 99), static player => Do(player, Deed.SendExpedition, 1)),
        [6] = (static player => Clear(player, LastStage.SkipLast(1)), static player => Clear(player, LastStage)),
        [101] = (static player => player.Characters[0].title_id = 9, static player => player.Characters[0].title_id = 10),
    };

    /// <summary>
    /// Whole-number division keeps the leading digits of the id: 1090201 / 10000 = 109.
    /// </summary>
    static IEnumerable<CourseMst> LastStage => s_tables.Courses.Where(static row => row.CourseId / 10_000 == 109);

    /// <summary>
    /// Replaces the album with one entry fewer than the number asked for: Meet(player, 10) writes 9
    /// cards, Meet(player, 9) writes 8.
    /// </summary>
    static void Meet(Player player, int spirits) =>
        player.Details[0].card_album_data = [.. s_tables.Cards.Take(spirits - 1).Select(static row => new CardAlbumData(row.CardId, 0))];

    public static TheoryData<uint> Titles => [.. s_deeds.Keys];

    /// <summary>
    /// The first look at home proves that the state just short of the deed brings nothing. The
    /// second must name this title alone, and the third must be empty, because a title that has
    /// been told is not told again.
    /// </summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void A_title_comes_with_its_deed_and_the_home_tells_of_it_once(uint title)
    {
        var (almost, whole) = s_deeds[title];
        m_client.Change(almost);
        Assert.Empty(TitlesTold());
        m_client.Change(whole);
        Assert.Equal([title], TitlesTold());
        Assert.Empty(TitlesTold());
        // Title 1 is in the list without any deed of this test, and the new one comes after it.
        Assert.Equal([1, title], m_client.Ask(FUNCTIONS.GET_TITLE_LIST)
            .Get<RecvTitleListNotify>(FUNCTIONS.TITLE_LIST_NOTIFY).title_data.Select(static owned => owned.title_id));
    }

    [Fact]
    public void The_next_race_tells_of_the_title_that_a_rank_won_by_gifts_has_brought()
    {
        // Leaves the challenge of the slayer rank as the one thing that can still be missing from
        // the group, so the gifts below are what completes it.
        m_client.Change(static player =>
        {
            foreach (var challenge in player.Details[0].chara_challenge_group_data.chara_challenge_data)
                if (s_tables.Challenges[challenge.challenge_id].ChallengeType != CHALLENGE_TYPE.SLAYER_RANK) challenge.is_clear_flag = 1;
        });
        m_client.Give(REWARD_TYPE.GIFT, Tea, 20);
        // The answer may hold several notices of this kind; the last one shows the state after the
        // gifts have been counted.
        var group = m_client.Ask(FUNCTIONS.UPDATE_GIFT_CHARA, new RecvUpdateGiftChara { chara_id = Corvin, item_id = Tea, amount = 20 })
            .Last<RecvCharaChallengeGroupInfoNotify>(FUNCTIONS.CHARA_CHALLENGE_GROUP_INFO_NOTIFY).chara_challenge_group_data;
        Assert.Equal(1u, group.challenge_group_id);
        Assert.DoesNotContain(group.chara_challenge_data, static challenge => challenge.is_clear_flag == 0);

        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = 1010101, chara_team_id = 1 }).Check();
        // Fourth place is enough, since the title comes from the group that was already complete
        // and not from winning this race.
        var answer = m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new() { race_course_run_result_data = new() { course_id = 1010101, race_result = 4 } },
        }).Check();
        var told = answer.Get<RecvCharaChallengeGroupUpdateNotify>(FUNCTIONS.CHARA_CHALLENGE_GROUP_UPDATE_NOTIFY)
            .chara_challenge_group_data[0];
        Assert.True(told is { challenge_group_id: 1, is_clear_flag: 1, is_chara_title_update: 1 });
        Assert.True(answer.Has(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY));
        Assert.Equal(2u, Read(static player => player.Characters[0].title_id));
    }

    /// <summary>
    /// Team 2 with the course won opens episode 10710621. The new run must drop the team membership
    /// and still leave that story open.
    /// </summary>
    [Fact]
    public void A_team_story_stays_open_when_the_festival_begins_anew()
    {
        m_client.Change(static player => (player.EventTeams[Festival], player.Courses[100500301]) = (2, new("100", 1, 60_000)));
        // Lets the server see the team and the won course while the present run lasts; the 31 days
        // added next lead into another run.
        Home();
        m_client.Clock.Now += TimeSpan.FromDays(31);
        Assert.True(m_client.Ask(FUNCTIONS.GET_EPISODE_LIST).Get<RecvEpisodeDataListNotify>(FUNCTIONS.EPISODE_DATA_LIST_NOTIFY)
            .episode_data.SelectMany(static group => group.episode_detail_data)
            .Single(static episode => episode.episode_id == 10710621).open_flag == (byte)IS_OPEN_FLAG.OPEN);
        Assert.False(Read(static player => player.EventTeams.ContainsKey(Festival)));
    }

    /// <summary>
    /// The client sends all three parts of the profile both times. Sending back the stored values
    /// must leave the three missions at 0, and sending three different values must raise each to 1.
    /// </summary>
    [Fact]
    public void Only_what_has_changed_in_the_profile_counts_for_its_missions()
    {
        var profile = Read(static player => player.Profile);
        Write(profile.comment, profile.user_name, profile.icon_id);
        Assert.Equal([0, 0, 0], Counts());
        // Owning both icons means that the one chosen below can be set, whichever is in use now:
        // with icon 1 in use it picks 2, otherwise 1.
        m_client.Change(static player => player.Icons = [new(1, 1), new(2, 1)]);
        Write("こんばんは", "ソラ", profile.icon_id == 1 ? 2u : 1u);
        Assert.Equal([1, 1, 1], Counts());

        uint[] Counts() => Array.ConvertAll([110u, 111u, 112u], CountOf);

        void Write(string comment, string name, uint icon)
        {
            m_client.Ask(FUNCTIONS.UPDATE_PLAYER_COMMENT, new RecvUpdatePlayerComment { comment = comment }).Check();
            m_client.Ask(FUNCTIONS.UPDATE_PLAYER_NAME, new RecvUpdatePlayerName { user_name = name }).Check();
            m_client.Ask(FUNCTIONS.UPDATE_PLAYER_ICON, new RecvUpdatePlayerIcon { icon_id = icon }).Check();
        }
    }

    /// <summary>
    /// Runs a course from start to first place. The start has to come first, as the result belongs
    /// to a race that is under way.
    /// </summary>
    void Race(uint course)
    {
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = 1 }).Check();
        m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new() { race_course_run_result_data = new() { course_id = course, race_result = 1 } },
        }).Check();
    }

    /// <summary>
    /// The card just given is expected at the end of the list and is used up as material for the
    /// first card, so the player must hold another card beforehand.
    /// </summary>
    void Combine()
    {
        m_client.Give(REWARD_TYPE.CARD, 19901011, 1);
        var cards = Read(static player => player.Cards);
        m_client.Ask(FUNCTIONS.COMBINE_CARD, new RecvCombineCard
        {
            base_card_uniqid = cards[0].card_uniqid,
            material_card_uniqid_list = [cards[^1].card_uniqid],
        }).Check();
    }

    void GiveTea()
    {
        m_client.Give(REWARD_TYPE.GIFT, Tea, 1);
        m_client.Ask(FUNCTIONS.UPDATE_GIFT_CHARA, new RecvUpdateGiftChara { chara_id = Corvin, item_id = Tea, amount = 1 }).Check();
    }

    void Touch()
    {
        m_client.Ask(FUNCTIONS.START_TOUCH_SKINSHIP, new RecvStartTouchSkinship { chara_id = Corvin }).Check();
        m_client.Ask(FUNCTIONS.UPDATE_TOUCH_SKINSHIP, new RecvUpdateTouchSkinship { chara_id = Corvin, dokidoki_exp = 50 }).Check();
    }

    /// <summary>
    /// Gives the recipe and then the full amount of each material it lists, so the request cannot
    /// fail for want of anything.
    /// </summary>
    void Craft()
    {
        var recipe = s_tables.Recipes.First();
        m_client.Give(REWARD_TYPE.RECIPE, recipe.RecipeId, 1);
        foreach (var need in s_tables.RecipeMaterials.Where(need => need.RecipeId == recipe.RecipeId))
            m_client.Give(need.RewardType, need.MaterialId, need.MaterialNum);
        m_client.Ask(FUNCTIONS.CREATE_EQUIP_BY_RECIPE, new RecvCreateEquipByRecipe { recipe_id = recipe.RecipeId }).Check();
    }

    /// <summary>
    /// Writes the course as won before asking for the expedition. The one sent is 10000002, so
    /// Corvin stays at home for the gift and the touch that other acts need.
    /// </summary>
    void SendAway()
    {
        m_client.Change(static player => player.Courses[1010101] = new("100", 1, 1));
        m_client.Ask(FUNCTIONS.SET_START_EXPEDITION,
            new RecvSetStartExpedition { position_id = 1, chara_id = 10000002, expedition_id = 10 }).Check();
    }

    /// <summary>
    /// Needs a present in the box; with an empty one the index fails before any request is made.
    /// </summary>
    void TakePresent()
    {
        var present = Read(static player => player.Presents[0]);
        m_client.Ask(FUNCTIONS.ACCEPT_PRESENT, new RecvAcceptPresent { present_id = present.present_incid }).Check();
    }

    /// <summary>
    /// Each act must raise its own mission by exactly one and leave the other missions listed here
    /// at their counts. The acts run one after another on the same player, so none may spoil what a
    /// later one needs.
    /// </summary>
    static readonly Dictionary<uint, Action<DeedTests>> s_missions = new()
    {
        [1] = static test => test.Race(1010101),
        [3] = static test => test.Combine(),
        [4] = static test => test.GiveTea(),
        [5] = static test => test.SendAway(),
        [6] = static test => test.Touch(),
        [104] = static test => test.Craft(),
        [106] = static test => test.Home(),
        [108] = static test => test.TakePresent(),
    };

    public static TheoryData<uint> Missions => [.. s_missions.Keys];

    [Theory]
    [MemberData(nameof(Missions))]
    public void A_mission_counts_what_its_text_asks_for_and_nothing_else(uint mission)
    {
        // With all courses won beforehand, the race among the acts is a repeat and not a first
        // win.
        m_client.Change(static player => Clear(player, s_tables.Courses));
        // Plays the seven other acts first, which must leave this mission at 0. Its own act then
        // has to bring it to 1, so both a false count and a missing one are caught.
        foreach (var (other, act) in s_missions)
            if (other != mission) act(this);
        Assert.Equal(0u, CountOf(mission));
        s_missions[mission](this);
        Assert.Equal(1u, CountOf(mission));
    }

    /// <summary>
    /// A mission that has no entry yet reads as 0.
    /// </summary>
    uint CountOf(uint mission) => Read(player => player.Missions.GetValueOrDefault(mission)?.Count ?? 0);

    /// <summary>
    /// Mission 1 counts both races, while mission 105 counts course 1010101 alone: the pair goes
    /// from (1, 0) to (2, 1).
    /// </summary>
    [Fact]
    public void Only_the_race_before_the_gate_passes_it()
    {
        m_client.Change(static player => Clear(player, s_tables.Courses));
        Race(1010201);
        Assert.Equal((1u, 0u), (CountOf(1), CountOf(105)));
        Race(1010101);
        Assert.Equal((2u, 1u), (CountOf(1), CountOf(105)));
    }

    /// <summary>
    /// The wished thing may stand among the finds of the race itself or among those the event
    /// added; either must fulfil the wish.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_wish_that_is_fulfilled_deepens_the_bond(bool isBonusOfEvent)
    {
        const uint Course = 1010101;
        var drop = s_tables.Drops.First();
        RaceRewardData[] found = [new(1, [new((byte)drop.DropRewardType, drop.DropDetailId, 1)])];
        m_client.Change(player =>
        {
            player.Wishes = [new()
            {
                chara_id = Corvin, course_id = Course, request_start_time = (uint)m_client.Clock.Now.ToUnixTimeSeconds(),
                reward_type = (byte)drop.DropRewardType, detail_id = drop.DropDetailId, amount = 1,
            }];
            // The last race is written by hand, so that the find is certain and does not hang on
            // what a real race would drop.
            player.LastRace = new(new()
            {
                course_update_data = new() { course_id = Course },
                race_reward_data = isBonusOfEvent ? [] : found,
            }, [], [], []);
            if (isBonusOfEvent) player.LastRace.Event = new() { race_reward_data = found };
        });
        // The record above only tells of the find, so the thing itself has to be put into the
        // player's hands before it can be handed over.
        m_client.Give(drop.DropRewardType, drop.DropDetailId, 1);
        var before = Read(static player => player.Characters[0].love_exp);
        m_client.Ask(FUNCTIONS.UPDATE_CHARA_REQUEST_DATA, new RecvUpdateCharaRequestData { chara_id = Corvin, course_id = Course }).Check();
        Assert.True(Read(static player => player.Characters[0].love_exp) > before);
    }
}
