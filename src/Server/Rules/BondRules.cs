namespace Velda.Server;

/// <summary>What running together does to friendships and minds. A cut-in names who was helped, and then who helped.</summary>
static class BondRules
{
    const uint FriendshipOfRunning = 5;

    /// <summary>No honest race has more for one character.</summary>
    const int MostCutins = 20;

    /// <summary>Gives the gains, those with the team first.</summary>
    /// <param name="percent">Of the experience that the deeds are worth.</param>
    public static CharaFriendshipData[] Befriend(GameTables tables, CharaData character, uint[] team, CutinData[] cutins, uint percent)
    {
        var id = character.chara_id;
        var deeds = team.Select(friend => (Friend: friend, Experience: FriendshipOfRunning)).Concat(
            from cutin in CutinsOf(id, cutins)
            from friend in cutin.chara_id_list
            select (Friend: friend,
                Experience: tables.RaceCutins.Find(row => row.CutinType == (CUTIN_TYPE)cutin.cutin_type)?.GetFriendshipExp ?? 0));
        var gains = new List<CharaFriendshipData>();
        foreach (var with in deeds.Where(deed => deed.Friend != id && tables.Characters.ContainsKey(deed.Friend))
            .GroupBy(deed => deed.Friend))
        {
            var gain = CharacterRules.AddFriendship(tables, character, with.Key, (uint)with.Sum(deed => deed.Experience) * percent / 100);
            if (gain > 0) gains.Add(new(id, with.Key, 0, gain));
        }
        return [.. gains];
    }

    /// <summary>Who shields another leans to the light, who joins in an attack to the shadow.</summary>
    public static void TipMind(CharaData character, CutinData[] cutins)
    {
        var balance = CutinsOf(character.chara_id, cutins).Where(cutin => cutin.chara_id_list[1] == character.chara_id)
            .Sum(cutin => cutin.cutin_type == (int)CUTIN_TYPE.PARTY_BONUS_ATTACK ? -1 : 1);
        CharacterRules.TipMind(character, balance > 0 ? MIND_SCALE_TYPE.LIGHT : MIND_SCALE_TYPE.SHADOW, (uint)Math.Abs(balance));
    }

    static IEnumerable<CutinData> CutinsOf(uint character, CutinData[] cutins) =>
        cutins.Where(cutin => cutin.chara_id_list is [_, _] && cutin.chara_id_list.Contains(character)).Take(MostCutins);
}
