/*
 * Shows the experience still missing, or the label of the highest rank, above a gauge.
 */
namespace Velda;

/// <summary>How far a slayer is on the way to the next rank.</summary>
public class ExpGaugeUI : CachableSceneComponent
{
    [SceneField] Label mExpLabelUI = null!;
    [SceneField] Label mExpExLabelUI = null!;
    [SceneField] Label mExpMaxLabelUI = null!;
    [SceneField] SpriteWidget mGaugeUI = null!;

    public void SetUI(CharaDataWithMst chara)
    {
        mExpLabelUI.SetActive(!chara.IsMaxRank);
        mExpExLabelUI.SetActive(!chara.IsMaxRank);
        mExpMaxLabelUI.SetActive(chara.IsMaxRank);
        // As long, the difference can fall below zero before it is cut: 500 needed and 520 reached
        // give -20, shown as 0.
        mExpLabelUI.SetText(Math.Max((long)chara.TotalNeedExp - chara.TotalExp, 0));
        mGaugeUI.SetFillAmount(chara.IsMaxRank ? 1f : Math.Clamp((float)chara.LocalExp / chara.LocalNeedExp, 0f, 1f));
    }
}
