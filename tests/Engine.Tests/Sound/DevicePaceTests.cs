/*
 * Feeds DevicePace blocks of sound at invented clock times, without device or waiting, and checks
 * whether it takes the device for a sink.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class DevicePaceTests
{
    const int Block = 2160;

    /// <summary>Takes sound for some seconds, so many times as fast as it sounds.</summary>
    static DevicePace Play(DevicePace pace, double start, double seconds, double speed)
    {
        var step = (double)Block / SoundMixer.SampleRate / speed;
        for (var now = start; now < start + seconds; now += step) pace.Take(Block, now);
        return pace;
    }

    [Theory]
    [InlineData(1.0001, false)]
    [InlineData(1.02, false)]
    [InlineData(0.98, false)]
    [InlineData(2, true)]
    [InlineData(1000, true)]
    public void ADeviceWhoseClockRunsALittleFastIsNoSink(double speed, bool isSink) =>
        Assert.Equal(isSink, Play(new(), 0, 4000 / speed, speed).IsSink);

    /// <summary>
    /// The second run starts at 10, where the first ended, so the clock goes on rising for the same
    /// pace.
    /// </summary>
    [Fact]
    public void ADeviceThatComesToItselfIsHeardAgain() => Assert.False(Play(Play(new(), 0, 10, 50), 10, 20, 1).IsSink);
}
