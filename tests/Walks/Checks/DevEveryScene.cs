using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>
/// Every scene of the menu opens over a running game and has its buttons pressed, and is left in the middle of whatever they began. The
/// game goes on afterwards, and the player is as before, on the device and on the server.
/// </summary>
sealed class DevEveryScene : DevWalk
{
    /// <summary>The game's own home, whose buttons do change the player.</summary>
    const string OnlyOpened = "Checks/DebugHome";

    /// <summary>These make up a player of their own, so they come last, and the way back leads over the title.</summary>
    static readonly string[] s_forgetful = ["Checks/Spending", "Checks/SampleResult"];

    static readonly string s_trialSave = Convert.ToBase64String("Test.data"u8);

    protected override void Play()
    {
        // Some buttons lead home, which would send the server the copy that is due.
        var isSent = false;
        CloudSaveDataManager.SendUpdateCloudData(() => isSent = true);
        Until(() => isSent);
        var (saves, stored, rank) = (Saves(), StoredWithoutTimes(), MngUserData.GetPlayerData.user_rank);
        ExpectError("A check of the error dialog");
        foreach (var path in DebugMenuRoot.Checks.OrderBy(path => Array.IndexOf(s_forgetful, path)))
        {
            Enter(path);
            Look(Path.GetFileName(path), 0);
            if (path != OnlyOpened) PressAll(path);
            Assert.Equal(saves, Saves());
            Assert.Equal(stored, StoredWithoutTimes());
            if (!s_forgetful.Contains(path)) Assert.Equal(rank, MngUserData.GetPlayerData.user_rank);
        }
        Tap("Dev");
        TapText("Game");
        EnterHome();
        Assert.Equal(rank, MngUserData.GetPlayerData.user_rank);
        Look("home");
    }

    /// <summary>Any request moves the server's clocks on.</summary>
    string StoredWithoutTimes() => Regex.Replace(Stored.ToText(), @"\b1\d{9}\b", "TIME");

    /// <summary>The files, and the options as the game would write them next.</summary>
    static string[] Saves() => [Json.Write(SaveDataManager.Instance.OptionSaveData), .. Directory.GetFiles(SaveData.DEFAULT_PATH).Order()
        .Where(file => !file.EndsWith(s_trialSave))
        .Select(file => $"{Path.GetFileName(file)} {Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file)))}")];

    /// <summary>In the order of the tree, and of a list's rows only the first.</summary>
    static UIButtonEvent[] Buttons() => [.. Touchable().Select(thing => thing.Node).Where(node => node.Layer != MenuLayer)
        .Select(node => node.GetComponent<UIButtonEvent>()).OfType<UIButtonEvent>()
        .DistinctBy(button => button.Node.GetComponentInParent<ScrollView>() ?? (object)button)];

    static int MenuLayer => Scene.FindComponent<DebugMenuRoot>()!.Node.Layer;

    void Enter(string path)
    {
        Find<DebugMenuRoot>().Open(path);
        Until(() => Scene.FindComponent<EmptyScene>() != null, what: $"the way to {path}");
        Until(() => Scene.FindComponent<EmptyScene>() == null && SceneBase.IsLoadedAll, what: path);
        Wait(1);
        Assert.True(IsAt(path) || IsAt(SceneName.QuestResult), $"{path} has been left");
    }

    void PressAll(string path)
    {
        var buttons = Buttons();
        Console.WriteLine($"{path}: {buttons.Length}");
        for (var i = 0; i < buttons.Length; i++)
        {
            // An error's dialog would lead to the title.
            if (DialogBehaviour.ExistsActiveDialog && !ErrorDialogManager.Instance.IsOpened()) Back();
            if (!Buttons().Contains(buttons[i])) Wait(0.6f);
            if (!Buttons().Contains(buttons[i]))
            {
                // No scene can be loaded over itself.
                Enter("Checks/Trials/WgtTestScene");
                Enter(path);
                buttons = Buttons();
            }
            if (i >= buttons.Length) break;
            Tap(buttons[i]);
            Wait(0.7f);
        }
    }
}
