using Velda.Judgment;

namespace Velda.Race;

/// <summary>The race's director: through it every part of the race finds the others, and learns what holds or ends the race.</summary>
public partial class ProductionManager : RaceSystem<ProductionManager>
{
    public const float CAMERA_DEFAULT_SIZE = 5f;

    static readonly MwSoundManager.SOUND_TYPE[] AllSounds = Enum.GetValues<MwSoundManager.SOUND_TYPE>();
    static readonly LocalSoundDataKey[] InterfaceSounds =
        [LocalSoundDataKey.SE0002, LocalSoundDataKey.SE0002P, LocalSoundDataKey.SE0003, LocalSoundDataKey.SE0004];

    [SceneField] RaceResultCollectionSystem mCollectionSystem = null!;
    [SceneField] CharacterManager mCharaMgr = null!;
    [SceneField] RaceStageManager mRaceStageMgr = null!;
    [SceneField] VeldaRaceCamera mVeldaCamera = null!;
    [SceneField] VeldaRenderTextureCamera mVeldaRenderTextureCamera = null!;
    [SceneField] Camera mUICamera = null!;
    [SceneField] ScreenRoot mWgtRoot = null!;
    [SceneField] AnnounceUI mAnnounceUI = null!;
    [SceneField] TalkUI mTalkUI = null!;
    [SceneField] UIButtonEvent mButtonMenuUI = null!;
    [SceneField] MenuDialogUI mMenuDialogUI = null!;
    [SceneField] SceneNode mProductionUIRoot = null!;
    [SceneField] SceneNode mRankingRootUI = null!;
    [SceneField] SceneNode mAttributeUIObj = null!;

    /// <summary>Lies over all buttons while input is closed.</summary>
    [SceneField] SceneNode mSafeColliderObject = null!;

    /// <summary>All of the race. When it is gone, the dummy camera keeps the screen dark until the next scene is there.</summary>
    [SceneField] SceneNode[] mDestroyObjectArray = [];
    [SceneField] SceneNode mDummyCameraObj = null!;

    /// <summary>Never seen: its copies only hold pictures.</summary>
    [SceneField] CharacterImage mKeptFace = null!;

    bool mIsEndState;
    bool mIsSuspended;

    public static CharacterManager CharacterManager => Instance.mCharaMgr;
    public static RaceResultCollectionSystem CollectionSystem => Instance.mCollectionSystem;
    public static RaceStageManager RaceStageManager => Instance.mRaceStageMgr;
    public static VeldaRaceCamera VeldaRaceCamera => Instance.mVeldaCamera;
    public static VeldaRenderTextureCamera VeldaRenderTextureCamera => Instance.mVeldaRenderTextureCamera;
    public static Camera InGameCamera => VeldaRaceCamera.InGameCamera;
    public static Camera UICamera => Instance.mUICamera;
    public static AnnounceUI AnnounceUI => Instance.mAnnounceUI;
    public static TalkUI TalkUI => Instance.mTalkUI;
    public static NpcController[] GetNpcController => CharacterManager.NpcCtrlArray;

    /// <summary>The race is decided, though its end may still be playing.</summary>
    public static bool IsGameEndCondition => Instance.IsGameOver || Instance.IsStageClear;
    public static bool IsGameEnd => IsGameEndCondition && Instance.mIsEndState;

    /// <summary>A cut-in, a change of runners or the like holds the race: ranks, rivals' skills and auto play wait.</summary>
    public bool IsSpecialProduction { get; set; }

    /// <summary>Something like a menu lies over the race, so that no other may open.</summary>
    public bool IsMenu { get; set; }
    public bool IsInput { get; private set; }

    /// <summary>Input stays closed for the rest of the race.</summary>
    public bool IsInputEnd { get; private set; }
    public bool IsGameOver { get; private set; }
    public bool IsRetire { get; private set; }
    public bool IsStageClear { get; private set; }

    PlayerController Player => mCharaMgr.PlayerCtrl;
    static RaceTimeManager RaceClock => RaceTimeManager.Instance;
    static RaceConfigDataManager Config => RaceConfigDataManager.Instance;

    public int GetUserLane() => Player.BelongLane;
    public EnemyController GetEnemyController() => mCharaMgr.EnemyCtrl;
    public NpcController[] GetTargetNpcController() => Array.FindAll(mCharaMgr.NpcCtrlArray, static rival => !rival.IsGoal);
    public int GetLaneFrontSortOrder(int lane) => mCharaMgr.GetLaneFrontSortOrder(lane);
    public bool CheckPlayerPosPassed(Vector3 position) => Player.CurPlayer is { IsDead: false } runner && runner.Position.X <= position.X;

    public Transform GetUIRootTrans() => mWgtRoot.Transform;
    public float GetGameScale() => GetScreenScale(Screen.Height);
    public float GetScreenScale(float screenHeight) => mWgtRoot.ActiveHeight / screenHeight;

    /// <summary>Where a place of the course is seen in the interface.</summary>
    public Vector3 GetWgtPlace(Vector3 worldPos) => MovementUtility.GetWgtScreenPos(worldPos with { Z = 0f }, InGameCamera, mWgtRoot);

    /// <summary>The same, but as high as it would be without a zoom.</summary>
    public Vector3 GetWgtScreenPos(Vector3 worldPos)
    {
        var place = GetWgtPlace(worldPos);
        return place with { Y = place.Y * InGameCamera.Size / CAMERA_DEFAULT_SIZE };
    }

