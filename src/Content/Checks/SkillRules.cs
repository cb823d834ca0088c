/*
 * Compares what skills and conditions declare with what the rules act on. Run has
 * CheckActiveSkills match each hit type to the first effect, then looks up passive skills in
 * PassiveSkills.Kinds, and last refuses conditions whose penalty is an ailment of the category
 * STOP. The passes share nothing but the tables and the list of faults, so their order only sets
 * the order of the reports.
 */
using MasterCreator;
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>What a skill, a passive skill or an illness promises is something that the rules of a race deliver.</summary>
sealed class SkillRules : ContentCheck
{
    protected override void Run()
    {
        CheckActiveSkills();
        foreach (var (place, skill) in Tables.PlacedRowsOf("AutoSkill"))
            if (!PassiveSkills.Kinds.Contains(skill["target_status_type"].ToEnum<TARGET_STATUS_TYPE>()))
                Faults.Add(place, $"no rule reads a passive skill for {skill["target_status_type"]}");

        // The category stands in Abnormal, while a condition names only the status, so the
        // stopping statuses are gathered first.
        var stopping = Tables.PlacedRowsOf("Abnormal").Where(static ailment => ailment.Row["abnormal_category_type"] == "STOP")
            .Select(static ailment => ailment.Row["abnormal_status"]).ToHashSet();
        foreach (var (place, condition) in Tables.PlacedRowsOf("CharaCondition"))
            if (stopping.Contains(condition["penalty_abnormal_status"]))
                Faults.Add(place, "who has this never leaves the start line: choose an ailment that lets one run");
    }

    /// <summary>Stones and auto play tell skills apart by their hit type, and the details of cards and enemies show what they do.</summary>
    void CheckActiveSkills()
    {
        var effects = Tables.PlacedRowsOf("SkillEffect")
            .ToDictionary(static effect => effect.Row["skill_effect_id"], static effect => effect.Row["effect_type"]);
        var ofCards = Tables.PlacedRowsOf("Card").SelectMany(static card => card.Row["active_skill"].Split('/')).ToHashSet();
        var ofEnemies = Tables.PlacedRowsOf("EnemyAi").Select(static action => action.Row["execution_skill_id"]).ToHashSet();
        foreach (var (place, skill) in Tables.PlacedRowsOf("ActiveSkill"))
        {
            // The first effect must exist in SkillEffect, or the lookup throws and ends the check.
            var (id, hit, effect) =
                (skill["active_skill_id"], skill["skill_hit_type"], effects[skill["skill_effect_id_list"].Split('/')[0]]);
            // An ATTACK with DOWN passes for an enemy's skill, but fails as soon as a card lists
            // the same skill. Effects not named here need a hit type of exactly their own name, so
            // a new effect type falls under that rule by itself.
            var fits = effect switch
            {
                "ATTACK" => hit == "DAMAGE" || hit == "DOWN" && !ofCards.Contains(id),
                "BLOCK" => hit == "DEBUFF",
                "SHIELD" => hit == "BUFF",
                _ => hit == effect,
            };
            if (!fits) Faults.Add(place, $"the hit type {hit} doesn't fit the first effect, which is {effect}");
            // An empty detail is a fault only for skills that a card or an enemy's action refers
            // to; others may leave it out.
            if (skill["active_skill_effect_detail"] == "" && (ofCards.Contains(id) || ofEnemies.Contains(id)))
                Faults.Add(place, "the details of who has this skill would show an empty box");
        }
    }
}
