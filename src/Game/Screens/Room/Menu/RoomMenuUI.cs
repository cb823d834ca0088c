/*
 * Gathers the parts around the slayer in the room and makes them come and go together. Show
 * prepares the marks, the condition and the talk for the current slayer, then plays every part at
 * once and starts the talk when all have ended. Hide first lets the favourite button report its
 * change, then plays the parts out and switches the node off. Taps on the items are passed on
 * through OnSelectMenuItem.
 */
namespace Velda;

/// <summary>What stands around the slayer in the room: the items, the balloon, the favourite switch, and how they are.</summary>
public class RoomMenuUI : SceneComponent
{
    [SceneField] RoomMenuItem[] m_RoomMenuItems = [];
    [SceneField] RoomMenuItem_Touchskinship m_TouchItem = null!;
    [SceneField] CharaSerifUI m_SerifWindow = null!;
    [SceneField] SlayerSwitchFavoriteButton m_SwitchFavoriteBtn = null!;
    [SceneField] SlayerSelectBadCondition m_ConditionUI = null!;
    [SceneField] MenuTween[] m_MenuTween = [];
    [SceneField] SceneNode m_VoiceNewIcon = null!;
    [SceneField] SceneNode m_AlbumNewIcon = null!;
    [SceneField] SceneNode m_ProfileNewIcon = null!;

    public Action<MenuID>? OnSelectMenuItem { get; set; }

    /// <summary>The next touch game has to be paid for.</summary>
    public bool IsLockSkinship => m_TouchItem.IsLock;

    public UIButtonEvent? GetButtonForTutorial(MenuID id) => Array.Find(m_RoomMenuItems, item => item.MenuID == id)?.Button;

    public void Show(SlayerRoomPuppet2D model, Action onComp)
    {
        var charaId = SlayerRoomDataManager.CurrentCharaID;
        Node.SetActive(true);
        ShowNewMarks(charaId);
        m_ConditionUI.Setup(charaId);
        m_SerifWindow.Setup(charaId, SCENE_TYPE.SLAYER_ROOM, model.Controller, model.IsUnwell);

        // In the tutorial only the guide speaks.
        var speaks = MngTutorialData.IsEnd;
        m_SerifWindow.SetActive(speaks);
        var parts = new MultiTask
        {
            m_RoomMenuItems.SelectTask(static item => item.Show), m_MenuTween.SelectTask(static tween => tween.Show)
        };
        parts.Add(m_ConditionUI.Show);
        if (speaks) parts.Add(m_SerifWindow.Show);
        parts.Play(() =>
        {
            // Waits for all the parts, since the talk belongs in a window that has finished
            // opening.
            if (speaks) m_SerifWindow.Play(resetSerifIndex: false, isPlayVoice: true);
            onComp();
        });
    }

    public void Hide(Action onComp)
    {
        // HideRoom calls this at each transition, often with the menu already gone, and its
        // MultiTask still waits for onComp.
        if (!IsRunning)
        {
            onComp();
            return;
        }
        var parts = new MultiTask
        {
            m_RoomMenuItems.SelectTask(static item => item.Hide), m_MenuTween.SelectTask(static tween => tween.Hide)
        };
        parts.Add(m_ConditionUI.Hide);
        // In the tutorial Show left the window inactive, so it has no hiding to wait for.
        if (m_SerifWindow.IsRunning) parts.Add(m_SerifWindow.Hide);
        // A changed favourite holds up the hiding until the server answers. The node goes off
        // last, or the parts would lose their closing motion.
        new SingleTask { SendSwitchFavorite, parts.Play, () => Node.SetActive(false) }.Play(onComp);
    }

    public void SendSwitchFavorite(Action onComp) => m_SwitchFavoriteBtn.SendSwitchFavorite(onComp);

    protected override void OnWake()
    {
        // The handler is looked up at the tap, so it may be set after this has run.
        foreach (var item in m_RoomMenuItems) item.Button.OnClick(() => OnSelectMenuItem.Call(item.MenuID));
    }

    void ShowNewMarks(uint charaId)
    {
        // A blank record stands in for a slayer without details.
        var details = MngCharaData.FindCharaDetailData(charaId) ?? new CharaDetailData();
        m_VoiceNewIcon.SetActive(NewVoiceMarks.HasAny(charaId));
        m_ProfileNewIcon.SetActive(details.chara_profile_data.Any(ProfileEntry.IsUnseen));
        m_AlbumNewIcon.SetActive(details.card_album_data.Any(static page => page.is_read_flag == 0));
    }
}
