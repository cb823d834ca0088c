/*
 * Keeps the favourite state of the current slayer while the menu is open and reports it to the
 * server only if it ends up different. OnEnabled loads the state, a tap flips it on screen alone,
 * and SendSwitchFavorite sends it when RoomMenuUI hides, the touch game starts or
 * HomeBottomMenuButton raises its change event.
 */
namespace Velda;

/// <summary>Makes the room's slayer a favourite, or no longer one. The server hears of it once, when the menu is left.</summary>
public class SlayerSwitchFavoriteButton : SceneComponent
{
    [SceneField] UIButtonEvent m_onTouched = null!;
    [SceneField] SpriteWidget m_uiButtonSpr = null!;
    [SceneField] string m_notFavoriteSpriteName = "";
    [SceneField] string m_isFavoriteSpriteName = "";

    uint m_charaId;
    /// <summary>
    /// The first is what the button shows, the second what the server is taken to know. Tapping
    /// twice makes them equal again, and nothing is sent.
    /// </summary>
    bool m_isFavorite, m_isFavoritePrev;

    public void SwitchFavorite() => Show(!m_isFavorite);

    public void SendSwitchFavorite(Action onComp)
    {
        if (m_isFavorite == m_isFavoritePrev)
        {
            onComp();
            return;
        }
        // Set before the answer comes, so a second call in the meantime sends nothing twice.
        m_isFavoritePrev = m_isFavorite;
        Protocol.ClientProtocol
            .Recv_update_favorite_chara_r_completed_once(_ => onComp())
            .send_update_favorite_chara([new FavoriteCharaData(m_charaId, (byte)(m_isFavorite ? 1 : 0))]);
    }

    protected override void OnWake() => m_onTouched.OnClick(() =>
    {
        OpenNaviDialog();
        SwitchFavorite();
    });

    protected override void OnEnabled()
    {
        m_charaId = SlayerRoomDataManager.CurrentCharaID;
        // A slayer that isn't found gives null here and counts as no favourite.
        m_isFavoritePrev = MngCharaData.FindAtCharaId(m_charaId)?.Favorite == 1;
        Show(m_isFavoritePrev);
        HomeBottomMenuButton.OnChangeEvent += SendSwitchFavorite;
    }

    protected override void OnDisabled() => HomeBottomMenuButton.OnChangeEvent -= SendSwitchFavorite;

    void Show(bool isFavorite) =>
        (m_isFavorite, m_uiButtonSpr.SpriteName) = (isFavorite, isFavorite ? m_isFavoriteSpriteName : m_notFavoriteSpriteName);

    /// <summary>The first time only.</summary>
    static void OpenNaviDialog()
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        if (options.m_IsPushFavoriteBtn) return;

        Dialog.CreateTipsDialog(SystemTextKey.SlayerRoom_FirstFavoriteOn.ToText(), null, isFade: true)?.Open();
        options.m_IsPushFavoriteBtn = true;
        options.Save();
    }
}
