/*
 * Runs a SoundMixer by hand, in steps of a sixtieth of a second, and compares samples, status and
 * time. A step either renders sound or skips the same stretch as if there were no device, and then
 * lets the mixer report what has ended. Most sounds are tones of one constant level, so a heard
 * sample is simply that level times the volumes and fades in force. The last test leaves the mixer
 * aside and saves and loads a cue sheet.
 */
using System.Runtime.CompilerServices;
using Xunit;

namespace Velda.Engine.Tests;

public class SoundMixerTests
{
    const int FramesPerStep = SoundMixer.SampleRate / 60;

    readonly SoundMixer m_mixer = new();
    readonly SoundCategory m_category = new("effects");

    /// <summary>
    /// With a loop start the wave repeats from there to its last sample; -1 for both ends means no
    /// loop.
    /// </summary>
    static Cue Tone(double seconds, float level = 0.5f, int loopStart = -1)
    {
        var samples = new float[(int)(seconds * SoundMixer.SampleRate)];
        Array.Fill(samples, level);
        return new Cue("tone", "effects", 1f, [SoundWave.Encode(samples, 1, loopStart, loopStart < 0 ? -1 : samples.Length)]);
    }

    float[] Step(bool isHeard)
    {
        // Left and right samples alternate, hence two for each frame. A skipped step returns
        // zeros, so its samples say nothing about the mixer.
        var output = new float[FramesPerStep * 2];
        if (isHeard) m_mixer.Render(output);
        else m_mixer.Skip(FramesPerStep);
        m_mixer.ReportEnded();
        return output;
    }

    [Fact]
    public void WhatIsSentToABusComesBackEverFainter()
    {
        m_mixer.Buses = [EffectBus.Parse("0.1/0.5")];
        // The tone fills steps 0 to 2. Its echo comes 0.1 s, or 6 steps, later at 0.5 * 0.4 = 0.2,
        // and again after 6 more at half of that. Steps 1, 7 and 13 are the middles of these, 4
        // and 10 lie in the silence between.
        m_mixer.Start(Tone(0.05), m_category).SendLevels = [0.4f];
        var middles = Enumerable.Range(0, 15).Select(_ => MathF.Round(Step(isHeard: true)[FramesPerStep], 1)).ToArray();
        Assert.Equal([0.5f, 0f, 0.2f, 0f, 0.1f], [middles[1], middles[4], middles[7], middles[10], middles[13]]);
    }

    /// <summary>Half a second of a wave, sooner or later; before its end it can also go back.</summary>
    [Theory]
    [InlineData(2f, true, 15)]
    [InlineData(0.5f, true, 60)]
    [InlineData(2f, false, 15)]
    public void SpeedChangesHowLongASoundTakes(float speed, bool isHeard, int steps)
    {
        var through = m_mixer.Start(Tone(0.5), m_category);
        var andBack = m_mixer.Start(Tone(0.5), m_category);
        through.Speed = andBack.Speed = speed;
        for (var i = 0; i < steps - 1; i++) Step(isHeard);
        // One step before the end this sound turns round. At speed 2 it has played 14 steps, so
        // after 2 steps back it still sounds, while 15 more bring it past its start, which ends it
        // too.
        andBack.Speed = -speed;
        Assert.Equal((SoundStatus.Playing, SoundStatus.Playing), (through.Status, andBack.Status));

        for (var i = 0; i < 2; i++) Step(isHeard);
        Assert.Equal((SoundStatus.Ended, SoundStatus.Playing), (through.Status, andBack.Status));
        for (var i = 0; i < steps; i++) Step(isHeard);
        Assert.Equal(SoundStatus.Ended, andBack.Status);
    }

    [Fact]
    public void ALoopThatRanBackwardsPastItsStartGoesOnForwards()
    {
        var playback = m_mixer.Start(Tone(0.1), m_category, loops: true);
        playback.Speed = -1f;
        // One frame backwards from the very start is enough to put the place before the first
        // sample.
        m_mixer.Render(new float[2]);
        playback.Speed = 1f;
        Step(isHeard: true);
        Assert.Equal(SoundStatus.Playing, playback.Status);
    }

    /// <summary>With a device and without one, each of these must take the same number of frames.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SoundsEndWhenTheyShould(bool isHeard)
    {
        var endings = 0;
        var plain = m_mixer.Start(Tone(0.5), m_category);
        plain.Ended = () => endings++;
        // The delay counts in full: 15 steps of waiting and 30 of sound, so it still plays after
        // 45 steps and ends with the 46th.
        var delayed = m_mixer.Start(Tone(0.5), m_category, delay: 0.25);
        var endless = m_mixer.Start(Tone(0.1, loopStart: 1000), m_category);
        var stopped = m_mixer.Start(Tone(0.5), m_category);
        // The 100 would show in the count: a sound that is stopped must not call Ended.
        stopped.Ended = () => endings += 100;

        for (var i = 0; i < 30; i++) Step(isHeard);
        Assert.Equal(SoundStatus.Playing, plain.Status);
        stopped.Stop();
        Step(isHeard);
        Assert.Equal((SoundStatus.Ended, 1), (plain.Status, endings));
        for (var i = 0; i < 14; i++) Step(isHeard);
        Assert.Equal(SoundStatus.Playing, delayed.Status);
        Step(isHeard);
        Assert.Equal(SoundStatus.Ended, delayed.Status);
        Assert.Equal(SoundStatus.Playing, endless.Status);
        Assert.Equal(1, endings);
    }

