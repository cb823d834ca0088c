/*
 * Runs the detail of one slayer as a loaded scene. LoadScene and LoadLevelAddtive first put the
 * id, the mode and the ending callback into static fields, because no instance exists until the
 * scene has loaded. DoAwake then wires the buttons, and DoLoadContent fills the screen and shows
 * it. SetUI is the one way to fill it, and runs again after a change of character or the return
 * from another screen. The way out is Hide and then DestroyScene, which puts header and footer
 * back and calls the ending callback.
 */
namespace Velda;

/// <summary>One slayer: name, values, card, equipment and the moving figure. It is a screen of its own, or lies over another.</summary>
public partial class CharaDetailScene : SceneBase
{
    const float ARMAT_SCALE = 0.08f;

    /// <summary>
    /// Set in DoAwake and cleared in DoOnDestroy. While it is set, Prepare turns down a further
    /// opening.
    /// </summary>
    static CharaDetailScene? mInstance;
    static bool mIsAddScene;
    static uint mCharaId;
    static Action? mOnEnded;

    [SceneField] PictureWidget mPageTitleTexture = null!;
    [SceneField] ArmatRootUI mArmatRootUI = null!;

    /// <summary>Takes all touches while a character is on the way.</summary>
    [SceneField] SceneNode mTouchGuard = null!;
    [SceneField] BackButton mBackButton = null!;
    [SceneField] UIButtonEvent mFriendshipButton = null!;
    [SceneField] UIButtonEvent mArmatButton = null!;
    [SceneField] UIButtonEvent mSpiritEquipButton = null!;
    [SceneField] UIButtonEvent mEquipButton = null!;
    [SceneField] UIButtonEvent mCostumeButton = null!;
    [SceneField] UIButtonEvent mCharaChangeButton = null!;
    [SceneField] CharaDetailUI mCharaDetailUI = null!;
    [SceneField] CharaSelectDialog mCharaSelectDialog = null!;
    [SceneField] FriendshipDialog mFriendshipDialog = null!;
    [SceneField] MenuTweenManager mMenuTweenManager = null!;

    /// <summary>How header and footer were found, and are left.</summary>
    (bool All, bool Header, bool Footer) m_bars;

    /// <summary>
    /// Looked up at each use, so it follows mCharaId and the stored data. The id must belong to a
    /// character that MngCharaData knows.
    /// </summary>
    static CharaDataWithMst Chara => MngCharaData.FindAtCharaId(mCharaId)!;

    /// <param name="onEnded">Leads to the next screen.</param>
    public static void LoadScene(uint charaId, Action? onEnded, Action? onLoaded)
    {
        // When Prepare refuses, the caller still gets its onLoaded at once, but charaId and
        // onEnded are dropped.
        if (Prepare(charaId, isAddScene: false, onEnded)) SceneLoader.LoadScene(SceneName.CharaDetailScene, onLoaded);
        else onLoaded.Call();
    }

    /// <param name="onLoaded">The screen below hides itself and its camera here.</param>
    public static void LoadLevelAddtive(uint charaId, Action? onEnded, Action? onLoaded)
    {
        if (Prepare(charaId, isAddScene: true, onEnded)) SceneLoader.LoadOver(SceneName.CharaDetailScene, () => onLoaded.Call());
        else onLoaded.Call();
    }

    /// <summary>For looking at the scene without an opener.</summary>
    public static void SetDummyCharaId()
    {
        if (mCharaId == 0) mCharaId = CharaMstTable.Instance.First().CharaId;
    }

    public static void OnBack()
    {
        if (mInstance != null) mInstance.Hide(DestroyScene);
    }

    public static void DestroyScene()
    {
        if (mInstance == null) return;
        // Copied first, because the callback may lead on to DoOnDestroy, which resets the static
        // fields.
        var (bars, isAddScene, ended) = (mInstance.m_bars, mIsAddScene, mOnEnded);
        HeaderFooterManager.Instance.SetActive(bars.All, bars.Header, bars.Footer);
        // Cleared before the call, so that a second DestroyScene doesn't run the same callback
        // again.
        mOnEnded = null;
        ended.Call();
        // Only a scene that lies over another is unloaded here; otherwise leaving it is up to the
        // callback.
        if (isAddScene) LevelLoader.UnLoad(SceneName.CharaDetailScene, null);
    }

