namespace Common;

/// <summary>What the workshop keeps from one step to the next, and from one visit to the next.</summary>
public sealed class WorkshopSetting
{
    public static WorkshopSetting Instance { get; } = new();

    /// <summary>The clerk.</summary>
    public uint Puppet2DCharaId { get; set; }

    /// <summary>The material for which the player has left to race.</summary>
    public RecipeMaterialMst? EquipMakeRecipeMaterialMst { get; private set; }

    public bool IsTutorial { get; private set; }
    public bool IsTutorialCompleteMake { get; private set; }

    /// <summary>The expeditions have been asked for in this visit.</summary>
    public bool IsExpeditionInfoSynchronized { get; set; }

    public void SaveEquipMakeTemplateSetting(RecipeMaterialMst recipeMaterialMst) => EquipMakeRecipeMaterialMst = recipeMaterialMst;

    public void ClearEquipMakeTemplateSetting() => EquipMakeRecipeMaterialMst = null;

    public void EnableTutorial(bool enables) => IsTutorial = enables;

    public void CompleteTutorialMake(bool completes) => IsTutorialCompleteMake = completes;
}
