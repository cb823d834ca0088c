/*
 * Checks that SingleResult hands its one value or error to subscribers from before and after it is
 * settled, but not to those who have left.
 */
using Xunit;

namespace Velda.Game.Tests;

public class SingleResultTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everyone_is_told_whether_early_or_late(bool succeeds)
    {
        var result = new SingleResult<int>();
        List<string> told = [];
        void Listen() => result.Subscribe(value => told.Add($"value {value}"), error => told.Add(error.Message));

        Listen();
        if (succeeds) result.Succeed(7);
        else result.Fail(new IOException("lost"));
        Listen();

        Assert.Equal(Enumerable.Repeat(succeeds ? "value 7" : "lost", 2), told);
    }

    [Fact]
    public void Who_leaves_early_hears_nothing()
    {
        var result = new SingleResult<int>();
        var told = 0;
        // Both handlers count, so a call to either one after the subscription is disposed would
        // show.
        result.Subscribe(_ => told++, _ => told++).Dispose();
        result.Succeed(7);
        Assert.Equal(0, told);
    }
}
