using Velda.Engine;
using Velda.Server;

namespace Velda.Bench;

/// <summary>A data folder of someone who has played before: an account beyond the tutorial, and its keys on the device.</summary>
static class ReturningPlayer
{
    const string Name = "ミラ";

    public static void Create(string contentFolder, string dataFolder)
    {
        CipherTexts.Read(Path.Combine(contentFolder, "app", "cipher"));
        DataFolder.Path = dataFolder;
        using var database = new Database(GameServer.DatabaseFile(dataFolder));
        var account = new Account(database.NextPlayerId(), DeviceKey: "device", GameKey: "game", Code: "ABCD2345", State: "");
        var (tables, now) = (new ContentFiles(contentFolder).Tables, (uint)DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        var player = Starter.Create(tables, account.Id, Name, Name, now);
        Starter.SkipTutorial(player, tables, now);
        // Its explanation would greet him at home.
        Lessons.Set(player, SUB_TUTORIAL_ID.CHARA_CHALLENGE, SUB_TUTORIAL_STATUS.LOCK);
        database.Save(account with { State = player.ToText() });
        new UserSaveData
        {
            m_Udkey = account.DeviceKey,
            m_Gdkey = account.GameKey,
            m_UserCode = account.Code,
            m_IsOpMovieEnd = true
        }.Save();
    }
}
