/*
 * Shows a slayer's spirit burst cut-in over a chosen background. Show loads the cut-in, the court
 * and the race background in turn, and only then builds the controls. The selectors store the
 * slayer and switch the backgrounds, and PlaySpiritBurst hides the controls until the cut-in
 * reports its end.
 */
using Velda.Race;

namespace Velda.DebugCheck;

/// <summary>Plays the cut-in of any slayer's spirit burst.</summary>
public class SpiritBurstViewer : DeskScene
{
    static readonly BgData[] mBgDataArr = [new(BgType.None, "なし"), new(BgType.Race, "レース"), new(BgType.Judgement, "ジャッジメント")];

    [SceneField] CheckSelector m_charaSelect = null!, m_bgSelect = null!;
    [SceneField] CheckBackground m_raceBackground = null!;
    SceneNode m_court = null!;
    SpiritBurstCutInManager mSpiritBurstMgr = null!;
    CharaMst mCurrentCharaData = null!;

    public enum BgType { None, Race, Judgement }

    public sealed record BgData(BgType BgTypeValue, string Name);

    /// <summary>
    /// SetUp comes last because ReflectSelectBg uses m_court, which is null until its load is done.
    /// </summary>
    protected override void Show(Action onCompleted) => new SingleTask
    {
        ended => Load("UI/Race/SpiritBurst.blueprint", cutIn => mSpiritBurstMgr = cutIn.GetComponent<SpiritBurstCutInManager>()!, ended),
        ended => Load("scenes/judgmentscene/Court", court => m_court = court, ended),
        ended => m_raceBackground.Show(CheckBackground.First, ended),
        SetUp,
    }.Play(onCompleted);

    protected override void SetUp()
    {
        m_charaSelect.Offer(CheckFigures.Slayers, static chara => chara.CharaName, chara => mCurrentCharaData = chara);
        m_bgSelect.Offer(mBgDataArr, static bg => bg.Name, ReflectSelectBg);
        Buttons.Add("Play", PlaySpiritBurst);
    }

    void Load(string path, Action<SceneNode> keep, Action onCompleted) => Loader.Load<SceneNode>(path, template =>
    {
        // The caller gets the new instance and not the template, and gets it before the next step
        // starts.
        keep(Instantiate(template!));
        onCompleted();
    }).AddTo(this);

    void ReflectSelectBg(BgData bg)
    {
        // Both are set on each choice, so None hides the two of them.
        m_raceBackground.SetActive(bg.BgTypeValue == BgType.Race);
        m_court.SetActive(bg.BgTypeValue == BgType.Judgement);
    }

    void PlaySpiritBurst()
    {
        m_charaSelect.Close();
        m_bgSelect.Close();
        // The cut-in was instantiated without this node as its parent, so hiding the node takes
        // away the controls and leaves the cut-in to play.
        Node.SetActive(false);
        mSpiritBurstMgr.DelayPlay(mCurrentCharaData.CharaId, () => Node.SetActive(true));
    }
}
