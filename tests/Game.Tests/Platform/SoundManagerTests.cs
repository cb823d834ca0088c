/*
 * Plays generated cue sheets through MwSoundManager and moves time forward with the loop, so
 * lengths and fades can be checked to within a few frames. The constructor builds a temporary data
 * folder, writes the sheets and their tables, and then starts the manager and waits until it is
 * initialized. Callbacks count into local variables, where steps of 100 mark a call that must not
 * come or that has to be told apart. Dispose puts the data path back and deletes the folder.
 */
using MasterCreator;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>Sounds without a device, in the time of the loop. Voices are installed, everything else ships with the application.</summary>
public sealed class SoundManagerTests : GameTest
{
    const float Frame = 1f / 60f;

    readonly string m_folder = Directory.CreateTempSubdirectory("sounds").FullName;
    /// <summary>
    /// Read before the constructor moves the static path, so that Dispose can restore it.
    /// </summary>
    readonly string m_dataFolder = DataFolder.Path;

    public SoundManagerTests()
    {
        CipherTexts.ReadOrCreate(Path.Combine(m_folder, "cipher"));
        DataFolder.Path = Path.Combine(m_folder, "data");
        DataFolder.Shipped = Path.Combine(m_folder, "app");
        (string Cue, string Sheet, string Type, double Seconds)[] builtIn =
            [("bgm_main", "music", "BGM", 9), ("bgm_menu", "music", "BGM", 9), ("se_long", "effects", "SE", 5),
                ("se_short", "effects", "SE", 0.5), ("se0002", "local", "SE", 2)];
        (string Cue, string Sheet, string Type, double Seconds)[] installed =
            [("cv1001_1", "voice", "VOICE", 3), ("cv1002_1", "voice", "VOICE", 1), ("bgm_map", "map", "BGM", 9)];
        WriteSheets(SoundFolders.BuiltIn, builtIn);
        WriteSheets(SoundFolders.Installed, installed);
        // The Local tables describe the built-in cues, and the other two the installed ones. They
        // are filled before the manager starts.
        LocalSoundDataMstTable.Deseriaize(LocalSoundDataMstTable.Pack(CueRows(builtIn)), null);
        LocalSoundFileMstTable.Deseriaize(LocalSoundFileMstTable.Pack(SheetRows(builtIn)), null);
        SoundDataMstTable.Deseriaize(SoundDataMstTable.Pack(CueRows(installed)), null);
        SoundFileMstTable.Deseriaize(SoundFileMstTable.Pack(SheetRows(installed)), null);

        // Without a manager in the scene a sound is refused, which also shows that none is left
        // from another test.
        Assert.False(MwSoundManager.PlaySound("se_short"));
        new SceneNode("sound").AddComponent<MwSoundManager>().Initialize(null);
        Assert.True(Loop.RunUntil(() => MwSoundManager.Initialized, 2f, Frame));
        // The fade times are static. The tests count on the default of one second.
        MwSoundManager.ResetDefaultBgmFadeTime();
        MwSoundManager.ResetDefaultSeFadeTime();
    }

    /// <summary>
    /// Writes one file for each sheet, holding all cues of that sheet. The samples are silence,
    /// because the tests need just the length: 0.5 seconds give half of SampleRate as the number of
    /// samples.
    /// </summary>
    static void WriteSheets(string folder, (string Cue, string Sheet, string Type, double Seconds)[] cues)
    {
        Directory.CreateDirectory(folder);
        foreach (var sheet in cues.GroupBy(cue => cue.Sheet))
            new CueSheet(sheet.Select(cue =>
                new Cue(cue.Cue, "grp", 1f, [SoundWave.Encode(new float[(int)(cue.Seconds * SoundMixer.SampleRate)], 1)])))
                .Save(Path.Combine(folder, sheet.Key + ".acb"));
    }

