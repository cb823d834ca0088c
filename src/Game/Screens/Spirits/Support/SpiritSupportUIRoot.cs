/*
 * Runs the screen of the support deck around one working deck, m_deck, which is replaced by a
 * choice in the list or by Rely. CreateSceneAdditive loads the scene or hands out the open one,
 * DoAwake takes the stored deck and connects the buttons, and DoLoadContent shows the top panel.
 * Changes reach the server through SendSupportCardData, which compares the working deck with the
 * stored one first. Leaving ends in Finish, which only calls the opener; the scene is unloaded
 * when DestroyScene is called.
 */
namespace Velda;

/// <summary>The ten places of the support deck and their totals, over the screen that opened it. The opener takes it away again.</summary>
public class SpiritSupportUIRoot : SceneBase
{
    /// <summary>
    /// The open screen, or null. DoAwake sets it; DestroyScene and DoOnDestroy clear it.
    /// </summary>
    static SpiritSupportUIRoot? ms_instance;

    [SceneField] SpiritPanel m_Top = null!;
    [SceneField] SpiritSupportList m_SpiritList = null!;
    [SceneField] SpiritSupportCard[] m_DeckCards = [];
    [SceneField] StatusCycle m_Status = new();
    [SceneField] UIButtonEvent m_BtnCorrect = null!;
    [SceneField] UIButtonEvent m_BtnRely = null!;
    [SceneField] BackButton m_BtnBack = null!;
    [SceneField] UISpriteNumber m_TotalAttack = null!;
    [SceneField] UISpriteNumber m_TotalDefence = null!;
    [SceneField] SpiritSupportRelyDialog m_RelyDialog = null!;
    [SceneField] SpiritSupportRelyCompleteDialog m_RelyCompleteDialog = null!;
    [SceneField] SpiritSupportCorrectDialog m_CorrectDialog = null!;

    /// <summary>As it shows, which the server may have yet to hear.</summary>
    CardDataWithMst?[] m_deck = [];
    Action? mOnFinished;

    /// <summary>
    /// Only the panel in front is to be hidden on leaving; the list counts as in front while its
    /// node is active.
    /// </summary>
    SpiritPanel Front => m_SpiritList.Node.ActiveSelf ? m_SpiritList : m_Top;

    /// <summary>A screen that is open already keeps its own end.</summary>
    public static void CreateSceneAdditive(Action<SpiritSupportUIRoot> onAwake, Action? onFinished)
    {
        if (ms_instance != null) onAwake(ms_instance);
        else SceneLoader.LoadOver(SceneName.SpiritSupport, () =>
        {
            // DoAwake has to set ms_instance before this callback runs. The end is stored before
            // onAwake, so the opener may already leave from there.
            ms_instance!.mOnFinished = onFinished;
            onAwake(ms_instance);
        });
    }

    public static void DestroyScene(Action? onComplete)
    {
        if (ms_instance == null) return;
        onComplete.Call();
        // Cleared before the unloading, so a new CreateSceneAdditive loads a fresh screen instead
        // of handing out the one that is going.
        ms_instance = null;
        LevelLoader.UnLoad(SceneName.SpiritSupport, null);
    }

    /// <summary>Leaves from wherever the player is.</summary>
    public static void OnBack()
    {
        if (ms_instance != null) ms_instance.Front.Hide(ms_instance.Finish);
    }

