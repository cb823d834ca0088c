/*
 * Opens the expedition screen additively through its workshop tutorial flow, plays it from
 * choosing a slayer to the result, and lets its callback take the scene down again. Play does this
 * with a recipe from the table and with id 0, then turns to a check scene whose payment dialog
 * must close by itself when time passes.
 */
namespace Velda.Walks;

/// <summary>
/// What nothing in the game leads to: the rehearsal over another screen, a result without a record, and the plain question about orbs.
/// </summary>
sealed class ExpeditionRehearsal : ExpeditionWalk
{
    protected override void Prepare(Player player, Holdings holdings) => Send(player, 2, Tamsin, Walls, secondsAgo: 0);

    protected override void Play()
    {
        Rehearse(Tables.Recipes.First().RecipeId, "持ちかえったもの");
        Rehearse(0, "受け取れませんでした");
        // Prepare put only Tamsin out, in place 2, so Isaura's two rehearsed departures must have
        // left place 1 at 0.
        Assert.Equal([0u, Tamsin], Stored.Expeditions.Select(place => place.chara_id));

        SceneLoader.LoadScene("Checks/Spending");
        TapText("遠征（簡易）");
        UntilSays("あと1時間0");
        Look("payment");
        // The trip has a little over an hour left, so two hours end it while the question is still
        // open.
        Pass(TimeSpan.FromHours(2));
        Until(() => !Shows("PaymentDialog"));
    }

    void Rehearse(uint recipe, string words)
    {
        var isOver = false;
        ExpeditionUI.SetTutorialRecipeId(recipe);
        ExpeditionUI.CreateSceneAdditive(
            ExpeditionUIFlow.WORKSHOP_TUTORIAL, Tables.Expeditions[Walls], null, null, () =>
                ExpeditionUI.DestroyScene(() => isOver = true));
        ChooseSlayer(Isaura);
        Tap("Partners/Partner");
        Tap("Depart");
        Tap("Running/Now");
        Until(() => CanTap("Result/Ok"));
        Assert.True(Says(words));
        Look($"recipe {recipe}");
        Tap("Result/Ok");
        Until(() => isOver && !IsAt(SceneName.Expedition));
    }
}
