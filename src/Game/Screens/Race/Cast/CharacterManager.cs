/*
 * Builds fighters from their configuration and keeps them in one list that the searches, pauses
 * and sorting work on. AllLoadArmat comes first, as it loads the parts, weapons and costume
 * textures that the figures are later made from. Each fighter then goes through Create, which
 * gives it id, battle data and UI and lists it, and through Dress, which gives it its figure. Race
 * fighters are also tied to the race by RegistInRace and offered to a controller; those of a
 * judgment stop before that step.
 */
namespace Velda.Race;

/// <summary>Makes and owns all fighters of a race, or the two of a judgment, where it has no controllers and no assists.</summary>
public partial class CharacterManager : CachableSceneComponent
{
    [SceneField] CharacterUIManager mUIManager = null!;
    [SceneField] CharacterArmatManager mArmatMgr = null!;
    [SceneField] SceneNode mRunnerBlueprint = null!;
    [SceneField] SceneNode mEnemyBlueprint = null!;

    readonly List<BattleCharacter> mBattleCharaList = [];

    [SceneField] public PlayerController PlayerCtrl { get; private set; } = null!;
    [SceneField] public NpcController[] NpcCtrlArray { get; private set; } = [];
    [SceneField] public EnemyController EnemyCtrl { get; private set; } = null!;

    /// <summary>The rivals' controllers that have a runner.</summary>
    public NpcController[] Rivals { get; private set; } = [];
    public IReadOnlyList<BattleCharacter> BattleCharacterList => mBattleCharaList;

    static RaceConfigDataManager Config => RaceConfigDataManager.Instance;

    /// <summary>
    /// TrueForAll is true for an empty list, so the count is asked first: before any fighter is
    /// made the answer is false.
    /// </summary>
    public bool CheckCharacterReady() => mBattleCharaList.Count > 0 && mBattleCharaList.TrueForAll(static fighter => fighter.IsReady);

    public BattleCharacter? GetBattleCharacter(int uniqueId)
    {
        foreach (var fighter in mBattleCharaList)
            if (fighter.UniqueId == uniqueId) return fighter;
        return null;
    }

    /// <summary>
    /// Finds the first one made of that type, whether or not it is active or alive; null if there
    /// is none.
    /// </summary>
    public BattleCharacter? GetBattleCharacter(CHARACTER_TYPE type) => mBattleCharaList.Find(fighter => fighter.CharaType == type);

    /// <summary>
    /// Goes by IsActive; IsDead is not asked here.
    /// </summary>
    public BattleCharacter[] GetAliveBattleCharacters(CHARACTER_TYPE type, int lane) =>
        [.. Active(type).Where(fighter => fighter.BelongLane == lane)];

    public NpcController? FindRival(int rank)
    {
        // IsRegist is asked first, so a controller without a runner is never matched by its rank.
        foreach (var rival in NpcCtrlArray)
            if (rival.IsRegist && rival.RankNum == rank) return rival;
        return null;
    }

    /// <summary>Loads the figures, costumes and weapons of all who take part.</summary>
    public void AllLoadArmat(Action onCompleted)
    {
        var (team, rivals) = (Config.PlayerConfigureArray, Config.RivalConfigureArray);
        // Several fighters may share a part, so the list is cut down with Distinct below and each
        // part is loaded once.
        ArmatMst[] figures =
        [
            .. team.SelectMany(static member => member.ArmatMstArray), .. rivals.SelectMany(static rival => rival.ArmatMstArray),
            .. Config.EnemySpawnArray.SelectMany(static spawn => spawn.ArmatMstArray),
        ];
        // WeaponOf gives null for a character that carries none, and OfType drops these nulls as
        // it unwraps the rest.
        var weapons = team.Select(WeaponOf).Concat(rivals.Select(static rival => WeaponOf(rival.CharaMst, null))).OfType<ArmatWeapon>();
        // A judgment has no enemy controller. In a race the controller gets EnemySpawn as its way
        // to make enemies, so it needs no link to this class.
        if (EnemyCtrl != null) EnemyCtrl.CreateEnemyFunc = EnemySpawn;
        new MultiTask
        {
            figures.Distinct().SelectTask(figure => ended => mArmatMgr.LoadArmat(figure, ended)),
            team.Select(CostumeOf).NotNull().SelectTask(costume => ended => mArmatMgr.LoadCostumeTexture(costume, ended)),
            weapons.SelectTask(weapon => ended => mArmatMgr.LoadWeapon(weapon, ended)),
        }.Play(onCompleted);
    }

