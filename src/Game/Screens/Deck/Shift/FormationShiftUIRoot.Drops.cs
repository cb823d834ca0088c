namespace Velda;

// What a drop does to the team, and how new friendship skills are announced.
public partial class FormationShiftUIRoot
{
    /// <summary>Below this line of the screen's own space the waiting list begins.</summary>
    const float RemovalLine = -27f;

    /// <summary>How much lower than the cards the balloon of a pair begins, in the world.</summary>
    const float PairBalloonDrop = 0.11f;

    [SceneField] FormationShiftSkillBalloonMgr mSkillBalloonMgr = null!;
    [SceneField] float mSkillBallonDelayTimeSec = 0.25f;

    void DropWaiting(uint charaId, Vector3 position)
    {
        if (CheckMemberChange(charaId, position) is not { } place || Team.PositionOf(charaId) != 0 || IsRefused(place)) return;
        Change(() => Team[place.PositionId] = charaId);
        Welcome(charaId);
    }

    void DropMember(FormationShiftTeamChara from, Vector3 position)
    {
        if (from.DeckId != mSelectedTeamId) return;
        var charaId = from.CharaId;
        if (CheckMemberChange(charaId, position) is { } onto)
        {
            if (IsRefused(from) || IsRefused(onto)) return;
            Change(() => Team.Swap(from.PositionId, onto.PositionId));
            Welcome(charaId);
        }
        else if (Transform.ToLocal(position).Y < RemovalLine && !IsRefused(from))
        {
            Change(() => Team[from.PositionId] = 0);
            LocalSoundDataKey.SE0003.Play();
        }
    }

    /// <summary>The place under the finger, unless the character stands there already.</summary>
    FormationShiftTeamChara? CheckMemberChange(uint charaId, Vector3 position) =>
        Page.TeamCharaObjects.OfType<FormationShiftTeamChara>()
            .FirstOrDefault(place => place.CharaId != charaId && place.Contains(position));

    /// <summary>Tells the player why.</summary>
    bool IsRefused(FormationShiftTeamChara place)
    {
        if (!IsTutorial || place.PositionId != CTeamParameter.FIRST_POSITION_ID) return false;
        Dialog.CreateDialog("", SystemTextKey.Tutorial_Formation_LeaderChangesNotAllowed.ToText(),
            "OK", null, null, null, isFade: true)?.Open();
        return true;
    }

    void Change(Action change)
    {
        var skillsBefore = Team.Friends.ToFriendshipSkillMsts().ToList();
        change();
        UpdateDeckView();
        CreateSkillBalloon(Team.Friends.ToFriendshipSkillMsts().Except(skillsBefore));
        if (IsTutorial) PointAtNextStep();
    }

    static void Welcome(uint charaId)
    {
        MwSoundManager.StopAllVoice(fadeout: false);
        MwSoundManager.PlayCharaSound(CharaMstTable.Require(charaId).SoundPrefixName, nameof(SoundDataKey.CV1001_100110));
        SoundDataKey.SE0102.Play();
    }

    void CreateSkillBalloon(IEnumerable<FriendshipAutoSkillMst> gained)
    {
        mSkillBalloonMgr.Stop();
        foreach (var (index, skill) in gained.Where(static skill => skill.AutoSkillMst != null).Index())
            mSkillBalloonMgr.Play(BalloonPlace(skill), skill.AutoSkillMst!.AutoSkillName, index * mSkillBallonDelayTimeSec);
    }

    /// <summary>Between the two of a pair; else at the leader.</summary>
    Vector3 BalloonPlace(FriendshipAutoSkillMst skill) => skill.CharaIdList is [var one, var other]
        ? (PlaceOf(Team.PositionOf(one)) + PlaceOf(Team.PositionOf(other))) / 2f - PairBalloonDrop * Vector3.UnitY
        : PlaceOf(CTeamParameter.FIRST_POSITION_ID);

    Vector3 PlaceOf(uint positionId) => Page.GetDeckCharaObject(positionId)!.Transform.Position;
}
