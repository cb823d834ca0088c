using Velda.Race;

namespace Velda.SkillManagerTest;

/// <summary>Fires any skill of a slayer or an enemy, without a race. The key 2 pauses, 1 resumes.</summary>
public class SkillCheckMain : DeskScene
{
    const int MAX_HP = 100, MIN_HP = 1, CutInOrder = 2100;

    readonly SkillCheckFighter[] m_fighters =
    [
        new(1, 2, new(-1.5f, 0f), false), new(2, 1, new(-1.2f, 1f), false), new(3, 3, new(-1.8f, -1f), false),
        new(4, 4, new(-2.1f, -2f), false), new(5, 2, new(0.2f, 0f), true), new(6, 2, new(1.7f, 0f), true),
    ];

    [SceneField] CharacterArmatManager m_figures = null!;
    [SceneField] CheckList m_list = null!;
    ActiveSkillManager m_skills = null!;
    SkillCast m_cast;
    int m_rivals, m_enemies = 1;
    bool m_isSpecial, m_isLoading, m_skipsCutIn = true;

    SkillCheckFighter Slayer => m_fighters[0];
    SkillCheckFighter Enemy => m_fighters[4];
    static IEnumerable<EnemyMst> Enemies => EnemyMstTable.Instance.Where(static row => row.ActionAiList.Any(static id => id != 0));
    IEnumerable<CardMst> Cards => CardMstTable.Instance.Where(card => card.CharaId.Contains(Slayer.CharaId));

