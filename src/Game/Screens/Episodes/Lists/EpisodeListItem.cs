/*
 * Shows one episode as a row. UpdateUI stores the episode and then lets SetNum, ChangeBaseImage
 * and CheckLock draw their parts from it, while the bust-ups come separately through
 * SetCharaTexture. A click hands over the row itself, so that the listener can read ListItemData
 * and later call HideNewIcon.
 */
using Tab = Velda.UIEpisodeTab.TAB_TYPE;

namespace Velda;

/// <summary>An episode in a list of the library: its picture and name, and whether it is new or locked.</summary>
public class EpisodeListItem : ScrollItemBehaviour
{
    const string UsualAtlas = "Library", UsualPicture = "place_room";

    /// <summary>By the episode's route.</summary>
    static readonly string[] s_bases = ["episode_base_slayer_common", "episode_base_slayer_light", "episode_base_slayer_shadow"];

    [SceneField] UIButtonEvent mButton = null!;
    [SceneField] SpriteWidget mBaseImage = null!;
    [SceneField] Label mNumberLabel = null!;
    [SceneField] Label mNameLabel = null!;
    [SceneField] SpriteWidget mEpisodeImage = null!;
    [SceneField] SpriteWidget mNewIcon = null!;
    [SceneField] EpisodeCast m_Cast = null!;
    [SceneField] SpriteWidget mLockIcon = null!;
    [SceneField] Label mCanUnLockText = null!;
    [SceneField] Label mQuestionText = null!;

    public Action<EpisodeListItem>? OnSelect { get; set; }

    public EpisodeDetailDataWithMst ListItemData { get; private set; } = null!;

    /// <param name="place">In the list, from 1: the number of a main episode.</param>
    public void UpdateUI(EpisodeDetailDataWithMst episode, Tab tab, int place)
    {
        // Has to come first, since the three helpers called below read the episode from here and
        // not from a parameter.
        ListItemData = episode;
        mNewIcon.SetActive(episode.IsNew);
        var (atlas, picture) = episode.BgSpriteName == "" ? (UsualAtlas, UsualPicture) : (episode.BgAtlasName, episode.BgSpriteName);
        mEpisodeImage.SetAtlasSprite(atlas, picture, snap: false, null);
        mNameLabel.SetText(episode.EpisodeName);
        SetNum(tab, place);
        ChangeBaseImage();
        CheckLock(tab);
    }

    public void SetCharaTexture(ReadOnlySpan<CharacterBustupImage> images) => m_Cast.Show(images);

    public void HideNewIcon() => mNewIcon.SetActive(false);

    protected override void OnWake() => mButton.OnClick(() => OnSelect?.Invoke(this));

    /// <summary>
    /// False as well when EpisodeKey.Of finds no key for the episode.
    /// </summary>
    static bool CanUnLockEpisode(uint episodeId) => EpisodeKey.Of(episodeId) is { IsHeld: true };

    void SetNum(Tab tab, int place)
    {
        // The main episode in the third row gets 3, whatever its SubCategoryId; other types show
        // their SubCategoryId. The number appears only under PROFILE, which is also what
        // EpisodeList.Tab starts with, so lists that leave Tab alone are numbered.
        var number = ListItemData.EpisodeType == EPISODE_TYPE.MAIN ? (uint)place : ListItemData.SubCategoryId;
        if (tab == Tab.PROFILE) mNumberLabel.SetText(SystemTextKey.Episode_Title_Num, number);
        else mNumberLabel.SetText(SystemTextKey.Episode_Title);
    }

    /// <summary>
    /// SubTypeId is the index into s_bases: 2 gives the shadow base, and a value past the end, such
    /// as 3, falls back to the common one.
    /// </summary>
    void ChangeBaseImage() => mBaseImage.SetSpriteName(s_bases.ElementAtOrDefault((int)ListItemData.SubTypeId) ?? s_bases[0]);

    void CheckLock(Tab tab)
    {
        var isLocked = ListItemData.IsLock;
        // A locked row is grey on every tab. PRIVATE adds the lock icon, and the unlock hint if
        // the key is held; SPECIAL puts the question text in place of the name.
        var (isForSale, isSecret) = (isLocked && tab == Tab.PRIVATE, isLocked && tab == Tab.SPECIAL);
        mButton.SetGrayoutInChildren(isLocked);
        mNameLabel.SetActive(!isSecret);
        mQuestionText.SetActive(isSecret);
        mLockIcon.SetActive(isForSale);
        mCanUnLockText.SetActive(isForSale && CanUnLockEpisode(ListItemData.EpisodeId));
    }
}
