using System.Diagnostics.CodeAnalysis;

namespace Common;

/// <summary>A spirit card: one of the player's, or one made up from the design tables to be looked at.</summary>
public sealed class CardDataWithMst : IJoinedRecord<CardData>
{
    const int SkillsPerChara = 3;

    CardMaxStatusMst mMaxStatusMst;
    CardLimitBreakMst mLimitBreakMst;

    public CardDataWithMst(CardData data) => Set(data);

    /// <summary>Keeps the card as it is now, whatever its own record takes later.</summary>
    public CardDataWithMst(CardDataWithMst other) : this(other.Data) { }

    /// <summary>The card as it is at first.</summary>
    public CardDataWithMst(CardMst mst) : this(new CardData
    {
        card_id = mst.CardId,
        chara_id = mst.CharaId.FirstOrDefault(),
        card_rarity = (uint)mst.Rarity,
        card_level = 1,
        card_attack = mst.Attack,
        card_defense = mst.Defense,
        card_luck = 1,
        view_evo_num = (byte)mst.EvoNum,
        active_skill = mst.ActiveSkill,
    })
    { }

    public CardDataWithMst(uint cardId) : this(CardMstTable.Require(cardId)) { }

    public CardData Data { get; private set; }
    public CardMst CardMst { get; private set; }

    /// <summary>The player hasn't looked at it yet.</summary>
    public bool IsNew { get; set; }

    [MemberNotNull(nameof(Data), nameof(CardMst), nameof(mMaxStatusMst), nameof(mLimitBreakMst))]
    public void Set(CardData data)
    {
        var rarity = (RARITY)data.card_rarity;
        var mst = CardMstTable.Require(data.card_id);
        (mMaxStatusMst, mLimitBreakMst) = (CardMaxStatusMstTable.Require(rarity), CardLimitBreakMstTable.Require(rarity));
        if (mst != CardMst) (ActiveSkillMsts, AutoSkillMsts) = (null!, null!);
        (CardMst, Data) = (mst, data);
    }

    public ulong CardUniqueId => Data.card_uniqid;
    public uint CardId => Data.card_id;
    public uint Level => Data.card_level;
    public uint Exp => Data.card_exp;
    public uint Attack => Data.card_attack;
    public uint Defense => Data.card_defense;
    public uint Luck => Data.card_luck;
    public uint LimitBreakNum => Data.card_limit_break;
    public RARITY Rarity => (RARITY)Data.card_rarity;
    public uint[] ActiveSkillIdsSV => Data.active_skill;
    public bool IsLock => Data.card_lock == 1;

    /// <summary>The player has chosen the evolved look.</summary>
    public bool IsViewEvoCard => Data.view_evo_num == 1;

    public uint[] CharaIds => CardMst.CharaId;
    public uint MainCharaId => CharaIds.FirstOrDefault();
    public string CardName => CardMst.CardName;
    public SEASON Season => CardMst.Season;
    public string[] ThumbnailId => CardMst.ThumbnailId;
    public string ImageId => CardMst.ImageId;
    public string ImageBgId => CardMst.ImageBgId;
    public uint[] ActiveSkillIds => CardMst.ActiveSkill;
    public uint[] AutoSkillIds => CardMst.AutoSkill;
    public uint SameCardId => CardMst.SameCardId;
    public string[] Serif => CardMst.Talk;
    public string[] Voice => CardMst.VoiceName;
    public uint LogoId => CardMst.LogoId;
    public bool HasLogo => LogoId != 0;
    public uint LogoPosId => CardMst.LogoPositionId;

    /// <summary>The card only serves to make others stronger.</summary>
    public bool IsConmbinMtl => CardMst.CombineMaterialFlag == 1;
    public bool IsEventCard => CardMst.IsEventCardFlag == 1;
    public bool IsEvolved => CardMst.EvoNum != 0;

    /// <summary>One for each of <see cref="ActiveSkillIds"/>, null where there is no such skill.</summary>
    public ActiveSkillMst?[] ActiveSkillMsts
    {
        get => field ??= Array.ConvertAll(ActiveSkillIds, ActiveSkillMstTable.FindRow);
        private set;
    }

