namespace Velda.Race;

// The escape bonus: whoever leaves all rivals out of sight for a while may be rewarded, once in a race.
partial class PlayerController
{
    const string EscapeTextId = "0004";

    enum ESCAPE_MODE
    {
        NONE,

        /// <summary>The lead is being held.</summary>
        READY,

        /// <summary>The draw was lost. There is another only after the rival has caught up.</summary>
        FAILD,
        EXECUTE,
    }

    [SceneField] BornusCutInUI mEscapeBornusUI = null!;

    ESCAPE_MODE mEscapeBornusMode;
    EventTimer mEscapeTimer = null!;
    float mEscapeBornusDistance;

    public void CallOnEscapeBornus()
    {
        var charaId = mCurPlayer.GetCharaID;
        var line = RaceTextSlayerMstTable.Instance.Find(row => row.CharaId == charaId && row.TextId == EscapeTextId);
        mEscapeBornusMode = ESCAPE_MODE.EXECUTE;
        Collection.EnableEscapeBornus();
        mEscapeBornusUI.SetTexture(charaId, CharacterImage.VIEW_PATTERN.SMILE, () =>
        {
            SoundDataKey.SE1168.Play();
            mEscapeBornusUI.PlayCutIn(
                line?.Text ?? "", () => MwSoundManager.PlayVoice(line?.VoiceName ?? ""), mEscapeBornusUI.ReleaseTexture);
        });
    }

    void SetupEscapeBornus()
    {
        mEscapeBornusDistance = ConfigKey.RACE_ESCAPE_BORNUS_DISTANCE.ToFloatOrDefault(0f);
        mEscapeTimer = new(ConfigKey.RACE_ESCAPE_BORNUS_TIME.ToFloatOrDefault(0f));
    }

    void EscapeBornusMonitoring()
    {
        if (!mIsStart || mIsStop || IsBossBattle || Collection.IsTutorial) return;
        if (Director.IsSpecialProduction)
        {
            StopEscapeMonitoring();
            return;
        }
        if (mEscapeBornusMode == ESCAPE_MODE.EXECUTE || RankNum != TOP_NUM || Characters.FindRival(TOP_NUM + 1) is not { } second) return;
        if (!second.IsNotScreen || Position.X - second.Position.X < mEscapeBornusDistance) StopEscapeMonitoring();
        else if (mEscapeBornusMode == ESCAPE_MODE.NONE) StartEscape();
        else if (mEscapeBornusMode == ESCAPE_MODE.READY) HoldEscape();
    }

    void StartEscape()
    {
        mEscapeBornusMode = ESCAPE_MODE.READY;
        mEscapeTimer.ReStart();
    }

    void HoldEscape()
    {
        mEscapeTimer.Update();
        if (!mEscapeTimer.IsEnd || !mCurPlayer.IsInStride) return;
        if (RandomUtils.Range(100) < ConfigKey.RACE_ESCAPE_BORNUS_RATE.ToIntOrDefault(0)) CallOnEscapeBornus();
        else mEscapeBornusMode = ESCAPE_MODE.FAILD;
    }

    void StopEscapeMonitoring()
    {
        mEscapeBornusUI.SetActive(false);
        if (mEscapeBornusMode != ESCAPE_MODE.EXECUTE) mEscapeBornusMode = ESCAPE_MODE.NONE;
    }
}
