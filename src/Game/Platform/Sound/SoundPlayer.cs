using System.Collections;

namespace Velda;

public sealed partial class MwSoundManager
{
    /// <summary>One of the fixed players: a source with an end callback and a fade-out of its own.</summary>
    public sealed class SoundPlayer(SOUND_TYPE type, SoundSource source)
    {
        SoundStatus m_current_status = SoundStatus.Stopped;
        bool m_isEnded;
        bool m_IsFade;
        Action? m_ended;
        Fade? m_fade;
        Routine? m_endPoll;

        /// <summary>Where the volume returns to after a fade.</summary>
        float m_fullVolume = 1f;

        /// <summary>A running fade-out; whoever starts another sound or fade cancels it.</summary>
        sealed class Fade
        {
            public bool IsCancelled;
        }

        public SOUND_TYPE soundType => type;
        public SoundSource source { get; } = source;

        /// <summary>Called once when the current sound ends; never for music and loops.</summary>
        public Action? onEnded { get => m_ended; set => m_ended = value; }

        public bool IsPlaying() => m_current_status == SoundStatus.Playing && !IsOver;

        /// <summary>A player that fades out is not free yet.</summary>
        public bool IsFadeing() => m_IsFade;

        bool IsOver => source.Status is SoundStatus.Stopped or SoundStatus.Ended or SoundStatus.Error;

        public bool Holds(string sheetName, string cueName) => source.SheetName == sheetName && source.CueName == cueName;

        public void setInfo(string cueSheetName, string cueName, bool isLoop) =>
            (source.SheetName, source.CueName, source.Loops) = (cueSheetName, cueName, isLoop);

        public void Play(bool useFade, Action<Playback>? onSuccess = null, Action? onEnded = null)
        {
            CancelFade();
            m_endPoll?.Stop();
            if (type == SOUND_TYPE.BGM) SetFader(useFade);
            m_current_status = SoundStatus.Playing;
            var playback = source.Play();
            source.Volume = m_fullVolume;
            onSuccess?.Invoke(playback);
            m_isEnded = false;
            if (type == SOUND_TYPE.BGM || source.Loops) return;
            m_ended = onEnded;
            m_endPoll = source.StartRoutine(WaitForEnd());
        }

        /// <summary>Music that replaces music begins when the old one has faded out.</summary>
        void SetFader(bool useFade)
        {
            source.FadeOut = useFade ? m_BgmFadeOutTime / 1000.0 : 0;
            source.FadeIn = useFade ? m_BgmFadeInTime / 1000.0 : 0;
            source.Delay = m_current_status == SoundStatus.Playing ? source.FadeOut : 0;
        }

        IEnumerator WaitForEnd()
        {
            do yield return null;
            while (!IsOver);
            End();
        }

        void End()
        {
            if (m_isEnded) return;
            m_isEnded = true;
            m_current_status = SoundStatus.Stopped;
            m_IsFade = false;
            var ended = m_ended;
            m_ended = null;
            ended.Call();
        }

        /// <summary>Ends the sound at once; music fades out, but its player is free at once.</summary>
        public void Stop(Action? ended)
        {
            m_current_status = SoundStatus.Stopped;
            if (type == SOUND_TYPE.BGM)
            {
                StartFade(isBusy: false, ended);
                return;
            }
            CancelFade();
            source.Stop();
            End();
            ended.Call();
        }

        public void StopFadeOut(Action? ended)
        {
            if (type == SOUND_TYPE.BGM) m_current_status = SoundStatus.Stopped;
            StartFade(isBusy: true, ended);
        }

        void StartFade(bool isBusy, Action? ended)
        {
            CancelFade();
            m_IsFade = isBusy;
            m_fade = new Fade();
            source.StartRoutine(FadeOut(m_fade, ended));
        }

        void CancelFade()
        {
            m_IsFade = false;
            if (m_fade != null) m_fade.IsCancelled = true;
            m_fade = null;
        }

        /// <summary>
        /// Runs in real time, so that it ends while the game clock stands still too. A cancelled fade reports its end as well.
        /// </summary>
        IEnumerator FadeOut(Fade fade, Action? ended)
        {
            var (from, seconds, passed) = (source.Volume, FadeOutSeconds, 0f);
            while (!fade.IsCancelled)
            {
                passed += Clock.RealDelta;
                if (passed >= seconds) break;
                source.Volume = from * (1f - passed / seconds);
                yield return null;
            }
            if (!fade.IsCancelled) Silence();
            ended.Call();
        }

        void Silence()
        {
            m_fade = null;
            m_IsFade = false;
            m_current_status = SoundStatus.Stopped;
            source.Stop();
            source.Volume = m_fullVolume;
            if (type != SOUND_TYPE.BGM) End();
        }

        float FadeOutSeconds => type switch
        {
            SOUND_TYPE.BGM => m_BgmFadeOutTime,
            SOUND_TYPE.VOICE => FADE_OUT_TIME,
            _ => m_SeFadeOutTime,
        } / 1000f;
    }
}
