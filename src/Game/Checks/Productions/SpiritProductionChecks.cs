/*
 * Makes up cards and hands them to SpiritAwake or SpiritCombine, along with the callbacks by which
 * ProductionCheck hides and shows its form. Both checks start from the typed BaseId and build a
 * card before and a card after from CardMstTable. Where no row fits they use the table's first, so
 * the table mustn't be empty.
 */
namespace Velda;

/// <summary>Plays the awakening of any card.</summary>
public class SpiritAwakeCheck : ProductionCheck
{
    protected override uint FirstId => CardMstTable.Instance.First().CardId;

    protected override void OnStartCheck(Action onStart, Action onComplete)
    {
        var before = Find(row => row.CardId == BaseId && row.EvoNum == 0, "覚醒前カードが見付かりませんでした");
        // Depends on the card found above: the awakened row shares its SameCardId and has EvoNum
        // 1. If that search fell back to the first row, this one looks for the first row's
        // partner.
        var after = Find(row => row.SameCardId == before.SameCardId && row.EvoNum == 1, "覚醒後カードが見付かりませんでした");
        SpiritAwake.Begin(new(before, after, []), onStart, onComplete);
    }

    static CardDataWithMst Find(Func<CardMst, bool> fits, string complaint)
    {
        var row = CardMstTable.Instance.FirstOrDefault(fits);
        if (row == null) Log.Warning(complaint);
        return WithoutLuck(row ?? CardMstTable.Instance.First());
    }
}

/// <summary>Plays a combination of any card with materials drawn by lot.</summary>
public class SpiritCombineCheck : ProductionCheck
{
    const uint Level = 5, Exp = 500, Gain = 40;

    [SceneField] TextField m_MaterialCount = null!;
    [SceneField] CheckToggle m_GreatSuccess = null!;
    [SceneField] CheckToggle m_LimitBreak = null!;

    protected override uint FirstId => CardMstTable.Instance.First().CardId;

    protected override void DoLateStart() => m_MaterialCount.Value = "1";

    protected override void OnStartCheck(Action onStart, Action onComplete)
    {
        var before = WithoutLuck(CardMstTable.FindRow(BaseId) ?? CardMstTable.Instance.First());
        var after = new CardDataWithMst(new CardData(before.Data)
        {
            card_level = Level,
            card_exp = Exp,
            card_attack = before.Attack + Gain,
            card_defense = before.Defense + Gain,
            card_limit_break = m_LimitBreak.IsOn ? 1u : 0,
        });
        // The limit is applied before the cast, so a huge number isn't cast as it stands. 0 or no
        // number gives no materials, and one card may be drawn more than once.
        var count = (int)Math.Min(NumberIn(m_MaterialCount), CProtocolSendLimit.CARD_COMBINE_MATERIALS);
        var materials = Enumerable.Range(0, count).Select(static _ => new CardDataWithMst(RandomUtils.Random([.. CardMstTable.Instance])));
        SpiritCombine.Begin(new(before, after, [.. materials], m_GreatSuccess.IsOn), onStart, onComplete);
    }
}

/// <summary>An empty stage for trying out the clips of an awakening.</summary>
public class PirotTestSpiritAwake : SceneComponent;

/// <summary>An empty screen for trying out the clips of a combination.</summary>
public class PirotTestSpiritCombine : DeskScene;
