/*
 * Lets the player pick a team in two steps, a list and a question on top of it. Confirming closes
 * the question, then the list, and then reports the team, as each step is handed to Close of the
 * one before. Both dialogs draw a team with TeamSelectScrollItemUI, whose TeamBackground also
 * serves the team ranking.
 */
namespace Velda;

/// <summary>The teams of a gift event, of which the player joins one.</summary>
public class TeamSelectDialogUI : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<TeamSelectScrollItemUI>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] TeamSelectConfirmDialogUI mConfirmDialogUI = null!;

    public void Open(uint eventId, Action<EventTeamMst> onSelectTeam)
    {
        var teams = EventTeamMstTable.ByEventId.All(eventId).ToArray();
        mScrollUI.mInitializedItem = data =>
        {
            var team = teams[data.mIndex];
            data.mValue.SetUI(team, () => mConfirmDialogUI.Open(team, () => Close(() => onSelectTeam(team))));
        };
        // Set before Open, which is what sets it off; the initializer above must be in place by
        // then too, since creating the rows calls it.
        mOpenedOnce = () => mScrollUI.ClearAndCreate(teams.Length);
        Open();
    }

    protected override void SetUp() => mCloseButton.OnClick(() => Close());

    protected override void ClosedEvent() => mScrollUI.Clear(null);
}

/// <summary>Asks before a team is joined, since that holds for the whole event.</summary>
public class TeamSelectConfirmDialogUI : StandardDialog
{
    [SceneField] Label mLabelUI = null!;
    [SceneField] TeamSelectScrollItemUI mTeamUI = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;
    [SceneField] UIButtonEvent mConfirmButton = null!;

    Action? mOnConfirm;

    public void Open(EventTeamMst team, Action onConfirm)
    {
        mOnConfirm = onConfirm;
        Open();
        mLabelUI.SetText(SystemTextKey.GiftEvent_0001.ToText(team.TeamName));
        mTeamUI.SetUI(team, null);
    }

    protected override void SetUp()
    {
        mCloseButton.OnClick(() => Close());
        // Reads mOnConfirm at the press: the button is wired in SetUp, while Open puts in a new
        // action for each team.
        mConfirmButton.OnClick(() => Close(mOnConfirm));
    }
}

/// <summary>A team's name and faces, before its flowers.</summary>
public class TeamSelectScrollItemUI : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent mSelectButton = null!;
    [SceneField] Label mTeamNameUI = null!;
    [SceneField] SpriteWidget[] mCharaIconUIs = [];
    [SceneField] TeamBackground mBackground = null!;

    Action? mOnReleased;

    public void SetUI(EventTeamMst team, Action? onReleased)
    {
        mOnReleased = onReleased;
        // Without an action the item is for display only, as in the question before joining.
        mSelectButton.SetEnableCollider(onReleased != null);
        mTeamNameUI.SetText(team.TeamName);
        mBackground.Show(team);
        // With three icons and two characters, the third icon gets the default id, and SetFace
        // hides it when that has no image row.
        foreach (var (index, icon) in mCharaIconUIs.Index()) icon.SetFace(team.TeamCharaIdList.ElementAtOrDefault(index));
    }

    protected override void OnWake() => mSelectButton.OnClick(() => mOnReleased.Call());
}

/// <summary>The picture of a team's flowers.</summary>
public class TeamBackground : SceneComponent
{
    IDisposable? mLoading;

    /// <summary>
    /// Items are reused for other teams, so the old picture is taken off and a running load
    /// dropped; otherwise a late picture could land on the wrong team.
    /// </summary>
    public void Show(EventTeamMst team)
    {
        var picture = GetComponent<PictureWidget>()!;
        picture.Texture = null;
        mLoading?.Dispose();
        mLoading = TextureLoader.LoadEventTeamRankingTexture(team.RankingTextureName, texture => picture.Texture = texture);
    }

    protected override void OnDestroyed() => mLoading?.Dispose();
}
