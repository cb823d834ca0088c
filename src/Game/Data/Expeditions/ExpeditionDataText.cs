namespace Velda;

/// <summary>What a character says about an expedition.</summary>
public static class ExpeditionDataText
{
    public enum ID : uint
    {
        SUCCESS_RATE_100 = 0,
        SUCCESS_RATE_85 = 1,
        SUCCESS_RATE_60 = 2,
        SUCCESS_RATE_40 = 3,
        SUCCESS_RATE_0 = 4,
        COMMENT_0 = 5,
        COMMENT_1 = 6,
        COMMENT_2 = 7,
        COMMENT_3 = 8,
        COMMENT_4 = 9,
        COMPLETED = 10,
    }

    public static ID GetIdSuccessRate(int rate) => rate switch
    {
        >= 100 => ID.SUCCESS_RATE_100,
        >= 85 => ID.SUCCESS_RATE_85,
        >= 60 => ID.SUCCESS_RATE_60,
        >= 40 => ID.SUCCESS_RATE_40,
        _ => ID.SUCCESS_RATE_0,
    };

    /// <summary>Any of the remarks on the way.</summary>
    public static ID GetIdComment() => (ID)Chance.Range((int)ID.COMMENT_0, (int)ID.COMMENT_4 + 1);

    public static ID GetIdCompleted() => ID.COMPLETED;

    /// <summary>Empty when the character has no such line.</summary>
    public static string LineOf(uint charaId, ID id) =>
        ExpeditionTextMstTable.FirstOrDefault(row => row.CharaId == charaId && row.TextId == (uint)id)?.Text ?? "";
}
