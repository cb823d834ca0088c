/*
 * Tests the stamina and orb display in the header. The constructor loads the template before it
 * initialises the manager that works with it, then steps one frame. SetStamina hands over player
 * data with a recovery time in the past, and the labels are read at once.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class HeaderFooterTests : StoreTest
{
    readonly SceneNode m_all;

    public HeaderFooterTests()
    {
        LoadScene("CommonDialogUI");
        m_all = LoadTemplate("UI/HeaderFooterUI/HeaderFooterUI");
        HeaderFooterManager.Instance.Init();
        HeaderFooterManager.Instance.SetActive(true);
        TimeManager.setServerTime("");
        Loop.Step(Frame);
    }

    public override void Dispose()
    {
        HeaderFooterManager.Instance.Destroy();
        base.Dispose();
    }

    string TextOf(string path) => m_all.Transform.Find(path)!.GetComponent<Label>()!.Text;

    bool IsShown(string path) => m_all.Transform.Find(path)!.Node.ActiveInHierarchy;

    static void SetStamina(uint stamina, int secondsAgo) => MngUserData.SetPlayerData(new PlayerData
    {
        user_rank = 1,
        stamina = stamina,
        stamina_max = 13,
        billing_data = new(30, 5),
        stamina_last_recover_time = (uint)(UNIXTime.NowUnixTime - secondsAgo),
    });

    /// <summary>
    /// The rows fit one point per 300 seconds: 400 seconds give one point and leave 200 to the
    /// next, shown as 03:20. Recovery stops at 13; a higher amount stays, in colour, and a full bar
    /// has no timer.
    /// </summary>
    [Theory]
    [InlineData(10u, 400, "11/13", "03:20")]
    [InlineData(10u, 0, "10/13", "00:00")]
    [InlineData(10u, 5000, "13/13", null)]
    [InlineData(13u, 400, "13/13", null)]
    [InlineData(20u, 400, "[FFD36A]20[-]/13", null)]
    public void StaminaComesBackBetweenTheAnswersOfTheServer(uint stamina, int secondsAgo, string points, string? toNext)
    {
        SetStamina(stamina, secondsAgo);
        Assert.Equal(points, TextOf("All/Header/Stamina/Points"));
        Assert.Equal(toNext != null, IsShown("All/Header/Stamina/Time"));
        if (toNext != null) Assert.Equal(toNext, TextOf("All/Header/Stamina/Time"));
        Loop.Run(1f);
        // The orbs are the sum of both billing amounts, 30 + 5.
        Assert.Equal("35", TextOf("All/Header/Orbs/Amount"));
    }
}
