/*
 * Fills one row with a title's plate, name and the condition that earns it. A title not yet earned
 * gets the locked plate and a substitute name, but its condition is still shown.
 */
namespace Velda;

/// <summary>One title in the list of a character's titles.</summary>
public class CharaTitleDialogTitleUI : ScrollItemBehaviour
{
    const string LockedPlate = "challenge_title_base_0";
    const uint FirstTitle = 1;

    [SceneField] SpriteWidget mTitleBg = null!;
    [SceneField] Label mTitle = null!;
    [SceneField] Label mCondition = null!;
    [SceneField] SceneNode mNowTitleUI = null!;

    public void SetUI(CharaTitleMst title, bool isCompletedTitle, bool isNowTitle)
    {
        mNowTitleUI.SetActive(isNowTitle);
        mTitleBg.SetSpriteName(isCompletedTitle ? title.FrameSpriteName : LockedPlate);
        mTitle.Text = isCompletedTitle ? title.TitleName : SystemTextKey.SlayerProfile_LockedProfile.ToText();
        // The first title has no group before it and gets a text of its own. Title 2 takes the
        // first group that raises the title, index 0, and title 3 the second, index 1.
        if (title.CharaTitleId == FirstTitle) mCondition.SetText(SystemTextKey.SlayerRoom_TitleDialog_DefaultTitle);
        else mCondition.SetText(SystemTextKey.SlayerRoom_TitleDialog_Clear, ConditionGroupName(title.CharaTitleId));
    }

    /// <summary>Each group of challenges that raises the title earns the next one.</summary>
    static string ConditionGroupName(uint charaTitleId) => CharaChallengeGroupMstTable.Instance
        .Where(static group => group.TitleUpFlag == 1).ElementAtOrDefault((int)(charaTitleId - FirstTitle) - 1)?.GroupName ?? "";
}
