/*
 * Stages the slayer's scene and then the narrator's, in steps that the caller chains through
 * callbacks. PlayFirstTalk loads the rows and the picture's starting place, SetUI loads the
 * picture, PlayMove slides it to rest, and PlayLastTalk shows the closing lines; SetRevivalTalk
 * must have loaded the narrator before PlayRevivalTalk speaks. All talk runs through PlayRows,
 * which plays its rows one by one in the chosen message box and then hides that box. The rows, the
 * picture's place and the index of the speaking box are shared between the steps.
 */
namespace Velda.Judgment;

/// <summary>The slayer who takes the foe's last blow: their words and picture, and then the narrator, who tells how to wake them.</summary>
public class VictimCharaUI : SceneComponent
{
    /// <summary>The boxes of the slayer and of the narrator.</summary>
    public const int EVENT_MESSAGE = 0, ADV_MESSAGE = 1;

    /// <summary>
    /// Picks the narrator's picture only; the narrator's lines are found by the enemy's id in
    /// PlayRevivalTalk.
    /// </summary>
    const uint NarratorId = 20000008;

    [SceneField] MessageUI[] mMessageUI = [];
    [SceneField] SceneNode mImageRoot = null!, mRevivalRootUI = null!;
    [SceneField] PictureWidget mImage = null!;
    [SceneField] TweenBehaviour mImageTweener = null!;
    [SceneField] UIButtonEvent mMenuButton = null!, mCloseButton = null!, mInvisibleButton = null!, mScreenButton = null!;
    [SceneField] AdvOnePictureObject mNarrator = null!;
    [SceneField] AdvCharaControllDataSheet mAdvSettings = null!;
    [SceneField] int mRevivalTextId;

    List<JudgmentTextMst> mTextMstList = [];
    /// <summary>
    /// The box that spoke last. The buttons that hide and bring back the message act on this one.
    /// </summary>
    int mMessageIndex;

    // Where the picture begins its move.
    Vector2 mImagePos;
    float mImageScale = 1f;

    MessageUI Message => mMessageUI[mMessageIndex];
    /// <summary>
    /// DefaultIfEmpty makes this 0 when there are no rows, where Max alone would throw.
    /// </summary>
    int LastPriority => mTextMstList.Select(static row => row.Priority).DefaultIfEmpty().Max();

    /// <summary>
    /// Assigned, not added: a second call replaces the first listener. The narrator's box doesn't
    /// report here.
    /// </summary>
    public void SetChageMessageEvent(Action<JudgmentTextMst> func) => mMessageUI[EVENT_MESSAGE].mChageTextEvent = func;

    public void PlayFirstTalk(uint charaId, uint activeSkillId, Action onCompleted)
    {
        mTextMstList = RowsOf(charaId, (int)activeSkillId);
        // The first row with a position decides. A single number serves for both axes, so [40]
        // gives (40, 40), and a scale of zero or less counts as 1.
        if (mTextMstList.Find(static row => row.TexturePos.Length > 0) is { TexturePos: var place, TextureScale: var scale })
            (mImagePos, mImageScale) = (new(place[0], place[^1]), scale > 0f ? scale : 1f);
        Node.SetActive(true);
        ShowButtons(mMenuButton);
        mImageRoot.SetActive(false);
        mRevivalRootUI.SetActive(false);
        // Rows of equal priority form one talk. With priorities 1, 1 and 2, this plays the first
        // two rows and PlayLastTalk the third; if all are equal, both play the same rows.
        PlayTalk(EVENT_MESSAGE, mTextMstList.Select(static row => row.Priority).DefaultIfEmpty().Min(), onCompleted);
    }

    public void EnableMenuButtonUI(bool flg) => mMenuButton.SetActive(flg);

    public void SetUI(uint charaId, uint activeSkillId, Action onCompleted) =>
        TextureLoader.LoadVictimCharaTexture(activeSkillId, charaId, texture =>
        {
            mImage.Texture = texture;
            // Put at its starting place before it is shown, so that it doesn't jump when PlayMove
            // begins.
            PlaceImage(0f);
            mImageRoot.SetActive(true);
            onCompleted();
        }).AddTo(this);

    public void PlayMove(Action onCompleted)
    {
        // These are the values of a picture that is already at rest, so the tween is passed over
        // and the caller goes on at once.
        if (mImagePos == Vector2.Zero && mImageScale == 1f)
        {
            onCompleted();
            return;
        }
        (mImageTweener.mOnUpdate, mImageTweener.mOnCompleted) = (PlaceImage, onCompleted);
        mImageTweener.Play();
    }

    /// <summary>The row whose voice is heard while the picture moves.</summary>
    public JudgmentTextMst? GetTextMst() => mTextMstList.Find(row => row.Priority == LastPriority && row.VoiceName != "");

