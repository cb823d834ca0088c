/*
 * Shows one character's animated body on a menu screen together with its weapon, costume, colour
 * and motion. Loading picks the body row into mList and fetches the body and the weapon sprites;
 * Create then builds the figure from that row, puts the weapon on and starts a routine that
 * dresses it once it is ready. mArmat is null before Create and after Destroy, and calls that
 * would change the figure then do nothing to it. mEquip and mChara record whose weapon sprites
 * were asked for, so that a later change can release them.
 */
namespace Velda;

/// <summary>
/// A character's moving figure on a menu screen, with weapon and costume: <see cref="Load"/>, then <see cref="Create(Action)"/>.
/// </summary>
public class ArmatRootUI : CachableSceneComponent, IFading
{
    const string PauseMotion = "wait";

    [SceneField] CharacterArmatManager mArmatManager = null!;
    [SceneField] SceneNode mCharaRoot = null!;
    [SceneField] int mSortingOrder;
    [SceneField] int mBaseOrderRate = 1;
    [SceneField] string[] mLoopMotionNames = [];
    [SceneField] string[] mSingleMotionNames = [];

    /// <summary>Shows the character's own weapon, whatever is equipped.</summary>
    [SceneField] bool mIsDefaultView;

    readonly List<ArmatMst> mList = [];
    int mDefaultLoopMotion;
    CharacterArmat? mArmat;
    /// <summary>
    /// Set while a single motion runs, so that PlayRandomMotion ignores taps. It falls back to
    /// false when the default loop starts again.
    /// </summary>
    bool mIsSinglePlay;
    string mLastMotionName = "";
    uint mCharaId;
    /// <summary>
    /// Kept even without a figure: a colour set before Create is applied when the figure is made.
    /// </summary>
    Color mColor = Color.White;

    // Whose weapon sprites are loaded.
    EquipMst? mEquip;
    CharaMst? mChara;

    /// <summary>
    /// This and the two properties below need a figure and fail without one.
    /// </summary>
    public int SortOrder => mArmat!.SortOrder;
    public int BaseSortOrder => mArmat!.BaseSortOrder;
    public string SortingLayer => mArmat!.SortingLayer;

    public float Alpha { get => mColor.A; set => SetColor(mColor with { A = value }); }

    CharaMst Chara => CharaMstTable.Require(mCharaId);

    /// <summary>
    /// Null means the character's own weapon: no data for the character, AdaptEquipView turned off,
    /// or no weapon equipped.
    /// </summary>
    EquipMst? ShownWeapon => MngCharaData.FindAtCharaId(mCharaId) is { AdaptEquipView: true } chara ? chara.ToWeaponData()?.Mst : null;

    public void Load(uint charaId, Action? onCompleted) => Prepare(charaId, mIsDefaultView, onCompleted);

    public void LoadDefault(uint charaId, Action? onCompleted) => Prepare(charaId, isDefault: true, onCompleted);

    public void Create(Action? onCompleted) => Create(onCompleted, Vector3.Zero);

    public void Create(Action? onCompleted, Vector3 localPosition)
    {
        // A second Create leaves the existing figure alone, and an empty mList makes none; the
        // callback runs in both cases.
        if (mArmat != null || mArmatManager.CreateCharacterArmat(mList, 0, "", isShadowBone: false) is not { } figure)
        {
            onCompleted.Call();
            return;
        }
        mArmat = figure;
        figure.Transform.SetParent(mCharaRoot.Transform, keepWorld: false);
        figure.SetBaseOrderRate(mBaseOrderRate);
        figure.SetSortOrder(mSortingOrder);
        figure.Node.SetLayerRecursively(mCharaRoot.Layer);
        figure.Transform.LocalPosition = localPosition;
        SetColor(mColor);
        PlayDefaultLoopMotion();
        // A null mEquip puts on the character's own weapon. The sprites must have been loaded by
        // now, since this only looks them up.
        ChangeWeapon(mEquip);
        // The costume needs a figure that is ready, which takes a frame, so onCompleted runs later
        // than Create returns.
        StartRoutine(DressWhenReady(figure, onCompleted));
    }

    public void ChangeCostume(CharaCostumeData? costume, Action? onCompleted)
    {
        if (costume != null && CharaCostumeMstTable.FindRow(costume.chara_costume_id) is { } row) ChangeCostume(row, onCompleted);
        else onCompleted.Call();
    }