    /// <summary>Keeps the faces at hand that cut-ins can show, so that none has to wait for a file.</summary>
    public void LoadCutInFaces(Action onCompleted)
    {
        var team = Config.PlayerConfigureArray.Select(static member => member.CharaId).ToArray();
        var faces = team.Concat(Config.RivalConfigureArray.Select(static rival => rival.CharaId))
            .Select(static id => (Id: id, Look: CharacterImage.VIEW_PATTERN.JUDGMENT))
            .Concat(team.Select(static id => (Id: id, Look: CharacterImage.VIEW_PATTERN.SMILE)));
        new MultiTask
        {
            faces.SelectTask(face => ended => Instantiate(mKeptFace, mKeptFace.Transform.Parent).SetCharaImage(face.Id, face.Look, ended)),
        }.Play(onCompleted);
    }

    public void SetRankingRootUIActive(bool flg) => mRankingRootUI.SetActive(flg);
    public void EnableProducitonUI(bool flg) => mProductionUIRoot.SetActive(flg);
    public void CallSpecialSkill() => EnableProducitonUI(false);
    public void SetEnableAttributeUI(bool flg) => mAttributeUIObj.SetActive(flg);

    public void SafeSetEnableAttributeUI(bool flg)
    {
        if (!IsCrimsonRush) SetEnableAttributeUI(flg);
    }

    public void SetCharacterProductionFunc(BattleCharacter chara) =>
        chara.SetProductionFunc(
            () => IsSpecialProduction, flg => IsSpecialProduction = flg, () => mVeldaCamera, mCharaMgr.SetProductionPause);

    public void EnableInputSystem(bool enable, bool isEnd)
    {
        IsInputEnd |= isEnd;
        EnableInputSystem(enable);
    }

    public void EnableInputSystem(bool enable)
    {
        IsInput = enable && !IsInputEnd;
        mSafeColliderObject.SetActive(!IsInput);
    }

    /// <summary>While a cut-in fills the screen nothing can be pressed, and its time is not counted.</summary>
    public void HoldForCutIn(bool isHeld)
    {
        EnableInputSystem(!isHeld);
        mCollectionSystem.SetRaceTimer(isRunning: !isHeld);
    }

    /// <summary>The goal is reached or the boss beaten.</summary>
    public void ChangePreStageCler()
    {
        if (IsGameOver) return;
        IsStageClear = true;
        // A blow that was on its way when the menu opened can still fell the boss.
        mMenuDialogUI.CloseRaceMenu(static () => { });
        PreEndRace();
    }

    public void ChangeStageCler() => mIsEndState |= !IsGameOver;
    public void ChangeGameOver() => mIsEndState |= !IsStageClear;
    public void ChangeRaceEnd() => mIsEndState = true;

    public void PreEndRace()
    {
        Player.CurPlayer?.CancelStatusAilment();
        foreach (var rival in mCharaMgr.Rivals)
        {
            rival.CurPlayer!.AllResetEffect();
            rival.CurPlayer.CancelStatusAilment();
        }
        mCollectionSystem.EndStartRaceTimer();
        EnableInputSystem(false, isEnd: true);
        Player.DisableController();
        mAnnounceUI.DisableRankState();
        mCollectionSystem.StopRunMonitoring();
        if (!IsGameOver && Config.IsBossRace) mCharaMgr.EnableRivalActions(false);
    }

    public void SetStopAndroidBackKey() => AndroidBackKey.Instance.PushBackButtonEvent(OnBackKey);
    public void SafeTouchMenuMode() => mButtonMenuUI.SetEnableCollider(false);

    public void ShowMenuDialog()
    {
        if (IsMenu || IsGameEndCondition) return;
        IsMenu = true;
        mMenuDialogUI.OpenRaceMenu(() => IsMenu = false);
    }

    public void OnSystemSuspend()
    {
        if (RaceClock.IsEventPause) return;
        if (IsInput)
        {
            ShowMenuDialog();
            return;
        }
        // Where the race stands still already, its end or a dialog will release it.
        if (RaceClock.IsGamePause) return;
        mIsSuspended = true;
        RaceClock.Pause();
        AllSounds.ForEach(MwSoundManager.PauseAll);
        InterfaceSounds.ForEach(static key => key.Pause(false));
    }

    public void OnSystemResume()
    {
        if (!mIsSuspended) return;
        mIsSuspended = false;
        AllSounds.ForEach(MwSoundManager.ResumeAll);
        RaceClock.Resume();
    }

    /// <summary>Brings everything to a standstill.</summary>
    public void PreAllDestroy()
    {
        MngJudgmentData.IsManual = Player.CurPlayer!.IsManualMode;
        mCharaMgr.DisableAllCharacter();
        RaceClock.Pause();
        EffectManager.Instance!.AllEndTempList();
        mRaceStageMgr.DisableUpdate();
        mVeldaCamera.DisableCamera();
        DropItemManager.Instance.SetActive(false);
        NavigationUI.Destroy();
    }

    public void AllDeActive() => mDestroyObjectArray.ForEach(static node => node.SetActive(false));
    public void DummyCameraActive() => mDummyCameraObj.SetActive(true);

    /// <summary>The director goes too: the next scene may have a clock and a configuration of its own.</summary>
    public void AllDestroy()
    {
        AllDeActive();
        DummyCameraActive();
        mDestroyObjectArray.ForEach(static node => Destroy(node));
    }

    protected override void OnCreated()
    {
        mButtonMenuUI.OnClick(ShowMenuDialog);
        mMenuDialogUI.mGiveupClose = () => OnGameOverSeq(isRetire: true);
        mOrbDialogsUI.mOnBuy = BuyContinue;
        mOrbDialogsUI.mOnCancel = ConfirmGameOver;
    }

    protected override void OnReleased()
    {
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(OnBackKey);
    }

    void OnBackKey()
    {
        if (IsInput && !RaceClock.IsEventPause) ShowMenuDialog();
    }
}