    /// <summary>In the order of their table.</summary>
    public AutoSkillMst[] AutoSkillMsts
    {
        get => field ??= [.. AutoSkillMstTable.Instance.Where(skill => AutoSkillIds.Contains(skill.AutoSkillId))];
        private set;
    }

    public CardGrowth Growth => new(CardMst, mMaxStatusMst, mLimitBreakMst);
    public uint OneLimitBreak => mLimitBreakMst.UpLevel;
    public uint MaxLimitBreak => mLimitBreakMst.MaxLimitBreak;
    public uint MaxLuck => mMaxStatusMst.MaxLuck;

    /// <summary>The highest level with the limit breaks so far.</summary>
    public uint MaxLevel => Growth.MaxLevel(LimitBreakNum);

    /// <summary>The highest level with all limit breaks.</summary>
    public uint MaxLimitLevel => Growth.HighestLevel;

    /// <summary>No material could add anything.</summary>
    public bool IsFullyGrown => Level >= MaxLimitLevel && Luck >= MaxLuck;

    public uint NextLevelTotalNeedExp => GetNeedExp(Level + 1);
    public uint NextLevelLocalNeedExp => GetNeedExp(Level + 1) - GetNeedExp(Level);

    /// <summary>How far the card is on its way to the next level; 1 at its limit.</summary>
    public float LevelProgress => Level >= MaxLevel ? 1f : 1f - (float)((long)NextLevelTotalNeedExp - Exp) / NextLevelLocalNeedExp;

    /// <summary>The experience at the highest level, after so many more limit breaks.</summary>
    public uint MaxLevelExp(int addLimitCount) => GetNeedExp(
        Math.Min(Growth.MaxLevel((uint)Math.Max(LimitBreakNum + addLimitCount, 0)), Growth.HighestLevel));

    uint GetNeedExp(uint level) => LevelupCardMstTable.FindRow(Math.Min(level, LevelupCardMstTable.Highest))?.NeedExp(Rarity) ?? 0;

    public uint GoldPrice => Data.sell_price + Level * mMaxStatusMst.SellCorrectionValue;
    public uint OrbPieces => IsEventCard ? mMaxStatusMst.EventCardOrbPiecesNum : mMaxStatusMst.OrbPiecesNum;

    /// <summary>What the card gives to another one that takes it in.</summary>
    public uint CombineExp => Growth.ExperienceAt(Level, isSameWeapon: false);

    /// <summary>What it gives to a card of the same weapon.</summary>
    public uint CombineEquipBonusExp => Growth.ExperienceAt(Level, isSameWeapon: true);

    /// <summary>What this card gets from a material.</summary>
    public uint GetCombineExp(CardDataWithMst material) =>
        this.ToWeaponType() == material.ToWeaponType() ? material.CombineEquipBonusExp : material.CombineExp;

    /// <summary>What an ordinary success makes of the card.</summary>
    public CardDataWithMst CombinedWith(IEnumerable<CardDataWithMst> materials)
    {
        var after = new CardData(Data);
        (after.card_level, after.card_exp, after.card_limit_break, after.card_luck) = Growth.Combine(
            new(Level, Exp, LimitBreakNum, Luck),
            [.. materials.Select(card => new CardMaterial(GetCombineExp(card), card.SameCardId == SameCardId, card.Luck))],
            LevelupCardMstTable.Instance);
        (after.card_attack, after.card_defense) = Growth.ValuesAt(after.card_level);
        return new(after);
    }

    public uint GetTotalParam() => Attack + Defense;

    public uint GetParam(TARGET_STATUS_TYPE type) => Select(type, Attack, Defense);
    public uint GetMinParam(TARGET_STATUS_TYPE type) => Select(type, CardMst.Attack, CardMst.Defense);
    public uint GetMaxParam(TARGET_STATUS_TYPE type) => Select(type, CardMst.AttackMax, CardMst.DefenseMax);

    static uint Select(TARGET_STATUS_TYPE type, uint attack, uint defense) => type switch
    {
        TARGET_STATUS_TYPE.ATTACK => attack,
        TARGET_STATUS_TYPE.DEFENSE => defense,
        _ => 0,
    };

    // The card before and after its awakening.

