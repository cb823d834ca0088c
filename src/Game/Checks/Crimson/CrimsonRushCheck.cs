/*
 * Puts one crimson before a background and lets its figure and path be changed from menu pages
 * that open over one another. Show binds the buttons, then loads the background, the settings and
 * the crimson, and the first figure last, because LoadArmat hands its result to mCrimson. A chosen
 * path goes through Loop to SetOut, which repeats it; a new figure or a reload ends in Stand,
 * which holds the crimson still. The stack of pages changes only through TurnPage.
 */
using Velda.Race;
using static CrimsonRush.BasicCrimson;

namespace CrimsonRush;

/// <summary>One crimson on a course, in any figure and on any path of the rush's settings; and a whole rush inside a race.</summary>
public class CrimsonRushCheck : CheckScene
{
    const string CrimsonPath = "UI/Scenens/CrimsonRush/SingleCrimson.blueprint";

    /// <summary>It rests a moment on each node, as in a wave.</summary>
    static readonly CrimsonRushAppearSettings s_group = new() { mIdleTurnTime = 0.2f };

    [SceneField] CheckBackground mBGRoot = null!;
    [SceneField] CharacterArmatManager mArmatMgr = null!;
    [SceneField] SceneNode mMenuRoot = null!;
    [SceneField] CheckButtons mTopMenu = null!, mMoveParamRoot = null!;
    [SceneField] UIButtonEvent mEventBack = null!, mEventHide = null!;
    [SceneField] CheckList mList = null!;
    [SceneField] Label mNote = null!;
    [SceneField] RushRun mRun = null!;

    /// <summary>The pages over the top one.</summary>
    readonly Stack<Component> mOpenMenuArray = [];
    CrimsonRushSettings mSettingList = null!;
    BasicCrimson mCrimson = null!;

    /// <summary>
    /// Enemies without a matching row drop out, and of those that share a file one stays, so each
    /// file name is listed once.
    /// </summary>
    static IEnumerable<ArmatMst> Figures => EnemyMstTable.Instance.Select(static enemy => ArmatMstTable.FindRow(enemy.ArmatIdCrimson))
        .NotNull().DistinctBy(static row => row.FileName);

    /// <summary>
    /// The top menu is never pushed; it is the open page whenever the stack is empty.
    /// </summary>
    Component OpenPage => mOpenMenuArray.TryPeek(out var page) ? page : mTopMenu;

    protected override void Show(Action onCompleted) => new SingleTask
    {
        Bind,
        ended => mBGRoot.Show(CheckBackground.First, ended),
        LoadSettings,
        ended => Loader.Load<SceneNode>(CrimsonPath, template =>
        {
            mCrimson = Instantiate(template!, mArmatMgr.Transform).GetComponent<BasicCrimson>()!;
            ended();
        }).AddTo(this),
        ended => LoadArmat(Figures.First(), ended),
    }.Play(onCompleted);

    void Bind()
    {
        mEventHide.OnClick(() => mMenuRoot.SetActive(!mMenuRoot.ActiveSelf));
        mEventBack.OnClick(Back);
        mTopMenu.Add("移動パラメータ", () => openMenu(mMoveParamRoot));
        // The settings are read at the tap: Bind runs before they are loaded, and a reload
        // replaces the object.
        mTopMenu.Add("出現パターン", () => OpenList(mSettingList.mTimeLines, static line => line.mTitle, _ => mRun.Play()));
        mTopMenu.Add("クリムゾン選択", () => OpenList(Figures, static row => row.FileName, row => LoadArmat(row, null)));
        mTopMenu.Add("リロード", () => LoadSettings(Stand));
        foreach (var type in Enum.GetValues<MoveType>().Except([MoveType.Unknown, MoveType.Count]))
            mMoveParamRoot.Add($"{type}",
                () => OpenList(mSettingList.mMoveParameter.PathsOf(type), static path => $"{path.mID} {path.mName}", Loop));
    }

    void LoadSettings(Action onCompleted) => CrimsonRushSettings.LoadAssetBundle(settings =>
    {
        // The scene may be gone when the bundle arrives; then the remaining steps are not started.
        if (this == null) return;
        mSettingList = settings!;
        onCompleted();
    });

    void LoadArmat(ArmatMst row, Action? onCompleted) => mArmatMgr.LoadArmat(row, () =>
    {
        if (this == null) return;
        mCrimson.SetArmat(mArmatMgr.CreateCharacterArmat(row, 0, BattleCharacter.FRONT_LAYER, isShadowBone: false));
        Stand();
        onCompleted.Call();
    });

    void Loop(CrimsonMoveParameterBase path)
    {
        // Only segments can be run. Any other kind of path leaves the crimson standing, and the
        // note says why.
        if (path is CrimsonMoveParameterSegments segments) SetOut(segments);
        else Stand();
        mNote.Text = path is CrimsonMoveParameterSegments ? "" : "ジャンプは設定だけで、ゲームに動きはありません";
    }

    void SetOut(CrimsonMoveParameterSegments path)
    {
        mCrimson.Enabled = true;
        mCrimson.SetMoveParameter(s_group, new(), path, delay: 0f);
        mCrimson.StartUp(isPlayLoop: true);
    }

    void Stand()
    {
        // The empty path replaces the one that was running. Disabling must come after it, since
        // SetOut enables the crimson.
        SetOut(new());
        mCrimson.Enabled = false;
        mCrimson.SetAnimation(isWaiting: true);
    }

    void OpenList<T>(IEnumerable<T> entries, Func<T, string> textOf, Action<T> onTap)
    {
        openMenu(mList);
        mList.Show(entries, textOf, onTap, chosen: -1);
    }

    void openMenu(Component page) => TurnPage(() => mOpenMenuArray.Push(page));

    /// <summary>
    /// Needs an open page, as Pop throws on an empty stack; TurnPage hides the button when the last
    /// page goes.
    /// </summary>
    void Back() => TurnPage(() => mOpenMenuArray.Pop());

    void TurnPage(Action turn)
    {
        // OpenPage is asked twice and answers differently: first the page to hide, then the one
        // that turn has brought to the top.
        OpenPage.SetActive(false);
        turn();
        OpenPage.SetActive(true);
        mEventBack.SetActive(mOpenMenuArray.Count > 0);
        mNote.SetEmpty();
    }
}
