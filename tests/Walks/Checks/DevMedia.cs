/*
 * Tries the developer scenes for memory, pictures, texts, sounds, films and asset bundles.
 * DevViewers works through the viewers one by one, with a helper for each that needs several
 * steps. DevMedia first loads the files and verifies them, then plays sounds and films, and last
 * tries the bundles, after which it goes home and opens the formation screen to show that the game
 * still runs.
 */
using Velda.DebugCheck;

namespace Velda.Walks;

/// <summary>The viewers of memory, pictures, texts, bursts and talks.</summary>
sealed class DevViewers : DevWalk
{
    protected override Who Player => Who.Graduate;

    protected override void Play()
    {
        FillMemory();
        TurnPictures();
        SearchTexts();
        Open(SceneName.SpiritBurstViewer);
        Tap("Bg/Open");
        TapText("ジャッジメント");
        Tap("Chara/Open");
        Look("slayers");
        Pick("Chara/List", CheckFigures.Slayers.Last().CharaName);
        TapText("Play");
        LookAtMotion("burst", 2.4f, 6);
        Until(() => CanTap("Chara/Open"));
        Open("NpcTalk_TestScene");
        Look("talk windows", 2);
        Assert.True(Says("上下があったの"));
    }

    void FillMemory()
    {
        Open(SceneName.MemoryCheck);
        TapText("Add Vmx Memory\n1000KB");
        TapText("Add Vmx Memory\n1000KB");
        UntilSays("Add  :1,000KB\nTotal:2,000KB");
        TapText("Add Material\n10000");
        // Adding materials has to change the total at once, so the old figure must be gone.
        Assert.False(Says("Total:2,000KB"));
        // The last four buttons of the desk each start a load.
        foreach (var button in Find("Desk/Grid").GetComponentsInChildren<UIButtonEvent>()[^4..])
        {
            var before = Text("Info").Split("Kiln")[1];
            Tap(button);
            // "Load End: " may still stand there from the button before, so the figures after
            // "Kiln" must differ as well.
            Until(() => Says("Load End: ") && Text("Info").Split("Kiln")[1] != before);
        }
        // The caption carries the number left and counts down with each tap. With 5 rows in the
        // table the taps go to (4), (3), (2) and (1).
        for (var left = AdvOnePictureInfoMstTable.Instance.Count() - 1; left > 0; left--) TapText($"Add Kiln Memory\nStill AB ({left})");
        Look("memory");
    }

    void TurnPictures()
    {
        Open(SceneName.TextureViewer);
        Look("folders");
        foreach (var folder in Enum.GetValues<TextureViewer.SubType>())
        {
            // Rows are sorted from top to bottom by position, so that the value of the enum picks
            // the row at that place whatever the order in the tree.
            Tap(Find("Folders/Rows").GetComponentsInChildren<UIButtonEvent>()
                .OrderByDescending(row => row.Transform.Position.Y).ElementAt((int)folder));
            Tap("Files/Item0");
            var picture = Find("Board/Texture").GetComponent<PictureWidget>()!;
            var first = Text("FileName");
            // The first file has none before it, so a drag to the right must change nothing; the
            // drag to the left then turns to the second.
            Drag("Board", 100, 0);
            Assert.Equal(first, Text("FileName"));
            Drag("Board", -100, 0);
            // The name alone is not enough, as the picture may still be without its texture.
            Until(() => Text("FileName") != first && picture.Texture != null, what: $"the second of {folder}");
            Assert.Equal(folder is TextureViewer.SubType.Card or TextureViewer.SubType.CharaIntro, Shows("BoardBG"));
            Look($"{folder}", 0.1f);
            Tap("Board");
            TapText("Back");
        }
    }

