/*
 * Ties the icon list, the picture, the condition panel and the buttons together around
 * SelectedCharaId. Setup comes first and makes the icons; Show then runs its steps in order, and
 * its ResetUI lets the list choose a slayer, who arrives in OnSelectCharaIcon just as after a tap.
 * From there picture and logo are loaded, and Describe fills in the rest. Two fields guard the
 * flow: mIsLoading refuses choices until Describe has run, and mStatus lets Show start only from
 * HIDE and Hide only from SHOW.
 */
namespace Velda;

/// <summary>Lets the player choose a slayer: icons to scroll through, the chosen one at full height, and a button to decide.</summary>
public class SlayerSelectMain : SceneComponent
{
    public enum MODE
    {
        SlayerSelect = 0,
        SlayerIntroduction = 1,
        VsGrandBoss = 2,
        TowerEvent = 3,
    }

    /// <summary>
    /// Runs in a circle from HIDE back to HIDE. During SHOWING and HIDING, a call of Show or Hide
    /// does nothing but call back.
    /// </summary>
    enum MenuStatus
    {
        HIDE,
        SHOWING,
        SHOW,
        HIDING,
    }

    [SceneField] Label mRank = null!;
    [SceneField] Label mCharaName = null!;
    [SceneField] SpriteWidget mWeaponIcon = null!;
    [SceneField] CharacterImage mCharaImage = null!;
    [SceneField] UIButtonEvent mDecideButton = null!;
    [SceneField] UIButtonEvent mStatusButton = null!;
    [SceneField] SceneNode mNameAndRankObj = null!;
    [SceneField] Transform mNameObjectsRoot = null!;
    [SceneField] PictureWidget mLogoTexture = null!;
    [SceneField] float mLogoDispSpaceOffsetY = -150f;

    /// <summary>The room's own background, which gives way to the film behind the menus.</summary>
    [SceneField] SceneNode? mBgTexObj;
    [SceneField] SlayerSelectCharaIconList mCharaIconList = null!;
    [SceneField] SlayerSelectBadCondition mBadConditionUI = null!;
    [SceneField] AdjustSlayerPosSetting mAjustPosSetting = null!;
    [SceneField] MenuTween[] mMenuTween = [];
    [SceneField] SceneNode mAloneNotice = null!;
    MODE mMode;
    MenuStatus mStatus;
    /// <summary>
    /// True from a choice until Describe ends it; also tells OnDestroyed whether the loading mark
    /// is still up.
    /// </summary>
    bool mIsLoading;
    Action<uint>? mOnDecide, mOnSelectChara;

    /// <summary>0 for nobody.</summary>
    public uint SelectedCharaId { get; set; }
    public Action? OnSelectStatusButton { get; set; }

    /// <summary>Makes the icons; nobody is chosen yet.</summary>
    /// <param name="onSelect">Told of every choice at once, before its picture is there.</param>
    public void Setup(MODE mode, Action<uint>? onDecide, Action<uint>? onSelect, Action? onComp)
    {
        (mMode, mOnDecide, mOnSelectChara) = (mode, onDecide, onSelect);
        Node.SetActive(true);
        // Panel, name and picture stay hidden until Describe has a slayer to show.
        mBadConditionUI.End(null);
        mNameAndRankObj.SetActive(false);
        mCharaImage.Node.SetActive(false);
        mDecideButton.UILabel.SetText(mode switch
        {
            MODE.SlayerSelect => SystemTextKey.SlayerSelect_DecideButton_Room,
            MODE.SlayerIntroduction => SystemTextKey.SlayerSelect_DecideButton_Introduction,
            _ => SystemTextKey.SlayerSelect_DecideButton_Normal,
        });
        mStatusButton.SetActive(mode is MODE.SlayerSelect or MODE.SlayerIntroduction);
        mAloneNotice.SetActive(mode == MODE.VsGrandBoss);
        if (mDecideButton.GetComponent<BackButton>() is { } back) back.SetTutorialEnable(mode == MODE.SlayerIntroduction);
        mCharaIconList.Setup(CharaList(), OnSelectCharaIcon, mode == MODE.VsGrandBoss, onComp);
    }

