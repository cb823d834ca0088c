/*
 * Turns the finger's stroke into cuts, and the cuts into a queue that the runner works off.
 * UpdateSlash feeds the trails and spends or refills the slash energy, and Cut hands the newest
 * part of the stroke to the crimson manager. A hit comes back through OnRegistTargetCrimson, which
 * queues it both here and with the player controller. CheckHit deals the damage once the runner is
 * near, and takes finished targets out of both.
 */
namespace CrimsonRush;

// From the pointer to the cut, and from the cut to the runner's blow.
partial class CrimsonRushRoot
{
    /// <summary>So much of a stroke behind its tip is still sharp, in units of the field; and all that is new in a frame.</summary>
    const float TouchEffectCollisionMaxLength = 1f;

    /// <summary>The first cuts; the others only show.</summary>
    [SceneField] CrimsonRushTouchEffect[] mTouchEffects = [];

    [SceneField] SpriteWidget mSlashEnergyUI = null!;

    /// <summary>In the order in which the runner strikes them.</summary>
    readonly List<TargetCrimson> mTargetCrimsonInfo = [];

    bool mIsPause;

    /// <param name="Place">Where the runner is sent.</param>
    readonly record struct TargetCrimson(CrimsonBase Crimson, int Damage, Vector2 Place);

    public float SlashEnergy { get; private set; }
    CrimsonRushTouchEffect Stroke => mTouchEffects[0];

    void UpdateSlash(float seconds)
    {
        var finger = mIsPause || seconds <= 0f ? null : Input.FirstFinger;
        var isHeld = finger != null;
        mPlayerController.ForcePlayAttackMotion = isHeld && mIsApperedBoss;
        // Refills only with no finger read: at a mSlashEnergyRecoveryPer of 20, by a fifth of the
        // maximum each second. A finger held on an empty gauge gains nothing.
        if (!isHeld) SetSlashEnergy(SlashEnergy + seconds * mSettings.mSlashEnergyMax * mSettings.mSlashEnergyRecoveryPer / 100f);
        if (finger is { } touch && SlashEnergy > 0f) OnTouchScreen(touch);
        else ReleaseTrails();
    }

    void OnTouchScreen(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) ReleaseTrails();
        foreach (var trail in mTouchEffects) trail.UpdateTouchPosition(mUICamera.ScreenToWorld(touch.Position).AsVector2());
        // Cuts before it pays, so the stretch that empties the gauge still cuts.
        Cut();
        SetSlashEnergy(SlashEnergy - Stroke.LastTouchLength * mSettings.mSlashEnergyConsumeRate);
    }

    void ReleaseTrails()
    {
        foreach (var trail in mTouchEffects) trail.Release();
    }

    void SetSlashEnergy(float energy)
    {
        SlashEnergy = Math.Clamp(energy, 0f, mSettings.mSlashEnergyMax);
        mSlashEnergyUI.FillAmount = SlashEnergy / mSettings.mSlashEnergyMax;
    }

    /// <summary>Goes back along the stroke from its tip.</summary>
    void Cut()
    {
        // The trails are measured in the UI camera's units and the crimsons in the field's; this
        // turns a length of the one into the other.
        var toField = Velda.Race.ProductionManager.CAMERA_DEFAULT_SIZE / mUICamera.Size;
        var sharp = MathF.Max(TouchEffectCollisionMaxLength, Stroke.LastTouchLength * toField);
        // With 1 unit sharp and segments of 0.7 and 0.6 from the tip, the first cuts whole and the
        // second only over its newer 0.3.
        for (var i = Stroke.TouchPositionNum - 1; i > 0 && sharp > 0f; i--)
        {
            var (older, newer) = (StrokePoint(i - 1), StrokePoint(i));
            var length = Vector2.Distance(older, newer);
            if (length > sharp) older = Vector2.Lerp(newer, older, sharp / length);
            // At a sharp turn the segment shrinks to its newer point, but its length is still used
            // up.
            mCrimsonManager.TapCrimson(IsSharpTurn(i) ? newer : older, newer);
            sharp -= length;
        }
    }

    Vector2 StrokePoint(int index) =>
        Field.ToLocal(mRaceCamera.ScreenToWorld(mUICamera.WorldToScreen(new(Stroke.GetTouchPositionWorld(index), 0f)))).AsVector2();

    bool IsSharpTurn(int index)
    {
        var step = mSettings.mInvalidSlashVtxInterval;
        if (index < 2 * step) return false;
        var corner = Stroke.GetTouchPositionWorld(index - step);
        var (before, after) = (corner - Stroke.GetTouchPositionWorld(index - 2 * step), Stroke.GetTouchPositionWorld(index) - corner);
        var leastCosine = MathF.Cos(float.DegreesToRadians(mSettings.mInvalidSlashAngle));
        // True when the stroke has turned by more than the angle; a limit of 60 degrees needs a
        // cosine below 0.5. Points that coincide give 0 < 0, which is no turn.
        return Vector2.Dot(before, after) < before.Length() * after.Length() * leastCosine;
    }

    int IndexOfTarget(CrimsonBase crimson)
    {
        for (var i = 0; i < mTargetCrimsonInfo.Count; i++)
            if (mTargetCrimsonInfo[i].Crimson == crimson) return i;
        return -1;
    }

    void OnRegistTargetCrimson(CrimsonBase crimson, int damage)
    {
        if (IndexOfTarget(crimson) >= 0) return;
        var wait = mTargetCrimsonInfo.Count == 0 ? mSettings.mBeginMoveCharaWait : mSettings.mToNextTargetWait;
        if (!crimson.IsBoss) AddScoreAndCombo(crimson);
        // The place is kept as it was at the cut, so that RemoveTargetPos later gets the very
        // value that AddTarget got.
        mTargetCrimsonInfo.Add(new(crimson, damage, crimson.Place));
        mPlayerController.AddTarget(crimson.Place, crimson.IsBoss ? 0f : wait);
    }

    /// <summary>One that was cut has been counted.</summary>
    void OnBlasted(CrimsonBase crimson)
    {
        if (IndexOfTarget(crimson) < 0) AddScoreAndCombo(crimson);
    }

    void AddScoreAndCombo(CrimsonBase crimson)
    {
        // One that escapes is not subtracted, so endsWave can't be true for a wave that lost one.
        Score.Add(mSettings.ScoreOf(crimson), endsWave: --mWaveCrimsonsLeft == 0);
        mComboMgr.SetCombo(Score.Combo, Score.Total, mHpMakerMgr.PlaceOf(crimson));
    }

    void CheckHit()
    {
        if (mTargetCrimsonInfo is [var (crimson, damage, _), ..] && crimson.IsAlive
            && Vector2.Distance(mPlayerController.PlayerPos, crimson.Place) < mSettings.mHitDistance * (crimson.IsBoss ? 2f : 1f))
            mCrimsonManager.GiveDamage(crimson, damage);

        // Goes backwards, since RemoveAt shifts what follows. One that survives a hit is
        // invincible for a moment and drops out, so it has to be cut again.
        for (var i = mTargetCrimsonInfo.Count - 1; i >= 0; i--)
        {
            if (mTargetCrimsonInfo[i].Crimson is { IsAlive: true, IsInvincible: false }) continue;
            mPlayerController.RemoveTargetPos(mTargetCrimsonInfo[i].Place);
            mTargetCrimsonInfo.RemoveAt(i);
        }
    }
}