    protected override void Show(Action onCompleted) => Loader.Load<SceneNode>("UI/Race/ActiveSkill.blueprint", template =>
    {
        m_skills = Instantiate(template!).GetComponent<ActiveSkillManager>()!;
        m_skills.mChangedMotion += (id, motion) => Of(id).Play(motion, m_isSpecial ? static () => { } : null);
        m_skills.mCompleted += (id, _) => SetSpecial(Of(id), false);
        m_skills.mHit += OnHit;
        var steps = new SingleTask();
        foreach (var fighter in m_fighters) steps.Add(ended => Cast(fighter, FirstFor(fighter), ended));
        steps.Play(() =>
        {
            Arrange();
            AddButtons();
            ListCardSkills();
            onCompleted();
        });
    }).AddTo(this);

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.One)) m_skills.Resume();
        if (Input.IsPressed(Key.Two)) m_skills.Pause();
    }

    SkillCheckFighter Of(int uniqueId) => m_fighters[uniqueId - 1];

    bool CanPlay(SkillCheckFighter fighter) => fighter.IsWait && !m_isSpecial && !m_isLoading;

    void AddButtons()
    {
        Buttons.Add("Slayer",
            () => m_list.Show(CheckFigures.Slayers, static row => row.CharaName, row => Replace(Slayer, row.CharaId)));
        Buttons.Add("Enemy", () => m_list.Show(Enemies, static row => row.CharaName, row => Replace(Enemy, row.EnemyId)));
        Buttons.Add(() => $"Rivals: {m_rivals}", () => Arrange(rivals: 1));
        Buttons.Add(() => $"Enemies: {m_enemies}", () => Arrange(enemies: 1));
        Buttons.Add(() => m_skipsCutIn ? "カード演出を\nスキップする" : "カード演出を\nスキップしない", () => m_skipsCutIn = !m_skipsCutIn);
        Buttons.Add("All skills", () => List(Slayer, ActiveSkillMstTable.Instance.Select(static row => row.ActiveSkillId)));
        Buttons.Add("Enemy skills", () => List(Enemy, EnemyAiMstTable.Instance
            .Where(ai => EnemyMstTable.Require(Enemy.CharaId).ActionAiList.Any(id => id == ai.AiId))
            .Select(static ai => (uint)ai.ExecutionSkillId)));
        Buttons.Add("Card skills", ListCardSkills);
    }

    void ListCardSkills() => List(Slayer, Cards.SelectMany(card => new CardDataWithMst(card).GetActiveSkilIdsToChara(Slayer.CharaId)));

    void List(SkillCheckFighter user, IEnumerable<uint> ids) => m_list.Show(
        ids.Distinct().Select(ActiveSkillMstTable.FindRow).OfType<ActiveSkillMst>(),
        static skill => $"{skill.ActiveSkillName.ReplaceLineEndings("")}\n({skill.ActiveSkillId})", skill => Load(user, skill));

    static uint FirstFor(SkillCheckFighter fighter) =>
        fighter.IsEnemy ? Enemies.First().EnemyId : CheckFigures.Slayers.ElementAt(fighter.UniqueId - 1).CharaId;

    void Cast(SkillCheckFighter fighter, uint charaId, Action onCompleted) => fighter.Create(charaId, m_figures, () =>
    {
        fighter.Armat.RegistEventTrigger("OnNextProduction", _ => m_skills.PlaySkill(m_cast), () => !m_isSpecial);
        onCompleted();
    });

    void Replace(SkillCheckFighter fighter, uint charaId)
    {
        if (!CanPlay(fighter)) return;
        m_isLoading = true;
        Cast(fighter, charaId, () =>
        {
            m_isLoading = false;
            Arrange();
        });
    }

    /// <summary>Adds so many, round to none again. The first enemy stays to fire skills, even when it is no target.</summary>
    void Arrange(int rivals = 0, int enemies = 0)
    {
        if (m_isSpecial) return;
        (m_rivals, m_enemies) = ((m_rivals + rivals) % 4, (m_enemies + enemies) % 3);
        foreach (var fighter in m_fighters)
        {
            var isThere = fighter.IsEnemy ? fighter.UniqueId - Enemy.UniqueId < m_enemies : fighter.UniqueId <= m_rivals + 1;
            fighter.Armat.SetRenderer(isThere);
            m_skills.RemoveTarget(fighter.UniqueId);
            if (isThere) m_skills.RegisterTarget(fighter.UniqueId, fighter.LaneId, fighter.Armat.Transform, fighter.Size, fighter.IsEnemy);
        }
    }

    void Load(SkillCheckFighter user, ActiveSkillMst skill)
    {
        if (!CanPlay(user)) return;
        m_isLoading = true;
        // Only the first skill of a card has a cut-in.
        var card = new CardDataWithMst(Cards.First());
        card.Data.active_skill = m_skipsCutIn ? [] : [skill.ActiveSkillId];
        new SingleTask { ended => m_skills.PreLoad([card], ended), ended => m_skills.PreLoad([skill.ActiveSkillId], ended) }
            .Play(() => Fire(user, skill, card));
    }

    void Fire(SkillCheckFighter user, ActiveSkillMst skill, CardDataWithMst card)
    {
        m_isLoading = false;
        var place = user.Armat.Transform;
        m_cast =
            new(user.CharaId, user.UniqueId, user.LaneId, skill.ActiveSkillId, "Front", user.Armat.SortOrder, place.Position.AsVector2());
        if (!skill.IsSpecialSkill)
        {
            m_skills.ReadySkill(m_cast, 1f);
            return;
        }
        // Some skills branch by the health that is left.
        var health = new BattleParameter(new BasicParameter { MaxHp = MAX_HP, LimitHp = MAX_HP });
        health.SetCurHp(RandomUtils.Range(MIN_HP, MAX_HP));
        SetSpecial(user, true);
        m_skills.PlayCutInSkill(health, card, user.UniqueId, user.LaneId, skill.ActiveSkillId, user.Armat.SortOrder, place);
    }

    void SetSpecial(SkillCheckFighter user, bool isSpecial)
    {
        m_isSpecial = isSpecial;
        foreach (var fighter in m_fighters)
        {
            fighter.Armat.SetSortOrder((int)fighter.LaneId * 10 + (isSpecial ? CutInOrder : 0), isSpecial ? "Front" : "Character");
            fighter.Armat.StopSwitch(isSpecial && fighter != user);
        }
        if (!isSpecial) user.Wait();
    }

    void OnHit(int uniqueId, int targetUniqueId, SkillEffectData effect, bool isLast)
    {
        if (effect.EffectType is EFFECT_TYPE.HEAL or EFFECT_TYPE.BUFF) return;
        Of(targetUniqueId).Play(effect.EffectType == EFFECT_TYPE.DEBUFF ? "damage03" : isLast ? "death" : "damage01");
    }
}
