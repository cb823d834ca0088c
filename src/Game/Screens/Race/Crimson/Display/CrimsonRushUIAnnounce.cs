/*
 * Shows the number of a wave for one second: PlayWave turns the node on and sets the countdown,
 * and OnUpdate turns it off when that runs out.
 */
using Velda.Race;

namespace CrimsonRush;

/// <summary>Names the wave that comes.</summary>
public sealed class CrimsonRushUIAnnounce : SceneComponent
{
    const float DurationTimeWave = 1f;

    [SceneField] SceneNode mWave = null!;
    [SceneField] Animator mWaveAnim = null!;
    [SceneField] UISpriteNumber mWaveNum = null!;

    float mDisplayTimeWave;

    public void PlayWave(int wave)
    {
        mWave.SetActive(true);
        // Wave 0 shows as 1 and wave 120 as 99.
        mWaveNum.SetNumber((uint)Math.Clamp(wave, 1, 99), isGrayout: false);
        mWaveAnim.Play(wave >= 10 ? "Wave_1" : "Wave_2");
        mDisplayTimeWave = DurationTimeWave;
    }

    protected override void OnUpdate()
    {
        if (mDisplayTimeWave > 0f && (mDisplayTimeWave -= RaceTimeManager.Delta) <= 0f) mWave.SetActive(false);
    }
}
