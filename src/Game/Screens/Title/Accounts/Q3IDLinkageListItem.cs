/*
 * Fills one row or panel from a game account whenever UserData is set, and hides its node when
 * that is null. Q3IDLinkageListUI uses its rows again for other accounts, so a row may be filled
 * many times; it also sets OnPush to learn of a tap, and IsSelected to move the frame.
 */
namespace Velda;

/// <summary>Shows a game account: whose it is, how far it got, and when it was last played.</summary>
public class Q3IDLinkageListItem : ScrollItemBehaviour
{
    [SceneField] SpriteWidget m_FaceIcon = null!;
    [SceneField] Label m_NameLabel = null!;
    [SceneField] Label m_RankLabel = null!;
    [SceneField] Label m_LastTimeLabel = null!;
    [SceneField] Label m_CommentLabel = null!;
    [SceneField] SceneNode? m_SelectFrame;
    /// <summary>
    /// Disposes the previous icon load when the next is assigned, so a row keeps hold of one load
    /// at a time.
    /// </summary>
    readonly SerialDisposable m_IconLoad = new();
    GDKeySelectUserData? m_UserData;

    public Action<Q3IDLinkageListItem>? OnPush { get; set; }

    public GDKeySelectUserData? UserData
    {
        get => m_UserData;
        set
        {
            m_UserData = value;
            UpdateData();
        }
    }

    public bool IsSelected { set => m_SelectFrame?.SetActive(value); }

    protected override void OnWake()
    {
        GetComponent<UIButtonEvent>().OnClick(() => OnPush.Call(this));
        // What players typed is no markup.
        m_NameLabel.UsesMarkup = m_CommentLabel.UsesMarkup = false;
    }

    void UpdateData()
    {
        Node.SetActive(m_UserData != null);
        if (m_UserData is not { } data) return;
        // Needs the icon table in memory, which is why AccountDeletion and AccountLinkage call
        // LoadIcons before they open their dialogs.
        if (PlayerIconMstTable.Instance.TryGetValue(data.icon, out var icon))
            m_IconLoad.Disposable = m_FaceIcon.SetAtlasSprite(icon.IconAtlasName, icon.IconSpriteName, snap: false, null);
        // Turns Unix seconds into the device's own time zone.
        var time = DateTimeOffset.FromUnixTimeSeconds(data.lastTime).LocalDateTime;
        m_NameLabel.SetText(data.name);
        m_RankLabel.SetText(data.rank);
        m_LastTimeLabel.SetText(LocalTextKey.TimeFormat_Dates.ToText($"{time.Year}", time.Month, time.Day)
            + " " + LocalTextKey.TimeFormat_Times.ToText(time.Hour, time.Minute));
        m_CommentLabel.SetText(data.comment);
    }

    protected override void OnDestroyed()
    {
        m_IconLoad.Dispose();
        OnPush = null;
    }
}
