/*
 * Changes what a player owns and notes each change, so that one call at the end can tell the
 * client. Give and Pay pick the right store by type and lead to smaller methods that respect its
 * ceiling, write to the player and mark what they touched. Cards, equipment, items, materials and
 * ordinary gifts beyond the room go to the present box, while money, points and orbs are cut off
 * at their ceiling. Shortages are refused by an exception. An instance serves one request: its
 * change sets are never cleared, so Tell belongs after the last change.
 */
namespace Velda.Server;

/// <summary>
/// What a player owns, and how it grows and shrinks. It remembers what has changed, for the client to hear of it.
/// What finds no room goes to the present box.
/// </summary>
sealed class Holdings(Player player, GameTables tables, uint now)
{
    /// <summary>
    /// MostOfAKind holds for a single id, not for a whole tab. Cards and equipment have no constant
    /// here, since their room is counted in pieces and comes from the player's capacities.
    /// </summary>
    const uint MostMoney = CMaxValue.MONEY, MostOrbs = CMaxValue.ORB, MostOrbPieces = CMaxValue.ORB_PIECES,
        MostCrimsonPoints = CMaxValue.CRIMSON_POINT, MostPhantomPoints = 9_999_999, MostOfAKind = CMaxValue.ITEM_MAX;

    /// <summary>They are points of their event, and find no other place.</summary>
    const uint MostEventGifts = 999_999;

    /// <summary>The client asks for nothing larger; more could only fill the server.</summary>
    const uint MostAtOnce = 10_000;

    /// <summary>
    /// This text is also the mark by which HadNoRoom knows such presents again. If it changes,
    /// those already lying in a box are no longer recognised or merged.
    /// </summary>
    const string NoRoom = "持ちきれなかったものです。";

    /// <summary>
    /// The sets hold the player's own objects, not copies. Something changed several times is told
    /// once, with the values it has when Tell runs.
    /// </summary>
    readonly HashSet<CharaData> m_characters = [];
    readonly HashSet<CharaDetailData> m_details = [];
    readonly HashSet<CardData> m_cards = [];
    /// <summary>
    /// Lose moves a card from m_cards to this set, so one gained and lost in the same request is
    /// told only as lost.
    /// </summary>
    readonly HashSet<CardData> m_lostCards = [];
    readonly HashSet<CardAlbumData> m_album = [];
    readonly HashSet<CharaEquipData> m_equipment = [];
    readonly HashSet<CharaEquipData> m_lostEquipment = [];
    /// <summary>
    /// The tab is kept beside the item because Tell has to group the items by it.
    /// </summary>
    readonly Dictionary<ItemData, TAB_TYPE> m_items = [];
    readonly HashSet<VoiceQuartzData> m_quartz = [];
    readonly HashSet<CharaCostumeData> m_costumes = [];
    readonly HashSet<CharaVoiceData> m_voices = [];
    readonly List<uint> m_recipes = [];
    readonly List<CollectionData> m_keepsakes = [];
    /// <summary>
    /// These three are told as a whole, so a flag is enough.
    /// </summary>
    bool m_hasNewProofs;
    bool m_hasNewProfile;
    bool m_hasNewBalance;

    /// <summary>Something went to the present box.</summary>
    public bool HasOverflow { get; private set; }
    /// <summary>
    /// Read it only after everything has been given, as it reflects the overflow so far.
    /// </summary>
    public GotoPresentBox ToPresentBox => new(HasOverflow ? (byte)1 : (byte)0);

    /// <summary>Ids of things that the player never had before.</summary>
    public List<uint> NewCards { get; } = [];
    public List<uint> NewEquipment { get; } = [];
    /// <summary>
    /// Materials and gifts appear here too, since AddItem records them all as items.
    /// </summary>
    public List<uint> NewItems { get; } = [];

