/*
 * Checks that records written to the data folder come back after a restart, also when files are
 * damaged, missing or cannot be written. Each test works in a temporary folder of its own, which
 * the constructor puts in place of the usual one and Dispose removes. A restart is played by
 * dropping the SaveDataManager instance, so that the next access has to read from disk.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class SaveTests : GameTest
{
    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Field initialisers run before the base constructor, so this holds the path as it was before
    /// any set-up.
    /// </summary>
    readonly string m_usual = DataFolder.Path;

    public SaveTests()
    {
        DataFolder.Path = m_folder;
        // An instance left from earlier would still hold records of another folder.
        SaveDataManager.Delete();
    }

    public override void Dispose()
    {
        DataFolder.Path = m_usual;
        // The instance is dropped after the path is back, so nothing read from the temporary
        // folder lives on in later tests.
        SaveDataManager.Delete();
        Directory.Delete(m_folder, recursive: true);
        base.Dispose();
    }

    static SaveDataManager Restart()
    {
        // Delete takes away only the instance in memory, not the files, which is why saved records
        // can be found again.
        SaveDataManager.Delete();
        return SaveDataManager.Instance;
    }

    [Fact]
    public void RecordsSurviveARestart()
    {
        var first = SaveDataManager.Instance;
        first.UserSaveData.m_Udkey = "key";
        first.UserSaveData.Save();
        // Neither the volume nor the news is followed by a Save call here, yet both have to be
        // there after the restart.
        first.OptionSaveData.m_VolumeBGM = 0.25f;
        first.SaveNewsData("news", "id=1", is_read: true);
        first.AssetBundleSaveData.AddData("a/b.pack3d", "00ff", 7, 1);
        first.AssetBundleSaveData.Save();

        var second = Restart();

        Assert.Equal("key", second.UserSaveData.m_Udkey);
        Assert.Equal(0.25f, second.OptionSaveData.m_VolumeBGM);
        Assert.Equal("?id=1", second.ToNewsQueryParam());
        // The hash is given as hexadecimal text, so "00ff" reads as 255; a name that was never
        // added gives 0.
        Assert.Equal((UInt128)255, second.AssetBundleSaveData.GetHash("a/b.pack3d"));
        Assert.Equal((UInt128)0, second.AssetBundleSaveData.GetHash("other"));
    }

    [Fact]
    public void OnlyOneProgramAtATimeHasTheDataFolder()
    {
        // The second claim fails while the first is held. Leaving the using statement releases it,
        // so the next claim succeeds.
        using (DataFolder.Claim()) Assert.Throws<IOException>(DataFolder.Claim);
        using var next = DataFolder.Claim();
        Assert.NotNull(next);
    }

    [Fact]
    public void ListsStayAsThePlayerSortedThem()
    {
        var lists = SaveDataManager.Instance.ListMenuSaveData;
        var rule = lists.LoadSortRule("cards");
        (rule.SortCriterion, rule.WeaponTypes[1]) = (SORT_CRITERION.ATTACK, false);
        lists.SaveSortRule("cards", rule);
        lists.SaveExpeditionSortRule(new ExpeditionSortRule { Param = ExpeditionSortParam.Area });
        // Nobody has confirmed this.
        rule.WeaponTypes[2] = false;

        var saved = Restart().ListMenuSaveData;

        Assert.Equal(SORT_CRITERION.ATTACK, saved.LoadSortRule("cards").SortCriterion);
        // Index 1 was switched off before saving. Index 2 was switched off only afterwards and has
        // to come back as true.
        Assert.Equal([false, false, true, true, true, true, true], saved.LoadSortRule("cards").WeaponTypes);
        // No rule was saved under this key, so the default comes back.
        Assert.Equal(SORT_CRITERION.OBTAIN, saved.LoadSortRule("equipment").SortCriterion);
        Assert.Equal(ExpeditionSortParam.Area, saved.LoadExpeditionSortRule().Param);
    }

    [Theory]
    [InlineData("UserData.data", "garbage")]
    [InlineData("UserData_hash.data", "garbage")]
    [InlineData("UserData_bk.data", "garbage")]
    [InlineData("UserData.data", null)]
    [InlineData("UserData_hash.data", null)]
    public void AccountSurvivesTheLossOfAnyOneFile(string name, string? content)
    {
        SaveDataManager.Instance.UserSaveData.m_Gdkey = "account";
        SaveDataManager.Instance.UserSaveData.Save();
        var file = SaveData.FileOf(name);
        if (content == null) File.Delete(file);
        else File.WriteAllText(file, content);
        // Restarted twice on purpose: the first start may recover from a damaged set of files, and
        // it must leave a set that the second can read as well.
        Assert.Equal("account", Restart().UserSaveData.m_Gdkey);
        Assert.Equal("account", Restart().UserSaveData.m_Gdkey);
    }

    /// <summary>
    /// An instance can point to itself, and such a circle cannot be written out as text.
    /// </summary>
    sealed class Ring
    {
        public Ring? Next;
    }

    [Fact]
    public void ARecordWithoutATextFormLeavesTheOldFile()
    {
        SaveData.Save(new Ring(), "ring.data", isEncode: true, isEncrypt: true);
        var ring = new Ring();
        ring.Next = ring;
        // This save has to fail quietly and before the good file is touched, since the load below
        // still expects a record.
        SaveData.Save(ring, "ring.data", isEncode: true, isEncrypt: true);
        Assert.NotNull(SaveData.Load<Ring>("ring.data", isEncode: true, isEncrypt: true));
    }

    [Fact]
    public void TheGameGoesOnWhenTheBackupCannotBeWritten()
    {
        // A folder occupies the name under which the new backup would be written, so that write
        // fails while the main file can still be saved.
        Directory.CreateDirectory(SaveData.FileOf("UserData_bk.data") + ".new");
        SaveDataManager.Instance.UserSaveData.m_Gdkey = "account";
        SaveDataManager.Instance.UserSaveData.Save();
        Assert.Equal("account", Restart().UserSaveData.m_Gdkey);
    }

    [Fact]
    public void CloudPartIsMarkedOnlyWhenItChangedAndABadCopyReplacesNothing()
    {
        var option = SaveDataManager.Instance.OptionSaveData;
        option.SendSuccessCloudData();
        // The volume is not part of the cloud copy, so saving it must leave the flag down; the
        // costume added below raises it.
        option.m_VolumeSE = 0.5f;
        option.Save();
        Assert.False(option.m_IsCloudUpdate);
        option.m_CloudData!.m_NewCostumeIdList.Add(5);
        option.Save();
        Assert.True(option.m_IsCloudUpdate);
        option.SendSuccessCloudData();
        // The bad copies range from text that is not base 64 to well-formed JSON whose list is
        // null. Each must leave the list with 5 in place.
        foreach (var bad in (string[])["???", "AAAA", SaveDataUtil.EncodeBase64("null"),
            SaveDataUtil.EncodeBase64("{\"m_NewCostumeIdList\":null}")])
        {
            option.UpdateCloudData(bad);
            Assert.Equal([5u], option.m_CloudData.m_NewCostumeIdList);
        }
        option.UpdateCloudData(SaveDataUtil.ToJson(new CloudOptionSaveData { m_NewCostumeIdList = [6] }, is_encode: true));
        // No Save call follows the good copy, so UpdateCloudData itself has to write it to disk.
        Assert.Equal([6u], Restart().OptionSaveData.m_CloudData!.m_NewCostumeIdList);
    }
}
