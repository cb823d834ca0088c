namespace Velda.SkillManagerTest;

/// <summary>Whose skills a list shows, and whose figure a pick replaces.</summary>
public enum SKILL_TYPE { Slayer, Enemy }

/// <summary>The gap before the second enemy.</summary>
public enum ENEMY_DISTANCE { None = -1, Near, Middle, Far }

public sealed record EnemyNumBtnData(int mEnemyNum, ENEMY_DISTANCE mSecondEnemyDistance);

/// <summary>A panel below the stage, with a row of buttons and a list. One that has an OK button hides itself by it.</summary>
public abstract class SkillCheckPanel : CachableSceneComponent
{
    [SceneField] protected CheckButtons mButtons = null!;
    [SceneField] protected CheckList mScrollUI = null!;
    [SceneField] UIButtonEvent mOkBtnEv = null!;

    protected override void OnWake() => mOkBtnEv.OnClick(() => Node.SetActive(false));
}

/// <summary>Picks the slayer and the first enemy.</summary>
public class SkillCheckCharaSelector : SkillCheckPanel
{
    public Action<uint, SKILL_TYPE>? OnReleased { get; set; }

    public void SetListAndCreate(IEnumerable<CharaMst> slayers, IEnumerable<EnemyMst> enemies, uint slayerId, uint enemyId)
    {
        List<(uint Id, string Name)>[] lists =
        [
            [.. slayers.Select(static row => (row.CharaId, row.CharaName))],
            [.. enemies.Select(static row => (row.EnemyId, row.CharaName))],
        ];
        uint[] selected = [slayerId, enemyId];
        mButtons.AddChoices(Enum.GetValues<SKILL_TYPE>(), static type => $"{type}", Create);
        Create(SKILL_TYPE.Slayer);

        void Create(SKILL_TYPE type) => mScrollUI.Show(lists[(int)type], static row => row.Name,
            row => OnReleased?.Invoke(selected[(int)type] = row.Id, type),
            lists[(int)type].FindIndex(row => row.Id == selected[(int)type]));
    }
}

/// <summary>Picks how many rivals and enemies there are.</summary>
public class SkillCheckArmatNumSelector : SkillCheckPanel
{
    const int MostRivals = 3;

    static readonly EnemyNumBtnData[] enemyNumBtnData =
    [
        new(0, ENEMY_DISTANCE.None), new(1, ENEMY_DISTANCE.None),
        new(2, ENEMY_DISTANCE.Near), new(2, ENEMY_DISTANCE.Middle), new(2, ENEMY_DISTANCE.Far),
    ];

    [SceneField] CheckButtons mRivalNumBtnEv = null!, mEnemyNumBtnEv = null!;

    public Action<int>? OnReleasedRivelNum { get; set; }
    public Action<EnemyNumBtnData>? OnReleasedEnemyNum { get; set; }

    protected override void OnWake()
    {
        base.OnWake();
        mRivalNumBtnEv.AddChoices(Enumerable.Range(0, MostRivals + 1), static n => $"Rivals {n}", n => OnReleasedRivelNum?.Invoke(n));
        CheckButtons.Light(mEnemyNumBtnEv.AddChoices(enemyNumBtnData, CaptionOf, data => OnReleasedEnemyNum?.Invoke(data)), 1);
    }

    static string CaptionOf(EnemyNumBtnData data) =>
        $"Enemies {data.mEnemyNum}{(data.mEnemyNum > 1 ? $"\n{data.mSecondEnemyDistance}" : "")}";
}

/// <summary>Picks the background.</summary>
public class SkillCheckBgSelector : SkillCheckPanel
{
    [SceneField] CheckBackground mBgRoot = null!;

    public static IReadOnlyList<uint> BgIdTbl => [.. CheckBackground.Ids];

    public void CreateScrollUI(Action onCompleted)
    {
        mScrollUI.Show(BgIdTbl, static id => $"{id}", id => mBgRoot.Show(id), chosen: 0);
        mBgRoot.Show(BgIdTbl[0], onCompleted);
    }
}

/// <summary>The skills of the slayer and of the enemy, on two tabs. A skill that the table lacks is a blank row.</summary>
public class SkillCheckSkillSelector : SkillCheckPanel
{
    UIButtonEvent[] mTabBtns = [];

    public Action<uint, SKILL_TYPE>? OnReleased { get; set; }
    public List<ActiveSkillMst?> SlayerSkillList { get; set; } = [];
    public List<ActiveSkillMst?> EnemySkillList { get; set; } = [];

    public void Create(SKILL_TYPE type)
    {
        CheckButtons.Light(mTabBtns, (int)type);
        mScrollUI.Show(type == SKILL_TYPE.Enemy ? EnemySkillList : SlayerSkillList,
            static skill => skill == null ? "" : $"{skill.ActiveSkillName.ReplaceLineEndings("")}\n({skill.ActiveSkillId})", skill =>
            {
                if (skill != null) OnReleased?.Invoke(skill.ActiveSkillId, type);
            });
    }

    protected override void OnWake() =>
        mTabBtns = mButtons.AddChoices(Enum.GetValues<SKILL_TYPE>(), static type => $"{type}\nskills", Create);
}

/// <summary>Says whether the slayer's skills are those of the cards, or those in a range of ids.</summary>
public class SkillMenuUI : SkillCheckPanel
{
    public const int DefalutMinInputValue = 1;

    [SceneField] TextField m_minInputUI = null!, m_maxInputUI = null!;

    public Action? OnApply { get; set; }
    public bool UseCard { get; private set; } = true;
    public int MinValue => ValueOf(m_minInputUI, ifBlank: int.MinValue);
    public int MaxValue => ValueOf(m_maxInputUI, ifBlank: int.MaxValue);

    public void Init()
    {
        mButtons.AddChoices([true, false], static useCard => useCard ? "Cards" : "Id range", Apply);
        m_minInputUI.Value = $"{DefalutMinInputValue}";
    }

    public void Apply(bool useCard)
    {
        UseCard = useCard;
        OnApply.Call();
    }

    static int ValueOf(TextField input, int ifBlank) =>
        string.IsNullOrWhiteSpace(input.Value) ? ifBlank : int.TryParse(input.Value, out var value) ? value : 0;
}

/// <summary>Says whether special skills play without their card's cut-in.</summary>
public class SkillCheckCutInSkipBtn : SceneComponent
{
    [SceneField] UIButtonEvent mButtonEv = null!;

    public bool IsSkip { get; set; } = true;
    public Action? OnSelect { get; set; }

    protected override void OnWake() => mButtonEv.OnClick(() =>
    {
        IsSkip = !IsSkip;
        CheckButtons.SetCaption(mButtonEv, IsSkip ? "カード演出を\nスキップする" : "カード演出を\nスキップしない");
        CheckButtons.SetLit(mButtonEv, IsSkip);
        OnSelect.Call();
    });
}
