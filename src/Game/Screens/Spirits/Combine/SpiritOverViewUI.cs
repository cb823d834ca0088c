/*
 * Works out the grown card with CombinedWith and shows it beside the present one. SetUI keeps the
 * result in After, where the confirmation panel reads the experience and the maximum level, so
 * SetUI has to run before After is used. Values that rise are set off by colour, pulsing or a
 * gain.
 */
namespace Velda;

/// <summary>Foretells what an ordinary success makes of a card with these materials.</summary>
public class SpiritOverViewUI : CachableSceneComponent
{
    const CardUI.Display Parts = CardUI.Display.All & ~(CardUI.Display.Luck | CardUI.Display.New);

    [SceneField] SmallCardUI mSmallCardUI = null!;
    [SceneField] UIGauge mGauge = null!;
    [SceneField] Label mCardNameUI = null!;
    [SceneField] Label mLevelUI = null!;
    [SceneField] Label mMaxLevelUI = null!;
    [SceneField] Label mNeedExpUI = null!;
    [SceneField] Label mAttackUI = null!;
    [SceneField] Label mDefenseUI = null!;
    [SceneField] Label mLuckUI = null!;
    [SceneField] Label mAddAttackUI = null!;
    [SceneField] Label mAddDefenseUI = null!;
    [SceneField] Label mCanAwakeCount = null!;

    CardDataWithMst mCardData = null!;

    public CardDataWithMst After { get; private set; } = null!;

    public void SetUI(CardDataWithMst cardData, IEnumerable<CardDataWithMst> materialList)
    {
        (mCardData, After) = (cardData, cardData.CombinedWith(materialList));
        // The icon shows the card as it is now, not the foretold one.
        ShowIcon();
        mCardNameUI.SetText(cardData.CardName);
        mLevelUI.SetText(After.Level);
        mLevelUI.Color = After.Level == cardData.Level ? Color.White : VeldaColor.Yellow;
        mMaxLevelUI.SetPulsing(After.MaxLevel, After.MaxLevel > cardData.MaxLevel);
        mLuckUI.SetPulsing(After.Luck, After.Luck > cardData.Luck);
        ShowGain(mAttackUI, mAddAttackUI, cardData.Attack, After.Attack);
        ShowGain(mDefenseUI, mAddDefenseUI, cardData.Defense, After.Defense);
        // The remainder is a difference of totals: if the next level needs 12,000 and the card
        // will have 10,500, it reads NEXT 1,500.
        mNeedExpUI.SetText(After.Level == After.MaxLevel ? "MAX" : $"NEXT {After.NextLevelTotalNeedExp - After.Exp:N0}");
        mGauge.Set(After.LevelProgress);
        // Breaks done by the materials are already counted: with a maximum of 4 and 1 done, two
        // more from the materials leave 1.
        SetCanLimitBreakCount(After.MaxLimitBreak - After.LimitBreakNum);
    }

    protected override void OnWake()
    {
        var button = mSmallCardUI.GetButton();
        button.mAskIfCanClick = static () => SpiritScrollItemUI.AreGuidesOver;
        // The detail is opened with locking allowed, so the icon is drawn again on closing to show
        // a changed lock.
        button.OnClick(() => DetailDialog.Open(mCardData, canLock: true, new(OnCloseComplete: ShowIcon)));
    }

    void ShowIcon() => mSmallCardUI.SetUI(mCardData, 0, Parts, CardUI.MultipleCardType.MainChara, null);

    void SetCanLimitBreakCount(uint count) =>
        mCanAwakeCount.SetText($"[f17123]限界突破あと[-][{(count == 0 ? "f54545" : "f8d200")}]{count}[-][f17123]回可能");

    static void ShowGain(Label value, Label gain, uint before, uint after)
    {
        value.SetText(before);
        // Widened to long before subtracting, because unsigned values would wrap below zero. From
        // 100 to 130 gives 30; from 130 to 100 gives -30, shown as 0.
        gain.SetText(SystemTextKey.Combine_ParamUpFormat, Math.Max((long)after - before, 0));
    }
}
