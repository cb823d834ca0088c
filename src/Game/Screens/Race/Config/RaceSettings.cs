namespace Velda.Race;

/// <summary>The race's effects, distances and waits. Distances are units of the world, in which a block of the course is 10 long.</summary>
public class RaceSettings : DataAsset
{
    static readonly RaceSettings s_defaults = new();

    /// <summary>The sheet of the race or judgment that is on; the defaults where there is none.</summary>
    public static RaceSettings Current => RaceConfigDataManager.Exists ? RaceConfigDataManager.RaceSettings : s_defaults;

    // The course
    [SceneField] public float RaceRankingStartTime = 4f, RaceClearWaitTime = 2f;
    [SceneField] public float EnemySpawnDistance = 10f;
    [SceneField] public float StageViewSpeed = 10f, StageFrontSpeed = -6f;
    [SceneField] public int RaceLastSpurtBlock = 2;
    [SceneField] public float RaceLastSpurtZone = 0.8f;
    [SceneField] public uint RaceStartEffectId = 20020002, GoalEffectID;
    [SceneField] public uint BuffEffectId_Normal = 20060001, BuffEffectId_Rare = 20060002;

    // Fighters
    [SceneField] public int RunnerMaxNum = 3;
    [SceneField] public float ArmatCharaSize = 0.4f, CharaHeight = 2f, CharaHalfHeight = 1f;

    /// <summary>Tints the rivals and their enemies, so that the player finds his own.</summary>
    [SceneField] public Color OthersColor = Color.White;
    [SceneField] public int CharaEffectSortOrder = 50, CharaUiSortOrder = 80;
    [SceneField] public float DefaultCharaSpeed = 3f, DefaultCharaDecele = 0.4f;
    [SceneField] public float DefaultCharaDashRegist = 0.5f, DefaultCharaDashPower = 10f;
    [SceneField] public float DefaultCharaTarget = 2f, DefaultCharaSearch = 5f;
    [SceneField] public float CharaBattleStartWait = 0.5f, CharaBattleEndWait = 1f;
    [SceneField] public float RunnerRankPositionX = 10f;
    [SceneField] public Vector3 SandSmokeOffset;
    [SceneField] public Vector2 HpUIViewPos = new(-50f, 140f);
    [SceneField] public uint CharaChangeEffectId, RevivalEffectId = 20010002, PlayerCircleEffectId = 20010003;
    [SceneField] public uint IllnessEffectId = 90000003;

    /// <summary>Percent of the hp from which down a runner only walks.</summary>
    [SceneField] public int PlayerExhaustionRate = 30;
    [SceneField] public float ManualInputGuideTime = 1f, GuardInputTime = 0.25f;
    [SceneField] public float PlayerVoiceRecastTime = 3f;

    // Blows
    [SceneField] public float HitStopTime = 0.1f, EnemyDamageFlashTime = 0.1f;
    [SceneField] public uint MoveAttackEffectId = 21090001, DefaultHitEffectId = 21020001;
    [SceneField] public uint HitEffectId_01 = 21020002, HitEffectId_02 = 21020003, HitEffectId_03 = 21020004;
    [SceneField] public uint HitEffectId_04 = 21020005, HitEffectId_05 = 21020006;
    [SceneField] public uint DefaultHealHpEffectId, DefaultHealMpEffectId, HitAbStunEffectId, AbStunEffectId;
    [SceneField] public uint GuardHitEffectId = 21070002;
    [SceneField] public Vector2 GuardEffectHelpOffset = new(0.5f, 0.1f);

    // Buffs, and the rates from which they show their large effects
    [SceneField] public uint BuffSpeedEffectId, BuffAttackEffectId, BuffDefenceEffectId;
    [SceneField] public uint BuffLargeSpeedEffectId, BuffLargeAttackEffectId, BuffLargeDefenceEffectId;
    [SceneField] public uint DebuffSpeedEffectId, DebuffAttackEffectId, DebuffDefenceEffectId;
    [SceneField] public uint DebuffLargeSpeedEffectId, DebuffLargeAttackEffectId, DebuffLargeDefenceEffectId;
    [SceneField] public float BuffLargeAttackValue = 2.4f, BuffLargeDeffenceValue = 1.9f, BuffLargeSpeedValue = 1.9f;
    [SceneField] public float DeBuffLargeAttackValue = 0.3f, DeBuffLargeDeffenceValue = 0.6f, DeBuffLargeSpeedValue = 0.6f;

    // Close combat
    [SceneField] public float CloseCombatProbability = 10f;
    [SceneField] public float CloseCombatReZoomTime = 0.3f, CloseCombatWaitTime = 0.3f, CloseCombatDashPower = 25f;
    [SceneField] public float BarrageTime = 1.3f;
    [SceneField] public int BarrageWinCount = 5;
    [SceneField] public uint CloseCombatEffectId_1, CloseCombatEffectId_2_1, CloseCombatEffectId_2_2, CloseCombatEffectId_3;

    // Spirit burst

    /// <summary>Percent of the hp from which down a burst can come.</summary>
    [SceneField] public float SpiritBurstProbability = 30f;
    [SceneField] public uint SpiritBurstEffectId;
    [SceneField] public uint SpiritBurstSkillId = 90000011;

