/*
 * Runs the game's clock with the process set to Berlin, where local and server time differ, so
 * that mixing them up shows. The time zone is state of the whole process: the constructor sets it
 * and Dispose puts it back. Where a server time is given, setSendTime comes first.
 */
using System.Globalization;
using Common;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>The game's clock in Berlin, eight hours behind the server's; seven in summer.</summary>
public sealed class ClockTests : GameTest
{
    /// <summary>
    /// Read before the constructor changes it. Null means the variable wasn't set, and setting null
    /// again removes it.
    /// </summary>
    readonly string? m_zone = Environment.GetEnvironmentVariable("TZ");

    public ClockTests() => MoveTo("Europe/Berlin");

    public override void Dispose()
    {
        MoveTo(m_zone);
        base.Dispose();
    }

    static void MoveTo(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // .NET keeps the local zone once read, so without this the new value would go unnoticed.
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>
    /// 09:30:30 on the server is 01:30:30 in Berlin in March, and an hour later 02:30 is skipped,
    /// giving 03:30. In October it is 02:30:30 in summer time, and 02:30 comes a second time.
    /// </summary>
    [Theory]
    [InlineData("2027/03/28 09:30:30", "03:30")]
    [InlineData("2027/10/31 09:30:30", "02:30")]
    public void AnHourIsAnHourInTheNightsInWhichClocksChange(string serverTime, string localTime)
    {
        TimeManager.setSendTime();
        TimeManager.setServerTime(serverTime);
        var before = UNIXTime.NowUnixTime;
        Loop.Step(3600f);
        TimeManager.process();
        Assert.Equal(localTime, TimeManager.getNowDateTime().ToString("HH:mm", CultureInfo.InvariantCulture));
        Assert.InRange(UNIXTime.NowUnixTime - before, 3599, 3601);
        Assert.Equal(1d, MngUserData.GetRemainTime((uint)before, 2 * 3600).TotalHours, 0.01);
        Assert.True(TimeManager.IsOver(UNIXTime.ToDateTime(before + 3500)));
        Assert.False(TimeManager.IsOver(UNIXTime.ToDateTime(before + 3700)));
    }

    [Fact]
    public void TheMapIsFetchedAnewOnceAnotherDayBeginsForTheServer()
    {
        TimeManager.setSendTime();
        TimeManager.setServerTime("2027/01/31 22:00:00");
        StageSelectSceneData.Instance.UpdateEntryDateTime();
        Assert.False(StageSelectSceneData.Instance.IsDateChangedSincePreviusEntry());
        // In Berlin this is still 31 January, 16:30, so only the server's date has changed.
        TimeManager.setServerTime("2027/02/01 00:30:00");
        Assert.True(StageSelectSceneData.Instance.IsDateChangedSincePreviusEntry());
    }

    [Fact]
    public void BeforeTheServerIsHeardTheClockShowsTheDevicesOwnTime()
    {
        TimeManager.init();
        TimeManager.process();
        Assert.InRange(TimeManager.getNowDateTime(), DateTime.Now.AddMinutes(-1), DateTime.Now);
    }
}
