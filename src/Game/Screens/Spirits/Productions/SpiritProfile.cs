/*
 * Shows a card's name, level, limits, experience, attack and defence, and animates them towards a
 * later state. Setup has to come first: it stores the old card in m_CardData, against which the
 * other methods decide what has risen. Enhance and StartAwake store their ending through Begin and
 * start the motion. Both a natural end and a player's skip go through Skip, which sets the final
 * values and reports. Enhance climbs through ChargeExp, where the end of one gauge run starts the
 * next level.
 */
namespace Velda;

/// <summary>A card's values in a production. They rise from what they were, and what has risen stands out.</summary>
public class SpiritProfile : SceneComponent
{
    const CardUI.Display Parts = CardUI.Display.All & ~CardUI.Display.New;

    [SceneField] Label m_CardName = null!;
    [SceneField] SmallCardUI m_CardIcon = null!;
    [SceneField] Label m_LvLabel = null!;
    [SceneField] Label m_MaxLvLabel = null!;
    [SceneField] QuestResultGaugeValueAnim m_RankUpAnime = null!;
    [SceneField] UIGauge m_ExpGauge = null!;
    [SceneField] AlphaTween m_ExpGaugeEffect = null!;
    [SceneField] UINumberRoller m_AtkNumberRoller = null!;
    [SceneField] UINumberRoller m_DefNumberRoller = null!;
    [SceneField] Label m_LukLabel = null!;
    [SceneField] int m_FontSizeUpgrade = 24;

    /// <summary>However many levels there are, the gauge runs for about this long; one level takes no more than its most.</summary>
    [SceneField] float m_ChargeSeconds = 3f;
    [SceneField] float m_MostLevelSeconds = 0.5f;

    /// <summary>The card as it was.</summary>
    CardDataWithMst m_CardData = null!;

    /// <summary>Shows the final values and reports; set while values rise.</summary>
    Action? m_finish;

    /// <summary>The card's slayer says a line. Without a voice that is over at once.</summary>
    public static void Speak(CardDataWithMst card, string line, Action? onEnded)
    {
        var prefix = CharaMstTable.FindRow(card.MainCharaId)?.SoundPrefixName;
        if (string.IsNullOrEmpty(prefix)) onEnded.Call();
        else MwSoundManager.PlaySound($"{prefix}_{line}", isLoop: false, onEnded);
    }

    public void Setup(CardDataWithMst card, Action onLoaded)
    {
        // Stored before SetStatus, which compares with it. Here both are the same card, so nothing
        // is marked as risen.
        m_CardData = card;
        SetStatus(card);
        ShowIcon(card, onLoaded);
    }

    /// <summary>The highest level and the luck, which change at one stroke.</summary>
    public void ShowLimits(CardDataWithMst card)
    {
        Pulse(m_MaxLvLabel, card.MaxLevel, m_CardData.MaxLevel);
        Pulse(m_LukLabel, card.Luck, m_CardData.Luck);
        m_CardIcon.SetLuckVisible(card.Luck, isVisible: true, isChangeColorByMax: false);
    }

    public void Enhance(CardDataWithMst after, Action onComplete)
    {
        Begin(after, onComplete);
        // Counts one gauge run per level touched, both ends included. With the defaults, level 10
        // to 12 is 3 runs, and 3 / 3 = 1 second is cut to 0.5; level 10 to 19 is 10 runs of 0.3
        // seconds.
        m_ExpGauge.SetFixDuration(Math.Min(m_MostLevelSeconds, m_ChargeSeconds / (after.Level - m_CardData.Level + 1)));
        if (after.Exp > m_CardData.Exp) ChargeExp(m_CardData.Level, after);
        else Skip();
    }

    public void StartAwake(CardDataWithMst after, Action onComplete)
    {
        Node.SetActive(true);
        Begin(after, onComplete);
        ShowIcon(after, null);
        m_CardName.SetText(after.CardName);
        // The attack roller alone ends the step. Its callback is set before Roll starts it, so the
        // end can't be missed.
        m_AtkNumberRoller.NotifyProductionComplete = Skip;
        Roll(after.Attack, after.Defense);
    }

    public void Skip()
    {
        var finish = m_finish;
        // Cleared before finish runs: a second skip finds nothing to do, and the changes that
        // SetStatus makes to gauge and rollers can't call back into a finished production.
        m_finish = m_ExpGauge.NotifyProductionComplete = m_AtkNumberRoller.NotifyProductionComplete = null;
        finish.Call();
    }

    void Begin(CardDataWithMst after, Action onComplete) => m_finish = () =>
    {
        SetStatus(after);
        onComplete();
    };

    void ShowIcon(CardDataWithMst card, Action? onLoaded) => m_CardIcon.SetUI(card, 0, Parts, CardUI.MultipleCardType.MainChara, onLoaded);

    void SetStatus(CardDataWithMst card)
    {
        m_CardName.SetText(card.CardName);
        ShowLevel(card.Level);
        ShowLimits(card);
        m_ExpGauge.Set(card.LevelProgress);
        // Roll also applies the highlight to risen values; the two calls after it then set the
        // final numbers.
        Roll(card.Attack, card.Defense);
        m_AtkNumberRoller.Set(card.Attack);
        m_DefNumberRoller.Set(card.Defense);
    }

    /// <summary>Fills the gauge of one level, and goes on with the next.</summary>
    void ChargeExp(uint level, CardDataWithMst after)
    {
        ShowLevel(level);
        var (attack, defense) = m_CardData.Growth.ValuesAt(level);
        Roll(attack, defense);
        // The first run goes on from the progress already shown; later ones begin with an empty
        // gauge and announce the new level.
        if (level > m_CardData.Level)
        {
            m_ExpGauge.Set(0);
            m_RankUpAnime.SetNumber(level, QuestResultGaugeValueAnim.AnchorType.Right);
            m_ExpGaugeEffect.Restart();
        }
        SoundDataKey.SE0106.Stop();
        SoundDataKey.SE0106.Play();
        // From level 10 to 12 the gauge fills to 1 at 10 and 11, and at 12 stops at the card's
        // final progress. The last run ends in Skip, which reports the completion.
        var isLast = level >= after.Level;
        m_ExpGauge.NotifyProductionComplete = isLast ? Skip : () => ChargeExp(level + 1, after);
        m_ExpGauge.Change(isLast ? after.LevelProgress : 1);
    }

    void ShowLevel(uint level)
    {
        m_LvLabel.SetText(level);
        if (level > m_CardData.Level) (m_LvLabel.FontSize, m_LvLabel.Color) = (m_FontSizeUpgrade, VeldaColor.Yellow);
    }

    void Roll(uint attack, uint defense)
    {
        Roll(m_AtkNumberRoller, attack, m_CardData.Attack);
        Roll(m_DefNumberRoller, defense, m_CardData.Defense);
    }

    /// <summary>
    /// A value that hasn't risen above the old card's still rolls, but keeps its plain look.
    /// </summary>
    void Roll(UINumberRoller roller, uint value, uint before)
    {
        roller.Change(value);
        if (value <= before) return;
        roller.SetLabelFontSize(m_FontSizeUpgrade);
        roller.SetLabelFontColor(VeldaColor.Yellow);
    }

    void Pulse(Label label, uint value, uint before)
    {
        label.SetPulsing(value, value > before);
        if (value > before) label.FontSize = m_FontSizeUpgrade;
    }
}
