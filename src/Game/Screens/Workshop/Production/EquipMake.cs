namespace Workshop;

/// <summary>The production of a newly made piece.</summary>
public class EquipMake : EquipProduction
{
    /// <summary>Without a piece, or a recipe for it, it ends at once and never starts.</summary>
    public static void Begin(EquipDataWithMst? equipData, Action? onMakeStart, Action? onMakeComplete)
    {
        if (equipData != null && RecipeMstTable.Instance.FirstOrDefault(row => row.EquipId == equipData.EquipId) is { } recipe)
            Begin<EquipMake>(SceneName.EquipMake, scene => scene.PhasesOf(equipData, recipe), onMakeStart, onMakeComplete);
        else onMakeComplete.Call();
    }

    public static void DestroyScene() => Unload(SceneName.EquipMake);

    SingleTask PhasesOf(EquipDataWithMst piece, RecipeMst recipe) => new()
    {
        ended => LoadIcons(piece, Recipes.MaterialsOf(recipe.RecipeId).Select(static row => (row.RewardType, row.MaterialId)), ended),
        ended => Forge("Make", ended),
        ended =>
        {
            AwaitClosing(ended);
            DetailDialog.Open(piece, canLock: true);
            Play("Complete", null);
            SoundDataKey.SE0253.Play();
        },
    };
}