    public void CreatePlayer(PlayerConfigData configure)
    {
        var player = CreateMember(configure, isJudgment: false);
        // Tied to the race before the controller takes it over, so the controller never holds a
        // runner without its position converter and interrupt handler.
        RegistInRace(player);
        PlayerCtrl.RegistPlayer(player);
    }

    public void CreateNpc(RivalConfigData configure)
    {
        var data = new BattleCharacterData(CHARACTER_TYPE.NPC, true, CHARA_SIZE_TYPE.SIZE_S, 0, false) { BelongLane = configure.Lane };
        var rival = Create<PlayerCharacter>(mRunnerBlueprint, configure.CharaId, data, configure.CreateBattleParamater());
        rival.SetCharaMst(configure.CharaMst);
        foreach (var skillId in (uint[])[configure.UseAttackSkillId, configure.UseSupportSkillId_1, configure.UseSupportSkillId_2])
            rival.AddSkillId(skillId);
        Dress(rival, configure.ArmatMstArray, 0, WeaponOf(configure.CharaMst, null), null);
        rival.SetShaded(true);
        RegistInRace(rival);
        // The first free controller takes the rival. With none free, the rival is still made and
        // listed, but no controller drives it.
        Array.Find(NpcCtrlArray, static ctrl => !ctrl.IsRegist)?.RegistNpc(rival);
        // Worked out anew after each rival, so Rivals grows as they are made and keeps the order
        // of NpcCtrlArray.
        Rivals = Array.FindAll(NpcCtrlArray, static ctrl => ctrl.IsRegist);
    }

    public EnemyCharacter EnemySpawn(EnemySpawnData spawn)
    {
        var enemy = CreateEnemy(spawn, isJudgment: false);
        RegistInRace(enemy);
        EnemyCtrl.RegistEnemy(enemy);
        // Added once, here: an enemy's skill holds the player's skills off, but an escort's leaves that to the boss's.
        enemy.AddActiveSkillPlayCallback((_, _, _) =>
        {
            // IsEscort is read when the skill is played and not at the spawn, so a value set after
            // this method returns still counts.
            if (!enemy.IsEscort) OnPlayEnemySkill();
        });
        enemy.AddEndedActiveSkillEvent(_ =>
        {
            if (!enemy.IsEscort) OnEndEnemySkill();
        });
        return enemy;
    }

    /// <summary>A figure that looks just like a member of the team, and is no fighter.</summary>
    public CharacterArmat CreateDouble(PlayerConfigData member) =>
        CreateFigure(member.ArmatMstArray, 0, WeaponOf(member), CostumeOf(member));

    /// <summary>
    /// A judgment's fighters enter mBattleCharaList through Create like the others, but skip
    /// RegistInRace, which needs a ProductionManager, and the controllers.
    /// </summary>
    public PlayerCharacter CreateJudgementPlayer(PlayerConfigData configure) => CreateMember(configure, isJudgment: true);
    public EnemyCharacter CreateJudgementEnemy(EnemySpawnData spawn) => CreateEnemy(spawn, isJudgment: true);

    /// <summary>
    /// The query is lazy and runs over the list itself: making a fighter while looping over it
    /// would throw, because Create adds to that list. Copy it first, as GetAliveBattleCharacters
    /// does.
    /// </summary>
    IEnumerable<BattleCharacter> Active() => mBattleCharaList.Where(static fighter => fighter.IsActive);
    IEnumerable<BattleCharacter> Active(CHARACTER_TYPE type) => Active().Where(fighter => fighter.CharaType == type);

    /// <summary>
    /// Equipment shows only if the member has IsAdaptEquipView set; otherwise the weapon is chosen
    /// from the character alone.
    /// </summary>
    static ArmatWeapon? WeaponOf(PlayerConfigData member) =>
        WeaponOf(member.CharaMst, member.IsAdaptEquipView ? member.EquipWeaponMst : null);
    /// <summary>
    /// Only a character of type MAIN carries a weapon; for others the null makes CreateFigure leave
    /// the hands empty.
    /// </summary>
    static ArmatWeapon? WeaponOf(CharaMst chara, EquipMst? equip) =>
        chara.CharaType == CHARA_TYPE.MAIN ? ArmatWeapon.Of(chara, equip) : null;

    /// <summary>The figure wears its usual one by itself.</summary>
    static CharaCostumeMst? CostumeOf(PlayerConfigData member) => member.CostumeMst is { IsDefault: 0 } costume ? costume : null;

