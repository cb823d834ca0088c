namespace Velda.StageEditor;

/// <summary>A tab with a menu that drops down. Of the editor's two, only one is open.</summary>
public abstract class RaceStageEditorMenu : SceneComponent
{
    [SceneField] UIButtonEvent mTab = null!;
    [SceneField] SceneNode mMenu = null!;
    [SceneField] RaceStageEditorMenu mOther = null!;

    public void Close() => mMenu.SetActive(false);

    public void Hide()
    {
        Close();
        Node.SetActive(false);
    }

    public void Show() => Node.SetActive(true);

    protected override void OnWake() => mTab.OnClick(() =>
    {
        mOther.Close();
        mMenu.SetActive(!mMenu.ActiveSelf);
    });

    protected static void Ask(string title, string message, Action onYes) => Dialog.Ask(title, message, onYes);
}