    /// <summary>Tells the client all that has changed.</summary>
    public void Tell(AnswerWriter answer)
    {
        // Nothing is sent for an empty set. The sets stay filled afterwards, so a second call
        // would repeat everything.
        if (m_details.Count > 0) answer.CharaDetailListNotify([.. m_details]);
        if (m_characters.Count > 0) answer.CharaUpdateNotify([.. m_characters]);
        if (m_costumes.Count > 0) answer.CharaCostumeUpdateNotify([.. m_costumes]);
        if (m_voices.Count > 0) answer.CharaVoiceUpdateNotify([.. m_voices]);
        if (m_lostCards.Count > 0) answer.CardDeleteNotify([.. m_lostCards]);
        if (m_cards.Count > 0) answer.CardUpdateNotify([.. m_cards]);
        if (m_album.Count > 0) answer.CardAlbumNotify([.. m_album]);
        if (m_lostEquipment.Count > 0) answer.EquipDeleteNotify([.. m_lostEquipment]);
        if (m_equipment.Count > 0) answer.EquipUpdateNotify([.. m_equipment]);
        // One inventory entry goes out for each tab touched, holding only its changed items.
        if (m_items.Count > 0)
            answer.ItemUpdateNotify([.. m_items.GroupBy(item => item.Value, item => item.Key)
                .Select(tab => new ItemInventoryData((uint)tab.Key, [.. tab]))]);
        if (m_quartz.Count > 0) answer.VoiceQuartzUpdateNotify([.. m_quartz]);
        if (m_recipes.Count > 0) answer.RecipeUpdateNotify([.. m_recipes.Select(id => new RecipeData(id))]);
        foreach (var keepsake in m_keepsakes) answer.CollectionDataUpdateNotify(keepsake);
        if (m_hasNewProofs) answer.UpdateProofNotify([.. player.Proofs]);
        if (m_hasNewBalance) answer.BillingNotify(player.Profile.billing_data, player.MonthlyPayment);
        // The balance is part of the profile, so a change of orbs sends the profile as well.
        if (m_hasNewProfile || m_hasNewBalance) answer.PlayerInfoNotify(player.Profile);
    }

    /// <summary>The profile has been changed.</summary>
    public PlayerData Change(PlayerData profile)
    {
        // Only a flag is set, and Tell sends player.Profile: the argument must be that same
        // object.
        m_hasNewProfile = true;
        return profile;
    }

    /// <summary>
    /// Handing the object back lets a caller mark and assign in one expression. It can be marked
    /// before the assignment, because the set refers to the object itself.
    /// </summary>
    public CharaData Change(CharaData character)
    {
        m_characters.Add(character);
        return character;
    }

    /// <summary>
    /// Not for a card already lost: it would be told both as deleted and as updated.
    /// </summary>
    public CardData Change(CardData card)
    {
        m_cards.Add(card);
        return card;
    }

    public CharaEquipData Change(CharaEquipData piece)
    {
        m_equipment.Add(piece);
        return piece;
    }

