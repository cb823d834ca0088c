/*
 * Replaces the figure on show and keeps track of the effects around it. Choose stores the
 * selection, ends the old effects and has CreateArmat build the figure; once that is ready, it is
 * dressed and the open panel is filled anew. The equipment and costume panels come in through
 * OnChangeEquip and OnChangeCostume, and put the weapon on in the callback they pass. mIsLoading
 * is shared by all three ways: while it is set, a further choice is dropped, not queued.
 */
namespace Velda;

// The figure on show, its clones and its effects.
public partial class ArmatCheckRoot
{
    public const string SortingLayer = "Front";
    public const int EffectOrder = 10;

    const int FigureLayer = 8, AccompanyOrder = 50;

    /// <summary>The root's own scale takes this back: figures and effects are as large as in a race.</summary>
    const float FigureScale = 200f;

    readonly List<SceneNode> mCloneList = [];
    readonly List<EffectObject> mAccompanyEffectList = [];

    /// <summary>The effect from the list, or an enemy's while it waits: one ends the other.</summary>
    EffectObject? mEffectObj;
    ACTION_TYPE mSelectedActionType = ACTION_TYPE.Common;
    bool mIsCloneFlg, mIsLoading;
    /// <summary>
    /// The index in the character's ArmatId of the skeleton last asked for, kept so that a weapon
    /// of the same kind needs no new figure.
    /// </summary>
    uint mEquipSubCategoryId;

    /// <summary>
    /// onStarted runs after the effect has begun to play, and not at all if there is none. The
    /// receiver keeps the effect and has to end it.
    /// </summary>
    public static void PlayEffect(uint id, Transform parent, Action<EffectObject> onStarted) =>
        EffectManager.Instance!.DelayGetPoolEffectObject(id, effect =>
        {
            if (effect == null) return;
            effect.Node.SetLayerRecursively(FigureLayer);
            effect.SetSortingLayer(EffectOrder, SortingLayer);
            effect.Play(Vector3.Zero, parent);
            onStarted(effect);
        });

    /// <summary>
    /// Passed as a method, not as a number, so the order can be worked out again from the figure
    /// then on show: 3 gives 53.
    /// </summary>
    public int EffSortOrder() => Selection.CharacterArmat!.SortOrder + AccompanyOrder;

    void ChooseSlayer(CharaMst chara) =>
        Choose(ACTION_TYPE.Player, chara.CharaId, chara.ArmatId.FirstOrDefault(), () => mEquipSelector.ChangeWeapon(chara));

    void ChooseEnemy(EnemyMst enemy) => Choose(ACTION_TYPE.Enemy, enemy.EnemyId, enemy.ArmatId, () =>
    {
        if (enemy.WaitEffectId > 0) PlayCharacterEffect((uint)enemy.WaitEffectId);
        var figure = Selection.CharacterArmat!;
        // Zip stops at the shorter of the two lists, so a bone without an effect id, or the
        // reverse, is passed over.
        foreach (var (bone, id) in enemy.AccompanyEffectSlotName.Zip(enemy.AccompanyEffectId))
            PlayEffect((uint)id, figure.AddBoneFollower(bone), effect => Accompany(figure, effect));
    });

    void Choose(ACTION_TYPE type, uint id, uint armatId, Action dress)
    {
        // Nothing has been changed yet at this point, so a refused choice leaves the old figure
        // and its effects as they were. The selection must be stored before CreateArmat, whose
        // event setup reads the character from it.
        if (mIsLoading || ArmatMstTable.FindRow(armatId) is not { } armat) return;
        (mSelectedActionType, Selection.CharaId, Selection.EquipId, mEquipSubCategoryId) = (type, id, 0, 0);
        EndCharacterEffect();
        mAccompanyEffectList.ForEach(static effect => effect.ForceEnd());
        mAccompanyEffectList.Clear();
        CreateArmat(armat, () =>
        {
            dress();
            EnableSubButtons();
            // The panel is filled again because its rows belong to the last figure. If Costume was
            // open and an enemy comes, Motion opens instead.
            OpenSubPanel(mSelectedSubItem == SUB_ITEM.None || IsOffered(mSelectedSubItem) ? mSelectedSubItem : SUB_ITEM.Motion);
        });
    }