    protected override void DoAwake()
    {
        ms_instance = this;
        m_deck = SupportDeck.Stored;
        foreach (var (slot, view) in m_DeckCards.Index())
        {
            // The deck and the status are read when the place is tapped, not when it is bound.
            // This matters because m_deck is replaced by a new array with each change.
            view.OnSelect = () => m_Top.Hide(() => m_SpiritList.Show(ended => m_SpiritList.Open(m_deck, slot, m_Status.Type, ended), null));
            view.OnLongPress = () => DetailDialog.Open(m_deck[slot], canLock: true, new(OnCloseComplete: SetupView));
        }
        // Only OK brings the list's deck here. The back button goes to OnSpiritListClosed without
        // it, and what was marked in the list is dropped.
        m_SpiritList.OnDecide = deck =>
        {
            m_deck = deck;
            OnSpiritListClosed();
        };
        m_Status.Reset();
        m_Status.Bind(SetupView);
        m_BtnBack.OnClick(OnBackButton);
        m_BtnCorrect.OnClick(m_CorrectDialog.Open);
        m_BtnRely.OnClick(m_RelyDialog.Open);
        m_RelyDialog.OnRely = Rely;
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.CharaDeck_SpiritSupport);
        // Must be taken off again in DoOnDestroy, or the handler would go on running after the
        // screen is gone, and once more for each later opening.
        HomeBottomMenuButton.OnChangeEvent += OnFooterMenuButton;
        ShowTop(() => NavigationUI.PlayFirstNavi(FirstNaviKey.SupportSpiritDetail, null));
        onCompleted();
    }

    protected override void DoOnDestroy()
    {
        // After DestroyScene a new screen may have put itself here before this one is destroyed,
        // and its entry must not be wiped out.
        if (ReferenceEquals(ms_instance, this)) ms_instance = null;
        HomeBottomMenuButton.OnChangeEvent -= OnFooterMenuButton;
        DetailDialog.Destroy();
    }

    static void OnFooterMenuButton(Action goOn)
    {
        MngCardData.ProcessReadCardAll();
        goOn();
    }

    void ShowTop(Action? onShown) => m_Top.Show(ended =>
    {
        SetupView();
        ended();
    }, onShown);

    void SetupView()
    {
        foreach (var (slot, view) in m_DeckCards.Index()) view.Setup(m_deck[slot], m_Status.Type);
        var (attack, defense) = SupportDeck.TotalsOf(m_deck);
        m_TotalAttack.SetNumber(attack, isGrayout: false);
        m_TotalDefence.SetNumber(defense, isGrayout: false);
        var hasCards = m_deck.Any(static card => card != null);
        m_Status.Button.SetGrayoutInChildren(!hasCards, isColliderEnable: hasCards);
    }

    void OnBackButton()
    {
        if (Front == m_SpiritList) OnSpiritListClosed();
        else m_Top.Hide(Finish);
    }

    void Finish() => mOnFinished.Call();

    /// <summary>
    /// The list is hidden only when the sending has ended, and the top panel is shown after that,
    /// so its places are drawn from the current deck.
    /// </summary>
    void OnSpiritListClosed() => SendSupportCardData(() => m_SpiritList.Hide(() => ShowTop(null)));

    /// <summary>After a refusal the deck stays as it shows, and is sent again with the next change.</summary>
    void SendSupportCardData(Action? onEnded)
    {
        // Compared place by place: the same cards in another order count as a change. When nothing
        // differs, onEnded follows at once without a request.
        if (m_deck.SequenceEqual(SupportDeck.Stored))
        {
            onEnded.Call();
            return;
        }
        MngSupportCardData.Send(SupportDeck.ToRecords(m_deck), Dialog.Await(
            isSending => m_BtnBack.Enable = !isSending, SystemTextKey.SpiritSupport_Error_Text, onEnded, onEnded));
    }

    void Rely(RelyStatusType key, ICollection<WEAPON_TYPE> preferred)
    {
        var old = m_deck;
        m_deck = SupportDeck.Rely(MngCardData.ReleasedCharaCardList, key, preferred);
        if (m_deck.SequenceEqual(old))
        {
            // Sent even though filling changed nothing, because m_deck may still hold a change
            // that the server refused before.
            Dialog.Tell(LocalTextKey.Confirm.ToText(), SystemTextKey.SpiritSupport_Rely_NoChange.ToText(), () => SendSupportCardData(null));
            return;
        }
        SetupView();
        // The places behind the dialog already show the new deck, but it is sent only once the
        // dialog is closed.
        m_RelyCompleteDialog.Open(SupportDeck.TotalsOf(old), SupportDeck.TotalsOf(m_deck), () => SendSupportCardData(null));
    }
}