    /// <summary>
    /// GetTextMst gives null when no row of the last talk has a voice; the wait then ends at once.
    /// </summary>
    public void PlayLastTalkVoice(JudgmentTextMst? mst, Action onCompleted)
    {
        if (mst is null) onCompleted();
        else MwSoundManager.PlayVoice(mst.VoiceName, isOverride: false, onCompleted);
    }

    public void PlayLastTalk(uint charaId, uint activeSkillId, Action onCompleted)
    {
        var box = mMessageUI[EVENT_MESSAGE];
        mTextMstList = RowsOf(charaId, (int)activeSkillId);
        // True silences the box, as this line's voice belongs to PlayLastTalkVoice. Voices come
        // back only when the last row has been tapped away.
        box.SetPlayVoice(true);
        PlayTalk(EVENT_MESSAGE, LastPriority, () =>
        {
            box.SetPlayVoice(false);
            onCompleted();
        });
        // Has to follow PlayTalk, since it completes the text that is being typed. It is called
        // once, so later rows are typed as usual.
        box.Skip();
    }

    public void SetRevivalTalk(Action onCompleted)
    {
        Node.SetActive(true);
        mRevivalRootUI.SetActive(true);
        mMessageUI[ADV_MESSAGE].SetActive(false);
        ShowButtons();
        mNarrator.Load(TextureCharacterMstTable.Require(NarratorId), onCompleted);
    }

    public void PlayRevivalTalk(uint enemyId, Action onCompleted) => PlayRows(ADV_MESSAGE, RowsOf(enemyId, mRevivalTextId), onCompleted);

    public void PlayEnd(Action onCompleted)
    {
        mImageRoot.SetActive(false);
        Node.SetActive(false);
        onCompleted();
    }

    public void PlayTalk(int index, int priority, Action onCompleted) =>
        PlayRows(index, mTextMstList.Where(row => row.Priority == priority), onCompleted);

    /// <param name="onCompleted">Told when the player taps the finished line away.</param>
    public void PlayTalk(int index, JudgmentTextMst textMst, Action onCompleted)
    {
        mMessageIndex = index;
        Message.SetActive(true);
        // The release is set only when the last letter has come; until then a tap just completes
        // the text. MessageUI clears it before calling, which lets the next row set its own.
        Message.SetSlayerText(textMst, () => mMessageUI[index].mReleased = onCompleted);
    }

    protected override void OnWake()
    {
        // The menu button gives way to close and invisible; invisible hides the message and leaves
        // only the screen button, which brings back the message and the former two.
        mMenuButton.OnClick(() => ShowButtons(mCloseButton, mInvisibleButton));
        mCloseButton.OnClick(() => ShowButtons(mMenuButton));
        mInvisibleButton.OnClick(ShowPictureAlone);
        mScreenButton.OnClick(ShowMessageAgain);
        mNarrator.Transform.LocalScale = mAdvSettings.TextureScaleInfo;
        // An offset of 1 in the sheet moves the narrator by half the default screen height.
        mNarrator.Transform.LocalPosition = mAdvSettings.TextureOffsetInfo * (ScreenSize.DEFAULT_HEIGHT / 2f);
    }

    static List<JudgmentTextMst> RowsOf(uint speakerId, int textId) =>
        [.. JudgmentTextMstTable.Instance.DefaultIfNull().Where(row => row.CharaId == speakerId && row.TextId == textId)];

    void PlayRows(int index, IEnumerable<JudgmentTextMst> rows, Action onCompleted)
    {
        // Each row waits for the tap on the one before. Without rows, only the hiding of the box
        // is left, and onCompleted still follows.
        var lines = new SingleTask();
        foreach (var row in rows) lines.Add(ended => PlayTalk(index, row, ended));
        lines.Add(() => mMessageUI[index].SetActive(false));
        lines.Play(onCompleted);
    }

    /// <summary>
    /// Share runs from 0, the starting place, to 1, centred at scale 1. From (100, 40) at scale 2,
    /// a share of 0.5 gives (50, 20) at 1.5.
    /// </summary>
    void PlaceImage(float share)
    {
        mImage.Transform.LocalPosition = new(mImagePos * (1f - share), 0f);
        mImage.Transform.LocalScale = new(float.Lerp(mImageScale, 1f, share));
    }

    /// <summary>The box is only made clear: a line may begin or end behind the picture, and waits there.</summary>
    void ShowPictureAlone()
    {
        ShowButtons(mScreenButton);
        Message.GetComponent<Widget>()!.Alpha = 0f;
    }

    void ShowMessageAgain()
    {
        ShowButtons(mCloseButton, mInvisibleButton);
        Message.GetComponent<Widget>()!.Alpha = 1f;
    }

    /// <summary>
    /// Buttons that aren't named are switched off, so a call without arguments hides all four.
    /// </summary>
    void ShowButtons(params UIButtonEvent[] shown)
    {
        foreach (var button in new[] { mMenuButton, mCloseButton, mInvisibleButton, mScreenButton })
            button.SetActive(shown.Contains(button));
    }
}
