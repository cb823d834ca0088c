using Velda.Engine;

namespace DvkLibrary;

/// <summary>Plays one clip at a time, with a volume that can fade.</summary>
public class CSoundControl : SceneComponent
{
    const string Category = "Clips";

    Playback? mAudioSource;
    SoundWave? mClip;
    string mFileName = "";
    float mVolume = 1;
    float mPitch = 1;
    bool mIsLoop;
    bool mIsMute;
    bool mIsFadeVolume;
    float mFadeSec;
    float mFadeDelay;
    float mFadeFromVolume;
    float mFadeToVolume;

    /// <summary>From 0 to 1.</summary>
    public void SetVolume(float num)
    {
        mVolume = Math.Clamp(num, 0, 1);
        ApplyVolume();
    }

    public float GetVolume() => mVolume;

    /// <summary>Sets the first volume at once and moves to the second after the delay; at 0 the sound stops.</summary>
    public void SetFadeVolume(float fromVolume, float toVolume, float sec, float delay = 0)
    {
        SetVolume(fromVolume);
        mIsFadeVolume = true;
        mFadeSec = sec;
        mFadeDelay = delay;
        mFadeFromVolume = fromVolume;
        mFadeToVolume = toVolume;
    }

    /// <summary>Counts from the next play on.</summary>
    public void SetLoop(bool isLoop) => mIsLoop = isLoop;

    /// <summary>From -3 to 3: how fast the clip runs; below 0 backwards.</summary>
    public void SetPich(float num)
    {
        mPitch = Math.Clamp(num, -3, 3);
        if (mAudioSource is not null) mAudioSource.Speed = mPitch;
    }

    public void SetMute(bool isMute)
    {
        mIsMute = isMute;
        ApplyVolume();
    }

    /// <summary>Replaces the clip; the old one falls silent.</summary>
    public void SetClip(SoundWave? clip, string fileName)
    {
        Stop();
        mClip = clip;
        mFileName = fileName;
    }

    public SoundWave? GetClip() => mClip;

    /// <summary>The name under which the clip was set; empty when there is none.</summary>
    public string GetClipFileName() => mClip is null ? "" : mFileName;

    public bool IsPlaying() => mAudioSource is { Status: SoundStatus.Playing, IsPaused: false };

    /// <summary>Plays from the start, or from where it was paused.</summary>
    public void Play()
    {
        if (mClip is null) return;
        if (mAudioSource is { Status: SoundStatus.Playing, IsPaused: true })
        {
            mAudioSource.IsPaused = false;
            return;
        }
        Stop();
        mAudioSource = Start(mClip, mIsLoop);
    }

    /// <summary>Plays a clip over what sounds already.</summary>
    public void PlayOneShot(SoundWave clip) => Start(clip, isLoop: false);

    public void Stop() => mAudioSource?.Stop();

    public void Pause()
    {
        if (mAudioSource is not null) mAudioSource.IsPaused = true;
    }

    protected override void OnUpdate()
    {
        if (!mIsFadeVolume) return;
        if (mFadeDelay > 0)
        {
            mFadeDelay -= Clock.Delta;
            return;
        }

        var step = (mFadeToVolume - mFadeFromVolume) * Clock.Delta / mFadeSec;
        var isUp = mFadeToVolume >= mFadeFromVolume;
        SetVolume(isUp ? MathF.Min(mVolume + step, mFadeToVolume) : MathF.Max(mVolume + step, mFadeToVolume));
        if (mVolume != mFadeToVolume) return;
        mIsFadeVolume = false;
        if (mFadeToVolume <= 0) Stop();
    }

    protected override void OnDisabled() => Stop();

    Playback Start(SoundWave clip, bool isLoop)
    {
        var playback =
            SoundSystem.Mixer.Start(new Cue(mFileName, Category, 1, [clip]), SoundSystem.Category(Category), isLoop, volume: AudibleVolume);
        playback.Speed = mPitch;
        return playback;
    }

    float AudibleVolume => mIsMute ? 0 : mVolume;

    void ApplyVolume()
    {
        if (mAudioSource is not null) mAudioSource.Volume = AudibleVolume;
    }
}
