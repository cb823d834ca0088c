/*
 * Feeds RequestHandler raw form bytes and compares the bytes it answers. Handle builds the form
 * and Answer the expected text, a message number, a semicolon and base64 JSON. Server overrides
 * only SellCard, which leaves the other requests to the base class.
 */
using System.Text;
using Fibra;
using Xunit;

public class RequestHandlerTests
{
    sealed class Server : RequestHandler
    {
        /// <summary>
        /// Succeeds only for a list of exactly one id, the largest ulong, so a wrongly decoded id
        /// shows up as an error code.
        /// </summary>
        protected override void SellCard(RecvSellCard request, AnswerWriter answer) =>
            answer.SellCardR(request.sell_card_uniqid_list is [ulong.MaxValue] ? RESULT_CODE.SUCCESS : RESULT_CODE.ERROR_DATA_MISMATCH);
    }

    static string Handle(string rpc, string json, string seq = "1") => Encoding.ASCII.GetString(new Server().Handle(
        Encoding.ASCII.GetBytes(
            $"rver=0&rpc={rpc}&seq={seq}&param={Convert.ToBase64String(Encoding.UTF8.GetBytes(json)).Replace("=", "%3d")}")));

    static string Answer(FUNCTIONS message, string json) => $"{(int)message};{Convert.ToBase64String(Encoding.UTF8.GetBytes(json))}";

    [Fact]
    public void HandsTheDecodedRequestToItsMethod() => Assert.Equal(Answer(FUNCTIONS.SELL_CARD_R, """{"result":0}"""),
        Handle("2007", """{"sell_card_uniqid_list":["18446744073709551615"]}"""));

    [Theory]
    [InlineData(FUNCTIONS.LOGIN)]
    [InlineData(FUNCTIONS.CHEAT_COMMAND)]
    public void AnswersWhatItDoesNotServeWithAnError(FUNCTIONS request) =>
        Assert.Equal(Answer(request + 1, """{"result":1}"""), Handle($"{(int)request}", "{}"));

    /// <summary>
    /// One flaw per row: a number that is no request, one that is not numeric, an empty seq, an
    /// array instead of an object, and a negative id.
    /// </summary>
    [Theory]
    [InlineData("2008", "{}", "1")]
    [InlineData("x", "{}", "1")]
    [InlineData("2007", "{}", "")]
    [InlineData("2007", "[]", "1")]
    [InlineData("2007", """{"sell_card_uniqid_list":["-1"]}""", "1")]
    public void RefusesWhatIsNoRequest(string rpc, string json, string seq) =>
        Assert.Throws<InvalidDataException>(() => Handle(rpc, json, seq));
}
