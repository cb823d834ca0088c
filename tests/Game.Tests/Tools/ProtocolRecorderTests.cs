/*
 * Checks how protocol messages are logged, masked, cut and converted back. The log is static, so
 * the constructor clears it before each test.
 */
using DvkLibrary;
using Velda;
using Xunit;
using static Velda.ProtocolJsonDataDataSheet;

public sealed class ProtocolRecorderTests
{
    public ProtocolRecorderTests() => Clear();

    static string Item(string rpc, string json) => $"{rpc};{Base64Encoder.Encode(json)}#";

    [Fact]
    public void TheLastAnswerIsKeptInItsPlaceWithoutSecrets()
    {
        SetData("LOGIN", Item("104", "{}"));
        SetData("PING", "");
        SetData("LOGIN", Item("112", """{"udkey":"a\"b","gdkey":"","name":"c"}""") + "broken#" + Item("x", "{}") + Item("7", "{}"));
        // The second LOGIN replaces the first but stays ahead of PING. Malformed items are left
        // out, 7 has no name and shows its number, and an empty key is not masked.
        Assert.Equal("LOGIN :\n[ GET_USER_NOTIFY : {\"udkey\":\"***\",\"gdkey\":\"\",\"name\":\"c\"}, 7 : {},]\nPING :\n[]",
            string.Concat(LogData()));
        Assert.StartsWith("112;{\"udkey\":\"***\"", GetSendList()[0].m_RecvData);
    }

    [Theory]
    [InlineData(1024, new[] { 1035 })]
    [InlineData(1025, new[] { 1034, 4 })]
    [InlineData(2048, new[] { 1034, 1026, 3 })]
    public void LongMessagesComeInPieces(int length, int[] pieces)
    {
        SetData("PING", Item("22", new string('a', length)));
        // Up to 1024 letters share a piece; the lengths include the text around them.
        Assert.Equal(pieces, LogData()[1..^1].Select(piece => piece.Length));
    }

    [Fact]
    public void BothDecodedFormsLeadBackToTheWire()
    {
        var body = Item("104", """{"text":"夜"}""") + Item("7", "{}");
        Assert.Equal(body, EncodeData(DecodeDataToList(body)));
        Assert.Equal(body, EncodeDataToString(DecodeDataToString(body)));
    }
}
