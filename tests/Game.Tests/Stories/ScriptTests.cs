/*
 * Checks how story scripts are found and joined, which characters leave to make room, and how
 * sound files and the sound catalogue are guarded. Path and character rules are plain functions of
 * their input. Joining fills a ScriptController whose indexes all refer to the joined command
 * list, and the catalogue test works on static state that it loads first.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public sealed class ScriptTests : GameTest
{
    /// <summary>
    /// A script usually lies in a folder of its own name. The .txt ending and a leading "event/"
    /// are dropped, and a tutorial goes without category and folder.
    /// </summary>
    [Theory]
    [InlineData("main/a01", "main/a01/a01")]
    [InlineData("character/private/c12_3.txt", "character/private/c12_3/c12_3")]
    [InlineData("event/main/e05", "main/e05/e05")]
    [InlineData("tutorial/x7", "x7")]
    public void A_script_is_found_by_its_category(string name, string path) =>
        Assert.Equal(ScriptPaths.SCRIPT_PATH + path, ScriptPaths.Of(name));

    [Fact]
    public void Scripts_are_joined_without_their_last_silence_and_know_their_dialogs()
    {
        var story = new SceneNode("story").AddComponent<ScriptController>();
        // Only a StopBGM command that ends a script is dropped; the last line stays because
        // StopBGM is merely its text. The empty script still adds its ScriptChange, which puts the
        // two changes at 2 and 3.
        story.Join(
            [["ShowDialog|NULL|a", "Narration|ShowDialog", "StopBGM"], [], ["HideCharacter|甲", "ShowDialog|NULL|b", "Narration|StopBGM"]]);

        Assert.Equal(["ShowDialog", "Narration", "ScriptChange", "ScriptChange", "HideCharacter", "ShowDialog", "Narration"],
            story.CommandList.Select(line => line.Split('|')[0]));
        Assert.Equal((2, 3), (story.GetJumpIndex(0), story.GetJumpIndex(1)));
        // Dialogs stand at 0 and 5, one on either side of index 3. The narration that mentions
        // ShowDialog is not counted.
        Assert.Equal((1, 2), (story.DialogShowIndexListCount(3), story.DialogShowListCount));
        Assert.Equal([new(4, "甲")], story.CharaDispList);
    }

    /// <summary>Capitals are seen on the stage.</summary>
    [Theory]
    [InlineData("a", "a", "")]
    [InlineData("a", "", "a")]
    [InlineData("ab", "ba", "a")]
    [InlineData("aB", "ab", "a")]
    [InlineData("Ab", "b", "b")]
    [InlineData("AB", "", "")]
    public void Room_is_made_by_who_is_needed_last_and_never_by_who_is_seen(string loaded, string coming, string leaving) =>
        Assert.Equal(leaving, string.Concat(AdvCharacterManager.ChooseLeaving(
            [.. loaded.Select(name => ($"{char.ToLower(name)}", char.IsUpper(name)))], [.. coming.Select(name => $"{name}")])));

    [Fact]
    public void A_sound_file_is_never_installed_outside_its_folder()
    {
        Exception? failure = null;
        SoundUtility.SetDataServerUrl("http://127.0.0.1:9/");
        SoundUtility.Install("../saves.xml", null).Subscribe(_ => { }, error => failure = error);
        // The error arrives through the subscription and is an ArgumentException, so the name is
        // turned down before any connection could fail.
        Assert.IsType<ArgumentException>(failure);
    }

    [Fact]
    public void The_catalogue_of_sounds_stays_when_a_folder_has_no_other()
    {
        // Loads the built-in catalogue, which must still be complete after the forced reload from
        // a folder without one.
        MwAtomAcfInfo.GetCueInfoInternal();
        Assert.True(MwAtomAcfInfo.GetCueInfo(forceReload: true, AppContext.BaseDirectory));
        var sheets = MwAtomAcfInfo.acfInfo!.acbInfoList;
        Assert.Equal((42, "bgm_map", "se_0060"), (sheets.Count, sheets[32].name, sheets[3].cueInfoList[6].name));
    }
}