    PlayerCharacter CreateMember(PlayerConfigData configure, bool isJudgment)
    {
        var data = new BattleCharacterData(CHARACTER_TYPE.PLAYER, !isJudgment, CHARA_SIZE_TYPE.SIZE_S, configure.ConditionId, isJudgment)
        {
            BelongLane = Config.PlayerBelongLane,
        };
        var player = Create<PlayerCharacter>(mRunnerBlueprint, configure.CharaId, data, configure.CreateBattleParamater());
        player.SetCharaMst(configure.CharaMst);
        // A member without card data gets no skills, and the loop runs over an empty list.
        foreach (var skillId in configure.CardDataWithMst?.ActiveSkillIdsSV ?? []) player.AddSkillId(skillId);
        player.SetSpiritBurstPlayCallback(OnSpiritBurst);
        Dress(player, configure.ArmatMstArray, 0, WeaponOf(configure), CostumeOf(configure));
        return player;
    }

    EnemyCharacter CreateEnemy(EnemySpawnData spawn, bool isJudgment)
    {
        var row = spawn.EnemyMst;
        // An enemy of a judgment never gets the barrage flag, whatever its row says.
        var data = new BattleCharacterData(CHARACTER_TYPE.ENEMY, !isJudgment && row.Isbarrage != 0, row.Size, 0, isJudgment);
        var enemy = Create<EnemyCharacter>(mEnemyBlueprint, spawn.EnemyId, data, spawn.CreateBattleParamater());
        enemy.SetCharageBreakRushCallback(ChargeBreakRushCallback, ChargeBreakMissCallback);
        Dress(enemy, spawn.ArmatMstArray, row.ArmatVariation, null, null);
        return enemy;
    }

    /// <summary>
    /// The blueprint must carry a T. The caller has to call Dress afterwards, since the fighter is
    /// listed here while it still has no figure.
    /// </summary>
    T Create<T>(SceneNode blueprint, uint configId, BattleCharacterData data, BattleParameter param) where T : BattleCharacter
    {
        var fighter = Instantiate(blueprint, Transform).GetComponent<T>()!;
        // The id comes from the new component, so it is known only now, and it must be set before
        // the name and SetBattleData use it. An enemy of config 12 with id 340 is named
        // "Enemy_12_340".
        data.UniqueId = fighter.Id;
        fighter.Node.Tag = data.CharaType switch { CHARACTER_TYPE.PLAYER => "Player", CHARACTER_TYPE.NPC => "Npc", _ => "Enemy" };
        fighter.Name = $"{fighter.Node.Tag}_{configId}_{data.UniqueId}";
        fighter.SetBattleData(configId, data, param, mUIManager.CreateBattleUI());
        fighter.SetActiveSkillPlayCallback(OnSkill);
        mBattleCharaList.Add(fighter);
        return fighter;
    }

    /// <summary>
    /// The scale of the whole figure is taken from the first part, so parts must not be empty.
    /// </summary>
    void Dress(BattleCharacter fighter, ArmatMst[] parts, uint variation, ArmatWeapon? weapon, CharaCostumeMst? costume) =>
        fighter.SetPossessArmat(CreateFigure(parts, variation, weapon, costume), parts[0].ScaleRate);

    CharacterArmat CreateFigure(ArmatMst[] parts, uint variation, ArmatWeapon? weapon, CharaCostumeMst? costume)
    {
        var figure = mArmatMgr.CreateCharacterArmat(parts, 0, BattleCharacter.CHARACTER_LAYER, isShadowBone: true, variation)!;
        if (weapon != null) mArmatMgr.PutWeaponOn(figure, weapon.Value);
        if (costume == null) return figure;

        // A costume can be put on only once the figure is ready, so the figure is returned before
        // it wears it. The texture is the one AllLoadArmat loaded, as both pick it with CostumeOf.
        this.CallWaitForCondition(() => figure.IsReady, () =>
        {
            figure.SetupChangeCostume();
            figure.ChangeCostume(mArmatMgr.GetCostumeTexture(costume));
        });
        return figure;
    }

    void RegistInRace(BattleCharacter fighter)
    {
        // Both handlers are bound to the objects that exist at this moment, so ProductionManager
        // and mActiveSkillMgr must be there before the first race fighter is made.
        fighter.WgtPositionConverter = ProductionManager.Instance.GetWgtPlace;
        fighter.SetInterruptActiveSkillEvent(mActiveSkillMgr.Stop);
    }
}
