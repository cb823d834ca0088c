/*
 * Makes, edits, saves and reopens stages in the editor, then races on a changed one. WorkOnACopy
 * has to come first, since it points DataPath at a copy that the later steps may overwrite. The
 * steps then share one open editor: what FillANewStage sets is rearranged by EditBlocks and saved
 * as 7 by SaveUnderAnId, so a changed order changes the expected values. ChangeTheFirstStage gives
 * the first course a goal of 8, which RaceIt looks for in the race.
 */
using System.Numerics;
using Velda.Race;
using Velda.StageEditor;
using static Velda.StageEditor.RaceStageEditorDataUtil;

namespace Velda.Walks;

/// <summary>A developer makes a stage and changes another, in a copy of the sources, and races the changed one.</summary>
sealed class StageEditing : RaceWalk
{
    RaceStageData Stage => Find<RaceStageEditor>().EditData;
    Camera View => Find<RaceStageEditorCamera>().GetComponent<Camera>()!;

    /// <summary>No way leads from the editor back to the game.</summary>
    protected override bool IsHasty => false;

    protected override void Play()
    {
        WorkOnACopy();
        SceneLoader.LoadScene(nameof(RaceStageEditor));
        UntilScreen(nameof(RaceStageEditor));
        Look("a new stage");
        SaveEveryStageUnchanged();
        MoveTheView();
        FillANewStage();
        EditBlocks();
        SaveUnderAnId();
        ChangeTheFirstStage();
        RaceIt();
    }

    static void WorkOnACopy()
    {
        var copy = Path.Join(DataFolder.Path, "sources");
        // Whatever an earlier run left is removed, so that stages saved then don't count among
        // those checked now.
        if (Directory.Exists(copy)) Directory.Delete(copy, recursive: true);
        foreach (var folder in (string[])["DataAssets", "Stage"])
        {
            foreach (var file in Directory.GetFiles(Path.Join(DataPath, folder), "*", SearchOption.AllDirectories))
                SafeFile.Write(Path.Join(copy, Path.GetRelativePath(DataPath, file)), File.ReadAllBytes(file), outlastsPowerCuts: false);
        }
        // Changed only after the loop, which still reads its files and works out their relative
        // paths from the old folder.
        DataPath = copy;
    }

    static void SaveEveryStageUnchanged()
    {
        Assert.NotEmpty(StageIds);
        foreach (var id in StageIds.Select(uint.Parse))
        {
            // The text is read before the stage is saved over it. Loading and saving must give
            // back the same text, or a mere save would alter a stage.
            var written = File.ReadAllText(FileOf(id));
            Assert.True(RaceStageEditorDataUtil.SaveData(LoadAsset(id)!));
            Assert.Equal(written, File.ReadAllText(FileOf(id)));
        }
    }

    void MoveTheView()
    {
        // The first drag sets the measure. The same drag with Alt goes five times as far, 1 + 5 =
        // 6 measures in all, and the middle button then takes one back, which leaves 5.
        Drag(new(50, 0), new Vector2(-50, 0));
        var panned = View.Transform.Position.X;
        Assert.InRange(panned, 1.6f, 1.9f);
        Input.PressKey(Key.LeftAlt);
        Drag(new(50, 0), new Vector2(-50, 0));
        Input.ReleaseKey(Key.LeftAlt);
        Assert.Equal(6 * panned, View.Transform.Position.X, 0.1f);
        Input.DragWithMiddle(new Vector2(100, 0) * Screen.Scale);
        Step();
        Assert.Equal(5 * panned, View.Transform.Position.X, 0.1f);
        TapAt(0, 0);
        Until(() => Text("BlockSettings/Selected") == "1");
        Tap("Next");
        Until("Block 2/Goal");
        Wheel(default, -20);
        Assert.True(View.Size > 20);
        Tap("Previous");
    }

    void FillANewStage()
    {
        Tap("Background/Change");
        TapText("10000002");
        Look("a background");
        // While the background dialog is open, turning the wheel and dragging over it must leave
        // the view behind it as it was.
        var before = (View.Size, View.Transform.Position);
        Wheel(new(0, 450), 3);
        Drag(new(50, 450), new Vector2(-50, 450));
        Assert.Equal(before, (View.Size, View.Transform.Position));
        Tap("Yes");
        Enter("StageSettings/Count", "6");
        Assert.Equal("10000002", Text("Background/Value"));
        Enter("StageSettings/Goal", "5");
        // Block 1 is still selected from MoveTheView, so the enemies and the crimson one go there;
        // the item goes to block 2, selected below.
        Set("Enemy", "PATTERN_B_2");
        Set("Crimson", "PATTERN_A");
        Enter("Selected", "2");
        Set("Item", "PATTERN_C");
        Tap("Boss/Change");
        // 150 is beyond the limit and comes out as 99 in the text awaited below.
        Enter("BossDialog/Block", "150");
        Enter("BossDialog/Search", "3");
        Look("the boss");
        Tap("Yes");
        UntilSays("ブロック 99/PATTERN_C/検知 3");
        // PATTERN_A is chosen but the dialog is left with No, so PATTERN_C must still be set.
        Tap("Boss/Change");
        TapText("PATTERN_A");
        Tap("No");
        Tap("Edit/Tab");
        Assert.Equal(BOSS_SETTING_BLOCK_PATTERN.PATTERN_C, Stage.BossSettings.BossSettingBlock);
        Look("marks");
        Assert.True(Shows("Block 1/Crimson") && Shows("Block 3/Search"));
        Assert.Equal((4, 4), (Scene.FindComponents<StageObject>().Length, Scene.FindComponents<CharacterArmat>().Length));
    }