    public void ChangeCostume(CharaCostumeMst costume, Action? onCompleted) => mArmatManager.LoadCostumeTexture(costume, () =>
    {
        // The figure may have been destroyed during the load. For a default costume the texture is
        // null, which restores the figure's own look.
        if (mArmat != null) mArmat.ChangeCostume(mArmatManager.GetCostumeTexture(costume));
        onCompleted.Call();
    });

    /// <summary>
    /// To swap characters, call this before Load and not after it: it also releases the weapon
    /// recorded last, which would be the new one. A later Create needs another Load for the same
    /// reason.
    /// </summary>
    public void Destroy()
    {
        if (mArmat == null) return;
        // Zeros keep neither weapon. This has to come before the node goes, because releasing also
        // resets the figure's weapon slots.
        RemoveEquipWeaponSprite(0, 0);
        mArmat.DestroySceneNode();
        mArmat = null;
    }

    /// <summary>Puts on what the character shows now.</summary>
    public void UpdateWeapon(Action? onCompleted)
    {
        if (mArmat == null)
        {
            onCompleted.Call();
            return;
        }
        var weapon = ShownWeapon;
        // Keeps only what is about to be shown. Going from equipment 7 back to the own weapon
        // passes 0 and the character's id, so 7 is released and own sprites already loaded stay.
        RemoveEquipWeaponSprite(weapon?.EquipId ?? 0, weapon == null ? mCharaId : 0);
        // LoadWeapon records the equipment before its sprites arrive. After two quick changes
        // mEquip holds the second, so the first callback puts nothing on. For the own weapon, the
        // release above has already made mEquip null.
        LoadWeapon(weapon, () =>
        {
            // Another change may have overtaken this one.
            if (weapon == mEquip) ChangeWeapon(weapon);
            onCompleted.Call();
        });
    }

    /// <param name="equip">None is the character's own weapon.</param>
    public void LoadWeapon(EquipMst? equip, Action? onCompleted)
    {
        if (equip != null) mEquip = equip;
        else mChara = Chara;
        mArmatManager.LoadWeapon(ArmatWeapon.Of(Chara, equip), onCompleted);
    }

    public void ChangeWeapon(EquipMst? equip)
    {
        if (mArmat != null) mArmatManager.PutWeaponOn(mArmat, ArmatWeapon.Of(Chara, equip));
    }

    /// <summary>Lets go of the loaded weapons, but for that of this equipment and this character.</summary>
    public void RemoveEquipWeaponSprite(uint equipId, uint charaId)
    {
        if (mEquip != null && mEquip.EquipId != equipId)
        {
            Release(ArmatWeapon.Of(mEquip));
            mEquip = null;
        }
        if (mChara == null || mChara.CharaId == charaId) return;
        Release(ArmatWeapon.Of(mChara));
        mChara = null;
    }

    public void SetDefaultLoopMotion(int index) => mDefaultLoopMotion = index;

    public void PlayDefaultLoopMotion() => PlayLoopMotion(mDefaultLoopMotion);

    /// <summary>
    /// An index outside the list gives null, which Play ignores, so the current motion goes on.
    /// </summary>
    public void PlayLoopMotion(int index) => Play(mLoopMotionNames.ElementAtOrDefault(index), isLoop: true);

    public void PlaySingleMotion(int index) => Play(mSingleMotionNames.ElementAtOrDefault(index), isLoop: false);

    /// <summary>The answer to a tap: another loop, or a motion of its own.</summary>
    public void PlayRandomMotion()
    {
        if (mIsSinglePlay) return;
        // Leaves out the motion played last, so that a tap shows a change. With loops A and B and
        // A running, only B is left; with A alone none is, and a single motion is taken if there
        // is one.
        var loops = Array.FindAll(mLoopMotionNames, name => name != mLastMotionName);
        var isLoop = loops.Length > 0 && (mSingleMotionNames.Length == 0 || Chance.Value < 0.5f);
        var names = isLoop ? loops : mSingleMotionNames;
        if (names.Length > 0) Play(names[Chance.Range(0, names.Length)], isLoop);
    }