    public CardMst? GetBeforeEvoCardMst() => FindInFamily(evoNum: 0);
    public CardMst? GetAfterEvoCardMst() => FindInFamily(evoNum: 1);
    public uint GetBeforeEvoCardId() => GetBeforeEvoCardMst()?.CardId ?? 0;
    public uint GetAfterEvoCardId() => GetAfterEvoCardMst()?.CardId ?? 0;

    CardMst? FindInFamily(uint evoNum)
    {
        var family = CardMstTable.BySameCardId.All(SameCardId);
        for (var i = 0; i < family.Count; i++)
            if (family[i].LogoId == LogoId && family[i].EvoNum == evoNum) return family[i];
        return null;
    }

    public uint ViewEvoCardId => IsViewEvoCard ? GetAfterEvoCardId() : GetBeforeEvoCardId();
    public string[] SmallImageId => ViewedMst.SmallImageId;
    public string SmallImageIdMain => SmallImageId.FirstOrDefault() ?? "";
    public string SupportImageId => ViewedMst.SupportImageId;

    CardMst ViewedMst => IsViewEvoCard ? CardMst : GetBeforeEvoCardMst() ?? CardMst;

    /// <summary>What the card becomes when it awakens now; the card itself when it can't any more.</summary>
    public CardDataWithMst GetAwakeAfterCardDataWithMst()
    {
        if (IsEvolved || GetAfterEvoCardMst() is not { } evolved) return this;
        var form = new CardDataWithMst(evolved);
        var after = form.Data;
        (after.card_level, after.card_exp, after.card_limit_break, after.card_luck) = (Level, Exp, LimitBreakNum, Luck);
        (after.card_attack, after.card_defense) = form.Growth.ValuesAt(Level);
        after.card_lock = Data.card_lock;
        return form;
    }

    /// <summary>The player has all that the awakening takes. The lesson about it brings the materials.</summary>
    public bool IsAwakePossible()
    {
        var isLesson = MngSubTutorialData.GetStatus(SUB_TUTORIAL_ID.EVO_CARD) == SUB_TUTORIAL_STATUS.DOING;
        var hasMaterials = isLesson || CardEvoMaterialMstTable.ByCardId.All(GetAfterEvoCardId())
            .Where(static need => MaterialMstTable.FindRow(need.MaterialId) != null)
            .All(static need => (MngInventoryData.FindEvolveMaterialData(need.MaterialId)?.Amount ?? 0) >= need.MaterialNum);
        return hasMaterials && MngUserData.GetPlayerData.crimson_point >= (CardEvoCrimsonMstTable.FindRow(Rarity)?.CrimsonPoint ?? 0);
    }

    // A card may show several characters: pictures, lines and skills go by their order.

    public int CharaIndex(uint charaId) => Math.Max(0, Array.IndexOf(CharaIds, charaId));
    public string GetThumbnailIdToChara(uint charaId) => Of(ThumbnailId, charaId);
    public string GetSmallCardIdToChara(uint charaId) => Of(SmallImageId, charaId);
    public string GetSerifToChara(uint charaId) => Of(Serif, charaId);
    public string GetVoiceToChara(uint charaId) => Of(Voice, charaId);
    public uint[] GetActiveSkilIdsToChara(uint charaId) =>
        [.. ActiveSkillIds.Skip(CharaIndex(charaId) * SkillsPerChara).Take(SkillsPerChara)];
    public uint[] ActiveSkillMainList => GetActiveSkilIdsToChara(MainCharaId);

    string Of(string[] texts, uint charaId) => texts.ElementAtOrDefault(CharaIndex(charaId)) ?? "";

    // Who wears the card.

    public CharaDataWithMst? GetEquipCharaData() => MngCharaData.FindAtCardUniqueId(CardUniqueId);
    public uint GetEquipCharaId() => GetEquipCharaData()?.CharaId ?? 0;
    public int GetEquipCharaIdIndex() => CharaIndex(GetEquipCharaId());
    public string GetSmallCardIdToEquipChara() => GetSmallCardIdToChara(GetEquipCharaId());
    public uint[] GetActiveSkilIdsToEquipChara() => GetActiveSkilIdsToChara(GetEquipCharaId());
    public bool IsExpedition => GetEquipCharaData()?.IsExpedition ?? false;
    public IS_RELEASE_FLAG CharaReleaseFlag => MngCharaData.GetCharaReleaseFlag(MainCharaId);
}
