/*
 * Sends the player to the stage selection for a course and records where he came from. Setup or
 * TakeOver must provide the order first.
 */
namespace Workshop;

/// <summary>Leaves the workshop for a course that yields a material. Its launch never ends: the screen does.</summary>
public class WorkshopMakeRaceProc : WorkshopProc
{
    (uint CourseId, RecipeMaterialMst Material) m_order;

    public override Proc.ID ID => Proc.ID.EquipMake_Race;

    public void Setup(uint courseId, RecipeMaterialMst recipeMaterialMst) => m_order = (courseId, recipeMaterialMst);

    protected override void TakeOver(WorkshopProc template) => m_order = ((WorkshopMakeRaceProc)template).m_order;

    protected override void Show(bool isForward, Action onComplete)
    {
        // The material and the course are stored before the scene is loaded, since the load leaves
        // this screen.
        Setting.SaveEquipMakeTemplateSetting(m_order.Material);
        StageSelectSceneData.Instance.SetComesFromWorkshop(m_order.CourseId);
        SceneLoader.LoadScene(SceneName.StageSelect);
    }

    protected override void Hide(bool isForward, Action onComplete)
    {
        // Clears the setting that Show saved, so it doesn't outlast this step.
        Setting.ClearEquipMakeTemplateSetting();
        onComplete();
    }
}
