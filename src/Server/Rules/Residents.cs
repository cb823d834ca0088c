namespace Velda.Server;

/// <summary>
/// The players who live on this machine besides the real ones: friends, partners and rivals. Nothing of them is stored; each follows
/// from a number, and is the same at every start.
/// </summary>
sealed class Residents(GameTables tables, uint now)
{
    public const int Count = 150;

    /// <summary>The first so many have something to say and are easily met; the others fill the rankings.</summary>
    public const int Neighbours = 12;

    /// <summary>Below those of real players.</summary>
    const ulong FirstId = 9_000_001;
    const uint HighestRank = 60;

    /// <summary>The neighbour who has no room for a friend, and the one who is away for long.</summary>
    const int Popular = 10, Absent = 11;

    static readonly string[] s_names =
        ["ルナ", "カイ", "ミオ", "レン", "シオン", "ノア", "ユキ", "アキラ", "ヒナ", "ソラ", "リオ", "マコト", "エマ", "トワ", "ナギ"];

    static readonly string[] s_bynames = ["", "月夜の", "紅の", "迷子の", "眠れぬ", "古城の", "森の", "灯守", "さすらいの", "夜ふかし"];

    static readonly string[] s_comments =
    [
        "毎晩走っています。よろしく！", "遠征、いつでも連れていってね", "はじめたばかりです", "精霊を集めるのが生きがい", "のんびり遊んでいます", "目指せ、紅月の玉座",
        "工房にこもりがち", "申請はお気軽にどうぞ", "推しのために今日も走る", "夜だけ出没します", "イベント中は本気です", "しばらく留守にします",
    ];

    /// <summary>Minutes since each was last seen, from moments to weeks.</summary>
    static readonly uint[] s_absences = [2, 14, 45, 130, 420, 900, 1_500, 3_000, 5_000, 9_000, 15_000, 32_000];

    /// <summary>They ask every newcomer to be their friend.</summary>
    public static IEnumerable<ulong> Greeters => [FirstId, FirstId + 1, FirstId + 7];

    public static IEnumerable<ulong> NeighbourIds => Enumerable.Range(0, Neighbours).Select(IdOf);

    public static ulong IdOf(int number) => FirstId + (ulong)number;

    /// <summary>Whether this is a resident who plays: one who approves requests and goes on expeditions.</summary>
    public static bool Answers(ulong id) => id - FirstId is < Count and not Absent;

    public IEnumerable<OtherPlayer> All => Enumerable.Range(0, Count).Select(At);

    public OtherPlayer? Find(ulong id) => id - FirstId < Count ? At((int)(id - FirstId)) : null;

    public OtherPlayer? Find(string code) =>
        Enumerable.Range(0, Count).Where(number => CodeOf(number).Equals(code, StringComparison.OrdinalIgnoreCase))
            .Select(At).FirstOrDefault();

    /// <summary>No real player's code has an O in it.</summary>
    static string CodeOf(int number) => $"YOAKE{number + 1:000}";

    public OtherPlayer At(int number)
    {
        var random = new Random(number);
        var rank = (uint)random.Next(1, (int)HighestRank);
        var profile = new PlayerData
        {
            user_id = FirstId + (ulong)number,
            user_name = s_bynames[(number / s_names.Length + number % s_names.Length) % s_bynames.Length]
                + s_names[number % s_names.Length],
            comment = s_comments[number % s_comments.Length],
            user_rank = rank,
            friend_max = number == Popular ? 0 : PlayerRules.FriendsAt(rank),
            title_id = random.GetItems([.. tables.Titles], 1)[0].TitleId,
            icon_id = number == Absent ? 0 : random.GetItems([.. tables.Icons], 1)[0].IconId,
            active_time = now - 60 * s_absences[number % s_absences.Length],
        };
        var card = CardOf(rank, random);
        var leader = CharacterRules.Create(card.chara_id, 0);
        CharacterRules.SetRank(leader, 1 + rank / 3);
        var weapons =
            tables.Equipment.Where(row => row.IsWeapon && row.WeaponType == tables.Characters[card.chara_id].WeaponType).ToArray();
        return new(CodeOf(number), profile, leader, card, weapons.Length == 0 ? 0 : random.GetItems(weapons, 1)[0].EquipId);
    }

    /// <summary>The higher the player's rank, the further the card has grown.</summary>
    CardData CardOf(uint rank, Random random)
    {
        var row = random.GetItems([.. tables.Cards.Where(static row => row.CombineMaterialFlag == 0)], 1)[0];
        var card = CardRules.Create(tables, row.CardId, 0);
        card.card_attack += (row.AttackMax - row.Attack) * rank / HighestRank;
        card.card_defense += (row.DefenseMax - row.Defense) * rank / HighestRank;
        card.card_luck = 1 + tables.CardStatus[row.Rarity].MaxLuck * rank / HighestRank;
        return card;
    }
}
