/*
 * Lists scripts by category and person, and plays what is picked. A category button sets
 * m_CurrentType, a person sets m_CurrentCharaName, and both lead to ShowScripts, which gathers the
 * names anew from the asset bundles and passes them to CreateScroll. Listed scripts and typed
 * episode ids both end in Play. The staff roll and the epilogue are loaded as scenes of their own,
 * with Hide and ComeBack to switch this one off and on.
 */
using Adv.Debug;

namespace Adv;

/// <summary>Plays any script, a typed row of episodes, the staff roll and the epilogue.</summary>
public class AdvScriptCheckScene : DeskScene
{
    const string Everybody = "ALL";

    static readonly EPISODE_TYPE[] s_categories =
    [
        EPISODE_TYPE.PRIVATE, EPISODE_TYPE.PROFILE, EPISODE_TYPE.SPECIAL, EPISODE_TYPE.SUB,
        EPISODE_TYPE.EVENT, EPISODE_TYPE.MAIN, EPISODE_TYPE.KINGDOM, EPISODE_TYPE.NONE,
    ];

    [SceneField] CheckList m_ScrollWrap = null!, m_ScrollWrap_Chara = null!;
    [SceneField] TextField m_RenzokuInput = null!;
    [SceneField] AdvDebugEntry m_debug = null!;
    EPISODE_TYPE m_CurrentType;

    /// <summary>What the names of the listed scripts contain.</summary>
    string m_CurrentCharaName = "";

    protected override void SetUp()
    {
        Buttons.AddChoices(s_categories, static type => type == EPISODE_TYPE.NONE ? "test" : NameOf(type), SetEpisode);
        Buttons.Add("続けて再生", PlayTyped);
        Buttons.Add("staff roll", () =>
            StaffRollRoot.LoadScene(StaffRollRoot.TYPE.Episode, Hide, () => ComeBack(StaffRollRoot.DestroyScene)));
        Buttons.Add("epilogue", () =>
            EpilogueRootUI.LoadScene(EpilogueRootUI.TYPE.Episode, Hide, () => ComeBack(EpilogueRootUI.DestroyScene)));
        var people = CharaMstTable.Instance.Select(static row => (Name: row.CharaName, Fragment: $"{row.CharaId}"));
        // Everybody has an empty fragment, which any name contains, so nothing is filtered out. It
        // matches the initial m_CurrentCharaName, hence the first entry is the chosen one.
        m_ScrollWrap_Chara.Show(people.Prepend((Name: Everybody, Fragment: "")), static one => one.Name, one =>
        {
            m_CurrentCharaName = one.Fragment;
            ShowScripts(one.Fragment);
        }, chosen: 0);
        if (!Velda.DebugMenu.DebugMenuRoot.IsPresent) m_debug.JoinStories();
        SetEpisode(EPISODE_TYPE.PRIVATE);
    }

    static string NameOf(EPISODE_TYPE type) => $"{type}".ToLowerInvariant();

    /// <summary>
    /// Rests on the order of EPISODE_TYPE: types up to SPECIAL lie under "character/", so PRIVATE
    /// gives "character/private/". NONE is tested first, and its empty path lets all bundles under
    /// the script root match.
    /// </summary>
    string GetTypePath() => m_CurrentType switch
    {
        EPISODE_TYPE.NONE => "",
        <= EPISODE_TYPE.SPECIAL => $"character/{NameOf(m_CurrentType)}/",
        _ => $"{NameOf(m_CurrentType)}/",
    };

    void SetEpisode(EPISODE_TYPE type)
    {
        m_CurrentType = type;
        // The person stays in m_CurrentCharaName while the list is hidden, and counts again when a
        // category up to SPECIAL is chosen.
        m_ScrollWrap_Chara.SetActive(type is >= EPISODE_TYPE.PRIVATE and <= EPISODE_TYPE.SUB);
        // Hardly anybody has a story in "sub": it begins with all of them.
        ShowScripts(type is >= EPISODE_TYPE.PRIVATE and <= EPISODE_TYPE.SPECIAL ? m_CurrentCharaName : "");
    }

    void ShowScripts(string fragment)
    {
        var root = ScriptPaths.SCRIPT_PATH.ToLowerInvariant();
        // Cuts off the root and the extension but keeps the category, so the rest of a path such
        // as "main/a.bundle" becomes "main/a".
        var names = AssetBundleManager.GetAllAssetBundles().Where(bundle => bundle.StartsWith(root + GetTypePath()))
            .Select(bundle => Path.ChangeExtension(bundle[root.Length..], null));
        // The tutorial's scripts have no category, and share one bundle.
        if (m_CurrentType == EPISODE_TYPE.NONE)
            names = TutorialAdvMstTable.Instance.SelectMany(static row => new[] { row.ScriptName1, row.ScriptName2 }).Concat(names);
        // Drops empty names, which the two columns of the tutorial table could bring in.
        CreateScroll(names.Where(name => name != "" && name.Contains(fragment)));
    }

    void CreateScroll(IEnumerable<string> scripts) => m_ScrollWrap.Show(scripts, static script => Describe(Path.GetFileName(script)),
        script => Play([script], static () => MwSoundManager.RemoveAllCueSheet(ignore_bgm: false)));

    /// <summary>
    /// Takes the first episode whose ScriptName contains the file name; a script without one shows
    /// its bare name.
    /// </summary>
    static string Describe(string name) =>
        EpisodeMstTable.FirstOrDefault(row => row.ScriptName.Contains(name)) is { } episode ? $"{episode.EpisodeName}\n{name}" : name;

    void PlayTyped()
    {
        // Ids that are no number or have no episode are logged and skipped: of "101;abc;102", with
        // 101 and 102 known, two scripts play in the typed order.
        string[] scripts = [.. m_RenzokuInput.Value.Split(';').Select(ScriptOf).OfType<string>()];
        if (scripts.Length > 0) Play(scripts, null);
    }

    static string? ScriptOf(string id)
    {
        var episode = uint.TryParse(id, out var number) ? EpisodeMstTable.FindRow(number) : null;
        if (episode == null) Log.Info($"エピソードID {id} は存在しません");
        return episode?.ScriptName;
    }

    void Play(string[] scripts, Action? onEnded) => AdvManager.PlayOver(scripts, Node.SetActive, () =>
    {
        // Sound stops before onEnded runs, because that may remove the cue sheets.
        MwSoundManager.StopAll();
        onEnded.Call();
    });

    void Hide() => Node.SetActive(false);

    void ComeBack(Action destroy)
    {
        // The other scene goes first, then this one returns, and only then does the picture fade
        // in.
        destroy();
        Node.SetActive(true);
        FadeManager.FadeIn();
    }
}
