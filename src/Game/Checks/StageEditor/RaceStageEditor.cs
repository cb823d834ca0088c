/*
 * Holds the stage under edit and hands it to the panels and the block view. Show waits for the
 * block manager, wires the callbacks and begins with a new stage. Whether created, loaded or
 * saved, a stage passes through SetUI, so that EditData and the panels hold the same object and an
 * edit in a panel is part of what gets saved.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>The developers' editor of race stages. It owns the stage that is edited, and opens and saves it.</summary>
public class RaceStageEditor : CheckScene
{
    const string SaveTitle = "データ保存";
    const int FirstGoal = 2;

    [SceneField] RaceStageEditorFileUI mFileUI = null!;
    [SceneField] RaceStageEditorStageSettingUI mStageUI = null!;
    [SceneField] RaceStageEditorBlockSettingUI mBlockUI = null!;
    [SceneField] RaceStageEditorBlockEditUI mBlockEditUI = null!;
    [SceneField] RaceStageEditorBlockMgr mBlockMgr = null!;

    public RaceStageData EditData { get; private set; } = new();

    protected override void Show(Action onCompleted) => mBlockMgr.Init(() =>
    {
        HeaderFooterManager.Instance.SetActive(false);
        mBlockMgr.mOnSelectedBlock = mBlockUI.SetSelectedBlock;
        mFileUI.InitUI(LoadRaceData, SaveRaceData, CreateRaceData, UpdateRaceData);
        mStageUI.InitUI();
        mBlockUI.InitUI();
        mBlockEditUI.InitUI(change =>
        {
            change(EditData);
            SetUI(EditData);
        });
        CreateRaceData();
        onCompleted();
    });

    void SetUI(RaceStageData stage)
    {
        EditData = stage;
        mStageUI.SetUI(stage);
        mBlockUI.SetUI(stage);
        mBlockMgr.Show(stage);
    }

    /// <summary>
    /// Goes to block 0 for a stage just created or opened. SetUI leaves that out because it also
    /// runs after an edit or a save, when the developer's place should stay.
    /// </summary>
    void Begin(RaceStageData stage)
    {
        SetUI(stage);
        mBlockUI.LookAt(0);
    }

    void CreateRaceData() => Begin(new() { StageBlockNum = BlockOperations.FewestBlocks, GoalSettings = { Index = FirstGoal } });

    void LoadRaceData(string typed)
    {
        // The id must parse before its file can be looked for. "0", "-5" and "abc" fail here and
        // get the same message as an id without a file.
        if (!RaceStageEditorDataUtil.TryParseId(typed, out var id) || !RaceStageEditorDataUtil.IsRaceDataExisets(id))
            Dialog.CreateConfirmDialog("確認", "指定IDのレースデータがありません", null, isFade: true)?.Open();
        else if (RaceStageEditorDataUtil.LoadAsset(id) is not { } stage)
            Dialog.CreateConfirmDialog("確認", "レースデータを読み込めませんでした", null, isFade: true)?.Open();
        else
        {
            Begin(stage);
            // Several courses run on one stage: the one of the same id, or else the first, lends its enemies.
            var course = CourseMstTable.FindRow(id) ?? CourseMstTable.Instance.FirstOrDefault(row => row.CourseSettingId == id);
            if (course != null) mBlockMgr.SetCourceMst(course, null);
        }
    }

    void SaveRaceData(string typed)
    {
        if (!RaceStageEditorDataUtil.TryParseId(typed, out var id)) Tell("IDには1以上の数字を入力してください");
        else if (RaceStageEditorDataUtil.IsRaceDataExisets(id)) RaceStageEditorFileUI.AskToOverwrite(() => ExecSave(id));
        else ExecSave(id);
    }

    void UpdateRaceData()
    {
        // A stage saved here has an id above 0, as TryParseId refuses 0. The question about
        // overwriting was already asked by the file menu.
        if (EditData.CourseId == 0) Tell("コースIDが未設定です.\r\n名前を付けて保存してください");
        else ExecSave(EditData.CourseId);
    }

    /// <summary>The stage takes the id only once it is saved under it.</summary>
    void ExecSave(uint id)
    {
        // If stage 12 is to be saved as 15 and the write fails, the copy is dropped, EditData
        // keeps 12, and a later update still goes to file 12.
        var copy = RaceStageEditorDataUtil.ReplicationData(EditData);
        copy.CourseId = id;
        var isSaved = RaceStageEditorDataUtil.SaveData(copy);
        if (isSaved) SetUI(copy);
        Tell(isSaved ? "ファイルを保存しました" : "ファイルを保存できませんでした");
    }

    static void Tell(string message) => Dialog.Tell(SaveTitle, message);
}
