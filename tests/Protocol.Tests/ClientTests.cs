/*
 * Sends requests through the static Protocol.ClientProtocol to a TestServer on the loopback
 * address, with Shop as the game side. The tests step Loop themselves, mostly through Until, to
 * let the client work. Handlers append to m_events, whose order is compared, while m_loading goes
 * up and down with the loading callbacks. Because the client outlives each test, the constructor
 * resets it and Dispose removes what would reach the next one.
 */
using System.Text;
using Fibra;
using Velda;
using Velda.Engine;
using Xunit;
using Fault = TestServer.Fault;

/// <summary>The client against a server of the same schema, over HTTP on this machine.</summary>
public sealed class ClientTests : IDisposable
{
    sealed class Shop : RequestHandler
    {
        /// <summary>
        /// Sums the amounts really handled, so a purchase that ran twice would show here.
        /// </summary>
        public int Sold;

        protected override void Ping(RecvPing request, AnswerWriter answer) => answer.PingR("2020/01/02 03:04:05");

        protected override void ShopBuy(RecvShopBuy request, AnswerWriter answer)
        {
            Sold += (int)request.buy_amount;
            // The notification goes out before the answer, and the tests expect the handlers in
            // that order. The second number, 20, is what arrives as paid_billing_point.
            answer.BillingNotify(new BillingData(10, 20), 5);
            answer.ShopBuyR();
        }

        protected override void GetShopList(RecvGetShopList request, AnswerWriter answer) =>
            answer.GetShopListR(RESULT_CODE.ERROR_SESSION);
    }

    readonly Packer m_packer = new("0123456789abcdef0123456789abcdef");
    readonly Shop m_shop = new();
    readonly TestServer m_server;
    readonly GameClientProtocol m_client = Protocol.ClientProtocol;
    readonly List<string> m_events = [];
    int m_loading;

    public ClientTests()
    {
        // The server has to listen before Protocol.Clear, because its Url contains the port picked
        // at that moment. Setting the number to 0 makes the first request carry seq=1.
        Loop.Reset();
        m_server = new TestServer(m_packer, m_shop);
        m_client.getEngine().Packer = m_packer;
        Protocol.Clear(m_server.Url);
        m_client.getEngine().setSeq(0);
        m_client.mActiveLoading = () => m_loading++;
        m_client.mDeactiveLoading = () => m_loading--;
        m_client.mConnectErrorDialog = (_, _) => m_events.Add("connect dialog");
        m_client.mConnectResultErrorDialog = (_, _) => m_events.Add("result dialog");
    }

    public void Dispose()
    {
        Protocol.Screens = new ProtocolScreens();
        // The standing billing handler is not used up by an answer, so it must be removed by hand.
        m_client.Clear_Recv_billing_notify_completed();
        m_client.Cancel();
        m_server.Dispose();
    }

    /// <summary>
    /// Registers the handlers before sending, so they belong to this request. One successful
    /// purchase adds "billing", "bought" and "completed", in that order.
    /// </summary>
    bool Buy(uint amount) => m_client
        .Recv_billing_notify_completed_once(_ => m_events.Add("billing"))
        .Recv_shop_buy_r_completed_once(_ => m_events.Add("bought"))
        .OnCompletedEvent(_ => m_events.Add("completed"))
        .OnErrorEvent((_, _) => m_events.Add("failed"))
        .send_shop_buy(1, 2, amount);

