/*
 * Fills the top panel with the player's strongest cards and makes each button a way out of it: a
 * tap hides the panel first and then reports its SpiritMenuType through OnReleased. SetUI hands
 * the panel its three callbacks: ShowStrongest to fill it, a release with END, and
 * CheckSubTutorial for the lessons. The only state kept from one showing to the next is
 * m_isTeachingAwake, by which a later check knows that the awakening lesson still needs its
 * closing words.
 */
namespace Velda;

/// <summary>
/// The five ways of the spirit menu, below the player's strongest cards. The lessons in combining and awakening begin here.
/// </summary>
public class SpiritTopUI : SpiritMenuScreen
{
    [SceneField] SpiritPanel mPanel = null!;
    [SceneField] UIButtonEvent mListButton = null!;
    [SceneField] UIButtonEvent mEquipButton = null!;
    [SceneField] UIButtonEvent mCombineButton = null!;
    [SceneField] UIButtonEvent mAwakeningButton = null!;
    [SceneField] UIButtonEvent mSellButton = null!;
    [SceneField] CardInfo[] mShowpieces = [];

    /// <summary>The player was led to the awakening, and has yet to hear the closing words.</summary>
    bool m_isTeachingAwake;

    public override void SetUI() => Show(mPanel, ShowStrongest, () => OnReleased(SpiritMenuType.END), CheckSubTutorial);

    /// <summary>Points at the way to the equip screen.</summary>
    public void StartTutorial(Action? onCompleted) => FadeManager.FadeIn(() =>
        NavigationUI.Begin(mEquipButton, () => NavigationUI.End(onCompleted), NaviTextKey.CharaDeck0005));

    protected override void OnWake()
    {
        Bind(mListButton, SpiritMenuType.LIST);
        Bind(mEquipButton, SpiritMenuType.EQUIP);
        Bind(mCombineButton, SpiritMenuType.COMBINE);
        Bind(mAwakeningButton, SpiritMenuType.AWAKE);
        Bind(mSellButton, SpiritMenuType.SELL);

        void Bind(UIButtonEvent button, SpiritMenuType target) => button.OnClick(() => mPanel.Hide(() => OnReleased(target)));
    }

    void ShowStrongest(Action ended)
    {
        // Sorted once into a list because it is used twice below. DistinctBy keeps the first, and
        // so the strongest, card of each MainCharaId, and Union appends the others. With A1 at
        // 900, A2 at 800 and B1 at 700 the order becomes A1, B1, A2.
        var ranked = MngCardData.ReleasedCharaCardList.Where(static card => !card.IsConmbinMtl)
            .OrderByDescending(static card => card.GetTotalParam()).ToList();
        // A slayer shows twice only when there are too few others.
        var cards = ranked.DistinctBy(static card => card.MainCharaId).Union(ranked).ToList();
        foreach (var (i, picture) in mShowpieces.Index())
        {
            // Frames beyond the number of cards are switched off, so the index below stays within
            // the list.
            picture.SetActive(i < cards.Count);
            if (i < cards.Count) picture.SetUI(CardMstTable.FindRow(cards[i].ViewEvoCardId) ?? cards[i].CardMst, null);
        }
        ended();
    }

    void CheckSubTutorial()
    {
        // Read before the flag is set anew below: the closing words depend on what the previous
        // check found, not on this one.
        var wasTeachingAwake = m_isTeachingAwake;
        var hasCard = MngCardData.List.Any(static card => card.CardId == CardGrowth.LessonCardId);
        m_isTeachingAwake = hasCard && SUB_TUTORIAL_ID.EVO_CARD.IsDoing();
        // At most one guide starts for each check. The closing words go first, and the combining
        // lesson goes before the awakening when both are under way.
        if (wasTeachingAwake && SUB_TUTORIAL_ID.EVO_CARD.IsUnlock())
            NavigationUI.BeginMessage(
                [NaviTextKey.SpiritAwake0006, NaviTextKey.SpiritAwake0007, NaviTextKey.SpiritAwake0008, NaviTextKey.SpiritAwake0009,
                    NaviTextKey.SpiritAwake0010],
                static () => NavigationUI.End());
        else if (hasCard && SUB_TUTORIAL_ID.COMBINE_CARD.IsDoing())
            PointAt(mCombineButton, [NaviTextKey.SpiritStrengthen0001, NaviTextKey.SpiritStrengthen0002]);
        else if (m_isTeachingAwake)
            PointAt(mAwakeningButton, [NaviTextKey.SpiritAwake0001, NaviTextKey.SpiritAwake0002]);
    }

    static void PointAt(UIButtonEvent button, NaviTextKey[] words) =>
        NavigationUI.Begin(button, static () => NavigationUI.SkipEnd(), words);
}