    // An enemy's charge, and its break
    [SceneField] public uint ChargeLoopEffectId, ChargeShotEffectId, ChargeNotShotEffectId, ChargeBreakEffectId, ChargeMissEffectId;
    [SceneField] public uint ChargeBreakRushEffectId = 24030004;
    [SceneField] public uint ChargeBreakRushSkillId = 90000010, RaceCutinChainSkillId = 90000012;
    [SceneField] public float ChargeBreakZoom = 3.5f, ChargeBreakTime = 5f, ChargeBreakRushOffesetTime = 0.3f;
    [SceneField] public Vector3 ChargeBreakRushOffesetPos;

    // Auto play uses a support skill from this percent of the hp down, or from this rank on
    [SceneField] public float AutoSupportSkillRate = 50f;
    [SceneField] public int AutoSupportSkillRank = 3;
    [SceneField] public float AutoSupportSkillDistance = 5f;

    // Boxes and drops
    [SceneField] public float BreakItemBoxDistance = 3f, ItemBreakBackDistance = 2f, ItemDesableBackDistance = 10f;
    [SceneField] public Vector3 DropRaceItemPrePosition = new(130f, 50f, 0f);
    [SceneField] public Vector3 DropTreasurePrePosition = new(150f, 50f, 0f);
    [SceneField] public Vector3 DropCointPrePosition = new(110f, 50f, 0f);
    [SceneField] public float SkillBallDropRate = 75f;
    [SceneField] public int SkillBall_S_DropNumMin = 3, SkillBall_S_DropNumMax = 5, SkillBall_M_DropNumMin = 5, SkillBall_M_DropNumMax = 8;
    [SceneField] public uint SkillBallEffectId_1 = 20040001, SkillBallEffectId_2 = 20040002, SkillBallEffectId_3 = 20040003;

    // The camera
    [SceneField] public float DefaultCameraSize = 5f, MinCameraSize = 3f, MaxCameraSize = 7f, ZoomUpdateDiff = 0.5f;
    [SceneField] public float DefaultCameraPosY, MinCameraPosY = -2f, MaxCameraPosY = 1f, CameraZvalue = -50f;
    [SceneField] public float FollowSpeed = 10f;
    [SceneField] public Vector3 FollowOffset = new(1.5f, 0f, 0f);

    // Enemies and bosses
    [SceneField] public uint EnemyAppearEffectId, EnemyDeathEffectId, BossDeathEffectId = 25990001;
    [SceneField] public float BossSearchDistance = 2f, BossStartCameraTime = 2f, BossDefaultZoom = 6f, BossSkillMoveTime = 0.25f;
    [SceneField] public Vector3 BossDefaultFollowOffset = new(1.5f, 0f, 0f);

    /// <summary>By this much every other runner stands nearer to the boss.</summary>
    [SceneField] public float BossLineStep;
    [SceneField] public float BossDeadShakeTime = 3f, BossDeadAlphaTime = 2f;
    [SceneField] public int MinContributionCount = 1, MaxContributionCount = 999;
    [SceneField] public uint BossRankSkillId_1 = 81000001, BossRankSkillId_2 = 81000002, BossRankSkillId_3 = 81000003;

    /// <summary>The share of the boss's hp from which down the leader is announced.</summary>
    [SceneField] public float BossRankViewCondition = 0.5f;

    [SceneField] public RivalSettings RivalSettings = new();
    [SceneField] public BornusCutInUI.CharaDate[] BornusCutInDatas = [];

    public float CalcPlayerExhaustionRate => PlayerExhaustionRate / 100f;
    public float CalcSpiritBurstRate => SpiritBurstProbability / 100f;
    public BornusCutInUI.CharaDate[] GetBornusCutInDatas() => BornusCutInDatas;

    public uint[] GetPreLoadEffectArray() =>
    [
        CharaChangeEffectId, BuffSpeedEffectId, BuffAttackEffectId,
        CloseCombatEffectId_1, CloseCombatEffectId_2_1, CloseCombatEffectId_2_2, CloseCombatEffectId_3, EnemyAppearEffectId,
        ChargeLoopEffectId, ChargeShotEffectId, ChargeNotShotEffectId, ChargeBreakEffectId, ChargeBreakRushEffectId, ChargeMissEffectId,
        SkillBallEffectId_1, SkillBallEffectId_2, SkillBallEffectId_3,
    ];

    /// <summary>What else any race may show. It is loaded ahead as well, so that nothing has to be read while the runners run.</summary>
    public uint[] GetCommonEffectArray() =>
    [
        RaceStartEffectId, GoalEffectID, BuffEffectId_Normal, BuffEffectId_Rare, RevivalEffectId, IllnessEffectId, SpiritBurstEffectId,
        MoveAttackEffectId, DefaultHitEffectId, HitEffectId_01, HitEffectId_02, HitEffectId_03, HitEffectId_04, HitEffectId_05,
        DefaultHealHpEffectId, DefaultHealMpEffectId, HitAbStunEffectId, AbStunEffectId, GuardHitEffectId,
        BuffDefenceEffectId, BuffLargeSpeedEffectId, BuffLargeAttackEffectId, BuffLargeDefenceEffectId,
        DebuffSpeedEffectId, DebuffAttackEffectId, DebuffDefenceEffectId,
        DebuffLargeSpeedEffectId, DebuffLargeAttackEffectId, DebuffLargeDefenceEffectId,
    ];
}
