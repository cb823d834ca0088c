/*
 * Checks how a foe's rows in the JudgmentAction and JudgmentText tables turn into lines and
 * skills. The constructor loads both tables first, then builds the script for foe 1 and calls
 * SetNextHpRate, so each test starts with a fresh script. Text ids 3, 5, 10 and 20 stand for "a",
 * "bc", "x" and "y".
 */
using Velda.Judgment;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>What a foe's rows make it say and cast.</summary>
public sealed class JudgmentScriptTests : StoreTest
{
    readonly JudgmentScript m_script;

    public JudgmentScriptTests()
    {
        // The opening rows name text 5 before text 3, and text 5 has its lines in reverse
        // priority, so "abc" proves sorting. The rows of foe 2 must not be heard.
        LoadTable("JudgmentAction", "enemy_id,judgment_term_type,target_status_type,target_status_num,judgment_act_type,action_param",
            "1,BATTLE_READY,NONE,0,TALK,5", "1,BATTLE_READY,NONE,0,TALK,3", "1,BATTLE_LOSE,NONE,0,TALK,3", "2,BATTLE_LOSE,NONE,0,TALK,10",
            "1,BATTLE_PLAY,HP,70,ACTIVE_SKILL,700", "1,BATTLE_PLAY,HP,70,TALK,10",
            "1,BATTLE_PLAY,HP,40,ACTIVE_SKILL,400", "1,BATTLE_PLAY,HP,40,TALK,20",
            "1,VICTIM_LAST,NONE,1,TALK,3", "1,VICTIM_LAST,NONE,3,TALK,10", "1,VICTIM_LAST,NONE,10,TALK,20");
        LoadTable("JudgmentText", "chara_id,text_id,priority,text", "1,5,2,c", "1,5,1,b", "1,3,1,a", "1,10,1,x", "1,20,1,y", "2,3,1,z");
        m_script = new(1);
        m_script.SetNextHpRate();
    }

    static string Said(JudgmentTextMst[] lines) => string.Concat(lines.Select(line => line.Text));

    [Fact]
    public void The_opening_is_said_once_and_in_order_but_the_gloating_after_every_loss()
    {
        Assert.Equal(("abc", ""), (Said(m_script.GetReadyTextMsts()), Said(m_script.GetReadyTextMsts())));
        Assert.Equal(("a", "a"), (Said(m_script.GetLoseTextMsts()), Said(m_script.GetLoseTextMsts())));
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(0.05f)]
    public void Only_the_lowest_threshold_interrupts_and_only_once(float health)
    {
        // 0.55 is already below the 70 threshold, yet nothing happens; only the one at 40 counts,
        // and exactly 0.4 reaches it.
        Assert.Null(m_script.TakeInterruption(0.55f));
        var (talk, skill) = m_script.TakeInterruption(health)!.Value;
        Assert.Equal(("y", 400u), (Said(talk), skill));
        Assert.Null(m_script.TakeInterruption(0.01f));
    }

    /// <summary>
    /// The row with the highest number that the count reaches decides: 2 reaches 1, 5 reaches 3 and
    /// 10 reaches 10.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(2, "a")]
    [InlineData(5, "x")]
    [InlineData(10, "y")]
    public void The_last_words_go_by_how_often_the_slayer_was_a_victim(uint count, string words) =>
        Assert.Equal(words, Said(m_script.GetLastVictimTextMsts(count)));
}
