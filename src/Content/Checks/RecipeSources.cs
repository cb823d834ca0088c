/*
 * Reports recipes that no course, mission or lesson hands out, and recipe materials that nothing
 * yields. Run builds two sets of "TYPE id" texts, one for what is given and one for what can serve
 * as material, and looks up the rows of Recipe and RecipeMaterial in them. Given, Dropped and
 * Crafted all write that same form, so its spelling must change in all of them and in the lookups
 * together.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>Every recipe can be had, and so can all that it needs.</summary>
sealed class RecipeSources : ContentCheck
{
    const int RowsOnScreen = CProtocolSendLimit.EQUIP_MAKE_MATERIAL;

    protected override void Run()
    {
        var given = Given("PlayerMission").Concat(Given("SubTutorialReward")).Concat(Given("ExpeditionReward"))
            .Concat(Given("CourseReward", "course_reward_"))
            .Concat(Tables.PlacedRowsOf("CourseRecipe").SelectMany(static course => course.Row["recipe_id_list"].Split('/'))
                .Select(static id => $"RECIPE {id}"))
            .ToHashSet();
        foreach (var (place, recipe) in Tables.PlacedRowsOf("Recipe"))
            if (!given.Contains($"RECIPE {recipe["recipe_id"]}")) Faults.Add(place, "no course, mission or lesson gives this recipe");

        // The filter comes before Crafted is added, so equipment counts as a material only if a
        // recipe makes it, even where an expedition gives it.
        var yielded = Given("ExpeditionReward").Concat(Given("CourseReward", "course_reward_")).Concat(Dropped())
            .Where(static thing => thing.StartsWith("MATERIAL")).Concat(Crafted()).ToHashSet();
        foreach (var needs in Tables.PlacedRowsOf("RecipeMaterial").GroupBy(static need => need.Row["recipe_id"]))
        {
            var named = new HashSet<string>();
            foreach (var (place, need) in needs)
            {
                var material = $"{need["reward_type"]} {need["material_id"]}";
                if (!yielded.Contains(material)) Faults.Add(place, $"no course, expedition or recipe yields {material}");
                if (!named.Add(material)) Faults.Add(place, $"the recipe names {material} twice");
                // Distinct materials are counted: a repeated row gets the fault above but takes up
                // no further place.
                if (named.Count > RowsOnScreen) Faults.Add(place, $"a recipe has {RowsOnScreen} materials at most");
            }
        }
    }

    /// <summary>
    /// Without a prefix the columns are reward_type and detail_id; with "course_reward_" they are
    /// course_reward_type and course_reward_detail_id.
    /// </summary>
    IEnumerable<string> Given(string table, string prefix = "") => Tables.PlacedRowsOf(table)
        .Select(reward => $"{reward.Row[prefix == "" ? "reward_type" : $"{prefix}type"]} {reward.Row[$"{prefix}detail_id"]}");

    IEnumerable<string> Dropped()
    {
        // A row of DropItem yields something only if an enemy of a course carries its drop_id.
        var carried = Tables.PlacedRowsOf("CourseEnemy").SelectMany(static enemy => enemy.Row["drop_id_list"].Split('/')).ToHashSet();
        return Tables.PlacedRowsOf("DropItem").Where(drop => carried.Contains(drop.Row["drop_id"]))
            .Select(static drop => $"{drop.Row["drop_reward_type"]} {drop.Row["drop_detail_id"]}");
    }

    /// <summary>Pieces that only serve to enhance others have no recipe, and so are no material: the list would hide them.</summary>
    IEnumerable<string> Crafted() => Tables.PlacedRowsOf("Recipe").Select(static recipe => $"EQUIP {recipe.Row["equip_id"]}");
}
