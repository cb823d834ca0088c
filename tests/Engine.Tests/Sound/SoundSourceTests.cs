/*
 * Checks that a sound source keeps time by the engine loop, and how its status follows cues,
 * sheets and nodes. The constructor registers a sheet with two silent cues, half a second and two
 * seconds long, and a source that uses it. The source tests then name a cue, play it, move the
 * loop on by fixed spans and read the status.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class SoundSourceTests : EngineTest
{
    const string Sheet = "source-tests";

    readonly SoundSource m_source;

    public SoundSourceTests()
    {
        SoundWave wave(double seconds) => SoundWave.Encode(new float[(int)(seconds * SoundMixer.SampleRate)], 1);
        SoundSystem.AddSheet(Sheet, new CueSheet([new Cue("short", "c", 1f, [wave(0.5)]), new Cue("long", "c", 1f, [wave(2)])]));
        m_source = new SceneNode("source").AddComponent<SoundSource>();
        m_source.SheetName = Sheet;
    }

    [Fact]
    public void TheLoopKeepsTheTimeWithoutADeviceAndStopsItWhenPaused()
    {
        m_source.CueName = "short";
        var hasEnded = false;
        m_source.Play().Ended = () => hasEnded = true;
        // This paused second is twice the cue's length, so if pauses counted, the cue would be
        // over by the first check.
        Loop.SetPaused(true);
        Loop.Run(1f);
        Loop.SetPaused(false);
        Loop.Run(0.5f);
        Assert.Equal(SoundStatus.Playing, m_source.Status);
        Loop.Step(0.02f);
        Assert.Equal((SoundStatus.Ended, true), (m_source.Status, hasEnded));
    }

    [Fact]
    public void ANewCueReplacesTheOldOneAndAnUnknownOneIsAnError()
    {
        m_source.CueName = "long";
        // The returned sound is kept because the source's own status follows the newest one.
        var first = m_source.Play();
        m_source.CueName = "short";
        m_source.Play();
        Assert.Equal((SoundStatus.Stopped, SoundStatus.Playing), (first.Status, m_source.Status));
        m_source.CueName = "none";
        m_source.Play();
        Assert.Equal(SoundStatus.Error, m_source.Status);
    }

    [Fact]
    public void ARemovedSheetSoundsOnAndAHiddenNodeFallsSilent()
    {
        m_source.CueName = "long";
        m_source.Play();
        SoundSystem.RemoveSheet(Sheet);
        Loop.Run(1f);
        Assert.Equal(SoundStatus.Playing, m_source.Status);
        m_source.Node.SetActive(false);
        Assert.Equal(SoundStatus.Stopped, m_source.Status);
    }

    [Fact]
    public void TheLatencyEstimateAlwaysFinishes()
    {
        LatencyEstimator.Start();
        Assert.True(Loop.RunUntil(() => LatencyEstimator.Status is LatencyStatus.Done or LatencyStatus.Error, 1f));
    }
}
