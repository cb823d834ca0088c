/*
 * Checks which offered version counts as newer and how many minutes a player must wait between
 * deletions.
 */
using System.Globalization;
using Xunit;

namespace Velda.Game.Tests;

public class LoginInfoTests : StoreTest
{
    /// <summary>
    /// Parts are compared as numbers, so 10 is above 9. A fourth part, a letter or an empty text
    /// never counts as newer.
    /// </summary>
    [Theory]
    [InlineData("1.2.9", "1.2.10", true)]
    [InlineData("1.2.9", "1.3", true)]
    [InlineData("2.0.0", "2.0.0", false)]
    [InlineData("2.0.0", "1.9.9", false)]
    [InlineData("1.2.3", "1.2.3.4", false)]
    [InlineData("1.0.0", "1.x.0", false)]
    [InlineData("1.0.0", "", false)]
    public void OnlyANewerVersionStopsThePlayer(string present, string offered, bool isNewer) =>
        Assert.Equal(isNewer, MngLogInInfo.IsCheckVersion(present, offered));

    /// <summary>
    /// Twenty minutes must pass. At 12:00:00, a deletion at 11:40:01 leaves one second, rounded up
    /// to 1 minute.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("2026/12/26 11:40:01", 1)]
    [InlineData("2026/12/26 11:40:00", 0)]
    [InlineData("2026/12/26 12:30:00", 50)]
    public void DeletionsHaveToWait(string last, int minutes)
    {
        SaveDataManager.Instance.OptionSaveData.m_DataDeleteTime = last;
        Assert.Equal(minutes, DeleteUserDialog.CheckCreateLimitTime(DateTime.Parse("2026/12/26 12:00:00", CultureInfo.InvariantCulture)));
    }
}
