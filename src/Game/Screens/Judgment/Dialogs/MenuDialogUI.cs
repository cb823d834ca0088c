/*
 * Opens the skill and option dialogs from a menu whose body is hidden while either is up. Offer
 * ties each button to its dialog. The restart button merely closes the menu, and the battle goes
 * on through the close callback that the opener has set.
 */
using Velda.Race;

namespace Velda.Judgment;

/// <summary>The menu of a judgment: the fighter's skills and the options. Nobody walks away from it.</summary>
public sealed class MenuDialogUI : StandardDialog
{
    const int TeamSize = 3;

    /// <summary>Hidden while another dialog lies over the menu.</summary>
    [SceneField] SceneNode mBody = null!;
    [SceneField] UIButtonEvent mSkillButton = null!, mOptionButton = null!, mRestartButton = null!, mGiveupButton = null!;
    [SceneField] SkillDialog mSkillDialogUI = null!;
    [SceneField] OptionDialog mOptionDialogUI = null!;

    public void SetSkillData(CardDataWithMst? card, uint charaId)
    {
        mSkillDialogUI.SetSkillItems(0, card, charaId);
        // One slayer fights here, so only page 0 gets a card, and pages 1 and 2 are given none.
        for (var page = 1; page < TeamSize; page++) mSkillDialogUI.SetSkillItems(page, null, 0);
    }

    protected override void SetUp()
    {
        mRestartButton.OnClick(() => Close());
        Offer(mSkillButton, mSkillDialogUI);
        Offer(mOptionButton, mOptionDialogUI);
    }

    protected override void OpenEvent() => mGiveupButton.SetGrayoutInChildren(true, isColliderEnable: false);

    void Offer(UIButtonEvent button, BaseDialog dialog)
    {
        // Without this the body would stay hidden once the dialog has closed.
        dialog.SetCloseEvent(() => mBody.SetActive(true));
        button.OnClick(() =>
        {
            mBody.SetActive(false);
            dialog.OpenWindow();
        });
    }
}
