/*
 * Shows one episode as a row and reports a tap on it together with the unlock state it was last
 * given. SetUI comes first and sets the texts and the lock; then either SetCharaTexture or
 * SetEnemyTexture sets the picture, and each of the two hides what the other shows. UpdateLock and
 * UnLock change the lock state later without a new fill.
 */
namespace Velda;

/// <summary>An episode of an event in a list: its title, whether it is locked, and who or what appears in it.</summary>
public class EventEpisodeEpisodeItem : ScrollItemBehaviour
{
    [SceneField] Label m_Title = null!;
    [SceneField] Label m_EpisodeNum = null!;
    [SceneField] Label m_CanUnLockNotice = null!;
    [SceneField] SpriteWidget m_NewIcon = null!;
    [SceneField] SpriteWidget m_EpisodeIcon = null!;
    [SceneField] SceneNode m_Lock = null!;
    [SceneField] PictureWidget m_EnemyTexture = null!;
    [SceneField] EpisodeCast m_Cast = null!;
    bool m_CanUnLock;

    public uint EpisodeId { get; set; }

    /// <summary>Told the episode, and whether it can be unlocked.</summary>
    public Action<uint, bool>? OnSelect { get; set; }

    UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    public void SetUI(EpisodeDetailDataWithMst data, bool canUnLock, bool canSelect)
    {
        EpisodeId = data.EpisodeId;
        m_Title.SetText(data.EpisodeName);
        m_EpisodeNum.SetText(SystemTextKey.Episode_Title);
        m_EpisodeIcon.SetAtlasSprite(data.BgAtlasName, data.BgSpriteName, snap: false, null);
        m_Lock.SetActive(data.IsLock);
        // The second argument decides whether a grey row still takes taps. A locked episode needs
        // them, since a tap is what leads to its unlock dialog.
        Button.SetGrayoutInChildren(data.IsLock, canSelect);
        HideNewIcon();
        UpdateLock(canUnLock);
    }

    public void UpdateLock(bool canUnLock)
    {
        m_CanUnLock = canUnLock;
        m_CanUnLockNotice.SetActive(canUnLock);
    }

    /// <summary>
    /// Goes through UpdateLock so that the stored flag falls along with the notice, and the next
    /// tap no longer reports an episode to unlock.
    /// </summary>
    public void UnLock()
    {
        UpdateLock(canUnLock: false);
        m_Lock.SetActive(false);
        Button.SetGrayoutInChildren(false);
    }

    public void SetCanUnLock() => m_CanUnLockNotice.SetActive(true);

    public void HideNewIcon() => m_NewIcon.SetActive(false);

    public void SetEnemyTexture(Texture? tex)
    {
        // An empty span switches off each portrait of the cast, so none is left from an earlier
        // fill.
        m_Cast.Show([]);
        m_EnemyTexture.SetTexture(tex);
        m_EnemyTexture.SetActive(tex != null);
    }

    public void SetCharaTexture(ReadOnlySpan<CharacterBustupImage> images)
    {
        m_EnemyTexture.SetActive(false);
        m_Cast.Show(images);
    }

    /// <summary>
    /// Registered once; the episode, the flag and OnSelect are read at the tap, so a refilled row
    /// reports what it shows then.
    /// </summary>
    protected override void OnWake() => Button.OnClick(() => OnSelect?.Invoke(EpisodeId, m_CanUnLock));
}
