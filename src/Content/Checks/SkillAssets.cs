/*
 * Finds skills whose effects or assets would keep them from striking. Run indexes SkillEffect by
 * ID, checks the effects themselves, then judges each active skill by the first effect in its
 * list. Special skills need a stage, and attacks on one target that have a motion need a main
 * effect.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>A skill without its body would be used up, and strike nobody.</summary>
sealed class SkillAssets : ContentCheck
{
    protected override void Run()
    {
        var effects = Tables.PlacedRowsOf("SkillEffect")
            .ToDictionary(static effect => effect.Row["skill_effect_id"], static effect => effect.Row);
        foreach (var (place, effect) in Tables.PlacedRowsOf("SkillEffect"))
            if (effect["effect_type"] == "ATTACK" && effect.GetValueOrDefault("abnormal_status") is not (null or "" or "NONE" or "DEATH"))
                Faults.Add(place, "a blow with an ailment deals no damage: make two effects of it");

        foreach (var (place, skill) in Tables.PlacedRowsOf("ActiveSkill"))
        {
            // A skill whose first effect is unknown is passed over, as there is no type to judge
            // it by.
            if (!effects.TryGetValue(skill["skill_effect_id_list"].Split('/')[0], out var first)) continue;
            if (skill.GetValueOrDefault("special_skill_flag") == "1")
            {
                if (Lacks("sub_effect_id")) Faults.Add(place, "a special skill needs its stage as sub_effect_id");
            }
            // Skills without a motion are those of items and rushes, which strike by other means.
            else if (first["effect_type"] == "ATTACK" && !first["target_type"].EndsWith("_ALL")
                && !Lacks("motion_names") && Lacks("main_effect_id"))
            {
                Faults.Add(place, "an attack on one target needs what flies as main_effect_id");
            }

            // A column that the table doesn't have counts the same as an empty one or "0".
            bool Lacks(string column) => skill.GetValueOrDefault(column) is null or "" or "0";
        }
    }
}
