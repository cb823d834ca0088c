namespace Velda;

/// <summary>The page of one team, with its three places.</summary>
public class FormationTeam : SceneComponent
{
    [SceneField] List<FormationTeamCharaBase> mTeamCharaObjects = [];

    public IReadOnlyList<FormationTeamCharaBase> TeamCharaObjects => mTeamCharaObjects;
    public uint DeckId { get; set; }

    /// <param name="position_id">1 for the leader.</param>
    public FormationTeamCharaBase? GetDeckCharaObject(uint position_id) => mTeamCharaObjects.ElementAtOrDefault((int)position_id - 1);

    /// <param name="charaDatas">The leader first; places beyond them are emptied.</param>
    public void SetTeamData(CharaDataWithMst?[] charaDatas, Action? OnCompleted) => MultiTask.Play(
        mTeamCharaObjects.Select((place, i) =>
            (Action<Action>)(ended => place.SetCharaData(charaDatas.ElementAtOrDefault(i), is_large: false, ended))),
        OnCompleted);

    /// <summary>The same with one value below each member.</summary>
    public void SetTeamUI(CharaDataWithMst?[] charaDatas, TARGET_STATUS_TYPE statusType)
    {
        SetTeamData(charaDatas, null);
        for (var i = 0; i < mTeamCharaObjects.Count; i++) mTeamCharaObjects[i].SetStatusUI(charaDatas.ElementAtOrDefault(i), statusType);
    }

    public void SetActiveEffect(bool isActive) => mTeamCharaObjects.ForEach(place => place.SetActiveEffect(isActive));

    public void CancelDrag()
    {
        foreach (var place in mTeamCharaObjects.OfType<FormationShiftTeamChara>()) place.CancelDrag();
    }
}
