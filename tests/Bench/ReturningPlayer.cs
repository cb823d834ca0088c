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
        var player = Starter.Create(new ContentFiles(contentFolder).Tables, account.Id, Name, Name, (uint)DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        player.Profile.tutorial_id = (byte)TUTORIAL_ID.END;
        database.Save(account with { State = player.ToText() });
        new UserSaveData { m_Udkey = account.DeviceKey, m_Gdkey = account.GameKey, m_UserCode = account.Code, m_IsOpMovieEnd = true }.Save();
    }
}
