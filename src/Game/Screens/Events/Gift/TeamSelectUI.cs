namespace Velda;

/// <summary>Invites a player without a team to choose one.</summary>
public class TeamSelectUI : SceneComponent
{
    [SceneField] UIButtonEvent mTeamSelectButton = null!;
    [SceneField] TeamSelectDialogUI mTeamSelectDialogUI = null!;

    uint mEventId;

    /// <summary>Told the team that the player has confirmed.</summary>
    public Action<EventTeamMst> OnSelectTeam { get; set; } = null!;

    public void SetUI(EventDataWithMst eventData) => mEventId = eventData.EventId;

    protected override void OnWake() => mTeamSelectButton.OnClick(() => mTeamSelectDialogUI.Open(mEventId, OnSelectTeam));
}

/// <summary>Holds the place of a choice of teams in a layout: its button pops and sounds, and leads nowhere.</summary>
public class TeamSelectScrollUI : SceneComponent
{
    [SceneField] UIButtonEvent mTeamSelectButton = null!;

    protected override void OnWake() => mTeamSelectButton.OnClick(null);
}
