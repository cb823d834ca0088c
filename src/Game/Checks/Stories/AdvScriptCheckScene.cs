using Adv.Debug;

namespace Adv;

/// <summary>A row of a developer's list.</summary>
public class AdvScriptCheckItem : SceneComponent
{
    [SceneField] UIButtonEvent m_Btn = null!;
    [SceneField] Label m_Text = null!;
    Action? m_OnClick;

    public static void Fill(UIScrollWrap list, IEnumerable<(string Text, Action OnClick)> entries)
    {
        var rows = entries.ToList();
        list.SetItem(rows.Count, (node, index) => node.GetComponent<AdvScriptCheckItem>()!.SetUI(rows[index].Text, rows[index].OnClick));
    }

    public void SetUI(string text, Action onClick) => (m_Text.Text, m_OnClick) = (text, onClick);

    protected override void OnWake() => m_Btn.OnClick(() => m_OnClick.Call());
}

/// <summary>A screen for developers, which plays any script, a row of episodes, the staff roll and the epilogue.</summary>
public class AdvScriptCheckScene : CheckScene
{
    const string Everybody = "ALL";

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] UIScrollWrap m_ScrollWrap = null!;
    [SceneField] UIScrollWrap m_ScrollWrap_Chara = null!;
    [SceneField] TextField m_RenzokuInput = null!;
    [SceneField] UIButtonEvent m_RenzokuPlayBtn = null!;
    [SceneField] AdvDebugEntry m_debug = null!;
    string m_folder = "character/private/";

    /// <summary>What the names of the listed scripts contain.</summary>
    string m_CurrentCharaName = "";

    bool IsAboutOneCharacter => m_folder.StartsWith("character/") || m_folder == "sub/";

    protected override void Show(Action onCompleted)
    {
        foreach (var folder in (string[])["character/private", "character/profile", "character/special", "sub", "event", "main", "kingdom"])
            m_buttons.Add(Path.GetFileName(folder), () => SetEpisode(folder + "/"));
        m_buttons.Add("test", () => SetEpisode(""));
        m_buttons.Add("staff roll",
            () => StaffRollRoot.LoadScene(StaffRollRoot.TYPE.Episode, Hide, () => ComeBack(StaffRollRoot.DestroyScene)));
        m_buttons.Add("epilogue",
            () => EpilogueRootUI.LoadScene(EpilogueRootUI.TYPE.Episode, Hide, () => ComeBack(EpilogueRootUI.DestroyScene)));
        m_RenzokuPlayBtn.OnClick(() =>
            Play([.. m_RenzokuInput.Value.Split(';', StringSplitOptions.TrimEntries).Select(ScriptOf).OfType<string>()]));
        AdvScriptCheckItem.Fill(m_ScrollWrap_Chara,
            [(Everybody, () => Filter("")),
                .. CharaMstTable.Instance.Select(row => (row.CharaName, (Action)(() => Filter($"{row.CharaId}"))))]);
        if (!Velda.DebugMenu.DebugMenuRoot.IsPresent) m_debug.JoinStories();
        SetEpisode(m_folder);
        onCompleted();
    }

    void Filter(string fragment)
    {
        m_CurrentCharaName = fragment;
        SetEpisode(m_folder);
    }

    void SetEpisode(string folder)
    {
        m_folder = folder;
        m_ScrollWrap_Chara.Transform.Parent!.Node.SetActive(IsAboutOneCharacter);
        var root = ScriptPaths.SCRIPT_PATH.ToLowerInvariant();
        var bundled = AssetBundleManager.GetAllAssetBundles().Where(bundle => bundle.StartsWith(root + folder))
            .Select(bundle => Path.ChangeExtension(bundle[root.Length..], null));
        // The tutorial's scripts have no category, and share one bundle.
        var loose = TutorialAdvMstTable.Instance.SelectMany(static row => new[] { row.ScriptName1, row.ScriptName2 })
            .Where(name => folder == "" && name != "");
        AdvScriptCheckItem.Fill(m_ScrollWrap, loose.Concat(bundled).Where(name => !IsAboutOneCharacter || name.Contains(m_CurrentCharaName))
            .Select(name => (Describe(Path.GetFileName(name)), (Action)(() => Play([name])))));
    }

    static string Describe(string name) =>
        EpisodeMstTable.FirstOrDefault(row => row.ScriptName.Contains(name)) is { } episode ? $"{episode.EpisodeName}\n{name}" : name;

    static string? ScriptOf(string id)
    {
        var episode = uint.TryParse(id, out var number) ? EpisodeMstTable.FindRow(number) : null;
        if (episode == null) Log.Info($"エピソードID {id} は存在しません");
        return episode?.ScriptName;
    }

    void Play(string[] scripts)
    {
        if (scripts.Length > 0) AdvManager.PlayOver(scripts, Node.SetActive, static () => MwSoundManager.StopAll());
    }

    void Hide() => Node.SetActive(false);

    void ComeBack(Action destroy)
    {
        destroy();
        Node.SetActive(true);
        FadeManager.FadeIn();
    }
}
