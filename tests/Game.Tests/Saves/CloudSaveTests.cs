/*
 * Checks when the device sends its cloud copy and when it accepts the one from the server. Answers
 * and refusals of the server are set up through the base class before a send, and the outcome is
 * read from the option record and the request count. The flag m_IsCloudUpdate means that something
 * is still waiting to be sent.
 */
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>The copy that the game server keeps of what the player has seen and read.</summary>
public class CloudSaveTests : StoreTest
{
    static OptionSaveData Option => SaveDataManager.Instance.OptionSaveData;

    static void BuyCostume(uint id)
    {
        Option.m_CloudData!.m_NewCostumeIdList.Add(id);
        Option.Save();
    }

    static LocalSaveData CopyWith(uint costume) => new()
    {
        option_save_data = SaveDataUtil.ToJson(new CloudOptionSaveData { m_NewCostumeIdList = [costume] }, is_encode: true),
    };

    [Fact]
    public void ARefusedCopyGoesNextTimeAndKeepsNobodyWaiting()
    {
        LoadScene("ErrorDialogUI");
        BuyCostume(1);
        Refuse();
        var isDone = false;
        // The callback has to come even though the server refuses, once the player has confirmed
        // the error; the flag stays set so that the copy is sent later.
        CloudSaveDataManager.SendUpdateCloudData(() => isDone = true);
        ConfirmError();
        Until(() => isDone);
        Assert.True(Option.m_IsCloudUpdate);

        Answer(static answer => answer.SetLocalSaveDataR());
        Await(static done => CloudSaveDataManager.SendUpdateCloudData(done));
        // Nothing is left to send by now, so this call finishes without a request: the refused one
        // and the accepted one make 2.
        Await(static done => CloudSaveDataManager.SendUpdateCloudData(done));
        Assert.Equal(2, RequestCount);
    }

    [Fact]
    public void TheServersCopyCountsUntilThisDeviceHasSentItsOwnAndAgainAfterALink()
    {
        CloudSaveDataManager.RecvUpdateCloudData(CopyWith(5));
        Assert.Equal([5u], Option.m_CloudData!.m_NewCostumeIdList);
        Answer(static answer => answer.SetLocalSaveDataR());
        Await(static done => CloudSaveDataManager.SendUpdateCloudData(done));
        CloudSaveDataManager.RecvUpdateCloudData(CopyWith(6));
        Assert.Equal([5u], Option.m_CloudData!.m_NewCostumeIdList);
        // Forgets that this device has sent its copy, so the server's list, ignored a moment ago,
        // is taken over.
        CloudSaveDataManager.ClearFirstSend();
        CloudSaveDataManager.RecvUpdateCloudData(CopyWith(6));
        Assert.Equal([6u], Option.m_CloudData!.m_NewCostumeIdList);
    }
}
