/*
 * Shows the making of a piece: the icons of the piece and of its recipe's materials are loaded,
 * the forge runs, and a dialog presents the result. Begin looks up the recipe by the equipment id
 * and stores both in the outcome, from which all later phases read.
 */
namespace Workshop;

/// <summary>The production of a newly made piece.</summary>
public class EquipMake : EquipProduction<EquipMake.Outcome>
{
    public sealed record Outcome(EquipDataWithMst Piece, RecipeMst Recipe);

    protected override string ScenePath => SceneName.EquipMake;
    protected override string MissingSetting => "装備作成演出用データ不足";

    /// <summary>Without a piece, or a recipe for it, it ends at once and never starts.</summary>
    public static void Begin(EquipDataWithMst? equipData, Action? onMakeStart, Action? onMakeComplete)
    {
        // The first recipe that yields this equipment is taken. Without one the completion is
        // called at once, so the waiting step is not left hanging.
        if (equipData != null && RecipeMstTable.Instance.FirstOrDefault(row => row.EquipId == equipData.EquipId) is { } recipe)
            Begin(SceneName.EquipMake, new(equipData, recipe), onMakeStart, onMakeComplete);
        else onMakeComplete.Call();
    }

    public static void DestroyScene() => LevelLoader.UnLoad(SceneName.EquipMake, null);

    protected override void Setup(Action ended) =>
        LoadIcons(Current.Piece,
            Recipes.MaterialsOf(Current.Recipe.RecipeId).Select(static row => (row.RewardType, row.MaterialId)), ended);

    protected override void Produce(Action ended) => Forge("Make", ended);

    protected override void Confirm(Action ended)
    {
        // The base hooks the closing of the dialog, so it comes before the dialog opens.
        base.Confirm(ended);
        DetailDialog.Open(Current.Piece, canLock: true);
        Play("Complete", null);
        SoundDataKey.SE0253.Play();
    }
}
