namespace Velda;

/// <summary>Keeps the list of materials, which several screens of the expeditions open.</summary>
public class ExpeditionDialogManager : CSingletonSceneComponent<ExpeditionDialogManager>
{
    readonly LazyDialog<ExpeditionRewardDetailDialog> m_RewardDetailDialog = new(ExpeditionRewardDetailDialog.DefaultBlueprintPath);

    public void OpenRewardDetail(uint expeditionId) => m_RewardDetailDialog.Use(this, dialog => dialog.Open(expeditionId));
}
