/*
 * Checks the rules behind the stage selection: paging of notices, choice of openings and talks,
 * pauses in a talk, who may face the grand boss, the countdown text and the days of the tower.
 * Most tests hand plain values to a static method and compare the result. Only the grand boss test
 * needs state, namely characters pushed by the server and an expedition.
 */
using Xunit;

namespace Velda.Game.Tests;

public class StageSelectTests : StoreTest
{
    /// <summary>
    /// In the second case 2 + 3 lines fit, but another 2 would make 7, so a new page begins. Eight
    /// lines exceed any page and get one to themselves.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1, 1, 1, 1, 1, 1 }, new[] { 6, 1 })]
    [InlineData(new[] { 2, 3, 2, 1 }, new[] { 2, 2 })]
    [InlineData(new[] { 1, 8, 1 }, new[] { 1, 1, 1 })]
    public void Notices_fill_pages_of_six_lines_and_a_longer_one_stands_alone(int[] lines, int[] messagesOnPages)
    {
        // A text of count - 1 line breaks has count lines.
        var messages = lines.Select(count => new StageOpenings.OpenStageDialogMessage(new string('\n', count - 1), QUEST_RANK.NORMAL));

        Assert.Equal(messagesOnPages, StageOpenings.ToPages(messages).Select(page => page.Count));
    }

    /// <summary>
    /// The highest id decides, not the order: 3 has its own script, while 7 plays script 5. No new
    /// stage gives 0.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 3, 1, 2 }, 3)]
    [InlineData(new uint[] { 4, 5, 6, 7 }, 5)]
    [InlineData(new uint[0], 0)]
    public void The_farthest_new_stage_or_its_group_has_its_opening_played(uint[] stages, uint script) =>
        Assert.Equal(script, StageOpenings.ChooseScript(stages.Select(id => new Common.StageDataWithMst(new(id, []), 1, isEvent: false))));

    /// <summary>
    /// The place in the list does not matter, as 251 wins from second place. The id 999 is passed
    /// over, and alone it gives null.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 101, 301, 999 }, 301u)]
    [InlineData(new uint[] { 301, 251 }, 251u)]
    [InlineData(new uint[] { 999 }, null)]
    public void A_rare_ticket_is_talked_of_before_that_of_a_higher_kind(uint[] talks, uint? chosen) =>
        Assert.Equal(chosen, RaceBuffProduction.ChooseTalk(talks)?.TalkId);

    /// <summary>
    /// Tags work with ordinary and full-width percent signs, and their pauses add up. An unknown
    /// tag vanishes without a pause, whereas an empty line still waits 1.5 seconds.
    /// </summary>
    [Theory]
    [InlineData("夜%WAIT_SHORT%％WAIT_LONG％", "夜", 2.5f)]
    [InlineData("夜%OTHER%", "夜", 0f)]
    [InlineData("", "", 1.5f)]
    public void Tags_in_a_talk_are_pauses(string line, string text, float pause) =>
        Assert.Equal(new(text, pause), RaceBuffProduction.ReadLine(line));

    [Fact]
    public void Only_grand_slayers_who_are_at_home_can_face_the_grand_boss()
    {
        const uint plain = 10000001, away = 10000002, atHome = 10000003;
        Push(static answer => answer.CharaUpdateNotify(
        [
            new() { chara_id = plain, title_id = 9 }, new() { chara_id = away, title_id = 10 }, new() { chara_id = atHome, title_id = 10 },
        ]));
        // Sends one of the two with title 10 away, so that title and presence are tested apart.
        Common.MngExpeditionData.SetData([new() { position_id = 1, chara_id = away, expedition_id = 11 }]);

        Assert.Equal([atHome], GrandBoss.FindEligible().Select(chara => chara.CharaId));
    }

    [Theory]
    [InlineData(3600, "01時間00分")]
    [InlineData(61, "01分01秒")]
    [InlineData(59, "59秒")]
    public void The_burst_counts_down_in_two_units(int seconds, string text) => Assert.Equal(text, SpiritBustGauge.ToText(seconds));

    /// <summary>
    /// With 2, turns of two days alternate and the second one matches. With 3, the match is the
    /// third block of three days. With 0, no day is left out.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9 })]
    [InlineData(2, new[] { 3, 4, 7, 8 })]
    [InlineData(3, new[] { 7, 8, 9 })]
    public void Challenges_of_the_tower_take_turns(int count, int[] days) =>
        Assert.Equal(days, Enumerable.Range(1, 9).Where(day => TowerDays.IsMatch(1, 1, count, day)));
}