    /// <summary>Plays the last motion; one that is no loop leads back to the default loop.</summary>
    public void PlayMotion(bool isLoop)
    {
        if (mArmat == null || string.IsNullOrWhiteSpace(mLastMotionName)) return;
        mIsSinglePlay = !isLoop;
        // Even a single motion is started as a loop. The end of its first round calls
        // PlayDefaultLoopMotion, which replaces it and clears mIsSinglePlay.
        mArmat.PlayBody(mLastMotionName, isLoop: true, isLoop ? null : PlayDefaultLoopMotion);
    }

    public void SetPause()
    {
        if (mArmat == null) return;
        // Starting another motion here doesn't set the time scale back; that takes a call to
        // SetTimeScale. The pause motion isn't recorded as the last one, so PlayMotion returns to
        // the motion before it.
        mArmat.SetTimeScale(0f);
        mArmat.PlayBody(PauseMotion, isLoop: false);
    }

    public void SetColor(Color color)
    {
        mColor = color;
        if (mArmat != null) mArmat.ChangeColor(ARMAT_PARTS_TYPE.BODY, color);
    }

    public void SetSortOrder(string sortingLayer, int sortOrder) => WithFigure(figure => figure.SetSortOrder(sortOrder, sortingLayer));

    public void SetTimeScale(float timeScale) => WithFigure(figure => figure.SetTimeScale(timeScale));

    public void SetLocalPositionCharacter(Vector3 position) => WithFigure(figure => figure.Transform.LocalPosition = position);

    public void SetLocalScaleCharacter(Vector3 scale) => WithFigure(figure => figure.Transform.LocalScale = scale);

    public void Flip(bool isFlipped) => WithFigure(figure =>
    {
        var scale = figure.Transform.LocalScale;
        // Sets the sign and keeps the size, so repeated calls don't toggle: 1.5 flipped is -1.5,
        // and flipped again it is still -1.5.
        figure.Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, isFlipped ? -1f : 1f) };
    });

    public void SetActiveCharacter(bool isActive) => mArmat.SetActive(isActive);

    public SceneNode GetParent() => mCharaRoot;

    protected override void OnDestroyed()
    {
        mList.Clear();
        if (mArmatManager != null) mArmatManager.ManagerEnd();
        mArmat.DestroySceneNodeIfExists();
    }

    /// <summary>
    /// The new id has to be stored first, since both ShownWeapon and Chara look it up.
    /// </summary>
    void Prepare(uint charaId, bool isDefault, Action? onCompleted)
    {
        (mCharaId, mEquip, mChara) = (charaId, null, null);
        var weapon = isDefault ? null : ShownWeapon;
        // The weapon decides the body, so it is chosen first. UpdateWeapon later changes sprites
        // only; another body takes a new Load and Create.
        var body = ArmatMstTable.Require(mArmatManager.GetBodyArmatId(Chara, weapon));
        mList.Clear();
        mList.Add(body);
        new MultiTask { ended => LoadWeapon(weapon, ended), ended => mArmatManager.LoadArmat(body, ended) }.Play(onCompleted);
    }

    System.Collections.IEnumerator DressWhenReady(CharacterArmat figure, Action? onCompleted)
    {
        while (figure != null && !figure.IsReady) yield return null;
        // Has to come before the costume change: without a material of its own the figure ignores
        // a new texture. The figure may also have been destroyed during the wait.
        if (figure != null) figure.SetupChangeCostume();
        var chara = MngCharaData.FindAtCharaId(mCharaId);
        // Without character data or a matching costume this is null, and ChangeCostume then just
        // completes.
        var worn = chara?.ToCharaDetailData()?.chara_costume_data.FirstOrDefault(owned => owned.chara_costume_id == chara.CostumeId);
        ChangeCostume(worn, onCompleted);
    }

    void Release(ArmatWeapon weapon)
    {
        mArmatManager.ReleaseWeapon(weapon);
        if (mArmat == null) return;
        // Both slots are reset whatever the kind of weapon, as a two-handed one fills both.
        mArmat.ResetSprite(ARMAT_PARTS_TYPE.BODY, ArmatSlotName.SlotWeaponL);
        mArmat.ResetSprite(ARMAT_PARTS_TYPE.BODY, ArmatSlotName.SlotWeaponR);
    }

    void Play(string? motion, bool isLoop)
    {
        if (motion == null || mArmat == null) return;
        mLastMotionName = motion;
        PlayMotion(isLoop);
    }

    void WithFigure(Action<CharacterArmat> change)
    {
        if (mArmat != null) change(mArmat);
    }
}
