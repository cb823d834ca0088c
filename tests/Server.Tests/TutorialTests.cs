/*
 * Checks over a real request how the server moves a player through the tutorial. Each test first
 * forces a stored step with Change, then asks as a client would, and reads the outcome from the
 * notified player data or from the stored player. Both need the new player that the field
 * initializer enters.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class TutorialTests : IDisposable
{
    readonly TestClient m_client = new TestClient().EnterAsNew();

    public void Dispose() => m_client.Dispose();

    [Theory]
    [InlineData(TUTORIAL_ID.PROLOGUE, TUTORIAL_ID.PROLOGUE, TUTORIAL_ID.CHARA_SELECET)]
    [InlineData(TUTORIAL_ID.CHARA_SELECET, TUTORIAL_ID.PROLOGUE, TUTORIAL_ID.CHARA_SELECET)]
    [InlineData(TUTORIAL_ID.RACE1, TUTORIAL_ID.RACE1, TUTORIAL_ID.RACE1)]
    [InlineData(TUTORIAL_ID.GACHA, TUTORIAL_ID.END, TUTORIAL_ID.GACHA)]
    public void A_report_skips_no_step(TUTORIAL_ID present, TUTORIAL_ID reported, TUTORIAL_ID next)
    {
        m_client.Change(player => player.Profile.tutorial_id = (byte)present);
        var answer = m_client.Ask(FUNCTIONS.UPDATE_TUTORIAL, new RecvUpdateTutorial { tutorial_id = (byte)reported }).Check();
        Assert.Equal((byte)next, answer.Last<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.tutorial_id);
    }

    [Fact]
    public void Who_resumes_the_gift_step_has_one_gift_to_give()
    {
        m_client.Change(static player => player.Profile.tutorial_id = (byte)TUTORIAL_ID.GIFT);
        m_client.Ask(FUNCTIONS.LOAD).Check();
        // The second load matters: a gift added by each load would leave two entries or an amount
        // of 2, and either fails below.
        m_client.Ask(FUNCTIONS.LOAD).Check();
        m_client.Change(static player => Assert.Equal(1u, Assert.Single(player.Items[TAB_TYPE.GIFT]).amount));
    }
}
