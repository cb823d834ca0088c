namespace Velda.Judgment;

/// <summary>Shows one line of a judgment with its speaker, picture and voice, and tells when the player taps it away.</summary>
public class MessageUI : SceneComponent
{
    /// <summary>Called once, when the finished line is tapped.</summary>
    public Action? mReleased;

    /// <summary>A line begins.</summary>
    public Action<JudgmentTextMst>? mChageTextEvent;

    [SceneField] Label mCharaNameUI = null!;
    [SceneField] Home.TalkUI mTalkUI = null!;
    [SceneField] SceneNode mTapIconUI = null!;
    [SceneField] SpriteWidget mSpriteUI = null!;
    [SceneField] string mSpriteNameFormat = "{0}";
    [SceneField] SimpleAnimator? mAnimator;

    bool mIsInit, mIsNotPlayVoice;
    string mPlayingCueName = "";

    public int FontSize => (int)mTalkUI.FontSize;

    public void Init()
    {
        if (mIsInit) return;
        mIsInit = true;
        mTalkUI.IsPlaySound = false;
        mTalkUI.mBgTap += OnTap;
        mCharaNameUI.SetEmpty();
    }

    /// <param name="onCompleted">Told when the last letter has come.</param>
    public void SetSlayerText(JudgmentTextMst? mst, Action? onCompleted)
    {
        Init();
        if (mst is null)
        {
            mTalkUI.Clear();
            onCompleted.Call();
            return;
        }
        PlayVoice(mst.VoiceName);
        OnAnimationPlay(mst, null);
        mChageTextEvent.Call(mst);
        SetText(mst.CharaName, mst.Text, mst.TextureName, onCompleted);
    }

    public void SetText(string charaName, string message, string spriteName, Action? onCompleted)
    {
        mCharaNameUI.SetText(VeldaUtils.ReplacePlayerName(charaName));
        mTalkUI.Talk(VeldaUtils.ReplacePlayerName(message), "", isOverrideVoice: true, onCompleted);
        mSpriteUI.Enabled = !string.IsNullOrWhiteSpace(spriteName);
        if (mSpriteUI.Enabled) mSpriteUI.SpriteName = string.Format(mSpriteNameFormat, spriteName);
    }

    public void OnAnimationPlay(JudgmentTextMst mst, Action? onCompleted)
    {
        if (mAnimator != null && mst.PlayAimationId > 0)
        {
            mAnimator.Play(onCompleted);
            return;
        }
        if (mAnimator != null) mAnimator.PlayEnd(null);
        onCompleted.Call();
    }

    public void Skip() => mTalkUI.ShowAllText();

    /// <param name="flg">True turns the voices off.</param>
    public void SetPlayVoice(bool flg) => mIsNotPlayVoice = flg;

    /// <summary>For the line that is being typed.</summary>
    public void SetTimeScale(float scale) => mTalkUI.TimeScale = scale;

    protected override void OnDestroyed() => (mReleased, mChageTextEvent) = (null, null);

    void PlayVoice(string cue)
    {
        var isVoiced = !string.IsNullOrWhiteSpace(cue);
        mTapIconUI.SetActive(!isVoiced && !mIsNotPlayVoice);
        mPlayingCueName = isVoiced && !mIsNotPlayVoice ? cue : "";
        if (mPlayingCueName == "") return;
        MwSoundManager.PlaySound(cue, isLoop: false, () =>
        {
            mPlayingCueName = "";
            if (this != null) mTapIconUI.SetActive(true);
        });
    }

    void OnTap()
    {
        if (mPlayingCueName != "") return;
        if (!mTalkUI.IsComplete)
        {
            Skip();
            return;
        }
        // The typing tells of its end a moment after the last letter, and a tap may come between.
        mTalkUI.CallSkip();
        SoundDataKey.SE0108.Play();
        var released = mReleased;
        mReleased = null;
        released.Call();
    }
}
