/*
 * Builds the stage of the skill test and answers its pickers. Show loads the skill manager,
 * creates the figures, fills the panels and ends with Init, which sets who is present. mCharaDatas
 * is the shared record of who stands where: picking a character writes the new id there, then
 * replaces the figure, its event, its target and the list of skills. A picked skill goes to
 * OnSelectScrollSkillItem.
 */
using Velda.Race;

namespace Velda.SkillManagerTest;

/// <summary>Fires any skill of a slayer or an enemy, without a race. The key 2 pauses, 1 resumes.</summary>
public partial class SkillCheckMain : DeskScene
{
    const float ENEMY_INTERVL_X = 0.5f;

    /// <summary>
    /// Added to the list of the judgment enemy, besides the skills its own AI rows name.
    /// </summary>
    static readonly uint[] s_judgmentSkills = [60020004, 60020005];

    [SceneField] SkillCheckCharaArmatDataMgr mArmatDataMgr = null!;
    [SceneField] SkillCheckCharaSelector mCharaSelector = null!;
    [SceneField] SkillCheckArmatNumSelector mArmatNumSelector = null!;
    [SceneField] SkillCheckSkillSelector mSkillSelector = null!;
    [SceneField] SkillCheckBgSelector mBgSelector = null!;
    [SceneField] SkillMenuUI m_skillMenuUI = null!;

    /// <summary>In the order of their ids.</summary>
    [SceneField] CharaArmatSetting[] mCharaDatas = [];
    ActiveSkillManager mActiveSkillMgr = null!;
    /// <summary>
    /// The last choice of number and distance, kept because it must be applied again whenever a
    /// figure is replaced.
    /// </summary>
    EnemyNumBtnData m_enemies = new(1, ENEMY_DISTANCE.None);