    /// <summary>A source keeps its last sound, which can be minutes of music.</summary>
    [Fact]
    public void AnEndedSoundLetsGoOfItsSamples()
    {
        // The playback is still held while its samples must be gone, so its time of 0.1 can't
        // depend on the wave any more.
        var (playback, samples) = PlayToItsEnd();
        GC.Collect();
        Assert.Equal((SoundStatus.Ended, 0.1), (playback.Status, playback.Time));
        Assert.False(samples.IsAlive);

        // Not inlined, so that no local of the test keeps the cue or its bytes alive during the
        // collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        (Playback, WeakReference) PlayToItsEnd()
        {
            var packed = new byte[WaveCodec.PackedLength(SoundMixer.SampleRate / 10, 1)];
            var cue = new Cue("tone", "effects", 1f, [new SoundWave(1, SoundMixer.SampleRate / 10, packed)]);
            var playback = m_mixer.Start(cue, m_category);
            for (var i = 0; i < 8; i++) Step(isHeard: true);
            return (playback, new WeakReference(packed));
        }
    }

    [Fact]
    public void PauseKeepsThePlaceAndIsSilent()
    {
        var playback = m_mixer.Start(Tone(0.5), m_category);
        Step(isHeard: true);
        playback.IsPaused = true;
        // The step right after a pause isn't checked; silence and a fixed time are asked for from
        // the next one on. The same goes for the pause of the whole category below.
        Step(isHeard: true);
        var time = playback.Time;
        Assert.All(Step(isHeard: true), sample => Assert.Equal(0f, sample));
        Assert.Equal((time, SoundStatus.Playing), (playback.Time, playback.Status));

        playback.IsPaused = false;
        m_category.IsPaused = true;
        Step(isHeard: true);
        Assert.All(Step(isHeard: true), sample => Assert.Equal(0f, sample));
        m_category.IsPaused = false;
        Step(isHeard: true);
        Assert.Equal(0.5f, Step(isHeard: true)[^1], 0.0001f);
    }

    [Fact]
    public void VolumesMultiplyAndFadesAreLinear()
    {
        var playback = m_mixer.Start(Tone(5), m_category, fadeIn: 1);
        for (var i = 0; i < 30; i++) Step(isHeard: true);
        // After 31 of 60 steps the fade has reached about half, so 0.5 becomes 0.25. The 35 steps
        // that follow take it past its end, and then 0.5 * 0.5 * 0.5 = 0.125 is left.
        Assert.Equal(0.25f, Step(isHeard: true)[^1], 0.02f);
        for (var i = 0; i < 35; i++) Step(isHeard: true);
        playback.Volume = 0.5f;
        m_category.Volume = 0.5f;
        Step(isHeard: true);
        Assert.Equal(0.125f, Step(isHeard: true)[^1], 0.01f);
        playback.Stop(fadeSeconds: 0.5);
        // The status changes at once although the sound still fades: after 15 of 30 steps half of
        // 0.125 is heard, and after 33 nothing.
        Assert.Equal(SoundStatus.Stopped, playback.Status);
        for (var i = 0; i < 15; i++) Step(isHeard: true);
        Assert.Equal(0.0625f, Step(isHeard: true)[0], 0.01f);
        for (var i = 0; i < 17; i++) Step(isHeard: true);
        Assert.Equal(0f, Step(isHeard: true)[^1]);
    }

    [Fact]
    public void ALoopGoesOnWithoutAGap()
    {
        var samples = new float[SoundMixer.SampleRate];
        for (var i = 0; i < samples.Length; i++) samples[i] = 0.5f * MathF.Sin(i * MathF.Tau / 100f);
        // A wave of the sine is 100 samples long and both loop points are multiples of 100, so a
        // right jump lands at the same phase. Three seconds heard from one second of samples must
        // therefore be one unbroken sine.
        var cue = new Cue("sine", "effects", 1f, [SoundWave.Encode(samples, 1, 12_300, 36_700)]);
        m_mixer.Start(cue, m_category);
        var heard = new float[SoundMixer.SampleRate * 2 * 3];
        m_mixer.Render(heard);
        for (var i = 0; i < heard.Length / 2; i++) Assert.Equal(0.5f * MathF.Sin(i * MathF.Tau / 100f), heard[i * 2], 0.015f);
    }

    [Fact]
    public void TooManySoundsAreRefusedAndLoudOnesNeverExceedFullScale()
    {
        for (var i = 0; i < SoundMixer.MaxPlaybacks; i++) m_mixer.Start(Tone(1), m_category);
        // A full mixer neither throws nor returns null: the caller gets a playback whose status is
        // Error.
        Assert.Equal(SoundStatus.Error, m_mixer.Start(Tone(1), m_category).Status);
        Step(isHeard: true);
        Assert.InRange(Step(isHeard: true)[^1], 0.95f, 1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SheetsKeepTheirCues(bool hasBank)
    {
        var folder = Directory.CreateTempSubdirectory("cues").FullName;
        try
        {
            var (sheet, bank) = (Path.Combine(folder, "a.acb"), hasBank ? Path.Combine(folder, "a.awb") : null);
            var shared = Tone(0.25).Waves[0];
            // Both cues share a wave, and the second has a longer one as well, which gives it its
            // length of 0.5. Without a bank the waves have to fit into the sheet itself.
            new CueSheet(
                [new Cue("one", "grp_SE", 0.5f, [shared]), new Cue("two", "grp_BG", 1f, [shared, Tone(0.5, loopStart: 7).Waves[0]])])
                .Save(sheet, bank);
            var two = CueSheet.Load(sheet, bank).Find("two")!;
            Assert.Equal((0.5, "grp_BG", 7), (two.Length, two.Category, two.Waves[1].LoopStart));

            // A sheet cut off after 60 bytes must be refused as invalid data, not fail with some
            // other exception from reading past its end.
            File.WriteAllBytes(sheet, File.ReadAllBytes(sheet)[..60]);
            Assert.Throws<InvalidDataException>(() => CueSheet.Load(sheet, bank));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
