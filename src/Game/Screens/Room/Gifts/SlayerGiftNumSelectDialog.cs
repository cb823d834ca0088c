/*
 * Keeps the chosen number, the arrows and the slider in step, from 1 up to the owned amount. The
 * arrows go through Choose, which also moves the slider; the slider goes straight to Show, so its
 * handle stays where the finger put it.
 */
namespace Velda;

/// <summary>Asks how many of a gift to give.</summary>
public class SlayerGiftNumSelectDialog : StandardDialog
{
    [SceneField] UIButtonEvent mOkButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] ItemIconUI mIcon = null!;
    [SceneField] Label mOwned = null!;
    [SceneField] Label mChosen = null!;
    [SceneField] Slider mSlider = null!;
    [SceneField] UIButtonEvent mLeftArrow = null!;
    [SceneField] UIButtonEvent mRightArrow = null!;

    uint mSliderNumMax, mSliderConfNum;
    Action<uint>? mOnDecideNum;

    /// <param name="onDecideNum">Not called when the player thinks better of it.</param>
    public void Open(GiftDataWithMst gift, Action<uint> onDecideNum)
    {
        (mSliderNumMax, mOnDecideNum, Title) = (gift.Amount, onDecideNum, gift.ItemName);
        mIcon.SetUI(gift, isNew: false, ItemIconUI.ItemIconDisplay | ItemIconUI.Display.Mind, null);
        mOwned.SetText(gift.Amount);
        Choose(1);
        Open();
    }

    protected override void SetUp()
    {
        mOkButton.OnClick(() => Close(() => mOnDecideNum.Call(mSliderConfNum)));
        mCancelButton.OnClick(() => Close());
        mLeftArrow.OnClick(() => Choose(mSliderConfNum - 1));
        mRightArrow.OnClick(() => Choose(mSliderConfNum + 1));
        mSlider.Changed = share =>
        {
            // The fraction is cut off: of 5 gifts, a share of 0.5 gives 2. A share below 0.2 gives
            // 0, and Choose then puts the handle back to 1.
            var num = (uint)(share * mSliderNumMax);
            if (num > 0) Show(num);
            else Choose(1);
        };
    }

    void Choose(uint num)
    {
        // The amount must be at least 1, or Clamp throws.
        Show(Math.Clamp(num, 1, mSliderNumMax));
        // Set silently, since the slider's callback would work the number out again from a rounded
        // share.
        mSlider.SetValue((float)mSliderConfNum / mSliderNumMax, notifies: false);
    }

    void Show(uint num)
    {
        mSliderConfNum = num;
        mChosen.SetText(num);
        mLeftArrow.SetGrayoutInChildren(num == 1, num > 1);
        mRightArrow.SetGrayoutInChildren(num == mSliderNumMax, num < mSliderNumMax);
    }
}