    static MasterData CueRows((string Cue, string Sheet, string Type, double Seconds)[] cues) =>
        new([.. cues.Select(cue =>
            new Dictionary<string, string> { ["cue_name"] = cue.Cue, ["cue_sheet_name"] = cue.Sheet, ["sound_type"] = cue.Type })]);

    /// <summary>
    /// Several cues share a sheet, so Distinct keeps it at one row each: both voices lead to a
    /// single "voice" row.
    /// </summary>
    static MasterData SheetRows((string Cue, string Sheet, string Type, double Seconds)[] cues) =>
        new([.. cues.Select(cue => cue.Sheet).Distinct()
            .Select(sheet => new Dictionary<string, string> { ["file_name"] = sheet, ["with_awb"] = "0", ["version"] = "1" })]);

    static SoundSource Source(string node) => Scene.FindNode(node)!.GetComponent<SoundSource>()!;

    [Fact]
    public void AnEffectEndsOnceAndALoopNever()
    {
        int ended = 0, looped = 0;
        Assert.True(MwSoundManager.PlaySound("se_short", false, () => ended++));
        Assert.True(MwSoundManager.PlaySound("se_short", true, () => looped++));
        // Stops shortly before the 0.5 seconds of the cue are over. The next run goes well past
        // them, and for the loop through more than one round.
        Loop.Run(0.45f, Frame);
        Assert.Equal(0, ended);
        Loop.Run(1f, Frame);
        Assert.Equal((1, 0), (ended, looped));
        Assert.True(MwSoundManager.IsPlaySound("se_short"));
        Assert.False(MwSoundManager.PlaySound("unknown", false, () => ended++));
        // An unknown cue is refused, and yet its callback is called at once, so that a caller who
        // waits for the end is not left hanging. That makes 2.
        Assert.Equal(2, ended);
    }

    [Fact]
    public void TheSeventeenthEffectIsDroppedUnlessTheOthersAreFadingOut()
    {
        // Fills every effect channel with a cue of five seconds, which cannot end by itself during
        // this test.
        for (var i = 0; i < MwSoundManager.MAX_CH_SE; i++) MwSoundManager.PlaySound("se_long");
        var ended = 0;
        // Returns true although no channel is free. The sound is dropped, and its callback is not
        // called later either.
        Assert.True(MwSoundManager.PlaySound("se_short", false, () => ended++));
        Loop.Run(0.9f, Frame);
        Assert.False(MwSoundManager.IsPlaySound("se_short"));

        var stopped = 0;
        // The type is case-sensitive: "se" matches nothing, and a call of this callback would
        // spoil the count by 100.
        MwSoundManager.Stop("se", "", true, () => stopped += 100);
        MwSoundManager.Stop("SE", "", true, () => stopped++);
        // With the others fading out this one waits for a channel. It starts after about 1 second,
        // so it still plays at 1.15 and has ended by 1.75.
        MwSoundManager.PlaySound("se_short", false, () => ended++);
        Loop.Run(0.95f, Frame);
        Assert.Equal(0, stopped);
        Loop.Run(0.2f, Frame);
        // The callback is called once for each channel that was stopped.
        Assert.Equal(MwSoundManager.MAX_CH_SE, stopped);
        Assert.True(MwSoundManager.IsPlaySound("se_short"));
        Loop.Run(0.6f, Frame);
        // Just the second se_short has ended. A 2 would mean that the dropped one had been played
        // after all.
        Assert.Equal(1, ended);
    }