    void EditBlocks()
    {
        // The goal was at 5. A block inserted at the selected block 2 pushes it to 6, and the item
        // from 2 to 3; the removal at the end brings the goal back to 5.
        Tap("Menu/Insert");
        Until("Block 6/Goal");
        // Enemies are in 1, the item in 3. The copy puts enemies in 4 as well, and the swap brings
        // the item to 0. The move sets it down just before 3, so that 1 and 2 slide to 0 and 1:
        // enemies in 0 and 4, the item in 2.
        OnTwo("Copy", 1, 4);
        OnTwo("Swap", 3, 0);
        OnTwo("Move", 0, 3);
        Assert.Equal([0, 4], Stage.EnemySettings.Select(wave => wave.Index));
        Assert.Equal(2, Assert.Single(Stage.ItemSettings).Index);
        // Clears the selected block 2, where the item has ended up; the enemies in the other
        // blocks stay and are saved later.
        Tap("Menu/Clear");
        TapText("はい");
        Until(() => Stage.ItemSettings.Length == 0);
        Tap("Menu/Remove");
        TapText("はい");
        Until("Block 5/Goal");
    }

    void SaveUnderAnId()
    {
        Tap("File/Tab");
        Tap("Menu/Save");
        TapText("はい");
        // A new stage has no id yet, so a plain save is refused and SaveAs has to give it one.
        Dismiss("コースIDが未設定です");
        WithId("SaveAs", "../7", "1以上の数字");
        // A file stands where the folder for stage 8 would have to be, which makes the save fail
        // on the disk and not on the id.
        File.WriteAllText(Path.GetDirectoryName(FileOf(8))!, "A file in the way of the folder.");
        WithId("SaveAs", "8", "保存できませんでした");
        // Has to come before the save below, for it expects that there is no stage 7 yet.
        WithId("Open", "7", "レースデータがありません");
        WithId("SaveAs", "7", "保存しました");
        Assert.Equal(Stage.EnemySettings, LoadAsset(7)!.EnemySettings);
        Assert.Equal(-1, (int)Stage.EnemySettings[0].EnemySettingLane);
        // Cut off within its first tag, the file exists but can't be read, which must give another
        // message than a missing one.
        File.WriteAllText(FileOf(7), "<RaceStageData");
        WithId("Open", "7", "読み込めませんでした");
    }

    void ChangeTheFirstStage()
    {
        Tap("File/Tab");
        Tap("Menu/Open");
        TapText($"{FirstCourse}");
        Look("the stages");
        Tap("Yes");
        Until("Block 13/Goal");
        Enter("Selected", "3");
        Look("the first stage");
        Tap("Course/Change");
        TapText(Tables.Courses.Select(course => $"{course.CourseId}:{course.CourseName}").ElementAt(4));
        Look("the courses");
        Tap("Yes");
        // Moves the goal from 13 to 8, the number that RaceIt expects from the race.
        Enter("StageSettings/Goal", "8");
        Wheel(default, 20);
        Look("a wave");
        Tap("File/Tab");
        Tap("Menu/Save");
        UntilSays("上書きします");
        Look("overwrite");
        TapText("はい");
        Dismiss("保存しました");
    }

    /// <summary>Stands in for the content build: the loaded sheet takes what the file says.</summary>
    void RaceIt()
    {
        RaceStageData? built = null;
        var path = string.Format(RaceStageManager.STAGE_PATH, FirstCourse);
        // Added before the race starts, so that the sheet holds the new values by the time the
        // race reads its goal.
        Scenes.Loaded += _ => Loader.Load<RaceStageData>(path, sheet => CopyData(built = sheet!, LoadAsset(FirstCourse)!));
        Start(FirstCourse);
        Assert.Equal(8, Find<RaceStageManager>().GetGoalBlock());
        // Keeps the changed sheet from being collected before the goal has been read from it.
        GC.KeepAlive(built);
        Until(() => IsDecided, 200, TapInFights);
        Look("the new goal");
    }

    void Enter(string field, string text)
    {
        Tap(field);
        Press(Key.End);
        // One Backspace for each character now in the field, from its end; Enter then confirms the
        // new text.
        foreach (var _ in Find(field).GetComponent<TextInput>()!.Value) Press(Key.Backspace);
        Type(text);
        Press(Key.Enter);
    }

    void Set(string kind, string pattern)
    {
        Tap($"{kind}/Change");
        TapText(pattern);
        Look(kind);
        Tap("Yes");
        Until(() => Text($"{kind}/Value").Contains(pattern));
    }

    void OnTwo(string operation, int first, int second)
    {
        Tap($"Menu/{operation}");
        Enter("First", $"{first}");
        Enter("Second", $"{second}");
        if (operation == "Swap") Look("two blocks");
        Tap("Yes");
        // The next operation taps the menu again, so the dialog has to be gone first.
        Until(() => !DialogBehaviour.ExistsActiveDialog);
    }

    void WithId(string command, string id, string answer)
    {
        // The tab is tapped only if the command isn't on the screen yet.
        if (!Shows($"Menu/{command}")) Tap("File/Tab");
        Tap($"Menu/{command}");
        Enter("StageDialog/Id", id);
        Tap("Yes");
        Dismiss(answer);
    }

    void Dismiss(string words)
    {
        UntilSays(words);
        CloseDialog();
    }
}
