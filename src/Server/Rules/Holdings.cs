namespace Velda.Server;

/// <summary>What a player owns, and how it grows and shrinks. It remembers what has changed, for the client to hear of it.</summary>
sealed class Holdings(Player player, GameTables tables, uint now)
{
    readonly HashSet<CardData> m_cards = [];
    readonly HashSet<CharaEquipData> m_equipment = [];
    readonly HashSet<CharaData> m_characters = [];
    readonly HashSet<CharaDetailData> m_details = [];
    readonly HashSet<CardAlbumData> m_album = [];
    readonly Dictionary<ItemData, TAB_TYPE> m_items = [];
    readonly HashSet<VoiceQuartzData> m_quartz = [];
    bool m_hasNewProfile;
    bool m_hasNewBalance;

    /// <summary>Tells the client all that has changed.</summary>
    public void Tell(AnswerWriter answer)
    {
        if (m_characters.Count > 0) answer.CharaUpdateNotify([.. m_characters]);
        if (m_details.Count > 0) answer.CharaDetailListNotify([.. m_details]);
        if (m_cards.Count > 0) answer.CardUpdateNotify([.. m_cards]);
        if (m_album.Count > 0) answer.CardAlbumNotify([.. m_album]);
        if (m_equipment.Count > 0) answer.EquipUpdateNotify([.. m_equipment]);
        if (m_items.Count > 0)
            answer.ItemUpdateNotify([.. m_items.GroupBy(item => item.Value, item => item.Key).Select(tab => new ItemInventoryData((uint)tab.Key, [.. tab]))]);
        if (m_quartz.Count > 0) answer.VoiceQuartzUpdateNotify([.. m_quartz]);
        if (m_hasNewBalance) answer.BillingNotify(player.Profile.billing_data, player.MonthlyPayment);
        if (m_hasNewProfile || m_hasNewBalance) answer.PlayerInfoNotify(player.Profile);
    }

    public void Give(REWARD_TYPE type, uint id, uint amount)
    {
        var profile = player.Profile;
        switch (type)
        {
            case REWARD_TYPE.MONEY or REWARD_TYPE.MONEY2: profile.money = Add(profile.money, amount); m_hasNewProfile = true; break;
            case REWARD_TYPE.BILLING_POINT: profile.billing_data.free_billing_point = Add(profile.billing_data.free_billing_point, amount); m_hasNewBalance = true; break;
            case REWARD_TYPE.ORB_PIECES: profile.orb_pieces = Add(profile.orb_pieces, amount); m_hasNewProfile = true; break;
            case REWARD_TYPE.CRIMSON_POINT: profile.crimson_point = Add(profile.crimson_point, amount); m_hasNewProfile = true; break;
            case REWARD_TYPE.PHANTOM_POINT: profile.phantom_point = Add(profile.phantom_point, amount); m_hasNewProfile = true; break;
            case REWARD_TYPE.CHARACTER: AddCharacter(id); break;
            case REWARD_TYPE.CARD: for (; amount > 0; amount--) AddCard(id); break;
            case REWARD_TYPE.EQUIP: for (; amount > 0; amount--) AddEquipment(id); break;
            case REWARD_TYPE.MATERIAL: AddMaterial(id, amount); break;
            case REWARD_TYPE.ITEM: AddItem(TAB_TYPE.ITEM, id, amount); break;
            case REWARD_TYPE.GIFT: AddItem(TAB_TYPE.GIFT, id, amount); break;
            default: throw new NotSupportedException($"{type} cannot be given yet.");
        }
    }

    static uint Add(uint sum, uint amount) => (uint)Math.Min((ulong)sum + amount, MostOfOneKind);

    /// <summary>What the screens can show of a number.</summary>
    const uint MostOfOneKind = 999_999_999;

    /// <summary>A character whom the player has already stays as they are.</summary>
    public CharaData AddCharacter(uint id)
    {
        if (player.Characters.Find(character => character.chara_id == id) is { } known) return known;
        var costumes = tables.Costumes.Where(row => row.CharaId == id && row.IsDefault == 1).Select(row => new CharaCostumeData(id, row.CharaCostumeId, 1)).ToArray();
        var character = CharacterRules.Create(id, costumes[0].chara_costume_id);
        var details = new CharaDetailData
        {
            chara_id = id,
            chara_profile_data = [.. tables.Profiles.Where(row => row.CharaId == id).Select(row => new CharaProfileData(id, row.ProfileId, 0, row.EpisodeId == 0 ? (byte)1 : (byte)0, 1))],
            chara_challenge_group_data = new() { chara_id = id },
            chara_costume_data = costumes,
        };
        player.Characters.Add(character);
        player.Details.Add(details);
        m_characters.Add(character);
        m_details.Add(details);
        return character;
    }

    public CardData AddCard(uint id)
    {
        var row = tables.Cards[id];
        var card = new CardData
        {
            card_uniqid = player.NextUniqueId(), card_id = id, chara_id = row.CharaId[0], card_rarity = (uint)row.Rarity, card_level = 1,
            card_attack = row.Attack, card_defense = row.Defense, card_luck = 1, sell_price = 100 * (uint)row.Rarity, view_evo_num = (byte)row.EvoNum,
            active_skill = row.ActiveSkill,
        };
        player.Cards.Add(card);
        m_cards.Add(card);
        AddToAlbum(card);
        return card;
    }

    /// <summary>The album stands with the character; without them it has no place yet.</summary>
    void AddToAlbum(CardData card)
    {
        var details = player.Details.Find(details => details.chara_id == card.chara_id);
        if (details == null || details.card_album_data.Any(entry => entry.card_id == card.card_id)) return;
        var entry = new CardAlbumData(card.card_id, 0);
        details.card_album_data = [.. details.card_album_data, entry];
        m_album.Add(entry);
    }

    public CharaEquipData AddEquipment(uint id)
    {
        var row = tables.Equipment[id];
        var piece = new CharaEquipData
        {
            equip_uniqid = player.NextUniqueId(), equip_id = id, equip_rarity = (uint)row.Rarity, equip_hp = row.EquipHp, equip_attack = row.EquipAttack,
            equip_defense = row.EquipDefense, equip_speed = row.EquipSpeed, equip_critical = row.EquipCritical,
        };
        player.Equipment.Add(piece);
        m_equipment.Add(piece);
        return piece;
    }

    void AddMaterial(uint id, uint amount)
    {
        switch (tables.Materials[id].MaterialType)
        {
            case MATERIAL_TYPE.EQUIP: AddItem(TAB_TYPE.MATERIAL_EQUIP, id, amount); break;
            case MATERIAL_TYPE.EVOLVE: AddItem(TAB_TYPE.MATERIAL_EVOLVE, id, amount); break;
            default: AddQuartz(id, amount); break;
        }
    }

    void AddQuartz(uint id, uint amount)
    {
        var quartz = player.Quartz.Find(quartz => quartz.material_id == id);
        if (quartz == null) player.Quartz.Add(quartz = new VoiceQuartzData(id, 0));
        quartz.amount = Add(quartz.amount, amount);
        m_quartz.Add(quartz);
    }

    void AddItem(TAB_TYPE tab, uint id, uint amount)
    {
        var item = player.Items[tab].Find(item => item.item_id == id);
        if (item == null) player.Items[tab].Add(item = new ItemData { item_uniqid = player.NextUniqueId(), item_id = id });
        item.amount = Add(item.amount, amount);
        item.updated = now;
        m_items[item] = tab;
    }
}
