/*
 * Runs client and server in one object: send passes the form straight to mock_dispatch, which
 * decodes it and calls the hook for its number. The hook replies through the mock_send methods,
 * and those answers wait until Heartbeat delivers them to the registered handlers. Comments
 * records what the hook received, m_heard what the handlers heard.
 */
using System.Text;
using Fibra;
using Xunit;

/// <summary>A server inside the client: requests reach its hooks, its answers the ordinary handlers.</summary>
public sealed class MockServerTests
{
    sealed class MockServer : CGameClientProtocol
    {
        public readonly List<RecvUpdatePlayerComment?> Comments = [];

        public MockServer()
        {
            setEngineProtocol(this);
            getEngine().setSeqMax(1000);
        }

        /// <summary>
        /// Replaces the network, so the hook has already run when the send returns.
        /// </summary>
        public override bool send(WWWNetworkParameter request) => mock_dispatch(Encoding.ASCII.GetString(request.form.ToBytes()));

        public override bool mock_recv_update_player_comment(RecvUpdatePlayerComment? param)
        {
            Comments.Add(param);
            // The notification is sent only if the answer was accepted. The largest ulong shows
            // that the id loses no digits on the way.
            return mock_send_update_player_comment_r(new())
                && mock_send_player_info_notify(new() { player_data = { user_id = ulong.MaxValue } });
        }

        public override void onRetryWait(int rpc, string error) => getEngine().cancelSend();
        /// <summary>
        /// Both drop their callback but return this, so that call chains still work.
        /// </summary>
        public override CGameClientProtocol OnErrorEvent(Action<int, string> callback) => this;
        public override CGameClientProtocol OnCompletedEvent(Action<int> callback) => this;
    }

    readonly MockServer m_server = new();
    readonly List<string> m_heard = [];

    void Serve()
    {
        for (var beat = 0; beat < 20; beat++) m_server.Heartbeat();
    }

    [Fact]
    public void ARequestReachesItsHookAndTheAnswerItsHandlers()
    {
        // In base64 a group of ??? becomes Pz8/ and one of >>> becomes Pj4+. Both signs have to
        // survive the form's escaping.
        const string withPlusAndSlashInBase64 = "???>>>~~~";
        m_server.Recv_player_info_notify_completed(notify => m_heard.Add($"{notify.player_data.user_id}"))
            .Recv_update_player_comment_r_completed_once(answer => m_heard.Add($"{answer.ResultCode}"))
            .send_update_player_comment(withPlusAndSlashInBase64);
        Assert.Equal(withPlusAndSlashInBase64, Assert.Single(m_server.Comments)!.comment);
        // The hook has replied by now, yet nothing is heard before the first heartbeat.
        Assert.Empty(m_heard);
        Serve();
        Assert.Equal(["SUCCESS", $"{ulong.MaxValue}"], m_heard);
    }

    /// <summary>
    /// With two rpc fields the last one counts, so 21 gives way to 1107. The field name is
    /// case-sensitive, a missing param reaches the hook as null, and an unescaped + is accepted. A
    /// form that reaches no hook still returns true.
    /// </summary>
    [Theory]
    [InlineData("act=1&seq=2", "")]
    [InlineData("rpc=1108&param=e30%3d", "")]
    [InlineData("RPC=1107", "")]
    [InlineData("rpc=1107", "none")]
    [InlineData("rpc=21&rpc=1107&param=e30%3D", "record")]
    [InlineData("rpc=1107&param=eyJjb21tZW50IjoiID4+PiJ9", "record")]
    public void TheLastNumberOfAFormChoosesTheHook(string form, string got)
    {
        Assert.True(m_server.mock_dispatch(form));
        Assert.Equal(got, string.Concat(m_server.Comments.Select(param => param == null ? "none" : "record")));
    }

    /// <summary>
    /// A bad number fails even though a valid one follows, and base64 without its padding is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("rpc=abc&rpc=1107")]
    [InlineData("rpc=1107&param=e30")]
    public void ABrokenFormReachesNoHook(string form)
    {
        Assert.Throws<FormatException>(() => m_server.mock_dispatch(form));
        Assert.Empty(m_server.Comments);
    }

    [Fact]
    public void AHandlerThatThrowsHoldsUpNothing()
    {
        m_server.Recv_ping_r_completed(_ => throw new InvalidOperationException()).Recv_login_r_completed(_ => m_heard.Add("login"));
        // The ping answer is queued first, so its throwing handler runs before the login handler
        // that must still be reached.
        m_server.mock_send_ping_r(new());
        m_server.mock_send_login_r(new());
        Serve();
        Assert.Equal(["login"], m_heard);
    }
}
