/*
 * Plays the counting of LoveGaugeDialog for a gift and, once it is closed, puts a message about a
 * reached limit before the caller's next step.
 */
namespace Velda;

/// <summary>The love that a gift has brought. A tap ends the counting.</summary>
public class SlayerGiftDialogLoveRankUp : LoveGaugeDialog
{
    public void Open(uint now, uint max, uint getExp, bool isSlayerRankMax, Action onClosed)
    {
        Open(now, max, getExp);
        mClosedOnce = () =>
        {
            if (isSlayerRankMax) SayFull(SystemTextKey.SlayerGift_Dialog_SlayerMaxRankMaxMessage, onClosed);
            else if (IsFull) SayFull(SystemTextKey.SlayerGift_Dialog_LoveMaxRankMaxMessage, onClosed);
            else onClosed();
        };
        // Has to follow Open, which sets the elapsed time back to zero.
        if (now >= max) Skip();
    }

    protected override void DoUpdate()
    {
        if (IsCounting && Input.HasNewTouch) Skip();
        base.DoUpdate();
    }
}
