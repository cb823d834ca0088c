/*
 * Steps a crimson along a path of two nodes, and checks the score of a rush and the copying of
 * path settings. The movement tests get their nodes from Path and let time pass only through Run,
 * so a position depends on nothing but the seconds asked for. The other two tests need no clock
 * loop and call the score and the parameters directly.
 */
using System.Numerics;
using CrimsonRush;
using Xunit;

namespace Velda.Game.Tests.Race;

/// <summary>The paths, the score and the settings of the crimson rush.</summary>
public sealed class RushTests
{
    static CrimsonMoveParameterSegments Path(bool isEased) => new()
    {
        mUseCubicInterpol = isEased,
        mNodes = [new() { position = new(1, 0), time = 1 }, new() { position = new(3, 0), time = 1 }],
    };

    static void Run(CrimsonMove move, float seconds)
    {
        // A step of 1/64 is exact in binary, so no rounding error builds up. A part step counts as
        // a whole one: 0.9 seconds takes 58 steps.
        for (var i = 0; i < seconds * 64; i++) move.Update(1f / 64);
    }

    [Theory]
    [InlineData(false, 0.5f, 0.5f)]
    [InlineData(false, 1.5f, 2f)]
    [InlineData(true, 0.25f, 0.15625f)]
    public void A_crimson_goes_from_node_to_node(bool isEased, float seconds, float x)
    {
        // With no idle turns the way begins at once: x 1 after one second, x 3 after two, hence 2
        // at 1.5. The eased case follows 3t² - 2t³, which at 0.25 is 0.1875 - 0.03125 = 0.15625.
        var move = new CrimsonMoveSegment(Path(isEased), new() { mIdleTurnNum = 0 }, Vector2.Zero);
        Run(move, seconds);
        Assert.Equal(x, move.Position.X, 0.001f);
    }

    [Fact]
    public void It_can_be_cut_only_while_it_rests_and_one_that_is_held_never_leaves()
    {
        var move = new CrimsonMoveSegment(Path(false), new() { mIdleTurnTime = 0.5f }, Vector2.Zero);
        Run(move, 0.9f);
        Assert.True(move.IsEnterExit);
        Run(move, 1.5f);
        Assert.False(move.IsEnterExit);

        (move.IsNotExit, move.IsExit) = (true, true);
        // The hold outranks the wish to leave: after five seconds the crimson stands at the first
        // node and its exit has not begun.
        Run(move, 5);
        Assert.Equal((new Vector2(1, 0), false), (move.Position, move.IsEnterExit));

        move.IsNotExit = false;
        Run(move, 0.5f);
        Assert.True(move.IsEnterExit);
        Run(move, 0.6f);
        Assert.True(move.IsFinished);
    }

    [Fact]
    public void The_best_combo_multiplies_the_points_even_after_it_broke()
    {
        var score = new CrimsonRushScore(new()) { AppearBossRemainTime = 5.5f };
        for (var i = 0; i < 10; i++) score.Add(30, endsWave: false);
        Assert.True(score.Pass(1.1f));
        // The combo has already fallen to 0 here, so the points can only be multiplied by what
        // ComboCorrect remembers of the ten hits.
        Assert.Equal((0, 1500), (score.Combo, score.Base(score.ComboCorrect([1f, 1.2f, 1.5f]))));
    }

    [Fact]
    public void A_copied_path_has_nodes_of_its_own()
    {
        var paths = new CrimsonMoveParameter();
        var source = paths.AddSegments();
        var copy = paths.CopySegments(source, "2");
        copy.mNodes[0].time = 3;
        Assert.Equal((2, source.mName + "2", 0f), (paths.mSegments.Length, copy.mName, source.mNodes[0].time));
    }
}
