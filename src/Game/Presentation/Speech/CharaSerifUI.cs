/*
 * Setup finds a character's lines for a scene, and Play says the one that ChooseNext picks, with
 * voice, lips and expression. At the end of a line OnEndSerif restarts two timers: one allows taps
 * again, the other says the next line by itself where the settings permit it. ForceClickPlay
 * handles the taps. Setup must come before Play, which does nothing without lines.
 */
namespace Velda;

/// <summary>The balloon in which a character speaks. A tap, or some patience, brings its next line.</summary>
public class CharaSerifUI : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/CharaSerifUI/CharaSerifUI.blueprint";

    const int NoLine = -1;

    [SceneField] TalkUIMultiple mTalkUI = null!;
    [SceneField] Label? mTalkLabel;
    [SceneField] MenuTween? mMenuTween;
    [SceneField] SceneNode? mNameObject;
    [SceneField] Label? mNameLabel;
    [SceneField] UIButtonEvent? mWindowBtnEv;

    List<CharacterTalksMst> mSerifDatas = [];
    IPuppet2DController? mPuppet2DController;
    GeneralTimer? mInputTimer;
    GeneralTimer? mAutoChangeTimer;
    SCENE_TYPE mSceneType = SCENE_TYPE.NONE;
    uint mConditionId;
    int mSerifIdx = NoLine;
    int mPrevSerifIdx = NoLine;
    bool mIsBegin;
    bool mCanTap = true;

    static CharaSerifUIDataSheet Setting => CharaSerifUIDataSheet.Instance;

    protected override void OnWake()
    {
        mInputTimer = new GeneralTimer(Setting.SerifEnableInputTime, () => mCanTap = true);
        mAutoChangeTimer = new GeneralTimer(Setting.SerifAutoChangeTime, ChangeByItself);
        mTalkUI.OnEndSerif = OnEndSerif;
        mWindowBtnEv.OnClick(ForceClickPlay);
    }

    protected override void OnUpdate()
    {
        // Any new touch completes a line that is still being written; this doesn't move on to the
        // next.
        if (Input.HasNewTouch && !mTalkUI.IsComplete && SceneBase.IsLoadedAll) mTalkUI.ShowAllText();
    }

    protected override void OnDestroyed()
    {
        mInputTimer?.Dispose();
        mAutoChangeTimer?.Dispose();
    }

    /// <param name="puppet2DController">The model whose lips and face go with the lines, if there is one.</param>
    /// <param name="isUseBadCdnSerif">A character that isn't well speaks of it.</param>
    public void Setup(uint charaId, SCENE_TYPE sceneType, IPuppet2DController? puppet2DController, bool isUseBadCdnSerif)
    {
        (mSceneType, mPuppet2DController) = (sceneType, puppet2DController);
        // 0 means well, and also stands for a character that isn't found or shouldn't speak of it.
        // ChooseNext draws rare lines only at 0.
        mConditionId = isUseBadCdnSerif ? MngCharaData.FindAtCharaId(charaId)?.ConditionId ?? 0 : 0;
        mSerifDatas = SerifLines.Find(charaId, sceneType, mConditionId);
        ShowName(charaId);
    }

    /// <summary>Says the next line.</summary>
    public void Play(bool resetSerifIndex, bool isPlayVoice)
    {
        if (mSerifDatas.Count == 0) return;
        // Lets a shopkeeper begin again with the greeting.
        if (resetSerifIndex) mSerifIdx = mPrevSerifIdx = NoLine;
        (mPrevSerifIdx, mSerifIdx) = (mSerifIdx, ChooseNext());
        // The index may lie past the end: a shopkeeper with a single line has nothing at index 1
        // and stays silent.
        if (mSerifDatas.ElementAtOrDefault(mSerifIdx) is not { } line) return;
        var voice = isPlayVoice ? line.VoiceName : "";
        if (!string.IsNullOrEmpty(line.Talk)) mTalkUI.Talk(line.Talk, voice);
        if (!string.IsNullOrEmpty(voice)) mPuppet2DController?.StartLipSyncVoice(voice);
        if (!string.IsNullOrEmpty(line.ExpressionsName)) mPuppet2DController?.SetExpression(line.ExpressionsName);
        // Until a first line has been said, taps and the automatic change do nothing.
        mIsBegin = true;
    }

    /// <summary>The same as a tap on the balloon. Shopkeepers aren't moved by it.</summary>
    public void ForceClickPlay()
    {
        // A wait of 0 in the settings lets taps through whatever mCanTap says.
        var canTap = mCanTap || Setting.SerifEnableInputTime == 0f;
        if (!canTap || !mIsBegin || mSceneType is not (SCENE_TYPE.HOME or SCENE_TYPE.SLAYER_ROOM)) return;
        Play(resetSerifIndex: false, isPlayVoice: true);
        mInputTimer!.Restart();
        mCanTap = false;
    }

    public void Show(Action? onComp)
    {
        if (mMenuTween != null) mMenuTween.Show(onComp);
        else onComp.Call();
    }

    public void Hide(Action? onComp)
    {
        if (mMenuTween != null) mMenuTween.Hide(Empty);
        else Empty();

        // Runs after the motion, or at once without one. The line is completed before the label is
        // emptied, so none is left half written.
        void Empty()
        {
            mTalkUI.ShowAllText();
            mTalkLabel.SetEmpty();
            onComp.Call();
        }
    }

    /// <summary>Shopkeepers greet once, and then repeat themselves. All others say anything but what they said last.</summary>
    int ChooseNext()
    {
        if (mSceneType is not (SCENE_TYPE.HOME or SCENE_TYPE.SLAYER_ROOM)) return mSerifIdx == NoLine ? 0 : 1;
        // Leaves out the line said last; at NoLine all indexes remain.
        var candidates = Enumerable.Range(0, mSerifDatas.Count).Where(index => index != mSerifIdx);
        if (mSceneType == SCENE_TYPE.SLAYER_ROOM && mConditionId == 0)
        {
            // Drawn once, outside the filter, so all lines are judged by the same draw. With a
            // setting of 30, a draw of 30 is rare and 31 is not.
            var isRare = Setting.DispRareSerifProb >= RandomUtils.Range(1, 100);
            candidates = candidates.Where(index => SerifLines.IsRare(mSerifDatas[index]) == isRare);
        }
        var found = candidates.ToArray();
        // Nothing is left when the last line was the only one of its kind. It is then repeated, or
        // index 0 is taken if none was said.
        return found.Length > 0 ? RandomUtils.Random(found) : Math.Max(mSerifIdx, 0);
    }

    /// <summary>
    /// Taps are refused from the end of a line until mInputTimer runs out, so one tap too many
    /// doesn't skip the next line.
    /// </summary>
    void OnEndSerif()
    {
        mCanTap = false;
        mInputTimer!.Restart();
        mAutoChangeTimer!.Restart();
    }

    void ChangeByItself()
    {
        // The timer can run out while the balloon isn't running, so this is checked here and not
        // at the restart.
        if (mIsBegin && IsRunning && Setting.IsSerifAutoChange(mSceneType)) Play(resetSerifIndex: false, isPlayVoice: true);
    }

    /// <summary>A card with several characters leaves open who is speaking.</summary>
    void ShowName(uint charaId)
    {
        var isOneOfMany = mSceneType == SCENE_TYPE.HOME && MngCharaData.FindAtCharaId(charaId)?.ToCardData() is { CharaIds.Length: > 1 };
        // The name is shown only at HOME for a card with more than one character; the label is
        // filled either way.
        if (mNameObject != null) mNameObject.SetActive(isOneOfMany);
        mNameLabel.SetText(CharaMstTable.FindRow(charaId)?.CharaName);
    }
}
