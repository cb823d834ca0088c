/*
 * Chooses the runner's lines and places the speech balloons. ChangeRankNumber compares the old and
 * new rank and calls PlayRankVoice, which starts a pause during which further changes stay silent.
 * CheckSuperiorityVoice, called while monitoring, boasts of a large lead once, and a spoken loss
 * of rank clears that mark. Both balloons go through ShowBalloonProduction.
 */
namespace Velda.Race;

// What the runner says about the race.
partial class PlayerController
{
    /// <summary>
    /// Added to the speaker's position before the conversion to the screen, while EmotionOffset is
    /// added after it and so counts in screen units.
    /// </summary>
    static readonly Vector3 BalloonPoint = new(0.65f, 1.5f, 0f);
    static readonly Vector3 EmotionOffset = new(-45f, 0f, 0f);

    [SceneField] CharacterBalloonUI mMessageBalloon = null!;
    [SceneField] CharacterBalloonUI mEmotionBalloon = null!;

    /// <summary>Until then no change of rank is spoken of.</summary>
    double mVoiceRecastEnd;

    /// <summary>This lead has been boasted of.</summary>
    bool mIsSuperiorityVoice;

    public void ShowBalloonMessage(string word, Vector3 characterPos, bool isFlip, Action? onCompleted) =>
        ShowBalloonProduction(mMessageBalloon, word, characterPos, Vector3.Zero, isFlip, onCompleted);

    public void ShowBalloonEmotion(Action? onCompleted) =>
        ShowBalloonProduction(mEmotionBalloon, "", mCurPlayer.Position, EmotionOffset, isFlip: false, onCompleted);

    protected override void PlayStageClearVoice() =>
        mCurPlayer.PlayVoice(RankNum <= WINNER_NUM ? SoundDataKey.CV1001_300210 : SoundDataKey.CV1001_300220, false);

    protected override void ChangeRankNumber(int num)
    {
        // Compared before the base method takes over the new number. A lower number is a better
        // rank: from 3 to 2 is up.
        if (num != RankNum && mCurPlayer.ActionMode == CHARACTER_MODE.RUN && Clock.Now >= mVoiceRecastEnd)
            PlayRankVoice(isUp: num < RankNum);
        base.ChangeRankNumber(num);
    }

    static void ShowBalloonProduction(
        CharacterBalloonUI balloon, string word, Vector3 speaker, Vector3 offset, bool isFlip, Action? onCompleted)
    {
        // A flipped balloon sits on the other side of the speaker, at X -0.65 instead of 0.65.
        var mouth = speaker + (isFlip ? BalloonPoint with { X = -BalloonPoint.X } : BalloonPoint);
        balloon.SetFlip(isFlip);
        balloon.Transform.LocalPosition = Director.GetWgtScreenPos(mouth) with { Z = 0f } + offset;
        balloon.Play(word, onCompleted);
    }

    void PlayRankVoice(bool isUp)
    {
        mVoiceRecastEnd = Clock.Now + Settings.PlayerVoiceRecastTime;
        var voice = isUp ? SoundDataKey.CV1001_300110 : SoundDataKey.CV1001_300120;
        mCurPlayer.CheckPlayVoice(voice, voice);
        // Falling back clears the boast, so a lead won again can be spoken of anew.
        if (isUp) mCurPlayer.OnLookMove();
        else mIsSuperiorityVoice = false;
    }

    /// <summary>The rare line belongs to a full set of equipment: always the first time, later now and then.</summary>
    void PlayRaceStartVoice()
    {
        var charaId = mCurPlayer.GetCharaID;
        // The && binds tighter than the ||: the first-time mark is enough alone, otherwise both
        // the roll and the full set are needed. Without a configured rate the limit is 0.
        var isRare = Array.Exists(Config.PlayerConfigureArray, member => member.CharaId == charaId && member.IsFirstRareVoice)
            || RandomUtils.Range(100) < ConfigKey.RACE_START_VOICE_RARE_RANDOM_RATE.ToIntOrDefault(0)
            && SaveDataManager.Instance.OptionSaveData.IsPlayedRaceWithEquipSet(charaId);
        mCurPlayer.PlayVoice(isRare ? SoundDataKey.CV1001_300030
            : RandomUtils.Random(SoundDataKey.CV1001_300010, SoundDataKey.CV1001_300020), false);
    }

    void CheckSuperiorityVoice()
    {
        if (mIsSuperiorityVoice || RankNum > TOP_NUM || mCurPlayer.ActionMode != CHARACTER_MODE.RUN) return;
        if (Characters.FindRival(RaceConfigDataManager.LaneCount) is not { } last) return;
        // The lead must reach the configured length; closer than that, the check is repeated on
        // later calls.
        if (MovementUtility.GetDistance(Position, last.Position) < ConfigKey.RACE_RIVAL_SKIP_LENGTH.ToFloatOrDefault(0f)) return;
        mIsSuperiorityVoice = true;
        mCurPlayer.PlayVoice(SoundDataKey.CV1001_300130, false);
    }
}
