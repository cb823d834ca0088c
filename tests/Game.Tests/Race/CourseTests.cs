/*
 * Checks where waves appear on a course, how often the crimson rush starts, how pauses of the
 * clock combine and how damage before a boss is ranked. Course sets up a stage of eight blocks for
 * the first two; the others need only the clock from the base class or a Contributions object.
 */
using System.Numerics;
using Velda.Engine;
using Velda.Race;
using Xunit;

namespace Velda.Game.Tests.Race;

/// <summary>Places on a course, the race's clock, and ranks before a boss.</summary>
public sealed class CourseTests : BattleTest
{
    static RaceStageManager Course(bool allowsRush = true)
    {
        var course = new SceneNode("course").AddComponent<RaceStageManager>();
        course.SetupStage(new RaceStageData
        {
            StageBlockNum = 8,
            GoalSettings = new() { Index = 6 },
            CrimsonSettings = [new() { Index = 2 }, new() { Index = 4 }],
            EnemySettings =
            [
                new() { Index = 1, EnemySettingLane = ENEMY_SETTING_LANE_PATTERN.PATTERN_F },
                new() { Index = 3, EnemySettingBlock = ENEMY_SETTING_BLOCK_PATTERN.PATTERN_B_2 },
            ],
        }, allowsRush);
        return course;
    }

    /// <summary>
    /// The wave is an index into EnemySettings and not a block number: wave 1 is the one set in
    /// block 3.
    /// </summary>
    [Theory]
    [InlineData(0, 1, CHARA_SIZE_TYPE.SIZE_S, 10.25f, 1f)]
    [InlineData(0, 4, CHARA_SIZE_TYPE.SIZE_M, 12f, -2f)]
    [InlineData(1, 2, CHARA_SIZE_TYPE.SIZE_L, 33.4f, 0f)]
    public void A_wave_is_staggered_by_lane_and_size(int wave, int lane, CHARA_SIZE_TYPE size, float x, float y) =>
        Assert.True(Vector3.Distance(new(x, y, 0f), Course().GetEnemySpawnPosition(wave, lane, size)) < 0.001f);

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_race_that_allows_the_crimson_rush_has_exactly_one(bool isAllowed, int rushes)
    {
        // The stage offers two places for the rush but may use only one. Thirty courses are tried,
        // so that a single lucky one can't pass the test.
        for (var race = 0; race < 30; race++)
        {
            var course = Course(isAllowed);
            Assert.Equal(rushes, Enumerable.Range(0, 60).Count(x => course.CheckCrimsonRush(new(x, 0f, 0f))));
        }
    }

    [Fact]
    public void Closing_the_menu_does_not_release_a_lesson()
    {
        var clock = RaceTimeManager.Instance;
        // The event and the menu hold the clock separately. Resume lifts only the menu's hold, so
        // time stands still until EventResume.
        clock.EventPause();
        clock.Pause();
        clock.Resume();
        Assert.Equal(0f, clock.TimeScale);
        clock.EventResume();
        Assert.Equal(1f, clock.TimeScale);
    }

    /// <summary>
    /// Ranks are listed for the player and then for runners 2 and 3. With equal damage the player
    /// comes first, and between the other two runner 2 does.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 100, 1, 2, 3)]
    [InlineData(10, 300, 100, 3, 1, 2)]
    [InlineData(0, 50, 50, 3, 1, 2)]
    public void Before_a_boss_ranks_follow_damage_and_ties_go_to_the_player(int own, int first, int second, params int[] ranks)
    {
        var shares = new Contributions();
        (int Id, CHARACTER_TYPE Type, int Damage)[] runners =
            [(1, CHARACTER_TYPE.PLAYER, own), (2, CHARACTER_TYPE.NPC, first), (3, CHARACTER_TYPE.NPC, second)];
        foreach (var (id, type, _) in runners) shares.Start(id, type);
        foreach (var (id, type, damage) in runners) shares.Add(id, damage, type);
        // Runner 4 was never started, so the damage is refused and must not shift the ranks below.
        Assert.False(shares.Add(4, 999, CHARACTER_TYPE.NPC));
        Assert.Equal(ranks, new[] { shares.PlayerRank, shares.FindRival(2)!.Num, shares.FindRival(3)!.Num });
    }
}
