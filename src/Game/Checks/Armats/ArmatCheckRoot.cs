/*
 * Loads all skeletons and weapons, fills the three main lists, and switches between these lists
 * and the panels for the figure. Show runs the steps one after another by callbacks and binds the
 * buttons last. A tap on a slayer or enemy goes to the stage half of the class, which comes back
 * to EnableSubButtons and OpenSubPanel when the figure is ready. The main list and the sub panel
 * are chosen independently, each with its own selected value.
 */
using Row = Velda.ArmatCheckScrollUI.Row;

namespace Velda;

/// <summary>A screen for developers: every slayer, enemy and effect, with weapons, costumes and motions.</summary>
public partial class ArmatCheckRoot : CheckScene
{
    [SceneField] CharacterArmatManager mArmatManager = null!;
    [SceneField] SceneNode mRootBtnObj = null!;
    [SceneField] CheckBackground mBgRootObj = null!;
    [SceneField] UIButtonEvent mBackBtnEvent = null!;
    [SceneField] UIButtonEvent mHideBtnEvent = null!;
    /// <summary>
    /// The order must be that of MAIN_ITEM, whose values serve as indexes here.
    /// </summary>
    [SceneField] MainItem[] mMainItem = [];
    [SceneField] ArmatCheckEquipSelector mEquipSelector = null!;
    [SceneField] ArmatCheckArmatAnimSelector mArmatAnimSelector = null!;
    [SceneField] ArmatCheckCostumeSelector mCostumeSelector = null!;
    /// <summary>
    /// The order must be that of SUB_ITEM: the button at index 1 opens Motion.
    /// </summary>
    [SceneField] UIButtonEvent[] mSubBtnEvent = [];
    [SceneField] UIButtonEvent mCloneBtnEvent = null!;
    [SceneField] Label mCloneBtnLabel = null!;

    MAIN_ITEM mSelectedMainItem = MAIN_ITEM.None;
    SUB_ITEM mSelectedSubItem = SUB_ITEM.None;
    bool mIsHideMainScrollUI;

    /// <summary>
    /// None is -1, so it matches no index and must not be used as one.
    /// </summary>
    public enum MAIN_ITEM { None = -1, Player, Enemy, Effect }

    public enum SUB_ITEM { None = -1, Equip, Motion, Action, Costume }

    /// <summary>One of the three lists, its panel and the button that opens it.</summary>
    public class MainItem
    {
        [SceneField] public ArmatCheckScrollUI mScrollUI = new();
        [SceneField] public SceneNode mObj = null!;
        [SceneField] public UIButtonEvent mBtnEvent = null!;
    }

    static ArmatCheckDataMgr Selection => ArmatCheckDataMgr.Instance;

    /// <summary>
    /// Skeletons and weapons come before the lists, because a tap on a row builds its figure from
    /// them. The slayer list takes only main and sub characters whose first skeleton id is not 0.
    /// </summary>
    protected override void Show(Action onCompleted) => new SingleTask
    {
        () => OpenSubPanel(SUB_ITEM.None),
        ended => mBgRootObj.Show(CheckBackground.First, ended),
        ended => MultiTask.Play(ArmatMstTable.Instance.SelectTask(armat => loaded => mArmatManager.LoadArmat(armat, loaded)), ended),
        LoadAllWeapons,
        ended => mMainItem[(int)MAIN_ITEM.Player].mScrollUI.Show(
            from chara in CharaMstTable.Instance
            where chara is { CharaType: CHARA_TYPE.MAIN or CHARA_TYPE.SUB, ArmatId: [not 0, ..] }
            select new Row(chara.CharaId, chara.CharaName, () => ChooseSlayer(chara)),
            ended),
        ended => mMainItem[(int)MAIN_ITEM.Enemy].mScrollUI.Show(
            EnemyMstTable.Instance.Select(enemy => new Row(enemy.EnemyId, enemy.CharaName, () => ChooseEnemy(enemy))), ended),
        ended => mMainItem[(int)MAIN_ITEM.Effect].mScrollUI.Show(
            EffectMstTable.Instance.Select(effect => new Row(effect.Key, effect.Filename, () => PlayCharacterEffect(effect.Key))), ended),
        BindButtons,
    }.Play(onCompleted);