    public void Give(IEnumerable<RewardData> rewards)
    {
        foreach (var reward in rewards) Give((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount);
    }

    /// <summary>
    /// For money, points and orbs the id has no meaning, and for things owned once, such as
    /// characters, voices or titles, the amount has none.
    /// </summary>
    public void Give(REWARD_TYPE type, uint id, uint amount)
    {
        // Cards and equipment are created one by one, so a huge amount would mean as many objects.
        // What exceeds the limit is dropped before the present box comes into play.
        amount = type is REWARD_TYPE.CARD or REWARD_TYPE.EQUIP ? Math.Min(amount, MostAtOnce) : amount;
        var profile = player.Profile;
        switch (type)
        {
            case REWARD_TYPE.NONE: break;
            case REWARD_TYPE.MONEY or REWARD_TYPE.MONEY2: Change(profile).money = Add(profile.money, amount, MostMoney); break;
            case REWARD_TYPE.BILLING_POINT: AddOrbs(amount, isPaid: false); break;
            case REWARD_TYPE.ORB_PIECES: Change(profile).orb_pieces = Add(profile.orb_pieces, amount, MostOrbPieces); break;
            case REWARD_TYPE.CRIMSON_POINT:
                Change(profile).crimson_point = Add(profile.crimson_point, amount, MostCrimsonPoints);
                break;
            case REWARD_TYPE.PHANTOM_POINT:
                Change(profile).phantom_point = Add(profile.phantom_point, amount, MostPhantomPoints);
                break;
            case REWARD_TYPE.CHARACTER: AddCharacter(id); break;
            // AddSpirit rather than AddCard, so that the slayer comes along with a card that finds
            // room.
            case REWARD_TYPE.CARD: GiveEach(type, id, amount, INVENTORY_TYPE.CARD, () => player.Cards.Count, () => AddSpirit(id)); break;
            case REWARD_TYPE.EQUIP:
                GiveEach(type, id, amount, INVENTORY_TYPE.EQUIP, () => player.Equipment.Count, () => AddEquipment(id));
                break;
            case REWARD_TYPE.MATERIAL: AddMaterial(id, Fitting(type, id, amount, AmountOfMaterial(id))); break;
            case REWARD_TYPE.ITEM: AddItem(TAB_TYPE.ITEM, id, Fitting(type, id, amount, AmountOf(TAB_TYPE.ITEM, id))); break;
            case REWARD_TYPE.VOICE: AddVoice(tables.Voices[id]); break;
            // This case must stand before the general one for gifts. It skips Fitting, so points
            // above the event's ceiling are cut off in AddItem instead of becoming a present.
            case REWARD_TYPE.GIFT when tables.Gifts[id].EventId != 0: AddItem(TAB_TYPE.EVENT, id, amount); break;
            case REWARD_TYPE.GIFT: AddItem(TAB_TYPE.GIFT, id, Fitting(type, id, amount, AmountOf(TAB_TYPE.GIFT, id))); break;
            case REWARD_TYPE.RECIPE: AddRecipe(id); break;
            case REWARD_TYPE.COLLECTION: AddKeepsake(id); break;
            case REWARD_TYPE.ICON: AddIcon(id); break;
            case REWARD_TYPE.TITLE: AddTitle(id); break;
            case REWARD_TYPE.COSTUME: AddCostume(id); break;
            // An episode that is already there keeps its value, and Tell has no message for a new
            // one.
            case REWARD_TYPE.EPISODE: player.Episodes.TryAdd(id, false); break;
            case REWARD_TYPE.PROOF:
                // The compound assignment always evaluates its right side, so the proof is added
                // even when the flag is already set, and a repeated proof doesn't clear it.
                m_hasNewProofs |= AddOnce(player.Proofs, proof => proof.proof_id == id, () => BurstGauge.NewProof(id));
                break;
            default: throw new NotSupportedException($"{type} is nothing to be owned.");
        }
    }

    /// <summary>Why the player has no room for all of it; success when there is room.</summary>
    public RESULT_CODE FindObstacle(REWARD_TYPE type, uint id, uint amount)
    {
        // A pure check that changes nothing. It serves callers who would rather refuse than let
        // Give send the rest to the present box or cut it off. Types without a ceiling in this
        // list, phantom points among them, come out as success.
        var profile = player.Profile;
        var (held, most, obstacle) = type switch
        {
            REWARD_TYPE.MONEY or REWARD_TYPE.MONEY2 => (profile.money, MostMoney, RESULT_CODE.ERROR_OVER_MONEY),
            REWARD_TYPE.BILLING_POINT => (Orbs, MostOrbs, RESULT_CODE.ERROR_OVER_BILLING_POINT),
            REWARD_TYPE.ORB_PIECES => (profile.orb_pieces, MostOrbPieces, RESULT_CODE.ERROR_OVER_ORB_PIECES),
            REWARD_TYPE.CRIMSON_POINT => (profile.crimson_point, MostCrimsonPoints, RESULT_CODE.ERROR_OVER_CRIMSON_POINT),
            REWARD_TYPE.CARD => ((uint)player.Cards.Count, player.Capacities[INVENTORY_TYPE.CARD], RESULT_CODE.ERROR_OVER_CARD_INVENTORY),
            REWARD_TYPE.EQUIP =>
                ((uint)player.Equipment.Count, player.Capacities[INVENTORY_TYPE.EQUIP], RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY),
            REWARD_TYPE.ITEM => (AmountOf(TAB_TYPE.ITEM, id), MostOfAKind, RESULT_CODE.ERROR_OVER_ITEM),
            REWARD_TYPE.GIFT => (AmountOf(TAB_TYPE.GIFT, id), MostOfAKind, RESULT_CODE.ERROR_OVER_ITEM),
            REWARD_TYPE.MATERIAL => (AmountOfMaterial(id), MostOfAKind, RESULT_CODE.ERROR_OVER_MATERIAL),
            _ => (0u, uint.MaxValue, RESULT_CODE.SUCCESS),
        };
        // The sum is made in 64 bits, as two large 32-bit numbers could wrap round and seem to
        // fit. Reaching the ceiling exactly is allowed.
        return (ulong)held + amount > most ? obstacle : RESULT_CODE.SUCCESS;
    }

    /// <summary>
    /// Free and paid orbs share one ceiling.
    /// </summary>
    uint Orbs => player.Profile.billing_data.free_billing_point + player.Profile.billing_data.paid_billing_point;

    /// <summary>
    /// An item never held and one used up both give 0.
    /// </summary>
    uint AmountOf(TAB_TYPE tab, uint id) => player.Items[tab].Find(item => item.item_id == id)?.amount ?? 0;

    /// <summary>
    /// Quartz has to be asked for separately, because it lies in none of the tabs.
    /// </summary>
    uint AmountOfMaterial(uint id)
    {
        var type = tables.Materials[id].MaterialType;
        return type == MATERIAL_TYPE.VOICE_QUARTZ
            ? player.Quartz.Find(quartz => quartz.material_id == id)?.amount ?? 0
            : AmountOf(TabOf(type), id);
    }

    /// <summary>
    /// The count is asked anew before each piece, as adding one raises it. With room for 100, 98
    /// held and 5 given, two are added and three go to the present box.
    /// </summary>
    void GiveEach(REWARD_TYPE type, uint id, uint amount, INVENTORY_TYPE box, Func<int> count, Action add)
    {
        for (; amount > 0 && count() < player.Capacities[box]; amount--) add();
        SendToPresentBox(type, id, amount);
    }

    /// <summary>As much as has room beside what is held; the rest goes to the present box.</summary>
    uint Fitting(REWARD_TYPE type, uint id, uint amount, uint held)
    {
        // The inner minimum keeps the subtraction from wrapping when more is held than the ceiling
        // allows. If the ceiling were 100, with 95 held and 8 given, 5 would fit and 3 go to the
        // present box.
        var fitting = Math.Min(amount, MostOfAKind - Math.Min(held, MostOfAKind));
        SendToPresentBox(type, id, amount - fitting);
        return fitting;
    }

    void SendToPresentBox(REWARD_TYPE type, uint id, uint amount)
    {
        // The usual case: everything fitted, and HasOverflow must not be raised.
        if (amount == 0) return;
        // Earlier piles of the same thing are folded into one new present, which gets a fresh id
        // and the current time. Cards and equipment are no piles, so their presents stay separate.
        // FindAll returns a list of its own, which makes it possible to remove from Presents in
        // the loop.
        var piles = player.Presents.FindAll(present => IsPile(present) && present.reward_type == (byte)type && present.detail_id == id);
        foreach (var pile in piles)
        {
            player.Presents.Remove(pile);
            amount = Add(amount, pile.amount, uint.MaxValue);
        }
        AddPresent(type, id, amount, NoRoom);
        HasOverflow = true;
    }

    /// <summary>
    /// Presents carry no other mark of their origin than this message.
    /// </summary>
    public static bool HadNoRoom(PresentBox present) => present.message == NoRoom;

    /// <summary>
    /// Things that found no room lie together, and are accepted as far as there is room: a present for each piece would bury all others.
    /// </summary>
    public static bool IsPile(PresentBox present) => HadNoRoom(present)
        && (REWARD_TYPE)present.reward_type is REWARD_TYPE.ITEM or REWARD_TYPE.MATERIAL or REWARD_TYPE.GIFT;

    /// <param name="limit">Until when it can be accepted; 0 for ever.</param>
    public void AddPresent(REWARD_TYPE type, uint id, uint amount, string message, uint limit = 0) => player.Presents.Add(new PresentBox
    {
        present_incid = player.NextUniqueId(),
        reward_type = (byte)type,
        detail_id = id,
        amount = amount,
        title = "プレゼント",
        message = message,
        recv_time = now,
        limit_time = limit,
    });

    /// <summary>
    /// Adds in 64 bits and stops at the ceiling, so the sum can't wrap: 90 and 20 with a ceiling of
    /// 100 give 100. A sum that was above the ceiling comes down to it.
    /// </summary>
    static uint Add(uint sum, uint amount, uint most) => (uint)Math.Min((ulong)sum + amount, most);

    /// <summary>
    /// The element is made only when none like it exists, and the result tells whether it was
    /// added, so callers can record just real gains.
    /// </summary>
    static bool AddOnce<T>(List<T> list, Predicate<T> isSame, Func<T> make)
    {
        if (list.Exists(isSame)) return false;
        list.Add(make());
        return true;
    }

    public void AddOrbs(uint amount, bool isPaid)
    {
        var balance = player.Profile.billing_data;
        // What doesn't fit is dropped, without a present. The inner minimum guards against
        // wrapping when the balance already exceeds the ceiling; in that case nothing is added and
        // nothing is taken away.
        var fitting = Math.Min(amount, MostOrbs - Math.Min(Orbs, MostOrbs));
        if (isPaid) balance.paid_billing_point += fitting;
        else balance.free_billing_point += fitting;
        m_hasNewBalance = true;
    }

    /// <summary>Paid orbs go first.</summary>
    public void PayOrbs(uint price, GACHA_ORB_TYPE kind = GACHA_ORB_TYPE.NONE)
    {
        var balance = player.Profile.billing_data;
        // A price of 300 with 100 paid and 500 free orbs takes 100 paid and 200 free. ONLY_FREE
        // takes all 300 from the free ones, while ONLY_PAID is refused, because the 200 still
        // missing may not come from them.
        var paid = kind == GACHA_ORB_TYPE.ONLY_FREE ? 0 : Math.Min(price, balance.paid_billing_point);
        var free = price - paid;
        // The check comes before either balance is touched, so a refusal takes no orbs.
        if (free > (kind == GACHA_ORB_TYPE.ONLY_PAID ? 0 : balance.free_billing_point))
            throw new RefusedException(RESULT_CODE.ERROR_SHORTAGE_BILLING_POINT);
        (balance.paid_billing_point, balance.free_billing_point) = (balance.paid_billing_point - paid, balance.free_billing_point - free);
        m_hasNewBalance = true;
    }

    /// <summary>
    /// Takes the whole price or throws. NONE costs nothing, and a type that isn't listed is refused
    /// instead of being treated as free.
    /// </summary>
    public void Pay(CONSUMPTION_TYPE type, uint price)
    {
        var profile = player.Profile;
        switch (type)
        {
            case CONSUMPTION_TYPE.NONE: break;
            case CONSUMPTION_TYPE.MONEY: Change(profile).money = Take(profile.money, price, RESULT_CODE.ERROR_SHORTAGE_MONEY); break;
            case CONSUMPTION_TYPE.BILLING_POINT: PayOrbs(price); break;
            case CONSUMPTION_TYPE.ORB_PIECES:
                Change(profile).orb_pieces = Take(profile.orb_pieces, price, RESULT_CODE.ERROR_SHORTAGE_ORB_PIECES);
                break;
            case CONSUMPTION_TYPE.CRIMSON_POINT:
                Change(profile).crimson_point = Take(profile.crimson_point, price, RESULT_CODE.ERROR_SHORTAGE_CRIMSON_POINT);
                break;
            case CONSUMPTION_TYPE.PHANTOM_POINT:
                Change(profile).phantom_point = Take(profile.phantom_point, price, RESULT_CODE.ERROR_SHORTAGE_ITEM);
                break;
            default: throw new RefusedException(RESULT_CODE.ERROR_GENERIC);
        }
    }

    /// <summary>
    /// The comparison comes first because an unsigned subtraction would wrap to a huge amount. As
    /// it throws before the caller assigns, the old sum stays.
    /// </summary>
    static uint Take(uint sum, uint amount, RESULT_CODE shortage) => sum >= amount ? sum - amount : throw new RefusedException(shortage);

    public void TakeItem(TAB_TYPE tab, uint id, uint amount)
    {
        // An id that was never held is refused even for an amount of 0.
        var item = player.Items[tab].Find(item => item.item_id == id) ?? throw new RefusedException(RESULT_CODE.ERROR_SHORTAGE_ITEM);
        TakeItem(tab, item, amount);
    }

    /// <summary>What is used up stays at an amount of 0: the client keeps it too, and knows it by its unique id when more comes.</summary>
    public void TakeItem(TAB_TYPE tab, ItemData item, uint amount)
    {
        item.amount = Take(item.amount, amount, RESULT_CODE.ERROR_SHORTAGE_ITEM);
        m_items[item] = tab;
    }

    /// <summary>Materials lie in several tabs; pieces of equipment can be material too, but are chosen one by one.</summary>
    public void TakeMaterial(uint id, uint amount) => TakeItem(TabOf(tables.Materials[id].MaterialType), id, amount);

    /// <summary>
    /// Taking the card out of the updates as well keeps it from being told as deleted and then as
    /// present again.
    /// </summary>
    public void Lose(CardData card)
    {
        player.Cards.Remove(card);
        m_cards.Remove(card);
        m_lostCards.Add(card);
    }

    public void Lose(CharaEquipData piece)
    {
        player.Equipment.Remove(piece);
        m_equipment.Remove(piece);
        m_lostEquipment.Add(piece);
    }

    /// <summary>A character whom the player has already stays as they are.</summary>
    public CharaData AddCharacter(uint id)
    {
        // Returning here also means no second card, costume or icon for a character who is known.
        if (player.Characters.Find(character => character.chara_id == id) is { } known) return known;
        // Only default costumes come with the character; others are added later through
        // AddCostume.
        var costumes = tables.Costumes.Where(row => row.CharaId == id && row.IsDefault == 1)
            .Select(row => new CharaCostumeData(id, row.CharaCostumeId, 1)).ToArray();
        var character = CharacterRules.Create(id, costumes[0].chara_costume_id);
        var details = new CharaDetailData
        {
            chara_id = id,
            chara_challenge_group_data = ChallengeRules.Begin(tables, character, ChallengeRules.FirstGroup),
            chara_costume_data = costumes,
        };
        CharacterRules.CompleteProfile(tables, details);
        player.Characters.Add(character);
        player.Details.Add(details);
        // Acquaint gets the whole player and needs the newcomer in the list by now. Afterwards all
        // characters are marked as changed, not just the new one.
        TeamRules.Acquaint(player);
        m_characters.UnionWith(player.Characters);
        m_details.Add(details);
        // The details must already be in place: if a card has to be created here, AddToAlbum looks
        // for them.
        WearOwnCard(character);
        // Cards that came before their character couldn't enter the album then, so they are
        // entered now. AddToAlbum skips those it already has.
        foreach (var earlier in player.Cards.Where(earlier => earlier.chara_id == id)) AddToAlbum(earlier);
        // A character without an icon of that name simply brings none.
        if (tables.Icons.Find(icon => icon.IconSpriteName == $"chara_icon_{id}") is { } icon) AddIcon(icon.IconId);
        return character;
    }

    /// <summary>Nobody goes without a card: who has none that is free brings their first one.</summary>
    public void WearOwnCard(CharaData character)
    {
        // The card a character wears at the moment counts as in use, so calling this again finds
        // or creates another. A created card ignores the capacity. The character isn't marked as
        // changed here; AddCharacter has done that, and other callers must do it themselves.
        var card = player.Cards.Find(card => IsCardOf(character.chara_id, tables.Cards[card.card_id]) && !IsInUse(card))
            ?? AddCard(tables.Cards.Find(row => IsCardOf(character.chara_id, row))!.CardId);
        character.card_uniqid = card.card_uniqid;
    }

    /// <summary>
    /// A card is taken when it lies in the support deck or any character wears it.
    /// </summary>
    bool IsInUse(CardData card) => player.SupportDeck.Exists(place => place.card_uniqid == card.card_uniqid)
        || player.Characters.Exists(character => character.card_uniqid == card.card_uniqid);

    /// <summary>
    /// Cards that serve only as material for combining are nobody's own.
    /// </summary>
    static bool IsCardOf(uint character, CardMst card) => card.CombineMaterialFlag == 0 && card.CharaId[0] == character;

    void AddCostume(uint id)
    {
        var row = tables.Costumes[id];
        var details = player.Details.Find(details => details.chara_id == row.CharaId);
        // Without the character there are no details to hold the costume, so it is passed over
        // silently, like one already owned.
        if (details == null || details.chara_costume_data.Any(costume => costume.chara_costume_id == id)) return;
        var costume = new CharaCostumeData(row.CharaId, id, 0);
        // The details hold arrays, so adding means putting a longer one in place.
        details.chara_costume_data = [.. details.chara_costume_data, costume];
        m_costumes.Add(costume);
    }

    /// <summary>Does nothing when it is open, or when the player hasn't met its slayer.</summary>
    public void AddVoice(VoiceMst row)
    {
        var details = player.Details.Find(details => details.chara_id == row.CharaId);
        if (details == null || details.chara_voice_data.Any(open => open.voice_id == row.VoiceId)) return;
        var voice = new CharaVoiceData(row.CharaId, row.VoiceId, row.VoiceDetailId, 0);
        details.chara_voice_data = [.. details.chara_voice_data, voice];
        m_voices.Add(voice);
    }

    /// <summary>A spirit brings its slayer along, once there is room for it.</summary>
    void AddSpirit(uint id)
    {
        // The card must come first: WearOwnCard then finds it free for the newcomer. The other way
        // round, the character would bring a first card of their own and the player would end up
        // with two.
        AddCard(id);
        if (tables.Cards[id] is { CombineMaterialFlag: 0 } row) AddCharacter(row.CharaId[0]);
    }

    /// <summary>
    /// Capacity isn't checked here: Give does that through GiveEach, and a direct caller has to do
    /// it alone.
    /// </summary>
    public CardData AddCard(uint id)
    {
        var card = CardRules.Create(tables, id, player.NextUniqueId());
        player.Cards.Add(card);
        m_cards.Add(card);
        if (IsNew(REWARD_TYPE.CARD, id)) NewCards.Add(id);
        AddToAlbum(card);
        return card;
    }

    /// <summary>The album stands with the character; without them it has no place yet.</summary>
    public void AddToAlbum(CardData card)
    {
        var details = player.Details.Find(details => details.chara_id == card.chara_id);
        // An entry stands for a kind of card, so a second copy adds nothing.
        if (details == null || details.card_album_data.Any(entry => entry.card_id == card.card_id)) return;
        var entry = new CardAlbumData(card.card_id, 0);
        details.card_album_data = [.. details.card_album_data, entry];
        m_album.Add(entry);
    }

    /// <summary>
    /// Like AddCard, it adds without regard to capacity. The piece takes its values from the table
    /// row as it stands now.
    /// </summary>
    public CharaEquipData AddEquipment(uint id)
    {
        var row = tables.Equipment[id];
        var piece = new CharaEquipData
        {
            equip_uniqid = player.NextUniqueId(),
            equip_id = id,
            equip_rarity = (uint)row.Rarity,
            equip_hp = row.EquipHp,
            equip_attack = row.EquipAttack,
            equip_defense = row.EquipDefense,
            equip_speed = row.EquipSpeed,
            equip_critical = row.EquipCritical,
        };
        player.Equipment.Add(piece);
        m_equipment.Add(piece);
        if (IsNew(REWARD_TYPE.EQUIP, id)) NewEquipment.Add(id);
        return piece;
    }

    void AddMaterial(uint id, uint amount)
    {
        var type = tables.Materials[id].MaterialType;
        // Quartz must branch off before TabOf, which would put it among the equipment materials.
        if (type == MATERIAL_TYPE.VOICE_QUARTZ) AddQuartz(id, amount);
        else AddItem(TabOf(type), id, amount);
    }

    /// <summary>
    /// Any type other than EVOLVE ends up in the equipment tab, a newly introduced one included.
    /// </summary>
    static TAB_TYPE TabOf(MATERIAL_TYPE type) => type == MATERIAL_TYPE.EVOLVE ? TAB_TYPE.MATERIAL_EVOLVE : TAB_TYPE.MATERIAL_EQUIP;

    void AddQuartz(uint id, uint amount)
    {
        var quartz = player.Quartz.Find(quartz => quartz.material_id == id);
        // A new entry starts at 0, so the ceiling below applies to it in the same way.
        if (quartz == null) player.Quartz.Add(quartz = new VoiceQuartzData(id, 0));
        quartz.amount = Add(quartz.amount, amount, MostOfAKind);
        m_quartz.Add(quartz);
    }

    public void TakeQuartz(uint id, uint amount)
    {
        var quartz = player.Quartz.Find(quartz => quartz.material_id == id)
            ?? throw new RefusedException(RESULT_CODE.ERROR_SHORTAGE_MATERIAL);
        // An entry used up stays in the list at 0, as items do.
        quartz.amount = Take(quartz.amount, amount, RESULT_CODE.ERROR_SHORTAGE_MATERIAL);
        m_quartz.Add(quartz);
    }

    void AddItem(TAB_TYPE tab, uint id, uint amount)
    {
        var item = player.Items[tab].Find(item => item.item_id == id);
        // An item used up earlier is found again and keeps its unique id; only a first one gets a
        // new id.
        if (item == null) player.Items[tab].Add(item = new ItemData { item_uniqid = player.NextUniqueId(), item_id = id });
        item.amount = Add(item.amount, amount, tab == TAB_TYPE.EVENT ? MostEventGifts : MostOfAKind);
        item.updated = now;
        m_items[item] = tab;
        // The tab plays no part: items, materials and gifts share one record of known ids.
        if (IsNew(REWARD_TYPE.ITEM, id)) NewItems.Add(id);
    }

    void AddRecipe(uint id)
    {
        if (player.Recipes.Contains(id)) return;
        player.Recipes.Add(id);
        m_recipes.Add(id);
    }

    void AddKeepsake(uint id)
    {
        // Made beforehand because the same object goes both to the player and to the list for
        // Tell.
        var keepsake = new CollectionData(tables.Collection[id].CharaId, id);
        if (AddOnce(player.Collection, entry => entry.collection_id == id, () => keepsake)) m_keepsakes.Add(keepsake);
    }

    void AddIcon(uint id)
    {
        // New icons and titles are noted on the player, not here, so Tell doesn't report them.
        if (AddOnce(player.Icons, icon => icon.icon_id == id, () => new(id, 0))) player.NewIcons.Add(id);
    }

    void AddTitle(uint id)
    {
        if (AddOnce(player.Titles, title => title.title_id == id, () => new(id, 0))) player.NewTitles.Add(id);
    }

    /// <summary>
    /// Asking also records the id, so a second call for the same gain answers no. The record isn't
    /// touched when something is lost: a card that was given up and won again isn't new.
    /// </summary>
    bool IsNew(REWARD_TYPE type, uint id)
    {
        if (!player.Known.TryGetValue(type, out var known)) player.Known[type] = known = [];
        return known.Add(id);
    }
}
