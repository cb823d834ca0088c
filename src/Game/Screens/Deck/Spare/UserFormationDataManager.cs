/*
 * Fetches characters and teams and keeps copies of them in a singleton that is made on first use.
 * Each request registers its one-time handlers and then sends: the notification fills Chara or
 * Formation, and the reply calls onComplete. Before that, GetAll gives empty arrays. Release drops
 * the instance together with its data, so the next use of Instance starts empty and has to fetch
 * again.
 */
namespace Velda;

/// <summary>Characters and teams fetched straight from the server, for tools that must not change the game's own stores' records.</summary>
public sealed class UserFormationDataManager
{
    static UserFormationDataManager? instance;

    public static UserFormationDataManager Instance => instance ??= new();

    public FormationData Formation { get; } = new();
    public FormationCharaData Chara { get; } = new();

    public static void Release() => instance = null;

    /// <summary>
    /// onComplete hangs on the reply, not on the notification, so a caller finds the new characters
    /// there only because the notification comes first.
    /// </summary>
    public void SendGetCharaInfo(Action? onComplete) => Protocol.ClientProtocol
        .Recv_chara_list_notify_completed_once(notify => Chara.Init(notify.chara_data))
        .Recv_get_chara_info_r_completed_once(_ => onComplete.Call())
        .send_get_chara_info();

    public void SendGetCharaDeck(Action? onComplete) => Protocol.ClientProtocol
        .Recv_chara_team_notify_completed_once(notify => Formation.Init(notify.chara_team_data))
        .Recv_get_chara_team_r_completed_once(_ => onComplete.Call())
        .send_get_chara_team();

    /// <summary>The cards reach the game's own store.</summary>
    public static void SendGetCardList(Action? onComplete) => Protocol.ClientProtocol
        .Recv_get_card_list_r_completed_once(_ => onComplete.Call())
        .send_get_card_list();
}

/// <summary>Copies of the teams.</summary>
public sealed class FormationData
{
    List<TeamDataWithMst> formations = [];

    /// <summary>
    /// Each record is copied, so edits to these teams don't reach the records of the message. The
    /// list is replaced as a whole; arrays handed out by GetAll earlier keep the former teams.
    /// </summary>
    public void Init(IEnumerable<CharaTeamData> teams) =>
        formations = [.. teams.Select(static team => new TeamDataWithMst(new CharaTeamData(team)))];

    public TeamDataWithMst? GetDeckData(uint deck_id) => formations.Find(team => team.TeamId == deck_id);

    public TeamDataWithMst[] GetAll() => [.. formations];
}

/// <summary>Copies of the characters.</summary>
public sealed class FormationCharaData
{
    const uint DummyCount = 24;

    List<CharaDataWithMst>? playerCharas;

    /// <summary>
    /// An answer without characters counts as initialized too, since the list is then empty and not
    /// null.
    /// </summary>
    public bool Initialized => playerCharas != null;

    public void Init(IEnumerable<CharaData> charas) =>
        playerCharas = [.. charas.Select(static chara => new CharaDataWithMst(new CharaData(chara)))];

    /// <summary>
    /// Makes 24 characters with consecutive ids from CInitValue.CHARA on; only the id is set.
    /// </summary>
    public void CreateDummyData() =>
        Init(Enumerable.Range(CInitValue.CHARA, (int)DummyCount).Select(static id => new CharaData { chara_id = (uint)id }));

    /// <summary>
    /// Needs Init first and an index within the list, or it throws; GetByCharaId answers null in
    /// such cases.
    /// </summary>
    public CharaDataWithMst GetByIndex(int idx) => playerCharas![idx];

    public CharaDataWithMst? GetByCharaId(uint charaId) => playerCharas?.Find(chara => chara.CharaId == charaId);

    public CharaDataWithMst[] GetAll() => [.. playerCharas ?? []];
}
