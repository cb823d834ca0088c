using Velda.Judgment;

namespace Velda.DebugCheck;

/// <summary>Chooses a slayer and the blow that fells them, and plays the victim's production and the ritual. Nothing is sent.</summary>
public class LoveVictimViewer : DeskScene
{
    const string PlainRitualPath = "scenes/revivalritualscene/Plain";

    static readonly KindData[] mKindDataArr = [new(Kind.Arrow, "矢", 60020004), new(Kind.Stone, "石化", 60020005)];

    /// <summary>Where most slayers have them.</summary>
    static readonly Vector3 s_lips = new(0f, 0.235f, 0f);

    [SceneField] CheckSelector m_charaSelect = null!, m_kindSelect = null!;

    public enum Kind { Arrow, Stone }

    public sealed record KindData(Kind KindValue, string Name, uint VictimActiveSkillId);

    // Both last as long as the program runs.
    public static uint CurrentCharaId { get; private set; }
    public static KindData CurrentKindData { get; private set; } = mKindDataArr[0];

    /// <summary>The player's own record of the chosen slayer, or a plain one for a slayer who hasn't joined.</summary>
    public static CharaDataWithMst CurrentCharaData => MngCharaData.FindAtCharaId(CurrentCharaId)
        ?? new(new CharaData { chara_id = CurrentCharaId, slayer_rank = 1, chara_hp = 100, chara_attack = 10, chara_defense = 10 });

    protected override bool NeedsPlayer => true;

    protected override void SetUp()
    {
        MwSoundManager.StopBGM();
        var slayers = CheckFigures.Slayers.ToList();
        m_charaSelect.Offer(slayers, static chara => chara.CharaName, static chara => CurrentCharaId = chara.CharaId,
            Math.Max(0, slayers.FindIndex(static chara => chara.CharaId == CurrentCharaId)));
        m_kindSelect.Offer(mKindDataArr, static kind => kind.Name, static kind => CurrentKindData = kind, (int)CurrentKindData.KindValue);
        Buttons.Add("Play", JudgmentForLoveVictimViewer.Play);
        Buttons.Add("儀式だけ",
            static () => RevivalRitualScene.LoadLevel(CurrentCharaData, CurrentCharaData, null, SceneName.LoveVictimViewer));
        Buttons.Add("簡素な儀式", () => Loader.Load<SceneNode>(PlainRitualPath, PlayPlainRitual).AddTo(this));
    }

    void PlayPlainRitual(SceneNode? template)
    {
        var (ritual, chara) = (Instantiate(template!, Transform).GetComponent<RivivalEffectUI>()!, CurrentCharaData);
        ritual.Node.SetLayerRecursively(Node.Layer);
        new SingleTask
        {
            ended => ritual.CreateUI(chara.CharaId, "", s_lips, ended),
            ritual.PlayTap,
            ritual.PlayRevivalEffect,
            ended => ritual.PlayStatusUpEffect(chara, chara, ended),
        }.Play(() => Destroy(ritual.Node));
    }
}
