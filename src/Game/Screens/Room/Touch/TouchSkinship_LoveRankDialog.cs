namespace Velda;

/// <summary>The love that a touch game has brought, and that it has cured the slayer.</summary>
public class TouchSkinship_LoveRankDialog : LoveGaugeDialog
{
    [SceneField] Label m_MessageLabel = null!;

    /// <param name="chara">As the game has left them.</param>
    public void Open(CharaDataWithMst chara, bool hasRecovered, uint expBefore, Action endAct)
    {
        var gain = chara.TotalExp - expBefore;
        m_MessageLabel.Text = hasRecovered ? SystemTextKey.TouchSkinship_Condision_Recovery.ToText(chara.CharaName) : "";
        Open(Math.Min(expBefore, chara.TotalNeedExp), chara.TotalNeedExp, gain);
        mClosedOnce = () =>
        {
            if (gain > 0 && IsFull) SayFull(SystemTextKey.TouchSkinship_Dialog_LoveMaxMessage, endAct);
            else if (chara.IsMaxRank) SayFull(SystemTextKey.TouchSkinship_Dialog_SlayerMaxMessage, endAct);
            else endAct();
        };
    }

    protected override void OpenedEvent()
    {
        base.OpenedEvent();
        SoundDataKey.SE0106.Play();
    }
}