    /// <summary>Steps frames until it holds: ten times faster than real time, so that the server still keeps up.</summary>
    static void Until(Func<bool> condition, float frame = 0.01f)
    {
        // The bound turns a hang into a failed assertion: 20,000 frames of 0.01 are 200 seconds
        // for the client and at least 20 in real time.
        for (var i = 0; i < 20_000 && !condition(); i++)
        {
            Loop.Step(frame);
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }

    [Fact]
    public void AnswersReachTheHandlersInOrder()
    {
        m_client.Recv_billing_notify_completed(notify => m_events.Add($"store {notify.billing_data.paid_billing_point}"));
        Buy(3);
        Buy(4);
        // Sending alone does not start the loading display; that takes a frame.
        Assert.Equal(0, m_loading);
        // Two purchases with four events each make 8, the standing handler's "store 20" coming
        // first in each group. The amounts 3 and 4 give the 7 sold.
        Until(() => m_events.Count == 8);
        string[] once = ["store 20", "billing", "bought", "completed"];
        Assert.Equal([.. once, .. once], m_events);
        Assert.Equal((7, 0, false), (m_shop.Sold, m_loading, GameClientProtocol.IsConnecting));
        Assert.Equal(0, m_client.CountTable["mRecv_shop_buy_r_completed_once"]());
    }

    [Theory]
    [InlineData(Fault.CutConnection)]
    [InlineData(Fault.HalfAnswer)]
    [InlineData(Fault.WrongCipher)]
    [InlineData(Fault.Incomplete)]
    public void AFailedAnswerIsFetchedAgainAndNothingIsDoneTwice(Fault fault)
    {
        // The server handles the request before it spoils the answer, and replies to the repeated
        // body from memory. Sold therefore stays 3 although the client asks twice.
        m_server.Faults.Enqueue(fault);
        Buy(3);
        Until(() => m_events.Contains("completed"));
        Assert.Equal(["billing", "bought", "completed"], m_events);
        Assert.Equal((3, 0), (m_shop.Sold, m_loading));
        Assert.Equal(1ul, m_client.getEngine().Statics.getCounter(STATICS_TYPE.RETRY_COUNT) - m_retriesBefore);
    }

    /// <summary>
    /// The counter runs on from test to test, so its value is taken before the constructor body and
    /// only the difference, one retry, is checked.
    /// </summary>
    readonly ulong m_retriesBefore = Protocol.ClientProtocol.getEngine().Statics.getCounter(STATICS_TYPE.RETRY_COUNT);

    [Fact]
    public void AFailingCallbackDoesNotRepeatItsRequest()
    {
        m_client
            .Recv_billing_notify_completed_once(_ => throw new InvalidOperationException("one-shot"))
            .OnCompletedEvent(_ => throw new InvalidOperationException("completion"))
            .send_shop_buy(1, 2, 3);
        // This second purchase shows that the queue moves on after both callbacks threw. Two
        // cookies mean two requests arrived, and 3 + 1 gives 4 sold.
        Buy(1);
        Until(() => m_events.Contains("completed"));
        Assert.Equal((2, 4), (m_server.Cookies.Count, m_shop.Sold));
    }

    [Fact]
    public void ALateAnswerLetsThePlayerDecide()
    {
        m_server.Faults.Enqueue(Fault.LateAnswer);
        Buy(3);
        // Frames of 10 seconds run the client into its time limit while the server is still in its
        // real delay of 300 milliseconds.
        Until(() => m_events.Contains("failed"), frame: 10f);
        Assert.Equal(["connect dialog", "failed"], m_events);
        // The handlers outlive the failure, so the retry still reports "billing" and "bought", and
        // the purchase is not made again.
        m_client.getEngine().retrySend();
        Until(() => m_events.Contains("completed"));
        Assert.Equal(["connect dialog", "failed", "billing", "bought", "completed"], m_events);
        Assert.Equal((3, 0), (m_shop.Sold, m_loading));
    }

    [Fact]
    public void AnUnusableAnswerIsDroppedWithItsHandlers()
    {
        m_server.Faults.Enqueue(Fault.NoAnswerText);
        Buy(3);
        Until(() => m_events.Contains("failed"));
        Assert.Equal(["result dialog", "failed"], m_events);
        Assert.Equal(0, m_client.CountTable["mRecv_shop_buy_r_completed_once"]());
        m_client.send_shop_buy(1, 2, 1);
        // The purchase with the empty answer was handled all the same, so 3 + 1 makes 4. The event
        // count stays at 2 because the first request's handlers are gone.
        Until(() => m_shop.Sold == 4 && !GameClientProtocol.IsConnecting);
        Assert.Equal(2, m_events.Count);
    }

    [Fact]
    public void AnAnswerWithoutItsResultIsUnreadable()
    {
        bool Dispatch(string answer) => m_client.dispatch(Encoding.UTF8.GetBytes(answer), 0, null);
        var item = Convert.ToBase64String("{}"u8);
        Assert.False(Dispatch($"{(int)FUNCTIONS.SHOP_BUY_R};{item}"));
        // Empty parts, "x;y", a bare 7 and a request number are passed over without failing the
        // answer. Only the result missing from SHOP_BUY_R above, or an empty text, yields false.
        Assert.True(Dispatch($"{(int)FUNCTIONS.USER_CODE_NOTIFY};{item}##x;y#7#{(int)FUNCTIONS.LOGIN};{item}"));
        Assert.False(Dispatch(""));
    }

    /// <summary>
    /// Dispatching is stricter than RecordReader.FromJson, which turns a missing list into an empty
    /// one: here a missing list or a null record throws.
    /// </summary>
    [Theory]
    [InlineData(FUNCTIONS.CARD_LIST_NOTIFY, "{}")]
    [InlineData(FUNCTIONS.BILLING_NOTIFY, """{"monthly_payment":5,"billing_data":null}""")]
    [InlineData(FUNCTIONS.GET_USER_NOTIFY, """{"user_data":{"udkey":"a","gdkey":"b","status":1}}""")]
    public void AnIncompleteAnswerIsAFailure(FUNCTIONS message, string json) => Assert.Throws<InvalidDataException>(() =>
        m_client.dispatch(Encoding.UTF8.GetBytes($"{(int)message};{Convert.ToBase64String(Encoding.UTF8.GetBytes(json))}"), 0, null));

    [Fact]
    public void ARequestThatCannotBeBuiltTakesNoNumberAndLeavesNoHandlers()
    {
        var seq = m_client.getEngine().getSeq();
        // Were this handler kept after the failed send, the billing notification of the next
        // purchase would set it off and add a fourth event.
        m_client.Recv_billing_notify_completed_once(_ => m_events.Add("stranger's answer"));
        Assert.ThrowsAny<Exception>(() => m_client.send_sell_card(null!));
        Assert.Equal(seq, m_client.getEngine().getSeq());
        Buy(1);
        Until(() => m_events.Contains("completed"));
        Assert.Equal(["billing", "bought", "completed"], m_events);
    }

    [Fact]
    public void CancelGivesUpEverything()
    {
        m_server.Faults.Enqueue(Fault.LateAnswer);
        Buy(1);
        Buy(1);
        Until(() => GameClientProtocol.IsConnecting);
        // Drops the running request and the queued one at once, with no further frame. The late
        // answer of the first must not add events to those of the purchase below.
        m_client.Cancel();
        Assert.Equal((0, false), (m_loading, GameClientProtocol.IsConnecting));
        Buy(5);
        Until(() => m_events.Contains("completed"));
        Assert.Equal(["billing", "bought", "completed"], m_events);
    }

    [Fact]
    public void TheSessionFollowsTheServersCookie()
    {
        m_server.SetCookie = "connect.sid=abc; Path=/";
        m_client.send_ping_sync(false);
        m_client.send_ping_sync(false);
        Until(() => m_server.Cookies.Count == 2);
        // The first request still carries "1"; the next carries the server's cookie cut at the
        // semicolon, without its Path.
        Assert.Equal(["1", "connect.sid=abc"], m_server.Cookies);
        Assert.Equal("rver=0&rpc=21&req=0&ct=+&seq=1&act=1&param=e30%3d", m_server.Forms[0]);
    }

    sealed class TitleScreens(List<string> events) : ProtocolScreens
    {
        public override bool ReturnsToTitle(RESULT_CODE result) => result == RESULT_CODE.ERROR_SESSION;
        public override void ShowResultCode(RESULT_CODE result) => events.Add(result.toUpper());
    }

    [Fact]
    public void ALostSessionEndsAllRequests()
    {
        Protocol.Screens = new TitleScreens(m_events);
        m_client.Recv_get_shop_list_r_completed_once(_ => m_events.Add("list")).send_get_shop_list();
        Buy(1);
        Until(() => m_events.Count > 0);
        // Gives the queued purchase another second in which it could wrongly be sent; Sold must
        // stay 0.
        Loop.Run(1f);
        Assert.Equal(["ERROR_SESSION"], m_events);
        Assert.Equal((0, 0), (m_shop.Sold, m_loading));
    }

    [Fact]
    public void NumbersBeginAnewAfterTheHighest()
    {
        var engine = m_client.getEngine();
        // No frame is stepped, so the 1000 requests stay waiting. The next number would be 1
        // again, which is still taken, so the send throws and the counter stays at 1000.
        for (var seq = 1; seq <= 1000; seq++)
        {
            Assert.Equal(seq, engine.NextSeq);
            m_client.send_ping_sync(false);
        }
        Assert.Equal(1, engine.NextSeq);
        Assert.Throws<InvalidOperationException>(() => m_client.send_ping_sync(false));
        Assert.Equal(1000, engine.getSeq());
    }
}
