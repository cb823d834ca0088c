/*
 * Checks that keys and cloud saves stay with the device that is logged in, reading the status and
 * data that the id service keeps from its latest call.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class IdServiceTests : IDisposable
{
    readonly TestClient m_client = new();

    LocalIdService Id => m_client.Id;

    public void Dispose() => m_client.Dispose();

    [Fact]
    public void KeyMadeAheadBecomesThatOfTheNextPlayer()
    {
        m_client.LogInDevice("");
        Id.CreateGdkey(createOnExistGdkey: false);
        var key = Assert.Single(Id.GetGdkeys(-1));
        // A second key is refused even with the flag set, while the first one stays and becomes
        // the new player's.
        Id.CreateGdkey(createOnExistGdkey: true);
        Assert.Equal(CQ3idErrorCode.TOO_MANY_GDKEYS, Id.GetLastStatusCode());
        Assert.Equal(key, m_client.Create("ミラ", "ミラ").Get<RecvGetUserNotify>(FUNCTIONS.GET_USER_NOTIFY).user_data.gdkey);
        Id.DeleteGdkey(key);
        Assert.Empty(Id.GetGdkeys(-1));
    }

    [Fact]
    public void CloudSaveIsForItsOwnDeviceOnly()
    {
        var first = m_client.EnterAsNew().User;
        Id.UploadCloudSave(first.gdkey, "mine");

        m_client.EnterAsNew();
        Id.DownloadCloudSaveBase(first.gdkey, onlyModifiedTime: false);
        Assert.Equal((CQ3idErrorCode.UNKNOWN_GDKEY, ""), (Id.GetLastStatusCode(), Id.GetCloudSaveData()));
        Id.UploadCloudSaveUDKey(first.udkey, "theirs");
        Assert.Equal(CQ3idErrorCode.UNKNOWN_UDKEY, Id.GetLastStatusCode());

        // Back on the first device the save still reads "mine", so the refused upload changed
        // nothing.
        m_client.LogInDevice(first.udkey);
        Id.DownloadCloudSaveBase(first.gdkey, onlyModifiedTime: false);
        Assert.Equal("mine", Id.GetCloudSaveData());
    }
}
