/*
 * Makes new enemies by recolouring finished ones. Each field hands a creature from Imps or
 * Prowlers to Dye with pairs of old and new material, and Dye rebuilds its limbs patch by patch.
 * The dye materials stand first because static fields are set in textual order.
 */
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Creatures.Anatomy;

namespace Velda.Content.Art.Creatures;

/// <summary>Enemies that water or fire has claimed: built like others, and of other stuff.</summary>
static class Kin
{
    static readonly Material
        Foam = Of("#B8F4F4", "#58B4D0", "#1A5A8C", "#F4FFFF"), Tide = Of("#3C9CC8", "#1E5C94", "#0A2850", "#9CE8FF"),
        Deep = Of("#245C88", "#143A64", "#081C3C", "#5CB8E0"), Cinder = Of("#9A6458", "#56302E", "#200C10", "#FFB884");

    public static readonly Creature DrownedGhost = Dye(Imps.LanternGhost, "drowned_ghost",
        (Sheet, Foam), (Fur, Tide), (Gloom, Tide), (Iron, Deep), (Ember, Ice), (Gold, Foam));

    public static readonly Creature TideBat = Dye(Imps.Bat, "tide_bat",
        (Gloom, Tide), (Night, Deep), (Wine, Tide), (Blood, Foam), (Gold, Ice));

    public static readonly Creature BurningArmor = Dye(Prowlers.Armor, "burning_armor",
        (Steel, Cinder), (Wine, Scale), (Blood, Ember), (Gold, Ember));

    static Creature Dye(Creature kindred, string name, params (Material From, Material To)[] dyes)
    {
        // Naming the same From twice throws here, while the class initializes.
        var stuffs = dyes.ToDictionary(static dye => dye.From, static dye => dye.To);
        // Each patch is looked up once, so dyes do not chain, and an unlisted material stays: on
        // the burning armor Steel turns to Cinder while Iron remains.
        return new(name, kindred.Size, Array.ConvertAll(kindred.Limbs, limb => new Limb(limb.Name, Array.ConvertAll(limb.Patches,
            patch => patch with { Material = stuffs.GetValueOrDefault(patch.Material, patch.Material) }))));
    }
}
