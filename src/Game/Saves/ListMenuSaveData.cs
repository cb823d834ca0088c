namespace Velda;

/// <summary>How the player has sorted each list. Whoever asks gets a copy, and saves it when the player has confirmed.</summary>
public class ListMenuSaveData
{
    public const int FILE_VERSION = 1;
    const string FILE_NAME = "ListMenuData.data";

    public int m_Version = FILE_VERSION;

    // The file has the names and the rules of the lists side by side.
    public List<SortDialog.SortRule> m_SortRuleList = [];
    public List<string> m_SortRuleMenuNameList = [];
    public SlayerRoomUI.SortRule? m_SlayerGiftSortRule;
    public ExpeditionSortRule? m_ExpeditionSortRule;
    public SubMenuProfile_DegreeDialog.SortRule? m_PlayerTitleSortRule;

    readonly Dictionary<string, SortDialog.SortRule> m_SortRuleDictionary = [];

    public static ListMenuSaveData? Load() => SaveData.Load<ListMenuSaveData>(FILE_NAME, isEncode: true, isEncrypt: true);

    /// <summary>To be called once after loading.</summary>
    public void Create()
    {
        foreach (var (name, rule) in m_SortRuleMenuNameList.Zip(m_SortRuleList)) m_SortRuleDictionary[name] = rule;
    }

    public void Save()
    {
        (m_SortRuleMenuNameList, m_SortRuleList) = ([.. m_SortRuleDictionary.Keys], [.. m_SortRuleDictionary.Values]);
        SaveData.Save(this, FILE_NAME, isEncode: true, isEncrypt: true);
    }

    public SortDialog.SortRule LoadSortRule(string menuName) => Copy(m_SortRuleDictionary.GetValueOrDefault(menuName));

    public void SaveSortRule(string menuName, SortDialog.SortRule rule)
    {
        m_SortRuleDictionary[menuName] = Copy(rule);
        Save();
    }

    public SlayerRoomUI.SortRule LoadSlayerGiftSortRule() => Copy(m_SlayerGiftSortRule);

    public void SaveSlayerGiftSortRule(SlayerRoomUI.SortRule rule)
    {
        m_SlayerGiftSortRule = Copy(rule);
        Save();
    }

    public ExpeditionSortRule LoadExpeditionSortRule() => Copy(m_ExpeditionSortRule);

    public void SaveExpeditionSortRule(ExpeditionSortRule rule)
    {
        m_ExpeditionSortRule = Copy(rule);
        Save();
    }

    public SubMenuProfile_DegreeDialog.SortRule LoadPlayerTitleSortRule() => Copy(m_PlayerTitleSortRule);

    public void SavePlayerTitleSortRule(SubMenuProfile_DegreeDialog.SortRule rule)
    {
        m_PlayerTitleSortRule = Copy(rule);
        Save();
    }

    /// <summary>The usual rule when there is none to copy.</summary>
    static TRule Copy<TRule>(TRule? rule) where TRule : class, ISortRule<TRule>, new()
    {
        var copy = new TRule();
        if (rule != null) copy.Set(rule);
        return copy;
    }
}
