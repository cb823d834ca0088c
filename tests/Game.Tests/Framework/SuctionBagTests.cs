/*
 * Checks that rewards fly into the bag one by one and that the end is reported exactly once,
 * whether the flight runs out or is skipped. Fill starts a flight of three plain rewards, and a
 * counter takes the reported ends.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class SuctionBagTests : ScreenTest
{
    int m_ends;

    (SuctionBag Bag, SuctionBagNode[] Rewards) Fill()
    {
        var bag = LoadTemplate("UI/Scenens/Common/SuctionBag/SuctionBag").GetComponent<SuctionBag>()!;
        var rewards = Enumerable.Range(0, 3).Select(_ => new SceneNode("reward", Root.Transform).AddComponent<SuctionBagNode>()).ToArray();
        bag.Suck(rewards, null, null, () => m_ends++);
        return (bag, rewards);
    }

    [Fact]
    public void RewardsFlyInOneAfterAnother()
    {
        var (bag, rewards) = Fill();
        // A reward turns inactive when it arrives; the other two are still active then, so the
        // arrivals are staggered.
        Assert.True(Loop.RunUntil(() => !rewards[0].Node.ActiveSelf));
        Assert.True(rewards[1].Node.ActiveSelf && rewards[2].Node.ActiveSelf);
        // Waiting rewards already hang below the bag.
        Assert.Equal(bag.Transform, rewards[2].Transform.Parent);
        Assert.True(Loop.RunUntil(() => m_ends > 0));
        Assert.All(rewards, reward => Assert.False(reward.Node.ActiveSelf));
        // Skipping a finished flight must not report its end again.
        bag.SkipSuck();
        Loop.Run(1f);
        Assert.Equal(1, m_ends);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(0)]
    public void RewardsFlyWithOrWithoutAnAmount(uint amount)
    {
        var bag = LoadTemplate("UI/Scenens/Common/SuctionBag/SuctionBag").GetComponent<SuctionBag>()!;
        var reward = LoadTemplate("UI/Common/RewardIcon").GetComponent<RewardIcon>()!;
        reward.SetAmount(amount, 0);
        bag.SuckReward([reward], () => m_ends++);
        Assert.True(Loop.RunUntil(() => m_ends > 0, seconds: 3f));
    }

    [Fact]
    public void ASkippedFlightEndsOnce()
    {
        var (bag, rewards) = Fill();
        Loop.Run(0.5f);
        // Hides all three at once; the two seconds after it would show an end told twice.
        bag.SkipSuck();
        Assert.All(rewards, reward => Assert.False(reward.Node.ActiveSelf));
        Loop.Run(2f);
        Assert.Equal(1, m_ends);
    }
}