    [Fact]
    public void MusicFadesOutAndNewMusicTakesOverAtFullVolume()
    {
        var stopped = 0;
        MwSoundManager.PlayBGM("bgm_main");
        // This music is not playing, so its callback must stay silent.
        MwSoundManager.StopBGM("bgm_map", false, () => stopped += 100);
        MwSoundManager.StopBGM("", false, () => stopped++);
        Loop.Run(0.5f, Frame);
        // Half of the one-second fade has passed.
        Assert.InRange(Source("BGM0").Volume, 0.45f, 0.55f);
        MwSoundManager.PlayBGM("bgm_menu");
        Loop.Step(Frame);
        // New music cuts the fade short: the callback of the old one is called and the source is
        // back at full volume.
        Assert.Equal((1f, 1, true), (Source("BGM0").Volume, stopped, MwSoundManager.IsPlaySound("bgm_menu")));

        MwSoundManager.StopFadeBGM("", () => stopped++);
        Loop.Run(1.1f, Frame);
        // The source also returns to volume 1 after a complete fade, ready for the next music.
        Assert.Equal((1f, 2, false), (Source("BGM0").Volume, stopped, MwSoundManager.IsPlaySound("bgm_menu")));
    }

    [Fact]
    public void DownloadedMusicThatPlaysIsNotStartedAgain()
    {
        MwSoundManager.PlayBGM("bgm_map", useFade: false);
        var first = Source("BGM0").Playback;
        MwSoundManager.PlayBGM("bgm_map", useFade: false);
        // The same Playback object shows that the music was not started from its beginning again.
        Assert.Same(first, Source("BGM0").Playback);
        MwSoundManager.PlayBGM("bgm_main", useFade: false);
        Assert.NotSame(first, Source("BGM0").Playback);
    }

    [Fact]
    public void AStoppedVoiceLeavesOthersOfItsSheetAlone()
    {
        MwSoundManager.PlayVoice("cv1001_1");
        MwSoundManager.PlayCharaSound("cv1002", "CV1001_1");
        // Both voices are in one sheet, so stopping has to go by the cue.
        MwSoundManager.StopVoice("cv1002_1");
        // 3 is the length in seconds that was written for this cue.
        Assert.Equal(3f, MwSoundManager.GetTime(MwSoundManager.SOUND_TYPE.VOICE, "cv1001_1"));
        Assert.True(MwSoundManager.IsPlaySound("cv1001_1"));

        MwSoundManager.PlayVoice("cv1002_1", isOverride: true);
        Assert.Equal((false, true), (MwSoundManager.IsPlaySound("cv1001_1"), MwSoundManager.IsPlaySound("cv1002_1")));
    }

    [Fact]
    public void PausedSoundsKeepTheirTimeAndInterfaceSoundsGoOn()
    {
        var ended = 0;
        MwSoundManager.PlaySound("se_short", false, () => ended++);
        MwSoundManager.PlaySound("se0002", false, () => ended += 100);
        MwSoundManager.PauseAllSE_Voice();
        Loop.Run(2.1f, Frame);
        // se_short has stood still for the whole 2.1 seconds, while se0002 with its 2 seconds has
        // run to its end.
        Assert.Equal(100, ended);
        MwSoundManager.ResumeAllSE_Voice();
        // The full 0.5 seconds of se_short are still to be played, because the pause came before
        // the first frame.
        Loop.Run(0.6f, Frame);
        Assert.Equal(101, ended);
    }

    [Fact]
    public void ReleasedSheetsAreReadAgainAndMissingFilesCanComeLater()
    {
        MwSoundManager.PlayVoice("cv1002_1");
        MwSoundManager.StopAll();
        MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
        File.Move(Path.Combine(SoundFolders.Installed, "voice.acb"), Path.Combine(m_folder, "away"));
        // A sheet still held in memory would play here, so the refusal shows that it was released.
        // The failure must not be remembered, since the same call has to work once the file is
        // back.
        Assert.False(MwSoundManager.PlayVoice("cv1002_1"));
        File.Move(Path.Combine(m_folder, "away"), Path.Combine(SoundFolders.Installed, "voice.acb"));
        Assert.True(MwSoundManager.PlayVoice("cv1002_1"));
    }

    public override void Dispose()
    {
        base.Dispose();
        DataFolder.Path = m_dataFolder;
        Directory.Delete(m_folder, recursive: true);
    }
}
