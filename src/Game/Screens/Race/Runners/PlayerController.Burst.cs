namespace Velda.Race;

// The burst gauge, which the server fills between races and the player spends with one tap.
partial class PlayerController
{
    const int SpiritBurstEnergyMax = 10000;

    [SceneField] UIButtonEvent mSpiritBurstButtonUI = null!;
    [SceneField] SpriteWidget mSpiritBurstGaugeUI = null!;
    [SceneField] SceneNode mSpiritBursTapUI = null!;

    /// <summary>What a defeated enemy adds.</summary>
    [SceneField] uint mSpiritBurstEnergyAdd;

    /// <summary>A circle below the runner, which lights up with the gauge, where the scene has one.</summary>
    [SceneField] Animator? mPlayerCircleEffect;

    bool mHasSpiritBurstProof;

    public uint SpiritBurstEnergy { get; private set; }

    /// <summary>The burst that the tutorial waits for has happened.</summary>
    public bool IsSpiritBurstTutorialEnd { get; private set; }

    bool IsSpiritBurstFull => mHasSpiritBurstProof && SpiritBurstEnergy >= SpiritBurstEnergyMax;

    public void FullChargeSpiritBurstEnergy() => Charge(SpiritBurstEnergyMax);

    protected override void OnTargetDead() => Charge(mSpiritBurstEnergyAdd);

    void SetupSpiritBurstEnergy()
    {
        (mHasSpiritBurstProof, SpiritBurstEnergy) = (MngProofData.HasSpiritBurstProofData(), MngProofData.GetSpiritBurstGaugeData());
        if (!Collection.IsTutorial) mSpiritBurstButtonUI.OnClick(OnSpiritBurstButton);
        ShowSpiritBurstEnergy();
        SetEnableSpiritBurstButton(false);
    }

    void Charge(uint energy)
    {
        if (!mHasSpiritBurstProof || IsSpiritBurstFull || energy == 0) return;
        SpiritBurstEnergy = Math.Min(SpiritBurstEnergy + energy, SpiritBurstEnergyMax);
        ShowSpiritBurstEnergy();
        SetEnableSpiritBurstButton(true);
    }

    void ShowSpiritBurstEnergy()
    {
        mSpiritBurstGaugeUI.SetFillAmount((float)SpiritBurstEnergy / SpiritBurstEnergyMax);
        mSpiritBursTapUI.SetActive(IsSpiritBurstFull);
        mPlayerCircleEffect?.Play(IsSpiritBurstFull ? "ef_circle_01" : "ef_circle_00");
        mMainPlayerUI.SetSpiritBurstCharaEffect(mCurPlayer.GetCharaID, IsSpiritBurstFull);
    }

    void SetEnableSpiritBurstButton(bool enable) => mSpiritBurstButtonUI.SetEnableCollider(enable && IsSpiritBurstFull);

    void OnSpiritBurstButton()
    {
        OnAutoReleaseTapEvent();
        if (Director.IsSpecialProduction || !mCurPlayer.IsExecuteSpiritBurst || !IsSpiritBurstFull) return;
        SpiritBurstEnergy = 0;
        ShowSpiritBurstEnergy();
        SetEnableSpiritBurstButton(false);
        mCurPlayer.ForceExecuteSpiritBurst();
    }

    void ShowSpiritBurstIcon() => mStatusUI.SetStatusIcon(isSpiritBurst: true);

    void OnSpiritBurstEffect()
    {
        ShowSpiritBurstIcon();
        IsSpiritBurstTutorialEnd |= Collection.IsTutorial && Collection.IsDetaileTutorial(TUTORIAL_ID.RACE2);
        mMainPlayerUI.ChangeSpiritBurstMode(mCurPlayer);
        CheckHpCuationUI(mCurPlayer.BattleParam.HpRate);
    }

    void EndSpiritBurstEffect()
    {
        mStatusUI.RemoveStatusIconSpiritBurst();
        mMainPlayerUI.ChangeSpiritBurstMode(mCurPlayer);
        ShowHp(mMainPlayerUI, mCurPlayer, isAnimated: false);
    }
}
