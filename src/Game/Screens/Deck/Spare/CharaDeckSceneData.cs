/*
 * Holds the characters and teams that deck tools work on, and edits team places in memory.
 * DataPull has to run after UserFormationDataManager has received its data; until then the lookups
 * find nothing. The arrays are its own, but the team objects in them are the manager's, so what
 * SetDeckMember changes is also seen through the manager's Formation.
 */
namespace Velda;

/// <summary>Changes the places of the teams that <see cref="UserFormationDataManager"/> has fetched. Nothing of it is sent.</summary>
public class CharaDeckSceneData : SceneComponent
{
    TeamDataWithMst[] m_DeckCharaList = [];
    CharaDataWithMst[] m_CharaList = [];

    public uint CurrentDeckId { get; set; }

    /// <summary>Afterwards every team has a record for each place; an empty one names the character 0.</summary>
    public void DataPull()
    {
        (m_CharaList, m_DeckCharaList) =
            (UserFormationDataManager.Instance.Chara.GetAll(), UserFormationDataManager.Instance.Formation.GetAll());
        // Counts on the existing records filling positions 1 to Length. With three records the
        // loop starts at position 4 and appends the character 0 up to the team's size.
        foreach (var team in m_DeckCharaList)
            for (var position = (uint)team.CharaPostionDatas.Length + 1; position <= CMaxValue.IN_TEAM_CHARA_MAX; position++)
                SetDeckMember(team.TeamId, position, 0);
    }

    public static CharaMst? GetCharaMst(uint charaId) => CharaMstTable.FindRow(charaId);

    public static CardMst? GetCardMst(uint cardId) => CardMstTable.FindRow(cardId);

    public CharaDataWithMst[] GetCharaList() => [.. m_CharaList];

    public CharaDataWithMst? GetCharaData(uint charaId) => Array.Find(m_CharaList, chara => chara.CharaId == charaId);

    public TeamDataWithMst? GetDeckData(uint deck_id) => Array.Find(m_DeckCharaList, team => team.TeamId == deck_id);

    /// <summary>The teams in which a character stands.</summary>
    public uint[] GetEntryDeck(uint charaId) =>
        [.. m_DeckCharaList.SelectMany(team => team.CharaPostionDatas.Where(place => place.chara_id == charaId).Select(_ => team.TeamId))];

    /// <summary>
    /// Null means an unknown team; a known team without members gives an empty array when
    /// withoutEmpty is set.
    /// </summary>
    public CharaPostionData[]? GetDeckMember(uint deckId, bool withoutEmpty) =>
        GetDeckData(deckId)?.CharaPostionDatas.Where(place => !withoutEmpty || place.chara_id != 0).ToArray();

    public void SetDeckMember(uint deck_id, uint position_id, uint chara_id)
    {
        // A position beyond the team's size or an unknown team is ignored without a word to the
        // caller.
        if (position_id > CMaxValue.IN_TEAM_CHARA_MAX || GetDeckData(deck_id) is not { } team) return;
        // A known place is changed in its own record; a missing one is added by giving the team a
        // longer array.
        if (Array.Find(team.CharaPostionDatas, place => place.position_id == position_id) is { } known) known.chara_id = chara_id;
        else team.SetCharaPositionDatas([.. team.CharaPostionDatas, new(position_id, chara_id)]);
    }
}