    /// <summary>Brings the icons up to date, and makes the first choice.</summary>
    public void ResetUI()
    {
        // The choice may come at once, or only when new icons are made, or not at all; the next
        // call grays the buttons as long as nobody is chosen.
        mCharaIconList.ResetUI(CharaList());
        EnableButtons();
    }

    /// <summary>Fades the screen in too.</summary>
    /// <param name="isCompFade">The parts are there at once, without their motions.</param>
    public void Show(Action? onCompFade, bool isCompFade)
    {
        if (mStatus != MenuStatus.HIDE)
        {
            // The callback runs even when there is nothing to show, so a caller that waits for it
            // goes on.
            onCompFade.Call();
            return;
        }
        mStatus = MenuStatus.SHOWING;
        Node.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.SlayerRoom_Slayer);
        ShowRoom(false);
        // Puts the parts in place, or ready for their motion, before FadeIn uncovers them.
        foreach (var tween in mMenuTween)
            if (isCompFade) tween.ShowImmediately();
            else tween.WaitToShow();
        // Each step starts when the one before has ended. ResetUI stands before FadeIn, so the
        // first choice is normally under way when the screen appears, though its picture may still
        // be loading. The panel's motion isn't waited for. With isCompFade the list of motions is
        // empty, and SHOW follows without them.
        new SingleTask
        {
            BgMovie.Play,
            RoutineUtils.CallWaitForOneFrame,
            ResetUI,
            static ended => FadeManager.FadeIn(ended),
            mBadConditionUI.Show,
            ended => MultiTask.Play(isCompFade ? [] : mMenuTween.SelectTask(static tween => tween.Show), ended),
            () => mStatus = MenuStatus.SHOW,
        }.Play(onCompFade);
    }

    public void Hide(Action? onCompFade)
    {
        if (mStatus != MenuStatus.SHOW)
        {
            onCompFade.Call();
            return;
        }
        (SelectedCharaId, mStatus) = (0, MenuStatus.HIDING);
        mBadConditionUI.Hide();
        // Background, node and film change only after the motions, which would otherwise be cut
        // off.
        MultiTask.Play(mMenuTween.SelectTask(static tween => tween.Hide), () =>
        {
            ShowRoom(true);
            Node.SetActive(false);
            BgMovie.SetActive(false);
            // Set before the callback, so that the callback can call Show again.
            mStatus = MenuStatus.HIDE;
            onCompFade.Call();
        });
    }

    /// <summary>
    /// Affects the decide button alone; the icons and the status button aren't touched.
    /// </summary>
    public void TouchGuard(bool active) => mDecideButton.SetEnableCollider(!active);

    protected override void OnWake()
    {
        // Checked at each click, as the gray look is only set by EnableButtons.
        mDecideButton.mAskIfCanClick = mStatusButton.mAskIfCanClick = () => SelectedCharaId != 0;
        mDecideButton.OnClick(() => mOnDecide.Call(SelectedCharaId));
        mStatusButton.OnClick(() => OnSelectStatusButton.Call());
        mBadConditionUI.OnCompRecovery = () => mCharaIconList.HideBadConditionIcon(SelectedCharaId);
    }

    /// <summary>Its picture won't come any more, and the next screen must not wait for it.</summary>
    protected override void OnDestroyed()
    {
        // Balances the ActiveSmall of a choice whose Describe hasn't run. Without a load there is
        // nothing to balance.
        if (mIsLoading) LoadingManager.DeactiveSmall();
    }

    void EnableButtons()
    {
        mDecideButton.SetGrayoutInChildren(SelectedCharaId == 0);
        mStatusButton.SetGrayoutInChildren(SelectedCharaId == 0);
    }

    void ShowRoom(bool isShown)
    {
        if (mMode == MODE.SlayerSelect && mBgTexObj != null) mBgTexObj.SetActive(isShown);
    }

    /// <summary>
    /// For the introduction, each main character of the table is wrapped in new data that holds
    /// just the id; the other modes take their slayers from MngCharaData.
    /// </summary>
    List<CharaDataWithMst> CharaList() => mMode == MODE.SlayerIntroduction
        ? [.. CharaMstTable.Instance.Where(static row => row.CharaType == CHARA_TYPE.MAIN).Select(CharaData)]
        : MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn);

    static CharaDataWithMst CharaData(CharaMst mst) => new(new CharaData { chara_id = mst.CharaId });

    void OnSelectCharaIcon(CharaDataWithMst chara)
    {
        // A tap on the chosen slayer, or during a load, changes nothing. Hide sets the id back to
        // 0, so the same slayer can be chosen again at the next Show.
        if (chara.CharaId == SelectedCharaId || mIsLoading) return;
        (SelectedCharaId, mIsLoading) = (chara.CharaId, true);
        mCharaIconList.SetSelected(chara.CharaId);
        EnableButtons();
        LoadingManager.ActiveSmall();
        // Against the grand boss the picture always looks well, though Describe still sets up the
        // panel with the condition.
        var looksUnwell = mMode != MODE.VsGrandBoss && chara.GetConditionRecoveryTime() > 0;
        var logo = LogoMst(chara.CharaId);
        // The offset is applied after the picture is set, and the logo comes last, so Describe
        // reveals picture, name and logo together.
        new SingleTask
        {
            ended => mCharaImage.SetSelectCharaImage(chara.CharaId, looksUnwell, ended),
            () => mCharaImage.Transform.LocalPosition =
                mAjustPosSetting.CharaAdjustOffset(chara.CharaId, AdjustSlayerPosSetting.TYPE.Texture),
            ended => SetLogo(logo, ended),
        }.Play(() => Describe(chara, hasLogo: logo != null));
        // Called after the id, cursor and buttons are set, so the receiver finds the new choice in
        // SelectedCharaId.
        mOnSelectChara.Call(chara.CharaId);
    }

    /// <summary>
    /// The end of a choice: shows what was loaded, then allows the next one and takes down the
    /// loading mark that OnSelectCharaIcon put up.
    /// </summary>
    void Describe(CharaDataWithMst chara, bool hasLogo)
    {
        mBadConditionUI.Setup(chara.CharaId);
        mCharaName.Text = chara.CharaName;
        mCharaName.Node.SetActive(!hasLogo);
        mRank.SetText(chara.SlayerRank);
        mWeaponIcon.SetSpriteName(chara.WeaponType.ToSmallWeaponIconSpriteName());
        mNameAndRankObj.SetActive(true);
        mCharaImage.Node.SetActive(true);
        mIsLoading = false;
        LoadingManager.DeactiveSmall();
        Global.ResourcesUnload(immediately: false, null);
    }

    /// <summary>
    /// A logo needs at least two last-chapter episodes, all open and read. One read episode gives
    /// null, as do two with one unread, or no episode data.
    /// </summary>
    static CharaTopLogoMst? LogoMst(uint charaId)
    {
        var endings = MngEpisodeData.GetPrivateEpisodeData(charaId)?.DetailData
            .Where(static episode => episode.SubCategoryId == CCharaTitle.LAST_CHAPTER).ToList();
        return endings is { Count: >= 2 } && endings.TrueForAll(static episode => episode is { IsOpen: true, IsReaded: true })
            ? CharaTopLogoMstTable.FindRow(charaId)
            : null;
    }

    void SetLogo(CharaTopLogoMst? mst, Action onComp)
    {
        // Hidden first, so the former slayer's logo isn't seen while the new one loads.
        mLogoTexture.Node.SetActive(false);
        // Shifts the names to make room for a logo, and back to 0 without one; X and Z are kept.
        mNameObjectsRoot.LocalPosition = mNameObjectsRoot.LocalPosition with { Y = mst == null ? 0f : mLogoDispSpaceOffsetY };
        // Without a logo the old texture is released, and onComp still has to run, or Describe
        // would never come and mIsLoading would block each later choice.
        if (mst is not { LogoPosition: [var x, var y] })
        {
            mLogoTexture.ReleaseTexture();
            onComp();
            return;
        }
        TextureLoader.LoadCharaLogoTexture(mst.LogoTextureName, texture =>
        {
            mLogoTexture.SetTextureAndSnap(texture);
            (mLogoTexture.Transform.LocalPosition, mLogoTexture.Transform.LocalScale) = (new Vector3(x, y, 0f), new Vector3(mst.LogoScale));
            mLogoTexture.Node.SetActive(true);
            onComp();
        }).AddTo(this);
    }
}
