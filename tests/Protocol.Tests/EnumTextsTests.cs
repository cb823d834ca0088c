/*
 * Checks the texts, parsing and lists that belong to the protocol's enums, at members whose names
 * hold digits, at numbers between members and at names that nearly match.
 */
using Xunit;

public class EnumTextsTests
{
    [Fact]
    public void GivesTheTextsOfAMember()
    {
        Assert.Equal(("ERROR_GENERIC", "ErrorGeneric", "errorGeneric", "error_generic", "一般エラー"),
            (RESULT_CODE.ERROR_GENERIC.toUpper(), RESULT_CODE.ERROR_GENERIC.toUpperCamel(), RESULT_CODE.ERROR_GENERIC.toLowerCamel(),
             RESULT_CODE.ERROR_GENERIC.toLower(), RESULT_CODE.ERROR_GENERIC.toComment()));
        Assert.Equal("フィーバー大成功3", TOUCH_SKINSHIP_SERIF_TYPE.FEVER_GREAT_3.toComment());
        Assert.Equal(("createSaveData2R", "[受信]キャラクターチーム変更"),
            (FUNCTIONS.CREATE_SAVE_DATA_2_R.ToLowerCamel(), FUNCTIONS.UPDATE_CHARA_TEAM_R.ToComment()));
    }

    [Fact]
    public void ValuesInGapsHaveNoTexts()
    {
        // A number without a member gives empty texts, except that toLower of CHEAT_CMD gives
        // "_ERROR"; FUNCTIONS gives an empty text there too.
        Assert.Equal(("", "", "_ERROR"), (((CHEAT_CMD)15).toUpper(), ((CHEAT_CMD)15).toComment(), ((CHEAT_CMD)15).toLower()));
        Assert.Equal("", ((FUNCTIONS)3).ToLower());
    }

    /// <summary>
    /// Matching is exact in case and spaces. Whatever fails to match, null included, gives -1.
    /// </summary>
    [Theory]
    [InlineData("ADD_MONEY", 11)]
    [InlineData("add_money", -1)]
    [InlineData("ADD_MONEY ", -1)]
    [InlineData("NONE", -1)]
    [InlineData(null, -1)]
    public void ParsesExactNames(string? name, int value) => Assert.Equal(value, (int)CEnumCheatCmd.fromString(name));

    [Fact]
    public void ListsFollowTheDeclaration()
    {
        Assert.Equal([CHEAT_CMD.RECOVER_STAMINA, CHEAT_CMD.ADD_MONEY, CHEAT_CMD.SET_MONEY], CEnumCheatCmd.List[..3]);
        // The list is handed out as one shared instance, not built anew at each access.
        Assert.Same(CEnumGiftType.ListWithoutNone, CEnumGiftType.ListWithoutNone);
        Assert.Equal([GIFT_TYPE.GOODS, GIFT_TYPE.FOOD], CEnumGiftType.ListWithoutNone);
    }
}
