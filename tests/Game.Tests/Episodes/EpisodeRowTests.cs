/*
 * Checks conditions and searches that need nothing but table rows: each test loads a few rows and
 * asks for the result, without a message from the server.
 */
using Xunit;
using Kind = Velda.PROFILE_EPISODE_OPEN_CONDITION_TYPE;

namespace Velda.Game.Tests;

/// <summary>What is worked out from design rows alone.</summary>
public class EpisodeRowTests : StoreTest
{
    /// <summary>
    /// LIKE alone sets no condition, but with a gift type it counts. Once rarity and gift type are
    /// both set, the item id no longer decides.
    /// </summary>
    [Theory]
    [InlineData("0,NONE,NONE,NONE", Kind.All)]
    [InlineData("0,NONE,LIKE,NONE", Kind.All)]
    [InlineData("301001,RARE2,NONE,NONE", Kind.Item)]
    [InlineData("0,RARE2,LIKE,NONE", Kind.Rarity)]
    [InlineData("0,NONE,VERY_HATE,FOOD", Kind.TasteType)]
    [InlineData("0,NONE,NONE,FOOD", Kind.GiftType)]
    [InlineData("301001,RARE3,LIKE,GOODS", Kind.Rarity_GiftType)]
    [InlineData("301001,NONE,LIKE,FOOD", Kind.TasteType_GiftType)]
    public void TheFirstRuleThatFitsNamesAProfilesCondition(string fields, Kind kind)
    {
        LoadTable("ProfileOpen", "profile_open_id,open_item_id,open_item_rarity,taste_type,gift_type,need_gift_amount", [$"1,{fields},3"]);
        Assert.Equal(kind, ProfileOpenMstTable.Require(1).ConditionType);
    }

    [Fact]
    public void AnEnemyIsSoughtOnlyWhereChallengesCount()
    {
        LoadTable("CourseEnemy", "course_enemy_id,enemy_id", ["1,7", "2,7", "3,8"]);
        LoadTable("Course", "course_id,challenge_boolean,course_enemy_id_list,boss_enemy_id_list",
            ["10,1,1/3,2", "20,0,1,", "30,1,3,", "40,1,3,2"]);
        // Enemy 7 stands in rows 1 and 2. Course 10 has both, one as boss, and is listed twice;
        // course 20 counts no challenges.
        Assert.Equal([10u, 10u, 40u], TransitionSearch.SearchCourseFromEnemy(7));
    }

    [Fact]
    public void ARecipeIsFoundOnlyWhereItHasAChance()
    {
        LoadTable("CourseRecipe", "course_id,recipe_id_list,drop_lot", ["10,5/6,9/9", "20,5/5,0/9", "30,6/5,9", "40,6,9"]);
        // Chances are paired with recipes by position. In course 20 the first 5 has chance 0, and
        // in course 30 the 5 has none.
        Assert.Equal([10u], TransitionSearch.SearchCourseFromItem(REWARD_TYPE.RECIPE, 5));
    }
}
