/*
 * Plays short scripts through a CommandController and compares what happened as one string.
 * Commands log "a+" on start, "a" on each update and "a-" on disposal, the controller's mEnded
 * adds "ended", and Play closes each update with "/". Play empties the log first, so what Start
 * already ran is not in the expected strings.
 */
using DvkLibrary;
using Xunit;

namespace Velda.Library.Tests;

public sealed class ScriptTests
{
    /// <summary>
    /// A line's first field fills {0}: Run becomes RunCommand, so the nested classes must keep that
    /// ending.
    /// </summary>
    readonly CommandController m_script = new() { TypeFormat = "Velda.Library.Tests.ScriptTests.{0}Command" };
    string m_log = "";

    public ScriptTests()
    {
        m_script.Assembly = new CommandRegistry()
            .Add(arguments => new RunCommand(this, arguments))
            .Add(arguments => new MultipleCommand(this, arguments));
        m_script.mEnded += () => m_log += "ended ";
    }

    /// <summary>Runs for a number of updates: Run|name|updates.</summary>
    sealed class RunCommand(ScriptTests test, CommandArugments arguments) : CommandBase
    {
        int m_left = arguments.ToInt(2);

        /// <summary>
        /// A count of 0 is at its end before the first update.
        /// </summary>
        public override bool IsEnd => m_left <= 0;

        public override bool IsMultiple { get; set; }

        protected override void DoStart() => test.m_log += $"{arguments.ToStr(1)}+ ";

        protected override void DoUpdate()
        {
            m_left--;
            test.m_log += $"{arguments.ToStr(1)} ";
        }

        protected override void DoDispose() => test.m_log += $"{arguments.ToStr(1)}- ";
    }

    /// <summary>Switches multiple mode: Multiple|1.</summary>
    sealed class MultipleCommand : CommandBase
    {
        /// <summary>
        /// The mode switches in the constructor, as soon as the command is built.
        /// </summary>
        public MultipleCommand(ScriptTests test, CommandArugments arguments) => test.m_script.IsMultiple = arguments.ToBool(1);
    }

    string Play(int updates)
    {
        m_log = "";
        for (var i = 0; i < updates; i++)
        {
            m_script.Update();
            m_log += "/ ";
        }
        return m_log;
    }

    [Fact]
    public void Lines_run_one_after_another_and_the_end_is_told_once()
    {
        m_script.Start(["Run|a|2", "Run|b|1", "Run|c|0", "Multiple|0"]);
        // Start has already logged a+. The command c needs no update, so the rest of the script
        // and the end follow in the third update; the fourth stays empty.
        Assert.Equal("a / a a- b+ / b b- c+ ended / / ", Play(4));
    }

    [Fact]
    public void In_multiple_mode_a_block_runs_side_by_side()
    {
        m_script.Start(["Multiple|1", "Run|a|3", "Run|b|2", "Multiple|0", "Run|x|1", "Run|y|1"]);
        // In the second update b and x start beside a. x joins them although Multiple|0 stands
        // before it, and y waits until a, the longest, is disposed.
        Assert.Equal("a+ / a b+ b x+ x x- / a b b- / a a- y+ / y y- ended / ", Play(5));
    }

    [Fact]
    public void A_jump_takes_effect_once_the_running_commands_are_ended()
    {
        m_script.Start(["Run|a|9", "Run|b|9", "Run|c|9"]);
        m_script.JumpToIndex(m_script.FindIndex(line => line.StartsWith("Run|c")));
        m_script.ExeCommandForceEnd();
        Assert.Equal("c+ / c / ", Play(2));
        m_script.End();
        // End takes effect in the next update: c is updated once more, then the end is told.
        Assert.Equal("c ended / / ", Play(2));
    }

    [Fact]
    public void Empty_fields_stay_and_numbers_are_truths()
    {
        var arguments = new CommandArugments("Talk||0.5|NULL|0".Split('|'));
        // 0.5 counts as true because it isn't zero. The word NULL is recognised by IsNull but is
        // no number.
        Assert.Equal(("", true, false, true), (arguments.ToStr(1), arguments.ToBool(2), arguments.ToBool(4), arguments.IsNull(3)));
        Assert.Throws<FormatException>(() => arguments.ToInt(3));
        Assert.Equal("Talk,,0.5,NULL,0", arguments.ToString());
    }

    [Fact]
    public void A_script_can_only_name_registered_commands()
    {
        m_script.TypeFormat = "{0}";
        // With this format the script's word is the whole type name, yet an existing type outside
        // the registry is refused.
        Assert.Throws<ArgumentException>(() => m_script.Start(["System.IO.FileInfo|/etc/passwd"]));
    }
}
