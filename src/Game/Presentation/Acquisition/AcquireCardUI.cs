using Velda.Judgment;

namespace Velda;

/// <summary>Presents a spirit card that the player was given, over the whole screen.</summary>
public class AcquireCardUI : CachableSceneComponent
{
    public const string ASSET_PATH = "UI/AcquireUI/AcquireCardUI/AcquireCardUI.blueprint";


    static readonly Overlay<AcquireCardUI> s_overlay = new(ASSET_PATH);

    [SceneField] SimpleAnimator mAnimator = null!;
    [SceneField] CardInfo mCardInfoUI = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;

    /// <summary>Called once, when the player has closed it.</summary>
    public Action? OnEnded { get; set; }

    /// <summary>Calls back when the presentation is there; at once when it was loaded before.</summary>
    public static void CreateInstance(Action? onCompleted) => s_overlay.Create(onCompleted);

    public static void SetUI(uint cardId, Action? onEnded) => SetUI(new CardDataWithMst(cardId), onEnded);

    public static void SetUI(CardMst cardMst, Action? onEnded) => SetUI(new CardDataWithMst(cardMst), onEnded);

    public static void SetUI(CardDataWithMst cardData, Action? onEnded) => s_overlay.Use(overlay =>
    {
        overlay.OnEnded = onEnded;
        overlay.SetCardUI(cardData);
    }, onEnded);

    public static void SetTutorialUI(Action? onEnded) => SetUI(CardGrowth.TutorialCardOf(MngUserData.GetPlayerData.user_id), onEnded);

    /// <summary>The ceremony begins when the card is there to be seen.</summary>
    public void SetCardUI(CardDataWithMst cardData)
    {
        LoadingManager.ActiveSmall();
        mCardInfoUI.SetUI(cardData, () =>
        {
            LoadingManager.DeactiveSmall();
            Node.SetActive(true);
            mAnimator.PlayStop(onCompleted: null);
        });
    }

    protected override void OnWake() => mCloseButton.OnClick(Close);

    protected override void OnEnabled() => AndroidBackKey.Instance.PushBackButtonEvent(PressClose);

    protected override void OnDisabled()
    {
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(PressClose);
    }

    protected override void OnDestroyed() => OnEnded = null;

    void PressClose()
    {
        if (!LoadingManager.IsLoading) mCloseButton.ForceOnClickWithoutAnimation();
    }

    void Close()
    {
        Node.SetActive(false);
        var ended = OnEnded;
        OnEnded = null;
        ended.Call();
    }
}
