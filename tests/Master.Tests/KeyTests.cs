/*
 * Checks how enum keys find their settings and texts in the loaded tables, and what they give when
 * a row is missing or its value doesn't fit. The tables are static, so each test loads its own
 * rows first; settings also need Init after loading.
 */
using Xunit;

namespace Velda.Tests;

public class KeyTests
{
    [Fact]
    public void Settings_that_are_missing_or_unfit_give_the_default()
    {
        Tables.Load("Config", "key,value", "STAMINA_RECOVER_TERM,2", "JudgmentFeatherUseNum,-5", "TOUCH_SKINSHIP_CYCLE_TIME,true");
        ConfigKeyExtensions.Init();
        Assert.Equal(2, ConfigKey.STAMINA_RECOVER_TERM.ToIntOrDefault(7));
        // -5 is a number but no unsigned one, so the default 3 applies.
        Assert.Equal(3u, ConfigKey.JudgmentFeatherUseNum.ToUIntOrDefault(3));
        Assert.Equal(7, ConfigKey.DEFAULT_COMMENT.ToIntOrDefault(7));
        // A value of 2 reads as false here, not as the default.
        Assert.False(ConfigKey.STAMINA_RECOVER_TERM.ToBooleanOrDefault(true));
        Assert.True(ConfigKey.TOUCH_SKINSHIP_CYCLE_TIME.ToBooleanOrDefault(true));

        // Found later, once a table has it; kept until the next start.
        Tables.Load("Config", "key,value", "DEFAULT_COMMENT,1.5", "STAMINA_RECOVER_TERM,9");
        Assert.Equal(1.5f, ConfigKey.DEFAULT_COMMENT.ToFloatOrDefault(0));
        Assert.Equal(2, ConfigKey.STAMINA_RECOVER_TERM.ToIntOrDefault(7));

        Tables.Load("InternalConfig", "key,value", "OPTION_INITFPS60, FALSE ", "OPTION_INITLOCALNOTIFY,0");
        InternalConfigKeyExtensions.Init();
        // Spaces and upper case are accepted in FALSE, while the 0 below is no truth value and
        // gives the default.
        Assert.False(InternalConfigKey.OPTION_INITFPS60.ToBooleanOrDefault(true));
        Assert.True(InternalConfigKey.OPTION_INITLOCALNOTIFY.ToBooleanOrDefault(true));
    }

    /// <summary>
    /// Only one argument is passed. A text that also asks for {1} comes back unformatted instead of
    /// throwing. In the second row the doubled braces become single ones around the 3.
    /// </summary>
    [Theory]
    [InlineData("{0}と{1}", "{0}と{1}")]
    [InlineData("{{{0}}}枚", "{3}枚")]
    [InlineData("", "")]
    public void A_text_that_asks_for_too_much_is_shown_as_it_stands(string text, string shown)
    {
        Tables.Load("SystemText", "text_key,text", "Days," + text);
        Assert.Equal(shown, SystemTextKey.Days.ToText(3));
        Assert.Equal("", SystemTextKey.Hours.ToText(3));
    }
}
