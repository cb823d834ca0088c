using Velda.Race;

namespace CrimsonRush;

/// <summary>The counters of score and combo. A cut's numbers rise in a balloon, fly over as a light, and count when they land.</summary>
public sealed class CrimsonRushUIComboBalloonMgr : CachableSceneComponent
{
    [SceneField] CrimsonRushUIScore mScoreUI = null!, mComboUI = null!;
    [SceneField] CrimsonRushUIComboBalloon mComboBalloon = null!;
    [SceneField] CrimsonRushUIComboEffect mComboEffect = null!;
    [SceneField] int mBalloonBufferSize;

    /// <summary>How long the combo stays after a landing.</summary>
    [SceneField] float mComboDurationTime = 1f;

    CrimsonRushUIComboBalloon[] mBalloonBuffer = [];
    CrimsonRushUIComboEffect[] mEffectBuffer = [];
    float mComboDisplayTime;

    /// <summary>With all balloons in the air, the counters catch up with the next.</summary>
    public void SetCombo(int combo, int score, Vector3 world) =>
        Array.Find(mBalloonBuffer, static balloon => !balloon.GetActive())?.Begin(combo, score, Transform.ToLocal(world).AsVector2());

    public void HideComboUI() => mComboUI.SetActive(false);

    /// <summary>The balloons that are in the air bring nothing.</summary>
    public void CancelUpdateCombo() => mBalloonBuffer.ForEach(static balloon => balloon.EnableUpdateCombo = false);

    protected override void OnWake()
    {
        mBalloonBuffer = [.. Enumerable.Range(0, mBalloonBufferSize).Select(_ => Instantiate(mComboBalloon, Transform))];
        mEffectBuffer = [.. Enumerable.Range(0, mBalloonBufferSize).Select(_ => Instantiate(mComboEffect, Transform))];
        mBalloonBuffer.ForEach(balloon => balloon.OnStop = SendOff);
        mEffectBuffer.ForEach(effect => effect.OnCompleted = Count);
    }

    protected override void OnStart() => mScoreUI.setNumber(mScoreUI.Value);

    protected override void OnUpdate()
    {
        if (mComboDisplayTime > 0f && (mComboDisplayTime -= RaceTimeManager.Delta) <= 0f) HideComboUI();
    }

    void SendOff(CrimsonRushUIComboBalloon balloon) => Array.Find(mEffectBuffer, static effect => !effect.GetActive())
        ?.Begin(balloon.Value, balloon.Score, balloon.Transform.LocalPosition, mComboUI.Transform.LocalPosition);

    void Count(CrimsonRushUIComboEffect effect)
    {
        // Of those that land in one frame, the latest counts.
        if (effect.Score < mScoreUI.Value) return;
        mComboUI.SetActive(true);
        mComboUI.setNumber(effect.Combo);
        mComboUI.PlayAnimation();
        mScoreUI.setNumber(effect.Score);
        mScoreUI.PlayAnimation();
        mComboDisplayTime = mComboDurationTime;
        SoundDataKey.SE1203.Play();
    }
}

/// <summary>Shows the combo where a crimson was cut: it rises, rests and fades.</summary>
public sealed class CrimsonRushUIComboBalloon : CrimsonRushUIScore
{
    [SceneField] Widget mBody = null!;
    [SceneField] Vector2 mTranslate;
    [SceneField] float mTranslateTime, mIdleTime, mFadeInTime, mFadeOutTime;

    Vector2 mStartPosition;
    float mElapsedTime;

    public int Score { get; private set; }
    public bool EnableUpdateCombo { get; set; }

    /// <summary>It begins to fade, and its numbers still count.</summary>
    public Action<CrimsonRushUIComboBalloon>? OnStop { get; set; }

    public void Begin(int combo, int score, Vector2 position)
    {
        (Score, mStartPosition, mElapsedTime, EnableUpdateCombo) = (score, position, 0f, true);
        Node.SetActive(true);
        setNumber(combo);
        Exec(0f);
    }

    protected override void OnUpdate() => Exec(RaceTimeManager.Delta);

    void Exec(float seconds)
    {
        mElapsedTime += seconds;
        var fading = mElapsedTime - mTranslateTime - mIdleTime;
        this.SetLocalPosition(mStartPosition + mTranslate * MathfUtils.Hermite(0f, 1f, MathF.Min(1f, mElapsedTime / mTranslateTime)));
        mBody.Alpha = Math.Clamp(MathF.Min(mElapsedTime / mFadeInTime, 1f - fading / mFadeOutTime), 0f, 1f);
        if (fading < 0f) return;
        if (EnableUpdateCombo) OnStop?.Invoke(this);
        EnableUpdateCombo = false;
        Node.SetActive(fading < mFadeOutTime);
    }
}

/// <summary>The light that carries a balloon's numbers to the counters.</summary>
public sealed class CrimsonRushUIComboEffect : CachableSceneComponent
{
    const float TranslateTime = 0.5f;

    Vector3 mFrom, mTo;
    float mElapsedTime;

    public int Combo { get; private set; }
    public int Score { get; private set; }
    public Action<CrimsonRushUIComboEffect>? OnCompleted { get; set; }

    public void Begin(int combo, int score, Vector3 from, Vector3 to)
    {
        (Combo, Score, mFrom, mTo, mElapsedTime, Transform.LocalPosition) = (combo, score, from, to, 0f, from);
        Node.SetActive(true);
    }

    protected override void OnUpdate()
    {
        mElapsedTime = MathF.Min(TranslateTime, mElapsedTime + RaceTimeManager.Delta);
        Transform.LocalPosition = Vector3.Lerp(mFrom, mTo, MathfUtils.Hermite(0f, 1f, mElapsedTime / TranslateTime));
        if (mElapsedTime < TranslateTime) return;
        Node.SetActive(false);
        OnCompleted?.Invoke(this);
    }
}
