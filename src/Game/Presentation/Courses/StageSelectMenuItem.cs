/*
 * Draws the parts common to list entries and runs their opening animation. Subclasses supply
 * EntryId and call ShowPictures and ShowStatus while filling themselves. For an entry that is to
 * appear, WaitOpenAnimation holds it in its waiting pose and PlayOpenAnimation reveals it; the two
 * belong together, since the first switches the menu tween off and the second switches it on
 * again.
 */
namespace Velda;

/// <summary>What the entries of races and of courses share: pictures, marks, and the way in which a new one appears.</summary>
public abstract class StageSelectMenuItem : ScrollItemBehaviour
{
    [SceneField] SpriteWidget m_Image = null!;
    [SceneField] SpriteWidget m_EnemyImage = null!;
    [SceneField] SceneNode m_StatusIconNew = null!;
    [SceneField] SpriteWidget m_StatusIconSprite = null!;
    [SceneField] ScroungeIcon m_ScroungeIcon = null!;
    [SceneField] AnimatorHandler m_Animation = null!;
    [SceneField] Transform m_EffectAnchor = null!;

    readonly OnDemand<AnimatorHandler> m_OpenEffect = new("UI/Scenens/StageSelect/Effect/ef_stage_00/ef_stage_00.blueprint");

    [SceneField] public UIButtonEvent Button { get; private set; } = null!;

    /// <summary>Of the race or the course.</summary>
    public abstract uint EntryId { get; }

    public QUEST_STATUS QuestStatus { get; private set; }

    public Action? RequestOpenCharaRequestDialog { get => m_ScroungeIcon.OnClick; set => m_ScroungeIcon.OnClick = value; }

    /// <summary>
    /// Only fetches the effect, without playing it, so that the caller can wait for it before
    /// PlayOpenAnimation needs it.
    /// </summary>
    public void PrepareOpenAnimation(Action onComplete) => m_OpenEffect.Get(m_EffectAnchor, _ => onComplete());

    /// <summary>Out of sight, and no part of the menu's own motion.</summary>
    public void WaitOpenAnimation(Action onComplete)
    {
        EnableMenuTween(false);
        m_Animation.Play("Wait", onComplete);
    }

    /// <summary>
    /// Each step that takes ended holds up the next until it calls it: first the entry's own
    /// animation, then the effect, and last the tween, which would otherwise move the entry during
    /// its production.
    /// </summary>
    public void PlayOpenAnimation(Action onComplete) => new SingleTask
    {
        ended => m_Animation.Play("Open", ended),
        ended => m_OpenEffect.Get(m_EffectAnchor, effect => effect.Play("Play", ended)),
        () => EnableMenuTween(true),
    }.Play(onComplete);

    protected void ShowStatus(QUEST_STATUS status, IEnumerable<CharaRequestDataWithMst> wishes)
    {
        QuestStatus = status;
        m_StatusIconNew.SetActive(status == QUEST_STATUS.NEW_RACE);
        m_StatusIconSprite.SetActive(status.IsClear());
        m_StatusIconSprite.SetSpriteNameAndSnap(status == QUEST_STATUS.ALL_COMPLETE ? "quest_icon_complete" : "quest_icon_clear");
        m_ScroungeIcon.Init(wishes);
    }

    /// <summary>Where an entry names no picture of its own, the course's scenery and its last enemy stand in.</summary>
    protected void ShowPictures(CourseDataWithMst? course, (string Atlas, string Sprite) own, (string Atlas, string Sprite) symbol)
    {
        // A picture counts as named only with both atlas and sprite, so one that has just one of
        // them is replaced as well.
        if (!IsNamed(own) && course != null && RaceBackgroundMstTable.FindRow(course.Mst.BackgroundId) is { } scenery)
            own = (scenery.ThumbAtlasName, scenery.ThumbSpriteName);
        // Searches from the last enemy backwards for one with a full picture. If none has one, the
        // result is a pair of nulls, which IsNamed rejects below.
        if (!IsNamed(symbol) && course != null)
            symbol = course.EnemyList.Select(static enemy => (enemy.ThumbAtlasName, enemy.ThumbSpriteName)).LastOrDefault(IsNamed);
        if (IsNamed(own)) m_Image.SetAtlasSprite(own.Atlas, own.Sprite, snap: false, null);
        // Hidden until the new sprite has been set, so that a reused entry doesn't show the former
        // enemy meanwhile; without a symbol it stays hidden.
        m_EnemyImage.SetActive(false);
        if (IsNamed(symbol)) m_EnemyImage.SetAtlasSprite(symbol.Atlas, symbol.Sprite, snap: false, () => m_EnemyImage.SetActive(true));
    }

    static bool IsNamed((string Atlas, string Sprite) picture) => picture is ({ Length: > 0 }, { Length: > 0 });

    void EnableMenuTween(bool isEnabled)
    {
        if (GetComponent<MenuTween>() is { } tween) tween.Enabled = isEnabled;
    }
}
