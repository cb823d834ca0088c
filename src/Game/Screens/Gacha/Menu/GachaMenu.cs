/*
 * Builds the menu as one vertical stack: the ticket entry if a ticket exists, then an item for
 * each gacha passed in that isn't a ticket gacha. Show removes the old items, stacks the new ones
 * and sets them up, and only when all have reported back does it reset the scroll view and fade
 * in. RequestGacha is handed to the entries during Show, so it has to be assigned before.
 */
namespace Gacha;

/// <summary>The list of gachas: an entry for each group, below one for the tickets that the player has.</summary>
public class GachaMenu : SceneComponent
{
    [SceneField] ScrollView m_Scroll = null!;
    /// <summary>Stands at the top of the view.</summary>
    [SceneField] Transform m_Rows = null!;
    [SceneField] MultilineScrollUISettings m_ScrollSettings = null!;
    [SceneField] ScrollSpeed m_ScrollSpeed = ScrollSpeed.HIGH;
    [SceneField] ScrollFriction m_ScrollFriction = ScrollFriction.LOW;
    [SceneField] GachaMenuItem m_ScrollItem = null!;
    [SceneField] GachaMenuEventTicket m_EventTicket = null!;
    [SceneField] AlphaTween m_FadeIn = null!;

    readonly List<GachaMenuItem> m_ItemList = [];

    public Action<DrawRequest>? RequestGacha { get; set; }

    /// <param name="gachas">One of each group, from top to bottom.</param>
    public void Show(IReadOnlyList<GachaDataWithMst> gachas, Action? onComplete)
    {
        DestroyItems();
        Node.SetActive(gachas.Count > 0);
        m_FadeIn.ResetToBeginning();

        var top = 0f;
        m_EventTicket.RequestGacha = RequestGacha;
        m_EventTicket.SetActive(GachaMenuEventTicket.ExistsTicket);
        // Without tickets nothing is stacked here, and the first group moves up to the top.
        if (m_EventTicket.Node.ActiveSelf) Stack(m_EventTicket);

        var setUps = new MultiTask();
        foreach (var gacha in gachas.Where(static gacha => gacha.GachaType != GACHA_TYPE.TICKET))
        {
            var item = Instantiate(m_ScrollItem, m_Rows);
            item.Node.Name = $"Group{gacha.GachaGroupId}";
            m_ItemList.Add(item);
            Stack(item);
            setUps.Add(ended => item.Setup(gacha.GachaGroupId, RequestGacha, ended));
        }

        setUps.Play(() =>
        {
            m_Scroll.ResetPosition();
            m_Scroll.MomentumAmount = m_ScrollSettings.GetSpeed(m_ScrollSpeed);
            m_Scroll.DampenStrength = m_ScrollSettings.GetFriction(m_ScrollFriction);
            m_FadeIn.PlayForward();
            onComplete.Call();
        });

        void Stack(Component entry)
        {
            var height = entry.GetComponent<Widget>()!.Height;
            // Entries are placed by their centre, and top is the lower edge of the stack so far.
            // Heights of 200 and 300 give centres at -100 and -350 and leave top at -500.
            entry.Transform.LocalPosition = new Vector3(0f, top - height / 2f, 0f);
            top -= height;
        }
    }

    public void Hide()
    {
        DestroyItems();
        m_EventTicket.CloseListDialog();
        Node.SetActive(false);
    }

    /// <summary>
    /// Gives the uppermost match, or null when no entry has a tutorial draw.
    /// </summary>
    public UIButtonEvent? GetTutorialGachaButton() =>
        m_ItemList.Select(static item => item.GetGachaButtonForTutorial()).FirstOrDefault(static button => button != null);

    void DestroyItems()
    {
        foreach (var item in m_ItemList) DestroyNow(item.Node);
        // Keeps GetTutorialGachaButton from reaching destroyed items.
        m_ItemList.Clear();
    }
}