    void Accompany(CharacterArmat figure, EffectObject effect)
    {
        // Another figure may have come while the effect was loading.
        if (figure != Selection.CharacterArmat)
        {
            effect.ForceEnd();
            return;
        }
        effect.SetParentWorldPosition(true);
        effect.SetAutoSortingLayer(EffSortOrder, figure.SortingLayer);
        mAccompanyEffectList.Add(effect);
    }

    void CreateArmat(ArmatMst armat, Action onCompleted)
    {
        if (Selection.CharacterArmat is { } last)
        {
            // The old figure stays in the scene as a clone, and ToggleClones destroys it later.
            if (mIsCloneFlg) mCloneList.Add(last.Node);
            else DestroyNow(last.Node);
        }
        mIsLoading = true;
        var figure = Selection.CharacterArmat = mArmatManager.CreateCharacterArmat(armat, 0, SortingLayer, isShadowBone: false);
        figure.Node.SetLayerRecursively(FigureLayer);
        figure.Transform.SetParent(Transform, keepWorld: false);
        figure.Transform.LocalScale = new(armat.ScaleRate * FigureScale, armat.ScaleRate * FigureScale, 1f);
        mArmatAnimSelector.SetupChangeAttackEventKey(figure);
        figure.PlayBody("wait", isLoop: true);
        StartRoutine(WhenReady());

        System.Collections.IEnumerator WhenReady()
        {
            while (!figure.IsReady) yield return null;
            mIsLoading = false;
            onCompleted();
        }
    }

    void PlayCharacterEffect(uint id) => PlayEffect(id, Transform, effect =>
    {
        // The pool may hand out the very object that is still held here; ending it would stop the
        // effect just started.
        if (effect != mEffectObj) EndCharacterEffect();
        mEffectObj = effect;
    });

    void EndCharacterEffect()
    {
        if (mEffectObj != null) mEffectObj.ForceEnd();
        mEffectObj = null;
    }

    void ToggleClones()
    {
        mIsCloneFlg = !mIsCloneFlg;
        mCloneBtnLabel.Text = $"クローン: {(mIsCloneFlg ? "ON" : "OFF")}";
        // The clones go at either turn of the switch, so each round starts with none.
        mCloneList.ForEach(static clone => Destroy(clone));
        mCloneList.Clear();
    }

    /// <summary>A weapon of another sub-category wants another skeleton.</summary>
    void OnChangeEquip(Action onComp)
    {
        if (mIsLoading || Selection.Chara is not { } chara) return;
        // Sub-categories beyond the last skeleton share it: with two skeletons, sub-category 2
        // gives index 1. With no equipment chosen, the present skeleton stays.
        var variant = Math.Min(Selection.Equip?.SubCategoryId ?? mEquipSubCategoryId, (uint)chara.ArmatId.Length - 1);
        // The weapon goes on at once if the skeleton can stay; otherwise onComp waits until the
        // new figure is ready.
        if (variant == mEquipSubCategoryId || ArmatMstTable.FindRow(chara.ArmatId[(int)variant]) is not { } armat) onComp();
        else CreateArmat(armat, onComp);
        mEquipSubCategoryId = variant;
    }

    void OnChangeCostume(Action onComp)
    {
        if (mIsLoading || Selection.CharacterArmat is not { } figure) return;
        var costume = CharaCostumeMstTable.Require(Selection.CostumeId);
        // Keeps the figure from being replaced while the texture loads, since the callback dresses
        // the one caught here.
        mIsLoading = true;
        figure.SetupChangeCostume();
        mArmatManager.LoadCostumeTexture(costume, () =>
        {
            mIsLoading = false;
            figure.ChangeCostume(mArmatManager.GetCostumeTexture(costume));
            onComp();
        });
    }
}