    void LoadAllWeapons(Action onCompleted)
    {
        // A slayer's own weapon is not taken from the equipment list, so the two sources are
        // joined to cover both tabs of the equipment panel.
        var weapons = ArmatCheckEquipSelector.Weapons.Select(ArmatWeapon.Of)
            .Concat(CheckFigures.Slayers.Select(chara => ArmatWeapon.Of(chara)));
        MultiTask.Play(weapons.SelectTask(weapon => loaded => mArmatManager.LoadWeapon(weapon, loaded)), onCompleted);
    }

    void BindButtons()
    {
        // Each turn of the loop has its own index, so each button keeps the number it was bound
        // with.
        foreach (var (index, item) in mMainItem.Index()) item.mBtnEvent.OnClick(() => ChangeSelectMode((MAIN_ITEM)index));
        foreach (var (index, button) in mSubBtnEvent.Index()) button.OnClick(() => OpenSubPanel((SUB_ITEM)index));
        mBackBtnEvent.OnClick(() => ChangeSelectMode(MAIN_ITEM.None));
        mHideBtnEvent.OnClick(ToggleHidden);
        mCloneBtnEvent.OnClick(ToggleClones);
        (mEquipSelector.OnChangeEquip, mCostumeSelector.OnChangeEquip) = (OnChangeEquip, OnChangeCostume);
        ChangeSelectMode(MAIN_ITEM.None);
        // No figure is chosen yet and the type is still Common, so all sub buttons start greyed
        // out.
        EnableSubButtons();
    }

    void ChangeSelectMode(MAIN_ITEM chosen)
    {
        mSelectedMainItem = chosen;
        // For None the comparison is with -1, which hides all three lists and leaves the root
        // buttons.
        foreach (var (index, item) in mMainItem.Index()) item.mObj.SetActive(index == (int)chosen);
        mRootBtnObj.SetActive(chosen == MAIN_ITEM.None);
        mBackBtnEvent.SetActive(chosen != MAIN_ITEM.None);
        if (chosen != MAIN_ITEM.None) mMainItem[(int)chosen].mScrollUI.ResetPositionAndMomentum();
    }

    void ToggleHidden()
    {
        (mSelectedMainItem == MAIN_ITEM.None ? mRootBtnObj : mMainItem[(int)mSelectedMainItem].mObj).SetActive(mIsHideMainScrollUI);
        mIsHideMainScrollUI = !mIsHideMainScrollUI;
    }

    /// <summary>
    /// Also called for the panel already open, to list what suits a new figure. None closes all
    /// three selectors and fills no list.
    /// </summary>
    void OpenSubPanel(SUB_ITEM sub)
    {
        mSelectedSubItem = sub;
        mEquipSelector.SetActive(sub == SUB_ITEM.Equip);
        mArmatAnimSelector.SetActive(sub is SUB_ITEM.Motion or SUB_ITEM.Action);
        mCostumeSelector.SetActive(sub == SUB_ITEM.Costume);
        switch (sub)
        {
            case SUB_ITEM.Equip: mEquipSelector.CreateEquipList(); break;
            // Motion and Action share one selector, so the list has to be built again on a change
            // between them, with the type of the figure on show.
            case SUB_ITEM.Motion: mArmatAnimSelector.CreateMotionScrollUI(mSelectedActionType); break;
            case SUB_ITEM.Action: mArmatAnimSelector.CreateActionScrollUI(mSelectedActionType); break;
            case SUB_ITEM.Costume: mCostumeSelector.CreateCostumeList(); break;
        }
    }

    /// <summary>
    /// "And" binds tighter than "or" here: a slayer has all four panels, an enemy only Motion and
    /// Action, and Common none.
    /// </summary>
    bool IsOffered(SUB_ITEM sub) =>
        mSelectedActionType == ACTION_TYPE.Player || mSelectedActionType == ACTION_TYPE.Enemy && sub is SUB_ITEM.Motion or SUB_ITEM.Action;

    void EnableSubButtons()
    {
        foreach (var (index, button) in mSubBtnEvent.Index())
            button.SetGrayoutInChildren(!IsOffered((SUB_ITEM)index), IsOffered((SUB_ITEM)index));
    }
}
