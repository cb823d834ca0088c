/*
 * Queues the deck's tutorial steps, each of which calls its ended action to let the next begin.
 * Steps that send the player to another part wait through mSceneChangedOnce, which Show calls once
 * the top or the member change is visible again. Outside the tutorial, the top's guides are chosen
 * each time it has been shown.
 */
namespace Velda;

// The deck's part of the tutorial, and the guides that lead on to the spirits.
public partial class CharaDeckRoot
{
    protected override void DoStartTutorial(TUTORIAL_ID tutorialId)
    {
        mBackButton.Enable = false;
        var steps = new SingleTask();
        if (tutorialId == TUTORIAL_ID.CARD_UPDATE) steps.Add(StartTutorialSpiritMenu);
        steps.Add(StartTutorialTeamEdit);
        steps.Add(StartTutorialFriendSkill);
        steps.Add(static ended => FadeManager.FadeOut(ended));
        steps.Play(static () =>
        {
            HeaderFooterManager.Instance.SetActive(false);
            MngTutorialData.StartNextTutorial();
        });
    }

    /// <summary>Leads to the leader's detail, whose own guide ends back here.</summary>
    void StartTutorialSpiritMenu(Action onEnded)
    {
        var leader = mCharaDeckTop.DeckView.GetDeckUI(MngTeamData.SelectedTeamId)!.TeamCharaObjects[0].CharaDetailButton!;
        // Opening the detail doesn't pass through Show, so the next call comes when the player is
        // back at the top.
        mSceneChangedOnce = onEnded;
        NavigationUI.Begin(leader, static () => NavigationUI.SkipEnd(), NaviTextKey.CharaDeck0001);
    }

    /// <summary>Leads to the member change, whose own guide ends back here.</summary>
    void StartTutorialTeamEdit(Action onEnded)
    {
        mCharaDeckTop.IsTutorial = mCharaDeckEdit.IsTutorial = true;
        // Two showings have to pass. The first, of the member change, only puts onEnded in the
        // field; the second, of the top, calls it. This works because Show empties the field
        // before calling what was in it.
        mSceneChangedOnce = () => mSceneChangedOnce = onEnded;
        NavigationUI.Begin(mCharaDeckTop.MembersChangeButton, static () => NavigationUI.SkipEnd(),
            [NaviTextKey.CharaDeck0004, NaviTextKey.CharaDeck0005]);
    }

    void StartTutorialFriendSkill(Action onEnded) => mCharaDeckTop.PlayFriendSkillTutorial(() =>
        NavigationUI.BeginMessage(NaviTextKey.FriendSkill0006, () => NavigationUI.End(onEnded)));

    void TopMenuSubTutorial()
    {
        if (!MngTutorialData.IsEnd) return;
        // An unfinished COMBINE_CARD guide goes first; the pointer to the spirits needs both
        // guides unlocked and its own navigation still unread.
        if (SUB_TUTORIAL_ID.COMBINE_CARD.IsDoing())
            NavigationUI.PlayFirstNavi(FirstNaviKey.CharaDeck, mCharaDeckTop.PlaySubTutorial);
        else if (SUB_TUTORIAL_ID.COMBINE_CARD.IsUnlock() && SUB_TUTORIAL_ID.EVO_CARD.IsUnlock()
            && !NavigationUI.IsRead(FirstNaviKey.SupportSpiritTop))
            NavigationUI.PlayFirstNavi(FirstNaviKey.SupportSpiritTop, () => mCharaDeckTop.SetActiveSupportForcsArrow(true));
    }
}
