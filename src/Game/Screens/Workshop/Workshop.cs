/*
 * Opens the workshop scene as a queue: it waits for the global initialization, sets up header,
 * music and tutorial state, and then fills the stack of steps. The loading ends only after the
 * first step has reported that it is open.
 */
namespace Workshop;

/// <summary>The screen of the workshop and the shops. All that it shows is a step on its stack.</summary>
public class Workshop : SceneBase
{
    [SceneField] WorkshopProcManager m_ProcManager = null!;
    [SceneField] WorkshopProc m_FirstProc = null!;

    static WorkshopSetting Setting => WorkshopSetting.Instance;

    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        ended => Global.InitializeStream.Subscribe(_ => ended()).AddTo(this),
        Enter,
        OpenFirstStep,
        Setting.ClearEquipMakeTemplateSetting,
        RoutineUtils.CallWaitForOneFrame,
        () => SceneLoader.LoadEndScene(),
    }.Play(onCompleted);

    protected override void DoOnDestroy()
    {
        ItemListUI.DestroyScene();
        EquipMake.DestroyScene();
    }

    static void Enter()
    {
        Setting.EnableTutorial(SUB_TUTORIAL_ID.WORK_SHOP.IsDoing());
        Setting.CompleteTutorialMake(false);
        SoundDataKey.BGM_MENU02.PlayBgm();
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.Workshop);
    }

    void OpenFirstStep(Action ended)
    {
        // The way to a race is restored only after stage selection, with a material set whose
        // recipe leads to equipment. If any of these is missing, equip is null and the ordinary
        // first step opens.
        var material = SceneLoader.PrevSceneName == SceneName.StageSelect ? Setting.EquipMakeRecipeMaterialMst : null;
        var equip = material == null ? null : RecipeMstTable.FindRow(material.RecipeId)?.EquipMst;
        Setting.IsExpeditionInfoSynchronized = equip != null;
        if (equip != null) m_ProcManager.RestoreToEquipMakeRace(material!, equip, ended);
        else m_ProcManager.SwitchForward(m_FirstProc, ended);
    }
}