    /// <summary>
    /// The order matters: Init uses the skill manager from the first step and the figures from the
    /// second.
    /// </summary>
    protected override void Show(Action onCompleted) => new SingleTask
    {
        ended => Loader.Load<SceneNode>("UI/Race/ActiveSkill.blueprint", template =>
        {
            mActiveSkillMgr = Instantiate(template!).GetComponent<ActiveSkillManager>()!;
            ended();
        }).AddTo(this),
        ended => mArmatDataMgr.Create(mCharaDatas, ended),
        mBgSelector.CreateScrollUI,
        CreateScrollUI,
        RegistBtnEv,
        Init,
    }.Play(onCompleted);

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.One)) mActiveSkillMgr.Resume();
        if (Input.IsPressed(Key.Two)) mActiveSkillMgr.Pause();
    }

    /// <summary>
    /// None has no entry, so the index is the id less one: Slayer, 1, is at 0 and Enemy2, 6, is at
    /// 5. The array therefore needs all six places.
    /// </summary>
    CharaArmatSetting CharaData(UNIQUE_ID id) => mCharaDatas[(int)id - 1];

    /// <summary>
    /// The enemy side stands for the first enemy alone; the second can't be picked to fire or be
    /// replaced.
    /// </summary>
    CharaArmatSetting CharaData(SKILL_TYPE type) => CharaData(type == SKILL_TYPE.Slayer ? UNIQUE_ID.Slayer : UNIQUE_ID.Enemy1);

    static CHARA_SIZE_TYPE SizeOf(CharaArmatSetting setting) =>
        setting.mIsEnemy ? EnemyMstTable.Require(setting.mCharaId).Size : CHARA_SIZE_TYPE.SIZE_S;

    void CreateScrollUI()
    {
        m_skillMenuUI.Init();
        // Enemies whose AI ids are all 0 are left out, as they name no skill to fire.
        mCharaSelector.SetListAndCreate(
            CheckFigures.Slayers, EnemyMstTable.Instance.Where(static row => row.ActionAiList.Any(static id => id != 0)),
            CharaData(SKILL_TYPE.Slayer).mCharaId, CharaData(SKILL_TYPE.Enemy).mCharaId);
        ListSkills(SKILL_TYPE.Slayer);
    }

    void RegistBtnEv()
    {
        (string Caption, SkillCheckPanel Panel)[] pickers =
            [("Characters", mCharaSelector), ("Numbers", mArmatNumSelector), ("Background", mBgSelector), ("Skill range", m_skillMenuUI)];
        // Each button opens its own panel and closes the other three.
        foreach (var (caption, chosen) in pickers)
            Buttons.Add(caption, () => pickers.ForEach(one => one.Panel.SetActive(one.Panel == chosen)));
        mCharaSelector.OnReleased = OnSelectScrollCharaItem;
        mSkillSelector.OnReleased = OnSelectScrollSkillItem;
        mArmatNumSelector.OnReleasedRivelNum = OnSelectRivalNumBtn;
        mArmatNumSelector.OnReleasedEnemyNum = OnSelectEnemyNumBtn;
        m_skillMenuUI.OnApply = () => ListSkills(SKILL_TYPE.Slayer);
    }

    void Init()
    {
        ListenToSkills();
        // Every place gets its event, present or not, because those who are absent can still fire.
        foreach (var setting in mCharaDatas) RegisterAnimationEvent(setting);
        SetPresent(CharaData(UNIQUE_ID.Slayer), true);
        // Starts without rivals and, by the first value of m_enemies, with one enemy.
        OnSelectRivalNumBtn(0);
        OnSelectEnemyNumBtn(m_enemies);
    }

    void ListSkills(SKILL_TYPE shown)
    {
        // Both lists are rebuilt each time, so that the other tab is up to date too; the argument
        // only says which tab is opened.
        mSkillSelector.SlayerSkillList = [.. GetActiveSkillIds(CharaData(SKILL_TYPE.Slayer).mCharaId).Select(ActiveSkillMstTable.FindRow)];
        mSkillSelector.EnemySkillList = [.. GetEnemySkillIds(CharaData(SKILL_TYPE.Enemy).mCharaId).Select(ActiveSkillMstTable.FindRow)];
        mSkillSelector.Create(shown);
    }

    /// <summary>
    /// From the cards, only skills for this character count, without zeros and repeats. From the id
    /// range, the character plays no part: every row of the skill table with both bounds included
    /// is taken. With a minimum of 1 and a blank maximum, that is each id from 1 up to
    /// int.MaxValue.
    /// </summary>
    IEnumerable<uint> GetActiveSkillIds(uint charaId) => m_skillMenuUI.UseCard
        ? CardMstTable.Instance.Where(card => card.CharaId.Contains(charaId))
            .SelectMany(card => new CardDataWithMst(card).GetActiveSkilIdsToChara(charaId)).Where(static id => id != 0).Distinct()
        : ActiveSkillMstTable.Instance.Select(static row => row.ActiveSkillId)
            .Where(id => id >= m_skillMenuUI.MinValue && id <= m_skillMenuUI.MaxValue);

    static IEnumerable<uint> GetEnemySkillIds(uint enemyId)
    {
        // An AI id without a row gives skill 0, which is dropped below.
        var own = EnemyMstTable.Require(enemyId).ActionAiList
            .Select(static id => (uint)(EnemyAiMstTable.FindRow(id)?.ExecutionSkillId ?? 0));
        // Only the first row that names an enemy is compared; if there is none, the result is
        // false.
        var isJudge = JudgmentEnemyMstTable.Instance.FirstOrDefault(static row => row.EnemyId != 0)?.EnemyId == enemyId;
        return own.Where(static id => id != 0).Concat(isJudge ? s_judgmentSkills : []);
    }

    /// <summary>Who is absent is neither seen nor hit, but can still fire.</summary>
    void SetPresent(CharaArmatSetting setting, bool isPresent)
    {
        var id = setting.mUniqueId;
        mArmatDataMgr.SetActive(id, isPresent);
        // Removed in either case before it is registered, so that calling this twice doesn't leave
        // the same target there twice.
        mActiveSkillMgr.RemoveTarget((int)id);
        if (isPresent)
            mActiveSkillMgr.RegisterTarget((int)id, setting.mLaneId, mArmatDataMgr.GetTransform(id), SizeOf(setting), setting.mIsEnemy);
    }

    void OnSelectRivalNumBtn(int count)
    {
        // With a count of 2, Rival1 (0) and Rival2 (1) are below it and present, while Rival3 (2)
        // is absent.
        for (var id = UNIQUE_ID.Rival1; id <= UNIQUE_ID.Rival3; id++) SetPresent(CharaData(id), id - UNIQUE_ID.Rival1 < count);
    }

    void OnSelectEnemyNumBtn(EnemyNumBtnData enemies)
    {
        m_enemies = enemies;
        // While a figure is being loaded the choice is only stored; the callback in
        // OnSelectScrollCharaItem applies it afterwards.
        if (m_isLoading) return;
        SetPresent(CharaData(UNIQUE_ID.Enemy1), enemies.mEnemyNum > 0);
        SetPresent(CharaData(UNIQUE_ID.Enemy2), enemies.mEnemyNum > 1);
        MoveSecondEnemyPos();
    }

    void MoveSecondEnemyPos()
    {
        var (first, second) = (CharaData(UNIQUE_ID.Enemy1), CharaData(UNIQUE_ID.Enemy2));
        // Starts at the first enemy and adds half its size value, a fixed 1 and the chosen gap: 0
        // for Near, 0.5 for Middle, 1 for Far. None is -1 and takes off 0.5, but it is only used
        // when the second enemy is absent.
        var x = first.mStartPos.X + (int)SizeOf(first) * 0.5f + 1f + (int)m_enemies.mSecondEnemyDistance * ENEMY_INTERVL_X;
        mArmatDataMgr.GetTransform(second.mUniqueId).LocalPosition = new(x, second.mStartPos.Y, 0f);
    }

    void OnSelectScrollCharaItem(uint charaId, SKILL_TYPE type)
    {
        var setting = CharaData(type);
        if (!CanPlay(setting.mUniqueId)) return;
        (setting.mCharaId, m_isLoading) = (charaId, true);
        // The target refers to the old figure's transform, which Create is about to destroy.
        mActiveSkillMgr.RemoveTarget((int)setting.mUniqueId);
        mArmatDataMgr.Create(setting, () =>
        {
            // Must come before OnSelectEnemyNumBtn, which would otherwise return early.
            m_isLoading = false;
            RegisterAnimationEvent(setting);
            SetPresent(setting, true);
            // Hides the new enemy again if the chosen number is 0, and moves the second enemy,
            // since the first may now have another size.
            OnSelectEnemyNumBtn(m_enemies);
            ListSkills(type);
        });
    }
}
