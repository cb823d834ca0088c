/*
 * Builds the asset path of each effect, costume and weapon that the tables name and asks Require
 * whether the catalog has it with the right type. Run only gathers paths; a missing asset becomes
 * a fault at the row that names it.
 */
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Checks;

/// <summary>The effects, costumes and weapons that rows name are there: a missing one would ask the player to download it.</summary>
sealed class FigureAssets : ContentCheck
{
    protected override void Run()
    {
        foreach (var (place, effect) in Tables.PlacedRowsOf("Effect"))
            Require<SceneNode>(place, $"Effect/{effect["path"]}/{effect["filename"]}/{effect["filename"]}");
        // Default costumes are skipped, so their rows need no texture.
        foreach (var (place, costume) in Tables.PlacedRowsOf("CharaCostume")
            .Where(costume => costume.Row.GetValueOrDefault("is_default") != "1"))
            Require<Texture>(place, string.Format(CharacterArmatManager.ROOT_COSTUME_PATH,
                costume.GetValueOrDefault("costume_texture_name")));
        foreach (var (place, chara) in Tables.PlacedRowsOf("Chara"))
        {
            // A slayer without a weapon sprite is skipped. For claws the texture looked up ends in
            // "_l": "iron" becomes "iron_l".
            if (chara.GetValueOrDefault("armat_weapon_sprite_name") is not { Length: > 0 } weapon) continue;
            var name = chara["weapon_type"].EndsWith("CLAW") ? $"{weapon}_l" : weapon;
            Require<Texture>(place, string.Format(CharacterArmatManager.ROOT_WEAPON_PATH, name));
        }
    }

    /// <summary>
    /// The type takes part in the search, so the path has to lead to an asset that can be had as T.
    /// </summary>
    void Require<T>(string place, string path)
    {
        if (Assets.Find(typeof(T), path) == null) Faults.Add(place, $"there is no \"{path}\"");
    }
}
