using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>What a skill, a passive skill or an ailment promises is something that the rules of a race deliver.</summary>
sealed class SkillRules : ContentCheck
{
    protected override void Run()
    {
        var effects = Tables.PlacedRowsOf("SkillEffect")
            .ToDictionary(static effect => effect.Row["skill_effect_id"], static effect => effect.Row["effect_type"]);
        foreach (var (place, skill) in Tables.PlacedRowsOf("ActiveSkill"))
        {
            // Stones and auto play tell skills apart by it.
            var (hit, effect) = (skill["skill_hit_type"], effects[skill["skill_effect_id_list"].Split('/')[0]]);
            if (hit != effect && !(effect == "ATTACK" && hit is "DAMAGE" or "DOWN"))
                Faults.Add(place, $"the hit type {hit} doesn't fit the first effect, which is {effect}");
        }

        foreach (var (place, skill) in Tables.PlacedRowsOf("AutoSkill"))
            if (!PassiveSkills.Kinds.Contains(Enum.Parse<TARGET_STATUS_TYPE>(skill["target_status_type"])))
                Faults.Add(place, $"no rule reads the passive skill {skill["target_status_type"]}");

        var stopping = Tables.PlacedRowsOf("Abnormal").Where(static ailment => ailment.Row["abnormal_category_type"] == "STOP")
            .Select(static ailment => ailment.Row["abnormal_status"]).ToHashSet();
        foreach (var (place, condition) in Tables.PlacedRowsOf("CharaCondition"))
            if (stopping.Contains(condition["penalty_abnormal_status"]))
                Faults.Add(place, "who has this never leaves the start line: choose an ailment that lets one run");
    }
}