    protected override void DoAwake()
    {
        mInstance = this;
        mMenuTweenManager.WaitToShow();
        mBackButton.OnClick(OnBack);
        mArmatButton.OnClick(mArmatRootUI.PlayRandomMotion);
        mSpiritEquipButton.OnClick(() => UnlessAway(SystemTextKey.CharaDetail_ExpeditionBlock_Dialog_Message_Spirit, OpenSpiritEquip));
        mEquipButton.OnClick(() => UnlessAway(SystemTextKey.CharaDetail_ExpeditionBlock_Dialog_Message_Equip, OpenEquipChange));
        mCostumeButton.OnClick(OnOpenCharaCostumeDlg);
        mFriendshipButton.OnClick(() => mFriendshipDialog.Open(Chara.FrinedShipDatas));
        mCharaChangeButton.OnClick(() => mCharaSelectDialog.Open(CharaScrollItemUI.TYPE.Status));
        mCharaSelectDialog.OnSelect = OnCharaChange;
        mCostumeDialog.FigureButton.OnClick(mArmatRootUI.PlayRandomMotion);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        var bars = HeaderFooterManager.Instance;
        // Must be read before the bars are switched on in the next step, or DestroyScene would
        // restore that state and not the one found.
        m_bars = (bars.IsActive, bars.IsHeaderActive, bars.IsFootetrActive);
        bars.SetActive(true);
        bars.SetPageTitle(PageTitleKey.None);
        SetUI(() =>
        {
            if (!mIsAddScene) SceneLoader.LoadEndScene();
            Show(PlayTutorial);
            onCompleted();
        });
    }

    protected override void DoOnDestroy()
    {
        DetailDialog.Destroy();
        (mInstance, mIsAddScene, mOnEnded) = (null, false, null);
    }

    /// <summary>False while there is such a screen: that one stays as it is.</summary>
    static bool Prepare(uint charaId, bool isAddScene, Action? onEnded)
    {
        if (mInstance != null) return false;
        (mCharaId, mIsAddScene, mOnEnded) = (charaId, isAddScene, onEnded);
        return true;
    }

    /// <summary>
    /// Asks at the click and not when the button is wired, since the character may have changed by
    /// then.
    /// </summary>
    static void UnlessAway(SystemTextKey refusal, Action change)
    {
        if (!Chara.IsExpedition) change();
        else Dialog.Tell(SystemTextKey.CharaDetail_ExpeditionBlock_Dialog_Title.ToText(), refusal.ToText(Chara.CharaName));
    }

    void SetUI(Action onCompleted)
    {
        mTouchGuard.SetActive(true);
        mSpiritEquipButton.SetGrayoutInChildren(Chara.IsExpedition);
        mEquipButton.SetGrayoutInChildren(Chara.IsExpedition);
        mCostumeButton.SetActive(Costumes.Length > 0);
        // The guard falls when all three tasks have reported their end, so a task that never calls
        // its callback would leave the screen locked.
        new MultiTask { SetPageTitle, SetupArmat, ended => mCharaDetailUI.SetUI(Chara, ended) }.Play(() =>
        {
            mTouchGuard.SetActive(false);
            onCompleted();
        });
    }

    void SetPageTitle(Action ended) => TextureLoader.LoadDetailNameTexture(mCharaId, texture =>
    {
        mPageTitleTexture.SetTexture(texture);
        ended();
    }).AddTo(this);

    /// <summary>The figure is seen when it is dressed.</summary>
    void SetupArmat(Action ended)
    {
        var stand = mArmatRootUI.GetParent().Transform;
        // UnitZ is (0, 0, 1), which leaves the stand without width or height while the old figure
        // goes and the new one loads. It gets its real scale once the new one is created.
        stand.LocalScale = Vector3.UnitZ;
        mArmatRootUI.Destroy();
        mArmatRootUI.Load(mCharaId, () => mArmatRootUI.Create(() =>
        {
            stand.LocalScale = new Vector3(ARMAT_SCALE, ARMAT_SCALE, 1f);
            ended();
        }));
    }

    /// <summary>
    /// The equipment effects start after the menu has come in, and Hide stops them before it moves
    /// out.
    /// </summary>
    void Show(Action? onShown) => mMenuTweenManager.ShowUndisturbed(() =>
    {
        mCharaDetailUI.SetActiveEffect(true);
        onShown.Call();
    });

    void Hide(Action onHidden)
    {
        mCharaDetailUI.SetActiveEffect(false);
        mMenuTweenManager.HideUndisturbed(onHidden);
    }

    void PlayTutorial()
    {
        if (MngTutorialData.TutorialId == TUTORIAL_ID.CARD_UPDATE)
            NavigationUI.Begin(mSpiritEquipButton, static () => NavigationUI.SkipEnd(), NaviTextKey.CharaDeck0002);
    }

    void OnCharaChange(uint charaId)
    {
        if (charaId == mCharaId) return;
        // Can change before the hiding ends, because SetUI reads the id only afterwards. The guard
        // goes up here already, since SetUI would raise it only when the hiding is over.
        mCharaId = charaId;
        mTouchGuard.SetActive(true);
        Hide(() => SetUI(() => Show(null)));
    }
}
