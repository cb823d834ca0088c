namespace Velda.Judgment;

/// <summary>Shows the slayer in the costume that the revival has brought. Without a costume each step is over at once.</summary>
public class CharaCostumeDialogUI : StandardDialog
{
    [SceneField] Label m_CostumeNameUI = null!;
    [SceneField] UIButtonEvent mOKButton = null!;

    /// <summary>Stands beside the dialog, not in it: it has to run while the dialog is still hidden.</summary>
    [SceneField] ArmatRootUI m_ArmatRootUI = null!;

    public void Load(CharaCostumeData? costumeData, Action onCompleted)
    {
        if (costumeData is null)
        {
            onCompleted();
            return;
        }
        Title = string.Format(SystemTextKey.RevivalRitual_0002.ToText(), CharaMstTable.Require(costumeData.chara_id).CharaName);
        m_CostumeNameUI.SetText(CharaCostumeMstTable.FindRow(costumeData.chara_costume_id)?.CostumeName ?? "");
        new SingleTask
        {
            ended => m_ArmatRootUI.Load(costumeData.chara_id, ended),
            ended => m_ArmatRootUI.Create(ended),
            ended => m_ArmatRootUI.ChangeCostume(costumeData, ended),
            () =>
            {
                var panel = GetComponent<Panel>()!;
                m_ArmatRootUI.SetSortOrder(panel.SortingLayer, panel.SortingOrder + 1);
                m_ArmatRootUI.SetPause();
            },
            ended => RoutineUtils.CallWaitForOneFrame(ended),
            () => m_ArmatRootUI.SetActive(false),
        }.Play(onCompleted);
    }

    public void Open(CharaCostumeData? costumeData, Action onClosed)
    {
        if (costumeData is null)
        {
            onClosed();
            return;
        }
        mClosedOnce = onClosed;
        Open();
    }

    protected override void SetUp() => mOKButton.OnClick(() => Close());

    protected override void OpenedEvent() => m_ArmatRootUI.SetActive(true);

    protected override void CloseEvent() => m_ArmatRootUI.SetActive(false);
}
