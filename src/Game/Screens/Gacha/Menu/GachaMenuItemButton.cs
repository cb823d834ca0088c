using UI;

namespace Gacha;

/// <summary>Asks for a draw. It shows the cost, or the ticket that pays in its place, and how far off the next sure prize is.</summary>
public class GachaMenuItemButton : SceneComponent
{
    /// <summary>What a run gives beyond this many is shown as a bonus.</summary>
    const uint UsualDrops = 10;

    [SceneField] Label m_Text = null!;
    [SceneField] Label m_TextBonus = null!;
    [SceneField] SceneNode m_BonusMark = null!;
    [SceneField] SpriteWidget m_CostType = null!;
    [SceneField] Label m_CostValue = null!;
    [SceneField] SceneNode m_ChanceRemainCount = null!;
    [SceneField] Label m_ChanceRemainCountLabel = null!;
    [SceneField] SceneNode m_ChanceDecision = null!;

    public GachaDataWithMst? Data { get; private set; }

    public UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    /// <summary>Once in the life of a button. Without a gacha it hides.</summary>
    public void Setup(GachaDataWithMst? data, Action<DrawRequest>? notifyGacha, Action onComplete)
    {
        Data = data;
        Node.SetActive(data != null);
        if (data == null)
        {
            onComplete();
            return;
        }

        var draw = DrawRequest.For(data, isMultipleRun: false);
        Button.OnClick(() => notifyGacha.Call(draw));
        if (draw.TicketId != 0)
        {
            SetupTicket(draw, onComplete);
            return;
        }

        SetupNormal(data);
        SetupChance(data);
        onComplete();
    }

    void SetupTicket(DrawRequest draw, Action onComplete)
    {
        m_Text.SetText(SystemTextKey.Gacha_Button_Ticket);
        m_CostValue.SetText(SystemTextKey.Common_TicketNum, draw.RunCount);
        Icon.SetSprite(m_CostType, Icon.Type.Item, draw.TicketId, onComplete);
    }

    void SetupNormal(GachaDataWithMst data)
    {
        m_Text.SetText(SystemTextKey.Gacha_Button, data.DropCount);
        m_BonusMark.SetActive(data.DropCount > UsualDrops);
        m_TextBonus.SetText(SystemTextKey.Gacha_Button_Bonus, Math.Max(data.DropCount, UsualDrops) - UsualDrops);
        m_CostValue.SetText($"{data.Cost:N0}{data.ConsumptionType.ToUnit()}");
        m_CostType.SetShopIcon(data.ConsumptionType);
    }

    void SetupChance(GachaDataWithMst data)
    {
        m_ChanceDecision.SetActive(data.IsChance);
        m_ChanceRemainCount.SetActive(data.HasChance && !data.IsChance);
        // The sure draw itself counts too.
        m_ChanceRemainCountLabel.SetText((long)data.ChanceCount - data.RanCount + 1);
    }
}
