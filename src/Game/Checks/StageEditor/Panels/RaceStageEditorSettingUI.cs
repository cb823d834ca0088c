using Velda.Race;

namespace Velda.StageEditor;

/// <summary>A panel that shows and changes settings of the stage. The menus are away while one of its dialogs is open.</summary>
public abstract class RaceStageEditorSettingUI : SceneComponent
{
    [SceneField] protected RaceStageEditorBlockMgr mBlockMgr = null!;
    [SceneField] RaceStageEditorMenu[] mMenus = [];

    protected RaceStageData Stage { get; private set; } = new();

    public void SetUI(RaceStageData stage)
    {
        Stage = stage;
        UpdateUI();
    }

    protected abstract void UpdateUI();

    /// <summary>Changes the stage, and shows it.</summary>
    /// <param name="show">Instead of the whole panel.</param>
    protected void Change(Action change, Action? show = null)
    {
        change();
        (show ?? UpdateUI)();
        mBlockMgr.Show(Stage);
    }

    protected void Bind(UIButtonEvent button, DialogBehaviour dialog, Action open)
    {
        dialog.mOnClosed += () => mMenus.ForEach(static menu => menu.Show());
        button.OnClick(() =>
        {
            mMenus.ForEach(static menu => menu.Hide());
            open();
        });
    }
}