    void SearchTexts()
    {
        Open(SceneName.TextCheck);
        Look("texts");
        // The odd case is deliberate: the search must find Common_ItemAmount all the same.
        Retype(Find("Field"), "itemAMOUNT");
        TapText("Search");
        Assert.Equal("Common_ItemAmount\n×{0}", Text("List/Item0"));
        TapText("Local");
        Retype(Find("Field"), "retry");
        TapText("Search");
        UntilSays("Q3_Retry_For_3_Times");
    }
}

/// <summary>
/// "LOAD" leaves all sounds in place, every cue sounds, every film plays, and the bundle trials leave the game as it was.
/// </summary>
sealed class DevMedia : DevWalk
{
    protected override void Play()
    {
        Open("MwDLTest");
        KeyValueSettings.Set("version", "1");
        TapText("Version Del");
        Assert.Null(KeyValueSettings.Get("version"));
        TapText("LOAD");
        Until(() => Logged.Contains("comp"), 120);
        // Every listed sound file must match its MD5 after the load; a failure gives the file's
        // name.
        Assert.All(MngSoundData.GetSoundInfo(), file => Assert.True(file.CheckFileMd5(), file.fileName));
        Look("downloads");
        Listen();
        Open(SceneName.MovieCheck);
        Look("films");
        // The list's length is not known here, so the loop ends at the first row that cannot be
        // tapped.
        for (var row = 0; CanTap($"MovieCheck/List/Item{row}"); row++)
        {
            Tap($"MovieCheck/List/Item{row}");
            // The film must be seen to start first, or the wait for its end could pass before it
            // began.
            Until(() => IsAt(SceneName.Movie));
            Look("film", 2);
            Until(() => !IsAt(SceneName.Movie) && IsSettled, 200);
            Wait(1);
        }
        TryBundles();
    }

    void Listen()
    {
        Open(SceneName.SoundCheck);
        TapText("VOICE");
        var speaker = CharaMstTable.Instance.ElementAt(1);
        TapText(speaker.CharaName);
        TapText("SE");
        // Going to SE and back must keep the chosen speaker, whose prefix the first cue is then
        // checked for.
        TapText("VOICE");
        var cue = Text("Cues/Item0");
        Assert.StartsWith(speaker.SoundPrefixName, cue);
        Tap("Cues/Item0");
        Until(() => MwSoundManager.IsPlaySound(cue));
        Look("sounds");
        foreach (var name in LocalSoundDataMstTable.Instance!.Select(row => row.CueName)
            .Concat(SoundDataMstTable.Instance!.Select(row => row.CueName)))
        {
            // Stopping first keeps the cues from piling up, since the loop does not wait for any
            // to finish.
            MwSoundManager.StopAll();
            Assert.True(MwSoundManager.PlaySound(name), name);
        }
        Open("CuePlay");
        foreach (var button in Find("Desk/Grid").GetComponentsInChildren<UIButtonEvent>()) Tap(button);
        Assert.Equal(7, Logged.Count(line => line.EndsWith(": True")));
        Open("MwTest");
        foreach (var caption in (string[])["RegisterAcf", "ShowCueSheet", "Progress", "Play"]) TapText(caption);
        UntilLogged("Play end");
        UntilLogged("common.acb = 1");
        Look("middleware");
    }

    void TryBundles()
    {
        // Each scene must report its success line twice, first as it opens and then after "Local
        // folder". The log is cleared before both, or the first line would satisfy the second
        // wait.
        foreach (var (scene, success) in new[]
        {
            ("AssetBundleLoadTest", "Initialize Complete!!"),
            ("AssetBundleManagerSample", "load atlas"),
            ("LoadLocalPacks", "初期化完了"),
        })
        {
            Logged.Clear();
            Open(scene);
            UntilLogged(success);
            if (scene == "LoadLocalPacks") TapText("LoadTest");
            Look(scene, 1);
            Logged.Clear();
            TapText("Local folder");
            UntilLogged(success);
            Look($"{scene} from a folder", 1);
        }
        GoHome();
        Tap("Footer/Formation");
        UntilScreen(SceneName.CharaDeck);
        Look("the game goes on", 2);
    }
}
