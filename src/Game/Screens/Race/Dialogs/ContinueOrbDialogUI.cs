namespace Velda.Race;

/// <summary>Offers to revive a fallen team for orbs. Declining leaves it open, below the question whether to give up.</summary>
public sealed class ContinueOrbDialogUI : StandardDialog
{
    const uint MostShown = 999999;

    [SceneField] SceneNode mMessageUI = null!;

    /// <summary>In its place on a floor of the tower that going on can't clear.</summary>
    [SceneField] SceneNode mLostFloorMessageUI = null!;
    [SceneField] Label mBillingUseCountUI = null!;
    [SceneField] Label mBillingHaveCountUI = null!;
    [SceneField] Label mBillingResultCountUI = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] UIButtonEvent mYesButton = null!;

    /// <summary>Called when the dialog has closed after a yes.</summary>
    public Action? mOnBuy { get; set; }
    public Action? mOnCancel { get; set; }

    public bool IsContinue() => MngBillingAction.CanUseBillingPoint(BILLING_ACTION_TYPE.CONTINUE_RACE);

    public override bool CloseByAndroidBackKey()
    {
        mOnCancel.Call();
        return true;
    }

    protected override void SetUp()
    {
        mYesButton.OnClick(OnYesButton);
        mCancelButton.OnClick(() => mOnCancel.Call());
    }

    protected override void OpenEvent()
    {
        var isLostFloor = MngQuestData.GetSelectCourseData() is { } course && TowerEventUtil.IsLostByFall(course);
        mMessageUI.SetActive(!isLostFloor);
        mLostFloorMessageUI.SetActive(isLostFloor);
        var cost = (uint)(MngBillingAction.FindMst(BILLING_ACTION_TYPE.CONTINUE_RACE)?.BillingCost ?? 0);
        var held = MngUserData.GetPlayerTotalBillingPoint;
        mBillingUseCountUI.SetText(SystemTextKey.RaceContinue_0002, cost);
        mBillingHaveCountUI.SetText(held);
        mBillingResultCountUI.SetText(Math.Min(held - Math.Min(cost, held), MostShown));
        mYesButton.SetGrayoutInChildren(!IsContinue());
    }

    void OnYesButton()
    {
        if (IsContinue()) Close(mOnBuy);
        else Dialog.CreateConfirmDialog(
            SystemTextKey.RaceContinue_0001.ToText(), SystemTextKey.RaceContinue_0007.ToText(), null, isFade: true)?.Open();
    }
}
