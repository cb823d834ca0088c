namespace Velda;

/// <summary>Keeps the dialogs that several screens of the expeditions open.</summary>
public class ExpeditionDialogManager : CSingletonSceneComponent<ExpeditionDialogManager>
{
    readonly LazyDialog<ExpeditionRewardDetailDialog> m_RewardDetailDialog = new(ExpeditionRewardDetailDialog.DefaultBlueprintPath);

    /// <summary>Is there from the start: it must cover a card before a long press on it ends.</summary>
    [SceneField] SpiritImageDialog m_SpiritImageDialog = null!;

    public void OpenRewardDetail(uint expeditionId) => m_RewardDetailDialog.Use(this, dialog => dialog.Open(expeditionId));

    public void OpenSpiritImage(OtherPlayerCard card) => m_SpiritImageDialog.Open(card.Data!);
}
