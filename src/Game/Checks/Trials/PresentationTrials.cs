/*
 * Holds four trials that don't depend on each other: a boss's gauge, a list that shrinks, a set of
 * sounds and the start of the bundle manager. Each one adds its buttons or rows when its scene is
 * shown, and needs no call from outside after that.
 */
using Adv;
using Velda.Race;

namespace Velda.DebugCheck;

/// <summary>A boss's gauge, which the space key empties.</summary>
public class MultipleHpGaugeTest : DeskScene
{
    const int TakeDamage = 20, HpMax = 100;

    MultipleHpGaugeUI m_gauge = null!;
    int m_currentHp = HpMax;

    protected override void Show(Action onCompleted) => Loader.Load<SceneNode>("UI/Race/BossGauge.blueprint", template =>
    {
        m_gauge = Instantiate(template!, Transform).GetComponent<MultipleHpGaugeUI>()!;
        m_gauge.Node.SetLayerRecursively(Node.Layer);
        m_gauge.SetGauge(m_currentHp, HpMax, isAnimated: false);
        Buttons.Add("Damage", Hit);
        onCompleted();
    }).AddTo(this);

    protected override void DoUpdate()
    {
        if (Input.IsPressed(Key.Space)) Hit();
    }

    /// <summary>
    /// Lowers the stored value and draws it in one go: 100, 80, 60 and so on.
    /// </summary>
    void Hit() => m_gauge.SetGauge(m_currentHp -= TakeDamage, HpMax, isAnimated: false);
}

/// <summary>A recycled list that loses the entry that is tapped.</summary>
public class ScrollLoopTest : DeskScene
{
    [SceneField] CheckList m_list = null!;
    [SceneField] int m_ItemNum = 30;

    protected override void SetUp()
    {
        // The rows are filled through the wrap inside the list, not through CheckList.Show,
        // because a tap has to change their number.
        var rows = m_list.Node.GetComponentInChildren<UIScrollWrap>()!;
        var names = Enumerable.Range(0, m_ItemNum).Select(static number => $"{number}").ToList();
        // Rows read their text from names by index, so the list and the count must change
        // together. A tap on index 4 of 30 removes "4"; index 4 then stands for "5", and 29
        // entries are left.
        rows.SetItem(names.Count, (node, index) => node.GetComponent<AdvScriptCheckItem>()!.SetUI(names[index], () =>
        {
            names.RemoveAt(index);
            rows.ChangeItemNum(names.Count);
        }));
    }
}

/// <summary>Plays and stops a few fixed cues.</summary>
public class CuePlay : DeskScene
{
    static readonly (string Caption, string Cue)[] s_cues =
    [
        ("BGM1", "bgm_main"), ("BGM2", "bgm_map"), ("JIN", "jin_0001"), ("SE", "se0001"),
        ("VOICE1", "cv1007_300050"), ("VOICE2", "cv1009_300220"), ("VOICE3", "cv1014_100270"),
    ];

    protected override void SetUp()
    {
        foreach (var (caption, cue) in s_cues) Buttons.Add($"{caption} play", () => MwSoundManager.PlaySound(cue));
        Buttons.Add("BGM stop", static () => MwSoundManager.StopBGM());
    }
}

/// <summary>Starts the bundle manager anew from the resource server, with up to three attempts.</summary>
public class AssetBundleLoadTest : DeskScene
{
    protected override void SetUp() => Buttons.Add("Initialize", () => Attempt(left: 3));

    /// <summary>
    /// The number left includes this attempt: from 3, two errors each start another attempt at
    /// once, and the third is logged. The subscription is bound to this scene.
    /// </summary>
    void Attempt(int left) => AssetBundleManager.Initialize(BundleAddress,
        AssetBundleConst.GetDownloadURL(Protocol.ResourcesUrl(false)), false, 60).Subscribe(
        static _ => Log.Info("AssetBundleManager.Initialize Complete!!"), error =>
        {
            if (left > 1) Attempt(left - 1);
            else Log.Info($"AssetBundleManager.Initialize is failed. exception mesasge : {error.Message}");
        }).AddTo(this);
}
