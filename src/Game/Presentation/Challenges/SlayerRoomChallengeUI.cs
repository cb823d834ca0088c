/*
 * Fills a page with one character's portrait, title, group and challenges. The owner sets the
 * callbacks once and then calls SetUI, again for each character the page is reused for, so
 * everything shown must be replaced there. Taps on the title or on a challenge go out through the
 * callbacks; the page itself opens nothing.
 */
namespace Velda;

/// <summary>One character's page of challenges.</summary>
public class SlayerRoomChallengeUI : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<SlayerRoomChallengeItem>;

    /// <summary>Congratulates a character who has reached the last group.</summary>
    [SceneField] SceneNode m_MaxArea = null!;
    [SceneField] CharacterBustupImage m_MaxCharaBustUp = null!;
    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] PictureWidget m_CharaImage = null!;
    [SceneField] Label m_CharaName = null!;
    [SceneField] SpriteWidget m_TitleBase = null!;
    [SceneField] Label m_TitleName = null!;
    [SceneField] Label m_GroupName = null!;

    /// <summary>Takes the place of the group's name where a gift has cleared the last challenge: the title comes with a race.</summary>
    [SceneField] SceneNode m_TitleAhead = null!;
    [SceneField] UIButtonEvent m_TitleButton = null!;

    /// <summary>
    /// Assigning a new load disposes the one before, so a late texture for the previous character
    /// can't land on a reused page.
    /// </summary>
    readonly SerialDisposable m_pictureLoad = new();

    public uint CharaId { get; private set; }

    public Action<bool>? OnEnableInput { get; set; }
    public Action<uint>? OnOpenCharaTitleDlg { get; set; }
    public Action<int>? OnSetSelectedChallengeIdx { get; set; }
    public Action<CharaChallengeData, CharaChallengeMst>? OnTransition { get; set; }

    /// <summary>
    /// The last group is the one with the highest id in the table. For a character that isn't
    /// found, null equals no id and the result is false.
    /// </summary>
    public static bool IsInLastGroup(uint charaId) =>
        MngCharaData.FindAtCharaId(charaId)?.ChallegeGroupId == CharaChallengeGroupMstTable.Instance.Max(static row =>
            row.ChallengeGroupId);

    /// <summary>What is still to do comes first.</summary>
    public static CharaChallengeData[] SortChallengeList(IEnumerable<CharaChallengeData> data) =>
        [.. data.OrderBy(static challenge => challenge.is_clear_flag != 0).ThenBy(static challenge => challenge.challenge_id)];

    /// <summary>
    /// Empty, not null, when the character or its group data is missing. The order is as stored;
    /// SortChallengeList makes the order of the rows.
    /// </summary>
    public static CharaChallengeData[] ChallengesOf(uint charaId) =>
        MngCharaData.FindCharaDetailData(charaId)?.chara_challenge_group_data?.chara_challenge_data ?? [];

    /// <summary>
    /// Other types get no button in their row, as there is no place to lead to.
    /// </summary>
    public static bool CanSelect(CHALLENGE_TYPE type) => type is CHALLENGE_TYPE.ATTACK_ENEMY or CHALLENGE_TYPE.COURSE_TOP;

    public void SetUI(uint charaId, CharacterBustupImage srcBustUp, Action? onComp)
    {
        // Set first, since the steps below read the character from here. onComp follows the list
        // alone and doesn't wait for the portrait.
        CharaId = charaId;
        Node.SetActive(true);
        SetOtherUI(srcBustUp);
        CreateScrollUI(onComp);
    }

    public void SetMaxCharaBustUp(CharacterBustupImage src) => m_MaxCharaBustUp.CopyCharaImage(src);

    protected override void OnWake()
    {
        m_TitleButton.OnBeginClick(() => OnEnableInput?.Invoke(false));
        m_TitleButton.OnClick(() => OnOpenCharaTitleDlg?.Invoke(CharaId));
    }

    protected override void OnDestroyed() => m_pictureLoad.Dispose();

    void SetOtherUI(CharacterBustupImage srcBustUp)
    {
        // The character must be known to MngCharaData; there is no fallback for a missing one.
        var chara = MngCharaData.FindAtCharaId(CharaId)!;
        SetCharacterIcon();
        m_CharaName.SetText(chara.CharaName);
        m_TitleBase.SetSpriteName(chara.TitleFrameName);
        m_TitleName.SetText(chara.TitleName);
        m_GroupName.SetText(CharaChallengeGroupMstTable.FindRow(chara.ChallegeGroupId)?.GroupName ?? "");
        m_MaxArea.SetActive(IsInLastGroup(CharaId));
        SetMaxCharaBustUp(srcBustUp);
    }

    void SetCharacterIcon()
    {
        Global.ResourcesUnload(immediately: false, null);
        // Hidden until the new texture is there, or the previous character's picture would stand
        // beside the new name.
        m_CharaImage.SetActive(false);
        m_pictureLoad.Disposable = TextureLoader.LoadCharaChallengeTexture(CharaId, texture =>
        {
            m_CharaImage.SetTexture(texture);
            m_CharaImage.SetActive(true);
        });
    }

    void CreateScrollUI(Action? onComp)
    {
        // Challenges without a master row are dropped before sorting, because Require is called
        // for every row that is shown.
        var challenges =
            SortChallengeList(ChallengesOf(CharaId).Where(static data => CharaChallengeMstTable.FindRow(data.challenge_id) != null));
        // The first is cleared only when all are.
        var hasTitleAhead = challenges is [{ is_clear_flag: not 0 }, ..];
        // With one challenge cleared and one open, the open one sorts first and the group's name
        // stays. An empty list doesn't match the pattern and keeps the name too.
        m_GroupName.SetActive(!hasTitleAhead);
        m_TitleAhead.SetActive(hasTitleAhead);
        // Has to be set before ClearAndCreate, which makes the rows. They index the sorted array
        // captured here, so its length is the one to pass.
        m_ScrollUI.mInitializedItem = row =>
        {
            var data = challenges[row.mIndex];
            var mst = CharaChallengeMstTable.Require(data.challenge_id);
            row.mValue.SetItem(data, mst, CanSelect(mst.ChallengeType), () =>
            {
                // Must precede OnTransition, which sets the index back for a course; the other way
                // round, it would stay set and the next Show could look for a search list.
                OnSetSelectedChallengeIdx?.Invoke(row.mIndex);
                OnTransition?.Invoke(data, mst);
            }, isEnabled => OnEnableInput?.Invoke(isEnabled));
        };
        m_ScrollUI.ClearAndCreate(challenges.Length, onComp);
    }
}
