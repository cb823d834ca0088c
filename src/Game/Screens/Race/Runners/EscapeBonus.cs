/*
 * Watches the player's lead and, once it has been held long enough, draws for a bonus. Setup must
 * come first, as it creates the timer and reads the distance; Watch then runs once a frame and
 * moves mEscapeBornusMode on. A lead goes from NONE to READY, and the draw turns it into EXECUTE
 * or FAILD. Stop leads back to NONE from all but EXECUTE, which is final.
 */
namespace Velda.Race;

/// <summary>Whoever leaves all rivals out of sight for a while may be rewarded, once in a race.</summary>
public sealed class EscapeBonus : SceneComponent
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

    public void Setup()
    {
        mEscapeBornusDistance = ConfigKey.RACE_ESCAPE_BORNUS_DISTANCE.ToFloatOrDefault(0f);
        mEscapeTimer = new(ConfigKey.RACE_ESCAPE_BORNUS_TIME.ToFloatOrDefault(0f));
    }

    /// <summary>In every frame in which the player races.</summary>
    public void Watch(PlayerController team)
    {
        if (ProductionManager.Instance.IsSpecialProduction)
        {
            // A special production breaks off the hold, so the time is counted from the start
            // afterwards. A lost draw is forgotten as well.
            Stop();
            return;
        }
        if (mEscapeBornusMode == ESCAPE_MODE.EXECUTE || team.RankNum != CommonController.TOP_NUM
            || ProductionManager.CharacterManager.FindRival(CommonController.TOP_NUM + 1) is not { } second) return;
        if (!second.IsNotScreen || team.Position.X - second.Position.X < mEscapeBornusDistance) Stop();
        else if (mEscapeBornusMode == ESCAPE_MODE.NONE) StartEscape();
        else if (mEscapeBornusMode == ESCAPE_MODE.READY) HoldEscape(team.CurPlayer!);
    }

    public void Stop()
    {
        mEscapeBornusUI.SetActive(false);
        // EXECUTE is kept, or a second bonus could be won in the same race.
        if (mEscapeBornusMode != ESCAPE_MODE.EXECUTE) mEscapeBornusMode = ESCAPE_MODE.NONE;
    }

    void StartEscape()
    {
        mEscapeBornusMode = ESCAPE_MODE.READY;
        mEscapeTimer.ReStart();
    }

    void HoldEscape(PlayerCharacter runner)
    {
        mEscapeTimer.Update();
        // When the time is up, the draw still waits until the runner is in stride.
        if (!mEscapeTimer.IsEnd || !runner.IsInStride) return;
        // Drawn once per hold, since both outcomes leave READY. With a rate of 30, a 29 wins and a
        // 30 loses.
        if (RandomUtils.Range(100) < ConfigKey.RACE_ESCAPE_BORNUS_RATE.ToIntOrDefault(0)) CallOnEscapeBornus(runner.GetCharaID);
        else mEscapeBornusMode = ESCAPE_MODE.FAILD;
    }

    void CallOnEscapeBornus(uint charaId)
    {
        var line = RaceTextSlayerMstTable.Instance.Find(row => row.CharaId == charaId && row.TextId == EscapeTextId);
        // Set before the texture is requested, so no further draw can happen while it loads.
        mEscapeBornusMode = ESCAPE_MODE.EXECUTE;
        ProductionManager.CollectionSystem.EnableEscapeBornus();
        mEscapeBornusUI.SetTexture(charaId, CharacterImage.VIEW_PATTERN.SMILE, () =>
        {
            SoundDataKey.SE1168.Play();
            mEscapeBornusUI.PlayCutIn(
                line?.Text ?? "", () => MwSoundManager.PlayVoice(line?.VoiceName ?? ""), mEscapeBornusUI.ReleaseTexture);
        });
    }
}
