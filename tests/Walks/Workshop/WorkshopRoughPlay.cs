namespace Velda.Walks;

/// <summary>Random presses by somebody who knows all recipes, and is sent back to the workshop whenever he has left it.</summary>
sealed class WorkshopRoughPlay : RoughPlay
{
    public override bool IsLong => true;

    protected override int Deeds => 900;

    protected override void Prepare(Player player, Holdings holdings)
    {
        player.Equipment.RemoveRange(50, player.Equipment.Count - 50);
        foreach (var recipe in Tables.Recipes) holdings.Give(REWARD_TYPE.RECIPE, recipe.RecipeId, 1);
    }

    protected override void Steer()
    {
        if (IsAt(SceneName.Workshop) || !IsSettled || DialogBehaviour.ExistsActiveDialog) return;
        SceneLoader.LoadScene(SceneName.Workshop);
        Until(() => IsAt(SceneName.Workshop));
    }
}
